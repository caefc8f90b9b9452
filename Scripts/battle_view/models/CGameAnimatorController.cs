/*
 * Answers the calls for a fighter's movements without moving anything: the methods without a
 * result are empty, and those with one return 0 seconds.
 */
namespace Client;

/// <summary>Moves fighters. What gives a number tells how many seconds the clip takes.</summary>
public sealed class CGameAnimatorController : CAnimatorController
{
    public void Stun(CCharacterModel model)
    {
    }

    public void StopStun(CCharacterModel model)
    {
    }

    public void Hit(CCharacterModel model)
    {
    }

    public float GetHitLength(CCharacterModel model) => 0;

    public void Death(CCharacterModel model)
    {
    }

    public float GetDeathLength(CCharacterModel model) => 0;

    public float Taunt(CCharacterModel model) => 0;

    public void PrepareTaunt(CCharacterModel model)
    {
    }

    public void Revive(CCharacterModel model)
    {
    }

    public void Celebrate(CCharacterModel model)
    {
    }

    /// <summary>
    /// The config is not read, so whatever clip is passed, the length is 0.
    /// </summary>
    public float Use(CCharacterModel model, CAnimationConfig animationConfig) => 0;
}
