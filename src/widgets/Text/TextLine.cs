namespace Widgets;

/// <param name="Width">Without the spaces at its end, in units.</param>
/// <param name="Start">Where it starts in the text.</param>
/// <param name="End">After its last character.</param>
internal readonly record struct TextLine(int FirstGlyph, int GlyphCount, float Width, int Start, int End);
