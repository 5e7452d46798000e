/*
 * Shows one class and also holds which one is chosen. EquipJobListControl fills it through
 * setIcon, then writes the name itself in a tone that depends on isLock, and reads Index and JobId
 * back to step and to report the selection.
 */
namespace yxMobile;

/// <summary>A class with its level; one that the character has not begun is locked.</summary>
public sealed class EquipJobIcon
{
    private const int IconSize = 32;

    private readonly Sprite m_icon;
    private readonly Label m_levelLabel;
    private readonly Sprite m_lockObj;

    public EquipJobIcon(Flow parent)
    {
        m_icon = parent.Icon("Job", size: IconSize);
        Flow lines = parent.Column("JobLines", 0).Grow();
        JobNameLabel = lines.Text("JobName", style: TextStyle.Small);
        Flow state = lines.Row("JobState", Sizes.Hair);
        m_levelLabel = state.Text("JobLevel", style: TextStyle.Small, tone: Tone.Second);
        m_lockObj = state.Glyph("JobLock", "glyph_lock", Tone.Disabled, IconSize / 2);
    }

    public Label JobNameLabel { get; }

    /// <summary>
    /// Stays -1 until the first setIcon, which getSelectJob takes as no choice yet.
    /// </summary>
    public int JobId { get; private set; } = -1;

    /// <summary>Its place among the character's classes.</summary>
    public int Index { get; private set; } = -1;

    public bool isLock
    {
        get;
        set
        {
            // The lock sign changes only through this setter, so the stored value and the sign
            // agree.
            field = value;
            m_lockObj.SetShown(value);
        }
    }

    /// <param name="isChanged">The character has been this class.</param>
    public void setIcon(int index, int jobId, string iconName, int level, bool isChanged)
    {
        (Index, JobId) = (index, jobId);
        m_icon.SpriteName = iconName;
        isLock = !isChanged;
        // A level of 0 hides the label, though its text is still written.
        m_levelLabel.SetShown(level > 0);
        m_levelLabel.Text = $"{Texts.MES_INDEX_SP_00814}{level}";
    }
}
