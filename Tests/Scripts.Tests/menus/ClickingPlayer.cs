using System.Numerics;
using Client;
using Engine;
using Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>
/// Clicks by chance whatever the pointer reaches, also twice, several things at once or while everything moves, and follows lessons
/// now and then. In between he drags, presses Escape, pulls the window into other shapes, lets the computer sleep, often until
/// midnight, or starts the game anew. The server's luck is its own, so a seed does not repeat each click: the message of a failure
/// tells the last ones.
/// </summary>
internal sealed class ClickingPlayer : IDisposable
{
    private const int ToldDeeds = 25;

    /// <summary>In seconds. No change of place and no speech in a lesson lasts longer.</summary>
    private const int Patience = 30;

    /// <summary>The server begins a day so much earlier.</summary>
    private const int SecondsAhead = 5;

    /// <summary>Frames a second of good machines, of those without a graphics chip, and of busy ones.</summary>
    private static readonly int[] Speeds = [60, 60, 25, 8, 4];

    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (1024, 768), (1600, 720), (800, 600)];

    /// <summary>Strong enough to win most fights.</summary>
    private static readonly EHeroId[] Party = [EHeroId.Samurai, EHeroId.PrincessOfHealing, EHeroId.Valkyrie, EHeroId.Leonidas, EHeroId.Knight];

    private readonly int seed;
    private readonly Random random;
    private readonly TestGame game;
    private readonly Pupil pupil;
    private readonly bool isOnline;
    private readonly Dictionary<string, int> clicks = [];
    private readonly List<string> deeds = [];
    private readonly List<UiHit> hits = [];
    private DateTime now = new(2031, 5, 14, 10, 0, 0, DateTimeKind.Utc);
    private string? error;

    /// <summary>
    /// Every third player is new to the game and starts with its first fight; the others have much to click on. In half of
    /// the games the server is asked over the game's own connection and takes its time.
    /// </summary>
    public ClickingPlayer(int seed)
    {
        this.seed = seed;
        random = new Random(seed);
        var isBeginner = seed % 3 == 2;
        isOnline = seed / 3 % 2 == 1;
        game = new TestGame(
            isBeginner ? null : Equip, isBeginner ? "Start" : "MainMenu", replace: _ => UtcClock.Use(() => now), offers: true, lessons: true, online: isOnline);
        game.Run.FramesPerSecond = Speeds[random.Next(Speeds.Length)];
        pupil = new Pupil(game);
        EngineLog.Received += NoteError;
        ChangeServer();
    }

    public CPlayer Player => game.Player;

    /// <summary>
    /// Nothing is on its way to the player that only the server has yet, and he has not had himself deleted. The lesson about the
    /// first summons begins anew with all its scrolls.
    /// </summary>
    private bool IsSettled =>
        Scenes.Active.Name == "MainMenu" && CBaseRequestData.Token != null && !Player.Tutorial.IsActiveSequence(ETutorialSequenceId.FirstSummoning)
        && Player.EnterDay == (now.AddSeconds(SecondsAhead) - DateTime.UnixEpoch).Days && !game.Resolve<CPersistentMenuManager>().IsActive()
        && !game.Resolve<CQrAdsManager>().IsAdProcessingOverlayActive && !game.Resolve<CQrPurchasing>().IsPurchaseRunning
        && !game.Resolve<CServerHits>().IsAnyHitProcessing;

    private bool IsHome => Scenes.Active.Name == "MainMenu" && !game.Menus.IsActive() && !game.Menus.DailyRewards.IsActive && !game.Resolve<CPersistentMenuManager>().IsActive();

    public void Act()
    {
        switch (random.Next(100))
        {
            case < 68:
                ClickSomething();
                break;
            case < 74:
                ClickAtOnce();
                break;
            case < 80:
                DragSomething();
                break;
            case < 88:
                Do("Escape", () => game.Run.Press(Key.Escape));
                break;
            case < 92:
                var pixel = new Vector2(random.Next(Screen.Width), random.Next(Screen.Height));
                Do($"{pixel}", () => game.Run.Click(pixel));
                break;
            case < 94:
                var midnight = (int)(now.Date.AddDays(1) - now).TotalSeconds;
                var nap = random.Next(10) switch
                {
                    < 2 => random.Next(60),
                    < 4 => random.Next(7200),
                    < 7 => Math.Max(0, midnight - random.Next(20)),
                    < 9 => random.Next(90_000),
                    _ => random.Next(2_500_000),
                };
                Do($"sleep {nap} s", () => now = now.AddSeconds(nap));
                break;
            case < 95:
                var (width, height) = Windows[random.Next(Windows.Length)];
                Do($"window {width}x{height}", () => game.Run.Resize(width, height));
                break;
            case < 96:
                Do("other window", () => Leave(game.Run.Focus, false));
                break;
            case < 97:
                Do("minimise", () => Leave(game.Run.Minimise, true));
                break;
            case < 99:
                Do("look on", LookOn);
                break;
            default:
                if (random.Next(3) == 0)
                    Restart();
                break;
        }
        Wait(random.Next(4) == 0 ? random.Next(3) / 60f : random.NextSingle());
        if (App.IsQuitting)
            Restart();
    }

    /// <summary>What the game has shown until then is what the server knows.</summary>
    public void Restart()
    {
        Wait(0.02f);        // the game may have to look at the clock yet
        var before = IsSettled ? Progress.Describe(Player) : null;
        Do("restart", () => game.Restart());
        ChangeServer();
        if (before == null)
            return;

        var after = Progress.Describe(Player);
        Expect(before.SequenceEqual(after), $"{string.Join('\n', before.Except(after))}\nis after a restart\n{string.Join('\n', after.Except(before))}");
    }

    /// <summary>Some way must lead back to the main menu, from wherever he is.</summary>
    public void GoHome()
    {
        for (var i = 0; i < 300 && !IsHome; i++)
        {
            Do("Escape", () => game.Run.Press(Key.Escape));
            Wait(1);
            if (!IsHome)
                ClickSomething();
            Wait(1);
        }
        Expect(IsHome, "no way leads home");
    }

    public string Tell() => $"seed {seed}, {game.Run.FramesPerSecond} frames a second, {deeds.Count} deeds, the last ones:\n{string.Join('\n', deeds.TakeLast(ToldDeeds))}\n[{DescribeScreens()}]";

    public void Dispose()
    {
        EngineLog.Received -= NoteError;
        game.Dispose();
    }

    private static void Equip(CConnectionData player)
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        (player.unlockDifficulty, player.unlockChapter, player.unlockStage) = (ECampaignDifficultyId.Normal, 3, 3);
        player.defaultCurrencies =
        [
            .. Enum.GetValues<ECurrencyId>().Except([ECurrencyId.None, ECurrencyId.HeroXp, ECurrencyId.PlayerXp]).Select(id => new CConnectionData.SCurrencySettings { id = id, value = 300 }),
            new() { id = ECurrencyId.PlayerXp, value = 60_000 },
        ];
        player.defaultHeroes = Array.ConvertAll(Party, id => new CConnectionData.SHeroSettings { id = id, level = 40, rank = 4 });
    }

    private static string PathOf(Transform transform) => transform.Parent == null ? transform.Name : $"{PathOf(transform.Parent)}/{transform.Name}";

    private static string DescribeScreens() =>
        $"{Scenes.Active.Name}: {string.Join(", ", Objects.FindAll<CMenuManagerBase>().SelectMany(manager => manager.OpenedMenus).Select(menu => menu.GetType().Name))}";

    /// <summary>At another speed: it takes up to two seconds of the game for an answer. A millisecond is about a frame of the test.</summary>
    private void ChangeServer() => game.Faults = new ServerFaults { Delay = TimeSpan.FromMilliseconds(isOnline ? random.Next(3) * random.Next(60) * game.Run.FramesPerSecond / 60 : 0) };

    /// <summary>A fight goes on by itself, and faster than anybody can click. Lessons do not allow that.</summary>
    private void LookOn()
    {
        if (!Player.Tutorial.IsActive && !game.Resolve<CLoadingScreen>().IsShown
            && Objects.FindAll<CFightController>() is [var fight] && game.Run.Find<CPlayerController>() is { SelectedSkill: not null } hand)
        {
            hand.SetAutoplay(true);
            fight.TimeController.SetTimescale(20);
        }
        Wait(20 * random.NextSingle());
    }

    private void Leave(Action<bool> leave, bool state)
    {
        leave(state);
        Wait(random.NextSingle() / 2);
        leave(!state);
    }

    private void ClickSomething()
    {
        for (var waited = 0; waited < Patience * 2; waited++)
        {
            if (FindTarget() is var (name, pixel))
            {
                Do(name, () => game.Run.Click(pixel));
                if (random.Next(6) == 0)
                    Do("again", () => game.Run.Click(pixel));
                return;
            }
            Wait(0.5f);
        }
        Expect(false, $"nothing has answered for {Patience} seconds");
    }

    /// <summary>Several things within a frame or two, some with Escape.</summary>
    private void ClickAtOnce()
    {
        (string Name, Vector2 Pixel)[] targets = [.. Enumerable.Range(0, random.Next(2, 4)).Select(_ => FindTarget()).OfType<(string, Vector2)>()];
        Do($"at once {string.Join(" and ", targets.Select(target => target.Name))}", () =>
        {
            foreach (var (_, pixel) in targets)
            {
                InputDevices.Report(InputDevices.Mouse["position"], pixel);
                InputDevices.Report(Key.Escape, isDown: random.Next(4) == 0);
                Press(true);
                Press(false);
                game.Run.Step(random.Next(2));
            }
            InputDevices.Report(Key.Escape, isDown: false);
            game.Run.Step();
        });
    }

    /// <summary>Or only holds it. Meanwhile the screen may go.</summary>
    private void DragSomething()
    {
        if (FindTarget() is not var (name, from))
            return;

        var way = random.Next(3) == 0 ? default : new Vector2(random.Next(-300, 300), random.Next(-300, 300));
        var escapes = random.Next(6) == 0;
        Do($"drag {name} by {way}{(escapes ? " with Escape" : "")}", () =>
        {
            for (var step = 0; step <= 10; step++)
            {
                InputDevices.Report(InputDevices.Mouse["position"], from + way * step / 10);
                game.Run.Step();
                if (step == 0)
                    Press(true);
                else if (escapes && step == 5)
                    game.Run.Press(Key.Escape);
            }
            Wait(random.NextSingle() / 2);
            Press(false);
            game.Run.Step();
        });
    }

    private static void Press(bool isDown) => InputDevices.Report(InputDevices.Mouse["leftButton"], isDown);

    private (string Name, Vector2 Pixel)? FindTarget()
    {
        if (random.Next(3) == 0 && pupil.FindPlace() is { } place)
            return ($"lesson {game.Player.Tutorial.ActiveTask?.Id}", place);

        return (random.Next(3) == 0 ? FindInScene() : null) ?? FindOnScreen();
    }

    /// <summary>A building of the main menu or an enemy.</summary>
    private (string Name, Vector2 Pixel)? FindInScene()
    {
        (string Name, Vector3 Point)[] things = Objects.FindAll<CPlayerController>() is [{ SelectedSkill: not null } hand]
            ? [.. hand.PossibleTargets.Where(target => target.Transform.Object.ActiveInHierarchy).Select(target => (target.Name, target.ClickPosition))]
            : [.. Objects.FindAll<CMenuClickable>().Select(building => (building.Name, building.Transform.Position))];
        if (things.Length == 0 || !game.Resolve<CMainCamera>().TryGetCamera(out var camera))
            return null;

        var (name, point) = things[random.Next(things.Length)];
        var pixel = camera.WorldToScreen(point);
        return (name, new Vector2(pixel.X, pixel.Y));
    }

    /// <summary>Rather something that he does not know yet.</summary>
    private (string Name, Vector2 Pixel)? FindOnScreen() =>
        Objects.FindAll<IPointerClick>().Concat<object>(Objects.FindAll<IPointerDown>()).Distinct().Cast<Component>()
            .Where(control => control is not Selectable { IsInteractable: false })
            .Select(control => (Name: PathOf(control.Transform), Area: (RectTransform)control.Transform))
            .OrderBy(control => (1 + clicks.GetValueOrDefault(control.Name)) * random.NextDouble())
            .Where(control => IsReachable(control.Area))
            .Select(control => ((string, Vector2)?)(control.Name, control.Area.WorldArea.Center))
            .FirstOrDefault();

    private bool IsReachable(RectTransform target)
    {
        EventSystem.Current.RaycastAll(new PointerEvent { Position = target.WorldArea.Center }, hits);
        for (var at = hits is [var hit, ..] ? hit.Object.Transform : null; at != null; at = at.Parent)
            if (at == target)
                return true;
        return false;
    }

    private void Do(string name, Action deed)
    {
        clicks[name] = clicks.GetValueOrDefault(name) + 1;
        deeds.Add(name);
        deed();
        Assert.True(error == null, error);
    }

    /// <summary>Now and then the machine stalls.</summary>
    private void Wait(float seconds)
    {
        for (var until = now.AddSeconds(seconds); now < until;)
        {
            var frame = random.Next(500) == 0 ? 2 * random.NextDouble() : 1.0 / game.Run.FramesPerSecond;
            now = now.AddSeconds(frame);
            game.Run.Step(seconds: frame);
        }
        Assert.True(error == null, error);
    }

    private void Expect(bool condition, string fault) => Assert.True(condition, $"{fault}\n{Tell()}");

    private void NoteError(string text, string stack, LogType type)
    {
        if (type is LogType.Error or LogType.Exception)
            error ??= $"{text}\n{Tell()}\n{stack}";
    }
}
