using static yxMobile.ServerStateGetter;

namespace mainMode;

/// <summary>The tasks of a title menu with its own choice of servers. They lead to each other, but no way of the game leads to them.</summary>
public sealed partial class ModeGraphicTitle
{
    public const int TASK_TITLE = 0x20000000, TASK_TITLEMENU = 0x20000010, TASK_ATT_IDLE = 0x20000015, TASK_TITLE_SEL_OPTION = 0x20000030;
    public const int TASK_SEL_CHAT_TYPE = 0x20000200, TASK_SHOW_SERVERLIST = 0x20000202, TASK_GETSVERVERSTATE_WAIT = 0x20000204, TASK_SHOW_ERROR = 0x20000207;
    public const int TASK_GET_SERVER_STATE = 0x20000201, TASK_SHOW_SERVERLIST_NOSEL = 0x20000205, TASK_GETSVERVERSTATE_WAIT2 = 0x20000206;

    // What an entry does. A server's entry has the base plus its place in the list of servers.
    private const int GAME_START = 1, GAME_OPTION = 18, GAME_RETTITLE = 20, LUNCH_BROW = 32, GAME_START_BASE_GS = 256;

    private const int NoCursor = -1;

    /// <summary>For the places of the chat-type list: the type, and the message with its name.</summary>
    private static readonly int[] m_chatType = [1, 0, 2, 3];

    /// <summary>The list that the present task shows.</summary>
    public List<MENU_VALUE_DEF> m_menu { get; } = [];

    public int m_cursor { get; private set; }

    public int m_scroll { get; private set; }

    public void changeTask(int task)
    {
        m_nTaskIndex = task is TASK_SHOW_SERVERLIST_NOSEL or TASK_GETSVERVERSTATE_WAIT2 ? TASK_SHOW_SERVERLIST : task;
        switch (m_nTaskIndex)
        {
            case TASK_TITLE:
                Music.play(SoundData.MUSIC_TITLE, 0, -1, -1, 0);
                m_selChatType = CHAT_SELMODE_NOT_SELECT;
                Game.setContinueGame(false);
                Game.setContinueGameByOpening(false);
                Game.m_progBar.cleanup();
                Game.m_autoGreeting.initTask(CAutoGreeting.TYPE_SKY);
                break;
            case TASK_TITLEMENU:
                makeMenu();
                break;
            case TASK_SEL_CHAT_TYPE when !m_listFailed && !checkCapacityOver():
                ListChatTypes();
                break;
            case TASK_SHOW_SERVERLIST when m_LastSelServerID.Length > 0 && !checkCapacityOver():
                m_menu.Clear();
                m_menu.AddRange(m_ServerMenu.Select((entry, i) =>
                    new MENU_VALUE_DEF { m_Info = entry.m_Info, m_Param = i }));
                setNewServerSelectIndex(Math.Max(m_ServerMenu.FindIndex(entry => ServerOf(entry).m_serverId == m_LastSelServerID), 0));
                break;
        }
    }

    public void keyEventProceed()
    {
        switch (m_nTaskIndex)
        {
            case TASK_TITLE when !Game.m_serverErrorRetryFlag:
                TitleKeys();
                break;
            case TASK_TITLEMENU:
                MenuKeys();
                break;
            case TASK_SHOW_SERVERLIST:
                ServerListKeys();
                break;
            case TASK_GET_SERVER_STATE or TASK_GETSVERVERSTATE_WAIT:
                m_iInputKey.cleanup();
                Game.flushKeyEvent();
                break;
        }
    }

    private void ResetMenus()
    {
        (m_cursorTitleMenu, m_scroll) = (NoCursor, 0);
        m_selChatType = CHAT_SELMODE_NOT_SELECT;
        m_cursor = 0;
        m_AllServerNum = ServerStates.getServerTotal();
        m_LastSelServerID = Options.getLastServerSeleted();
    }

    private void ListChatTypes()
    {
        m_menu.Clear();
        m_cursor = 0;
        for (int place = 0; place < m_chatType.Length - 1; place++)
        {
            int type = m_chatType[place];
            ServerInfo[] servers = [.. m_ServerMenu.Select(ServerOf).Where(server => ChatTypeOf(server) == type)];
            if (servers is [{ m_hint: { Length: > 0 } hint }, ..] && servers.Any(static server => server.m_lang_exclusive > 0))
            {
                m_menu.Add(new() { m_Info = hint, m_Param = type });
            }
        }
        m_menu.Add(new() { m_Info = Texts.SERVER_ANY, m_Param = CHAT_SELMODE_SERVER });
        if (m_AllServerNum == 1)
        {
            chatSelectNext();
        }
    }

    /// <returns>The cursor after the up and down keys, which go round.</returns>
    private int Moved(int cursor, int count) =>
        m_iInputKey.repeatCheckKey(DisplayKeyCode.KEY_UP) ? (cursor <= 0 ? count : cursor) - 1
        : m_iInputKey.repeatCheckKey(DisplayKeyCode.KEY_DOWN) ? (cursor + 1) % Math.Max(count, 1)
        : cursor;

    /// <summary>An entry of a list.</summary>
    public sealed class MENU_VALUE_DEF
    {
        public string m_URL = "", m_Info = "";

        /// <summary>Of a server: port, world, channel and game server.</summary>
        public int m_intEx1, m_intEx2, m_intEx3, m_intEx4;

        /// <summary>What choosing it does, and with what.</summary>
        public int m_Flag, m_Param;

        public bool m_enable = true;
    }
}
