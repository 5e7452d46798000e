/*
 * Scrolls a list when one of its items is clicked. A CentreSnap above the item takes precedence,
 * and then the panel is not moved from here; otherwise the nearest panel above must clip and carry
 * a ScrollView, or the click does nothing.
 */
namespace yxMobile;

/// <summary>A click on an item scrolls its list: the item to the middle, or the list to one of its ends.</summary>
[Spare]
public class ZQUIInClipAreaOnClick : Behaviour
{
    private const float Strength = 6;

    public Type m_type = Type.Center;

    protected void OnClick()
    {
        if (Node.GetAbove<CentreSnap>() is { } pages)
        {
            if (m_type == Type.Center && pages.Enabled)
            {
                pages.CentreOn(Node);
            }
            return;
        }
        if (Node.GetAbove<Panel>() is not { Clips: true } panel || panel.Node.Get<ScrollView>() is not { } view)
        {
            return;
        }
        Vector3 from = panel.Node.LocalPosition, to;
        if (m_type == Type.Center)
        {
            // Both points are in the panel's own space. With the clip's centre at X 0 and the item
            // at X 120, the panel goes 120 to the left; an axis the view does not scroll adds 0.
            Vector3 item = Vector3.Transform(Node.Position, panel.Node.WorldToLocal);
            Vector4 clip = panel.ClipRegion;
            to = from + new Vector3((view.Moves & Axes.Horizontal) != 0 ? clip.X - item.X : 0, (view.Moves & Axes.Vertical) != 0 ? clip.Y - item.Y : 0, 0);
        }
        else
        {
            float end = m_type == Type.Last ? 1 : 0;
            // Jumps to the end only to read where the panel comes to lie, then steps back by the
            // same way so that the spring starts from the old place.
            view.SetAmount(end, end, bars: false);
            to = panel.Node.LocalPosition;
            view.Move(from - to); // it glides there
        }
        SpringScroll.Begin(panel.Node, to, Strength);
    }

    public enum Type
    {
        First, Center, Last
    }
}
