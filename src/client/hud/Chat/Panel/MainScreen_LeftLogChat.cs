using static yxMobile.CMessageWindow;

namespace yxMobile;

/// <summary>The chat panel at the lower left of the main screen: the log in three sizes, its filter, the emotes, and the chat menu below.</summary>
public sealed partial class MainScreen_LeftLogChat : BaseFrameBehaviour
{
    /// <summary>In lines of text.</summary>
    private const int m_Height_S = 5, m_Height_M = 9, m_Height_L = 16;

    private const int MostUnread = 99;

    private static MainScreen_LeftLogChat? s_instance;

    private readonly Flow m_Flame, m_toolBar;
    private Mode m_mode, m_lastMode;
    private List<LogData> m_logList = [];
    private int m_rev_logType, _unread = -1;

    private MainScreen_LeftLogChat(Flow root)
    {
        m_Flame = root.Column("Flame", 0).Wide(LeftLogFlame.Width);
        m_toolBar = m_Flame.Row("ToolBar", Sizes.Hair).Padded(0, Sizes.Hair).Holding(Pivot.Right);
        LeftLogChatFlame.SmallButton(m_toolBar, "CopyCache", "glyph_content-copy").OnClick.Add(OnClick_CopyCache);
        LeftLogChatFlame.SmallButton(m_toolBar, "ClearCache", "glyph_trash-can").OnClick.Add(OnClick_ClearCache);
        m_toolBar.SetShown(false);

        Flow plate = m_Flame.Column("Log", Sizes.Hair).On(Ground.Plate).Padded(LeftLogFlame.Inside, Sizes.Small);
        m_LogFlame = plate.Node.Add(new LeftLogChatFlame(plate, this) { SizeUP = FlameSizeUp, SizeDOWN = FlameSizeDown, TextSend = TextSend });
        m_LogFlame.ChannelButton.OnClick.Add(OnClick_Channel);

        Node corner = m_Flame.Put(m_Flame.Node.Add("Corner").Widget().At(0, 0, 0, 0)).Node;
        m_Filter = MainScreen_MessageFilter.Create(corner, this);
        m_Filter.ChangeLogModeAction = changeLogMode;
        BuildEmoteFlames(corner);

        ChatMenu = ChatMenuController.Create(root, typingPlace: m_Flame);
        ChatMenu.EmotionButton.OnClick.Add(OnClick_Emote);
        ChatMenu.chatMenuLog.Button.OnClick.Add(OnClick_Chat);
        _tabFocus = root.Node.Add(new TabFocusItem { tabId = TabFocusControl.ChatLogTabId, CheckActiveObj = m_Flame.Node, m_onChangeEvent = OnFocus });
        m_Flame.Node.Active = false;

        List<Button> buttons = [];
        root.Node.CollectBelow(buttons, inactiveToo: true);
        buttons.ForEach(static button => button.Node.GetOrAdd<ResetTouchEvent>());
    }

    public enum Mode
    {
        NON, LOG_S, LOG_M, LOG_L, EMOTE, FILTER, ENTER
    }

    /// <summary>The panel of the main screen, while that exists.</summary>
    public static MainScreen_LeftLogChat? Instance => s_instance.Live() ? s_instance : null;

    public LeftLogChatFlame m_LogFlame { get; }

    public ChatMenuController ChatMenu { get; }

    /// <summary>The main screen gives it its click.</summary>
    public Button SpeakerListButton => m_LogFlame.SpeakerListButton;

    /// <summary>The panel is shown.</summary>
    public bool m_RevEnable { get; private set; }

    public bool IsLogOpen => m_RevEnable;

    /// <summary>How much higher than its smallest size the panel stands.</summary>
    public int Growth => m_RevEnable ? m_LogFlame.LinesHeight - m_Height_S * TextStyle.Small.Line : 0;

    public Mode CurrentMode => m_mode;

    /// <summary>The rows that are shown, without colour codes.</summary>
    public IReadOnlyList<LogData> LogList => m_logList;

    private static CMessageWindow Log => Game.m_MessageWindow;

    private static CMessageUI MessageUI => Game.m_MessageUI;

    /// <summary>Builds the panel, hidden, at the end of a column.</summary>
    public static MainScreen_LeftLogChat Create(Flow into)
    {
        Flow root = into.Column("Chat", Sizes.Hair);
        return root.Node.Add(new MainScreen_LeftLogChat(root));
    }

    public void LogSetUp(List<LogData> logMsg, string title, Colour titleColor, int currentMsgType)
    {
        if (currentMsgType != m_rev_logType || title != m_LogFlame.ChannelLabel.Text)
        {
            m_LogFlame.Reset();
        }
        (m_LogFlame.ChannelLabel.Text, m_LogFlame.ChannelLabel.Colour) = (title, titleColor);
        (m_logList, m_rev_logType) = (logMsg, currentMsgType);
        LogUpdate();
        m_Filter.ItemUpdata();
    }

    public void LogUpdate() => m_LogFlame.SetLogData(m_logList);

    public void EnableChange(bool b)
    {
        if (b != m_RevEnable)
        {
            m_RevEnable = b;
            SetEnable(b);
        }
        if (b && isFilterUpdate)
        {
            isFilterUpdate = false;
            UpdateFilterList();
            ChangeFilterList(m_Filterlist.Exists(row => row.m_msgType == m_rev_logType) ? m_rev_logType : MESSAGETYPE_ALL);
        }
    }

    public void ImeButtonEnable(bool flag) => m_LogFlame.ImeButtonEnable(flag);

    [Spare]
    public void SliderMove(float value) => m_LogFlame.SliderMove(value);

    /// <summary>Asking for the emotes, the filter or the input a second time leaves them.</summary>
    /// <returns>False when it was refused.</returns>
    public bool ModeChange(Mode mode)
    {
        bool refused = mode switch
        {
            Mode.ENTER => m_mode is Mode.EMOTE or Mode.FILTER || Game.isImeOn(),
            Mode.EMOTE or Mode.FILTER => false,
            _ => mode == m_mode,
        };
        if (refused || FilterFade)
        {
            return false;
        }
        if (mode == Mode.EMOTE || m_mode == Mode.EMOTE)
        {
            FlameSet_E(open: m_mode != Mode.EMOTE);
        }
        (m_lastMode, m_mode) = (m_mode, mode == m_mode ? m_lastMode : mode);
        if (m_mode is Mode.LOG_S or Mode.LOG_M or Mode.LOG_L)
        {
            MessageUI.LogMode = m_mode;
            m_LogFlame.SetHeight(m_mode switch { Mode.LOG_S => m_Height_S, Mode.LOG_M => m_Height_M, _ => m_Height_L });
            m_LogFlame.SetSizeButton(m_mode - Mode.LOG_S);
            LogUpdate();
        }
        return true;
    }

    /// <summary>For a privileged player.</summary>
    public void SwitchShowLogCopyButton()
    {
        if (Game.isTokken())
        {
            m_toolBar.SetShown(!m_toolBar.Node.Active);
        }
    }

    protected override void Started()
    {
        UpdateFilterList();
        m_Filter.Reset();
        ModeChange(MessageUI.LogMode);
        if (!SelectRowOf(MessageUI.MsgType))
        {
            MessageUI.changeLogMode(MessageUI.MsgType, openSelectWindow: false); // whispers have no row of their own while nobody is chosen
        }
        KeyNaviReset();
        isFilterUpdate = false;
        m_tmpPadMode = InputPoller.IsPadMode;
        SetNewEmoteUI(UseNewEmoteUI);
    }

    protected override void Frame()
    {
        if (m_mode == Mode.ENTER && !Log.m_requestInputKey)
        {
            ModeChange(Mode.ENTER); // refused until the input has closed
        }
        FollowPad();
        int unread = m_rev_logType == MESSAGETYPE_ALL ? 0 : CMessageUI.getUnreadMessageNumAll();
        if (unread != _unread)
        {
            _unread = unread;
            ShowCount(m_LogFlame.Unread, unread);
        }
    }

    /// <summary>A badge that is there only above 0.</summary>
    internal static void ShowCount(Label badge, int count)
    {
        badge.Text = count > MostUnread ? $"{MostUnread}+" : $"{count}";
        badge.Node.Parent!.Active = count > 0;
    }

    private static void CloseInput()
    {
        if (GameMain.HasInstance)
        {
            GameMain.getInstance().imeClose();
        }
    }

    private static void OnClick_CopyCache()
    {
        int type = Log.getCurrentTabId();
        List<LogData> rows = CMessageUI.ReadRows(type == MESSAGETYPE_GUILD ? RowForm.Raw : CMessageUI.FormOf(type), Log.getCurrentTabChildKey());
        Device.Clipboard = string.Concat(rows.Select(static row => row.m_text + "\n"));
    }

    private void OnClick_ClearCache()
    {
        m_logList = [];
        Log.clearMessage(Log.getCurrentTabId());
        m_LogFlame.ClearLog();
    }

    private void SetEnable(bool value)
    {
        if (!value)
        {
            m_Filter.FinishSlide();
            ClearTabFocus();
            CloseInput();
        }
        m_Flame.Node.Active = value;
    }

    private void FlameSizeUp()
    {
        if (m_mode == Mode.EMOTE)
        {
            m_EmoteFlame.OnChange();
        }
        else if (m_mode is Mode.NON or Mode.LOG_S or Mode.LOG_M)
        {
            ModeChange(m_mode == Mode.LOG_M ? Mode.LOG_L : Mode.LOG_M);
        }
    }

    private void FlameSizeDown()
    {
        if (m_mode == Mode.EMOTE)
        {
            m_EmoteFlame.OnChange();
        }
        else if (m_mode == Mode.LOG_L)
        {
            ModeChange(Mode.LOG_S);
        }
    }

    private void OnClick_Chat()
    {
        if (m_mode is not (Mode.FILTER or Mode.ENTER))
        {
            ModeChange(Mode.LOG_L);
        }
    }

    private void TextSend()
    {
        Game.m_MainUI.startFreeChatInput();
        UpdateFilterList();
    }

    protected override void Created() => s_instance = this;

    protected override void Destroyed()
    {
        if (s_instance == this)
        {
            s_instance = null;
        }
    }
}
