using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Throws a picture along the node's forward axis onto the ground: target circles, arrows, round shadows.</summary>
/// <remarks>Without a texture it is a soft round spot. The ground under it is looked up again only when one of them moved.</remarks>
public sealed class GroundProjector : Component
{
    private static readonly List<MeshRenderer> s_ground = [];
    private static long s_groundRound;
    private static int s_groundStamp;

    private readonly List<QuadStream.Corner> _triangles = [];
    private Surface _surface = new();
    private (int Ground, int Moves, bool, Vector4, float, uint) _madeOf;
    private Bounds _bounds = Bounds.Empty;

    public Material? Material { get; set; }

    public bool Ortho { get; set; } = true;

    /// <summary>Half the height of the picture on the ground, when orthographic.</summary>
    public float Size { get; set; } = 10;

    /// <summary>In degrees, when it is not orthographic.</summary>
    public float Fov { get; set; } = 60;

    /// <summary>Width by height.</summary>
    public float Aspect { get; set; } = 1;

    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 100;

    /// <summary>A bit for each layer on which the picture may fall.</summary>
    public uint Mask { get; set; } = (1u << 10) | (1u << 19) | (1u << 20);

    internal static List<GroundProjector> AllOn { get; } = [];

    internal void Gather(in GatherContext context, in Frustum frustum)
    {
        if (!Material.Live() || context.Stream is not { } stream)
        {
            return;
        }
        Follow(context.Round);
        _surface.Refresh(Material, null);
        if (_triangles.Count == 0 || _surface.IsHidden || !frustum.Sees(_bounds))
        {
            return;
        }
        int first = stream.Quads;
        ReadOnlySpan<QuadStream.Corner> from = CollectionsMarshal.AsSpan(_triangles);
        Span<QuadStream.Corner> corners = stream.Add(from.Length / 3);
        for (int i = 0; i < corners.Length / 4; i++)
        {
            from.Slice(i * 3, 3).CopyTo(corners[(i * 4)..]);
            corners[i * 4 + 3] = corners[i * 4 + 2];
        }
        if (corners.Length > 0)
        {
            context.Pass.Add(
                new() { Surface = _surface, Stream = stream, Part = first, Count = corners.Length / 4, Bones = -1, Place = Matrix4x4.Identity, SoftSpots = true, OnGround = true },
                context.DistanceTo(_bounds.Centre));
        }
    }

    protected internal override void Copied()
    {
        _surface = new();
        _madeOf = default;
    }

    protected override void TurnedOn() => AllOn.Add(this);

    protected override void TurnedOff() => AllOn.Remove(this);

    /// <summary>One look at all renderers serves every projector of a frame.</summary>
    private static void FindGround(long round)
    {
        if (s_groundRound == round)
        {
            return;
        }
        s_groundRound = round;
        s_ground.Clear();
        uint mask = 0;
        foreach (GroundProjector projector in AllOn)
        {
            mask |= projector.Mask;
        }
        var stamp = new HashCode();
        foreach (Renderer renderer in Renderer.AllOn)
        {
            if ((mask >> renderer.Node.Layer & 1) != 0 && renderer is MeshRenderer { Mesh: { } mesh } ground)
            {
                s_ground.Add(ground);
                stamp.Add(ground.Id);
                stamp.Add(mesh.Version);
                stamp.Add(ground.Node.MoveCount);
            }
        }
        s_groundStamp = stamp.ToHashCode();
    }

    private void Follow(long round)
    {
        FindGround(round);
        Matrix4x4 place = Node.LocalToWorld;
        (int, int, bool, Vector4, float, uint) now = (s_groundStamp, Node.MoveCount, Ortho, new(Size, Fov, Aspect, Near), Far, Mask);
        if (_madeOf == now)
        {
            return;
        }
        _madeOf = now;
        _triangles.Clear();
        _bounds = Bounds.Empty;
        float slope = Ortho ? 0 : MathF.Tan(Fov * MathF.PI / 360), high = Ortho ? Size : slope * Far;
        var axes = Matrix4x4.CreateFromQuaternion(Node.Rotation) * Matrix4x4.CreateTranslation(place.Translation);
        Bounds reach = new Bounds(new(-high * Aspect, -high, Near), new(high * Aspect, high, Far)).Moved(axes);
        _ = Matrix4x4.Invert(axes, out Matrix4x4 toOwn);
        var cutter = new Cutter(this, toOwn, slope);
        foreach (MeshRenderer ground in s_ground)
        {
            if ((Mask >> ground.Node.Layer & 1) != 0 && ground.Bounds.Touches(reach) && ground.Mesh is { } mesh)
            {
                var placement = new Placement(ground.Node.LocalToWorld);
                if (!placement.IsFlat)
                {
                    MeshShape.Of(mesh).Tree.Any(reach.Moved(placement.ToLocal), placement, cutter);
                }
            }
        }
    }

    /// <summary>Cuts each triangle that it is shown at the sides of the picture and keeps the rest.</summary>
    private readonly struct Cutter(GroundProjector owner, Matrix4x4 toOwn, float slope) : ITriangleTest
    {
        private const int MostCorners = 9;

        /// <summary>The cosine between the way of the picture and a face that it still falls on.</summary>
        private const float Steepest = 0.6f;

        /// <summary>Units from the ground to the picture, which so lies over paving and what is painted on it.</summary>
        private const float Above = 0.6f;

        public bool Holds(Vector3 a, Vector3 b, Vector3 c)
        {
            Span<Vector3> one = stackalloc Vector3[MostCorners], two = stackalloc Vector3[MostCorners];
            (one[0], one[1], one[2]) = (Vector3.Transform(a, toOwn), Vector3.Transform(b, toOwn), Vector3.Transform(c, toOwn));
            Vector3 normal = Vector3.Cross(one[1] - one[0], one[2] - one[0]);
            if (normal.Z >= -Steepest * normal.Length())
            {
                return false; // it shows its back, or is a wall, on which the picture would become streaks
            }
            int count = 3;
            for (int side = 0; side < 6 && count > 0; side++)
            {
                count = Cut(one[..count], two, side);
                Span<Vector3> spare = one;
                one = two;
                two = spare;
            }
            for (int i = 2; i < count; i++)
            {
                Keep(one[0]);
                Keep(one[i - 1]);
                Keep(one[i]);
            }
            return false; // go on with the next one
        }

        private int Cut(ReadOnlySpan<Vector3> from, Span<Vector3> into, int side)
        {
            int count = 0;
            for (int i = 0; i < from.Length; i++)
            {
                Vector3 p = from[i], q = from[(i + 1) % from.Length];
                float a = Inside(p, side), b = Inside(q, side);
                if (a >= 0)
                {
                    into[count++] = p;
                }
                if (a >= 0 != b >= 0)
                {
                    into[count++] = Vector3.Lerp(p, q, a / (a - b));
                }
            }
            return count;
        }

        /// <summary>Half the height of the picture at this distance.</summary>
        private float HighAt(float z) => slope > 0 ? slope * z : owner.Size;

        private float Inside(Vector3 p, int side) => side switch
        {
            0 => p.Z - owner.Near,
            1 => owner.Far - p.Z,
            2 => HighAt(p.Z) * owner.Aspect - p.X,
            3 => HighAt(p.Z) * owner.Aspect + p.X,
            4 => HighAt(p.Z) - p.Y,
            _ => HighAt(p.Z) + p.Y,
        };

        private void Keep(Vector3 p)
        {
            float high = Math.Max(HighAt(p.Z), 1e-6f);
            Vector3 place = Vector3.Transform(p with { Z = p.Z - Above }, Matrix4x4.CreateFromQuaternion(owner.Node.Rotation)) + owner.Node.Position;
            owner._triangles.Add(new() { Place = place, Colour = uint.MaxValue, Uv = new(p.X / (high * owner.Aspect) * 0.5f + 0.5f, p.Y / high * 0.5f + 0.5f) });
            owner._bounds = owner._bounds.With(place);
        }
    }
}
