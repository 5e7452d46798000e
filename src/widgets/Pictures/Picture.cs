namespace Widgets;

/// <summary>Shows one texture; none draws nothing.</summary>
public class Picture : Widget
{
    public Texture? Texture
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    }

    /// <summary>The piece that is shown, from the texture's lower left.</summary>
    public RectF UvRect
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    } = new(0, 0, 1, 1);

    protected internal override void MakeQuads(Quads quads)
    {
        if (Texture.Live())
        {
            quads.Use(Texture);
            quads.Add(Rect, UvRect, Tint);
        }
    }
}
