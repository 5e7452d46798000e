/*
 * Draws a row's ground, its name and the button that makes it clickable, all below the row's own
 * node. ScreenShotListButton creates an item for a row while it fills its list, and adds the
 * handlers. The name starts empty and is set later through SetLabel.
 */
namespace ScreenShot;

/// <summary>A row of the photo mode's lists: one name to click.</summary>
public sealed class SSVrItem : ZQUIVrItem
{
    private const int Height = ScreenShotListButton.ITEM_SIZE - Sizes.RowGap, Inside = 16;

    private readonly Label m_label;
    private readonly Button m_button;

    private SSVrItem(Label label, Button button) => (m_label, m_button) = (label, button);

    /// <param name="row">Its upper edge is the row's.</param>
    public static SSVrItem Create(Node row, int width)
    {
        // The row's node marks its upper edge, so the ground's middle lies half a step lower: 70 /
        // 2 = 35 units.
        Sprite ground = row.Add("Ground").Sprite("row", 2).At(0, -ScreenShotListButton.ITEM_SIZE / 2, width, Height).Touch();
        ground.Node.Steered();
        ground.Node.Add<ZQUIVrDragScrollView>();
        Label label = ground.Node.Text("Label", "", TextStyle.Strong, Tones.OnInk.Main, Inside - width / 2, 0, Pivot.Left, 3).Within(width - 2 * Inside);
        label.UseCodes = false; // names come from the server
        Button button = ground.Node.Add(new Button { NormalColour = Tones.AsDrawn, HoverColour = Tones.AsDrawn });
        SSVrItem item = row.Add(new SSVrItem(label, button));
        button.OnClick.Add(item, item.OnClickItem);
        return item;
    }

    public void SetLabel(string label) => m_label.Text = label;

    public void SetColor(Colour color)
    {
        // Both tones change together, so that hovering does not alter the colour.
        m_button.NormalColour = m_button.HoverColour = color;
        m_button.Refresh();
    }
}
