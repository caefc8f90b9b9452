namespace Client;

/// <summary>Quests have had nothing to say so far.</summary>
public sealed class CQuestTooltips(CTooltipManager tooltipManager) : CTooltipsBase(tooltipManager);
