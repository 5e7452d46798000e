namespace QuestRoadMap;

/// <summary>Dots between a quest and the one it follows. Their way leaves each marker straight along an axis.</summary>
public sealed class RoadMapLine : Behaviour
{
    private const int DotSize = 11, Depth = 1;

    /// <summary>For locked, open and finished quests.</summary>
    private static readonly string[] m_lineSpriteNameArray = ["QTM_root_clear", "QTM_root_next", "QTM_root_done"];

    private RoadMapItem? m_startObj, m_goalObj;
    private Sprite[] m_array = [];

    /// <param name="divide">How many dots.</param>
    /// <param name="type">0 locked, 1 open, 2 finished.</param>
    public void SetParam(int divide, RoadMapItem parent, int type)
    {
        if (divide < 1)
        {
            return;
        }
        (m_startObj, m_goalObj) = (Node.GetAbove<RoadMapItem>(), parent);
        Array.ForEach(m_array, static dot => Scene.Destroy(dot.Node));
        Node markers = m_startObj!.Node.Parent!;
        m_array = [.. Enumerable.Range(0, divide).Select(index =>
            markers.Add($"point [{index}]").Sprite(m_lineSpriteNameArray[type], Depth).At(0, 0, DotSize, DotSize))];
        UpdateBezier();
    }

    public void UpdateBezier()
    {
        if (m_startObj is not { } start || m_goalObj is not { } goal)
        {
            return;
        }
        Vector2 from = start.Node.LocalPosition.AsVector2(), to = goal.Node.LocalPosition.AsVector2();
        (Vector2 leaves, Vector2 arrives) = Tangents(from, to);
        float half = Vector2.Distance(from, to) / 2;
        for (int i = 0; i < m_array.Length; i++)
        {
            float t = (i + 1f) / (m_array.Length + 1);
            m_array[i].Node.LocalPosition = new(MathfUtils.BezierCurve(from, from + half * leaves, to + half * arrives, to, t), 0);
        }
    }

    /// <summary>The axis along which the curve leaves each end. Ways that lead somewhat to the side leave to the side.</summary>
    internal static (Vector2 Start, Vector2 End) Tangents(Vector2 start, Vector2 goal)
    {
        const float bias = 0.2f;
        Vector2 u = UnitWay(start, goal), v = -u;
        return (Axis(u, MathF.Abs(u.X) + bias > MathF.Abs(u.Y)), Axis(v, MathF.Abs(v.X) > MathF.Abs(v.Y + bias)));
    }

    protected override void Frame() => UpdateBezier();

    protected override void Destroyed() => Array.ForEach(m_array, static dot => Scene.Destroy(dot.Node));

    private static Vector2 UnitWay(Vector2 from, Vector2 to)
    {
        const float samePlace = 0.00001f;
        float distance = Vector2.Distance(from, to);
        return distance <= samePlace ? Vector2.Zero : (to - from) / distance;
    }

    private static Vector2 Axis(Vector2 way, bool isHorizontal) =>
        isHorizontal ? new(way.X < 0 ? -1 : 1, 0) : new(0, way.Y < 0 ? -1 : 1);
}
