/*
 * Gets the server list, makes m_ServerMenu from it and picks the server to connect to. startGame
 * reuses a recent list or changes to the waiting task, in which Task_GetServerState polls until
 * the list has come. checkSelectChatType and setLastSelectedServer then look for a row, by kind of
 * chat or by the last choice, and TryTake stores its address and ids and changes to TASK_ATT_IDLE.
 * m_selChatType, m_continueFlag and m_serverCheckTime carry the state from task to task, so the
 * order of these calls matters.
 */
using static yxMobile.ServerStateGetter;

namespace mainMode;

/// <summary>From the title menu to a server: by the kind of chat, or the one of the last time.</summary>
public sealed partial class ModeGraphicTitle
{
    public const int RES_LAST_SEL_SERVER_NONE = -1, RES_LAST_SEL_SERVER_NOT_FOUND = 0, RES_LAST_SEL_SERVER_FOUND = 1;
    public const int RES_LAST_SEL_SERVER_MAINTENANCE = 2, RES_LAST_SEL_CHAT_TYPE_NOT_FOUND = 3;

    private const int CHAT_SELMODE_NOT_SELECT = -1, CHAT_SELMODE_NO_CHAT = 2, CHAT_SELMODE_SERVER = 3, CHAT_SELMODE_BEGINNER = 4;
    /// <summary>
    /// setLastSelectedServer reads a stored type as the selection mode plus 1, which keeps 0 free
    /// for nothing stored: 5 stands for mode 4, CHAT_SELMODE_BEGINNER.
    /// </summary>
    private const byte SERVER_SELECT_TYPE_NONE = 0, SERVER_SELECT_TYPE_SERVER = 4, SERVER_SELECT_TYPE_BEGINNER = 5;
    private const int MAX_SHOW_SERVER = 5, GET_SERVERSTATE_INTERVAL_DEFAULT = 180;

    /// <summary>By a server's chat mode.</summary>
    private static readonly int[] m_convertToSelChatType = [0, 1, 2, CHAT_SELMODE_BEGINNER];

    private readonly List<MENU_VALUE_DEF> m_ServerMenu = [];
    private string m_LastSelServerID = "";
    private int m_selChatType = CHAT_SELMODE_NOT_SELECT, m_AllServerNum, m_GetServerStateInterval;
    private bool m_listFailed;

    /// <summary>When the list was fetched, in seconds of the client's clock; 0 for never.</summary>
    private long m_serverCheckTime;

    private static long NowSeconds => JavaSystem.currentTimeMillisStatic() / 1000;

    /// <summary>
    /// While Game has no getter, one instance kept here stands in, so callers need no null check
    /// and its state lasts from frame to frame.
    /// </summary>
    private ServerStateGetter ServerStates { get => Game.getServerStateGetter() ?? field; } = new();

    /// <returns>The first row that shows, and the cursor's row from there.</returns>
    public static (int Scroll, int Row) ScrollFor(int index, int count)
    {
        // An index below 5 stays on the first page. Later ones come to the middle, two rows down,
        // but the scroll stops at the last full page. Index 7 of 20 gives scroll 5 and row 2;
        // index 19 of 20 gives min(17, 15) = 15 and row 4.
        int scroll = index < MAX_SHOW_SERVER ? 0 : Math.Min(index - MAX_SHOW_SERVER / 2, count - MAX_SHOW_SERVER);
        return (scroll, index - scroll);
    }

    /// <summary>Call in each frame of <see cref="TASK_GETSVERVERSTATE_WAIT"/>.</summary>
    /// <returns>True when the list has come, or has failed.</returns>
    [Spare]
    public bool Task_GetServerState()
    {
        int result = ServerStates.initialize(Game.getSsgUrl());
        if (result == 0)
        {
            return false;
        }
        m_listFailed = result == -1;
        // A failed fetch or a list without front servers leaves the time at 0, so the next
        // startGame fetches again. makeServerList sets m_AllServerNum before it looks for front
        // servers, so the next line has to put it back to 0.
        m_serverCheckTime = !m_listFailed && makeServerList() ? NowSeconds : 0;
        m_AllServerNum = m_serverCheckTime == 0 ? 0 : m_AllServerNum;
        m_cursor = m_scroll = 0;
        m_iInputKey.cleanup();
        checkSelectChatType();
        // Characters on the account count as an earlier play. This comes after checkSelectChatType
        // on purpose: there IsFirstPlay must still be true, so that such a player is sent to the
        // game menu.
        if (ServerStates.getMyCharacterNum() > 0 && !Options.isEnablePlayed())
        {
            Options.setEnablePlayed(true);
            Options.save(false);
        }
        return true;
    }

    /// <returns>False when there is no front server.</returns>
    public bool makeServerList()
    {
        ServerStateGetter list = ServerStates;
        Game.setMyCharacterNum(list.getMyCharacterNum());
        m_GetServerStateInterval = list.getServerInfoInterval() < 1 ? GET_SERVERSTATE_INTERVAL_DEFAULT : list.getServerInfoInterval();
        // These are positions in the full list. Each entry keeps its own as GAME_START_BASE_GS +
        // index, so ServerOf finds the right server even when rows are left out: with usable [0,
        // 3], row 1 still leads to server 3.
        int[] usable = [.. Enumerable.Range(0, list.getServerTotal()).Where(i => !Game.isChallengeMapMode() || list.getServerInfo(i)!.m_challengeMap)];
        m_AllServerNum = usable.Length;
        FeServerInfo[] fronts = [.. Enumerable.Range(0, list.getFeServerTotal()).Select(i => list.getFeServerInfo(i)!)];
        if (fronts.MinBy(static front => front.m_connect_num) is not { } emptiest)
        {
            return false;
        }
        ListFrontServers(fronts);
        m_ServerMenu.Clear();
        foreach (int index in usable)
        {
            ServerInfo server = list.getServerInfo(index)!;
            // Every row gets the port of the front server with the fewest connections, and its
            // address too, unless m_ServerUri is set. The ids in GameDataSet go before those of
            // the server when they are whole numbers; otherwise the server's own are used.
            m_ServerMenu.Add(new()
            {
                m_URL = GameDataSet.m_ServerUri.Length > 0 ? GameDataSet.m_ServerUri : emptiest.m_uri ?? server.m_uri ?? "",
                m_intEx1 = emptiest.m_port,
                m_intEx2 = int.TryParse(GameDataSet.m_ServerWdId, out int world) ? world : server.m_worldId,
                m_intEx3 = int.TryParse(GameDataSet.m_ServerChId, out int channel) ? channel : server.m_channelId,
                m_intEx4 = int.TryParse(GameDataSet.m_ServerGsId, out int gameServer) ? gameServer : server.m_connectGsId,
                m_Flag = GAME_START_BASE_GS + index,
                m_Param = server.m_chatMode,
                m_Info = server.m_hint ?? "",
            });
        }
        return true;
    }

    /// <returns>One of the RES_LAST_SEL constants.</returns>
    public int setLastSelectedServer()
    {
        if (m_LastSelServerID.Length == 0)
        {
            return RES_LAST_SEL_SERVER_NONE;
        }
        int stored = Options.getGameServerSelectType(), index = -1;
        if (stored == SERVER_SELECT_TYPE_SERVER)
        {
            index = FindServer(server => server.m_serverId == m_LastSelServerID);
        }
        else if (stored is > SERVER_SELECT_TYPE_NONE and <= SERVER_SELECT_TYPE_BEGINNER)
        {
            // This stays set even when no server is found. Stored type 3 gives kind 2, and the
            // first server of that kind is taken; unless the player continues, it must also be a
            // default start server.
            m_selChatType = stored - 1;
            index = FindServer(server => ChatTypeOf(server) == m_selChatType && (m_continueFlag || server.m_defstart == 1));
        }
        if (index < 0)
        {
            // The second search drops the default start condition, to tell a kind without a
            // fitting server from a kind that is missing. Stored type 4 asks for kind 3, which
            // ChatTypeOf never gives, so a lost server ends as RES_LAST_SEL_CHAT_TYPE_NOT_FOUND.
            return FindServer(server => ChatTypeOf(server) == stored - 1) >= 0 ? RES_LAST_SEL_SERVER_NOT_FOUND : RES_LAST_SEL_CHAT_TYPE_NOT_FOUND;
        }
        setNewServerSelectIndex(index);
        if (!TryTake(index))
        {
            return RES_LAST_SEL_SERVER_MAINTENANCE;
        }
        Game.m_connectionTCPPort = m_ServerMenu[index].m_intEx1;
        return RES_LAST_SEL_SERVER_FOUND;
    }

    /// <summary>
    /// Mode 3 becomes 4, CHAT_SELMODE_BEGINNER; a mode outside the table, such as 7, becomes 0.
    /// </summary>
    private static int ChatTypeOf(ServerInfo server) => m_convertToSelChatType.ElementAtOrDefault(server.m_chatMode);

    private static bool IsOpen(ServerInfo server) => server.m_state != ServerInfo.SVINFO_STATE_MAINTENANCE || server.m_tokken > 0;

    private ServerInfo ServerOf(MENU_VALUE_DEF entry) => ServerStates.getServerInfo(entry.m_Flag - GAME_START_BASE_GS)!;

    /// <summary>
    /// Gives a row of m_ServerMenu, not a position in the full list, and -1 when none fits. Rows
    /// whose server the getter no longer knows are passed over.
    /// </summary>
    private int FindServer(Func<ServerInfo, bool> fits) =>
        m_ServerMenu.FindIndex(entry => ServerStates.getServerInfo(entry.m_Flag - GAME_START_BASE_GS) is { } server && fits(server));

    private int getDefaultStartServerIndex() => FindServer(static server => server.m_defstart == 1);

    private void setNewServerSelectIndex(int index) => (m_scroll, m_cursor) = ScrollFor(index, m_AllServerNum);

    private void startGame()
    {
        m_cursor = 0;
        if (m_AllServerNum == 0)
        {
            m_serverCheckTime = 0;
        }
        else if (IsFirstPlay)
        {
            TakeDefaultChatType();
        }
        // With an interval of 180, a list of exactly 180 seconds is still used and one of 181 is
        // fetched anew.
        if (m_serverCheckTime == 0 || NowSeconds - m_serverCheckTime > m_GetServerStateInterval)
        {
            changeTask(TASK_GETSVERVERSTATE_WAIT);
            return;
        }
        if (IsFirstPlay)
        {
            checkSelectChatType();
            return;
        }
        // The list is recent, but the challenge mode may have changed since it came, so the rows
        // are filtered again without a fetch.
        makeServerList();
        // When capacity is over, the error task is already set, and a last server that was found
        // has set TASK_ATT_IDLE. Only when neither holds may the choice of chat type replace the
        // task.
        if (!checkCapacityOver() && !(m_continueFlag && TryLastServer() == RES_LAST_SEL_SERVER_FOUND))
        {
            changeTask(TASK_SEL_CHAT_TYPE);
        }
    }

    private void TakeDefaultChatType()
    {
        if (getDefaultStartServerIndex() is not (>= 0 and var index))
        {
            return;
        }
        m_selChatType = ChatTypeOf(ServerOf(m_ServerMenu[index]));
        // Kinds 0 to 2 are stored as 1 to 3; kind 4 is stored as 0.
        StoreSelectType(m_selChatType <= CHAT_SELMODE_NO_CHAT ? m_selChatType + 1 : SERVER_SELECT_TYPE_NONE);
    }

    private static void StoreSelectType(int type)
    {
        Options.setGameServerSelectType((byte)type);
        Options.save(false);
    }

    private int TryLastServer()
    {
        int result = setLastSelectedServer();
        if (result is RES_LAST_SEL_SERVER_MAINTENANCE or RES_LAST_SEL_SERVER_NONE)
        {
            EndContinue();
            m_cursorTitleMenu = NoCursor;
        }
        else if (result == RES_LAST_SEL_CHAT_TYPE_NOT_FOUND)
        {
            Game.m_autoGreeting.deleteObject();
        }
        return result;
    }

    private void EndContinue()
    {
        m_continueFlag = false;
        Game.setContinueGame(false);
    }

    private bool checkCapacityOver()
    {
        // A player with a token passes the limit. On true the task has already changed, so callers
        // must not set another.
        bool isOver = !Game.isTokken() && ServerStates.getFsOverConnect() > 0;
        if (isOver)
        {
            changeTask(TASK_SHOW_ERROR);
            EndContinue();
        }
        return isOver;
    }

    private void checkSelectChatType()
    {
        makeServerList();
        if (checkCapacityOver())
        {
            return;
        }
        // The account has characters though no play is recorded, so the player gets the game menu
        // instead of being put on the default server.
        if (IsFirstPlay && Game.getMyCharacterNum() > 0)
        {
            m_selChatType = CHAT_SELMODE_NOT_SELECT;
            changeTask(TASK_TITLEMENU);
            return;
        }
        if (IsFirstPlay)
        {
            TakeDefaultChatType();
        }
        if (m_selChatType == CHAT_SELMODE_NOT_SELECT)
        {
            // Without a chosen kind only a continue can be settled here, by the last server. A new
            // game counts as not found and so leads to the choice of chat type.
            int last = m_continueFlag ? TryLastServer() : RES_LAST_SEL_SERVER_NOT_FOUND;
            if (last != RES_LAST_SEL_SERVER_FOUND)
            {
                changeTask(last is RES_LAST_SEL_SERVER_MAINTENANCE or RES_LAST_SEL_SERVER_NONE ? TASK_SHOW_ERROR : TASK_SEL_CHAT_TYPE);
            }
            return;
        }
        // Looks first for an open server that fits, then for any that fits: if there are only
        // closed ones, the player sees the error.
        int index = FindServer(server => Fits(server) && IsOpen(server));
        if (index >= 0)
        {
            TryTake(index);
        }
        else if (FindServer(Fits) >= 0)
        {
            GameMain.getInstance().clearVersionUpTime();
            changeTask(TASK_SHOW_ERROR);
        }

        bool Fits(ServerInfo server) => server.m_lang_exclusive > 0 && ChatTypeOf(server) == m_selChatType;
    }

    private void chatSelectNext()
    {
        m_selChatType = m_menu[0].m_Param;
        checkServerListNext();
        // Comes after checkServerListNext, which may read the earlier stored type through
        // setLastSelectedServer; storing first would change what a continue finds.
        if (Options.getGameServerSelectType() != SERVER_SELECT_TYPE_NONE)
        {
            StoreSelectType(m_selChatType == CHAT_SELMODE_SERVER ? SERVER_SELECT_TYPE_NONE : m_selChatType + 1);
        }
    }

    private void checkServerListNext()
    {
        if (IsFirstPlay)
        {
            TakeDefaultChatType();
        }
        // A new game never asks for the last server. When that server was found, the task has
        // already changed, and another check could overwrite the choice.
        if (!m_continueFlag || setLastSelectedServer() is not (RES_LAST_SEL_SERVER_FOUND or RES_LAST_SEL_CHAT_TYPE_NOT_FOUND))
        {
            checkSelectChatType();
        }
    }

    private void ServerListKeys()
    {
        if (m_iInputKey.oneCheckKey(DisplayKeyCode.KEY_SOFT1))
        {
            changeTask(TASK_SEL_CHAT_TYPE);
        }
        else if (m_iInputKey.oneCheckKey(DisplayKeyCode.KEY_0) && ServerStates.getServerInfo(m_cursor + m_scroll)?.m_tokken > 0)
        {
            (m_serverCheckTime, m_cursor) = (0, 0);
            // With the time at 0, the next startGame fetches the list however recent it is.
            changeTask(TASK_TITLE);
        }
        else if (m_ServerMenu.Count > 0)
        {
            TryTake(0);
        }
    }

    /// <returns>False for a server under maintenance; then the version is checked anew.</returns>
    private bool TryTake(int index)
    {
        MENU_VALUE_DEF entry = m_ServerMenu[index];
        ServerInfo server = ServerOf(entry);
        // Nothing has been written yet, so a refused server leaves the earlier choice as it was.
        if (!IsOpen(server))
        {
            GameMain.getInstance().clearVersionUpTime();
            return false;
        }
        Game.setChatMode(entry.m_Param);
        Game.setTokken(Math.Max(server.m_tokken, 0));
        (GameDataSet.m_GameServerURI, GameDataSet.m_GameServerName) = (entry.m_URL, server.m_serverName ?? "");
        (Game.m_worldId, Game.m_channelId, Game.m_gsId) = (entry.m_intEx2, entry.m_intEx3, entry.m_intEx4);
        // The field and the options are set together, so that a continue can find the server by
        // its id. A missing id becomes empty, which setLastSelectedServer takes as no last server.
        Options.setLastServerSelected(m_LastSelServerID = server.m_serverId ?? "");
        Options.optionUpdated();
        Options.save(false);
        changeTask(TASK_ATT_IDLE);
        return true;
    }
}
