namespace Widgets;

/// <summary>One drawn form of a glyph.</summary>
/// <param name="Size">Quarter pixels of font size.</param>
/// <param name="Stroke">Quarter pixels of outline around it; 0 for the plain glyph.</param>
/// <param name="Phase">Quarter pixels that it is moved to the right.</param>
/// <param name="Growth">Sixteenths of a pixel by which its lines grow on each side.</param>
internal readonly record struct GlyphKey(Font Font, int Index, int Size, int Stroke, int Phase, int Growth);
