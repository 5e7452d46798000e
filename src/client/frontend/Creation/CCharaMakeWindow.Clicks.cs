/*
 * Turns the player's taps into steps of the character's making. CharaMakeClickReceiver hands the
 * taps to the window; OnClick sorts out Next, Return and the buttons of the first two steps, while
 * the other handlers mostly change one choice in m_createValue. The model, cursors and texts are
 * drawn from these stored values, so a handler stores before it redraws. Tell reports the tap, and
 * moving on goes through setMode, which shows the next step.
 */
using static yxMobile.CharaMakeControl;
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>What the player does at each step.</summary>
public sealed partial class CCharaMakeWindow
{
    /// <summary>
    /// Indexed by the value in MCID_CLASS, so the order must be that of the class values: 2 gives
    /// the thief's event.
    /// </summary>
    private static readonly string[] s_classEvents =
    [
        ADJUST_EVENT_CHARAMAKE_JOB_FIGHTER, ADJUST_EVENT_CHARAMAKE_JOB_CLERIC, ADJUST_EVENT_CHARAMAKE_JOB_THIEF, ADJUST_EVENT_CHARAMAKE_JOB_WIZARD,
    ];

    /// <summary>
    /// Header number to step. The order is the one in which GoOn leads through them, not that of
    /// the Mode enum, where Face comes after both hair modes.
    /// </summary>
    private static readonly Mode[] s_tabs = [Mode.Sex, Mode.Face, Mode.HairType, Mode.Class, Mode.Name];

    /// <param name="type">A <see cref="CharaMakeTop.ClickType"/>, <see cref="ClickNext"/> or <see cref="ClickReturn"/>.</param>
    public void OnClick(int type)
    {
        // While the input method is open on the name step, taps are dropped, Next and Return too,
        // so the step cannot change under an unfinished entry.
        if (mode == Mode.Name && GameMain.getInstance().isImeOn())
        {
            return;
        }
        if (type == ClickNext)
        {
            GoOn();
        }
        else if (type == ClickReturn)
        {
            GoBack();
        }
        else if (mode == Mode.Preset)
        {
            Begin((CharaMakeTop.ClickType)type);
        }
        else if (mode == Mode.Sex && type is 0 or 1)
        {
            ChooseSex(type);
        }
    }

    public void OnClickHeader(int no)
    {
        // Tabs lead only from one of the five steps to another. On the first page, the result and
        // during registration the mode is not in the table, and the tap does nothing. The number
        // must be 0 to 4.
        if (mode == s_tabs[no] || !s_tabs.Contains(mode))
        {
            return;
        }
        setMode(s_tabs[no]);
        // Prepare leaves the camera alone for these two, so a jump from the zoomed face or hair
        // has to bring the normal view back here.
        if (mode is Mode.Class or Mode.Name)
        {
            View.changeCharaViewNormal(resetFlag: false);
        }
    }

    /// <param name="mode">The <see cref="Mode"/> that the item's list belongs to.</param>
    public void OnClickItem(int mode, int index)
    {
        (int slot, int action, Action<int>? moveCursor) = (Mode)mode switch
        {
            Mode.HairType => (MCID_HAIRTYPE, ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_HAIR, View.setHairTypeCursor),
            Mode.HairColor => (MCID_HAIRCOLOR, ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_HAIR_COLOR, View.setHairColorCursor),
            Mode.Face => (MCID_FACE, ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_FACE, View.setMakeCursor),
            _ => (0, 0, (Action<int>?)null),
        };
        // A null moveCursor marks a mode that has no list here. Tapping the value already chosen
        // also ends here, without a report or a new model.
        if (moveCursor is null || m_createValue is null || m_createValue[slot] == index)
        {
            return;
        }
        m_createValue[slot] = index;
        renewCharaViewModel(updateModel: true);
        Tell(action, index);
        moveCursor(index);
    }

    public void OnClickJob(int jobId)
    {
        if (m_createValue is null || m_createValue[MCID_CLASS] == jobId)
        {
            return;
        }
        (m_createValue[MCID_CLASS], m_createValue[MCID_DRESSUP_SET_ID]) = (jobId, 0);
        ShowClass();
        Tell(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_CLASS, jobId);
        renewCharaViewModel(updateModel: false);
    }

    public void OnClickFaceRandom()
    {
        if (m_createValue is null)
        {
            return;
        }
        Tell(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_RANDOM_FACE);
        m_createValue[MCID_FACE] = getRandomFace(ValueOf(MCID_SEX));
        renewCharaViewModel(updateModel: false);
        View.setMakeCursor(ValueOf(MCID_FACE));
    }

    public void OnClickHairRandom()
    {
        if (m_createValue is null)
        {
            return;
        }
        Tell(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_RANDOM_HAIR);
        m_createValue[MCID_HAIRTYPE] = getRandomHair();
        m_createValue[MCID_HAIRCOLOR] = getRandomHairColor();
        renewCharaViewModel(updateModel: false);
        View.setHairColorCursor(ValueOf(MCID_HAIRCOLOR));
        View.setHairTypeCursor(ValueOf(MCID_HAIRTYPE));
    }

    /// <summary>
    /// What an answer means depends on the mode. Preset holds the question from GoBack, and only
    /// Yes leaves. Exit holds a failed registration, and closing its message by whichever button
    /// returns to the name with the choices kept. In other modes, as after the message about an
    /// empty name, the step stays.
    /// </summary>
    public void OnClickDialog(ZQDialogResult.ResultCode result)
    {
        if (mode == Mode.Preset && result == ZQDialogResult.ResultCode.Yes)
        {
            Tell(ACCOUNT_ACTION_TYPE_CHARACTER_CREATE_CANCEL);
            resultCharaId = 0;
            closeLayer();
        }
        else if (mode == Mode.Exit)
        {
            setMode(Mode.Name);
        }
    }

    /// <summary>Other looks, and for a ready-made character another name.</summary>
    private void OnClickRandom()
    {
        setPlayerModel(ValueOf(MCID_SEX));
        renewCharaViewModel(updateModel: false);
        Tell(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_RANDOM_PRESET, text: mode.ToString());
        if (mode == Mode.Result)
        {
            TakeRandomName();
        }
    }

    private void OnClickExchangeDressup()
    {
        // Swaps 0 and 1: 1 - 0 is 1, and 1 - 1 is 0. With no values yet the assignment is skipped
        // and the renewal returns at once.
        m_createValue?[MCID_DRESSUP_SET_ID] = 1 - ValueOf(MCID_DRESSUP_SET_ID);
        renewCharaViewModel(updateModel: false);
    }

    private void Begin(CharaMakeTop.ClickType way)
    {
        Tell(ACCOUNT_ACTION_TYPE_CHARACTER_CREATE_START, (int)way + 1);
        // Set before setMode, which passes it to the screen and decides by it whether Result has a
        // random button.
        m_bSelectedPreset = way != CharaMakeTop.ClickType.Make;
        // Has to come before the random name, which is picked by the sex in these values.
        setPlayerModel(m_bSelectedPreset ? (int)way : -1);
        if (m_bSelectedPreset)
        {
            TakeRandomName();
        }
        setMode(m_bSelectedPreset ? Mode.Result : Mode.Sex);
    }

    private void ChooseSex(int sex)
    {
        Tell(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_SEX, sex);
        m_createValue![MCID_SEX] = sex;
        View.setTopCursor(sex);
        renewCharaViewModel(updateModel: false);
    }

    private void GoOn()
    {
        switch (mode)
        {
            case Mode.Sex:
                sendCharaMakeAdjustEvent(ValueOf(MCID_SEX) == 0 ? ADJUST_EVENT_CHARAMAKE_SEX_MAN : ADJUST_EVENT_CHARAMAKE_SEX_WOMAN);
                Leave(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SEX_NEXT, Mode.Face, ValueOf(MCID_SEX));
                break;
            case Mode.Face:
                sendCharaMakeAdjustEvent(ADJUST_EVENT_CHARAMAKE_FACE);
                Leave(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_FACE_NEXT, Mode.HairType, ValueOf(MCID_FACE));
                break;
            case Mode.HairType:
                sendCharaMakeAdjustEvent(ADJUST_EVENT_CHARAMAKE_HAIR);
                View.changeCharaViewNormal(resetFlag: false);
                Leave(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_HAIR_NEXT, Mode.Class, ValueOf(MCID_HAIRTYPE));
                break;
            case Mode.Class:
                sendCharaMakeAdjustEvent(s_classEvents[ValueOf(MCID_CLASS)]);
                Leave(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_CLASS_NEXT, Mode.Name, ValueOf(MCID_CLASS));
                break;
            // Catches an empty name before the plain Name case: a message appears, nothing is
            // reported and the step stays.
            case Mode.Name when inputName.Length == 0:
                View.setDialog(Texts.MES_INDEX_SP_30113, Texts.MES_INDEX_DRAWLIB_05003);
                break;
            case Mode.Name:
                sendCharaMakeAdjustEvent(ADJUST_EVENT_CHARAMAKE_NAME);
                Tell(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_NAME_NEXT, text: inputName);
                setMode(Mode.Result);
                break;
        }
    }

    /// <summary>
    /// There is no case from Regist on, so Return does nothing once registration has begun.
    /// </summary>
    private void GoBack()
    {
        switch (mode)
        {
            case Mode.Preset:
                Tell(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_PRESET_PREV);
                View.setDialog(Texts.MES_INDEX_SP_30148, Texts.MES_INDEX_DRAWLIB_03003, Texts.MES_INDEX_DRAWLIB_03002);
                break;
            case Mode.Sex:
                Leave(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SEX_PREV, Mode.Preset);
                break;
            case Mode.Face:
                Leave(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_FACE_PREV, Mode.Sex);
                break;
            case Mode.HairType:
                Leave(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_HAIR_PREV, Mode.Face);
                break;
            case Mode.Class:
                Leave(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_CLASS_PREV, Mode.HairType);
                break;
            case Mode.Name:
                Leave(ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_NAME_PREV, Mode.Class);
                break;
            case Mode.Result:
                // The flag picks the way back and is cleared only afterwards; cleared first, a
                // ready-made character would land on the name step.
                setMode(m_bSelectedPreset ? Mode.Preset : Mode.Name);
                m_bSelectedPreset = false;
                break;
        }
    }

    /// <summary>
    /// Reports the step that is left before setMode reports the one that follows, so the two go out
    /// in the order in which they happen.
    /// </summary>
    private void Leave(int action, Mode next, int value = 0)
    {
        Tell(action, value);
        setMode(next);
    }

    /// <summary>Brings the screen's taps to the window.</summary>
    private sealed class CharaMakeClickReceiver(CCharaMakeWindow m_instance) : CharaMakeClickListener
    {
        public void OnClick(int type) => m_instance.OnClick(type);

        public void OnClickItem(int mode, int index) => m_instance.OnClickItem(mode, index);

        public void OnClickJob(int jobId) => m_instance.OnClickJob(jobId);

        public void OnClickInputName() => m_instance.OnClickInputName();

        public void OnClickStart() => m_instance.OnClickStart();

        public void OnClickRandom() => m_instance.OnClickRandom();

        public void OnClickExchangeDressup() => m_instance.OnClickExchangeDressup();

        public void OnClickHeader(int no) => m_instance.OnClickHeader(no);

        public void OnClickDialog(ZQDialogResult.ResultCode result) => m_instance.OnClickDialog(result);

        [Spare]
        public void OnClickDebugAnimation()
        {
            // Sets the mode without setMode, so no step is reported and no page prepared. The
            // window's proceed then plays the animation to its end and closes the window.
            m_instance.mode = Mode.GameStartAnim;
            m_instance.StartGameAnim();
        }
    }
}
