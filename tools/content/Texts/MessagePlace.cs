namespace ContentBuilder.Texts;

/// <summary>The value is the widest Japanese line, in widths of one kanji.</summary>
public enum MessagePlace
{
    Button = 11,
    Label = 15,
    Line = 38,
    Text = 64,
}
