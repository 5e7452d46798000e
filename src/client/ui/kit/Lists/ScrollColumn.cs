namespace Kit;

/// <summary>A column that scrolls. Its bar follows the height of the content by itself.</summary>
public sealed class ScrollColumn : Behaviour
{
    private int _height;
    private Vector2 _room;

    public required ScrollView View { get; init; }
    public required Flow Content { get; init; }

    /// <summary>After the flows.</summary>
    protected override int StepOrder => 2001;

    /// <summary>For new content.</summary>
    public void ToTop()
    {
        Fit();
        View.Reset();
    }

    internal void Resize(Vector2 room)
    {
        _room = room;
        ToTop();
    }

    protected override void LateFrame()
    {
        if (_height != Content.Widget.Height)
        {
            Fit();
            View.KeepWithin(instant: true);
            View.UpdateBars();
        }
    }

    /// <summary>While the content needs no bar, it has the bar's room too.</summary>
    private void Fit()
    {
        if (_room != default)
        {
            Content.Wide(View.FitInto(_room, contentHeight: 0));
            Content.Arrange();
            Content.Wide(View.FitInto(_room, Content.Widget.Height));
        }
        Content.Arrange();
        _height = Content.Widget.Height;
    }
}
