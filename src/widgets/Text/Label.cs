namespace Widgets;

/// <summary>Shows a text. "[RRGGBB]" colours what follows, "[-]" goes back; all else in brackets is plain text.</summary>
public class Label : Widget
{
    public string Text { get; set; } = "";

    /// <summary>Null stands for <see cref="Font.Default"/>.</summary>
    public Font? Font { get; set; }

    /// <summary>In units.</summary>
    public int FontSize { get; set; } = 20;

    /// <summary>0 for no limit.</summary>
    public int MaxLines { get; set; }

    /// <summary>Extra units between characters and between lines.</summary>
    public Vector2 Spacing { get; set; }

    public Align Align { get; set; }

    public Overflow Overflow { get; set; }

    /// <summary>A text that was cut ends in "…".</summary>
    public bool Ellipsis { get; set; }

    /// <summary>Set it to false for names of players and guilds, which may hold brackets.</summary>
    public bool UseCodes { get; set; } = true;

    public TextEffect Effect { get; set; }

    public Colour EffectColour { get; set; } = Colour.Black;

    /// <summary>Where the shadow falls, or how wide the outline is (x), in units.</summary>
    public Vector2 EffectDistance { get; set; } = new(1, 1);

    public (Colour Top, Colour Bottom)? Gradient { get; set; }

    /// <summary>The size of the text as it is shown, in units.</summary>
    public Vector2 PrintedSize => NotBuilt.Yet<Vector2>();

    /// <summary>From one line to the next, in units, with the spacing.</summary>
    public float LineHeight => NotBuilt.Yet<float>();

    /// <summary>Breaks a text at the label's width. What comes back never changes when it is wrapped again.</summary>
    /// <returns>False when the text does not fit into the height; then <paramref name="wrapped"/> holds what does.</returns>
    public bool Wrap(string text, int height, out string wrapped) => NotBuilt.Yet<bool>() | (wrapped = text) is null;

    /// <summary>The text without colour codes.</summary>
    public static string Strip(string text) => NotBuilt.Yet<string>();

    /// <summary>Where the caret stands before the character at that place of <see cref="Text"/>: its left lower point around the node.</summary>
    public Vector2 CaretAt(int index) => NotBuilt.Yet<Vector2>();

    /// <summary>The place in <see cref="Text"/> that is nearest to a point around the node.</summary>
    public int IndexAt(Vector2 point) => NotBuilt.Yet<int>();
}
