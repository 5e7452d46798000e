using System.Globalization;
using static yxMobile.CMessageWindow;

namespace yxMobile;

/// <summary>Between the log and the chat panel: picks what the panel shows, refills it at most once a frame, and remembers how it was left.</summary>
public sealed class CMessageUI : IMessageWindowObserver, IModeGameMainObserver
{
    private string? m_currentKey;
    private bool m_needMsgUpdate;

    /// <summary>The tab that the panel shows; -1 before the first.</summary>
    public int m_currentMsgType { get; private set; } = -1;

    /// <summary>The size of the panel.</summary>
    public MainScreen_LeftLogChat.Mode LogMode { get; set; } = MainScreen_LeftLogChat.Mode.LOG_S;

    /// <summary>Last chosen in the panel's filter.</summary>
    public int MsgType { get; set; } = MESSAGETYPE_ALL;

    public int EmotePageIndex { get; set; }

    private static CMessageWindow Log => Game.m_MessageWindow;

    private static MainScreen_LeftLogChat? Panel => MainScreen_LeftLogChat.Instance;

    /// <summary>The name and the colour of a message type.</summary>
    public static (string Title, Colour Colour) TitleOf(int msgType) => msgType switch
    {
        MESSAGETYPE_SYSTEM => (Texts.MES_INDEX_SP_36013, Tones.Chat.System),
        MESSAGETYPE_PUBLIC => (Texts.MES_INDEX_SP_36002, Tones.Chat.Public),
        MESSAGETYPE_PARTY => (Texts.MES_INDEX_SP_36004, Tones.Chat.Party),
        MESSAGETYPE_BATTLE => (Texts.MES_INDEX_SP_36012, Tones.Chat.System),
        MESSAGETYPE_NEAR => (Texts.MES_INDEX_SP_36001, Tones.Chat.Near),
        MESSAGETYPE_TELL => (Texts.MES_INDEX_SP_36005, Tones.Chat.Tell),
        MESSAGETYPE_GUILD => (Texts.MES_INDEX_SP_36006, Tones.Chat.Guild),
        MESSAGETYPE_CHANNEL => (Texts.MES_INDEX_SP_36019, Tones.Chat.Channel),
        MESSAGETYPE_ALL => (Texts.MES_INDEX_SP_36003, Tones.Chat.Near),
        _ => ("", Tones.Chat.Near),
    };

    public static RowForm FormOf(int msgType) => msgType switch
    {
        MESSAGETYPE_TELL => RowForm.Tell,
        MESSAGETYPE_NEAR or MESSAGETYPE_PUBLIC or MESSAGETYPE_PARTY or MESSAGETYPE_GUILD or MESSAGETYPE_CHANNEL or MESSAGETYPE_ALL => RowForm.Timed,
        _ => RowForm.Plain,
    };

    /// <summary>The rows of a child of the current tab.</summary>
    public static List<LogData> ReadRows(RowForm form, string? key) => Log.logInfoGet(form, Log.getCurrentTabId(), key,
        Attacks.isShowPlayerViewId);

    public static string? getSelectedMsgKey() => Panel?.SelectItemDataSet?.m_key;

    public static string? getSelectedMsgKeyName() => Panel?.SelectItemDataSet?.m_name;

    public static string? getSelectedMsgParam1() => Panel?.SelectItemDataSet?.m_param1;

    /// <summary>Of the party and of all partners.</summary>
    public static int getUnreadMessageNumAll() => Log.getUnreadMessageNum(MESSAGETYPE_PARTY, null) + (Log.getTab(MESSAGETYPE_TELL)?.CountUnread() ?? 0);

    public void reset() => (m_currentKey, m_currentMsgType, m_needMsgUpdate) = (null, -1, false);

    public void closeWindow() => m_needMsgUpdate = false;

    public void exit() => closeWindow();

    [Spare]
    public int getCurrentChatMsgType() => ChatChannelOf(m_currentMsgType);

    public void onAddMessage(int id, string? key)
    {
        m_needMsgUpdate |= id == m_currentMsgType && key == (m_currentKey ?? Log.getTabChildKeyFromChannel(id)); // the first talk becomes the current one
        if (id is MESSAGETYPE_TELL or MESSAGETYPE_GUILD && Panel is { IsLogOpen: true } panel)
        {
            panel.UpdateFilterList();
        }
    }

    public void proceed(float frameTime, bool isOpenedExclusiveLayer)
    {
        if (m_needMsgUpdate)
        {
            updateList();
        }
    }

    /// <summary>Hides the panel under windows. The menu shows it again.</summary>
    public void draw(Graphics g, int drawType, int dcFlags)
    {
        bool mayShow = Game.m_controlMode is GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_PLDEAD
            or GameDataSet.CTRLMODE_CHAT_MODE_WINDOW or GameDataSet.CTRLMODE_EMOTE_WINDOW;
        if (!mayShow || Game.isOpen_ExclusiveWindow())
        {
            Panel?.EnableChange(false);
        }
    }

    public void updateList() => updateMessageList(ignoreKey: false);

    /// <summary>Fills the panel from the current tab, whose lines then count as read.</summary>
    /// <param name="ignoreKey">Shows the lines that belong to no child.</param>
    public void updateMessageList(bool ignoreKey)
    {
        int type = Log.getCurrentTabMessageType();
        string? key = ignoreKey ? null : Log.getCurrentTabChildKey();
        (string title, Colour colour) = TitleOf(type);
        if (type == MESSAGETYPE_TELL && Game.getTellCharacterId() >= 1 && !string.IsNullOrEmpty(getSelectedMsgKey()))
        {
            title = Log.getCurrentTabChildName() is { Length: > 0 } shown ? shown : Game.getTellCharacterName(); // a new whisper changes the partner
        }
        Log.setRead(type, key);
        (m_currentMsgType, m_currentKey, m_needMsgUpdate) = (type, key, false);
        Panel?.LogSetUp(ReadRows(FormOf(type), key), title, colour, type);
    }

    /// <summary>Turns the log and the chat mode to what was chosen in the panel's filter.</summary>
    /// <param name="openSelectWindow">The tell row without a partner opens the friend list.</param>
    public void changeLogMode(int msgType, bool openSelectWindow)
    {
        if (msgType < 0)
        {
            return;
        }
        Log.setCurrentTabFromChannel(msgType);
        Game.m_MainUI.setChatMode(ChatModes.ModeOf(msgType));
        string key = getSelectedMsgKey() ?? "";
        switch (msgType)
        {
            case MESSAGETYPE_TELL when int.TryParse(key, CultureInfo.InvariantCulture, out int partner):
                Log.changeTellCharacterCurrentId(partner);
                Game.setTellChatParam(partner, getSelectedMsgKeyName()!, getSelectedMsgParam1()!);
                break;
            case MESSAGETYPE_TELL when openSelectWindow:
                Game.clearTellChatParam();
                Game.openFriendListWindow(backBtn: false);
                break;
            case MESSAGETYPE_GUILD when key.Length > 0:
                Log.changeGuildCurrentId(key);
                break;
            case MESSAGETYPE_CHANNEL:
                Log.changeChannelCurrentId(0);
                break;
        }
        updateMessageList(ignoreKey: key.Length == 0 && msgType is not (MESSAGETYPE_CHANNEL or MESSAGETYPE_TELL)); // every whisper has a key
    }

    public void cleanup()
    {
    }

    public void proceed(float flameTime)
    {
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }
}
