using System.Globalization;
using ContentBuilder.Atlases;

namespace ContentBuilder.Pictures;

/// <summary>The picture of each garment that the servers hand out, for players who want to see more than its icon.</summary>
public sealed class ThumbnailMaker : IContentMaker
{
    private const string Table = "atlases/thumbnails.csv";

    public void Make(ContentOutput output)
    {
        var painter = new Painter(output);
        foreach ((int line, string[] fields) in CsvSource.Rows(output.ReadText(Table)))
        {
            try
            {
                output.Raw($"TH{int.Parse(fields[0], CultureInfo.InvariantCulture):000000}", painter.Draw(fields[1]).Picture.ToPng());
            }
            catch (FormatException e)
            {
                throw new ContentException(Table, line, e.Message);
            }
        }
    }
}
