/*
 * Answers casts and touch tests for a box, a ball or a mesh on a node. Place takes a snapshot of
 * the node's matrix, the mesh's shape and the world bounds, and the tests read that snapshot, not
 * the node. Changes to the shape, the node or the watched mesh only call MarkOld, which queues the
 * collider in ColliderTree.Old; the tree calls Place before its next visit. Ray and Ball are for
 * casts, the two Touches for things at rest. While the collider is off, it is neither queued nor
 * listening.
 */
namespace Engine;

/// <summary>A shape that casts can hit. Nothing is moved by it.</summary>
public sealed class Collider : Component
{
    /// <summary>
    /// As of the last Place, so it may lag behind the node while IsOld is set.
    /// </summary>
    private Placement _placement;
    /// <summary>
    /// Null unless Kind is Mesh and the mesh was live at the last Place.
    /// </summary>
    private MeshShape? _shape;
    /// <summary>
    /// The mesh whose Altered event MarkOld hangs on now; kept apart from Mesh so that Watch can
    /// unhook the former one.
    /// </summary>
    private Mesh? _watched;

    public ColliderKind Kind
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                MarkOld();
            }
        }
    }

    /// <summary>A volume that things are in or out of; casts can leave it out.</summary>
    public bool Trigger { get; set; }

    /// <summary>A bit for each layer that this trigger watches.</summary>
    public uint Mask { get; set; } = uint.MaxValue;

    /// <summary>In the node's space, for boxes and balls.</summary>
    public Vector3 Centre
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                MarkOld();
            }
        }
    }

    /// <summary>Of a box.</summary>
    public Vector3 Size
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                MarkOld();
            }
        }
    } = Vector3.One;

    /// <summary>Of a ball. It grows with the largest scale of its node.</summary>
    public float Radius
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                MarkOld();
            }
        }
    } = 0.5f;

    /// <summary>Hit from its front only.</summary>
    public Mesh? Mesh
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                // Moves the subscription to the new mesh; without it, changes to that mesh would
                // go unseen.
                Watch();
                MarkOld();
            }
        }
    }

    /// <summary>In the world.</summary>
    public Bounds Bounds
    {
        get
        {
            // Off, nothing reports moves, so the place is read each time. On and old, it is read
            // early, but IsOld stays set because the tree still has to move the leaf.
            if (!IsOn || IsOld)
            {
                Place();
            }
            return WorldBounds;
        }
    }

    /// <summary>Waits in <see cref="ColliderTree"/> to be placed anew.</summary>
    internal bool IsOld { get; set; }

    /// <summary>The place in <see cref="ColliderTree"/>, or -1.</summary>
    internal int Leaf { get; set; } = -1;

    internal Bounds WorldBounds { get; private set; }

    /// <summary>Reads the node's place. All tests below use what it found.</summary>
    internal void Place()
    {
        // Has to come first: BallRadius, BallCentre and the bounds are all worked out from
        // _placement.
        _placement = new(Node.LocalToWorld);
        _shape = Kind == ColliderKind.Mesh && Mesh.Live() ? MeshShape.Of(Mesh) : null;
        Vector3 radius = new(BallRadius);
        WorldBounds = Kind switch
        {
            ColliderKind.Ball => new(BallCentre - radius, BallCentre + radius),
            ColliderKind.Box => new Bounds(Centre - HalfSize, Centre + HalfSize).Moved(_placement.ToWorld),
            _ => (_shape?.Bounds ?? Bounds.Empty).Moved(_placement.ToWorld),
        };
    }

    /// <param name="direction">Of length 1.</param>
    internal bool Ray(Vector3 origin, Vector3 direction, float max, out Hit hit)
    {
        hit = default;
        if (Kind == ColliderKind.Ball)
        {
            // A ray is a ball of radius 0. This needs no ToLocal, so it comes before the check for
            // IsFlat.
            return Ball(new(origin, direction, 0), max, out hit);
        }
        if (_placement.IsFlat)
        {
            return false;
        }
        // The direction is not brought back to length 1, so distances stay those of the world. At
        // scale 2 it becomes 0.5 long: a side 2 local units away is met at 4, the true distance.
        Vector3 from = Vector3.Transform(origin, _placement.ToLocal), along = Vector3.TransformNormal(direction, _placement.ToLocal);
        if (Kind == ColliderKind.Box)
        {
            if (!Boxes.Ray(from - Centre, along, HalfSize, max, out float distance, out Vector3 side))
            {
                return false;
            }
            hit = new() { Collider = this, Distance = distance, Point = origin + distance * direction, Normal = _placement.NormalToWorld(side) };
            return true;
        }
        if (_shape is null)
        {
            return false;
        }
        TriangleTree tree = _shape.Tree;
        int place = tree.Ray(from, along, max, out TriangleTree.Meeting meeting);
        if (place < 0)
        {
            return false;
        }
        hit = new()
        {
            Collider = this,
            Distance = meeting.Distance,
            Point = origin + meeting.Distance * direction,
            Normal = _placement.NormalToWorld(tree.Normal(place)),
        };
        SetUv(ref hit, tree.Vertices(place), meeting.U, meeting.V);
        return true;
    }

    internal bool Ball(in BallPath path, float max, out Hit hit)
    {
        hit = default;
        float distance;
        Vector3 point;
        int place = -1;
        switch (Kind)
        {
            case ColliderKind.Ball:
                distance = path.Meet(BallCentre, BallRadius);
                // For -1 or infinity this point is meaningless, but the range check below turns
                // both away before it is used.
                point = path.Origin + distance * path.Direction;
                // Until here the point is the centre of the flying ball; this moves it onto the
                // surface of the resting one.
                point = BallCentre + Vector3.Normalize(point - BallCentre) * BallRadius;
                break;
            case ColliderKind.Box when !_placement.IsFlat:
                distance = Boxes.Meet(path, _placement, Centre, HalfSize, max, out point);
                break;
            case ColliderKind.Mesh when !_placement.IsFlat && _shape is not null:
                place = _shape.Tree.Ball(path, _placement, max, out distance, out point);
                // No triangle becomes -1, so the check below refuses it whatever distance was
                // given out.
                distance = place < 0 ? -1 : distance;
                break;
            default:
                return false;
        }
        // Written as a negation so that NaN fails too. Infinity needs its own check, because it
        // passes against the default max, which is infinite.
        if (!(distance >= 0 && distance <= max) || float.IsPositiveInfinity(distance))
        {
            return false;
        }
        Vector3 centre = path.Origin + distance * path.Direction;
        // The normal points from the touch to the flying centre. With radius 0 the two coincide,
        // so the resting ball's own centre gives the direction; Ray comes here that way.
        Vector3 normal = Vector3.Normalize(path.Radius > 0 ? centre - point : point - BallCentre);
        hit = new() { Collider = this, Distance = distance, Point = point, Normal = normal };
        if (place >= 0)
        {
            _shape!.Tree.Shares(place, Vector3.Transform(point, _placement.ToLocal), out float u, out float v);
            SetUv(ref hit, _shape.Tree.Vertices(place), u, v);
        }
        return true;
    }

    /// <summary>Whether a resting ball touches it. A mesh is a skin: there is nothing inside it.</summary>
    internal bool Touches(Vector3 centre, float radius)
    {
        if (Kind == ColliderKind.Ball)
        {
            return Vector3.Distance(centre, BallCentre) <= radius + BallRadius;
        }
        if (_placement.IsFlat)
        {
            return false;
        }
        Vector3 local = Vector3.Transform(centre, _placement.ToLocal);
        if (Kind == ColliderKind.Box)
        {
            // A centre inside the box is its own nearest point, at distance 0, so it touches even
            // with radius 0. The clamp is local, but the distance is measured in the world, where
            // radius belongs.
            Vector3 nearest = Vector3.Clamp(local, Centre - HalfSize, Centre + HalfSize);
            return Vector3.DistanceSquared(centre, Vector3.Transform(nearest, _placement.ToWorld)) <= radius * radius;
        }
        Vector3 reach = _placement.LocalReach(radius);
        // The local box only narrows down the triangles; NearBall then decides in the world.
        return _shape is not null && _shape.Tree.Any(new(local - reach, local + reach), _placement, new NearBall(centre, radius));
    }

    /// <summary>Whether two shapes touch. Of two meshes, which never are triggers together, the answer is no.</summary>
    internal bool Touches(Collider other)
    {
        // Each case is passed on until this is a box and the other a box or a mesh: balls go to
        // the test above, and a mesh hands over to the box.
        if (Kind == ColliderKind.Ball)
        {
            return other.Touches(BallCentre, BallRadius);
        }
        if (other.Kind == ColliderKind.Ball)
        {
            return Touches(other.BallCentre, other.BallRadius);
        }
        if (Kind == ColliderKind.Mesh)
        {
            return other.Kind == ColliderKind.Box && other.Touches(this);
        }
        if (_placement.IsFlat || other._placement.IsFlat)
        {
            return false;
        }
        var inside = new InBox(_placement.ToLocal, Centre, HalfSize);
        if (other.Kind == ColliderKind.Mesh)
        {
            // From this box's space through the world into the other's, where its tree is sorted.
            Bounds near = new Bounds(Centre - HalfSize, Centre + HalfSize).Moved(_placement.ToWorld * other._placement.ToLocal);
            return other._shape is not null && other._shape.Tree.Any(near, other._placement, inside);
        }
        // If one box lies wholly inside the other, their skins may not meet, so each centre is
        // also tried as a ball of radius 0.
        return Boxes.Touch(other._placement, other.Centre, other.HalfSize, inside)
            || Touches(Vector3.Transform(other.Centre, other._placement.ToWorld), 0) || other.Touches(Vector3.Transform(Centre, _placement.ToWorld), 0);
    }

    protected override void TurnedOn()
    {
        Node.Moved += MarkOld;
        Watch();
        // Does nothing unless IsOn is already true here. This entry in Old is what brings the
        // collider into the tree.
        MarkOld();
    }

    protected override void TurnedOff()
    {
        Node.Moved -= MarkOld;
        Watch();
        // Takes it out of both the queue and the tree, so that no later visit finds it.
        ColliderTree.Remove(this);
    }

    /// <summary>
    /// These belong to one collider alone: with another's Leaf, Remove would take that one's branch
    /// out of the tree.
    /// </summary>
    protected internal override void Copied() => (Leaf, IsOld, _watched) = (-1, false, null);

    /// <summary>
    /// A negative size gives the same box as a positive one.
    /// </summary>
    private Vector3 HalfSize => Vector3.Abs(Size) * 0.5f;
    private Vector3 BallCentre => Vector3.Transform(Centre, _placement.ToWorld);
    private float BallRadius => Math.Abs(Radius) * _placement.Scale;

    private void MarkOld()
    {
        // The flag keeps a collider from standing in Old twice, however often it moves between two
        // casts.
        if (IsOn && !IsOld)
        {
            IsOld = true;
            ColliderTree.Old.Add(this);
        }
    }

    /// <summary>Listens to the mesh while this is on, so that a changed shape is seen.</summary>
    private void Watch()
    {
        Mesh? wanted = IsOn ? Mesh : null;
        // Without a change nothing is hooked again, so MarkOld hangs on a mesh only once.
        if (_watched != wanted)
        {
            _watched?.Altered -= MarkOld;
            _watched = wanted;
            _watched?.Altered += MarkOld;
        }
    }

    private void SetUv(ref Hit hit, (int A, int B, int C) corners, float u, float v)
    {
        hit.Uv = Between(Mesh!.Uv);
        hit.Uv2 = Between(Mesh.Uv2);

        // Weighs the three corners by their shares: u 0.25 and v 0.5 leave 0.25 for A. An array
        // too short for a corner, such as an empty one, gives zero.
        Vector2 Between(Vector2[] of) => Math.Max(corners.A, Math.Max(corners.B, corners.C)) < of.Length
            ? of[corners.A] * (1 - u - v) + of[corners.B] * u + of[corners.C] * v
            : default;
    }

    private readonly struct NearBall(Vector3 centre, float radius) : ITriangleTest
    {
        /// <summary>
        /// Centre and corners are both in the world.
        /// </summary>
        public bool Holds(Vector3 a, Vector3 b, Vector3 c) => Vector3.DistanceSquared(centre, Triangles.Nearest(centre, a, b, c)) <= radius * radius;
    }

    private readonly struct InBox(Matrix4x4 toLocal, Vector3 centre, Vector3 half) : ITriangleTest
    {
        /// <summary>
        /// Brings world corners into the box's space and shifts them so that its centre is at zero.
        /// </summary>
        public bool Holds(Vector3 a, Vector3 b, Vector3 c) => Triangles.TouchBox(
            Vector3.Transform(a, toLocal) - centre, Vector3.Transform(b, toLocal) - centre, Vector3.Transform(c, toLocal) - centre, half);
    }
}
