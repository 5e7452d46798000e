/*
 * Runs a refining as a sequence of states: choose the base item, fetch its experience table,
 * choose materials, send the command. Select leads to the table request and ChooseMaterials to the
 * material view, both through SwitchActiveView. OnClickExecute opens the confirmation, whose Yes
 * calls SendRefineCommandRequest; this starts a RefineResultController, to which
 * RefineCommandResult passes the answer. OnRefineEnd then shows any extra values and returns to
 * the materials. Equipment and garments share these steps, with mode picking the texts and
 * requests.
 */
using System.Runtime.CompilerServices;
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>Gives an item other extra values: for another one of its kind, or for mithril or fibre and a fee.</summary>
public sealed partial class RefineWindowControl : ForgeWindowControl
{
    public const string Path = "Refine/RefineWindow";

    private const string EQUIP_BASE_SELECT_SPRITE_NAME = "DECO_OTH_REFINE", DRESS_UP_BASE_SELECT_SPRITE_NAME = "DECO_OTH_OSHYAREIMAGE";

    private readonly Flow _numbers;
    private readonly Label m_materialFooterExpNum, m_materialFooterCostNum, m_unselectMessageLabel;
    /// <summary>
    /// Starts as kSelectBase, the first value of the enum, so the first SwitchActiveView already
    /// has a valid state to leave.
    /// </summary>
    private State m_state;

    private RefineWindowControl(Node root) : base(root, Texts.FORGE_NONE_TO_REFINE)
    {
        _numbers = m_footerObj.Column("Numbers", Sizes.Hair);
        m_materialFooterExpNum = _numbers.Value("Exp", Texts.FORGE_EXP);
        m_materialFooterCostNum = AddCost(_numbers);
        m_unselectMessageLabel = m_footerObj.Paragraph("Unselected", tone: Tone.Second);
    }

    public enum State
    {
        kSelectBase, kExpTableRequest, kSelectMaterial, kRefineCommandRequest
    }

    protected override bool IsSelectingBase => m_state == State.kSelectBase;

    protected override bool IsSelectingMaterial => m_state == State.kSelectMaterial;

    protected override bool FiltersMaterials => false;

    public static RefineWindowControl? CreateWindow() => Open<RefineWindowControl>(Path);

    /// <summary>
    /// The switch to the base view comes last, when the texts for this mode are in place.
    /// </summary>
    public void Init(Mode mode)
    {
        bool isEquipment = mode == Mode.REFINE;
        Init(mode, isEquipment ? EQUIP_BASE_SELECT_SPRITE_NAME : DRESS_UP_BASE_SELECT_SPRITE_NAME);
        m_selectBaseTitle = isEquipment ? Texts.MES_INDEX_REFINE_WINDOW_TITLE : Texts.MES_INDEX_DRESSUP_REFINE_WINDOW_TITLE;
        m_selectBaseMessage.Text = isEquipment ? Texts.MES_INDEX_REFINE_SELECT_ITEM : Texts.MES_INDEX_DRESSUP_REFINE_SELECT_ITEM;
        m_unselectMessageLabel.Text = isEquipment ? Texts.MES_INDEX_REFINE_UNSELECT : Texts.MES_INDEX_DRESSUP_REFINE_UNSELECT;
        m_selectMaterialTitle = Texts.MES_INDEX_REINFORCE_WINDOW_TITLE_MATERIAL;
        m_footerButton.SetText(Texts.MES_INDEX_REFINE_TITLE);
        SwitchActiveView(State.kSelectBase);
    }

    public void SwitchActiveView(State state)
    {
        // The pattern joins both states before && applies, so either of them without a selected
        // item falls back to the base view.
        if (state is State.kSelectMaterial or State.kExpTableRequest && selectedItem is null)
        {
            state = State.kSelectBase; // the item has left the bag
        }

        State before = m_state;
        // Called while m_state still names the view being left; from the next line on,
        // IsSelectingBase and IsSelectingMaterial answer for the new one.
        SaveStateSort();
        (m_state, m_refineMode) = (state, RefineMode.None);
        // kRefineCommandRequest has no case, since SendRefineCommandRequest sets it directly and
        // no view is built for it here.
        switch (state)
        {
            case State.kSelectBase:
                Requests.clientReinforceSkillInfoRequest();
                ShowBaseView(hasTitle: false);
                break;
            case State.kExpTableRequest when selectedItem is { } item:
                // The wait is set up before the request goes out, and its way back leads to the
                // base view. Garments ask by their rank, equipment by its rarity id.
                AwaitLevels(back: () => SwitchActiveView(State.kSelectBase));
                if (mode == Mode.REFINE_DRESS_UP)
                {
                    Requests.clientDressUpRefineExpTableRequest(item.nDressUpRank);
                }
                else
                {
                    Requests.clientReinforceExpTableRequest(item.nRareId);
                }

                break;
            case State.kSelectMaterial:
                // The view slides in unless it comes back from a refining.
                ShowMaterialView(slides: before != State.kRefineCommandRequest);
                CalculationMaterials();
                break;
        }
    }

    /// <summary>
    /// The answer is dropped when the current result window is of another kind or there is none.
    /// </summary>
    public void RefineCommandResult(int result) => (Result as RefineResultController)?.RefineCommandResult(result);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new RefineWindowControl(root)));

    protected override ForgeMaterialItem MakeMaterialRow(Flow row) => row.Node.Add(new RefineMaterialItem(row, this) { OnClick = OnClickMaterialItem });

    protected override void Select(ItemDataSet item) => SwitchActiveView(State.kExpTableRequest);

    /// <summary>
    /// Does nothing in the two request states, so a pending request is not left by this way.
    /// </summary>
    protected override void OnClickBack()
    {
        if (m_state == State.kSelectBase)
        {
            GoBack();
        }
        else if (m_state == State.kSelectMaterial)
        {
            SwitchActiveView(State.kSelectBase);
            SlideBack();
        }
    }

    protected override void ChooseMaterials() => SwitchActiveView(State.kSelectMaterial);

    protected override void OnClickExecute()
    {
        if (selectedItem is not null && m_selectedMaterialItemList.Count > 0)
        {
            // The fee is passed in any case; the confirmation itself hides it for a piece of the
            // same kind.
            OpenPopup<RefineConfirmWindow>(RefineConfirmWindow.Path)
                .Init(m_selectedMaterialItemList, GetReinforceTotalSelectMaterialCost(), mode, SendRefineCommandRequest);
        }
    }

    protected override (string Title, string Text) Help() => mode == Mode.REFINE
        ? (Texts.MES_INDEX_REFINE_WINDOW_TITLE, Texts.MES_INDEX_REFINE_HELP)
        : (Texts.MES_INDEX_DRESSUP_REFINE_WINDOW_TITLE, Texts.MES_INDEX_DRESSUP_REFINE_HELP);

    private void SendRefineCommandRequest()
    {
        // Checked again because the question stood open in between, and the item may have left the
        // bag.
        if (selectedItem is not { } baseItem || m_selectedMaterialItemList.Count == 0)
        {
            return;
        }

        SendMessage.reinforceMaterialItem[] materials =
            [.. m_selectedMaterialItemList.Select(static entry => new SendMessage.reinforceMaterialItem(entry.m_itemDataSet.lItemId, entry.m_useNum))];
        long cost = GetReinforceTotalSelectMaterialCost();
        if (mode == Mode.REFINE_DRESS_UP)
        {
            Requests.clientDressUpRefineCommandRequest(baseItem.lItemId, cost, materials);
        }
        else
        {
            Requests.clientReinforceRefineCommandRequest(baseItem.lItemId, cost, materials);
        }

        Await<RefineResultController>(RefineResultController.Path, OnRefineEnd, GoAway).Init(baseItem);
        // Set without SwitchActiveView, which would reset m_refineMode. The next switch reads it
        // as the state before and leaves out the slide.
        m_state = State.kRefineCommandRequest;
    }

    private void OnRefineEnd()
    {
        // The layer that is open decides here, not the mode; the garment layer is taken when the
        // equipment one is closed.
        RefineLayer layer = Game.m_refineWindow.isOpenLayer() ? Game.m_refineWindow : Game.m_dressUpRefineWindow;
        if (layer.m_resultExtParamList.Count == 0)
        {
            RefineEndProcess();
            return;
        }

        // ShowExtras gets copies, so emptying the layer's lists right after does not touch what it
        // was given. Without the emptying, a later refining could show these values again.
        ShowExtras([.. layer.m_resultExtParamList], [.. layer.m_resultBeforeExtParamList], RefineEndProcess);
        layer.m_resultExtParamList.Clear();
        layer.m_resultBeforeExtParamList.Clear();
    }

    /// <summary>
    /// Enters the material view afresh for another refining; if the item is gone, SwitchActiveView
    /// turns to the base view instead.
    /// </summary>
    private void RefineEndProcess() => SwitchActiveView(State.kSelectMaterial);
}
