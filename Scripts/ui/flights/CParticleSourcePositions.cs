using Engine;
using ServerData;

namespace Client;

/// <summary>Where the particles of each currency start, for rewards that lie in several places.</summary>
public sealed class CParticleSourcePositions
{
    private readonly Dictionary<ECurrencyId, RectTransform> sources;

    public CParticleSourcePositions() => sources = [];

    /// <param name="defaultSource">For all currencies, until one gets a place of its own.</param>
    public CParticleSourcePositions(RectTransform defaultSource) => sources = Enum.GetValues<ECurrencyId>().ToDictionary(id => id, _ => defaultSource);

    public CParticleSourcePositions(Dictionary<ECurrencyId, RectTransform> sources) => this.sources = new(sources);

    public void Add(ECurrencyId id, RectTransform source) => sources[id] = source;

    /// <summary>The other places take precedence.</summary>
    public void Merge(Dictionary<ECurrencyId, RectTransform> others)
    {
        foreach (var (id, source) in others)
            sources[id] = source;
    }

    /// <inheritdoc cref="Merge(Dictionary{ECurrencyId, RectTransform})"/>
    public void Merge(CParticleSourcePositions others) => Merge(others.sources);

    /// <summary>None for a currency without a place.</summary>
    public RectTransform? GetSourceForParticle(ECurrencyId id) => sources.GetValueOrDefault(id);
}
