/*
 * Turns a recipe, a line of words, into a finished picture. Draw picks the method by the first
 * word; that method fetches an icon, letters or a frame as an outline, places it in pixels and
 * fills it on a canvas, back to front. Sizes are in units until they are multiplied by Scale.
 * AtlasMaker calls Draw from several threads at once, so what is shared is either read only, lazy
 * or a concurrent dictionary.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using ContentBuilder.Vectors;

namespace ContentBuilder.Atlases;

/// <summary>
/// Draws the recipes of "atlases/sprites". A recipe is a kind of picture, what it shows, and its colour:
/// "item broadsword steel". The treatment of each kind follows the one look of the interface.
/// </summary>
public sealed class Painter(ContentOutput sources)
{
    /// <summary>Pixels a unit.</summary>
    public const int Scale = 2;

    private const float Fine = SvgPicture.Fine;
    /// <summary>
    /// Above this size the outline stops growing: an item of 42 gets 0.062 * 42 = 2.6 units, a
    /// stamp of 84 only 0.062 * 48 = 3.0.
    /// </summary>
    private const int LargestInked = 48; // units
    private static readonly Colour s_ink = Colour.Hex("10142E");
    /// <summary>
    /// Signs that recipes spell as words. Anything not listed, such as a digit, is drawn as it
    /// stands.
    /// </summary>
    private static readonly Dictionary<string, string> s_signs =
        new() { ["COMMA"] = ",", ["DOT"] = ".", ["MINUS"] = "-", ["PLUS"] = "+", ["SLASH"] = "/", ["PERCENT"] = "%" };
    /// <summary>
    /// Outlines by first folder and name, scaled to a box of one unit, so that one entry serves
    /// every size. Two threads may read the same icon at once, but only one result is kept.
    /// </summary>
    private readonly ConcurrentDictionary<string, Outline> _icons = new();
    private readonly Portraits _portraits = new(sources);
    /// <summary>
    /// The fonts are read when the first text is drawn. Lazy lets one thread do it while the others
    /// wait.
    /// </summary>
    private readonly Lazy<TypeFace> _heavy = new(() =>
        new TypeFace(sources.ReadBytes("fonts/ZenMaruGothic_900Black.ttf"), new TypeFace(sources.ReadBytes("fonts/more/NotoSansTC_500Medium.ttf"))));
    private readonly Dictionary<string, Colour> _colours = JsonSerializer.Deserialize<Dictionary<string, string>>(sources.ReadText("atlases/colours.json"))!
        .ToDictionary(static c => c.Key, static c => Colour.Hex(c.Value));
    /// <summary>
    /// The document is not disposed, because its elements stay in use as long as the painter.
    /// </summary>
    private readonly JsonElement _frames = JsonDocument.Parse(sources.ReadText("frames/frames.json")).RootElement;

    public IEnumerable<string> FrameNames => _frames.EnumerateObject().Select(static f => f.Name);

    /// <exception cref="FormatException">The recipe asks for something that is not there.</exception>
    public Art Draw(string recipe)
    {
        string[] words = recipe.Split(' ');
        // Missing words become empty, so that a lookup fails with a FormatException, which
        // AtlasMaker reports with file and line.
        string what = words.ElementAtOrDefault(1) ?? "", colour = words.ElementAtOrDefault(2) ?? "";
        // Two numbers after a colour are the icon's size and its box. The difference leaves room
        // for the ink: 42 in 48 leaves 3 units a side for 2.6 of ink. In "word" the colour comes
        // before the text, since the text may hold spaces.
        return words[0] switch
        {
            "frame" => Frame(what, colour),
            "item" => new Art(Item(what, ColourOf(colour), 42, 48)),
            "stamp" => new Art(Item(what, ColourOf(colour), 84, 96)),
            "sign" => new Art(Item(what, ColourOf(colour), 28, 32)),
            "glyph" => new Art(Glyph(what, colour == "" ? Colour.White : ColourOf(colour), 28)),
            "buff" => new Art(Buff(what, ColourOf(colour), words.ElementAtOrDefault(3) == "bad")),
            "key" => new Art(Key(what, ColourOf(colour))),
            "cap" => new Art(Cap(what)),
            "tag" => new Art(Tag(what, ColourOf(colour))),
            "face" => new Art(_portraits.Face(what == "woman", int.Parse(colour))),
            "beast" => new Art(Portraits.Beast(int.Parse(what))),
            "hair" => new Art(_portraits.Hair(what == "woman", int.Parse(colour))),
            "none" => new Art(new Canvas(2, 2)),
            "digit" => new Art(Word(s_signs.GetValueOrDefault(what, what), ColourOf(colour), 40)),
            "word" => new Art(Word(string.Join(' ', words[2..]), ColourOf(what), 24)),
            _ => throw new FormatException($"\"{words[0]}\" is no kind of picture."),
        };
    }

    /// <exception cref="FormatException">There is none of that name.</exception>
    public Colour ColourOf(string name) =>
        _colours.TryGetValue(name, out Colour c) ? c : throw new FormatException($"There is no colour \"{name}\" in atlases/colours.json.");

    private Art Frame(string name, string colour)
    {
        if (!_frames.TryGetProperty(name, out JsonElement frame))
        {
            throw new FormatException($"There is no frame \"{name}\" in frames/frames.json.");
        }
        // The picture must bear the same name as the entry in frames.json.
        Canvas picture = new SvgPicture($"frames/{name}.svg", sources.ReadText($"frames/{name}.svg")).Draw(Scale);
        if (colour != "")
        {
            picture.Multiply(ColourOf(colour));
        }
        return new Art(picture, Sides("border"), Sides("reach"));

        // Null when the entry does not give these sides.
        int[]? Sides(string which) => frame.TryGetProperty(which, out JsonElement sides) ? [.. sides.EnumerateArray().Select(static s => s.GetInt32())] : null;
    }

    /// <summary>Filled from half white to its material's colour, with an ink outline that also fills its gaps.</summary>
    private Canvas Item(string icon, Colour colour, int size, int box)
    {
        Canvas canvas = Square(box);
        Outline shape = Icon(icon, size, box, "items");
        // Ink goes first and the fill covers its inner half, so the stroke in Ink is twice as wide
        // as the line that shows.
        Ink(canvas, shape, 0.062f * Math.Min(size, LargestInked)); // large pictures would get a thick line
        canvas.Fill(shape, Shine(colour, shape));
        return canvas;
    }

    /// <param name="width">How far the ink reaches beyond the shape, in units.</param>
    private static void Ink(Canvas canvas, Outline shape, float width) =>
        canvas.Fill(Stroker.Stroke(shape, 2 * width * Scale, LineJoin.Round, LineCap.Round, Fine), new Brush(s_ink));

    private static Brush Shine(Colour colour, Outline shape) => Brush.Down(Colour.Mix(Colour.White, colour, 0.5f), colour, shape);

    private Canvas Glyph(string icon, Colour colour, int size)
    {
        Canvas canvas = Square(size);
        canvas.Fill(Icon(icon, size, size), new Brush(colour));
        return canvas;
    }

    /// <summary>A small ink plate, red for what harms.</summary>
    private Canvas Buff(string icon, Colour colour, bool bad)
    {
        Canvas canvas = Square(32);
        Plate(canvas, 32, 32, 10, Colour.Hex(bad ? "8C3A52" : "343F7D"));
        // An icon of 22 in a box of 32 stays 5 units clear of the plate's edge.
        Outline shape = Icon(icon, 22, 32, "items");
        canvas.Fill(shape, Shine(colour, shape));
        return canvas;
    }

    private Canvas Key(string what, Colour colour)
    {
        // The factor is 2 * 34 / 40 = 1.7, which brings a drawing of 40 units to 34.
        Canvas canvas = new SvgPicture("frames/key_round.svg", sources.ReadText("frames/key_round.svg")).Draw(Scale * 34 / 40f);
        // The tint comes before the label, so the letters keep their own colour.
        canvas.Multiply(colour);
        // The height given is less than the key's 34, which puts the label's middle at 15.7 units,
        // above the centre.
        Label(canvas, what, 34, 31.4f, 17, 20);
        return canvas;
    }

    private Canvas Cap(string what)
    {
        // One letter or an icon gets a cap of 34 units. Two letters get their width and 20 more,
        // longer text 30 more. The length is tested first, so an empty text never reaches what[0].
        int width = what.Length <= 1 || what[0] == ':' ? 34 : (int)MathF.Ceiling(TextWidth(what, 16)) + (what.Length == 2 ? 20 : 30);
        var canvas = new Canvas(width * Scale, 32 * Scale);
        Plate(canvas, width, 32, 10, Colour.Hex("FFF1D6"));
        Label(canvas, what, width, 33, 16, 20);
        return canvas;
    }

    private Canvas Tag(string text, Colour colour)
    {
        // Leaves 6 units on each side of the text and is never narrower than 24: a text of 20
        // gives 32.
        int width = Math.Max(24, 12 + (int)MathF.Ceiling(TextWidth(text, 15)));
        var canvas = new Canvas(width * Scale, 24 * Scale);
        Plate(canvas, width, 24, 9, colour);
        Label(canvas, text, width, 24, 15, 18);
        return canvas;
    }

    private float TextWidth(string text, float size)
    {
        // Written without Scale, so the width comes back in units.
        _heavy.Value.Write(text, size, Fine, out float width);
        return width;
    }

    /// <summary>Ink letters, or with a colon in front an icon, in the middle of a key.</summary>
    private void Label(Canvas canvas, string what, float width, float height, float textSize, int iconSize)
    {
        Outline shape;
        if (what.StartsWith(':'))
        {
            // An icon of 20 in a key 34 wide starts (34 - 20) / 2 * 2 = 14 pixels from the left.
            shape = Icon(what[1..], iconSize, iconSize).Moved(Matrix3x2.CreateTranslation((width - iconSize) / 2 * Scale, (height - iconSize) / 2 * Scale));
        }
        else
        {
            // Written in pixels, so the advance is in pixels too and is not scaled again below.
            shape = _heavy.Value.Write(what, textSize * Scale, Fine, out float advance);
            // Centred by the height of capitals, so that all keys have one baseline.
            shape = shape.Moved(Matrix3x2.CreateTranslation((width * Scale - advance) / 2, (height / 2 + textSize * 0.36f) * Scale));
        }
        canvas.Fill(shape, new Brush(Colour.Hex("1B2148")));
    }

    /// <summary>Letters over the world. All digits get the same height, so that they stand on one line.</summary>
    private Canvas Word(string text, Colour colour, float size)
    {
        const float ink = 2.5f;
        Outline shape = _heavy.Value.Write(text, size * Scale, Fine, out float advance);
        // The ink needs its width on both sides. The height depends on the size alone: 40 gives
        // (40 + 5) * 2 = 90 pixels whatever the text.
        var canvas = new Canvas((int)MathF.Ceiling(advance + 2 * ink * Scale), (int)MathF.Ceiling((size + 2 * ink) * Scale));
        // The baseline lies 0.82 of the size below the upper ink margin.
        shape = shape.Moved(Matrix3x2.CreateTranslation(ink * Scale, (ink + size * 0.82f) * Scale));
        Ink(canvas, shape, ink);
        // The gradient runs between fixed heights, not the bounds of the letters as in Shine, so a
        // low sign such as a comma is shaded like the digits beside it.
        canvas.Fill(shape, new Brush([(0, Colour.Mix(Colour.White, colour, 0.12f)), (1, colour)],
            new Vector2(0, (ink + size * 0.1f) * Scale), new Vector2(0, (ink + size * 0.82f) * Scale), Matrix3x2.Identity));
        return canvas;
    }

    /// <summary>The leaf shape that all frames have: two large and two small corners.</summary>
    private static void Plate(Canvas canvas, float width, float height, float large, Colour fill)
    {
        // The line is centred on the leaf's edge, so the leaf is drawn half a line inside the
        // canvas and nothing is cut off.
        const float line = 2, half = line / 2;
        float small = large * 0.4f, right = width - half, bottom = height - half;
        // Runs clockwise from the top left. The large corners are top left and bottom right, the
        // small ones top right and bottom left. The invariant culture keeps a decimal comma out of
        // the path.
        Outline leaf = PathReader.Read(string.Create(CultureInfo.InvariantCulture,
            $"M{half + large} {half}H{right - small}A{small} {small} 0 0 1 {right} {half + small}V{bottom - large}A{large} {large} 0 0 1 {right - large} {bottom}H{half + small}A{small} {small} 0 0 1 {half} {bottom - small}V{half + large}A{large} {large} 0 0 1 {half + large} {half}Z"),
            Fine).Moved(Matrix3x2.CreateScale(Scale));
        canvas.Fill(leaf, new Brush(fill));
        canvas.Fill(Stroker.Stroke(leaf, line * Scale, LineJoin.Miter, LineCap.Butt, Fine), new Brush(s_ink));
    }

    private static Canvas Square(int size) => new(size * Scale, size * Scale);

    /// <summary>An icon in pixels, in the middle of a box.</summary>
    private Outline Icon(string name, int size, int box, string folder = "interface")
    {
        // The first folder is part of the key, because the same name can mean another icon in the
        // other folder.
        Outline icon = _icons.GetOrAdd($"{folder}/{name}", _ => ReadIcon(name, folder));
        // Half of the space left over, in pixels: 42 in 48 gives 6.
        float edge = (box - size) / 2f * Scale;
        // Scaling has to come first, or the margin would be scaled as well.
        return icon.Moved(Matrix3x2.CreateScale(size * Scale) * Matrix3x2.CreateTranslation(edge, edge));
    }

    /// <param name="first">Where to look first: some names stand in both folders.</param>
    private Outline ReadIcon(string name, string first)
    {
        // The preferred folder is tried first, then both in turn; looking twice in one changes
        // nothing.
        foreach (string folder in (string[])[first, "interface", "items"])
        {
            string file = $"icons/{folder}/{name}.svg";
            if (sources.Sources($"icons/{folder}", name + ".svg").Any())
            {
                string svg = sources.ReadText(file);
                // Takes the first path only. The space before the d keeps attributes that merely
                // end in d, such as id, from matching.
                int start = svg.IndexOf(" d=\"", StringComparison.Ordinal) + 4;
                float box = folder == "items" ? 512 : 24;
                // Icons of items are drawn in a box of 512, the others in 24. The tolerance
                // follows the box, so both are equally fine once scaled to one unit.
                return PathReader.Read(svg[start..svg.IndexOf('"', start)], box / 5000).Moved(Matrix3x2.CreateScale(1 / box));
            }
        }
        throw new FormatException($"There is no icon \"{name}\" in icons/interface or icons/items.");
    }
}
