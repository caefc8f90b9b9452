using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// The party's way through a place, from where it comes in to its last battlefield. The camera goes along, and only that scenery
/// is there that can be seen.
/// </summary>
public sealed class CFightWay(
    CFightSceneController sceneController, CFightLayoutManager layoutManager, CCameraManager cameraManager, CBundleManagerBase bundleManager)
{
    /// <summary>Seconds of game time by which the camera follows later than the party sets off.</summary>
    private const float CameraMovementDelay = 0.3f;

    private readonly List<CMovement> movements = [];

    private CStage stage = null!;
    private CIndexedWaypoint[] waypoints = [];

    /// <summary>One for each station. The first one is where the party comes in.</summary>
    private CLayout[] fightLayouts = [];

    /// <summary>The station at which the party is, or to which it walks.</summary>
    private int layoutPointer;

    /// <summary>The scenery of the present battlefield. Places keep the first part for fights without a boss.</summary>
    private int fightPlacePointer;

    public bool IsAtEnd => layoutPointer == fightLayouts.Length - 1;

    /// <summary>Everybody has reached the battlefield, the camera included.</summary>
    public bool HasArrived => movements.TrueForAll(movement => movement.IsDone);

    public CFightLayout Battlefield => (CFightLayout)fightLayouts[layoutPointer];

    /// <summary>Lays the way out and shows its beginning.</summary>
    public void Begin(CStage stage)
    {
        this.stage = stage;
        waypoints = sceneController.GetWaypoints(stage.IsBossStage);
        fightPlacePointer = stage.IsBossStage ? 0 : -1;
        var config = layoutManager.GetConfig(stage.FightLayout)!;
        fightLayouts = Array.ConvertAll(waypoints, waypoint => CreateLayout(config, waypoint));
        var combats = fightLayouts.Count(layout => layout is CFightLayout);
        if (combats != stage.RoundsCount)
            CDebug.LogError($"Stage contains {stage.RoundsCount} rounds, but mission has {combats}!");

        cameraManager.Initialize();
        cameraManager.DistanceFromTarget = config.CameraDistance;
        cameraManager.Positioning = sceneController.GetPositioning(stage.FightLayout, boss: false);
        cameraManager.SetInitialPosition(waypoints[0].Position);
    }

    /// <summary>Puts the party where its way begins.</summary>
    public void Enter(CGameAgent?[] party)
    {
        for (var i = 0; i < party.Length; i++)
        {
            if (party[i] is not { } agent)
                continue;

            var place = fightLayouts[layoutPointer].GetMovePosition(i);
            agent.Transform.Position = place.Position;
            agent.Transform.Rotation = place.Rotation;
        }
    }

    /// <summary>Sends the living to the next battlefield, past all stations before it.</summary>
    public void GoOn(CGameAgent?[] party, bool isBossRound)
    {
        sceneController.SetMapPartActive(++fightPlacePointer, true);
        var firstLeg = ++layoutPointer;
        while (fightLayouts[layoutPointer] is CMoveLayout)
            layoutPointer++;

        var way = firstLeg..(layoutPointer + 1);
        var legs = fightLayouts[way];
        movements.Clear();
        for (var i = 0; i < party.Length; i++)
        {
            if (party[i] is { HpController.IsDead: false } agent)
                movements.Add(new CMovement(agent, Array.ConvertAll(legs, leg => leg.GetMovePosition(i).Transform), initialDelay: 0));
        }

        var camera = new CMovement(cameraManager, Array.ConvertAll(waypoints[way], waypoint => waypoint.Transform), CameraMovementDelay);
        // Only set once the camera is on its way: a way of a single leg does not turn it.
        if (isBossRound)
            camera.BeforeLast = CameraBeforeLast;
        movements.Add(camera);
    }

    /// <summary>Nobody sees the last battlefield any more.</summary>
    public void HideLastPlace() => sceneController.SetMapPartActive(fightPlacePointer - 1, false);

    private CLayout CreateLayout(CFightLayoutConfig config, CIndexedWaypoint waypoint) => waypoint.IsCombat
        ? bundleManager.Instantiate<CFightLayout>(config.GetCombatVariant(waypoint.LayoutVariantIndex), waypoint.Transform, EBundleCacheType.TemporaryCache, pLoadSubAssets: false)!
        : bundleManager.Instantiate<CMoveLayout>(config.GetMoveVariant(waypoint.LayoutVariantIndex), waypoint.Transform, EBundleCacheType.TemporaryCache, pLoadSubAssets: false)!;

    private void CameraBeforeLast()
    {
        cameraManager.Positioning = sceneController.GetPositioning(stage.FightLayout, boss: true);
        cameraManager.RotateToNewDirection();
    }

    /// <summary>Somebody's way through several stations.</summary>
    private sealed class CMovement
    {
        private readonly IMoveTarget moveTarget;
        private readonly Transform[] positions;
        private float initialDelay;

        /// <summary>The leg that is being walked.</summary>
        private int movePointer = -1;

        public CMovement(IMoveTarget moveTarget, Transform[] positions, float initialDelay)
        {
            this.moveTarget = moveTarget;
            this.positions = positions;
            this.initialDelay = initialDelay;
            SetNextMovement();
        }

        /// <summary>Called when only one leg is left.</summary>
        public Action? BeforeLast { get; set; }

        public bool IsDone { get; private set; }

        private void SetNextMovement()
        {
            movePointer++;
            if (movePointer == positions.Length)
            {
                IsDone = true;
                return;
            }

            if (movePointer == positions.Length - 1)
                BeforeLast?.Invoke();
            var delay = initialDelay;
            initialDelay = 0;
            moveTarget.MoveToPosition(positions[movePointer], SetNextMovement, delay);
        }
    }
}
