using System.Runtime.InteropServices;

namespace Engine;

public static partial class RawInput
{
    private static readonly List<Typing> s_typed = [];

    /// <summary>
    /// Texts and keys in the order in which they were typed in this frame. Texts come only between <see cref="StartText"/> and
    /// <see cref="StopText"/>.
    /// </summary>
    public static ReadOnlySpan<Typing> Typed => CollectionsMarshal.AsSpan(s_typed);

    /// <summary>What the input method is still working on; show it at the cursor, but it is no part of the text yet.</summary>
    public static string Composing { get; private set; } = "";

    /// <summary>Where in <see cref="Composing"/> the cursor stands, in characters.</summary>
    public static int ComposingCursor { get; private set; }

    /// <summary>How many characters from the cursor on are being chosen.</summary>
    public static int ComposingLength { get; private set; }

    public static bool TakesText { get; private set; }

    /// <summary>Turns the input method on. Keys still count as pressed; a field must keep the game from seeing them.</summary>
    /// <param name="field">The text field, so that the list of candidates does not cover it. Pixels from the lower left corner.</param>
    /// <param name="cursor">Distance of the cursor from the field's left edge.</param>
    public static void StartText(RectF field, float cursor = 0)
    {
        MoveText(field, cursor);
        if (!TakesText)
        {
            TakesText = true;
            Host.TakeText(true);
        }
    }

    /// <summary>The field or its cursor moved.</summary>
    public static void MoveText(RectF field, float cursor = 0) => Host.SetTextArea(field, cursor);

    public static void StopText()
    {
        if (TakesText)
        {
            TakesText = false;
            Host.TakeText(false);
        }
        (Composing, ComposingCursor, ComposingLength) = ("", 0, 0); // also what came after the field was left
    }
}
