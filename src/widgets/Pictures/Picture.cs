namespace Widgets;

/// <summary>Shows one texture; none draws nothing.</summary>
public class Picture : Widget
{
    public Texture? Texture { get; set; }

    /// <summary>The piece that is shown, from the texture's lower left.</summary>
    public RectF UvRect { get; set; } = new(0, 0, 1, 1);

    public void SizeToTexture() => NotBuilt.Yet();
}
