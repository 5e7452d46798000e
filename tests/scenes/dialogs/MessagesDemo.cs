/*
 * Shows the game's message dialogs one after another and answers some of them by key and mouse.
 * The question about the sword is shared between its steps through a local variable, and _said
 * records whether its dangerous answer was taken. The texts grow from one line to more than the
 * screen holds, and the last dialog is scrolled and then closed. The inputs depend on the dialog
 * that the step before has opened, so the order matters.
 */
using yxMobile;

namespace Scenes.Dialogs;

/// <summary>Notices, questions and waits, with short and long texts, answered by keys and mouse.</summary>
public sealed class MessagesDemo : Demo
{
    /// <summary>
    /// Gets an entry only if the throwing away is confirmed.
    /// </summary>
    private readonly List<string> _said = [];

    public override void Build()
    {
        bool ja = Sample.Language == "ja";
        // Set by the step that opens the question and read by the check after the keys.
        ResizableYesOrNoDialog question = null!;
        Step("one button", () => Tell(ja ? "手紙を送りました" : "Your letter is on its way"));
        Step("a danger", () =>
        {
            Sample.Open();
            question = ResizableYesOrNoDialog.CreateWindow();
            question.InitWindow(1, ja
                ? "朝やけの剣を すてますか？@n@cB2332F強化した武器です。@cdefault@nすてると、もとに戻せません。"
                : "Throw the Dawn Sword away?@n@cB2332FIt was reinforced.@cdefault@nYou cannot get it back.", 16, 22,
                () => _said.Add("thrown away"), question.Close);
            question.Window!.Warn("glyph_trash-can");
        });
        Step("one step by key", static () => RawInput.InjectPress(KeyCode.Left));
        Step("the way back", static () => RawInput.InjectPress(KeyCode.Return));
        // Both halves are needed: the closed dialog shows that Return pressed a button, and the
        // empty list that it was not the dangerous one.
        Check("nothing is lost", () => !question.Live() && _said.Count == 0);
        Step("a wait", () =>
        {
            Sample.Open();
            Dialog_Wait.CreateWindow().SetLoopText(ja ? "つないでいます@nアスター" : "Connecting@nAster");
        }, 0.8);
        Step("a long text", () =>
            Tell(string.Concat(Enumerable.Repeat(ja
            ? "サーバーの手入れのため、まもなくゲームを終えます。安全なところでお待ちください。"
            : "The servers are about to be cared for. Please wait in a safe place until we are back. ", 4))));
        Step("more than the screen holds",
            () => Tell(string.Join("@n",
            Enumerable.Range(1, 40).Select(i => ja ? $"{i}. 灯台の下の町で、あかりがともります。" : $"{i}. The town below the lighthouse lights its lanterns."))));
        Step("read on by key", static () => RawInput.InjectPress(KeyCode.PageDown));
        // A value above 0 shows that the key has moved the text, which starts at its top.
        Check("it scrolls, and the answer is on the screen", static () =>
            Scene.Find("Reading")!.GetBelow<ScrollBar>()!.Value > 0 && Widgets.Hand.On(Scene.Find("Btn0")!).Y > 0);
        Step("closed by mouse", static () => Widgets.Hand.Click(Widgets.Hand.On(Scene.Find("Btn0")!)));
        Check("it is gone", static () => Scene.Find("Btn0") is null);
    }

    private static void Tell(string text)
    {
        Sample.Open();
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
        // The only button closes the dialog, which is why Btn0 can no longer be found after the
        // click.
        dialog.InitWindow(text, 22, dialog.Close);
    }
}
