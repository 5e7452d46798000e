namespace yxMobile;

/// <summary>Ready-made lines for the party.</summary>
public sealed partial class CPartyFixedChatWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PT_FIXED_CHAT, "CPartyFixedChatWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
