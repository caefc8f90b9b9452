/*
 * Turns an XML source into one asset, chosen by its root element. An animator is checked but
 * stored as the text it was written in, while a clip is parsed and written in its own form.
 * Unreadable sources and unknown roots add no asset.
 */
using System.Text;
using Engine;

namespace ContentBuilder;

/// <summary>Takes animator controllers and written clips into bundles.</summary>
internal sealed class AnimationBuilder : SourceBuilder
{
    public override string Folder => "Animation";

    public override string[] Code => ["Animation"];

    public override void Build(SourceFile source, AssetOutput output)
    {
        if (source.ReadXml() is not { } root)
            return;

        switch (root.Kind)
        {
            case "animator":
                AnimatorController.Check(root);
                output.Add(new BuiltAsset(AnimatorControllerKind.KindName, source.Name, Encoding.UTF8.GetBytes(source.ReadText())));
                break;
            case "clip":
                var clip = AnimationClip.Parse(root);
                // Has to come after Parse, which does the reading that is checked here.
                root.CheckAllRead();
                output.Add(AnimationClipKind.KindName, source.Name, clip.Write);
                break;
            default:
                root.Fault("is neither an <animator> nor a <clip>");
                break;
        }
    }
}
