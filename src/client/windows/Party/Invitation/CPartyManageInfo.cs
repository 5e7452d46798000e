using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>An invitation that the player has got and not answered yet. The main screen shows a button for it.</summary>
public sealed class CPartyManageInfo
{
    private const int PartyInvitation = 1, BossCall = 2;

    /// <summary>The invitation waits for its answer.</summary>
    private bool m_inviteResultMenuStack;

    public bool isInviteRequest() => m_inviteResultMenuStack;

    public void setInviteResultMenu(bool waits) => m_inviteResultMenuStack = waits;

    public void onInviterLeaved() => m_inviteResultMenuStack = false;

    public void initialize() => cleanup();

    /// <summary>The character enters or leaves the world.</summary>
    public void cleanup() => m_inviteResultMenuStack = false;

    public void recvMessage(int protocolType, byte[] recvData, int commLength)
    {
        if (protocolType == SV_PARTY_INVITE_INVITERLEAVE_NOTIFY)
        {
            onInviterLeaved();
        }
        else if (protocolType == SV_PARTY_INVITE_REQUEST)
        {
            onInviteRequest(new(recvData, start: 0, commLength));
        }
    }

    /// <summary>Somebody needs help against a mighty enemy.</summary>
    public void setInviteBoss(string reqCharaName, string bossName)
    {
        Game.m_partyWindow.setInviteRequest(Texts.PARTY_BOSS_CALL.Replace("<TARGET_NAME>", bossName), reqCharaName, platformViewId: "");
        Wait(BossCall);
    }

    /// <summary>Each frame in the world: the button shows while the field is free. A guidance takes the presses, so it waits for its end.</summary>
    public void draw(Graphics g, int glock) => MainScreen.Instance?.EnablePartyRequestBtn(m_inviteResultMenuStack
        && Game is { m_exclusiveLayer: null, m_gameMenu.m_menuNavi.enable: false }
        && Game.m_controlMode != GameDataSet.CTRLMODE_MENU
        && !Stage.isMinimapOpened());

    public void hidePartyButton() => MainScreen.Instance?.EnablePartyRequestBtn(false);

    private void onInviteRequest(BinaryAdapter body)
    {
        string name = body.readStringS();
        int purpose = body.readInt16s();
        int level = 0, classId = -1;
        bool tellsClass = body.leftSize() > 0;
        if (tellsClass)
        {
            (level, classId) = (body.readInt16s(), body.readInt16s());
        }
        string message = body.leftSize() > 0 ? body.readString16S() : "";
        string viewId = body.leftSize() > 0 ? body.readString8S() : "";
        if (body.IsCut)
        {
            body.ReportDamage("An invitation to a party is cut short.");
            return;
        }

        string prefix = tellsClass ? $"{GameDataSet.getClassName(classId, true)}{level} " : "";
        string text = message.Length > 0 ? message : Game.getPartyInviteMsg(purpose);
        Game.m_partyWindow.setInviteRequest($"{Texts.PARTY_INVITED}@n@n{text}", prefix + name, viewId.Length > 0 ? prefix + viewId : "");
        Wait(PartyInvitation);
    }

    private void Wait(int type)
    {
        m_inviteResultMenuStack = true;
        MainScreen.Instance?.ShowPartyRequestedBtn(type);
    }
}
