namespace Engine;

/// <summary>Something that draws particles, ribbons or glows, such as a running effect.</summary>
internal interface IEffectSource
{
    SceneObject Object { get; }

    void Draw(EffectBatch batch);
}
