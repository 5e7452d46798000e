namespace Widgets;

/// <summary>The keyboard, as desktops use it.</summary>
public partial class TextInput
{
    private float? _wishedX; // keeps the column while the caret moves up and down
    private bool _wasComposing;

    /// <summary>What was typed in this frame. Comes before all other events.</summary>
    /// <returns>True when the keys belong to the input method.</returns>
    internal bool TakeTyping()
    {
        // Keys of the frame in which a composition ends have chosen a candidate; they mean nothing to the field.
        bool composes = RawInput.Composing.Length > 0 || _wasComposing;
        _wasComposing = RawInput.Composing.Length > 0;
        foreach (ref readonly Typing typed in RawInput.Typed)
        {
            if (typed.Text.Length > 0)
            {
                Insert(typed.Text);
            }
            else if (!composes)
            {
                TakeKey(typed.Key, typed.Modifiers, typed.Repeat);
            }
            if (!IsSelected)
            {
                return composes; // a handler sent the player elsewhere
            }
        }
        FollowComposing();
        return composes;
    }

    /// <summary>The keys that are not written: cancel leaves the field, and a pad, which has no Return, submits it.</summary>
    protected virtual void OnKey(KeyCode key)
    {
        if (!IsSelected || EventCamera.Current is not { } eye)
        {
            return;
        }
        if (key == eye.Cancel0 || key == eye.Cancel1)
        {
            OnCancel.Run();
            IsSelected = false;
        }
        else if (key == eye.Submit1)
        {
            OnSubmit.Run();
        }
    }

    private void TakeKey(KeyCode key, KeyModifiers modifiers, bool repeat)
    {
        bool shift = (modifiers & KeyModifiers.Shift) != 0;
        bool command = (modifiers & (KeyModifiers.Control | KeyModifiers.Command)) != 0 && (modifiers & KeyModifiers.Alt) == 0;
        switch (key)
        {
            case KeyCode.Left or KeyCode.Right:
                Walk(key == KeyCode.Right, command, shift);
                break;
            case KeyCode.Up or KeyCode.Down when IsMultiLine:
                Climb(key == KeyCode.Up ? 1 : -1, shift);
                break;
            case KeyCode.Home:
                MoveCaret(command ? 0 : LineEnd(right: false), shift);
                break;
            case KeyCode.End:
                MoveCaret(command ? _value.Length : LineEnd(right: true), shift);
                break;
            case KeyCode.Backspace or KeyCode.Delete when MarkEnd > MarkStart:
                if (key == KeyCode.Delete && shift)
                {
                    Copy();
                }
                Delete(MarkStart, MarkEnd);
                break;
            case KeyCode.Backspace:
                Delete(command ? TextSteps.WordBefore(_value, _caret) : TextSteps.Before(_value, _caret), _caret);
                break;
            case KeyCode.Delete:
                Delete(_caret, command ? TextSteps.WordAfter(_value, _caret) : TextSteps.After(_value, _caret));
                break;
            case KeyCode.Insert when command:
                Copy();
                break;
            case KeyCode.Insert when shift && !repeat:
                Paste();
                break;
            case KeyCode.Return or KeyCode.KeypadEnter when !repeat || ReturnBreaks(shift):
                Return(shift);
                break;
            case KeyCode.V when command && repeat:
                break; // another program has to answer each time
            case >= KeyCode.A and <= KeyCode.Z when command:
                TakeCommand(key, shift);
                break;
        }
    }

    private void TakeCommand(KeyCode letter, bool shift)
    {
        switch (letter)
        {
            case KeyCode.A:
                MarkAll();
                break;
            case KeyCode.C:
                Copy();
                break;
            case KeyCode.X:
                Cut();
                break;
            case KeyCode.V:
                Paste();
                break;
            case KeyCode.Z:
                Step(shift ? _redo : _undo, shift ? _undo : _redo);
                break;
            case KeyCode.Y:
                Step(_redo, _undo);
                break;
        }
    }

    private void Walk(bool right, bool words, bool marks)
    {
        if (!marks && !words && MarkEnd > MarkStart)
        {
            MoveCaret(right ? MarkEnd : MarkStart, marks: false);
            return;
        }
        MoveCaret((right, words) switch
        {
            (true, true) => TextSteps.WordAfter(_value, _caret),
            (true, false) => TextSteps.After(_value, _caret),
            (false, true) => TextSteps.WordBefore(_value, _caret),
            _ => TextSteps.Before(_value, _caret),
        }, marks);
    }

    /// <param name="up">Lines; 1 for the one above.</param>
    private void Climb(int up, bool marks)
    {
        if (!Label.Live())
        {
            return;
        }
        Vector2 at = Label.CaretAt(_caret);
        float x = _wishedX ?? at.X, y = at.Y + up * Label.LineHeight;
        int to = Label.IndexAt(new(x, y + Label.LineHeight / 2));
        bool isOutside = Math.Abs(Label.CaretAt(to).Y - at.Y) < 1;
        MoveCaret(!isOutside ? to : up > 0 ? 0 : _value.Length, marks);
        _wishedX = x;
    }

    /// <summary>The start or end of the line that the caret is in, as it is shown.</summary>
    private int LineEnd(bool right)
    {
        if (!IsMultiLine || !Label.Live())
        {
            return right ? _value.Length : 0;
        }
        Vector2 at = Label.CaretAt(_caret);
        int end = Label.IndexAt(new(right ? float.MaxValue : float.MinValue, at.Y + Label.LineHeight / 2));
        // A line that was broken for its width ends where the next one starts; stay before that.
        return right && Label.CaretAt(end).Y < at.Y - 1 ? TextSteps.Before(_value, end) : end;
    }

    /// <summary>With shift the key does the other thing, where lines can be broken at all.</summary>
    private bool ReturnBreaks(bool shift) => IsMultiLine && (ReturnKey == ReturnKey.Submit) == shift;

    private void Return(bool shift)
    {
        if (ReturnBreaks(shift))
        {
            Insert("\n");
        }
        else
        {
            OnSubmit.Run();
        }
    }
}
