namespace gameMainParts;

/// <summary>A circle on the ground: it pulses around a character who casts a skill, and stands still while a sub-target is chosen.</summary>
public sealed class RangeCircleAnimation : Behaviour
{
    public const float CIRCLE_ALPHA = 0.5f;
    public const int RENDER_QUEUE_NORMAL = 2000, RENDER_QUEUE_SUB_TARGET = 2010;

    /// <summary>Seconds that even the shortest cast is shown.</summary>
    private const float LeastShowTime = 1;

    /// <summary>From 1 on it replaces every range.</summary>
    public int m_debugRange;

    public bool m_useDebugColor, m_useDebugAlpha;
    public Colour m_debugColor = new(1, 0, 0);
    public float m_debugAlpha = CIRCLE_ALPHA;

    /// <summary>Of the pulse, in radians a second.</summary>
    public float m_zoomSpeed = 3;

    /// <summary>Depth of the pulse, in world units.</summary>
    public int m_zoomSize = 50;

    /// <summary>From the range to the size of the picture.</summary>
    public float m_sizeScale = 1.125f;

    public string m_key = "";
    public bool m_isSubTarget;

    /// <summary>The newest is the last, and is the one that is shown.</summary>
    private List<RangeCircleData> m_rangeCircleDatas = [];

    private int m_priority;
    private Material? m_material;

    public GroundProjector m_projector => Node.GetOrAdd<GroundProjector>();

    public bool IsInUse => m_projector.Enabled;

    public bool IsSubTarget => m_isSubTarget;

    public string Key => m_key;

    /// <param name="castTime">Milliseconds.</param>
    /// <param name="priority">Higher ones are drawn over lower ones.</param>
    public void showRangeCircle(string? key, int effectRange, float castTime, Colour color, int priority)
    {
        m_projector.Enabled = true;
        m_key = key ?? "";
        m_priority = priority;
        var request = new RangeCircleData();
        request.SetData(color, CIRCLE_ALPHA, effectRange, castTime, showTime: 0);
        m_rangeCircleDatas.Add(request);
        if (!m_isSubTarget)
        {
            Show(request, RENDER_QUEUE_NORMAL + priority, pulse: 0);
        }
    }

    public void hideRangeCircle()
    {
        if (m_isSubTarget)
        {
            hideSubTargetRangeCircle();
            return;
        }
        m_projector.Enabled = false;
        m_key = "";
    }

    public void resetRangeCircle()
    {
        m_isSubTarget = false;
        m_rangeCircleDatas.Clear();
        hideRangeCircle();
    }

    public void showSubTargetRangeCircle(int effectRange, Colour color)
    {
        m_isSubTarget = m_projector.Enabled = true;
        m_key = "";
        m_priority = 0;
        Show(new() { m_color = color, m_alpha = CIRCLE_ALPHA, m_effectRange = effectRange }, RENDER_QUEUE_SUB_TARGET, pulse: 0);
    }

    public void hideSubTargetRangeCircle()
    {
        m_isSubTarget = false;
        ShowNewest(pulses: false);
    }

    protected override void Copied()
    {
        m_rangeCircleDatas = [];
        m_material = null;
    }

    protected override void Created() => resetRangeCircle();

    protected override void Frame()
    {
        if (!IsInUse)
        {
            return;
        }
        foreach (RangeCircleData request in m_rangeCircleDatas)
        {
            request.m_castTime -= FrameTime.Delta * 1000;
            request.m_showTime += FrameTime.Delta;
        }
        if (!m_isSubTarget)
        {
            ShowNewest(pulses: true);
        }
    }

    private void ShowNewest(bool pulses)
    {
        m_rangeCircleDatas.RemoveAll(static request => request.m_castTime <= 0 && request.m_showTime >= LeastShowTime);
        if (m_rangeCircleDatas is [.., var newest])
        {
            Show(newest, RENDER_QUEUE_NORMAL + m_priority, pulses ? m_zoomSize * Math.Abs(MathF.Sin(newest.m_showTime * m_zoomSpeed)) : 0);
        }
        else
        {
            hideRangeCircle();
        }
    }

    private void Show(RangeCircleData request, int queue, float pulse)
    {
        GroundProjector projector = m_projector;
        float size = m_sizeScale * (m_debugRange >= 1 ? m_debugRange : request.m_effectRange);
        projector.Size = size - Math.Min(pulse, size / 2);
        if (projector.Material is null)
        {
            return;
        }
        projector.Material = m_material ??= new(projector.Material);
        Colour colour = m_useDebugColor ? m_debugColor : request.m_color;

        // The marks are blended by their alpha, which darkens the colour too; and they come after all that is solid.
        m_material.Colour = colour.WithAlpha(colour.A * (m_useDebugAlpha ? m_debugAlpha : request.m_alpha));
        m_material.Queue = m_material.Shader.Queue + queue - RENDER_QUEUE_NORMAL;
    }

    /// <summary>One request for the circle.</summary>
    public sealed class RangeCircleData
    {
        public Colour m_color;
        public float m_alpha;
        public int m_effectRange;

        /// <summary>Milliseconds that are left.</summary>
        public float m_castTime;

        /// <summary>Seconds since it came.</summary>
        public float m_showTime;

        public void SetData(Colour color, float alpha, int effectRange, float castTime, float showTime)
        {
            m_color = color;
            m_alpha = alpha;
            m_effectRange = effectRange;
            m_castTime = castTime;
            m_showTime = showTime;
        }
    }
}
