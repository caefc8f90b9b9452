/*
 * Shows one act or item dungeon as a pooled card and opens its stages when clicked. The services,
 * the click and the callbacks of marker and pulse are wired once in Ctor, while Setup and Disable
 * fill and empty the card each time it is used. Those callbacks read the card's current dungeon
 * and isNext, so both fields must be set before marker and pulse are refreshed.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>An act or a dungeon on the map.</summary>
public sealed class CActCard : Component, ISimplePoolable
{
    private const float PulseScale = 1.6f, PulseDuration = 0.2f, PulseInterval = 0.8f;

    private CTooltipManager tooltipManager = null!;
    private CQrTranslation translation = null!;
    private CCampaignChapterConfigManager chapterConfigManager = null!;
    private CItemsDungeonConfigManager dungeonConfigManager = null!;
    private CActSelectMenuView menu = null!;

    [Authored] private Button button = null!;
    [Authored] private Image image = null!;
    [Authored] private Label actName = null!;
    [Authored] private Label description = null!;
    [Authored] private CStarsViewer starsViewer = null!;
    [Authored] private SceneObject lockIcon = null!;

    /// <summary>Around the act that the player is in.</summary>
    [Authored] private SceneObject glow = null!;

    [Authored] private CImportantMenuMarker marker = null!;
    [Authored] private Material grayMaterial = null!;
    [Authored] private CPulseItem pulseCard = null!;
    [Authored] private SceneObject navigationArrow = null!;

    private CDungeon? dungeon;

    /// <summary>The way goes on here.</summary>
    private bool isNext;

    public RectTransform RectTransform => (RectTransform)Transform;
    public Button Button => button;

    /// <param name="isNext">The way goes on here.</param>
    /// <param name="isActive">The player is here.</param>
    /// <param name="hasArrow">Beginners are shown where the way goes on.</param>
    public void Setup(CDungeon dungeon, CActSelectMenuView menu, int index, bool isNext, bool isActive, bool canPulseStars, bool hasArrow)
    {
        (this.dungeon, this.menu, this.isNext) = (dungeon, menu, isNext);
        // The place in the row follows the index, whichever card the pool handed out.
        Transform.SiblingIndex = index;
        Object.Name = $"act{CNumbers.Get(index + 1)}";
        Object.SetActive(true);

        ShowNames(dungeon, index + 1);
        lockIcon.SetActive(!dungeon.IsUnlocked);
        glow.SetActive(isActive);
        navigationArrow.SetActive(isNext && hasArrow);
        image.Material = dungeon.IsUnlocked ? null : grayMaterial;
        starsViewer.ShowCountStars(dungeon.GetStarsCount());
        // Setup only starts the pulse; Disable and OnDestroy are what end it.
        if (canPulseStars)
            starsViewer.StartPulseStars(PulseScale, PulseDuration, PulseInterval);
        marker.Refresh();
        pulseCard.Refresh();
    }

    public void Enable()
    {
    }

    /// <summary>
    /// The fields are emptied first, so that the refreshes find no rewards and no reason to pulse.
    /// onComplete comes last, once the card is hidden, and within the same call.
    /// </summary>
    public void Disable(Action onComplete)
    {
        (dungeon, isNext) = (null, false);
        starsViewer.StopPulseStars();
        marker.Refresh();
        pulseCard.Refresh();
        Object.SetActive(false);
        onComplete();
    }

    protected override void OnDestroy() => starsViewer.StopPulseStars();

    private void ShowNames(CDungeon dungeon, int number)
    {
        if (dungeon is CItemDungeon itemDungeon)
        {
            image.Sprite = dungeonConfigManager.GetConfig(itemDungeon.Id)!.Icon;
            actName.Text = translation.GetText("ItemDungeon", number);
            description.Text = translation.GetItemDungeonTitle(itemDungeon);
            return;
        }
        // Whatever is not an item dungeon must be a campaign chapter, else the cast throws. The
        // icon goes by the chapter's Id, but the texts go by the place in the row: index 2 reads
        // "Act3.Name".
        image.Sprite = chapterConfigManager.GetConfig(((CCampaignChapter)dungeon).Id)!.Icon;
        actName.Text = translation.GetAct(number);
        description.Text = translation.GetText($"Act{number}.Name");
    }

    private void TryOpenDungeon()
    {
        if (dungeon!.IsUnlocked)
            menu.OpenSelectStagesMenu(dungeon);
        else if (dungeon is CCampaignChapter { Difficulty.IsUnlocked: false })
            tooltipManager.GameModesTooltips.MustCompletePreviousDifficulty();
        else
            tooltipManager.GameModesTooltips.MustCompletePreviousDungeon();
    }

    /// <summary>
    /// An emptied card and a locked dungeon both count 0, which keeps the marker's condition false.
    /// </summary>
    private int CountRewards() => dungeon is { IsUnlocked: true } ? dungeon.GetCountAvailableRewards() : 0;

    private void Ctor(
        CTooltipManager tooltipManager, CMainMenuManager mainMenuManager, CPulseItemsManager pulseItemsManager, CQrTranslation translation,
        CCampaignChapterConfigManager chapterConfigManager, CItemsDungeonConfigManager dungeonConfigManager)
    {
        this.tooltipManager = tooltipManager;
        this.translation = translation;
        this.chapterConfigManager = chapterConfigManager;
        this.dungeonConfigManager = dungeonConfigManager;
        marker.SetupDependencies(mainMenuManager);
        // Both callbacks are kept and see whatever dungeon the card holds when they run, so they
        // need no new wiring for the next use.
        marker.Init(() => CountRewards() > 0, CountRewards);
        pulseCard.Init(() => isNext, pulseItemsManager);
        Listen(button.Click, TryOpenDungeon);
    }
}
