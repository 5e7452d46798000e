namespace yxMobile;

/// <summary>What the game hands to its drawing steps. It draws nothing itself any more; it keeps a clip, a colour and the ways of colours.</summary>
public partial class Graphics
{
    public const int WHITE = 0xFFFFFF, BLACK = 0;
    public const int FLIP_NONE = 0, FLIP_ROTATE_LEFT = 1, FLIP_ROTATE_RIGHT = 2, FLIP_HORIZONTAL = 3, FLIP_VERTICAL = 4, FLIP_ROTATE = 5;
    public const int ALIGN = 0;

    private const int ClearedClip = 240;

    // Pixels of the device.
    public int m_clipX, m_clipY, m_clipW = LayoutObject.m_DeviceScreenWidth, m_clipH = LayoutObject.m_DeviceScreenHeight;

    [Spare]
    public void setClip(int x, int y, int width, int height) => (m_clipX, m_clipY, m_clipW, m_clipH) = (x, y, width, height);

    /// <summary>Narrows the clip. Without a size of its own the rectangle is taken as it is; one that lies outside changes nothing.</summary>
    [Spare]
    public void clipRect(int x, int y, int width, int height)
    {
        if (width > 0 && height > 0)
        {
            (int left, int top) = (Math.Max(m_clipX, x), Math.Max(m_clipY, y));
            width = Math.Min(m_clipX + m_clipW, left + width) - left;
            height = Math.Min(m_clipY + m_clipH, top + height) - top;
            (x, y) = (left, top);
        }
        if (width >= 0 && height >= 0)
        {
            setClip(x, y, width, height);
        }
    }

    [Spare]
    public void clearClip() => setClip(0, 0, ClearedClip, ClearedClip);
}
