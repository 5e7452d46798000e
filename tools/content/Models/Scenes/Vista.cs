/*
 * Gives wide scenes their camera, a lamp's halo and a sky of clouds and balloons that drifts in a
 * loop. An instance holds the sky: the constructor makes the nodes and the motion sketch from the
 * same two lists, Drift turns the sketch into a motion, and Sky makes the template that plays it.
 * The static methods need no instance and serve other scenes as well.
 */
using ContentBuilder.Vectors;
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.Props;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Scenes;

/// <summary>What wide views have in common: the eye, and a sky that moves.</summary>
public sealed class Vista
{
    private readonly MotionSketch _drift;

    /// <param name="clouds">Place, size and seed.</param>
    /// <param name="balloons">Place, size and colour.</param>
    public Vista((double X, double Y, double Z, double Size, int Seed)[] clouds, (double X, double Y, double Z, double Size, string Colour)[] balloons)
    {
        // The index in the list becomes the node's name, and the sketch below builds the same
        // names again, so both must change together.
        Moving = [.. clouds.Select(static (c, i) => new ModelNode($"cloud_{i}", At(c.X, c.Y, c.Z)) { Shape = Clouds.Make(c.Seed, c.Size) }),
            .. balloons.Select(static (b, i) => new ModelNode($"balloon_{i}", At(b.X, b.Y, b.Z)) { Shape = Balloons.Make(b.Colour).Scaled(b.Size) })];
        _drift = new("drift", 180, (p, t) =>
        {
            for (int i = 0; i < clouds.Length; i++)
            {
                // The sway grows with the cloud: size 62 moves up to 55.8 each way for a wave of
                // height 1.
                p.Move($"cloud_{i}", Wave(t, 1, i * 0.13) * clouds[i].Size * 0.9, 0);
            }
            for (int i = 0; i < balloons.Length; i++)
            {
                // Wave counts and offsets vary with i so that the balloons don't move in step. The
                // counts stay whole for the loop's sake.
                p.Move($"balloon_{i}", Wave(t, 1 + i % 2, i * 0.17) * 9, Wave(t, 4 + i % 3, i * 0.29) * 2.2, Wave(t, 1, i * 0.31) * 6)
                    .Turn($"balloon_{i}", 0, Wave(t, 1, i * 0.2) * 40, Wave(t, 5, i * 0.37) * 2);
            }
        }, Loops: true);
    }

    public ModelNode[] Moving { get; }

    /// <summary>
    /// Makes the motion anew at each call; Sky needs only the name and takes it from the sketch.
    /// </summary>
    public Motion Drift => _drift.Make(Moving, 1);

    public Template Sky(string model, string materials) => new Template("sky") { Children = [.. Moving.Select(n => Show(n, model, materials))] }
        .With("ClipPlayer", new { Default = $"{model}#{_drift.Name}" });

    public static Template Show(ModelNode node, string model, string materials) =>
        new Template(node.Name) { Position = node.Position }.Showing(model, node, materials, casts: false);

    /// <param name="fieldOfView">Vertical, in degrees.</param>
    public static Template Camera(Vector3 eye, Vector3 lookAt, float fieldOfView)
    {
        // A positive first angle looks down, hence the minus. A way of (5, -5.2, 60) gives about
        // 4.9 degrees down and 4.8 to the right.
        Vector3 way = lookAt - eye;
        return new Template("camera")
        {
            Position = eye,
            Euler = new(MathF.Atan2(-way.Y, new Vector2(way.X, way.Z).Length()) * 180 / MathF.PI, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0),
        }.With("Camera", new { IsMain = true, Clear = "Sky", Fov = fieldOfView, Near = 10, Far = 1600 * Units.PerMetre });
    }

    /// <summary>The light around a lamp: a card that looks toward the eye and lies before the lamp. It is one metre in radius.</summary>
    public static ModelNode Halo(Vector3 lamp, Vector3 eye)
    {
        // Without its Y the way is level, so the card stands upright and turns only about the
        // vertical. The eye must not be straight above or below the lamp, as a way of length zero
        // can't be normalised.
        Vector3 way = Vector3.Normalize((lamp - eye) with { Y = 0 }), side = new(way.Z, 0, -way.X), up = Vector3.UnitY;
        var card = new Face([-side - up, up - side, side + up, side - up],
            Vector3.One)
        { Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)], Finish = Finish.Glow };
        // Eight units toward the eye, so that the lamp's own tower doesn't cut through the card.
        return new("halo", lamp + Vector3.Normalize(eye - lamp) * 8) { Shape = new Shape([card]).Made("halo") };
    }

    public static byte[] HaloPicture()
    {
        const int Size = 128;
        var canvas = new Canvas(Size, Size);
        for (int i = 0; i < Size * Size; i++)
        {
            // Measured from the pixel's middle, so the picture is symmetric. The corners would
            // reach about 1.4 and are held at 1, where alpha is 0.
            double far = Math.Min(1, Math.Sqrt(Math.Pow(i % Size - Size / 2 + 0.5, 2) + Math.Pow(i / Size - Size / 2 + 0.5, 2)) / (Size / 2));
            bool inner = far < 0.18;
            // Both parts meet at 0.55 and in the same colour, so no ring shows at 0.18.
            double share = inner ? far / 0.18 : (far - 0.18) / 0.82, alpha = inner ? 0.95 - 0.4 * share : 0.55 * (1 - share);
            // The colour is multiplied by alpha as well, not only the fourth value.
            canvas.Pixels[i] = new Vector4(inner ? Paint.Mix("FFF6CF", "FFE49A", share) : Paint.Mix("FFE49A", Paint.Light, share), 1) * (float)alpha;
        }
        return canvas.ToPng();
    }

    public static Vector3 At(double x, double y, double z) => new((float)x, (float)y, (float)z);
}
