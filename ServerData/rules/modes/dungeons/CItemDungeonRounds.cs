/*
 * Stores the line-ups of five dungeons in short form, indexed by line-up, round and name. Each
 * dungeon has four line-ups of three rounds, and each round names three heroes.
 * CItemDungeonsConfig.AddStages widens a round a, b, c to the five slots a, b, c, b, a and picks
 * the line-up by the stage index modulo four. It reads exactly the entries 0 to 2 of a round: a
 * shorter round would throw, and a fourth name would be ignored. No round uses None, so five
 * enemies stand in each.
 */
using static ServerData.EHeroId;

namespace ServerData;

/// <summary>
/// The enemies of the item dungeons. A round names the heroes of its flank, its side and its centre; the other side
/// mirrors them. The four line-ups of a dungeon take turns from stage to stage.
/// </summary>
internal static class CItemDungeonRounds
{
    /// <summary>
    /// The line-up with index 0 serves stages 0, 4 and 8, index 1 serves 1, 5 and 9, index 2 serves
    /// 2 and 6, and index 3 serves 3 and 7. The tenth stage therefore ends on PrinceOfPoison, not
    /// on the last row of the table. The last line-up repeats one round three times.
    /// </summary>
    public static readonly EHeroId[][][] Dungeon1 =
    [
        [
            [Peasant, Grizzly, Peasant],
            [FlyingSkull, BonyWarrior, FlyingSkull],
            [MagmawormTheVolcanoKing, Grizzly, RodanphoxTheEyePecker],
        ],
        [
            [IceDemon, Drunkard, IceDemon],
            [IceDemon, Leech, Icectopus],
            [Icectopus, IceDemon, PrinceOfPoison],
        ],
        [
            [DemonicGirl, WarriorsGhost, DemonicGirl],
            [PossessedReptile, DemonicGirl, Beakster],
            [PossessedReptile, WarriorsGhost, GrunchTheLordOfHell],
        ],
        [
            [Assassin, KingsBestialPet, IngeniousMasterChef],
            [Assassin, KingsBestialPet, IngeniousMasterChef],
            [Assassin, KingsBestialPet, IngeniousMasterChef],
        ],
    ];

    /// <summary>
    /// A name in two places counts for both: [HatedOne, HatedOne, Assassin] becomes four HatedOne
    /// around one Assassin.
    /// </summary>
    public static readonly EHeroId[][][] Dungeon2 =
    [
        [
            [Leech, Drunkard, Avatar],
            [Leech, Yeti, Demonctopus],
            [Boomer, Drunkard, DrunkenMaster],
        ],
        [
            [DireWolf, HornedDawnChampion, AngryMammoth],
            [DireWolf, Knight, Kazehime],
            [AngryMammoth, HornedDawnChampion, Traish],
        ],
        [
            [Goblin, Grizzly, HellHound],
            [Goblin, Goblin, Lizardman],
            [HellHound, HellHound, Manfred],
        ],
        [
            [HatedOne, HatedOne, Assassin],
            [HatedOne, Assassin, IngeniousMasterChef],
            [HatedOne, Hellborn, KingsBestialPet],
        ],
    ];

    /// <summary>
    /// The centre name appears once and the others twice, so [Nightmare, Lizardman, Skully] gives
    /// two Nightmare, two Lizardman and one Skully.
    /// </summary>
    public static readonly EHeroId[][][] Dungeon3 =
    [
        [
            [VampireSpawn, Insectoid, ForestDruid],
            [Archmage, VampireSpawn, PossessedReptile],
            [DemonicGirl, ForestDruid, Angaelle],
        ],
        [
            [Goblin, Peasant, Lizardman],
            [Goblin, Lizardman, FatherOfFlames],
            [Nightmare, Lizardman, Skully],
        ],
        [
            [WorshipperOfBlood, Yeti, PrinceOfPoison],
            [WorshipperOfBlood, Drunkard, Icer],
            [Boomer, Yeti, MrazimorTheIceInvoker],
        ],
        [
            [Hellborn, Hellborn, Assassin],
            [Assassin, HatedOne, FierceAxolotl],
            [Assassin, Hellborn, Cheshak],
        ],
    ];

    /// <summary>
    /// A fifth line-up would change the modulo to five and so reassign stages from index 4 on.
    /// </summary>
    public static readonly EHeroId[][][] Dungeon4 =
    [
        [
            [GoblinShaman, WarHound, Samurai],
            [WarHound, Samurai, Skully],
            [WarHound, HellHound, LobragTheDestructor],
        ],
        [
            [DireWolf, Unicorn, Graul],
            [Unicorn, Kazehime, Beagruth],
            [DireWolf, Unicorn, Altherot],
        ],
        [
            [Witch, IceDemon, Boomer],
            [Witch, Yeti, SwampHorror],
            [SwampHorror, IceDemon, Roushan],
        ],
        [
            [HatedOne, FierceAxolotl, Hellborn],
            [HatedOne, Hellborn, Cheshak],
            [HatedOne, Assassin, Shusher],
        ],
    ];

    /// <summary>
    /// Stage 9 takes the line-up with index 1, which makes [PrinceOfPoison, Icectopus,
    /// MonsoonWhisperer] the final round of this dungeon.
    /// </summary>
    public static readonly EHeroId[][][] Dungeon5 =
    [
        [
            [Archmage, WarriorsGhost, Yosin],
            [PossessedReptile, Yosin, Wengril],
            [Archmage, Monique, Marcigold],
        ],
        [
            [Valkyrie, Icectopus, GuardianOfLight],
            [Boomer, Valkyrie, Elis],
            [PrinceOfPoison, Icectopus, MonsoonWhisperer],
        ],
        [
            [Paladin, AishaTheLustProvoker, Leonidas],
            [AishaTheLustProvoker, Paladin, RodanphoxTheEyePecker],
            [Samurai, Lizardman, ChaamonTheAncientOne],
        ],
        [
            [Assassin, Lucrecia, ProdigyOfInsanity],
            [FierceAxolotl, KingsBestialPet, Brumthor],
            [Hellborn, Vegamira, MersheronTheRulerOfUndead],
        ],
    ];
}
