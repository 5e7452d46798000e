namespace Widgets;

/// <summary>What widgets and panels have in common: a rectangle that can be drawn, faded and held by its sides.</summary>
public abstract partial class Area : Behaviour
{
    /// <summary>Higher ones are drawn over lower ones. There is no limit.</summary>
    public int Depth
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                OrderChanged();
            }
        }
    }

    /// <summary>Its own share; see <see cref="DrawnAlpha"/>.</summary>
    public abstract float Alpha { get; set; }

    /// <summary>Its own alpha times that of all widgets and panels above.</summary>
    public float DrawnAlpha => NotBuilt.Yet<float>();

    /// <summary>In the world: lower left, upper left, upper right, lower right. The array is used again by the next call.</summary>
    public abstract Vector3[] Corners { get; }

    /// <summary>The panel that draws it; for a panel, the one above.</summary>
    public Panel? Panel => NotBuilt.Yet<Panel?>();

    private protected abstract void OrderChanged();
}
