namespace yxMobile;

/// <summary>Points, and what costs them.</summary>
public sealed partial class SendMessage
{
    public void clientAccountPointRequest() => Begin(CL_ACCOUNT_POINT_REQUEST).Send();

    public void clientGachaPointRequest() => Begin(CL_GACHA_POINT_REQUEST).Send();

    /// <summary>The offer that ran until now is forgotten.</summary>
    public void clientCampaignPointPaymentRequest()
    {
        if (m_iGDS is { } game)
        {
            (game.m_saleShopTimer, game.m_saleShopURL) = (0, "");
        }
        Begin(CL_CAMPAIGN_POINT_PAYMENT_REQUEST).Send();
    }
}
