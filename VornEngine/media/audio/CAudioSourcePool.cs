using Engine;

namespace VornEngine;

/// <summary>Hands out free sources, and grows rather than let a sound fall silent.</summary>
public sealed class CAudioSourcePool
{
    private const int additionalResize = 5;

    private readonly List<CAudioSourceWrapper> audioSources = [];

    /// <summary>-1 after the pool has grown: the next search looks at every source.</summary>
    private int lastUsedSourceIndex;

    public CAudioSourcePool(Transform pParentHolder, int pInitPoolSize)
    {
        ParentPoolHolder = pParentHolder;
        Timer = new SceneObject("AudioSourcePoolSharedTimer", pParentHolder).Add<CTimer>();
        AddToPool(pInitPoolSize, null);
    }

    public Transform ParentPoolHolder { get; }

    /// <summary>Ends the sounds of all sources.</summary>
    public CTimer Timer { get; }

    public CAudioSourceWrapper AddSourceToPool()
    {
        var source = Create();
        audioSources.Add(source);
        return source;
    }

    public void AddToPool(int additionalAmount, Action<CAudioSourceWrapper>? onSourceAdded)
    {
        for (var i = 0; i < additionalAmount; i++)
        {
            var source = AddSourceToPool();
            onSourceAdded?.Invoke(source);
        }
    }

    public CAudioSourceWrapper GetAudioSource()
    {
        // The source that was handed out last comes last, so that its sound may fade.
        for (var i = 1; i <= audioSources.Count; i++)
        {
            var index = (lastUsedSourceIndex + i) % audioSources.Count;
            if (index == lastUsedSourceIndex)
                continue;

            if (!audioSources[index].Exists() || !audioSources[index].Source.Exists())
                audioSources[index] = Create();
            if (audioSources[index].IsUsed)
                continue;

            lastUsedSourceIndex = index;
            audioSources[index].EnableAudioSource(true);
            return audioSources[index];
        }

        var first = audioSources.Count;
        AddToPool(additionalResize, null);
        lastUsedSourceIndex = -1;
        audioSources[first].EnableAudioSource(true);
        return audioSources[first];
    }

    public List<CAudioSourceWrapper> GetAllAudioSources() => [.. audioSources];

    private CAudioSourceWrapper Create()
    {
        var source = new SceneObject("AudioSourcePooledObject").Add<CAudioSourceWrapper>();
        source.Init(this);
        return source;
    }
}
