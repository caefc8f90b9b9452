namespace Engine;

/// <summary>Adds things that glow, drift or fade to each picture.</summary>
internal interface IEffectSource
{
    /// <summary>The layer that a camera must show.</summary>
    int Layer { get; }

    void Draw(EffectBatch batch);
}
