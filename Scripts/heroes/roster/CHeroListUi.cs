using System.Globalization;
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// All heroes of the player in one row, the strongest first. The card in the middle is the chosen one as soon as the row comes
/// to rest.
/// </summary>
public sealed partial class CHeroListUi : CPoolableScrollRect<CHeroCardButtonPoolableItem, CHero>
{
    public readonly CEvent<CHero> OnHeroSelected = new();

    private CPlayer player = null!;
    private CMainMenuManager menuManager = null!;
    private CHeroCardButton? currSelectedHeroCard;
    private CHero? currSelectedHero;
    private bool isActive;
    private bool isRefreshing;
    private float prevScrolledDistance;

    /// <summary>In units between two updates. A faster row chooses nobody.</summary>
    [Authored] private float autoSelectScrollSpeedThreshold = 2;

    public override CScrollRectStrategy ScrollRectStrategy { get; } = new CHorizontalLeftToRightScrollRectStrategy();

    /// <summary>The first and the last card come to rest in the middle.</summary>
    public override float Margin => scrollRectTransform.Rect.Width - PoolableItemSizeWithSpacing;

    /// <summary>In their order.</summary>
    public List<CHero> ContentHeroes => ContentItems;

    public CHeroCard? SelectedHeroCard => currSelectedHeroCard?.HeroCard;
    public CScrollRect? HeroListScrollRect => scrollRect as CScrollRect;
    public bool IsDragging { get; private set; }

    /// <summary>The strongest first.</summary>
    public List<CHero> GetHeroes() =>
    [
        .. player.Heroes.HeroesList
            .OrderByDescending(hero => hero.Rank)
            .ThenByDescending(hero => hero.Level)
            .ThenByDescending(hero => hero.Rarity.Id)
            .ThenByDescending(hero => hero.Xp)
            .ThenBy(hero => hero.Id),
    ];

    /// <summary>Shows who is there now. Nobody is chosen until the row moves or is told to.</summary>
    public void Refresh()
    {
        var heroes = GetHeroes();
        menuManager.MenuInfo.ShowMenuInfo(string.Create(CultureInfo.InvariantCulture, $"{heroes.Count}/{CHeroesConfig.MaxPlayerHeroesSlots}"));
        Mark(null, null);
        ReturnAllOwned();
        ForecastHeroCardSelection(NoCard);
        isRefreshing = true;
        SetContentItems(heroes);
        isRefreshing = false;
    }

    /// <param name="first">Chosen at once: another hero would flash up, and its scene would load for nothing. None is the strongest.</param>
    public void SetActive(bool state, CHero? first = null)
    {
        isActive = state;
        if (HeroListScrollRect is { } view)
        {
            view.OnDragBegin.RemoveListener(OnDragBegin);
            view.OnDragEnd.RemoveListener(OnDragEnd);
        }
        if (state)
        {
            HeroListScrollRect?.OnDragBegin.AddListener(OnDragBegin);
            HeroListScrollRect?.OnDragEnd.AddListener(OnDragEnd);
            ScrollToIndex(first == null ? 0 : Math.Max(0, ContentItems.LastIndexOf(first)));
            return;
        }

        StopGliding();
        IsDragging = false;
        player.Tutorial.ClearHeroCards();
        ForecastHeroCardSelection(NoCard);
        Mark(null, null);
        ReturnAllOwned();
    }

    /// <summary>Brings the hero's card into the middle.</summary>
    public void SetSelectedHero(CHero hero)
    {
        var index = ContentItems.LastIndexOf(hero);
        if (index < 0 || !isActive)
            return;

        if (hero != currSelectedHero)
            Mark(hero, GetPoolableItemByActualIndex(index)?.HeroCard);
        GlideTo(index);
    }

    /// <inheritdoc cref="SetSelectedHero"/>
    public void ScrollToHero(int uid)
    {
        var index = ContentItems.FindLastIndex(hero => hero.Uid == uid);
        if (index >= 0)
            ScrollToIndex(index);
    }

    /// <summary>Goes there at once and chooses the card, unless the player is pulling the row.</summary>
    public void ScrollToIndex(int index)
    {
        StopGliding();
        prevScrolledDistance = DistanceOf(index);
        PlaceContent(prevScrolledDistance);
        ForceRefresh();
    }

    public void DisableScrolling(bool isDisabled) => scrollRect.Enabled = !isDisabled;

    public void SelectHeroCard(CHeroCardButton button)
    {
        if (button.Hero == currSelectedHero)
            return;

        Mark(button.Hero, button);
        OnHeroSelected.Invoke(button.Hero);
    }

    protected override void OnRectMove(Vector2 position)
    {
        if (!isActive)
            return;

        base.OnRectMove(position);
        if (ContentItems.Count == 0)
            return;

        var distance = ScrollRectStrategy.GetScrolledDistance();
        var index = IndexAt(distance);
        ForecastHeroCardSelection(index);
        var isSlow = MathF.Abs(distance - prevScrolledDistance) <= autoSelectScrollSpeedThreshold;
        prevScrolledDistance = distance;
        if (isSlow && !IsDragging && !IsGliding && !isRefreshing && GetPoolableItemByActualIndex(index) is { } item)
            SelectHeroCard(item.HeroCard);
    }

    protected override void OnNewPoolableItemCreated(CHeroCardButtonPoolableItem item) => item.HeroCard.OnClicked.AddListener(SelectHeroCard);

    protected override void OnPoolableItemInserted(CHeroCardButtonPoolableItem item)
    {
        item.Transform.SetFirst();
        item.Transform.LocalScale = Vector3.One;
        AddToTutorial(item.HeroCard);
        if (item.Hero != currSelectedHero)
            return;

        currSelectedHeroCard = item.HeroCard;
        item.HeroCard.SetSelected(true);
    }

    private void Ctor(CPlayer player, CMainMenuManager menuManager)
    {
        this.player = player;
        this.menuManager = menuManager;
    }

    /// <param name="card">None while it is out of view. It is marked when it comes.</param>
    private void Mark(CHero? hero, CHeroCardButton? card)
    {
        if (currSelectedHeroCard != null)
        {
            currSelectedHeroCard.HeroCard.ResetLevelValue();
            currSelectedHeroCard.HeroCard.SetDefaultLevelColor();
            currSelectedHeroCard.HeroCard.StopLevelPopUp();
            currSelectedHeroCard.SetSelected(false);
        }
        (currSelectedHero, currSelectedHeroCard) = (hero, card);
        card?.SetSelected(true);
    }

    private int IndexAt(float distance) => Math.Clamp(CMath.RoundToInt(distance / PoolableItemSizeWithSpacing), 0, ContentItems.Count - 1);

    private void OnDragBegin()
    {
        StopGliding();
        IsDragging = true;
    }

    private void OnDragEnd(PointerEvent e)
    {
        IsDragging = false;
        if (e.Delta.LengthSquared() < 1e-10f && GetPoolableItemByActualIndex(IndexAt(ScrollRectStrategy.GetScrolledDistance())) is { } item)
            SelectHeroCard(item.HeroCard);
    }
}
