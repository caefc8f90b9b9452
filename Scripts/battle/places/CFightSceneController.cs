/*
 * Supplies the fight's way and camera views from authored scene data, kept separately for ordinary
 * and boss use. Initialize prepares the map parts and then starts the fight controller. CFightWay
 * asks here for waypoints and camera positionings, and switches scenery parts on and off by index
 * as the party advances. FindFaults reports waypoint lists that begin with a battlefield.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A place to fight in: its ways, its views and its scenery. It starts the fight when the scene is ready.</summary>
public sealed class CFightSceneController : CSceneController, IInitializable, IContentCheck
{
    [Authored] private CMapPartController mapPartController = null!;

    /// <summary>For all rounds but those of bosses.</summary>
    [Authored] private CCameraPosition defaultPosition = new();

    [Authored] private CCameraPosition bossPosition = new();

    /// <summary>The party's way. It comes in at the first point.</summary>
    [Authored] private CIndexedWaypoint[] defaultWaypoints = [];

    [Authored] private CIndexedWaypoint[] bossWaypoints = [];

    private CFightController fightController = null!;

    private void Ctor(CFightController fightController) => this.fightController = fightController;

    public void Initialize()
    {
        CStaticBatcherBase.InitAll();
        mapPartController.Init();
        fightController.Init();
    }

    public CIndexedWaypoint[] GetWaypoints(bool boss) => boss ? bossWaypoints : defaultWaypoints;

    /// <summary>
    /// CFightWay raises its index before switching a part on, so an ordinary stage starts at part 0
    /// and a boss stage at part 1.
    /// </summary>
    public void SetMapPartActive(int fightPlaceIndex, bool state) => mapPartController.SetMapPartActive(fightPlaceIndex, state);

    /// <summary>None where the scene has no views.</summary>
    public CCameraPositioning? GetPositioning(EFightLayout layout, bool boss) => (boss ? bossPosition : defaultPosition).GetCameraPosition(layout);

    public IEnumerable<string> FindFaults()
    {
        // CFightWay steps past the first point before it looks for a battlefield, so a combat
        // point at index 0 would count as a round but never be fought. An empty list reports
        // nothing.
        if (defaultWaypoints is [{ IsCombat: true }, ..])
            yield return "DEFAULT WAYPOINTS - První bod je spawn a tak NESMÍ být CombatWaypoint!";
        if (bossWaypoints is [{ IsCombat: true }, ..])
            yield return "BOSS WAYPOINTS - První bod je spawn a tak NESMÍ být CombatWaypoint!";
    }

    public sealed class CCameraPosition
    {
        [Authored] private CCameraPositionLayout[] layouts = [];

        /// <summary>The camera's places are measured from here.</summary>
        [Authored] private Transform? referenceTransform;

        public CCameraPositioning? GetCameraPosition(EFightLayout layout)
        {
            // On null, the setter of CCameraManager.Positioning keeps the view it had.
            if (layouts.Length == 0 || referenceTransform == null)
            {
                CDebug.LogError("Scena nema nastavene pozice kamer!", ELogCategory.Harlo);
                return null;
            }

            // If only layouts A and B are authored, asking for C logs an error and yields A's
            // view.
            var found = Array.Find(layouts, position => position.Layout == layout);
            if (found == null)
                CDebug.LogError($"Scena nema nastavenou pozici kamery pro layout - {layout}!", ELogCategory.Harlo);
            return new CCameraPositioning(referenceTransform, (found ?? layouts[0]).PositionTransform);
        }
    }

    public sealed class CCameraPositionLayout
    {
        [Authored] private EFightLayout layout;
        [Authored] private Transform positionTransform = null!;

        public EFightLayout Layout => layout;
        public Transform PositionTransform => positionTransform;
    }
}
