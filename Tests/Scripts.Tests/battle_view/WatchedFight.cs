using System.Diagnostics;
using Client;
using ContentBuilder;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>The fight with which the game begins, on the test's clock.</summary>
internal sealed class WatchedFight : IDisposable
{
    private const float LongestRound = 90;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    private bool isHit;

    /// <summary>None until the fight is over.</summary>
    private EFightFinishType? result;

    public WatchedFight(ESceneId place, EQuality quality = EQuality.High, bool inWindow = true)
    {
        GC.KeepAlive(typeof(CConfigBuild));
        Game = inWindow ? Windowed.Start(1280, 720) : Headless.Start();
        ContentBuild.Open();
        global::Game.CFightShow.Place = place;
        Scenes.Load("FightShow");

        // The server has a clock of its own.
        for (var start = Stopwatch.GetTimestamp(); Objects.FindAll<CFightController>().Length == 0; Thread.Sleep(1))
        {
            if (Stopwatch.GetElapsedTime(start) > Patience)
                throw new InvalidOperationException("The fight does not begin");
            Game.Step();
        }
        Game.Resolve<CPlayer>().Tutorial.SetupDoneSequences(Enum.GetValues<ETutorialSequenceId>());
        Quality = quality;
        Game.Step();    // only now does the camera see the place

        // Luck must not decide whether the party gets to the boss.
        SharedRandom.Seed(7);
        Fight = Game.Find<CFightController>();
        Fight.OnRoundReady.AddListener(WatchHits);
        Fight.OnStageFightEnd.AddListener(end => result = end);
    }

    public GameRun Game { get; }
    public CFightController Fight { get; }

    public EQuality Quality
    {
        set => Game.Resolve<Client.CSettings>().Quality.Value = value;
    }

    /// <summary>Lets time pass at the highest speed, and without drawing the scene, which takes longest by far.</summary>
    public void Skip(Func<bool> until)
    {
        var camera = Game.Find<CCameraManager>();
        camera.EnableCamera(false);
        Fight.TimeController.SetTimeScaleIndex(2);
        var isReached = false;
        var narrator = Game.Resolve<COracle>();
        for (var end = Time.Now + LongestRound; !isReached && result == null && Time.Now < end; isReached = until())
        {
            Game.Step();
            if (narrator.IsActive)
                narrator.Hide();
        }
        if (!isReached)
            throw new InvalidOperationException(
                $"The fight does not go on in round {Fight.CurrentRound}, in the turn of {Fight.CurrentAgent.Name}: {result?.ToString() ?? Fight.RoundInfo.RoundQueue.FirstOrDefault()?.ToString()}");
        Fight.TimeController.SetTimeScaleIndex(0);
        camera.EnableCamera(true);
    }

    /// <summary>Goes on until somebody is hit.</summary>
    public void SkipToHit()
    {
        isHit = false;
        Skip(() => isHit);
    }

    public void Dispose() => Game.Dispose();

    private void WatchHits()
    {
        foreach (var fighter in Fight.RoundInfo.PlayerGroup.Concat(Fight.RoundInfo.EnemyGroup))
            fighter?.HpController.OnReceivedDamage.AddListener(OnHit);
    }

    private void OnHit(CDamageInfo info) => isHit |= info.FromAction;
}
