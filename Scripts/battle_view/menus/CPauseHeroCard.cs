using Engine;

namespace Client;

/// <summary>One fighter in the pause: who it is, and what is on it at the moment.</summary>
public sealed class CPauseHeroCard : Component
{
    [Authored] private CHeroCard heroCard = null!;

    /// <summary>Buffs beyond these rows are not shown.</summary>
    [Authored] private CPauseHeroBuff[] heroesBuffs = [];

    [Authored] private SceneObject deadFrame = null!;

    /// <summary>Fills the row while nothing is on the fighter.</summary>
    [Authored] private Label nameText = null!;

    private CQrTranslation translation = null!;

    /// <param name="agent">None hides the card.</param>
    public void Setup(CGameAgent? agent)
    {
        Object.SetActive(agent != null);
        if (agent == null)
            return;

        var isDead = agent.HpController.IsDead;
        heroCard.Init(agent.DataController.Hero);
        heroCard.SwitchToGrayscale(isDead);
        deadFrame.SetActive(isDead);
        var buffs = agent.BuffController.Buffs;
        for (var i = 0; i < heroesBuffs.Length; i++)
            heroesBuffs[i].Setup(!isDead && i < buffs.Count ? buffs[i] : null, translation);
        nameText.Text = isDead || buffs.Count > 0 ? "" : agent.DataController.Hero.FullName;
    }

    private void Ctor(CQrTranslation translation) => this.translation = translation;
}
