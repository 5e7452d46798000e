namespace yxMobile;

/// <summary>A developer's probe on a map: shows the route between two nodes or points.</summary>
[Spare]
public sealed class AStarTest : Behaviour
{
    public Node? m_org, m_target;

    /// <summary>In the engine's space; they count where a node is missing.</summary>
    public Vector3 m_from, m_to;

    public bool m_drawRoute;
    public float m_drawOfsY = 200;

    protected override void Frame()
    {
        if (m_drawRoute)
        {
            AStar.debugDrawRoute(Game.m_astar.searchRoute(InGame(m_org, m_from), InGame(m_target, m_to), slant: true), Colour.White, m_drawOfsY);
        }
    }

    private static Vector3D InGame(Node? node, Vector3 otherwise) => new((node.Live() ? node.Position : otherwise) * new Vector3(-1, 1, 1));
}
