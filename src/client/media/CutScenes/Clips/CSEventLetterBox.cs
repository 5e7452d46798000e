namespace cutscene;

/// <summary>Slides the bars in or out.</summary>
public sealed class CSEventLetterBox : CSEvent<CSEventLetterBox>
{
    public CSEventSwitch m_mode;
}
