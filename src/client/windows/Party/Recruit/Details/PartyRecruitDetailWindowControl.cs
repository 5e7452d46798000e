/*
 * Shows one recruitment: facts on the left, members beside them, actions in the footer. From the
 * list, Init first fills in what the row knows and InitData adds the rest when it arrives; from
 * the info window, SetupFromInfo and InitData do it. Later news comes through events of the
 * manager and the party window, connected in Started and released in Destroyed, and goes through
 * InitData again. Frame covers what changes without an event: loading, pending requests and the
 * countdown. _info stays null until the first details, and several methods rely on it being set.
 */
using System.Runtime.CompilerServices;
using static orvParty.PartyRecruitManager;

namespace yxMobile;

/// <summary>One recruitment with its members. Who belongs to it can get ready here, depart, or leave.</summary>
public sealed partial class PartyRecruitDetailWindowControl : WindowView
{
    public const string Path = "Party/PartyRecruitDetailWindow";

    private const int FactsWidth = 300, CardWidth = 382, CardHeight = 222;

    private readonly Label m_labelName, m_labelNumber, m_labelType, m_labelLevel, m_labelMap, m_labelComment, m_labelInfo;
    private readonly Sprite m_sprKey, m_swsRecruitState;
    private readonly Flow m_tblCondition, m_loadingIndicator, m_goRecruitRequest, _hintPlace;
    private readonly Toggle m_swcRecruitRequest;
    private readonly Button m_btnLeave, m_btnEdit, m_btnTowerInfo, m_btnInvite, m_btnMemberReady, m_btnOwnerReady;
    private readonly PartyMemberGrid _grid;
    private readonly Node m_popupRoot;

    /// <summary>Null until all is known; the list tells less.</summary>
    private RecruitDetailInfo? _info;

    private FromType m_fromType;
    /// <summary>
    /// Ends with details, with a join answer, or in Frame as soon as the manager is no longer
    /// loading this recruitment.
    /// </summary>
    private State m_state = State.LOADING;
    private CheckInviteConditionResult m_checkInviteResult;

    /// <summary>What the owner has switched to, until the server tells.</summary>
    private RecruitState m_recruitState;

    /// <summary>What the line below the facts was made from.</summary>
    private (RecruitDetailInfo?, CheckInviteConditionResult, int, RecruitState) _line;

    private PartyRecruitDetailWindowControl(Node root) : base(root.Window(Texts.RECRUIT_DETAIL_TITLE, WindowSize.Large, "sign_party"))
    {
        m_swsRecruitState = Window.Header.Glyph("RecruitState", "glyph_bullhorn");
        m_swsRecruitState.SetShown(false);
        m_labelNumber = Window.Header.Text("Number", tone: Tone.Second);
        Flow both = Window.Body.Row("FactsAndMembers", Sizes.Group).Grow();
        Flow facts = both.Column("Facts", Sizes.Small).Wide(FactsWidth).Aligned(Pivot.Top);
        Flow head = facts.Row("Head", Sizes.Small);
        m_sprKey = head.Glyph("Key", "glyph_lock", Tone.Title);
        m_labelName = head.Text("Name", style: TextStyle.Title).Grow();
        m_labelType = facts.Text("Type", tone: Tone.Title);
        m_labelMap = facts.Text("Map");
        m_labelLevel = facts.Text("Level");
        m_tblCondition = facts.Grid(2, "Conditions");
        m_labelComment = facts.Column("CommentGround").On(Ground.Well).Paragraph("Comment");
        m_goRecruitRequest = facts.Row("Recruiting");
        m_goRecruitRequest.Text("Caption", Texts.RECRUIT_SWITCH).Grow();
        m_swcRecruitRequest = m_goRecruitRequest.Switch("Switch");
        m_labelInfo = facts.Paragraph("Info");
        m_labelName.UseCodes = m_labelComment.UseCodes = false;

        Flow places = both.Pile("Places").Grow();
        _grid = new(places, CardWidth, CardHeight, showsWarp: true, OnClickMember);
        m_loadingIndicator = places.Column("Loading").Holding(Pivot.Centre).Grow();
        m_loadingIndicator.Put(m_loadingIndicator.Node.Waiting());

        _hintPlace = Window.Footer.Row("HintPlace").Grow();
        m_btnLeave = Window.Footer.Button("Leave", Texts.MES_INDEX_PT_RECRUIT_CONFIRM_LEAVE_BTN_YES);
        m_btnTowerInfo = Window.Footer.Button("TowerInfo", Texts.RECRUIT_TOWER_INFO);
        m_btnEdit = Window.Footer.Button("Edit", Texts.RECRUIT_CHANGE);
        m_btnInvite = Window.Footer.Button("Invite", Texts.MES_INDEX_PT_RECRUIT_CONFIRM_INVITE_BTN_YES, ButtonKind.Yes);
        m_btnMemberReady = Window.Footer.Button("MemberReady", Texts.RECRUIT_READY, ButtonKind.Yes, "glyph_check");
        m_btnOwnerReady = Window.Footer.Button("OwnerReady", Texts.MES_INDEX_PT_RECRUIT_CONFIRM_DEPART_BTN_YES, ButtonKind.Yes, "glyph_flag");
        // Lies above the window and holds its dialogs. CheckFocus looks at its children to know
        // whether one is open.
        m_popupRoot = DepthStep.Layer(root, "Popups", 2);
        // Both need the buttons, and ListenToButtons also needs _grid, so they come last.
        HideActions();
        ListenToButtons();
    }

    /// <summary>From where the window was opened, and so where it leads back to.</summary>
    public enum FromType
    {
        LIST, INFO
    }

    private enum State
    {
        LOADING, LOADED
    }

    /// <summary>
    /// Set by Init or InitData. Answers and news for another id are dropped by comparing with it.
    /// </summary>
    public int partyRecruitId { get; private set; }

    private static PartyRecruitManager Recruits => Game.m_partyRecruitManager;

    /// <summary>The player belongs to the recruitment.</summary>
    private bool FoundMe => _info is { } info && Array.Exists(info.m_members, static member => member.m_characterId == Game.m_myCharacterId);

    /// <summary>
    /// While a popup is open the window behind it gives up the focus.
    /// </summary>
    public override bool CheckFocus() => base.CheckFocus() && !m_popupRoot.Children.Any(static popup => popup.Active);

    public void SetupFromInfo() => (m_fromType, m_state) = (FromType.INFO, State.LOADED);

    /// <summary>What the list knows, until the rest arrives.</summary>
    public void Init(RecruitListInfo row)
    {
        // Set at once, because Frame and OnRecruitInfoNotify use it to recognise the details still
        // on their way.
        partyRecruitId = row.m_recruitId;
        ShowFacts(row.m_recruitType, row.m_recruitNumber, LabelHelper.labelDetailName(row.m_recruitName, row.m_recruitNumber, row.m_ownerName),
            LabelHelper.labelType(row.m_recruitType, row.m_questName, row.m_zoneName, row.m_towerName),
            LabelHelper.labelMapDetail(row.m_recruitType, row.m_zoneName, row.m_towerName),
            LabelHelper.labelLevelDetail(row.m_lvFilterMin, row.m_lvFilterMax), row.m_recruitConditionFlags, row.m_comment, row.m_password);
        // A row brings no members to show, so all four places are emptied.
        _grid.SetMemberNum(0);
    }

    /// <summary>All about the recruitment, at first and after each change.</summary>
    public void InitData(RecruitDetailInfo? data)
    {
        // The info window passes null when the manager has no details yet; what shows then stays.
        if (data is null)
        {
            return;
        }
        // Has to be read before _info is replaced. The new _info in turn has to be in place before
        // ShowFacts, FoundMe and the steps after them, which read it.
        bool isFirst = _info is null;
        _info = data;
        m_state = State.LOADED;
        m_recruitState = data.m_recruitState;
        partyRecruitId = data.m_recruitId;
        ShowFacts(data.m_recruitType, data.m_recruitNumber, LabelHelper.labelDetailName(data.m_recruitName, data.m_recruitNumber, data.m_ownerName),
            LabelHelper.labelType(data.m_recruitType, data.m_questName, data.m_zoneName, data.m_towerName),
            LabelHelper.labelMapDetail(data.m_recruitType, data.m_zoneName, data.m_towerName),
            LabelHelper.labelLevelDetail(data.m_lvFilterMin, data.m_lvFilterMax), data.m_recruitConditionFlags, data.m_comment, data.m_password);
        ShowMembers(data);
        int me = Game.m_myCharacterId;
        // A member needs no check, so NONE stands for belonging here. Everyone else gets the first
        // reason against joining, or OK.
        m_checkInviteResult = FoundMe ? CheckInviteConditionResult.NONE
            : data.CheckInviteCondition(Game.m_myStatus.GetLevel(), Recruits.m_myRecruitId != INVALID_PARTY_RECRUIT_ID, Game.isPartyMember(me));
        // Comes before the info line and the hint, since both depend on which actions are visible.
        ShowActions(data);
        // With 3 members, place 0 has place 2 below it and stays within the grid, while places 1
        // to 3 lead down to the button.
        _grid.LeadDownTo((FoundMe ? m_btnLeave : m_btnInvite).Node, data.m_members.Length);
        if (isFirst)
        {
            Window.Focus.First = _grid.First; // until now there was nothing to press
        }
        ShowInfoLine();
        ShowHint();
    }

    public void ReleaseViewModel() => _grid.ReleaseViewModel();

    /// <summary>
    /// Runs when the module is initialised, so the template is known under Path without a call from
    /// elsewhere.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyRecruitDetailWindowControl(root)));

    protected override void Started()
    {
        // The manager and the party window hold these handlers, so each one needs its counterpart
        // in Destroyed. Otherwise they would go on calling a window that is gone.
        Recruits.onRecruitInfoNotify += OnRecruitInfoNotify;
        Recruits.onRecruitJoinResponsed += OnRecruitJoinResponsed;
        Recruits.onRecruitLeft += OnRecruitLeft;
        Game.m_partyWindow.onUpdatePartyList += OnUpdatePartyList;
    }

    protected override void Frame()
    {
        // Covers a request that ends without news for this window, which would otherwise leave the
        // waiting sign up.
        if (m_state == State.LOADING && Recruits.getDetailLoadingRecruitId() != partyRecruitId)
        {
            m_state = State.LOADED;
        }
        if (m_loadingIndicator.Node.Active != (m_state == State.LOADING))
        {
            m_loadingIndicator.SetShown(m_state == State.LOADING);
        }
        // Before the first details there is nothing to enable, and ShowInfoLine needs _info.
        if (_info is not null)
        {
            m_btnInvite.IsEnabled = !Recruits.isJoinRequesting() && m_recruitState == RecruitState.RECRUIT_STATE_REQUESTED
                && m_checkInviteResult == CheckInviteConditionResult.OK;
            m_btnMemberReady.IsEnabled = isEnabledMemberReady();
            m_btnOwnerReady.IsEnabled = isEnabledOwnerReady();
            ShowInfoLine();
        }
    }

    protected override void Destroyed()
    {
        Game.m_partyRecruitManager.onRecruitInfoNotify -= OnRecruitInfoNotify;
        Game.m_partyRecruitManager.onRecruitJoinResponsed -= OnRecruitJoinResponsed;
        Game.m_partyRecruitManager.onRecruitLeft -= OnRecruitLeft;
        Game.m_partyWindow.onUpdatePartyList -= OnUpdatePartyList;
        ReleaseViewModel();
    }

    /// <summary>
    /// Takes single values because a list row and the full details are different types, and both
    /// are shown through here.
    /// </summary>
    private void ShowFacts(RecruitType type, string number, string name, string purpose, string map, string level, RecruitConditionFlag conditions,
        string comment, string password)
    {
        m_labelNumber.Text = LabelHelper.labelNumber(number);
        m_labelName.Text = name;
        m_labelType.Text = purpose;
        m_labelMap.Text = map;
        m_labelMap.SetShown(type != RecruitType.RECRUIT_TYPE_TOWER); // the tower is the place
        m_labelLevel.Text = level;
        PartyConditionElement.Show(m_tblCondition, LabelHelper.makeConditionList(conditions));
        m_labelComment.Text = LabelHelper.labelComment(comment);
        // The parent is the ground behind the comment; hiding it avoids an empty box.
        m_labelComment.Node.Parent!.Active = comment.Length > 0;
        m_sprKey.SetShown(LabelHelper.isPassword(password));
        m_btnTowerInfo.SetShown(type == RecruitType.RECRUIT_TYPE_TOWER);
        // A list row does not set _info, so the button for a tower appears at once but stays
        // locked until details bring a text.
        m_btnTowerInfo.IsEnabled = _info is { m_towerInfo.Length: > 0 };
    }

    /// <summary>The own character comes first, the others in the recruitment's order.</summary>
    private void ShowMembers(RecruitDetailInfo data)
    {
        bool joined = FoundMe;
        _grid.SetMemberNum(data.m_members.Length);
        // Place 0 is kept for the player only if they belong here. Joined, the members A, me, C go
        // to 1, 0, 2; for someone outside, A, B, C go to 0, 1, 2 without a gap.
        int place = joined ? 1 : 0;
        foreach (PartyRecruitMemberDataSet member in data.m_members)
        {
            int at = member.m_characterId == Game.m_myCharacterId ? 0 : place++;
            _grid.SetMemberStatus(at, PartyMemberCard.Of(member, data.m_leaderId, Game.m_zoneId, joined));
        }
    }

    /// <summary>While it counts down, it is made anew each second.</summary>
    private void ShowInfoLine()
    {
        RecruitDetailInfo info = _info!;
        int seconds = RecruitInfoLine.SecondsLeft(info, m_recruitState);
        // Frame comes here again and again, but the line is rebuilt only when one of the four
        // values differs. _line starts with null details, so the first call goes through.
        if (_line == (info, m_checkInviteResult, seconds, m_recruitState))
        {
            return;
        }
        _line = (info, m_checkInviteResult, seconds, m_recruitState);
        RecruitInfoLine line = RecruitInfoLine.Of(info, m_recruitState, m_checkInviteResult, seconds);
        m_labelInfo.Text = line.Text;
        m_swsRecruitState.Toned(line.IsRecruiting ? Tone.Good : Tone.Disabled).SetShown(!m_goRecruitRequest.Node.Active); // the owner has a switch
        if (m_goRecruitRequest.Node.Active)
        {
            m_swcRecruitRequest.Value = line.IsRecruiting; // when the time is over, this asks the server to stop
        }
    }

    private void OnRecruitInfoNotify(RecruitInfoResult result, RecruitDetailInfo info, bool myInfo1st)
    {
        if (info.m_recruitId != partyRecruitId)
        {
            return;
        }
        // Any answer for this recruitment ends the loading, even one that says it was not found.
        // In that case the details are not used.
        m_state = State.LOADED;
        if (result == RecruitInfoResult.RIR_NG_NOT_FOUND)
        {
            OpenErrorDialog(Texts.MES_INDEX_PT_RECRUIT_ERR_RECRUIT_STOPPED);
            return;
        }
        InitData(info);
        // FoundMe reads _info, so this has to follow InitData. Members stay in a stopped
        // recruitment; others are told and led back.
        if (!FoundMe && info.m_recruitState == RecruitState.RECRUIT_STATE_STOPPED)
        {
            OpenErrorDialog(Texts.MES_INDEX_PT_RECRUIT_ERR_RECRUIT_STOPPED);
        }
    }

    /// <summary>Who stands at the goal already is not taken there, and goes on from here.</summary>
    private void OnRecruitLeft(int id)
    {
        // This closes the window and does not go back as Leave does.
        if (id == partyRecruitId)
        {
            Window.OnClose.Run();
        }
    }

    /// <summary>The members have formed a party, whose values are newer.</summary>
    private void OnUpdatePartyList(PartyMemberData[] memberList)
    {
        // Party values matter only for the player's own recruitment, and only once its details are
        // known.
        if (_info is not { } info || partyRecruitId != Recruits.m_myRecruitId || Recruits.m_myRecruitInfo is null)
        {
            return;
        }
        // Place 0 is the player's own and is not touched here.
        int place = 1;
        foreach (PartyRecruitMemberDataSet member in info.m_members)
        {
            if (member.m_characterId == Game.m_myCharacterId)
            {
                continue;
            }
            if (Array.Find(memberList, one => one.m_characterId == member.m_characterId) is { } live)
            {
                // Status values come from the party, but being ready and warping are known only
                // from the recruitment, so these three are carried over.
                _grid.SetMemberStatus(place, PartyMemberCard.Of(live, Game.m_zoneId) with
                {
                    IsReady = member.m_ready,
                    EnablesWarp = member.m_enableWarp,
                    IsWarped = member.m_warped,
                });
            }
            // Counts members missing from the party list too, so the places agree with
            // ShowMembers. With me, A, B and no entry for A, B is still updated at place 2.
            place++;
        }
    }

    /// <summary>The status window leads back to here.</summary>
    private void OnClickMember(int characterId)
    {
        (int recruit, FromType from) = (partyRecruitId, m_fromType);
        // Worked out now, together with the two values above, because Reopen runs after this
        // window has been left. The return button shows again only if it was enabled before.
        int param = Game.m_partyRecruitWindow.isEnableReturnBtn
            ? CPartyRecruitListWindow.OP_NO_LOAD | CPartyRecruitListWindow.OP_DISP_RETURN_BTN : CPartyRecruitListWindow.OP_NO_LOAD;
        // The player's own character is passed as 0, others by their id.
        Game.OpenFrom(() => Game.openPlayerStatusWindow(characterId == Game.m_myCharacterId ? 0 : characterId, forcedOffline: false), Reopen);

        void Reopen()
        {
            // The info layer finds the player's own recruitment by itself. The list has to be
            // opened first and is then told which details to show.
            if (from == FromType.INFO)
            {
                Game.changeExclusiveLayer(Game.m_partyRecruitInfoWindow, Game.m_partyRecruitInfoWindow.getType(), modeChange: true, param: 0);
                return;
            }
            Game.changeExclusiveLayer(Game.m_partyRecruitWindow, Game.m_partyRecruitWindow.getType(), modeChange: true, param);
            Game.m_partyRecruitWindow.SetOpenDetail(recruit);
        }
    }
}
