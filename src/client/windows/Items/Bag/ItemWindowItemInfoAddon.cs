namespace yxMobile;

/// <summary>The line below an item's details that tells its shortcut, and leads to the choice of one.</summary>
public sealed class ItemWindowItemInfoAddon
{
    private readonly Flow _line;

    public ItemWindowItemInfoAddon(Flow pane)
    {
        _line = pane.Row("Shortcut");
        _line.Text("Caption", Texts.BAG_SHORTCUT, tone: Tone.Title).Grow();
        registButton = _line.Button("Register", "", icon: "glyph_view-grid", height: Sizes.TouchLeast);
    }

    public Button registButton { get; }

    public void InfoUpdate(ItemDataSet item)
    {
        _line.SetShown(ItemUse.IsUsable(item));
        if (ItemUse.IsUsable(item))
        {
            int[]? place = ShortcutManager2.getInstance().getShortcutItem(item.nItemSrcId);
            registButton.SetText(place is [int page, int no] ? $"{page + 1}-{no}" : Texts.ITEM_NO_SHORTCUT);
        }
    }
}
