namespace ContentBuilder.Fonts;

/// <summary>The fonts ship as they are.</summary>
public sealed class FontMaker : IContentMaker
{
    public void Make(ContentOutput output)
    {
        foreach (string font in output.Sources("fonts", "*.ttf"))
        {
            output.BuiltIn(font, output.ReadBytes(font));
        }
    }
}
