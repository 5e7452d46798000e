/*
 * Moves the grains once a frame and turns them into quads for each camera. The Effects stage calls
 * Fly on all systems that are turned on: it ages and moves the living, drops the dead, then lets
 * Emit work out how many are due and Bear fill them in. Gather only reads the result. Grains are
 * kept in the world or in the node's own frame, as WorldSpace says, and Place leads from there
 * into the world. Play only sets flags; the burst itself comes with the next Fly.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Birth, flight and drawing.</summary>
public sealed partial class Particles
{
    private const float Fall = 9.81f, NoiseScale = 0.05f;

    private static readonly List<Particles> s_on = [];
    /// <summary>
    /// One generator for all systems, with a fixed seed: the same order of draws gives the same
    /// numbers in each run.
    /// </summary>
    private static readonly Random s_random = new(7);
    /// <summary>
    /// Only the first Count entries live, in no lasting order. What lies behind them is left over
    /// and gets overwritten at birth.
    /// </summary>
    private Grain[] _grains = [];
    private Bounds _bounds = Bounds.Empty;

    public override Bounds Bounds => _bounds.IsEmpty ? new(Node.Position, Node.Position) : _bounds;

    /// <summary>For those that stay in the world: the size of the node when they were born is in them already.</summary>
    private float Scale => ScaleWithParents ? Node.WorldScale.X : Node.LocalScale.X;

    static Particles() => FrameLoop.On(FrameStage.Effects, static () =>
    {
        // Turning a system on or off changes s_on, which must not happen inside this loop: the
        // list's enumerator would throw.
        foreach (Particles particles in s_on)
        {
            particles.Fly(FrameTime.Delta);
        }
    });

    internal override void Gather(in GatherContext context)
    {
        if (Count == 0 || context.Stream is not { } stream || SurfaceOf(0) is not { } surface)
        {
            return;
        }
        int first = stream.Quads;
        Span<QuadStream.Corner> corners = stream.Add(Count);
        Matrix4x4 place = Place;
        // In world space Bear has already put the node's scale into the size, so it must not count
        // twice.
        float scale = WorldSpace ? 1 : Scale;
        for (int i = 0; i < corners.Length / 4; i++)
        {
            ref readonly Grain grain = ref _grains[i];
            float age = grain.Age / grain.Life;
            // Size 2 and EndSize 0.2 at half the life give 2 * (1 - 0.8 * 0.5) * 0.5 = 0.6 from
            // the centre to an edge.
            float half = grain.Size * scale * (1 + (EndSize - 1) * age) * 0.5f;
            Vector3 centre = Vector3.Transform(grain.Place, place), right, up;
            // With FadeNear 2, a grain is fully seen from distance 2 on, half at 1.5 and gone at
            // 1.
            float seen = FadeNear > 0 ? Math.Clamp(2 * context.DistanceTo(centre) / FadeNear - 1, 0, 1) : 1;
            uint colour = (grain.Colour * Colour.Mix(Colour.White, EndColour, age) * Colour.White.WithAlpha(seen)).ToRgba32();
            if (Stretch > 0)
            {
                Vector3 way = Vector3.TransformNormal(grain.Speed, place);
                Vector3 side = Vector3.Cross(way, context.Forward);
                right = side.LengthSquared() > 1e-12f ? Vector3.Normalize(side) * half : context.Right * half;
                // The whole length is the speed times Stretch plus the size: speed 10, Stretch 0.1
                // and size 1 give a quad 2 long and 1 wide. The length test keeps a resting grain
                // from being normalised into NaN.
                up = way * (Stretch * 0.5f) + (way.LengthSquared() > 0 ? Vector3.Normalize(way) * half : default);
            }
            else
            {
                (float sin, float cos) = MathF.SinCos(grain.Turn + grain.Spin * grain.Age);
                right = (context.Right * cos + context.Up * sin) * half;
                up = (context.Up * cos - context.Right * sin) * half;
            }
            Span<QuadStream.Corner> four = corners.Slice(i * 4, 4);
            four[0] = new() { Place = centre - right - up, Colour = colour, Uv = new(0, 0) };
            four[1] = new() { Place = centre - right + up, Colour = colour, Uv = new(0, 1) };
            four[2] = new() { Place = centre + right + up, Colour = colour, Uv = new(1, 1) };
            four[3] = new() { Place = centre + right - up, Colour = colour, Uv = new(1, 0) };
        }
        if (corners.Length > 0)
        {
            context.Pass.Add(
                new() { Surface = surface, Renderer = this, Stream = stream, Part = first, Count = corners.Length / 4, Bones = -1, Place = Matrix4x4.Identity, SoftSpots = true },
                context.DistanceTo(Bounds.Centre));
        }
    }

    /// <summary>From where the grains are kept into the world.</summary>
    private Matrix4x4 Place =>
        WorldSpace ? Matrix4x4.Identity
        : Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Node.Rotation) * Matrix4x4.CreateTranslation(Node.Position);

    private void Fly(float seconds)
    {
        if (seconds <= 0 || !Playing && Count == 0)
        {
            return;
        }
        Vector3 pull = new(0, -Fall * Gravity * seconds, 0);
        if (!WorldSpace)
        {
            // These grains are turned with the node when drawn, so the pull is turned the other
            // way first and still points down in the world.
            pull = Vector3.Transform(pull, Quaternion.Inverse(Node.Rotation));
        }
        Matrix4x4 place = Place;
        Bounds bounds = Bounds.Empty;
        // Held below 1000 before it is narrowed to float, which loses fine steps in large numbers.
        float largest = 0, now = (float)(FrameTime.Now % 1000);
        for (int i = 0; i < Count; i++)
        {
            ref Grain grain = ref _grains[i];
            grain.Age += seconds;
            if (grain.Age >= grain.Life)
            {
                // The last living grain fills the gap, and i steps back so that it gets its own
                // step too. With three grains and the first one dead, the third moves to index 0,
                // Count becomes 2 and index 0 is visited again.
                grain = _grains[--Count];
                i--;
                continue;
            }
            grain.Speed += pull;
            if (SpeedLimit > 0 && grain.Speed.LengthSquared() > SpeedLimit * SpeedLimit)
            {
                grain.Speed = Vector3.Normalize(grain.Speed) * SpeedLimit;
            }
            // The drift is added to the place but not to Speed, so it does not build up and
            // SpeedLimit does not hold it. Turn shifts the waves from grain to grain, but it is 0
            // for those born without Spin.
            Vector3 drift = Noise <= 0 ? default : new Vector3(
                MathF.Sin(grain.Place.Y * NoiseScale + now + grain.Turn), MathF.Sin(grain.Place.Z * NoiseScale + now * 1.3f + grain.Turn),
                    MathF.Sin(grain.Place.X * NoiseScale + now * 0.7f + grain.Turn)) * Noise;
            grain.Place += (grain.Speed + drift) * seconds;
            bounds = bounds.With(Vector3.Transform(grain.Place, place));
            largest = Math.Max(largest, grain.Size + grain.Speed.Length() * Stretch);
        }
        // Births come after the flight, so new grains are first drawn where they were born, at age
        // 0.
        Emit(seconds);
        // The size changes evenly over the life, so the larger of its two ends covers all ages. A
        // turned square reaches only about 0.71 of its size from the centre, which the full size
        // covers.
        var margin = new Vector3(largest * Math.Max(1, EndSize) * (WorldSpace ? 1 : Scale));
        _bounds = bounds.IsEmpty ? bounds : new(bounds.Min - margin, bounds.Max + margin);
    }

    private void Emit(float seconds)
    {
        if (!Playing)
        {
            return;
        }
        _age += seconds;
        bool over = !Loop && _age >= Duration;
        Vector3 here = Node.Position;
        if (_begins)
        {
            _begins = false;
            // The way from where the node was before Play must not count for RateOverDistance.
            _lastPlace = here;
            Bear(Burst);
        }
        if (Emitting && !over)
        {
            _toBeBorn += Rate * seconds + (WorldSpace ? RateOverDistance * Vector3.Distance(here, _lastPlace) : 0);
            int born = (int)_toBeBorn;
            // The fraction is carried over: Rate 10 and steps of 0.25 seconds are due 2.5 each, so
            // 2 are born, then 3.
            _toBeBorn -= born;
            Bear(born);
        }
        _lastPlace = here;
        // A round that is over still counts as playing until its last grain has died.
        Playing = !over || Count > 0;
    }

    private void Bear(int count)
    {
        count = Math.Min(count, Most - Count);
        if (count <= 0)
        {
            return;
        }
        if (Count + count > _grains.Length)
        {
            // Doubling keeps the copies few. The cap at Most never cuts below the need, because
            // count was already limited to the room left.
            Array.Resize(ref _grains, Math.Min(Most, Math.Max(Count + count, _grains.Length * 2)));
        }
        // World grains take the node's scale, turn and place with them at birth; the others get
        // theirs from Place when drawn.
        float scale = WorldSpace ? Scale : 1;
        Quaternion turn = WorldSpace ? Node.Rotation : Quaternion.Identity;
        Vector3 place = WorldSpace ? Node.Position : default;
        for (int i = 0; i < count; i++)
        {
            Vector3 ball = InBall() * Radius;
            // A point on the body is in the world, so for the node's frame it is moved, turned and
            // scaled back, with a floor against a scale of 0. Life has a floor as well, since
            // Gather divides by it.
            _grains[Count++] = new()
            {
                Place = Body.Live() && Body.RandomPoint(s_random) is { } point
                    ? WorldSpace ? point : Vector3.Transform(point - Node.Position, Quaternion.Inverse(Node.Rotation)) / Math.Max(Scale, 1e-6f)
                    : place + Vector3.Transform(ball, turn) * scale,
                Speed = Vector3.Transform(Way(), turn) * (StartSpeed * Varied() * scale),
                Size = StartSize * Varied() * scale,
                Life = Math.Max(1e-3f, Lifetime * Varied()),
                Colour = StartColour,
                Turn = Spin == 0 ? 0 : s_random.NextSingle() * MathF.Tau,
                Spin = Spin * (MathF.PI / 180) * (s_random.NextSingle() * 2 - 1),
            };
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private float Varied() => 1 + (s_random.NextSingle() * 2 - 1) * Variation;

    private Vector3 Way()
    {
        // The cosine, not the angle, is drawn evenly, which spreads the directions evenly over the
        // cone about +Z. Spread 60 gives cosines from 0.5 to 1, and 180 gives -1 to 1.
        float turn = s_random.NextSingle() * MathF.Tau, cos = 1 - s_random.NextSingle() * (1 - MathF.Cos(Math.Clamp(Spread, 0, 180) * MathF.PI / 180));
        float sin = MathF.Sqrt(Math.Max(0, 1 - cos * cos));
        return new(sin * MathF.Cos(turn), sin * MathF.Sin(turn), cos);
    }

    private static Vector3 InBall()
    {
        Vector3 p;
        // Points in the corners of the cube are drawn again, since pulling them in would crowd the
        // ball unevenly.
        do
        {
            p = new Vector3(s_random.NextSingle(), s_random.NextSingle(), s_random.NextSingle()) * 2 - Vector3.One;
        }
        while (p.LengthSquared() > 1);
        return p;
    }

    private struct Grain
    {
        public Vector3 Place, Speed;
        public float Size, Age, Life, Turn, Spin;
        public Colour Colour;
    }
}
