namespace yxMobile;

/// <summary>A player who was found: level and class, a few words, and what they look for.</summary>
public sealed class SearchCharacterWindowPlayerListItem : PlayerAccountListItem
{
    private const int MarkWidth = 40;

    private readonly Label m_classLevelLabel, m_iconLabel, m_questLabel;
    private readonly NameLabel m_msgLabel;

    public SearchCharacterWindowPlayerListItem(Flow row) : base(row)
    {
        Flow middle = row.Column("Middle", gap: 0).Holding(Pivot.Left).Wide(360);
        m_classLevelLabel = middle.Text("ClassLevel");
        m_msgLabel = new(middle.Text("Message", style: TextStyle.Small, tone: Tone.Second));
        m_questLabel = row.Text("Quest", style: TextStyle.Small, tone: Tone.Second);
        m_iconLabel = row.Row("Mark").Holding(Pivot.Right).Wide(MarkWidth).Badge("Icon", "", Tones.Reward); // without one, the columns stay
    }

    public string NameID
    {
        set => Info = value;
    }

    public string ClassLevel
    {
        set => m_classLevelLabel.Text = value;
    }

    public string Message
    {
        set => m_msgLabel.Text = value;
    }

    /// <summary>What the player looks for, as one sign; empty for nothing.</summary>
    public string IconLabel
    {
        set
        {
            m_iconLabel.Text = value;
            m_iconLabel.Node.Parent!.Active = value.Length > 0;
        }
    }

    public string Quest
    {
        set
        {
            m_questLabel.Text = value;
            m_questLabel.SetShown(value.Length > 0);
        }
    }
}
