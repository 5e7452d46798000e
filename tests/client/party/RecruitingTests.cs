/*
 * Feeds the game's recruitment manager server messages built by hand and checks what it remembers,
 * what it reports and what it then lets the player ask for. The constructor ties the manager to
 * the bench's receiver, so a message given to Take reaches its handlers. One manager serves a
 * whole test, so the order of requests, answers and clock steps matters. Details and Member write
 * the body of the info notice for a chosen version. The last two theories need no messages: they
 * check a filled record and a comparison directly.
 */
using orvParty;
using Wire;
using Xunit;
using yxMobile;
using static orvParty.PartyRecruitManager;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>What the server says about recruitments, in any order, leaves the client able to go on.</summary>
public sealed class RecruitingTests : ProtocolBench
{
    /// <summary>
    /// Details writes this id into the recruitment and into its first member, which is why the
    /// tests can expect the player to lead it.
    /// </summary>
    private const int Me = 7;

    private readonly PartyRecruitManager _recruits;

    public RecruitingTests()
    {
        _recruits = Game.m_partyRecruitManager;
        _recruits.registerRecvMessage(Receiver);
        Game.m_myCharacterId = Me;
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "test");
    }

    [Fact]
    public void A_request_ends_by_its_answer_or_its_time_and_a_late_answer_ends_no_other()
    {
        // Both events write to one list, so the final check covers their order as well as their
        // content.
        List<string> heard = [];
        _recruits.onRecruitJoinResponsed += (id, result) => heard.Add($"{id} {result}");
        _recruits.onRecruitReqeustTimeout += kind => heard.Add($"{kind}");

        // The second request is refused because the first still waits for its answer, whatever
        // recruitment it names.
        Assert.True(_recruits.recruitJoinRequest(3, "x") && !_recruits.recruitJoinRequest(4, ""));
        // The result comes first and the recruitment second: -3 and 3 are heard as "3
        // JRR_NG_PASSWORD". This ends the wait, so the next line may start another request.
        Take(SV_PARTY_RECRUIT_JOIN_REQUEST_ANSWER, static to => to.I32(-3).I32(3));
        Assert.True(!_recruits.isJoinRequesting() && _recruits.recruitAutoJoinRequestForAutoQuest(301));

        _recruits.recruitDetailRequest(3);
        // Two requests are waiting now, the automatic join and the details. Both run out in the
        // same pass, and INFO is heard before AUTO_JOIN although the join was asked first.
        Bench.Clock.Pass(30);
        AnswerWait.ProceedAll();
        Assert.Equal(["3 JRR_NG_PASSWORD", "INFO", "AUTO_JOIN"], heard);
        // Nothing waits for details any more, so even a successful answer is dropped and stores
        // nothing.
        Take(SV_PARTY_RECRUIT_INFO_REQUEST_ANSWER, static to => to.I32(0).I32(3));
        Assert.Null(_recruits.m_detailInfo);

        Assert.False(_recruits.recruitAutoJoinRequestForAutoQuest(301)); // the server may still be looking
        // The timeout alone did not free the automatic join. This notice does, so the same request
        // is accepted on the next line.
        Take(SV_PARTY_RECRUIT_LEAVE_NOTIFY, static to => to.I32(0).I32(2));
        Assert.True(_recruits.recruitAutoJoinRequestForAutoQuest(301));
    }

    /// <summary>
    /// Fields that a version does not carry keep their defaults: the byte behind m_hidePos is
    /// written from version 4 on, so version 3 expects false, and the view id stays empty before
    /// version 5.
    /// </summary>
    [Theory]
    [InlineData(1, false, false, "")]
    [InlineData(3, true, false, "")]
    [InlineData(5, true, true, "view")]
    public void Details_of_each_version_are_read_and_make_the_player_a_member(int version, bool onMap, bool hides, string viewId)
    {
        List<bool> first = [];
        _recruits.onRecruitInfoNotify += (_, _, isFirst) => first.Add(isFirst);
        Take(SV_PARTY_RECRUIT_INFO_NOTIFY, to => Details(to, version));
        Take(SV_PARTY_RECRUIT_INFO_NOTIFY, to => Details(to, version));
        // Cutting 20 bytes ends the message inside the second member. The event must not fire a
        // third time, and the recruitment read before must stay whole.
        Take(SV_PARTY_RECRUIT_INFO_NOTIFY, to => to.Bytes(Details(new(), version).Written[..^20])); // a damaged one changes nothing

        // The member written last is checked on purpose: if the reader took too many or too few
        // bytes anywhere before it, its fields would be shifted.
        PartyRecruitMemberDataSet last = _recruits.m_myRecruitInfo!.m_members[1];
        Assert.Equal((12, 2, onMap, hides, viewId), (_recruits.m_myRecruitId, _recruits.m_myRecruitInfo.m_members.Length, last.m_onmap, last.m_hidePos, last.m_platformViewId));
        Assert.Equal([true, false], first);
        Assert.Equal(("Boars", 303), (_recruits.m_myEditRecruitInfo!.m_recruitName, _recruits.m_myEditRecruitInfo.m_questId)); // the player leads it
        Assert.True(_recruits.isRecruitingQuest(303) && _recruits.isRecruitLeader());
    }

    /// <summary>
    /// The last three rows remove one obstacle at a time. Level 21 is above 20 and is told first;
    /// level 20 is still allowed, so the four members are told; with three, only the player's own
    /// party is left.
    /// </summary>
    [Theory]
    [InlineData(RecruitType.RECRUIT_TYPE_QUEST, false, 10, 1, false, CheckInviteConditionResult.OK)]
    [InlineData(RecruitType.RECRUIT_TYPE_ZONE, false, 10, 1, false, CheckInviteConditionResult.NG_CONDITION_ZONE)]
    [InlineData(RecruitType.RECRUIT_TYPE_TOWER, true, 21, 4, true, CheckInviteConditionResult.NG_LEVEL)]
    [InlineData(RecruitType.RECRUIT_TYPE_TOWER, true, 20, 4, true, CheckInviteConditionResult.NG_MEMBER_OVER)]
    [InlineData(RecruitType.RECRUIT_TYPE_TOWER, true, 20, 3, true, CheckInviteConditionResult.NG_PARTY_MEMBER)]
    public void The_first_reason_against_joining_is_told(RecruitType type, bool invites, int level, int members, bool isInParty, CheckInviteConditionResult expected)
    {
        var data = new RecruitDetailInfo
        {
            m_recruitType = type,
            m_enableInvite = invites,
            m_recruitState = RecruitState.RECRUIT_STATE_REQUESTED,
            m_lvFilterMin = 10,
            m_lvFilterMax = 20,
            m_members = [.. Enumerable.Range(0, members).Select(static _ => new PartyRecruitMemberDataSet())],
        };
        Assert.Equal(expected, data.CheckInviteCondition(level, hasRecruit: false, isInParty));
        // A recruitment of the player's own outranks every other reason, so each row gives the
        // same result here.
        Assert.Equal(CheckInviteConditionResult.NG_RECRUIT_MEMBER, data.CheckInviteCondition(level, hasRecruit: true, isInParty));
    }

    /// <summary>
    /// The kinds go round in the circle zone, quest, tower, and the number picks where it starts: 1
    /// gives quest, tower, zone. Within a kind the lower id comes first.
    /// </summary>
    [Theory]
    [InlineData(0, "zone 4, zone 9, quest 2, tower 1")]
    [InlineData(1, "quest 2, tower 1, zone 4, zone 9")]
    [InlineData(2, "tower 1, zone 4, zone 9, quest 2")]
    public void Goals_are_sorted_by_kind_with_another_kind_first_each_time(int first, string expected)
    {
        RecruitListInfo[] rows =
        [
            new() { m_recruitType = RecruitType.RECRUIT_TYPE_TOWER, m_towerId = 1, m_recruitName = "tower 1" },
            new() { m_recruitType = RecruitType.RECRUIT_TYPE_ZONE, m_zoneId = 9, m_recruitName = "zone 9" },
            new() { m_recruitType = RecruitType.RECRUIT_TYPE_QUEST, m_questId = 2, m_zoneId = 9, m_recruitName = "quest 2" },
            new() { m_recruitType = RecruitType.RECRUIT_TYPE_ZONE, m_zoneId = 4, m_recruitName = "zone 4" },
        ];
        Array.Sort(rows, (left, right) => PartyRecruitListControl.CompareGoals(left, right, first));
        Assert.Equal(expected, string.Join(", ", rows.Select(static row => row.m_recruitName)));
    }

    /// <summary>
    /// Writes one recruitment led by the player, with two members. The order of the calls is the
    /// layout that the reader expects, so a field added here must stand where the reader takes it.
    /// </summary>
    private static ByteWriter Details(ByteWriter to, int version)
    {
        to.I32(version).I32(0).I32(12).Text8("Boars").Text8("11123").I32(Me).I32(Me).Text8("Tobin").Text8("0007").U8(1).U8(30).U8(2);
        to.I32(303).Text8("Twenty boars").I32(10).Text8("Meadow").I32(0).Text8("").Text16("").I32(1).Text8("").Text8("");
        to.I32(0).I32(600).I32(0).U8(1).U8(1);
        // A conditional cannot stand alone as a statement, so its value is discarded; the bytes
        // are already in the writer.
        _ = version >= 2 ? to.U8(0).U8(1) : to;
        _ = version >= 3 ? to.U8(0).U8(1).I32(10) : to;
        return Member(Member(to.U8(2).U8(2), Me, version), 8, version);
    }

    /// <summary>
    /// Later versions only append, and each step includes the earlier ones: version 3 writes the
    /// parts of 2 and 3. The next member starts right behind, so its place depends on the version.
    /// </summary>
    private static ByteWriter Member(ByteWriter to, int id, int version)
    {
        to.I32(id).Text8("Somebody").Text8("").U8(1).U8(12).I32(10).Text8("Meadow").U16(100).U16(50).U16(1).U16(2).U16(3).U16(4).Text8("");
        to.I32(50000).U16(100).U16(1).U16(2).U16(3).U8(1).U16(8).U16(0).U16(4).U16(101).U8(1);
        _ = version >= 2 ? to.U8(1) : to;
        _ = version >= 3 ? to.U8(0).U8(1).U8(1).I32(200).I32(-199) : to;
        _ = version >= 4 ? to.U8(1) : to;
        return version >= 5 ? to.Text8("account").Text8("view") : to;
    }
}
