/*
 * Decodes the party status image, once GameDataSet has taken it into its transfer buffer, into
 * PlayerDataSet members and buff descriptions. The image is a 36-byte head, four member slots of
 * fixed size and then the common buffs; the first two bytes of the head hold the counts. Each
 * static layout carries the offsets that differ between versions and a delegate for the
 * attachments, while ReadMember keeps the shared offsets as plain numbers. Both public readers go
 * through Records, which caps a count and turns it into record positions.
 */
namespace yxMobile;

/// <summary>Where the values stand in one version of the party's image, and how they are read. Offsets count from the start of their record.</summary>
internal sealed record PartyStatusLayout
{
    /// <summary>
    /// These limits also fix where later data begins, because the room is reserved whatever the
    /// count: 20 attachments of 22 bytes from 348 put HidePos at 788 in Version7.
    /// </summary>
    private const int HeadSize = 36, MostMembers = 4, MostAttachments = 20;
    private const int BuffSize = 36, MostBuffs = 10, CommonBuffSize = 180, MostCommonBuffs = 40;

    // Sizes of text slots, with their count.
    private const int NameSlot = 82, NameIdSlot = 10, PlatformIdSlot = 66, ShortNameSlot = 42, ExplanationSlot = 130;

    /// <summary>
    /// BuffCount and LinkDead stay null here, so ReadMember reads no buffs and reports no dead
    /// link.
    /// </summary>
    public static readonly PartyStatusLayout Version7 = new()
    {
        MemberSize = 953,
        ModelScale = 338,
        Face = 340,
        Attachments = 348,
        AttachmentSize = 22,
        HidePos = 788,
        SkinColours = 921,
        ReadAttachment = ReadAttachment7,
    };

    // In versions 8 and 9 the count of buffs lies inside the shadow colour.
    public static readonly PartyStatusLayout Version8 = Version7 with { MemberSize = 1313, BuffCount = 926, Buffs = 933 };

    /// <summary>
    /// The parts join without gaps: 391 + 20 * 71 = 1811 for HidePos, and 1956 + 10 * 36 = 2316 for
    /// LinkDead. A changed size or offset must be carried through to those behind it.
    /// </summary>
    public static readonly PartyStatusLayout Version9 = new()
    {
        MemberSize = 2336,
        ModelScale = 339,
        Face = 383,
        Attachments = 391,
        AttachmentSize = 71,
        HidePos = 1811,
        SkinColours = 1944,
        BuffCount = 1949,
        Buffs = 1956,
        LinkDead = 2316,
        ReadAttachment = ReadAttachment9,
    };

    /// <summary>
    /// Static fields are set in textual order, so this must stay below Version9, or the copy would
    /// start from null. The count now stands just behind the two colours, at 1944 + 8 = 1952.
    /// </summary>
    public static readonly PartyStatusLayout Version10 = Version9 with { BuffCount = 1952, ReadAttachment = ReadAttachment10 };

    /// <summary>
    /// The step between members; four of these steps also lead to the common buffs.
    /// </summary>
    public required int MemberSize { get; init; }

    public required int ModelScale { get; init; }

    /// <summary>Hair type and hair colour follow.</summary>
    public required int Face { get; init; }

    /// <summary>Their count is the byte before.</summary>
    public required int Attachments { get; init; }

    /// <summary>
    /// The step between attachments, which may be more than the reader uses: ReadAttachment7 takes
    /// 8 of the 22 bytes.
    /// </summary>
    public required int AttachmentSize { get; init; }

    /// <summary>The platform's view id and account id follow.</summary>
    public required int HidePos { get; init; }

    /// <summary>
    /// Two colours of four bytes each, the shadow colour second.
    /// </summary>
    public required int SkinColours { get; init; }

    public required Func<TbxTransBuf, int, ItemDataSet> ReadAttachment { get; init; }

    /// <summary>Null in a version without buffs.</summary>
    public int? BuffCount { get; init; }

    /// <summary>
    /// Used only when BuffCount is set.
    /// </summary>
    public int Buffs { get; init; }

    /// <summary>
    /// Null before Version9, which makes isLinkDead false.
    /// </summary>
    public int? LinkDead { get; init; }

    /// <returns>Null without any.</returns>
    public PlayerDataSet[]? ReadMembers(TbxTransBuf image) =>
        Records(image.gbuf_lookbyte(0), MostMembers, HeadSize, MemberSize, at => ReadMember(image, at)) is { Length: > 0 } members ? members : null;

    /// <summary>
    /// The block begins behind all four member slots, even when fewer are filled: at 36 + 4 * 1313
    /// = 5288 in Version8.
    /// </summary>
    public GameDataSet.PartyCommonBuffInfo[] ReadCommonBuffs(TbxTransBuf image) => BuffCount is null
        ? []
        : Records(image.gbuf_lookbyte(1), MostCommonBuffs, HeadSize + MostMembers * MemberSize, CommonBuffSize, at => ReadCommonBuff(image, at));

    /// <param name="most">How many the image has room for.</param>
    private static T[] Records<T>(int count, int most, int first, int size, Func<int, T> read) =>
        [.. Enumerable.Range(0, Math.Min(count, most)).Select(i => read(first + i * size))];

    private PlayerDataSet ReadMember(TbxTransBuf image, int at)
    {
        // These helpers add the member's start, so that one set of offsets serves each member. In
        // Version9 the second member starts at 36 + 2336 = 2372, and its HP stands at 2384.
        int Byte(int offset) => image.gbuf_lookbyte(at + offset);
        int Short(int offset) => image.gbuf_lookbe2(at + offset);
        int Int(int offset) => image.gbuf_lookbe4(at + offset);
        string Text(int offset, int slot) => image.gbuf_lookbe2string(at + offset, slot);
        // The bytes stand in the reverse order of the arguments of FromBytes.
        Colour Skin(int offset) => Colour.FromBytes((byte)Byte(offset + 3), (byte)Byte(offset + 2), (byte)Byte(offset + 1), (byte)Byte(offset));

        // Each image yields new objects, so a member kept from an earlier image no longer changes.
        var member = new PlayerDataSet();
        member.SetCharacterID(Int(0));
        member.SetLevel(Int(4));
        member.SetClassID(Int(8));
        member.SetHP(Int(12));
        member.SetMaxHP(Int(16));
        member.SetMana(Int(20));
        member.SetMaxMana(Int(24));
        member.SetName(Text(28, NameSlot));
        member.SetNameId(Text(110, NameIdSlot));
        member.SetPos(Int(120), Int(124), Int(128));
        member.SetSkillLevel(Int(132));
        member.SetOutOfRewardRange(Byte(218));
        // The time is the client's clock at the moment of reading, not a value from the image.
        member.SetElementalCharge(Int(219), Int(223), JavaSystem.currentTimeMillisStatic());
        member.SetBossChallengeStatus(Byte(227), Byte(228) != 0);
        member.setRefTargetNum(Short(229));
        member.SetOnMap(Byte(231) == 1);
        member.SetZone(Int(232), Text(236, NameSlot));
        member.SetAttackPoint(Int(318));
        member.SetDefensePoint(Int(322));
        member.SetMATK(Int(326));
        member.SetGuard(Int(330));
        member.SetModel(Int(334), Short(ModelScale), Short(Face), Short(Face + 2), Short(Face + 4), Skin(SkinColours), Skin(SkinColours + 4));
        // The list is packed in image order and is not indexed by equip point, unlike the one that
        // ReadEquipment builds.
        ItemDataSet[] worn = Records(Byte(Attachments - 1), MostAttachments, at + Attachments, AttachmentSize, part => ReadAttachment(image, part));
        member.itemEquip = worn.Length > 0 ? worn : null;
        member.SetHidePos(Byte(HidePos) == 1);
        member.SetPlatformAccountInfo(Text(HidePos + 1, PlatformIdSlot), Text(HidePos + 1 + PlatformIdSlot, PlatformIdSlot));
        if (BuffCount is { } buffCount)
        {
            // The count is stored as read, while the details stop at ten: a count of 12 gives 12
            // here and an array of 10.
            member.m_buff_count = Byte(buffCount);
            member.m_buff_detail = Records(member.m_buff_count, MostBuffs, at + Buffs, BuffSize, buff => ReadBuff(image, buff));
        }
        member.isLinkDead = LinkDead is { } linkDead && Byte(linkDead) == 1;
        return member;
    }

    private static ItemDataSet ReadAttachment7(TbxTransBuf image, int at) => new()
    {
        nAttachId = image.gbuf_lookbe2(at),
        nEquipDispModelId = image.gbuf_lookbe2(at + 2),
        nEquipDispTextureId = image.gbuf_lookbe2(at + 4),
        nWeaponType = image.gbuf_lookbe2(at + 6),
    };

    /// <summary>Ids that do not fit 16 bits stand at the end.</summary>
    private static ItemDataSet ReadAttachment9(TbxTransBuf image, int at)
    {
        // The 32-bit reads at 2 and 6 do not suit this version, where 16-bit ids stand there: an
        // id of 300 followed by two zero bytes would come out as 19660800. Both ids are therefore
        // replaced, by the full-width value at the end or, when that is 0, by the 16-bit one.
        ItemDataSet item = ReadAttachment10(image, at);
        item.nEquipDispModelId = image.gbuf_lookbe4(at + 55) is not 0 and var model ? model : image.gbuf_lookbe2(at + 2);
        item.nEquipDispTextureId = image.gbuf_lookbe4(at + 59) is not 0 and var texture ? texture : image.gbuf_lookbe2(at + 6);
        return item;
    }

    private static ItemDataSet ReadAttachment10(TbxTransBuf image, int at) => new()
    {
        nAttachId = image.gbuf_lookbe2(at),
        nEquipDispModelId = image.gbuf_lookbe4(at + 2),
        nEquipDispTextureId = image.gbuf_lookbe4(at + 6),
        nWeaponType = image.gbuf_lookbe2(at + 10),
        nEquipDispModelHeadFlag = image.gbuf_lookbyte(at + 12),
        stUgcResourceName = image.gbuf_lookbe2string(at + 13, ShortNameSlot),
    };

    /// <summary>
    /// Reads 28 of the 36 bytes; m_coverSkillGroupId and m_buffLine are not set and stay 0.
    /// </summary>
    private static PlayerDataSet.Buff_Detail ReadBuff(TbxTransBuf image, int at) => new()
    {
        m_buffId = image.gbuf_lookbe4(at),
        m_skillId = image.gbuf_lookbe4(at + 4),
        m_flags = image.gbuf_lookbe4(at + 8),
        m_iconIndex = image.gbuf_lookbe4(at + 12),
        m_leftSecond = image.gbuf_lookbe4(at + 16),
        m_useCharaGroupId = image.gbuf_lookbe4(at + 20),
        m_useCharaId = image.gbuf_lookbe4(at + 24),
    };

    /// <summary>
    /// Passes over the first four bytes; the texts then fill the record, as 50 + 130 = 180.
    /// </summary>
    private static GameDataSet.PartyCommonBuffInfo ReadCommonBuff(TbxTransBuf image, int at) => new(
        skillId: image.gbuf_lookbe4(at + 4),
        skillName: image.gbuf_lookbe2string(at + 8, ShortNameSlot),
        skillExposion: image.gbuf_lookbe2string(at + 50, ExplanationSlot));
}
