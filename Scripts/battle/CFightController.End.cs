using System.Collections;
using Engine;
using ServerData;

namespace Client;

/// <summary>
/// How a fight ends: its result goes to the server, and once that has answered, the player gets what he has earned. The rewards
/// are drawn from the seed that the last answer brought, so the server draws the same.
/// </summary>
public sealed partial class CFightController
{
    private readonly CServerWaitingScreenToken serverWaitingScreenToken = new();

    /// <summary>The game's speed, summed up over seconds; only for statistics.</summary>
    private float speedMultipliedByTime;

    private int lastElapsedSeconds;
    private float prevTimeScale;
    private bool wasAutoPlayOnly;

    public void UpdateAutoplayState(bool newState) => wasAutoPlayOnly &= newState;

    public void CalculateSpeedMultipliedByTime()
    {
        speedMultipliedByTime += prevTimeScale * (fightProvider.ElapsedSeconds - lastElapsedSeconds);
        lastElapsedSeconds = fightProvider.ElapsedSeconds;
        prevTimeScale = TimeController.OriginalTimeScale;
    }

    private void StartSpeedAccount()
    {
        wasAutoPlayOnly = playerController.AutoPlay;
        Listen(playerController.OnAutoplayChanged, UpdateAutoplayState);
        Listen(TimeController.OnTimescaleChange, CalculateSpeedMultipliedByTime);
        lastElapsedSeconds = fightProvider.ElapsedSeconds;
        speedMultipliedByTime = 0;
        prevTimeScale = TimeController.OriginalTimeScale;
    }

    private void EndStageFight(EFightFinishType fightFinishType)
    {
        if (isOver)
            return;

        isOver = true;
        IsSuccess = fightFinishType == EFightFinishType.Win;
        gameRunning = false;
        Screen.KeepAwake = false;
        TimeController.TimeScale = 1;
        StoreGameValues();
        new CFightEnd(this, fightFinishType).Start();
    }

    /// <summary>The next fight of this mode starts as this one ended.</summary>
    private void StoreGameValues()
    {
        var modes = player.GameModes;
        var speedIndex = TimeController.TimeScaleIndex;
        switch (FightInfo.PlayerGameMode)
        {
            case EGameMode.Arena:
                modes.Arena.SetGameValues(IsMultiBattle ? modes.Arena.UseAutoplay : playerController.AutoPlay, speedIndex);
                break;
            case EGameMode.Campaign when IsMultiBattle:
                modes.Campaign.SetMultiBattleValues(speedIndex);
                break;
            case EGameMode.Campaign:
                modes.Campaign.SetGameValues(playerController.AutoPlay, speedIndex);
                break;
            case EGameMode.ItemDungeons when IsMultiBattle:
                modes.ItemDungeons.SetMultiBattleValues(speedIndex);
                break;
            case EGameMode.ItemDungeons:
                modes.ItemDungeons.SetGameValues(playerController.AutoPlay, speedIndex);
                break;
        }
    }

    /// <summary>Brings the server's answer and the end of a pause together, whichever is later.</summary>
    private sealed class CEndScreenWaiter
    {
        private readonly Action<CEndFightHitResponse> onDone;
        private CEndFightHitResponse? response;
        private bool timerDone;

        public CEndScreenWaiter(Component owner, Action<CEndFightHitResponse> onDone)
        {
            this.onDone = onDone;
            owner.Run(Wait());
        }

        public void Callback(CEndFightHitResponse answer)
        {
            if (timerDone)
                onDone(answer);
            else
                response = answer;
        }

        private IEnumerator Wait()
        {
            yield return Engine.Wait.RealSeconds(EndScreenDelay);
            if (response != null)
                onDone(response);
            else
                timerDone = true;
        }
    }
}
