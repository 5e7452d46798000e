/*
 * Checks the ray casts, ball casts, overlaps and trigger messages of colliders, partly against
 * numbers worked out by hand and partly against slow reference answers. RayDistance and
 * BallDistance measure one triangle at a time, and the seeded test takes the smallest result over
 * its whole world as the expected hit. Another test puts a box and a mesh of the same shape in one
 * place and wants matching answers. Listener notes enter and leave messages while FrameLoop runs,
 * and Take hands them out. Colliders live in the static Scene, so Dispose clears it after each
 * test.
 */
using Engine;
using Xunit;

namespace EngineTests;

public sealed class CastsTests : IDisposable
{
    public void Dispose() => Scene.Clear();

    /// <summary>A square of 20 x 20 on the ground that faces up; uv runs from 0 to 1 along x and z, uv2 the other way.</summary>
    private static Mesh Ground()
    {
        // The winding decides the front: for corners 0, 1, 2 the edges (0, 0, 20) and (20, 0, 20)
        // have the cross product (0, 400, 0), which points up.
        var mesh = new Mesh
        {
            Positions = [new(-10, 0, -10), new(-10, 0, 10), new(10, 0, 10), new(10, 0, -10)],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Uv2 = [new(1, 1), new(1, 0), new(0, 0), new(0, 1)],
            Parts = [[0, 1, 2, 0, 2, 3]],
        };
        return mesh;
    }

    [Fact]
    public void A_piece_of_map_answers_front_back_trigger_mask_and_texture_places()
    {
        var ground = new Node("ground") { Layer = 10, Position = new(100, 5, 0) };
        Collider mesh = ground.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = Ground() });
        var volume = new Node("volume") { Layer = 13, Position = new(100, 20, 0) };
        volume.Add(new Collider { Trigger = true, Size = new(4, 4, 4) });
        Vector3 above = new(105, 100, -5), below = new(105, -100, -5);

        Assert.True(Casts.Ray(above, -Vector3.UnitY, out Hit hit));
        Assert.Same(mesh, hit.Collider);
        // From height 100 down to the ground at 5 is 95. The point lies at (5, -5) on the square,
        // so uv is (15/20, 5/20) = (0.75, 0.25), and uv2 is one minus that.
        Assert.Equal((95f, new(105, 5, -5), Vector3.UnitY), (hit.Distance, hit.Point, hit.Normal));
        Assert.True((hit.Uv - new Vector2(0.75f, 0.25f)).Length() < 1e-5f && (hit.Uv2 - new Vector2(0.25f, 0.75f)).Length() < 1e-5f, $"{hit.Uv} {hit.Uv2}");
        Assert.False(Casts.Ray(below, Vector3.UnitY, out _), "seen from its back");
        Assert.False(Casts.Ray(above, -Vector3.UnitY, out _, max: 94), "too far");
        Assert.False(Casts.Ray(above, -Vector3.UnitY, out _, mask: ~(1u << 10)), "another layer");

        Vector3 overVolume = new(100, 100, 0);
        // The volume is 4 high around 20, so its top is at 22 and the ray meets it after 78.
        Assert.True(Casts.Ray(overVolume, -Vector3.UnitY, out hit) && hit.Distance == 78, "the volume is hit first");
        Assert.True(Casts.Ray(overVolume, -Vector3.UnitY, out hit, triggers: false) && hit.Collider == mesh);
        Assert.True(Casts.Ray(new(100, 20, 0), -Vector3.UnitY, out hit) && hit.Collider == mesh, "from inside the volume");
        // RayAll returns how many hits it wrote: two lie on the way, but an array with one place
        // gives 1, and without triggers only the ground is left.
        var into = new Hit[8];
        Assert.Equal((2, 1, 1), (Casts.RayAll(overVolume, -Vector3.UnitY, into), Casts.RayAll(overVolume, -Vector3.UnitY, new Hit[1]),
            Casts.RayAll(overVolume, -Vector3.UnitY, into, triggers: false)));

        // The ball's centre stops one radius above the ground: 95 - 2 = 93.
        Assert.True(Casts.Ball(above, 2, -Vector3.UnitY, out hit) && Math.Abs(hit.Distance - 93) < 1e-3f && hit.Normal == Vector3.UnitY);
        Assert.False(Casts.Ball(new(105, 6, -5), 2, -Vector3.UnitY, out _), "it touches the ground from the start");
        var touched = new Collider[4];
        // The first ball is 1 above the ground and touches only that. The second is 7 above the
        // ground and 6 below the volume's underside at 18, so a radius of 8 reaches both. The
        // third is 3 above the ground with a radius of 2 and touches nothing.
        Assert.Equal((1, 2, 0), (Casts.Overlap(new(105, 6, -5), 2, touched), Casts.Overlap(new(100, 12, 0), 8, touched),
            Casts.Overlap(new(105, 8, -5), 2, touched)));
    }

    [Fact]
    public void Colliders_follow_their_node_and_vanish_with_it()
    {
        var parent = new Node("parent");
        var node = new Node("ball", parent) { LocalPosition = new(0, 0, 10) };
        Collider ball = node.Add(new Collider { Kind = ColliderKind.Ball, Radius = 1 });
        Assert.True(At(10, 1));
        parent.LocalPosition = new(0, 0, 5);
        Assert.True(At(15, 1));
        parent.LocalScale = new(1, 3, 2);
        // The parent's z scale of 2 moves the centre to 5 + 2 * 10 = 25, while the radius grows by
        // the largest factor, 3, though that one belongs to y.
        Assert.True(At(25, 3), "the largest scale counts");
        parent.LocalScale = Vector3.One;
        ball.Radius = 2;
        Assert.True(At(15, 2));
        Node copy = node.Copy();
        copy.Position = new(0, 0, -10);
        Assert.True(At(15, 2), "the copy has a place of its own");
        Assert.True(Casts.Ray(default, -Vector3.UnitZ, out Hit hit) && hit.Collider == copy.Get<Collider>());
        // The copy lies behind the origin at z = -10, so the rays along +z from here on can meet
        // only the first ball.
        parent.Active = false;
        Assert.False(Casts.Ray(default, Vector3.UnitZ, out _));
        parent.Active = true;
        ball.Enabled = false;
        Assert.False(Casts.Ray(default, Vector3.UnitZ, out _));
        ball.Enabled = true;
        Scene.DestroyNow(parent);
        Assert.False(Casts.Ray(default, Vector3.UnitZ, out _));

        Mesh mesh = Ground();
        new Node("ground").Add(new Collider { Kind = ColliderKind.Mesh, Mesh = mesh });
        Assert.True(Casts.Ray(new(0, 50, 0), -Vector3.UnitY, out hit) && hit.Point.Y == 0);
        for (int i = 0; i < 4; i++)
        {
            mesh.Positions[i].Y = 30;
        }
        // The corners were changed inside the array, which runs no setter of the mesh, so the
        // change has to be announced before the next cast.
        mesh.Changed();
        Assert.True(Casts.Ray(new(0, 50, 0), -Vector3.UnitY, out hit) && hit.Point.Y == 30, "a changed mesh is seen");

        bool At(float z, float radius) => Casts.Ray(default, Vector3.UnitZ, out Hit hit) && Math.Abs(hit.Distance - (z - radius)) < 1e-3f;
    }

    [Fact]
    public void Rays_do_not_slip_through_shared_edges_and_corners()
    {
        var positions = new List<Vector3>();
        var triangles = new List<int>();
        for (int z = 0; z <= 20; z++)
        {
            for (int x = 0; x <= 20; x++)
            {
                // Heights run from 0 to 40 in steps of 10, so neighbouring triangles are tilted
                // against each other: x = 1, z = 0 gives 7 % 5 * 10 = 20.
                positions.Add(new(x * 200, (x * 7 + z * 13) % 5 * 10, z * 200));
                if (x < 20 && z < 20)
                {
                    // A row has 21 corners, so a + 21 is the next corner along z. Both triangles
                    // share the diagonal from a to a + 22.
                    int a = z * 21 + x;
                    triangles.AddRange([a, a + 21, a + 22, a, a + 22, a + 1]);
                }
            }
        }
        new Node("ground") { Position = new(-1000, 0, -1000) }
            .Add(new Collider { Kind = ColliderKind.Mesh, Mesh = new Mesh { Positions = [.. positions], Parts = [[.. triangles]] } });
        // The cells are 200 wide and the rays 100 apart, so each ray comes down on a corner, on
        // the middle of an edge or on the middle of a diagonal, never inside a triangle.
        for (int x = -1000; x <= 3000; x += 100)
        {
            for (int z = -1000; z <= 3000; z += 100)
            {
                Assert.True(Casts.Ray(new(x, 10000, z), -Vector3.UnitY, out _, 20000), $"slipped through at {x}, {z}");
            }
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Casts_agree_with_trying_every_triangle(int seed)
    {
        var random = new Random(seed);
        var world = new List<(Vector3 A, Vector3 B, Vector3 C)>();
        for (int m = 0; m < 12; m++)
        {
            // 100 loose triangles in two parts of 50, so that hits in the second part are tried as
            // well.
            var mesh = new Mesh { Positions = new Vector3[300], Parts = [[.. Enumerable.Range(0, 150)], [.. Enumerable.Range(150, 150)]] };
            for (int i = 0; i < 300; i += 3)
            {
                Vector3 at = Point(60);
                (mesh.Positions[i], mesh.Positions[i + 1], mesh.Positions[i + 2]) = (at + Point(12), at + Point(12), at + Point(12));
            }
            // Turned, stretched, some mirrored.
            var node = new Node($"{m}") { Position = Point(50), Euler = Point(180), LocalScale = new(m % 3 == 0 ? -1 : 1, 0.5f + (float)random.NextDouble(), 1.5f) };
            node.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = mesh });
            for (int i = 0; i < 300; i += 3)
            {
                Vector3 a = To(i), b = To(i + 1), c = To(i + 2);
                // A negative scale on one axis turns the winding round. Swapping two corners turns
                // it back, so the reference sees the same front as the collider.
                world.Add(m % 3 == 0 ? (a, c, b) : (a, b, c));
            }

            Vector3 To(int i) => Vector3.Transform(mesh.Positions[i], node.LocalToWorld);
        }
        int hits = 0, balls = 0;
        for (int i = 0; i < 400; i++)
        {
            Vector3 from = Point(150), along = Vector3.Normalize(Point(80) - from);
            // The reference is infinite for a triangle that is missed, so the minimum is finite
            // exactly when something is hit.
            double expected = world.Min(t => RayDistance(from, along, t.A, t.B, t.C));
            bool hit = Casts.Ray(from, along, out Hit found);
            Assert.True(hit == double.IsFinite(expected) && (!hit || Math.Abs(found.Distance - expected) < 1e-2), $"ray {i}: {expected}, not {found.Distance}");
            Assert.True(!hit || Vector3.Dot(found.Normal, along) < 0);
            hits += hit ? 1 : 0;

            float radius = 0.5f + 6 * (float)random.NextDouble();
            from = Vector3.Normalize(Point(1)) * 260; // outside of everything, so that nothing is touched at the start
            along = Vector3.Normalize(Point(80) - from);
            expected = world.Min(t => BallDistance(from, along, radius, t.A, t.B, t.C));
            hit = Casts.Ball(from, radius, along, out found);
            Assert.True(hit == double.IsFinite(expected) && (!hit || Math.Abs(found.Distance - expected) < 2e-2),
                $"ball {i}: {expected}, not {found.Distance}");
            // At the moment of touching, the ball's centre must be one radius away from the
            // reported point.
            Assert.True(!hit || Math.Abs(Vector3.Distance(from + found.Distance * along, found.Point) - radius) < 2e-2);
            balls += hit ? 1 : 0;
        }
        // Without this the test would also pass if both sides missed everything.
        Assert.True(hits > 100 && balls > 200, $"{hits} rays and {balls} balls met something");

        // Each coordinate lies between -size and size.
        Vector3 Point(float size) =>
            new Vector3((float)random.NextDouble() * 2 - 1, (float)random.NextDouble() * 2 - 1, (float)random.NextDouble() * 2 - 1) * size;
    }

    [Fact]
    public void Boxes_answer_as_a_mesh_of_the_same_shape_does()
    {
        var random = new Random(11);
        // The bits of i choose the corner: bit 0 for x, bit 1 for y, bit 2 for z. For i = 5 that
        // is (1, 0, 1) * (4, 6, 8) + (-1, -2, -3) = (3, -2, 5), which is also a corner of the box
        // of size (4, 6, 8) around (1, 1, 1).
        Vector3[] corners = [.. Enumerable.Range(0, 8)
            .Select(static i => new Vector3(i & 1, i >> 1 & 1, i >> 2) * new Vector3(4, 6, 8) + new Vector3(-1, -2, -3))];
        var shape = new Mesh { Positions = corners, Parts = [[0, 4, 6, 0, 6, 2, 1, 3, 7, 1, 7, 5, 0, 1, 5, 0, 5, 4, 2, 6, 7, 2, 7, 3, 0, 2, 3, 0, 3, 1, 4, 5, 7, 4, 7, 6]] };
        // Box and mesh share one place and are told apart by layer alone, so every cast below
        // picks its shape by mask.
        Node box = new("box") { Layer = 1 }, mesh = new("mesh") { Layer = 2 }, other = new("other") { Layer = 3 };
        Collider boxShape = box.Add(new Collider { Centre = new(1, 1, 1), Size = new(4, 6, 8) });
        Collider meshShape = mesh.Add(new Collider { Kind = ColliderKind.Mesh, Mesh = shape });
        other.Add(new Collider { Trigger = true, Size = new(3, 3, 3), Mask = 1 << 1 | 1 << 2 });
        Listener listener = other.Add(new Listener());
        var touched = new Collider[1];
        int hits = 0, touches = 0, pairs = 0;
        for (int i = 0; i < 500; i++)
        {
            // A new pose every 50 rounds, mirrored every second time, with the y scale going from
            // 0.5 up to 2.3. Both nodes must get the same pose or the comparison means nothing.
            if (i % 50 == 0)
            {
                (box.Position, box.Euler, box.LocalScale) = (Point(3), Point(180), new(i % 100 == 0 ? -1 : 1, 0.5f + i / 250f, 1));
                (mesh.Position, mesh.Euler, mesh.LocalScale) = (box.Position, box.Euler, box.LocalScale);
            }
            Vector3 from = Vector3.Normalize(Point(1)) * 40, along = Vector3.Normalize(Point(8) - from);
            // Even rounds get radius 0, which makes the ball a ray; odd rounds get up to 3.
            float radius = i % 2 * random.NextSingle() * 3;
            bool hit = Casts.Ball(from, radius, along, out Hit a, mask: 1 << 1);
            Assert.True(hit == Casts.Ball(from, radius, along, out Hit b, mask: 1 << 2)
                && (!hit || Math.Abs(a.Distance - b.Distance) < 1e-3f && (a.Normal - b.Normal).Length() < 0.02f),
                $"{i}: {a.Distance} {a.Normal}, {b.Distance} {b.Normal}");
            hits += hit ? 1 : 0;

            from = Point(9);
            bool touch = Casts.Overlap(from, radius, touched, 1 << 2) > 0;
            // Only one direction is asked: whatever touches the mesh must touch the box, with 1e-4
            // to spare for rounding. A box touched alone passes.
            Assert.True(!touch || Casts.Overlap(from, radius + 1e-4f, touched, 1 << 1) > 0, $"{i}: only the mesh is touched");
            touches += touch ? 1 : 0;
            if (i % 10 == 0)
            {
                (other.Position, other.Euler) = (Point(9), Point(180));
                FrameLoop.Run(0.01);
                // Take returns text, so this adds up characters: "+box,+mesh" counts as 10. It
                // serves only to show that messages came.
                pairs += listener.Take().Length;
            }
        }
        Assert.True(hits > 100 && touches > 20 && pairs > 20 && boxShape.Bounds.Size.X > 0
            && (boxShape.Bounds.Size - meshShape.Bounds.Size).Length() < 1e-3f, $"{hits} {touches} {pairs}");

        Vector3 Point(float size) => new Vector3(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * size;
    }

    [Fact]
    public void Triggers_tell_who_enters_and_leaves()
    {
        var camera = new Node("camera");
        // The mask lets in layer 3 only, so the person on layer 4 is never told although it stands
        // in the same place as the near one.
        camera.Add(new Collider { Kind = ColliderKind.Ball, Trigger = true, Radius = 5, Mask = 1 << 3 });
        Listener listener = camera.Add(new Listener());
        Node near = Person("near", 3), other = Person("other layer", 4), far = Person("far", 3);
        far.Position = new(50, 0, 0);
        Frame();
        Assert.Equal("+near", listener.Take());
        Frame();
        // Staying inside is not told again; only changes are.
        Assert.Equal("", listener.Take());
        camera.Position = new(50, 0, 0);
        Frame();
        // In one frame the leaving is told before the entering.
        Assert.Equal("-near,+far", listener.Take());
        far.Active = false;
        Frame();
        Assert.Equal("-far", listener.Take());
        far.Active = true;
        Frame();
        Scene.DestroyNow(far);
        Frame();
        // Nothing was taken since far came back, so its entering is still in the list. Destroying
        // it adds no "-far", unlike switching it off above.
        Assert.Equal("+far", listener.Take());

        static Node Person(string name, int layer)
        {
            var node = new Node(name) { Layer = layer };
            node.Add(new Collider { Size = new(10, 30, 10) });
            return node;
        }

        static void Frame() => FrameLoop.Run(0.02);
    }

    [Fact]
    public void Moving_colliders_and_casting_allocates_nothing()
    {
        var nodes = new List<Node>();
        for (int i = 0; i < 500; i++)
        {
            nodes.Add(new Node($"{i}") { Position = new(i * 10, 0, 0) });
            nodes[i].Add(new Collider { Kind = i % 2 == 0 ? ColliderKind.Ball : ColliderKind.Box });
        }
        // Made outside Step, so that the array does not count as garbage of the casts.
        var into = new Hit[100];
        Assert.Equal(0, Garbage.Of(1, Step));

        void Step()
        {
            for (int i = 0; i < nodes.Count; i++)
            {
                nodes[i].LocalPosition += new Vector3(0, i % 7, 0);
                Casts.RayAll(new(i * 10, 1000, 0), -Vector3.UnitY, into);
                Casts.Ball(new(i * 10, 1000, 0), 5, -Vector3.UnitY, out _);
            }
        }
    }

    /// <summary>
    /// Distance along the ray to the triangle's plane, or infinity for a miss. The normal follows
    /// the winding, and toward is positive only when the ray flies against it, so backs and
    /// parallel rays leave before their quotient is used. The point is inside when it lies on the
    /// inner side of all three edges.
    /// </summary>
    private static double RayDistance(Vector3 from, Vector3 along, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 n = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        double toward = -Vector3.Dot(n, along), distance = Vector3.Dot(n, from - a) / toward;
        if (toward <= 0 || distance < 0)
        {
            return double.PositiveInfinity;
        }
        Vector3 p = from + (float)distance * along;
        bool inside = Vector3.Dot(Vector3.Cross(b - a, p - a), n) >= 0 && Vector3.Dot(Vector3.Cross(c - b, p - b), n) >= 0
            && Vector3.Dot(Vector3.Cross(a - c, p - c), n) >= 0;
        return inside ? distance : double.PositiveInfinity;
    }

    /// <summary>Steps on by what is surely free until the ball touches.</summary>
    private static double BallDistance(Vector3 from, Vector3 along, float radius, Vector3 a, Vector3 b, Vector3 c)
    {
        // Triangles seen from behind or edge-on do not count, as with rays.
        if (Vector3.Dot(Vector3.Cross(b - a, c - a), along) >= 0)
        {
            return double.PositiveInfinity;
        }
        double distance = 0;
        // The limit of 600 is ample for starts 260 from the origin, and the step limit ends
        // approaches that creep along without touching.
        for (int i = 0; i < 2000 && distance < 600; i++)
        {
            // The gap between ball and triangle is free in every direction, so stepping on by it
            // cannot jump over a contact. The steps shrink near the surface, hence the small
            // threshold below.
            double free = Distance(from + (float)distance * along, a, b, c) - radius;
            if (free < 1e-4)
            {
                return distance;
            }
            distance += free;
        }
        return double.PositiveInfinity;
    }

    /// <summary>
    /// Drops p onto the plane; if its foot q lies inside the triangle the height is the answer,
    /// otherwise the nearest of the three edges.
    /// </summary>
    private static double Distance(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 n = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        float height = Vector3.Dot(n, p - a);
        Vector3 q = p - height * n;
        bool inside = Vector3.Dot(Vector3.Cross(b - a, q - a), n) >= 0 && Vector3.Dot(Vector3.Cross(c - b, q - b), n) >= 0
            && Vector3.Dot(Vector3.Cross(a - c, q - c), n) >= 0;
        return inside ? Math.Abs(height) : Math.Min(Edge(a, b), Math.Min(Edge(b, c), Edge(c, a)));

        // The clamp holds the nearest point between the two ends. They must differ, as their
        // squared distance is the divisor.
        double Edge(Vector3 from, Vector3 to) =>
            Vector3.Distance(p, from + Math.Clamp(Vector3.Dot(p - from, to - from) / (to - from).LengthSquared(), 0, 1) * (to - from));
    }

    private sealed class Listener : Behaviour
    {
        private readonly List<string> _told = [];

        /// <summary>
        /// Empties the list as well, so each call tells only what came since the one before, in
        /// order of arrival.
        /// </summary>
        public string Take()
        {
            string told = string.Join(',', _told);
            _told.Clear();
            return told;
        }

        protected override void TriggerEnter(Collider other) => _told.Add($"+{other.Name}");

        protected override void TriggerLeave(Collider other) => _told.Add($"-{other.Name}");
    }
}
