/*
 * Drives the search window by a task number, m_Task. Each call of proceed either shows a task that
 * is new, through ExecuteTask, or moves on a task whose dialog has closed. Open resets the state,
 * builds the filters and gives the new view its listener, whose events then change m_Task. Closing
 * the window ends the wait for an answer.
 */
namespace yxMobile;

/// <summary>
/// Searches for players, and keeps what the own character shows to those who search. Each task says what the window shows and what its list
/// and buttons do.
/// </summary>
public sealed partial class CSearchCharacter() : WindowLayer<SearchCharacterWindow>(GameDataSet.CTRLMODE_PLSEARCH, "PlayerSearchWindow")
{
    /// <summary>
    /// The numbers are also the indexes of ms_taskNames, so a new task needs its name at the same
    /// place there.
    /// </summary>
    public const int TASK_SEARCHTOP = 0, TASK_SEARCHERR = 1, TASK_SEARCHWAIT = 2, TASK_SEARCHRESULT = 3, TASK_SEARCHEDIT = 4, TASK_SEARCHLISTSHOW = 5,
        TASK_SEARCHDETAIL = 6, TASK_SEARCHFILTEREDITSEL = 7, TASK_SEARCHFILTERSEL = 8, TASK_SEARCHFILTEREDIT_WAIT = 9, TASK_SEARCH_EDITERR = 10;

    /// <summary>By task, for those who make the game.</summary>
    private static readonly string[] ms_taskNames =
    [
        "SEARCHTOP", "SEARCHERR", "SEARCHWAIT", "SEARCHRESULT", "SEARCHEDIT", "SEARCHLISTSHOW", "SEARCHDETAIL", "SEARCHFILTEREDITSEL", "SEARCHFILTERSEL",
        "SEARCHFILTEREDIT_WAIT", "SEARCH_EDITERR",
    ];

    /// <summary>Of <c>openLayer</c>: begins with the own profile.</summary>
    private const int OpensProfile = 1;

    /// <summary>Seconds until an answer counts as lost.</summary>
    private const int Patience = 46;

    private readonly AnswerWait _answer = new();

    /// <summary>In the order of the screen.</summary>
    private List<SearchCharacterWindow.JobFilterSetting> m_classFilterValues = [];
    /// <summary>
    /// From the shown name to the SEARCH value; the names are also what the window reports back.
    /// </summary>
    private Dictionary<string, int> m_flagFilterValues = [];

    /// <summary>
    /// The second is the task shown last; -1 is no task, so the first proceed after Begin shows
    /// whatever m_Task holds.
    /// </summary>
    private int m_Task, m_lastExecutedTask = -1;

    /// <summary>
    /// The own purpose is kept as a SEARCH value too, unlike m_MyList.HopeFlag, which holds HOPE
    /// bits.
    /// </summary>
    private int m_selectedClassFilter = OPTION_NO_CLASS, m_selectedFlagFilter, m_selectedMyFlagFilter;
    private string m_selectedMyFlagName = "";

    public void cleanup()
    {
        closeLayer();
        Begin();
    }

    public override bool proceed(float oneFrameSpeed)
    {
        if (View is not { } view)
        {
            return false;
        }

        if (m_Task != m_lastExecutedTask)
        {
            // Must come before ExecuteTask, which can itself change m_Task: closing a saved
            // profile calls OnBack, which sets TASK_SEARCHTOP. Noted afterwards, that new task
            // would count as shown already.
            m_lastExecutedTask = m_Task;
            ExecuteTask(m_Task);
            return true;
        }

        bool isTold = view.IsOpenDialog();
        // The tasks below wait for a dialog to close, so it has to be open by the time they are
        // checked; without one they move on at once.
        switch (m_Task)
        {
            case TASK_SEARCHERR when !isTold:
                m_Task = TASK_SEARCHTOP;
                break;
            case TASK_SEARCHWAIT when !isTold: // the answer has closed it
                m_Task = TASK_SEARCHRESULT;
                break;
            case TASK_SEARCHRESULT when !isTold:
                m_Task = m_CharList.Count > 0 ? TASK_SEARCHLISTSHOW : TASK_SEARCHTOP;
                break;
            case TASK_SEARCHFILTEREDIT_WAIT or TASK_SEARCH_EDITERR when !isTold:
                m_Task = TASK_SEARCHEDIT;
                break;
        }

        return isOpenLayer();
    }

    /// <summary>The own profile, from the search itself.</summary>
    /// <returns>False while the window is closed.</returns>
    public bool openWindowEdit()
    {
        if (isOpenLayer())
        {
            resetMySearchInfo(); // what was not saved last time
            ChooseSavedPurpose();
            m_Task = TASK_SEARCHEDIT;
        }

        return isOpenLayer();
    }

    protected override SearchCharacterWindow Open(int param)
    {
        // Comes first, because it sets m_Task back to the search menu and would overwrite the
        // start task.
        Begin();
        m_Task = param == OpensProfile ? TASK_SEARCHEDIT : TASK_SEARCHTOP;
        (m_classFilterValues, m_flagFilterValues) = (MakeClassFilters(), MakeTypeFilters());
        (m_selectedClassFilter, m_selectedFlagFilter) = (OPTION_NO_CLASS, SEARCH_NONE);
        // Needs the filters built above, since it looks the purpose up by name. A HopeFlag of 4
        // gives the name for party seekers, and that gives 16; with an empty table the value would
        // be 0.
        ChooseSavedPurpose();
        SearchCharacterWindow view = OpenTemplate(SearchCharacterWindow.Path);
        view.SetUp(m_classFilterValues, m_flagFilterValues, new EventReceiver(this));
        return view;
    }

    protected override void Closed() => _answer.End();

    private void ChooseSavedPurpose() => OnSelectedSearchJobNameEdit(ConvertFromHopeFlagToSearchFilterName(m_MyList.HopeFlag));

    private void Begin()
    {
        (m_Task, m_lastExecutedTask) = (TASK_SEARCHTOP, -1);
        (m_stInput, m_searchName, m_requestInputKey) = ("", "", false);
        m_CharList.Clear();
        resetMySearchInfo();
    }

    /// <summary>What a task shows when it begins, and again when its data change.</summary>
    private void ExecuteTask(int task)
    {
        // Does nothing for a closed window or for a task that is no longer the current one.
        if (View is not { } view || task != m_Task)
        {
            return;
        }

        switch (task)
        {
            case TASK_SEARCHTOP:
                view.UpdateTopMenu();
                break;
            // A dialog that is already open keeps its own message.
            case TASK_SEARCHERR when !view.IsOpenDialog():
                view.OpenDialog(Texts.SEARCH_NO_ANSWER, canClose: true);
                break;
            case TASK_SEARCHRESULT:
                TellResult(view);
                break;
            case TASK_SEARCHEDIT:
                view.UpdateTopEditMenu(m_flagFilterValues, m_MyList.Message, m_selectedMyFlagName);
                break;
            case TASK_SEARCHLISTSHOW:
                view.ResetContents();
                // The names become the titles of the rows, and a click is later checked against
                // them.
                view.UpdateResultContents([.. m_CharList.Select(static player => player.Name)]);
                break;
            case TASK_SEARCHDETAIL:
                view.ResetContents();
                break;
        }

        if (Game.mainMenuDebugMode)
        {
            view.Window.Title!.Text = ms_taskNames[task];
        }
    }

    private void TellResult(SearchCharacterWindow view)
    {
        // A negative total stands for a search without an answer.
        string text = m_AllSearchNum < 0 ? Texts.SEARCH_NO_ANSWER : m_CharList.Count == 0 ? Texts.SEARCH_NOBODY : Texts.SEARCH_FOUND;
        if (m_AllSearchNum > MostResults)
        {
            // The total goes in before the second sentence is added, so a placeholder there is
            // left for the count of the list below. With 120 matches and 50 listed, the first
            // sentence gets 120 and the second 50.
            text = $"{text.Replace("<NUMBER>", $"{m_AllSearchNum}")}@n{Texts.SEARCH_ONLY_FIRST}";
        }

        view.OpenDialog(text.Replace("<NUMBER>", $"{m_CharList.Count}"), canClose: true);
    }
}
