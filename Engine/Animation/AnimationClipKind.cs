/*
 * Loads a clip from its binary form and names it after the asset, as that form holds no name.
 */
namespace Engine;

public sealed class AnimationClipKind() : AssetKind(KindName, typeof(AnimationClip))
{
    public const string KindName = "AnimationClip";

    public override Asset Read(AssetReader reader, object? prepared)
    {
        var clip = AnimationClip.Read(reader);
        clip.Name = reader.Name;
        return clip;
    }
}
