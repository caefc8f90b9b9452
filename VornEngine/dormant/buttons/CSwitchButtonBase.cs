using Engine;

namespace VornEngine;

/// <summary>One of several options, with a button to the previous and one to the next. After the last one comes the first.</summary>
public abstract class CSwitchButtonBase : Component
{
    protected int optionsCount;
    protected int currentComponentIndex;

    [Authored] private Button previousButton = null!;
    [Authored] private Button nextButton = null!;
    [Authored] private PlainText? currentComponentText;

    /// <summary>The name of each option.</summary>
    [Authored] private string[] componentTextKeys = [];

    public void button_PreviousOption() => UpdateComponent(currentComponentIndex - 1);

    public void button_NextOption() => UpdateComponent(currentComponentIndex + 1);

    public void UpdateComponent(int pComponentIndex)
    {
        currentComponentIndex = CMath.Mod(pComponentIndex, optionsCount);
        if (CTranslation.Instance is { } translation)
            RefreshComponentText(translation);
        RefreshComponent();
    }

    public void RefreshComponentText(CTranslation translation)
    {
        if (currentComponentText != null && componentTextKeys.Length > 0)
            currentComponentText.Text = translation.GetText(componentTextKeys[currentComponentIndex]) ?? "";
    }

    protected abstract void RefreshComponent();

    protected override void OnCreate()
    {
        previousButton.Click.Add(button_PreviousOption);
        nextButton.Click.Add(button_NextOption);
        CTranslation.Instance?.OnLanguageChanged.AddListener(RefreshComponentText);
        optionsCount = componentTextKeys.Length;
    }

    protected override void OnDestroy()
    {
        if (!CTranslation.IsNull)
            CTranslation.Instance!.OnLanguageChanged.RemoveListener(RefreshComponentText);
        previousButton.Click.Remove(button_PreviousOption);
        nextButton.Click.Remove(button_NextOption);
    }
}
