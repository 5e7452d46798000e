using System.Runtime.CompilerServices;
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>Asks before a refining. Another one of the same kind costs nothing besides.</summary>
public sealed class RefineConfirmWindow : ForgeConfirmWindow
{
    public const string Path = "Refine/RefineConfirmWindow";

    private readonly Flow _replaced;

    private RefineConfirmWindow(Node root) : base(root, Texts.MES_INDEX_REFINE_CONFIRM_MESSAGE) =>
        _replaced = Window.Body.Column("Replaced", Sizes.Hair).On(Ground.Well);

    /// <param name="baseItem">What is refined: it loses the extra values that it has.</param>
    public void Init(ItemDataSet baseItem, List<RepairData> materialItems, long totalMoney, Mode mode, Action onExecuteCallback)
    {
        if (materialItems is not [{ m_itemDataSet: { } first }, ..])
        {
            return;
        }

        Show(materialItems, onExecuteCallback);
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
        ShowReplaced(baseItem.m_dispEquipReinforceExtParam);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new RefineConfirmWindow(root)));

    private void ShowReplaced(List<ItemDataSet.DispEquipReinforceExtParam> extras)
    {
        _replaced.SetShown(extras.Count > 0);
        _replaced.Text("Title", Texts.FORGE_REPLACES, TextStyle.Small, Tone.Second);
        foreach (ItemDataSet.DispEquipReinforceExtParam extra in extras)
        {
            Flow line = _replaced.Row(extra.m_type, Sizes.Small);
            line.Text("Name", ItemDataSet.DispEquipReinforceExtParam.GetExtParamName(extra.m_type, excludeStatus: false)).Grow();
            line.Text("Value", $"+{extra.m_value}", TextStyle.Strong);
        }
    }
}
