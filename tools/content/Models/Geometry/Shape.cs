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

    /// <summary>A plainer form for far away: corners of one bone that lie near each other become one. Marks stay.</summary>
    public Shape Plainer(double cell)
    {
        ILookup<(Vector3, string?), Vector3> near = _faces.SelectMany(f => f.Corners.Select((p, i) => (Key: Key(f, i), Place: p)))
            .Distinct().ToLookup(static c => c.Key, static c => c.Place);
        Dictionary<(Vector3, string?), Vector3> places = near.ToDictionary(static n => n.Key, static n => n.Aggregate(Vector3.Add) / n.Count());
        return Each(f =>
        {
            if (!f.Casts)
            {
                return f;
            }
            Vector3[] moved = [.. f.Corners.Select((_, i) => places[Key(f, i)])];
            int[] kept = [.. Enumerable.Range(0, moved.Length).Where(i => Array.IndexOf(moved, moved[i]) == i)];
            return f with { Corners = Pick(moved, kept)!, Uv = Pick(f.Uv, kept), Uv2 = Pick(f.Uv2, kept), Bones = Pick(f.Bones, kept) };
        }).Only(static f => f.Corners.Length > 2 && f.Normal != Vector3.Zero);

        (Vector3, string?) Key(Face face, int corner) => (Vector3.Round(face.Corners[corner] / (float)cell), face.Bones?[corner][0].Bone);
        static T[]? Pick<T>(T[]? all, int[] kept) => all is null ? null : Array.ConvertAll(kept, i => all[i]);
    }

    public IEnumerator<Face> GetEnumerator() => ((IEnumerable<Face>)_faces).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private Shape Turned(double angle, Func<Vector3, float, float, Vector3> turn)
    {
        float cos = (float)Math.Cos(angle), sin = (float)Math.Sin(angle);
        return Bent(p => turn(p, cos, sin));
    }
}
