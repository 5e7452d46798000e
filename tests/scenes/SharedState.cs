using System.Reflection;
using cutscene;
using mainMode;
using orv3DEngine;
using RMQ;
using yxMobile;

namespace Scenes;

/// <summary>The one list of what the client keeps for the whole process. Whoever adds such state resets it here, for all tests and scenes.</summary>
public static class SharedState
{
    /// <summary>As if no client had run in this process.</summary>
    public static void Reset()
    {
        EndClient();
        InstanceManager.getInstance().setInstance(null, INSTANCEID.GAMEOPTIONDATASET);
        typeof(GameMain).GetField("m_firstInit", BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public)!.SetValue(null, true);
        ResetInput();
        drawLib.MenuNavi.initalize();
        GameDataSet.setConnectSessionId("", "test", false);
        GameDataSet.setMirelGuestId("");
        GameDataSet.tokenId = "";
        ORV_url.LocalServer = ORV_url.CurrentRegionId = "";
        ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true);
        (AppInfo.appId, AppInfo.siteId, AppInfo.appVersion) = (100000, 0, "");
        BootOption.setAppliLanguage("ja", "ja");
        Device.FixedReachability = null;
        App.Browser = null;
        AdNetwork.Service = null;
        AdvertisingId.Source = null;
        GameDataSet.ms_rewardAdSystemType = GameDataSet.RewardAdSystemType.Mediation;
        GachaItemInfoControl.ResetStaticSetting();
    }

    /// <summary>
    /// All shared objects, none of which has begun to work, and a connection that was never opened: for tests and scenes of one part, without
    /// the game's start.
    /// </summary>
    public static void MakeObjects()
    {
        GameMain.MakeManagers();
        foreach ((string key, object made) in ((string, object)[])
        [
            (INSTANCEID.RMQ, new RMQWebSocket()), (INSTANCEID.RECV_MESSAGE, new RecvMessage()), (INSTANCEID.CUTSCENEMANAGER, new CutsceneManager()),
            (INSTANCEID.STAGEMAP_MANAGER, new ZQ3DMapManager_Adapter()), (INSTANCEID.ORV3DENGINE, new ZQ3DEngine_adapter()),
            (INSTANCEID.GAMEMODE_GAMEMAIN, new ModeGameMain()), (INSTANCEID.GAMEMODE_CHARASEL2, new ModeCharaSel2()),
            (INSTANCEID.GAMEOPTIONDATASET, Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET) ?? new()),
        ])
        {
            InstanceManager.Instance.setInstance(made, key);
        }
        Shared.Objects.initialize(optLimitedGC: true, cacheMax: 0, cacheMaxPC: 0);
    }

    /// <summary>What a restart inside the process loses: the game core and its services. The player's options stay.</summary>
    public static void EndClient()
    {
        if (GameMain.HasInstance)
        {
            GameLoop.releaseAllResources(); // as its quit and its reboot do; else the pools keep its holds
        }
        Launcher.getInstance().ClearGameMain();
        Launcher.SetFirst();
        // Else a pause reaches the next game before it is made
        typeof(GameLoop).GetField("m_bInit", BindingFlags.Static | BindingFlags.NonPublic)!.SetValue(null, false);
        GameMain.clearInstance();
        foreach (FieldInfo key in typeof(INSTANCEID).GetFields().Where(static f => f.Name != nameof(INSTANCEID.GAMEOPTIONDATASET)))
        {
            InstanceManager.getInstance().setInstance(null, (string)key.GetValue(null)!);
        }
    }

    /// <summary>No key is pressed and no focus is shown.</summary>
    public static void ResetInput()
    {
        RawInput.Reset();
        InputPoller.UpdateEvent(); // the last game may have asked that the next look sees no new presses
        InputPoller.ClearKeyEvent();
        new MultiKeyInput().cleanup();
        EventCamera.Scheme = Scheme.Mouse;
    }
}
