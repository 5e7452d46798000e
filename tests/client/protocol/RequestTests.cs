/*
 * Compares the bytes that SendMessage writes for its requests with fixed hexadecimal strings, so a
 * changed order, width or scale of a field shows up at once. Check runs one send and then looks at
 * the last id and body that the line took; Line.Sent holds whole messages with the id in front.
 * Setting Line.Takes to false plays a lost connection, in which sends return false and are not
 * recorded. Other tests cover the numbering of actions, the choice between kinds of warp and the
 * list of actions kept while offline.
 */
using Wire;
using Xunit;
using yxMobile;
using zq3d;
using static Wire.ProtocolIds;

namespace ClientTests;

public sealed class RequestTests : ProtocolBench
{
    /// <summary>
    /// Positions are cut towards zero when sent: this one goes out as 100, 12 and -7, the last
    /// being fffffff9.
    /// </summary>
    private static readonly Vector3D s_here = new(100.5f, 12.25f, -7.75f);

    [Fact]
    public void Each_kind_of_message_has_its_own_number()
    {
        int[] ids = [.. typeof(ProtocolIds).GetFields().Select(field => (int)field.GetRawConstantValue()!)];
        // The count drops when two constants share a value and rises when one with a new value is
        // added, so a new id needs a new number here.
        Assert.Equal(684, ids.Distinct().Count());
        Assert.Equal((0x10003, 0x20B, 0x10000112, 0x40000011),
            (CL_LOGIN_REQUEST, SV_GUILD_CHAT_MESSAGE_NOTIFY, SV_DRAWOBJECTMANAGER_RENEWRESULT9, CL_CLIENT_PING_REQUEST));
    }

    [Fact]
    public void A_login_has_the_bytes_that_servers_know()
    {
        Game.setQuillMarchSessionId("00112233445566778899aabbccddeeff", 1);
        Assert.True(Sender.loginRequest(""));
        // The id 00010003 comes first. The session id follows later as its length, 00000020 for
        // 32, and then one byte for each character.
        Assert.Equal("00010003000200040000002030303131323233333434353536363737383839396161626263636464656566660000000000000001",
            Convert.ToHexString(Line.Sent[0]).ToLowerInvariant());
    }

    [Fact]
    public void Requests_have_their_fields_in_order()
    {
        // The text is written before the number although it is the second argument: length 1, 61
        // for "a", then -1 as ffffffff.
        Check(CL_LOGOUTREQUEST_NOTIFY_NO_CTRL, "0000000161ffffffff", () => Sender.logoutRequest_NoCtrl(-1, "a"));
        Check(CL_QUICKLOGIN_REQUEST, "0002000400000007000000090000000000000001", () => Sender.quickLoginRequest(7, 9, 1));
        // The length of a text counts UTF-8 bytes, not characters: the single "あ" is written as 3
        // and e38182.
        Check(CL_CHARACTER_CREATE_REQUEST, "00000003e38182000000010000000200000003000000040000000500000006",
            () => Sender.clientCharacterCreateRequest("あ", 1, 2, 3, 4, 5, 6));
        Check(CL_FILEDATA_REQUEST, "000000000000000200007800", () => Sender.fileDataRequest("", 2, 30720, "test"));
        Check(CL_FILEHASH_REQUEST, "00000000", () => Sender.fileHashRequest([]));
        Check(CL_GETCONTENT_REQUEST, "0000000175000000010000000200000003", () => Sender.clientGetContentRequest("u", 1, 2, 3));
        Check(CL_LAST_GAME_STATE_NOTIFY, "01", () => Sender.clientLastGameStateNotify(1));
    }

    [Fact]
    public void Entering_a_map_tells_all_about_this_client()
    {
        // The expected body is cut into pieces so that both checks can share them; only what
        // stands between the middle and the closing 02 depends on the ad.
        const string start = "0002000400000002000000016f00000000000000000000000000000000" + "0000000300000001000000000000000165" + "0c0a"
            + "000000016d0000000173" + "0000000b0000000c";
        const string middle = "0204020504060301010201" + "02010101" + "0000000d" + "0102020101";
        Check(CL_ONMAP_REQUEST, start + middle + "00000000000000000000000000000000" + "02", () => Sender.onMapRequest(2, "o", 3, 1, "e", "m", "s", 11, 12, 13));

        Game.setOnMapAdInfo(GameDataSet.RewardAdType.ONMAP_MIREL, "unit", "T", 0, 60, "V", "");
        Game.setShowNextOnMapAd(true);
        // With an ad to show, the 16 zero bytes from before give way to its text "T", its type 6
        // and its text "V". The "unit" is not sent.
        Check(CL_ONMAP_REQUEST, start + middle + "0000000154" + "00000000" + "00000006" + "0000000156" + "02",
            () => Sender.onMapRequest(2, "o", 3, 1, "e", "m", "s", 11, 12, 13));
    }

    [Fact]
    public void Actions_are_numbered_and_listeners_hear_of_them()
    {
        List<(bool, int)> heard = [];
        Sender.m_actionCommandSendingNotifyDelegate += (success, number, _, _, _, _, _, _, _) => heard.Add((success, number));
        Sender.m_actionCommandExSendingNotifyDelegate += (success, number, _, _, _, _, _, _, _, _, _, _, _, _, _) => heard.Add((success, number));
        (Game.m_myCharacterId, Game.m_myPos) = (5, new(3, 0, 4));
        // The frame time is sent in thousandths: 0.05 becomes 50, which is 00000032.
        Game.setFrameTime(0.05f);
        // The time is taken before the send, and only its low 32 bits are expected in the message.
        long now = Sender.currentClientTime;

        Sender.clientActionCommandNotifyNetOnly(s_here, 2, 0x10008, 3, 4, 1, 5);
        // The last 36 digits, 18 bytes, are left out here; the next check covers the final 14 of
        // them.
        Assert.Equal("00010008000000030000000400000001000000050000006400" + "00000cfffffff9" + "02" + "01000000030000000400000000"
            + $"{(int)now:x8}" + "00000032" + "000009c4", Line.Last[..(Line.Last.Length - 36)]);
        Assert.EndsWith("0000" + "0000000000000000" + "05f5e101", Line.Last);

        Sender.clientActionCommandNotifyNetOnly(s_here, 2, 1, 3, 4, 1, 0);
        Sender.clientActionCommandExNotifyNetOnly(s_here, 2, 1, 3, 1, 2, 3, 4, 1, 0, 10, 20, "x");
        // 05f5e104 is 100000004, one more than the 100000003 that listeners hear for this third
        // action.
        Assert.EndsWith("05f5e104", Line.Last);
        Assert.Equal([(true, 100000001), (true, 100000002), (true, 100000003)], heard);

        Line.Takes = false;
        // A refused send returns false and is not announced, so the list of heard actions stays at
        // three.
        Assert.False(Sender.clientActionCommandNotifyNetOnly(s_here, 2, 1, 3, 4, 1, 0));
        Assert.Equal(3, heard.Count);
    }

    [Theory]
    [InlineData(0, false, CL_AREAWARP_REQUEST)]
    [InlineData(0, true, CL_AREA_WARP_FOR_EVENT_REQUEST)]
    [InlineData(5, true, CL_AREA_WARP_WITH_KORB_REQUEST)]
    public void A_warp_is_asked_for_by_what_it_costs(long korb, bool ofEvent, int id)
    {
        // A price decides first: with 5 korb the event flag no longer matters. Only without a
        // price does the flag choose between the other two ids.
        Sender.clientAreaWarpRequest(1, 2, 3, 4, 5, korb, ofEvent);
        Assert.Equal(id, Line.LastId);
        Assert.StartsWith("0000000100000002000000000000000400000005", Line.Last);
    }

    [Fact]
    public void A_jump_tells_where_it_goes()
    {
        Sender.clientCharacterJumpingNotify(new(0, -1.25f, 0), 90.9f, new(0.5f, 1, -0.25f), 1);
        // The position and the angle are cut to whole numbers, -1.25 to -1 and 90.9 to 90 (005a).
        // The direction is multiplied by 10000, so 0.5 becomes 5000 (00001388) and -0.25 becomes
        // -2500 (fffff63c).
        Assert.StartsWith("00000000ffffffff00000000" + "005a" + "0000138800002710fffff63c" + "00" + "fffff63c", Line.Last);
        Assert.EndsWith("01", Line.Last);
    }

    [Fact]
    public void After_the_choice_of_a_character_nothing_else_is_sent()
    {
        Check(CL_CHARACTER_SELECT_REQUEST, "00000007000100", () => Sender.clientCharacterSelectRequest(7, false, true, false));
        Assert.False(Sender.heartBeatNotify());
        Assert.Single(Line.Sent);
    }

    [Fact]
    public void What_the_player_did_without_a_connection_is_told_later()
    {
        Line.Takes = false;
        long time = wrap.JavaSystem.currentTimeMillisStatic() / 1000;
        Assert.False(Sender.clientAccountActionNotify(1, 7, null, 2, 3, 4, null, "m"));
        Bench.Clock.Pass(10);
        Assert.False(Sender.clientAccountActionNotify(2, 7, null, 2, 3, 4, null, "m"));
        // The line is still down, so this attempt must leave both entries in the list.
        Sender.clientAccountActionOfflineList();
        Line.Takes = true;
        Sender.clientAccountActionOfflineList();
        // The entries are gone once they were sent, so a second call adds nothing and the count
        // stays at two.
        Sender.clientAccountActionOfflineList();
        Assert.Equal(2, Line.Sent.Count);
        Assert.EndsWith($"000000016d{time + 10:x8}", Line.Last);
        // The older entry goes first, and each carries the second in which it happened, not the
        // time of sending.
        Assert.EndsWith($"000000016d{time:x8}", Convert.ToHexString(Line.Sent[0]).ToLowerInvariant());
    }

    private void Check(int id, string body, Action send)
    {
        send();
        Assert.Equal((id, body), (Line.LastId, Line.Last));
    }
}
