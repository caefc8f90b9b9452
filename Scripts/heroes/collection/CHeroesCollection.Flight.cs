/*
 * Moves the heroes picked by AutoParty from the grid into their cells, one after another, in a
 * single tween sequence. PlaceParty enters the party in SelectedHeroes and DungeonHeroes at once,
 * while each landing in Fly takes the hero out of the grid, fills the cell and adds the power. The
 * sequence field doubles as the flag that a flight is running: EndPlacingParty clears it at the
 * end, StopPlacingParty when the screen closes. PickParty must have put the heroes into
 * selectedCards beforehand.
 */
using System.Numerics;
using Engine;
using ServerData;

namespace Client;

// The best party flies into its cells.
public sealed partial class CHeroesCollection
{
    /// <summary>For the whole party, in seconds.</summary>
    public const float AutoPartyAnimationDelay = 1.3f;

    /// <summary>One for each cell.</summary>
    [Authored] private CHeroCard[] autoPartySequenceCards = [];

    /// <summary>Where a hero comes from whose card is not in view.</summary>
    [Authored] private RectTransform? baseHeroCardPosition;

    private Tween? teamPowerTween;
    private Sequence? autoPartyAnimationSequence;

    /// <summary>
    /// While true, AutoParty does nothing, HasFreeCell finds no cell and TryPut refuses party
    /// cells, so clicks cannot disturb the flight.
    /// </summary>
    private bool IsPlacingParty => autoPartyAnimationSequence != null;

    /// <returns>Where the hero's card is in the grid.</returns>
    public Vector3 GetHeroPosition(int heroUid)
    {
        // The buttons of a pooled row still hold the heroes they showed last, so such rows are
        // skipped.
        foreach (var row in PoolableItemsPool)
            if (!row.IsPooled && row.TryGetHeroTransformByUid(heroUid) is { } card)
                return card.Position;
        return (baseHeroCardPosition ?? Transform).Position;
    }

    /// <summary>Nobody is on the way any more.</summary>
    public void FinishPlacingParty() => autoPartyAnimationSequence?.Kill(complete: true);

    /// <summary>The party counts at once, so that the fight can begin while it is still flying.</summary>
    private void PlaceParty(CHero?[] party, List<CHero> queue)
    {
        var count = party.Count(hero => hero != null);
        // Shares the time out evenly: five heroes get 1.3 / 5 = 0.26 seconds each. With nobody
        // picked, Max keeps the divisor at 1.
        var step = AutoPartyAnimationDelay / Math.Max(1, count + queue.Count);
        // Still holds the picked heroes, so that each can stay in the grid until Fly removes it
        // from this shared list on landing.
        var remaining = Sort(heroes, sortMode).ToList();
        var flight = autoPartyAnimationSequence = Tweens.Sequence();
        selectedCell = HeroCells.FirstOrDefault();
        TryShowSelectHeroesHint(selectedCards.Count);

        // Party cells must come first in HeroCells, because i is also the index into party. Behind
        // five party cells, cell 5 takes queue[0].
        for (var i = 0; i < HeroCells.Length; i++)
        {
            var cell = HeroCells[i];
            if (i < party.Length && party[i] is { } hero)
            {
                SelectedHeroes[cell.CellType] = hero;
                DungeonHeroes.Add(new CDungeonHero(hero.Uid, cell.CellType));
                flight.Append(Fly(autoPartySequenceCards[i], hero, cell, step, remaining));
            }
            else if (i >= party.Length && i - party.Length < queue.Count)
            {
                flight.Append(Fly(autoPartySequenceCards[count + i], queue[i - party.Length], cell, step, remaining));
            }
        }
        flight.OnComplete(EndPlacingParty);
    }

    private Tween Fly(CHeroCard card, CHero hero, CBaseHeroCell cell, float step, List<CHero> remaining)
    {
        card.Init(hero);
        card.RectTransform.Position = GetHeroPosition(hero.Uid);
        return Tweens.Move(card.RectTransform, cell.RectTransform.Position, step)
            .OnStart(() =>
            {
                card.EnableObject();
                // Two legs of step / 2 last as long as the move, and their end hides the card.
                Tweens.Scale(card.RectTransform, Vector3.One, step / 2).Loops(2, Loop.Yoyo).OnComplete(() => card.DisableObject(false));
            })
            .OnComplete(() =>
            {
                remaining.Remove(hero);
                ShowHeroes(remaining, EHeroSortMode.None, scrollToBegin: true);
                cell.ShowHero(hero);
                // Heroes in the queue do not count towards the party's power.
                if (cell.CellType == ECellType.None)
                    return;

                heroesPower += (int)hero.Power;
                ShowHeroesPower(translation);
            });
    }

    private void EndPlacingParty()
    {
        autoPartyAnimationSequence = null;
        selectedCell = Array.Find(HeroCells, cell => !cell.IsSelected);
        // From here the grid follows selectedCards again instead of the list that shrank during
        // the flight.
        ShowHeroes(EHeroSortMode.UpperToLower, scrollToBegin: true);
        if (partyPowerText is not { } power)
            return;

        // A pulse that is cut off halfway would leave the text enlarged, so the scale is reset
        // before the next one starts.
        teamPowerTween?.Kill();
        power.Transform.LocalScale = Vector3.One;
        teamPowerTween = Tweens.Scale(power.Transform, new Vector3(1.4f, 1.4f, 1), 0.2f).Loops(4, Loop.Yoyo).OnComplete(() => power.Transform.LocalScale = Vector3.One);
    }

    private void StopPlacingParty()
    {
        // Cut off, not completed as in FinishPlacingParty, so the flag and the flying cards are
        // cleared by hand.
        autoPartyAnimationSequence?.Kill();
        autoPartyAnimationSequence = null;
        foreach (var card in autoPartySequenceCards)
            card.DisableObject(false);
    }
}
