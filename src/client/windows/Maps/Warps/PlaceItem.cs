/*
 * Draws one warp place and turns taps into calls on the list that owns it. SetParam must come
 * first, as it supplies the owner, the index and the flags that decide what a tap does. The owner
 * calls SetSelected on its rows to keep at most one chosen.
 */
namespace yxMobile;

/// <summary>One row of the flat list of warp places.</summary>
public sealed class PlaceItem : Behaviour
{
    public const float UsualScale = 1.5f, LargeScale = 2, GrowSeconds = 0.1f;

    private const int Width = 250, Height = 30, IconX = -100;

    private readonly Sprite m_sprIcon;
    private readonly Label m_name;
    private readonly Node m_trackingKakko, m_currentPin;
    private MiniMapWarpControl? m_warpControl;
    private bool m_selectable, m_selected, m_currentPlace;

    public PlaceItem(Node row)
    {
        row.Widget(2).Click(TapItem).SetSize(Width, Height);
        row.Steered();
        row.Add<ZQUIVrDragScrollView>();
        m_sprIcon = row.Add("Icon").Sprite(WorldMapPlaceItem.TELEPO_ENABLE, 3).At(IconX, 0, 22, 22);
        m_trackingKakko = row.Add("Tracked").Sprite("minimap_bracket", 4).At(IconX, 0, 26, 26).Node;
        m_currentPin = row.Add("Here").Sprite("worldmap_here", 4).At(IconX - 17, 0, 14, 14).Node;
        m_name = row.Text("Name", "", TextStyle.Tiny, Tones.Map.Place, IconX + 18, 0, Pivot.Left, 3).Within(Width - 50);
    }

    public int m_index { get; private set; }

    /// <param name="crystal">The player can warp there.</param>
    /// <param name="kakko">The tracked quest leads there.</param>
    [Spare]
    public void SetParam(MiniMapWarpControl mmwc, int index, bool crystal, string name, Colour col, bool kakko, bool currentPlace)
    {
        (m_warpControl, m_index) = (mmwc, index);
        (m_selectable, m_selected, m_currentPlace) = (crystal, false, currentPlace);
        m_sprIcon.Colour = crystal ? Tones.AsDrawn : Tones.Greyed;
        (m_name.Text, m_name.Colour) = (name, col);
        (m_trackingKakko.Active, m_currentPin.Active) = (kakko, currentPlace);
    }

    public void SetSelected(bool selected)
    {
        // The place where the player is keeps the size and colour the list gave it.
        if (m_currentPlace)
        {
            return;
        }
        m_selected = selected;
        // Growth begins at the usual size, from 1.5 to 2. A deselected row jumps straight back to
        // 1.5, and the tween has nothing left to cover.
        Node.LocalScale = new(UsualScale);
        ScaleTween.Begin(Node, GrowSeconds, new(selected ? LargeScale : UsualScale));
        m_name.Colour = selected ? Tones.Map.Chosen : m_selectable ? Tones.Map.Place : Tones.Map.Unreachable;
    }

    [Spare]
    public void TapItem()
    {
        // A row that cannot be chosen acts like the empty frame, so tapping it clears the present
        // choice.
        if (!m_selectable || m_currentPlace)
        {
            m_warpControl?.TapWindowFrame();
            return;
        }
        SetSelected(!m_selected);
        // Sets the selection of every row again, this one included, so the list's own comparison
        // has the last word.
        m_warpControl?.TapPlaceItem(m_index);
    }
}
