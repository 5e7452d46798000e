namespace yxMobile;

/// <summary>Where an element of the screen stands, and the rectangle that it takes.</summary>
/// <param name="imageNb">The picture of the element.</param>
[Spare]
public sealed record IconRectPos(int nPosX, int nPosY, int left, int top, int right, int bottom, GuiImageIndex.IMAGE_NO imageNb = 0)
{
    public IconRectPos() : this(0, 0)
    {
    }

    public IconRectPos(int x, int y) : this(x, y, 0, 0, 0, 0)
    {
    }

    public IconRectPos(int l, int t, int r, int b) : this(0, 0, l, t, r, b)
    {
    }
}
