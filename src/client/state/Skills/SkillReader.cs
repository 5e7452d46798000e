/*
 * Builds SkillDataSet records from the server's messages, one call for each list entry, as the
 * element reader that the game state hands to ReadList. ReadHead reads the fields that the active
 * forms share, ReadCommon adds the rest of a full skill, and the public methods add what is
 * special to their form. Nothing in the bytes names a field, so the order and width of the reads
 * are the format itself: one changed read shifts all that follow. The two newer full forms wrap
 * each skill in a block, which lets ReadNewerFields find out whether optional fields were sent.
 */
namespace yxMobile;

/// <summary>Reads one skill in each of the forms in which the server sends it.</summary>
internal static class SkillReader
{
    public static SkillDataSet ReadOwn(BinaryAdapter body)
    {
        // The block must be opened before the first field, since its leftDataSize later decides
        // which optional fields exist.
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        SkillDataSet skill = ReadCommon(body, static b => b.readSz2());
        skill.m_isOffSkill = body.readInt8() == 1;
        skill.m_attackAtr = (SkillDataSet.AttackAtrIdNums)body.readInt32();
        return ReadNewerFields(body, chunk, skill);
    }

    /// <summary>
    /// Differs from ReadOwn in two ways: there is no byte for m_isOffSkill, which stays false, and
    /// the attribute is optional and stays NONE when the block ends before it.
    /// </summary>
    public static SkillDataSet ReadOfItem(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        SkillDataSet skill = ReadCommon(body, static b => b.readSz2());
        if (chunk.leftDataSize > 0)
        {
            skill.m_attackAtr = (SkillDataSet.AttackAtrIdNums)body.readInt32();
        }
        return ReadNewerFields(body, chunk, skill);
    }

    /// <summary>The form of older servers.</summary>
    public static SkillDataSet ReadOld(BinaryAdapter body)
    {
        SkillDataSet skill = ReadCommon(body, static b => b.readStringS());
        skill.m_isOffSkill = body.readInt8() == 1;
        // These three bytes are unused, but without the skips the next skill would be read three
        // bytes too early. This form has no block and no percentage costs, so both rates stay 0.
        body.skipInt8();
        body.skipInt16();
        return skill;
    }

    public static (SkillDataSet Skill, int ClassId) ReadPassive(BinaryAdapter body)
    {
        var skill = new SkillDataSet
        {
            m_id = body.readInt32(),
            m_name = body.readStringS(),
            m_skillInfo = body.readStringS(),
            m_iconId = body.readInt16(),
        };
        int classId = body.readInt32();
        // The server's numbers differ from the enum's: 2 means None and 3 means Selectable. Others
        // are cast as they are, so 0 gives None and 1 gives Automatic; a plain cast would turn 2
        // into Selectable.
        skill.m_inheritType = body.readInt8() switch
        {
            2 => SkillDataSet.InheritType.None,
            3 => SkillDataSet.InheritType.Selectable,
            var other => (SkillDataSet.InheritType)other,
        };
        return (skill, classId);
    }

    public static SkillDataSet ReadOffered(BinaryAdapter body)
    {
        SkillDataSet skill = ReadHead(body, static b => b.readStringS());
        // The icon number has 16 bits here but 32 in ReadCommon. Fields not sent keep their
        // defaults, such as a range of -1.
        skill.m_iconId = body.readInt16();
        return skill;
    }

    /// <summary>
    /// The forms encode text differently, so the caller passes the text reader. The initialisers
    /// run in the order written, which is why m_skillInfo stands after m_buffLine.
    /// </summary>
    private static SkillDataSet ReadHead(BinaryAdapter body, Func<BinaryAdapter, string> readText) => new()
    {
        m_id = body.readInt32(),
        m_name = readText(body),
        m_isElementalCharge = body.readInt8() == 1,
        m_targetType = body.readInt8(),
        m_subTargetType = body.readInt8(),
        m_buffLine = body.readInt32(),
        m_skillInfo = readText(body),
    };

    private static SkillDataSet ReadCommon(BinaryAdapter body, Func<BinaryAdapter, string> readText)
    {
        SkillDataSet skill = ReadHead(body, readText);
        skill.m_shortcutGroupId = body.readInt32();
        skill.m_requestLevel = body.readInt16();
        skill.m_skillEffectType = body.readInt8();
        skill.m_needMana = body.readInt16();
        skill.m_needHp = body.readInt16();
        skill.m_iconId = body.readInt32();
        skill.m_skillType = body.readInt8();
        skill.m_castingTime = body.readInt32();
        skill.m_downTime = body.readInt32();
        skill.m_targetRange = body.readInt16();
        skill.m_effectRange = body.readInt16();
        skill.m_isAttackAtCast = body.readInt8() == 1;
        skill.m_isSpecialSkill = body.readInt8() == 1;
        skill.m_skillEffectDispType = (SkillDataSet.SkillEffectDispType)body.readInt16();
        skill.m_needEp = body.readInt32();
        skill.m_castSoundEffectId = (PlaySE_ID)body.readInt32();
        return skill;
    }

    /// <summary>Asks the skill's own block what is left: asking the message would take the next skill's bytes for them.</summary>
    private static SkillDataSet ReadNewerFields(BinaryAdapter body, BinaryAdapter.ChunkBlock chunk, SkillDataSet skill)
    {
        // The fields came in two steps, each tested by itself. With 5 bytes left both rates and
        // m_buffType are read; with 4 only the rates; with none the rates stay 0 and the skill has
        // just its fixed costs.
        if (chunk.leftDataSize > 0)
        {
            skill.m_needManaRate = body.readInt16();
            skill.m_needHpRate = body.readInt16();
        }
        if (chunk.leftDataSize > 0)
        {
            skill.m_buffType = body.readInt8();
        }
        // Closes the block even if it holds more than was read here, so that the next skill starts
        // at its own beginning.
        chunk.end();
        return skill;
    }
}
