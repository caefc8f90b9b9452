/*
 * Turns an amount into a number of particles by the table of its kind, or by the usual table if
 * the kind has none.
 */
namespace Client;

/// <summary>How many particles stand for an amount.</summary>
public static class CParticleAmounts
{
    private static readonly CParticleAmountLevels usual = new(1, (20, 20), (50, 30), (100, 40), (200, 50), (1000, 75));

    private static readonly Dictionary<EParticleModule, CParticleAmountLevels> amounts = new()
    {
        [EParticleModule.Gold] = new(10, (100, 10), (200, 14), (500, 22), (1500, 39), (3000, 52), (5000, 75)),
        [EParticleModule.Hc] = new(1, (10, 10), (20, 15), (50, 20), (100, 30), (200, 40), (500, 50), (1000, 75)),
        [EParticleModule.Energy] = new(1, (20, 20), (50, 30), (100, 50)),
        [EParticleModule.XpPotion] = new(1, (30, 30), (50, 40), (100, 50)),
    };

    public static int Convert(int amount, EParticleModule kind) => amounts.GetValueOrDefault(kind, usual).Convert(amount);

    /// <param name="levels">From each amount on, so many particles. Smaller amounts are divided.</param>
    private sealed class CParticleAmountLevels(int divider, params (int Amount, int Count)[] levels)
    {
        public int Convert(int amount)
        {
            // Searched from the top, so the levels must be listed in ascending order. Gold of 250
            // passes 500 and stops at 200, which gives 14.
            for (var i = levels.Length - 1; i >= 0; i--)
                if (amount >= levels[i].Amount)
                    return levels[i].Count;
            // Below the first level: Gold of 95 is 9.5, rounded up to 10. Rounding up leaves at
            // least one particle for any positive amount.
            return (int)MathF.Ceiling((float)amount / divider);
        }
    }
}
