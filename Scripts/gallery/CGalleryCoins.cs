/*
 * Tests a pool with many short-lived objects. Opening the tab starts a timer, which takes coins
 * from the pool and lets them fall; each coin counts itself in the static Flying, which the page
 * shows. Closing or destroying the page stops the timer, sets the time scale back and resets the
 * pool.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Rains coins from a pool, in slow motion or not at all.</summary>
public sealed class CGalleryCoins : CTabContent
{
    /// <summary>
    /// Together with Handful this asks for about 400 coins a second.
    /// </summary>
    private const float SecondsBetweenHandfuls = 0.02f;
    private const int Handful = 8;

    private CPoolControllerBase? pool;
    private Routine? rain;
    /// <summary>
    /// Minus one is no possible count, so a count of 0 is written as well.
    /// </summary>
    private int shownCount = -1;

    [Authored] private CGalleryCoin template = null!;
    [Authored] private RectTransform sky = null!;
    [Authored] private Label count = null!;

    /// <summary>
    /// Made on first use, by Drop or by a coin that looks for its pool. StopRain reads the field
    /// instead, so closing does not create one.
    /// </summary>
    public CPoolControllerBase Pool => pool ??= new CPoolControllerBase().SetHolder(sky).Init([template.Object.Get<CPoolIdBase>()!]);

    protected override void OnOpenEnd() => rain = this.Timer(Drop, SecondsBetweenHandfuls, SecondsBetweenHandfuls);

    protected override void OnCloseStart() => StopRain();

    protected override void OnDestroy() => StopRain();

    protected override void OnUpdate()
    {
        var flying = CGalleryCoin.Flying;
        if (flying == shownCount)
            return;

        shownCount = flying;
        count.Text = CNumbers.Get(flying);
    }

    /// <summary>A closed page stays active, so its coins have to be called back.</summary>
    private void StopRain()
    {
        this.StopTimer(rain);
        // The scale holds for the whole program, so a slow or standing clock would outlast this
        // page.
        Time.Scale = 1;
        pool?.Reset();
    }

    private void Drop()
    {
        for (var i = 0; i < Handful; i++)
            Pool.Get<CGalleryCoin>(template.Object.Get<CPoolIdBase>()!.GetId())?.Fall(sky.Rect);
    }

    private void RunNormally() => Time.Scale = 1;

    private void RunSlowly() => Time.Scale = 0.2f;

    private void Stand() => Time.Scale = 0;
}

/// <summary>A coin that falls, and goes back to its pool after a while.</summary>
public sealed class CGalleryCoin : Component, IPoolable
{
    private const float Gravity = 900;

    private Vector2 speed;
    private float spin;

    /// <summary>
    /// Right only while each coin taken from the pool is also returned through OnReturnToPool.
    /// </summary>
    public static int Flying { get; private set; }

    /// <summary>
    /// A static value can outlive a restart, so it has to be set back here.
    /// </summary>
    static CGalleryCoin() => StaticState.OnRestart(() => Flying = 0);

    public void OnPoolInit()
    {
    }

    public void OnGetFromPool() => Flying++;

    public void OnReturnToPool() => Flying--;

    /// <summary>
    /// Sets place, speed and spin anew, since a reused coin still has those of its last fall. In a
    /// sky 800 wide and 600 high it starts at x from -400 to 400 and y 300.
    /// </summary>
    public void Fall(Rect sky)
    {
        var place = (RectTransform)Transform;
        place.AnchoredPosition = new Vector2(SharedRandom.Range(-sky.Width / 2, sky.Width / 2), sky.Height / 2);
        speed = new Vector2(SharedRandom.Range(-120f, 120f), SharedRandom.Range(0f, 260f));
        spin = SharedRandom.Range(-360f, 360f);
    }

    protected override void OnUpdate()
    {
        // A coin thrown up with 260 has a speed of -640 after one second.
        speed.Y -= Gravity * Time.Delta;
        ((RectTransform)Transform).AnchoredPosition += speed * Time.Delta;
        Transform.Rotate(new Vector3(0, 0, spin * Time.Delta));
    }
}

/// <summary>The only pool of the gallery.</summary>
public sealed class CGalleryCoinPoolId : CPoolIdBase
{
    public override int GetId() => 1;

    /// <summary>
    /// Looks through the coin's parents, so coins have to stay below the page in the tree;
    /// elsewhere this gives null.
    /// </summary>
    public override CPoolControllerBase? GetPoolController() => Object.GetInParents<CGalleryCoins>()?.Pool;
}
