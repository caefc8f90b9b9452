using System.Collections;
using System.Numerics;
using Engine;

namespace Client;

/// <summary>
/// Who acts next, from the top down. After a turn its card slides out and the others move on; those that change pulse. All
/// this happens in game time.
/// </summary>
public sealed class CHudCombatOrder : Component
{
    /// <summary>Seconds in which the cards move on.</summary>
    private const float AnimationTime = 0.8f;

    /// <summary>Seconds in which a card grows or shrinks, which it does twice.</summary>
    private const float PulseTime = 0.2f;

    private const int PulseSteps = 4;

    private static readonly Vector3 PulseScale = new(1.15f);

    private readonly List<CHudHeroCardButton> changed = [];

    [Authored] private VerticalLayout layoutGroup = null!;

    /// <summary>From the one whose turn it is to the last that can be seen.</summary>
    [Authored] private CHudHeroCardButton[] buttons = [];

    private CFightProvider fightProvider = null!;
    private CTimeController timeController = null!;
    private Vector3[] from = [];
    private Vector3[] to = [];
    private Routine? animation;

    public void Init(CFightProvider fightProvider, CTimeController timeController)
    {
        (this.fightProvider, this.timeController) = (fightProvider, timeController);
        (from, to) = (new Vector3[buttons.Length], new Vector3[buttons.Length]);
        Listen(fightProvider.RoundInfo.TurnEnd, TurnEnd);
        // The place stays for some frames after its fighters are gone.
        Listen(fightProvider.PoolManager.OnReturnPoolables, StopAll);
    }

    public void NewCombat()
    {
        if (!Object.ActiveInHierarchy)
            return;

        Settle();
        Select();
        animation = Run(Refresh());
    }

    private void TurnEnd()
    {
        if (!Object.ActiveInHierarchy)
            return;

        Settle();
        animation = Run(MoveOn());
    }

    /// <summary>Short turns do not wait until everything has moved.</summary>
    private void Settle()
    {
        if (animation != null)
            Stop(animation);
        if (!layoutGroup.Enabled)
            EndMove();
        foreach (var button in buttons)
            button.Transform.LocalScale = Vector3.One;
    }

    private void Select()
    {
        for (var i = 0; i < buttons.Length; i++)
            buttons[i].SetSelected(i == 0);
    }

    private IEnumerator Refresh()
    {
        changed.Clear();
        var next = fightProvider.CalculateNextTurns(buttons.Length);
        for (var i = 0; i < next.Length; i++)
        {
            if (buttons[i].CurrentAgent != next[i])
                changed.Add(buttons[i]);
            buttons[i].Setup(next[i]);
        }

        for (var step = 0; changed.Count > 0 && step < PulseSteps; step++)
        {
            var (start, end) = step % 2 == 0 ? (Vector3.One, PulseScale) : (PulseScale, Vector3.One);
            for (var time = 0f; time < PulseTime;)
            {
                time += timeController.DeltaTime;
                foreach (var button in changed)
                    button.Transform.LocalScale = Vector3.Lerp(start, end, Math.Min(time / PulseTime, 1));
                yield return null;
            }
        }
    }

    private IEnumerator MoveOn()
    {
        for (var i = 0; i < buttons.Length; i++)
            from[i] = buttons[i].Transform.Position;
        layoutGroup.Enabled = false;
        to[0] = from[0] - Vector3.UnitX * Vector3.Distance(from[0], from[1]);
        Array.Copy(from, 0, to, 1, buttons.Length - 1);
        for (var time = 0f; time < AnimationTime;)
        {
            time += timeController.DeltaTime;
            for (var i = 0; i < buttons.Length; i++)
                buttons[i].Transform.Position = Vector3.Lerp(from[i], to[i], Math.Min(time / AnimationTime, 1));
            yield return null;
        }

        EndMove();
        yield return Refresh();
    }

    /// <summary>Whoever has acted goes to the end.</summary>
    private void EndMove()
    {
        var acted = buttons[0];
        Array.Copy(buttons, 1, buttons, 0, buttons.Length - 1);
        buttons[^1] = acted;
        Select();
        for (var i = 0; i < buttons.Length; i++)
            buttons[i].Transform.SiblingIndex = i;
        layoutGroup.Enabled = true;
    }
}
