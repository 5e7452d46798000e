/*
 * Builds the skill graph and later refreshes it from the server's data. SetSphereParam walks the
 * groups of the own class; SetGroup fills a group's entry in the static m_skillItemList and
 * updates its icon, and only after that does AddLine join skills to their parents. The anchors in
 * m_spherePosList must be there before a build, since icons and lines hang on them. A refresh with
 * start false relies on the entries that a build has left.
 */
using static yxMobile.SkillTreeDataSet;

namespace yxMobile;

/// <summary>The skills on their places, and the lines between them.</summary>
public sealed partial class SkillSphereController
{
    private const int LineDepth = 6, ItemDepth = 10;

    private readonly List<ConnectLineWidgets> m_connectLineList = [];

    /// <summary>The anchors by ring and place. (0, 0) is the middle.</summary>
    private readonly Dictionary<(int Layer, int Index), Node> m_spherePosList = [];

    public bool SetSphereParam() => SetSphereParam(start: true);

    /// <param name="start">Builds the graph; else what has been built shows the present state.</param>
    /// <returns>False when the tree is not there, or does not fit the places.</returns>
    public bool SetSphereParam(bool start)
    {
        if (OwnTree is not { } tree || OwnStatus is not { } status)
        {
            return false;
        }
        if (start)
        {
            // The list is static and outlives this screen, so entries of a tree shown before would
            // otherwise stay among the new ones.
            m_skillItemList.Clear();
        }
        foreach (GroupInfo group in tree.m_groupInfoList)
        {
            if (!SetGroup(tree, status, group, start))
            {
                return false;
            }
        }
        // Lines come after the loop because a child may be listed before its parent, and AddLine
        // looks the parent up. A refresh adds none.
        return !start || m_skillItemList.Values.All(AddLine);
    }

    private bool SetGroup(ClassSkillTreeDataSet tree, SkillTreeStatus.ClassSkillTreeStatus status, GroupInfo group, bool start)
    {
        SkillTreeStatus.SkillStatus? learned = status.getSkillStatus(group.m_baseSkillId);
        int skillId = learned?.m_skillId ?? group.m_baseSkillId;
        if (tree.getSkillInfo(skillId) is not { } info)
        {
            return false;
        }
        if (start)
        {
            m_skillItemList[group.m_baseSkillId] = new()
            {
                m_parentSkillID = group.m_layoutLayer == 0 ? -1 : group.m_parentBaseSkillId,
                m_spherePos = new(group.m_layoutLayer, group.m_layoutIndex),
            };
        }
        if (!m_skillItemList.TryGetValue(group.m_baseSkillId, out SkillSphereItem? item))
        {
            return false;
        }
        // Without a status the comparison with null gives false, so the skill counts as not
        // learned.
        item.m_isEnable = learned?.m_level > 0;
        if (group.m_layoutLayer == 0)
        {
            return true;
        }
        if (start)
        {
            if (!m_spherePosList.TryGetValue((group.m_layoutLayer, group.m_layoutIndex), out Node? anchor))
            {
                return false;
            }
            item.m_skillItem = AddItem(anchor);
        }
        // m_isEnable has to be set before this, as LearnStatusOf reads it. The icon exists here:
        // the middle has returned above, and a refresh finds the one that the build made.
        item.m_skillItem!.SetParam(info, group, item.m_isEnable, LearnStatusOf(item, skillId), weak: false);
        return true;
    }

    private SkillItem AddItem(Node anchor)
    {
        SkillItem view = SkillItem.Create(anchor, ItemDepth);
        view.Node.Get<Widget>()!.Touch();
        view.Node.Steered().m_scrollInView = false; // the map has no edges to keep it in
        view.SetKeyNavigationConstraintRoot(m_transPosRoot, startsSelected: false);
        view.Node.Add<Button>().OnClick.Add(() => TapSkillIcon(view.Node));
        view.onFocusNavigate += isFocus => m_lastSelectObj = isFocus ? view.Node : m_lastSelectObj;
        return view;
    }

    /// <returns>False without a parent or a place for it.</returns>
    private bool AddLine(SkillSphereItem item)
    {
        Node? from = item.m_parentSkillID == 0 ? m_spherePosList.GetValueOrDefault((0, 0))
            : m_skillItemList.TryGetValue(item.m_parentSkillID, out SkillSphereItem? parent) ? AnchorOf(parent) : null;
        if (from is null || AnchorOf(item) is not { } to)
        {
            return false;
        }
        Vector3 way = from.Position - to.Position;
        Node line = ConnectLineWidgets.Create(from);
        // The angle points from the skill to its parent, and the 90 degrees turn the line's
        // upright axis the other way, towards the skill. A skill straight above its parent gives
        // -90 + 90 = 0, one to the right 180 + 90 = 270.
        line.LocalEuler = new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 90);
        // Local positions leave out the scale of the nodes above, but compare only if both anchors
        // have the same parent. The cast drops the fraction: 141.4 becomes 141.
        item.m_connectLineWidget = new(line, (int)(from.LocalPosition - to.LocalPosition).Length());
        m_connectLineList.Add(item.m_connectLineWidget);
        return true;
    }

    private Node? AnchorOf(SkillSphereItem item) => m_spherePosList.GetValueOrDefault(((int)item.m_spherePos.X, (int)item.m_spherePos.Y));
}
