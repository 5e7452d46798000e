namespace yxMobile;

/// <summary>An invitation to a party.</summary>
public sealed partial class CPartyInviteWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_PARTY_INVITE_WINDOW, "PartyInviteWindow")
{
    /// <summary>Whom to invite; the opener sets them.</summary>
    public int m_TargetCharaId;
    public string m_targetPCName = "", m_targetPCNameId = "";

    public void cleanup() => NotBuilt.Yet();

    public string getPartyInviteMsg(int index) => NotBuilt.Yet<string>();
}
