/*
 * Checks how PlayerDataSet reads the player's status from the binary images of layouts 10, 11 and
 * 12. A test fills a zeroed image with Put, Take wraps it into a coded frame and hands it to the
 * reader for that layout, and the test then compares the fields of _status. Both _status and
 * _buffer live through a whole test, so a later image or change builds on what an earlier one left
 * behind.
 */
using System.Reflection;
using Engine;
using Wire;
using Xunit;
using yxMobile;
using zq3d;

namespace ClientTests;

/// <summary>Images are written here by bare positions, so that a wrong constant in the shared layout cannot hide.</summary>
public sealed class OwnStatusImageTests : ProtocolBench
{
    private readonly PlayerDataSet _status = new();
    /// <summary>
    /// Holds the last image between calls; a frame of changes can be applied only on top of it.
    /// </summary>
    private readonly TbxTransBuf _buffer = new();

    /// <summary>Runs of 32-bit values: the position of the first in layout 12, then their fields.</summary>
    private static readonly (int At, string Fields)[] s_runs =
    [
        (8, "nMana nLevel nExp nCondition"),
        (32, "nMaxHP nMaxMana nNextLevel"),
        (126, "nClass nAttackPoint nDefensePoint nSex nFace nHairType nHairColor nNowExp nStrPoint nVitPoint nAgiPoint nIntPoint nMndPoint nDexPoint"),
        (862, "nMaxHPPs nMaxMPPs nAttackPointPs nDefensePointPs nStrPointPs nVitPointPs nAgiPointPs nIntPointPs nMndPointPs nDexPointPs"),
        (994, "posX posY posZ nAtkRDlyPs"),
        (1011, "elementalPower"),
        (14119, "nMATK nMDEF nCastingSpeed trackingQuestId trackingTargetGroupId trackingTargetCharacterId trackingTargetPosX trackingTargetPosZ"),
        (14151, "nSkillLevel nSkillExp nNowSkillExp nNextSkillLevel nMenuLevel nMaxLevel trackingMenuAreaWarpId"),
        (14179, "numDeliDUCompKit numDeliDUSepKit numDeliDURepairKit"),
        (33353, "gachaLevel avoid hit heal pcrit mcrit rstPhysical rstMagic rstFire rstWind rstWater rstEarth rstHoly rstDark"),
        (33409, "rstCritical rstSleep rstStun rstPoison rstSilence rstRoot rstSnare guard"),
        (33445, "defEffect"),
        (33457, "ptBaseSTR ptBaseVIT ptBaseAGI ptBaseINT ptBaseMND ptBaseDEX ptSTR ptVIT ptAGI ptINT ptMND ptDEX"),
        (33505, "totalStPoint leftStPoint leftStResetCount totalSkillStPoint leftSkillStPoint leftSkillStResetCount hasJobBit"),
        (33554, "paramCalcLevelHp paramCalcJobHpRate paramCalcLevelMp paramCalcJobMpRate paramCalcRstCritical paramCalcAvoidRate"),
        (33578, "paramCalcCriticalHitRate paramCalcCriticalMagicRate paramCalcLevelATK paramCalcAdjustStrRate paramCalcEquipWeaponATK"),
        (33598, "ptBetterSTR ptBetterVIT ptBetterAGI ptBetterINT ptBetterMND ptBetterDEX"),
        (33708, "saModeStatusClassBit saModeSkillTreeClassBit paramCalcLevelSTR nMenuSubLevel paramCalcLevelDefence paramCalcJobDefenceRate elementalChargeMax"),
        (34032, "stuff stuffDecrSpd stuffMax nMaxSkillRank nCapLevel nCapSkillLevel"),
        (34072, "paramCalcEquipWeaponMATK userRankId monsterKillCount dropLimitKillMax"),
    ];

    /// <summary>
    /// Positions are those of layout 12, as for the runs. Each text carries its own position, so
    /// two swapped fields would show, and the é tests a letter outside ASCII.
    /// </summary>
    private static readonly (int At, string Field)[] s_texts =
    [
        (44, "stName"), (182, "stMyPageNickname"), (264, "stMyPageSex"), (346, "stMyPageAvatarImgUrl"), (604, "stMyPageMypageUrl"),
        (902, "designationName"), (984, "nameId"), (33736, "playerComment"), (33898, "platformViewId"), (33966, "platformAccountId"),
    ];

    [Theory]
    [InlineData(10, 32076, 2064)]
    [InlineData(11, 34168, 0)]
    [InlineData(12, 34556, 0)]
    [InlineData(12, 35000, 0)] // of a newer server
    public void Every_value_lands_in_its_field(int layout, int size, int lowerBy)
    {
        byte[] image = new byte[size];
        // Turns a layout 12 position into one of the tested layout. In layout 10 everything from
        // 10627 on lies 2064 bytes lower, for example 14119 at 12055.
        int At(int position) => position < 10627 ? position : position - lowerBy;
        // Field i of a run lies 4 * i bytes after its start: nLevel, the second in the run at 8,
        // is at 12.
        var numbers = s_runs.SelectMany(static run => run.Fields.Split(' ').Select((field, i) => (At: run.At + 4 * i, Field: field))).ToList();
        // The value is 100000 plus the position in layout 12, so nLevel holds 100012 and a field
        // read from the wrong place cannot match.
        numbers.ForEach(number => Put(image, At(number.At), to => to.I32(100000 + number.At)));
        Array.ForEach(s_texts, text => Put(image, At(text.At), to => to.Text16($"é{text.At}")));
        Put(image, 4, static to => to.I32(77));
        // 1L << 40 does not fit 32 bits, so a reader that takes half the value would fail.
        Put(image, 24, static to => to.I64(1L << 40));
        // In a colour the lowest byte is the first component and the highest the fourth:
        // 0x80FF0000 gives (0, 0, 1, 128/255).
        Put(image, At(34056), static to => to.I64(5).U32(0x80FF0000).U32(0x000000FF));
        Put(image, At(33441), static to => to.U16(100).U16(150));
        // 40000 is above the signed 16-bit range and must not turn negative; 200 and 130 below do
        // the same for single bytes.
        Put(image, At(33449), static to => to.U16(40000).U16(2).U16(3).U16(4));
        // The leading 3 is the number of job levels that follow.
        Put(image, At(33533), static to => to.U8(3).U8(9).U8(0).U8(200));
        Put(image, At(33964), static to => to.U8(200).U8(1));
        Put(image, 1015, static to => to.U8(2));
        // Here and in the lists below, the values go into the record at index 1, past one whole
        // record, so a wrong record size shows. For elemental power that is 36 bytes after the
        // count's position, plus 118.
        Put(image, 1015 + 36 + 118, static to => to.Text16("Fire"));
        Put(image, 1015 + 36 + 118 + 82, static to => to.U8(130));
        Put(image, At(10627), static to => to.I32(2));
        Put(image, At(10627 + 36 + 54), static to => to.I32(1).I32(2).I32(3).U16(40000).I32(5).I32(6));
        Put(image, At(14191), static to => to.U16(2));
        Put(image, At(14191 + 10 + 228), static to => to.I32(7).Text16("Keen"));
        Put(image, At(14191 + 10 + 228 + 86), static to => to.Text16("Cuts"));
        Put(image, At(14191 + 10 + 228 + 216), static to => to.I32(8).I32(9).U8(1));

        Assert.Equal(1, Take(image, layout));

        // Convert.ToInt32 lets fields of different numeric types be compared with the same whole
        // number.
        Assert.All(numbers, number => Assert.Equal(100000 + number.At, Convert.ToInt32(Field(number.Field), null)));
        Assert.All(s_texts, text => Assert.Equal($"é{text.At}", Field(text.Field)));
        Assert.Equal((77, 1L << 40, 5L), (_status.m_nHP, _status.miniKorb.m_free, _status.miniKorb.m_paid));
        Assert.Equal((new Colour(0, 0, 1, 128 / 255f), new Colour(1, 0, 0, 0)), (_status.m_skinBaseColor, _status.m_skinShadowColor));
        Assert.Equal((100, 150), (_status.GetGuardEffectMin(), _status.GetGuardEffectMax()));
        Assert.Equal((40000, 2, 3, 4), (_status.m_pcritDmgRateMin, _status.m_pcritDmgRateMax, _status.m_mcritDmgRateMin, _status.m_mcritDmgRateMax));
        Assert.Equal([9, 0, 200], _status.m_jobLevel!);
        Assert.Equal((200, true), (_status.m_clType, _status.isUserBlocked()));
        Assert.Equal(new ElementalPowerEffect.Data("Fire", 130), _status.GetElementalPowerEffectDataFromIndex(1));
        PlayerDataSet.Buff_Detail buff = _status.m_buff_detail![1];
        Assert.Equal((1, 2, 3, 40000, 5, 6), (buff.m_buffId, buff.skillId, buff.flags, buff.iconIndex, buff.coverSkillGroupId, buff.buffLine));
        PlayerDataSet.PotentialSkillData skill = _status.m_potentialSkillDataList![1];
        Assert.Equal((7, "Keen", "Cuts", 8, 9, 1),
            (skill.m_lineId, skill.m_skillName, skill.m_skillExposition, skill.m_iconId, skill.m_skillId, skill.m_equipFlag));
    }

    [Fact]
    public void Each_layout_has_its_own_parts_and_end_and_keeps_what_it_lacks()
    {
        byte[] image = new byte[34556];
        Put(image, 7839, static to => to.U8(2).U8(1).U8(0));
        // In layout 12 a dress-up record takes 86 bytes and has a text at its end.
        Put(image, 7839 + 36 + 86, static to => to.U8(4).I32(2100).U8(1).I32(70000).U16(101).Text16("mine"));
        Put(image, 34100, static to => to.I32(120).I32(2).Text16("g1"));
        Put(image, 34130, static to => to.Text16("Larks"));
        Put(image, 34212, static to => to.Text16("icon"));
        Put(image, 34470, static to => to.I32(2).I32(7).I32(30).I32(11).U16(0).I32(12).I32(4).I32(13));
        Take(image, 12);
        Assert.Equal(new AdditionalDressUpInfo.Data(4, 2100, 1, 70000, 101, "mine"), _status.GetAdditionalDressUpInfoDataFromIndex(1));
        Assert.Equal((true, false), (_status.isAdditionalDressUpInfoLongRangeAttack(), _status.isAdditionalDressUpInfoUnexpectedTwistAttack()));
        Assert.Equal(("g1", "Larks", "icon", 7, 30),
            (_status.guildId, _status.guildName, _status.guildIconUrl, _status.guildMemberNum, _status.guildMemberMax));
        Assert.Equal((120, 2, 11, 12), End());
        Assert.Equal((GameDataSet.PvpPlayerType.TEAM, 13), (_status.pvpPlayerType, _status.pvpTeamId));

        image = new byte[34168];
        // Layout 11 has four numbers in a row here and no guild, so the numbers change and the
        // guild name from the image before stays.
        Put(image, 34100, static to => to.I32(121).I32(3).I32(21).I32(22));
        Take(image, 11);
        Assert.Equal(((121, 3, 21, 22), "Larks"), (End(), _status.guildName));

        image = new byte[32076];
        Put(image, 7151, static to => to.U8(2).U8(0).U8(1));
        // In layout 10 the part starts at 7151 and a record takes 43 bytes. It has neither the
        // single byte after the second value nor the text, which come out as 0 and empty; the
        // 0xFFFF behind it must leave no trace.
        Put(image, 7151 + 36 + 43, static to => to.U8(6).I32(2200).I32(3).U16(100).U16(0xFFFF));
        Take(image, 10);
        Assert.Equal(new AdditionalDressUpInfo.Data(6, 2200, 0, 3, 100, ""), _status.GetAdditionalDressUpInfoDataFromIndex(1));
        // Layout 10 lacks these end values altogether, so they are still those of the layout 11
        // image.
        Assert.Equal(((121, 3, 21, 22), "Larks"), (End(), _status.guildName));

        (int, int, int, int) End() => (_status.atkRSpeed, _status.m_nftUserBanInfoBanTypeFlags, _status.m_rstStone, _status.constantMovementId);
    }

    [Theory]
    [InlineData(150, 40)]
    [InlineData(100, 100)]
    [InlineData(-5, 0)]
    public void Health_above_its_maximum_is_not_believed_and_there_is_no_level_0(int sent, int kept)
    {
        // This is the value to fall back on: 150 is above the maximum of 100 and leaves 40 in
        // place, 100 is accepted, and -5 becomes 0.
        _status.SetHP(40);
        byte[] image = new byte[34556];
        Put(image, 4, to => to.I32(sent));
        Put(image, 32, static to => to.I32(100));
        Take(image, 12);
        // The image says level 0, which is raised to 1.
        Assert.Equal((kept, 100, 1), (_status.m_nHP, _status.GetMaxHP(), _status.GetLevel()));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-1, 1)] // the list stays
    [InlineData(66, 66)]
    [InlineData(int.MaxValue, 66)]
    public void Buffs_beyond_the_image_follow_the_frame_as_far_as_the_message_holds_them(int told, int read)
    {
        // One buff beforehand tells a list that stays, with length 1, from one that was emptied.
        _status.m_buff_detail = [new()];
        byte[] image = new byte[34556];
        Put(image, 10627, to => to.I32(told));
        // The image has room for 64 buffs of 54 bytes, so two whole records follow the frame as
        // numbers 65 and 66. The last 53 bytes are one short of another, which is why a huge count
        // still gives 66.
        Take(image, 12, after: static to => to.Bytes(new byte[54]).I32(66).I64(0).U16(-2).Bytes(new byte[40 + 53]));
        Assert.Equal(read, _status.GetBuffDetailLength());
        // Index 65 is the second record after the frame. Its icon index is read as signed there,
        // giving -2, whereas 40000 inside an image stays positive.
        Assert.Equal(read == 66 ? (66, -2) : (0, 0), _status.GetBuffDetailFromIndex(65) is { } last ? (last.m_buffId, last.iconIndex) : (0, 0));
    }

    [Fact]
    public void Changes_need_the_image_before_them_and_a_refused_frame_asks_for_a_whole_one()
    {
        byte[] first = new byte[34556], second = new byte[34556];
        Put(first, 12, static to => to.I32(5));
        Put(second, 12, static to => to.I32(6));
        byte[] change = Message(to => CodedImage.WriteChanges(to, first, second, dataId: 3, wide: false, frame: 2));

        // With no image to build on, the change is refused with 0, the level stays untouched and
        // one request goes out.
        Assert.Equal((0, 0), (_status.SetStatusTransBuf12(change, change.Length, _buffer, false), _status.GetLevel()));
        Assert.Equal((1, 0x191220), (Line.Sent.Count, Line.LastId));
        Take(first, 12);
        // Without its last byte the frame is refused and level 5 stays.
        Assert.Equal((0, 5), (_status.SetStatusTransBuf12(change, change.Length - 1, _buffer, false), _status.GetLevel()));
        // Seven bytes are too few even to reach the frame, and that throws instead of returning 0.
        Assert.Throws<InvalidDataException>(() => _status.SetStatusTransBuf12(change, 7, _buffer, false));
        // The unharmed message still applies, so the two failed tries did not disturb the buffered
        // image. No further request was sent either.
        Assert.Equal((1, 6), (_status.SetStatusTransBuf12(change, change.Length, _buffer, false), _status.GetLevel()));
        Assert.Single(Line.Sent);
    }

    /// <summary>
    /// Overwrites the image from the given position with whatever the writer produced; it throws if
    /// the values run past the end. Where two calls overlap, the later one wins.
    /// </summary>
    private static void Put(byte[] image, int at, Func<ByteWriter, ByteWriter> values) => values(new ByteWriter()).Written.CopyTo(image.AsSpan(at));

    /// <summary>
    /// Puts a leading 1 before the frame. Close fills in the frame's length at the place Open
    /// returned, so what is added afterwards lies outside the frame but inside the message.
    /// </summary>
    private static byte[] Message(Action<ByteWriter> frame, Action<ByteWriter>? after = null)
    {
        ByteWriter to = new ByteWriter().I32(1);
        int opened = to.Open();
        frame(to);
        to.Close(opened);
        after?.Invoke(to);
        return to.Written.ToArray();
    }

    /// <summary>
    /// Sends the image as a whole frame, which needs no earlier one, and returns the reader's
    /// result: 1 when it was taken. Any layout but 10 and 11 goes to the reader for 12.
    /// </summary>
    private int Take(byte[] image, int layout, Action<ByteWriter>? after = null)
    {
        byte[] body = Message(to => CodedImage.Write(to, image, dataId: 3, wide: false, frame: 1), after);
        Func<byte[], int, TbxTransBuf, bool, int> read = layout switch
        {
            10 => _status.SetStatusTransBuf10,
            11 => _status.SetStatusTransBuf11,
            _ => _status.SetStatusTransBuf12,
        };
        return read(body, body.Length, _buffer, false);
    }

    /// <summary>
    /// Reads a field by its name without the m_ prefix, public or not. A misspelled name finds
    /// nothing and ends the test with a null reference.
    /// </summary>
    private object? Field(string name) => typeof(PlayerDataSet).GetField("m_" + name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.GetValue(_status);
}
