/*
 * Keeps a fighter's speed as a flat sum and a coefficient that attributes raise and lower; Setup
 * has to come first, as it overwrites both.
 */
using ServerData;
using VornEngine;

namespace Client;

public sealed class CSpeedController
{
    public readonly CEvent OnSpeedChange = new(true, 0);

    private float speed;
    private float speedCoef;

    /// <summary>How much a turn meter gains in one cycle.</summary>
    public float Speed => speed * CAttributeController.Limit(speedCoef);

    public void Setup(CHero hero)
    {
        speed = hero.Speed;
        speedCoef = 1;
    }

    public void AddAttribute(CAttribute attribute) => Change(attribute.Id, attribute.Value);

    public void RemoveAttribute(CAttribute attribute) => Change(attribute.Id, -attribute.Value);

    /// <summary>
    /// Removal comes here with the sign turned, so adding and removing 0.2 SpeedPercent takes the
    /// coefficient from 1 to 1.2 and back.
    /// </summary>
    private void Change(EAttributeId id, float value)
    {
        switch (id)
        {
            case EAttributeId.Speed:
                speed += value;
                break;
            case EAttributeId.SpeedPercent:
                speedCoef += value;
                break;
            default:
                // Other attributes leave here, without the event.
                return;
        }
        OnSpeedChange.Invoke();
    }
}
