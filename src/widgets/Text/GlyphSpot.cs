namespace Widgets;

/// <summary>Where a drawn glyph lies on its page, and where it is put.</summary>
/// <param name="Page">Null for a glyph that shows nothing.</param>
/// <param name="X">Pixels from the pen to the picture's left side.</param>
/// <param name="Y">Pixels from the base line up to the picture's lower side.</param>
internal readonly record struct GlyphSpot(Texture? Page, RectF Uv, int X, int Y, int Width, int Height);
