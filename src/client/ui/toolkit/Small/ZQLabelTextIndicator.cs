namespace yxMobile;

/// <summary>Ends a text in one sign more with each step, and then in none again: something is under way.</summary>
public sealed class ZQLabelTextIndicator : Behaviour
{
    private Label? m_target;
    private string m_text = "";
    private float m_time;
    private int m_count;
    private bool m_1st = true;

    /// <summary>Null for the label of its own node.</summary>
    public Label? target
    {
        get => m_target;
        set => m_target = value;
    }

    /// <summary>The character that is added with each step.</summary>
    public char indicatorCharactor { get; set; } = '.';

    /// <summary>The most signs.</summary>
    public int length { get; set; } = 3;

    /// <summary>The interval between two steps, in seconds.</summary>
    public float intarval { get; set; } = 0.5f;

    /// <summary>The label has a new text.</summary>
    public void Reset()
    {
        if (m_target.Live())
        {
            (m_time, m_count, m_1st) = (0, 0, true);
        }
    }

    protected override void Started() => m_target ??= Node.Get<Label>();

    protected override void Frame()
    {
        if (!m_target.Live())
        {
            return;
        }
        m_time += FrameTime.RealDelta;
        if (m_time < intarval)
        {
            return;
        }
        if (m_1st)
        {
            (m_text, m_1st) = (m_target.Text, false);
        }
        m_count = m_count < length ? m_count + 1 : 0;
        m_target.Text = m_text.PadRight(m_text.Length + m_count, indicatorCharactor);
        m_time = m_time >= 2 * intarval ? 0 : m_time - intarval;
    }
}
