using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// A fighter's turn meter. It fills with the fighter's speed and gives a turn when it is full. The stunned and the frozen
/// have their turns too, but do nothing in them.
/// </summary>
public sealed class CAgentTurnController
{
    public readonly CEvent<CGameAgent> OnTurnStart = new(true, 0);
    public readonly CEvent OnTurnMeterChange = new(true, 0);

    private CSpeedController speedController = null!;
    private CHpController hpController = null!;
    private CGameAgent owner = null!;

    // Two stuns at once end with the first of them.
    private bool stunned;
    private bool freezed;

    /// <summary>Not held within its bounds: see <see cref="CRoundController.CalculateNextTurn"/>.</summary>
    public float TurnMeter { get; private set; }

    /// <summary>How long until it is full at the present speed.</summary>
    public float CycleCount { get; private set; }

    /// <summary>How often the meters were moved on since the fighter's last turn.</summary>
    public int LastTurnCount { get; private set; }

    public bool IsInTurn { get; private set; }

    /// <summary>For bars: empty while the fighter acts.</summary>
    public float TurnPercent => IsInTurn ? 0 : TurnMeter / CRoundController.TurnMeterMax;

    public bool SkipTurn => stunned || freezed;

    private void Ctor(CSpeedController speedController, CHpController hpController, CGameAgent owner)
    {
        this.speedController = speedController;
        this.hpController = hpController;
        this.owner = owner;
    }

    public void Setup()
    {
        IsInTurn = false;
        ResetTurnMeter();
    }

    public void SetTurnMeter(float value)
    {
        TurnMeter = value;
        RefreshCycleCount();
        OnTurnMeterChange.Invoke();
    }

    /// <summary>The dead stay where they are.</summary>
    public void AddCycle(float cycle)
    {
        if (hpController.IsDead)
            return;

        SetTurnMeter(TurnMeter + speedController.Speed * cycle);
        LastTurnCount++;
    }

    public void ResetTurnMeter()
    {
        SetTurnMeter(0);
        LastTurnCount = 0;
    }

    public void StartTurn()
    {
        IsInTurn = true;
        OnTurnStart.Invoke(owner);
    }

    public void EndTurn()
    {
        IsInTurn = false;
        ResetTurnMeter();
    }

    public void RefreshCycleCount() => CycleCount = (CRoundController.TurnMeterMax - TurnMeter) / speedController.Speed;

    public void AddAttribute(CAttribute attribute)
    {
        if (TrySetState(attribute.Id, isOn: true))
            owner.Stun();
    }

    public void RemoveAttribute(CAttribute attribute)
    {
        if (TrySetState(attribute.Id, isOn: false) && !SkipTurn)
            owner.StopStun();
    }

    private bool TrySetState(EAttributeId id, bool isOn)
    {
        switch (id)
        {
            case EAttributeId.Stun:
                stunned = isOn;
                return true;
            case EAttributeId.Freeze:
                freezed = isOn;
                return true;
            default:
                return false;
        }
    }
}
