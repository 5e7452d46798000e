namespace yxMobile;

/// <summary>Everything about one character: the own one, or another player's. It is open, without a view, while that one's values are fetched.</summary>
public sealed partial class CPlayerStatusWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ST_WINDOW, "PlayerStatusWindow")
{
    /// <summary>Only the platform's ids of the player are known.</summary>
    public const int OPEN_LAYER_PARAM_OFFLINE_PLATFORM_VIEW = -2;

    private const int CommentLines = 3;

    private Step _step;

    /// <summary>The window is set up for the own character. It outlasts the closing, and <see cref="GameDataSet.m_StatusShow"/> goes on following.</summary>
    private bool _isOwn;

    /// <summary>
    /// Closed -> Loading: another player's values are asked for -> Shown, or Closed when there are none.
    /// Closed -> Shown: for the own ones, and when nothing can be had.
    /// Shown -> Left by the back button, else -> Closed. Both count as closed.
    /// </summary>
    private enum Step
    {
        Closed, Left, Loading, Shown
    }

    /// <summary>Null while it is closed, and while it waits for another player's values.</summary>
    public PlayerStatusWindowControl? View
    {
        get => field.Live() ? field : null;
        private set;
    }

    /// <summary>The own comment as it is being edited.</summary>
    public string m_inputPlayerComment { get; private set; } = "";

    private PlayerDataSet Shown => _isOwn ? Game.m_myStatus : Game.m_StatusShow;

    /// <summary>The player has a page on the portal.</summary>
    [Spare]
    public static bool isDispProfile() =>
        (BootOption.isAppPlatformTypeZQ() && Game.m_StatusShow.isAppPlatformTypeZQ()) || BootOption.isAppPlatformTypeCONNECT();

    /// <summary>Sets the window up for the own character or for another player.</summary>
    public void cleanup(bool bMyStatus)
    {
        _isOwn = bMyStatus;
        _nextOffline = null; // of an opening that was refused
        if (bMyStatus)
        {
            Game.m_StatusShow.Clear();
            ShowOwnStatus(Game);
            closeLayer();
        }
    }

    public override bool isOpenLayer() => _step is Step.Loading or Step.Shown;

    /// <summary>The own status leads to the menu however it is closed, unless another window has opened it.</summary>
    public override bool isReturnMenu() => Game.HasWayBack ? _step == Step.Left : _isOwn;

    /// <param name="param">0 for the own character, another player's character id, or the constant.</param>
    public override bool openLayer(int param)
    {
        if (param is > 0 or OPEN_LAYER_PARAM_OFFLINE_PLATFORM_VIEW)
        {
            OpenOtherPlayer(param);
            return true;
        }
        if (isOpenLayer())
        {
            return false;
        }
        ShowValues();
        return isOpenLayer();
    }

    public override void closeLayer()
    {
        EndLoading();
        CloseGuildNotice();
        _offline = null;
        if (!isOpenLayer())
        {
            return;
        }
        _step = Step.Closed;
        Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_PC_LOOK_STATUS);
        ReleaseView();
    }

    /// <summary>By the back button: to where the player came from.</summary>
    public void Leave()
    {
        closeLayer();
        _step = Step.Left;
    }

    public override void exitLayer() => ReleaseView();

    public void exit() => closeLayer();

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        if (!_report.IsAtWork && _step == Step.Shown)
        {
            View?.KeyEventProceed(mkeyInput);
        }
        return true;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        View?.playerStatusCapability.updateStatus(Shown);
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
        if (_isOwn)
        {
            m_inputPlayerComment = comment;
        }
        View?.playerStatusProfile.setMessage(comment);
    }

    /// <summary>An empty line at the end, which Enter leaves, is no change.</summary>
    public bool checkUpdateComment() => _isOwn && m_inputPlayerComment.TrimEnd() != Game.m_myStatus.GetPlayerComment().TrimEnd();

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

    /// <summary>For the values that are in hand.</summary>
    private void ShowValues()
    {
        EndLoading();
        _step = Step.Shown;
        if (!BuildView())
        {
            closeLayer(); // without a view nothing else could close it, or give the camera back
        }
    }

    private bool BuildView()
    {
        if (_report.IsAtWork)
        {
            TellFailure(Texts.REPORT_AT_WORK, RefusalWidth, InfoTop);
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
        if (_offline is { } player)
        {
            ShowOffline(view, player);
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
        view.playerStatusProfile.setPlayerStatus(status, _isOwn);
        m_inputPlayerComment = status.GetPlayerComment();
        setPlayerComment(m_inputPlayerComment);
        ShowProfile(view, status);
        view.playerStatusCapability.initialize(enableHelp: true);
        view.playerStatusCapability2.initialize(enableHelp: true);
    }

    /// <summary>Of a player who is blocked, only that.</summary>
    private static void ShowProfile(PlayerStatusWindowControl view, PlayerDataSet status)
    {
        view.playerStatusProfile.setProfile(status.GetMyPageNickname(), status.GetPlatformViewId(), status.isUserBlocked(), isOffline: false);
        view.setModeProfile(status.GetSexIndex(), status.GetMyPageAvatarImgUrl(), status.isUserBlocked(), isOffline: false);
    }

    private void ReleaseView()
    {
        ZQUITools.DestroyGameObject(View);
        View = null;
        EquipListMode = EquipListType.Base; // the bag finds worn items through this list's slots, and the others have no ring
    }
}
