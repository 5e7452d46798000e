using System.Text;
using StbTrueTypeSharp;

namespace ContentBuilder.Vectors;

/// <summary>The letters of a font as outlines.</summary>
/// <param name="other">Draws the letters that this font lacks. It is lighter, so they are swollen a little.</param>
public sealed class TypeFace(byte[] ttf, TypeFace? other = null)
{
    private readonly StbTrueType.stbtt_fontinfo _font = StbTrueType.CreateFont(ttf, 0);

    /// <summary>One line of text. It starts at x 0 and stands on y 0.</summary>
    /// <param name="size">Height of a full line, as type sizes are counted.</param>
    /// <param name="width">How far the pen moved.</param>
    public Outline Write(string text, float size, float fine, out float width)
    {
        var all = new Outline();
        width = 0;
        foreach (Rune letter in text.EnumerateRunes())
        {
            TypeFace face = Has(letter) ? this : other?.Has(letter) == true ? other : throw new FormatException($"The fonts lack \"{letter}\".");
            Outline shape = face.Letter(letter, size, fine, out float advance).Moved(Matrix3x2.CreateTranslation(width, 0));
            all.Add(shape);
            if (face != this)
            {
                all.Add(Stroker.Stroke(shape, size * 0.028f, LineJoin.Round, LineCap.Round, fine));
            }
            width += advance;
        }
        return all;
    }

    private bool Has(Rune letter) => StbTrueType.stbtt_FindGlyphIndex(_font, letter.Value) != 0;

    private unsafe Outline Letter(Rune letter, float size, float fine, out float advance)
    {
        float scale = StbTrueType.stbtt_ScaleForMappingEmToPixels(_font, size);
        StbTrueType.stbtt_vertex* v;
        int count = StbTrueType.stbtt_GetCodepointShape(_font, letter.Value, &v);
        var path = new StringBuilder();
        for (int i = 0; i < count; i++)
        {
            path.Append(FormattableString.Invariant(v[i].type switch
            {
                1 => $"{(i > 0 ? "Z" : "")}M{v[i].x} {v[i].y}",
                2 => $"L{v[i].x} {v[i].y}",
                3 => $"Q{v[i].cx} {v[i].cy} {v[i].x} {v[i].y}",
                _ => $"C{v[i].cx} {v[i].cy} {v[i].cx1} {v[i].cy1} {v[i].x} {v[i].y}",
            }));
        }
        if (count > 0)
        {
            StbTrueType.stbtt_FreeShape(_font, v);
            path.Append('Z');
        }
        int step, bearing;
        StbTrueType.stbtt_GetCodepointHMetrics(_font, letter.Value, &step, &bearing);
        advance = step * scale;
        return PathReader.Read(path.ToString(), fine / scale).Moved(Matrix3x2.CreateScale(scale, -scale));
    }
}
