using ContentBuilder.Atlases;
using ContentBuilder.Vectors;

namespace ContentBuilder.Pictures;

/// <summary>Frames and stamps for the photo mode. A frame is eight pictures: corners that keep their size, and sides that are stretched between them.</summary>
public sealed class PhotoMaker : IContentMaker
{
    private const string Frames = "atlases/photo-frames.csv", Stamps = "atlases/photo-stamps.csv";
    private const int Corner = 80, Band = 26, Line = 4, SideLength = 8;
    private const float Fine = 0.2f;

    /// <summary>The gold line that all frames of the game have.</summary>
    private static readonly Colour s_line = Colour.Hex("FFD27A");

    public void Make(ContentOutput output)
    {
        var painter = new Painter(output);
        Read(output, Stamps, fields => output.Raw($"PS{fields[0]}", painter.Draw(fields[1]).Picture.ToPng()));
        Read(output, Frames, fields =>
        {
            Colour colour = painter.ColourOf(fields[1]);
            Canvas icon = painter.Draw($"sign {fields[2]}").Picture;
            foreach (char end in "tb")
            {
                Save($"{end}", Side(colour, across: true, isFar: end == 'b'));
                foreach (char side in "lr")
                {
                    Save($"{end}{side}", CornerOf(colour, icon, isRight: side == 'r', isBottom: end == 'b'));
                }
            }
            Save("l", Side(colour, across: false, isFar: false));
            Save("r", Side(colour, across: false, isFar: true));

            void Save(string place, Canvas picture) => output.Raw($"PF{fields[0]}{place}", picture.ToPng());
        });
    }

    private static void Read(ContentOutput output, string table, Action<string[]> make)
    {
        foreach ((int line, string[] fields) in CsvSource.Rows(output.ReadText(table)))
        {
            try
            {
                make(fields);
            }
            catch (FormatException e)
            {
                throw new ContentException(table, line, e.Message);
            }
        }
    }

    private static Canvas Side(Colour colour, bool across, bool isFar)
    {
        Canvas picture = across ? new(SideLength, Band) : new(Band, SideLength);
        Fill(picture, 0, 0, picture.Width, picture.Height, colour);
        int inner = isFar ? 0 : Band - Line;
        Fill(picture, across ? 0 : inner, across ? inner : 0, across ? SideLength : Line, across ? Line : SideLength, s_line);
        return picture;
    }

    private static Canvas CornerOf(Colour colour, Canvas icon, bool isRight, bool isBottom)
    {
        var picture = new Canvas(Corner, Corner);
        int x = isRight ? Corner - Band : 0, y = isBottom ? Corner - Band : 0;
        Fill(picture, 0, isBottom ? y : Band - Line, Corner, Line, s_line);
        Fill(picture, isRight ? x : Band - Line, 0, Line, Corner, s_line);
        Fill(picture, 0, isBottom ? y + Line : 0, Corner, Band - Line, colour);
        Fill(picture, isRight ? x + Line : 0, 0, Band - Line, Corner, colour);
        picture.Draw(icon, isRight ? Corner - icon.Width - Line : Line, isBottom ? Corner - icon.Height - Line : Line);
        return picture;
    }

    private static void Fill(Canvas picture, int x, int y, int width, int height, Colour colour) =>
        picture.Fill(PathReader.Read($"M{x} {y}H{x + width}V{y + height}H{x}Z", Fine), new Brush(colour));
}
