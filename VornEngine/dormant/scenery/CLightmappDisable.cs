/*
 * Sets the object's active state from the authored choice and from whether baking is on.
 */
using Engine;

namespace VornEngine;

/// <summary>Shows an object only while light is baked, or only afterwards.</summary>
public sealed class CLightmappDisable : Component
{
    public enum ELightmappState
    {
        None = 0,
        Enable = 1,
        Disable = 2,
    }

    [Authored] public string Notes = "Enable - Na bake se zapne. Disable - Na bake se vypne.";
    [Authored] public ELightmappState StateForLightmapping;

    public void SetState(bool pBaking)
    {
        if (StateForLightmapping == ELightmappState.None)
        {
            EngineLog.Write(LogType.Log, $"U objektu({Object.Name}) neni nastaven spravne parametr na komponente CLightmappDisable", Object);
            return;
        }

        var before = Object.ActiveSelf;
        // Compares twice: Enable is active while baking and inactive afterwards; Disable gives
        // false == true, so inactive, while baking, and false == false, so active, afterwards.
        Object.SetActive(StateForLightmapping == ELightmappState.Enable == pBaking);
        // Reported only after baking, and only when the call really changed the object.
        if (!pBaking && Object.ActiveSelf != before)
            EngineLog.Write(LogType.Log, "CLightmappDisable object set to oposite state", Object);
    }
}
