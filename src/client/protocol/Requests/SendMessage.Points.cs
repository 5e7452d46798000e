namespace yxMobile;

/// <summary>Points of the account and of the gachas.</summary>
public sealed partial class SendMessage
{
    public void clientAccountPointRequest() => Begin(CL_ACCOUNT_POINT_REQUEST).Send();

    public void clientGachaPointRequest() => Begin(CL_GACHA_POINT_REQUEST).Send();

    /// <summary>The offer that ran until now is forgotten.</summary>
    public void clientCampaignPointPaymentRequest()
    {
        Game.setSaleShopURL("");
        Begin(CL_CAMPAIGN_POINT_PAYMENT_REQUEST).Send();
    }
}
