namespace Client;

public sealed class CGameModesTooltips(CTooltipManager tooltipManager) : CTooltipsBase(tooltipManager)
{
    /// <summary>The chapter in which the promised hero comes.</summary>
    private const int JoiningChapter = 6;

    public void MustCompletePreviousStage() => Show("Tooltip.CompletePreviousStage.Text");

    public void MustCompletePreviousDungeon() => Show("Tooltip.CompletePreviousAct.Text");

    public void YouHaveToSelectHeroesForBattle() => Show("Tooltip.YouHaveToSelectHeroesForBattle.Text");

    public void MustCompletePreviousDifficulty() => Show("Tooltip.CompletePreviousDifficulty.Text");

    public void HeroWillJoinLater() => Show("Tooltip.HeroWillJoinLater.Text", JoiningChapter);
}
