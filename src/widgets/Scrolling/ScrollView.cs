namespace Widgets;

/// <summary>On the node of a clipping panel: moves the panel one way and its clip offset the other, so that the window stands still.</summary>
/// <remarks>Owners may write both values themselves, so no copy of them is kept here.</remarks>
public class ScrollView : Behaviour
{
    public Axes Moves { get; set; } = Axes.Vertical;

    /// <summary>The content glides on when it is let go.</summary>
    public bool Momentum { get; set; } = true;

    public float MomentumAmount { get; set; } = 35;

    /// <summary>Springs back when it was let go outside its range.</summary>
    public bool KeepInside { get; set; } = true;

    /// <summary>Else bars show only while there is something to scroll.</summary>
    public bool ShowBarsAlways { get; set; }

    /// <summary>Which corner of the content <see cref="Reset"/> shows.</summary>
    public Pivot ContentPivot { get; set; }

    public ScrollBar? Horizontal { get; set; }
    public ScrollBar? Vertical { get; set; }

    /// <summary>Around all active widgets below, in the panel's space.</summary>
    public Bounds Bounds => NotBuilt.Yet<Bounds>();

    /// <summary>False while drags and wheel do nothing.</summary>
    public virtual bool ShouldMove => NotBuilt.Yet<bool>();

    /// <summary>The content is wider than the view.</summary>
    public bool OverflowsX => NotBuilt.Yet<bool>();

    public bool OverflowsY => NotBuilt.Yet<bool>();

    public Callbacks OnDragStart { get; } = new();
    public Callbacks OnDragEnd { get; } = new();

    /// <summary>The content stands still after it was let go.</summary>
    public Callbacks OnStop { get; } = new();

    /// <summary>Back to the content's start.</summary>
    public void Reset() => NotBuilt.Yet();

    /// <summary>Keeps the scrolled share after the content has changed.</summary>
    public void UpdatePosition() => NotBuilt.Yet();

    /// <summary>0 is the start, 1 the end of the range.</summary>
    public void SetAmount(float x, float y, bool bars) => NotBuilt.Yet();

    public void UpdateBars(bool recalculate) => NotBuilt.Yet();

    /// <summary>Brings content that stands outside its range back.</summary>
    /// <returns>True when it had to move.</returns>
    public bool KeepWithin(bool instant) => NotBuilt.Yet<bool>();

    public void Move(Vector3 by) => NotBuilt.Yet();

    /// <summary>As the mouse wheel does, in notches.</summary>
    public void Scroll(float delta) => NotBuilt.Yet();

    public void StopSpring() => NotBuilt.Yet();
}
