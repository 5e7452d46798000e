using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>
/// The logic of the screen for status points: points wait here until the player decides, are sent in one request, and show once the server has
/// changed the status.
/// </summary>
public sealed partial class StatAllocationControl : BaseFrameBehaviour
{
    /// <summary>One point, in the tenths of the status.</summary>
    public const int PointWorth = 10;

    public const int MODE_EDIT = 0, MODE_POWERUP = 1, MODE_POWERUP2 = 2;

    private const int Attributes = (int)StatusId.SA_BASE_STATUS_MAX;

    /// <summary>Seconds.</summary>
    private const float PowerUpTime = 3;

    /// <summary>The chart goes round in another order than the ids.</summary>
    private static readonly int[] s_corners = [0, 1, 3, 2, 4, 5];

    private readonly AbilityEditData[] m_data = new AbilityEditData[Attributes];
    private readonly List<StatAllocationEditButton> m_editButtonList = [];

    /// <summary>For the new status.</summary>
    private readonly AnswerWait _answer = new();

    /// <summary>The class may spend points.</summary>
    private bool m_saMode;

    /// <summary>Unspent points: as they were read, and less those of the edit.</summary>
    private int m_leftPoint0, m_leftPoint;
    private int m_totalPoint;
    private int m_mode;

    /// <summary>Seconds of the presentation.</summary>
    private float m_timePowerUpEffect;
    private bool m_isTutorial;

    /// <summary>The value that was chosen last: keys go back to it.</summary>
    private StatAllocationEditButton? m_lastSelect;

    /// <summary>What the rows were made from.</summary>
    private (int Class, int Level, int Left, int Spent) _read;

    private StatAllocationTutorial? m_tutorial;

    /// <summary>Closes the screen.</summary>
    public Action? delegateClose { get; set; }

    public int Mode => m_mode;

    private (int Class, int Level, int Left, int Spent) StatusNow
    {
        get
        {
            PlayerDataSet s = Game.m_myStatus;
            return (s.GetClassID(), s.GetLevel(), s.GetLeftStPoint(), s.GetPtSTR() + s.GetPtVIT() + s.GetPtINT() + s.GetPtMND() + s.GetPtAGI() + s.GetPtDEX());
        }
    }

    private bool CanAct => Mode == MODE_EDIT && !m_isTutorial;

    public void SetTutorialControl(StatAllocationTutorial? tutorial) => m_tutorial = tutorial;

    public void InitUI()
    {
        m_saMode = Game.m_myStatus.isSaModeStatus(Game.m_myStatus.GetClassID());
        CreateRows();
        ReadStatus();
        m_isTutorial = m_saMode && m_tutorial is not null;
    }

    /// <summary>For developers: a screen that needs no server.</summary>
    [Spare]
    public void InitUIDev(bool saMode)
    {
        const int pointsForLevel = 5, anyValue = 150;
        m_saMode = saMode;
        m_isTutorial = m_tutorial is not null;
        m_leftPoint0 = m_leftPoint = m_totalPoint = pointsForLevel * GameDataSet.CharacterLevelDefineMax;
        CreateRows();
        Array.ForEach(m_data, static row => row.m_point = anyValue);
        m_radarChart.SetMaxPoint(m_totalPoint);
        _read = StatusNow;
    }

    /// <summary>No dialog lies over the screen.</summary>
    public override bool CheckFocus() => m_dialogWindow?.Node.Active != true && m_commonHelpWindowControl is not { IsOpen: true };

    /// <returns>The total of the points in this edit.</returns>
    public int GetTotoalAllocatingPoint()
    {
        int sum = 0;
        foreach (AbilityEditData row in m_data)
        {
            sum += row.m_add_edit;
        }
        return sum;
    }

    public void Close() => delegateClose?.Invoke();

    public void SetFocusSTR() => ZQUIKeyNavigation.SetFocus(ButtonOf(StatusId.STR));

    /// <summary>Only vitality can be chosen then.</summary>
    public void SetFocusVIT()
    {
        StatAllocationEditButton vitality = ButtonOf(StatusId.VIT);
        m_editButtonList.ForEach(button => button.SetColliderEnabled(button == vitality));
        ZQUIKeyNavigation.SetFocus(vitality);
    }

    /// <summary>In the lesson's step about vitality: the select key adds a point.</summary>
    public void SetFocusPlus()
    {
        StatAllocationEditButton vitality = ButtonOf(StatusId.VIT);
        vitality.Node.Get<FocusScope>()!.First = vitality.m_btnPlus.Node;
    }

    /// <summary>Call once everything is attached.</summary>
    internal void Open()
    {
        RaiseLayers();
        m_subCurrent.InitInfoAbility(m_data);
        ShowTexts();
        m_radarChart.m_objBasePoint = m_subCurrent.m_objBaseRadarChart;
        m_objMagicSquqre.LocalPosition = m_subCurrent.m_objBaseRadarChart.LocalPosition;
        ShowChart();
        RefillButtons();
        ShowEditStatusAll(showName: false, showValue: false);
        m_subCurrent.ShowJob(Game.m_myStatus.GetClassID(), Game.m_myStatus.GetLevel());
        EnableButtons(submit: false);
        m_effectPowerup.Follow(m_subCurrent.m_objBaseRadarChart, m_charaView.Node);
        if (!m_saMode)
        {
            OpenDialog(_ => Close(), Texts.STATPOINTS_NOT_NOW, Texts.STATPOINTS_OK);
        }
        else if (m_isTutorial)
        {
            m_tutorial!.StartTutorial(this);
        }
        else
        {
            Run(Later());
        }

        System.Collections.IEnumerator Later()
        {
            yield return Wait.Seconds(0.01f);
            SetFocusSTR();
        }
    }

    protected override void Destroyed() => _answer.End();

    protected override void Frame()
    {
        if (Mode == MODE_EDIT)
        {
            FollowStatus();
        }
        else
        {
            FollowPowerUp();
        }
        m_subCurrent.UpdateInfoAbility(m_data);
    }

    /// <summary>The character may rise, or change its class, while it is edited; or a late answer shows that the points are spent.</summary>
    private void FollowStatus()
    {
        if (_read == StatusNow)
        {
            return;
        }
        (int job, _, _, int spent) = _read;
        int pending = GetTotoalAllocatingPoint();
        m_saMode = Game.m_myStatus.isSaModeStatus(Game.m_myStatus.GetClassID());
        ReadStatus();
        if (job == _read.Class && spent == _read.Spent && pending <= m_leftPoint0)
        {
            m_leftPoint -= pending;
        }
        else
        {
            Array.ForEach(m_data, static row => row.m_add_edit = 0);
            m_effectPowerup.StopEffect44Soft();
        }
        if (m_isTutorial && m_tutorial!.Step < StatAllocationTutorial.STEP_71 && (m_leftPoint0 == 0 || GetTotoalAllocatingPoint() < pending))
        {
            EndLesson(); // there is nothing to confirm, and it would wait for that
        }
        ShowChart();
        m_editButtonList.ForEach(ShowValues);
        ShowTexts();
        m_subCurrent.ShowJob(_read.Class, _read.Level);
        EnableButtons(submit: m_leftPoint < m_leftPoint0);
    }

    private void FollowPowerUp()
    {
        if (Mode == MODE_POWERUP && StatusNow.Spent != _read.Spent) // the unspent ones may be as many as before: a level brings some
        {
            _answer.End();
            (m_mode, m_timePowerUpEffect) = (MODE_POWERUP2, 0);
        }
        else if (Mode == MODE_POWERUP2 && (m_timePowerUpEffect += FrameTime.Delta) > PowerUpTime)
        {
            ShowNewStatus();
        }
    }

    private void ShowNewStatus()
    {
        ReadStatus();
        Array.ForEach(m_data, static row => row.m_add_edit = 0);
        ShowInfoAbility(flag: true, animation: true);
        ShowChart();
        RefillButtons();
        ShowTexts();
        EnableButtons(submit: false);
        m_mode = MODE_EDIT;
        if (m_tutorial is { Step: StatAllocationTutorial.STEP_71 } lesson)
        {
            lesson.Done(StatAllocationTutorial.STEP_71);
        }
        FocusLastSelect();
    }

    /// <summary>The server has refused, or stays silent: the points wait for another try. A lesson ends, for it waits for the new values.</summary>
    private void EditAgain()
    {
        _answer.End();
        m_mode = MODE_EDIT;
        EndLesson();
        EnableButtons(submit: GetTotoalAllocatingPoint() > 0);
        OpenDialog(_ => FocusLastSelect(), Texts.STATPOINTS_FAILED, Texts.STATPOINTS_OK);
    }

    private void EndLesson()
    {
        if (m_isTutorial)
        {
            m_isTutorial = false;
            m_editButtonList.ForEach(static button => button.SetColliderEnabled(true));
            m_tutorial!.Stop();
        }
    }

    private void CreateRows()
    {
        for (int i = 0; i < m_data.Length; i++)
        {
            m_data[i] = new() { m_statusId = i, m_nodeId = s_corners[i] };
        }
    }

    private void ReadStatus()
    {
        _read = StatusNow;
        if (m_saMode)
        {
            UpdateStatusData();
        }
        else
        {
            UpdateStatusDataNotSAMode();
        }
    }

    private void UpdateStatusData()
    {
        PlayerDataSet s = Game.m_myStatus;
        m_leftPoint0 = m_leftPoint = s.GetLeftStPoint();
        m_totalPoint = s.GetTotalStPoint();
        Fill(StatusId.STR, s.GetStrPoint(), s.GetPtBaseSTR(), s.GetPtSTR(), s.GetPtBetterSTR());
        Fill(StatusId.VIT, s.GetVitPoint(), s.GetPtBaseVIT(), s.GetPtVIT(), s.GetPtBetterVIT());
        Fill(StatusId.INT, s.GetIntPoint(), s.GetPtBaseINT(), s.GetPtINT(), s.GetPtBetterINT());
        Fill(StatusId.MND, s.GetMndPoint(), s.GetPtBaseMND(), s.GetPtMND(), s.GetPtBetterMND());
        Fill(StatusId.AGI, s.GetAgiPoint(), s.GetPtBaseAGI(), s.GetPtAGI(), s.GetPtBetterAGI());
        Fill(StatusId.DEX, s.GetDexPoint(), s.GetPtBaseDEX(), s.GetPtDEX(), s.GetPtBetterDEX());
    }

    private void UpdateStatusDataNotSAMode()
    {
        PlayerDataSet s = Game.m_myStatus;
        m_leftPoint0 = m_leftPoint = 0;
        m_totalPoint = s.GetTotalStPoint();
        int[] points = [s.GetStrPoint(), s.GetVitPoint(), s.GetIntPoint(), s.GetMndPoint(), s.GetAgiPoint(), s.GetDexPoint()];
        foreach ((int id, int point) in points.Index())
        {
            Fill((StatusId)id, point, point, 0, 0);
        }
    }

    private void Fill(StatusId id, int point, int start, int allocated, int better)
    {
        AbilityEditData row = m_data[(int)id];
        (row.m_point, row.m_allocated, row.m_better) = (point, allocated, better);
    }
}
