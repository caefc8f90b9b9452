using static ServerData.EHeroId;

namespace ServerData;

/// <summary>The armies of the seventh chapter: two hosts side by side, and between them the one whom both obey.</summary>
internal static class CDemonRealmRounds
{
    public static readonly EHeroId[][][] Stages =
    [
        [
            [IceDemon, IceDemon, SwampHorror, HellHound, HellHound],
            [FireWielder, FireWielder, MrazimorTheIceInvoker, Hellborn, Hellborn],
            [HellHound, HellHound, KrsnaarTheFleshChomper, PossessedReptile, PossessedReptile],
        ],
        [
            [Nightmare, Nightmare, RodanphoxTheEyePecker, SwampHorror, SwampHorror],
            [HellHound, HellHound, GrunchTheLordOfHell, Demonctopus, Demonctopus],
            [QueensWatchman, QueensWatchman, RodanphoxTheEyePecker, SwampHorror, SwampHorror],
        ],
        [
            [Hellborn, Hellborn, KrsnaarTheFleshChomper, Demonctopus, Demonctopus],
            [DemonicGirl, DemonicGirl, GrunchTheLordOfHell, SwampHorror, SwampHorror],
            [PossessedReptile, RodanphoxTheEyePecker, KrsnaarTheFleshChomper, RodanphoxTheEyePecker, PossessedReptile],
        ],
        [
            [Insectoid, Insectoid, GrunchTheLordOfHell, Hellborn, Hellborn],
            [FireWielder, KrsnaarTheFleshChomper, MrazimorTheIceInvoker, KrsnaarTheFleshChomper, FireWielder],
            [SwampHorror, SwampHorror, GrunchTheLordOfHell, Insectoid, Insectoid],
        ],
        [
            [Demonctopus, Demonctopus, RodanphoxTheEyePecker, SwampHorror, SwampHorror],
            [HellHound, HellHound, GrunchTheLordOfHell, PossessedReptile, PossessedReptile],
            [Hellborn, Hellborn, LobragTheDestructor, QueensWatchman, QueensWatchman],
        ],
        [
            [SwampHorror, SwampHorror, MrazimorTheIceInvoker, FireWielder, FireWielder],
            [QueensWatchman, GrunchTheLordOfHell, RodanphoxTheEyePecker, GrunchTheLordOfHell, QueensWatchman],
            [IceDemon, IceDemon, LobragTheDestructor, SwampHorror, SwampHorror],
        ],
        [
            [PossessedReptile, KrsnaarTheFleshChomper, MrazimorTheIceInvoker, KrsnaarTheFleshChomper, PossessedReptile],
            [Demonctopus, GrunchTheLordOfHell, RodanphoxTheEyePecker, GrunchTheLordOfHell, Demonctopus],
            [MrazimorTheIceInvoker, MrazimorTheIceInvoker, LobragTheDestructor, PossessedReptile, PossessedReptile],
        ],
        [
            [Hellborn, Hellborn, KrsnaarTheFleshChomper, SwampHorror, SwampHorror],
            [FireWielder, GrunchTheLordOfHell, MrazimorTheIceInvoker, GrunchTheLordOfHell, FireWielder],
            [KrsnaarTheFleshChomper, KrsnaarTheFleshChomper, LobragTheDestructor, PossessedReptile, PossessedReptile],
        ],
        [
            [Hellborn, GrunchTheLordOfHell, MrazimorTheIceInvoker, GrunchTheLordOfHell, Hellborn],
            [FireWielder, GrunchTheLordOfHell, KrsnaarTheFleshChomper, GrunchTheLordOfHell, FireWielder],
            [SwampHorror, SwampHorror, LobragTheDestructor, PossessedReptile, PossessedReptile],
        ],
        [
            [Hellborn, GrunchTheLordOfHell, RodanphoxTheEyePecker, GrunchTheLordOfHell, Hellborn],
            [FireWielder, FireWielder, LobragTheDestructor, KrsnaarTheFleshChomper, KrsnaarTheFleshChomper],
            [None, None, NatasrelithBoss, None, None],
        ],
    ];
}
