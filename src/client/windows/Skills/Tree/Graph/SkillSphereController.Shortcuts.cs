using static yxMobile.SkillTreeDataSet;

namespace yxMobile;

/// <summary>What was learned comes to the shortcuts.</summary>
public sealed partial class SkillSphereController
{
    // By base skill id: palette and slot of its old level, and the skill that is put there.
    private readonly Dictionary<int, int[]> m_tmpShortcutPallets = [];
    private readonly Dictionary<int, int> m_tmpShortcutUpgradeIDs = [];

    private static ShortcutManager2 m_sm2 => ShortcutManager2.getInstance();

    /// <summary>Skills that the plan has learned take the places of their old levels, or free ones.</summary>
    /// <param name="learnlistLastIndex">Of the last entry of the plan that was learned.</param>
    public void SetShortcutUpgradeList(int learnlistLastIndex)
    {
        if (learnlistLastIndex < 0 || learnlistLastIndex >= m_learnSkillList.Count || OwnTree is not { } tree)
        {
            return;
        }
        m_tmpShortcutPallets.Clear();
        m_tmpShortcutUpgradeIDs.Clear();
        foreach (SkillInfo info in m_learnSkillList.Take(learnlistLastIndex + 1))
        {
            if (info.m_level == 1)
            {
                m_tmpShortcutUpgradeIDs[info.m_baseSkillId] = info.m_skillId;
            }
            else
            {
                NoteUpgrade(tree, info);
            }
        }
        foreach ((int baseId, int skillId) in m_tmpShortcutUpgradeIDs)
        {
            if (m_tmpShortcutPallets.TryGetValue(baseId, out int[]? place))
            {
                m_sm2.setShortcutSkill(place[0], place[1], Game.getSkillDataSetFromAll(skillId));
            }
            else if (tree.getSkillInfo(skillId)?.m_passiveType == PassiveType.FALSE)
            {
                m_sm2.setAutoShortcutSkill(skillId);
            }
        }
        m_sm2.save(saveServerMode: true);
    }

    /// <summary>A skill that is on a shortcut makes room for another.</summary>
    public static void ChangeShortcut(int id1, int id2)
    {
        if (m_sm2.getShortcutSkill(id1) is [int pallet, int no])
        {
            m_sm2.setShortcutSkill(pallet, no, Game.getSkillDataSetFromAll(id2));
            m_sm2.save(saveServerMode: true);
        }
    }

    private void NoteUpgrade(ClassSkillTreeDataSet tree, SkillInfo info)
    {
        int baseId = info.m_baseSkillId;
        bool hasNew = m_tmpShortcutUpgradeIDs.TryGetValue(baseId, out int before);
        int[]? place = tree.getGroupInfo(baseId)!.m_skillList.Select(static level => m_sm2.getShortcutSkill(level.m_skillId)).FirstOrDefault(static at => at is not null);
        if (place is not null)
        {
            m_tmpShortcutPallets.TryAdd(baseId, place);
        }
        if (place is null ? hasNew : !hasNew || info.m_level > tree.getSkillInfo(before)?.m_level)
        {
            m_tmpShortcutUpgradeIDs[baseId] = info.m_skillId;
        }
    }
}
