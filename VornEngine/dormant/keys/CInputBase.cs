/*
 * Answers whether the keys bound to an action are held, pressed or released, and changes those
 * bindings. Actions are numbers that lead to a key in Buttons, a pair of keys in Axis or an engine
 * axis by name. Init must come before the queries, as it loads the saved bindings or the game's
 * defaults into inputData. A subclass supplies those defaults through the Add methods and sets the
 * bounds of the sensitivity.
 */
using Engine;

namespace VornEngine;

/// <summary>
/// Keys and axes that players can bind anew, for desktop games. A key serves one action only. Changes count at once and stay
/// when they are saved.
/// </summary>
public abstract partial class CInputBase<TInputData, TSerializer> where TInputData : CInputData<TInputData>, new() where TSerializer : CInputDataSerializer, new()
{
    private TInputData inputData = new();

    public enum EInputType
    {
        Buttons = 0,
        Axis = 1,
        EngineAxis = 2,
    }

    public bool MouseInvert => inputData.MouseInvert;
    public float MouseSensitivity => inputData.MouseSensitivity;

    /// <summary>A locked cursor is hidden.</summary>
    public bool LockCursor
    {
        get => Cursor.Locked;
        set
        {
            // Visibility is set on each call, even when the lock itself does not change.
            Cursor.Visible = !value;
            if (Cursor.Locked != value)
                Cursor.Locked = value;
        }
    }

    public void Init()
    {
        inputData = new TInputData();
        LoadData();
    }

    public bool GetKey(int id) => Find(id) is { } key && Keyboard.Held(key);

    public bool GetKeyDown(int id) => Find(id) is { } key && Keyboard.Pressed(key);

    public bool GetKeyUp(int id) => Find(id) is { } key && Keyboard.Released(key);

    /// <summary>
    /// Also true in the frame of the release, when Held alone may already be false.
    /// </summary>
    public bool GetKeyAny(int id) => Find(id) is { } key && (Keyboard.Held(key) || Keyboard.Pressed(key) || Keyboard.Released(key));

    /// <summary>-1, 0 or 1 for a pair of keys, of which the negative one is stronger.</summary>
    public float GetAxisRaw(int id)
    {
        // Pairs of keys are looked up first and hide an engine axis with the same id. With both
        // keys held the result is -1.
        if (inputData.Axis.TryGetValue(id, out var axis))
            return IsHeld(axis.Negative) ? -1 : IsHeld(axis.Positive) ? 1 : 0;
        // Other engine axis names are treated like an unknown id: an error is logged and the
        // result is 0.
        if (inputData.EngineAxis.TryGetValue(id, out var name) && name is "Horizontal" or "Vertical")
            return Keyboard.Axis(name);

        CEngineDebug.LogError($"Axis s id {id} není definována v Input Manageru");
        return 0;
    }

    /// <summary>0 when the action has no key.</summary>
    public int GetKeyCode(int id) => inputData.Buttons.GetValueOrDefault(id);

    /// <summary>
    /// An unknown axis gives 0 as well, just like a side without a key.
    /// </summary>
    public int GetKeyCode(int id, bool positive) => !inputData.Axis.TryGetValue(id, out var axis) ? 0 : positive ? axis.Positive : axis.Negative;

    public void SetMouseInvert(bool state) => inputData.MouseInvert = state;

    public void SetMouseSensitivity(float value) => inputData.MouseSensitivity = CMath.Clamp(value, GetMinSensitivity(), GetMaxSensitivity());

    /// <summary>Whatever the key did before, it does no longer.</summary>
    public void ChangeButtonKey(int id, int key)
    {
        // The order matters, since flushing afterwards would clear the new binding too. If action
        // 1 has key 32 and action 2 is given it, action 1 drops to 0 and action 2 holds 32. Key 0
        // flushes nothing and just unbinds this action.
        FlushKey(key);
        inputData.Buttons[id] = key;
    }

    /// <summary>
    /// Null leaves that side as it is. An unknown id is only reported, and no axis is created for
    /// it.
    /// </summary>
    public void ChangeAxis(int id, int? positive, int? negative)
    {
        if (!inputData.Axis.TryGetValue(id, out var axis))
        {
            EngineLog.Write(LogType.Warning, $"Axis s id {id} neexistuje");
            return;
        }

        if (positive is { } up)
        {
            FlushKey(up);
            axis.Positive = up;
        }
        // Runs after the positive side, so if both are given the same key, the flush takes it from
        // the positive one and only the negative keeps it.
        if (negative is { } down)
        {
            FlushKey(down);
            axis.Negative = down;
        }
    }

    protected abstract float GetMinSensitivity();

    protected abstract float GetMaxSensitivity();

    /// <summary>Adds the game's usual bindings of one kind.</summary>
    protected abstract void SetupDefaults(EInputType type);

    protected void AddButton(int id, int key)
    {
        // The first binding of an id stays; a second one is reported and dropped.
        if (!inputData.Buttons.TryAdd(id, key))
            CEngineDebug.LogError($"Pokoušíš se znovu vložit button s id {id} do input manageru");
    }

    protected void AddAxis(int id, int negative, int positive)
    {
        if (!inputData.Axis.TryAdd(id, new CInputAxis { Negative = negative, Positive = positive }))
            ReportDoubleAxis(id);
    }

    protected void AddEngineAxis(int id, string axisName)
    {
        if (!inputData.EngineAxis.TryAdd(id, axisName))
            ReportDoubleAxis(id);
    }

    private static void ReportDoubleAxis(int id) => CEngineDebug.LogError($"Pokoušíš se znovu vložit axis s id {id} do input manageru");

    /// <summary>
    /// 0 means no key and must not reach the keyboard as if it were one.
    /// </summary>
    private static bool IsHeld(int key) => key != 0 && Keyboard.Held((Key)key);

    private void FlushKey(int key)
    {
        if (key == 0)
            return;

        foreach (var (id, bound) in inputData.Buttons)
            if (bound == key)
                inputData.Buttons[id] = 0;
        // The axes are changed in place. The snapshot for discarding holds clones and does not
        // notice.
        foreach (var axis in inputData.Axis.Values)
        {
            if (axis.Negative == key)
                axis.Negative = 0;
            if (axis.Positive == key)
                axis.Positive = 0;
        }
    }

    /// <summary>None for an action without a key.</summary>
    private Key? Find(int id)
    {
        // A known action without a key is normal and stays silent, while an unknown id is logged
        // as an error.
        if (inputData.Buttons.TryGetValue(id, out var key))
            return key == 0 ? null : (Key)key;

        CEngineDebug.LogError($"Key s id {id} není definován!");
        return null;
    }
}
