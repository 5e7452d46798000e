namespace Widgets;

/// <summary>What a text field is for; it takes no other characters.</summary>
public enum KeyboardKind
{
    Text, Number, Email, Url,

    /// <summary>Letters and digits of the Latin alphabet, and signs.</summary>
    Ascii
}
