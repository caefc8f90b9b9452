using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>A player who has just connected, in a game without a scene. The clock stands still until the test moves it.</summary>
internal sealed class TestPlayer : IDisposable
{
    private static readonly DateTime Noon = new(2031, 5, 14, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>What the server knows. Change it and connect again.</summary>
    private readonly Server.Player record = new();

    private DateTime now = Noon;

    public TestPlayer(Action<Server.Player>? before = null)
    {
        Game = BareGame.Start("Nowhere");
        UtcClock.Use(() => now);
        Client = Game.Resolve<CPlayer>();
        Server = Game.Resolve<BareServer>();
        record.Now = Moment;
        record.Begin();
        Connect(before);
    }

    public GameRun Game { get; }
    public CPlayer Client { get; }
    public BareServer Server { get; }
    public CPlayerCurrencies Wallet => Client.PlayerCurrencies;
    public long Now => Moment.Seconds;

    private Server.Moment Moment => new((long)(now - DateTime.UnixEpoch).TotalSeconds, CTime.SecondsPerDay, null);

    /// <summary>Fills the player from a new record.</summary>
    public void Connect(Action<Server.Player>? before = null)
    {
        record.Now = Moment;
        record.TryBeginDay();
        before?.Invoke(record);
        Client.SetupTransportData(record.ToRecord(), 0);
    }

    /// <summary>What the server answers when the game asks for a new day.</summary>
    public CMidnightTimeInfoResponse NewDay()
    {
        record.Now = Moment;
        record.TryBeginDay(isPlaying: true);
        record.Wallet.RegenerateEnergy();
        return new CMidnightTimeInfoResponse(record.Quests.ToRecord(), record.Wallet.ToRecord(), record.DailyRewards.ToRecord(), record.HeroPass.ToQuestRecord());
    }

    /// <summary>Lets time pass without a frame. The game takes more than a minute for a sleep of the machine.</summary>
    public void Pass(double seconds) => now = now.AddSeconds(seconds);

    /// <summary>Lets the game run for so long.</summary>
    public void Play(int minutes)
    {
        for (; minutes > 0; minutes--)
        {
            Pass(60);
            Resolve<CPlayTimeCounter>().GetTotalPlayTimeSeconds();
        }
    }

    public T Resolve<T>() => Game.Resolve<T>();

    public int this[ECurrencyId id] => Wallet.GetValueCurrencyById(id);

    public void Dispose() => Game.Dispose();
}
