/*
 * Feeds server messages to the client and checks the state they leave in Game. Each test writes a
 * body field by field, in the order and widths that the handler reads, and Take delivers it under
 * its protocol id. The constructor registers the handlers and enters the main mode first. A
 * changed field order in a handler shows up here as values in the wrong members, which is why most
 * numbers in a body differ.
 */
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>Messages of quests, items, treasure and mighty enemies.</summary>
public sealed class FeatureMessageTests : ProtocolBench
{
    public FeatureMessageTests()
    {
        Receiver.registerRecvMessage();
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "test");
    }

    [Fact]
    public void The_road_map_counts_finished_quests()
    {
        Take(SV_QUEST_ROADMAP_NOTIFY, to =>
        {
            to.I32(3).I32(1).I32(7).Text16("First").Text16("Road").U8(1).U16(4);
            // Six numbers, of which the fifth arrives as m_cameraRot.Y.
            for (int i = 1; i <= 6; i++)
            {
                to.I32(i);
            }
            to.I32(3);
            // Two of the three quests have status 3, and that gives m_numberOfCompletes 2.
            foreach (int status in new[] { 3, 1, 3 })
            {
                // The U8(2) counts the two prizes 5 and 6 behind it. The chapter id is not
                // repeated for a quest; the 7 found there later comes from the chapter's head.
                to.I32(70 + status).I32(0).U8(status).I32(10).I32(20).U8(2).U16(5).U16(6).I32(9).Text8("Quest");
            }
            to.I32(71);
        });
        RoadMapData.RoadMapChapterData chapter = Assert.Single(Game.m_roadMapData!.m_roadMapChapterList);
        Assert.Equal((2, "Road", 5f, 71), (chapter.m_numberOfCompletes, chapter.m_name, chapter.m_cameraRot.Y, Game.m_roadMapData.m_nextQuestId));
        Assert.Equal((7, 9, "Quest", 20f),
            (chapter.m_roadMapList[2].m_chapterId, chapter.m_roadMapList[2].m_bossId, chapter.m_roadMapList[2].m_name,
            chapter.m_roadMapList[2].m_position.Y));
        Assert.Equal([5, 6], chapter.m_roadMapList[2].m_prizeArray);
    }

    /// <summary>
    /// Columns are the result and command sent, then the result told and the skill expected. A
    /// result of 0 is told as 1, while -4 stays as it is.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 1, 9)]
    [InlineData(1, 5, 1, 44)]
    [InlineData(-4, 1, -4, 44)]
    public void Skill_windows_learn_how_their_command_went(int result, int command, int told, int skill)
    {
        // A skill set beforehand shows whether the message replaces it: the first row keeps 9, the
        // others take 44.
        Game.setSkillTreeLastUnlock(9);
        Take(SV_SKILL_TREE_COMMAND_RESULT, to => to.I32(0).I32(0).I32(result).I32(command).I32(44));
        Assert.Equal((told, skill), (Game.m_skillTreeResult, Game.TakeSkillTreeLastUnlock()));
    }

    /// <summary>
    /// The game's number is 2. Rows with number 2 are taken; the one with 3 leaves the status
    /// waiting and the cost at 0.
    /// </summary>
    [Theory]
    [InlineData(1, 2, CTreasureInfo.STAT_OBTAIN_INFO, 700L)]
    [InlineData(0, 2, CTreasureInfo.STAT_OBTAIN_INFO, 700L)]
    [InlineData(0, 3, CTreasureInfo.STAT_WAIT_INFO, 0L)]
    public void A_treasure_box_answers_only_who_asked(int type, int number, int status, long cost)
    {
        Game.m_TreasureBoxSeqNo = 2;
        Game.m_treasureInfo.setStatus(CTreasureInfo.STAT_WAIT_INFO);
        Take(SV_TREASURE_BOX_INFO_NOTIFY, to =>
        {
            to.U8(type).I32(number).Text8("t").Text8("Box").Text8("Ring").U8(1).U16(3).Text16("Open").U8(1).I32(5).Text16("Key").I32(2)
                .I32(77).U8(0).Text16("");
            // Only type 1 carries this block. The highest level, 20, comes before the present one,
            // 10.
            _ = type == 1 ? to.U16(4).U8(0).I32(0).I32(8).I32(9).Text16("Sword").U16(20).U16(10).U16(50).U8(1) : to;
            to.I32(1).Text16("Item").I32(99).I32(3).U8(1).I64(10).I64(20).I64(700);
        });
        Assert.Equal((status, cost), (Game.m_treasureInfo.m_status, Game.m_treasureInfo.m_data.useKorb));
        Assert.Equal(type == 1 ? ("Sword", 10, 20) : ("", 0, 0),
            (Game.m_treasureInfo.m_data.forgeItemName, Game.m_treasureInfo.m_data.nowLv, Game.m_treasureInfo.m_data.maxLv));
        // The same bytes go out in each row, but they succeed only where the information before
        // them was accepted.
        Take(SV_TREASURE_BOX_HAVE_PAY_ITEM_NUM_NOTIFY, to => to.I32(0).I32(2).Text8("t").I32(5));
        Assert.Equal(number == 2 ? CTreasureInfo.STAT_UPDATE_SUCCESS : CTreasureInfo.STAT_UPDATE_ERROR, Game.m_treasureInfo.getUpdateStatus());
    }

    [Fact]
    public void Money_and_options_follow_the_server()
    {
        // Each total is the sum of a pair: 10 + 20 = 30 and 30 + 40 = 70.
        Take(SV_VENDOR_COMMAND_RESULT, to => to.I32(1).I64(10).I64(20).I64(30).I64(40));
        Assert.Equal((30, 70), (Game.m_myStatus.m_miniKorb.total, Game.m_myStatus.m_miniKxPoint.total));
        Take(SV_OPTION_SETTING_NOTIFY, to => to.U8(1).U8(1).U8(0));
        Assert.Equal((false, true), (Game.m_svoptAutoTrackingQuest, Game.m_svoptFriendInvitePermission));
        // Slot 3 is named twice and the later name stays. The leading 0 is told as result 1.
        Take(SV_DRESSUP_LINK_SET_NAME_NOTIFY, to => to.U8(0).U8(2).U8(3).Text32("Red").U8(3).Text32("Blue"));
        Assert.Equal(("Blue", 1), (Game.m_dressupSlotNameList[3], Game.m_dressupApiResult));
        Game.noticeUseItem(5);
        // The message has no body; its arrival alone ends the wait that noticeUseItem began.
        Take(SV_USE_ITEM_RESULT);
        Assert.Equal(0, Game.m_useItemTimer);
        // The 15 bytes are five groups of three, not three runs of five: the last group is 13, 14,
        // 15, so effectType[4] is 13 and effectParams2[4] is 15.
        Take(SV_BOOSTITEM_USED_AT_ONCE_LIST_RESULT,
            to => to.U16(1).I32(7).I32(8).I32(9).I32(10).U8(1).U8(2).Bytes([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15]));
        Assert.Equal((8, 13, 15), (Game.m_boostItemInfo[7]!.skillId, Game.m_boostItemInfo[7]!.effectType[4], Game.m_boostItemInfo[7]!.effectParams2[4]));
    }

    [Fact]
    public void Pings_go_both_ways()
    {
        Take(SV_SERVER_PING_REQUEST, to => to.I32(77));
        Assert.Equal((CL_SERVER_PING_RESPONSE, "0000004d"), (Line.LastId, Line.Last));
        // The message carries only the low 32 bits of the time in milliseconds, hence the
        // unchecked cast. It must be read before the clock moves, so that 0.08 seconds become a
        // ping of 80.
        int sent = unchecked((int)wrap.JavaSystem.currentTimeMillisStatic());
        Bench.Clock.Pass(0.08);
        Take(SV_CLIENT_PING_RESPONSE, to => to.I32(sent).I32(10).I32(11));
        Assert.Equal(80, Game.m_clLastPingTime);
    }
}
