/*
 * Runs the forge window as a small state machine: a base item is picked, then materials, then a
 * popup confirms and the command goes out. SwitchActiveView takes the window from one state to the
 * next; the click handlers decide which state comes next. Picking an item to reinforce first asks
 * for the level table and waits in kExpTableRequest until ChooseMaterials opens the material list,
 * while limit breaking goes straight to its own view. Init has to follow CreateWindow, because the
 * parameter and the mode it stores decide texts, footer, row type and requests.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Makes equipment or garments stronger with materials, or breaks the limits of equipment.</summary>
public sealed partial class ReinforceWindowControl : ForgeWindowControl
{
    public const string Path = "Reinforce/New/ReinforceWindow";

    private const string EQUIP_BASE_SELECT_SPRITE_NAME = "DECO_OTH_REINIMAGE", DRESS_UP_BASE_SELECT_SPRITE_NAME = "DECO_OTH_OSHYAREIMAGE";

    /// <summary>
    /// Both footers are built once in the constructor; Init then shows one and hides the other, so
    /// neither is rebuilt when the window changes its purpose.
    /// </summary>
    private readonly Flow m_reinforceFooterStatusObj, m_limitBreakFooterStatusObj;
    private readonly Label m_materialFooterExpNum, m_materialFooterMaterialNum, m_materialFooterCostNum, m_limitBreakSuccessRateNum, m_limitBreakFooterCostNum;
    /// <summary>
    /// Chooses texts, footer and the class of the material rows, whereas mode chooses the path
    /// through the states. Init sets both.
    /// </summary>
    private CReinforceWindow.Param m_param;
    private State m_state;

    private ReinforceWindowControl(Node root) : base(root, Texts.FORGE_NO_ITEMS)
    {
        m_reinforceFooterStatusObj = m_footerObj.Column("Reinforce", Sizes.Hair);
        m_materialFooterExpNum = m_reinforceFooterStatusObj.Value("Exp", Texts.FORGE_EXP);
        m_materialFooterMaterialNum = m_reinforceFooterStatusObj.Value("Count", Texts.FORGE_COUNT);
        m_materialFooterCostNum = AddCost(m_reinforceFooterStatusObj);
        m_limitBreakFooterStatusObj = m_footerObj.Column("LimitBreak", Sizes.Hair);
        m_limitBreakSuccessRateNum = m_limitBreakFooterStatusObj.Value("Chance", Texts.FORGE_SUCCESS);
        m_limitBreakFooterCostNum = AddCost(m_limitBreakFooterStatusObj);
    }

    /// <summary>What a window at the forge does. The one for refining has the last two.</summary>
    public enum Mode
    {
        REINFORCE_EQUIP, REINFORCE_DRESS_UP, BREAK_LIMIT, REFINE, REFINE_DRESS_UP
    }

    public enum State
    {
        /// <summary>
        /// kExpTableRequest and kReinforceCommandRequest are waiting states. The latter has no case
        /// in SwitchActiveView, so entering it there just saves the sort order and records the
        /// state, leaving the view as it is.
        /// </summary>
        kSelectBase, kExpTableRequest, kSelectMaterial, kReinforceCommandRequest, kSelectLimitBreakMaterial
    }

    protected override bool IsSelectingBase => m_state == State.kSelectBase;

    /// <summary>
    /// False in the limit-break view too, which has a state of its own.
    /// </summary>
    protected override bool IsSelectingMaterial => m_state == State.kSelectMaterial;

    public static ReinforceWindowControl? CreateWindow() => Open<ReinforceWindowControl>(Path);

    /// <summary>
    /// The two arguments must agree: texts and footer follow ForgingLimit, but Select and
    /// OnClickExecute test for BREAK_LIMIT, so limit breaking needs both.
    /// </summary>
    public void Init(CReinforceWindow.Param param, Mode mode)
    {
        // Stored before rows can be made, since MakeMaterialRow picks their class by it.
        m_param = param;
        Init(mode, mode == Mode.REINFORCE_DRESS_UP ? DRESS_UP_BASE_SELECT_SPRITE_NAME : EQUIP_BASE_SELECT_SPRITE_NAME);
        bool isLimit = param == CReinforceWindow.Param.ForgingLimit;
        m_selectBaseTitle = mode == Mode.REINFORCE_DRESS_UP ? Texts.MES_INDEX_DRESSUP_REINFORCE_TITLE : Texts.MES_INDEX_REINFORCE_WINDOW_TITLE;
        m_selectBaseMessage.Text = isLimit ? Texts.MES_INDEX_LIMIT_BREAK_SELECT_ITEM : Texts.MES_INDEX_REINFORCE_SELECT_ITEM;
        m_selectMaterialTitle = isLimit ? Texts.MES_INDEX_LIMIT_BREAK_WINDOW_TITLE : Texts.MES_INDEX_REINFORCE_WINDOW_TITLE_MATERIAL;
        m_footerButton.SetText(isLimit ? Texts.MES_INDEX_SP_00770 : Texts.MES_INDEX_REINFORCE_WINDOW_TITLE);
        m_reinforceFooterStatusObj.SetShown(!isLimit);
        m_limitBreakFooterStatusObj.SetShown(isLimit);
        // Comes last because entering the first state already reads mode and sends a request.
        SwitchActiveView(State.kSelectBase);
    }

    /// <summary>
    /// Enters a state and builds its view. The state asked for is not always the one entered:
    /// without a selected item, the material list and the table request both fall back to the base
    /// list.
    /// </summary>
    public void SwitchActiveView(State state)
    {
        if (state is State.kSelectMaterial or State.kExpTableRequest && selectedItem is null)
        {
            state = State.kSelectBase; // the item has left the bag
        }

        // Kept for the slide decision below, as m_state is about to be overwritten.
        State before = m_state;
        // Has to run while m_state still names the view being left; after the assignment
        // IsSelectingBase and IsSelectingMaterial would answer for the new one.
        SaveStateSort();
        m_state = state;
        switch (state)
        {
            case State.kSelectBase:
                Requests.clientReinforceSkillInfoRequest();
                ShowBaseView(hasTitle: mode == Mode.BREAK_LIMIT);
                break;
            // The fallback above has ruled out a missing item, so the guard mainly supplies a
            // non-null local for the requests.
            case State.kExpTableRequest when selectedItem is { } item:
                AwaitLevels(back: () => SwitchActiveView(State.kSelectBase));
                // Garments look up their table by dress-up rank, equipment by rare id, so each
                // kind needs its own request.
                if (mode == Mode.REINFORCE_DRESS_UP)
                {
                    Requests.clientDressUpReinfroceExpTableRequest(item.nDressUpRank);
                }
                else
                {
                    Requests.clientReinforceExpTableRequest(item.nRareId);
                }

                break;
            case State.kSelectMaterial:
                // Coming back from a command, the material list is already in place and must not
                // slide in again; from kExpTableRequest it does slide.
                ShowMaterialView(slides: before != State.kReinforceCommandRequest);
                UpdateFooterNumberForReinforce(GetTotalSelectMaterialExp());
                // Nothing is chosen yet when the list opens, so the button starts disabled.
                SetExecutable(false);
                break;
            case State.kSelectLimitBreakMaterial:
                ShowLimitBreakView();
                break;
        }
    }

    /// <summary>An answer to a request of this window.</summary>
    public void ReinforceCommandResult(BinaryAdapter body)
    {
        // The type of the result view tells which command was answered. With neither of the two in
        // place the answer is ignored and its body stays unread.
        switch (Result)
        {
            case ReinforceResultController reinforced:
                reinforced.ReinforceCommandResult(body);
                break;
            case LimitBreakResultController broken:
                broken.LimitBreakCommandResult(body);
                break;
        }
    }

    /// <summary>
    /// The runtime calls this when the module loads, so the template is known before CreateWindow
    /// asks for its path.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ReinforceWindowControl(root)));

    protected override ForgeMaterialItem MakeMaterialRow(Flow row) => row.Node.Add<ForgeMaterialItem>(m_param == CReinforceWindow.Param.ForgingLimit
        ? new LimitBreakMaterialItem(row, this) { OnClick = OnClickMaterialItem }
        : new ReinforceMaterialItem(row, this) { OnClick = OnClickMaterialItem });

    /// <summary>
    /// The argument goes unused: SwitchActiveView reads selectedItem, which must therefore be set
    /// before this is called.
    /// </summary>
    protected override void Select(ItemDataSet item) => SwitchActiveView(mode == Mode.BREAK_LIMIT ? State.kSelectLimitBreakMaterial : State.kExpTableRequest);

    /// <summary>
    /// Does nothing in the two waiting states, so the player cannot step back from under a request
    /// that is still being answered.
    /// </summary>
    protected override void OnClickBack()
    {
        if (m_state == State.kSelectBase)
        {
            GoBack();
        }
        else if (m_state is State.kSelectMaterial or State.kSelectLimitBreakMaterial)
        {
            SwitchActiveView(State.kSelectBase);
            SlideBack();
        }
    }

    /// <summary>
    /// Ends the wait for the level table. If the item has gone in the meantime, SwitchActiveView
    /// shows the base list instead.
    /// </summary>
    protected override void ChooseMaterials() => SwitchActiveView(State.kSelectMaterial);

    /// <summary>
    /// Sends nothing itself: the popup receives the send method as a callback. Without a possible
    /// limit break, or without chosen materials, no popup opens.
    /// </summary>
    protected override void OnClickExecute()
    {
        if (mode == Mode.BREAK_LIMIT)
        {
            if (m_isToLimitBreak)
            {
                OpenPopup<LimitBreakConfirmWindow>(LimitBreakConfirmWindow.Path).Init(m_materialItemList, m_limitBreakTotalCost, SendLimitBreakCommandRequest);
            }
        }
        else if (m_selectedMaterialItemList.Count > 0)
        {
            OpenPopup<ReinforceConfirmWindow>(ReinforceConfirmWindow.Path)
                .Init(m_selectedMaterialItemList, mode, GetReinforceTotalSelectMaterialCost(), SendReinforceCommandRequest);
        }
    }

    /// <summary>
    /// The arms are tried in order, so ForgingLimit wins whatever the mode is; the dress-up help
    /// comes next and plain equipment takes the rest.
    /// </summary>
    protected override (string Title, string Text) Help() => (m_param, mode) switch
    {
        (CReinforceWindow.Param.ForgingLimit, _) => (Texts.MES_INDEX_LIMIT_BREAK_HELP_TITLE, Texts.MES_INDEX_LIMIT_BREAK_HELP),
        (_, Mode.REINFORCE_DRESS_UP) => (Texts.MES_INDEX_DRESSUP_REINFORCE_HELP_TITLE, Texts.MES_INDEX_DRESSUP_REINFORCE_HELP),
        _ => (Texts.MES_INDEX_REINFORCE_HELP_TITLE, Texts.MES_INDEX_REINFORCE_HELP),
    };
}
