namespace yxMobile;

/// <summary>The leader sends a member away.</summary>
public sealed class CPartyMemberRemove() : WindowLayer<PartyMemberRemoveWindow>(GameDataSet.CTRLMODE_PT_REMOVE, "PartyMemberRemove")
{
    public void cleanup() => closeLayer();

    protected override PartyMemberRemoveWindow Open(int param) => OpenTemplate(PartyMemberRemoveWindow.Path);
}
