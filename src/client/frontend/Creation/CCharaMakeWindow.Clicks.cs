namespace yxMobile;

/// <summary>What the player does at each step.</summary>
public sealed partial class CCharaMakeWindow
{
    private const int CREATENAME_INPUT_TEXT_ID = 528, MES_INDEX_STOP = 1860, MES_INDEX_YES = 726, MES_INDEX_NO = 725, MES_INDEX_NO_NAME = 1825, MES_INDEX_OK = 2371;

    /// <param name="sex">0 for a man, 1 for a woman, whose looks the game chooses; -1 to choose them oneself.</param>
    public void OnClickPreset(int sex)
    {
        m_bSelectedPreset = sex >= 0;
        Tell(GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_CREATE_START, sex < 0 ? 3 : sex + 1);
        setPlayerModel(sex);
        if (m_bSelectedPreset)
        {
            OnClickRandomName();
        }
        setMode(m_bSelectedPreset ? Mode.Result : Mode.Sex);
    }

    public void OnClickNext()
    {
        if (mode == Mode.Name && inputName.Length == 0)
        {
            Say(Util.getGameMessage(MES_INDEX_NO_NAME), null);
            return;
        }
        (int type, int value, Mode next) = mode switch
        {
            Mode.Sex => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SEX_NEXT, m_createValue[MCID_SEX], Mode.Face),
            Mode.Face => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_FACE_NEXT, m_createValue[MCID_FACE], Mode.HairType),
            Mode.HairType => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_HAIR_NEXT, m_createValue[MCID_HAIRTYPE], Mode.Class),
            Mode.Class => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_CLASS_NEXT, m_createValue[MCID_CLASS], Mode.Name),
            Mode.Name => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_NAME_NEXT, 0, Mode.Result),
            _ => default,
        };
        if (type != 0)
        {
            Tell(type, value, mode == Mode.Name ? inputName : "");
            setMode(next);
        }
        else if (mode == Mode.Result)
        {
            OnClickStart();
        }
    }

    public void OnClickReturn()
    {
        (int type, Mode before) = mode switch
        {
            Mode.Sex => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SEX_PREV, Mode.Preset),
            Mode.Face => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_FACE_PREV, Mode.Sex),
            Mode.HairType => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_HAIR_PREV, Mode.Face),
            Mode.Class => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_CLASS_PREV, Mode.HairType),
            Mode.Name => (GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_NAME_PREV, Mode.Class),
            _ => default,
        };
        if (type != 0)
        {
            Tell(type);
            setMode(before);
        }
        else if (mode == Mode.Result)
        {
            setMode(m_bSelectedPreset ? Mode.Preset : Mode.Name);
            m_bSelectedPreset = false;
        }
        else if (mode == Mode.Preset)
        {
            Tell(GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_PRESET_PREV);
            AskToStop();
        }
    }

    /// <summary>Another value of a choice.</summary>
    /// <param name="slot">One of the MCID constants.</param>
    public void Choose(int slot, int index)
    {
        if (m_createValue[slot] == index)
        {
            return;
        }
        m_createValue[slot] = index;
        if (slot == MCID_CLASS)
        {
            m_createValue[MCID_DRESSUP_SET_ID] = 0;
        }
        int type = slot switch
        {
            MCID_SEX => GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_SEX,
            MCID_FACE => GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_FACE,
            MCID_HAIRTYPE => GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_HAIR,
            MCID_HAIRCOLOR => GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_HAIR_COLOR,
            _ => GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_SET_CLASS,
        };
        Tell(type, index);
        ShowFigure("stand");
    }

    /// <summary>Other looks, and for a ready-made character another name.</summary>
    public void OnClickRandom()
    {
        int job = m_createValue[MCID_CLASS];
        setPlayerModel(m_createValue[MCID_SEX]);
        if (mode == Mode.Result)
        {
            OnClickRandomName();
        }
        else
        {
            m_createValue[MCID_CLASS] = job;
        }
        Tell(GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_RANDOM_PRESET, 0, mode.ToString());
        ShowFigure("stand");
        m_charaMakeControl!.Show("");
    }

    public void OnClickRandomName() =>
        inputName = Game?.m_temptaleNameList.getRandomName(BootOption.getAppliLanguage(), m_createValue[MCID_SEX]) is { Length: > 0 } name ? name : inputName;

    /// <summary>Names have no blanks.</summary>
    public void SetName(string text) => inputName = text.Replace(" ", "").Replace("\u3000", "");

    /// <summary>The step for the name has a field of its own.</summary>
    public bool checkInputText(ImeParam imeParam) => false;

    public void resultInputText(bool result, int id, int param, string text)
    {
        if (result && id == CREATENAME_INPUT_TEXT_ID)
        {
            SetName(text);
        }
    }

    private static GameDataSet? Game => Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);

    private void AskToStop()
    {
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
        m_dialog = dialog;
        dialog.InitWindow(1, Util.getGameMessage(MES_INDEX_STOP), MES_INDEX_YES, MES_INDEX_NO, () =>
        {
            Tell(GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_CREATE_CANCEL);
            closeLayer();
        }, CloseDialog);
    }

    private void Say(string message, Action? then)
    {
        CloseDialog();
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
        m_dialog = dialog;
        dialog.InitWindow(message, MES_INDEX_OK, () =>
        {
            CloseDialog();
            then?.Invoke();
        });
    }
}
