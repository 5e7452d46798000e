using StbTrueTypeSharp;

namespace ContentBuilder.Vectors;

/// <summary>The letters of a font as outlines.</summary>
public sealed class TypeFace(byte[] ttf)
{
    private readonly StbTrueType.stbtt_fontinfo _font = StbTrueType.CreateFont(ttf, 0);

    /// <summary>One line of text. It starts at x 0 and stands on y 0.</summary>
    /// <param name="size">Height of a full line, as type sizes are counted.</param>
    /// <param name="width">How far the pen moved.</param>
    public unsafe Outline Write(string text, float size, float fine, out float width)
    {
        float scale = StbTrueType.stbtt_ScaleForMappingEmToPixels(_font, size);
        var all = new Outline();
        width = 0;
        foreach (System.Text.Rune letter in text.EnumerateRunes())
        {
            StbTrueType.stbtt_vertex* v;
            int count = StbTrueType.stbtt_GetCodepointShape(_font, letter.Value, &v);
            var path = new System.Text.StringBuilder();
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
                all.Add(PathReader.Read(path + "Z", fine / scale).Moved(new Matrix3x2(scale, 0, 0, -scale, width, 0)));
            }
            int advance, bearing;
            StbTrueType.stbtt_GetCodepointHMetrics(_font, letter.Value, &advance, &bearing);
            width += advance * scale;
        }
        return all;
    }
}
