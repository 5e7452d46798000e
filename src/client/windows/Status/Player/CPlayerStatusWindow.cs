namespace yxMobile;

/// <summary>Everything about one character: the own one, or another player's. It is open, without a view, while that one's values are fetched.</summary>
public sealed partial class CPlayerStatusWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ST_WINDOW, "PlayerStatusWindow")
{
    /// <summary>Builds the view for the values that are in hand.</summary>
    public const int OPEN_LAYER_PARAM_OTHER_PLAYER_STATUS = -1;

    /// <summary>Only the platform's ids of the player are known.</summary>
    public const int OPEN_LAYER_PARAM_OFFLINE_PLATFORM_VIEW = -2;

    private const int CommentLines = 3;

    /// <summary>Set by the opener. Runs once, when the window is left by its back button.</summary>
    public Action? onReturnDelegate;

    internal bool m_returnBtnClicked;

    /// <summary>The own character's id while the window is set up for it, else 0. It outlasts the closing.</summary>
    private int m_AutoUpdateOK;

    private bool m_bOpenFlag;

    /// <summary>Null while it is closed, and while it waits for another player's values.</summary>
    public PlayerStatusWindowControl? View
    {
        get => field.Live() ? field : null;
        private set;
    }

    public bool IsFromPartyWindow { get; private set; }

    /// <summary>The own comment as it is being edited.</summary>
    public string m_inputPlayerComment { get; private set; } = "";

    private bool IsOwn => m_AutoUpdateOK != 0;

    private PlayerDataSet Shown => IsOwn ? Game.m_myStatus : Game.m_StatusShow;

    /// <summary>The player has a page on the portal.</summary>
    [Spare]
    public static bool isDispProfile() =>
        (BootOption.isAppPlatformTypeZQ() && Game.m_StatusShow.isAppPlatformTypeZQ()) || BootOption.isAppPlatformTypeCONNECT();

    public void SetFromPartyWindow(bool fromParty) => IsFromPartyWindow = fromParty;

    /// <summary>Sets the window up for the own character or for another player.</summary>
    public void cleanup(bool bMyStatus)
    {
        m_AutoUpdateOK = bMyStatus ? Game.m_myCharacterId : 0;
        if (bMyStatus)
        {
            Game.m_StatusShow.Clear();
            ShowOwnStatus(Game);
            closeLayer();
        }
    }

    public override bool isOpenLayer() => m_bOpenFlag;

    public override bool isReturnMenu() => IsOwn && !IsFromPartyWindow;

    /// <param name="param">0 for the own character, another player's character id, or one of the constants.</param>
    public override bool openLayer(int param)
    {
        DestroyMask();
        if (param is > 0 or OPEN_LAYER_PARAM_OFFLINE_PLATFORM_VIEW)
        {
            OpenOtherPlayer(param);
            return true;
        }
        if (m_bOpenFlag != (param == OPEN_LAYER_PARAM_OTHER_PLAYER_STATUS))
        {
            return false;
        }
        StopLoading();
        m_returnBtnClicked = false;
        m_bOpenFlag = true;
        if (!BuildView())
        {
            closeLayer(); // without a view nothing else could close it, or give the camera back
        }
        return m_bOpenFlag;
    }

    public override void closeLayer()
    {
        DestroyMask();
        ClearOfflineState();
        CloseGuildNotice();
        bool returns = m_returnBtnClicked;
        m_returnBtnClicked = false;
        if (!m_bOpenFlag)
        {
            return;
        }
        m_bOpenFlag = false;
        StopLoading();
        Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_PC_LOOK_STATUS);
        ReleaseView();
        Action? onReturn = onReturnDelegate;
        onReturnDelegate = null;
        if (returns)
        {
            onReturn?.Invoke();
        }
    }

    public override void exitLayer() => ReleaseView();

    public void exit() => closeLayer();

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        if (!IsHeldByReport && !m_loadingOtherPlayer)
        {
            View?.KeyEventProceed(mkeyInput);
        }
        return true;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        View?.playerStatusCapability.updateStatus(Shown);
        WaitForOtherPlayer();
        return true;
    }

    /// <summary>Of more than three lines with text, the first three are kept.</summary>
    public void setPlayerComment(string? msg)
    {
        string comment = msg ?? "";
        if (comment.Split('\n', StringSplitOptions.RemoveEmptyEntries) is { Length: > CommentLines } lines)
        {
            comment = string.Join('\n', lines[..CommentLines]);
        }
        if (IsOwn)
        {
            m_inputPlayerComment = comment;
        }
        View?.playerStatusProfile.setMessage(comment);
    }

    public bool checkUpdateComment() => IsOwn && m_inputPlayerComment != Game.m_myStatus.GetPlayerComment();

    public void recvUpdatePlayerCommentResult(BinaryAdapter body) => View?.recvUpdatePlayerCommentResult(body);

    // The window shows the character as it was at the opening and keeps no selection, so these have nothing to do.

    public void renewCharaModelEquip()
    {
    }

    public void resetAvatarData()
    {
    }

    public void clearBackupSelectEquipIndex()
    {
    }

    public void selectEquipIndexFromBackup()
    {
    }

    private bool BuildView()
    {
        if (IsHeldByReport)
        {
            return false;
        }
        ZQUITools.DestroyGameObject(View);
        View = ZQUITools.OpenPrefab(null, Template.Find(PlayerStatusWindowControl.Path),
            addDepth: Sizes.WindowDepth)?.Get<PlayerStatusWindowControl>();
        if (View is not { } view)
        {
            return false;
        }
        view.initialize(this);
        if (IsEnabledOfflineStatusData)
        {
            ShowOffline(view);
        }
        else
        {
            Show(view, Shown);
        }
        return true;
    }

    private void Show(PlayerStatusWindowControl view, PlayerDataSet status)
    {
        setPotentialList();
        view.playerStatusCapability.setStatus(status);
        view.playerStatusCapability2.setStatus(status);
        EquipListMode = EquipListType.Base;
        view.playerStatusEquipInfo.setFlick(OnFlickLeft, OnFlickRight);
        view.playerStatusProfile.setProfile(status.GetMyPageNickname(), status.GetPlatformViewId(), status.isUserBlocked(), isOffline: false);
        view.playerStatusProfile.setPlayerStatus(status, IsOwn);
        m_inputPlayerComment = status.GetPlayerComment();
        setPlayerComment(m_inputPlayerComment);
        view.setModeProfile(status.GetSexIndex(), status.GetMyPageAvatarImgUrl(), status.isUserBlocked(), isOffline: false);
        view.playerStatusCapability.initialize(enableHelp: true);
        view.playerStatusCapability2.initialize(enableHelp: true);
    }

    private void ReleaseView()
    {
        m_offlinePlatformAccountId = m_offlinePlatformViewId = "";
        ZQUITools.DestroyGameObject(View);
        View = null;
        EquipListMode = EquipListType.Base; // the bag finds worn items through this list's slots, and the others have no ring
    }
}
