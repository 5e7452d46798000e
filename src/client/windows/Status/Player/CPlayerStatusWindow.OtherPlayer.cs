/*
 * Loads another player's values and decides what to show when they do not come. OpenOtherPlayer
 * sends the request, starts the wait and puts up the mask; then either TakeOtherStatus reads the
 * answer or GiveUp runs when the time is over. A call of SetForcedOfflineModeOnce beforehand skips
 * the request and goes straight to OpenWithoutValues. The step and m_loadingCharacterId tie an
 * answer to the opening that asked for it, and _offline tells the approach buttons that no values
 * exist.
 */
using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>Fetches another player's values, and shows what little is known when there are none.</summary>
public sealed partial class CPlayerStatusWindow
{
    /// <summary>The one reason of a refusal that has a message of its own.</summary>
    private const int eGETSTATUS_DEAD = 1;

    private const int InfoDialogId = 3000, TimeOutWidth = 340, RefusalWidth = 300, InfoHeight = 60, InfoTop = 180;

    private readonly AnswerWait _values = new();
    /// <summary>
    /// The id that an answer must carry to be accepted; EndLoading sets it back to 0.
    /// </summary>
    private int m_loadingCharacterId;
    private ScreenMask? m_screenMask;

    /// <summary>The player who is shown as offline; null while values are shown.</summary>
    private OfflinePlayer? _offline;

    /// <summary>The next opening of another player asks the server nothing, and knows only this.</summary>
    private OfflinePlayer? _nextOffline;

    /// <summary>
    /// Has to be called before the opening it is meant for, since OpenOtherPlayer uses it up.
    /// </summary>
    public void SetForcedOfflineModeOnce(string platformAccountId = "", string platformViewId = "") =>
        _nextOffline = new(CharacterId: 0, platformAccountId, platformViewId);

    private static bool ShowsOffline => Game.IsSwitchedOn(DeveloperSwitches.OfflineStatus);

    private static void TellFailure(string message, int width, int top) =>
        Game.m_InfoDlgMan.startDialog(InfoDialogId, message, CInfoDialogManager.MB_OK, defBtnIdx: 0,
            UI_ResourceManager.RS_WINDOW_TYPE_SMT1, r: 255, g: 255, b: 255, CInfoDialogManager.DIALOG_FLAG_NONE,
            x: (int)LayoutObject.getCenterPositionX(width, true), top, width, InfoHeight, msgId: 0);

    private void OpenOtherPlayer(int id)
    {
        // Taken out before the fields are cleared, so that it serves this opening alone.
        OfflinePlayer? offline = _nextOffline;
        (_offline, _nextOffline) = (null, null);
        // Ends the wait of an earlier request, whose time-out would otherwise strike the player
        // being opened now.
        EndLoading();
        _step = Step.Loading;
        if (offline is not null)
        {
            // This id is a marker and not a character, so 0 is stored in its place.
            bool byAccount = id == OPEN_LAYER_PARAM_OFFLINE_PLATFORM_VIEW;
            // With an ordinary id the offline view depends on the developer switch: id 1234 is
            // shown as offline when it is on, and as an empty status when it is off.
            OpenWithoutValues(byAccount || ShowsOffline ? offline with { CharacterId = byAccount ? 0 : id } : null);
            return;
        }
        // Stored before the request goes out, because the answer is compared with it.
        m_loadingCharacterId = id;
        Requests.clientGetStatusCommandNotify(id);
        _values.Begin(GiveUp);
        m_screenMask = CreateMask();
    }

    /// <param name="offline">Null shows an empty status.</param>
    private void OpenWithoutValues(OfflinePlayer? offline)
    {
        _offline = offline;
        cleanup(bMyStatus: false);
        // Cleared before ShowValues, so that nothing of the previously shown player appears.
        Game.m_StatusShow.Clear();
        ShowValues();
    }

    private void GiveUp()
    {
        if (ShowsOffline)
        {
            // Only the character id is known here. The empty account ids make HasAccount false, so
            // the id text serves as the name.
            OpenWithoutValues(new(m_loadingCharacterId, "", ""));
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
        // The order matters: the id is read only while loading, and reading it moves the body on
        // to the count. An answer ignored here does not end the wait, so GiveUp can still follow.
        if (_step != Step.Loading || body.readInt32() != m_loadingCharacterId
            || Game.m_controlMode is GameDataSet.CTRLMODE_PLDEAD or GameDataSet.CTRLMODE_PL_REVIVE)
        {
            return;
        }
        PlayerDataSet status = Game.m_StatusShow;
        status.Clear();
        int count = body.readInt16();
        if (count == 0)
        {
            // With a count of 0 the body carries a reason in place of records.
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
        // Stops at the count or at the end of the body, whichever comes first, so a short body
        // gives fewer records instead of reading on.
        for (int i = 0; i < count && body.leftSize() > 0; i++)
        {
            readRecord(body);
        }
        // Set after the records, so that the requested id stands whatever they have written.
        status.SetCharacterID(m_loadingCharacterId);
        cleanup(bMyStatus: false);
        ShowValues();
    }

    private static void ShowOffline(PlayerStatusWindowControl view, OfflinePlayer player)
    {
        // The blocked state is looked up only with both account ids; without them the player
        // counts as not blocked.
        bool blocked = player.HasAccount && Game.IsUserBlocked(player.PlatformAccountId, player.PlatformViewId);
        view.playerStatusProfile.setProfile(player.HasAccount ? player.PlatformViewId : player.IdText, player.PlatformViewId, blocked, isOffline: true);
        view.setModeProfile(sex: 0, url: "", blocked, isOffline: true);
        view.playerStatusProfile.setPlayerStatusOffline(isOffline: true, blocked, player.CharacterId);
    }

    /// <summary>
    /// Runs at each opening, even with no request under way, when the mask is null.
    /// </summary>
    private void EndLoading()
    {
        _values.End();
        m_loadingCharacterId = 0;
        ZQUITools.DestroyGameObject(m_screenMask);
        m_screenMask = null;
    }

    /// <summary>What is known of a player without values.</summary>
    /// <param name="CharacterId">0 when only the account is known.</param>
    /// <param name="PlatformAccountId">Empty when unknown, like the other id.</param>
    private sealed record OfflinePlayer(int CharacterId, string PlatformAccountId, string PlatformViewId)
    {
        /// <summary>
        /// Both ids are needed. With just one, the player is treated as known by character id only.
        /// </summary>
        public bool HasAccount => PlatformAccountId.Length > 0 && PlatformViewId.Length > 0;

        public string IdText => $"ID: {CharacterId}";
    }
}
