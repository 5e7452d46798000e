namespace Kit;

/// <summary>Windows rise a little and grow from slightly smaller when they appear, and go faster than they came.</summary>
public sealed class WindowMotion : Behaviour
{
    private bool _hasHome;
    private float _time;
    private float _length;
    private bool _closing;

    /// <summary>A window that goes in the frame in which it came makes no sound.</summary>
    private bool _isNew;
    private Action? _closed;

    /// <summary>Where the window comes to rest.</summary>
    public Vector3 Home
    {
        get;
        set
        {
            (field, _hasHome) = (value, true);
            if (Node is not null)
            {
                Node.LocalPosition = value;
            }
        }
    }

    /// <summary>Nobody asked for this window.</summary>
    public bool IsSilent { get; init; }

    /// <summary>Plays the way in again.</summary>
    public void Open() => TurnedOn();

    /// <summary>Plays the way out, then calls back. A second call does nothing.</summary>
    public void Close(Action closed)
    {
        if (_closing)
        {
            return;
        }
        if (!IsOn)
        {
            closed();
            return;
        }
        (_closing, _closed, _time, _length) = (true, closed, 0, Times.WindowClose);
        Enabled = true;
        if (!_isNew)
        {
            Sound(CSEManager.JoyConSE.Close);
        }
    }

    protected override void Created()
    {
        if (!_hasHome)
        {
            Home = Node.LocalPosition;
        }
    }

    protected override void TurnedOn()
    {
        if (!_closing)
        {
            (_time, _length) = (0, Times.WindowOpen);
            Show(0);
            _isNew = true;
        }
    }

    /// <summary>Most windows simply go.</summary>
    protected override void TurnedOff()
    {
        if (!_closing && !_isNew)
        {
            Sound(CSEManager.JoyConSE.Close);
        }
    }

    protected override void LateFrame()
    {
        if (float.IsPositiveInfinity(_length))
        {
            return; // open: nothing more to do until it closes
        }
        if (_isNew && !_closing)
        {
            _isNew = false;
            Sound(CSEManager.JoyConSE.Open);
        }
        _time += FrameTime.RealDelta;
        float t = Times.Moves ? Math.Min(_time / _length, 1) : 1;
        Show(_closing ? 1 - Times.EaseIn.At(t) : Times.EaseOut.At(t));
        if (t >= 1 && _closing)
        {
            Enabled = false;
            _closed?.Invoke();
        }
        else if (t >= 1)
        {
            _length = float.PositiveInfinity;
        }
    }

    private void Sound(CSEManager.JoyConSE sound)
    {
        if (!IsSilent)
        {
            ControlSounds.Play(sound);
        }
    }

    private void Show(float share)
    {
        Node.LocalScale = new(new Vector2(Times.WindowFromScale + (1 - Times.WindowFromScale) * share), 1);
        Node.LocalPosition = Home - new Vector3(0, Times.WindowRise * (1 - share), 0);
        if (Node.Get<Widget>() is { } widget)
        {
            widget.Alpha = share;
        }
    }
}
