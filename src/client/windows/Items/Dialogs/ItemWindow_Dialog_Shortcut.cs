/*
 * Shows one palette at a time and lets the player pick a slot for the item given to Init. Slot
 * clicks and the palette switch both go through Choose, which redraws the slots and words the
 * message. The owner adds its handler to yesButton and reads activePage, selectedIndex and
 * itemSrcId there. Hiding the dialog drops both handler and choice, so the handler is needed anew
 * for each opening.
 */
using static yxMobile.ShortcutManager2;

namespace yxMobile;

/// <summary>Lets the player choose the palette and the slot for an item. Its owner stores the choice.</summary>
public sealed class ItemWindow_Dialog_Shortcut : ItemWindow_Dialog
{
    private const int Width = 640, NoSlot = -1, ThirdEntry = 3;

    private readonly Label m_message, m_pageNum;
    private readonly ShortcutRegistIcon2[] m_iconList;

    public ItemWindow_Dialog_Shortcut(Node root) : base(root.Dialog("glyph_view-grid", ButtonKind.Plain, Width))
    {
        m_message = Window.Body.Paragraph("Message", style: TextStyle.Strong).Aligned(Pivot.Centre);
        Flow slots = Window.Body.Row("Slots", Sizes.SlotGap).Holding(Pivot.Centre);
        m_iconList = [.. Enumerable.Range(0, SHORTCUT_MAX).Select(index => new ShortcutRegistIcon2(slots, index))];
        foreach (ShortcutRegistIcon2 icon in m_iconList)
        {
            icon.Slot.Clickable().OnClick.Add(() => Choose(icon.Index));
        }

        Flow pages = Window.Body.Row("Pages").Holding(Pivot.Centre);
        pages.Text("Caption", Texts.BAG_PALETTE, tone: Tone.Second);
        m_pageNum = pages.Text("Page", style: TextStyle.Title);
        pages.IconButton("Switch", "glyph_swap-horizontal").OnClick.Add(OnClickSwitch);
        AddCloseButton(Texts.MES_INDEX_UI_ITEM_LIST_CANCEL);
        yesButton = Window.Footer.Button("Yes", Texts.MES_INDEX_COMMON_CONFIRM_STR, ButtonKind.Yes);
        Window.Focus.First = m_iconList[0].Slot.Node;
    }

    /// <summary>It loses its handlers whenever the dialog is hidden.</summary>
    public Button yesButton { get; }

    public int activePage { get; private set; }

    /// <summary>-1 until a slot is chosen.</summary>
    public int selectedIndex { get; private set; } = NoSlot;

    public int itemSrcId { get; private set; }

    /// <summary>
    /// The entries named here get their names without a search of the player's items; for other ids
    /// an item that isn't found gives an empty name.
    /// </summary>
    public static string GetItemName(int itemSrcId) => itemSrcId switch
    {
        ThirdEntry => Texts.ITEM_BOOSTS,
        HealEntries.Hp or HealEntries.Mp => HealEntries.Make(itemSrcId).getName(),
        _ => Game.findItemDataSet(itemSrcId)?.getName() ?? "",
    };

    public void Init(int srcId)
    {
        // Set before Tell, which takes the item's name from it.
        itemSrcId = srcId;
        // Palette and slot, both from 0, or null when the item has no place yet. The place only
        // words the message and picks the palette; no slot is chosen by it.
        int[]? place = getInstance().getShortcutItem(srcId);
        Tell(place is null ? Texts.MES_INDEX_SHORTCUT_TITLE : Texts.MES_INDEX_SHORTCUT_TITLE2, place?[0] ?? 0, place?[1] ?? 0);
        activePage = Math.Clamp(place?[0] ?? 0, 0, PALLET_MAX - 1);
        IconUpdate(activePage);
    }

    /// <summary>
    /// Takes the page from 0 and hands it on from 1. It leaves activePage alone, so callers set
    /// that first.
    /// </summary>
    public void IconUpdate(int page)
    {
        foreach (ShortcutRegistIcon2 icon in m_iconList)
        {
            ShortcutData data = getInstance().getShortcutPalleteDate(page, icon.Index)!;
            if (data.m_type == SHORTCUT_TYPE_EMOTE)
            {
                icon.setEmoteIcon(data.m_id, page + 1);
            }
            else
            {
                // A slot without an icon is given an empty sprite name, so that it doesn't keep
                // the picture of the palette shown before.
                icon.setIcon(data.m_icon == NoIcon ? "" : GuiImage.getItemIconSpriteName(data.m_icon), page + 1);
            }

            icon.Slot.IsChosen = icon.Index == selectedIndex;
        }

        m_pageNum.Text = $"{page + 1}";
    }

    public void OnClickSwitch()
    {
        // Wraps round: after the last palette comes the first.
        activePage = (activePage + 1) % PALLET_MAX;
        Choose(selectedIndex); // the message must name the palette that a yes would write to
    }

    protected override void TurnedOff()
    {
        yesButton.OnClick.Clear();
        // The next opening must not start with a slot that was picked for another item.
        selectedIndex = NoSlot;
    }

    private void Choose(int index)
    {
        selectedIndex = index;
        IconUpdate(activePage);
        // With no slot chosen, a palette switch only redraws and the message from Init stays.
        if (index != NoSlot)
        {
            // The pattern fails on null, so an item without a place counts as not there.
            bool isThere = getInstance().getShortcutItem(itemSrcId) is [int page, int no] && page == activePage && no == index;
            Tell(isThere ? Texts.MES_INDEX_SHORTCUT_TITLE2 : Texts.ITEM_SHORTCUT_PLACE, activePage, index);
        }
    }

    /// <summary>
    /// The palette is counted from 1 and the slot is left as it is, to match the number below each
    /// slot: page 0 and slot 3 read 1 and 3. The name goes in last, so marks inside it are not
    /// replaced.
    /// </summary>
    private void Tell(string message, int page, int no) =>
        m_message.Text = message.Replace("<PAGE>", $"{page + 1}").Replace("<NO>", $"{no}").Replace("<NAME>", GetItemName(itemSrcId));
}
