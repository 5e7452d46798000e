using System.Collections;

namespace ContentBuilder.Models.Geometry;

/// <summary>Facets that belong together. All changes give a new shape.</summary>
public sealed class Shape(IEnumerable<Face> faces) : IEnumerable<Face>
{
    private readonly Face[] _faces = [.. faces];

    public static readonly Shape Empty = new([]);

    public int Count => _faces.Length;

    /// <summary>How many triangles it takes to draw it.</summary>
    public int Triangles => _faces.Sum(static f => f.Corners.Length - 2);

    public static Shape operator +(Shape a, Shape b) => new([.. a._faces, .. b._faces]);

    public static Shape Of(params IEnumerable<Shape> parts) => new(parts.SelectMany(static p => p._faces));

    public Shape Each(Func<Face, Face> change) => new(_faces.Select(change));
    public Shape Each(Func<Face, int, Face> change) => new(_faces.Select(change));
    public Shape Only(Func<Face, bool> wanted) => new(_faces.Where(wanted));

    public Shape Bent(Func<Vector3, Vector3> change) => Each(f => f with { Corners = Array.ConvertAll(f.Corners, p => change(p)) });
    public Shape Moved(Vector3 by) => Bent(p => p + by);
    public Shape Moved(double x, double y, double z) => Moved(new Vector3((float)x, (float)y, (float)z));
    public Shape Scaled(double by) => Bent(p => p * (float)by);
    public Shape Scaled(double x, double y, double z) => Bent(p => p * new Vector3((float)x, (float)y, (float)z));

    // Angles are in radians; a positive turn about y goes from forward to the right.
    public Shape TurnedX(double angle) => Turned(angle, static (p, c, s) => new(p.X, p.Y * c - p.Z * s, p.Y * s + p.Z * c));
    public Shape TurnedY(double angle) => Turned(angle, static (p, c, s) => new(p.X * c + p.Z * s, p.Y, p.Z * c - p.X * s));
    public Shape TurnedZ(double angle) => Turned(angle, static (p, c, s) => new(p.X * c - p.Y * s, p.X * s + p.Y * c, p.Z));

    public Shape Painted(string colour) => Painted(Paint.Hex(colour));
    public Shape Painted(Vector3 colour) => Each(f => f with { Colour = colour });
    public Shape As(Finish finish) => Each(f => f with { Finish = finish });

    /// <summary>Hangs each corner on the bones that fit its place.</summary>
    public Shape On(Func<Vector3, Influence[]> bones) => Each(f => f with { Bones = Array.ConvertAll(f.Corners, p => bones(p)) });

    /// <summary>Takes the colour from one place of the material's picture.</summary>
    public Shape Swatch(Vector2 uv) => Each(f => f with { Colour = Vector3.One, Uv = [.. f.Corners.Select(_ => uv)] });
    public Shape Made(string material) => Each(f => f with { Material = material });
    public Shape TwoSided() => Each(static f => f with { TwoSided = true });

    /// <summary>A mark on something else: it neither throws nor takes shade.</summary>
    public Shape Marking() => Each(static f => f with { Casts = false, TakesShade = false });

    /// <summary>Turns all facets so that they look away from a point.</summary>
    public Shape Outwards(Vector3 from) => Each(f => Vector3.Dot(f.Normal, f.Centre - from) < 0 ? f.Turned() : f);

    /// <summary>Brightens and darkens the facets a little, so that plain surfaces live.</summary>
    public Shape Varied(int seed, double amount)
    {
        var dice = new Dice(seed * 31 + 7);
        return Each(f =>
        {
            Vector3 c = f.Colour;
            return f with { Colour = new(Vary(c.X), Vary(c.Y), Vary(c.Z)) };
            float Vary(float v) => (float)(v * (1 + dice.Off() * amount * 2));
        });
    }

    public IEnumerator<Face> GetEnumerator() => ((IEnumerable<Face>)_faces).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private Shape Turned(double angle, Func<Vector3, float, float, Vector3> turn)
    {
        float cos = (float)Math.Cos(angle), sin = (float)Math.Sin(angle);
        return Bent(p => turn(p, cos, sin));
    }
}
