/*
 * Plays a Flipbook over a small atlas and checks which picture its sprite shows after each of four
 * frames, with and without looping. The frames are run by hand with fixed times, so the picture to
 * expect can be worked out.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class FlipbookTests : IDisposable
{
    public void Dispose() => Scene.Clear();

    [Theory]
    [InlineData(true, "fire_1 fire_2 fire_3 fire_1", true)]
    [InlineData(false, "fire_1 fire_2 fire_3 fire_3", false)]
    public void Plays_the_pictures_of_its_prefix_in_order(bool loop, string shown, bool playsOn)
    {
        Node node = Page.Open().Add("fire");
        Sprite sprite = node.Sprite("");
        sprite.Atlas = new Atlas("fires", null, new[] { "fire_3", "fire_1", "smoke_1", "fire_2" }.Select(static n => new AtlasSprite(n, 0, 0, 1, 1)));
        Flipbook book = node.Add(new Flipbook { Prefix = "fire_", Rate = 10, Loop = loop });
        var seen = new List<string>();
        for (int i = 0; i < 4; i++)
        {
            // The short first frame puts the samples at 0.05, 0.15, 0.25 and 0.35 seconds, the
            // middle of the tenth that a picture lasts, where rounding cannot tip the result. The
            // fourth sample is one past the last of three: fire_1 again with a loop, fire_3
            // without.
            FrameLoop.Run(i == 0 ? 0.05 : 0.1);
            seen.Add(sprite.SpriteName);
        }
        Assert.Equal((shown, playsOn), (string.Join(' ', seen), book.IsPlaying));
        book.Restart();
        Assert.Equal(("fire_1", true), (sprite.SpriteName, book.IsPlaying));
    }
}
