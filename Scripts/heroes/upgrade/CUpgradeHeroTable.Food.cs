/*
 * Puts potions, nectar, ambrosia and heroes into the cells and decides whether they count. The Try
 * methods check the need, let heroesCollection fill a cell and lead to OnFoodChanged, which renews
 * preview, price and hint. Heroes arrive through AddFoodToHero once the grid has moved them.
 * Nectar and heroes first rest in waitingCell, which GetFood leaves out, until Accept clears it or
 * GiveBack empties the cell.
 */
using ServerData;

namespace Client;

// What the hero is given.
public sealed partial class CUpgradeHeroTable
{
    /// <summary>Nectar for less is a waste that the player has to agree with.</summary>
    public const int MinXpForUseXpNectar = 20_000;

    /// <summary>Holds something that counts only once the player has agreed.</summary>
    private CUpgradeHeroCell? waitingCell;

    private CUpgradeHeroCell[] Cells => heroesContainer.ActiveHeroCells;

    /// <summary>What is missing to the highest level of the rank, beyond what lies in the cells.</summary>
    private int MissingXp => Math.Max(0, currentHero!.GetRemainingXpToRankUp() - GetFood().GetXpFor(currentHero));

    /// <summary>Something was put into a cell or taken out.</summary>
    public void OnFoodChanged()
    {
        if (HeroUpgradeMode == EHeroUpgradeMode.None || isOutdated)
            return;

        // The preview goes first because RefreshPrice reads the level that it has just worked out.
        preview.Show(GetFood());
        RefreshPrice();
        ShowHint();
        ResetTutorialArrow();
    }

    public bool CanAddXp() => MissingXp > 0;

    public bool TryAddXpPotion()
    {
        if (!NeedsXp() || !heroesCollection.AddXpPotions(1))
            return false;

        OnFoodChanged();
        return true;
    }

    public void TryAddXpNectar()
    {
        if (!NeedsXp() || !heroesCollection.AddXpNectar())
            return;

        var cell = Array.Find(Cells, cell => cell.UseXpNectar)!;
        waitingCell = cell;
        // The cell is waiting by now, so MissingXp does not count this nectar. With 25,000 to go
        // and 6,000 in other cells, 19,000 are missing and the player is asked; exactly 20,000
        // asks as well.
        if (MissingXp > MinXpForUseXpNectar || IsNectarLesson)
            Accept();
        else
            Ask(cell, "Dialog.HeroLevelUp.UseXpNectarForNonSuchHero");
    }

    public bool TryAddAmbrosia()
    {
        if (!IsRankUp || !heroesCollection.AddAmbrosiaHero(CurrentHeroRank))
            return false;

        OnFoodChanged();
        return true;
    }

    /// <summary>The grid has put a hero into a cell, or taken it back.</summary>
    public void AddFoodToHero(CHero hero)
    {
        if (Array.Find(Cells, cell => cell.Hero == hero) is not { } cell)
        {
            // No cell holds the hero, so it has been taken back and only the totals need a
            // refresh.
            OnFoodChanged();
            return;
        }

        // Until it has passed all of this, the hero does not count.
        waitingCell = cell;
        if (!hero.CanSacrifice())
        {
            tooltipManager.UpgradeTooltips.CannotSacrificeHeroRarity(CPlayerLevelConfig.UpgradeHeroSaveModeMaxPlayerLevel + 1);
            GiveBack(cell);
        }
        else if (player.GameModes.Arena.Defense.IsExistsHeroInDefence(hero))
        {
            GiveBack(cell);
            SendToArena();
        }
        else if (IsRankUp ? hero.Rank != CurrentHeroRank : !NeedsXp())
        {
            // A promotion takes only heroes of the same rank. For a level-up the waiting hero is
            // not counted, so one worth 500 is still accepted when 100 is missing.
            GiveBack(cell);
        }
        else if (hero.Rarity.Id >= EHeroRarity.Rare)
        {
            Ask(cell, "HeroesMenu.LevelUp.SacrificedImportantHero");
        }
        else
        {
            Accept();
        }
    }

    private CHeroFood GetFood() => heroesContainer.GetFood(except: waitingCell, target: preview.Bar.Transform);

    /// <summary>
    /// Tells the player when nothing is missing, so it belongs behind something the player has just
    /// tried. CanAddXp asks silently.
    /// </summary>
    private bool NeedsXp()
    {
        if (HeroUpgradeMode != EHeroUpgradeMode.LevelUp)
            return false;

        if (CanAddXp())
            return true;

        tooltipManager.UpgradeTooltips.NoMoreXpNeeded();
        return false;
    }

    private void Ask(CUpgradeHeroCell cell, string question) => dialogController.ShowDialog(dialog => dialog
        .InitAsTwoButton(
            new CDialogMenu.SButtonSettings(EButtonText.Cancel, EButtonSprite.Green, () => GiveBack(cell)),
            new CDialogMenu.SButtonSettings(EButtonText.Ok, EButtonSprite.Blue, Accept))
        .SetOnClose(() => GiveBack(cell))
        .SetTitle(translation.GetText("ConfirmActionMenu.ConfirmAction"))
        .SetText(translation.GetText(question)));

    private void Accept()
    {
        // Has to be cleared before OnFoodChanged, or GetFood would still leave the cell out.
        waitingCell = null;
        OnFoodChanged();
    }

    private void GiveBack(CUpgradeHeroCell cell)
    {
        // waitingCell is cleared only afterwards, so a refresh set off by the return still leaves
        // the cell out.
        cell.ReturnData(EHeroSortMode.LowerToUpper, useAnimation: false);
        waitingCell = null;
    }

    private void SendToArena() => dialogController.ShowDialog(dialog => dialog
        .InitAsOneButton(
            new CDialogMenu.SButtonSettings(
                EButtonText.GoTo, EButtonSprite.Blue, () => menuManager.OpenArenaDefenceMenu(canOpenArenaSelectMenuOnClosedMenu: false, closeCurrentMenu: true)),
            isActiveCloseButton: true)
        .SetTitle(translation.GetText("Arena.DefenceHero"))
        .SetText(translation.GetText("HeroesMenu.HeroInDefence.Description")));
}
