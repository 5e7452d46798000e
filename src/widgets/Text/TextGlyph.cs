namespace Widgets;

/// <summary>One character of a laid out text.</summary>
/// <param name="X">From the start of its line, in units.</param>
/// <param name="Source">Its place in the text.</param>
/// <param name="Colour">What a code says; null for the label's own.</param>
internal readonly record struct TextGlyph(Font Font, int Index, float X, float Advance, int Source, int Character, Colour? Colour);
