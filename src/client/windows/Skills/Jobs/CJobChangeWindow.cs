namespace yxMobile;

/// <summary>
/// Shows the classes that the character can take up, and changes to one: in the field after 15 seconds of sitting still, with a person who does it
/// at once. The list of classes is kept until the server says that it has changed.
/// </summary>
public sealed partial class CJobChangeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_JOB_CHANGE_WINDOW, "JobChangeWindow")
{
    public const int LIST_TYPE_JOB = 0, LIST_TYPE_SKILL = 1;
    public const int MODE_NORMAL = 0, MODE_WAIT = 1, MODE_CONFIRM = 2, MODE_ERROR = 3;
    public const int SUB_MODE_NORMAL = 0, SUB_MODE_WAIT_JOB_CHANGE = 1, SUB_MODE_WAIT_JOB_CHANGE_RESULT = 2, SUB_MODE_WAIT_LIST = 3,
        SUB_MODE_CONFIRM_JOB_CHANGE = 4, SUB_MODE_CONFIRM_SUCCESION_SKILL = 5;

    private const int ErrorEventCamera = 2;

    /// <summary>Milliseconds: to sit still, and to wait for an answer.</summary>
    private const int SittingTime = 15000, NETWORK_TIMEOUT = 30000;

    /// <summary>The person with whom the character changes, or 0.</summary>
    private int m_npcId;

    /// <summary>The list must be asked for again.</summary>
    public bool m_reload = true;

    private bool m_bOpenFlag, m_eventJobChangeMode, m_isJobChanged;

    /// <summary>The window was left by its back button.</summary>
    private bool m_CButtonFlg;
    private int m_listType, m_mode, m_subMode;

    /// <summary>When the present wait began; 0 for none.</summary>
    private long m_waitTimeoutTimer;

    private JobChangeTopWindow? _top;
    private JobChangeWindow? _detail;
    private Dialog_Wait? _wait;
    private ResizableYesOrNoDialog? _question;

    public enum JobChangeCommandResult
    {
        Err_Etc = 0, Ok = 1, Processing = 2, Err_NotEnoughMoney = -3, Err_NotEnoughItem = -4, Err_Busy = -101
    }

    public JobChangeTopWindow? TopWindow => _top.Live() ? _top : null;

    public JobChangeWindow? DetailWindow => _detail.Live() ? _detail : null;

    /// <summary>The character has entered the world.</summary>
    public void cleanup() => closeLayer();

    public override bool isOpenLayer() => m_bOpenFlag;

    /// <param name="param">1 when a person opens it.</param>
    /// <returns>True when the list had to be asked for.</returns>
    public override bool openLayer(int param)
    {
        if (m_bOpenFlag)
        {
            return false;
        }
        m_eventJobChangeMode = param != 0;
        _top = ZQUITools.OpenPrefab(null, Template.Find(JobChangeTopWindow.Path), addDepth: Sizes.WindowDepth)?.Get<JobChangeTopWindow>();
        if (_top is null)
        {
            return false;
        }
        (m_waitTimeoutTimer, m_listType, m_cursorJobListIndex) = (0, LIST_TYPE_JOB, 0);
        SetMode(MODE_NORMAL, SUB_MODE_NORMAL);
        (m_isJobChanged, m_bOpenFlag, m_CButtonFlg) = (false, true, false);
        m_reload |= m_characterId != Game.m_myCharacterId;
        m_characterId = Game.m_myCharacterId;
        _top.OpenWindow(enablePreparingWindow: m_reload);
        if (m_reload)
        {
            requestJobList();
            return true;
        }
        createJobListIndex();
        getCurrentJob()?.m_level = Game.m_myStatus.GetLevel();
        SetJobList();
        return true;
    }

    public override void closeLayer()
    {
        if (!m_bOpenFlag)
        {
            return;
        }
        m_bOpenFlag = false;
        SetMode(MODE_NORMAL, SUB_MODE_NORMAL);
        Game.setSitting(false);
        m_reload |= m_jobList.Count == 0;
        Game.cancelEventCamera(ErrorEventCamera);
        DestroyWindows();
        CloseDialogs();
        m_npcId = 0;
    }

    public override void exitLayer() => closeLayer();

    public override bool isReturnMenu() => m_CButtonFlg && !Game.shortcutMoveFlag;

    public override bool proceed(float oneFrameSpeed)
    {
        if (DetailWindow is { IsClosed: true } detail)
        {
            return TakeResult(detail.Result);
        }
        if (m_bOpenFlag && m_mode == MODE_WAIT)
        {
            ProceedWait();
        }
        return m_bOpenFlag;
    }

    /// <summary>The list of classes grows to its size, to draw the eye.</summary>
    [Spare]
    public void updateAnimScale()
    {
        const float from = 0.8f, seconds = 0.2f;
        if (TopWindow is { } top)
        {
            top.Node.LocalScale = new(from, from, 1);
            ScaleTween.Begin(top.Node, seconds, Vector3.One);
        }
    }

    /// <summary>The character sits until the change.</summary>
    public bool IsWaitingForChangeJob() => m_mode == MODE_WAIT && m_subMode == SUB_MODE_WAIT_JOB_CHANGE;

    public void setJobChangeParameter(int npcId) => m_npcId = npcId;

    /// <summary>The character was hit while it sat.</summary>
    public void failJobChange()
    {
        if (!IsWaitingForChangeJob())
        {
            return;
        }
        Game.setSitting(false);
        Game.addSystemMessage(Texts.JOB_CHANGE_INTERRUPTED, 255, 0, 0, 255);
        closeLayer();
    }

    public void recvJobChangeCommandResult(byte[] bytes, int length)
    {
        var result = (JobChangeCommandResult)new BinaryAdapter(bytes, 0, length).readInt32();
        if (result == JobChangeCommandResult.Processing)
        {
            return;
        }
        m_isJobChanged = result == JobChangeCommandResult.Ok;
        clearWait();
        if (m_subMode != SUB_MODE_WAIT_JOB_CHANGE_RESULT || !m_bOpenFlag)
        {
            return;
        }
        SetMode(MODE_CONFIRM, SUB_MODE_CONFIRM_SUCCESION_SKILL);
        if (m_isJobChanged)
        {
            openJobChangeResultDialog();
        }
        else
        {
            ShowFailure(Texts.JOB_CHANGE_REFUSED);
        }
        m_isJobChanged = false;
        createJobListIndex();
    }

    /// <summary>A class was chosen in the list.</summary>
    public void SelectJob(int selectIndex)
    {
        if ((!Game.isJobChange() && !m_eventJobChangeMode) || GetSelectedJob(selectIndex) is not { } job || DetailWindow is not null)
        {
            return;
        }
        m_cursorJobListIndex = selectIndex;
        _detail = ZQUITools.OpenPrefab(null, Template.Find(JobChangeWindow.Path), addDepth: Sizes.WindowDepth)!.Get<JobChangeWindow>()!;
        bool hasTree = Game.m_enableSkillTree && Game.m_myStatus.isSaModeSkillTree(job.m_id);
        _detail.Open(hasTree ? JobChangeWindow.Mode.JobDescription : JobChangeWindow.Mode.SkillList, job.m_id, job.m_name, job.m_level, job.m_skillRank,
            FormatTextCodeToUICode.ConvertToUICode(job.m_exposition2), isCurrentJob: job.m_id == Game.m_myClass);
        if (!hasTree)
        {
            ShowSkills(job);
        }
        _top?.Node.Active = false;
    }

    /// <param name="toMenu">By the back button, which leads to the menu again.</param>
    public void JobListBackButton(bool toMenu)
    {
        m_CButtonFlg = toMenu;
        closeLayer();
    }

    private void ShowSkills(JobListDataSet job)
    {
        m_listType = LIST_TYPE_SKILL;
        if (m_skillList.TryGetValue(job.m_id, out List<SkillListDataSet>? skills))
        {
            _detail!.SetSkillList(skills);
            SetMode(MODE_NORMAL, SUB_MODE_NORMAL);
            return;
        }
        SetMode(MODE_WAIT, SUB_MODE_WAIT_LIST);
        _detail!.ShowPreparingWindow(true);
        m_skillList.Clear();
        Requests.clientJobSkillListRequest(job.m_id);
    }

    private bool TakeResult(JobChangeWindow.WindowResult result)
    {
        ZQUITools.DestroyGameObject(_detail);
        _detail = null;
        switch (result)
        {
            case JobChangeWindow.WindowResult.ChangeJob:
                BeginChange();
                break;
            case JobChangeWindow.WindowResult.Close:
                JobListBackButton(toMenu: false);
                return false;
            default:
                SetMode(MODE_NORMAL, SUB_MODE_NORMAL);
                m_listType = LIST_TYPE_JOB;
                TopWindow?.Node.Active = true;
                TopWindow?.UpdateCurrentArrowInJobList();
                break;
        }
        return true;
    }

    private void BeginChange()
    {
        m_waitTimeoutTimer = 0;
        ShowWait(Texts.JOB_CHANGE_RUNNING);
        if (m_eventJobChangeMode)
        {
            RequestChange();
        }
        else
        {
            SetMode(MODE_WAIT, SUB_MODE_WAIT_JOB_CHANGE);
            Game.setSitting(true);
        }
        ZQUITools.DestroyGameObject(_top);
        _top = null;
    }

    private void RequestChange()
    {
        SetMode(MODE_WAIT, SUB_MODE_WAIT_JOB_CHANGE_RESULT);
        m_waitTimeoutTimer = 0;
        if (getSelectedJob() is { } job)
        {
            Requests.clientJobChangeCommandNotify(m_npcId, job.m_id);
        }
    }

    private void ProceedWait()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        m_waitTimeoutTimer = m_waitTimeoutTimer == 0 ? now : m_waitTimeoutTimer;
        long waited = now - m_waitTimeoutTimer;
        if (!IsWaitingForChangeJob())
        {
            if (waited > NETWORK_TIMEOUT)
            {
                SetErrorInfoDialog();
            }
        }
        else if (waited <= SittingTime)
        {
            ShowWait(Texts.JOB_CHANGE_STAY.Replace("<TIME>", $"{(SittingTime / 1000) - waited / 1000}"));
        }
        else
        {
            RequestChange();
            Game.setSitting(false);
            ShowWait(Texts.JOB_CHANGE_RUNNING);
        }
    }

    /// <summary>Nothing came, or nothing is in it: the player is told, and the window ends.</summary>
    private void SetErrorInfoDialog()
    {
        clearWait();
        DestroyWindows();
        SetMode(MODE_ERROR, SUB_MODE_NORMAL);
        ShowFailure(Texts.JOB_CHANGE_NO_ANSWER);
    }

    private void clearWait()
    {
        if (m_mode == MODE_WAIT)
        {
            m_waitTimeoutTimer = 0;
            TopWindow?.EnablePreparingWindow(false);
        }
    }

    private void SetMode(int mode, int subMode) => (m_mode, m_subMode) = (mode, subMode);

    private void DestroyWindows()
    {
        ZQUITools.DestroyGameObject(_detail);
        ZQUITools.DestroyGameObject(_top);
        (_detail, _top) = (null, null);
    }
}
