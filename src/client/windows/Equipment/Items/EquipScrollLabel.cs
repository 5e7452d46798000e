namespace yxMobile;

/// <summary>One line of text. A text that is wider than its room runs through it in an endless loop.</summary>
public sealed class EquipScrollLabel : Behaviour
{
    private const int LeastWidth = 60, Height = 26;

    /// <summary>Units in a second.</summary>
    private const float m_scrollSpeed = 30;

    private readonly Panel m_panel;
    private readonly Label m_msgLabel;
    private string _text = "";

    /// <summary>Of one copy; 0 while the text fits.</summary>
    private float m_textLength;

    private float _passed;

    private EquipScrollLabel(Panel panel, Label label) => (m_panel, m_msgLabel) = (panel, label);

    public static EquipScrollLabel On(Flow row, string name)
    {
        Node room = row.Node.Add(name).Widget().At(0, 0, LeastWidth, Height).Node;
        Panel panel = DepthStep.Layer(room, "Room", by: 0).Get<Panel>()!;
        panel.BaseClip = new(0, 0, LeastWidth, Height);
        panel.Clips = true;
        Label label = panel.Node.Text("Text", "", TextStyle.Body, Tones.AsDrawn, 0, 0, Pivot.Left);
        EquipScrollLabel made = room.Add(new EquipScrollLabel(panel, label));
        row.Put(made, made.Resize).Node.Get<FlowItem>()!.Grows = Vector2.UnitX;
        return made;
    }

    public void startAnim(string msg, Colour color)
    {
        m_msgLabel.Colour = color;
        _text = msg;
        Begin();
    }

    protected override void Frame()
    {
        if (m_textLength > 0)
        {
            _passed = (_passed + m_scrollSpeed * FrameTime.Delta) % m_textLength;
            Place();
        }
    }

    private void Resize(Vector2 room)
    {
        m_panel.BaseClip = new(0, 0, room.X, Height);
        Begin();
    }

    private void Begin()
    {
        (_passed, m_textLength) = (0, 0);
        m_msgLabel.Text = _text;
        if (m_msgLabel.PrintedSize.X > m_panel.ViewSize.X)
        {
            string copy = _text + "  ";
            m_msgLabel.Text = copy + copy;
            m_textLength = m_msgLabel.PrintedSize.X / 2; // the second copy follows the first, so the end cannot be seen
        }

        Place();
    }

    private void Place() => m_msgLabel.Node.LocalPosition = new(-m_panel.ViewSize.X / 2 - _passed, 0, 0);
}
