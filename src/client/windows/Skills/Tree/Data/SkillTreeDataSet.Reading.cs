/*
 * Builds the skill trees from the server's message, going down from classes to groups to levels.
 * The fields have no names in the message, so the order of the reads is the format, and the
 * version, read once at the top, is handed down to ReadSkill. ReadClass and ReadGroup answer false
 * for unsound data, and a single false makes the whole set null, so callers never get a
 * half-filled one. Along the way the lookup maps are filled, and their TryAdd calls are also the
 * test for duplicate ids.
 */
namespace yxMobile;

public sealed partial class SkillTreeDataSet
{
    /// <summary>The message has the rates of MP and HP from the first of these versions on, the kind of buff from the second.</summary>
    private const int WithRates = 2, WithBuffType = 3;

    /// <returns>Null when it cannot be read: it is cut, a level is missing, or an id comes twice.</returns>
    public static SkillTreeDataSet? recvSkillTreeDataNotify(BinaryAdapter binAdp)
    {
        var trees = new SkillTreeDataSet();
        int version = binAdp.readInt32();
        // A null list and a false from any class are treated alike: the set is dropped and the
        // damage reported.
        if (binAdp.ReadList(binAdp.readInt8(), body => trees.ReadClass(body, version)) is { } read && Array.TrueForAll(read, static isSound => isSound))
        {
            return trees;
        }
        binAdp.ReportDamage("The skill trees have an id twice, or lack a level.");
        return null;
    }

    private bool ReadClass(BinaryAdapter body, int version)
    {
        var tree = new ClassSkillTreeDataSet { m_classId = body.readInt8() };
        bool isSound = body.ReadList(body.readInt16(), b => ReadGroup(b, tree, version)) is { } groups && Array.TrueForAll(groups, static isSound => isSound);
        // The order of learning follows the groups and is read after them, because its ids are
        // looked up among the levels they added.
        if (!isSound || body.ReadList(body.readInt16(), static b => b.readInt32()) is not { } plan)
        {
            return false;
        }
        tree.m_getPriorityList.AddRange(plan);
        for (int i = 0; i < plan.Length; i++)
        {
            // Places count from 1, since 0 means none. An id that the tree lacks is passed over,
            // and a repeated one keeps its last place: 7, 9, 7 gives 9 place 2 and 7 place 3.
            tree.getSkillInfo(plan[i])?.m_getPriority = i + 1;
        }
        return m_classSkillTreeMap.TryAdd(tree.m_classId, tree);
    }

    private bool ReadGroup(BinaryAdapter body, ClassSkillTreeDataSet tree, int version)
    {
        // Initializers run in the order written and each read moves on in the message, so moving a
        // line would shift the values after it.
        var group = new GroupInfo
        {
            m_baseSkillId = body.readInt32(),
            m_parentBaseSkillId = body.readInt32(),
            m_layoutLayer = body.readInt16(),
            m_layoutIndex = body.readInt16(),
            m_isSuccession = body.readInt8() == 1,
            m_passiveType = (PassiveType)body.readInt8(),
            m_maxLevel = body.readInt8(),
        };
        // The level count doubles as the length of the list, so a negative one is refused before
        // it is used.
        if (group.m_maxLevel < 0 || body.ReadList(group.m_maxLevel, b => ReadSkill(b, version)) is not { } skills)
        {
            return false;
        }
        group.m_skillList = [.. skills.OrderBy(static skill => skill.m_level)]; // they may come in any order
        for (int i = 0; i < skills.Length; i++)
        {
            SkillInfo skill = group.m_skillList[i];
            // The level's own data does not carry the base id, so it is taken from the group.
            skill.m_baseSkillId = group.m_baseSkillId;
            // After sorting, level i + 1 must be at index i: levels 1 and 3 fail at the second, as
            // do 1 and 1. The last map spans all classes, so a skill id may belong to only one of
            // them.
            if (skill.m_level != i + 1 || !tree.m_skillInfoMap.TryAdd(skill.m_skillId, skill) || !m_skillIdToClassIdMap.TryAdd(skill.m_skillId, tree.m_classId))
            {
                return false;
            }
        }
        tree.m_groupInfoList.Add(group);
        return tree.m_groupInfoMap.TryAdd(group.m_baseSkillId, group);
    }

    /// <summary>
    /// Also relies on the order of its initializers. The base id and the learning place are filled
    /// in later by ReadGroup and ReadClass.
    /// </summary>
    private static SkillInfo ReadSkill(BinaryAdapter body, int version)
    {
        var skill = new SkillInfo
        {
            m_skillId = body.readInt32(),
            m_skillName = body.readString8S(),
            m_isElementalCharge = body.readInt8() == 1,
            m_targetType = (TargetType)body.readInt8(),
            m_subTargetType = (SubTargetType)body.readInt8(),
            m_buffLine = body.readInt32(),
            m_exposition = body.readString16S(),
            m_shortcutGroupId = body.readInt32(),
            m_requestLevel = body.readInt16(),
            m_effectType = (EffectType)body.readInt8(),
            m_needMp = body.readInt16(),
            m_needHp = body.readInt16(),
            m_iconNo = body.readInt32(),
            m_skillType = (SkillType)body.readInt8(),
            m_castingTime = body.readInt32(),
            m_afterDownTime = body.readInt32(),
            m_targetRange = body.readInt16(),
            m_effectRange = body.readInt16(),
            m_isAttackAtCast = body.readInt8() == 1,
            m_isSuccession = body.readInt8() == 1,
            m_passiveType = (PassiveType)body.readInt8(),
            m_level = body.readInt8(),
            m_needPoint = body.readInt16(),
            m_needSkillRank = body.readInt8(),
            m_needSkillIdList = body.ReadList(body.readInt16(), static b => b.readInt32()) ?? [],
            m_needQuestIdList = body.ReadList(body.readInt16(), static b => new QuestInfo(b.readInt32(), b.readString8S())) ?? [],
        };
        // These fields exist only from version 2 on and the buff type from version 3, so an older
        // message leaves them 0. Reading them regardless would eat into the next level's data.
        if (version >= WithRates)
        {
            skill.m_needMpRate = body.readInt16();
            skill.m_needHpRate = body.readInt16();
        }
        if (version >= WithBuffType)
        {
            skill.m_buffType = body.readInt8();
        }
        return skill;
    }
}
