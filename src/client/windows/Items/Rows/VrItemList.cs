/*
 * Draws one row of a list and turns its switches into events. The id comes first, since setIcon
 * looks the item up by it; SetTexts, ShowParts and the shortcut methods then set the rest. A row
 * can show different items in turn, so the switches read the id and the index at the moment of the
 * click and do nothing without an item. The lock changes its look before it reports, while the
 * check box only reports what is wanted.
 */
namespace yxMobile;

/// <summary>A row with every mark that an item can have in a list: counts, lock, shortcut, check box, worn. Its list says which of them show.</summary>
public sealed class VrItemList : BaseFrameBehaviour
{
    public const long NoItem = -1;

    private const int MarkSize = 24, ManBit = 1;

    private readonly DownloadItemIcon m_downloadItemIcon;
    private readonly Sprite m_thumbnailOn, _tradeMark, m_equipMarkObj, m_equipOtherMarkObj, m_registSprite, m_checkBox, m_lockOn, m_lockOff;
    private readonly Sprite[] m_registNum;
    private readonly Label m_nameLabel, m_numLabel, m_maxNumLabel, m_compItemLabel, m_checkBoxLabel;
    private readonly Flow _badge, _check, _lock;

    public VrItemList(Flow row)
    {
        string language = BootOption.PictureSuffix;
        m_downloadItemIcon = DownloadItemIcon.On(row.Slot("Icon"));
        // One depth below the icon, so the paper lies behind the picture and not over it.
        m_thumbnailOn = m_downloadItemIcon.Slot.Node.Add("ThumbnailFrame").Sprite("well_paper", m_downloadItemIcon.Slot.Icon.Depth - 1).Fill(Sizes.Hair);
        _tradeMark = m_downloadItemIcon.Slot.Pinned(Pivot.BottomRight).Glyph("TradeMark", "glyph_gift", size: MarkSize);
        m_equipMarkObj = row.Icon("Worn", "EQUIP_MINIICON" + language, MarkSize);
        m_equipOtherMarkObj = row.Icon("WornByOther", "EQUIP_OTHER_MINIICON" + language, MarkSize);
        Flow names = row.Column("Names", 0).Grow();
        m_nameLabel = names.Text("Name");
        m_compItemLabel = names.Text("DressUp", style: TextStyle.Small);
        m_maxNumLabel = row.Text("Most", style: TextStyle.Small);
        m_numLabel = row.Text("Count");

        // The field is still empty while this line runs, but the function reads it only at a
        // click, when it has been set.
        _badge = AddSwitch(row, "Shortcut", () => clickRegistEvent?.Invoke(m_itemId, _badge!.Node));
        m_registSprite = _badge.Glyph("Plain", "glyph_view-grid");
        // The order matters: setShortcutRegist writes the palette to the first and the slot to the
        // second.
        m_registNum = [_badge.Icon("Palette", size: MarkSize), _badge.Icon("Slot", size: MarkSize)];
        _lock = AddSwitch(row, "Lock", () =>
        {
            // Turned over first, so the event carries the new state and the row shows it without
            // waiting for an answer.
            isLock = !isLock;
            clickLockEvent?.Invoke(Index, m_itemId, isLock);
        });
        m_lockOn = _lock.Icon("On", "ICO_LOCK_LIST_ON", MarkSize);
        m_lockOff = _lock.Icon("Off", "ICO_LOCK_LIST_OFF", MarkSize);
        // Reports the opposite of what shows but leaves the mark alone, since the listener may
        // still ask for a number and the player may cancel. The mark changes when isCheckBox is
        // set.
        _check = AddSwitch(row, "Check", () => clickCheckBoxEvent?.Invoke(Index, m_itemId, !isCheckBox));
        m_checkBox = _check.Glyph("Mark", "glyph_check", Tone.Good);
        m_checkBoxLabel = _check.Text("Amount");
    }

    public long m_itemId { get; set; } = NoItem;

    /// <summary>The place in the list that the row shows now.</summary>
    public int Index => Node.GetAbove<ZQUIVrItem>()!.ItemIndex;

    public Action<int, long, bool>? clickLockEvent { get; set; }

    public Action<long, Node>? clickRegistEvent { get; set; }

    public Action<int, long, bool>? clickCheckBoxEvent { get; set; }

    public ZQUIKeyNavigation m_keyNavigation => Node.Get<ZQUIKeyNavigation>()!;

    public bool isLock
    {
        // The picture is the state: no separate field holds it. The setter always switches both
        // pictures, so just one of them is active afterwards.
        get => m_lockOn.Node.Active;
        set => (m_lockOn.Node.Active, m_lockOff.Node.Active) = (value, !value);
    }

    public bool isCheckBox
    {
        get => m_checkBox.Node.Active;
        set => m_checkBox.Node.Active = value;
    }

    /// <summary>How many pieces are chosen.</summary>
    public int checkBoxNum
    {
        set => m_checkBoxLabel.Text = $"x{value}";
    }

    /// <returns>Null when it has gone.</returns>
    public static ItemDataSet? Find(long itemId) =>
        HealEntries.Is(itemId) ? HealEntries.Make((int)itemId) : Game.findItemDataSet(itemId);

    /// <summary>
    /// Only the row under the pointer answers for the keys.
    /// </summary>
    public override bool CheckFocus() => EventCamera.Hovered == Node;

    /// <summary>An empty text hides its label.</summary>
    public void SetTexts(string name, string count = "", string most = "", string dressUp = "")
    {
        // A text left out is empty and hides its label, so nothing of the item shown before
        // remains in the row.
        foreach ((Label label, string text) in (ReadOnlySpan<(Label, string)>)[(m_nameLabel, name), (m_numLabel, count),
            (m_maxNumLabel, most), (m_compItemLabel, dressUp)])
        {
            label.Text = text;
            label.SetShown(text.Length > 0);
        }
    }

    /// <summary>
    /// Each part left out is hidden, so a call has to name all that should show; a second call
    /// doesn't add to the first.
    /// </summary>
    public void ShowParts(bool badge = false, bool lockSwitch = false, bool checkBox = false, bool worn = false, bool wornByOther = false)
    {
        _badge.SetShown(badge);
        _lock.SetShown(lockSwitch);
        _check.SetShown(checkBox);
        m_equipMarkObj.SetShown(worn);
        m_equipOtherMarkObj.SetShown(wornByOther);
    }

    public void setShortcutRegist(int switchNo, int no)
    {
        // The palette counts from 0 and is shown from 1, while the slot is used as it comes:
        // palette 0 and slot 3 give the pictures ending in 1 and 3.
        m_registNum[0].SpriteName = $"SHORTCUT_REGISTER_NUM_{switchNo + 1}";
        m_registNum[1].SpriteName = $"SHORTCUT_REGISTER_NUM_{no}";
        ShowNumbers(true);
    }

    public void resetShortcutRegist() => ShowNumbers(false);

    public void setIcon(int iconNo, string rareName, bool isTrade, bool isThumbnail)
    {
        // Without an id there is no lookup. In that case, or when the item has gone, the whole
        // slot is hidden and the marks inside keep their old state.
        ItemDataSet? item = m_itemId == NoItem ? null : Find(m_itemId);
        m_downloadItemIcon.Slot.SetShown(item is not null);
        if (item is null)
        {
            return;
        }

        m_thumbnailOn.Node.Active = isThumbnail; // photos lie on paper, icons in the plain slot
        _tradeMark.SetShown(isTrade);
        // An empty name means no ring, so the ring left by an earlier item is switched off.
        m_downloadItemIcon.Slot.Ring.Node.Active = rareName.Length > 0;
        m_downloadItemIcon.Slot.Ring.SpriteName = rareName;
        // The garment's picture replaces the item's own only when a thumbnail is wanted, the icon
        // number stands for one and the item has a garment. If one of these fails, the item's own
        // source id is used.
        bool showsGarment = isThumbnail && iconNo == (int)GuiImageIndex.IMAGE_NO.IMAGE_USE_THUMBNAIL && item.nDressUpItemSrcId != 0;
        // Only equipment is pictured for the player's own sex; other items take the fixed bit.
        int sexBit = item.isCategoryEquip() ? Game.m_myStatus.GetSexBit() : ManBit;
        m_downloadItemIcon.SetItemSrcId(showsGarment ? item.nDressUpItemSrcId : item.nItemSrcId, sexBit, item.nEquipLimitSexBit, iconNo,
            item.getUgcResourceName());
    }

    [Spare]
    public void SetKeyNavigationConstraintRoot(Node root, bool startsSelected) =>
        (m_keyNavigation.constraintRoot, m_keyNavigation.startsSelected) = (root, startsSelected);

    private Flow AddSwitch(Flow row, string name, Action click)
    {
        Flow control = row.Row(name, Sizes.Hair).On(Ground.Well).Padded(Sizes.Base, 0).High(Sizes.TouchLeast);
        control.Clickable().OnClick.Add(() =>
        {
            // Tested at the click, so an empty row stays silent even while its switches show.
            if (m_itemId != NoItem)
            {
                click();
            }
        });
        return control;
    }

    private void ShowNumbers(bool shown)
    {
        // The plain picture and the two numbers take turns: a badge without a registered shortcut
        // shows the plain one.
        m_registSprite.SetShown(!shown);
        m_registNum[0].Node.Active = m_registNum[1].Node.Active = shown;
    }
}
