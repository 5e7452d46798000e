/*
 * Works out the sizes and places of a flow and of what stands in it. A pass runs from the
 * outermost flow: it measures and resizes on X, then does both on Y. Measuring gathers what the
 * items want into tracks, from the inside out; resizing hands the room down again. The Y pass
 * relies on the present items and column places left by the X pass, so this order is fixed.
 */
namespace Kit;

/// <summary>Every flow is a table: a row has one line, a column one column, a pile one cell. A track is a column or a line of it.</summary>
public sealed partial class Flow
{
    /// <summary>The items that take part in the present pass.</summary>
    private readonly List<FlowItem> _present = [];

    private Track[] _tracks = [];
    private Track[] _lines = [];

    /// <summary>After the steps that change texts.</summary>
    protected override int StepOrder => 2000;

    public override bool IsPresent => Node.Active && (Ground != Ground.None || Grows != Vector2.Zero || Fixed != Vector2.Zero || HasContent);

    private bool HasContent => _items.Exists(static item => item.Live() && item.IsPresent);

    /// <summary>Places everything now, from the outermost flow on. It happens by itself before each drawing; call it only to read a size.</summary>
    public void Arrange()
    {
        if (Owner is not null)
        {
            Owner.Arrange();
            return;
        }
        for (int axis = X; axis <= Y; axis++)
        {
            Measure(axis);
            Resize(axis, Wanted[axis], 0);
        }
        if (IsPinned)
        {
            MoveTo(Pin());
        }
    }

    internal override void Resize(int axis, float size, float align)
    {
        // Its own widget comes first, since Place reads the new rectangle.
        base.Resize(axis, size, align);
        Span<Track> tracks = Tracks(axis);
        float spare = Track.Share(tracks, size - Around(axis, tracks.Length));
        // With 40 units to spare, centred content starts 20 further in. Negative spare counts as
        // zero, so content that is too large starts at the padding.
        float start = Padding[axis] + MathF.Round(Math.Max(spare, 0) * Share(ContentAt, axis));
        foreach (ref Track track in tracks)
        {
            track.Start = start;
            start += track.Size + Gap[axis];
        }
        for (int i = 0; i < _present.Count; i++)
        {
            FlowItem item = _present[i];
            float room = tracks[TrackOf(i, axis)].Size;
            bool fills = item.Fixed[axis] == 0 && (item.Greed[axis] > 0 || item.Stretches(axis));
            // Least wins over the room: an item that wants 200 in a track of 150, with a Least of
            // 160, gets 160 and sticks out.
            item.Resize(axis, Math.Max(fills ? room : Math.Min(item.Wanted[axis], room), item.Least[axis]), Share(AlignmentOf(item), axis));
            // Places wait for the Y pass, when both sizes and both track starts are known.
            if (axis == Y)
            {
                Place(item, _tracks[TrackOf(i, X)], _lines[TrackOf(i, Y)]);
            }
        }
    }

    /// <summary>Flows are as wide as their column, and those with a ground as high as their row.</summary>
    internal override bool Stretches(int axis) => Alignment is null && (axis == X || Ground != Ground.None);

    protected override void TurnedOn() => LateFrame();

    protected override void LateFrame()
    {
        if (Owner is null)
        {
            Arrange();
        }
    }

    private protected override void MeasureContent(int axis)
    {
        if (axis == X)
        {
            CollectPresent();
        }
        Span<Track> tracks = Tracks(axis);
        // The arrays are reused, and the maxima below would otherwise keep sizes from earlier
        // passes.
        tracks.Clear();
        for (int i = 0; i < _present.Count; i++)
        {
            FlowItem item = _present[i];
            item.Measure(axis);
            ref Track track = ref tracks[TrackOf(i, axis)];
            track.Wanted = Math.Max(track.Wanted, item.Wanted[axis]);
            track.Least = Math.Max(track.Least, item.Least[axis]);
            track.IsGreedy |= item.Greed[axis] > 0;
            Greed[axis] = Math.Max(Greed[axis], item.Greed[axis]);
        }
        Wanted[axis] = Least[axis] = Around(axis, tracks.Length);
        foreach (ref Track track in tracks)
        {
            Wanted[axis] += track.Wanted;
            Least[axis] += track.Least;
            // Holds for the single track across a row or a column, and for a pile on both axes,
            // but not for a lone item along its row.
            track.Fills = tracks.Length == 1 && (_columns == Piled || IsRow == (axis == Y));
        }
    }

    /// <summary>0 at the left or the top.</summary>
    private static float Share(Pivot place, int axis) => axis == X ? place.Offset().X : 1 - place.Offset().Y;

    private Pivot AlignmentOf(FlowItem item) => item.Alignment ?? (_columns is Piled or 1 or OneRow ? ContentAt : Pivot.Left);

    private float Around(int axis, int tracks) => 2 * Padding[axis] + Math.Max(tracks - 1, 0) * Gap[axis];

    private int TrackOf(int item, int axis) => _columns == Piled ? 0 : axis == X ? item % _columns : item / _columns;

    private Span<Track> Tracks(int axis)
    {
        int count = _present.Count == 0 ? 0 : axis == Y || _columns == Piled ? TrackOf(_present.Count - 1, axis) + 1 : Math.Min(_present.Count, _columns);
        ref Track[] tracks = ref axis == X ? ref _tracks : ref _lines;
        if (tracks.Length < count)
        {
            tracks = new Track[count];
        }
        return tracks.AsSpan(0, count);
    }

    private void CollectPresent()
    {
        _items.RemoveAll(static item => !item.Live());
        _present.Clear();
        foreach (FlowItem item in _items)
        {
            if (item.IsPresent)
            {
                _present.Add(item);
            }
        }
        // Acts only when the blank page becomes, or stops being, the only one present.
        if (_blank is not null && _isSheetAway != (_present.Count == 1 && _present[0] == _blank))
        {
            _isSheetAway = !_isSheetAway;
            ShowSheet(!_isSheetAway);
        }
    }

    private void Place(FlowItem item, in Track column, in Track line)
    {
        RectF own = Widget.Rect, its = item.Widget.Rect;
        Pivot align = AlignmentOf(item);
        float left = column.Start + MathF.Round((column.Size - its.Width) * Share(align, X));
        float top = line.Start + MathF.Round((line.Size - its.Height) * Share(align, Y));
        // Y points up, so the distance from the top is subtracted. Taking off the item's own edge
        // allows for its pivot: with its left edge due at 36, a widget 60 wide with a central
        // pivot has its node at 66.
        item.MoveTo(new(own.X + left - its.X, own.Top - top - its.Top));
    }
}
