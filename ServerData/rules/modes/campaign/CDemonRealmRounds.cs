/*
 * Lists the enemies of the seventh chapter for CCampaignConfig, which copies each row into one
 * round per difficulty during its construction. The ids carry no level: the chapter takes total
 * indexes 60 to 69 in Normal and 270 to 279 in Hell, and the level formula turns these into the
 * strength of the enemies. Right after copying, the constructor sets the NatasrelithBoss staging
 * on whatever round is last, so the boss row must stay at the very end of the table.
 */
using static ServerData.EHeroId;

namespace ServerData;

/// <summary>The armies of the seventh chapter: two hosts side by side, and between them somebody whom both obey.</summary>
internal static class CDemonRealmRounds
{
    /// <summary>
    /// The order is stage, round, cell, with three rounds per stage and five cells per round. A row
    /// is either mirrored around the middle, or has one pair in cells 0 and 1 and another in cells
    /// 3 and 4. More than five entries in a row would not fit: CRoundConfig logs an error and drops
    /// the surplus. The None entries before NatasrelithBoss keep it in cell 2. The names are hero
    /// ids, so Nightmare here is an enemy and not the difficulty.
    /// </summary>
    public static readonly EHeroId[][][] Stages =
    [
        [
            [Hellborn, Hellborn, SwampHorror, Insectoid, Insectoid],
            [FireWielder, FireWielder, SwampHorror, HellHound, HellHound],
            [DemonicGirl, DemonicGirl, GrunchTheLordOfHell, KrsnaarTheFleshChomper, KrsnaarTheFleshChomper],
        ],
        [
            [Nightmare, Nightmare, KrsnaarTheFleshChomper, PossessedReptile, PossessedReptile],
            [QueensWatchman, QueensWatchman, SwampHorror, PossessedReptile, PossessedReptile],
            [FireWielder, KrsnaarTheFleshChomper, MrazimorTheIceInvoker, KrsnaarTheFleshChomper, FireWielder],
        ],
        [
            [PossessedReptile, PossessedReptile, SwampHorror, Demonctopus, Demonctopus],
            [HellHound, HellHound, GrunchTheLordOfHell, FireWielder, FireWielder],
            [PossessedReptile, KrsnaarTheFleshChomper, MrazimorTheIceInvoker, KrsnaarTheFleshChomper, PossessedReptile],
        ],
        [
            [FireWielder, FireWielder, SwampHorror, Hellborn, Hellborn],
            [PossessedReptile, RodanphoxTheEyePecker, KrsnaarTheFleshChomper, RodanphoxTheEyePecker, PossessedReptile],
            [PossessedReptile, MrazimorTheIceInvoker, GrunchTheLordOfHell, MrazimorTheIceInvoker, PossessedReptile],
        ],
        [
            [PossessedReptile, PossessedReptile, KrsnaarTheFleshChomper, Hellborn, Hellborn],
            [FireWielder, MrazimorTheIceInvoker, GrunchTheLordOfHell, MrazimorTheIceInvoker, FireWielder],
            [IceDemon, IceDemon, LobragTheDestructor, KrsnaarTheFleshChomper, KrsnaarTheFleshChomper],
        ],
        [
            [Hellborn, KrsnaarTheFleshChomper, RodanphoxTheEyePecker, KrsnaarTheFleshChomper, Hellborn],
            [Demonctopus, GrunchTheLordOfHell, MrazimorTheIceInvoker, GrunchTheLordOfHell, Demonctopus],
            [FireWielder, GrunchTheLordOfHell, RodanphoxTheEyePecker, GrunchTheLordOfHell, FireWielder],
        ],
        [
            [PossessedReptile, PossessedReptile, GrunchTheLordOfHell, Hellborn, Hellborn],
            [QueensWatchman, GrunchTheLordOfHell, MrazimorTheIceInvoker, GrunchTheLordOfHell, QueensWatchman],
            [HellHound, HellHound, LobragTheDestructor, KrsnaarTheFleshChomper, KrsnaarTheFleshChomper],
        ],
        [
            [Demonctopus, GrunchTheLordOfHell, RodanphoxTheEyePecker, GrunchTheLordOfHell, Demonctopus],
            [QueensWatchman, GrunchTheLordOfHell, KrsnaarTheFleshChomper, GrunchTheLordOfHell, QueensWatchman],
            [RodanphoxTheEyePecker, RodanphoxTheEyePecker, LobragTheDestructor, KrsnaarTheFleshChomper, KrsnaarTheFleshChomper],
        ],
        [
            [Hellborn, GrunchTheLordOfHell, MrazimorTheIceInvoker, GrunchTheLordOfHell, Hellborn],
            [FireWielder, GrunchTheLordOfHell, KrsnaarTheFleshChomper, GrunchTheLordOfHell, FireWielder],
            [PossessedReptile, KrsnaarTheFleshChomper, LobragTheDestructor, KrsnaarTheFleshChomper, PossessedReptile],
        ],
        [
            [Hellborn, GrunchTheLordOfHell, RodanphoxTheEyePecker, GrunchTheLordOfHell, Hellborn],
            [KrsnaarTheFleshChomper, KrsnaarTheFleshChomper, LobragTheDestructor, MrazimorTheIceInvoker, MrazimorTheIceInvoker],
            [None, None, NatasrelithBoss, None, None],
        ],
    ];
}
