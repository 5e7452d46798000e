/*
 * Shows what one repair would change and cost, then sends the request through the repair window if
 * the player agrees. Init stores that request as a callback, OnClickedYes takes it and runs it,
 * and OnClickedNo drops it; both destroy the dialog.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks before a piece is mended, and warns when it hardly needs it.</summary>
public sealed class RepairConfirmWindow : WindowView
{
    public const string Path = "Repair/RepairConfirmWindow";

    private const int StillGood = 70;

    private readonly Label _message, _repairsBefore, _repairsAfter, _conditionBefore;
    private readonly RepairMoney _cost;
    /// <summary>
    /// Holds the request from Init until the first click on either button, and is null afterwards.
    /// </summary>
    private Action? _accepted;

    private RepairConfirmWindow(Node root) : base(root.Dialog("glyph_anvil", ButtonKind.Yes))
    {
        _message = Window.Body.Paragraph("Message", style: TextStyle.Strong).Aligned(Pivot.Centre);
        Flow well = Window.Body.Column("Change", Sizes.Small).On(Ground.Well);
        (_, _repairsBefore, _repairsAfter) = BaseItemRepairInfo.AddChange(well, Texts.MES_INDEX_SP_REPAIR_LEFT, after: "");
        (_, _conditionBefore, _) = BaseItemRepairInfo.AddChange(well, Texts.MES_INDEX_SP_00717, after: "100%");
        _cost = RepairMoney.Line(well, "Cost", Texts.MES_INDEX_REPAIR_FOOTER_COST);
        Window.Footer.Button("No", Texts.MES_INDEX_DRAWLIB_03002).Cancels().OnClick.Add(OnClickedNo);
        Button yes = Window.Footer.Button("Yes", Texts.MES_INDEX_DRAWLIB_03001, ButtonKind.Yes);
        yes.OnClick.Add(OnClickedYes);
        // Keys begin on Yes.
        Window.Focus.First = yes.Node;
    }

    /// <returns>The question; a warning comes before it while the piece is still good.</returns>
    public static string MessageFor(int percent, bool isDressUp)
    {
        // The bound is inclusive: at 70 percent the warning stands on a line above the question,
        // at 69 the question stands alone.
        string message = (percent >= StillGood ? Texts.MES_INDEX_REPAIR_CONFIRM_WARN_MESSAGE + "\n" : "") + Texts.MES_INDEX_REPAIR_CONFIRM_MESSAGE;
        // The texts carry the code for dress-up items, which is swapped for equipment. This works
        // on the raw text, so ConvertToUICode must come after it, as in Init.
        return isDressUp ? message : message.Replace("mKX", "mK");
    }

    /// <summary>
    /// The cost is used just for payment in money; with a kit in use it is ignored and one kit is
    /// shown as the price.
    /// </summary>
    public void Init(ItemDataSet item, RepairWindow view, long cost)
    {
        int percent = RepairBaseItem.PercentOf(item);
        _accepted = () => view.SendRepairRequest(item);
        _message.Text = FormatTextCodeToUICode.ConvertToUICode(MessageFor(percent, view.IsDressUp));
        _repairsBefore.Text = $"{item.nReapirLeftCount}";
        // Held at 0, so a piece without repairs left reads 0 to 0 and not -1.
        _repairsAfter.Text = $"{Math.Max(item.nReapirLeftCount - 1, 0)}";
        _conditionBefore.Text = $"{percent}%";
        if (view.Kit is { } kit)
        {
            _cost.ShowKits(kit, count: 1);
        }
        else
        {
            _cost.Show(cost, view.IsDressUp);
        }
    }

    /// <summary>A second click finds nothing more to accept.</summary>
    public void OnClickedYes()
    {
        // Taken out first, because OnClickedNo clears the field. The dialog is thus already
        // destroyed when the request is sent.
        Action? accepted = _accepted;
        OnClickedNo();
        accepted?.Invoke();
    }

    public void OnClickedNo()
    {
        _accepted = null;
        Scene.Destroy(Node);
    }

    /// <summary>
    /// Runs at module load, which makes the template available under its path before a dialog is
    /// opened.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new RepairConfirmWindow(root)));
}
