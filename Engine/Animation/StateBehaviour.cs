namespace Engine;

/// <summary>Takes part when an animator enters or leaves a state, or its whole machine. All animators of a controller share it.</summary>
public abstract class StateBehaviour : Asset
{
    protected internal virtual void OnMachineEnter(Animator animator)
    {
    }

    protected internal virtual void OnMachineExit(Animator animator)
    {
    }

    protected internal virtual void OnStateEnter(Animator animator)
    {
    }

    protected internal virtual void OnStateExit(Animator animator)
    {
    }
}
