/*
 * Calls about logout, timing, points, gachas and ping that hand over to NotBuilt.Yet at once. No
 * request is begun in them and their arguments are not read; those with a bool result return what
 * NotBuilt.Yet<bool>() gives.
 */
namespace yxMobile;

public sealed partial class SendMessage
{
    public bool logoutRequest(string logoutKey, string from) => NotBuilt.Yet<bool>();

    /// <summary>What is due from time to time starts anew.</summary>
    public void resetCycleTime() => NotBuilt.Yet();

    public void clientGachaPointRequest() => NotBuilt.Yet();

    public void clientAccountPointRequest() => NotBuilt.Yet();

    public void clientDeliveryItemNewInfoRequest() => NotBuilt.Yet();

    public void clientGachaBadgeInfoRequest(int gachaId) => NotBuilt.Yet();

    public void clientCampaignPointPaymentRequest() => NotBuilt.Yet();

    public bool clientAccountActionNotify(int type, int characterId, string name, int param2, int param3, int param4, string paramS1, string memo) => NotBuilt.Yet<bool>();

    public bool sendClPingRequest(int lastTime) => NotBuilt.Yet<bool>();
}
