namespace Widgets;

/// <summary>Something to switch on and off by a click.</summary>
public class Toggle : Behaviour, ITouched
{
    private static readonly List<Toggle> s_on = [];

    private bool _value;
    private bool _known;

    /// <summary>Of the toggles with the same number at most one is on; 0 for none. A click does not turn the last one off.</summary>
    public int Group { get; set; }

    /// <summary>A click turns the last one of a group off too.</summary>
    public bool CanBeNone { get; set; }

    public bool StartsOn { get; set; }

    /// <summary>The widget that shows that it is on, by its alpha.</summary>
    public Widget? Mark { get; set; }

    /// <summary>Seconds in which the mark comes and goes.</summary>
    public float Duration { get; set; } = 0.1f;

    public Callbacks OnChange { get; } = new();

    public bool Value
    {
        get => _known ? _value : StartsOn;
        set => Set(value, notify: true);
    }

    /// <summary>The toggle of that group that is on, if any.</summary>
    public static Toggle? ActiveOf(int group) => s_on.Find(t => t.Group == group && t.Value);

    public void Set(bool value, bool notify)
    {
        bool changed = Value != value;
        _known = true;
        _value = value;
        if (changed)
        {
            if (value && Group != 0)
            {
                TurnOthersOff(notify);
            }
            Show(instant: !IsOn);
            if (notify)
            {
                OnChange.Run();
            }
        }
    }

    protected override void TurnedOn()
    {
        s_on.Add(this);
        if (!_known)
        {
            (_known, _value) = (true, StartsOn);
        }
        Show(instant: true);
    }

    protected override void TurnedOff() => s_on.Remove(this);

    void ITouched.OnClick()
    {
        if (IsOn && !(Value && Group != 0 && !CanBeNone))
        {
            Value = !Value;
        }
    }

    private void TurnOthersOff(bool notify)
    {
        for (int i = s_on.Count - 1; i >= 0; i = Math.Min(i, s_on.Count) - 1)
        {
            if (s_on[i] != this && s_on[i].Group == Group)
            {
                s_on[i].Set(false, notify);
            }
        }
    }

    private void Show(bool instant)
    {
        if (!Mark.Live())
        {
            return;
        }
        float alpha = _value ? 1 : 0;
        if (instant || Duration <= 0)
        {
            if (Mark.Node.Get<FadeTween>() is { } running)
            {
                running.Enabled = false;
            }
            Mark.Alpha = alpha;
        }
        else
        {
            FadeTween.Begin(Mark.Node, Duration, alpha);
        }
    }
}
