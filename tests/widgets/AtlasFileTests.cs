/*
 * Reads an atlas list from JSON bytes with AtlasFile.Read, whose callback hands over a texture for
 * a picture name, then checks the sprites found in it and that broken lists give null.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class AtlasFileTests
{
    [Fact]
    public void Reads_sprites_and_refuses_a_broken_list()
    {
        Atlas atlas = AtlasFile.Read("ui", """
            { "picture": "ui.png", "morePages": ["ui2.png"], "pixelsPerUnit": 2,
              "sprites": { "shadow": { "at": [4, 8, 288, 280], "border": [1, 2, 3, 4], "reach": [36, 68, 88, 60] }, "dot": { "page": 1, "at": [0, 0, 4, 4] } } }
            """u8.ToArray(), static name => name == "ui.png" ? new Texture(8, 8) : new Texture(4, 4))!;
        AtlasSprite shadow = atlas.Find("shadow")!;
        Assert.Equal((4, 8, 288, 280), (shadow.X, shadow.Y, shadow.Width, shadow.Height));
        // Both lists of four come out in reverse: border [1, 2, 3, 4] becomes (4, 3, 2, 1).
        Assert.Equal((new Vector4(4, 3, 2, 1), new Vector4(60, 88, 68, 36)), (shadow.Border, shadow.Reach));
        Assert.Equal((0.5f, true), (atlas.PixelSize, atlas.Texture!.IsPremultiplied));
        // shadow names no page and so takes the first picture, 8 wide; page 1 is the first of
        // morePages, 4 wide.
        Assert.Equal((8, 4), (atlas.TextureOf(shadow)!.Width, atlas.TextureOf(atlas.Find("dot"))!.Width));
        foreach (string broken in new[] { "", "{}", """{"picture":"a","sprites":{"x":{"at":[1,2]}}}""", """{"picture":"a","sprites":{"x":{"at":["a",2,3,4]}}}""" })
        {
            Assert.Null(AtlasFile.Read("broken", System.Text.Encoding.UTF8.GetBytes(broken), static _ => null));
        }
    }
}
