/*
 * Gives jumping and ducking their default keys, Space and C, and leaves binding, saving and
 * discarding to the base class.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Two actions whose keys can be bound anew.</summary>
public sealed class CGalleryKeys : CInputBase<CGalleryKeys.CData, CInputDataSerializer>
{
    public const int Jump = 1, Duck = 2;

    protected override HashSet<string> versionReset { get; } = [];
    protected override string currentGameVersion => App.Version;

    protected override float GetMinSensitivity() => 0.1f;

    protected override float GetMaxSensitivity() => 10;

    protected override void SetupDefaults(EInputType type)
    {
        // Defaults are asked for by type of input, and only buttons have any here.
        if (type != EInputType.Buttons)
            return;

        AddButton(Jump, (int)Key.Space);
        AddButton(Duck, (int)Key.C);
    }

    public sealed class CData : CInputData<CData>;
}
