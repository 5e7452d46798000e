namespace ContentBuilder.Pictures;

/// <summary>The banners of the gachas that are drawn from boxes: for the list, for the page, and for the main menu. The client writes their names on them.</summary>
public sealed class BoxBannerMaker : IContentMaker
{
    private const int LightFromRight = 110;

    private static readonly (string Place, int Width)[] s_places = [("List", 640), ("Top", 1120), ("Banner", 2500)];

    private static readonly (string Box, PrizeLandscape Look)[] s_boxes = [
        ("lantern", new("2B2A6B", "9A6BB0", "3A2F73", "FFD86B", "locked-chest", "old-lantern", "crown")),
        ("harbour", new("2F7FC4", "BFE9F2", "2C6E9E", "FFF3D6", "open-treasure-chest", "salmon", "diamond-ring"))];

    public void Make(ContentOutput output)
    {
        foreach ((string box, PrizeLandscape look) in s_boxes)
        {
            foreach ((string place, int width) in s_places)
            {
                PrizeLandscape shown = place == "List" ? look with { Things = look.Things[..1] } : look; // a short banner has no room for more beside its name
                output.BuiltIn($"gacha/{box}{place}.png", shown.Draw(output, $"{box} {place}", width, width - LightFromRight));
            }
        }
    }
}
