namespace Widgets;

/// <summary>A text field. It writes into its label, which needs neither codes nor a limit of lines of its own.</summary>
public partial class TextInput : Behaviour
{
    private string _value = "";
    private int _caret, _anchor;

    /// <summary>The one field that is written in.</summary>
    internal static TextInput? Writing { get; private set; }

    /// <summary>Keys and typed characters belong to a field.</summary>
    public static bool IsWriting => Writing is not null;

    /// <summary>A change is told to <see cref="OnChange"/>, whoever made it.</summary>
    public string Value
    {
        get => _value;
        set => Set(value, notify: true);
    }

    /// <summary>0 for no limit.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Of the text in UTF-8; 0 for no limit.</summary>
    public int ByteLimit { get; set; }

    /// <summary>Answers the character to insert for the text so far, the place and the character typed, or 0 for none.</summary>
    public Func<string, int, char, char>? Accept { get; set; }

    public KeyboardKind Keyboard { get; set; }
    public ReturnKey ReturnKey { get; set; }

    /// <summary>Leaving the field submits it too.</summary>
    public bool SubmitOnLeave { get; set; }

    public Callbacks OnChange { get; } = new();

    public Callbacks OnSubmit { get; } = new();

    /// <summary>The player leaves by the key for the way back. The handler may restore the text; a submission by <see cref="SubmitOnLeave"/> follows.</summary>
    public Callbacks OnCancel { get; } = new();

    /// <summary>Selecting it takes the keys from any other field.</summary>
    public bool IsSelected
    {
        get => Writing == this;
        set
        {
            if (value && !IsSelected)
            {
                EventCamera.Selected = Node;
            }
            else if (!value && IsSelected)
            {
                EventCamera.Selected = null;
            }
        }
    }

    /// <summary>The caret, as a place in the text. Setting it marks nothing.</summary>
    public int CaretEnd
    {
        get => _caret;
        set => MoveCaret(value, marks: false);
    }

    /// <summary>Where the marked part began; the same as <see cref="CaretEnd"/> when none is marked.</summary>
    public int CaretStart => _anchor;

    /// <summary>What is written next takes the place of the whole text.</summary>
    public void MarkAll()
    {
        _anchor = 0;
        MoveCaret(_value.Length, marks: true);
    }

    private int MarkStart => Math.Min(_caret, _anchor);

    private int MarkEnd => Math.Max(_caret, _anchor);

    /// <summary>The text of the program's own accord: no filter, no limit, and nothing to undo.</summary>
    public void Set(string? value, bool notify)
    {
        value ??= "";
        if (_value != value)
        {
            _undo.Clear();
            _redo.Clear();
            Become(value, value.Length, notify);
        }
    }

    protected virtual void OnSelect(bool selected)
    {
        if (selected && IsOn)
        {
            Writing = this;
            _anchor = 0;
            MoveCaret(_value.Length, marks: EventCamera.KeyDown(KeyCode.Tab)); // whoever comes by key mostly wants to write anew
            StartShowingCaret();
        }
        else if (!selected && IsSelected)
        {
            Leave();
        }
    }

    protected override void TurnedOff()
    {
        if (IsSelected)
        {
            Leave();
        }
    }

    private void Leave()
    {
        if (RawInput.Composing.Length > 0)
        {
            Insert(RawInput.Composing); // what the player has written stays
        }
        RawInput.StopText();
        Writing = null;
        _anchor = _caret;
        _isMarking = false;
        Refresh();
        if (SubmitOnLeave)
        {
            OnSubmit.Run();
        }
    }

    private void MoveCaret(int to, bool marks)
    {
        _caret = Math.Clamp(to, 0, _value.Length);
        if (!marks)
        {
            _anchor = _caret;
        }
        _wishedX = null;
        Refresh();
    }

    private void Become(string value, int caret, bool notify)
    {
        _value = value;
        MoveCaret(caret, marks: false);
        if (IsOn)
        {
            Show(); // handlers may read the label
        }
        if (notify)
        {
            OnChange.Run();
        }
    }
}
