using Engine;
using VornEngine;

namespace Client;

/// <summary>Has a bar for every fighter. Those of nearer fighters lie above the others.</summary>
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

    private CHud hud = null!;
    private IObjectInstatiator objectInstatiator = null!;
    private CQrSimplePool<CUiHeroBar>? heroBarPool;
    private float elapsedTime;

    public RectTransform CanvasTransform { get; private set; } = null!;

    private void Ctor(CHud hud, IObjectInstatiator objectInstatiator)
    {
        this.hud = hud;
        this.objectInstatiator = objectInstatiator;
    }

    public void Init(int poolSize)
    {
        CanvasTransform = (RectTransform)canvas.Transform;
        heroBarPool = new CQrSimplePool<CUiHeroBar>(prefab, poolSize, objectInstatiator, Transform);
    }

    public CHeroBar GetHeroBar(bool boss) => boss ? hud.BossBar : heroBarPool!.Get().item;

    public void ReturnHeroBar(CUiHeroBar heroBar) => heroBarPool!.Return(heroBar);

    protected override void OnUpdate()
    {
        if (heroBarPool == null || (elapsedTime += Time.Delta) < RefreshDelay)
            return;

        elapsedTime = 0;
        Sort(heroBarPool.usedItems);
    }

    private void Sort(List<CUiHeroBar> bars)
    {
        sortedList.Clear();
        for (var i = bars.Count - 1; i >= 0; i--)
            if (bars[i].Agent != null)
                sortedList.Add(bars[i]);
        sortedList.Sort(comparison);
        for (var i = 0; i < sortedList.Count; i++)
            sortedList[i].Transform.SiblingIndex = i;
    }

    /// <summary>Farther ones come first, so that they are drawn first.</summary>
    private sealed class CHeroBarComparer : IComparer<CUiHeroBar>
    {
        public int Compare(CUiHeroBar? x, CUiHeroBar? y) => (int)(y!.ToCamera.LengthSquared() - x!.ToCamera.LengthSquared());
    }
}
