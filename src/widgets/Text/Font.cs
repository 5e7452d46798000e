using System.Globalization;
using System.Text;
using StbTrueTypeSharp;

namespace Widgets;

/// <summary>A font file. Labels may point to a reference font, whose <see cref="Replacement"/> follows the language.</summary>
public sealed unsafe class Font : EngineObject
{
    private const int BlockBits = 8, LastLatin = 0xFF;

    /// <summary>Signs that systems write in two ways, of which fonts often have only the second.</summary>
    private const string Signs = "～－∥―￠￡⋯", Twins = "〜−‖—¢£…";

    private readonly FontGlyph[]?[] _blocks = new FontGlyph[]?[0x110000 >> BlockBits];
    private readonly float[] _kerning = new float[(LastLatin + 1) * (LastLatin + 1)];
    private readonly LastingBytes _file;
    private readonly float _perEm;

    /// <param name="file">TrueType or OpenType.</param>
    /// <param name="fallbacks">Asked in order for characters that this font lacks.</param>
    public Font(string name, LastingBytes file, params Font[] fallbacks)
    {
        Name = name;
        Fallbacks = fallbacks;
        _file = file;
        if (StbTrueType.stbtt_InitFont(Shapes, file.Start, 0) == 0)
        {
            throw new ArgumentException($"{name} is no font.", nameof(file));
        }
        _perEm = StbTrueType.stbtt_ScaleForMappingEmToPixels(Shapes, 1);
        int ascent, descent, gap;
        StbTrueType.stbtt_GetFontVMetrics(Shapes, &ascent, &descent, &gap);
        Middle = (ascent + descent) * 0.5f * _perEm;
        Array.Fill(_kerning, float.NaN);
    }

    /// <summary>Used by labels that name no font.</summary>
    public static Font? Default
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                SwapCount++;
            }
        }
    }

    /// <summary>Grows whenever a label may have another font now.</summary>
    internal static int SwapCount { get; private set; }

    /// <summary>Shown instead of this one. Null for none.</summary>
    public Font? Replacement
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }
            for (Font? next = value; next is not null; next = next.Replacement)
            {
                if (next == this)
                {
                    Log.Error($"{this} cannot replace itself.");
                    return;
                }
            }
            field = value;
            SwapCount++;
        }
    }

    /// <summary>The one that is really shown.</summary>
    public Font Shown => Replacement.Live() ? Replacement.Shown : this;

    public IReadOnlyList<Font> Fallbacks { get; }

    /// <summary>How much stronger it wants glyphs of its fall-backs, which may be lighter: a share of the font size, on each side of a line.</summary>
    public float Strengthen { get; set; }

    /// <summary>False for what shows as a gap or as a sign that something is missing.</summary>
    public bool Draws(Rune letter) => Look(letter.Value) is not null;

    internal StbTrueType.stbtt_fontinfo Shapes { get; } = new();

    /// <summary>How far the middle of a line lies above its base line, as a share of the font size.</summary>
    internal float Middle { get; }

    /// <summary>From the font's own units to a size of 1.</summary>
    internal float PerEm => _perEm;

    internal ref readonly FontGlyph this[int character]
    {
        get
        {
            ref FontGlyph[]? block = ref _blocks[character >> BlockBits];
            block ??= new FontGlyph[1 << BlockBits];
            ref FontGlyph glyph = ref block[character & ((1 << BlockBits) - 1)];
            if (glyph.Font is null)
            {
                glyph = Find(character);
            }
            return ref glyph;
        }
    }

    /// <summary>How much closer two characters stand, as a share of the font size. Japanese keeps its even steps.</summary>
    internal float Kerning(int left, int right)
    {
        if (left > LastLatin || right > LastLatin)
        {
            return 0;
        }
        ref float kerning = ref _kerning[left * (LastLatin + 1) + right];
        if (float.IsNaN(kerning))
        {
            kerning = StbTrueType.stbtt_GetCodepointKernAdvance(Shapes, left, right) * _perEm;
        }
        return kerning;
    }

    /// <summary>A character that nobody has shows as "〓", so that it is missed; those that only steer others take no room.</summary>
    private FontGlyph Find(int character)
    {
        if (Look(character) is { } found)
        {
            return found;
        }
        bool isMark = Rune.GetUnicodeCategory(new Rune(character)) is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark;
        return isMark ? new(this, 0, 0) : Look('〓') ?? new(this, 0, 1);
    }

    private FontGlyph? Look(int character)
    {
        int index = StbTrueType.stbtt_FindGlyphIndex(Shapes, character);
        if (index == 0 && character <= char.MaxValue && Signs.IndexOf((char)character) is >= 0 and int sign)
        {
            index = StbTrueType.stbtt_FindGlyphIndex(Shapes, Twins[sign]);
        }
        if (index > 0)
        {
            int advance, bearing;
            StbTrueType.stbtt_GetGlyphHMetrics(Shapes, index, &advance, &bearing);
            return new(this, index, advance * _perEm);
        }
        foreach (Font fallback in Fallbacks)
        {
            if (fallback.Look(character) is { } found)
            {
                return found;
            }
        }
        return null;
    }
}
