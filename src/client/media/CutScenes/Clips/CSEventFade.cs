namespace cutscene;

/// <summary>Covers the picture with a colour, or uncovers it. Messages stay readable.</summary>
public sealed class CSEventFade : CSEvent<CSEventFade>
{
    public CSEventSwitch m_mode;
    public Colour m_color = Tones.Curtain;
}
