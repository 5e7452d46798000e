namespace yxMobile;

/// <summary>Shows a name that came from outside: on one line, without colour codes, and of a limited length.</summary>
public sealed class NameLabel
{
    private const int MaxLength = 64;

    private string _source = "";

    public NameLabel(Label label)
    {
        Label = label;
        label.UseCodes = false;
    }

    public Label Label { get; }

    public string Text
    {
        get => Label.Text;
        set
        {
            if (_source != value)
            {
                _source = value;
                Label.Text = OneLine(value, MaxLength);
            }
        }
    }

    /// <summary>A player's name, or the id on the player's platform while the player asks for those.</summary>
    public static string OrViewId(string name, string platformViewId) =>
        platformViewId.Length > 0 && Attacks.m_bPlayerViewIdShow
            ? platformViewId
            : name;

    /// <summary>Cuts a text from outside, and turns its line breaks into blanks.</summary>
    public static string OneLine(string text, int maxLength) =>
        string.Concat(text.EnumerateRunes().Take(maxLength).Select(static rune => System.Text.Rune.IsControl(rune) ? " " : rune.ToString()));
}
