namespace ContentBuilder.Fonts;

/// <summary>The fonts ship as they are. Those in "more" help out where the others lack a character.</summary>
public sealed class FontMaker : IContentMaker
{
    public void Make(ContentOutput output)
    {
        const string fonts = "fonts/", more = "fonts/more/";
        string[] all = [.. output.Sources("fonts", "*.ttf")];
        // The smallest is asked first: it was made for the few letters that it has.
        string[] helpers = [.. all.Where(static f => f.StartsWith(more, StringComparison.Ordinal))
            .OrderBy(f => output.ReadBytes(f).Length).Select(static f => f[fonts.Length..])];
        foreach (string font in all)
        {
            output.BuiltIn(font, output.ReadBytes(font), font.StartsWith(more, StringComparison.Ordinal) ? null : new { fallbacks = helpers });
        }
    }
}
