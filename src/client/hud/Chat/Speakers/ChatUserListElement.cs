namespace yxMobile;

/// <summary>One name in the list of those who have spoken.</summary>
public sealed class ChatUserListElement
{
    private readonly Label m_nameLabel;

    internal ChatUserListElement(Flow row)
    {
        row.Glyph("Sign", "glyph_account", Tone.Second);
        m_nameLabel = row.Text("Name").Grow();
        m_nameLabel.UseCodes = false;
    }

    public void SetParam(string charaName) => m_nameLabel.Text = charaName;
}
