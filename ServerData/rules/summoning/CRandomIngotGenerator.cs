using VornEngine;

namespace ServerData;

/// <summary>Decides which ingot a random one is. Client and server draw the same.</summary>
public sealed class CRandomIngotGenerator
{
    private CSeededRandom random = new();

    public int Seed { get; private set; }

    public void SetSeed(int seed)
    {
        Seed = seed;
        random = new CSeededRandom(seed);
    }

    public void RefreshSeed() => SetSeed(new CSeededRandom().Next(int.MinValue, int.MaxValue));

    public ECurrencyId GetRandomIngot() =>
        CGameValuesConfig.ParticularIngots[random.Next(0, CGameValuesConfig.ParticularIngots.Length)];
}
