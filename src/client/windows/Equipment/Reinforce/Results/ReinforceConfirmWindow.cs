/*
 * Fills the shared confirmation for a reinforcement: Init passes the materials and the callback to
 * Show, then sets the fee for the given mode.
 */
using System.Runtime.CompilerServices;
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>Asks before a reinforcement.</summary>
public sealed class ReinforceConfirmWindow : ForgeConfirmWindow
{
    public const string Path = "Reinforce/New/ReinforceConfirmWindow";

    private ReinforceConfirmWindow(Node root) : base(root, Texts.FORGE_REINFORCE_QUESTION)
    {
    }

    public void Init(List<RepairData> materialItems, Mode mode, long totalMoney, Action onExecuteCallback)
    {
        // The list is shown as handed over, so an entry with a count of 0 would appear too.
        Show(materialItems, onExecuteCallback);
        m_moneyInfo.SetInfo(totalMoney, mode);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ReinforceConfirmWindow(root)));
}
