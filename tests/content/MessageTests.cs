/*
 * Checks the rules for texts in three languages, first on small tables with one fault each, then
 * on the answers written in the server's code. MessageMaker reads the tables and throws a
 * ContentException with message and line; Terms holds the words to use and those to avoid.
 */
using System.Text.RegularExpressions;
using ContentBuilder.Core;
using ContentBuilder.Texts;
using Xunit;

namespace ContentBuilder.Tests;

public sealed partial class MessageTests
{
    [Theory]
    [InlineData("7,L,button,はい,Yes,是", null)]
    [InlineData("7,L,text,\"<N>、\"\"A\"\"\",\"<N>, \"\"A\"\"\",<N>", null)]
    [InlineData("7,L,button,はい,,是", "7 L has no text in language 2 of 3.")]
    [InlineData("7,L,text,<A>から<B>,from <A>,<A><B>", "7 L has other placeholders in language 2 of 3.")]
    [InlineData("7,L,button,はい,Yes I would like to do that right away,是", "7 L is 20.9 wide in language 2 of 3; a Button has 15.4.")]
    [InlineData("8,L,button,はい,Yes,是\n7,L,button,はい,Yes,是", "L is there twice: see texts/a.csv.")]
    [InlineData("7,L,window,はい,Yes,是", "\"window\" is none of button, label, line, text.")]
    [InlineData(",A,button,はい,Yes,是\n,B,button,はい,Yes,是", null)]
    [InlineData(",,button,はい,Yes,是", "A label is made of capitals, digits and underscores.")]
    [InlineData("7,L,text,友だち,Friend,好友", "\"友だち\" is called \"フレンド\": see content/terms.csv.")]
    [InlineData("7,L,text,好友,Friend,好友", "\"好友\" is called \"フレンド\": see content/terms.csv.")]
    [InlineData("7,L,text,フレンド,A Pal,好友", "\"Pal\" is called \"friend\": see content/terms.csv.")]
    [InlineData("7,L,text,さがす,Search,さがす", "\"さがす\" has no place in language 3 of 3.")]
    [InlineData("7,L,text,検索,検索,搜尋", "\"検索\" has no place in language 2 of 3.")]
    public void A_text_needs_every_language_with_the_same_placeholders_room_and_the_words_of_the_list(string rows, string? fault)
    {
        // The first three columns are the right words, the next three patterns for wrong ones. "A
        // Pal" is caught by the English pattern whatever its case, and 好友 is refused in Japanese
        // because it is the Chinese word.
        var terms = new Terms("ja,en,zh-tw,not ja,not en,not zh-tw,in talks too\nフレンド,friend,好友,友だち,\\bpals?\\b,,");
        Exception? e = Record.Exception(() => MessageMaker.Read([("texts/a.csv", "number,label,place,ja,en,zh-tw\n" + rows)], terms));
        Assert.Equal(fault, (e as ContentException)?.Message);
        Assert.Equal(fault is null ? 0 : rows.Split('\n').Length + 1, (e as ContentException)?.Line ?? 0);
    }

    /// <summary>What the local server answers stands in its code: new("報酬", "Reward", "獎勵").</summary>
    [Fact]
    public void The_servers_answers_keep_to_the_list_of_terms()
    {
        Terms terms = Terms.Read(Sources.Open());
        int found = 0;
        foreach (string file in Directory.EnumerateFiles(Path.Combine(Sources.Root, "src/server"), "*.cs", SearchOption.AllDirectories))
        {
            string code = File.ReadAllText(file);
            foreach (Match words in Words().Matches(code))
            {
                // The line is one more than the line breaks before the match. Group 0, the whole
                // match, is left out.
                terms.Check(file, code.AsSpan(0, words.Index).Count('\n') + 1, [.. words.Groups.Values.Skip(1).Select(static text => text.Value)]);
                found++;
            }
        }
        // Without this the test would pass unseen if the pattern stopped matching the code.
        Assert.NotEqual(0, found);
    }

    /// <summary>
    /// Three strings that aren't empty, each perhaps interpolated. Escapes stay as the code spells
    /// them.
    /// </summary>
    [GeneratedRegex("""new\(\$?"((?:[^"\\]|\\.)+)",\s*\$?"((?:[^"\\]|\\.)+)",\s*\$?"((?:[^"\\]|\\.)+)"\)""")]
    private static partial Regex Words();
}
