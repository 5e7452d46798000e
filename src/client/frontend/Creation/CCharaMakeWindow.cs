namespace yxMobile;

/// <summary>Leads through the making of a new character, step by step. The mode in which players choose a character opens and drives it.</summary>
public sealed partial class CCharaMakeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_CHARA_MAKE_WINDOW, "CharaMakeWindow"), IInputTextObserver
{
    public const int LAYER_PARAM_NEWMAKE = 0;

    /// <summary>Seconds that the new character is glad before the game begins.</summary>
    private const float GladTime = 1.6f;

    private const int MES_INDEX_WRITING = 1815, MES_INDEX_BEGINS = 1846;

    private readonly MultiKeyInput m_keys = new();
    private CharaMakeControl? m_charaMakeControl;
    private Dialog_Base? m_dialog;
    private bool m_openFlag, m_bSelectedPreset;
    private float m_animTimer;

    public enum Mode
    {
        Preset, Sex, HairType, HairColor, Face, Class, Name, Result, Regist, Exit, StartWait, GameStartAnim
    }

    public Mode mode { get; private set; }

    /// <summary>The character with which the game begins; 0 for none.</summary>
    public int resultCharaId { get; private set; }

    /// <summary>The list of characters is old.</summary>
    public bool resultReloadCharaList { get; private set; }

    public string inputName { get; private set; } = "";

    /// <summary>Clothes come with the class.</summary>
    private bool IsDressed => mode >= Mode.Class;

    public override bool isOpenLayer() => m_openFlag;

    /// <param name="param">Only <see cref="LAYER_PARAM_NEWMAKE"/>.</param>
    public override bool openLayer(int param)
    {
        if (param != LAYER_PARAM_NEWMAKE || ZQUITools.FindUIRoot(true) is not { } root)
        {
            return false;
        }
        (resultCharaId, resultReloadCharaList, inputName, m_requestTime) = (0, false, "", -1);
        m_charaMakeControl = ZQResources.Load<Template>(CharaMakeControl.Path)?.Open(root).Get<CharaMakeControl>();
        if (m_charaMakeControl is null)
        {
            return false;
        }
        m_charaMakeControl.Owner = this;
        m_keys.cleanup();
        m_openFlag = true;
        setPlayerModel(-1);
        setMode(Mode.Preset);
        return true;
    }

    public override void closeLayer()
    {
        CloseDialog();
        Scene.Destroy(m_charaMakeControl.Live() ? m_charaMakeControl.Node : null);
        (m_charaMakeControl, m_openFlag) = (null, false);
    }

    public override bool isReturnMenu() => true;

    /// <summary>It closes by itself.</summary>
    public override bool proceed(float oneFrameSpeed)
    {
        if (!m_charaMakeControl.Live())
        {
            closeLayer(); // its scene has gone
            return true;
        }
        if (m_charaMakeControl.CheckFocus() && m_keys.oneCheckBack())
        {
            OnClickReturn();
        }
        ProceedRegistration();
        if (mode == Mode.GameStartAnim && (m_animTimer += oneFrameSpeed) >= GladTime)
        {
            closeLayer();
        }
        return true;
    }

    private static void Tell(int type, int value = 0, string text = "") => GameDataSet.clientAccountActionNotify(type, value, 0, 0, text, "");

    private void setMode(Mode next)
    {
        mode = next;
        Tell(next == Mode.GameStartAnim ? GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_MODE_GAME_START_ANIM : GameDataSet.ACCOUNT_ACTION_TYPE_CHARACTER_MAKE_MODE_PRESET + (int)next);
        ShowFigure(next == Mode.GameStartAnim ? "cheer" : "stand");
        m_animTimer = 0;
        m_charaMakeControl!.Show(next switch
        {
            Mode.Regist or Mode.Exit => Util.getGameMessage(MES_INDEX_WRITING),
            Mode.StartWait or Mode.GameStartAnim => Util.getGameMessage(MES_INDEX_BEGINS),
            _ => "",
        });
    }

    private void CloseDialog()
    {
        if (m_dialog.Live())
        {
            m_dialog.Close();
        }
        m_dialog = null;
    }
}
