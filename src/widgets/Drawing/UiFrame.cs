/*
 * Turns the panels a camera sees into one vertex array and a list of batches that index into it.
 * Collect empties the last picture, then goes panel by panel and widget by widget: AddRun copies
 * the vertices, Place fills in their positions and Fade applies the alpha. Room keeps one batch
 * open for as long as clip, size and textures allow, and Close notes why it ended. Batches and
 * clip sets are pooled, so the counters, not the list lengths, say what is valid.
 */
namespace Widgets;

/// <summary>All that one camera shows of the interface now, in drawing order and ready for upload. Its memory is used again each frame.</summary>
internal sealed class UiFrame
{
    /// <summary>As many as 16-bit vertex numbers reach.</summary>
    public const int MostQuads = 16384;

    /// <summary>
    /// Below this, the share that Fade works with would round to 0 of 256.
    /// </summary>
    private const float NoAlpha = 1 / 512f;
    private const float Nudge = 0.001f; // so that halves that are a hair too small still go up

    private readonly List<UiBatch> _batches = [];
    private readonly List<ClipSet> _clips = [];
    private readonly List<Renderer> _models = [];
    private int _clipCount;
    private Eye _eye;
    /// <summary>
    /// The batch that still takes quads; null at the start, after a Close and after models.
    /// </summary>
    private UiBatch? _open;

    /// <summary>
    /// Grows but never shrinks; what lies beyond QuadCount * 4 is left from earlier frames.
    /// </summary>
    public UiVertex[] Vertices { get; private set; } = new UiVertex[1024];

    public int QuadCount { get; private set; }

    public int BatchCount { get; private set; }

    public UiBatch this[int batch] => _batches[batch];

    public void Collect(Camera camera)
    {
        Forget();
        GlyphPages.MakeRoom();
        _eye = new Eye(camera);
        // A text that finds its size may wake handlers, which may change these lists.
        List<Panel> panels = Panel.Sorted();
        // Goes by index and reads Count on each pass, since a foreach would throw if the list
        // changed.
        for (int i = 0; i < panels.Count; i++)
        {
            Panel panel = panels[i];
            if ((camera.Mask & (1u << panel.Node.Layer)) != 0 && panel.DrawnAlpha > NoAlpha)
            {
                Add(panel);
            }
        }
        Close(BatchEnd.Last);
    }

    /// <summary>Keeps the memory but nothing of the last picture, so that closed windows can go.</summary>
    private void Forget()
    {
        for (int i = 0; i < _clipCount; i++)
        {
            _clips[i].Clear();
        }
        for (int i = 0; i < BatchCount; i++)
        {
            _batches[i].Clear();
        }
        // Reset only after the loops above, which need the old counts to know what to clear.
        QuadCount = BatchCount = _clipCount = 0;
        _open = null;
    }

    private void Add(Panel panel)
    {
        ClipSet clip = ClipOf(panel);
        if (clip.IsEmpty)
        {
            return;
        }
        List<Widget> widgets = panel.SortedWidgets();
        for (int i = 0; i < widgets.Count; i++)
        {
            float alpha = widgets[i].DrawnAlpha;
            if (alpha > NoAlpha)
            {
                Add(widgets[i], clip, alpha);
            }
        }
        // Comes after the widgets, so a panel's models are drawn over them but before the next
        // panel.
        AddModels(panel, clip);
    }

    private void AddModels(Panel panel, ClipSet clip)
    {
        _models.Clear();
        PanelModels.Collect(panel, _models);
        if (_models.Count > 0)
        {
            // Ends the open batch so that the models keep their place in the order. Their own
            // batch never becomes the open one, so later quads start a new batch behind it.
            Close(BatchEnd.Shader);
            PanelModels.Cut(_models, clip, _eye);
            UiBatch batch = NextBatch();
            batch.Clip = clip;
            batch.End = BatchEnd.Shader;
            // Copied because _models is emptied for the next panel.
            batch.Models.AddRange(_models);
        }
    }

    private void Add(Widget widget, ClipSet clip, float alpha)
    {
        SeenPlane plane = _eye.Look(widget.Node);
        if (plane.Origin.Z <= 0)
        {
            return; // behind the camera
        }
        float scale = plane.X.Length();
        if (widget.Drawn(scale) is not { } quads || IsOutside(quads, plane, clip))
        {
            return;
        }
        int first = QuadCount * 4;
        var unit = new Vector2(scale, plane.Y.Length());
        ReadOnlySpan<QuadRun> runs = quads.Runs;
        for (int i = 0; i < runs.Length; i++)
        {
            // A run ends where the next one begins, the last at the end of the quads.
            int end = i + 1 < runs.Length ? runs[i + 1].First : quads.Count;
            AddRun(quads.Vertices[runs[i].First..end], runs[i], clip, unit);
        }
        // Taken only now, because AddRun may have replaced Vertices by a larger array. Place pairs
        // these vertices with quads.Vertices from index 0, so the first run must start there.
        Span<UiVertex> added = Vertices.AsSpan(first, QuadCount * 4 - first);
        Place(added, quads, plane, widget.Rests);
        if (alpha < 0.999f)
        {
            // An alpha of 0.5 becomes a share of 128.
            Fade(added, (uint)(alpha * 256 + 0.5f));
        }
    }

    private static bool IsOutside(Quads quads, in SeenPlane plane, ClipSet clip)
    {
        if (!plane.IsFlat)
        {
            // The box below holds only for a flat plane; tilted widgets are kept.
            return false;
        }
        (Vector2 min, Vector2 max) = quads.Bounds;
        Vector2 half = (max - min) * 0.5f, centre = plane.At(min + half);
        // Half the size of the upright box around the turned one: half (10, 5) with X (0, 2) and Y
        // (-2, 0) gives (10, 20).
        Vector2 reach = Vector2.Abs(plane.X * half.X) + Vector2.Abs(plane.Y * half.Y);
        return centre.X + reach.X <= clip.Min.X || centre.X - reach.X >= clip.Max.X || centre.Y + reach.Y <= clip.Min.Y || centre.Y - reach.Y >= clip.Max.Y;
    }

    /// <summary>Copies all but the places.</summary>
    /// <param name="unit">Pixels a unit.</param>
    private void AddRun(ReadOnlySpan<QuadVertex> from, in QuadRun run, ClipSet clip, Vector2 unit)
    {
        bool hasSmaller = run.Texture is { Filter: TextureFilter.Trilinear };
        // Texture size over pixels a unit, so that Smaller gets texels a pixel.
        Vector2 texels = hasSmaller ? new Vector2(run.Texture!.Width, run.Texture.Height) / unit : default;
        while (from.Length > 0)
        {
            uint look = Room(run, clip);
            // A run may be spread over batches: with 16380 quads in the open one, 10 more split
            // into 4 and 6. Room leaves space for at least one quad, so the loop ends.
            int count = Math.Min(from.Length, (MostQuads - _open!.QuadCount) * 4);
            int start = QuadCount * 4;
            if (start + count > Vertices.Length)
            {
                UiVertex[] larger = new UiVertex[Math.Max(Vertices.Length * 2, start + count)];
                Vertices.AsSpan(0, start).CopyTo(larger);
                Vertices = larger;
            }
            Span<UiVertex> to = Vertices.AsSpan(start, count);
            for (int i = 0; i < to.Length; i += 4)
            {
                // Opposite corners give one value for the whole quad, put into the upper 16 bits
                // of look.
                uint full = hasSmaller ? look | Smaller(from[i], from[i + 2], texels) << 16 : look;
                for (int corner = i; corner < i + 4; corner++)
                {
                    ref readonly QuadVertex v = ref from[corner];
                    to[corner] = new(default, v.Uv, v.Colour, full);
                }
            }
            QuadCount += count / 4;
            _open.QuadCount += count / 4;
            from = from[count..];
        }
    }

    /// <summary>
    /// Which of the texture's smaller pictures fits, in sixteenths. It goes by the direction that shrinks less: the strips of a sliced
    /// sprite shrink in one direction only and must stay sharp.
    /// </summary>
    private static uint Smaller(in QuadVertex a, in QuadVertex c, Vector2 texels)
    {
        Vector2 step = Vector2.Abs((c.Uv - a.Uv) * texels / (c.Place - a.Place));
        float least = Math.Min(step.X, step.Y);
        // 64 texels on 16 pixels make 4, so (2 - 0.5) * 16 = 24, or level 1.5. The cap of 255
        // stays just under level 16. NaN from a quad without extent fails the comparison and gives
        // 0.
        return least > 1.5f ? (uint)Math.Min((MathF.Log2(least) - 0.5f) * 16, 255) : 0;
    }

    /// <summary>Puts the corners on whole pixels when the widget rests, so that edges and texts are crisp.</summary>
    private static void Place(Span<UiVertex> to, Quads quads, in SeenPlane plane, bool rests)
    {
        ReadOnlySpan<QuadVertex> from = quads.Vertices;
        Vector2 x = plane.X, y = plane.Y, origin = plane.Middle;
        bool isStraight = plane.IsFlat && rests && Math.Abs(x.Y) < 1e-4f * Math.Abs(x.X) && Math.Abs(y.X) < 1e-4f * Math.Abs(y.Y);
        if (isStraight && quads.GridDensity > 0)
        {
            // Only at the density the grid was made for, within 0.2 percent, do corners snap. At
            // another scale they take the unrounded way at the end.
            if (Math.Abs(x.X - quads.GridDensity) < 0.002f * quads.GridDensity && Math.Abs(y.Y - quads.GridDensity) < 0.002f * quads.GridDensity)
            {
                // Rounded first, so that the distances between corners come out the same wherever
                // the widget stands.
                origin = Nearest(origin);
                for (int i = 0; i < to.Length; i++)
                {
                    to[i].Place = new(Nearest(origin + from[i].Place * quads.GridDensity), 1);
                }
                return;
            }
        }
        else if (isStraight)
        {
            // Signed parts instead of lengths, so a mirrored widget stays mirrored.
            var scale = new Vector2(x.X, y.Y);
            for (int i = 0; i < to.Length; i++)
            {
                to[i].Place = new(Nearest(origin + from[i].Place * scale), 1);
            }
            return;
        }
        for (int i = 0; i < to.Length; i++)
        {
            Vector2 place = from[i].Place;
            // Z carries w, by which the GPU divides; the snapped ways above write finished pixels
            // with a w of 1.
            to[i].Place = plane.Origin + plane.Right * place.X + plane.Up * place.Y;
        }
    }

    /// <summary>
    /// Halves go up, also below zero: 2.4995 becomes 3 and -0.5 becomes 0. MathF.Round would by
    /// default send halves to the even neighbour.
    /// </summary>
    private static Vector2 Nearest(Vector2 v) => new(MathF.Floor(v.X + 0.5f + Nudge), MathF.Floor(v.Y + 0.5f + Nudge));

    /// <param name="share">0 to 256.</param>
    private static void Fade(Span<UiVertex> vertices, uint share)
    {
        const uint Odd = 0x00FF00FF, Half = 0x00800080;
        foreach (ref UiVertex vertex in vertices)
        {
            uint c = vertex.Colour;
            // Scales two channels in one multiplication. At most 255 * 256 + 128 = 65408 fits in
            // 16 bits, so none spills into its neighbour. 200 at share 128 gives 25728 >> 8 = 100.
            // Alpha shrinks with the colour, as the blending expects.
            vertex.Colour = (((c & Odd) * share + Half) >> 8 & Odd) | ((c >> 8 & Odd) * share + Half & ~Odd);
        }
    }

    private ClipSet ClipOf(Panel panel)
    {
        Panel? owner = panel.Clipper;
        for (int i = 0; i < _clipCount; i++)
        {
            // Panels with the same clipper, or with none, share one ClipSet within a frame; Room
            // and UiDevice tell clips apart by reference.
            if (_clips[i].Owner == owner)
            {
                return _clips[i];
            }
        }
        if (_clipCount == _clips.Count)
        {
            _clips.Add(new ClipSet());
        }
        ClipSet clip = _clips[_clipCount++];
        clip.Set(owner, _eye);
        return clip;
    }

    /// <summary>Sees to it that the open batch can take another quad of this run.</summary>
    /// <returns>What the vertices say about their texture.</returns>
    private uint Room(in QuadRun run, ClipSet clip)
    {
        int number = 0;
        if (_open is not null)
        {
            BatchEnd? end = _open.Clip != clip ? BatchEnd.Clip : _open.QuadCount >= MostQuads ? BatchEnd.Full : null;
            // A negative number means that the batch cannot take this texture. Quads without one
            // fit any batch and carry number 0.
            if (end is null && run.Texture is not null && (number = _open.NumberOf(run.Texture)) < 0)
            {
                end = BatchEnd.Material;
            }
            if (end is not null)
            {
                Close(end.Value);
            }
        }
        if (_open is null)
        {
            _open = NextBatch();
            _open.Clip = clip;
            // Asked again, because the number found above belonged to the batch just closed.
            number = run.Texture is null ? 0 : _open.NumberOf(run.Texture);
        }
        // Number 3 with a look of 2 gives 3 + 512 = 515; the upper half stays free for Smaller.
        return (uint)number | ((uint)run.Look << 8);
    }

    private void Close(BatchEnd why)
    {
        if (_open is not null)
        {
            _open.End = why;
            _open = null;
        }
    }

    private UiBatch NextBatch()
    {
        if (BatchCount == _batches.Count)
        {
            _batches.Add(new UiBatch());
        }
        UiBatch batch = _batches[BatchCount++];
        // Batches thus follow each other without gaps in Vertices; one with models takes up no
        // quads.
        batch.FirstQuad = QuadCount;
        return batch;
    }
}
