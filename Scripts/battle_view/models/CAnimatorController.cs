using Engine;

namespace Client;

/// <summary>Moves the figures of a scene. Figures without an animator stand still.</summary>
public class CAnimatorController : Component
{
    public virtual void SetAnimator(CCharacterModel model)
    {
    }

    public void Run(CCharacterModel model)
    {
    }

    public void StopRun(CCharacterModel model)
    {
    }

    public void SetRunMultiplicator(CCharacterModel model, float speed)
    {
    }

    public void SetSpeedMultiplicator(CCharacterModel model, float speed)
    {
    }
}
