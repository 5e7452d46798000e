/*
 * Animates two bars, one for the present share and one for the part just lost. Setting Value or
 * Length stores the number and enables the behaviour; LateFrame then moves both shares frame by
 * frame and disables it once they have arrived. Set jumps straight to the end state.
 */
namespace Kit;

/// <summary>A filled bar that moves at once; the part just lost follows a little later.</summary>
public sealed class Gauge : Behaviour
{
    private float _shown = 1, _lostFrom = 1, _lostShown = 1, _wait;

    public required Widget Fill { get; init; }
    public required Widget Lost { get; init; }

    /// <summary>Of the full bar, in units.</summary>
    public required float Length
    {
        get;
        set
        {
            field = value;
            Enabled = true;
        }
    }

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field != value)
            {
                // A further drop starts from where the lost bar stands: falling from 0.4 to 0.2
                // while it shows 0.7 keeps 0.7 and restarts the delay.
                if (value < field)
                {
                    (_lostFrom, _wait) = (Math.Max(_lostShown, field), -Times.GaugeLostDelay);
                }
                field = value;
                Enabled = true;
            }
        }
    } = 1;

    /// <summary>Without any movement: for the first value.</summary>
    public void Set(float value)
    {
        Value = value;
        _shown = _lostFrom = _lostShown = Value;
        Show();
    }

    protected override void Created() => Show();

    protected override void LateFrame()
    {
        _shown += (Value - _shown) * Math.Min(1, FrameTime.RealDelta / Times.Gauge * 4);
        _wait += FrameTime.RealDelta;
        float t = Times.EaseIn.At(Math.Clamp(_wait / Times.GaugeLost, 0, 1));
        _lostShown = Math.Max(Value, _lostFrom + (Value - _lostFrom) * t);
        // The fill covers a fraction of the remaining way each frame, so it needs a tolerance to
        // finish.
        if (Math.Abs(_shown - Value) < 0.001f && t >= 1)
        {
            _shown = _lostShown = _lostFrom = Value;
            Enabled = false;
        }
        Show();
    }

    private void Show()
    {
        Put(Fill, _shown);
        Put(Lost, _lostShown);
    }

    private void Put(Widget bar, float share)
    {
        int width = (int)MathF.Round(Length * share);
        // Switched off at zero, because a MinWidth above zero would leave a stub of an empty bar.
        bar.Node.Active = width > 0;
        bar.SetSize(Math.Max(width, bar.MinWidth), bar.Height);
    }
}
