/*
 * Parses an SVG text once and draws it onto a new Canvas at each call of Draw. The walk goes from
 * the root through DrawChildren and DrawElement, which hand down a matrix from units to pixels and
 * the inherited styles. Groups recurse, and other elements go to DrawShape, where Shape has
 * PathReader build the outline, BrushOf finds the paint, and Canvas fills the area and then the
 * stroke from Stroker. The tree and its index by id are only read while drawing.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace ContentBuilder.Vectors;

/// <summary>
/// Draws the part of SVG that our own art needs: paths and plain shapes, linear gradients, strokes with joins and caps, opacity, groups,
/// transforms, clip paths and Gaussian blur. Anything else is an error, so that no picture comes out half drawn.
/// </summary>
public sealed class SvgPicture
{
    /// <summary>
    /// Attributes that an element passes on to its children. Opacity, filter and clip path are not
    /// among them, since they act on the finished element.
    /// </summary>
    private static readonly HashSet<string> s_styles =
        ["fill", "fill-opacity", "fill-rule", "stroke", "stroke-width", "stroke-opacity", "stroke-linejoin", "stroke-linecap", "stroke-miterlimit"];

    private readonly string _file;
    private readonly XElement _root;
    private readonly Dictionary<string, XElement> _byId;

    /// <param name="file">For messages.</param>
    public SvgPicture(string file, string text)
    {
        _file = file;
        try
        {
            // Without SetLineInfo the elements would carry no line numbers for the messages of
            // Expect.
            _root = XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            throw new ContentException(file, e.LineNumber, e.Message);
        }
        // ToDictionary throws if two elements share an id.
        _byId = _root.Descendants().Where(static e => e.Attribute("id") is not null).ToDictionary(static e => e.Attribute("id")!.Value);
        Size = new Vector2(Number(_root, "width", 0), Number(_root, "height", 0));
    }

    public Vector2 Size { get; }

    /// <param name="scale">Pixels a unit.</param>
    public Canvas Draw(float scale)
    {
        // Rounded up so that a broken pixel at the right or bottom edge still has room.
        var canvas = new Canvas((int)MathF.Ceiling(Size.X * scale), (int)MathF.Ceiling(Size.Y * scale));
        Matrix3x2 view = Matrix3x2.CreateScale(scale);
        if (_root.Attribute("viewBox")?.Value.Split(' ').Select(Parse).ToArray() is [float x, float y, float width, float height])
        {
            // Matrices apply from left to right here. With a viewBox of "0 0 24 24", a width of 48
            // and a scale of 2, x = 12 becomes 24 and then 48, the middle of 96 pixels.
            view = Matrix3x2.CreateTranslation(-x, -y) * Matrix3x2.CreateScale(Size.X / width, Size.Y / height) * view;
        }
        // BrushOf looks up these two without a fallback, so they must be set from the start.
        DrawChildren(_root, canvas, view, new() { ["fill"] = "#000", ["stroke"] = "none" });
        return canvas;
    }

    private void DrawChildren(XElement parent, Canvas canvas, Matrix3x2 view, Dictionary<string, string> style)
    {
        foreach (XElement element in parent.Elements())
        {
            DrawElement(element, canvas, view, style);
        }
    }

    private void DrawElement(XElement element, Canvas canvas, Matrix3x2 view, Dictionary<string, string> style)
    {
        // What stands in "defs" is drawn or used only through a link to its id.
        if (element.Name.LocalName is "defs" or "title")
        {
            return;
        }
        // A copy, so that the element's own styles reach its children but not its siblings.
        style = new(style);
        foreach (XAttribute own in element.Attributes().Where(static a => s_styles.Contains(a.Name.LocalName)))
        {
            style[own.Name.LocalName] = own.Value;
        }
        if (element.Attribute("transform")?.Value is { } transform)
        {
            // The element's own transform comes first, then those of its parents.
            view = Transform(element, transform) * view;
        }
        float opacity = Number(element, "opacity", 1);
        XElement? filter = Referenced(element, "filter"), clip = Referenced(element, "clip-path");
        // Only what is drawn as a whole needs a canvas of its own.
        Canvas target = opacity < 1 || filter is not null || clip is not null ? new Canvas(canvas.Width, canvas.Height) : canvas;
        if (element.Name.LocalName == "g")
        {
            DrawChildren(element, target, view, style);
        }
        else
        {
            DrawShape(element, target, view, style);
        }
        if (filter is not null)
        {
            XElement blur = filter.Elements().Single();
            Expect(blur, blur.Name.LocalName == "feGaussianBlur", "only a Gaussian blur is known");
            // The deviation is given in units, so it grows with the view. The blur comes before
            // the clip, whose edge therefore stays sharp.
            target.Blur(Number(blur, "stdDeviation", 0) * Scale(view));
        }
        if (target != canvas)
        {
            // Opacity acts here on the finished layer, so overlapping shapes of a group do not
            // show through each other.
            canvas.Draw(target, opacity: opacity, clip: clip is null ? null : ClipMask(clip, canvas, view));
        }
    }

    private void DrawShape(XElement element, Canvas canvas, Matrix3x2 view, Dictionary<string, string> style)
    {
        // Kept in units as well, because BrushOf measures a gradient's box before the view is
        // applied.
        Outline outline = Shape(element, view);
        Outline pixels = outline.Moved(view);
        if (BrushOf(element, style, "fill", outline, view) is { } fill)
        {
            canvas.Fill(pixels, fill, style.GetValueOrDefault("fill-rule") == "evenodd");
        }
        if (BrushOf(element, style, "stroke", outline, view) is { } stroke)
        {
            LineJoin join = Enum.Parse<LineJoin>(style.GetValueOrDefault("stroke-linejoin", "miter"), ignoreCase: true);
            LineCap cap = Enum.Parse<LineCap>(style.GetValueOrDefault("stroke-linecap", "butt"), ignoreCase: true);
            // The line is already in pixels, so its width must be too. Under an uneven scale it
            // gets one mean width: 2 by 8 gives 4.
            float width = Parse(style.GetValueOrDefault("stroke-width", "1")) * Scale(view);
            canvas.Fill(Stroker.Stroke(pixels, width, join, cap, Fine, Parse(style.GetValueOrDefault("stroke-miterlimit", "4"))), stroke);
        }
    }

    /// <summary>How far lines may be off true curves, in pixels.</summary>
    internal const float Fine = 0.02f;

    /// <summary>
    /// Writes each kind of shape as path text, so that curves are cut up in one place. The points
    /// of a polyline need just an "M" in front, as further pairs are read as lines. If one radius
    /// of a rectangle is missing, the other stands in for it.
    /// </summary>
    private Outline Shape(XElement e, Matrix3x2 view)
    {
        float N(string name) => Number(e, name, 0);
        string? path = e.Name.LocalName switch
        {
            "path" => e.Attribute("d")?.Value,
            "circle" => Ellipse(N("cx"), N("cy"), N("r"), N("r")),
            "ellipse" => Ellipse(N("cx"), N("cy"), N("rx"), N("ry")),
            "rect" => Box(N("x"), N("y"), N("width"), N("height"), Number(e, "rx", N("ry")), Number(e, "ry", N("rx"))),
            "line" => Invariant($"M{N("x1")} {N("y1")}L{N("x2")} {N("y2")}"),
            "polyline" => "M" + e.Attribute("points")?.Value,
            "polygon" => "M" + e.Attribute("points")?.Value + "Z",
            _ => null,
        };
        Expect(e, path is not null, $"<{e.Name.LocalName}> is no shape that can be drawn");
        try
        {
            // The tolerance is in pixels but the path in units: at a scale of 4 it becomes 0.005.
            return PathReader.Read(path!, Fine / Scale(view));
        }
        catch (FormatException x)
        {
            throw new ContentException(_file, Line(e), x.Message);
        }
    }

    /// <summary>
    /// Two half arcs, because an arc whose end equals its start draws nothing.
    /// </summary>
    private static string Ellipse(float x, float y, float rx, float ry) =>
        Invariant($"M{x - rx} {y}A{rx} {ry} 0 0 1 {x + rx} {y}A{rx} {ry} 0 0 1 {x - rx} {y}Z");

    /// <summary>
    /// Runs clockwise from the end of the top left corner. With radii of 0 the corner arcs shrink
    /// to repeated points, which Outline.Add drops.
    /// </summary>
    private static string Box(float x, float y, float w, float h, float rx, float ry) => Invariant(
        $"M{x + rx} {y}H{x + w - rx}A{rx} {ry} 0 0 1 {x + w} {y + ry}V{y + h - ry}A{rx} {ry} 0 0 1 {x + w - rx} {y + h}H{x + rx}A{rx} {ry} 0 0 1 {x} {y + h - ry}V{y + ry}A{rx} {ry} 0 0 1 {x + rx} {y}Z");

    /// <summary>
    /// Null means that nothing is to be painted. The opacity of the style goes into the colour, or
    /// into each stop of a gradient, where it is multiplied by the stop's own.
    /// </summary>
    private Brush? BrushOf(XElement element, Dictionary<string, string> style, string which, Outline outline, Matrix3x2 view)
    {
        string text = style[which];
        float opacity = Parse(style.GetValueOrDefault(which + "-opacity", "1"));
        if (text == "none")
        {
            return null;
        }
        if (!text.StartsWith("url(", StringComparison.Ordinal))
        {
            return new Brush(Read(element, text, opacity));
        }
        XElement gradient = ById(element, text);
        Expect(gradient, gradient.Name.LocalName == "linearGradient", "only linear gradients are known");
        (float, Colour)[] stops = [.. gradient.Elements().Select(stop =>
            (Number(stop, "offset", 0), Read(stop, stop.Attribute("stop-color")?.Value ?? "#000", opacity * Number(stop, "stop-opacity", 1))))];
        Vector2 from = new(Number(gradient, "x1", 0), Number(gradient, "y1", 0)), to = new(Number(gradient, "x2", 1), Number(gradient, "y2", 0));
        if (gradient.Attribute("gradientUnits")?.Value != "userSpaceOnUse")
        {
            (Vector2 min, Vector2 max) = outline.Bounds;
            Vector2 size = max - min;
            if (size.X == 0 || size.Y == 0)
            {
                return null; // the standard: a gradient of a box without area paints nothing
            }
            // Unless told otherwise, a gradient counts in shares of the shape's box. For a box
            // from (10, 20) to (30, 60) the point (0.5, 0) becomes (20, 20) before the view
            // applies.
            view = Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(min) * view;
        }
        return new Brush(stops, from, to, view);
    }

    /// <summary>
    /// Joins the shapes into one outline, filled by the non-zero rule in the view of the element
    /// being clipped. A clip path without shapes gives an empty mask, which hides the element.
    /// </summary>
    private Mask ClipMask(XElement clip, Canvas canvas, Matrix3x2 view)
    {
        var all = new Outline();
        foreach (XElement shape in clip.Elements())
        {
            all.Add(Shape(shape, view).Moved(view));
        }
        return Mask.Fill(all, false, canvas.Width, canvas.Height);
    }

    private XElement? Referenced(XElement e, string attribute) => e.Attribute(attribute)?.Value is { } link ? ById(e, link) : null;

    /// <summary>
    /// Strips "url(#a)" down to "a"; an unknown id is reported at the element that holds the link.
    /// </summary>
    private XElement ById(XElement at, string link)
    {
        _byId.TryGetValue(link.Replace("url(#", "", StringComparison.Ordinal).TrimEnd(')'), out XElement? found);
        Expect(at, found is not null, $"{link} leads nowhere");
        return found!;
    }

    /// <summary>
    /// The transform written last acts first: "translate(10,0) scale(2)" takes x = 1 to 2 and then
    /// to 12. That is why each step is multiplied in from the left.
    /// </summary>
    private Matrix3x2 Transform(XElement at, string text)
    {
        Matrix3x2 all = Matrix3x2.Identity;
        foreach (string one in text.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] parts = one.Split('(');
            float[] v = [.. parts[^1].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Parse)];
            // Names are trimmed of commas because one may follow the bracket before. A "translate"
            // with one number leaves y at 0, and a wrong count of numbers falls through to null.
            Matrix3x2? step = (parts[0].Trim(' ', ','), v) switch
            {
                ("translate", [float x, .. float[] y]) => Matrix3x2.CreateTranslation(x, y.FirstOrDefault()),
                ("scale", [float s]) => Matrix3x2.CreateScale(s),
                ("scale", [float x, float y]) => Matrix3x2.CreateScale(x, y),
                ("rotate", [float angle]) => Matrix3x2.CreateRotation(angle * MathF.PI / 180),
                ("rotate", [float angle, float x, float y]) => Matrix3x2.CreateRotation(angle * MathF.PI / 180, new Vector2(x, y)),
                ("matrix", [float a, float b, float c, float d, float e, float f]) => new Matrix3x2(a, b, c, d, e, f),
                _ => null,
            };
            Expect(at, step is not null, $"\"{one})\" is no known transform");
            all = step!.Value * all;
        }
        return all;
    }

    private Colour Read(XElement at, string text, float opacity)
    {
        string hex = text.TrimStart('#');
        // Short colours double each digit: "fa0" becomes "ffaa00".
        hex = hex.Length == 3 ? string.Concat(hex.Select(static c => $"{c}{c}")) : hex;
        Expect(at, hex.Length == 6 && hex.All(char.IsAsciiHexDigit), $"\"{text}\" is no colour like #rrggbb");
        return Colour.Hex(hex).WithAlpha(opacity);
    }

    private void Expect(XElement at, bool holds, string fault)
    {
        if (!holds)
        {
            throw new ContentException(_file, Line(at), fault + ".");
        }
    }

    private static int Line(XElement e) => ((IXmlLineInfo)e).LineNumber;
    /// <summary>
    /// The determinant is the factor for areas, so its root is the one for lengths. It is negative
    /// for a mirrored view, hence Abs.
    /// </summary>
    private static float Scale(Matrix3x2 view) => MathF.Sqrt(MathF.Abs(view.GetDeterminant()));
    private static float Number(XElement e, string name, float otherwise) => e.Attribute(name)?.Value is { } text ? Parse(text) : otherwise;
    /// <summary>
    /// The invariant culture keeps the point as decimal sign on machines whose language uses a
    /// comma.
    /// </summary>
    private static float Parse(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
