/*
 * Checks text helpers, most of them static functions in Utilzq3d, with KanaConv and ESCUTF16toSJIS
 * for kana and escape sequences. The cases pin widths, cutting, conversion and parsing at their
 * edges, and no state is shared between them.
 */
using util;
using Xunit;
using zq3d;

namespace ClientTests;

public sealed class TextUtilityTests
{
    /// <summary>
    /// The second number is the width in full-width characters, rounded up: "abc" is 3 halves and
    /// so 2, and あｱ is 2 + 1 = 3 halves and also 2.
    /// </summary>
    [Theory]
    [InlineData("é", 1, 1)]
    [InlineData("\t", 1, 1)]
    [InlineData("abc", 3, 2)]
    [InlineData("あｱ", 3, 2)]
    [InlineData("\u203E", 1, 1)]
    public void Half_width_characters_count_one_and_others_two(string text, int inputWidth, int fullWidth) =>
        Assert.Equal((inputWidth, fullWidth), (Utilzq3d.countTextLengthForInputText(text), Utilzq3d.countZenkaku(text)));

    [Fact]
    public void Texts_are_cut_before_the_character_that_no_longer_fits()
    {
        Assert.Equal("あ", Utilzq3d.cutTextForInputText("ああ", 3));
        Assert.Equal("abc", Utilzq3d.cutTextForInputText("abc", 3));
        // The limit is two full widths, so four halves. Here é takes two, which leaves room for a
        // and b only.
        Assert.Equal("éab", Utilzq3d.cutStringZenkakuLength("éabc", 2));
        // An emoji is two UTF-16 units and counts four halves: 1 + 4 exceeds 4 in the first case
        // but fits into 6 in the third. The second would split the pair after two units, so the
        // emoji is dropped whole.
        Assert.Equal(("a", "a", "a😀"), (Utilzq3d.cutTextForInputText("a😀", 4), Utilzq3d.cutText("a😀", 2), Utilzq3d.cutStringZenkakuLength("a😀あ", 3)));
        Assert.Equal("", Utilzq3d.cutStringZenkakuLength(null, 2));
    }

    /// <summary>
    /// A mark joins the kana before it. ｱ has no voiced form: it stays half-width and loses the
    /// mark. A mark with nothing before it is kept.
    /// </summary>
    [Theory]
    [InlineData("ｶﾞﾊﾟｱ", "ガパア")]
    [InlineData("ｱﾞ｢x｣", "ｱ｢x｣")]
    [InlineData("ﾞｶ", "ﾞカ")]
    public void Half_width_kana_become_full_width_with_their_marks(string text, string expected) => Assert.Equal(expected, KanaConv.ConvertToZenkaku(text));

    [Fact]
    public void Escapes_of_web_answers_become_lines_and_characters()
    {
        Assert.Null(ESCUTF16toSJIS.getSJIS(null));
        Assert.Equal([""], ESCUTF16toSJIS.getSJIS(""));
        // \n starts a new line, U+FF5E becomes U+301C, and an escaped backslash keeps both its
        // characters, so the t after it is no tab.
        Assert.Equal(["a", "あb/c", "\u301C\\\\t"], ESCUTF16toSJIS.getSJIS(@"a\n\u3042b\/c\n\uff5e\\t"));
        // An escape with too few hex digits is dropped, and reading goes on behind it.
        Assert.Equal(["a/c"], ESCUTF16toSJIS.getSJIS(@"a\u30\/c"));
        // Half a surrogate pair becomes the replacement character; a full pair becomes one emoji.
        Assert.Equal(["\uFFFD", "\U0001F600"], ESCUTF16toSJIS.getSJIS(@"\ud83d\n\ud83d\ude00"));
    }

    /// <summary>
    /// The number is padded to the length of the question marks but never cut. Without question
    /// marks the last run of zeros is the place, and with neither the name stays as it is.
    /// </summary>
    [Theory]
    [InlineData("abc???.x", "7", "abc007.x")]
    [InlineData("a?", "123", "a123")]
    [InlineData("a00b", "5", "a05b")]
    [InlineData("a0b00", "5", "a0b05")]
    [InlineData("abc", "5", "abc")]
    public void A_number_fills_the_place_in_a_file_name(string pattern, string text, string expected) =>
        Assert.Equal(expected, Utilzq3d.expandEnvString(pattern, text));

    [Fact]
    public void Numbers_and_pieces()
    {
        // fixedNum keeps the last digits: 1234 in two places is 34.
        Assert.Equal(("34", "007"), (Utilzq3d.fixedNum(1234, 2), Utilzq3d.fixedNum(7, 3)));
        // Hex is read as a 32-bit pattern, so eight Fs are -1.
        Assert.Equal((-1, 12), (Utilzq3d.parseInt("0xFFFFFFFF"), Utilzq3d.parseInt("12")));
        Assert.Throws<FormatException>(() => Utilzq3d.parseInt("x"));
        // Each character of the second argument separates. The gap between , and ; gives an empty
        // piece, but the end after the last ; gives none.
        Assert.Equal(["a", "", "b"], Utilzq3d.splitString("a,;b;", ",;", false));
        Assert.Equal(["a", "b"], Utilzq3d.splitString("a,;b;", ",;", true));
        Assert.Equal("a[]c", Utilzq3d.replaceString("a<N>c", "<N>", "[]"));
    }

    [Fact]
    public void Dates_count_from_1970_whatever_their_kind()
    {
        var utc = new DateTime(1970, 1, 1, 0, 0, 1, 900, DateTimeKind.Utc);
        // 1.9 seconds are cut to 1, not rounded, and a local time is converted first.
        Assert.Equal((1, 1), (Utilzq3d.ToUnixTime(utc), Utilzq3d.ToUnixTime(utc.ToLocalTime())));
        Assert.Equal(utc.ToLocalTime().Date, Utilzq3d.FromUnixTime(1).Date);
    }
}
