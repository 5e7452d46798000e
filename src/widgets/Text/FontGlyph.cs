namespace Widgets;

/// <summary>What a character looks like. Fall-back fonts may give it.</summary>
/// <param name="Advance">To the next character, as a share of the font size.</param>
internal readonly record struct FontGlyph(Font Font, int Index, float Advance);
