/*
 * Shows one quest and passes the player's presses on: a claim to the claimer, a way to go to the
 * guide, a locked quest to the surrounding content. Cards come from the pool of
 * CHeroPassQuestsContent and serve one quest after another. Setup must therefore run after each
 * Get and before any press, because the handlers read the quest and the content it stores.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A quest of the hero pass, with the ways to go on with it.</summary>
public sealed class CHeroPassQuestCard : Component, ISimplePoolable
{
    private CHeroPassQuestClaimer claimer = null!;
    private CHeroPassGuide guide = null!;
    private CPlayer player = null!;
    private CHeroPassQuestsContent heroPassQuestsContent = null!;

    [Authored] private CQuestRow row = null!;

    public CBaseHeroPassQuest Quest { get; private set; } = null!;
    public Transform GoToTransformButton => row.GoButton.Transform;

    public void Enable() => Object.SetActive(true);

    public void Disable(Action? onComplete)
    {
        onComplete?.Invoke();
        Object.SetActive(false);
    }

    /// <param name="heroPassTabButton">Points for the pass fly there.</param>
    public void Setup(CHeroPassQuestsContent content, CBaseHeroPassQuest quest, Transform heroPassTabButton)
    {
        heroPassQuestsContent = content;
        Quest = quest;
        // PulseGotoButtons scales this button, so a card used again starts from its plain size.
        GoToTransformButton.LocalScale = new(1);
        row.Show(quest, player.BattlePass.HeroPassQuests.IsLocked(quest));
        foreach (var reward in row.Rewards)
            if (reward is CCurrencyReward { Currency.Id: ECurrencyId.HeroPassPoint } points)
                points.SetVfxEndPosition(heroPassTabButton);
    }

    private void Claim()
    {
        claimer.TryClaim(Quest, row.Rewards);
        // Runs whether or not the claim went through, so the row shows the state the quest has
        // now.
        row.Refresh();
    }

    private void GoTo()
    {
        // This quest is furthered by doing the others, so their buttons pulse instead of a menu
        // opening.
        if (Quest.Id == EHeroPassQuestId.CompleteAllQuests)
            heroPassQuestsContent.PulseGotoButtons();
        else
            guide.GoTo(Quest);
    }

    private void Ctor(CHeroPassQuestClaimer claimer, CHeroPassGuide guide, CPlayer player)
    {
        this.claimer = claimer;
        this.guide = guide;
        this.player = player;
        Listen(row.ClaimButton.Click, Claim);
        Listen(row.GoButton.Click, GoTo);
        // The lambda reads the field at the press. It is still null when Ctor runs, so passing the
        // method itself would fail here.
        Listen(row.PremiumButton.Click, () => heroPassQuestsContent.ShowLockInfo());
    }
}
