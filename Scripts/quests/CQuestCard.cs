/*
 * Joins the row that draws a quest to the claimer, the guide and the menu. Setup gives the pooled
 * card its quest and menu, and must run before a click is handled. Both the claim button and a
 * finished video end in Claim, which updates the row and the menu only if the claimer accepts.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A quest of the day, the week, the month or an event, with the ways to go on with it.</summary>
public sealed class CQuestCard : Component, ISimplePoolable
{
    private CQuestClaimer claimer = null!;
    private CTaskGuide guide = null!;
    private CQuestsMenu menu = null!;

    [Authored] private CQuestRow row = null!;

    public CQuest Quest { get; private set; } = null!;
    public Button GoButton => row.GoButton;

    /// <summary>Nothing is left to do or to take.</summary>
    public bool IsFinished => Quest.Claimed && !Quest.CanClaimVideoRewards;

    public void Enable() => Object.SetActive(true);

    public void Disable(Action? onComplete)
    {
        // The callback runs while the object is still active; it is switched off afterwards.
        onComplete?.Invoke();
        Object.SetActive(false);
    }

    public void Setup(CQuestsMenu menu, CQuest quest)
    {
        this.menu = menu;
        Quest = quest;
        // Undoes any scaling left on the button from the card's earlier use.
        row.GoButton.Transform.LocalScale = new(1);
        row.Show(quest);
        row.VideoButton.Init(ERewardedVideoPlacement.ClaimQuestReward, onSuccess: () => Claim(byVideo: true));
    }

    public void RestVideoButton() => row.VideoButton.Rest();

    private void Claim(bool byVideo)
    {
        // A refused claim leaves the row, its place and the markers untouched.
        if (!claimer.TryClaim(Quest, row.Rewards, byVideo))
            return;

        row.Refresh();
        RestVideoButton();
        menu.MoveDown(this);
        menu.RefreshMarkers();
    }

    private void GoTo()
    {
        // A quest about all the others has no place of its own to go to, so the menu shows the
        // quests that remain.
        if (CPlayerQuests.IsAboutAll(Quest))
            menu.ShowQuestsToComplete();
        else
            guide.GoTo(Quest);
    }

    private void Ctor(CQuestClaimer claimer, CTaskGuide guide)
    {
        this.claimer = claimer;
        this.guide = guide;
        Listen(row.ClaimButton.Click, () => Claim(byVideo: false));
        Listen(row.GoButton.Click, GoTo);
    }
}
