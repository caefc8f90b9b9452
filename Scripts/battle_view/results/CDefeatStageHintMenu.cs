/*
 * Opens over the fight result after a defeat and offers hint cards, each of which loads the main
 * menu at a fitting screen. Opening starts a coroutine that fills the available cards, shuffles
 * them, lets the layout place them and then raises them one by one. Leaving through a card goes by
 * way of the persistent menu manager, which is told the target before the scene changes. Closing
 * instead returns to the result menu, whose input is switched on again here.
 */
using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>After a defeat: what would help, each time in another order. Every card leads to the screen where it can be done.</summary>
public sealed class CDefeatStageHintMenu : CMenu
{
    private const float BackgroundAlpha = 0.7f;
    private const float BackgroundSeconds = 0.2f;
    private const float CardDelay = 0.15f;
    private const float CardInterval = 0.4f;

    [Authored] private CVerticalMenuTableMover verticalMenuTableMover = null!;
    [Authored] private CBackgroundFader backgroundFader = null!;
    [Authored] private HorizontalLayout horizontalLayoutGroup = null!;
    [Authored] private CDefeatHintCard[] cards = [];
    [Authored] private Button closeButton = null!;
    [Authored] private Button backgroundButton = null!;

    private CPersistentMenuManager persistentMenuManager = null!;
    private CSceneManager sceneManager = null!;
    private CQrTranslation translation = null!;
    private CAffinityConfigManager affinityConfigManager = null!;
    private CPlayer player = null!;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        verticalMenuTableMover.Init();
        backgroundFader.Init();
        closeButton.Click.Add(CloseMenu);
        backgroundButton.Click.Add(CloseMenu);
        return base.Init(manager);
    }

    public override void Escape(Action<CMenuBase>? onComplete = null) => CloseMenu();

    /// <summary>The result below can be used again once the table is gone.</summary>
    public void CloseMenu()
    {
        // Input goes off first, so a second click during the slide cannot start the closing again.
        // The result menu gets its input back only in the callback, when the table has gone.
        graphicRaycaster!.Enabled = false;
        backgroundFader.Hide(BackgroundSeconds);
        verticalMenuTableMover.Hide(() =>
        {
            manager.GetMenu<CFightResultMenu>((int)EMenuId.FightResultMenu)?.SetInteractable(true);
            QueuCloseThisMenu();
        });
    }

    public void OpenHeroesMenuWithUpgradeHeroTab() => OpenHeroesMenu(CHeroesMenu.ETab.Upgrade);

    public void OpenHeroesMenuWithUpgradeItemTab() => OpenHeroesMenu(CHeroesMenu.ETab.Items);

    public void OpenPartySelectMenu() => LeaveTo(EMenuId.PartySelect);

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        Run(ShowCards());
        backgroundFader.Show(BackgroundAlpha, BackgroundSeconds);
        verticalMenuTableMover.Show();
    }

    private IEnumerator ShowCards()
    {
        // The previous opening left the layout switched off, so it has to be on again before the
        // cards can be placed anew.
        horizontalLayoutGroup.Enabled = true;
        // TryInit does more than filter: it fills or hides each card. ToArray runs it once per
        // card here and gives an array that can be shuffled.
        var shown = cards.Where(TryInit).ToArray();
        shown.Shuffle();
        // Moving each card to the end in turn makes the order of the siblings, which the layout
        // follows, equal to the shuffled order.
        foreach (var card in shown)
            card.Transform.SetLast();
        // The layout needs a frame to place the cards. Appear reads the position as its goal, so
        // without this wait the cards would rise to outdated places.
        yield return null;

        // The cards keep their places while they come up.
        horizontalLayoutGroup.Enabled = false;
        // The delays grow by position: 0.15, 0.55 and 0.95 seconds for three cards. Hidden cards
        // are not in the array and leave no pause.
        for (var i = 0; i < shown.Length; i++)
            shown[i].Appear(CardDelay + i * CardInterval);
    }

    private bool TryInit(CDefeatHintCard card)
    {
        // Cards about upgrades depend on the player's progress. Any other id falls to the last
        // case, which is always available and leads to the party selection.
        var (isAvailable, action) = card.Id switch
        {
            EDefeatHintId.UpgradeYourHeroes => (player.LevelProgress.IsUpgradeHeroesUnlocked, OpenHeroesMenuWithUpgradeHeroTab),
            EDefeatHintId.UpgradeYourItems => (player.LevelProgress.IsItemsUnlocked, OpenHeroesMenuWithUpgradeItemTab),
            _ => (true, (Action)OpenPartySelectMenu),
        };
        if (isAvailable)
            card.Init(translation.GetText($"HintDefeat.{card.Id}.Name"), Describe(card.Id), action);
        else
            card.Hide();
        return isAvailable;
    }

    /// <summary>Texts without places for these ignore them.</summary>
    private string Describe(EDefeatHintId id) => translation.GetText(
        $"HintDefeat.{id}.Description",
        affinityConfigManager.GetConfig(EAffinity.Water)!.GetTextAndIcon(),
        CNumbers.Get((CAffinityConfig.GetAffinityCoef(EAffinity.Water, EAffinity.Fire) - 1) * 100),
        affinityConfigManager.GetConfig(EAffinity.Fire)!.GetTextAndIcon());

    private void OpenHeroesMenu(CHeroesMenu.ETab tab)
    {
        // The tab is stored before the scene is loaded, because this menu does not open the heroes
        // menu itself.
        persistentMenuManager.SetHeroesMenuTab(tab);
        LeaveTo(EMenuId.HeroesMenu);
    }

    private void LeaveTo(EMenuId menu)
    {
        persistentMenuManager.SetMenusToShow(menu);
        sceneManager.LoadMainMenu();
    }

    private void Ctor(
        CPersistentMenuManager persistentMenuManager, CSceneManager sceneManager, CQrTranslation translation, CAffinityConfigManager affinityConfigManager, CPlayer player)
    {
        this.persistentMenuManager = persistentMenuManager;
        this.sceneManager = sceneManager;
        this.translation = translation;
        this.affinityConfigManager = affinityConfigManager;
        this.player = player;
    }
}
