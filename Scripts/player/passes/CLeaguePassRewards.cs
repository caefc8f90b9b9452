using ServerData;

namespace Client;

/// <summary>The reward track that belongs to a league.</summary>
public sealed class CLeaguePassRewards(CPlayer player, IReward.Factory rewardFactory)
    : CPassRewards(CGameValuesConfig.LeaguePassRewards, player, rewardFactory)
{
    private bool isOver;

    /// <summary>The rewards stay those of this division until the pass ends.</summary>
    public EDivisionId CreatedDivision { get; private set; }

    /// <summary>In unix seconds.</summary>
    public long EndTime { get; private set; }

    public override EPassRewardId PassId => EPassRewardId.LeaguePass;

    /// <summary>Until the next league begins, nothing is for sale: that league would take it away again.</summary>
    public override bool IsRunning => CTime.UnixTimestamp() < EndTime;

    public override bool CanBePurchased => base.CanBePurchased && Player.LevelProgress.IsArenaUnlocked && !Player.League.IsEnded;

    /// <summary>Decides over the amount of respect points, also before the first league.</summary>
    public EDivisionId RewardDivision => CreatedDivision == EDivisionId.None ? CDivisionsConfig.LowestDivision : CreatedDivision;

    protected override bool CanSendDataToNotifications => true;

    public override int GetPassDay() => 7 - (int)((EndTime - CTime.UnixTimestamp()) / CTime.SecondsPerDay);

    public void SetupLeaguePassData(EDivisionId createdDivision, long endTime)
    {
        (CreatedDivision, EndTime) = (createdDivision, endTime);
        RefreshRewards();
    }

    /// <summary>Somebody else plays, who has no league yet.</summary>
    public void Forget()
    {
        ResetProgress();
        SetupLeaguePassData(EDivisionId.None, 0);
    }

    public override void SetupTransportData(CPassRewardsTransportData data)
    {
        base.SetupTransportData(data);
        isOver = false;
        if (data?.IsRefreshRewards == true)
            Player.NoticeMarkerController.ShowMarker(EMenuMarkerId.LeaguePassRefreshRewards);
    }

    public int GetMaxArenaEnergyBonus() => HasExtraPremium ? CLeaguePassRewardsConfig.ExtraPassMaxArenaEnergyBonus : 0;

    /// <summary>Clears the track once its league has ended. The next league fills it anew.</summary>
    public bool TryEnd()
    {
        if (isOver || IsRunning)
            return false;

        isOver = true;
        ResetProgress();
        return true;
    }
}
