/*
 * Supplies the enemies of the second chapter as a plain table, without any logic. CCampaignConfig
 * hands it to AddStages while it is being built, and each row becomes one round of a stage in
 * every difficulty. The table holds only hero ids. Levels come from the stage that a row is copied
 * into, so the same row is harder in Hell than in Normal.
 */
using static ServerData.EHeroId;

namespace ServerData;

/// <summary>
/// The town of the second chapter: people of the street, the watch among them, and magicians behind both.
/// </summary>
internal static class CBrnoviaRounds
{
    /// <summary>
    /// The order is stage, round, cell: ten stages of three rounds with five entries each. Every
    /// row is mirrored around the middle cell, so a change on one side needs its twin on the other.
    /// In the last row the leading None entries count as cells, which puts BratantBoss in cell 2.
    /// </summary>
    public static readonly EHeroId[][][] Stages =
    [
        [
            [Drunkard, Knight, Samurai, Knight, Drunkard],
            [Peasant, Paladin, Archmage, Paladin, Peasant],
            [Drunkard, Witch, Kazehime, Witch, Drunkard],
        ],
        [
            [Peasant, WarHound, Archmage, WarHound, Peasant],
            [Peasant, Paladin, Avatar, Paladin, Peasant],
            [Drunkard, Knight, Kazehime, Knight, Drunkard],
        ],
        [
            [Witch, WarHound, Paladin, WarHound, Witch],
            [Drunkard, Archmage, Avatar, Archmage, Drunkard],
            [Witch, WarHound, GuardianOfLight, WarHound, Witch],
        ],
        [
            [Peasant, Knight, Angaelle, Knight, Peasant],
            [Drunkard, Samurai, Archmage, Samurai, Drunkard],
            [Peasant, WarHound, Kazehime, WarHound, Peasant],
        ],
        [
            [Drunkard, Samurai, Paladin, Samurai, Drunkard],
            [Peasant, Avatar, FatherOfFlames, Avatar, Peasant],
            [Drunkard, WarHound, MonsoonWhisperer, WarHound, Drunkard],
        ],
        [
            [Knight, Avatar, Samurai, Avatar, Knight],
            [Witch, Paladin, FatherOfFlames, Paladin, Witch],
            [Knight, Avatar, Marcigold, Avatar, Knight],
        ],
        [
            [WarHound, Paladin, Samurai, Paladin, WarHound],
            [Witch, Avatar, Angaelle, Avatar, Witch],
            [Knight, Archmage, MonsoonWhisperer, Archmage, Knight],
        ],
        [
            [WarHound, Samurai, Avatar, Samurai, WarHound],
            [Paladin, Archmage, GuardianOfLight, Archmage, Paladin],
            [Witch, Samurai, Marcigold, Samurai, Witch],
        ],
        [
            [WarHound, Archmage, GuardianOfLight, Archmage, WarHound],
            [Knight, Paladin, MonsoonWhisperer, Paladin, Knight],
            [Witch, GuardianOfLight, Marcigold, GuardianOfLight, Witch],
        ],
        [
            [Knight, Samurai, Angaelle, Samurai, Knight],
            [Witch, GuardianOfLight, FatherOfFlames, GuardianOfLight, Witch],
            [None, None, BratantBoss, None, None],
        ],
    ];
}
