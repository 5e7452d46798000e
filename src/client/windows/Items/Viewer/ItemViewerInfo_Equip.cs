/*
 * Adds a slot icon and the extra pictures to the inherited equipment details; InfoUpdate lets the
 * base fill its part first, then updates both for the same item.
 */
namespace yxMobile;

/// <summary>The item viewer's details of equipment.</summary>
public sealed class ItemViewerInfo_Equip : InfoBrokerEpuipWindow
{
    private const int PointSize = 22;

    private readonly Sprite _equipSlotIcon;
    private readonly ItemViewerPictures _pictures;

    public ItemViewerInfo_Equip(Flow panes, Node popupRoot) : base(panes, popupRoot)
    {
        _equipSlotIcon = Facts.Icon("Slot", size: PointSize);
        _pictures = new(widget, Story);
    }

    public override void InfoUpdate(ItemDataSet item)
    {
        base.InfoUpdate(item);
        _equipSlotIcon.SpriteName = ItemWindowVrItem.EQUIP_ICON_NAME_MAP[item.getSrcEquipPoint()];
        // A slot mapped to an empty name hides the icon.
        _equipSlotIcon.SetShown(_equipSlotIcon.SpriteName.Length > 0);
        _pictures.InfoUpdate(item);
    }
}
