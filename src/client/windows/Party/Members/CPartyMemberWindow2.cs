namespace yxMobile;

/// <summary>The party window, or the question of an invitation while one waits. It also keeps the members' values for other windows.</summary>
public sealed partial class CPartyMemberWindow2() : WindowLayer<BaseFrameBehaviour>(GameDataSet.CTRLMODE_PT_WINDOW, "PartyMemberWindow")
{
    /// <summary>Bit of the parameter: the window leads back to the menu.</summary>
    private const int HasBackButton = 1;

    /// <summary>The invitation that waits. The message may name the one who sent it.</summary>
    private string m_inviteMsgText = "", m_inviteCharaName = "", m_invitePlatformViewId = "";

    /// <summary>The members or their values have changed, also while the window is closed.</summary>
    public event Action<PartyMemberData[]>? onUpdatePartyList;

    public enum INVITE_RESULT
    {
        INVITE_SUBMIT, INVITE_REJECT, INVITE_RESERVE
    }

    public PartyMemberData[] m_partyMemberData { get; private set; } = [];

    public void cleanup() => closeLayer();

    public void setInviteRequest(string msgText, string charaName, string platformViewId) =>
        (m_inviteMsgText, m_inviteCharaName, m_invitePlatformViewId) = (msgText, charaName, platformViewId);

    /// <summary>Call when the members or their values have changed.</summary>
    public void Update_PTList()
    {
        PlayerDataSet[] members = Game.availablePartyMemberIdList ? Game.m_partyMemberInfo ?? [] : [];
        m_partyMemberData = [.. members.Take(Game.partyMemberIdListNum).Select(PartyMemberData.Of)];
        onUpdatePartyList?.Invoke(m_partyMemberData);
        (View as PartyWindowControl)?.Show(m_partyMemberData);
    }

    protected override BaseFrameBehaviour Open(int param)
    {
        if (Game.m_PartyManageInfo.isInviteRequest())
        {
            return OpenInvitation();
        }
        PartyWindowControl view = ZQUITools.OpenPrefab(null, Template.Find(PartyWindowControl.Path),
            addDepth: Sizes.WindowDepth)!.Get<PartyWindowControl>()!;
        view.Window.HasBack = (param & HasBackButton) != 0;
        view.Window.OnBack.Add(Back);
        view.Window.OnClose.Add(closeLayer);
        view.MemberClicked += OpenStatus;
        view.Show(m_partyMemberData);
        return view;
    }

    private ResizableYesOrNoDialog OpenInvitation()
    {
        string message = m_inviteMsgText.Replace("<PC_NAME>", ChatText.Name(NameLabel.OrViewId(m_inviteCharaName, m_invitePlatformViewId)));
        ResizableYesOrNoDialog dialog = OpenQuestion(KanaConv.ConvertToZenkaku(message), Texts.PARTY_INVITE_ACCEPT, Texts.PARTY_INVITE_REJECT,
            () => Answer(INVITE_RESULT.INVITE_SUBMIT), () => Answer(INVITE_RESULT.INVITE_REJECT));
        dialog.SetCancelAction(dialog.Close); // the invitation goes on waiting
        dialog.SetFocus(0);
        return dialog;
    }

    private static void Answer(INVITE_RESULT result)
    {
        Game.m_PartyManageInfo.setInviteResultMenu(false);
        Requests.clientPartyInviteResult((int)result);
    }

    /// <summary>The status window leads back here.</summary>
    private void OpenStatus(int characterId) => Game.OpenFrom(
        () => Game.openPlayerStatusWindow(characterId == Game.m_myCharacterId ? 0 : characterId, forcedOffline: false),
        back: () => Game.changeExclusiveLayer(this, getType(), modeChange: true, HasBackButton));
}
