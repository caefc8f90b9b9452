/*
 * Shows the reward that repeats after the last tier, with the points gathered towards it and a
 * claim button. Refresh stores the pass that the click handler later reads, so it has to run
 * before a click can claim anything. A click passes the claim to CPassClaimer and then calls
 * Refresh again, whether or not the claim went through.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>What comes after the last tier of a pass, again and again.</summary>
public sealed class CInfinityPassRewardCard : Component
{
    private CPassClaimer claimer = null!;
    private CQrTranslation translation = null!;
    private CPassRewards pass = null!;

    [Authored] private Image icon = null!;
    [Authored] private Label amount = null!;
    [Authored] private Label note = null!;
    [Authored] private Slider progressBar = null!;
    [Authored] private Label progressText = null!;
    [Authored] private Button claimButton = null!;

    public void Refresh(CPassRewards pass)
    {
        this.pass = pass;
        if (pass.InfinityReward.Reward is CCurrencyReward reward)
        {
            reward.SetIcon(icon, CRewardView.ELocation.HeroPass);
            amount.Text = CFormatter.GetNumberShort(reward.Currency.Value);
        }
        note.Text = translation.GetText("HeroPassMenu.InfinityReward", pass.CountPointsPerSlot);

        // Until the last tier is complete the points belong to a normal tier, so this card shows
        // 0. With 250 points and 100 per slot the bar stops at 1, while the text keeps the full
        // 250.
        var points = pass.IsLastRewardCompleted ? pass.CountPoints : 0;
        progressBar.Value = Math.Min(1, (float)points / pass.CountPointsPerSlot);
        progressText.Text = $"{CNumbers.Get(points)}/{CNumbers.Get(pass.CountPointsPerSlot)}";
        claimButton.Object.SetActive(pass.InfinityReward.CanBeClaimed);
    }

    private void Ctor(CPassClaimer claimer, CQrTranslation translation)
    {
        this.claimer = claimer;
        this.translation = translation;
        Listen(claimButton.Click, () =>
        {
            claimer.TryClaimInfinity(pass, icon.Transform);
            Refresh(pass);
        });
    }
}
