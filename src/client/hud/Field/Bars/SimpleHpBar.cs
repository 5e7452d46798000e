namespace yxMobile;

/// <summary>A small bar for name boards: a frame, a filled part from the left and an empty part from the right.</summary>
public sealed class SimpleHpBar(Widget m_base, Widget m_left, Widget m_right) : Behaviour
{
    /// <summary>One unit on each side.</summary>
    private const int Borders = 2;

    /// <param name="width">Of the bar inside its frame, as the height.</param>
    public static SimpleHpBar Create(Node parent, string name, int width, int height, int depth = 0)
    {
        Node node = parent.Add(name);
        Widget frame = Part("Base", Pivot.Centre, height + Borders, depth);
        SimpleHpBar bar = node.Add(new SimpleHpBar(frame, Part("Left", Pivot.Left, height, depth + 1), Part("Right", Pivot.Right, height, depth + 1)));
        frame.Colour = Tones.InkEdge;
        bar.SetBarSize(width);
        return bar;

        Widget Part(string part, Pivot pivot, int high, int above)
        {
            Sprite sprite = node.Add(part).Sprite("gauge_thin_fill", above).At(0, 0, width, high);
            sprite.Pivot = pivot;
            return sprite;
        }
    }

    public void SetBarSize(int width)
    {
        m_base.Width = width + Borders;
        m_left.Width = m_right.Width = width / 2;
        m_left.Node.LocalPosition = m_left.Node.LocalPosition with { X = -width * 0.5f };
        m_right.Node.LocalPosition = m_right.Node.LocalPosition with { X = width * 0.5f };
    }

    /// <param name="percent">0 to 1.</param>
    public void SetBarPercent(float percent)
    {
        int length = m_base.Width - Borders, filled = (int)(Math.Clamp(percent, 0, 1) * length);
        (m_left.Node.Active, m_left.Width) = (filled > 0, filled);
        (m_right.Node.Active, m_right.Width) = (filled < length, length - filled);
    }

    public void SetLeftBarColor(float r, float g, float b, float a) => m_left.Colour = new(r, g, b, a);

    public void SetRightBarColor(float r, float g, float b, float a) => m_right.Colour = new(r, g, b, a);

    public void SetBaseColor(float r, float g, float b, float a) => m_base.Colour = new(r, g, b, a);
}
