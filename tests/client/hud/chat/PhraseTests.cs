/*
 * Checks both directions of a fixed phrase: getReplaceMsg packs the chosen wording and its values
 * into a string, and Rebuild turns such a string back into text. Both work on one greeting parsed
 * from a small table.
 */
using Xunit;
using yxMobile;
using static yxMobile.FixedChatListWindowControl;

namespace ClientTests;

public sealed class PhraseTests
{
    /// <summary>
    /// Single also proves that the heading, the blank line and the short last row yield no phrase.
    /// </summary>
    private static readonly TextData s_greeting = ParseTextData("kind,id\r\n\r\n*,7,1,,0,Hello from [map]!,Hello [t]!\n,x,1").Single();

    /// <summary>
    /// The leading number picks the wording; an empty string or an unreadable number falls back to
    /// the first one with its places open.
    /// </summary>
    [Theory]
    [InlineData("", "Hello from [map]!")]
    [InlineData("0|[map]:Town", "Hello from Town!")]
    [InlineData("1|[t]:Ann|<t:1:2>:Ann", "Hello Ann!")]
    [InlineData("one|[t]:Ann", "Hello from [map]!")]
    [InlineData("1\b|[t]\b:Ann", "Hello [t]!")]
    public void A_received_phrase_is_rebuilt(string replaceMsg, string text) => Assert.Equal(text, CFixedChatListWindow.Rebuild(s_greeting, replaceMsg));

    [Fact]
    public void Values_that_hold_their_own_key_cannot_blow_a_phrase_up() =>
        Assert.InRange(CFixedChatListWindow.Rebuild(s_greeting, "1" + string.Concat(Enumerable.Repeat("|l:llllllllll", 40))).Length, 1,
            ChatText.LongestText + 1);

    [Fact]
    public void The_replace_string_names_the_wording_and_its_open_places()
    {
        Assert.Equal("0\b|[map]\b:", getReplaceMsg(s_greeting, null));
        Assert.Equal("1\b|[t]\b:Ann\b|<t:1:42>\b:Ann", getReplaceMsg(s_greeting, new(1, 42, "Ann")));
    }
}
