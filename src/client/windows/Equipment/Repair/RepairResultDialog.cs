/*
 * Shows one message with a close button and tells the opener, through closeEvent, when it is
 * dismissed. Register adds the template when the module loads, so that the dialog can be opened by
 * its Path.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Tells that a piece is as good as new.</summary>
public sealed class RepairResultDialog : WindowView
{
    public const string Path = "Repair/RepairResultDialog";

    private RepairResultDialog(Node root) : base(root.Dialog("glyph_check", ButtonKind.Yes))
    {
        Window.Body.Paragraph("Message", Texts.REPAIR_DONE, TextStyle.Strong).Aligned(Pivot.Centre);
        Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(OnClickedButton);
    }

    public Action? closeEvent { get; set; }

    public void OnClickedButton()
    {
        Action? closed = closeEvent;
        // Cleared before it is called, so a second click cannot run it again.
        closeEvent = null;
        Scene.Destroy(Node);
        closed?.Invoke();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new RepairResultDialog(root)));
}
