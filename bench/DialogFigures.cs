/*
 * Times one question dialog from creation through its texts to its removal, then opens the dialog
 * and message box templates one by one and reports the slowest. The window, the skin and the UI
 * root have to be there before the first dialog.
 */
using yxMobile;

namespace Bench;

/// <summary>What it costs to open a dialog and to fill it with a text and two answers.</summary>
internal sealed class DialogFigures : Measurement
{
    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        Kit.Skin.Wear("ja");
        UiRoot.Open();
        Tell("a question with its texts", Time(static () =>
        {
            ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
            dialog.InitWindow(1, "朝やけの剣を すてますか？@nすてると、もとに戻せません。", 16, 22, dialog.Close, dialog.Close);
            Scene.DestroyNow(dialog.Node);
        }), "ms", "2, a budget");
        (string path, double time) = Template.All.Where(static t => t.Key.Contains("Dialog/", StringComparison.Ordinal)
            || t.Key.Contains("MessageBox", StringComparison.Ordinal))
            .Select(static t => (t.Key, Time(() => Scene.DestroyNow(ZQUITools.OpenPrefab(null, t.Value))))).MaxBy(static t => t.Item2);
        // Shows the name after the last slash. Without a slash LastIndexOf gives -1, and the whole
        // path is shown.
        Tell($"the slowest template, {path[(path.LastIndexOf('/') + 1)..]}", time, "ms", "2, a budget");
        Scene.Clear();
        Host.Close();
    }
}
