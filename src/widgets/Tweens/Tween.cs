namespace Widgets;

/// <summary>Moves one value of its node from a start to an end. It is enabled while it runs.</summary>
/// <remarks>Every <see cref="Play"/> ends in <see cref="OnFinished"/>, also one that has nowhere to go, unless the tween is disabled before.</remarks>
public abstract class Tween : Behaviour
{
    /// <summary>The frame that opened a window is long: the opening must still be seen from its start.</summary>
    private const float LongestFirstStep = 1 / 30f;

    private float _waited;
    private bool _first = true;

    /// <summary>Seconds for the whole way.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Seconds before a fresh start; playing on or back does not wait again.</summary>
    public float Delay { get; set; }

    public Loop Loop { get; set; }
    public Bezier Curve { get; set; }

    /// <summary>False follows the game's time, which may stand still.</summary>
    public bool RealTime { get; set; } = true;

    /// <summary>How far in time: 0 at the start, 1 at the end.</summary>
    public float Factor { get; private set; }

    /// <summary>1 towards the end, -1 towards the start.</summary>
    public int Direction { get; private set; } = 1;

    public Callbacks OnFinished { get; } = new();

    /// <summary>Goes on from where it stands, towards the end or back to the start.</summary>
    public void Play(bool forward)
    {
        Direction = forward ? 1 : -1;
        _first = true;
        Enabled = true;
    }

    /// <summary>From the start again, or from the end when it runs backwards; the delay counts again.</summary>
    public void Restart()
    {
        Factor = Direction > 0 ? 0 : 1;
        _waited = 0;
        Sample(Factor, false);
        Play(Direction > 0);
    }

    /// <summary>Shows the value for a place in time, without playing.</summary>
    public void Sample(float factor, bool finished)
    {
        Factor = Math.Clamp(factor, 0, 1);
        Apply(Curve.At(Factor), finished);
    }

    /// <summary>The node's tween of this kind, or a new one, starts from its beginning. It keeps its handlers and its curve.</summary>
    /// <remarks>Set both ends, then call <see cref="Restart"/> to show the first at once; else it shows in the next frame.</remarks>
    public static T Begin<T>(Node node, float duration) where T : Tween, new()
    {
        T tween = node.GetOrAdd<T>();
        tween.Duration = duration;
        tween.Delay = 0;
        tween.Loop = Loop.Once;
        tween.Factor = 0;
        tween._waited = 0;
        tween.Play(true);
        return tween;
    }

    /// <param name="share">The share of the way, after the curve.</param>
    protected abstract void Apply(float share, bool finished);

    protected override void Frame()
    {
        float step = RealTime ? Math.Min(FrameTime.RealDelta, FrameTime.MaxDelta) : FrameTime.Delta;
        if (_first)
        {
            _first = false;
            step = Math.Min(step, LongestFirstStep);
        }
        if (_waited < Delay)
        {
            _waited += step;
            step = _waited - Delay;
            if (step < 0)
            {
                return;
            }
        }
        float factor = Duration > 0 ? Factor + Direction * step / Duration : Direction > 0 ? 1 : 0;
        bool end = Direction > 0 ? factor >= 1 : factor <= 0;
        if (!end || Loop == Loop.Once || Duration <= 0)
        {
            Sample(factor, end);
            if (end)
            {
                Enabled = false;
                OnFinished.Run();
            }
            return;
        }
        float over = Math.Min(Direction > 0 ? factor - 1 : -factor, 1);
        if (Loop == Loop.ThereAndBack)
        {
            Direction = -Direction;
        }
        Sample(Direction > 0 ? over : 1 - over, false);
    }
}
