/*
 * Lays out a row of labels once and fills it anew from a PlayerDataSet at each setHeader. The
 * static helpers work out the sex mark and the name code, and need no header to do so.
 */
namespace yxMobile;

/// <summary>One line that says who a character is: sex, name, name code, title and class.</summary>
public sealed class PlayerStatusHeader
{
    private const int SexSize = 32;

    private readonly Sprite m_sexSprite;
    private readonly Label m_nameLabel, m_nameCodeLabel, m_degreeLabel, m_classLabel;

    public PlayerStatusHeader(Flow parent)
    {
        Flow row = parent.Row("StatusHeader", Sizes.Small);
        m_sexSprite = row.Icon("Sex", size: SexSize);
        m_nameLabel = row.Text("Name", style: TextStyle.Title);
        // Switched off before a name arrives, so that a name's own characters are not read as
        // codes.
        m_nameLabel.UseCodes = false;
        m_nameCodeLabel = row.Text("NameCode", style: TextStyle.Small, tone: Tone.Second);
        m_degreeLabel = row.Text("Degree", style: TextStyle.Small, tone: Tone.Title);
        row.Space();
        m_classLabel = row.Text("Class");
    }

    /// <returns>Empty unless the options ask for name codes.</returns>
    public static string NameCodeOf(PlayerDataSet status) =>
        Options.isDispNameId() ? $"({status.GetNameId()})" : "";

    /// <summary>
    /// Index 0 gives the m mark, each other value the f mark.
    /// </summary>
    public static string SexMarkOf(PlayerDataSet status) => status.GetSexIndex() != 0 ? "STATUS1_fmark" : "STATUS1_mmark";

    [Spare]
    public void setHeader(PlayerDataSet status)
    {
        m_sexSprite.SpriteName = SexMarkOf(status);
        m_nameLabel.Text = status.GetName();
        m_nameCodeLabel.Text = NameCodeOf(status);
        m_degreeLabel.Text = status.GetDesignationName();
        // Must follow the text, whose length it reads: an empty title is hidden, and a later one
        // is shown again.
        m_degreeLabel.SetShown(m_degreeLabel.Text.Length > 0);
        m_classLabel.Text = status.GetClassName(fullName: true);
    }
}
