using System.Numerics;
using Engine;
using ServerData;

namespace Client;

/// <summary>A place in a party, or in the queue behind it.</summary>
public sealed class CPartySelectCell : CBaseHeroCell
{
    private const int SmallParty = 3;

    private Tween? glowTween;
    private bool isBound;
    private Vector2? usualPlace;

    /// <summary>Names the place while it is empty.</summary>
    [Authored] private Label? positionText;

    [Authored] private ECellType cellType;
    [Authored] private Button cellButton = null!;
    [Authored] private EHeroRole heroCellType;

    /// <summary>Where it stands in a party of three; by default in the same place.</summary>
    [Authored] private Vector2? smallPartyPlace;

    /// <summary>The grid's order after the cell has given its hero back.</summary>
    [Authored] private EHeroSortMode sortMode = EHeroSortMode.UpperToLower;

    /// <summary>A click makes it the next to be filled.</summary>
    [Authored] private bool isSelectable = true;

    /// <summary>Around the cell that is filled next.</summary>
    [Authored] private Image? glowImage;

    public override EHeroRole HeroCellType => heroCellType;
    public override ECellType CellType => cellType;

    public override void Init(CHeroesCollection heroesCollection, CQrTranslation translation, CCurrencyConfigManager currencyConfigManager, CPlayer player, int count)
    {
        base.Init(heroesCollection, translation, currencyConfigManager, player, count);
        if (!isBound)
            Listen(cellButton.Click, OnClick);
        isBound = true;

        // A party of three has nobody else in front.
        if (cellType == ECellType.FrontLeft && positionText != null)
            positionText.Text = translation.GetText(count > SmallParty ? "FrontLeft" : "Front");
    }

    public override void ShowHero(CHero hero)
    {
        base.ShowHero(hero);
        SetEnableGlow(false);
    }

    public override void SetEnableGlow(bool isEnable)
    {
        glowTween?.Kill();
        glowTween = null;
        if (glowImage == null)
            return;

        glowImage.Enabled = isEnable;
        if (!isEnable)
            return;

        glowImage.SetAlpha(1);
        glowTween = Tweens.Fade(glowImage, 0.7f, 0.35f).Ease(Ease.InOutSine).Loops(-1, Loop.Yoyo);
    }

    /// <param name="index">The place in the row.</param>
    public void ShowCell(int index, int cellIndex)
    {
        Transform.SiblingIndex = index;
        ShowCell();
        CellIndex = cellIndex;
    }

    public void ShowCell() => Object.SetActive(true);

    public void ShowCell(bool isSmallParty)
    {
        ShowCell();
        var usual = usualPlace ??= RectTransform.AnchoredPosition;
        if (smallPartyPlace is { } small)
            RectTransform.AnchoredPosition = isSmallParty ? small : usual;
    }

    public override void ReturnData(EHeroSortMode heroSortMode, bool useAnimation)
    {
        var order = heroSortMode == EHeroSortMode.None ? sortMode : heroSortMode;
        if (Hero is not { } hero || !IsSelected)
        {
            HeroesCollection!.ShowHeroes(order, scrollToBegin: false);
            return;
        }

        IsSelected = false;
        HeroCard.DisableObject(useAnimation);
        HeroesCollection!.RefreshGlowIndexCard();
        HeroesCollection.AddHero(cellType, hero, order);
        Hero = null;
        HeroesCollection.SetSelectedCell(this);
    }

    public void SetSelectedStatus()
    {
        if (isSelectable && !IsSelected)
            HeroesCollection!.SetSelectedCell(this);
    }

    protected override void OnDestroy() => glowTween?.Kill();

    private void OnClick()
    {
        ReturnData(EHeroSortMode.None, useAnimation: false);
        SetSelectedStatus();
    }
}
