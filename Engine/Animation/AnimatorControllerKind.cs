/*
 * Loads an animator controller by parsing its XML text when the asset is read, taking the clips it
 * names from the same reader.
 */
namespace Engine;

/// <summary>Animator controllers lie in bundles as the text that people write.</summary>
public sealed class AnimatorControllerKind() : AssetKind(KindName, typeof(AnimatorController))
{
    public const string KindName = "AnimatorController";

    public override Asset Read(AssetReader reader, object? prepared)
    {
        using var text = new StreamReader(reader.BaseStream);
        var faults = new ContentFaults();
        // Text that gives no root element ends the load with the collected faults as the message.
        var root = ContentElement.Parse(text.ReadToEnd(), reader.Name, faults) ?? throw new InvalidDataException(faults.ToString());
        var controller = AnimatorController.Parse(root, reader.Part<AnimationClip>);
        if (faults.Any)
            EngineLog.Write(LogType.Error, faults.ToString());
        controller.Name = reader.Name;
        return controller;
    }
}
