/*
 * Checks how cutscene texts are read from a table and how message flags decide whether the
 * timeline may go on. Both use state shared by the whole process, so the tests set it up and clear
 * it again themselves.
 */
using System.Text;
using cutscene;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class CutsceneTests
{
    /// <summary>
    /// A row counts when it starts with *, has a numeric key and has a text. Quotes protect commas,
    /// line breaks and doubled quotes, and an unclosed quote swallows the rest, so key 10 is not
    /// found.
    /// </summary>
    [Theory]
    [InlineData("key,text\n*,10,a, b\n", "a")]
    [InlineData("*,10,  \"say \"\"hi\"\", you\"  \r\n*,10,later\n", "say \"hi\", you")]
    [InlineData("*,ten,x\n*,10\n #,10,y\n*,10,\"two\nlines\",more", "two\nlines")]
    [InlineData("*,11,\"never closed\n*,10,x", null)]
    [InlineData("*,11,x\n", null)]
    public void A_table_gives_the_first_text_of_a_key(string csv, string? expected)
    {
        BootOption.setAppliLanguage("en", "en");
        Scenes.SharedState.MakeObjects();
        var messages = new CutsceneMessage();
        messages.Load(null, Encoding.UTF8.GetBytes(csv), Encoding.UTF8.GetBytes("*,10,other language\n"));
        // A missing key shows as "…", not as the text of the other language.
        Assert.Equal(expected ?? "…", messages.GetMessage(10));
        Scenes.SharedState.Reset();
    }

    [Fact]
    public void Only_the_last_message_holds_the_timeline()
    {
        CSEventMessageFlag.Clear();
        CSEventMessageFlag.Begin(1);
        // Beginning message 2 turns message 1 from unread to passed, so ending 1 later reports
        // false.
        CSEventMessageFlag.Begin(2);
        Assert.Equal((CSEventMessageFlag.Passed, CSEventMessageFlag.Unread), (CSEventMessageFlag.Check(1), CSEventMessageFlag.Check(2)));
        Assert.True(CSEventMessageFlag.End(2));
        Assert.Equal((CSEventMessageFlag.Read, false), (CSEventMessageFlag.Check(2), CSEventMessageFlag.End(1)));
        CSEventMessageFlag.Clear();
    }
}
