using VornEngine;

namespace ServerData;

/// <summary>The enemies that stand on the field together. The next round begins when they have fallen.</summary>
public sealed class CRoundConfig(CStageConfig stageConfig)
{
    private int nextEnemyIndex;

    /// <summary>One entry per cell; null for an empty one.</summary>
    public CHeroTransportData?[] Enemies { get; } = new CHeroTransportData?[stageConfig.UnitsCount];

    public bool IsBossRound { get; private set; }

    public EBossSetup BossSetup { get; private set; }

    public CHeroTransportData? GetEnemy(int index) => Enemies[index];

    /// <param name="heroId">Every skill of the enemy has level 1.</param>
    /// <param name="index">The cell; by default the one after the last that was filled.</param>
    /// <param name="customLevel">By default the enemy has the level of its stage.</param>
    public void AddEnemy(EHeroId heroId, int index = -1, int? customLevel = null)
    {
        var skillLevels = new int[CGameValuesConfig.Heroes.GetHeroConfig(heroId).Skills.Length];
        Array.Fill(skillLevels, 1);
        AddEnemy(new CHeroTransportData(heroId, customLevel ?? stageConfig.EnemyLevel, skillLevels), index);
    }

    public void AddEmptyEnemy(int index = -1) => AddEnemy(null, index);

    public void AddBossSetup(EBossSetup setup) => BossSetup = setup;

    /// <inheritdoc cref="AddEnemy(EHeroId, int, int?)"/>
    public void AddEnemy(CHeroTransportData? enemy, int index = -1)
    {
        if (index < 0)
            index = nextEnemyIndex;

        if (index >= Enemies.Length)
        {
            CDebug.LogError("Vic enemaku v CRoundConfig nez je maximalni pocet");
            return;
        }

        Enemies[index] = enemy;
        nextEnemyIndex = index + 1;
        IsBossRound |= enemy != null && CGameValuesConfig.Heroes.GetHeroConfig(enemy.Id).IsBoss;
        stageConfig.OnRoundEnemyAdded(enemy);
    }
}
