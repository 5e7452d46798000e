/*
 * Shows the mark, name and class of the finished character. It holds only labels and a sprite, so
 * SetName and setClassName have to be called before it has anything to tell.
 */
namespace yxMobile;

/// <summary>The last step: who the character is.</summary>
public sealed class CharaMakeResult : CharaMakePanel
{
    private const int MarkSize = 96;

    private readonly Label m_nameLabel, m_jobLabel;
    private readonly Sprite m_jobMark;

    public CharaMakeResult(Flow parent) : base(parent, "Result")
    {
        m_base.Holding(Pivot.Centre);
        m_jobMark = m_base.Icon("Mark", size: MarkSize);
        m_nameLabel = m_base.Text("Name", style: TextStyle.Number);
        // The name is the player's own text, so codes in it are not applied.
        m_nameLabel.UseCodes = false;
        m_jobLabel = m_base.Text("Class", style: TextStyle.Button, tone: Tone.Title);
    }

    /// <summary>
    /// Shared with CharaMakeInputName, so that both steps word the class alike.
    /// </summary>
    public static string ClassLine(string name) => $"{Texts.MES_INDEX_CHARASEL_MENU_DATATBL_RAW_CLASS}: {name}";

    public void SetName(string name) => m_nameLabel.Text = $"{Texts.MES_INDEX_CHARASEL_MENU_DATATBL_RAW_NAME}: {name}";

    public void setClassName(string text, string sprite) => (m_jobLabel.Text, m_jobMark.SpriteName) = (ClassLine(text), sprite);
}
