namespace yxMobile;

/// <summary>The search for ore: a draw from the server's pool.</summary>
public sealed class COreSearchingWindow()
    : FindsLayer<OreSearchingWindowControl>(GameDataSet.CTRLMODE_ORE_SEARCHING_WINDOW, "COreSearchingWindow", OreSearchingWindowControl.Path)
{
    /// <summary>The pool of the present opening.</summary>
    private string m_groupId = "";

    public ItemPoolInfoDetailData? Pool => Game.getItemPoolInfoDetailData(m_groupId);

    /// <summary>The player has got an item: what a search has found comes before its answer.</summary>
    public void noticeFind(string text) => View?.Find = text;

    public void recvOreSearchingPoolInfoDetailResult(int result) => TakeResult(result);

    public void recvOreSearchingBuyInfoDetailResult(int result)
    {
        TakeResult(result);
        if (result == FindsLayer.NET_RESULT_OK)
        {
            View?.InitData();
        }
    }

    protected override bool SendRequest()
    {
        m_groupId = Game.itemPoolInfoGroupId_KorbOre;
        return Requests.clientItemPoolInfoDetailRequest(m_groupId);
    }

    protected override bool SendPurchase() => Pool is { } pool && Requests.clientItemPoolInfoDetailBuyRequest(m_groupId, pool.m_costType, pool.m_cost);
}
