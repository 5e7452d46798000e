using static yxMobile.SkillTreeDataSet;

namespace yxMobile;

/// <summary>What can be learned now, and what should be learned next.</summary>
public sealed partial class SkillSphereController
{
    /// <summary>A plan is found in a few passes; a tree that never comes to an end is given up.</summary>
    private const int MostPasses = 1000;

    /// <summary>By base skill id. The rules read it, so only one tree can be shown at a time.</summary>
    public static readonly Dictionary<int, SkillSphereItem> m_skillItemList = [];

    /// <summary>The plan, in the order in which it is learned.</summary>
    private readonly List<SkillInfo> m_learnSkillList = [];

    /// <summary>Of the own class; null until the server has told them.</summary>
    internal static ClassSkillTreeDataSet? OwnTree => Game.m_skillTreeData?.getClassSkillTreeData(Game.m_myClass);

    internal static SkillTreeStatus.ClassSkillTreeStatus? OwnStatus => Game.m_skillTreeStatus?.getClassTreeStatus(Game.m_myClass);

    public static bool CheckCondition(int skillid) => CheckCondition(skillid, null);

    /// <summary>The level of a skill can be learned now, as far as its conditions go. Points are another matter.</summary>
    /// <param name="tmpList">Skills that a plan learns before.</param>
    public static bool CheckCondition(int skillid, List<int>? tmpList) =>
        OwnTree?.getSkillInfo(skillid) is { } info && OwnStatus is { } status
        && Game.m_myStatus.GetSkillLevel() >= info.m_needSkillRank
        && Array.TrueForAll(info.m_needSkillIdList, needed => tmpList?.Contains(needed) == true || status.LevelOf(needed) >= 1)
        && HasParent(skillid, status, tmpList)
        && Array.TrueForAll(info.m_needQuestIdList, quest => status.m_questIdMap.GetValueOrDefault(quest.m_questId) > 0);

    /// <summary>Plans what the unspent points allow, next skills first. The caller has emptied the plan.</summary>
    /// <returns>The points that it costs.</returns>
    public int SetRecommendSkillList() => Recommend(m_learnSkillList, Game.m_myStatus.GetLeftSkillStPoint());

    /// <param name="plan">Is added to.</param>
    /// <param name="unspent">The most that it may cost.</param>
    public static int Recommend(List<SkillInfo> plan, int unspent)
    {
        if (OwnTree is not { } tree || OwnStatus is not { } status)
        {
            return 0;
        }
        List<int> planned = [];
        int points = 0;
        bool hasNew = true;
        for (int pass = 0; hasNew && pass < MostPasses; pass++)
        {
            hasNew = false;
            foreach (int skillId in tree.m_getPriorityList)
            {
                if (tree.getSkillInfo(skillId) is { } info && IsNext(tree, status, info, planned) && points + info.m_needPoint <= unspent
                    && CheckCondition(skillId, planned) && !plan.Contains(info))
                {
                    plan.Add(info);
                    planned.Add(skillId);
                    points += info.m_needPoint;
                    hasNew = true;
                }
            }
        }
        return points;
    }

    private static bool IsNext(ClassSkillTreeDataSet tree, SkillTreeStatus.ClassSkillTreeStatus status, SkillInfo info, List<int> planned) => info.m_level == 1
        ? status.LevelOf(info.m_baseSkillId) == 0
        : status.getSkillStatus(info.m_baseSkillId)?.m_level == info.m_level - 1
            || planned.Contains(tree.getGroupInfo(info.m_baseSkillId)!.m_skillList[info.m_level - 2].m_skillId);

    /// <summary>Only a first level has a node under its id, so higher ones pass.</summary>
    private static bool HasParent(int skillid, SkillTreeStatus.ClassSkillTreeStatus status, List<int>? planned) =>
        !m_skillItemList.TryGetValue(skillid, out SkillSphereItem? item) || item.m_parentSkillID == 0
        || (item.m_spherePos.X > 0 && planned?.Contains(item.m_parentSkillID) == true)
        || ((planned is not null || item.m_spherePos.X > 0) && status.LevelOf(item.m_parentSkillID) >= 1);

    private static IconLearnStatus LearnStatusOf(SkillSphereItem item, int skillId)
    {
        bool isConnected = item.m_parentSkillID == 0 || (item.m_spherePos.X > 0 && OwnStatus?.LevelOf(item.m_parentSkillID) > 0);
        return item.m_isEnable || !isConnected ? IconLearnStatus.Disable
            : CheckCondition(skillId) ? IconLearnStatus.Enable : IconLearnStatus.DisableButConnected;
    }
}
