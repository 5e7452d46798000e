using System.Diagnostics;
using mainMode;
using Server;
using yxMobile;

namespace Scenes.Frontend;

/// <summary>A new player's machine and a world for it alone. Nothing of them is left for the next scene.</summary>
internal sealed class OwnWorld
{
    /// <summary>Seconds.</summary>
    private const int LongestWait = 60;

    private readonly string _folderBefore = App.DataFolder;

    public OwnWorld()
    {
        Forget();
        App.DataFolder = Directory.CreateTempSubdirectory("own-world").FullName;
        Device.FixedReachability = Reachability.LocalNetwork;
        World = LocalWorld.Start().GetAwaiter().GetResult();
        ORV_url.LocalServer = World.Address;
        GameScenes.Register();
    }

    public LocalWorld World { get; }

    /// <summary>Starts the client and takes a new guest into the first zone by the shortest way.</summary>
    /// <param name="frame">Runs one frame.</param>
    /// <returns>The character, as the server knows it.</returns>
    public Character Enter(Action frame)
    {
        Scene.Load(StartDownload.SceneName);
        Until("the terms of use", static () => UiRoot.Current?.Node.GetBelow<Kiyaku>() is not null);
        frame();
        Kiyaku terms = UiRoot.Current!.Node.GetBelow<Kiyaku>()!;
        terms.m_toggleAgree.Value = true;
        terms.TapYesButton();
        Press("Guest");
        Until("the characters", static () => Services.Find<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2)?.m_mode == ModeCharaSel2.CHRSEL_MODE.SELECT);
        Press("Start");
        Press("Woman");
        Press("Next");
        Until("the world", static () => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).getGameMode() == GameDataSet.GAMEMODE.MAIN);
        lock (World.Gate)
        {
            return World.Characters.Single();
        }

        void Press(string button)
        {
            Until(button, () => Scene.Find(button) is not null);
            Scene.Find(button)!.Get<Button>()!.OnClick.Run();
            frame();
            frame();
        }

        void Until(string what, Func<bool> holds)
        {
            for (long start = Stopwatch.GetTimestamp(); !holds(); Thread.Sleep(1))
            {
                frame();
                if (Stopwatch.GetElapsedTime(start).TotalSeconds > LongestWait)
                {
                    throw new TimeoutException($"The client never came to {what}.");
                }
            }
        }
    }

    public void Leave()
    {
        Scene.Clear(keep: true);
        Task.Run(async () => await World.DisposeAsync()).Wait();
        Forget();
        string folder = App.DataFolder;
        App.DataFolder = _folderBefore;
        Directory.Delete(folder, recursive: true);
        ORV_url.LocalServer = "";
        Device.FixedReachability = null;
    }

    /// <summary>A player who is known to one world would look for it again.</summary>
    private static void Forget()
    {
        Launcher.getInstance().ClearGameMain();
        Launcher.SetFirst();
        GameMain.clearInstance();
        GameDataSet.setConnectSessionId("", "demo", false);
        GameDataSet.setMirelGuestId("");
        GameDataSet.tokenId = "";
    }
}
