/*
 * Sells the ticked entries as a coroutine. OnClickSell holds the window and passes on a list of
 * what is ticked at that moment; Sell shows it with total and warnings, sends it through Trade if
 * the player agrees, and renews the window. Either answer leads to the release at the end.
 */
using System.Collections;
using static yxMobile.ShopDialog_SellConfirm;

namespace yxMobile;

/// <summary>A sale from the first click to the answer. Nothing else can be done meanwhile.</summary>
public sealed partial class ShopSellWindow
{
    /// <summary>
    /// Numbers of texts, looked up with Util.getGameMessage.
    /// </summary>
    private const int RareWarning = 3672, DressUpWarning = 3673;

    private void OnClickSell()
    {
        if (Focus && GetTotalSelectNum(isTotalNum: false) > 0)
        {
            Hold(true);
            Run(Sell(GetSelectedItem()));
        }
    }

    private IEnumerator Sell(List<Sold> all)
    {
        ShopDialog_SellConfirm question = Popups.Open<ShopDialog_SellConfirm>(m_popupRoot, ShopDialog_SellConfirm.Path, AbovePopups);
        question.SetSellCount(GetTotalSelectNum(isTotalNum: true), GetTotalPrice(), all);
        question.SetWarningText(string.Join('\n', WarningsAbout(all).Select(static message => Util.getGameMessage(message))));
        yield return AwaitAnswer(question);
        if (question.Answer == true)
        {
            // One parameter set per entry, pairing the amount with the id of that very bag entry.
            // The first name stands for the whole sale; it exists because OnClickSell needs at
            // least one ticked entry.
            yield return Trade(CVendorWindow.VENDOR_COMMAND_ID_SELL_ITEM2,
                [.. all.Select(static sold => new SendMessage.VendorCommandParam2 { m_intParams = [sold.Count], m_longParams = [sold.Item.lItemId] })],
                Texts.ITEM_SELLING, Texts.SHOP_SELL, all[0].Item.getName());
            Renew();
        }

        Hold(false);
    }

    /// <summary>
    /// Gives each warning at most once, however many entries call for it; with none, the joined
    /// text is empty.
    /// </summary>
    private static IEnumerable<int> WarningsAbout(List<Sold> all)
    {
        if (all.Exists(static sold => sold.Item.isDressUpFlagTarget()))
        {
            yield return DressUpWarning;
        }

        if (all.Exists(static sold => sold.Item.rareNameId > ItemDataSet.RareNameId.Normal))
        {
            yield return RareWarning;
        }
    }

    /// <summary>Whatever came of the sale, the bag tells the truth.</summary>
    protected override void Renew()
    {
        List<ItemDataSet> valuables = CreateDataList().FindAll(static item => item.isCashItem());
        // OnClickFilter would switch the toggle off, so a list of cash items that still has
        // entries is rebuilt directly. Both ways go through List, which sets the amounts back to
        // 0.
        if (m_cashItemToggle.Value && valuables.Count > 0)
        {
            List(valuables);
        }
        else
        {
            OnClickFilter(ItemCategory.eCategoryType.ALL);
        }

        ItemCntUpdate();
        MoneyUpdate();
        // The item shown may just have been sold, so the choice is dropped.
        ItemClick(null);
    }
}
