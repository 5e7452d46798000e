/*
 * Feeds hand-written server messages to the client and checks what they leave behind. Each test
 * passes Take a message id and a lambda that writes the body field by field; the handlers
 * registered in the constructor then change Game, and anything the client sends back shows up in
 * Line. The constructor must come first, since it also sets the main mode and the player's own id
 * and zone, against which chat, casts and warps are judged.
 */
using Wire;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>Messages that only players in the world get.</summary>
public sealed class WorldMessageTests : ProtocolBench
{
    private const int Me = 1001, Anna = 1002;

    public WorldMessageTests()
    {
        Receiver.registerRecvMessage();
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "test");
        // Tests below index Line.Sent or count it, so it has to start empty.
        Line.Sent.Clear();
        (Game.m_myCharacterId, Game.m_zoneId) = (Me, 100);
    }

    [Fact]
    public void The_last_line_of_each_kind_is_remembered_by_zone()
    {
        // The 7 near the end of the body is the log id expected below; the fields after it must be
        // there for the message to be complete.
        Take(SV_CHAT_MESSAGE_NOTIFY,
            to => Speak(to, CMessageWindow.MESSAGETYPE_NEAR, 0).Text32("Anna").Text32("id").I32(Anna).I32(0).I32(7).I32(1).U16(30).U16(1)
            .U16(2).U16(1000).I32(1));
        Take(SV_CHAT_MESSAGE_NOTIFY, to => Speak(to, CMessageWindow.MESSAGETYPE_PUBLIC, 3)); // a line of the server
        Take(SV_CHANNEL_CHAT_MESSAGE_NOTIFY, to => Speak(to, CMessageWindow.MESSAGETYPE_CHANNEL, 0).I32(Anna).Text16("Anna").Text8("id").I32(0).I32(9));
        // The server's line carries no log id, so its kind stays at 0. TELL gives -1 instead,
        // which sets it apart from a kind that merely has nothing remembered yet.
        Assert.Equal((7, 0, 9, -1),
            (Seen(CMessageWindow.MESSAGETYPE_NEAR), Seen(CMessageWindow.MESSAGETYPE_PUBLIC), Seen(CMessageWindow.MESSAGETYPE_CHANNEL),
            Seen(CMessageWindow.MESSAGETYPE_TELL)));
        Assert.Equal(0, Game.getLastChatLogId(CMessageWindow.MESSAGETYPE_NEAR, 101));
        Game.clearZoneLastChatLogId(100);
        Assert.Equal(0, Seen(CMessageWindow.MESSAGETYPE_NEAR));

        int Seen(int kind) => Game.getLastChatLogId(kind, 100);
    }

    [Theory]
    [InlineData(Anna, Me, false, Anna)]
    [InlineData(Anna, Me, true, 0)]
    [InlineData(Me, Anna, false, 0)]
    public void Who_speaks_to_the_player_alone_can_be_answered(int from, int to, bool typing, int partner)
    {
        Game.setImeOnStatus(typing);
        // The receiver comes before the speaker in the body. Only the row from Anna to Me with no
        // typing sets a partner: while the input is on, a new tell must not change whom the answer
        // goes to, and the player's own tell, echoed back, names nobody.
        Take(SV_TELL_CHAT_MESSAGE_NOTIFY,
            body => Speak(body, CMessageWindow.MESSAGETYPE_TELL, 0).I32(to).Text16("B").Text8("b").I32(from).Text16("A").Text8("a"));
        Assert.Equal((partner, partner == 0 ? "" : "A"), (Game.getTellCharacterId(), Game.getTellCharacterName()));
    }

    [Theory]
    [InlineData(-250)]
    [InlineData(250)]
    public void The_server_sets_how_often_the_client_speaks(int ahead)
    {
        // The cast keeps the low 32 bits of the time, and unchecked lets it wrap instead of
        // throwing. With ahead added, the server's clock seems 250 off in either direction.
        int now = unchecked((int)wrap.JavaSystem.currentTimeMillisStatic());
        Take(SV_INFORMATION_RESPONSE, to => to.I32(3).I32(now + ahead).U16(1000).U16(500).U16(2000));
        Assert.Contains("setErrCheckRate", Line.Asked);
        Sender.forceInformationRequest();
        Sender.proceed();
        // 0xFA is 250, high byte first, read 49 bytes past the first four of the packet. Both rows
        // expect the same value, so the sign of the difference does not reach it.
        Assert.Equal("000000FA", Convert.ToHexString(Line.Sent[0], 4 + 49, 4));
    }

    [Theory]
    [InlineData(0, 0, 7, "Hills")]
    [InlineData(0, 8, 8, "Hills")]
    [InlineData(-12, 0, 0, "")]
    public void A_warp_leads_away_or_is_refused(int result, int image, int picture, string name)
    {
        Game.setAreaWarpInfo(5, "", null, false);
        Take(SV_AREAWARP_RESULT, to => to.I32(result).I32(0).I32(7).Text8("Hills").I32(image));
        // With image 0 the picture falls back to the zone id, 7; an image of 8 is taken as it is.
        // A refusal leaves name and picture empty but keeps its code, -12. The pending request id
        // goes back to 0 in each case.
        Assert.Equal((name, picture, 0, result),
            (Game.m_destination?.Name ?? "", Game.m_toZoneImageId, Game.m_areaWarpRequestAreaWarpId, Game.m_errLogRecvAreaWarpResultCode));
        Assert.Equal(result < 0 ? 0 : GameDataSet.CTRLMODE_AREAWARP, Game.m_controlMode);
        // Exactly one packet goes out after a refusal; after a success the count must be anything
        // but one.
        Assert.Equal(result < 0, Line.Sent.Count == 1);
    }

    [Fact]
    public void A_jump_puts_the_character_elsewhere()
    {
        Game.setAreaWarpInfo(5, "", null, false);
        Take(SV_CHARACTERJUMP_NOTIFY_WITH_JC, to => to.I32(1000).I32(50).I32(2000).I32(90).U8(4));
        // Height is the second number of the body and of the vector alike. The 90 is not checked,
        // the 4 becomes the jump counter, and the control mode ends at 0 although a warp had been
        // asked for.
        Assert.Equal((new System.Numerics.Vector3(1000, 50, 2000), 4, 0), (Game.m_myPos.m_value, Game.getJumpCounter(), Game.m_controlMode));
    }

    [Fact]
    public void Who_hates_the_player_is_told_once()
    {
        // Enemy returns the writer, so the calls nest: the count 2 is written first, then enemy 1,
        // then enemy 2.
        Take(SV_MY_HATE_LIST_NOTIFY, to => Enemy(Enemy(to.U16(2), 1), 2));
        Assert.Equal((2, "Slime", true), (Game.m_myHateList.Count, Game.m_myHateList[GameDataSet.HateKey(16, 2)].m_name, Game.TakeHateEffect()));
        // A list replaces the one before: enemy 1 goes, and enemy 2, known already, sets off no
        // new effect.
        Take(SV_MY_HATE_LIST_NOTIFY, to => Enemy(to.U16(1), 2));
        Assert.Equal((1, false), (Game.m_myHateList.Count, Game.TakeHateEffect()));
        // The count promises 60000 entries and none follow. Such a body must leave the old list
        // alone, whereas a true count of 0 further down empties it.
        Take(SV_MY_HATE_LIST_NOTIFY, to => to.U16(60000));
        Assert.Single(Game.m_myHateList);
        Take(SV_MY_HATE_LIST_NOTIFY, to => to.U16(0));
        Assert.Empty(Game.m_myHateList);

        static ByteWriter Enemy(ByteWriter to, int id) => to.I32(id).U8(16).Text8("Slime").U16(3).U8(0).I32(1).I32(2).I32(3).U8(0).Text8("");
    }

    [Theory]
    [InlineData(SV_CANCEL_USE_SKILL_NOTIFY, 7, 55, -1, false)]
    [InlineData(SV_CANCEL_USE_SKILL_NOTIFY, 7, 56, -1, true)]
    [InlineData(SV_CANCEL_USE_SKILL_NOTIFY, 8, 56, 99, false)]
    [InlineData(SV_EXEC_SKILL_CAST_FINISH_NOTIFY, 7, 55, null, false)]
    [InlineData(SV_EXEC_SKILL_CAST_FINISH_NOTIFY, 8, 55, null, true)]
    public void Only_the_end_of_the_present_cast_ends_it(int id, int skill, int casting, int? request, bool goesOn)
    {
        Game.startCasting(changeMotion: false, 0, dozUtil.PlaySE_ID.None, new() { m_id = 7, m_castingTime = 1000 });
        Game.setSkillCastingReqNo(99);
        // The server's instance number, 55, joins the client's own request number, 99; the end of
        // a cast can be matched by either.
        Take(SV_START_CASTING_SKILL_NOTIFY, to => to.U8(1).I32(Me).I32(7).I32(55));
        Assert.Equal(55, Game.m_skillCastingInstanceId);
        // The two messages differ in shape: a cancel begins with one byte and ends with a request
        // number, a finish begins with four bytes and has no such number. A cancel ends the cast
        // if skill 7 comes with instance 55, or if request 99 matches, even with skill 8 and
        // instance 56. A finish needs the right skill besides the instance.
        Take(id, to =>
        {
            (id == SV_CANCEL_USE_SKILL_NOTIFY ? to.U8(1) : to.I32(1)).I32(Me).I32(skill).I32(casting);
            _ = request is { } number ? to.I32(number) : to;
        });
        Assert.Equal((goesOn, goesOn ? 7 : 0), (Game.m_skillCastFlag, Game.m_skillCastId));
    }

    [Fact]
    public void An_offer_to_get_up_is_answered_in_any_case()
    {
        Take(SV_REVIVE_NOTIFY, to => to.I32(12));
        // The number offered, 12, comes back as 0c with no input from the player.
        Assert.Equal((CL_REVIVE_NOTIFY_ANSWER, "0000000c"), (Line.LastId, Line.Last));
    }

    /// <summary>
    /// Writes the head that the chat messages share. Each kind appends its own fields after it, so
    /// a change here shifts the bodies of all chat tests.
    /// </summary>
    private static ByteWriter Speak(ByteWriter to, int type, int category) => to.I32(type).Text32("Hello").I32(-1).U16(category).U8(0).U8(0);
}
