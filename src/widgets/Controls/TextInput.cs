namespace Widgets;

/// <summary>A text field. It writes into its label.</summary>
public class TextInput : Behaviour
{
    public string Value { get; set; } = "";

    public Label? Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public string Hint { get; set; } = "";

    /// <summary>0 for no limit.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Answers the character to insert for the text so far, the place and the character typed, or 0 for none.</summary>
    public Func<string, int, char, char>? Accept { get; set; }

    public KeyboardKind Keyboard { get; set; }
    public bool Password { get; set; }
    public ReturnKey ReturnKey { get; set; }

    /// <summary>Selecting it takes the selection from any other field.</summary>
    public bool IsSelected { get; set; }

    /// <summary>The caret, as a place in the text. Setting it drops the marked part.</summary>
    public int CaretEnd { get; set; }

    /// <summary>Of the text while the field is written in.</summary>
    public Colour ActiveColour { get; set; } = Colour.White;

    /// <summary>Leaving the field submits it too.</summary>
    public bool SubmitOnLeave { get; set; }

    public Callbacks OnChange { get; } = new();

    public Callbacks OnSubmit { get; } = new();
}
