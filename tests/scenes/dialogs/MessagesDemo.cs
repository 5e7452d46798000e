using yxMobile;

namespace Scenes.Dialogs;

/// <summary>Notices, questions and waits, with short and long texts.</summary>
public sealed class MessagesDemo : Demo
{
    private readonly List<Dialog_Base> _open = [];

    public override void Build()
    {
        foreach (string language in Sample.Languages[..2])
        {
            bool ja = language == "ja";
            Step($"one button, {language}", () =>
            {
                Sample.Open(language);
                ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
                dialog.InitWindow(ja ? "手紙を送りました" : "Your letter is on its way", 22, dialog.Close);
                Place(dialog, -420, 220);
                ResizableYesOrNoDialog question = ResizableYesOrNoDialog.CreateWindow();
                question.InitWindow(1, ja ? "朝やけの剣を すてますか？@n@cB2332F強化した武器です。@cdefault@nすてると、もとに戻せません。" : "Throw the Dawn Sword away?@n@cB2332FIt was reinforced.@cdefault@nYou cannot get it back.", 16, 22, question.Close, question.Close);
                question.Window!.Warn("glyph_trash-can");
                question.enableScreenMask = false;
                Place(question, 20, 150);
                Dialog_Wait wait = Dialog_Wait.CreateWindow();
                wait.SetLoopText(ja ? "つないでいます@nアスター" : "Connecting@nAster");
                wait.enableScreenMask = false;
                Place(wait, 0, -70);
                ResizableConfirmDialog letter = ResizableConfirmDialog.CreateWindow();
                letter.InitWindow(string.Concat(Enumerable.Repeat(ja ? "サーバーの手入れのため、まもなくゲームを終えます。安全なところでお待ちください。" : "The servers are about to be cared for. Please wait in a safe place until we are back. ", 4)), 22, letter.Close);
                letter.enableScreenMask = false;
                Place(letter, 0, -250);
            }, 0.8);
            Step($"keys, {language}", static () => RawInput.InjectPress(KeyCode.Left));
        }
    }

    private void Place(Dialog_Base dialog, float x, float y)
    {
        dialog.SetPosition(new(x, y, 0));
        _open.Add(dialog);
    }
}
