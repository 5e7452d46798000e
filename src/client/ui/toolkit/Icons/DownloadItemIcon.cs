namespace yxMobile;

/// <summary>The picture of an item in a slot: an icon of the atlas, or a thumbnail from the server.</summary>
public sealed class DownloadItemIcon(ItemSlot slot)
{
    public ItemSlot Slot => slot;

    public void SetItemSrcId(int itemSrcId, int sexBit, int limitSexBit, int iconNo, string ugcResourceName)
    {
        bool isThumbnail = iconNo == (int)GuiImageIndex.IMAGE_NO.IMAGE_USE_THUMBNAIL;
        if (isThumbnail)
        {
            NotBuilt.Yet();
        }

        slot.Show(GuiImage.getItemIconSpriteName(isThumbnail ? (int)GuiImageIndex.IMAGE_NO.MENU_ICON_SMARTITEM : iconNo));
    }
}
