/*
 * Checks the board above a character's head: its name lines, chat and action balloons, quest icon
 * and emotion signs. Add creates one board through the list and looks it up again, a test then
 * calls the board's setters, and Below collects the labels or sprites that really hang under its
 * node. The limits are therefore tested on what would be drawn and not on the values passed in.
 */
using Engine;
using gameMainParts;
using Scenes;
using Widgets;
using Xunit;

namespace ClientTests;

public sealed class NameBoardTests
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so every case starts with an empty list.
    /// </summary>
    private readonly CharacterNameBBList _list = Sample.Open("en").Add("Boards").Add<CharacterNameBBList>();

    /// <summary>
    /// Colour codes, line breaks, a very wide word, and 500 emoji that take two chars each, so that
    /// cutting by chars could split one.
    /// </summary>
    public static TheoryData<string> HostileTexts =>
        ["[FF0000]GM[-]", "@cFF0000a@nb", "two\nlines\r\nmore", new string('W', 10_000), string.Concat(Enumerable.Repeat("😀", 500))];

    [Theory]
    [MemberData(nameof(HostileTexts))]
    public void NoTextOfAnotherPlayerColoursBreaksOrFillsTheScreen(string text)
    {
        CharacterNameBB board = Add(text);
        board.StartChatBalloon(text, Colour.White, text, Colour.White, text, Colour.Black, Colour.White, bFlip: false, "");
        board.StartActionBalloon(text, "To", text, typeFrom: true, 0);

        // With codes off, a text such as [FF0000] is shown as its letters and cannot colour
        // anything.
        Assert.All(Below<Label>(board), static label => Assert.False(label.UseCodes));
        // The label "Text" holds the balloon's words and may wrap, so it is left out. All others
        // must stay on one line of limited width.
        Assert.All(Below<Label>(board).Where(static label => label.Name != "Text"), static label =>
        {
            Assert.DoesNotContain('\n', label.Text);
            Assert.InRange(label.PrintedSize.X, 0, 1000);
        });
        Assert.InRange(board.Node.FindBelow("Frame")!.Get<Sprite>()!.Width, 60, 210);
        Assert.InRange(board.GetChatBalloonHeight(), 50, 360);
    }

    [Fact]
    public void ALongLineWrapsInItsBalloonAndLosesNoWord()
    {
        const string Line = "That was close! Shall we try the drake in the hollow next?";
        CharacterNameBB board = Add("Anna");
        board.StartChatBalloon("Anna", Colour.White, "", Colour.White, Line, Colour.Black, Colour.White, bFlip: false, "");

        Label shown = board.Node.FindBelow("Text")!.Get<Label>()!;
        Assert.Equal(Line, shown.Text);
        Assert.InRange(shown.PrintedSize.X, 1, 340);
        // A height of more than two font sizes shows that the text wrapped, while the equal text
        // above shows that nothing was cut off.
        Assert.True(shown.PrintedSize.Y > 2 * shown.FontSize, $"{shown.PrintedSize}");
    }

    /// <summary>
    /// A quest number above 0 wins over the icon, so 9 with quest 3 gives ICON_QUEST_003. Without a
    /// quest, icon 9 gives sprite 010, one higher.
    /// </summary>
    [Theory]
    [InlineData(9, 3, "ICON_QUEST_003")]
    [InlineData(9, 0, "EMO_ICON_010")]
    [InlineData(-1, 0, null)]
    [InlineData(255, 255, null)]
    public void AQuestsIconGoesFirstAndAnUnknownOneShowsNothing(int icon, int quest, string? sprite)
    {
        CharacterNameBB board = Add("Anna");
        board.SetSamllEmotionIcon(1, 0);
        // Must take away the icon set just before: SingleOrDefault throws if two sprites are left,
        // and the null rows demand that none is.
        board.SetSamllEmotionIcon(icon, quest);
        Assert.Equal(sprite, Below<Sprite>(board).SingleOrDefault()?.SpriteName);
    }

    [Fact]
    public void WordsStandSideBySideButAStampReplacesTheLast()
    {
        CharacterNameBB board = Add("Anna");
        // Seven calls leave three sprites. The second 29 adds nothing, and clearing 29, 1 and 25
        // is enough to empty the board.
        Array.ForEach([29, 29, 1, 4, 25, 2, 99], board.SetEmotionBalloon);
        Assert.Equal(["eff_skillrankup", "eff_lvup", "EMOTION00_1_008"], Below<Sprite>(board).Select(static sprite => sprite.SpriteName));

        Array.ForEach([29, 1, 25], board.ClearEmotionBalloon);
        Assert.Empty(Below<Sprite>(board));
    }

    /// <summary>
    /// Keeps the order in which the nodes are collected, on which the comparison of sprite names
    /// relies.
    /// </summary>
    private static List<T> Below<T>(CharacterNameBB board) where T : class
    {
        List<T> found = [];
        board.Node.CollectBelow(found);
        return found;
    }

    /// <summary>
    /// The pair 1 and 5 is the key both for adding and for finding, so a test should call this only
    /// once. The text goes into three fields of the board at once.
    /// </summary>
    private CharacterNameBB Add(string text)
    {
        _list.AddCharacterNameBB(1, 5, enableAttackTo: false, text, text, text, "", isShowFixedSize: true);
        CharacterNameBB board = _list.GetCharacterNameBB(1, 5)!;
        board.SetEnableNameGroup(true);
        return board;
    }
}
