namespace wrap;

/// <summary>A keyboard on the screen, and the text that is being typed on it.</summary>
public abstract class ScreenKeyboard
{
    /// <summary>Brings it up. Tests put their own here.</summary>
    public static Func<KeyboardWish, ScreenKeyboard> Open { get; set; } = static wish => new TextDialogKeyboard(wish);

    public abstract string? Text { get; set; }

    public abstract bool IsActive { get; }

    public abstract bool IsVisible { get; }

    /// <summary>The player has finished the text.</summary>
    public abstract bool IsDone { get; }

    public abstract bool IsCancelled { get; }

    /// <summary>What it covers, in pixels.</summary>
    public abstract RectF Area { get; }

    public abstract void Close();
}
