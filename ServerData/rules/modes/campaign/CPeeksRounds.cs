/*
 * Lists the enemies of ten stages with three rounds each, indexed by stage, round and slot. Each
 * round has five slots, and slot 2 is the point around which the row is mirrored: slot 0 equals
 * slot 4, and slot 1 equals slot 3. The table is plain data, built once when the type is
 * initialised and then shared by its readers, who must leave the elements as they are.
 */
using static ServerData.EHeroId;

namespace ServerData;

/// <summary>
/// The mountains of the fifth chapter: those who bear the cold and those who fly, in wedges with the strongest in
/// front.
/// </summary>
internal static class CPeeksRounds
{
    /// <summary>
    /// Stages[0][0] reads Yeti, Valkyrie, Icectopus, Valkyrie, Yeti, so a change to one wing needs
    /// the same change on the other to keep the pattern. The last round, Stages[9][2], sets
    /// TesomanneTheGruesomeBoss alone in slot 2; the four None hold the places beside it, and
    /// without them the boss would move to slot 0.
    /// </summary>
    public static readonly EHeroId[][][] Stages =
    [
        [
            [Yeti, Valkyrie, Icectopus, Valkyrie, Yeti],
            [Grizzly, Valkyrie, Lizardman, Valkyrie, Grizzly],
            [Yeti, AngryMammoth, Valkyrie, AngryMammoth, Yeti],
        ],
        [
            [Unicorn, Valkyrie, ForestDruid, Valkyrie, Unicorn],
            [Grizzly, Valkyrie, Wardancer, Valkyrie, Grizzly],
            [Lizardman, Icectopus, MasterMeteorite, Icectopus, Lizardman],
        ],
        [
            [Grizzly, Valkyrie, Archmage, Valkyrie, Grizzly],
            [Grizzly, Valkyrie, AngryMammoth, Valkyrie, Grizzly],
            [Leech, GuardianOfLight, MasterMeteorite, GuardianOfLight, Leech],
        ],
        [
            [VampireSpawn, AngryMammoth, Valkyrie, AngryMammoth, VampireSpawn],
            [FlyingSkull, MasterMeteorite, GuardianOfLight, MasterMeteorite, FlyingSkull],
            [VampireSpawn, Beakster, Angaelle, Beakster, VampireSpawn],
        ],
        [
            [DireWolf, Valkyrie, Kazehime, Valkyrie, DireWolf],
            [Unicorn, Beakster, Reaper, Beakster, Unicorn],
            [ForestDruid, Wardancer, Manfred, Wardancer, ForestDruid],
        ],
        [
            [Knight, Beakster, Graul, Beakster, Knight],
            [Witch, MasterMeteorite, Reaper, MasterMeteorite, Witch],
            [Knight, Kazehime, Beakster, Kazehime, Knight],
        ],
        [
            [Witch, MasterMeteorite, GuardianOfLight, MasterMeteorite, Witch],
            [DireWolf, Angaelle, Beakster, Angaelle, DireWolf],
            [Witch, MasterMeteorite, Beagruth, MasterMeteorite, Witch],
        ],
        [
            [Wardancer, Valkyrie, Kazehime, Valkyrie, Wardancer],
            [Floater, Beakster, Graul, Beakster, Floater],
            [Archmage, Reaper, Manfred, Reaper, Archmage],
        ],
        [
            [Floater, Beakster, Icer, Beakster, Floater],
            [DireWolf, MasterMeteorite, Beagruth, MasterMeteorite, DireWolf],
            [Knight, Manfred, Icer, Manfred, Knight],
        ],
        [
            [Lizardman, Beakster, Angaelle, Beakster, Lizardman],
            [Yeti, Icer, Manfred, Icer, Yeti],
            [None, None, TesomanneTheGruesomeBoss, None, None],
        ],
    ];
}
