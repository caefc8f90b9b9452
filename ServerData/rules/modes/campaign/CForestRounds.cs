/*
 * Holds the fixed enemy line-ups of a chapter as nested arrays, read as stage, then round, then
 * slot. Both tables have ten stages of three rounds, with five slots a round in Stages and three
 * in OpeningStages. An index thus means the same stage and round in either table, while a slot
 * index does not carry over. None marks a slot without an enemy and keeps the row at its full
 * width. The class has no logic of its own: code that reads the tables decides what a slot
 * becomes.
 */
using static ServerData.EHeroId;

namespace ServerData;

/// <summary>The forest of the first chapter: packs of beasts, and in their midst something that leads them.</summary>
internal static class CForestRounds
{
    /// <summary>
    /// Stages[0][2][2] is the third round of the first stage, centre slot: GoblinShaman. Most rows
    /// mirror around slot 2, but [Grizzly, Grizzly, Lizardman, Leech, Leech] does not, so rows are
    /// written out in full and cannot be cut down to halves. The hydra round fills slots 0 to 2 and
    /// ends in two None, which puts its boss at slot 1 and not in the centre. The keyword readonly
    /// protects only the reference; a write to an element would change the table for every reader
    /// in the process.
    /// </summary>
    public static readonly EHeroId[][][] Stages =
    [
        [
            [Leech, Goblin, Grizzly, Goblin, Leech],
            [Goblin, Goblin, Leech, Goblin, Goblin],
            [Leech, Grizzly, GoblinShaman, Grizzly, Leech],
        ],
        [
            [Goblin, Yeti, Goblin, Yeti, Goblin],
            [Leech, Leech, Grizzly, Leech, Leech],
            [Goblin, Goblin, MagmawormTheVolcanoKing, Goblin, Goblin],
        ],
        [
            [Grizzly, Grizzly, Lizardman, Leech, Leech],
            [Goblin, Goblin, GoblinShaman, Goblin, Goblin],
            [Goblin, Yeti, Sleard, Yeti, Lizardman],
        ],
        [
            [Leech, Leech, GoblinShaman, Leech, Leech],
            [Goblin, Goblin, MagmawormTheVolcanoKing, Goblin, Goblin],
            [Leech, Leech, Graul, Leech, Leech],
        ],
        [
            [Goblin, Goblin, PrincessOfHealing, Goblin, Goblin],
            [Leech, Leech, AngryMammoth, Leech, Leech],
            [Goblin, Goblin, Sleard, Goblin, Goblin],
        ],
        [
            [Yeti, Yeti, Icectopus, Yeti, Yeti],
            [DireWolf, DireWolf, Yosin, DireWolf, DireWolf],
            [Yeti, Yeti, Graul, Yeti, Yeti],
        ],
        [
            [DireWolf, DireWolf, AngryMammoth, DireWolf, DireWolf],
            [Grizzly, Grizzly, ForestDruid, Grizzly, Grizzly],
            [DireWolf, DireWolf, Wengril, DireWolf, DireWolf],
        ],
        [
            [Grizzly, Grizzly, Lizardman, Grizzly, Grizzly],
            [Yeti, Yeti, PrincessOfHealing, Yeti, Yeti],
            [DireWolf, DireWolf, Sleard, DireWolf, DireWolf],
        ],
        [
            [Yeti, Yeti, Wengril, Yeti, Yeti],
            [Grizzly, Grizzly, PrinceOfPoison, Grizzly, Grizzly],
            [DireWolf, DireWolf, Axe, DireWolf, DireWolf],
        ],
        [
            [Grizzly, Grizzly, MagmawormTheVolcanoKing, Grizzly, Grizzly],
            [Icectopus, Icectopus, Yosin, Icectopus, Icectopus],
            [HydraTentacle, HydraBoss, HydraTentacle, None, None],
        ],
    ];

    /// <summary>The same chapter for new players, who meet three enemies at a time.</summary>
    public static readonly EHeroId[][][] OpeningStages =
    [
        [
            [Goblin, None, Goblin],
            [Goblin, DireWolf, None],
            [GoblinShaman, Goblin, None],
        ],
        [
            [Grizzly, DireWolf, None],
            [Grizzly, Yeti, None],
            [Grizzly, DireWolf, Yeti],
        ],
        [
            [Leech, None, Leech],
            [Goblin, DireWolf, Goblin],
            [Yeti, AngryMammoth, Yeti],
        ],
        [
            [None, DireWolf, Goblin],
            [Grizzly, Grizzly, None],
            [Yeti, AngryMammoth, None],
        ],
        [
            [Leech, Grizzly, None],
            [Yeti, Yeti, None],
            [Grizzly, Icectopus, Icectopus],
        ],
        [
            [Icectopus, DireWolf, None],
            [AngryMammoth, None, Yeti],
            [Icectopus, PrinceOfPoison, None],
        ],
        [
            [Leech, Yeti, Leech],
            [Leech, DireWolf, Leech],
            [Yeti, Yosin, None],
        ],
        [
            [None, DireWolf, Icectopus],
            [Yeti, Icectopus, None],
            [Icectopus, Icer, None],
        ],
        [
            [Leech, Leech, Leech],
            [DireWolf, ForestDruid, None],
            [AngryMammoth, Manfred, None],
        ],
        [
            [Yeti, None, Yeti],
            [Icectopus, Icectopus, None],
            [HydraTentacle, HydraBoss, HydraTentacle],
        ],
    ];
}
