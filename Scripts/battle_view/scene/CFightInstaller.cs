/*
 * Fills the container of a single fight from two sources: components authored on the scene object
 * and plain classes that the container makes itself. GetObjectsToBind lists the components that
 * need no special binding, while InstallBindings names those that must be found under a certain
 * type or under several. A new authored component therefore needs both its field and an entry in
 * one of the two places.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds what one fight has for itself: its controllers, its camera and its displays.</summary>
public sealed class CFightInstaller : CComponentInstaller
{
    [Authored] private CFightController fightController = null!;
    [Authored] private CSimpleMovementController movementController = null!;
    [Authored] private CCameraManager cameraManager = null!;
    [Authored] private CGameplayCamera gameplayCamera = null!;
    [Authored] private CPlayerController playerController = null!;
    [Authored] private CHud hud = null!;
    [Authored] private CHeroBarController heroBarController = null!;
    [Authored] private CQrFloatingTextController floatingTextController = null!;
    [Authored] private CGameAnimatorController animatorController = null!;
    [Authored] private CGameMenuManager gameMenuManager = null!;
    [Authored] private CQrPostProcessController postProcessController = null!;
    [Authored] private CCurrencyFieldsManager currencyFieldsManager = null!;
    [Authored] private CParticlesManager particlesManager = null!;

    public override void InstallBindings()
    {
        Container.Bind<CGameAnimatorController>().As<CAnimatorController>().Given(animatorController);
        // CBattleInstaller binds this interface to the same class, so a change of implementation
        // concerns both.
        Container.Bind<IObjectInstatiator>().New<CQrObjectInstatiator>();
        Container.Bind<CHero.Factory>().New<CHero.Factory>().Lazy();
        base.InstallBindings();
        Container.Bind<CFightWay>();
        Container.Bind<CFighterFactory>();
        Container.Bind<CFightEnd>();
        Container.Bind<CFightStatistics>();
        // Has no public method to call: it works through the subscription made in its constructor,
        // so it must exist before the fight ends.
        Container.Bind<CFightResultOpener>();
        Container.Bind<IPlayersHand>().Given(playerController);
        Container.Bind<CQrFloatingTextController>().As<IInitializable>().Given(floatingTextController);
        Container.Bind<IMenuInstantiator>().New<CMenuInstatiator>();
        Container.Bind<CCurrencyFieldsManager>().Given(currencyFieldsManager);
        Container.Bind<CParticlesManager>().Given(particlesManager);
        Container.Bind<IPrice.Factory>();
        Container.Bind<IMaker<ServerData.IPrice, IPrice>>().New<IPrice.CustomFactory>();
        // One and the same menu manager answers to all three types, so whoever asks for the base
        // type gets this fight's menus.
        Container.Bind<CGameMenuManager>().As<CQrMenuManager>().As<IInitializable>().Given(gameMenuManager);
    }

    protected override List<object> GetObjectsToBind() =>
    [
        fightController,
        movementController,
        cameraManager,
        gameplayCamera,
        playerController,
        hud,
        heroBarController,
        postProcessController,
        new CFightProvider(),
    ];
}
