using ContentBuilder.Core;
using ContentBuilder.Texts;
using Xunit;

namespace ContentBuilder.Tests;

public sealed class MessageTests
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
    public void A_text_needs_every_language_with_the_same_placeholders_and_room(string rows, string? fault)
    {
        Exception? e = Record.Exception(() => MessageMaker.Read([("texts/a.csv", "number,label,place,ja,en,zh-tw\n" + rows)]));
        Assert.Equal(fault, (e as ContentException)?.Message);
        Assert.Equal(fault is null ? 0 : rows.Split('\n').Length + 1, (e as ContentException)?.Line ?? 0);
    }
}
