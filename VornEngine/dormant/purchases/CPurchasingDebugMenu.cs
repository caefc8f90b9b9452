using Engine;

namespace VornEngine;

/// <summary>Lets a tester say how a purchase ends.</summary>
public sealed class CPurchasingDebugMenu : Component
{
    private Action? successBuyAction, failBuyAction;

    public void Init() => SetActive(false);

    public void Set(Action successBuyAction, Action failBuyAction)
    {
        SetActive(true);
        (this.successBuyAction, this.failBuyAction) = (successBuyAction, failBuyAction);
    }

    public void SetActive(bool state)
    {
        successBuyAction = failBuyAction = null;
        Object.SetActive(state);
    }

    public void button_Success() => Answer(successBuyAction);

    public void button_Fail() => Answer(failBuyAction);

    protected override void OnDestroy() => successBuyAction = failBuyAction = null;

    private void Answer(Action? action)
    {
        SetActive(false);
        action?.Invoke();
    }
}
