namespace yxMobile;

/// <summary>Draws of items.</summary>
public sealed partial class SendMessage
{
    public bool clientGachaBadgeInfoRequest(string freePlayGachaId) => Begin(CL_ITEM_GACHA_BADGE_INFO_REQUEST).Text(freePlayGachaId).Send();

    public bool clientBoxGachaBannerRequest() => Begin(CL_BOXGACHA_BANNER_REQUEST).Send();
}
