/*
 * Checks how the object manager reads a world image in four versions of its layout. Each test
 * fills a HandImage at fixed offsets, sends it to the manager, and looks at the resulting records
 * or at the game state. Plain fields are driven by one table; fields built from several values,
 * the player's own block, the order of records, change images and contradictory sizes have tests
 * of their own. Every test gets a fresh bench, so records and the last image received do not carry
 * over from one to the next.
 */
using System.Globalization;
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>
/// Images of the world written byte by byte. Offsets are plain numbers on purpose: one for each of the versions 6, 7, 8 and 9, -1 where a
/// version lacks the field.
/// </summary>
public sealed class WorldImageTests : IDisposable
{
    /// <summary>
    /// Each array is indexed by version minus 6. The row's position also makes the value written to
    /// it, so two fields of one size never expect the same number, and a swapped offset shows.
    /// One-byte values start at 130, which leaves room for 126 rows before they no longer fit in a
    /// byte.
    /// </summary>
    private static readonly (string Field, Kind Kind, int[] Offsets)[] s_fields =
    [
        (nameof(RenewObject.m_groupId), Kind.Group, [6, 6, 6, 6]),
        (nameof(RenewObject.m_Id), Kind.I32, [7, 7, 8, 8]),
        (nameof(RenewObject.m_baseLODObjectId), Kind.I32, [11, 11, 12, 12]),
        (nameof(RenewObject.m_modelScale), Kind.U16, [15, 58, 59, 59]),
        (nameof(RenewObject.m_nameHeight), Kind.U16, [17, 60, 61, 61]),
        (nameof(RenewObject.m_modelRadiusXZ), Kind.U16, [19, 62, 63, 63]),
        (nameof(RenewObject.m_name), Kind.Text, [33, 76, 77, 77]),
        (nameof(RenewObject.m_title), Kind.Text, [115, 158, 159, 159]),
        (nameof(RenewObject.m_faceNo), Kind.Small, [197, 240, 241, 241]),
        (nameof(RenewObject.m_hairNo), Kind.Small, [198, 242, 243, 243]),
        (nameof(RenewObject.m_hairColorNo), Kind.Small, [199, 244, 245, 245]),
        (nameof(RenewObject.m_level), Kind.Small, [202, 248, 249, 249]),
        (nameof(RenewObject.m_speed), Kind.U16, [215, 262, 263, 263]),
        (nameof(RenewObject.m_moveRotateType), Kind.U16, [217, 264, 265, 265]),
        (nameof(RenewObject.m_hp), Kind.I32, [665, 1692, 1713, 1713]),
        (nameof(RenewObject.m_hpMax), Kind.I32, [669, 1696, 1717, 1717]),
        (nameof(RenewObject.m_hateId), Kind.I32, [673, 1700, 1721, 1721]),
        (nameof(RenewObject.m_smallEmotion), Kind.U8, [677, 1704, 1725, 1725]),
        (nameof(RenewObject.m_attackMode), Kind.U8, [678, 1705, 1726, 1726]),
        (nameof(RenewObject.m_aiMode), Kind.U8, [679, 1706, 1727, 1727]),
        (nameof(RenewObject.m_aiType), Kind.U8, [680, 1707, 1728, 1728]),
        (nameof(RenewObject.m_clientGMStatusFlags), Kind.I32, [681, 1708, 1729, 1729]),
        (nameof(RenewObject.m_lockMode), Kind.U8, [685, 1712, 1733, 1733]),
        (nameof(RenewObject.m_partyState), Kind.U8, [686, 1713, 1734, 1734]),
        (nameof(RenewObject.m_battleBGM), Kind.U8, [687, 1714, 1735, 1735]),
        (nameof(RenewObject.m_questIcon), Kind.U8, [688, 1715, 1736, 1736]),
        (nameof(RenewObject.m_jumpCounter), Kind.U8, [689, 1716, 1737, 1737]),
        (nameof(RenewObject.m_nameId), Kind.Text, [690, 1717, 1738, 1738]),
        (nameof(RenewObject.m_deadDeleteTimeSec), Kind.U16, [700, 1727, 1748, 1748]),
        (nameof(RenewObject.m_targetGroupId), Kind.I32, [706, 1733, 1754, 1754]),
        (nameof(RenewObject.m_targetCharacterId), Kind.I32, [710, 1737, 1758, 1758]),
        (nameof(RenewObject.m_burstComboLeftSec), Kind.U16, [714, 1741, 1762, 1762]),
        (nameof(RenewObject.m_burstComboLimitSec), Kind.U16, [716, 1743, 1764, 1764]),
        (nameof(RenewObject.m_activeRange), Kind.U16, [800, 1827, 1848, 1848]),
        (nameof(RenewObject.m_linkRange), Kind.U16, [802, 1829, 1850, 1850]),
        (nameof(RenewObject.m_hateTargetNum), Kind.I32, [804, 1831, 1852, 1852]),
        (nameof(RenewObject.m_hateRanking), Kind.I32, [808, 1835, 1856, 1856]),
        (nameof(RenewObject.m_modelEffectRadiusXZ), Kind.U16, [814, 1841, 1862, 1862]),
        (nameof(RenewObject.m_chatLogDataType), Kind.U16, [816, 1843, 1864, 1864]),
        (nameof(RenewObject.m_chatLogId), Kind.I32, [818, 1845, 1866, 1866]),
        (nameof(RenewObject.m_chatLogMsgType), Kind.U16, [822, 1849, 1870, 1870]),
        (nameof(RenewObject.m_chatLogMsgCat), Kind.U16, [824, 1851, 1872, 1872]),
        (nameof(RenewObject.m_chatLogAllwaysDispMode), Kind.U16, [826, 1853, 1874, 1874]),
        (nameof(RenewObject.m_chatLogTargetDispMode), Kind.U16, [828, 1855, 1876, 1876]),
        (nameof(RenewObject.m_chatLogBalloonType), Kind.I32, [830, 1857, 1878, 1878]),
        (nameof(RenewObject.m_chatLogShowSec), Kind.U16, [834, 1861, 1882, 1882]),
        (nameof(RenewObject.m_chatLogRange), Kind.U16, [840, 1867, 1888, 1888]),
        (nameof(RenewObject.m_chatLogMsg), Kind.Text, [846, 1873, 1894, 1894]),
        (nameof(RenewObject.m_chatLogColor), Kind.I32, [1104, 2131, 2152, 2152]),
        (nameof(RenewObject.m_chatLogGuildId), Kind.Text, [1108, 2135, 2156, 2156]),
        (nameof(RenewObject.m_chatLogGuildName), Kind.Text, [1174, 2201, 2222, 2238]),
        (nameof(RenewObject.m_chatLogMsgId), Kind.I32, [1304, 2331, 2352, 2368]),
        (nameof(RenewObject.m_chatLogSubColor), Kind.I32, [1308, 2335, 2356, 2372]),
        (nameof(RenewObject.m_hitEffectHeight), Kind.U16, [1312, 2339, 2360, 2376]),
        (nameof(RenewObject.m_minimapIconId), Kind.U8, [1314, 2341, 2362, 2378]),
        (nameof(RenewObject.m_friendState), Kind.U8, [1315, 2342, 2363, 2379]),
        (nameof(RenewObject.m_modelAddBattleRadiusXZ), Kind.U16, [1316, 2343, 2364, 2380]),
        (nameof(RenewObject.m_partyRecruitId), Kind.I32, [1318, 2345, 2366, 2382]),
        (nameof(RenewObject.m_partyRecruitType), Kind.U8, [1322, 2349, 2370, 2386]),
        (nameof(RenewObject.m_partyRecruitParamId), Kind.I32, [1323, 2350, 2371, 2387]),
        (nameof(RenewObject.m_firstAttackDamage), Kind.I32, [1437, 2464, 2485, 2501]),
        (nameof(RenewObject.m_firstAttackDamageType), Kind.U8, [1441, 2468, 2489, 2505]),
        (nameof(RenewObject.m_firstAttackDamageEffectType), Kind.U8, [1442, 2469, 2490, 2506]),
        (nameof(RenewObject.m_firstAttackDamageSoundId), Kind.I32, [1443, 2470, 2491, 2507]),
        (nameof(RenewObject.m_firstAttackMotionId), Kind.I32, [1447, 2474, 2495, 2511]),
        (nameof(RenewObject.m_firstAttackWeaponVEffectId), Kind.I32, [1451, 2478, 2499, 2515]),
        (nameof(RenewObject.m_firstAttackWeaponVEffectScale), Kind.U16, [1455, 2482, 2503, 2519]),
        (nameof(RenewObject.m_firstAttackDamageMotionId), Kind.I32, [1457, 2484, 2505, 2521]),
        (nameof(RenewObject.m_hateGroupId), Kind.I32, [1593, 2620, 2641, 3169]),
        (nameof(RenewObject.m_attackMoveMin), Kind.U16, [1597, 2624, 2645, 3173]),
        (nameof(RenewObject.m_attackMoveMax), Kind.U16, [1599, 2626, 2647, 3175]),
        (nameof(RenewObject.m_nonIntervalMoveMode), Kind.Flag, [1601, 2628, 2649, 3177]),
        (nameof(RenewObject.m_stateFlags2), Kind.I32, [1602, 2629, 2650, 3178]),
        (nameof(RenewObject.m_clType), Kind.U8, [1606, 2633, 2654, 3182]),
        (nameof(RenewObject.m_userBlockStatus), Kind.U8, [1607, 2634, 2655, 3183]),
        (nameof(RenewObject.m_platformAccountId), Kind.Text, [1608, 2635, 2656, 3184]),
        (nameof(RenewObject.m_platformViewId), Kind.Text, [1674, 2701, 2722, 3250]),
        (nameof(RenewObject.m_camAtOfsY), Kind.I16, [1740, 2767, 2788, 3316]),
        (nameof(RenewObject.m_camLookOfsY), Kind.I16, [1742, 2769, 2790, 3318]),
        (nameof(RenewObject.m_jumpRate), Kind.U16, [1756, 2783, 2804, 3332]),
        (nameof(RenewObject.m_gravityRate), Kind.U16, [1758, 2785, 2806, 3334]),
        (nameof(RenewObject.m_isLinkDead), Kind.Flag, [-1, -1, 2808, 3336]),
        (nameof(RenewObject.m_transformModelCounter), Kind.U8, [-1, -1, 2809, 3337]),
        (nameof(RenewObject.m_isMoveTgtPosFromCl), Kind.Flag, [-1, -1, 2810, 3338]),
        (nameof(RenewObject.m_constantMovementId), Kind.I32, [-1, -1, 2812, 3339]),
        (nameof(RenewObject.m_guildId), Kind.Text, [-1, -1, -1, 3343]),
        (nameof(RenewObject.m_guildName), Kind.Text, [-1, -1, -1, 3425]),
        (nameof(RenewObject.m_guildIconUrl), Kind.Text, [-1, -1, -1, 3555]),
        (nameof(RenewObject.m_pvpTeamId), Kind.U8, [-1, -1, -1, 3813]),
    ];

    private readonly ObjectsBench _bench = new();

    private enum Kind
    {
        U8, U16, I16, I32, Flag, Text,

        /// <summary>One byte up to version 7.</summary>
        Group,

        /// <summary>One byte in version 6.</summary>
        Small,
    }

    /// <summary>
    /// A new version needs a fourth index and more in every offset array here, because version
    /// minus 6 is used without a check.
    /// </summary>
    public static TheoryData<int> Versions => [6, 7, 8, 9];

    private DrawObjectManager Objects => _bench.Objects;

    public void Dispose() => _bench.Dispose();

    [Theory]
    [MemberData(nameof(Versions))]
    public void EveryPlainFieldIsReadFromItsPlace(int version)
    {
        // The second slot is the one examined, so a wrong slot size shows up as well as a wrong
        // offset. The table soon overwrites its group and id: id becomes 70001, and group becomes
        // 130 in a one-byte field or 40000 in a two-byte one.
        var image = new HandImage(version, slots: 2);
        image.Add(group: 16, id: 1);
        HandImage.Block slot = image.Add(group: 16, id: 2);
        var expected = new List<string>();
        foreach ((int index, (string field, Kind kind, int[] offsets)) in s_fields.Index())
        {
            int at = offsets[version - 6];
            // The size for Text falls to the default and is not used, since text is written by its
            // own call.
            int size = kind switch { Kind.U8 or Kind.Flag => 1, Kind.I32 => 4, Kind.Group => version <= 7 ? 1 : 2, Kind.Small => version == 6 ? 1 : 2, _ => 2 };
            // Numbers are chosen to betray a wrong width or sign: 130 and up turns negative in a
            // signed byte, 40000 and up in a signed short, and 70000 and up loses its top in two
            // bytes. Only I16 gets negative numbers, from -300 down.
            int number = kind switch { Kind.Flag => 1, Kind.I16 => -300 - index, _ => size switch { 1 => 130 + index, 2 => 40000 + index, _ => 70000 + index } };
            // A field the version lacks is not written at all; the record must then hold the empty
            // value expected below.
            _ = at < 0 ? slot : kind == Kind.Text ? slot.Text(at, $"é{index}") : slot.Put(at, size, number);
            object value = kind switch { Kind.Text => at < 0 ? "" : $"é{index}", Kind.Flag => at >= 0, _ => at < 0 ? 0 : number };
            // The name goes into the string so that a failed comparison tells which field is
            // wrong.
            expected.Add($"{field} {value}");
        }

        image.SendTo(Objects);

        RenewObject record = Objects.m_renewObject[1];
        // Fields are fetched by name through reflection, which finds only public ones. A null text
        // is converted to an empty string, so this comparison does not tell the two apart.
        Assert.Equal(expected, s_fields.Select(f =>
            $"{f.Field} {Convert.ToString(typeof(RenewObject).GetField(f.Field)!.GetValue(record), CultureInfo.InvariantCulture)}"));
    }

    [Theory]
    [MemberData(nameof(Versions))]
    public void FieldsOfSeveralPartsAndListsAreJoined(int version)
    {
        int At(params int[] offsets) => offsets[version - 6];
        var image = new HandImage(version, slots: 1);
        HandImage.Block slot = image.Add(group: 1, id: 5);
        // The condition is split into a low and a high half: 0x0080 moved up 16 bits, joined with
        // 0x0002, gives 0x800002.
        slot.Put(At(200, 246, 247, 247), 2, 0x0002).Put(At(812, 1839, 1860, 1860), 2, 0x0080);
        slot.Put(At(702, 1729, 1750, 1750), 4, DrawObjectManagerObject.STATE_FLAG_ENABLE_GROUND_Y);
        // With the ground flag set, the height is the whole 12 plus 2500 ten-thousandths, hence
        // 12.25. The position is signed, as -300 shows.
        slot.Put(At(203, 250, 251, 251), 4, 100, 12, -300).Put(At(1752, 2779, 2800, 3328), 4, 2500).Put(At(1425, 2452, 2473, 2489), 4, 7, 8, 9);
        // Zeros in the size come out as 1, so 0, 5, 0 is read as 1, 5, 1. The scale and radius are
        // left unwritten here and come out as 100 and 1. The hit effect height is unwritten too
        // and is taken from half the name height, 41 / 2 = 20 in whole numbers.
        slot.Put(At(21, 64, 65, 65), 2, 0, 5, 0, 1, 2, 3).Put(At(17, 60, 61, 61), 2, 41);
        // The lowest byte is red and the highest is alpha: the first value is opaque red, the
        // second blue with no alpha.
        slot.Put(At(1744, 2771, 2792, 3320), 4, unchecked((int)0xFF0000FF), 0x00FF0000);
        // Only x and z are stored for the place of a chat line, so its height is 0. 40000 would
        // turn negative if read as signed.
        slot.Put(At(836, 1863, 1884, 1884), 2, 40000, 20);
        // A count of two is followed by the entries. Only the second icon is written, one entry
        // further on, which is 4 bytes up to version 8 and 20 in version 9, where the icon also
        // takes four bytes. The first stays 0.
        slot.Put(At(1463, 2490, 2511, 2527), 2, 2).Put(At(1465, 2492, 2513, 2529) + At(4, 4, 4, 20), At(2, 2, 2, 4), 77);
        slot.Put(At(220, 267, 268, 268), 1, 2);
        // The count of two attachments is one byte, with the list right behind it. Adding the size
        // of one entry, 22, 71 or 72 bytes, leads to the second; a wrong entry size would misplace
        // all that follows.
        HandImage.Block second = slot.From(At(221, 268, 269, 269) + At(22, 71, 72, 72)).Put(0, 2, 4);
        // Version 6 has a two-byte model id and neither head flag nor resource name. Version 7
        // holds 18 in the short field and 70000 in a wide one at 55, and the wide one must win.
        // From version 8 on the id is four bytes in place.
        _ = version switch
        {
            6 => second.Put(2, 2, 18, 3, 101),
            7 => second.Put(2, 2, 18).Put(6, 2, 3).Put(10, 2, 101).Put(12, 1, 1).Text(13, "mine").Put(55, 4, 70000),
            _ => second.Put(2, 4, 70000, 3).Put(10, 2, 101).Put(12, 1, 1).Text(13, "mine"),
        };

        image.SendTo(Objects);

        RenewObject record = Assert.Single(Objects.m_renewObject);
        Assert.Equal(0x800002, record.m_condition);
        Assert.Equal((new Vector3(100, 12.25f, -300), new Vector3(7, 8, 9)), (record.m_newPos.m_value, record.m_moveGoalPos.m_value));
        Assert.Equal((new Vector3(1, 5, 1), new Vector3(1, 2, 3)), (record.m_modelSize.m_value, record.m_modelCenter.m_value));
        Assert.Equal((100, 1, 20), (record.m_modelScale, record.m_modelRadiusXZ, record.m_hitEffectHeight));
        Assert.Equal((new Colour(1, 0, 0), new Colour(0, 0, 1, 0)), (record.m_skinBaseColor, record.m_skinShadowColor));
        Assert.Equal(new Vector3(40000, 0, 20), record.m_chatLogPos.m_value);
        Assert.Equal([0, 77], record.m_buffList.Select(static buff => buff.m_iconNo));
        var worn = new AttachData { m_attachId = 4, m_modelId = 70000, m_texId = 3, m_weaponType = 101, m_headFlag = 1, m_ugcResourceName = "mine" };
        // The first entry was never written and must equal a default one, while staying in the
        // list so that positions are kept.
        Assert.Equal([new(), version == 6 ? worn with { m_modelId = 18, m_headFlag = 0, m_ugcResourceName = "" } : worn], record.m_attach);
    }

    [Theory]
    [MemberData(nameof(Versions))]
    public void TheOwnBlockReachesTheGameState(int version)
    {
        int At(int six, int later) => version == 6 ? six : later;
        GameDataSet game = _bench.Game;
        // A face the image does not name must survive: versions 6 and 7 are expected to leave this
        // 9 alone, and later ones replace it by 3.
        game.setMyModel(new() { FaceNo = 9 });
        var image = new HandImage(version, slots: 1);
        image.Own.Put(4, 4, 0x100).Text(8, "Hero").Put(90, 4, 50001).Put(At(94, 137), 2, 200, 61, 15, 1, 2, 3, 4, 5, 6).Put(At(112, 155), 1, 7, 1);
        // The last two numbers are percentages, so 150 and 50 become rates of 1.5 and 0.5.
        image.Own.Put(At(204, 247), 4, 1).Put(At(210, 253), 2, 10, -4, -5, 150, 50);
        if (version >= 8)
        {
            image.Own.Put(265, 2, 3, 4, 5).Put(272, 1, 1).Put(273, 2, 8).Put(279, 4, 6).Put(1722, 1, 2);
        }

        image.SendTo(Objects);

        Assert.Equal((0x100, "Hero", 50001, 7, true), (game.m_myGMStatusFlags, game.m_myTitle, game.m_myModelId, game.getJumpCounter(), game.isFuseFree()));
        // The hit effect height is half the name height again, 61 / 2 = 30; the scale of 200 does
        // not change it.
        Assert.Equal((200, 61, 30, 50),
            (game.m_myModelScale, game.m_myNameHeight, game.m_myHitEffectHeight, game.m_myModelBattleHitRadiusXZ));
        Assert.Equal((new Vector3(1, 2, 3), new Vector3(4, 5, 6)), (game.m_myModelSize.m_value, game.m_myModelCenter.m_value));
        Assert.Equal((1.5f, 0.5f), (game.getMyJumpRate(), game.getMyGravityRate()));
        Assert.Equal(version >= 8 ? (3, true, true) : (9, false, false), (game.m_myModel.FaceNo, game.m_myTransformModelFlag, game.m_myChangedModel));
        Assert.Equal(version >= 8 ? [(8, 6)] : [], game.m_myModelAttach.Select(static part => (part.m_attachId, part.m_texId)));
    }

    [Fact]
    public void RecordsComeInTheOrderOfTheirUrgencyWithoutStaleOnesAndThePlayer()
    {
        var image = new HandImage(9, slots: 8);
        image.Add(group: 16, id: 1);
        image.Add(group: 1, ObjectsBench.Me);
        image.Add(group: 64, id: 2).Flags(DrawObjectManagerObject.STATE_FLAG_ALWAYS_VISIBLE);
        image.Add(group: 64, id: 3).Flags(DrawObjectManagerObject.STATE_FLAG_ALWAYS_VISIBLE | DrawObjectManagerObject.STATE_FLAG_NO_TARGET);
        // This one has the player as its target, by group and id, which puts it before even the
        // selected character.
        image.Add(group: 16, id: 4).Put(1754, 4, 1, ObjectsBench.Me);
        image.Add(group: 1, id: 5);
        // Written by hand to carry a sequence number one behind the current one. It marks a
        // left-over slot, so id 99 must not appear, just as the player's own record must not.
        image.Slot(7).Put(0, 4, HandImage.Sequence - 1).Put(6, 2, 16).Put(8, 4, 99);
        // Has to come before the image is sent, because the expected order puts the selected
        // character second.
        Objects.setSelect(1, 5, userSelect: true);

        image.SendTo(Objects);

        // Targeting the player comes first, then the selection, then those always visible, with
        // the untargetable 3 ahead of 2, and the plain one last.
        Assert.Equal([4, 5, 3, 2, 1], Objects.m_renewObject.Select(static record => record.m_Id));
    }

    [Fact]
    public void ChangesBuildOnTheLastImageAndAMissedOneAsksForAWholeImage()
    {
        var image = new HandImage(9, slots: 1);
        HandImage.Block beast = image.Add(group: 16, id: 1).HitPoints(50);
        _bench.Show(image);
        // Cleared after the whole image, so that a true further down can only come from the missed
        // frame.
        _bench.Game.setRenewResetFlag(false);

        beast.HitPoints(40);
        image.SendChangesTo(Objects, frame: 2);
        Assert.Equal((40, false), (Objects.getChara(16, 1)!.m_hp, _bench.Game.getRenewResetFlag()));

        beast.HitPoints(30);
        // Frame 3 is missing, so the change has no proper base: hit points stay at 40 instead of
        // 30, and the flag asks for a whole image.
        image.SendChangesTo(Objects, frame: 4);
        Assert.Equal((40, true), (Objects.getChara(16, 1)!.m_hp, _bench.Game.getRenewResetFlag()));
    }

    /// <summary>
    /// Each row overwrites one four-byte number that describes the layout. int.MaxValue also tries
    /// a count whose product with the slot size no longer fits in an int.
    /// </summary>
    [Theory]
    [InlineData(2272 + 16, 2)] // more records counted than there are
    [InlineData(2272 + 16, int.MaxValue)]
    [InlineData(2272 + 12, -1)] // slots
    [InlineData(2272 + 8, 0)] // size of a slot
    [InlineData(2272 + 8, -3848)]
    [InlineData(2272, int.MaxValue)] // size of the head
    public void AnImageThatContradictsItselfLeavesTheCharactersAlone(int offset, int value)
    {
        var image = new HandImage(9, slots: 2);
        HandImage.Block beast = image.Add(group: 16, id: 1).HitPoints(50);
        _bench.Show(image);

        // The second image carries this 1. Finding the 50 of the first image afterwards shows that
        // the bad one was refused before it touched the character.
        beast.HitPoints(1);
        image.Own.Put(offset, 4, value);
        _bench.Show(image);

        Assert.Equal(50, Objects.getChara(16, 1)!.m_hp);
    }
}
