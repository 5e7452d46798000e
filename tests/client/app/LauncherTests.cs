/*
 * Runs the Launcher's start to its end over built-in files of its own and checks which parameters
 * reach the static settings in each kind of build. These settings belong to the whole process, so
 * the constructor resets shared state and Dispose puts the values back for later tests.
 */
using System.Collections;
using Engine;
using util;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class LauncherTests : IDisposable
{
    private readonly OwnDataFolder _folder = new();
    /// <summary>
    /// The line behind a semicolon doesn't count, so svgs becomes 2; the space before svport keeps
    /// that key from being recognised, so the port stays empty.
    /// </summary>
    private readonly OwnBuiltIn _files = new(("AccessUrl/access_csv_list.csv", "*,CONNECT_DEV,dev.csv\n*,CONNECT_REAL,dev.csv\n"),
        ("AccessUrl/dev.csv", "*,BASE_HTTP,http://play.example/a/b\n"),
        ("debugParam.cfg", ";svgs:1\r\nsvgs:2\n\n svport:3\nUID:7\nlocale:en\nsvuri:ws://10.0.0.1:5\nlocalip:10.0.0.2\n"));

    public LauncherTests()
    {
        Scenes.SharedState.Reset();
        GameMain.firstInitialize();
    }

    public void Dispose()
    {
        new Launcher().ClearGameMain();
        GameMain.clearInstance();
        AppInfo.buildSetting = AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV;
        (GameDataSet.m_ServerUri, GameDataSet.m_ServerPort, GameDataSet.m_ServerGsId) = ("", "", "");
        Util.DEBUG_EMU_UID = 0;
        ORV_url.localIpAddress = "";
        BootOption.setAppliLanguage("ja", "ja");
        _files.Dispose();
        _folder.Dispose();
        Scene.Clear();
    }

    /// <summary>
    /// UID 7 turns the user 0123456000 into 0123456007, but only in the DEV build.
    /// </summary>
    [Theory]
    [InlineData(AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV, "ws://10.0.0.1:5", "2", "0123456007")]
    [InlineData(AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL, "", "", "0123456000")]
    public void Only_the_makers_builds_read_parameters(AppInfo.BUILD_TYPE build, string server, string gameServer, string user)
    {
        AppInfo.buildSetting = build;
        GameDataSet.m_nullGWDocomoId = "0123456000";
        GameMain before = GameMain.getInstance();
        Launcher launcher = new();
        // No engine drives the coroutine here, so the loop steps it by hand and ignores what it
        // yields.
        for (IEnumerator start = launcher.started(0); start.MoveNext();)
        {
        }
        Assert.Equal((server, "", gameServer, user),
            (GameDataSet.m_ServerUri, GameDataSet.m_ServerPort, GameDataSet.m_ServerGsId, GameDataSet.m_nullGWDocomoId));
        Assert.Equal((true, false), (GameMain.HasInstance, GameMain.IsFirst()));
        Assert.Same(before, GameMain.getInstance());
        launcher.ClearGameMain(); // as a restart does
        Assert.NotSame(before, GameMain.getInstance());
    }
}
