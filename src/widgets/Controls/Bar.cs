namespace Widgets;

/// <summary>Shows a value from 0 to 1, as gauges do.</summary>
public class Bar : Behaviour
{
    private float _value;

    public float Value
    {
        get => _value;
        set => _value = value;
    }

    public BarDirection Direction { get; set; }

    /// <summary>The part that grows.</summary>
    public Widget? Foreground { get; set; }

    public Widget? Background { get; set; }

    /// <summary>Of foreground and background together.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Only when the value really changed, also by code.</summary>
    public Callbacks OnChange { get; } = new();
}
