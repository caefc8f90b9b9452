using System.Numerics;

namespace Engine;

/// <summary>A band that something leaves behind on its way, such as a sword or an arrow.</summary>
public sealed class Trail : Component, IEffectSource
{
    private const int Pieces = 24;

    private readonly Wake wake = new();
    private float now;
    private float begun;
    private bool wasEmitting;

    [Authored]
    public float Seconds { get; set; } = 0.3f;

    [Authored]
    public float Width { get; set; } = 0.3f;

    /// <summary>The width from the newest end (0) to the oldest (1).</summary>
    [Authored]
    public Curve Shape { get; set; } = new(new Vector2(0, 1), new Vector2(1, 0));

    [Authored]
    public Color Color { get; set; } = Color.White;

    [Authored]
    public float Glow { get; set; } = 2;

    /// <summary>While it is off, the band that is there runs out.</summary>
    [Authored]
    public bool Emitting { get; set; } = true;

    public void Clear()
    {
        wake.Clear();
        begun = now;
    }

    void IEffectSource.Draw(EffectBatch batch)
    {
        var (from, to) = EffectSprites.Area(EffectSprite.Ribbon);
        var light = new Vector4(Atmosphere.ToLight(Color) * Glow, 0);
        var band = new EffectBand(batch);
        for (var i = 0; i <= Pieces; i++)
        {
            var back = (float)i / Pieces;
            var moment = MathF.Max(now - back * Seconds, begun);
            var at = wake.At(moment);
            var side = Vector3.Cross(at - wake.At(moment - 0.02f), at - batch.Eye);
            side = side.LengthSquared() < 0.00000001f ? Vector3.Zero : Vector3.Normalize(side);
            var half = side * (Width * 0.5f * Shape.Evaluate(back));
            var u = float.Lerp(to.X, from.X, back);
            band.Add(at + half, new Vector2(u, to.Y), at - half, new Vector2(u, from.Y), light * (1 - back));
        }
    }

    protected internal override void OnLateUpdate()
    {
        now += Time.Delta;
        // Nothing was left behind on the way since it was switched off.
        if (Emitting && !wasEmitting)
            Clear();
        wasEmitting = Emitting;
        if (Emitting)
            wake.Add(now, Transform.Position);
    }

    protected internal override void OnEnable()
    {
        EffectBatch.Sources.Add(this);
        Clear();
    }

    protected internal override void OnDisable() => EffectBatch.Sources.Remove(this);
}
