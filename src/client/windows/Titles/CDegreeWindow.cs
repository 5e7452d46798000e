/*
 * Runs the title window as a small state machine that proceed steps each frame. Open starts at
 * INIT, which requests the list and goes to WAIT; once a received list has set m_playerDegreeData,
 * the view is filled and MAIN begins. There updateSelect changes the parts in m_playerDegreeData
 * locally, and OnClickDecide sends their three ids and goes to CHANGE. The answer, or GiveUp when
 * none comes in time, leads to ERROR or CHANGE_WAIT, where the message's button closes the window
 * or returns to MAIN.
 */
namespace yxMobile;

/// <summary>The title of the character. It has a left, a centre and a right part; the player chooses each from those that were earned.</summary>
public sealed partial class CDegreeWindow() : WindowLayer<DegreeWindowControl>(GameDataSet.CTRLMODE_DEGREE_WINDOW, "DegreeWindow")
{
    /// <summary>Letters of the whole title. English words are longer.</summary>
    private const int DEGREE_MAX_LENGTH = 10, EnglishMaxLength = 20;

    /// <summary>Seconds for which the text about a part stays.</summary>
    private const float DISP_INFO_MESSAGE_TIME = 2;

    private const float DefaultText = -1;

    private readonly AnswerWait _answer = new();

    private int m_degreeMaxLength = DEGREE_MAX_LENGTH;

    /// <summary>Seconds for which the text about a part has been shown, or <see cref="DefaultText"/>.</summary>
    private float m_infoMessageTimer = DefaultText;

    public enum MODE
    {
        INIT, WAIT, MAIN, CHANGE, CHANGE_WAIT, EXIT, ERROR
    }

    public MODE m_mode { get; private set; }

    public void cleanup()
    {
        m_newDegreeData.Clear();
        closeLayer();
        setMode(MODE.INIT);
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => true;

    public override bool proceed(float oneFrameSpeed)
    {
        if (View is { } view)
        {
            ProceedMode(view);
            ProceedInfoMessage();
        }
        return isOpenLayer();
    }

    /// <returns>Whether the title stays short enough with this entry.</returns>
    public bool isEnable(int tagNo, int listItemNo)
    {
        if (m_playerDegreeData is not { } worn)
        {
            return true;
        }
        // The limit holds for the sum of the three names. With a limit of 10 and other parts of 3
        // and 4 letters, a name of up to 3 passes. An index without an entry is refused.
        int others = worn.Where(part => part.m_category != tagNo).Sum(static part => part.m_name.Length);
        return Entry(tagNo, listItemNo) is { } entry && m_degreeMaxLength - others >= entry.m_name.Length;
    }

    public void updateSelect(int tagNo, int index)
    {
        if (m_mode != MODE.MAIN || Entry(tagNo, index) is not { } entry || !isEnable(tagNo, index) || View is not { } view)
        {
            return;
        }
        // An entry was found, so m_playerDegreeData is set: the receiver fills it before
        // m_degreeDataList, and Closed clears both. Id and name are copied into the worn part so
        // that the list's own entry is not changed by the next choice.
        DegreeData worn = m_playerDegreeData![entry.m_category];
        (worn.m_id, worn.m_name) = (entry.m_id, entry.m_name);
        if (entry.m_info.Length > 0)
        {
            setInfoMessage(entry.m_info);
        }
        view.setTagName(tagNo, NameOrNone(worn.m_name));
        ShowName(view);
        view.startAnim(tagNo);
        // Runs after setTagName, because the view finds the chosen row by the tag's text.
        view.UpdateListAll();
    }

    public void OnClickDecide()
    {
        if (m_mode == MODE.MAIN && m_playerDegreeData is [var left, var centre, var right])
        {
            Requests.clientDegreeChangeRequest(left.m_id, centre.m_id, right.m_id);
            setMode(MODE.CHANGE);
        }
    }

    public void OnClickConfirm()
    {
        if (m_mode == MODE.CHANGE_WAIT)
        {
            setMode(MODE.MAIN);
        }
        else
        {
            closeLayer();
        }
    }

    protected override DegreeWindowControl Open(int param)
    {
        m_degreeMaxLength = Game.m_stLocale == "en" ? EnglishMaxLength : DEGREE_MAX_LENGTH;
        DegreeWindowControl view = OpenTemplate(DegreeWindowControl.Path);
        view.m_listener = new DegreeClickReceiver(this);
        view.m_checkSelectEnableItemDelegate = isEnable;
        m_infoMessageTimer = DefaultText;
        setMode(MODE.INIT);
        return view;
    }

    protected override void Closed()
    {
        _answer.End();
        m_degreeDataList = null;
        // Cleared so that WAIT after the next opening does not take the old list for the answer.
        m_playerDegreeData = null;
        m_newDegreeData.Clear();
    }

    /// <summary>
    /// Tags and rows both get their text from here, so an unnamed part still matches its row when
    /// the view compares texts.
    /// </summary>
    private static string NameOrNone(string name) => name.Length > 0 ? name : Texts.TITLES_NO_NAME;

    private void setMode(MODE mode)
    {
        m_mode = mode;
        // Each wait belongs to one mode: whatever comes next ends it, and WAIT and CHANGE then
        // begin their own.
        _answer.End();
        switch (mode)
        {
            case MODE.WAIT:
                View?.startLoadingAnim();
                // Without a list there is nothing to choose, so confirming closes the window; a
                // change that got no answer returns to the choice instead.
                _answer.Begin(late: () => GiveUp(MODE.ERROR));
                break;
            case MODE.CHANGE:
                View?.setDialog("", "", waitFlag: true);
                _answer.Begin(late: () => GiveUp(MODE.CHANGE_WAIT));
                break;
            case MODE.CHANGE_WAIT or MODE.ERROR:
                View?.stopLoadingAnim();
                break;
        }
    }

    private void GiveUp(MODE next)
    {
        // In WAIT no dialog is open yet and this opens one; in CHANGE it turns the waiting dialog
        // into the message.
        View?.setDialog(Texts.TITLES_OK, Texts.TITLES_NO_ANSWER, waitFlag: false);
        setMode(next);
    }

    private void ProceedMode(DegreeWindowControl view)
    {
        switch (m_mode)
        {
            case MODE.INIT:
                Requests.clientDegreeListRequest();
                setMode(MODE.WAIT);
                break;
            // A list that comes after GiveUp is not shown, since the mode is ERROR by then.
            case MODE.WAIT when m_playerDegreeData is not null:
                view.stopLoadingAnim();
                setDegreeData(view);
                setMode(MODE.MAIN);
                break;
        }
    }

    private void setDegreeData(DegreeWindowControl view)
    {
        setInfoMessage("");
        foreach (DegreeData worn in m_playerDegreeData!)
        {
            view.setTagName(worn.m_category, NameOrNone(worn.m_name));
        }
        ShowName(view);
        // m_degreeDataList can be null here, when the server sent no entries; the lists are then
        // built empty.
        foreach ((int category, List<DegreeData> entries) in (m_degreeDataList ?? []).Index())
        {
            foreach ((int index, DegreeData entry) in entries.Index())
            {
                view.addItem(category, index, NameOrNone(entry.m_name), entry.m_newFlag);
            }
        }
        // Builds the lists, so the tags and all rows have to be set before it.
        view.addItem(new DegreeClickItemReceiver(this));
    }

    private void ShowName(DegreeWindowControl view) =>
        view.setDegreeName(m_playerDegreeData![0].m_name, m_playerDegreeData[1].m_name, m_playerDegreeData[2].m_name);

    /// <param name="text">Empty for the default one.</param>
    private void setInfoMessage(string text)
    {
        bool isDefault = text.Length == 0;
        m_infoMessageTimer = isDefault ? DefaultText : 0;
        View?.setInfoMessage(!isDefault ? text : Texts.TITLES_MOST_LETTERS
            .Replace("<NUM>", $"{m_degreeMaxLength}")
            .Replace("\n", Game.m_stLocale == "en" ? " " : ""));
    }

    private void ProceedInfoMessage()
    {
        // A negative timer does not count. At 1.99 seconds a frame of 0.02 gives 2.01, and the
        // default text returns and sets the timer to -1.
        if (m_infoMessageTimer >= 0 && (m_infoMessageTimer += FrameTime.Delta) > DISP_INFO_MESSAGE_TIME)
        {
            setInfoMessage("");
        }
    }

    /// <summary>The window's buttons.</summary>
    private sealed class DegreeClickReceiver(CDegreeWindow m_instance) : DegreeClickListener
    {
        public void OnClickBack() => m_instance.Back();

        public void OnClickClose() => m_instance.closeLayer();

        /// <summary>
        /// A click on a tag chooses the first row of its list, under the same checks as a click on
        /// the row.
        /// </summary>
        public void OnClickTag(int tagNo) => m_instance.updateSelect(tagNo, 0);

        public void OnClickDecide() => m_instance.OnClickDecide();

        public void OnClickConfirm() => m_instance.OnClickConfirm();
    }

    /// <summary>Its rows.</summary>
    private sealed class DegreeClickItemReceiver(CDegreeWindow m_instance) : DegreeClickItemListener
    {
        public void OnClickItem(int tagNo, int listItemNo, string text) => m_instance.updateSelect(tagNo, listItemNo);
    }
}
