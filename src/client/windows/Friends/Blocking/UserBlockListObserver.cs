using System.Collections;
using System.Text.Json;

namespace yxMobile;

/// <summary>
/// Tells the platform that its copy of the player's block list is old, after the game server has changed the list. The platform answers on its own
/// time, so this lives on from zone to zone. What fails is logged and not tried again: the copy runs out by itself.
/// </summary>
public sealed class UserBlockListObserver : Behaviour
{
    private const int Success = 1, NeedsAuthentication = 2, CacheExpired = 101;
    private const int LogPause = 1000; // milliseconds

    private static UserBlockListObserver? ms_instance;

    private int m_sendToGameServerCount;
    private Routine? m_coroutine;

    /// <summary>Made when it is first asked for.</summary>
    public static UserBlockListObserver Instance
    {
        get
        {
            if (!ms_instance.Live())
            {
                var node = new Node(nameof(UserBlockListObserver));
                Scene.Keep(node);
                ms_instance = node.Add(new UserBlockListObserver());
            }
            return ms_instance!;
        }
    }

    /// <summary>Changes of which the platform has not heard. One call tells of all.</summary>
    public int m_updateBlockListCount { get; set; }

    protected override void Frame()
    {
        UpdateBlockList();
        SendToGameServerUserBlockListNotify();
    }

    private static bool CanAsk() => AppInfo.buildSetting != AppInfo.BUILD_TYPE.BUILD_KILN_DEV && GameDataSet.connectSessionId.Length > 0;

    private static bool IsCleared(Util.WWWConnect web)
    {
        if (web.httpRequestError() is { Length: > 0 } error)
        {
            Log.Warning($"The platform did not drop its block list: {error} ({web.httpResponseCode})");
            return false;
        }
        BlockListCacheClearJsonData? answer = Read(web.httpResponseText());
        switch (answer)
        {
            case null:
                Log.Warning("The platform's answer about the block list cannot be read.");
                return false;
            case { result: Success }:
                Log.Info("The platform has dropped its block list.");
                return true;
            case { errCode: CacheExpired }:
                Log.Info($"The platform's block list had run out before: {answer.message}");
                return false;
            case { errCode: NeedsAuthentication }:
                Log.Info("The platform wants a new sign-in before it drops its block list.");
                return false;
            default:
                Log.Warning($"The platform did not drop its block list: {answer.errCode} {answer.message}");
                return false;
        }
    }

    private static BlockListCacheClearJsonData? Read(string? text)
    {
        try
        {
            return text is null ? null : JsonSerializer.Deserialize<BlockListCacheClearJsonData>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void UpdateBlockList()
    {
        if (m_updateBlockListCount != 0 && m_coroutine is null)
        {
            m_updateBlockListCount = 0;
            if (CanAsk())
            {
                m_coroutine = Run(UserBlockListNotifyCoroutine());
            }
        }
    }

    private IEnumerator UserBlockListNotifyCoroutine()
    {
        yield return null; // so that the handle is there before this can end
        for (long told = 0; !Util.isNetworkEnable();)
        {
            if (JavaSystem.currentTimeMillisStatic() - told >= LogPause)
            {
                told = JavaSystem.currentTimeMillisStatic();
                Log.Info("The block list waits for the network.");
            }
            yield return null;
        }
        if (!CanAsk())
        {
            m_coroutine = null; // the player has signed out meanwhile
            yield break;
        }
        using var web = new Util.WWWConnect();
        var form = new WWWForm();
        form.AddField("connect_app_id", AppInfo.appId);
        form.AddField("connect_session_id", GameDataSet.connectSessionId);
        web.httpRequestPostAccess(ORV_url.getAccess(ORV_url.ACCESS_INDEX.CONNECT_BLOCK_LIST_DELETE_CACHE), form);
        web.httpTimeoutMSec = ConnectAuthApi.HTTP_TIMEOUT_MSEC;
        while (!web.httpRequestState() && web.httpRequestError() is null)
        {
            yield return null;
        }
        m_sendToGameServerCount += IsCleared(web) ? 1 : 0;
        m_coroutine = null;
    }

    /// <summary>On the way into a zone it waits.</summary>
    private void SendToGameServerUserBlockListNotify()
    {
        if (m_sendToGameServerCount == 0
            || Game.getGameMode() == GameDataSet.GAMEMODE.ZONEINITIALIZE)
        {
            return;
        }
        m_sendToGameServerCount = 0;
        if (Game.getGameMode() == GameDataSet.GAMEMODE.MAIN)
        {
            Services.Find<BlockListManager>(INSTANCEID.GAMEMODE_GAMEMAIN_BLOCKLISTMANAGER)?.UpdateUserBlockListNotify();
        }
    }

    private sealed record BlockListCacheClearJsonData(int result, int errCode, string? message);
}
