namespace yxMobile;

/// <summary>Leads through the making of a new character, step by step. The mode in which players choose a character opens and drives it.</summary>
public sealed partial class CCharaMakeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CHARA_MAKE_WINDOW, "CharaMakeWindow"), IInputTextObserver
{
    public const int LAYER_PARAM_NEWMAKE = 0, LAYER_PARAM_REMAKE = 1;

    private bool m_openFlag, m_bSelectedPreset;

    /// <summary>The names travel to the server.</summary>
    public enum Mode
    {
        Preset, Sex, HairType, HairColor, Face, Class, Name, Result, Regist, Exit, StartWait, GameStartAnim
    }

    public Mode mode { get; private set; }

    /// <summary>Null while it is closed.</summary>
    public CharaMakeControl? charaMakeControl { get; private set; }

    /// <summary>The character with which the game begins; 0 for none.</summary>
    public int resultCharaId { get; private set; }

    /// <summary>The list of characters is old.</summary>
    public bool resultReloadCharaList { get; private set; }

    public string inputName { get; private set; } = "";

    /// <summary>For what can happen only while it is open.</summary>
    private CharaMakeControl View => charaMakeControl!;

    public override bool isOpenLayer() => m_openFlag;

    public override bool isReturnMenu() => true;

    /// <param name="param"><see cref="LAYER_PARAM_REMAKE"/> is refused.</param>
    public override bool openLayer(int param)
    {
        if (param != LAYER_PARAM_NEWMAKE)
        {
            return false;
        }
        (resultCharaId, resultReloadCharaList, inputName) = (0, false, "");
        (m_createValue, m_requestInputKey) = (null, false);
        if (!charaMakeControl.Live() && !LoadScreen())
        {
            return false;
        }
        setMode(Mode.Preset);
        GameMain.getInstance().setAppFooter(false);
        return m_openFlag = true;
    }

    public override void closeLayer()
    {
        _answer.End();
        if (charaMakeControl.Live())
        {
            charaMakeControl.Close();
        }
        m_modelCharaCreate?.destroy(fromCreate: false);
        (charaMakeControl, m_modelCharaCreate, m_openFlag) = (null, null, false);
        if (resultCharaId > 0)
        {
            GameMain.getInstance().setAppFooter(false);
        }
    }

    public override void rotateSetting() => charaMakeControl?.rotateSetting();

    /// <summary>It closes by itself.</summary>
    public override bool proceed(float oneFrameSpeed)
    {
        if (!charaMakeControl.Live())
        {
            closeLayer(); // its scene has gone
        }
        if (!m_openFlag)
        {
            return true;
        }
        ProceedModel(oneFrameSpeed);
        ProceedRegistration();
        if (mode == Mode.StartWait && CharacterSelect.isDlinfoWaitCharaMakeMode())
        {
            setMode(Mode.GameStartAnim);
        }
        else if (mode == Mode.GameStartAnim && !updateStartGameAnim(FrameTime.RealDelta))
        {
            closeLayer();
        }
        return true;
    }

    private static void Tell(int type, int value = 0, string text = "") =>
        GameDataSet.clientAccountActionNotify(type, characterId: -1, name: "", value, param3: 0, param4: 0, text, memo: "");

    private bool LoadScreen()
    {
        charaMakeControl = ZQUITools.FindUIRoot(true) is { } root
            ? ZQResources.Load<Template>(CharaMakeControl.Path)?.Open(root).Get<CharaMakeControl>()
            : null;
        if (charaMakeControl is null)
        {
            return false;
        }
        View.listener = new CharaMakeClickReceiver(this);
        View.initialize();
        View.dispInfoMsg = false;
        View.faceRandomCallback = OnClickFaceRandom;
        View.hairRandomCallback = OnClickHairRandom;
        return true;
    }
}
