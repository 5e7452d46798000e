using Engine;
using EngineTests.Assets;
using Xunit;

namespace WidgetTests;

public sealed class FontFileTests
{
    /// <summary>The library that draws glyphs looks wherever the file says, and nothing can catch what follows.</summary>
    [Fact]
    public void A_font_from_outside_is_not_read()
    {
        byte[] font = [0, 1, 0, 0, 0, 7, .. new byte[6]];
        foreach (string table in (string[])["cmap", "glyf", "head", "hhea", "hmtx", "loca", "maxp"])
        {
            font = [.. font, .. table.Select(static letter => (byte)letter), .. new byte[4], 0x70, 0, 0, 0, .. new byte[4]];
        }
        AssetPackage package = AssetPackage.OpenNow(new PackageBytes().Add("trap.ttf", font).ToBytes())!;
        Assert.Null(package.Load<Widgets.Font>("trap.ttf"));
    }
}
