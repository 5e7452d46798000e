namespace yxMobile;

/// <summary>The page of prizes that wait.</summary>
public sealed partial class Gacha2StorageWindowController : Behaviour
{
    public void FinishAttentionConfirm() => NotBuilt.Yet();

    public void ReceiveGachaItemList(List<Gacha2ExchangeItemInfo> list) => NotBuilt.Yet();

    public void ShowResult(int code) => NotBuilt.Yet();

    /// <summary>A prize that can be changed for another.</summary>
    /// <param name="rare">"default" for the one that is chosen.</param>
    public sealed record Gacha2ExchangeItemInfo(int itemSrcId, string itemName, int nMaxStackCnt, int amount, string rare, int exItemRareId,
        bool isNoUseSexBit);
}
