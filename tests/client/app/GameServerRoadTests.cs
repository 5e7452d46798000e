/*
 * Plays the real client against a server in the same process and checks both ends: what the client
 * shows and what the world holds. Road runs the client's frames until a condition holds, and
 * EnterWorld is the common way from a guest login to a character standing in the zone. Ear counts
 * the bytes the client left unread in a message, so a layout on which the two sides differ shows
 * up. The world's complaints gather in _notes, which a test that expects none checks at its end.
 */
using mainMode;
using observer;
using RMQ;
using util;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>The real client against the local world: what one of them writes, the other must read.</summary>
public sealed class GameServerRoadTests : IDisposable
{
    private readonly Road _road = new();
    private readonly List<string> _notes = [];

    /// <summary>
    /// Hooked up before a test does anything, so that complaints about the login are caught too.
    /// </summary>
    public GameServerRoadTests() => _road.World.Noted += _notes.Add;

    private static GameDataSet Game => Road.Game!;

    public void Dispose() => _road.Dispose();

    [Fact]
    public void A_new_player_makes_a_character_comes_into_the_world_walks_and_leaves()
    {
        Server.Character me = EnterWorld();
        SendMessage send = Find<SendMessage>(INSTANCEID.SENDMESSAGE);
        send.logoutSeqStartRequest(300);
        // The key comes from the server in answer to the request above, and the logout itself has
        // to send it back.
        Road.Until(static () => Game.logoutKey.Length > 0);
        send.logoutRequest(Game.logoutKey, "AutoLogout");
        Road.Until(static () => Road.Find<ResultWindowController>() is not null); // the day's records
        Road.Find<ResultWindowController>()!.TapTitleButton();
        Road.Until(static () => Road.Select == ModeCharaSel2.CHRSEL_MODE.SELECT);
        // The character stays in the roster but no longer has a player, so the server has let go
        // of it.
        Assert.Null(me.Player);
        Assert.Empty(_notes);
    }

    [Fact]
    public void After_silence_the_game_goes_on_and_a_closed_line_is_told()
    {
        Server.Character me = EnterWorld();
        using var clock = new ClockAt(DateTimeOffset.UtcNow);
        _road.World.Faults.Silent = true;
        // A minute passes at each look, so the silence is noticed after few frames.
        Until(60, static () => Line.getState() != IRMQState.IRMQ_STATE_UP);
        _road.World.Faults.Silent = false;
        // A new position that reaches the server proves that the line works again in both senses:
        // the client sends and the world takes it.
        Game.m_myPos.set(6100, 70, 5900);
        Until(0.033, () => me.Position is { X: 6100, Z: 5900 });
        Assert.Equal((GAMEMODE.MAIN, IRMQState.IRMQ_STATE_UP), (Road.Mode, Line.getState()));

        _road.World.Faults.DropSockets();
        Until(0.033, static () => Road.Mode == GAMEMODE.ERRMESSAGE);
        Assert.Equal(IRMQState.IRMQ_STATE_CONNECTFAIL, Game.m_errLogNet.State);
        Until(0.033, static () => Road.Find<Dialog_confirm>() is not null);
        Assert.Contains($"({IRMQState.IRMQ_STATE_CONNECTFAIL})", Road.Find<Dialog_confirm>()!.m_messageText);
        Road.Find<Dialog_confirm>()!.m_buttons[0].OnClick.Run(); // try again
        Until(0.033, static () => Road.Select == ModeCharaSel2.CHRSEL_MODE.SELECT);
        // Ten frames more show that the client does not enter the world by itself after the new
        // connection.
        Road.Frames(10);
        Assert.Equal(ModeCharaSel2.CHRSEL_MODE.SELECT, Road.Select); // who plays on is the player's choice
        CharacterSelect.TapStartButton();
        Until(0.033, static () => Road.Mode == GAMEMODE.ZONEINITIALIZE);
        // The same character comes back, so nothing was made anew on the way.
        Assert.Equal(me.Id, Game.m_myCharacterId);
        Assert.Empty(_notes);

        // The clock is moved before the condition is looked at, so even the first look comes after
        // some time has passed. Real time plays no part in these waits.
        void Until(double seconds, Func<bool> holds) => Road.Until(() =>
        {
            clock.Pass(seconds);
            return holds();
        });
    }

    [Fact]
    public void Who_leaves_a_silent_server_is_not_held()
    {
        EnterWorld();
        _road.World.Faults.Silent = true;
        Game.openLogoutWindow();
        Assert.True(Game.m_LogoutWindow.isOpenLayer());
        // 16 / 0.033 is cut to 484 frames, just under 16 seconds. The server says nothing in that
        // time, so the client must leave without an answer.
        Road.Frames((int)(16 / 0.033));
        Assert.Equal(GAMEMODE.GO_PLAYDIARY, Road.Mode);
    }

    [Fact]
    public void The_player_talks_fights_falls_and_wakes_and_the_client_reads_each_answer_to_its_end()
    {
        Server.Character me = EnterWorld();
        SendMessage send = Find<SendMessage>(INSTANCEID.SENDMESSAGE);
        var ear = new Ear(SV_CHAT_MESSAGE_NOTIFY, SV_CHARACTERMOTION_NOTIFY, SV_REVIVE_NOTIFY, SV_CHARACTERJUMP_NOTIFY_WITH_JC);
        Server.Being beast = _road.World.Meadow.All.First(static b => b.Model == 1003);

        send.clientChatMessageRequest(CMessageWindow.MESSAGETYPE_NEAR, "Here I go");
        Road.Until(() => ear.Left.ContainsKey(SV_CHAT_MESSAGE_NOTIFY));
        // The player is put beside the beast and strikes at each look until its answer kills. The
        // position is set anew each time because the beast may move.
        Road.Until(() =>
        {
            Game.m_myPos.set(beast.Position.X, 70, beast.Position.Z);
            send.sendInfomationNotify(true, false);
            send.clientActionCommandNotifyNetOnly(Game.m_myPos, 0, 0x110000, 1, 0, beast.Group, beast.Id);
            // The test changes the world here, so it holds the world's gate while doing so.
            lock (_road.World.Gate)
            {
                // At most one point of health makes the next blow deadly. Min leaves a character
                // who is already at 0 there instead of bringing them back to 1.
                me.Hp = Math.Min(me.Hp, 1);
                _road.World.Advance(TimeSpan.FromSeconds(0.2));
            }
            return me.IsDead;
        });
        send.clientActionCommandNotifyNetOnly(Game.m_myPos, 0, ModeGameMain.HOMEPOINTWARP_GESTURE_GROUP_ID, ModeGameMain.HOMEPOINTWARP_GESTURE_ID, 0, 0, 0);
        // Ear listens for four kinds of message, so a count of four means that each has come at
        // least once.
        Road.Until(() => ear.Left.Count == 4);

        Assert.Equal((me.MostHp, me.Jumps), (me.Hp, Game.getJumpCounter()));
        // The kind of message stands on both sides only so that a failure names it; what is tested
        // is that no byte was left.
        Assert.All(ear.Left, static message => Assert.Equal((message.Key, 0), (message.Key, message.Value)));
        Assert.Empty(_notes);
    }

    [Fact]
    public void The_news_come_first_and_the_portal_tells_of_the_servers_and_renews_an_old_session()
    {
        _road.World.TellsNews = true;
        Road.PlayAsGuest();
        // The window may be there before its text, so the wait asks for a text that is not empty.
        Road.Until(static () => Road.Find<DialogNewsWindow>() is { Text.Text.Length: > 0 });
        Assert.Equal("Lantern Festival", Road.Find<DialogNewsWindow>()!.Title.Text);
        Assert.StartsWith("The town", Road.Find<DialogNewsWindow>()!.Text.Text);

        var servers = new ServerStateGetter();
        // A result of 0 means that there is no answer yet, so the call is repeated at each look.
        Road.Until(() => servers.initialize(Game.getSsgUrl()) != 0);
        Assert.Equal("Fernhollow", servers.getServerNameFromChannelId(1));

        Game.setQuillMarchSessionId(new string('0', 32), 1); // the game server would refuse it
        Road.Find<DialogNewsWindow>()!.exit();
        Road.Until(static () => Road.Select == ModeCharaSel2.CHRSEL_MODE.SELECT);
        Assert.Empty(_notes);
    }

    /// <summary>Without the zone's files: from the zone's loading bar on only what goes over the line.</summary>
    [Fact]
    public void A_gacha_is_loaded_played_paid_once_and_refused_without_room()
    {
        const ItemGachaManager.GachaType kind = ItemGachaManager.GachaType.DRESSUP;
        Server.Character me = EnterWorld();
        // This is enough for three bulk plays at 3000, so the refusal further down cannot come
        // from a lack of points.
        me.Belongings.Grant(new Server.Goods(Kx: 10_000));
        var ear = new Ear(SV_ITEM_GACHA_INFO_NOTIFY, SV_ITEM_GACHA_LIST_NOTIFY, SV_ITEM_GACHA_PLAY_RESPONSE, SV_ITEM_GACHA_BONUS_GET_ITEM_RESPONSE,
            SV_ITEM_GACHA_BADGE_INFO_NOTIFY);
        ItemGachaManager gachas = Find<ItemGachaManager>(INSTANCEID.ITEMGACHA_MANAGER);
        gachas.loadStart(kind, "", reload: false, useDebug: false);
        // The load state and the list message are both awaited, since the checks below need the
        // lineup and Ear needs to have heard the message.
        Road.Until(() => gachas.getLoadState(kind) == ItemGachaManager.LoadState.LOADED && ear.Left.ContainsKey(SV_ITEM_GACHA_LIST_NOTIFY));
        ItemGachaDataSet gacha = gachas.getItemGachaDataSet(kind)!;
        Assert.Equal(("Dawn Wardrobe", 13, 11, 3000, 2, true), (gacha.m_gachaName, gacha.m_lineupItemList!.Length, gacha.getBulkCount(), gacha.getBulkPrice(),
            gacha.CountPreviewModelData(), gacha.isFirstFreePlay()));
        // A prize whose item was not found has a null m_item, which fails here like a wrong
        // number.
        Assert.All(gacha.m_lineupItemList, static prize => Assert.Equal(prize.m_payItemId, prize.m_item?.nItemSrcId));

        Play(ItemGachaManager.PlayMode.FIRST_FREE);
        // The free play costs nothing, so all 10,000 are still there, and the gacha moves on to
        // its second half.
        Assert.Equal((ItemGachaManager.PlayState.RESULT, 10_000, true), (gachas.getPlayState(kind), me.Belongings.Points.Kx, gacha.isSecondHalfPlay()));
        Play(ItemGachaManager.PlayMode.BULK);
        // Eleven prizes for 3000 leave 7000, and the client's own count must agree with the
        // server's.
        Assert.Equal((11, 7000, 7000), (gacha.m_playResultData!.m_getItemList!.Length, me.Belongings.Points.Kx, Game.m_myStatus.GetAccountPoint()));

        // Asked again by the same name, as after a lost connection: told again, not paid again
        ItemGachaManager.PlayData play = gachas.getStateData(kind)!.m_playData!;
        string won = Won();
        // The old result is removed so that the wait below can only end with a new answer.
        gacha.m_playResultData = null;
        gachas.requestPlay(kind, play.m_gachaId, play.m_playMode, play.m_playCount, false, play.m_transactionId);
        Road.Until(() => gacha.m_playResultData is not null);
        // The same prizes and still 7000: the transaction's id made the server repeat its answer
        // and not draw or charge again.
        Assert.Equal((won, 7000), (Won(), me.Belongings.Points.Kx));

        me.Bag.Capacity = 0; // some of so many prizes need a slot of their own
        Play(ItemGachaManager.PlayMode.BULK);
        // A refusal for lack of room costs nothing, so the points stay at 7000.
        Assert.Equal((ItemGachaManager.PlayState.ERROR, 7000), (gachas.getPlayState(kind), me.Belongings.Points.Kx));
        // The bonus item below needs a slot too.
        me.Bag.Capacity = 150;

        // The stars are set on the server alone; the client learns of them from the answer, where
        // 10 minus the price leaves 0.
        me.Roster.State<Server.GachaAccount>().Of(Server.GachaKind.Find(Server.GachaType.DressUp, "")!).SilverStars = 10;
        Assert.True(gachas.bonusGetItemStart(kind, "116"));
        Road.Until(() => gachas.getBonusState(kind) == ItemGachaManager.BonusState.RESULT);
        Assert.Equal((1, 0), (me.Bag.CountOf(Server.Catalogue.Find(116)), gacha.m_userData!.m_silverStarNum));
        Assert.All(ear.Left, static left => Assert.Equal(0, left.Value));
        Assert.Empty(_notes);

        // The numbers are sorted, so two results with the same prizes are equal whatever order
        // they come in.
        string Won() => string.Join(' ', gacha.m_playResultData!.m_getItemList!.Select(static item => item.m_gachaItemId).Order());

        // An error left by an earlier play is cleared first, or the wait could end on it. Both
        // ends are awaited and the caller checks which one came.
        void Play(ItemGachaManager.PlayMode mode)
        {
            gachas.clearErrorStatus(kind);
            Assert.True(gachas.playStart(kind, mode));
            Road.Until(() => gachas.getPlayState(kind) is ItemGachaManager.PlayState.RESULT or ItemGachaManager.PlayState.ERROR);
        }
    }

    /// <summary>
    /// Leaves the client in MAIN and the character at x 6300, z 5800 on both sides. It expects a
    /// new account: the wait for exactly one character would not end with more.
    /// </summary>
    private Server.Character EnterWorld()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select is ModeCharaSel2.CHRSEL_MODE.SELECT);
        Road.Click("Start");
        // The next window is built in the frames after a click, so its button cannot be clicked at
        // once.
        Road.Frames(2);
        Road.Click("Woman");
        Road.Frames(2);
        Road.Click("Next");
        Road.Until(() => Roster.All.Count == 1);
        Server.Character me = Roster.All[0];
        Road.Until(static () => Road.Mode == GAMEMODE.ZONEINITIALIZE);
        Assert.Equal((me.Id, 1, "Fernhollow Meadow"), (Game.m_myCharacterId, me.Look.Sex, Game.m_zoneChangeName));

        // The zone's loading would normally send this and read the answer. Here both are done by
        // hand, which spares the test the zone's files.
        Assert.True(Find<ModeZoneInitialize>(INSTANCEID.GAMEMODE_ZONEINITIALIZE).sendOnMap());
        RecvMessage receive = Find<RecvMessage>(INSTANCEID.RECV_MESSAGE);
        Road.Until(() => receive.getOnMapYourCharacterNotifyData() is not null);
        byte[] answer = receive.getOnMapYourCharacterNotifyData()!;
        // The stored bytes are handed to the reader from their start; reading them is what takes
        // the client to MAIN.
        receive.doOnMapYourCharacterNotify(new(answer, 0, answer.Length), "test");
        Road.Until(static () => Road.Mode == GAMEMODE.MAIN);
        Game.m_myPos.set(6300, 70, 5800);
        // The position is only sent while the client plays on, so the wait also shows that the
        // server now takes the character's steps.
        Road.Until(() => me.Position is { X: 6300, Z: 5800 });
        return me;
    }

    private static IRMQ Line => Find<IRMQ>(INSTANCEID.RMQ);

    /// <summary>
    /// Found anew at each use through the session's id, so it works only after the login has set
    /// one.
    /// </summary>
    private Server.Roster Roster => _road.World.RosterOf(_road.World.Accounts.Find(Game.getQuillMarchSessionId()!)!);

    private static T Find<T>(string key) where T : class => InstanceManager.getInstance().getInstance<T>(key)!;

    /// <summary>Hears messages after the game has read them.</summary>
    private sealed class Ear : IRecvMessageObserver
    {
        /// <summary>
        /// It hears the messages only while the game is in MAIN, so it belongs after EnterWorld.
        /// </summary>
        public Ear(params int[] ids) => Array.ForEach(ids, id => Find<RecvMessage>(INSTANCEID.RECV_MESSAGE).addRecvProcMap(id, this, GAMEMODE.MAIN, "test"));

        /// <summary>Bytes that the game did not read, by kind of message.</summary>
        public Dictionary<int, int> Left { get; } = [];

        /// <summary>
        /// A later message of the same kind overwrites the count, so only the last one is kept; a
        /// kind that never came has no entry.
        /// </summary>
        public void recvMessage(int protocolType, BinaryAdapter binAdp) => Left[protocolType] = binAdp.leftSize();
    }
}
