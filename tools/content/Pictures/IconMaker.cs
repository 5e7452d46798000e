using ContentBuilder.Vectors;

namespace ContentBuilder.Pictures;

/// <summary>The window's icon, for title bars and task lists: the sign of the game.</summary>
public sealed class IconMaker : IContentMaker
{
    private const float Pixels = 128;

    public void Make(ContentOutput output)
    {
        const string sign = "frames/emblem.svg";
        var picture = new SvgPicture(sign, output.ReadText(sign));
        Canvas icon = picture.Draw(Pixels / picture.Size.X);
        output.BuiltIn("icon.png", icon.ToPng());
    }
}
