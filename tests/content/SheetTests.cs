/*
 * Packs ten equal pictures into sheets of side 64 and checks the pages and places they get.
 */
using ContentBuilder.Atlases;
using ContentBuilder.Core;
using ContentBuilder.Vectors;
using Xunit;

namespace ContentBuilder.Tests;

public sealed class SheetTests
{
    [Fact]
    public void What_one_page_cannot_hold_goes_on_the_next()
    {
        Canvas[] pictures = [.. Enumerable.Range(0, 10).Select(static _ => new Canvas(28, 26))];
        var sheet = new Sheet(pictures, side: 64);
        // Two by two fit on a page, so 10 is 4 + 4 + 2, and the last page needs only half the
        // height.
        Assert.Equal([(64, 64), (64, 64), (64, 32)], sheet.Pages.Select(static page => (page.Width, page.Height)));
        Assert.Equal(10, pictures.Select(picture => sheet[picture]).Distinct().Count());
        Assert.Throws<ContentException>(static () => new Sheet([new Canvas(8, 62)], side: 64));
    }
}
