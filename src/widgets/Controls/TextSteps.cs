/*
 * Finds the places in a string where a caret may stop, and keeps no state. Steps by character
 * measure text elements with StringInfo, so a letter and its combining marks are passed as one.
 * Steps by word compare single chars by the kind that KindOf gives them and stop where it changes.
 */
using System.Globalization;

namespace Widgets;

/// <summary>Where a caret may go: past whole characters as people see them, and past words. Kanji, kana and Latin letters change words.</summary>
internal static class TextSteps
{
    private enum Kind
    {
        Space, Sign, Latin, Hiragana, Katakana, Kanji
    }

    public static int After(string text, int at) => at >= text.Length ? text.Length : at + StringInfo.GetNextTextElementLength(text, at);

    public static int Before(string text, int at)
    {
        // Text elements are measured forwards only, so the walk starts after the last line break
        // before the caret.
        int start = at > 0 ? text.LastIndexOf('\n', at - 1) : -1;
        // True right after a line break, which is then stepped over, and at 0, where both sides
        // are -1 and Max gives 0.
        if (start == at - 1)
        {
            return Math.Max(start, 0);
        }
        int last = start + 1;
        for (int next = last; next < at; next = After(text, next))
        {
            last = next;
        }
        return last;
    }

    public static int WordAfter(string text, int at)
    {
        Kind kind = at < text.Length ? KindOf(text[at]) : Kind.Space;
        while (at < text.Length && KindOf(text[at]) == kind)
        {
            at++;
        }
        // The space after a word goes with it: in "ab  cd" 0 leads to 4.
        while (at < text.Length && KindOf(text[at]) == Kind.Space)
        {
            at++;
        }
        return at;
    }

    public static int WordBefore(string text, int at)
    {
        while (at > 0 && KindOf(text[at - 1]) == Kind.Space)
        {
            at--;
        }
        Kind kind = at > 0 ? KindOf(text[at - 1]) : Kind.Space;
        while (at > 0 && KindOf(text[at - 1]) == kind)
        {
            at--;
        }
        return at;
    }

    /// <summary>The word under a place, without the space after it.</summary>
    public static (int Start, int End) WordAt(string text, int at)
    {
        if (text.Length == 0)
        {
            return (0, 0);
        }
        // A place at the text's end takes the last character's word.
        int start = Math.Clamp(at, 0, text.Length - 1), end = start;
        Kind kind = KindOf(text[start]);
        while (start > 0 && KindOf(text[start - 1]) == kind)
        {
            start--;
        }
        while (end < text.Length && KindOf(text[end]) == kind)
        {
            end++;
        }
        return (start, end);
    }

    /// <summary>
    /// Both halves of a surrogate pair count as Kanji, so no word step stops between them.
    /// </summary>
    private static Kind KindOf(char c) => c switch
    {
        _ when char.IsWhiteSpace(c) => Kind.Space,
        >= '\u3041' and <= '\u309F' => Kind.Hiragana,
        >= '\u30A0' and <= '\u30FF' or >= '\uFF66' and <= '\uFF9F' => Kind.Katakana,
        '\u3005' or >= '\u3400' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uD800' and <= '\uDFFF' => Kind.Kanji,
        _ when char.IsLetterOrDigit(c) || c == '_' => Kind.Latin,
        _ => Kind.Sign,
    };
}
