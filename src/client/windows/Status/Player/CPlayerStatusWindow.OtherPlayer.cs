using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>Fetches another player's values, and shows what little is known when there are none.</summary>
public sealed partial class CPlayerStatusWindow
{
    /// <summary>Milliseconds.</summary>
    private const int LOADING_OTHER_PLAYER_TIMEOUT = 30000;

    /// <summary>The one reason of a refusal that has a message of its own.</summary>
    private const int eGETSTATUS_DEAD = 1;

    private const int InfoDialogId = 3000, TimeOutWidth = 340, RefusalWidth = 300, InfoHeight = 60, InfoTop = 180;

    private bool m_loadingOtherPlayer;
    private int m_loadingCharacterId;
    private long m_netTimer;
    private ScreenMask? m_screenMask;

    private bool m_isEnabledTimeOutOfflineView, m_isFailedRecvStatusData, m_isSkipOnceRequestStatus;
    private int m_offlineCharacterId;

    /// <summary>Empty when unknown.</summary>
    private string m_offlinePlatformAccountId = "", m_offlinePlatformViewId = "";

    /// <summary>For developers: a player without values is shown as offline.</summary>
    public bool OfflineViewEnabled { get; set => field = Game.isMyPermissionDev ? value : field; }

    public bool IsEnabledOfflineStatusData => !IsOwn && m_isEnabledTimeOutOfflineView && m_isFailedRecvStatusData;

    private bool KnowsOfflineAccount => m_offlinePlatformAccountId.Length > 0 && m_offlinePlatformViewId.Length > 0;

    private string OfflineIdText => $"ID: {m_offlineCharacterId}";

    /// <summary>The next opening of another player asks the server nothing.</summary>
    public void SetForcedOfflineModeOnce(string platformAccountId = "", string platformViewId = "")
    {
        m_isSkipOnceRequestStatus = true;
        m_offlinePlatformAccountId = platformAccountId;
        m_offlinePlatformViewId = platformViewId;
    }

    private static void TellFailure(string message, int width, int top) =>
        Game.m_InfoDlgMan.startDialog(InfoDialogId, message, CInfoDialogManager.MB_OK, defBtnIdx: 0,
            UI_ResourceManager.RS_WINDOW_TYPE_SMT1, r: 255, g: 255, b: 255, CInfoDialogManager.DIALOG_FLAG_NONE,
            x: (int)LayoutObject.getCenterPositionX(width, true), top, width, InfoHeight, msgId: 0);

    private void OpenOtherPlayer(int id)
    {
        bool byAccount = id == OPEN_LAYER_PARAM_OFFLINE_PLATFORM_VIEW;
        m_bOpenFlag = true;
        m_isEnabledTimeOutOfflineView = OfflineViewEnabled;
        m_isFailedRecvStatusData = m_isSkipOnceRequestStatus;
        if (m_isSkipOnceRequestStatus)
        {
            m_isSkipOnceRequestStatus = false;
            m_isEnabledTimeOutOfflineView |= byAccount;
            OpenWithoutValues(byAccount ? 0 : id);
            return;
        }
        Requests.clientGetStatusCommandNotify(id);
        m_netTimer = JavaSystem.currentTimeMillisStatic();
        m_loadingCharacterId = id;
        m_loadingOtherPlayer = true;
    }

    private void OpenWithoutValues(int characterId)
    {
        m_offlineCharacterId = characterId;
        cleanup(bMyStatus: false);
        Game.m_StatusShow.Clear();
        openLayer(OPEN_LAYER_PARAM_OTHER_PLAYER_STATUS);
    }

    private void WaitForOtherPlayer()
    {
        if (!m_loadingOtherPlayer)
        {
            return;
        }
        if (JavaSystem.currentTimeMillisStatic() - m_netTimer <= LOADING_OTHER_PLAYER_TIMEOUT)
        {
            m_screenMask ??= CreateMask();
            return;
        }
        m_isFailedRecvStatusData = true;
        if (m_isEnabledTimeOutOfflineView)
        {
            OpenWithoutValues(m_loadingCharacterId);
            return;
        }
        TellFailure(Texts.STATUS_NOT_LOADED, TimeOutWidth, (int)LayoutObject.getCenterPositionY(InfoTop, true));
        closeLayer();
    }

    private static ScreenMask CreateMask()
    {
        ScreenMask mask = ScreenMask.CreateWindow();
        (float r, float g, float b, float a) = Tones.Dimmer;
        mask.SetColor(r, g, b, a);
        mask.SetText("");
        mask.SetLoadingSprite(show: true);
        return mask;
    }

    private void TakeOtherStatus(int protocolType, BinaryAdapter body)
    {
        if (!m_bOpenFlag || !m_loadingOtherPlayer || body.readInt32() != m_loadingCharacterId
            || Game.m_controlMode is GameDataSet.CTRLMODE_PLDEAD or GameDataSet.CTRLMODE_PL_REVIVE)
        {
            return;
        }
        PlayerDataSet status = Game.m_StatusShow;
        status.Clear();
        int count = body.readInt16();
        if (count == 0)
        {
            TellFailure(body.readInt32() == eGETSTATUS_DEAD ? Texts.STATUS_NOT_FALLEN : Texts.STATUS_NOT_LOADED, RefusalWidth, InfoTop);
            closeLayer();
            return;
        }
        Func<BinaryAdapter, bool> readRecord = protocolType switch
        {
            SV_GET_PCSTATUS_RESULT10 => status.SetStatusV2,
            SV_GET_PCSTATUS_RESULT11 => status.SetStatusPLS11,
            _ => status.SetStatusPLS12,
        };
        for (int i = 0; i < count && body.leftSize() > 0; i++)
        {
            readRecord(body);
        }
        status.SetCharacterID(m_loadingCharacterId);
        cleanup(bMyStatus: false);
        openLayer(OPEN_LAYER_PARAM_OTHER_PLAYER_STATUS);
    }

    private void ShowOffline(PlayerStatusWindowControl view)
    {
        bool blocked = KnowsOfflineAccount && Game.IsUserBlocked(m_offlinePlatformAccountId, m_offlinePlatformViewId);
        view.playerStatusProfile.setProfile(KnowsOfflineAccount ? m_offlinePlatformViewId : OfflineIdText, m_offlinePlatformViewId, blocked, isOffline: true);
        view.setModeProfile(sex: 0, url: "", blocked, isOffline: true);
        view.playerStatusProfile.setPlayerStatusOffline(isOffline: true, blocked, m_offlineCharacterId);
    }

    private void StopLoading()
    {
        m_loadingOtherPlayer = false;
        m_loadingCharacterId = 0;
    }

    private void ClearOfflineState()
    {
        m_isEnabledTimeOutOfflineView = m_isFailedRecvStatusData = false;
        m_offlineCharacterId = 0;
        m_offlinePlatformAccountId = m_offlinePlatformViewId = "";
    }

    private void DestroyMask()
    {
        ZQUITools.DestroyGameObject(m_screenMask);
        m_screenMask = null;
    }
}
