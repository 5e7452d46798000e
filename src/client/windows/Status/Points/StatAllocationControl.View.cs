/*
 * Builds the visible side of the screen and wires its input to the editing methods. Create makes
 * the node and attaches the control; the constructor then builds the side panel, the six value
 * buttons on the panel's chart mark, the top row with help and close, and an empty layer for
 * popups. Each value's clicks and key focus lead to the OnClickStatus family, with the button
 * itself passed along. The layers get their final depths from RaiseLayers when the screen opens.
 */
using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>The controls of the screen: six values around the chart, the panel beside it, and the buttons at the top.</summary>
public sealed partial class StatAllocationControl
{
    /// <summary>
    /// Offsets from the middle of the chart, with y growing upwards: strength stands at (0, 212),
    /// intelligence at (0, -212), and the other four at 212 to either side and 108 up or down.
    /// </summary>
    private const int ButtonsX = 212, ButtonsY = 108, EndsY = 212;

    private readonly StatAllocationSubControl m_subCurrent;

    /// <summary>Holds the six values; it stands on the panel's mark for the chart.</summary>
    private readonly Node m_statAllocateEditControl, m_popupRoot;
    private readonly Panel _controls, _popups;

    private readonly RadarChartControl m_radarChart;
    private readonly StatAllocationCharaViewControl m_charaView;
    private readonly StatAllocationPowerupEffect m_effectPowerup;

    /// <summary>The light behind the chart.</summary>
    private readonly Node m_objMagicSquqre;

    private StatAllocationControl(Node node, RadarChartControl chart, StatAllocationCharaViewControl character, StatAllocationPowerupEffect effects, Node circle)
    {
        (m_radarChart, m_charaView, m_effectPowerup, m_objMagicSquqre) = (chart, character, effects, circle);
        _controls = node.Panel(2);
        // Comes before the values, because they are placed under its m_objBaseRadarChart.
        m_subCurrent = StatAllocationSubControl.Create(node, this);
        m_statAllocateEditControl = m_subCurrent.m_objBaseRadarChart.Add("EditButtons");
        Add(StatusId.STR, Texts.MES_INDEX_STATALLOCATION_STATUS_STR, Texts.STATPOINTS_STR, new(0, EndsY));
        Add(StatusId.VIT, Texts.MES_INDEX_STATALLOCATION_STATUS_VIT, Texts.STATPOINTS_VIT, new(-ButtonsX, ButtonsY));
        Add(StatusId.MND, Texts.MES_INDEX_STATALLOCATION_STATUS_MND, Texts.STATPOINTS_MND, new(-ButtonsX, -ButtonsY));
        Add(StatusId.INT, Texts.MES_INDEX_STATALLOCATION_STATUS_INT, Texts.STATPOINTS_INT, new(0, -EndsY));
        Add(StatusId.AGI, Texts.MES_INDEX_STATALLOCATION_STATUS_AGI, Texts.STATPOINTS_AGI, new(ButtonsX, -ButtonsY));
        Add(StatusId.DEX, Texts.MES_INDEX_STATALLOCATION_STATUS_DEX, Texts.STATPOINTS_DEX, new(ButtonsX, ButtonsY));

        Node strength = ButtonOf(StatusId.STR).Node;
        // From either upper side value the up key leads to strength at the top. All buttons must
        // exist by now, as ButtonOf searches the list.
        ButtonOf(StatusId.VIT).m_keyNavigation.onUp = ButtonOf(StatusId.DEX).m_keyNavigation.onUp = strength;

        Flow top = node.Corner(Pivot.TopRight).Row("Buttons", Sizes.BetweenButtons);
        Button help = top.IconButton("Help", "glyph_help");
        help.OnClick.Add(OnClickHatena);
        help.Node.Add(new DisplayKeyToOnClick { m_displayKeyCode = DisplayKeyCode.KEY_HELP, m_focusCheck = this });
        Button close = top.IconButton(Frames.CloseButton, "glyph_close").Cancels();
        close.OnClick.Add(OnClickClose);
        node.Add<FocusScope>();
        node.Add<RefusalSound>();
        _popups = node.Add("Popups").Panel(3);
        m_popupRoot = _popups.Node;

        // From here on, controls are tied to the lesson steps in which they are lifted over the
        // shade.
        Mark(m_subCurrent.m_btnSubmit, StatAllocationTutorial.STEP_70);
        Mark(close, StatAllocationTutorial.STEP_90);
        // Vitality takes part in two steps, so its node carries two of these components. Each
        // reads its normal depth from the panel around the parent, so the lift of one does not
        // count as the base of the other.
        Mark(ButtonOf(StatusId.VIT).Click, StatAllocationTutorial.STEP_20);
        Mark(ButtonOf(StatusId.VIT).Click, StatAllocationTutorial.STEP_30);
    }

    public static StatAllocationControl Create(
        Node parent, RadarChartControl chart, StatAllocationCharaViewControl character, StatAllocationPowerupEffect effects, Node circle)
    {
        Node node = parent.Add("Control");
        return node.Add(new StatAllocationControl(node, chart, character, effects, circle));
    }

    /// <summary>The depth of the screen is known only when it has been opened.</summary>
    private void RaiseLayers()
    {
        // Keeps the controls above the parent's panel and popups above the controls: a parent at
        // 10 gives 12 and 13.
        int own = ZQUITools.GetDepth(Node.Parent);
        (_controls.Depth, _popups.Depth) = (own + 2, own + 3);
    }

    /// <summary>
    /// Needs m_statAllocateEditControl to be set. The handlers capture this button, so one set of
    /// methods serves all six values.
    /// </summary>
    private void Add(StatusId id, string mark, string name, Vector2 place)
    {
        StatAllocationEditButton button = StatAllocationEditButton.Create(m_statAllocateEditControl, id, mark, name, place);
        // Not forced, so a second click on the chosen value ends the choice.
        button.Click.OnClick.Add(() => OnClickStatus(button, forceEdit: false));
        // Key focus has already put the value in edit mode by way of OnFocusNavigate, which is
        // what makes its plus button visible.
        button.m_keyNavigation.onDown = button.m_btnPlus.Node;
        button.m_keyNavigation.onFocusNavigate = isFocus => OnFocusNavigate(button, isFocus);
        button.m_btnPlus.OnClick.Add(() => OnClickStatus_Plus(button));
        button.m_btnMinus.OnClick.Add(() => OnClickStatus_Minus(button));
        m_editButtonList.Add(button);
    }

    private static void Mark(Button button, int step) => button.Node.Add(new StatAllocationDepth { depthId = step });
}
