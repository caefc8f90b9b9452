/*
 * Describes the third chapter as a table of hero ids that CCampaignConfig reads once, while it is
 * being built. AddStages makes a five-cell stage of each outer entry and a round of each row,
 * separately for every difficulty. In Normal these stages have total indexes 20 to 29 and in Hard
 * 90 to 99, and the enemy level follows from that number, not from the table.
 */
using static ServerData.EHeroId;

namespace ServerData;

/// <summary>The dead of the third chapter: many of a kind, driven by one that still has a will.</summary>
internal static class CForbiddenCityRounds
{
    /// <summary>
    /// The order is stage, round, cell. Every row is mirrored: cells 0 and 4 match, cells 1 and 3
    /// match, and cell 2 holds the odd one out. The table needs exactly ten stages, because an
    /// eleventh would get the total index of the first stage of chapter 4. MarindorBoss stands
    /// alone in cell 2, held there by the two None entries before it.
    /// </summary>
    public static readonly EHeroId[][][] Stages =
    [
        [
            [BonyWarrior, BonyWarrior, WarriorsGhost, BonyWarrior, BonyWarrior],
            [VampireSpawn, VampireSpawn, WorshipperOfBlood, VampireSpawn, VampireSpawn],
            [VampireSpawn, VampireSpawn, Reaper, VampireSpawn, VampireSpawn],
        ],
        [
            [BonyWarrior, BonyWarrior, Monique, BonyWarrior, BonyWarrior],
            [VampireSpawn, VampireSpawn, WarriorsGhost, VampireSpawn, VampireSpawn],
            [BonyWarrior, BonyWarrior, Boomer, BonyWarrior, BonyWarrior],
        ],
        [
            [FlyingSkull, WarriorsGhost, HatedOne, WarriorsGhost, FlyingSkull],
            [BonyWarrior, WorshipperOfBlood, Floater, WorshipperOfBlood, BonyWarrior],
            [HatedOne, HatedOne, Sprator, HatedOne, HatedOne],
        ],
        [
            [FlyingSkull, WarriorsGhost, Floater, WarriorsGhost, FlyingSkull],
            [HatedOne, HatedOne, Monique, HatedOne, HatedOne],
            [VampireSpawn, VampireSpawn, Boomer, VampireSpawn, VampireSpawn],
        ],
        [
            [BonyWarrior, WarriorsGhost, HatedOne, WarriorsGhost, BonyWarrior],
            [Floater, Floater, Sprator, Floater, Floater],
            [FlyingSkull, Reaper, Roushan, Reaper, FlyingSkull],
        ],
        [
            [BonyWarrior, WarriorsGhost, WorshipperOfBlood, WarriorsGhost, BonyWarrior],
            [Floater, Floater, Reaper, Floater, Floater],
            [HatedOne, HatedOne, Traish, HatedOne, HatedOne],
        ],
        [
            [VampireSpawn, WarriorsGhost, WorshipperOfBlood, WarriorsGhost, VampireSpawn],
            [BonyWarrior, Sprator, Reaper, Sprator, BonyWarrior],
            [Floater, Floater, ChaamonTheAncientOne, Floater, Floater],
        ],
        [
            [HatedOne, HatedOne, Boomer, HatedOne, HatedOne],
            [VampireSpawn, Monique, Sprator, Monique, VampireSpawn],
            [BonyWarrior, Reaper, Traish, Reaper, BonyWarrior],
        ],
        [
            [HatedOne, HatedOne, ChaamonTheAncientOne, HatedOne, HatedOne],
            [Floater, Floater, Traish, Floater, Floater],
            [VampireSpawn, Sprator, ChaamonTheAncientOne, Sprator, VampireSpawn],
        ],
        [
            [WorshipperOfBlood, WorshipperOfBlood, Monique, WorshipperOfBlood, WorshipperOfBlood],
            [WorshipperOfBlood, WorshipperOfBlood, Roushan, WorshipperOfBlood, WorshipperOfBlood],
            [None, None, MarindorBoss, None, None],
        ],
    ];
}
