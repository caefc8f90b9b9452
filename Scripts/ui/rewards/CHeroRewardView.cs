/*
 * Fills a hero card from a reward, and in the derived card also states how many of that hero the
 * player owns. The base Ctor checks the reward, keeps it in HeroReward and hands its template to
 * the card. RefreshCurrentValue of the derived card reads HeroReward, so it can write a count only
 * after the base Ctor has accepted a reward.
 */
using Engine;

namespace Client;

/// <summary>A new hero.</summary>
public class CHeroRewardView : CRewardView
{
    [Authored] private CHeroCard heroCard = null!;
    [Authored] private Image[] maskableImages = [];
    [Authored] private Label levelText = null!;

    /// <summary>Null if the card was given something else.</summary>
    public CHeroReward HeroReward { get; private set; } = null!;

    /// <summary>Whether the masks around the card cut it.</summary>
    public void SetEnableMask(bool state)
    {
        levelText.Maskable = state;
        foreach (var image in maskableImages)
            image.Maskable = state;
    }

    public override void SetEnableTextStaticScale(bool state) => levelText.StaticScale = state;

    public override Transform GetRewardVfxStartPosition() => heroCard.Transform;

    /// <summary>Heroes need no explanation.</summary>
    public override void SetEnableShowInfoMenu(bool state)
    {
    }

    public override void SwitchToGrayscale(bool isGrey) => heroCard.SwitchToGrayscale(isGrey);

    private void Ctor(IReward? reward = null)
    {
        // No reward at all is accepted silently and leaves the card unfilled; one of another kind
        // is logged, and HeroReward stays null.
        if (reward is CHeroReward heroReward)
        {
            HeroReward = heroReward;
            heroCard.Init(heroReward.HeroTemplate);
        }
        else if (reward != null)
            LogWrongReward(nameof(CHeroReward));
    }
}

/// <summary>Says also how many such heroes the player has.</summary>
public sealed class CHeroRewardWithCurrentValueView : CHeroRewardView
{
    private CQrTranslation translation = null!;
    private CPlayer player = null!;

    [Authored] private Label currentValueText = null!;

    public override void RefreshCurrentValue()
    {
        // Counts list entries with the template's Id, so two copies of the hero give 2. Without a
        // hero reward the label keeps its text.
        if (HeroReward != null)
            currentValueText.Text = YouHave(translation, player.Heroes.HeroesList.Count(hero => hero.Id == HeroReward.HeroTemplate.Id));
    }

    private void Ctor(CQrTranslation translation, CPlayer player)
    {
        (this.translation, this.player) = (translation, player);
        RefreshCurrentValue();
    }
}
