namespace Widgets;

/// <summary>Shows a text. "[RRGGBB]" colours what follows, "[-]" goes back; all else in brackets is plain text.</summary>
public partial class Label : Widget
{
    private int _fontSwaps;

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
