/*
 * Fills the question put before a refining: Init hands the materials and the callback to the
 * inherited Show, then lets the first material decide whether a fee is shown and which of four
 * texts is asked.
 */
using System.Runtime.CompilerServices;
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>Asks before a refining. Another one of the same kind costs nothing besides.</summary>
public sealed class RefineConfirmWindow : ForgeConfirmWindow
{
    public const string Path = "Refine/RefineConfirmWindow";

    private RefineConfirmWindow(Node root) : base(root, Texts.MES_INDEX_REFINE_CONFIRM_MESSAGE)
    {
    }

    public void Init(List<RepairData> materialItems, long totalMoney, Mode mode, Action onExecuteCallback)
    {
        // An empty list, or a first entry without item data, ends here before Show, so no callback
        // is set.
        if (materialItems is not [{ m_itemDataSet: { } first }, ..])
        {
            return;
        }

        Show(materialItems, onExecuteCallback);
        // One entry can speak for the whole list, because RefineWindowControl never mixes a piece
        // of the same kind with mithril or fibre.
        bool costs = mode == Mode.REFINE ? first.IsMithril() : first.isUniversalFiber();
        m_moneyInfo.IsShown = costs;
        m_moneyInfo.SetInfo(totalMoney, mode);
        m_message.Text = (mode, costs) switch
        {
            (Mode.REFINE, true) => Texts.MES_INDEX_REFINE_CONFIRM_MESSAGE2,
            (Mode.REFINE, false) => Texts.MES_INDEX_REFINE_CONFIRM_MESSAGE,
            (_, true) => Texts.MES_INDEX_DRESSUP_REFINE_CONFIRM_MESSAGE2,
            _ => Texts.MES_INDEX_DRESSUP_REFINE_CONFIRM_MESSAGE,
        };
    }

    /// <summary>
    /// Runs when the module loads, so the template is known under Path before a window is opened by
    /// it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new RefineConfirmWindow(root)));
}
