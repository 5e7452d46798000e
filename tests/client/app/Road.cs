using System.Diagnostics;
using Engine;
using mainMode;
using Widgets;
using Scenes;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>A client as it starts on a player's machine, with a world of its own and nothing stored.</summary>
public sealed class Road : IDisposable
{
    private readonly OwnDataFolder _data = new();
    private readonly List<string> _opened = [];

    public Road()
    {
        SharedState.Reset();
        World = LocalWorld.Start().GetAwaiter().GetResult();
        ORV_url.LocalServer = World.Address;
        Device.FixedReachability = Reachability.LocalNetwork;
        Device.Language = "en";
        App.Browser = url =>
        {
            _opened.Add(url);
            return true;
        };
        GameScenes.Register();
        Scene.Load(StartDownload.SceneName);
    }

    public LocalWorld World { get; private set; }

    public IReadOnlyList<string> Opened => _opened;

    public static GameDataSet? Game => InstanceManager.getInstance().getInstance<GameDataSet>(INSTANCEID.GAMEDATASET);

    public static GameDataSet.GAMEMODE Mode => Game?.getGameMode() ?? GameDataSet.GAMEMODE.NONE;

    /// <summary>How far the choice of a character is.</summary>
    public static ModeCharaSel2.CHRSEL_MODE Select =>
        InstanceManager.getInstance().getInstance<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2)?.m_mode ?? ModeCharaSel2.CHRSEL_MODE.NONE;

    public static T? Find<T>() where T : class => UiRoot.Current?.Node.GetBelow<T>();

    /// <summary>Runs frames until it holds; web answers need real time.</summary>
    public static void Until(Func<bool> holds, int seconds = 20)
    {
        long start = Stopwatch.GetTimestamp();
        while (!holds())
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < seconds,
                $"It never came; the mode is {Mode}, {Select}. {Find<Dialog_Base>()?.m_messageText}");
            FrameLoop.Run(0.033);
            Thread.Sleep(1);
        }
    }

    public static void Click(string name) => Scene.Find(name)!.Get<Button>()!.OnClick.Run();

    public static void Agree()
    {
        Until(static () => Find<Kiyaku>() is not null);
        FrameLoop.Run(0.033);
        Find<Kiyaku>()!.m_toggleAgree.Value = true;
        Find<Kiyaku>()!.TapYesButton();
        EventCamera.Scheme = Scheme.Mouse; // whoever touches neither mouse nor keys counts as using keys there
    }

    public static void PlayAsGuest()
    {
        Agree();
        Until(static () => Find<AccountAuthControlMirel>() is { m_choice.Active: true });
        Click("Guest");
    }

    public static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            FrameLoop.Run(0.033);
        }
    }

    /// <summary>The program ends and starts again; what is stored stays.</summary>
    public void Restart()
    {
        Scene.Clear();
        SharedState.EndClient();
        Scene.Load(StartDownload.SceneName);
    }

    public void EndWorld() => World.DisposeAsync().AsTask().Wait();

    /// <summary>The servers forget everything; their address stays.</summary>
    public void NewWorld()
    {
        EndWorld();
        World = LocalWorld.Start(new Uri($"http://{World.Address}").Port).GetAwaiter().GetResult();
        ORV_url.LocalServer = World.Address;
    }

    public void Dispose()
    {
        Clean();
        EndWorld();
        _data.Dispose();
    }

    /// <summary>As if no client had run in this process.</summary>
    public static void Clean()
    {
        Scene.Clear();
        Host.Close();
        Screen.SetSize(1280, 720);
        SharedState.Reset();
    }
}
