/*
 * Checks how a Label reads colour codes, breaks lines, fits its text into its size and turns caret
 * places into text indexes and back. The tests share one label of 200 units at font size 20. They
 * either call Wrap, which hands back the broken text, or set the label's properties and read the
 * size it then reports.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class LabelTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so the scene and the label start fresh. A
    /// full-width character takes 20 units here, so a line holds ten of them; the expected breaks
    /// below count on that.
    /// </summary>
    private readonly Label _label = Page.Open().Add("text").Label(20).At(0, 0, 200, 1000);

    public void Dispose() => Scene.Clear();

    /// <summary>
    /// A code is a bracket around six or eight hex digits, or "[-]". So "[facade]" vanishes
    /// although it is a word, while a blank or a sign among the digits, which a lenient number
    /// parser would take, leaves the text as it is.
    /// </summary>
    [Theory]
    [InlineData("[ff0000]red[-] plain", "red plain")]
    [InlineData("[FF0000FF]a[00ff00]b[-]c[-]d[-]", "abcd")]
    [InlineData("[N] [SR] [MAX 10個] [12345] [GGGGGG] [-", "[N] [SR] [MAX 10個] [12345] [GGGGGG] [-")]
    [InlineData("[facade]", "")]
    [InlineData("[ 12345] [+12345]", "[ 12345] [+12345]")]
    public void Only_colours_and_the_way_back_are_codes(string text, string seen)
    {
        Assert.Equal(seen, Label.Strip(text));
        _label.Text = text;
        // Measured with the codes still in the text, then compared with the stripped text while
        // codes are off: a code must take no width at all.
        Vector2 size = _label.PrintedSize;
        _label.UseCodes = false;
        _label.Text = seen;
        Assert.Equal(size.X, _label.PrintedSize.X, 0.01f);
    }

    [Fact]
    public void Wrapping_only_adds_line_ends_and_never_changes_its_own_output()
    {
        string[] pieces = ["村の", "古い門。", "the ", "gate ", "Donaudampfschifffahrtsgesellschaft", "[FF0000]", "[-]", " ", "　", "\n",
            "AVATAR ", "ッ", "、", "1,234", "😀"];
        var random = new Random(7);
        for (int round = 0; round < 500; round++)
        {
            string text = string.Concat(Enumerable.Range(0, random.Next(1, 30)).Select(_ => pieces[random.Next(pieces.Length)]));
            _label.SetSize(random.Next(20, 300), 1000);
            Assert.True(_label.Wrap(text, 1000000, out string wrapped));
            // Line ends are taken out of both sides because the pieces bring some of their own.
            // What is left must match to the character, so blanks at a break and colour codes have
            // to survive the wrapping.
            Assert.Equal(text.Replace("\n", ""), wrapped.Replace("\n", ""));
            Assert.True(_label.Wrap(wrapped, 1000000, out string again));
            Assert.Equal(wrapped, again);
        }
    }

    /// <summary>
    /// Eleven characters would leave one alone on the second line, so the first gives up two more
    /// and the split is 8 and 3. With fourteen, four are left over and the first line stays full. A
    /// paragraph that is a single character from the start is left alone.
    /// </summary>
    [Theory]
    [InlineData("光がたまる。強くなろう。", "光がたまる。\n強くなろう。")] // at a pause
    [InlineData("一二三四五六七八九十百", "一二三四五六七八\n九十百")]
    [InlineData("一二三四五六七八九十百\n一", "一二三四五六七八\n九十百\n一")]
    [InlineData("一二三四五六七八九十百千万億", "一二三四五六七八九十\n百千万億")] // long enough as it is
    [InlineData("ランタンを持って歩きましょう。", "ランタンを持って\n歩きましょう。")] // not "歩/き"
    [InlineData("これから町のご案内をします。", "これから町のご案内を\nします。")] // not "ご/案内"
    [InlineData("ふしぎな 水晶をさがしています。", "ふしぎな 水晶を\nさがしています。")]
    [InlineData("点がたまった。力をつけましょう。", "点がたまった。\n力をつけましょう。")] // a whole sentence a line
    public void Japanese_lines_end_with_a_phrase_and_no_paragraph_with_a_lone_character(string text, string lines)
    {
        Assert.True(_label.Wrap(text, 1000, out string wrapped));
        Assert.Equal(lines, wrapped);
    }

    [Fact]
    public void Phrases_give_way_where_a_text_would_lose_its_end()
    {
        // Room for two lines of ten, and the text has exactly twenty characters. A break at a
        // phrase would shorten the first line and push the end into a third, so here the lines
        // must be filled instead.
        _label.SetSize(200, 40);
        _label.Text = "灯りをともして歩く人が港町に集まってくる";
        Assert.False(_label.IsCut);
    }

    [Fact]
    public void A_text_that_is_too_high_gives_the_lines_that_fit()
    {
        // Three lines would need 60 units and 45 hold two. Wrap reports this with false, yet still
        // hands out the two whole lines.
        Assert.False(_label.Wrap("一二三四五六七八九十一二三四五六七八九十一", 45, out string wrapped));
        Assert.Equal("一二三四五六七八九十\n一二三四五六七八九十", wrapped);
    }

    [Fact]
    public void Overflow_decides_about_size_and_lines()
    {
        // Thirteen characters are 260 units wide on one line. The steps build on one another:
        // FreeHeight wraps them into 10 and 3 and sets the height to 40, and FreeSize then has to
        // bring it back to 20.
        _label.Text = "一二三四五六七八九十一二三";
        _label.SetSize(200, 25);
        Assert.InRange(_label.PrintedSize.X, 180.1f, 200); // nine characters and the dots
        _label.Ellipsis = false;
        _label.Overflow = Overflow.Shrink;
        Assert.True(_label.PrintedSize.X <= 200 && _label.PrintedSize.Y < 20, $"{_label.PrintedSize}");
        _label.Overflow = Overflow.FreeHeight;
        Assert.Equal(new Vector2(200, 40), _label.PrintedSize);
        Assert.Equal(40, _label.Height);
        _label.Overflow = Overflow.FreeSize;
        Assert.Equal((260, 20), (_label.Width, _label.Height));
        Assert.Equal(new Vector2(260, 20), _label.PrintedSize);
        _label.Text = "";
        Assert.Equal(Vector2.Zero, _label.PrintedSize);
    }

    [Fact]
    public void The_caret_finds_its_character_again()
    {
        _label.Text = "ab [FF0000]漢字[-]\n\nlast";
        // Indexes count the raw text, codes included: 漢 is 11 because the code fills 3 to 10. 17
        // is the empty line between the two line ends. Places inside a code are left out, since
        // they share their spot with a neighbour and could not be told apart.
        foreach (int index in (ReadOnlySpan<int>)[0, 1, 2, 11, 12, 17, 18, 19, 21])
        {
            Vector2 caret = _label.CaretAt(index);
            // A little to the right and upwards, so that the point does not lie on the border
            // between two characters or two lines.
            Assert.Equal(index, _label.IndexAt(caret + new Vector2(0.1f, 5)));
        }
        Assert.Equal(_label.Text.Length, _label.IndexAt(new(1000, -1000)));
    }
}
