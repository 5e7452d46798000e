namespace Widgets;

/// <summary>A rectangle of the interface. This class alone draws nothing; others derive from it.</summary>
public class Widget : Area
{
    public int Width { get; set; } = 100;
    public int Height { get; set; } = 100;

    /// <summary>Below this the size cannot be set.</summary>
    public virtual int MinWidth => 2;
    public virtual int MinHeight => 2;

    /// <summary>Setting it moves the widget, not its picture's place on the node.</summary>
    public Pivot Pivot { get; set; } = Pivot.Centre;

    /// <summary>What is drawn is multiplied with it.</summary>
    public Colour Colour { get; set; } = Colour.White;

    public override float Alpha
    {
        get => Colour.A;
        set => Colour = Colour.WithAlpha(value);
    }

    public override Vector3[] Corners => NotBuilt.Yet<Vector3[]>() ?? new Vector3[4];

    /// <summary>The rectangle around it in the space of another node; null for the world.</summary>
    public Bounds BoundsIn(Node? space) => NotBuilt.Yet<Bounds>();

    /// <summary>Runs after the widget's own quads were made: the widget, the number of vertices before, and all quads.</summary>
    public Action<Widget, int, Quads>? AfterQuads { get; set; }

    /// <summary>Something visible changed: the quads are made again before the next drawing.</summary>
    public virtual void Changed()
    {
    }

    /// <summary>Adds what the widget shows, in units around its node. Called only after a change.</summary>
    protected internal virtual void MakeQuads(Quads quads)
    {
    }

    private protected override void OrderChanged() => NotBuilt.Yet();
}
