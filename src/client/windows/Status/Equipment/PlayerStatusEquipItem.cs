/*
 * Draws one slot row and passes its clicks on. The owner sets EquipPoint first, since it chooses
 * the picture of an empty slot, and then calls setEquip for an item or an empty slot, or
 * setEquipAppearance for a look that is switched off. Both replace _clicked, while the handler on
 * the row is attached once. Pictures that do not come from an item go through Show.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>One slot of the equipment tab: the item's picture, or that of the empty slot, and its name.</summary>
public sealed class PlayerStatusEquipItem
{
    private const int Width = 287, Height = 64;

    /// <summary>By equip point.</summary>
    private static readonly string[] s_slotPictures =
    [
        "", "BODY_ICON_RIGHT_ARM", "BODY_ICON_LEFT_ARM", "BODY_ICON_HEAD", "BODY_ICON_WAIST", "BODY_ICON_LEG",
        "BODY_ICON_BACK", "BODY_ICON_SHOULDER", "BODY_ICON_RING", "glyph_emoticon-happy", "glyph_tshirt-crew",
    ];

    private readonly Flow _row;
    private readonly EquipThumbnail m_thumbnail;
    private readonly ItemSlot _slot;
    private readonly Label m_name;

    /// <summary>Null while the row's look is switched off.</summary>
    private Action<int>? _clicked;

    public PlayerStatusEquipItem(Flow grid, int index)
    {
        Index = index;
        _row = grid.Row($"Equip{index}", Sizes.Small).On(Ground.Row).Padded(Sizes.Small, 0).Wide(Width).High(Height);
        m_thumbnail = new(_row, Sizes.TouchLeast);
        // The same slot that the thumbnail draws in, so Show can put a named picture there.
        _slot = m_thumbnail.Node.Get<ItemSlot>()!;
        m_name = _row.Text("Name").Grow();
        // Reads _clicked at the moment of the click, so a new callback needs no second handler.
        _row.Clickable().OnClick.Add(() => _clicked?.Invoke(Index));
    }

    public static string EmptyName => Texts.STATUS_NOTHING_EQUIPPED;

    /// <summary>Its position in the slot table.</summary>
    public int Index { get; }

    /// <summary>0 hides the row.</summary>
    public int EquipPoint
    {
        get;
        set
        {
            field = value;
            _row.SetShown(value != 0);
        }
    }

    /// <param name="isOwn">Of what others wear no more than the kind is known.</param>
    public void setEquip(string name, ItemDataSet? itemData, bool isDressUp, bool isOwn, Action<int> callbackFunc)
    {
        // Set before the test for null: an empty slot can be clicked too.
        _clicked = callbackFunc;
        if (itemData is null)
        {
            // EquipPoint is the index here, so it has to lie between 0 and 10.
            Show(EmptyName, s_slotPictures[EquipPoint], isEmpty: true);
            return;
        }
        m_name.Toned(Tone.Main).Text = name;
        if (isOwn)
        {
            // For an own item the thumbnail works from the item data itself.
            m_thumbnail.setIcon(itemData, isDressUp, thumbnailDownload: false);
            return;
        }
        // For others the icon number is worked out here: garments use the thumbnail marker, other
        // items the icon of their base source id.
        int icon = isDressUp
            ? (int)GuiImageIndex.IMAGE_NO.IMAGE_USE_THUMBNAIL
            : DrawItemUtility.getItemIconNo(Game, itemData, forceUseBaseItemSrcId: true, isThumbnail: true);
        m_thumbnail.setIcon(itemData.nItemSrcId, icon, isDressUp, itemData.getUgcResourceName());
    }

    public void setEquipAppearance(string name, AppearanceOffMode amode)
    {
        // The click handler stays on the row but finds nothing to call.
        _clicked = null;
        Show(name, amode == AppearanceOffMode.ALL_OFF ? "glyph_eye-off" : "glyph_cancel", isEmpty: false);
    }

    private void Show(string name, string picture, bool isEmpty)
    {
        m_name.Toned(isEmpty ? Tone.Disabled : Tone.Main).Text = name;
        // Clears the item's icon first, because the named picture goes into the same slot.
        m_thumbnail.setIcon(null, isDressUp: false, thumbnailDownload: false);
        _slot.Show(picture);
        _slot.Icon.Alpha = isEmpty ? Tones.Pale : 1;
    }
}
