namespace ContentBuilder.Fonts;

/// <summary>The fonts ship as they are. Those in "more" help out where the others lack a character.</summary>
public sealed class FontMaker : IContentMaker
{
    public void Make(ContentOutput output)
    {
        const string fonts = "fonts/", more = "fonts/more/";
        string[] all = [.. output.Sources("fonts", "*.ttf")];
        string[] helpers = [.. all.Where(static f => f.StartsWith(more, StringComparison.Ordinal)).Select(static f => f[fonts.Length..])];
        foreach (string font in all)
        {
            output.BuiltIn(font, output.ReadBytes(font), font.StartsWith(more, StringComparison.Ordinal) ? null : new { fallbacks = helpers });
        }
    }
}
