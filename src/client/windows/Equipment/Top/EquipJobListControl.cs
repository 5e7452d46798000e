/*
 * Lets the player step through the classes that the character has a job bit for. EquipTopControl
 * calls initialize, which builds the list and shows the present class. An arrow leads through Step
 * to ChangeRootIconData, which updates the icon, then the slots, then the status. The selection
 * lives in the icon, and the top control reads it back through getSelectJob.
 */
namespace yxMobile;

/// <summary>Shows one of the character's classes at a time; two arrows step through them.</summary>
public sealed class EquipJobListControl
{
    /// <summary>By class.</summary>
    private static readonly string[] JOB_ICON_SPRITE_NAME_TBL =
    [
        "ICO_CMN_ARMORJOB_FIGHTER", "ICO_CMN_ARMORJOB_WIZARD", "ICO_CMN_ARMORJOB_CLERIC", "ICO_CMN_ARMORJOB_ASSASSIN", "ICO_CMN_ARMORJOB_THIEF",
        "ICO_CMN_ARMORJOB_GUARDIAN", "ICO_CMN_ARMORJOB_ASSASSIN", "ICO_CMN_ARMORJOB_BISHOP", "ICO_CMN_ARMORJOB_WARLOCK", "ICO_CMN_ARMORJOB_MAGICKNIGHT",
        "ICO_CMN_ARMORJOB_MONK", "ICO_CMN_ARMORJOB_DRBUSTER", "ICO_CMN_ARMORJOB_DRLANCER", "ICO_CMN_ARMORJOB_DRSABER", "ICO_CMN_ARMORJOB_SAMURAI",
        "ICO_CMN_ARMORJOB_NINJA",
    ];

    /// <summary>
    /// The top control is reached through the window at the time of use, since its constructor
    /// takes this object and so runs later.
    /// </summary>
    private readonly EquipWindowControlBase m_equipControlBase;
    private readonly EquipJobIcon m_rootJobIcon;
    private readonly Flow _row;
    private readonly List<Button> _arrows = [];
    private List<JobData>? m_jobDataList;

    public EquipJobListControl(Flow parent, EquipWindowControlBase window)
    {
        m_equipControlBase = window;
        _row = parent.Row("Jobs", Sizes.Small).High(Sizes.TouchLeast);
        AddArrow("JobLeft", "glyph_chevron-left", OnCursorLeft);
        m_rootJobIcon = new(_row);
        AddArrow("JobRight", "glyph_chevron-right", OnCursorRight);
    }

    /// <summary>While an item is chosen, the class stays.</summary>
    public bool isTouchEnable
    {
        set => _arrows.ForEach(arrow => arrow.IsEnabled = value);
    }

    /// <summary>
    /// Falls back to the present class while the icon has none.
    /// </summary>
    public int getSelectJob() => m_rootJobIcon.JobId >= 0 ? m_rootJobIcon.JobId : Game.m_myStatus.GetClassID();

    /// <summary>The list is made once; it begins with the present class.</summary>
    public void initialize()
    {
        if (m_jobDataList is not null)
        {
            return;
        }

        PlayerDataSet me = Game.m_myStatus;
        // Ids are kept in rising order, so a position is not an id: classes 0, 3 and 7 get
        // positions 0, 1 and 2.
        m_jobDataList = [.. Enumerable.Range(0, GameDataSet.CLASS_MAX).Where(me.hasJobBit).Select(id =>
            new JobData(id, GameDataSet.getClassName(id, bFullName: true), me.GetJobLevel(id)))];
        // If the present class is not in the list, this passes -1 and nothing is shown.
        ChangeRootIconData(m_jobDataList.FindIndex(job => job.m_jobId == me.GetClassID()));
    }

    public void OnCursorLeft() => Step(-1);

    public void OnCursorRight() => Step(1);

    private void AddArrow(string name, string icon, Action step)
    {
        Button arrow = _row.IconButton(name, icon, size: Sizes.SmallButton);
        arrow.Node.Add(new PressButton { m_action = step });
        _arrows.Add(arrow);
    }

    private void Step(int by)
    {
        // Steps only while the window has focus, the slot page is shown and the list of clothes
        // sets is closed.
        if (!m_equipControlBase.CheckFocus() || m_equipControlBase.m_equipTopControl is not { isDressupSlotListOpen: false, disp: true })
        {
            return;
        }

        Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cursor);
        if (m_jobDataList is { Count: > 0 and var count })
        {
            // Adding count keeps the remainder from going negative: with 3 classes, left from 0
            // gives (0 - 1 + 3) % 3 = 2, and right from 2 gives 0.
            ChangeRootIconData((m_rootJobIcon.Index + by + count) % count);
        }
    }

    private void ChangeRootIconData(int position)
    {
        if (m_jobDataList!.ElementAtOrDefault(position) is not { } job)
        {
            return;
        }

        // Must come before changeJob, which rebuilds the slots from getSelectJob and would
        // otherwise read the former class. The tone below also needs the new isLock.
        m_rootJobIcon.setIcon(position, job.m_jobId, JOB_ICON_SPRITE_NAME_TBL[job.m_jobId], job.m_level, Game.m_myStatus.isJobChange(job.m_jobId));
        m_rootJobIcon.JobNameLabel.Toned(m_rootJobIcon.isLock ? Tone.Disabled : Tone.Main).Text = job.m_name;
        m_equipControlBase.m_equipTopControl.changeJob(job.m_jobId);
        m_equipControlBase.m_topStatus.ResetData(disabled: false);
    }

    /// <summary>
    /// Name and level are as read when the list was made; the lock is asked for anew at each step.
    /// </summary>
    private sealed record JobData(int m_jobId, string m_name, int m_level);
}
