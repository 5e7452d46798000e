using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The movie over the whole screen, and the button that skips it.</summary>
internal static class MovieTemplates
{
#pragma warning disable CA2255 // windows are known by their path before anyone opens them
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Register()
    {
        Template.Add("prefabs/Video/VideoManager", static root =>
        {
            root.Panel(9000).Fill();
            root.Add("Ground").Add(new Box { Colour = Colour.Black, Depth = -1 }).Fill();
            Picture picture = root.Add("Picture").Picture(null);
            picture.Fill();
            VideoPlayer player = root.Add<VideoPlayer>();
            root.Add(new MoviePicture { Player = player, Picture = picture });
        });
        Template.Add("prefabs/orvLUMO/MovieSkipButton", static root =>
        {
            root.Panel(9100);
            root.IconButton("Skip", "glyph_chevron-right", ButtonKind.Plain, 0, 0, static () => { }, Sizes.SmallButton);
        });
    }
}
