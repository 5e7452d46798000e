namespace Widgets;

/// <summary>What a widget shows, as rectangles with a piece of a texture and a colour. A widget keeps its own.</summary>
public sealed class Quads
{
    private QuadVertex[] _vertices = new QuadVertex[4];
    private QuadRun[] _runs = new QuadRun[1];
    private bool _boundsAreOld = true;
    private Vector2 _min, _max;

    /// <summary>Vertices, four for each quad: lower left, upper left, upper right, lower right.</summary>
    public int Count { get; private set; }

    /// <summary>The corners are whole pixels apart at this many pixels a unit: texts. 0: each corner goes to its nearest pixel.</summary>
    internal float GridDensity { get; set; }

    internal ReadOnlySpan<QuadVertex> Vertices => _vertices.AsSpan(0, Count);

    internal ReadOnlySpan<QuadRun> Runs => _runs.AsSpan(0, RunCount);

    internal int RunCount { get; private set; }

    /// <summary>Someone destroyed a texture that is shown here.</summary>
    internal bool HasLostTexture
    {
        get
        {
            foreach (ref readonly QuadRun run in Runs)
            {
                if (run.Texture is { IsDestroyed: true })
                {
                    return true;
                }
            }
            return false;
        }
    }

    /// <summary>The quads after this show pieces of that texture; null gives plain colour.</summary>
    public void Use(Texture? texture) =>
        Use(texture, texture is null ? QuadLook.Plain : texture.IsPremultiplied ? QuadLook.Premultiplied : QuadLook.Straight);

    /// <param name="place">In units around the widget's node.</param>
    /// <param name="uv">0 to 1 from the texture's lower left; a negative size mirrors.</param>
    public void Add(RectF place, RectF uv, Colour colour)
    {
        uint packed = Pack(colour);
        Span<QuadVertex> v = Next();
        v[0] = new(new(place.X, place.Y), new(uv.X, uv.Y), packed);
        v[1] = new(new(place.X, place.Top), new(uv.X, uv.Top), packed);
        v[2] = new(new(place.Right, place.Top), new(uv.Right, uv.Top), packed);
        v[3] = new(new(place.Right, place.Y), new(uv.Right, uv.Y), packed);
    }

    /// <summary>Any four corners, in the order of <see cref="Count"/>.</summary>
    public void Add(ReadOnlySpan<Vector2> places, ReadOnlySpan<Vector2> uvs, Colour colour)
    {
        uint packed = Pack(colour);
        Span<QuadVertex> v = Next();
        for (int i = 0; i < 4; i++)
        {
            v[i] = new(places[i], uvs[i], packed);
        }
    }

    /// <summary>Moves a vertex that is already there, for <see cref="Widget.AfterQuads"/>.</summary>
    public void Move(int vertex, Vector2 by)
    {
        if ((uint)vertex < (uint)Count)
        {
            _vertices[vertex].Place += by;
            _boundsAreOld = true;
        }
    }

    /// <summary>Moves upright quads and cuts off what then stands outside the room, pictures too: a text field scrolls its text so.</summary>
    internal void Slide(int firstVertex, Vector2 by, RectF room)
    {
        for (int i = firstVertex; i + 3 < Count; i += 4)
        {
            Span<QuadVertex> v = _vertices.AsSpan(i, 4);
            Vector2 low = v[0].Place + by, high = v[2].Place + by, uvLow = v[0].Uv, uvHigh = v[2].Uv;
            Vector2 cutLow = Cut(low, room), cutHigh = Cut(high, room), size = Vector2.Max(high - low, new(1e-6f));
            Vector2 newLow = uvLow + (cutLow - low) / size * (uvHigh - uvLow), newHigh = uvLow + (cutHigh - low) / size * (uvHigh - uvLow);
            (v[0].Place, v[0].Uv) = (cutLow, newLow);
            (v[1].Place, v[1].Uv) = (new(cutLow.X, cutHigh.Y), new(newLow.X, newHigh.Y));
            (v[2].Place, v[2].Uv) = (cutHigh, newHigh);
            (v[3].Place, v[3].Uv) = (new(cutHigh.X, cutLow.Y), new(newHigh.X, newLow.Y));
        }
        _boundsAreOld = true;
    }

    public void Clear()
    {
        Count = 0;
        RunCount = 0;
        GridDensity = 0;
        _boundsAreOld = true;
    }

    /// <summary>A quad with a colour for its lower and one for its upper side.</summary>
    internal void Add(RectF place, RectF uv, uint lower, uint upper)
    {
        Span<QuadVertex> v = Next();
        v[0] = new(new(place.X, place.Y), new(uv.X, uv.Y), lower);
        v[1] = new(new(place.X, place.Top), new(uv.X, uv.Top), upper);
        v[2] = new(new(place.Right, place.Top), new(uv.Right, uv.Top), upper);
        v[3] = new(new(place.Right, place.Y), new(uv.Right, uv.Y), lower);
    }

    /// <summary>A plain quad with a colour for each side.</summary>
    internal void AddSideways(RectF place, Colour left, Colour right)
    {
        (uint atLeft, uint atRight) = (Pack(left), Pack(right));
        Span<QuadVertex> v = Next();
        v[0] = new(new(place.X, place.Y), default, atLeft);
        v[1] = new(new(place.X, place.Top), default, atLeft);
        v[2] = new(new(place.Right, place.Top), default, atRight);
        v[3] = new(new(place.Right, place.Y), default, atRight);
    }

    internal void Use(Texture? texture, QuadLook look)
    {
        if (RunCount > 0 && _runs[RunCount - 1] is { } last)
        {
            if (last.Texture == texture && last.Look == look)
            {
                return;
            }
            if (last.First == Count)
            {
                RunCount--;
            }
        }
        if (RunCount == _runs.Length)
        {
            Array.Resize(ref _runs, RunCount * 2);
        }
        _runs[RunCount++] = new(texture, look, Count);
    }

    /// <summary>The rectangle around all quads.</summary>
    internal (Vector2 Min, Vector2 Max) Bounds
    {
        get
        {
            if (_boundsAreOld)
            {
                _boundsAreOld = false;
                (_min, _max) = (new(float.MaxValue), new(float.MinValue));
                foreach (ref readonly QuadVertex vertex in Vertices)
                {
                    _min = Vector2.Min(_min, vertex.Place);
                    _max = Vector2.Max(_max, vertex.Place);
                }
            }
            return (_min, _max);
        }
    }

    internal static uint Pack(Colour c) => new Colour(c.R * c.A, c.G * c.A, c.B * c.A, c.A).ToRgba32();

    private static Vector2 Cut(Vector2 place, RectF room) => Vector2.Clamp(place, new(room.X, room.Y), new(room.Right, room.Top));

    private Span<QuadVertex> Next()
    {
        if (RunCount == 0)
        {
            Use(null, QuadLook.Plain);
        }
        if (Count + 4 > _vertices.Length)
        {
            Array.Resize(ref _vertices, _vertices.Length * 2);
        }
        Count += 4;
        _boundsAreOld = true;
        return _vertices.AsSpan(Count - 4, 4);
    }
}
