/*
 * Handles the buttons and the switch of the detail window. The constructor hides the actions and
 * connects them; after that InitData calls ShowActions and ShowHint with each new set of details.
 * Handlers ask the player where needed and send a request through Recruits, or through
 * PartyCommand to leave a party. Results come back as events, and new details then set the buttons
 * again. _info, m_recruitState and m_fromType are shared with the other half of the class.
 */
using static orvParty.PartyRecruitManager;

namespace yxMobile;

/// <summary>What the player can do about the recruitment.</summary>
public sealed partial class PartyRecruitDetailWindowControl
{
    /// <summary>The last one. It comes again with the next news, but not while it still shows.</summary>
    private string _hint = "";

    /// <summary>The server has not answered yet; the switch waits.</summary>
    private bool _switchWaits;

    private bool isPartyOperation => Game.isPartyOperation();

    /// <summary>
    /// Frame copies this to the button, so it is locked from the request on and stays so once the
    /// player is ready.
    /// </summary>
    private bool isEnabledMemberReady() => !Recruits.isMemberReadyRequesting() && !Recruits.m_isMemberReady;

    private bool isEnabledOwnerReady() => !Recruits.isOwnerReadyRequesting() && !Recruits.m_isOwnerReady;

    private void ListenToButtons()
    {
        m_btnInvite.OnClick.Add(OnClickInvite);
        m_btnLeave.OnClick.Add(OnClickLeave);
        m_btnMemberReady.OnClick.Add(() => Recruits.recruitMemberReadyRequest());
        m_btnOwnerReady.OnClick.Add(OnClickOwnerReady);
        m_btnEdit.OnClick.Add(OnClickOpenEdit);
        m_btnTowerInfo.OnClick.Add(OpenTowerInfo);
        m_swcRecruitRequest.OnChange.Add(OnValueChange_RecruitRequest);
        foreach (Button button in (ReadOnlySpan<Button>)[m_btnLeave, m_btnEdit, m_btnTowerInfo, m_btnInvite, m_btnMemberReady, m_btnOwnerReady])
        {
            button.Node.Get<ZQUIKeyNavigation>()!.onUp = _grid.First; // the places above may be free, and then take no keys
        }
    }

    private void HideActions()
    {
        foreach (Component action in (ReadOnlySpan<Component>)[m_btnLeave, m_btnEdit, m_btnTowerInfo, m_btnInvite, m_btnMemberReady, m_btnOwnerReady, m_goRecruitRequest])
        {
            action.SetShown(false);
        }
    }

    /// <summary>
    /// Someone outside sees only the invite button here. A member can leave, and gets ready first.
    /// The owner has to be among the members as well to get the switch and the edit button. The
    /// tower button is left to ShowFacts.
    /// </summary>
    private void ShowActions(RecruitDetailInfo data)
    {
        int me = Game.m_myCharacterId;
        PartyRecruitMemberDataSet? own = Array.Find(data.m_members, member => member.m_characterId == me);
        bool owner = own is not null && data.m_ownerId == me;
        bool getsReady = own is { m_ready: false };
        m_btnInvite.SetShown(own is null);
        m_btnLeave.SetShown(own is not null && isPartyOperation);
        m_btnMemberReady.SetShown(getsReady);
        // The owner gets ready like any member first; only then, and once m_warpReady is set, does
        // this button take the place of the other.
        m_btnOwnerReady.SetShown(owner && isPartyOperation && !getsReady && !data.m_ownerReady && data.m_warpReady);
        m_btnEdit.SetShown(owner && isPartyOperation);
        m_goRecruitRequest.SetShown(owner);
        // New details count as the server's answer, so the switch is released here.
        _switchWaits = false;
        m_swcRecruitRequest.Node.SetUsable(isPartyOperation);
    }

    private void ShowHint()
    {
        // Reads which buttons are visible, so ShowActions has to run before. It asks the manager
        // whether they are enabled, because Frame updates IsEnabled only later.
        string hint = m_btnOwnerReady.Node.Active && isEnabledOwnerReady() ? Texts.MES_INDEX_PT_RECRUIT_INFO_HINT_OWNER_READY
            : m_btnMemberReady.Node.Active && isEnabledMemberReady() ? Texts.MES_INDEX_PT_RECRUIT_INFO_HINT_MEMBER_READY : "";
        if (hint != _hint || _hintPlace.Node.GetBelow<ZQUITweenFadeInOutAlpha>() is not { Enabled: true })
        {
            _hint = hint;
            OpenFloatingMsgPanel(hint);
        }
    }

    private void OnClickInvite()
    {
        // Not null here: ShowActions brings up the button, and InitData calls it after _info is
        // set.
        RecruitDetailInfo info = _info!;
        string message = info.m_recruitType != RecruitType.RECRUIT_TYPE_QUEST ? Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE : info.m_questState switch
        {
            QuestState.QUEST_STATE_NONE => Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE_QUEST_NOACTIVE,
            QuestState.QUEST_STATE_SATISFY => Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE_QUEST_SATISFY,
            QuestState.QUEST_STATE_COMPLETE => Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE_QUEST_COMPLETE,
            _ => Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE,
        };
        if (!info.m_enableWarp)
        {
            message += "\n" + Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE_NO_WARP;
        }
        PartyDialogs.Ask(m_popupRoot, message, Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE_BTN_YES, Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE_BTN_NO, Join);
    }

    private void Join()
    {
        // The details only decide whether to ask. What the player types goes out with the request,
        // and a refusal comes back as JRR_NG_PASSWORD.
        if (LabelHelper.isPassword(_info!.m_password))
        {
            PartyDialogs.AskText(m_popupRoot, Texts.MES_INDEX_PT_RECRUIT_CONFIRM_PASSWORD, "", Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE_BTN_YES,
                password => Recruits.recruitJoinRequest(partyRecruitId, password));
        }
        else
        {
            Recruits.recruitJoinRequest(partyRecruitId, password: "");
        }
    }

    /// <summary>After a success the details follow, now with the player among the members.</summary>
    private void OnRecruitJoinResponsed(int id, JoinRecruitResult result)
    {
        if (id != partyRecruitId)
        {
            return;
        }
        m_state = State.LOADED;
        // Three results share one message, that the recruitment has stopped. Results not listed,
        // success among them, give null and open no dialog.
        string? message = result switch
        {
            JoinRecruitResult.JRR_NG_BOSS_COOP => Texts.MES_INDEX_PT_RECRUIT_ERR_JOIN_NG_BOSS_COOP,
            JoinRecruitResult.JRR_NG_PASSWORD => Texts.MES_INDEX_PT_RECRUIT_ERR_JOIN_NG_PASSWORD,
            JoinRecruitResult.JRR_NG_NO_RECRUIT or JoinRecruitResult.JRR_NG or JoinRecruitResult.JRR_ERROR => Texts.MES_INDEX_PT_RECRUIT_ERR_RECRUIT_STOPPED,
            _ => null,
        };
        if (message is not null)
        {
            OpenErrorDialog(message);
        }
    }

    private void OnClickLeave()
    {
        // Clears the hint beside the buttons before the question opens.
        OpenFloatingMsgPanel("");
        bool inParty = Game.isPartyMember(Game.m_myCharacterId);
        PartyDialogs.Ask(m_popupRoot, inParty ? Texts.MES_INDEX_PT_RECRUIT_CONFIRM_LEAVE_PARTY : Texts.MES_INDEX_PT_RECRUIT_CONFIRM_LEAVE_RECRUIT,
            Texts.MES_INDEX_PT_RECRUIT_CONFIRM_LEAVE_BTN_YES, Texts.MES_INDEX_PT_RECRUIT_CONFIRM_LEAVE_BTN_NO, Leave, startsAtNo: true);
    }

    private void Leave()
    {
        // Asked again and not taken from OnClickLeave, because the party may have formed or broken
        // up while the question was open.
        if (Game.isPartyMember(Game.m_myCharacterId))
        {
            PartyCommand.SendLeave();
            if (m_fromType == FromType.LIST)
            {
                Game.m_partyRecruitWindow.SetForceReturnToClose(); // the menu's entries for the party are gone
            }
        }
        else
        {
            Recruits.recruitLeaveRequest();
        }
        Game.m_gameMenu.m_menuNavi.delAction(MenuNavi.Mode.PartyRecruit);
        Return();
    }

    /// <summary>The list is out of date by now.</summary>
    private void Return()
    {
        if (m_fromType == FromType.LIST)
        {
            // Requested before going back, so the list shows its loading state and not the old
            // rows. Opened from the info window, there is no list to refresh.
            Recruits.recruitListRequest(Recruits.m_listFilter, useName: false);
            Game.m_partyRecruitWindow.SetLoading();
        }
        Window.OnBack.Run();
    }

    private void OnClickOwnerReady()
    {
        // With all places taken nobody else can join, so the owner departs without being asked.
        // With fewer members a question comes first.
        if (_info!.m_members.Length >= MostMembers)
        {
            Recruits.recruitOwnerReadyRequest();
            return;
        }
        PartyDialogs.Ask(m_popupRoot, Texts.MES_INDEX_PT_RECRUIT_CONFIRM_DEPART, Texts.MES_INDEX_PT_RECRUIT_CONFIRM_DEPART_BTN_YES,
            Texts.MES_INDEX_PT_RECRUIT_CONFIRM_DEPART_BTN_NO, () => Recruits.recruitOwnerReadyRequest());
    }

    private void OnClickOpenEdit()
    {
        // The list window holds the editor. Coming from the info window, the layer changes to it
        // with OP_SHOW_EDIT. Coming from the list, it is told to open the editor first, and then
        // the way back leads there.
        if (m_fromType == FromType.INFO)
        {
            Game.changeExclusiveLayer(Game.m_partyRecruitWindow, Game.m_partyRecruitWindow.getType(), modeChange: true, CPartyRecruitListWindow.OP_SHOW_EDIT);
            return;
        }
        Game.m_partyRecruitWindow.SetOpenEdit();
        Window.OnBack.Run();
    }

    /// <summary>Switching on sends the settings again. Until the server answers, the switch waits.</summary>
    private void OnValueChange_RecruitRequest()
    {
        bool recruits = m_recruitState == RecruitState.RECRUIT_STATE_REQUESTED;
        // ShowInfoLine also sets the switch, and that lands here too. If the switch then agrees
        // with m_recruitState there is nothing to send; if the time has run out it is off while
        // the state is still REQUESTED, and a stop request goes out.
        if (_switchWaits || !isPartyOperation || m_swcRecruitRequest.Value == recruits)
        {
            return;
        }
        // Changes before the server answers, so the info line and the buttons follow at once.
        // InitData later puts the server's state in its place.
        m_recruitState = recruits ? RecruitState.RECRUIT_STATE_STOPPED : RecruitState.RECRUIT_STATE_REQUESTED;
        bool sent = recruits ? Recruits.recruitStopRequest() : Recruits.m_myEditRecruitInfo is { } settings && Recruits.recruitEditRequest(settings);
        if (sent)
        {
            _switchWaits = true;
            m_swcRecruitRequest.Node.SetUsable(false);
        }
    }

    private void OpenTowerInfo()
    {
        if (_info is { m_towerId: not 0 } info)
        {
            Popups.Open<PartyRecruitTowerInfoControl>(m_popupRoot, PartyRecruitTowerInfoControl.Path, depth: 100)
                .InitData(info.m_towerName, info.m_towerInfo, info.m_towerId);
        }
    }

    /// <summary>Whatever it says, there is nothing more to see here.</summary>
    private void OpenErrorDialog(string message) =>
        PartyDialogs.Tell(m_popupRoot, message, Texts.MES_INDEX_PT_RECRUIT_CLOSE_BTN_LABEL, () => Window.OnBack.Run());

    /// <summary>Beside the buttons, for a short time.</summary>
    private void OpenFloatingMsgPanel(string message)
    {
        const float delay = 0.3f, showSec = 3;
        // At most one hint stands here. An empty message only clears the place. ShowHint looks for
        // the tween added below to see whether the hint still shows.
        _hintPlace.Clear();
        if (message.Length > 0)
        {
            Flow hint = _hintPlace.Row("Hint", Sizes.Small);
            hint.Glyph("Sign", "glyph_information", Tone.Title);
            hint.Text("Text", message);
            ZQUITools.AddOpenDialogFadeInOutAlphaTween(hint.Node, delay, showSec);
        }
    }
}
