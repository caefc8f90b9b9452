/*
 * Gives each created fighter a bar, from heroBarPool or, for an enemy boss, the one on the HUD.
 * Init builds the pool when the fight begins and has to run before Follow can take a bar from it.
 * OnUpdate sorts the used bars by their distance to the camera at short intervals. In boss rounds
 * HideForBoss switches bars off at the start, and ShowEnemies switches them on when the round is
 * ready.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Has a bar for every fighter. Those of nearer fighters lie above the others. While the party is on its way to a boss, the bars
/// are gone that would cover it.
/// </summary>
public sealed class CHeroBarController : Component
{
    /// <summary>Seconds.</summary>
    private const float RefreshDelay = 0.1f;

    /// <summary>Sorting by the comparer itself would make a new delegate each time.</summary>
    private static readonly Comparison<CUiHeroBar> comparison = new CHeroBarComparer().Compare;

    private readonly List<CUiHeroBar> sortedList = [];

    /// <summary>A template.</summary>
    [Authored] private CUiHeroBar prefab = null!;

    [Authored] private Canvas canvas = null!;

    private CFightController fight = null!;
    private CHud hud = null!;
    private IObjectInstatiator objectInstatiator = null!;
    private CQrSimplePool<CUiHeroBar>? heroBarPool;
    private float elapsedTime;

    public RectTransform CanvasTransform { get; private set; } = null!;

    private void Ctor(CFightController fight, CFighterFactory fighterFactory, CHud hud, IObjectInstatiator objectInstatiator)
    {
        this.fight = fight;
        this.hud = hud;
        this.objectInstatiator = objectInstatiator;
        Listen(fight.OnBegin, Init);
        Listen(fighterFactory.OnCreated, Follow);
        Listen(fight.OnNewRound, HideForBoss);
        Listen(fight.OnRoundReady, ShowEnemies);
    }

    /// <summary>
    /// Can be called only after Init, which creates the pool.
    /// </summary>
    public void ReturnHeroBar(CUiHeroBar heroBar) => heroBarPool!.Return(heroBar);

    protected override void OnUpdate()
    {
        // The time does not run until there is a pool. At 0.016 seconds a frame, the seventh frame
        // reaches 0.112 and sorts.
        if (heroBarPool == null || (elapsedTime += Time.Delta) < RefreshDelay)
            return;

        elapsedTime = 0;
        Sort(heroBarPool.usedItems);
    }

    private void Init()
    {
        CanvasTransform = (RectTransform)canvas.Transform;
        heroBarPool = new CQrSimplePool<CUiHeroBar>(prefab, fight.Stage.UnitsCount * 2, objectInstatiator, Transform);
    }

    private void Follow(CGameAgent agent)
    {
        // A boss who fights for the player gets an ordinary bar from the pool.
        CHeroBar bar = agent.DataController is { IsPlayer: false, Hero.IsBoss: true } ? hud.BossBar : heroBarPool!.Get().item;
        bar.SetAgent(agent);
    }

    private void HideForBoss()
    {
        if (!fight.IsBossRound)
            return;

        hud.BossBar.SetVisible(false);
        // The bars of the other enemies are hidden for this setup only; in other boss rounds they
        // stay.
        if (fight.Round.BossSetup == EBossSetup.HydraBoss)
            SetEnemiesVisible(false);
    }

    private void ShowEnemies()
    {
        if (!fight.IsBossRound)
            return;

        // Stays hidden as long as no boss has been given to it.
        hud.BossBar.SetVisible(hud.BossBar.Agent != null);
        SetEnemiesVisible(true);
    }

    private void SetEnemiesVisible(bool isVisible)
    {
        foreach (var bar in heroBarPool!.usedItems.Where(bar => bar.Agent is { DataController.IsPlayer: false }))
            bar.SetVisible(isVisible);
    }

    private void Sort(List<CUiHeroBar> bars)
    {
        // A separate list, reused each time, so that sorting does not disturb the order of the
        // pool's own list. Bars without an agent are left out, as they have no fighter to measure.
        sortedList.Clear();
        for (var i = bars.Count - 1; i >= 0; i--)
            if (bars[i].Agent != null)
                sortedList.Add(bars[i]);
        sortedList.Sort(comparison);
        // The farthest bar gets index 0 and the nearest the last one, which is drawn on top.
        for (var i = 0; i < sortedList.Count; i++)
            sortedList[i].Transform.SiblingIndex = i;
    }

    /// <summary>Farther ones come first, so that they are drawn first.</summary>
    private sealed class CHeroBarComparer : IComparer<CUiHeroBar>
    {
        /// <summary>
        /// Squared lengths give the same order without a square root. With 100 for x and 25 for y
        /// the result is -75, so the farther x comes first.
        /// </summary>
        public int Compare(CUiHeroBar? x, CUiHeroBar? y) => (int)(y!.ToCamera.LengthSquared() - x!.ToCamera.LengthSquared());
    }
}
