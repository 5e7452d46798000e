/*
 * Draws small SVG pictures and checks single pixels against values worked out by hand. Draw wraps
 * a shape in a picture of 4 x 4 at scale 1, so one unit is one pixel and coverage can be read
 * straight from the coordinates. The blur is tested on a bare Canvas, and faults by the line and
 * message of their exception.
 */
using ContentBuilder.Core;
using ContentBuilder.Vectors;
using Xunit;

namespace ContentBuilder.Tests;

public sealed class VectorTests
{
    // Alpha in hundredths of the four pixels of the middle row of a picture of 4 x 4.
    [Theory]
    [InlineData("<path d='M1 0H3.5V4H1Z'/>", 0, 100, 100, 50)]
    [InlineData("<path d='m1,0h2.5v4h-2.5z'/>", 0, 100, 100, 50)]
    [InlineData("<rect x='1' y='2.25' width='2' height='.5'/>", 0, 50, 50, 0)]
    [InlineData("<path d='M0 0H4V4H0ZM1 0V4H2V0Z'/>", 100, 0, 100, 100)] // the inner box runs the other way round
    [InlineData("<path fill-rule='evenodd' d='M0 0H4V4H0ZM1 0H2V4H1Z'/>", 100, 0, 100, 100)]
    [InlineData("<path d='M0 2.5H3' stroke='#000' fill='none'/>", 100, 100, 100, 0)]
    [InlineData("<path d='M1 2.5H2' stroke='#000' fill='none' stroke-linecap='square'/>", 50, 100, 50, 0)]
    [InlineData("<g opacity='.5'><rect width='2' height='4'/><rect width='4' height='4'/></g>", 50, 50, 50, 50)]
    [InlineData("<g transform='translate(1) scale(2)'><path d='M0 0H1V2H0Z'/></g>", 0, 100, 100, 0)]
    [InlineData("<clipPath id='c'><rect width='2' height='4'/></clipPath><rect clip-path='url(#c)' width='4' height='4'/>", 100, 100, 0, 0)]
    [InlineData("<path d='M0 2a2 2 0 0 1 4 0a2 2 0 014 0v2h-8z' fill-opacity='.25'/>", 25, 25, 25, 25)] // flags without gaps
    public void Shapes_cover_their_pixels(string shape, params int[] cover)
    {
        // Clip paths stand among the definitions.
        int end = shape.IndexOf("</clipPath>", StringComparison.Ordinal);
        // The 11 is the length of the closing tag, so the cut falls right behind it.
        string definitions = end < 0 ? "" : $"<defs>{shape[..(end + 11)]}</defs>";
        Canvas canvas = Draw(definitions + shape[(end < 0 ? 0 : end + 11)..]);
        // Pixels 8 to 11 are the row from y 2 to 3. A path that ends at x 3.5 covers half of the
        // last pixel, so 50. In the group with opacity .5 the shapes are joined first and faded
        // once; fading each would give 75 where they overlap.
        Assert.Equal(cover, canvas.Pixels[8..12].Select(p => (int)MathF.Round(p.W * 100)));
    }

    [Fact]
    public void A_gradient_runs_over_the_box_of_its_shape()
    {
        Canvas canvas = Draw("<defs><linearGradient id='g'><stop offset='0' stop-color='#000'/><stop offset='1' stop-color='#fff'/></linearGradient></defs><rect x='1' width='2' height='4' fill='url(#g)'/>");
        // Colour is taken at the middle of a pixel: (1.5 - 1) / 2 is 0.25 and (2.5 - 1) / 2 is
        // 0.75. The outer pixels lie beside the shape.
        Assert.Equal([0, 0.25f, 0.75f, 0], canvas.Pixels[..4].Select(p => MathF.Round(p.X, 3)));
    }

    [Fact]
    public void A_blur_keeps_the_amount_of_ink()
    {
        var canvas = new Canvas(21, 21);
        // The dot is 10 pixels from each edge, five times the blur's 2, so hardly any ink can run
        // off the picture.
        canvas.Pixels[10 * 21 + 10] = Vector4.One;
        canvas.Blur(2);
        Assert.Equal(1, canvas.Pixels.Sum(p => p.W), 0.001f);
        Assert.Equal(0.0398f, canvas.Pixels[10 * 21 + 10].W, 0.001f); // 1 / (2 pi 2 2)
    }

    [Theory]
    [InlineData("<text>A</text>", "<text> is no shape that can be drawn.")]
    [InlineData("<path d='M0 0L1'/>", "A path lacks a number at 6.")]
    [InlineData("<rect width='1' height='1' fill='red'/>", "\"red\" is no colour like #rrggbb.")]
    [InlineData("<rect width='1' height='1' fill='url(#no)'/>", "url(#no) leads nowhere.")]
    public void What_cannot_be_drawn_is_an_error_at_its_line(string shape, string fault)
    {
        ContentException e = Assert.Throws<ContentException>(() => Draw("\n" + shape));
        Assert.Equal((2, fault), (e.Line, e.Message));
    }

    private static Canvas Draw(string inside) =>
        new SvgPicture("a.svg", $"<svg xmlns='http://www.w3.org/2000/svg' width='4' height='4'>{inside}</svg>").Draw(1);
}
