namespace Kit;

/// <summary>A column that scrolls. Its bar follows the height of the content by itself.</summary>
public sealed class ScrollColumn : Behaviour
{
    private int _height;

    public required ScrollView View { get; init; }
    public required Flow Content { get; init; }

    /// <summary>After the flows.</summary>
    protected override int StepOrder => 2001;

    /// <summary>For new content.</summary>
    public void ToTop()
    {
        Content.Arrange();
        View.Reset();
    }

    internal void Resize(Vector2 room)
    {
        Content.Wide(View.FitInto(room));
        ToTop();
    }

    protected override void LateFrame()
    {
        if (_height != Content.Widget.Height)
        {
            _height = Content.Widget.Height;
            View.KeepWithin(instant: true);
            View.UpdateBars();
        }
    }
}
