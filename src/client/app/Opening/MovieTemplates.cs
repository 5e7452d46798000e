using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The movie over the whole screen, and the button that skips it.</summary>
internal static class MovieTemplates
{
    /// <summary>Width of the area that takes a press, around the button's middle.</summary>
    private const int SkipReach = 150;

    [ModuleInitializer]
    internal static void Register()
    {
        Template.Add("prefabs/Video/VideoManager", static root =>
        {
            root.Panel(9000).Fill();
            root.Add("Ground").Add(new Box { Colour = Tones.Curtain, Depth = -1 }).Fill();
            Picture picture = root.Add("Picture").Picture(null);
            VideoPlayer player = root.Add<VideoPlayer>();
            root.Add(new MoviePicture { Player = player, Picture = picture });
        });
        Template.Add("prefabs/orvLUMO/MovieSkipButton", static root =>
        {
            root.Panel(9100);
            Button skip = root.IconButton("Skip", "glyph_chevron-right", ButtonKind.Plain, 0, 0, static () => { }, Sizes.SmallButton);
            skip.Node.Get<TouchArea>()!.Least = new(SkipReach, Sizes.TouchLeast); // covers the word beside the sign too
            skip.Node.Text("Word", Texts.SELECT_FILM_SKIP, TextStyle.Strong, Tones.OnInk.Main, Sizes.SmallButton / 2f + Sizes.Hair, 0, Pivot.Left, depth: 7)
                .Outlined();
        });
    }
}
