namespace yxMobile;

/// <summary>The sign of a class with its name.</summary>
[Spare]
public sealed class MarkAneName
{
    private const int SignSize = 28;

    public MarkAneName(Flow grid)
    {
        Flow mark = grid.Row("Class", Sizes.Hair);
        sprite = mark.Icon("Mark", size: SignSize);
        Label = mark.Text("Name", style: TextStyle.Small);
    }

    public Sprite sprite { get; }

    public Label Label { get; }
}
