/*
 * Sends the receiver the server's messages about logging in, changing zones, ending a session,
 * dying and gifts, and checks the game data and mode that follow. The constructor registers the
 * handlers, without which Take would reach nobody, and starts in GRAPHICTITLE; tests that depend
 * on another mode set it first. The receiver logs a listener's exception instead of passing it on,
 * so a failure inside a handler shows only in the game's error log. The last test relies on this
 * when it sends random bytes under all server ids.
 */
using Wire;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;
using static yxMobile.GameDataSet.GAMEMODE;

namespace ClientTests;

public sealed class SessionMessageTests : ProtocolBench
{
    public SessionMessageTests()
    {
        _ = new Engine.Node("Main Camera"); // a jump turns it
        Receiver.registerRecvMessage();
        Game.setGameMode(GRAPHICTITLE, "test");
    }

    private static long Now => wrap.JavaSystem.currentTimeMillisStatic();

    [Theory]
    [InlineData(MAIN, 1, GO_PLAYDIARY, "", true)]
    [InlineData(CHARASEL2, 1, ERRMESSAGE, "a\nb", true)]
    [InlineData(NOCONTROL_ERROR, 1, NOCONTROL_ERROR, "idle", true)]
    [InlineData(CHARASEL2, 2, ZONELOGIN, "idle", false)]
    [InlineData(MAIN, -1, MAIN, "idle", true)]
    [InlineData(MAIN, 0, ERRMESSAGE, "a\nb", true)]
    [InlineData(ERRMESSAGE, 0, ERRMESSAGE, "idle", true)]
    [InlineData(MAIN, 5, MAIN, "idle", false)]
    public void The_server_ends_a_session(GameDataSet.GAMEMODE mode, int reason, GameDataSet.GAMEMODE next, string message, bool closed)
    {
        // The mode at arrival counts as much as the reason. Reason 1 leads from MAIN to the play
        // diary without a text, from CHARASEL2 to the error message, and leaves NOCONTROL_ERROR
        // alone. Reason 2 goes to ZONELOGIN and keeps the connection, and 5 changes nothing but
        // the log.
        Game.setGameMode(mode, "test");
        Game.setErrMessage("idle");
        Take(SV_LOGOUT_REQUEST_ONREASON, to => to.I32(reason).Text32("a@nb"));
        Assert.Equal((next, message, !closed), (Game.getGameMode(), Game.m_errMessage1, Line.Takes));
        Assert.Equal(closed, Line.Asked.Contains("cleanup"));
        // The reason and the mode at arrival are logged in every case, even where the session goes
        // on.
        Assert.Equal((reason, mode), (Game.m_errLogLogoutRequestOnReason, Game.m_errLogLogoutRequestOnReasonAtMode));
    }

    [Fact]
    public void A_client_that_is_too_old_reads_so_for_a_day()
    {
        Game.setGameMode(CHARASEL2, "test");
        Game.serverErrorSocketCon(); // the next connection would be made by itself
        Take(SV_LOGOUT_REQUEST_ONREASON, to => to.I32(4).Text32("old"));
        // The start time lies 86400000 ms ahead, which is one day. The retry that was prepared
        // above is cancelled and further ones are switched off.
        Assert.Equal((Now + 86400000, false, true), (Game.m_errMessageStartTime, Game.m_serverErrorRetryFlag, Game.m_serverErrorRetryOFF));
    }

    [Fact]
    public void A_login_may_bring_a_list_of_files()
    {
        Take(SV_LOGIN_REQUEST_RESULT_OK, to => File(to.I32(1001).I32(7).I32(1), "FL000001"));
        Assert.Equal((1, 1), (Game.m_errLogQuickLoginResult, Game.m_loginResourceIdDataSet!.Length));
        // The inner File call runs first, so FL000001 is written before FL000003. Finding FL000003
        // at index 1 shows that the new list was not simply added behind the one from the login.
        Take(SV_LOGIN_RESOURCE_LIST_REQUEST_RESULT, to => File(File(to.I32(1002).Text32("Meadow").I32(3).I32(4).I32(5).I32(2), "FL000001"), "FL000003"));
        Assert.Equal(("Meadow", 3, 4, 5), (Game.m_zoneChangeName, Game.m_zoneImageId, Game.m_myCharacterId, Game.m_zoneId));
        Assert.Equal(("FL000003", 99), (Game.m_loginResourceIdDataSet![1].m_id, Game.m_loginResourceIdDataSet[1].getSize()));
    }

    [Fact]
    public void The_server_moves_the_player_to_another_zone()
    {
        Game.TravelTo(new(7, "Hills", Image: 7));
        Take(SV_ZONE_CHANGE_REQUEST, to => to.I32(8).I32(9).U8(1));
        Assert.Equal("", Game.makeErrLogExceptionString());
        // The line refuses messages once it is closed, so the answer checked below must have gone
        // out before the closing.
        Assert.Equal((8, 9, true, "Hills", true, false),
            (Game.m_areaWarpId, Game.m_gsId, Game.m_zoneHalt, Game.m_zoneChangeName, Game.isShowNextOnMapAd, Line.Takes));
        Assert.Equal(CL_ZONE_CHANGE_REQUEST_RESULT_OK, Line.LastId);
    }

    [Fact]
    public void A_journey_without_a_warp_shows_where_it_leads_on_arrival()
    {
        Game.TravelTo(new(7, "Hills", Image: 7));
        Take(SV_ZONE_CHANGE_REQUEST, to => to.I32(8).I32(9).U8(0));
        Take(SV_ZONE_IN_NOTIFY, to => to.I32(7).I32(0).I32(8).Text32("Hills").I32(0));
        // A warp id of 0 means that no warp leads there. The destination is then unknown, and the
        // name is emptied until the next zone tells its own.
        Take(SV_ZONE_CHANGE_REQUEST, to => to.I32(0).I32(9).U8(0));
        Assert.Equal((-1, ""), (Game.m_toZoneId, Game.m_zoneChangeName));
        Take(SV_ZONE_IN_NOTIFY, to => to.I32(100).I32(0).I32(0).Text32("Glen").I32(0));
        // The message brings no image, so the id of the zone, 100, serves as the image too.
        Assert.Equal((new Destination(100, "Glen", 100), "Glen"), (Game.m_destination, Game.m_zoneChangeName));
    }

    [Fact]
    public void A_zone_is_entered_with_or_without_a_greeting()
    {
        Take(SV_ZONE_IN_NOTIFY, to => File(to.I32(100).I32(1), "MP000100").I32(2).Text32("Meadow").I32(8));
        // The message ends after the map flags, so there is no greeting, and none was kept from
        // before.
        Assert.Equal((ZONEINITIALIZE, 100, 2, "Meadow", "Meadow", 8, null),
            (Game.getGameMode(), Game.m_zoneId, Game.m_areaWarpId, Game.m_mapName, Game.m_zoneChangeName, Game.m_mapTypeFlags,
            Game.m_greeting));
        Take(SV_ZONE_IN_NOTIFY, to => to.I32(101).I32(0).I32(3).Text32("Hills").I32(0)
            .I32(77).Text8("Anna").Text8("id").Text8("").Text16("Hello").U8(1).Text8("k").U16(12).U8(3).Text8("Wizard").Text16("i").I32(5).I32(6));
        Assert.Equal(new Greeting(77, Nickname: "", "Hello", "Wizard", Level: 12), Game.m_greeting);
        Assert.Equal((5, 6), (Game.getZoneEffectId(), Game.m_zoneImageId));
        Take(SV_ZONE_IN_NOTIFY, to => to.I32(102).I32(0).I32(4).Text32("Shore").I32(0));
        // Unlike the greeting, the image is not kept from the zone before: it falls back to 0.
        Assert.Equal((77, 0), (Game.m_greeting?.CharacterId, Game.m_zoneImageId)); // nobody new: the last one greets again
    }

    [Fact]
    public void Newer_servers_tell_of_a_zone_in_parts_that_may_grow()
    {
        Take(SV_ZONE_IN_NOTIFY2, to =>
        {
            to.I32(100).I32(1);
            int file = to.Open();
            // The 12345 at the end of this part and of the next is a field the reader doesn't
            // know. It has to be skipped by the length of the part, or the fields after it would
            // shift.
            to.Sz("MP000100").Bytes(new byte[16]).I32(99).I32(12345).Close(file);
            int zone = to.Open();
            to.I32(2).Sz("Meadow").I32(8).I32(3).I32(4).I32(12345).Close(zone).I32(0);
        });
        Assert.Equal((ZONEINITIALIZE, 100, "MP000100", 99),
            (Game.getGameMode(), Game.m_zoneId, Game.m_resourceIdDataSet![0].m_id, Game.m_resourceIdDataSet[0].getSize()));
        Assert.Equal((2, "Meadow", 8, 3, 4), (Game.m_areaWarpId, Game.m_mapName, Game.m_mapTypeFlags, Game.getZoneEffectId(), Game.m_zoneImageId));
    }

    [Fact]
    public void The_fallen_read_what_the_server_says()
    {
        Take(SV_DEAD_DISP_MESSAGE_NOTIFY,
            to => to.Text16("dead").Text16("").Text16("revive").Text8("yes").Text8("no").Text16("start").Text16("1").Text16("2").Text16("sure"));
        // An empty text is stored as null, as for the second one. The hint without a ring is null
        // because the message ends after nine texts.
        Assert.Equal(("dead", null, "yes", "2", "sure", null),
            (Game.getPlayerDeadMessage(), Game.getPlayerContinueLeftSecMessage(), Game.getPlayerReviveDlgBtnText1(), Game.getReviveDlgHintSub2(),
                Game.getPlayerReviveConfirmDlgMessage(), Game.getReviveDlgHintSubNoRing()));
    }

    [Theory]
    [InlineData(1, 0, "new", true, "new")]
    [InlineData(1, 5, "old", false, "old")]
    [InlineData(0, 1, "new", true, "new")]
    [InlineData(0, 0, "new", false, "new")]
    [InlineData(2, 5, "new", false, "old")]
    public void Gifts_are_announced_once(int kind, int count, string date, bool any, string stored)
    {
        // Kind 1 goes by the date alone: one that differs from the stored date is news, whatever
        // the count. Kind 0 goes by the count and stores the date either way. Kind 2 announces
        // nothing and leaves the date as it was.
        Game.setLastCheckDeliveryItemNewInfoDate("old");
        // The flag starts as the opposite of what is expected, so a handler that doesn't set it
        // fails.
        Game.setDeliveryItem(!any);
        Take(SV_DELIVERY_ITEM_NEWINFO_NOTIFY, to => to.I32(kind).I32(count).Text8(date));
        Assert.Equal((any, stored), (Game.isExistDeliveryItem(), Game.getLastCheckDeliveryItemNewInfoDate()));
    }

    [Fact]
    public void Messages_that_are_cut_or_damaged_do_no_harm()
    {
        int[] ids = [.. typeof(ProtocolIds).GetFields().Where(field => field.Name.StartsWith("SV_", StringComparison.Ordinal))
            .Select(field => (int)field.GetRawConstantValue()!)];
        // The fixed seed gives the same bytes in each run, so a failure can be repeated.
        var random = new Random(5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        foreach ((GameDataSet.GAMEMODE mode, int id) in new[] { MAIN, ZONEINITIALIZE }.SelectMany(mode => ids.Select(id => (mode, id))))
        {
            for (int i = 0; i < 20; i++)
            {
                byte[] body = new byte[random.Next(60)];
                random.NextBytes(body);
                // A message may have changed the mode, so it is set again for the next one.
                if (Game.getGameMode() != mode)
                {
                    Game.setGameMode(mode, "test");
                }
                Line.Answers.Clear();
                Bench.Clock.Pass(1);
                Take(id, to => to.Bytes(body));
                // Messages that wait for another mode are dropped here, so that they don't turn up
                // in a later round.
                Receiver.clearRecvQueueData();
            }
        }
        // A damaged count or length must not lead to a huge allocation, even if no exception comes
        // of it.
        Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 500_000_000L);
        Assert.Equal("", Game.makeErrLogExceptionString());
    }

    private static ByteWriter File(ByteWriter to, string id) => to.Text32(id).Bytes(new byte[16]).I32(99);
}
