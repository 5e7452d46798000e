/*
 * Feeds hand-written status records to PlayerDataSet and checks what it stores. A record is a
 * 16-bit type followed by a counted value, and Chunk builds one while Read hands it to the reader
 * of layout 10, 11 or 12. The readers return whether they knew the type, and the tests then look
 * at the shared _status, which xUnit creates anew for each test case. The remaining tests cover
 * malformed records, copying with SetStatus, the shown name and the static map of status ids.
 */
using System.Reflection;
using Engine;
using util;
using Wire;
using Xunit;
using yxMobile;
using static ClientTests.HandWritten;

namespace ClientTests;

/// <summary>The status of another player, and what a record does with it.</summary>
public sealed class StatusChunkTests
{
    private readonly PlayerDataSet _status = new();

    [Theory]
    [InlineData(10, 169, false, 0)]
    [InlineData(11, 169, true, 9)]
    [InlineData(10, 170, false, 0)]
    [InlineData(11, 170, true, 0)]
    [InlineData(11, 171, false, 0)]
    [InlineData(12, 166, false, 0)]
    [InlineData(12, 2, true, 0)]
    [InlineData(12, 79, false, 0)]
    public void A_version_reads_the_types_it_knows_and_skips_to_the_next_chunk(int layout, int type, bool known, int stone)
    {
        // Two records stand in one body, and the second shows whether the first was left at its
        // proper end. The text "newer" follows the number inside the first value, so a reader that
        // stopped after the 9, or did not skip an unknown type by its length, would not find type
        // 89 with its 5. For example, 169 is unknown to layout 10 and leaves the stone at 0, while
        // layout 11 stores the 9.
        BinaryAdapter body = ReaderOf(to => to.U16(type).Counted(static value => value.I32(9).Sz("newer")).U16(89).Counted(static value => value.I32(5)));
        Assert.Equal((known, true), (Read(body, layout), Read(body, layout)));
        Assert.Equal((stone, 5, 0), (_status.m_rstStone, _status.m_rstMagic, body.leftSize()));
    }

    [Fact]
    public void Lists_are_read_entry_by_entry_whatever_newer_servers_add()
    {
        // The first buff is 30 bytes long and the second 22, so the reader must step by the length
        // of the entry and not by the fields it knows. The checks look at index 1 because a wrong
        // step over the first entry would spoil it.
        Chunk(32, static to => to.I32(2).Counted(static buff => buff.Bytes(new byte[30]))
            .Counted(static buff => buff.I32(1).I32(2).I32(3).U16(4).I32(5).I32(6)));
        Chunk(52, static to => to.U8(1).Counted(static effect => effect.Sz("Fire").I32(300).U8(9)));
        Chunk(71, static to => to.U16(1).Counted(static skill => skill.I32(7).Sz("Keen").Sz("unused").Sz("Cuts").I32(8)));
        // The count of 2 is followed by the levels 300 and 4. Asking for index 2, one past the
        // end, must give 0 instead of an exception.
        Chunk(119, static to => to.U8(2).U16(300).U16(4));
        Chunk(168, static to => to.Sz("g1").Sz("Larks").Sz("icon").I32(1).I32(30).I32(30));
        // In layout 10 a part has a 16-bit number (3) where layout 12 has a flag byte, a 32-bit
        // number (70000) and a text. What layout 10 lacks is filled with 0 and an empty text, and
        // its trailing 9 is skipped.
        Chunk(53, static to => to.U8(1).Counted(static part => part.U8(4).I32(2100).U16(3).U16(101).U8(9)).U8(0).U8(1), layout: 10);

        Assert.Equal((4, 6), (_status.m_buff_detail![1].iconIndex, _status.m_buff_detail[1].buffLine));
        Assert.Equal(new ElementalPowerEffect.Data("Fire", 300), _status.GetElementalPowerEffectDataFromIndex(0));
        Assert.Equal(("Cuts", 8), (_status.m_potentialSkillDataList![0].m_skillExposition, _status.m_potentialSkillDataList[0].m_iconId));
        Assert.Equal((300, 4, 0), (_status.GetMaxJobLevel(), _status.GetJobLevel(1), _status.GetJobLevel(2)));
        Assert.True(_status.isGuildInfo() && _status.isGuildMemberMax() && _status.isAdditionalDressUpInfoUnexpectedTwistAttack());
        Assert.Equal([new(4, 2100, 0, 3, 101, "")], _status.GetAdditionalDressUpInfoDataArray());

        Chunk(53, static to => to.U8(1).Counted(static part => part.U8(4).I32(2100).U8(1).I32(70000).U16(101).Sz("mine")).U8(1).U8(0));
        Assert.Equal([new(4, 2100, 1, 70000, 101, "mine")], _status.GetAdditionalDressUpInfoDataArray());
    }

    [Theory]
    [InlineData(10)]
    [InlineData(11)]
    [InlineData(12)]
    public void Equipment_takes_the_look_of_its_garment_unless_that_is_switched_off(int layout)
    {
        // The number after the name is the model plus one and ends up in nFlag, so the expected
        // values tell which item a field came from. The mail under the robe keeps its own flag 41
        // but shows the robe's model 45.
        ByteWriter Worn(ByteWriter to, string name, int attach, int model)
        {
            to.Sz(name).I32(model + 1).U8(attach).I32(model);
            return layout == 10 ? to.I32(2).U16(101) : to.U8(1).I32(2).Sz("mine").U16(101);
        }
        // Seven slots are followed by three blocks: equipment, garments, then switched-off looks
        // with appearance items. Slot 3 is switched off, so the helm keeps model 30 though it
        // still names the hat. Slot 4 has -1 in its entry, so the robe shows. Slot 5 has a skirt
        // that is off and nothing beneath it, so it stays null. Slot 6 has no equipment either,
        // but the aura is not off and fills the slot alone.
        Chunk(26, to => to.U8(7)
            .Counted(list => list.U8(3)
                .Counted(item => Worn(item.U8(1).I32(11), "Sword", 0, 10).I32(1).I32(33))
                .Counted(item => Worn(item.U8(3).I32(13), "Helm", 4, 30))
                .Counted(item => Worn(item.U8(4).I32(14), "Mail", 8, 40)))
            .Counted(list => list.U8(4)
                .Counted(item => Worn(item.U8(3).I32(23), "Hat", 4, 35).U8(1))
                .Counted(item => Worn(item.U8(4).I32(24), "Robe", 8, 45).U8(1).U32(0xFF0000FF).U32(0))
                .Counted(item => Worn(item.U8(5).I32(25), "Skirt", 9, 55).U8(1))
                .Counted(item => Worn(item.U8(6).I32(26), "Aura", -1, 65).U8(1)))
            .Counted(both => both
                .U8(3).Counted(static off => off.U8(3).U8(4)).Counted(static off => off.U8(5).U8(9).U8(2)).Counted(static off => off.U8(4).U8(-1))
                .U8(2).Counted(static item => item.U8(1).U8(0).I32(0)).Counted(item => Worn(item.U8(2).U8(0).I32(32), "Fan", 1, 20).U8(1))), layout);

        Assert.Equal(
            [null, (11, "Sword", 11, 10, 0, ""), null, (13, "Helm", 31, 30, 2, "Hat"), (14, "Mail", 41, 45, 2, "Robe"), null, (0, "", 66, 65, 2, "Aura")],
            _status.itemEquip!.Select(static item => item is null
                ? default((int, string, int, int, int, string)?)
                : (item.nItemSrcId, item.stName, item.nFlag, item.nEquipDispModelId, item.nDressUpFlag, item.stDressUpItemName)));
        // An entry without a third byte counts as mode 1, as for slot 3, which is asked for here
        // as 103. Slot 5 brings its own mode 2, and the -1 of slot 4 gives 0.
        Assert.Equal((1, 2, 0), (_status.getAppearanceOffAttachMode(103), _status.getAppearanceOffAttachMode(5), _status.getAppearanceOffAttachMode(4)));
        Assert.Equal((0, "Fan"), (_status.m_appearanceItemEquip![1]!.nEquipPoint, _status.m_appearanceItemEquip[2]!.stName));
        // The sword carries the 33 in every layout, but only layout 12 reads it. Elsewhere, and
        // for the helm that has none, the icon is -1.
        Assert.Equal((layout == 12 ? 33 : -1, -1), (_status.itemBaseEquip![1]!.nUseBuffIcon, _status.itemBaseEquip[3]!.nUseBuffIcon));
        Assert.Equal(layout == 12 ? new Colour(1, 0, 0) : default, _status.itemEquip![4]!.nUgcSkinBaseColor);
        Assert.Equal((layout == 10 ? "" : "mine", 101), (_status.itemEquip[4]!.stUgcResourceName, _status.itemEquip[4]!.nWeaponType));
    }

    /// <summary>
    /// Lengths and counts are big-endian here. In the second case the slots are 0 and 1, so equip
    /// point 2 has no place. In the last case nine bytes are announced and one follows.
    /// </summary>
    [Theory]
    [InlineData(26, "ff")]                                          // slots below 0
    [InlineData(26, "02 0000000a 01 00000005 02 00000001")]         // an equip point beyond the slots
    [InlineData(26, "01 00000001 00 00000001 00 00000002 00 02")]   // more appearance items than slots
    [InlineData(26, "02 00000001 00")]                              // cut short
    [InlineData(32, "ffffffff")]
    [InlineData(119, "80")]
    [InlineData(159, "0009 00")]
    public void A_malformed_chunk_fails_and_replaces_nothing(int type, string value)
    {
        (_status.itemEquip, _status.itemBaseEquip, _status.m_buff_detail, _status.m_jobLevel) = ([new()], [new()], [new()], [5]);
        // The exception leaves Read before Chunk can assert its result. The marker values set
        // above must survive, so a reader may assign a field only after the whole value has been
        // read.
        Assert.Throws<InvalidDataException>(() => Chunk(type, to => to.Bytes(Convert.FromHexString(value.Replace(" ", "")))));
        Assert.True(_status is { itemEquip: [not null], itemBaseEquip: [not null], m_buff_detail.Length: 1, m_jobLevel: [5] });
    }

    [Fact]
    public void A_set_up_skips_what_it_does_not_know_and_takes_the_wide_texture_id()
    {
        // 40000 does not fit a signed 16-bit number and must come back unchanged. The 3 is the
        // narrow texture id; the first part appends the wide id 70000, which wins, and the second
        // has none and falls back to 3.
        static ByteWriter Part(ByteWriter to) => to.U16(40000).I32(2000).U16(3).U16(-1).U16(7).Sz("blade").U16(0).U8(1).Sz("mine");
        Chunk(159, static to => to.Counted16(static setup => setup.U8(0)
            .Counted(static head => head.U16(12).U32(0xFF0000FF).U32(0).U16(-2).U16(10).U8(1).U8(2).I64(0))
            .U16(2).Counted(static part => Part(part).I32(70000).U8(9)).Counted(static part => Part(part))));

        EquipSetupDispInfo setup = _status.equipSetupDispInfo!;
        Assert.Equal((12, -2, 10, true, false),
            (setup.m_faceId, setup.m_weaponTypeR, setup.m_weaponTypeL, setup.m_longRangeAttack, setup.m_unexpectedTwistAttack));
        Assert.Equal(
            [(40000, 70000, -1, "mine"), (40000, 3, -1, "mine")],
            setup.m_attachInfoList.Select(static part => (part.m_attachId, part.m_textureId, part.m_weaponType, part.m_ugcResourceName)));
        // A clone needs parts of its own: if it shared them, this write would show in the setup it
        // was taken from.
        setup.Clone().m_attachInfoList[0].m_modelId = 1;
        Assert.Equal(2000, setup.m_attachInfoList[0].m_modelId);
    }

    [Fact]
    public void A_copy_carries_every_plain_field_but_those_that_each_record_keeps()
    {
        FieldInfo[] plain = [.. typeof(PlayerDataSet).GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(static f => Sample(f.FieldType) is not null)];
        // Each chosen field gets a value that a new data set should not hold, so a field that
        // SetStatus passes over differs afterwards. The expected names are exactly those
        // exceptions; a new public field of a sampled type must be copied or added there, in
        // ordinal order.
        Array.ForEach(plain, field => field.SetValue(_status, Sample(field.FieldType)));
        var copy = new PlayerDataSet();
        copy.SetStatus(_status);
        Assert.Equal(
            [
                "m_atkRSpeed", "m_buff_count", "m_constantMovementId", "m_gachaPoint", "m_isLinkDead", "m_nAtkRDly",
                "m_nAtkRDlyPs", "m_nftUserBanInfoBanTypeFlags", "m_rstStone", "m_stMyPageMypageUrl",
            ],
            plain.Where(field => !Equals(field.GetValue(copy), field.GetValue(_status))).Select(static field => field.Name).Order(StringComparer.Ordinal));

        // The type must match exactly, so enums, arrays and floating-point fields get null and are
        // left out of the comparison.
        static object? Sample(Type type) => new object[] { 7, 7u, 7L, true, "x", new Colour(1, 1, 1), new MiniKorbPair(1, 2), new MiniKxPair(1, 2) }
            .FirstOrDefault(sample => sample.GetType() == type);
    }

    [Fact]
    public void The_shown_name_follows_a_change_of_the_name()
    {
        Chunk(11, static to => to.Sz("Mira"));
        Assert.Equal("Mira", _status.GetName());
        // The name has been read once by now, so a shown name remembered from "Mira" would be
        // caught.
        Chunk(11, static to => to.Sz("Nora"));
        Assert.Equal("Nora", _status.GetName());
    }

    [Fact]
    public void Each_map_of_status_ids_replaces_the_last_and_leaves_out_unknown_names()
    {
        static void Notify(params (int Id, string Name)[] entries) => PlayerDataSet.recvCharacterStatusIdMapNotify(ReaderOf(to =>
        {
            to.I32(entries.Length);
            Array.ForEach(entries, entry => to.Counted(block => block.I32(entry.Id).Sz(entry.Name).U8(9)));
        }));
        Notify((1, "STR"));
        Notify((9, "LUCK"), (8, "AVOID_RATE"), (7, "GUARD"));
        Assert.Equal([KeyValuePair.Create(7, PlayerDataSet.StatusId.GUARD)], PlayerDataSet.StatusIdMap);
        // The map is static and outlives the test, so an empty notice clears it for whatever runs
        // next.
        Notify();
    }

    private void Chunk(int type, Action<ByteWriter> value, int layout = 12) => Assert.True(Read(ReaderOf(to => to.U16(type).Counted(value)), layout));

    /// <summary>
    /// Any layout but 10 and 11 goes to the reader for 12, which is also the default in Chunk.
    /// </summary>
    private bool Read(BinaryAdapter body, int layout) => layout switch
    {
        10 => _status.SetStatusV2(body),
        11 => _status.SetStatusPLS11(body),
        _ => _status.SetStatusPLS12(body),
    };
}
