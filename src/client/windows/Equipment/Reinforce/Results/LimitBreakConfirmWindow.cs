/*
 * Fills the shared confirmation for a limit break: Init passes the materials in use and the
 * callback to Show, then sets the fee, with the equipment mode fixed.
 */
using System.Runtime.CompilerServices;
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>Asks before a limit break.</summary>
public sealed class LimitBreakConfirmWindow : ForgeConfirmWindow
{
    public const string Path = "Reinforce/New/LimitBreakConfirmWindow";

    private LimitBreakConfirmWindow(Node root) : base(root, Texts.FORGE_LIMIT_QUESTION)
    {
    }

    public void Init(List<RepairData> materialItems, long totalMoney, Action onExecuteCallback)
    {
        // Entries with a count of 0 are left out, so they take no place in the grid.
        Show([.. materialItems.Where(static entry => entry.m_useNum > 0)], onExecuteCallback);
        m_moneyInfo.SetInfo(totalMoney, Mode.REINFORCE_EQUIP);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new LimitBreakConfirmWindow(root)));
}
