/*
 * Answers questions about items for other windows: whether selling one deserves a warning, and
 * which texts warn of it or ask for consent. Warnings holds the reasons; checkRareItem asks
 * whether it yields anything, and getItemSellWarnMessage joins its lines. As a layer it refuses to
 * open, and closing it only updates the time stamp of the arms.
 */
namespace yxMobile;

/// <summary>Serves others that handle items. It never opens.</summary>
public sealed class CItemWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ITEM_WINDOW, "ItemWindow")
{
    public const int ITEM_WINDOW_ALL = 0, ITEM_WINDOW_NORMAL = 1, ITEM_WINDOW_SIMPLE_ITEM = 2, ITEM_WINDOW_SIMPLE_EQUIP = 3, ITEM_WINDOW_INTACT_MODE = 4,
        ITEM_WINDOW_COMPOSE_EQUIP = 5, ITEM_WINDOW_SEPARATE_EQUIP = 6, ITEM_WINDOW_SHORTCUT_BOOST = 7, ITEM_WINDOW_DRESSUP = 8;

    public const int INVALID_ITEM_ID = -1, SHORTCUT_ITEM_MAX = 8;

    public enum ItemCommandResult
    {
        /// <summary>
        /// Only the first member has a number and the rest count up from it:
        /// RESULT_ERROR_EQUIP_DEAD is -5, RESULT_ERROR is -1, RESULT_OK is 0 and RESULT_OK_UNEQUIP
        /// is 2. Errors stay negative only while no member is added or removed among them.
        /// </summary>
        RESULT_ERROR_CASTING = -6, RESULT_ERROR_EQUIP_DEAD, RESULT_ERROR_EQUIP_CLASS, RESULT_ERROR_EQUIP, RESULT_ERROR_NO_ITEM, RESULT_ERROR,
        RESULT_OK, RESULT_OK_EQUIP, RESULT_OK_UNEQUIP
    }

    public void cleanup()
    {
        closeLayer();
    }

    public override bool openLayer(int param) => false;

    public override void closeLayer() => Game.UpdateArmsTimeStamp();

    [Spare]
    public void closeLayerDelete() => closeLayer();

    /// <summary>Selling it deserves a warning.</summary>
    [Spare]
    public bool checkRareItem(ItemDataSet? item) => Warnings(item).Any();

    /// <returns>Empty for an ordinary item.</returns>
    [Spare]
    public string getItemSellWarnMessage(ItemDataSet? item) =>
        checkRareItem(item) ? string.Concat(Warnings(item).Select(static line => Tone.Title.MarkInMessage(line) + "@n")) + Texts.MES_INDEX_SP_00758 : "";

    /// <returns>Null when there is nothing to sell.</returns>
    [Spare]
    public string? getItemSellMessage(ItemDataSet? item, int num) => item is null || num < 1 ? null : Texts.MES_INDEX_DRAWLIB_04014
        .Replace("<ITEM>", item.isDressUpFlagTarget() ? $"{item.getName()}@nx[{Tone.Title.MarkInMessage(item.stDressUpItemName)}]" : item.getName())
        .Replace("<NUM>", $"{num}")
        .Replace("<UNIT>", Texts.MES_INDEX_COMMON_COUNT_SUFFIX)
        .Replace("<TOTAL_STR>", Texts.MES_INDEX_UI_ITEM_LIST_SALE_PRICE)
        .Replace("<PRICE>", $"{item.nSellPrice * num}")
        .Replace("<PRICE_UNIT>", Texts.MES_INDEX_YXMOBILE_03065)
        .Replace("<CONFIRM>", Texts.MES_INDEX_DRAWLIB_04009);

    /// <summary>Why selling it deserves a second thought, a line for each reason.</summary>
    public IEnumerable<string> Warnings(ItemDataSet? item)
    {
        // Without an item there are no reasons, so checkRareItem gives false and the warning stays
        // empty.
        if (item is null)
        {
            yield break;
        }

        // Compares the image index that belongs to the rarity, not nRareId itself.
        if (Game.m_reinforceWindow.getRareImageId(item.nRareId) >= CReinforceWindow.RARE_WARNING_INDEX)
        {
            yield return Texts.MES_INDEX_SP_00779;
        }

        // The tests don't exclude each other: one item can yield up to three lines, in this order.
        if (item.isDressUpFlagComp())
        {
            yield return Texts.MES_INDEX_SP_00780;
        }

        if (item.isRing())
        {
            yield return Texts.MES_INDEX_SP_00781;
        }
    }
}
