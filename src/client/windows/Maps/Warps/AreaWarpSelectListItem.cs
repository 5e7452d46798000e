/*
 * Builds a clickable row for one destination and carries the warp id and zone name that the tap
 * handler reads from it; Create makes the row, and Init must fill it before it is tapped.
 */
namespace yxMobile;

/// <summary>One destination in the list of an exit.</summary>
public sealed class AreaWarpSelectListItem : BaseFrameBehaviour
{
    private readonly Label m_nameLabel;

    private AreaWarpSelectListItem(Label name) => m_nameLabel = name;

    public int areaWarpId { get; private set; }

    public string toZoneName { get; private set; } = "";

    public static AreaWarpSelectListItem Create(Flow list, Action<AreaWarpSelectListItem> tapped)
    {
        Flow row = list.Row("Destination").On(Ground.Row).High(Sizes.Button);
        row.Glyph("Sign", "glyph_map-marker", Tone.Title);
        AreaWarpSelectListItem item = row.Node.Add(new AreaWarpSelectListItem(row.Text("Name").Grow()));
        row.Node.Add<ZQUIVrDragScrollView>();
        row.Clickable().OnClick.Add(() => tapped(item));
        return item;
    }

    public void Init(int areaWarpId, string warpName, string toZoneName) =>
        (this.areaWarpId, m_nameLabel.Text, this.toZoneName) = (areaWarpId, warpName, toZoneName);

    /// <summary>
    /// True only while the pointer is on the row's own node.
    /// </summary>
    public override bool CheckFocus() => EventCamera.Hovered == Node;
}
