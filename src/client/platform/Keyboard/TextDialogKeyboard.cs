/*
 * Presents a TextDialog as a ScreenKeyboard: it opens the dialog on construction and reads text
 * and state from it on demand. If no dialog could be opened, Text starts as the wish's text, and
 * the keyboard is neither active, done nor cancelled.
 */
namespace wrap;

/// <summary>For a machine that counts as a phone but has no keyboard on its screen.</summary>
public sealed class TextDialogKeyboard(KeyboardWish wish) : ScreenKeyboard
{
    private readonly TextDialog? _dialog = TextDialog.Open(wish);
    private string _text = wish.Text;

    public override string? Text
    {
        // Keeps what was read last, so there is still a text when the dialog is gone.
        get => _text = _dialog.Live() ? _dialog.Text : _text;
        set => _text = value ?? "";
    }

    public override bool IsActive => _dialog.Live();

    /// <summary>
    /// Ends with the player's answer, while IsActive lasts until the dialog is closed.
    /// </summary>
    public override bool IsVisible => _dialog.Live() && !IsDone && !IsCancelled;

    public override bool IsDone => _dialog is { Result: TextDialog.Answer.Done };

    public override bool IsCancelled => _dialog is { Result: TextDialog.Answer.Cancelled };

    /// <summary>
    /// The whole screen counts as covered, whatever the dialog's form.
    /// </summary>
    public override RectF Area => IsVisible ? new(0, 0, Screen.Width, Screen.Height) : default;

    public override void Close() => _dialog?.Close();
}
