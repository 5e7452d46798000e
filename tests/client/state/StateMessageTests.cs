/*
 * Sends hand-written server messages through the receiver of the bench and reads the result from
 * GameDataSet. The constructor registers the handlers and enters the main mode before any test
 * runs. Take delivers one message under its id, while Each, Chunk, Skill and Exit build the
 * repeated parts of the bodies. Some tests set fields of the game directly where no message is
 * needed, and those about waiting move the clock of the bench instead of sleeping.
 */
using Wire;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>Lists and images of the server, written by hand, land in the game state.</summary>
public sealed class StateMessageTests : ProtocolBench
{
    /// <summary>
    /// Maps a message id to a writer for a message of n entries and to a reader of how many the
    /// game then holds. An entry added here becomes a test case through Lists. Some writers add
    /// fields after the entries, so those can be cut off too.
    /// </summary>
    private static readonly Dictionary<int, (Func<ByteWriter, int, ByteWriter> Write, Func<GameDataSet, int> Count)> s_lists = new()
    {
        [SV_PARTYLIST_NOTIFY] = ((to, n) => Each(to.I32(n), n, i => to.I32(i)).I32(1), game => game.partyMemberIdListNum),
        [SV_ACTIVEQUEST_NOTIFY] = ((to, n) => Each(to.U16(n).U8(0), n, i => to.I32(i).Text8("Quest").U8(1).I32(0)), game => game.m_QuestList!.Length),
        [SV_SKILLSTATUS_NOTIFY2] = ((to, n) => Each(to.I32(n), n, i => to.I32(i).I32(500).I32(900).I64(0)), game => game.m_skillStatus!.Length),
        [SV_SKILLLIST_NOTIFY4] = ((to, n) => Each(to.I32(n), n, i => Skill(to, i)), game => game.getSkillListViewNum()),
        [SV_BOOKLIST_NOTIFY] = ((to, n) => Each(to.I32(n), n, i => to.I32(i).Text32("Book").I32(2)).I32(0), game => game.m_bookList!.Length),
        [SV_AREAWARPDATA_NOTIFY2] = ((to, n) => Each(to.I32(0).I32(n), n, i => Exit(to, i)), game => game.getAreaWarpDataNum()),
        [SV_SNS_GUILD_LIST_NOTIFY] = (
            (to, n) => Each(to.U16(1).U16(n), n, i => to.Text8($"g{i}").Text16("Guild").Text16("").I64(0).I32(0).Text32("is_official=1")),
            game => game.m_guildList.getListSize()),
        [SV_DRESSUP_LINK_STATUS_NOTIFY] = (
            (to, n) => Each(to.I32(n), n, i => to.U8(0).U8(i).I64(i).I64(0).U8(0).I32(1).I64(9)), game => game.linkSetItemList.Count),
    };

    public StateMessageTests()
    {
        Receiver.registerRecvMessage();
        // The party window registers its own handlers, apart from those of the receiver.
        Game.m_partyWindow.registerRecvMessage(Receiver);
        Game.setGameMode(GAMEMODE.MAIN, "test");
    }

    public static TheoryData<int> Lists => [.. s_lists.Keys];

    [Theory]
    [MemberData(nameof(Lists))]
    public void A_list_that_is_cut_anywhere_is_taken_whole_or_not_at_all(int id)
    {
        (Func<ByteWriter, int, ByteWriter> write, Func<GameDataSet, int> count) = s_lists[id];
        byte[] longer = write(new(), 3).Written.ToArray();
        // Before each cut message a whole one resets the list to one entry. The cut one must then
        // leave 1 or give 3; 0 or 2 would mean that the old list was dropped or a part was taken.
        // A result of 3 is allowed because a cut near the end may miss nothing that the reader
        // needs.
        for (int length = 0; length < longer.Length; length++)
        {
            Take(id, to => write(to, 1));
            Take(id, to => to.Bytes(longer.AsSpan(0, length)));
            Assert.True(count(Game) is 1 or 3, $"{count(Game)} entries after {length} bytes");
        }
        Take(id, to => write(to, 3));
        Assert.Equal(3, count(Game));
    }

    [Fact]
    public void A_skill_of_an_older_server_does_not_take_bytes_of_the_next()
    {
        // The inner call runs first, so skill 1 comes before skill 2 and ends without the newer
        // fields. A reader that ignored the length of its chunk would fill m_needManaRate from the
        // start of skill 2 instead of leaving 0.
        Take(SV_SKILLLIST_NOTIFY4, to => Skill(Skill(to.I32(2), 1), 2, more => more.U16(10).U16(20).U8(2).I32(-1)));
        SkillDataSet older = Game.getSkillDataSetFromAll(1)!, newer = Game.getSkillDataSetFromAll(2)!;
        Assert.Equal(("Fire", 7, 1500, 300, 0), (older.m_name, older.m_buffLine, older.m_castingTime, older.m_targetRange, older.m_needManaRate));
        Assert.Equal((10, 20, 2), (newer.m_needManaRate, newer.m_needHpRate, newer.m_buffType));
    }

    [Theory]
    [InlineData(12, 6, 0, SkillEnableResult.OK)]
    [InlineData(11, 6, 0, SkillEnableResult.MP)]
    [InlineData(12, 5, 0, SkillEnableResult.HP)]
    [InlineData(12, 6, 2, SkillEnableResult.DOWNTIME)]
    public void A_skill_may_take_the_last_mana_but_not_the_last_health(int mana, int health, int baseTime, SkillEnableResult expected)
    {
        Take(SV_SKILLLIST_NOTIFY4, to => Skill(to.I32(1), 1));
        Take(SV_SKILLSTATUS_NOTIFY2, to => to.I32(1).I32(7).I32(0).I32(baseTime).I64(0));
        Game.m_myStatus.m_nMana = mana;
        Game.m_myStatus.m_nHP = health;
        Assert.Equal(expected, Game.isSkillEnable(1, true, true, true));
    }

    [Theory]
    [InlineData(SV_PARTY_STATUS_NOTIFY7, 953, 348, 2, 921, -1, -1)]
    [InlineData(SV_PARTY_STATUS_NOTIFY8, 1313, 348, 2, 921, 926, 5288)]
    [InlineData(SV_PARTY_STATUS_NOTIFY9, 2336, 391, 2, 1944, 1949, 9380)]
    [InlineData(SV_PARTY_STATUS_NOTIFY10, 2336, 391, 4, 1944, 1952, 9380)]
    public void Each_version_of_the_party_image_is_read(int id, int size, int parts, int model, int skin, int buffCount, int commonBuffs)
    {
        byte[] image = new byte[16580];
        void Put(int at, Func<ByteWriter, ByteWriter> write) => write(new()).Written.CopyTo(image.AsSpan(at));
        // A header of 36 bytes comes first, then one record of the given size for each member. The
        // test fills the second record, so a wrong record size shows at once. In version 8 it
        // starts at 36 + 1313 = 1349.
        int second = 36 + size;
        Put(0, to => to.U8(2).U8(1));
        Put(second, to => to.I32(42).I32(9).I32(1).I32(77).I32(80).I64(0).Text16("Mira"));
        Put(second + 219, to => to.I32(29999));
        Put(second + parts - 1, to => to.U8(1));
        Put(second + parts + model, to => to.U16(2000));
        Put(second + skin, to => to.I32(0xFF));
        if (buffCount > 0)
        {
            // The record claims 12 buffs, but the member ends up with 10, the most it keeps. The
            // names lie in a table after four member records, for version 8 at 36 + 4 * 1313 =
            // 5288. Version 7 has neither, which the -1 stands for.
            Put(second + buffCount, to => to.U8(12));
            Put(commonBuffs + 4, to => to.I32(5).Text16("Haste"));
        }
        Take(SV_PARTYLIST_NOTIFY, to => to.I32(2).I32(0).I32(42).I32(42));
        Take(id, to => CodedImage.Write(to, image, dataId: 4, wide: false, frame: 0));

        PlayerDataSet member = Game.getPartyMemberInfo(42)!;
        Assert.Equal(("Mira", 77, 2000, 1f), (member.GetName(), member.m_nHP, member.itemEquip![0]!.nEquipDispModelId, member.m_skinBaseColor.R));
        Assert.Equal(buffCount > 0 ? (10, "Haste") : (0, ""), (member.GetBuffDetailLength(), Game.GetPartyBuffName(5)));
        Assert.Equal((1, 2), (Game.getPartyMemberNo(42), Game.getPartyMemberElementalChargeStockNum(1)));

        // Four bytes are no image. The client must then ask for the status again, with the same
        // request for all four versions, and keep the member it already has.
        Take(id, to => to.I32(1));
        Assert.Equal(CL_PARTY_STATUS_REQUEST7, Line.LastId);
        Assert.Same(member, Game.getPartyMemberInfo(42));
    }

    [Fact]
    public void An_exit_triggers_near_its_height_and_the_wait_for_it_ends()
    {
        Take(SV_AREAWARPDATA_NOTIFY2, to => Exit(to.I32(0).I32(1), 5));
        // Cells are 200 wide, so cells 1 to 2 reach from 200 to 599, and 600 is outside. The exit
        // lies at height 100: 160 is still near enough, 161 is not.
        Assert.Equal([0, -1, -1],
            new[] { Game.checkAreaWarpPoint(599, 200, 160), Game.checkAreaWarpPoint(599, 200, 161), Game.checkAreaWarpPoint(600, 200, 100) });
        Assert.True(Game.startAreaWarp(0, 0, 0, 0, 0));
        // A second start is refused while the first still waits for its answer.
        Assert.False(Game.startAreaWarp(0, 0, 0, 0, 0));
        // The exit is called "Town>" in the message; the closing mark is not part of the zone's
        // name.
        Assert.Equal("Town", Game.m_zoneChangeName);
        // The wait ends at 50 and not before: after 49 the mode still holds, and one more frees
        // the controls and clears the request.
        Bench.Clock.Pass(49);
        Game.checkAreaWarpRequestTimeout();
        Assert.Equal(CTRLMODE_AREAWARP, Game.m_controlMode);
        Bench.Clock.Pass(1);
        Game.checkAreaWarpRequestTimeout();
        Assert.Equal((CTRLMODE_NORMAL, 0), (Game.m_controlMode, Game.m_areaWarpRequestAreaWarpId));
        // In both cases the control mode may change before the time is up, yet the timeout must
        // still close the notice. That the start succeeds again shows that the previous wait left
        // nothing behind.
        foreach (Action meanwhile in (Action[])[() => Game.changeControlMode(CTRLMODE_NORMAL), Game.endAreaWarp]) // another window opens; the server agrees and falls silent
        {
            Assert.True(Game.startAreaWarp(0, 0, 0, 0, 0));
            meanwhile();
            Bench.Clock.Pass(50);
            Game.checkAreaWarpRequestTimeout();
            Assert.Equal((CTRLMODE_NORMAL, false), (Game.m_controlMode, Game.m_AreaWarpInfo.isOpen()));
        }
        Game.setAreaWarpInfo(5, zoneChangeName: "", dispName: "", isJump: false); // without a name there is no notice either
        Game.endAreaWarp();
        Bench.Clock.Pass(50);
        Game.checkAreaWarpRequestTimeout();
        Assert.Equal(CTRLMODE_NORMAL, Game.m_controlMode);
    }

    [Fact]
    public void Pages_fill_their_chapter_as_they_arrive_and_an_update_keeps_the_name()
    {
        static ByteWriter Page(ByteWriter to, int page, string name, int completed) => to.I32(1010000 + 100 * page).U8(completed).U8(0).U8(3).U8(0)
            .Text32(name).Text32("").Text32("").U24(0).U16(0).I64(0).I32(1).U8(0x34).U8(0x12).U16(0);
        Take(SV_BOOKLIST_NOTIFY, to => to.I32(1).I32(1).Text32("Book").I32(1).I32(1).I32(1010000).Text32("One").I32(2));
        // The innermost call writes first, so the pages arrive as 3, 2, 1. The chapter announced
        // two pages, so page 3 is dropped, although it is marked complete. The others take places
        // in order of arrival, which puts "Second" at index 0.
        Take(SV_BOOKPAGELIST_NOTIFY2, to => Page(Page(Page(to.I32(0).I32(3), 3, "Beyond", 1), 2, "Second", 0), 1, "First", 0));
        // The leading 1 marks an update, where the list before had 0. Its empty name must not
        // erase "Second", while the completed flag is taken over.
        Take(SV_BOOKPAGELIST_NOTIFY2, to => Page(to.I32(1).I32(1), 2, "", 1));
        BookDataSet.PageDataSet page = Game.getBookPageDataSet(0, 0, 0)!;
        Assert.Equal(("Second", 3, 0x1234), (page.m_name, page.m_flags, page.m_iconIds![0]));
        Assert.Equal([1010200], Game.GetCompleteBookIdList());
    }

    [Theory]
    [InlineData(100, 0, 300, 0)]
    [InlineData(900, 0, 1000, 100)]
    [InlineData(-50, 0, 150, 0)]
    [InlineData(-500, 0, 0, 0)]
    [InlineData(1000, 900, 1000, 1000)]
    public void The_way_to_a_quest_shows_a_point_ahead(int x, int z, int aheadX, int aheadZ)
    {
        Game.m_myStatus.m_trackingQuestId = 8;
        Game.m_myPos.set(x, 0, z);
        // The path runs from (0, 0) to (1000, 0) and on to (1000, 1000), and the point shown lies
        // 200 further along it. From x = 900 that is 100 to the corner and 100 beyond, so (1000,
        // 100). From -500 it would be -300 and is held at the start; from z = 900 it stops at the
        // end.
        Take(SV_TRACKING_QUEST_NAVI_PATH_NOTIFY, to => to.I32(8).I32(0).I32(3).I32(0).I32(0).I32(1000).I32(0).I32(1000).I32(1000));
        Game.m_naviPathData!.m_minIndex = z > 0 ? 1 : 0; // there is no ground here to probe
        Assert.Equal(new(aheadX, 0, aheadZ), Game.getTrackingQuestNaviPos()!.m_value);
        // The path belongs to quest 8, so following another quest hides the point.
        Game.m_myStatus.m_trackingQuestId = 9;
        Assert.Null(Game.getTrackingQuestNaviPos());
    }

    [Fact]
    public void Out_of_battle_the_charge_loses_more_with_each_step()
    {
        Game.m_myStatus.m_elementalChargeMax = 30000;
        Game.setFrameTime(1);
        Take(SV_ELEMENTALCHARGE_NOTIFY, to => to.I32(5000).I32(1000).I32(1000).I32(1000).I32(0));
        // The loss grows by 1000 with each step: 5000 - 1000 = 4000, then 4000 - 2000 = 2000. The
        // third step would take 3000 and stops at 0.
        foreach (int left in new[] { 4000, 2000, 0 })
        {
            Game.proceedChargeTimer();
            Assert.Equal(left, Game.getElementalCharge());
        }
    }

    [Theory]
    [InlineData(1, AppearanceOffMode.NONE, 222, true)]
    [InlineData(1, AppearanceOffMode.DR_OFF, 111, false)]
    [InlineData(1, AppearanceOffMode.ALL_OFF, null, false)]
    [InlineData(10, AppearanceOffMode.ALL_OFF, null, false)]
    public void A_linked_dress_up_weapon_shows_unless_its_slot_is_off(int slot, AppearanceOffMode off, int? model, bool longRange)
    {
        ItemDataSet gun = new() { lItemId = 2, nCategory = 1, nDressUpFlag = 1, nSrcEquipPointBit = 2, nAttachId = 0, nEquipDispModelId = 222, nWeaponType = 10 };
        ItemDataSet sword = new() { lItemId = 1, nCategory = 1, nEquipPoint = 1, nAttachId = 0, nEquipDispModelId = 111 };
        (Game.m_itemList, Game.m_itemListIndexCache_RightHand) = ([gun, sword], 0);
        // The link names item 2, the gun. With its look on, model 222 covers the sword; DR_OFF
        // brings back the sword's 111, and ALL_OFF leaves no weapon to attach.
        Take(SV_DRESSUP_LINK_STATUS_NOTIFY, to => to.I32(1).U8(0).U8(slot).I64(0).I64(2).U8((int)off).I32(0));
        var info = orv3DEngine.ORVPlayerCharacter.createEquipInfo();
        int count = Game.makeAttachEquipInfo(info, Game.m_itemList, Game.m_myStatus, false, false, true);
        Assert.Equal(model, count == 0 ? null : info.m_itemInfoTable[0].m_modelId);
        // The attack must follow the weapon that is shown: the gun, of weapon type 10, makes it
        // long-range only while its look is on.
        Assert.Equal(longRange, Game.isLongRangeAttack());
    }

    [Theory]
    [InlineData(OBJECT_GROUP_NPC, true, false, 0.5, TGTACT_MODE_NONE)]
    [InlineData(OBJECT_GROUP_NPC, true, false, 1, TGTACT_MODE_TALK_NPC)]
    [InlineData(OBJECT_GROUP_PC, true, false, 0, TGTACT_MODE_PLSTATUS)]
    [InlineData(OBJECT_GROUP_MONSTER, true, true, 0, TGTACT_MODE_BATTLE)]
    [InlineData(OBJECT_GROUP_MONSTER, false, true, 0, TGTACT_MODE_TGT_CANCEL)]
    public void The_target_decides_what_the_action_button_does(int group, bool inRange, bool attackable, double sinceTalk, int expected)
    {
        (Game.m_lastTalkNpcId, Game.m_lastTalkNpcEndTime) = (3, wrap.JavaSystem.currentTimeMillisStatic());
        // The same NPC cannot be addressed again right after a talk: half a second is too soon, a
        // full one is enough.
        Bench.Clock.Pass(sinceTalk);
        Game.setTargetState(TargetInfo.None with { Group = group, Id = 3 }, userSelect: true, inRange, attackable);
        Assert.Equal(expected, Game.m_tgtActMode);
    }

    private static ByteWriter Each(ByteWriter to, int count, Action<int> write)
    {
        // Numbers run from 1, so no entry has the id 0. The callback writes to the same writer,
        // whose header was written when the argument was evaluated.
        Enumerable.Range(1, count).ToList().ForEach(write);
        return to;
    }

    private static ByteWriter Chunk(ByteWriter to, Action<ByteWriter> write)
    {
        // The length precedes the content, so the content is written apart first to be measured.
        ByteWriter inner = new();
        write(inner);
        return to.I32(inner.Length).Bytes(inner.Written);
    }

    /// <summary>On line 7; takes 12 mana and 5 health.</summary>
    private static ByteWriter Skill(ByteWriter to, int id, Action<ByteWriter>? more = null) => Chunk(to, skill =>
    {
        skill.I32(id).Sz("Fire").U8(0).U8(SKILLTGT_TYPE_SELF).U8(2).I32(7).Sz("Burns").I32(0).U16(1).U8(2).U16(12).U16(5);
        skill.I32(3).U8(2).I32(1500).I32(4000).U16(300).U16(0).U8(0).U8(0).U16(0).I32(0).I32(0).U8(0).I32(5);
        more?.Invoke(skill);
    });

    /// <summary>The cells (1, 1) to (2, 2), at the height 100.</summary>
    private static ByteWriter Exit(ByteWriter to, int id) => Chunk(to, exit =>
        exit.U8(0).U8(1).I32(id).Sz("Town>").Sz("").I32(1).I32(1).I32(2).I32(2).U8(0).I32(0).I32(0).U8(0).I32(100).U8(0).U8(1));
}
