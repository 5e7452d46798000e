namespace yxMobile;

/// <summary>Ready-made lines for the party.</summary>
public sealed class CPartyFixedChatWindow() : WindowLayer<PartyFixedChatWindow>(GameDataSet.CTRLMODE_PT_FIXED_CHAT, "CPartyFixedChatWindow")
{
    public void cleanup() => closeLayer();

    protected override PartyFixedChatWindow Open(int param) => OpenTemplate(PartyFixedChatWindow.Path);
}
