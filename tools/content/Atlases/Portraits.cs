/*
 * Draws small pictures of people and beasts with a software rasteriser of its own. Face, Hair and
 * Person settle hair, dyes, clothes and angle and hand them to Draw, while Beast sets up its own
 * scene and needs no sources. Both paths fill a View, whose depth buffer sorts the facets, and end
 * with Small, which averages the fine samples into pixels. Eyes and mouth are flat cards blended
 * over what is there, so they must come after the figure.
 */
using ContentBuilder.Models.Creatures;
using ContentBuilder.Models.People;
using ContentBuilder.Vectors;

namespace ContentBuilder.Atlases;

/// <summary>Pictures of the game's own people, for choosing a face or a hair style, and of its beasts.</summary>
public sealed class Portraits(ContentOutput sources)
{
    /// <summary>
    /// Painter.Scale turns units into pixels; with 3 samples a side, each pixel is the mean of 9.
    /// </summary>
    private const int Size = 64, Fine = 3; // units; samples along each side of a pixel
    private const int BeastSize = 96; // units

    /// <summary>Where a person's head is, and how far the picture reaches around it, in metres.</summary>
    private const float HeadMiddle = 0.772f, HeadReach = 0.215f;

    /// <summary>
    /// Hair shows this face, skin tone included, under each style, so that only the hair tells a
    /// woman's or a man's pictures apart.
    /// </summary>
    private const int PlainFace = 6;
    /// <summary>
    /// Radians about the upright axis, roughly -7 and 36 degrees.
    /// </summary>
    private const double Ahead = -0.12, FromTheSide = 0.62;

    // What the client's lists of choices lead to, by the number in the sprite's name.
    private static readonly int[] s_hairOfChoice = [12, 13, 14, 0, 1, 2, 4, 5, 6, 7, 8, 9, 15, 16, 17, 18, 19, 20, 21, 22];

    private static readonly Outfit s_scarf = new() { Scarf = true };

    /// <summary>
    /// Indexed by face number; drawn at the first use, then shared by the portraits of this
    /// instance.
    /// </summary>
    private readonly Lazy<Canvas[]> _eyes = new(() => [.. Enumerable.Range(0, Wardrobe.Faces).Select(f => FigurePictures.DrawEyes(sources, f))]);
    private readonly Lazy<Canvas> _mouth = new(() => FigurePictures.DrawMouth(sources));

    public Canvas Face(bool woman, int number) => Draw(new(woman ? HairCut.Bob : HairCut.Short), number, Plain(woman), s_scarf, Ahead);

    public Canvas Hair(bool woman, int number) => Draw(HairMaker.StyleOf(woman, s_hairOfChoice[number]), PlainFace, Plain(woman), s_scarf, FromTheSide);

    /// <summary>Somebody as the game's lists tell their looks.</summary>
    public Canvas Person(bool woman, int face, int hair, int hairColour, int clothes) => Draw(HairMaker.StyleOf(woman, hair), face,
        Wardrobe.Clothes[clothes].Dyes with { Hair = Wardrobe.HairColours[hairColour] }, Wardrobe.Clothes[clothes].Cut, Ahead);

    /// <summary>The whole beast, half from the side.</summary>
    /// <param name="number">Of its model.</param>
    /// <exception cref="FormatException">There is none.</exception>
    public static Canvas Beast(int number)
    {
        const float Turn = 0.7f, Margin = 1.04f;
        // Turned here and not by the View, so that the corners measured below are those that the
        // picture shows.
        Shape shape = Array.Find(Creature.All(), one => one.Number == number)?.Shape.TurnedY(Turn) ?? throw new FormatException($"There is no beast {number}.");
        Vector3[] corners = [.. shape.SelectMany(static f => f.Corners)];
        Vector3 low = corners.Aggregate(Vector3.Min), high = corners.Aggregate(Vector3.Max), middle = (low + high) / 2;
        // The larger of width and height sets the reach, so that the whole beast fits: 2 wide and
        // 1 high gives 1.04.
        var view = new View(BeastSize * Painter.Scale * Fine, turn: 0, middle.Y, Math.Max(high.X - low.X, high.Y - low.Y) / 2 * Margin);
        // The View is centred on x = 0 and takes only a height, hence the shift sideways. Z needs
        // none, as depths are only compared.
        foreach (Face facet in shape.Moved(-middle.X, 0, 0))
        {
            view.Fill(facet, facet.Finish == Finish.Glow ? facet.Colour : facet.Colour * DayLight.Day.On(facet.Normal, 1));
        }
        return view.Small(Fine);
    }

    private static Dyes Plain(bool woman) => new() { Hair = Wardrobe.HairColours[woman ? 1 : 0], Top = woman ? "C25B6E" : "35589C" };

    private Canvas Draw(HairStyle hair, int face, Dyes dyes, Outfit clothes, double turn)
    {
        // The face decides the skin, whatever the dyes say.
        Shape figure = (Body.Upper(clothes) + Head.Make() + Models.People.Hair.Make(hair)).Dyed(dyes with { Skin = Wardrobe.Face(face).Skin });
        var view = new View(Size * Painter.Scale * Fine, turn, HeadMiddle, HeadReach);
        foreach (Face facet in figure)
        {
            // Skin takes no daylight. The other normals are turned first, because the figure
            // itself is not and the light would otherwise turn with it.
            view.Fill(facet, facet.Finish == Finish.Skin ? facet.Colour * 1.02f : facet.Colour * DayLight.Day.On(view.Turned(facet.Normal), 1));
        }
        foreach (Face card in Head.Features())
        {
            view.Show(card, card.Material == Head.Mouth ? _mouth.Value : _eyes.Value[face]);
        }
        return view.Small(Fine);
    }

    /// <summary>Looks straight ahead. Near facets cover far ones, sample by sample.</summary>
    /// <param name="middle">The height that it looks at, in metres.</param>
    /// <param name="reach">How far it sees to each side of that.</param>
    private sealed class View(int size, double turn, float middle, float reach)
    {
        private readonly Matrix4x4 _turn = Matrix4x4.CreateRotationY((float)turn);
        /// <summary>
        /// Smaller Z is nearer, so this start value lets the first facet through.
        /// </summary>
        private readonly float[] _depth = [.. Enumerable.Repeat(float.MaxValue, size * size)];
        private readonly Canvas _canvas = new(size, size);

        public Vector3 Turned(Vector3 v) => Vector3.TransformNormal(v, _turn);

        public void Fill(Face facet, Vector3 colour)
        {
            // A normal that points to smaller Z after the turn faces the viewer; other facets are
            // skipped unless two-sided.
            if (Turned(facet.Normal).Z < 0 || facet.TwoSided)
            {
                Vector4 pixel = new(Vector3.Clamp(colour, Vector3.Zero, Vector3.One), 1);
                Cover(facet, (at, _) => _canvas.Pixels[at] = pixel);
            }
        }

        /// <summary>A card with a picture; it lies on what is drawn already.</summary>
        public void Show(Face card, Canvas picture) => Cover(card, (at, uv) =>
        {
            // Texture v runs upward, rows run downward. A u of exactly 1 would fall past the end:
            // a width of 64 gives 64, clamped to 63.
            int x = Math.Clamp((int)(uv.X * picture.Width), 0, picture.Width - 1), y = Math.Clamp((int)((1 - uv.Y) * picture.Height), 0, picture.Height - 1);
            Vector4 over = picture.Pixels[y * picture.Width + x];
            // Takes the picture's colours as already multiplied by their alpha, so only what lies
            // below is weakened.
            _canvas.Pixels[at] = over + _canvas.Pixels[at] * (1 - over.W);
        });

        public Canvas Small(int fine)
        {
            var small = new Canvas(size / fine, size / fine);
            for (int i = 0; i < _canvas.Pixels.Length; i++)
            {
                // Samples left at zero thin out the alpha and so soften outlines: 6 of 9 covered
                // gives 0.67. With size 6 and fine 3, sample 22 is row 3, column 4, and goes to
                // pixel 3.
                small.Pixels[i / size / fine * small.Width + i % size / fine] += _canvas.Pixels[i] / (fine * fine);
            }
            return small;
        }

        /// <summary>
        /// Calls put wherever the facet is the nearest so far; a later, nearer one may still
        /// replace the sample.
        /// </summary>
        private void Cover(Face facet, Action<int, Vector2> put)
        {
            Vector3[] corners = Array.ConvertAll(facet.Corners, c =>
            {
                Vector3 p = Turned(c);
                // Parallel projection: x from -reach to reach becomes 0 to size, and the height
                // middle + reach becomes row 0.
                return new Vector3((p.X / reach + 1) / 2 * size, ((middle - p.Y) / reach + 1) / 2 * size, p.Z);
            });
            // A fan around corner 0, which fits convex facets: four corners give 0-1-2 and 0-2-3.
            for (int i = 1; i + 1 < corners.Length; i++)
            {
                Triangle(corners[0], corners[i], corners[i + 1], facet.Uv is { } uv ? (uv[0], uv[i], uv[i + 1]) : default, put);
            }
        }

        private void Triangle(Vector3 a, Vector3 b, Vector3 c, (Vector2 A, Vector2 B, Vector2 C) uv, Action<int, Vector2> put)
        {
            // Twice the signed area. The sign cancels out in the weights, so either winding works;
            // zero, as for a triangle seen edge-on, would be divided by.
            float area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
            if (area == 0)
            {
                return;
            }
            int left = Math.Max(0, (int)MathF.Min(a.X, MathF.Min(b.X, c.X))), right = Math.Min(size - 1, (int)MathF.Max(a.X, MathF.Max(b.X, c.X)));
            int top = Math.Max(0, (int)MathF.Min(a.Y, MathF.Min(b.Y, c.Y))), bottom = Math.Min(size - 1, (int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y)));
            for (int y = top; y <= bottom; y++)
            {
                for (int x = left; x <= right; x++)
                {
                    float px = x + 0.5f, py = y + 0.5f;
                    float wb = ((px - a.X) * (c.Y - a.Y) - (py - a.Y) * (c.X - a.X)) / area;
                    float wc = ((b.X - a.X) * (py - a.Y) - (b.Y - a.Y) * (px - a.X)) / area;
                    float wa = 1 - wb - wc, depth = wa * a.Z + wb * b.Z + wc * c.Z;
                    // Weights of zero count, so neighbours leave no gap along a shared edge. At
                    // equal depth the earlier facet stays, so a card shows only where it lies
                    // nearer than the skin.
                    if (wa >= 0 && wb >= 0 && wc >= 0 && depth < _depth[y * size + x])
                    {
                        _depth[y * size + x] = depth;
                        put(y * size + x, uv.A * wa + uv.B * wb + uv.C * wc);
                    }
                }
            }
        }
    }
}
