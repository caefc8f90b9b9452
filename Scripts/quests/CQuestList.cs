using Engine;
using VornEngine;

namespace Client;

/// <summary>The quests of one tab. Whatever waits to be claimed rises above those that have been, one after the other.</summary>
public sealed class CQuestList : Component
{
    private const float LiftSeconds = 0.2f;
    private const float PauseSeconds = 0.05f;
    private const float PulseSize = 1.4f;
    private const float PulseSeconds = 0.1f;

    private readonly Queue<CQuestCard> claimedCards = [];
    private CQrSimplePool<CQuestCard>? pool;
    private IObjectInstatiator instantiator = null!;
    private Sequence? lifting;
    private Tween? falling;
    private Sequence? pulsing;

    [Authored] private ScrollView scroll = null!;
    [Authored] private VerticalLayout layout = null!;

    /// <summary>A template.</summary>
    [Authored] private CQuestCard questCard = null!;

    [Authored] private SceneObject emptyNote = null!;

    private List<CQuestCard> Cards => pool!.usedItems;

    /// <summary>Those that wait for the player come first.</summary>
    public void Show(CQuestsMenu menu, CQuest[] quests)
    {
        Stop();
        pool ??= new CQrSimplePool<CQuestCard>(questCard, 0, instantiator, layout.Transform);
        pool.ReturnAllRunningInstances();
        foreach (var quest in quests.OrderBy(PlaceOf))
        {
            var card = pool.Get().item;
            card.Transform.SetLast();
            card.Setup(menu, quest);
        }
        emptyNote.SetActive(quests.Length == 0);
        scroll.NormalizedPosition = new(0, 1);
    }

    /// <summary>Leaves everything where it is, as if all had moved already.</summary>
    public void Stop()
    {
        claimedCards.Clear();
        lifting?.Kill();
        falling?.Kill();
        falling = null;
        pulsing?.Kill(complete: true);
        layout.Enabled = scroll.Enabled = true;
    }

    /// <summary>Below all that waits to be claimed, and to the end if nothing is left of it.</summary>
    public void MoveDown(CQuestCard card)
    {
        claimedCards.Enqueue(card);
        if (falling == null)
            MoveNextDown();
    }

    /// <summary>Lets the buttons of all open quests pulse, one after the other.</summary>
    public void PulseOpenQuests()
    {
        if (pulsing is { IsActive: true })
            return;

        pulsing = Tweens.Sequence();
        foreach (var card in Cards.Where(card => !card.Quest.IsComplete))
            pulsing.Append(Tweens.Scale(card.GoButton.Transform, new(PulseSize), PulseSeconds).Ease(Ease.Linear).Loops(2, Loop.Yoyo));
    }

    private static int PlaceOf(CQuest quest) => quest.CanClaimRewards ? 0 : !quest.IsComplete ? 1 : quest.CanClaimVideoRewards ? 2 : 3;

    private void MoveNextDown()
    {
        if (!claimedCards.TryDequeue(out var card))
            return;

        var cardsBelow = Cards.Where(other => other.Transform.SiblingIndex > card.Transform.SiblingIndex).OrderBy(other => other.Transform.SiblingIndex).ToList();
        var risingCards = cardsBelow[..(cardsBelow.FindLastIndex(other => card.IsFinished ? !other.IsFinished : other.Quest.CanClaimRewards) + 1)];
        if (risingCards.Count == 0)
        {
            MoveNextDown();
            return;
        }

        layout.Enabled = scroll.Enabled = false;
        var fallingCard = (RectTransform)card.Transform;
        var step = fallingCard.Rect.Height + layout.Spacing;
        var place = risingCards[^1].Transform.SiblingIndex;
        var height = ((RectTransform)risingCards[^1].Transform).AnchoredPosition.Y;
        lifting = Tweens.Sequence();
        foreach (var risingCard in risingCards)
        {
            // It may come to lie below the pointer.
            risingCard.RestVideoButton();
            var rising = (RectTransform)risingCard.Transform;
            lifting.Append(Tweens.MoveAnchoredY(rising, rising.AnchoredPosition.Y + step, LiftSeconds)).AppendInterval(PauseSeconds);
        }
        falling = Tweens.MoveAnchoredY(fallingCard, height, (LiftSeconds + PauseSeconds) * risingCards.Count).OnComplete(() =>
        {
            fallingCard.SiblingIndex = place;
            layout.Enabled = scroll.Enabled = true;
            falling = null;
            MoveNextDown();
        });
    }

    private void Ctor(IObjectInstatiator instantiator) => this.instantiator = instantiator;
}
