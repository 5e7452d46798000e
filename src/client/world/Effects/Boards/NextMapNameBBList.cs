/*
 * Keeps the boards under one root node, so that they are shown, hidden or cleared together.
 * Created makes that root and has to run before the other methods, which use m_root without a
 * check for null.
 */
namespace gameMainParts;

/// <summary>Holds the boards at the exits of a zone.</summary>
public sealed class NextMapNameBBList : Component
{
    private const int PanelDepth = 2;

    private Node m_root = null!;

    /// <param name="position">In the engine's space.</param>
    public bool AddNextMapNameNameBB(int areaWarpId, string mapName, Vector3 position)
    {
        Node board = m_root.Add($"{mapName}_{areaWarpId}");
        board.LocalPosition = position;
        board.Add(new NextMapNameBB(board)).Init(mapName);
        return true;
    }

    public void SetActiveAll(bool active) => m_root.Active = active;

    public void ClearList() => ZQUITools.DestroyAllChild(m_root, forceImmediate: false);

    protected override void Created()
    {
        m_root = Node.Add("Root");
        m_root.Panel(PanelDepth);
    }
}
