/*
 * Insert filters typed or pasted text and hands the finished string to Edit, where Delete ends
 * too. Edit records value, caret and anchor before Become changes them, and empties the redo
 * stack. Step goes through these records in either direction, moving states between the two
 * stacks.
 */
using System.Text;

namespace Widgets;

/// <summary>Changes of the text, and their way back.</summary>
public partial class TextInput
{
    private const int MostUndos = 100;

    /// <summary>Characters that are taken from the clipboard: a whole file would stop the game.</summary>
    private const int MostPasted = 4000;
    private const double SameRun = 1; // seconds: letters typed without a pause are undone together

    private readonly Stack<State> _undo = new(), _redo = new();
    private bool _wasTyping;
    private double _editedAt;

    /// <summary>Puts a text in place of the marked part, as far as filter and limit allow.</summary>
    public void Insert(string text)
    {
        string rest = _value.Remove(MarkStart, MarkEnd - MarkStart);
        int at = MarkStart, bytes = Encoding.UTF8.GetByteCount(rest);
        var accepted = new StringBuilder(rest, rest.Length + text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            int length = char.IsSurrogatePair(text, i) ? 2 : 1;
            bytes += Encoding.UTF8.GetByteCount(text.AsSpan(i, length));
            // Both limits hold for the whole text without the marked part; 0 means none. A
            // surrogate pair counts as two characters and goes in whole, without asking Accept.
            // What fitted before stays: with a limit of 5, "xyz" after "abc" gives "abcxy".
            if ((CharacterLimit > 0 && accepted.Length + length > CharacterLimit) || (ByteLimit > 0 && bytes > ByteLimit))
            {
                break;
            }
            if (length == 2)
            {
                accepted.Insert(at, text.Substring(i, 2));
                at += 2;
                i++;
            }
            else if (Allowed(accepted, at, text[i]) is > '\0' and char character)
            {
                accepted.Insert(at++, character);
            }
        }
        // If nothing was accepted, a marked part is still deleted; without one, no undo entry is
        // made.
        if (at > MarkStart || MarkEnd > MarkStart)
        {
            Edit(accepted.ToString(), at, typing: text.Length == 1 && !char.IsWhiteSpace(text[0]));
        }
    }

    /// <returns>The character to insert, or 0.</returns>
    private char Allowed(StringBuilder soFar, int at, char character)
    {
        if (character is '\n' && !IsMultiLine)
        {
            character = ' ';
        }
        else if (character is '\t')
        {
            character = ' ';
        }
        else if (char.IsControl(character) && character != '\n')
        {
            return '\0';
        }
        // U+FF11, the wide 1, is 16 places after U+FF01, and 16 after '!' is '1'.
        if (Keyboard != KeyboardKind.Text && character is >= '\uFF01' and <= '\uFF5E')
        {
            character = (char)(character - '\uFF01' + '!'); // a Japanese input method writes wide digits and letters
        }
        return Accept is { } accept ? accept(soFar.ToString(), at, character) : character;
    }

    private void Delete(int from, int to)
    {
        if (to > from)
        {
            Edit(_value.Remove(from, to - from), from, typing: false);
        }
    }

    private void Edit(string value, int caret, bool typing)
    {
        // A space does not count as typing, so it ends a run: "ab c" written quickly leaves three
        // entries, for "ab", the space and "c".
        bool sameRun = typing && _wasTyping && FrameTime.RealNow - _editedAt < SameRun;
        if (!sameRun)
        {
            _undo.Push(new(_value, _caret, _anchor));
            // Only the 201st entry cuts the stack, down to the newest 100, so the copying is rare.
            // A stack enumerates from its top, hence the reversal before pushing back.
            if (_undo.Count > MostUndos * 2)
            {
                State[] newest = [.. _undo.Take(MostUndos)];
                _undo.Clear();
                foreach (State state in newest.Reverse())
                {
                    _undo.Push(state);
                }
            }
        }
        _redo.Clear();
        (_wasTyping, _editedAt) = (typing, FrameTime.RealNow);
        Become(value, caret, notify: true);
    }

    /// <summary>
    /// The present state goes to the other stack, so a call with the stacks swapped leads back
    /// again.
    /// </summary>
    private void Step(Stack<State> from, Stack<State> to)
    {
        if (from.TryPop(out State old))
        {
            to.Push(new(_value, _caret, _anchor));
            // The next letter gets an entry of its own instead of joining the earlier run.
            _wasTyping = false;
            Become(old.Value, old.Caret, notify: true);
            _anchor = old.Anchor;
            Refresh();
        }
    }

    private void Copy()
    {
        if (MarkEnd > MarkStart && !Password)
        {
            Device.Clipboard = _value[MarkStart..MarkEnd];
        }
    }

    private void Cut()
    {
        // Copy does nothing for a password, so deleting here would lose the text.
        if (!Password)
        {
            Copy();
            Delete(MarkStart, MarkEnd);
        }
    }

    private void Paste()
    {
        string text = Device.Clipboard;
        // "\r\n" becomes one break; a lone '\r' would otherwise be dropped as a control character.
        text = text[..(text.Length > MostPasted ? TextSteps.Before(text, MostPasted) : text.Length)].ReplaceLineEndings("\n");
        if (text.Length > 0)
        {
            // Allowed turns breaks into spaces in a single line, so those at the end go first:
            // "a\r\nb\r\n" gives "a b".
            Insert(IsMultiLine ? text : text.TrimEnd('\n'));
        }
    }

    private readonly record struct State(string Value, int Caret, int Anchor);
}
