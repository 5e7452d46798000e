/*
 * Shows one selectable tile with a picture and a label, and reports a click on it to the listener
 * as a mode and an index. CharaMakeItemList makes the tile empty; addItem then fills it, and
 * setCursor is the callback through which the ChoiceGroup marks it.
 */
namespace yxMobile;

/// <summary>One face, hair style or hair colour in its list.</summary>
public sealed class CharaMakeItemControl
{
    public const int Size = 80;
    private const int PictureSize = 68, SwatchSize = 48;

    private readonly CharaMakeItemClickListener m_listener;
    private readonly Sprite m_sprite;
    private readonly Label m_label;
    private int m_mode = -1, m_index = -1;

    public CharaMakeItemControl(Flow tile, CharaMakeItemClickListener listener)
    {
        m_base = tile.Holding(Pivot.Centre).Wide(Size).High(Size);
        m_listener = listener;
        m_sprite = tile.Icon("Picture", size: PictureSize);
        m_label = tile.Text("Label", style: TextStyle.Tiny).Aligned(Pivot.Bottom);
        setCursor(false);
    }

    public Flow m_base { get; }

    /// <param name="rgb">Tints the sprite; below 0 for none.</param>
    public void addItem(int mode, int index, string text, string spriteName, int rgb = -1)
    {
        (m_mode, m_index, m_label.Text, m_sprite.SpriteName) = (mode, index, text, spriteName);
        // Black is 0 and still a colour, hence the test for 0 or more. A colour is a smaller
        // swatch: 0xFF8000 splits into red 255, green 128 and blue 0.
        if (rgb >= 0)
        {
            m_sprite.Wide(SwatchSize).High(SwatchSize).Colour = Colour.FromBytes((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);
        }
    }

    /// <summary>
    /// The tile's widget has to be a Sprite; the constructor already calls this, so another kind
    /// would fail there.
    /// </summary>
    public void setCursor(bool on) => ((Sprite)m_base.Widget).SpriteName = on ? "CharaMakeIconSelect" : "CharaMakeIconBase";

    public void OnClickIcon()
    {
        // The index is -1 until addItem has run, and an empty tile reports nothing.
        if (m_index != -1)
        {
            m_listener.OnClickItem(m_mode, m_index);
        }
    }
}
