using System.Diagnostics;
using mainMode;
using Server;
using wrap;
using yxMobile;

namespace Scenes.Play;

/// <summary>
/// The real client with a new character in a local world of its own, played by injected input. For tests and scenes:
/// <c>using Playthrough play = new(); play.Hold(1, KeyCode.W);</c>
/// </summary>
/// <remarks>
/// Play is the same on every machine: the clocks of client and world move by 1/30 s with each frame, a frame waits for the messages
/// that are on their way, and nobody wanders about.
/// </remarks>
public sealed partial class Playthrough : IDisposable
{
    public const double FrameSeconds = 1 / 30.0;

    private const double LongestWaitingFrame = 0.1;
    private const string OwnName = "Juniper";

    /// <summary>After so long a message counts as lost with its connection.</summary>
    private static readonly TimeSpan s_longestWay = TimeSpan.FromSeconds(5);

    private readonly string _folderBefore = App.DataFolder, _languageBefore = Device.Language;
    private readonly FrameClock _clock = new();
    private readonly bool _inStep;

    /// <summary>Seconds by which a world that is in step lags behind the client's clock.</summary>
    private double _worldLag;

    /// <summary>Returns when the character stands in the first zone and takes input.</summary>
    /// <param name="prepare">Changes the world before the client starts.</param>
    /// <param name="beforeEntry">Runs when the game is up and the character is about to enter the world.</param>
    /// <param name="inStep">False lets the world live in real time, for measurements that run frames of their own.</param>
    public Playthrough(string language = "en", Action<LocalWorld>? prepare = null, Action? beforeEntry = null, bool inStep = true)
    {
        _inStep = inStep;
        SharedState.Reset();
        App.DataFolder = Directory.CreateTempSubdirectory("playthrough").FullName;
        Device.FixedReachability = Reachability.LocalNetwork;
        Device.Language = language;
        JavaSystem.Source = _clock;
        World = Task.Run(() => LocalWorld.Start(standsStill: inStep)).Result;
        try
        {
            if (inStep)
            {
                KeepStill(World, float.MaxValue);
            }
            prepare?.Invoke(World);
            ORV_url.LocalServer = World.Address;
            GameScenes.Register();
            Scene.Load(StartDownload.SceneName);
            SignUp();
            Depart();
            beforeEntry?.Invoke();
            UntilInWorld();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>False keeps frames short, for who takes no picture.</summary>
    public bool Draws { get; set; } = true;

    public LocalWorld World { get; }

    public GameDataSet Game => Shared.Game;

    public DrawObjectManager Objects => Shared.Objects;

    /// <summary>Of the own character as the client has it, in game coordinates.</summary>
    public Vector3 Position => Game.m_myPos.m_value;

    public bool IsInWorld => Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET) is { } game && game.getGameMode() == GameDataSet.GAMEMODE.MAIN
        && game.m_progBar.isComplete() && game.m_myCharacter?.getEngineObject()?.Tag == "Player" && game.getMyHp() > 0;

    private static bool CanChooseCharacter => Services.Find<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2)?.m_mode == ModeCharaSel2.CHRSEL_MODE.SELECT;

    /// <summary>The first component of this kind on the screen.</summary>
    public static T? Find<T>() where T : class => UiRoot.Current?.Node.GetBelow<T>();

    /// <summary>Monsters and made-up players stay where they are for a time; 0 lets them wander. Monsters still fight back.</summary>
    public static void KeepStill(LocalWorld world, float seconds)
    {
        foreach (Being being in world.Zones.SelectMany(static zone => zone.All))
        {
            (being as Monster)?.Stay(seconds);
            (being as Traveller)?.Stay(seconds);
        }
    }

    /// <summary>Reads or changes the own character on the server, under the world's lock.</summary>
    public T OnServer<T>(Func<Character, T> read)
    {
        lock (World.Gate)
        {
            return read(World.Characters.First(character => character.Id == Game.m_myCharacterId));
        }
    }

    public void OnServer(Action<Character> change) => OnServer(me =>
    {
        change(me);
        return 0;
    });

    /// <summary>The server moves the character, as a game master's command would. Game coordinates and degrees.</summary>
    public void JumpTo(Vector3 place, float angle = 0)
    {
        int jumps = Game.getJumpCounter();
        OnServer(me => me.JumpTo(new(place, angle)));
        Until(() => Game.getJumpCounter() != jumps);
        Run(0.5);
    }

    /// <summary>Plays for a time of the game, as fast as the machine can: only the last frames are drawn.</summary>
    public void Run(double seconds = FrameSeconds)
    {
        for (int frames = (int)Math.Round(seconds / FrameSeconds); frames > 0; frames--)
        {
            Frame(FrameSeconds, draws: Draws && frames <= 2);
        }
    }

    /// <summary>Waits for what takes real time: the server, files. The client's clock runs no faster than real time meanwhile, so its time-outs hold.</summary>
    /// <param name="seconds">Must pass on both clocks: a busy machine slows the client's down, and input given meanwhile speeds it up.</param>
    /// <exception cref="TimeoutException">It did not come.</exception>
    public void Until(Func<bool> holds, int seconds = 60)
    {
        DateTimeOffset end = _clock.Now.AddSeconds(seconds);
        for (long start = Stopwatch.GetTimestamp(), last = start; !holds(); Thread.Sleep(1))
        {
            if (_clock.Now > end && Stopwatch.GetElapsedTime(start).TotalSeconds > seconds)
            {
                throw new TimeoutException($"It never came; the mode is {Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.getGameMode()}. {Find<Dialog_Base>()?.m_messageText}");
            }
            double passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
            last = Stopwatch.GetTimestamp();
            Frame(Math.Min(passed, LongestWaitingFrame), draws: false);
        }
    }

    /// <summary>The machine sleeps, and the local world with it: only the clock goes on.</summary>
    public void Sleep(TimeSpan time) => _clock.Now += time;

    /// <summary>Waits until a zone is entered, and lets character and camera settle.</summary>
    public void UntilInWorld()
    {
        Until(() => IsInWorld);
        Run(1);
    }

    /// <summary>Goes back to the list of characters, and into the world again with the same one.</summary>
    /// <param name="until">Waits for something else than the world.</param>
    /// <param name="beforeStart">Runs when the characters are shown.</param>
    public void LogOutAndIn(Func<bool>? until = null, Action? beforeStart = null)
    {
        Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, nameof(Playthrough));
        EnterAgain(until, beforeStart);
    }

    /// <summary>Goes back to the list of characters, makes a man in its second slot and takes him into the world.</summary>
    public void LogOutAndBeginAnother()
    {
        Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, nameof(Playthrough));
        Until(static () => CanChooseCharacter && Scene.Find("Slot1") is not null);
        Choose("Slot1");
        Choose("Start");
        Choose("Man");
        Choose("Next");
        Depart();
        UntilInWorld();
    }

    /// <summary>Waits for the list of characters, and takes the first one into the world. A logout shows the day's records first.</summary>
    public void EnterAgain(Func<bool>? until = null, Action? beforeStart = null)
    {
        Until(static () =>
        {
            (Scene.Find("TitleButton") is { ActiveInScene: true } toTitle ? toTitle.Get<Button>() : null)?.OnClick.Run();
            return CanChooseCharacter && Scene.Find("Slot1") is not null;
        });
        beforeStart?.Invoke();
        Choose("Start");
        if (until is null)
        {
            UntilInWorld();
        }
        else
        {
            Until(until);
        }
    }

    public void Dispose()
    {
        GameLoop.releaseAllResources();
        Scene.Clear(keep: true);
        Task.Run(async () => await World.DisposeAsync()).Wait();
        SharedState.Reset();
        JavaSystem.Source = TimeProvider.System;
        Device.Language = _languageBefore;
        StoredSettings.Flush(); // or a worker writes into the folder while it is deleted
        string folder = App.DataFolder;
        App.DataFolder = _folderBefore;
        Directory.Delete(folder, recursive: true);
    }

    private void Frame(double clockSeconds, bool draws)
    {
        _clock.Now += TimeSpan.FromSeconds(clockSeconds);
        for (_worldLag += _inStep ? clockSeconds : 0; _worldLag >= LocalWorld.StepSeconds; _worldLag -= LocalWorld.StepSeconds)
        {
            World.Advance(TimeSpan.FromSeconds(LocalWorld.StepSeconds));
        }
        WaitForMessages();
        FrameLoop.Draws = draws || Demo.RunFrame != Host.Frame; // in the scene browser somebody watches
        try
        {
            Demo.RunFrame(_inStep ? clockSeconds : FrameSeconds);
        }
        finally
        {
            FrameLoop.Draws = true;
        }
    }

    /// <summary>Until the server has dealt with all that the client has sent, and all its words lie ready for the next frame.</summary>
    private void WaitForMessages()
    {
        var line = (Services.Find<RMQ.IRMQ>(INSTANCEID.RMQ) as RMQ.RMQWebSocket)?.Engine as RMQ.RMQWebSocketThread;
        long start = Stopwatch.GetTimestamp();
        while (_inStep && line?.Socket is { State: RMQ.GameSocket.ReadyState.Open } socket && socket.Traffic != World.Traffic
            && Stopwatch.GetElapsedTime(start) < s_longestWay)
        {
            Thread.Sleep(1);
        }
    }

    private void SignUp()
    {
        Until(static () => Find<Kiyaku>() is not null);
        Run();
        Find<Kiyaku>()!.m_toggleAgree.Value = true;
        Find<Kiyaku>()!.TapYesButton();
        Choose("Guest");
        Until(static () => CanChooseCharacter);
        Choose("Start");
        Choose("Woman");
        Game.m_charaMakeWindow.resultInputText(true, CCharaMakeWindow.CREATENAME_INPUT_TEXT_ID, param: 0, OwnName); // in place of a random one
        Choose("Next");
    }

    /// <summary>The new character says goodbye for some seconds. Nobody watches, so they pass as fast as the machine can.</summary>
    private void Depart()
    {
        Until(() => Game.m_charaMakeWindow.mode == CCharaMakeWindow.Mode.GameStartAnim);
        for (double seconds = 0; Game.m_charaMakeWindow.isOpenLayer() && seconds < 10; seconds += FrameSeconds)
        {
            Frame(FrameSeconds, draws: false);
        }
    }

    private void Choose(string button)
    {
        Until(() => Scene.Find(button) is not null);
        Scene.Find(button)!.Get<Button>()!.OnClick.Run();
        Run(0.1);
    }

    private sealed class FrameClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = DateTimeOffset.UtcNow;

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => Now;

        public override long GetTimestamp() => Now.Ticks;
    }
}
