namespace Widgets;

/// <summary>Shows a text. "[RRGGBB]" colours what follows, "[-]" goes back; all else in brackets is plain text.</summary>
public partial class Label : Widget
{
    private int _fontSwaps;

    /// <summary>Gets the colour of a code and that of its label, and answers what is shown. Null shows codes as they are.</summary>
    public static Func<Colour, Colour, Colour>? CodeColours { get; set; }

    /// <summary>Lines end with "\n".</summary>
    public string Text
    {
        get;
        set
        {
            value ??= "";
            if (field != value)
            {
                field = value;
                TextChanged();
            }
        }
    } = "";

    /// <summary>Null stands for <see cref="Font.Default"/>.</summary>
    public Font? Font
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                TextChanged();
            }
        }
    }

    /// <summary>In units; a line is as high.</summary>
    public int FontSize
    {
        get;
        set
        {
            value = Math.Max(value, 1);
            if (field != value)
            {
                field = value;
                TextChanged();
            }
        }
    } = 20;

    /// <summary>0 for no limit.</summary>
    public int MaxLines
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                TextChanged();
            }
        }
    }

    /// <summary>Extra units between characters and between lines.</summary>
    public Vector2 Spacing
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                TextChanged();
            }
        }
    }

    public Align Align
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    }

    public Overflow Overflow
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                TextChanged();
            }
        }
    }

    /// <summary>A text that was cut ends in "…".</summary>
    public bool Ellipsis
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                TextChanged();
            }
        }
    }

    /// <summary>Set it to false for names of players and guilds, which may hold brackets.</summary>
    public bool UseCodes
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                TextChanged();
            }
        }
    } = true;

    public TextEffect Effect
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    }

    public Colour EffectColour
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    } = Colour.Black;

    /// <summary>Where the shadow falls (to the right and down), or how wide the outline is (x), in units.</summary>
    public Vector2 EffectDistance
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    } = new(2, 2);

    /// <summary>From the head of the letters to their foot; it multiplies the text's colour.</summary>
    public (Colour Top, Colour Bottom)? Gradient
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    }

    /// <summary>The size of the text as it is shown, in units.</summary>
    public Vector2 PrintedSize
    {
        get
        {
            TextLayout layout = LaidOut();
            return new(layout.Width, HeightOf(layout.Lines.Count));
        }
    }

    /// <summary>Where the text stands, around the node.</summary>
    public RectF PrintedRect
    {
        get
        {
            Vector2 size = PrintedSize;
            return new(LeftOf(size.X), TopOfText(LaidOut().Lines.Count) - size.Y, size.X, size.Y);
        }
    }

    /// <summary>Some of the text had no room.</summary>
    public bool IsCut => LaidOut().IsCut;

    /// <summary>From one line to the next, in units.</summary>
    public float LineHeight => _shownSize + Spacing.Y;

    /// <summary>The text without colour codes.</summary>
    public static string Strip(string text)
    {
        var plain = new System.Text.StringBuilder(text.Length);
        for (int i = 0; i < text.Length;)
        {
            int code = TextCode.Read(text, i, out _);
            if (code == 0)
            {
                plain.Append(text[i]);
            }
            i += Math.Max(code, 1);
        }
        return plain.ToString();
    }

    /// <returns>Where the last character begins that is seen, or 0. Codes after it belong to it.</returns>
    public static int LastCharacter(string text)
    {
        int last = 0;
        for (int i = 0; i < text.Length;)
        {
            int code = TextCode.Read(text, i, out _);
            if (code > 0)
            {
                i += code;
                continue;
            }
            last = i;
            _ = LineBreaker.CharacterAt(text, i, out int length);
            i += length;
        }
        return last;
    }

    /// <summary>Closes open colours at the end of each line and opens them again in the next, so that lines can be shown without those before.</summary>
    public static string CarryColours(string text)
    {
        var all = new System.Text.StringBuilder(text.Length);
        var open = new List<string>();
        for (int i = 0; i < text.Length;)
        {
            int code = Math.Max(TextCode.Read(text, i, out Colour? colour), 0);
            if (colour is not null)
            {
                open.Add(text.Substring(i, code));
            }
            else if (code > 0 && open.Count > 0)
            {
                open.RemoveAt(open.Count - 1);
            }
            bool ends = text[i] == '\n';
            all.Insert(all.Length, "[-]", ends ? open.Count : 0);
            all.Append(text, i, Math.Max(code, 1));
            all.Append(ends ? string.Concat(open) : "");
            i += Math.Max(code, 1);
        }
        return all.ToString();
    }

    public override void Changed()
    {
        if (_laidOutShape != Shape)
        {
            _layoutIsOld = true;
        }
        base.Changed();
    }

    private Font? ShownFont => (Font ?? Font.Default)?.Shown;

    private void TextChanged()
    {
        _layoutIsOld = true;
        Changed();
    }

    protected override void Copied()
    {
        base.Copied();
        _layout = new();
        _layoutIsOld = true;
    }
}
