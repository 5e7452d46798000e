/*
 * Reads one chunk of a character's status from a message and stores it in the record. The three
 * entry points differ only in the layout they hand to ReadChunk, which reads the type, opens the
 * block and offers the type to one table after another until one accepts it. Chunks with several
 * values go through ReadCompoundChunk, mostly to a reader of their own. Closing the block then
 * puts the reader at the next chunk, however much of the value was read.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The status of another character arrives as chunks: each a type, a byte count and a value.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>Reads one chunk into this record and leaves the reader at its end.</summary>
    /// <returns>False for an unknown type, whose bytes are skipped all the same.</returns>
    /// <exception cref="InvalidDataException">The chunk is malformed; it has replaced none of the record's lists.</exception>
    public bool SetStatusPLS12(BinaryAdapter binAdp) => ReadChunk(binAdp, StatusLayout.Layout12);

    public bool SetStatusPLS11(BinaryAdapter binAdp) => ReadChunk(binAdp, StatusLayout.Layout11);

    /// <summary>
    /// Uses the oldest layout, in which an attached part is shorter and the guild and PvP types
    /// count as unknown.
    /// </summary>
    public bool SetStatusV2(BinaryAdapter binAdp) => ReadChunk(binAdp, StatusLayout.Layout10);

    private bool ReadChunk(BinaryAdapter body, StatusLayout layout)
    {
        int type = body.readInt16();
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        // The || stops at the first table that accepts the type, so no later one reads from the
        // block.
        bool known = ReadBasicChunk(type, body)
            || ReadCombatChunk(type, body)
            || ReadPointChunk(type, body)
            || ReadLaterChunk(type, body, layout)
            || ReadCompoundChunk(type, body, layout)
            || IsUnusedChunk(type, layout);
        chunk.end();
        return known;
    }

    /// <summary>
    /// These types are known but their values are not kept; true only stops ReadChunk from
    /// reporting them as unknown.
    /// </summary>
    private static bool IsUnusedChunk(int type, StatusLayout layout) => type switch
    {
        SV_PLSTATUS_STAMINA or SV_PLSTATUS_MAXSTAMINA or SV_PLSTATUS_APPEARANCE_EQUIP or SV_PLSTATUS_DROP_LIMIT_INFO => true,
        SV_PLSTATUS_JUMP_RATE or SV_PLSTATUS_GRAVITY_RATE or SV_PLSTATUS_MOVE_SPEED => true,
        SV_PLSTATUS_CONSTANT_MOVEMENT_ID => layout >= StatusLayout.Layout11,
        _ => false,
    };

    private bool ReadCompoundChunk(int type, BinaryAdapter body, StatusLayout layout)
    {
        switch (type)
        {
            case SV_PLSTATUS_EQUIP: ReadEquipment(body, layout); break;
            // A negative count throws here, while for the potential skills below it means no
            // entries. In both cases 0 sets the field to null.
            case SV_PLSTATUS_BUFFDETAIL: m_buff_detail = ReadBlocks(body, NotNegative(body.readInt32()), ReadBuff); break;
            case SV_PLSTATUS_ELEMENTAL_POWER_EFFECT: ReadElementalEffects(body); break;
            case SV_PLSTATUS_ADDITIONAL_ATTACH_ITEM: ReadAdditionalParts(body, layout); break;
            case SV_PLSTATUS_POTENTIAL_SKILL: m_potentialSkillDataList = ReadBlocks(body, body.readInt16(), ReadPotentialSkill); break;
            case SV_PLSTATUS_JOB_LEVEL: ReadJobLevels(body); break;
            case SV_PLSTATUS_EQUIP_SETUP: ReadEquipSetup(body); break;
            case SV_PLSTATUS_GUILD_INFO when layout >= StatusLayout.Layout12: ReadGuild(body); break;
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// An object initializer runs from top to bottom, so the order of these lines is the order in
    /// the message. The icon index takes two bytes, the other values four.
    /// </summary>
    private static Buff_Detail ReadBuff(BinaryAdapter body) => new()
    {
        m_buffId = body.readInt32(),
        m_skillId = body.readInt32(),
        m_flags = body.readInt32(),
        m_iconIndex = body.readInt16(),
        m_coverSkillGroupId = body.readInt32(),
        m_buffLine = body.readInt32(),
    };

    private static PotentialSkillData ReadPotentialSkill(BinaryAdapter body)
    {
        var skill = new PotentialSkillData();
        skill.m_lineId = body.readInt32();
        skill.m_skillName = body.readSz2();
        body.readSz2(); // a text that no window shows
        skill.m_skillExposition = body.readSz2();
        skill.m_iconId = body.readInt32();
        return skill;
    }

    private void ReadElementalEffects(BinaryAdapter body)
    {
        // All entries are read before the old effects are cleared, so a malformed chunk leaves
        // those as they were. A count of 0 just clears them.
        var effects = ReadBlocks(body, Int8(body), static entry => (Name: entry.readSz2(), Rate: entry.readInt32()));
        m_elementalPowerEffect.clear();
        foreach ((string name, int rate) in effects ?? [])
        {
            m_elementalPowerEffect.addData(name, rate);
        }
    }

    private void ReadAdditionalParts(BinaryAdapter body, StatusLayout layout)
    {
        bool oldest = layout == StatusLayout.Layout10;
        var parts = new AdditionalDressUpInfo();
        for (int left = Int8(body); left > 0; left--)
        {
            BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
            // Named arguments are evaluated as written, which is the order in the message. A part
            // has 1 + 4 + 2 + 2 = 9 bytes in Layout10, and 1 + 4 + 1 + 4 + 2 = 12 and then a text
            // in later ones.
            parts.addData(
                attachId: Int8(body),
                modelId: body.readInt32(),
                headFlag: oldest ? 0 : Int8(body),
                textureId: oldest ? body.readInt16() : body.readInt32(),
                weaponType: body.readInt16(),
                ugcResourceName: oldest ? "" : body.readSz2());
            block.end();
        }
        parts.setLongRangeAttack(Int8(body) != 0);
        parts.setUnexpectedTwistAttack(Int8(body) != 0);
        // Copied only after both flags have been read as well, so an exception keeps the old
        // parts.
        m_additionalDressUpInfo.copyFrom(parts);
    }

    private void ReadJobLevels(BinaryAdapter body)
    {
        m_jobLevel = new int[NotNegative(Int8(body))];
        for (int i = 0; i < m_jobLevel.Length; i++)
        {
            m_jobLevel[i] = body.readInt16();
        }
    }

    private void ReadEquipSetup(BinaryAdapter body)
    {
        byte[] bytes = body.readBin16() ?? throw new InvalidDataException("The equipment set-up is shorter than its byte count.");
        m_equipSetupDispInfo = EquipSetupDispInfo.ValidFrom(bytes);
    }

    private void ReadGuild(BinaryAdapter body)
    {
        m_guildId = body.readSz2();
        m_guildName = body.readSz2();
        m_guildIconUrl = body.readSz2();
        m_guildMemberType = body.readInt32();
        m_guildMemberNum = body.readInt32();
        m_guildMemberMax = body.readInt32();
    }

    /// <summary>Reads entries that each have their byte count in front, but no more than the message can hold.</summary>
    /// <returns>Null for none.</returns>
    private static T[]? ReadBlocks<T>(BinaryAdapter body, int count, Func<BinaryAdapter, T> read)
    {
        // Each entry needs at least the four bytes of its byte count, so 40 bytes left allow no
        // more than 10 entries. This limits the array before it is allocated, whatever count the
        // message gives.
        count = Math.Min(count, body.leftSize() / sizeof(int));
        if (count < 1)
        {
            return null;
        }
        var entries = new T[count];
        for (int i = 0; i < count; i++)
        {
            BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
            entries[i] = read(body);
            block.end();
        }
        return entries;
    }

    /// <summary>
    /// Checks first, so that a missing byte ends in the exception that callers of SetStatusPLS12
    /// are told of.
    /// </summary>
    private static int Int8(BinaryAdapter body) => body.leftSize() >= 1 ? body.readInt8() : throw new InvalidDataException("A status chunk is cut short.");

    private static int NotNegative(int count) => count >= 0 ? count : throw new InvalidDataException($"A status chunk tells of {count} entries.");
}
