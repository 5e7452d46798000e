namespace Widgets;

/// <summary>What the return key does in a text field.</summary>
public enum ReturnKey
{
    /// <summary>Submits a field of one line and breaks the line in one of several.</summary>
    Automatic,
    Submit, NewLine
}
