/*
 * Looks up the characters of the message texts in both fonts, so a new text can't bring in one
 * that neither can draw.
 */
using ContentBuilder.Core;
using ContentBuilder.Texts;
using StbTrueTypeSharp;
using Xunit;

namespace ContentBuilder.Tests;

public sealed class FontTests
{
    [Fact]
    public void The_fonts_have_every_character_of_the_texts()
    {
        ContentOutput sources = Sources.Open();
        StbTrueType.stbtt_fontinfo[] fonts = [.. new[] { "fonts/ZenMaruGothic_500Medium.ttf", "fonts/more/NotoSansTC_500Medium.ttf" }
            .Select(f => StbTrueType.CreateFont(sources.ReadBytes(f), 0))];
        // Runes keep surrogate pairs whole. Glyph 0 means that a font lacks the character.
        IEnumerable<System.Text.Rune> missing = MessageMaker.Read(sources).SelectMany(m => m.Texts).SelectMany(t => t.EnumerateRunes())
            .Distinct().Where(c => fonts.All(f => StbTrueType.stbtt_FindGlyphIndex(f, c.Value) == 0));
        Assert.Empty(missing);
    }
}
