/*
 * Shows the recruitment list and keeps it in step with the manager by polling in Frame. A request
 * sets m_state to LOADING; once the manager stops loading and the frame is visible, Frame builds
 * the rows and goes to LOADED. Callers from outside only leave flags, which Frame then carries
 * out. Picking a row opens the details in a window of their own, while the list's frame is
 * switched off until CloseDetail switches it on again. The view subscribes to the manager in
 * Started and must let go of it in Destroyed.
 */
using System.Runtime.CompilerServices;
using static orvParty.PartyRecruitManager;

namespace yxMobile;

/// <summary>The list of parties that look for members. From here the player joins one, searches, or begins an own recruitment.</summary>
public sealed partial class PartyRecruitListControl : WindowView
{
    public const string Path = "Party/PartyRecruitListWindow";

    /// <summary>Of the columns; the last one takes what is left.</summary>
    internal const int NumberWidth = 64, NameWidth = 220, MemberWidth = 110, LevelWidth = 100, GoalWidth = 250;

    private const int RowHeight = 62;

    private readonly ItemList<Data> _list;
    private readonly Label m_wrapTextSeachCondition;
    private readonly Flow m_loadingIndicator;
    private readonly Button m_btnRegister, m_btnEdit;
    private readonly Node _frame, m_popupRoot;

    /// <summary>
    /// Starting here makes the first visible frame without a running request fill the list, even
    /// when the window was opened without a new one.
    /// </summary>
    private State m_state = State.LOADING;
    private bool m_startOpenEdit;

    /// <summary>The details to open with the next frame; 0 for none.</summary>
    private int m_startOpenDetail;

    /// <summary>While they are open, the list hides.</summary>
    private PartyRecruitDetailWindowControl? m_detailWindow;
    private PartyRecruitRegisterControl? _form;
    private WaitDialog? m_waitDialog;

    /// <summary>
    /// The headings take their widths from the same constants as the cells of
    /// PartyRecruitListElement, so the columns line up. Rows and loading indicator lie in one pile;
    /// Frame shows the indicator over the rows while a list is on its way.
    /// </summary>
    private PartyRecruitListControl(Node root) : base(MakeFrame(root))
    {
        _frame = Window.Root;
        m_wrapTextSeachCondition = Window.Body.Text("Condition", tone: Tone.Second);
        Flow headings = Window.Body.Row("Headings").Padded(Sizes.Wide, 0);
        Heading(headings, "SortNumber", Texts.RECRUIT_NUMBER, NumberWidth, SortDataByIndex);
        headings.Text("Name", Texts.RECRUIT_LIST_NAME, tone: Tone.Second).Wide(NameWidth);
        Heading(headings, "SortMembers", Texts.RECRUIT_LIST_MEMBERS, MemberWidth, SortDataByMember);
        Heading(headings, "SortLevel", Texts.RECRUIT_LIST_LEVEL, LevelWidth, SortDataByLevel);
        Heading(headings, "SortGoal", Texts.RECRUIT_LIST_GOAL, GoalWidth, SortDataByCondition);

        Flow pages = Window.Body.Pile("Pages").Grow();
        Flow rows = pages.Column("Rows").Grow();
        _list = rows.List<Data>("Recruitments", BuildRow, RowHeight);
        _list.Picked += OnClickItem;
        m_loadingIndicator = pages.Column("Loading").Holding(Pivot.Centre).Grow();
        m_loadingIndicator.Put(m_loadingIndicator.Node.Waiting());

        Window.Footer.Button("Search", Texts.MES_INDEX_PT_RECRUIT_SEARCH_BTN_LABEL, icon: "glyph_magnify").OnClick.Add(OnOpenSearch);
        m_btnEdit = Window.Footer.Button("Edit", Texts.MES_INDEX_PT_RECRUIT_LIST_EDIT_BTN_LABEL, ButtonKind.Yes, "glyph_pencil");
        m_btnEdit.OnClick.Add(OnOpenEdit);
        m_btnRegister = Window.Footer.Button("Register", Texts.MES_INDEX_PT_RECRUIT_WINDOW_TITLE_REGISTER, ButtonKind.Yes, "glyph_bullhorn");
        m_btnRegister.OnClick.Add(OnOpenRegister);
        m_popupRoot = DepthStep.Layer(_frame, "Popups", 2);
    }

    /// <summary>
    /// Frame moves this from NEXT_LOAD to LOADING and on to LOADED. Search and SetLoading set it
    /// back to LOADING, a successful start or change to NEXT_LOAD.
    /// </summary>
    private enum State
    {
        /// <summary>The list is on its way.</summary>
        LOADING,
        LOADED,

        /// <summary>The whole list is asked for with the next frame.</summary>
        NEXT_LOAD,
    }

    private static PartyRecruitManager Recruits => Game.m_partyRecruitManager;

    /// <summary>Who is in a party may only recruit for it as its leader.</summary>
    private static bool MayRecruit => !Game.isPartyMember(Game.m_myCharacterId) || Game.m_partyLeaderId == Game.m_myCharacterId;

    /// <summary>
    /// Only a flag, so it can be called right after the view is made, before its first frame; Frame
    /// opens the form and clears it.
    /// </summary>
    public void StartOpenEdit() => m_startOpenEdit = true;

    /// <summary>
    /// A later call before the next frame replaces the earlier id, and 0 takes the wish back.
    /// </summary>
    public void StartOpenDetail(int partyRecruitId) => m_startOpenDetail = partyRecruitId;

    public void SetLoading() => m_state = State.LOADING;

    /// <summary>
    /// The runtime calls this when the module is initialised, so the template is known under Path
    /// before a window asks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyRecruitListControl(root)));

    /// <summary>
    /// Each subscription needs its counterpart in Destroyed. Errors of start and edit share one
    /// handler, because both report a StartRecruitResult.
    /// </summary>
    protected override void Started()
    {
        Recruits.onRecruitStartResponsed += OnRecruitStartResponsed;
        Recruits.onRecruitStartError += OnRecruitStartError;
        Recruits.onRecruitEditError += OnRecruitStartError;
        Recruits.onRecruitInfoNotify += OnRecruitInfoNotify;
        Recruits.onRecruitReqeustTimeout += OnRecruitRequestTimeout;
    }

    protected override void Frame()
    {
        // This comes first, so that the request is already on its way when isListLoading is asked
        // below; otherwise the old list would be taken for the answer.
        if (m_state == State.NEXT_LOAD)
        {
            Recruits.recruitListRequest(info: null, useName: false);
            m_state = State.LOADING;
        }
        bool loads = m_state == State.LOADING && Recruits.isListLoading();
        // An indicator that is still hidden means that loading has just begun, so the text is
        // written once per load and not in every frame.
        if (loads && !m_loadingIndicator.Node.Active)
        {
            m_wrapTextSeachCondition.Text = ConditionText();
        }
        // While the details hide the frame the state stays LOADING, and the rows are built in the
        // first frame after the return.
        if (m_state == State.LOADING && !loads && _frame.Active) // hidden rows cannot be measured
        {
            m_state = State.LOADED;
            m_wrapTextSeachCondition.Text = ConditionText();
            // After an error or a timeout, rows that are already shown stay. If there are none,
            // MakeList runs all the same, because it also sets the error text of the empty list.
            if ((!Recruits.isListError() && !Recruits.isListTimeout()) || _list.Items.Count == 0)
            {
                MakeList(sort: null);
            }
        }
        if (m_loadingIndicator.Node.Active != loads)
        {
            m_loadingIndicator.SetShown(loads);
        }
        if (m_startOpenEdit)
        {
            m_startOpenEdit = false;
            OnOpenEdit();
        }
        // The id is cleared whether or not OpenDetail finds it, so the wish is tried once and not
        // in each frame.
        if (m_startOpenDetail != 0)
        {
            OpenDetail(m_startOpenDetail);
            m_startOpenDetail = 0;
        }
        ShowButtons();
    }

    protected override void Destroyed()
    {
        // The manager may be gone before the view. If it still lives, its events would go on
        // calling a destroyed view unless the handlers are taken off.
        if (Game.m_partyRecruitManager is { } recruits)
        {
            recruits.onRecruitStartResponsed -= OnRecruitStartResponsed;
            recruits.onRecruitStartError -= OnRecruitStartError;
            recruits.onRecruitEditError -= OnRecruitStartError;
            recruits.onRecruitInfoNotify -= OnRecruitInfoNotify;
            recruits.onRecruitReqeustTimeout -= OnRecruitRequestTimeout;
        }
        ZQUITools.DestroyGameObject(m_detailWindow);
        CloseWaitDialog();
    }

    /// <summary>The window hides behind the details; the view itself goes on.</summary>
    private static WindowFrame MakeFrame(Node root)
    {
        root.Panel();
        return DepthStep.Layer(root, "Frame", 1).Window(Texts.RECRUIT_LIST_TITLE, WindowSize.Large, "sign_party");
    }

    private static void Heading(Flow headings, string name, string text, int width, Action sort) =>
        headings.Button(name, text, height: Sizes.SmallButton).Wide(width).OnClick.Add(sort);

    /// <summary>
    /// Builds the widgets of a row and returns the action that fills them, so the same element can
    /// take other data later. The number counts from 0 and is shown from 1.
    /// </summary>
    private static Action<Data> BuildRow(Flow row)
    {
        PartyRecruitListElement element = PartyRecruitListElement.Create(row);
        return data => element.Init(data.m_number + 1, data.m_info);
    }

    /// <summary>
    /// Describes the stored filter. For a quest with levels 10 to 20 and flags 17 the parts are the
    /// quest's name, "10～20" and the texts of ANYONE_OK and FIRST_LOOK, joined by the separator.
    /// </summary>
    private static string ConditionText()
    {
        if (Recruits.m_listFilter is not { } filter)
        {
            return Texts.MES_INDEX_PT_RECRUIT_LIST_SEARCH_TEXT_ALL;
        }
        // A name decides alone: type, levels and conditions are not mentioned beside it.
        if (filter.m_recruitName.Length > 0)
        {
            return Texts.MES_INDEX_PT_RECRUIT_LIST_SEARCH_TEXT_NAME.Replace("<NAME>", filter.m_recruitName);
        }
        List<string> parts = [];
        // For a zone labelType gives only the label of the kind, so the zone's name is taken from
        // labelMap.
        if (filter.m_recruitType == RecruitType.RECRUIT_TYPE_ZONE)
        {
            parts.Add(LabelHelper.labelMap(filter.m_recruitType, filter.m_zoneName, filter.m_towerName));
        }
        else if (filter.m_recruitType != RecruitType.RECRUIT_TYPE_NONE)
        {
            parts.Add(LabelHelper.labelType(filter.m_recruitType, filter.m_questName, filter.m_zoneName, filter.m_towerName));
        }
        else if (filter.m_recruitConditionFlags == 0)
        {
            parts.Add(Texts.MES_INDEX_PT_RECRUIT_LIST_SEARCH_TEXT_CONDITION_ALL);
        }
        // Without a type no levels are named; then only the conditions follow, or the text for all
        // when no flag is set either.
        if (filter.m_recruitType != RecruitType.RECRUIT_TYPE_NONE)
        {
            parts.Add(LabelHelper.labelLevel(filter.m_lvFilterMin, filter.m_lvFilterMax));
        }
        parts.AddRange(LabelHelper.makeConditionList(filter.m_recruitConditionFlags));
        return Texts.MES_INDEX_PT_RECRUIT_LIST_SEARCH_TEXT + string.Join(Texts.MES_INDEX_PT_RECRUIT_LIST_SEARCH_TEXT_SEP, parts);
    }

    private void ShowButtons()
    {
        bool hasOwn = Recruits.m_myRecruitId != INVALID_PARTY_RECRUIT_ID;
        // The two buttons are opposites, and they are switched only when one of them does not fit,
        // not in each frame.
        if (m_btnEdit.Node.Active != hasOwn || m_btnRegister.Node.Active == hasOwn)
        {
            m_btnEdit.SetShown(hasOwn);
            m_btnRegister.SetShown(!hasOwn);
        }
        RecruitDetailInfo? mine = Recruits.m_myRecruitInfo;
        // While m_myRecruitInfo is null, the leader is null too and matches no character, so the
        // button stays disabled until the own details are there.
        m_btnEdit.IsEnabled = MayRecruit && !Recruits.isEditRequesting() && mine?.m_leaderId == Game.m_myCharacterId;
        m_btnRegister.IsEnabled = MayRecruit && !Recruits.isStartRequesting();
        if (hasOwn)
        {
            ZQUITools.SetLabel(m_btnEdit.Node.GetBelow<Label>(true), mine is { m_recruitState: not RecruitState.RECRUIT_STATE_REQUESTED }
                ? Texts.MES_INDEX_PT_RECRUIT_LIST_REQUESTED_BTN_LABEL : Texts.MES_INDEX_PT_RECRUIT_LIST_EDIT_BTN_LABEL);
        }
    }

    private void OnClickItem(Data row)
    {
        _list.Chosen = -1;
        OpenDetail(row.m_info.m_recruitId);
    }

    /// <summary>The own recruitment is known in full; of others first only what the list tells.</summary>
    private void OpenDetail(int partyRecruitId)
    {
        RecruitDetailInfo? mine = partyRecruitId == Recruits.m_myRecruitId ? Recruits.m_myRecruitInfo : null;
        RecruitListInfo? row = Recruits.findRecruitListInfo(partyRecruitId);
        // The request is sent only if there is something to show at once. An id that is neither
        // the own one with known details nor in the list opens nothing, and neither does a refused
        // request.
        if ((mine is null && row is null) || !Recruits.recruitDetailRequest(partyRecruitId))
        {
            return;
        }
        PartyRecruitDetailWindowControl view = OpenDetailWindow();
        if (mine is not null)
        {
            view.InitData(mine);
        }
        else
        {
            // The row cannot be null here: the check above returns when both sources are missing.
            view.Init(row!);
        }
    }

    private PartyRecruitDetailWindowControl OpenDetailWindow()
    {
        // Details opened earlier are removed first, so at most one such window is open.
        ZQUITools.DestroyGameObject(m_detailWindow);
        // The details hang on Node and not on _frame, since _frame is switched off below and they
        // must stay visible.
        PartyRecruitDetailWindowControl view = m_detailWindow = Popups.Open<PartyRecruitDetailWindowControl>(Node,
            PartyRecruitDetailWindowControl.Path, Sizes.WindowDepth);
        view.Window.HasBack = true;
        view.Window.OnBack.Add(CloseDetail);
        // Closing the details closes the list's window as well; only the back button leads to the
        // list.
        view.Window.OnClose.Add(() => Window.OnClose.Run());
        _frame.Active = false;
        return view;
    }

    private void CloseDetail()
    {
        ZQUITools.DestroyGameObject(m_detailWindow);
        m_detailWindow = null;
        // Rows that arrived meanwhile are built by Frame once the frame is active again.
        _frame.Active = true;
    }

    /// <summary>A row.</summary>
    /// <param name="m_number">The place at which the server sent it, from 0.</param>
    internal sealed record Data(int m_number, RecruitListInfo m_info);
}
