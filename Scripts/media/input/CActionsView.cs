/*
 * Connects the actions of one input map to receiver objects. A derived class names its map in the
 * constructor and calls Find for each action, which stores the action with a function that picks
 * the receiver's method for it. AddCallbacks then turns those functions into handlers for one
 * receiver and subscribes them, and removal takes the same handlers off again. All Find calls must
 * come before the first receiver.
 */
using Engine;

namespace Client;

/// <summary>The actions of one map, with receivers that hear all of them.</summary>
/// <typeparam name="TReceiver">Has one method for each action.</typeparam>
public abstract class CActionsView<TReceiver> where TReceiver : class
{
    private readonly InputMap map;
    /// <summary>
    /// Place i here belongs to place i in each receiver's handlers: with five actions, every array
    /// holds five. An action added later would have no handler in the arrays already made.
    /// </summary>
    private readonly List<(InputAction Action, Func<TReceiver, Action<InputContext>> Method)> methods = [];
    /// <summary>
    /// Keeps the very delegates that were subscribed, so that the same ones can be removed.
    /// </summary>
    private readonly List<(TReceiver Receiver, Action<InputContext>[] Handlers)> receivers = [];

    /// <summary>
    /// A wrong map name fails here, not at the first input.
    /// </summary>
    protected CActionsView(InputAsset asset, string name) =>
        map = asset.FindMap(name) ?? throw new InvalidOperationException($"There is no map '{name}' among the input actions");

    public bool enabled => map.Enabled;

    public static implicit operator InputMap(CActionsView<TReceiver> view) => view.map;

    public InputMap Get() => map;

    public void Enable() => map.Enable();

    public void Disable() => map.Disable();

    /// <summary>A receiver is held once.</summary>
    public void AddCallbacks(TReceiver? receiver)
    {
        // Receivers are compared by reference. Subscribing one twice would make it hear each input
        // twice.
        if (receiver == null || receivers.Exists(held => held.Receiver == receiver))
            return;

        var handlers = methods.ConvertAll(method => method.Method(receiver)).ToArray();
        receivers.Add((receiver, handlers));
        for (var i = 0; i < methods.Count; i++)
        {
            // One handler hears all three phases, so the receiver has to tell them apart by the
            // context.
            methods[i].Action.Started.Add(handlers[i]);
            methods[i].Action.Performed.Add(handlers[i]);
            methods[i].Action.Canceled.Add(handlers[i]);
        }
    }

    public void RemoveCallbacks(TReceiver receiver)
    {
        var index = receivers.FindIndex(held => held.Receiver == receiver);
        // A receiver that is not held is ignored.
        if (index < 0)
            return;

        Unregister(receivers[index].Handlers);
        receivers.RemoveAt(index);
    }

    /// <summary>Takes the place of all receivers; none leaves none.</summary>
    public void SetCallbacks(TReceiver? receiver)
    {
        foreach (var (_, handlers) in receivers)
            Unregister(handlers);
        // Cleared only after the loop, as a list must not change while it is walked through.
        receivers.Clear();
        AddCallbacks(receiver);
    }

    /// <summary>Called once for each action, in the order of the map.</summary>
    protected InputAction Find(string name, Func<TReceiver, Action<InputContext>> method)
    {
        // The name is looked up in this map alone, so different maps may use the same action name.
        var action = map.FindAction(name) ?? throw new InvalidOperationException($"There is no action '{name}' in the map '{map.Name}'");
        methods.Add((action, method));
        return action;
    }

    private void Unregister(Action<InputContext>[] handlers)
    {
        for (var i = 0; i < methods.Count; i++)
        {
            methods[i].Action.Started.Remove(handlers[i]);
            methods[i].Action.Performed.Remove(handlers[i]);
            methods[i].Action.Canceled.Remove(handlers[i]);
        }
    }
}
