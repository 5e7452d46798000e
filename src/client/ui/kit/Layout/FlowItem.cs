namespace Kit;

/// <summary>On each node that a <see cref="Flow"/> places: how much room its widget wants, and what to do with the room that it gets.</summary>
/// <remarks>Sizes are vectors indexed by axis, so that one piece of code serves widths and heights. All widths are settled before any height.</remarks>
public class FlowItem : Behaviour
{
    internal const int X = 0, Y = 1;

    // As measured for the present pass. Below Least the content would be damaged; Greed is 1 on an axis on which it takes spare room.
    internal Vector2 Wanted, Least, Greed = Vector2.Zero;

    /// <summary>Set by the builder; 0 leaves an axis to the content.</summary>
    internal Vector2 Fixed;

    /// <summary>1 on an axis on which it takes spare room whatever it holds.</summary>
    internal Vector2 Grows;

    private Vector2 _natural = Vector2.Zero, _size = Vector2.Zero, _told, _place = new(float.NaN);
    private bool _paintedOnPaper;

    /// <summary>The flow that places it; null for an outermost one.</summary>
    public Flow? Owner { get; internal set; }

    public Widget Widget => field ??= Node.Get<Widget>() ?? throw new InvalidOperationException($"{Node.Name} needs a widget to stand in a flow.");

    /// <summary>Gets the new size, for a control whose parts must follow.</summary>
    public Action<Vector2>? Resized { get; set; }

    /// <summary>Where it stands in room that is larger; null leaves that to its flow.</summary>
    internal Pivot? Alignment { get; set; }

    /// <summary>Null for a widget whose colour is not the kit's matter.</summary>
    internal Tone? Tone
    {
        get;
        set
        {
            field = value;
            Paint();
        }
    }

    /// <summary>What is absent leaves no gap.</summary>
    public virtual bool IsPresent => Node.Active;

    /// <summary>Asks the widget how much room it wants on one axis.</summary>
    internal void Measure(int axis)
    {
        Greed[axis] = Grows[axis];
        MeasureContent(axis);
        if (Fixed[axis] > 0)
        {
            Wanted[axis] = Least[axis] = Fixed[axis];
            Greed[axis] = 0;
        }
    }

    /// <summary>Takes a size on one axis.</summary>
    /// <param name="align">0 at the left or the top, 1 at the other end.</param>
    internal virtual void Resize(int axis, float size, float align)
    {
        _size[axis] = size;
        Widget.SetSize(axis == X ? (int)size : Widget.Width, axis == Y ? (int)size : Widget.Height);
        if (axis == X)
        {
            return;
        }
        if (Tone is not null && _paintedOnPaper != Owner?.IsOnPaper)
        {
            Paint();
        }
        if (_told != _size)
        {
            _told = _size;
            if (Node.Child("Shadow")?.Get<Widget>() is { } shadow)
            {
                shadow.Pivot = Widget.Pivot;
                shadow.SetSize(Widget.Width, Widget.Height);
            }
            Resized?.Invoke(_size);
        }
    }

    /// <summary>Only a change moves the node, so that a tween may lead it to its place.</summary>
    internal void MoveTo(Vector2 place)
    {
        if (_place != place)
        {
            _place = place;
            Node.LocalPosition = new(place, Node.LocalPosition.Z);
        }
    }

    /// <summary>It fills its room on this axis, though it asks for no spare room.</summary>
    internal virtual bool Stretches(int axis) => false;

    /// <summary>A plain widget wants the size that its owner gave it last.</summary>
    private protected virtual void MeasureContent(int axis)
    {
        int size = axis == X ? Widget.Width : Widget.Height;
        if (size != Math.Max((int)_size[axis], Widget.MinWidth) || _natural[axis] == 0)
        {
            _natural[axis] = size;
        }
        Wanted[axis] = Least[axis] = _natural[axis];
    }

    private void Paint()
    {
        if (Tone is { } tone)
        {
            _paintedOnPaper = Owner?.IsOnPaper == true;
            Widget.Colour = tone.On(_paintedOnPaper).WithAlpha(Widget.Alpha);
        }
    }
}
