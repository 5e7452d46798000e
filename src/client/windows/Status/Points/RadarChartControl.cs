using static System.MathF;

namespace yxMobile;

/// <summary>The chart of the six basic values: what the character has, and around it what the edit adds.</summary>
/// <remarks>The interface draws it, so it has the interface's place and scale and needs no camera.</remarks>
public sealed class RadarChartControl : Behaviour
{
    private const int Corners = 6, UsualScale = 150, UsualBase = 250, Radius = 150, Depth = 1;

    private readonly RadarChartParameter[] m_params = [.. Enumerable.Range(0, Corners).Select(static i => new RadarChartParameter { m_base = UsualBase })];
    private readonly RadarPolygon _allocated, _pending;

    private RadarChartControl(Node node)
    {
        for (int ring = 1; ring <= 4; ring++)
        {
            float radius = Radius * ring / 4f;
            node.Add($"Ring{ring}").Add(new RadarPolygon { Depth = Depth, Colour = Tones.OnInk.Line, Border = 2 })
                .Show([.. Enumerable.Range(0, Corners).Select(i => DirectionOf(i) * radius)]);
        }
        _pending = node.Add("Pending").Add(new RadarPolygon { Depth = Depth + 1, Colour = Tones.Yes.WithAlpha(0.75f) });
        _allocated = node.Add("Allocated").Add(new RadarPolygon { Depth = Depth + 2, Colour = Tones.Reward.WithAlpha(0.8f) });
        UpdateRadarChart();
    }

    /// <summary>All points of the character: a value that has them all touches the outer ring.</summary>
    public int m_max_point { get; set; } = UsualScale;

    /// <summary>Marks on the panel where the chart belongs.</summary>
    public Node? m_objBasePoint { get; set; }

    public static RadarChartControl Create(Node parent)
    {
        Node node = parent.Add("RadarChart");
        return node.Add(new RadarChartControl(node));
    }

    /// <param name="basepoint">The value as the status has it: ten for each point.</param>
    public void SetBasePoint(int nodeId, int basepoint, int allocated)
    {
        m_params[nodeId].m_base = Math.Max(basepoint / 10 - allocated, 0);
        m_params[nodeId].m_add_allocated = allocated;
    }

    /// <param name="value">Points that are not sent yet.</param>
    public void SetPoint(int nodeId, int value) => m_params[nodeId].m_add_edit = value;

    public void SetMaxPoint(int n) => m_max_point = n;

    /// <summary>Keeps small values away from the middle.</summary>
    public int GetBaseMargin() => m_max_point / 4;

    public void UpdateRadarChart()
    {
        int margin = GetBaseMargin();
        Span<Vector2> inner = stackalloc Vector2[Corners], outer = stackalloc Vector2[Corners];
        for (int i = 0; i < Corners; i++)
        {
            RadarChartParameter value = m_params[i];
            int own = value.m_base + margin + value.m_add_allocated;
            float whole = Math.Max(value.m_base + margin + m_max_point, 1);
            Vector2 direction = DirectionOf(i);
            inner[i] = direction * (own / whole) * Radius;
            outer[i] = direction * ((own + value.m_add_edit) / whole) * Radius;
        }
        _allocated.Show(inner);
        _pending.Show(outer);
    }

    /// <summary>The chart stands where the panel wants it.</summary>
    protected override void Frame()
    {
        if (m_objBasePoint.Live())
        {
            Node.Position = m_objBasePoint.Position;
        }
    }

    /// <summary>From the top to the left, and round.</summary>
    private static Vector2 DirectionOf(int corner)
    {
        (float sin, float cos) = SinCos(PI / 2 - corner * PI / 3);
        return new(-cos, sin);
    }

    private sealed class RadarChartParameter
    {
        public int m_base, m_add_allocated, m_add_edit;
    }
}
