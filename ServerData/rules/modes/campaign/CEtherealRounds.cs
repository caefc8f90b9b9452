/*
 * Holds the line-ups of the fourth chapter as data for CCampaignConfig, whose AddStages turns
 * every row into a round in each of the four difficulties. Position in a row is the cell, so
 * reordering the names moves enemies on the field. Unlike the tables of chapters 2, 3 and 7, the
 * rows are not mirrored, and no enemy appears twice in a row.
 */
using static ServerData.EHeroId;

namespace ServerData;

/// <summary>
/// The fourth chapter, where worlds meet: two of one on the left, two of another on the right, and between them
/// somebody who is at home here.
/// </summary>
internal static class CEtherealRounds
{
    /// <summary>
    /// The order is stage, round, cell: ten stages of three rounds with five cells. The boss row
    /// differs from those of chapters 2, 3 and 7: ElviraTheRadiantQueenBoss comes first and so
    /// stands in cell 0, with the other four cells empty. The constructor sets no boss staging
    /// after this chapter, so that round keeps EBossSetup.None.
    /// </summary>
    public static readonly EHeroId[][][] Stages =
    [
        [
            [Goblin, AngryMammoth, Unicorn, Samurai, Peasant],
            [BonyWarrior, WorshipperOfBlood, Wardancer, Icectopus, DireWolf],
            [Grizzly, GoblinShaman, FierceAxolotl, Paladin, WarHound],
        ],
        [
            [Witch, Samurai, Assassin, WorshipperOfBlood, VampireSpawn],
            [DireWolf, Lizardman, FierceAxolotl, Avatar, WarHound],
            [BonyWarrior, WarriorsGhost, Wardancer, AngryMammoth, Yeti],
        ],
        [
            [Grizzly, Icectopus, Assassin, Samurai, Knight],
            [WarHound, Archmage, Wardancer, WarriorsGhost, VampireSpawn],
            [FlyingSkull, Monique, KingsBestialPet, PrinceOfPoison, Leech],
        ],
        [
            [Yeti, AngryMammoth, FierceAxolotl, Archmage, Witch],
            [WarHound, Samurai, Wardancer, WarriorsGhost, VampireSpawn],
            [Drunkard, Kazehime, KingsBestialPet, Reaper, FlyingSkull],
        ],
        [
            [Grizzly, AngryMammoth, Assassin, Paladin, WarHound],
            [Leech, MagmawormTheVolcanoKing, Cheshak, GuardianOfLight, Drunkard],
            [Goblin, PrinceOfPoison, Leonidas, Angaelle, Peasant],
        ],
        [
            [BonyWarrior, WarriorsGhost, FierceAxolotl, AngryMammoth, Grizzly],
            [DireWolf, Graul, Cheshak, GuardianOfLight, Knight],
            [ForestDruid, GoblinShaman, Leonidas, Archmage, Avatar],
        ],
        [
            [Witch, FatherOfFlames, Cheshak, Sprator, BonyWarrior],
            [Icectopus, GoblinShaman, KingsBestialPet, Avatar, Archmage],
            [Yeti, Graul, Icer, FatherOfFlames, Knight],
        ],
        [
            [HatedOne, Sprator, Cheshak, Yosin, Lizardman],
            [Yeti, PrincessOfHealing, KingsBestialPet, FatherOfFlames, Witch],
            [Floater, Monique, Beagruth, Yosin, ForestDruid],
        ],
        [
            [VampireSpawn, Reaper, Icer, MagmawormTheVolcanoKing, DireWolf],
            [WorshipperOfBlood, Floater, Beagruth, Lizardman, GoblinShaman],
            [Paladin, Kazehime, Leonidas, Reaper, HatedOne],
        ],
        [
            [Floater, Monique, Icer, Yosin, ForestDruid],
            [HatedOne, Reaper, Beagruth, PrinceOfPoison, Icectopus],
            [ElviraTheRadiantQueenBoss, None, None, None, None],
        ],
    ];
}
