/*
 * Holds one character's panel, makes the views of its numbers and keeps the panel's depth in line
 * with the options. The depth is set whenever a number is made, and again when Frame sees that the
 * option for the group has changed. setCharacterId has to come first, because the group decides
 * which option counts.
 */
namespace gameMainParts;

/// <summary>The panel with one character's numbers. An option brings it before the name boards.</summary>
public sealed class CharacterNumberEffect(Panel panel) : Behaviour
{
    public const int PANEL_DEPTH_NORMAL = 3, PANEL_DEPTH_HIGH = 5;

    private readonly Panel m_panel = panel;
    /// <summary>
    /// The option as last applied; false fits the normal depth that the panel is made with.
    /// </summary>
    private bool m_lastPriorityFlag;

    public int characterGroupId { get; private set; }

    public static void DestroyNumberEffect(NumberEffect? numEff)
    {
        // The view may already be gone with its panel.
        if (numEff.Live())
        {
            Scene.Destroy(numEff.Node);
        }
    }

    public void setCharacterId(int group) => characterGroupId = group;

    /// <param name="pos">From the number's point in the world, across the screen.</param>
    public NumberEffect CreateNumberEffect(string name, Vector2 pos)
    {
        UpdatePanelDepth();
        Node root = Node.Add(name);
        return root.Add(new NumberEffect(root, pos));
    }

    public bool GetDamageBBPriorityEnable() => characterGroupId switch
    {
        GameDataSet.OBJECT_GROUP_MONSTER => Options.isDamageBBPriorityEnemyEnable(),
        GameDataSet.OBJECT_GROUP_MYSELF => Options.isDamageBBPriorityMyCharaEnable(),
        _ => false,
    };

    public void UpdatePanelDepth()
    {
        m_lastPriorityFlag = GetDamageBBPriorityEnable();
        m_panel.Depth = m_lastPriorityFlag ? PANEL_DEPTH_HIGH : PANEL_DEPTH_NORMAL;
    }

    protected override void Frame()
    {
        if (m_lastPriorityFlag != GetDamageBBPriorityEnable())
        {
            UpdatePanelDepth();
        }
    }
}
