namespace yxMobile;

/// <summary>Brings a frame in from the left and takes it away again. It has its own panel, and is inactive while it is away.</summary>
internal sealed class Slide : Behaviour
{
    private const int Way = 48;

    private Panel _panel = null!;
    private float _shown;
    private Action? _finished;

    /// <summary>It is there, or on its way in.</summary>
    public bool IsIn { get; private set; }

    /// <param name="parent">Stands where the frame's lower left corner comes to rest.</param>
    /// <param name="above">The depth of its panel above the one that it stands in.</param>
    public static Slide Create(Node parent, string name, int above)
    {
        Node node = parent.Add(name, -Way);
        node.Active = false;
        Panel panel = node.Panel(above);
        node.Add(new DepthStep { By = above });
        node.Add<FocusRing>();
        return node.Add(new Slide { _panel = panel });
    }

    /// <summary>A column that grows upwards from the corner.</summary>
    public Flow Column(int width)
    {
        Flow column = Flow.ColumnOn(Node, "Window", Sizes.Small).Wide(width);
        column.Widget.Pivot = Pivot.BottomLeft;
        return column;
    }

    public void Play(bool forward, Action finished)
    {
        (IsIn, _finished) = (forward, finished);
        Node.Active |= forward;
        Place();
        if (!IsOn || !Times.Moves)
        {
            Finish();
        }
    }

    /// <summary>Ends a slide at once.</summary>
    public void Finish()
    {
        if (_finished is not { } finished)
        {
            return;
        }
        (_shown, _finished) = (IsIn ? 1 : 0, null);
        Place();
        Node.Active = IsIn;
        finished();
    }

    protected override void Frame()
    {
        if (_finished is null)
        {
            return;
        }
        _shown = Math.Clamp(_shown + FrameTime.RealDelta / (IsIn ? Times.WindowOpen : -Times.WindowClose), 0, 1);
        Place();
        if (_shown == (IsIn ? 1 : 0))
        {
            Finish();
        }
    }

    private void Place()
    {
        float eased = Times.EaseOut.At(_shown);
        Node.LocalPosition = new(MathF.Round(Way * (eased - 1)), 0, 0);
        _panel.Alpha = eased;
    }
}
