using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

// From the paid scroll to the hero, and back. Meanwhile nothing can be pressed.
public sealed partial class CSummoningMenu
{
    private const float FadeSeconds = 0.2f;

    private EView view;
    private bool isHeroOfRitual;

    /// <summary>The hero was chosen among ten, who wait for the player's return.</summary>
    private bool isHeroOfCards;

    private CScrollModelHolder? scrollModelHolder;

    /// <summary>Comes out of the scroll that is being opened.</summary>
    private CHero? heroOfScroll;

    /// <summary>The scrolls that the currency bar shows while their tabs are hidden.</summary>
    private IPrice? shownCurrency;

    [Authored] private CHeroStage stage = null!;

    /// <summary>Takes all clicks while a summon runs.</summary>
    [Authored] private Image interactableBackground = null!;

    [Authored] private CanvasGroup scrollControls = null!;
    [Authored] private CanvasGroup summonButtons = null!;
    [Authored] private CSummonedHeroCards heroCards = null!;
    [Authored] private Button continueButton = null!;
    [Authored] private CSummonedHeroInfo heroInfo = null!;
    [Authored] private CSummoningRarityAnimationManager rarityAnimationManager = null!;

    private enum EView
    {
        Scrolls,
        Cards,
        Hero,
    }

    /// <summary>A summon or the way back from it runs.</summary>
    public bool IsSceneLoading { get; private set; }

    /// <summary>A summoned hero is being shown.</summary>
    public bool IsHeroScene => view == EView.Hero;

    /// <summary>That of the hero scene.</summary>
    public CHeroSceneCameraController? heroSceneCameraController
    {
        get => stage.CameraController;
        set => stage.CameraController = value;
    }

    protected override bool IsReadyToClose => stage.IsEmpty;

    /// <summary>The scene in which summoned heroes arrive is there.</summary>
    public void SetHeroModelHolder(CHeroModelHolder holder) => stage.ModelHolder = holder;

    public void SetSummonParticleHolder(CSummonParticleHolder holder) => rarityAnimationManager.Init(holder);

    /// <summary>The chamber of the scrolls is there.</summary>
    public void SetScrollModelHolder(CScrollModelHolder holder)
    {
        scrollModelHolder = holder;
        holder.OnSummoningFinish.AddListener(ShowHeroOfScroll);
        if (view == EView.Scrolls)
            holder.ShowScroll(currentScroll.Id);
    }

    /// <summary>Shows a hero who is the player's already.</summary>
    public void ShowSceneAndHero(CHero hero)
    {
        Begin();
        isHeroOfCards = view == EView.Cards;
        view = EView.Hero;
        heroCards.Hide();
        player.ReviewsState.TrySetReviewRequest(currentScroll.Id, hero.Rarity.Id);
        stage.Show(hero);
    }

    /// <summary>Goes back from the summoned hero to the scrolls, or to the ten cards. Does nothing until the hero stands there.</summary>
    public void ReturnHeroScene(Action? onReturned = null)
    {
        if (view != EView.Hero || IsSceneLoading)
            return;

        Begin();
        rarityAnimationManager.TryStopAnimation();
        heroInfo.Hide();
        view = isHeroOfCards ? EView.Cards : EView.Scrolls;
        stage.ShowPlace(ESceneId.ScrollMenu);
        Run(FinishReturn(onReturned));
    }

    /// <summary>Step by step: from the hero to the cards, from there to the scrolls, and only then out.</summary>
    public override void Escape(Action<CMenuBase>? onComplete = null)
    {
        if (view == EView.Hero)
            ReturnHeroScene();
        else if (view == EView.Cards)
            LeaveCards();
        else
            base.Escape(onComplete);
    }

    protected override void MenuOpenStart()
    {
        stage.Prepare();
        stage.ShowPlace(ESceneId.ScrollMenu);
        ShowScrollTab(currentScroll.Id);
        ShowControls();
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        grandRitualButton.Refresh();
        SetEnableBlend(true);
        audioController.PlaySummoningMenuMusic();
        TeachAtOpening();
    }

    protected override void MenuCloseStart()
    {
        rarityAnimationManager.TryStopAnimation();
        heroInfo.Hide();
        heroCards.Hide();
        (view, isHeroOfRitual, isHeroOfCards, scrollModelHolder) = (EView.Scrolls, false, false, null);
        End();
        stage.Leave();
        audioController.PlayMainMenuMusic();
        base.MenuCloseStart();
    }

    /// <summary>Locks the menu and keeps notices back, so that none tells of heroes whom the player has not seen yet.</summary>
    private void Begin()
    {
        IsSceneLoading = true;
        interactableBackground.RaycastTarget = true;
        mainMenuManager.SetMenuCancelAvailable(false);
        mainMenuManager.CloseButton.SetInteractable(false);
        if (mainMenuManager.CompleteTaskTable.IsProgress)
            mainMenuManager.CompleteTaskTable.StopProgressTable();
        player.CompleteTasks.canShowTasks = false;
        ShowControls();
    }

    private void End()
    {
        IsSceneLoading = false;
        interactableBackground.RaycastTarget = false;
        mainMenuManager.SetMenuCancelAvailable(true);
        mainMenuManager.CloseButton.SetInteractable(true);
        player.CompleteTasks.canShowTasks = true;
        mainMenuManager.CompleteTaskTable.TryShowCompleteTasks();
        ShowCurrency(view == EView.Scrolls ? null : currentScroll.SummonPrice);
        RefreshOffers();
        ShowControls();
    }

    private void ShowOne(CHero hero, bool byRitual = false)
    {
        PlaySummonSound();
        isHeroOfRitual = byRitual;
        rarityAnimationManager.TryStopAnimation();
        if (view == EView.Hero)
        {
            heroInfo.Hide();
            ShowSceneAndHero(hero);
            return;
        }
        view = EView.Scrolls;
        heroCards.Hide();
        Run(OpenScroll(hero));
    }

    private void ShowMany(List<CHero> heroes)
    {
        PlaySummonSound();
        (view, isHeroOfRitual) = (EView.Cards, false);
        scrollModelHolder?.Hide();
        guaranteedRarityManager.HideContent();
        for (var i = heroes.Count - 1; i >= 0; i--)
            player.ReviewsState.TrySetReviewRequest(currentScroll.Id, heroes[i].Rarity.Id);
        heroCards.ShowCardHeroes(heroes, currentScroll.ScrollConfig.GetMaxProbabilityHeroRarity(), End);
    }

    private void PlaySummonSound() =>
        audioController.PlayClip(currentScroll.Id <= EScrollRarity.Uncommon ? EAudioClipId.Summoning_Basic : EAudioClipId.Summoning_Epic);

    private IEnumerator OpenScroll(CHero hero)
    {
        heroOfScroll = hero;
        while (stage.IsBusy)
            yield return null;

        // The hero is the player's already, so it comes also when there is no scroll to be seen.
        if (!scrollModelHolder.Exists())
        {
            ShowHeroOfScroll();
            yield break;
        }

        scrollModelHolder.ShowScroll(currentScroll.Id);
        scrollModelHolder.SummonAnimation();
    }

    private void ShowHeroOfScroll() => ShowSceneAndHero(heroOfScroll!);

    private void OnHeroAppears(CHero hero)
    {
        rarityAnimationManager.TryShowRarityAnimation(hero.Rarity.Id);
        heroInfo.Show(hero);
    }

    private void OnHeroSettled(CHero hero)
    {
        scrollModelHolder = null;

        // Without its figure the hero is the player's all the same.
        if (!heroInfo.IsShown)
            heroInfo.Show(hero);
        End();
        TeachAtHero();
    }

    private IEnumerator FinishReturn(Action? onReturned)
    {
        while (stage.IsBusy)
            yield return null;

        if (view == EView.Cards)
            heroCards.Return();
        else
            guaranteedRarityManager.TryShowProbabilityRarities(currentScroll.Id);
        End();
        if (isHeroOfRitual && onReturned == null)
            OpenGrandRitualMenu();
        isHeroOfRitual = false;
        TeachAtReturn();
        onReturned?.Invoke();
    }

    private void LeaveCards()
    {
        view = EView.Scrolls;
        heroCards.Hide();
        scrollModelHolder?.ShowScroll(currentScroll.Id);
        guaranteedRarityManager.TryShowProbabilityRarities(currentScroll.Id);
        ShowCurrency(null);
        ShowControls();
    }

    private void ShowCurrency(IPrice? currency)
    {
        if (shownCurrency != null)
            currencyFieldsManager.RemoveDynamicCurrencyField(shownCurrency);
        shownCurrency = currency;
        if (currency != null)
            currencyFieldsManager.AddDynamicCurrencyField(currency);
    }

    /// <summary>Each view has its own buttons; none has any while something runs.</summary>
    private void ShowControls()
    {
        var isNextOfRitual = view == EView.Hero && isHeroOfRitual;
        Switch(scrollControls, !IsSceneLoading && view == EView.Scrolls);
        Switch(summonButtons, !IsSceneLoading && !isNextOfRitual);
        multiButton.Object.SetActive(view != EView.Hero);
        continueButton.Object.SetActive(!IsSceneLoading && view == EView.Cards);
        // The first one costs no video, so it is taken among the offers.
        nextGrandRitualButton.Object.SetActive(!IsSceneLoading && isNextOfRitual && !Ritual.IsAllOffersBought && !Ritual.CanClaimFirstReward());
        countAvailableRitualScrollsText.Text = $"{Ritual.CurrentOfferIndex}/{Ritual.CountOffers}";
    }

    private static void Switch(CanvasGroup group, bool isShown)
    {
        group.Interactable = group.BlocksRaycasts = isShown;
        Tweens.KillAll(group);
        Tweens.Fade(group, isShown ? 1 : 0, FadeSeconds);
    }
}
