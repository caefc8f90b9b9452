using Engine;
using ServerData;

namespace Client;

/// <summary>A place for what a hero is given: another hero, some potions, nectar or ambrosia. A click gives it back.</summary>
public sealed class CUpgradeHeroCell : CBaseHeroCell
{
    private bool isBound;
    private bool hadPotions;

    [Authored] private Button cellButton = null!;
    [Authored] private CHoldButton holdButton = null!;

    /// <summary>The grid's order after the cell has given something back.</summary>
    [Authored] private EHeroSortMode sortMode = EHeroSortMode.LowerToUpper;

    /// <summary>Shown while it holds something else than a hero.</summary>
    [Authored] private SceneObject itemRoot = null!;

    [Authored] private Image itemIcon = null!;
    [Authored] private Label itemCount = null!;
    [Authored] private CRankControllerUi ambrosiaRank = null!;

    /// <summary>Around the cell that is filled next.</summary>
    [Authored] private Image glowImage = null!;

    public override EHeroRole HeroCellType => EHeroRole.None;
    public override ECellType CellType => ECellType.None;

    public bool UseXpPotions { get; private set; }
    public bool UseXpNectar { get; private set; }
    public bool UseAmbrosia { get; private set; }

    public override void Init(CHeroesCollection heroesCollection, CQrTranslation translation, CCurrencyConfigManager currencyConfigManager, CPlayer player, int count)
    {
        base.Init(heroesCollection, translation, currencyConfigManager, player, count);
        CountItems = 0;
        if (isBound)
            return;

        isBound = true;
        Listen(holdButton.Step, ReturnPotion);
        Listen(cellButton.Click, OnClick);
    }

    public void ShowXpPotion(int count)
    {
        UseXpPotions = true;
        ShowItem(ECurrencyId.HeroXpPotion, CountItems + count);
    }

    public void ShowXpNectar()
    {
        UseXpNectar = true;
        ShowItem(ECurrencyId.HeroXpNectar, 1);
    }

    public void ShowAmbrosiaHero(int rank)
    {
        UseAmbrosia = true;
        ShowItem(CHeroesConfig.GetAmbrosia(rank), 1);
        ambrosiaRank.SetRank(rank);
    }

    /// <summary>What it held is gone.</summary>
    public void HideItem()
    {
        (UseXpPotions, UseXpNectar, UseAmbrosia) = (false, false, false);
        (IsSelected, CountItems) = (false, 0);
        itemRoot.SetActive(false);
    }

    public override void ResetCell()
    {
        base.ResetCell();
        HideItem();
    }

    public void ShowCell(int index)
    {
        Transform.SiblingIndex = index;
        CellIndex = index;
        Object.SetActive(true);
    }

    public override void SetEnableGlow(bool isEnable) => glowImage.Enabled = isEnable;

    public override void ReturnData(EHeroSortMode heroSortMode, bool useAnimation)
    {
        var order = heroSortMode == EHeroSortMode.None ? sortMode : heroSortMode;
        if (Hero is { } hero)
        {
            // Whoever hears of it finds the cell empty, so that nobody takes the hero for a new one.
            (Hero, IsSelected) = (null, false);
            HeroCard.DisableObject(false);
            HeroesCollection!.AddHero(CellType, hero, order);
            HeroesCollection.RefreshGlowIndexCard();
        }
        else if (CountItems > 0)
        {
            ReturnItem(order);
        }
    }

    private void ReturnItem(EHeroSortMode order)
    {
        var (isPotion, isNectar) = (UseXpPotions, UseXpNectar);
        if (CountItems > 1)
            ShowItem(ECurrencyId.HeroXpPotion, CountItems - 1);
        else
            HideItem();

        if (isPotion)
            HeroesCollection!.ReturnXpPotions(1, order);
        else if (isNectar)
            HeroesCollection!.ReturnXpNectar(1, order);
        else
            HeroesCollection!.ReturnAmbrosia(order);
        HeroesCollection!.RefreshGlowIndexCard();
    }

    private void ShowItem(ECurrencyId currency, int count)
    {
        (IsSelected, CountItems) = (true, count);
        itemRoot.SetActive(true);
        itemIcon.Sprite = currencyConfigManager.GetConfig(currency)!.Icon;
        itemCount.Text = UseXpPotions ? CFormatter.GetNumberShort((long)count) : "";
        ambrosiaRank.SetRank(0);
    }

    /// <summary>Holding the cell gives back one potion after the other.</summary>
    private void ReturnPotion()
    {
        hadPotions = UseXpPotions;
        if (UseXpPotions)
            ReturnData(EHeroSortMode.None, useAnimation: false);
    }

    private void OnClick()
    {
        // The press has given a potion back already.
        if (hadPotions)
            return;

        if (IsSelected)
            ReturnData(EHeroSortMode.None, useAnimation: false);
        else
            HeroesCollection!.SetSelectedCell(this);
    }
}
