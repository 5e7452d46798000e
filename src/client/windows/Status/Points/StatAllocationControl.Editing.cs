/*
 * Runs the edit phase of the status point screen: a value is chosen by click or by key focus,
 * single points then move between the pool and that value's row, or a recommendation replaces the
 * whole edit. Nothing is sent from here; pending points stay in m_add_edit of the rows in m_data,
 * which are indexed by status id. After each change m_leftPoint plus the sum of m_add_edit equals
 * m_leftPoint0, and the chart, texts and buttons are refreshed from these numbers. While a lesson
 * runs, its current step decides which input counts.
 */
namespace yxMobile;

/// <summary>Choosing a value, and adding and taking back points.</summary>
public sealed partial class StatAllocationControl
{
    private const int EnoughForLesson = 6, FirstAction = 3;

    /// <param name="forceEdit">Keys have come to it: it is chosen, also when it was before.</param>
    public void OnClickStatus(StatAllocationEditButton from, bool forceEdit)
    {
        if (Mode != MODE_EDIT)
        {
            return;
        }
        // Remembered before the lesson can turn the click away, because FocusLastSelect returns
        // the keys to this button later.
        m_lastSelect = from;
        if (m_isTutorial)
        {
            if (m_tutorial!.Step != StatAllocationTutorial.STEP_20)
            {
                return;
            }
            m_tutorial.Done(StatAllocationTutorial.STEP_20);
        }
        // Must be read before the next line, which takes every button out of edit mode; afterwards
        // a second click on the chosen value could not be told from a first one.
        bool chooses = forceEdit || !from.IsEditMode();
        m_editButtonList.ForEach(static button => button.ExitEditMode());
        if (chooses)
        {
            if (!m_subCurrent.IsOpenInfoAbility())
            {
                m_subCurrent.ShowInfoAbility(flag: true, animation: true, force: false);
            }
            from.EnterEditMode();
            ShowEditStatusAll(showName: true, showValue: true);
        }
        else if (!m_subCurrent.IsOpenInfoAbility())
        {
            // With the side panel closed and no value chosen, names and values are hidden again;
            // with it open they stay.
            ShowEditStatusAll(showName: false, showValue: false);
        }
        // -1 stands for no chosen value, since real ids start at 0.
        m_subCurrent.SetEditingStatus(chooses ? from.GetStatusId() : -1);
        Sounds.PlaySE(chooses ? PlaySE_ID.StatAllocationEnterEdit : PlaySE_ID.StatAllocationExitEdit);
    }

    public void OnFocusNavigate(StatAllocationEditButton button, bool isFocus)
    {
        if (isFocus && !(m_isTutorial && m_tutorial!.Step == StatAllocationTutorial.STEP_20)) // there the player is to choose it
        {
            // Forced, so that keys returning to a value already chosen keep it chosen instead of
            // toggling it off as a second click does.
            OnClickStatus(button, forceEdit: true);
        }
    }

    public void OnClickStatus_Plus(StatAllocationEditButton button)
    {
        if (Mode == MODE_EDIT)
        {
            AddStPoint(1, button);
        }
    }

    /// <summary>The lesson lets no point be taken back.</summary>
    public void OnClickStatus_Minus(StatAllocationEditButton button)
    {
        if (CanAct)
        {
            AddStPoint(-1, button);
        }
    }

    /// <param name="point">1, or -1 to take one back.</param>
    public void AddStPoint(int point, StatAllocationEditButton from)
    {
        StatAllocationTutorial? lesson = m_isTutorial ? m_tutorial : null;
        if (lesson is not null && lesson.Step != StatAllocationTutorial.STEP_30)
        {
            return;
        }
        if (lesson is not null && m_leftPoint == 0)
        {
            lesson.Done(StatAllocationTutorial.STEP_30);
        }
        AbilityEditData row = m_data[from.GetStatusId()];
        // Adding needs a point in the pool and taking back needs a pending one in this row,
        // otherwise the change is 0. With 3 left, +1 gives 2 left and one more pending; -1 on a
        // row with nothing pending does nothing, so points the server already holds can't be taken
        // back.
        int change = point >= 1 && m_leftPoint >= 1 ? 1 : point < 0 && row.m_add_edit > 0 ? -1 : 0;
        row.m_add_edit += change;
        m_leftPoint -= change;
        // The edit can be submitted only while something is pending, that is, while fewer points
        // are left than were read.
        EnableButtons(submit: m_leftPoint < m_leftPoint0);
        m_radarChart.SetPoint(row.m_nodeId, row.m_add_edit);
        m_radarChart.UpdateRadarChart();
        from.SetValue01(row.getDispBase(), row.getDispAdd());
        if (change > 0)
        {
            // The character's actions follow the status ids from 3 on: id 0 plays action 3, id 5
            // plays action 8.
            m_charaView.StartExtraAction(row.m_statusId + FirstAction);
            m_effectPowerup.PlayEffect44();
            m_effectPowerup.PlayEffect45();
        }
        if (change != 0)
        {
            Sounds.PlaySE(PlaySE_ID.StatAllocationPointEdit);
        }
        // The last pending point has been taken back, so the glow that the first one started ends.
        if (m_leftPoint0 == m_leftPoint)
        {
            m_effectPowerup.StopEffect44Soft();
        }
        ShowTexts();
        if (lesson is not null && (row.m_add_edit >= EnoughForLesson || m_leftPoint == 0)) // with none left, nothing answers to "press +"
        {
            lesson.Done(StatAllocationTutorial.STEP_30);
        }
    }

    /// <summary>Spreads the unspent points as the server's weights want it. Points of the edit are replaced.</summary>
    /// <returns>How many were given out.</returns>
    public int SetOsusumePoint()
    {
        int level = Game.m_myStatus.GetLevel(), most = GameDataSet.CharacterLevelDefineMax;
        foreach (AbilityEditData row in m_data)
        {
            // Scales the weight by level and rounds to the nearest whole point; adding half the
            // divisor first does the rounding. If the maximum level were 100, level 30 and weight
            // 55 would give (50 + 1650) / 100 = 17, for 16.5.
            row.m_better_level = (most / 2 + level * row.m_better) / most;
            row.m_better_edit = 0;
            // Negative when the row already holds more than its target; SpreadPoints passes over
            // such rows.
            row.m_better_differences = row.m_better_level - row.m_allocated;
        }
        // Spreads the whole pool as it was read, not just m_leftPoint, because the points pending
        // now are about to be replaced.
        int given = SpreadPoints(m_leftPoint0);
        if (given == 0)
        {
            return 0;
        }
        if (m_leftPoint0 < given)
        {
            Log.Error($"error: osusume: level={level} totalBetter={given} m_leftPoint0={m_leftPoint0}");
            return 0;
        }
        // Copied only after the checks above, so a return of 0 leaves the player's own edit as it
        // was.
        Array.ForEach(m_data, static row => row.m_add_edit = row.m_better_edit);
        m_leftPoint = m_leftPoint0 - given;
        return given;
    }

    public void OsusumePoint()
    {
        if (SetOsusumePoint() <= 0)
        {
            return;
        }
        ShowChart();
        RefillButtons();
        // Entering edit mode shows a button's name and values, and leaving it does not hide them,
        // so the pair ends with each button unchosen but readable.
        m_editButtonList.ForEach(static button =>
        {
            button.EnterEditMode();
            button.ExitEditMode();
        });
        m_subCurrent.SetEditingStatus(-1);
        EnableButtons(submit: true);
        ShowInfoAbility(flag: true, animation: true);
        m_effectPowerup.PlayEffect44();
        m_effectPowerup.PlayEffect45();
        Sounds.PlaySE(PlaySE_ID.StatAllocationPointEdit);
        ShowTexts();
    }

    /// <summary>One point for each value that still lacks some, round after round.</summary>
    private int SpreadPoints(int points)
    {
        int given = 0;
        // Ends when the points run out or a whole round finds no row in need. With 4 points and
        // needs of 3, 1, 0 and 2, the first round gives 1, 1, 0, 1 and the second gives the last
        // point to the first row: 2, 1, 0, 1.
        for (bool gave = true; gave && given < points;)
        {
            gave = false;
            foreach (AbilityEditData row in m_data)
            {
                if (row.m_better_differences > 0 && given < points)
                {
                    row.m_better_differences--;
                    row.m_better_edit++;
                    given++;
                    gave = true;
                }
            }
        }
        return given;
    }

    /// <summary>
    /// The constructor adds a button for each of the six ids before it first calls this, so those
    /// are found.
    /// </summary>
    private StatAllocationEditButton ButtonOf(PlayerDataSet.StatusId id) => m_editButtonList.Find(button => button.GetStatusId() == (int)id)!;

    private void FocusLastSelect() => ZQUIKeyNavigation.SetFocus(m_lastSelect);

    /// <summary>While a value is chosen all names and values show.</summary>
    private void ShowEditStatusAll(bool showName, bool showValue)
    {
        bool isEdited = m_editButtonList.Exists(static button => button.IsEditMode());
        m_editButtonList.ForEach(button => button.ShowStatus(showName || isEdited, showValue || isEdited));
    }

    private void ShowInfoAbility(bool flag, bool animation)
    {
        m_subCurrent.ShowInfoAbility(flag, animation, force: false);
        ShowEditStatusAll(flag, flag);
    }

    private void ShowChart()
    {
        foreach (AbilityEditData row in m_data)
        {
            m_radarChart.SetBasePoint(row.m_nodeId, row.m_point, row.m_allocated);
            m_radarChart.SetPoint(row.m_nodeId, row.m_add_edit);
        }
        // Scale and points are all set before the one redraw below.
        m_radarChart.SetMaxPoint(m_totalPoint);
        m_radarChart.UpdateRadarChart();
    }

    /// <summary>
    /// Also drops the choice; FollowStatus calls ShowValues alone so that a status change does not
    /// interrupt the player.
    /// </summary>
    private void RefillButtons()
    {
        foreach (StatAllocationEditButton button in m_editButtonList)
        {
            ShowValues(button);
            button.ExitEditMode();
        }
    }

    private void ShowValues(StatAllocationEditButton button)
    {
        AbilityEditData row = m_data[button.GetStatusId()];
        button.SetValue01(row.getDispBase(), row.getDispAdd());
        button.SetValue2(row.getDispAllocated());
    }

    private void ShowTexts() => m_subCurrent.ShowTexts(
        m_isTutorial || m_leftPoint0 < 1 ? "" : (m_leftPoint == m_leftPoint0 ? Texts.STATPOINTS_CHOOSE : Texts.STATPOINTS_CONFIRM_HINT), m_leftPoint);

    /// <summary>A recommendation needs points, whatever else holds.</summary>
    private void EnableButtons(bool submit)
    {
        m_subCurrent.m_btnSubmit.IsEnabled = submit;
        // Reads m_leftPoint, so callers must update that first.
        m_subCurrent.m_btnOsusume.IsEnabled = m_leftPoint > 0;
    }
}
