/*
 * Sets up the client's game core so that a test can step it without a server. The constructor
 * registers the fakes with the shared InstanceManager and then takes a new GameMain; the test
 * fills Answers or the mode's hooks, calls Frame, and reads Asked and Done to see what was called
 * and in which order. Dispose resets the shared state and the clock, so one bench has to end
 * before the next begins.
 */
using System.Reflection;
using mainMode;
using RMQ;
using util;
using yxMobile;

namespace ClientTests;

/// <summary>A game core with a connection and a mode that only note what they are asked, and a clock that stands still.</summary>
public sealed class GameBench : IDisposable
{
    private static readonly DateTimeOffset s_start = new(2026, 5, 4, 3, 2, 1, TimeSpan.Zero);

    public GameBench()
    {
        // The proxy is an object of a class derived from FakeConnection that also implements IRMQ,
        // which is why the casts in Answers and Asked hold.
        Connection = DispatchProxy.Create<IRMQ, FakeConnection>();
        Scenes.SharedState.MakeObjects();
        InstanceManager im = InstanceManager.getInstance();
        im.setInstance(Game, INSTANCEID.GAMEDATASET);
        im.setInstance(Connection, INSTANCEID.RMQ);
        im.setInstance(Texts, INSTANCEID.INPUT_TEXT_MANAGER);
        im.setInstance(Vibration, INSTANCEID.VIBRATION_CTR);
        // One mode stands for all four keys, so Done runs on in one list when the game changes
        // from one to another.
        foreach (string key in new[] { INSTANCEID.GAMEMODE_NEWS, INSTANCEID.GAMEMODE_GAMEMAIN, INSTANCEID.GAMEMODE_OTHER, INSTANCEID.GAMEMODE_ZONELOGIN })
        {
            im.setInstance(Mode, key);
        }
        // Cleared first, so that a GameMain used by an earlier test is not taken over.
        GameMain.clearInstance();
        Main = GameMain.getInstance();
        Main.m_initializedFlag = true;
        Game.m_NetworkManager_lastGameMode_sub = 2;
    }

    /// <summary>
    /// Initialisers run in the order written and before the constructor's body, so the clock
    /// already stands still when the objects below are made.
    /// </summary>
    public ClockAt Clock { get; } = new(s_start);
    public GameDataSet Game { get; } = new();
    public GameMain Main { get; }
    public InputTextManager Texts { get; } = new();
    public CVibration Vibration { get; } = new();
    public NotingMode Mode { get; } = new();
    public IRMQ Connection { get; }

    /// <summary>What the connection answers, by operation.</summary>
    public Dictionary<string, object> Answers => ((FakeConnection)Connection).Answers;

    public List<string> Asked => ((FakeConnection)Connection).Asked;

    public void Frame(double seconds = 0.033)
    {
        // Time moves first, so run and draw both see the new time of this frame.
        Clock.Pass(seconds);
        Main.run();
        Main.draw();
    }

    public void Dispose()
    {
        Scenes.SharedState.Reset();
        Clock.Dispose();
    }

    /// <summary>
    /// The proxy's class is derived from this one at run time: it may not be sealed and needs its
    /// parameterless constructor.
    /// </summary>
    public class FakeConnection : DispatchProxy
    {
        public Dictionary<string, object> Answers { get; } = [];
        public List<string> Asked { get; } = [];

        protected override object? Invoke(MethodInfo? method, object?[]? args)
        {
            Asked.Add(method!.Name);
            // A prepared answer wins, found by the method's name alone, so overloads share it; it
            // must have the method's return type to be unboxed. Otherwise a string gives "", a
            // value type its default, such as 0 or false, and void or another reference type null.
            return Answers.GetValueOrDefault(method.Name) ??
                (method.ReturnType == typeof(string)
                    ? ""
                    : method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null);
        }
    }

    public sealed class NotingMode : IMainMode
    {
        /// <summary>
        /// Each call is noted before its hook runs, so whatever a hook sets off comes later in the
        /// list.
        /// </summary>
        public List<string> Done { get; } = [];
        public Action? OnStart { get; set; }
        public Action? OnKey { get; set; }
        public Action? OnExit { get; set; }

        public void cleanUp() => Done.Add("cleanUp");

        public void start()
        {
            Done.Add("start");
            OnStart?.Invoke();
        }

        public void proceed() => Done.Add("proceed");

        public void resumeEventProceed() => Done.Add("resume");

        public void keyEventProceed()
        {
            Done.Add("key");
            OnKey?.Invoke();
        }

        public void draw() => Done.Add("draw");

        public void exitDraw(GameDataSet.GAMEMODE nextGameMode) => Done.Add($"leave for {nextGameMode}");

        public void exit()
        {
            Done.Add("exit");
            OnExit?.Invoke();
        }

        public void rotateSetting() => Done.Add("rotate");
    }
}
