namespace ContentBuilder.Pictures;

/// <summary>The banners of the gachas that give items. The client writes the name beside it.</summary>
public sealed class GachaBannerMaker : IContentMaker
{
    private const int Width = 457, Light = 285; // 640 x 280 pixels
    private const float Pixels = 1.4f;

    private static readonly (string Name, PrizeLandscape Look)[] s_banners = [
        ("dawn", new("7F8FD9", "FFD9A0", "7A6BB5", "FFF6DC", "robe", "queen-crown")),
        ("dusk", new("2B2A6B", "B067B8", "3A2F73", "FFE08A", "cowled", "old-lantern")),
        ("treasury", new("1F6F78", "9BD8C4", "1B5A66", "FFF0B8", "locked-chest", "relic-blade")),
        ("lottery", new("9A6BB0", "FFC9A0", "8A4A7C", "FFFDF2", "open-treasure-chest", "salmon"))];

    public void Make(ContentOutput output)
    {
        foreach ((string name, PrizeLandscape look) in s_banners)
        {
            output.BuiltIn($"draws/{name}.png", look.Draw(output, name, Width, Light, Pixels).ToPng());
        }
    }
}
