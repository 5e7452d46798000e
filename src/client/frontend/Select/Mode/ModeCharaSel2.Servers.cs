/*
 * Chooses, shows and changes the server, with m_server as the present one. FirstServer proposes
 * one and UseServer copies its ids and settings into the game. Taps on the list or on the
 * recommendation end in ChangeServer, which either returns to the menu or saves the choice, drops
 * the old connection and calls Connect. After the sign-in FollowServer takes the fresh entry with
 * the same id, so the state shown is the new one.
 */
using static yxMobile.ServerStateGetter;

namespace mainMode;

/// <summary>Which server the player is on.</summary>
public sealed partial class ModeCharaSel2
{
    /// <summary>Of the server's name after a change: seconds, and how much it grows.</summary>
    private const float PulseTime = 0.4f, PulseGrowth = 0.2f;

    private static readonly JoyConInformationDataSet s_serverGuide = new(CharacterSelectControl.JOYCON_GROUP_ID,
        [new(NICON_TYPE.BTN_UPDOWN, 3415), new(NICON_TYPE.BTN_CLEAR, 3416), new(NICON_TYPE.BTN_SELECT, 3417)]);

    private ServerListControl? m_serverList;

    /// <summary>Each sign-in brings a new list, so compare the ids.</summary>
    private ServerInfo? m_server;
    /// <summary>
    /// Seconds left of the pulse; 0 when none is running.
    /// </summary>
    private float m_pulseLeft;

    /// <summary>One of the state constants of a server.</summary>
    public int m_selectedServerCondition => m_server?.m_state ?? -1;

    /// <summary>
    /// Built anew at each reading, and empty while there is no list.
    /// </summary>
    private ServerInfo[] Servers =>
        Game.getServerStateGetter() is { } list ? [.. Enumerable.Range(0, list.getServerTotal()).Select(i => list.getServerInfo(i)!)] : [];

    /// <summary>The emptiest one, offered while the present one is not fine.</summary>
    private ServerInfo? RecommendedServer => m_selectedServerCondition == ServerInfo.SVINFO_STATE_FINE
        ? null
        : Servers.Where(static server => server.m_state == ServerInfo.SVINFO_STATE_FINE).MinBy(static server => server.m_ppct);

    public void TapChangeServer()
    {
        if (m_mode != CHRSEL_MODE.SELECT)
        {
            return;
        }
        GameDataSet.clientAccountActionNotify(GameDataSet.ACCOUNT_ACTION_TYPE_SERVER_SELECT, param2: 1, param3: 0, param4: 0, paramS1: "", memo: "");
        // Pushed before the list opens, so that ChangeServer can pop back to the same entry when
        // the server stays.
        PushMenu(CHRSEL_MODE.SERVER_SELECT);
        m_screen?.SetJoyConInfo(s_serverGuide);
        m_serverList = ZQResources.Load<Template>(ServerListControl.Path)!.Open(ZQUITools.FindUIRoot(true)!).Get<ServerListControl>()!;
        m_serverList.initialize();
        // Passing the present server counts as no change: the list closes without a message.
        m_serverList.OnClickCallback = () => ChangeServer(m_server);
        // One copy serves the whole list, so the places and the ids looked up on a tap belong
        // together.
        ServerInfo[] servers = Servers;
        for (int i = 0; i < servers.Length; i++)
        {
            m_serverList.addList(i, servers[i], id => ChangeServer(Array.Find(servers, server => server.m_serverId == id)));
        }
        m_serverList.UpdateItemScale(Array.FindIndex(servers, IsPresent));
        m_serverList.resetPosition();
    }

    public void TapRecommendServerButton()
    {
        if (m_mode != CHRSEL_MODE.SELECT)
        {
            return;
        }
        GameDataSet.clientAccountActionNotify(GameDataSet.ACCOUNT_ACTION_TYPE_SERVER_OPTIMUS, param2: 0, param3: 0, param4: 0, paramS1: "", memo: "");
        // Null when there is nothing to recommend; ChangeServer then leads back to the selection.
        ChangeServer(RecommendedServer);
    }

    private bool IsPresent(ServerInfo server) => server.m_serverId == m_server?.m_serverId;

    /// <summary>
    /// A server under maintenance still counts as open when its m_tokken is above 0.
    /// </summary>
    private static bool IsOpen(ServerInfo server) => server.m_state != ServerInfo.SVINFO_STATE_MAINTENANCE || server.m_tokken > 0;

    /// <summary>The one of the last time, else the first that new players may enter, else any.</summary>
    private ServerInfo? FirstServer()
    {
        // If none is open, the first of all servers is taken, so the result is null just when the
        // list is empty.
        ServerInfo[] open = Array.FindAll(Servers, IsOpen);
        return Array.Find(open, static server => server.m_serverId == Options.getLastServerSeleted())
            ?? Array.Find(open, static server => server.m_defstart == 1)
            ?? open.FirstOrDefault()
            ?? Servers.FirstOrDefault();
    }

    private void UseServer(ServerInfo? server)
    {
        // Null is kept too, but the ids in the game then stay as they were.
        m_server = server;
        if (server is null)
        {
            return;
        }
        (Game.m_worldId, Game.m_channelId, Game.m_gsId) = (server.m_worldId, server.m_channelId, server.m_connectGsId);
        Game.setChatMode(server.m_chatMode);
        GameDataSet.m_GameServerName = server.m_serverName ?? "";
    }

    private void ChangeServer(ServerInfo? server)
    {
        CloseServerList();
        if (server is null || IsPresent(server) || !IsOpen(server))
        {
            PopMenu();
            // No server and the present server go back silently; a closed one also gets a message.
            if (server is not null && !IsPresent(server))
            {
                Say(Texts.SERVER_CLOSED);
            }
            return;
        }
        // Saved before connecting, so FirstServer finds it next time even if this connection
        // fails.
        Options.setLastServerSelected(server.m_serverId ?? "");
        Options.save(false);
        // The old connection is given up before UseServer sets the new ids, and Connect comes last
        // because it needs them. Connect also clears the menu stack, so the entry pushed for the
        // list needs no pop here.
        OwnCharacters.detachAutoConnect();
        AutoSignIn.cleanup();
        UseServer(server);
        ShowServers();
        m_pulseLeft = PulseTime;
        Connect();
    }

    /// <summary>After a sign-in: the server may have filled up.</summary>
    private void FollowServer()
    {
        // The old entry stays if the new list lacks this server.
        m_server = Array.Find(Servers, IsPresent) ?? m_server;
        ShowServers();
    }

    private void ShowServers()
    {
        m_screen?.SetServerButtonInfo(m_server is not null, scale: 1);
        m_screen?.ShowRecommendServer(RecommendedServer is not null, RecommendedServer);
    }

    private void PulseServerName(float seconds)
    {
        // Time runs in SELECT alone, so a pulse set by ChangeServer waits until the new list of
        // characters is shown.
        if (m_pulseLeft <= 0 || m_mode != CHRSEL_MODE.SELECT)
        {
            return;
        }
        m_pulseLeft = Math.Max(m_pulseLeft - seconds, 0);
        // Half a sine wave: with 0.4 seconds left the scale is 1, with 0.2 it is 1.2, and at 0 it
        // is 1 again, so the name ends at its usual size.
        m_screen?.SetServerButtonInfo(true, 1 + PulseGrowth * MathF.Sin(m_pulseLeft / PulseTime * MathF.PI));
    }

    private void CloseServerList()
    {
        if (m_serverList.Live())
        {
            // Made inactive first, so that it is out of sight even if the destruction takes effect
            // later.
            m_serverList.Node.Active = false;
            Scene.Destroy(m_serverList.Node);
        }
        m_serverList = null;
    }
}
