/*
 * Lets the player put skills into succession slots or take them out, and reports the slots to the
 * server when the window closes. Open sets DISP_MODE_START, the next proceed that has a view asks
 * for the list in DISP_MODE_WAIT, and a change to DISP_MODE_PROC ends the wait and draws the
 * slots. Clicks reach OnClickNotice, which goes from the slots to the skills; a confirmed choice
 * edits m_equipSkill and sets m_updateFlag. Closed sends only if that flag is set and changes are
 * allowed.
 */
using static yxMobile.SkillSuccessionControl;

namespace yxMobile;

/// <summary>
/// Carries skills of other classes over into the present one: the slots, and for each the skills that it can hold. What has changed is sent when
/// the window closes.
/// </summary>
public sealed class CSuccessionSkillWindow() : WindowLayer<SkillSuccessionControl>(GameDataSet.CTRLMODE_SUCCESSION_SKILL_WINDOW, "SuccessionSkillWindow")
{
    /// <summary>
    /// proceed goes from START to WAIT by itself; PROC has to be set by a caller, once the list and
    /// the slots are filled.
    /// </summary>
    public const int DISP_MODE_START = 0, DISP_MODE_WAIT = 1, DISP_MODE_PROC = 2;

    /// <summary>The slots, and the skills for one of them.</summary>
    public const int MID_CATEGORY = 500, MID_CTG_ITEM_LIST = 501;

    /// <summary>
    /// EventFlag and FromOtherFlag are bits of the opening parameter, so 3 sets both. MostSlots
    /// bounds the number that init accepts.
    /// </summary>
    private const int SKILL_COMMAND_ID_EQUIP = 0, EmptySlot = -1, UsualSlots = 2, MostSlots = 100, EventFlag = 1, FromOtherFlag = 2;

    private int m_npcId;

    /// <summary>One record for each slot; the id -1 marks an empty one.</summary>
    public SkillDataSet[] m_equipSkill = EmptySlots(UsualSlots);

    /// <summary>
    /// m_selCategory is the index in m_equipSkill of the slot whose skills are listed; it counts
    /// only after a slot was picked.
    /// </summary>
    private int m_dispMode, m_menuId = MID_CATEGORY, m_selCategory, m_openParam;
    private int m_successionSkillMaxNum = UsualSlots;

    /// <summary>For the list.</summary>
    private readonly AnswerWait _answer = new();

    /// <summary>A person has opened it: slots can be changed everywhere.</summary>
    private bool m_eventJobChangeMode;

    /// <summary>A slot has changed since the opening.</summary>
    private bool m_updateFlag;

    /// <summary>
    /// Asked twice, when a skill is chosen and again before sending, so a change goes out only if
    /// it is still allowed at closing.
    /// </summary>
    private bool MayChange => Game.isJobChange() || m_eventJobChangeMode;

    private bool IsFromOther => (m_openParam & FromOtherFlag) != 0;

    /// <summary>The character has entered the world.</summary>
    public void cleanup()
    {
        // m_updateFlag is cleared before closeLayer, so that closing here sends nothing to the
        // server.
        m_eventJobChangeMode = m_updateFlag = false;
        m_dispMode = DISP_MODE_START;
        m_equipSkill = EmptySlots(m_successionSkillMaxNum);
        closeLayer();
    }

    /// <param name="successionSkillMaxNum">As the server tells it.</param>
    public void init(int successionSkillMaxNum)
    {
        // The number becomes an array length, so it is kept within 0 to 100: -3 gives no slots,
        // 250 gives 100.
        m_successionSkillMaxNum = Math.Clamp(successionSkillMaxNum, 0, MostSlots);
        m_equipSkill = EmptySlots(m_successionSkillMaxNum);
    }

    public void setSuccessionSkillParameter(int npcId) => m_npcId = npcId;

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => true;

    public override bool proceed(float oneFrameSpeed)
    {
        // The request waits for a view, because openWaitingDialog shows its flame there. The mode
        // is WAIT afterwards, so it goes out once for each opening.
        if (View is not null && m_dispMode == DISP_MODE_START)
        {
            changeDispMode(DISP_MODE_WAIT);
        }
        return true;
    }

    public void changeDispMode(int mode)
    {
        switch (mode)
        {
            case DISP_MODE_START:
                // Replaces the records, so the slots have to be filled after this step and before
                // PROC, which draws them.
                m_equipSkill = EmptySlots(m_successionSkillMaxNum);
                m_isReturnMenu = !IsFromOther;
                break;
            case DISP_MODE_WAIT:
                Requests.clientSuccessionSkillListRequest();
                openWaitingDialog();
                break;
            case DISP_MODE_PROC:
                _answer.End();
                m_isReturnMenu = false;
                makeList(MID_CATEGORY);
                View?.loadFlag = false;
                break;
            default:
                // An unknown mode leaves m_dispMode as it was.
                return;
        }
        m_dispMode = mode;
    }

    /// <summary>
    /// Rows are added in the order of their source, without gaps, because a clicked row number is
    /// later used as the index into m_equipSkill or Game.m_succesionSkillList. Filtering or sorting
    /// here would make a click hit another entry.
    /// </summary>
    public void makeList(int menuId)
    {
        m_menuId = menuId;
        if (View is not { } view)
        {
            return;
        }
        view.reset();
        if (menuId == MID_CTG_ITEM_LIST)
        {
            foreach (SkillDataSet skill in Game.m_succesionSkillList ?? [])
            {
                view.addList(skill, SlotOf(skill.m_id) is not null);
            }
        }
        else if (menuId == MID_CATEGORY)
        {
            Array.ForEach(m_equipSkill, slot => view.addList(slot, equipFlag: false));
        }
        view.updateList(menuId);
    }

    public void OnClickNotice(ClickType type, int index)
    {
        // The same click means a slot on the first page and a skill on the second, so m_menuId
        // decides. Back returns from the skills to the slots; on the slots it closes the window,
        // as Close does on both pages.
        if (type == ClickType.Select && m_menuId == MID_CATEGORY)
        {
            m_selCategory = index;
            makeList(MID_CTG_ITEM_LIST);
        }
        else if (type == ClickType.Select)
        {
            OnClickSelect(index);
        }
        else if (type == ClickType.Back && m_menuId == MID_CTG_ITEM_LIST)
        {
            makeList(MID_CATEGORY);
        }
        else
        {
            closeLayer();
            m_isReturnMenu = !IsFromOther;
        }
    }

    /// <summary>A skill was chosen for the slot: it goes in, or out of the slot in which it is already.</summary>
    public void OnClickSelect(int index)
    {
        // An index outside the list, such as -1, gives null and ends here.
        if (Game.m_succesionSkillList?.ElementAtOrDefault(index) is not { } skill || View is not { } view)
        {
            return;
        }
        if (!MayChange)
        {
            view.Dialog.open(_ => returnList(), Texts.SUCCESSION_WRONG_PLACE, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);
            return;
        }
        // A skill is held by one slot at most. With slots 10 and empty and the second one
        // selected, choosing 10 finds the first slot and empties that one, while choosing 20 finds
        // none and fills the second.
        SkillDataSet? held = SlotOf(skill.m_id);
        // The name goes in after the conversion, so it is shown as it stands and only the question
        // is converted.
        string question = FormatTextCodeToUICode.ConvertToUICode(held is null
            ? Texts.SUCCESSION_PUT_QUESTION : Texts.SUCCESSION_TAKE_QUESTION).Replace("<SKILL>", skill.m_name);
        view.Dialog.open(status =>
        {
            if (status != DialogWindow.Status.ClickButtonLeft)
            {
                returnList();
                return;
            }
            // Runs only on the left button; any other end of the dialog changes nothing and gives
            // the keys back to the row.
            Put(held is null ? skill : null, held ?? m_equipSkill[m_selCategory]);
            m_updateFlag = true;
            makeList(MID_CATEGORY);
        }, question, Texts.MES_INDEX_DRAWLIB_03003, Texts.MES_INDEX_DRAWLIB_03002, defaultLeftButton: true, isLoading: false);
    }

    /// <summary>Its button closes the window.</summary>
    public void openErrDialog(string msg)
    {
        _answer.End(); // an answer without skills is one too
        View?.loadFlag = false;
        View?.Dialog.open(_ => closeLayer(), msg, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);
    }

    /// <summary>
    /// Flame and wait belong together: PROC and openErrDialog end both.
    /// </summary>
    public void openWaitingDialog()
    {
        View?.loadFlag = true;
        _answer.Begin(() => openErrDialog(Texts.SUCCESSION_NOT_LOADED));
    }

    /// <summary>
    /// Gives the keys back after a dialog; only the skill page opens one that returns to its row.
    /// </summary>
    public void returnList()
    {
        if (m_menuId == MID_CTG_ITEM_LIST)
        {
            View?.SetLastListIndex();
        }
    }

    protected override SkillSuccessionControl Open(int param)
    {
        SkillSuccessionControl view = OpenTemplate(SkillSuccessionControl.Path);
        view.OnClickCallback = OnClickNotice;
        view.Window.OnBack.Set(view.OnClickBack);
        view.Window.OnClose.Set(view.OnClickClose);
        (m_updateFlag, m_openParam, m_eventJobChangeMode) = (false, param, (param & EventFlag) != 0);
        // Needs m_openParam, which is why the flags are set first: START reads FromOtherFlag
        // through IsFromOther. It also drops the slots of the last opening.
        changeDispMode(DISP_MODE_START);
        return view;
    }

    protected override void Closed()
    {
        // Ended first, so that no wait outlives the window.
        _answer.End();
        if (m_updateFlag)
        {
            m_updateFlag = false;
            sendSkillEquip();
        }
        // Cleared after sending, because the messages carry it. It has to be set again for the
        // next opening.
        m_npcId = 0;
    }

    /// <summary>
    /// Each slot gets its own record, because Put edits records in place and a shared one would
    /// change all slots together.
    /// </summary>
    private static SkillDataSet[] EmptySlots(int count) => [.. Enumerable.Range(0, count).Select(static _ => new SkillDataSet { m_id = EmptySlot })];

    /// <summary>
    /// Copies the values into the slot's record instead of storing the skill itself, so emptying a
    /// slot later does not touch the entry in the skill list. Null makes the slot empty.
    /// </summary>
    private static void Put(SkillDataSet? skill, SkillDataSet slot) =>
        (slot.m_id, slot.m_name, slot.m_iconId, slot.m_skillInfo) = (skill?.m_id ?? EmptySlot, skill?.m_name ?? "", skill?.m_iconId ?? -1, skill?.m_skillInfo ?? "");

    private SkillDataSet? SlotOf(int skillId) => Array.Find(m_equipSkill, slot => slot.m_id == skillId);

    /// <summary>All slots go out, once for the empty ones and once for the filled ones.</summary>
    private void sendSkillEquip()
    {
        if (!MayChange)
        {
            return;
        }
        // An empty slot is -1 here but 0 for the server. Slots 10 and -1 become 10 and 0, and both
        // messages go out with the whole array; 10 and 20 need only the one with param1 1, and all
        // empty only the one with param1 0.
        int[] skills = [.. m_equipSkill.Select(static slot => Math.Max(slot.m_id, 0))];
        foreach ((int slot, int skill) in skills.Index())
        {
            Game.setInheritedSkillList(slot, skill);
        }
        if (skills.Contains(0))
        {
            Requests.clientSuccessionSkillCommandNotify(m_npcId, SKILL_COMMAND_ID_EQUIP, param1: 0, skills);
        }
        if (Array.Exists(skills, static skill => skill != 0))
        {
            Requests.clientSuccessionSkillCommandNotify(m_npcId, SKILL_COMMAND_ID_EQUIP, param1: 1, skills);
        }
    }
}
