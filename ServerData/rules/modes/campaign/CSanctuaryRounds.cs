/*
 * Gives the enemies of ten stages, three rounds to a stage and five slots to a round. A reader
 * picks the stage first, then the round, and takes the slots from left to right. Rows are
 * symmetrical about slot 2, and None stands for a slot that nobody fills. Nothing here checks the
 * shape, so a new row has to keep five entries and a new stage three rows to match the rest.
 */
using static ServerData.EHeroId;

namespace ServerData;

/// <summary>The sanctuary of the sixth chapter: summoners, and the demons that guard their circle.</summary>
internal static class CSanctuaryRounds
{
    /// <summary>
    /// In Stages[1][2] Nightmare takes slots 0 and 4, FatherOfFlames slots 1 and 3, and
    /// PrinceOfPoison slot 2: five enemies from three kinds. The order of stages is the order of
    /// the array, so a stage put in between shifts the index of those after it. Stages[9][2] is the
    /// one row with None: CerberusBoss stands in slot 2 and the four slots around it stay empty.
    /// </summary>
    public static readonly EHeroId[][][] Stages =
    [
        [
            [Insectoid, WorshipperOfBlood, Archmage, WorshipperOfBlood, Insectoid],
            [HellHound, ForestDruid, GoblinShaman, ForestDruid, HellHound],
            [HellHound, PossessedReptile, Archmage, PossessedReptile, HellHound],
        ],
        [
            [HellHound, WorshipperOfBlood, HatedOne, WorshipperOfBlood, HellHound],
            [HellHound, PossessedReptile, GoblinShaman, PossessedReptile, HellHound],
            [Nightmare, FatherOfFlames, PrinceOfPoison, FatherOfFlames, Nightmare],
        ],
        [
            [HellHound, GoblinShaman, WorshipperOfBlood, GoblinShaman, HellHound],
            [DemonicGirl, Monique, FatherOfFlames, Monique, DemonicGirl],
            [Nightmare, Sprator, PrincessOfHealing, Sprator, Nightmare],
        ],
        [
            [HellHound, PossessedReptile, ForestDruid, PossessedReptile, HellHound],
            [Nightmare, Monique, Sprator, Monique, Nightmare],
            [DemonicGirl, PrincessOfHealing, FatherOfFlames, PrincessOfHealing, DemonicGirl],
        ],
        [
            [PossessedReptile, GoblinShaman, MrazimorTheIceInvoker, GoblinShaman, PossessedReptile],
            [DemonicGirl, PrincessOfHealing, Monique, PrincessOfHealing, DemonicGirl],
            [Demonctopus, WorshipperOfBlood, Elis, WorshipperOfBlood, Demonctopus],
        ],
        [
            [FireWielder, MrazimorTheIceInvoker, PrinceOfPoison, MrazimorTheIceInvoker, FireWielder],
            [Insectoid, FatherOfFlames, Monique, FatherOfFlames, Insectoid],
            [Demonctopus, PrinceOfPoison, MonsoonWhisperer, PrinceOfPoison, Demonctopus],
        ],
        [
            [FireWielder, Sprator, MrazimorTheIceInvoker, Sprator, FireWielder],
            [Demonctopus, PrinceOfPoison, PrincessOfHealing, PrinceOfPoison, Demonctopus],
            [IceDemon, Roushan, Wengril, Roushan, IceDemon],
        ],
        [
            [FireWielder, FatherOfFlames, MrazimorTheIceInvoker, FatherOfFlames, FireWielder],
            [Demonctopus, PrincessOfHealing, Sprator, PrincessOfHealing, Demonctopus],
            [IceDemon, Zeradiz, Roushan, Zeradiz, IceDemon],
        ],
        [
            [FireWielder, Archmage, MonsoonWhisperer, Archmage, FireWielder],
            [PossessedReptile, HatedOne, LobragTheDestructor, HatedOne, PossessedReptile],
            [Insectoid, Wengril, Elis, Wengril, Insectoid],
        ],
        [
            [FireWielder, ForestDruid, LobragTheDestructor, ForestDruid, FireWielder],
            [IceDemon, Wengril, Zeradiz, Wengril, IceDemon],
            [None, None, CerberusBoss, None, None],
        ],
    ];
}
