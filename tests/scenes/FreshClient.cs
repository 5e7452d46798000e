using System.Reflection;
using yxMobile;

namespace Scenes;

/// <summary>Makes the process forget a client that has run in it.</summary>
public static class FreshClient
{
    private static GameOptionDataSet? s_options;

    /// <summary>Before a start: no game, nobody signed in, no key down.</summary>
    public static void Prepare()
    {
        RawInput.Reset();
        InputPoller.ClearKeyEvent();
        EventCamera.Scheme = Scheme.Mouse;
        ORV_url.CurrentRegionId = "";
        ForgetGame();
        SignOut();
        if (s_options is not null)
        {
            InstanceManager.getInstance().setInstance(s_options, INSTANCEID.GAMEOPTIONDATASET);
        }
    }

    /// <summary>After the end. The options are kept aside: the client makes them once for the process, so the next start needs the same ones.</summary>
    public static void Clean()
    {
        ForgetGame();
        InstanceManager im = InstanceManager.getInstance();
        s_options = im.getInstance<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET) ?? s_options;
        im.setInstance(null, INSTANCEID.GAMEOPTIONDATASET);
        SignOut();
        ORV_url.LocalServer = "";
        ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true);
        (AppInfo.appId, AppInfo.siteId, AppInfo.appVersion) = (100000, 0, "");
        BootOption.setAppliLanguage("ja", "ja");
        Device.FixedReachability = null;
    }

    /// <summary>As when the program ends: what is stored stays, and so do the options.</summary>
    public static void ForgetGame()
    {
        Launcher.getInstance().ClearGameMain();
        Launcher.SetFirst();
        GameMain.clearInstance();
        InstanceManager im = InstanceManager.getInstance();
        foreach (FieldInfo key in typeof(INSTANCEID).GetFields().Where(static f => f.Name != nameof(INSTANCEID.GAMEOPTIONDATASET)))
        {
            im.setInstance(null, (string)key.GetValue(null)!);
        }
    }

    private static void SignOut()
    {
        GameDataSet.setConnectSessionId("", "test", false);
        GameDataSet.setMirelGuestId("");
        GameDataSet.tokenId = "";
    }
}
