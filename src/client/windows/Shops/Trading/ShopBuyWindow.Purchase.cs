/*
 * Runs a purchase as a coroutine: OnActionButton holds the window and starts OnClickBuy, which
 * runs Buy and then lets go. Buy checks room and money for one unit, asks for a number and a
 * confirmation, checks the money for the whole amount, and sends the command through Trade. Renew
 * then brings the window up to date.
 */
using System.Collections;

namespace yxMobile;

/// <summary>A purchase from the first click to the answer. Nothing else can be done meanwhile.</summary>
public sealed partial class ShopBuyWindow
{
    /// <summary>Does nothing while a purchase goes on, or while nothing is chosen.</summary>
    public void OnActionButton()
    {
        if (Focus && m_SelectItem is { } item)
        {
            Hold(true);
            Run(OnClickBuy(item));
        }
    }

    /// <summary>How many units the bag can take.</summary>
    public static int GetItemMaxCount(ItemDataSet item)
    {
        int freeSlots = Game.getItemSlotMax() - Game.getItemUsedSlotNum();
        if (!item.isStackable())
        {
            return freeSlots;
        }

        int held = Game.getHaveItemNum(item);
        // A stack already begun needs no free slot. Where a unit holds several pieces, only whole
        // units count: with a limit of 99, 40 held and 10 to a unit, 59 / 10 gives 5.
        int count = held > 0 || freeSlots > 0 ? item.nMaxStackCnt - held : 0;
        return item.nStackCnt >= 2 ? count / item.nStackCnt : count;
    }

    private IEnumerator OnClickBuy(ItemDataSet item)
    {
        // Buy has several early exits; waiting for it here lets each of them reach Hold(false).
        yield return Buy(item);
        Hold(false);
    }

    private IEnumerator Buy(ItemDataSet item)
    {
        VendorMoney money = VendorMoney.Of(VendorType);
        int most = GetItemMaxCount(item);
        if (most < 1)
        {
            // With a slot still free, it is the stack limit that leaves no room for a whole unit.
            bool isStackFull = item.isStackable() && Game.getItemUsedSlotNum() < Game.getItemSlotMax();
            yield return Tell((isStackFull ? Texts.SHOP_HOLDS_MOST : Texts.SHOP_BAG_FULL)
                .Replace("<ITEM>", item.getName()).Replace("<MAX>", $"{item.nMaxStackCnt}"));
            yield break;
        }

        if (GetBuyGoldCnt() < item.nBuyPrice)
        {
            yield return Tell(money.Shortage);
            yield break;
        }

        // Stays null until the number window calls back, which ends the loop below; a number under
        // 1 ends the purchase without a message.
        int? count = null;
        NumSelectWindow number = Popups.Open<NumSelectWindow>(m_popupRoot, NumSelectWindow.Path, AboveNumber);
        number.init(null, most, min: 1, chosen => count = chosen);
        while (count is null)
        {
            yield return null;
        }

        Scene.Destroy(number.Node);
        if (count < 1)
        {
            yield break;
        }

        ShopDialog_BuyConfirm question = Popups.Open<ShopDialog_BuyConfirm>(m_popupRoot, ShopDialog_BuyConfirm.Path, AbovePopups);
        question.SetInfo(item, count.Value, GetBuyGoldCnt(), VendorType);
        yield return AwaitAnswer(question);
        if (question.Answer == false)
        {
            yield break;
        }

        // The first check covered one unit only: at a price of 300, a purse of 1,000 passes it but
        // fails here for 4 units.
        if (GetBuyGoldCnt() < MoneyMath.Times(item.nBuyPrice, count.Value))
        {
            yield return Tell(money.Shortage);
            yield break;
        }

        yield return Trade(IsTrade ? CVendorWindow.VENDOR_COMMAND_ID_MEDAL_TRADE2 : CVendorWindow.VENDOR_COMMAND_ID_BUY_ITEM2,
            [new() { m_intParams = [item.nItemSrcId, count.Value] }], IsTrade ? Texts.SHOP_TRADING_MEDALS : Texts.SELECT_BUYING,
                OperationWord, item.getName());
        // Runs after a refusal too, once the player has closed the message.
        Renew();
    }

    protected override void Renew()
    {
        SetVendorItemList(null);
        ItemClick(m_SelectItem);
        ItemCntUpdate();
        MoneyUpdate();
    }
}
