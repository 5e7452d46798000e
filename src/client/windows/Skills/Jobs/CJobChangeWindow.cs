namespace yxMobile;

/// <summary>
/// Shows the classes that the character can take up, and changes to one: in the field after 15 seconds of sitting still, with a person who does it
/// at once. The list of classes is kept until the server says that it has changed.
/// </summary>
public sealed partial class CJobChangeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_JOB_CHANGE_WINDOW, "JobChangeWindow")
{
    /// <summary>Milliseconds.</summary>
    private const int SittingTime = 15000;

    /// <summary>For the classes, the skills of one, or the change.</summary>
    private readonly AnswerWait _answer = new();

    private Step _step;

    /// <summary>The person with whom the character changes, or 0.</summary>
    private int m_npcId;

    /// <summary>A person has opened it: no sitting, and everywhere.</summary>
    private bool m_eventJobChangeMode;

    /// <summary>The list is out of date: the next opening asks for it.</summary>
    private bool m_reload = true;

    /// <summary>Milliseconds of the client's clock.</summary>
    private long _sittingEnd;

    /// <summary>Seconds, as the notice says.</summary>
    private long _shownSeconds;

    private JobChangeTopWindow? _top;
    private JobChangeWindow? _detail;
    private Dialog_Wait? _wait;
    private ResizableConfirmDialog? _failure;
    private ResizableYesOrNoDialog? _question;

    public enum JobChangeCommandResult
    {
        Err_Etc = 0, Ok = 1, Processing = 2, Err_NotEnoughMoney = -3, Err_NotEnoughItem = -4, Err_Busy = -101
    }

    /// <summary>
    /// Closed -> AskingJobs, or Choosing at once when the list is known -> AskingSkills and back, for a class that is looked at
    /// -> Sitting, when nobody changes the class -> Changing: the server is asked -> Told.
    /// A missing answer and an empty list lead to Told as well, a hit while sitting to Closed, the back button of the classes to Left.
    /// </summary>
    private enum Step
    {
        /// <summary>Also after the close button, and before the first opening.</summary>
        Closed,

        /// <summary>Closed by the back button.</summary>
        Left,
        AskingJobs, Choosing, AskingSkills, Sitting, Changing,

        /// <summary>The result or a failure shows, without the views.</summary>
        Told
    }

    public JobChangeTopWindow? TopWindow => _top.Live() ? _top : null;

    public JobChangeWindow? DetailWindow => _detail.Live() ? _detail : null;

    /// <summary>The character has entered the world.</summary>
    public void cleanup() => closeLayer();

    public void setReload(bool reload) => m_reload = reload;

    public override bool isOpenLayer() => _step > Step.Left;

    /// <param name="param">1 when a person opens it.</param>
    public override bool openLayer(int param)
    {
        if (isOpenLayer())
        {
            return false;
        }
        m_eventJobChangeMode = param != 0;
        _top = ZQUITools.OpenPrefab(null, Template.Find(JobChangeTopWindow.Path), addDepth: Sizes.WindowDepth)?.Get<JobChangeTopWindow>();
        if (_top is null)
        {
            return false;
        }
        m_cursorJobListIndex = 0;
        m_reload |= m_characterId != Game.m_myCharacterId;
        m_characterId = Game.m_myCharacterId;
        _top.EnablePreparingWindow(m_reload);
        if (m_reload)
        {
            requestJobList();
            return true;
        }
        _step = Step.Choosing;
        createJobListIndex();
        getCurrentJob()?.m_level = Game.m_myStatus.GetLevel();
        SetJobList();
        return true;
    }

    public override void closeLayer()
    {
        if (!isOpenLayer())
        {
            return;
        }
        _step = Step.Closed;
        _answer.End();
        Game.setSitting(false);
        m_reload |= m_jobList.Count == 0;
        Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NPC_TALK);
        DestroyWindows();
        CloseDialogs();
        m_npcId = 0;
    }

    public override void exitLayer() => closeLayer();

    public override bool isReturnMenu() => _step == Step.Left && !Game.shortcutMoveFlag;

    public override bool proceed(float oneFrameSpeed)
    {
        if (DetailWindow is { IsClosed: true } detail)
        {
            TakeResult(detail.Result);
        }
        else if (IsWaitingForChangeJob())
        {
            ProceedSitting();
        }
        return isOpenLayer();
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
    public bool IsWaitingForChangeJob() => _step == Step.Sitting;

    public void setJobChangeParameter(int npcId) => m_npcId = npcId;

    /// <summary>The character was hit while it sat.</summary>
    public void failJobChange()
    {
        if (IsWaitingForChangeJob())
        {
            Game.addSystemMessage(Texts.JOB_CHANGE_INTERRUPTED, 255, 0, 0, 255);
            closeLayer();
        }
    }

    public void recvJobChangeCommandResult(byte[] bytes, int length)
    {
        var result = (JobChangeCommandResult)new BinaryAdapter(bytes, 0, length).readInt32();
        if (_step != Step.Changing)
        {
            return;
        }
        if (result == JobChangeCommandResult.Processing)
        {
            _answer.Extend();
            return;
        }
        _answer.End();
        _step = Step.Told;
        if (result == JobChangeCommandResult.Ok)
        {
            openJobChangeResultDialog();
        }
        else
        {
            ShowFailure(Texts.JOB_CHANGE_REFUSED);
        }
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
        closeLayer();
        _step = toMenu ? Step.Left : Step.Closed;
    }

    private void ShowSkills(JobListDataSet job)
    {
        if (m_skillList.TryGetValue(job.m_id, out List<SkillListDataSet>? skills))
        {
            _detail!.SetSkillList(skills);
            return;
        }
        _detail!.ShowPreparingWindow(true);
        m_skillList.Clear();
        _step = Step.AskingSkills;
        Requests.clientJobSkillListRequest(job.m_id);
        _answer.Begin(SetErrorInfoDialog);
    }

    private void TakeResult(JobChangeWindow.WindowResult result)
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
                break;
            default:
                _answer.End();
                _step = Step.Choosing;
                TopWindow?.Node.Active = true;
                TopWindow?.UpdateCurrentArrowInJobList();
                break;
        }
    }

    private void BeginChange()
    {
        ZQUITools.DestroyGameObject(_top);
        _top = null;
        if (m_eventJobChangeMode)
        {
            RequestChange();
            return;
        }
        _step = Step.Sitting;
        (_sittingEnd, _shownSeconds) = (JavaSystem.currentTimeMillisStatic() + SittingTime, -1);
        Game.setSitting(true);
        ProceedSitting();
    }

    private void ProceedSitting()
    {
        long left = _sittingEnd - JavaSystem.currentTimeMillisStatic(), seconds = (left + 999) / 1000;
        if (left < 0)
        {
            Game.setSitting(false);
            RequestChange();
        }
        else if (seconds != _shownSeconds)
        {
            _shownSeconds = seconds;
            ShowWait(Texts.JOB_CHANGE_STAY.Replace("<TIME>", $"{seconds}"));
        }
    }

    private void RequestChange()
    {
        _step = Step.Changing;
        ShowWait(Texts.JOB_CHANGE_RUNNING);
        if (getSelectedJob() is { } job)
        {
            Requests.clientJobChangeCommandNotify(m_npcId, job.m_id);
        }
        _answer.Begin(SetErrorInfoDialog);
    }

    /// <summary>Nothing came, or nothing is in it: the player is told, and the window ends.</summary>
    private void SetErrorInfoDialog()
    {
        string text = _step == Step.Changing ? Texts.ROADMAP_NO_ANSWER : Texts.JOB_CHANGE_NO_ANSWER;
        _answer.End();
        _step = Step.Told;
        DestroyWindows();
        ShowFailure(text);
    }

    private void DestroyWindows()
    {
        ZQUITools.DestroyGameObject(_detail);
        ZQUITools.DestroyGameObject(_top);
        (_detail, _top) = (null, null);
    }
}
