/*
 * Adds sounds to a movement, so that whatever registers the movement registers its sounds as well.
 */
using Engine;

namespace Client;

/// <summary>A movement that is heard. Its clip marks when each of the sounds comes.</summary>
public sealed class CAudioAnimationConfig : CAnimationConfig
{
    [Authored] private CAudioClipConfig[]? audios;

    /// <summary>
    /// The place in the array is the number by which the clip asks for a sound: the third sound of
    /// "Death" is kept as "Death2".
    /// </summary>
    public CAudioClipConfig[]? Audios
    {
        get => audios;
        init => audios = value;
    }

    public override void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount)
    {
        // The base registers the movement itself; without sounds, nothing more follows.
        base.RegisterPoolData(poolData, maxEnemyCount, maxAllyCount);
        foreach (var audio in audios ?? [])
            poolData.AddAudioClip(audio);
    }

    public override void RegisterData(CBundleData bundleData)
    {
        base.RegisterData(bundleData);
        foreach (var audio in audios ?? [])
            audio.RegisterData(bundleData);
    }
}
