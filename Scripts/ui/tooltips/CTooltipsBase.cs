namespace Client;

/// <summary>The messages of one area of the game.</summary>
public abstract class CTooltipsBase(CTooltipManager tooltipManager)
{
    /// <summary>Shows a text in the place where newer messages replace older ones.</summary>
    protected void Replace(string key, params object?[] args) => tooltipManager.SetTextLocalizedSimpleTooltip(key, 1, args);

    protected void Show(string key, params object?[] args) => tooltipManager.SetTextLocalizedSimpleTooltip(key, args: args);
}
