namespace yxMobile;

/// <summary>The party's marks on the main screen.</summary>
public sealed partial class CPartyManageInfo
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void draw(Graphics g, int glock) => NotBuilt.Yet();

    /// <summary>The answer to an invitation waits in the menu.</summary>
    public bool m_inviteResultMenuStack;

    public void recvMessage(int protocolType, byte[] bytes, int length) => NotBuilt.Yet();

    /// <summary>Somebody needs help against a mighty enemy.</summary>
    public void setInviteBoss(string name, string bossName) => NotBuilt.Yet();

    public void hidePartyButton() => NotBuilt.Yet();
}
