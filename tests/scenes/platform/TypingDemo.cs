/*
 * Shows the input field with one line and with several, then fills the on-screen log and removes
 * it. One imeSystem serves both entries, so it is cleaned before the next thing is shown.
 */
using Kit;
using wrap;
using zq3d;

namespace Scenes.Platform;

/// <summary>The text entry of a desktop, and the log on the screen.</summary>
public sealed class TypingDemo : Demo
{
    private readonly imeSystem _ime = new();

    public override void Build()
    {
        Skin.Wear("ja");
        UiRoot.Open().Node.Add("Back").Panel(-10).Node.Add("Ground").Add(new Box { Colour = Tones.Info }).Fill();
        Step("one line", () =>
        {
            _ime.imeOn("リネア", "なまえ", imeSystem.KEYBOARD_TYPE.DEFAULT, false, false, false);
            _ime.imeDraw();
        });
        Step("several lines", () =>
        {
            _ime.clean();
            _ime.imeOn("", "ひとことを 書いてください", imeSystem.KEYBOARD_TYPE.DEFAULT, false, true, false);
            _ime.imeDraw();
        });
        Step("log", () =>
        {
            _ime.clean();
            Utilzq3d.enableDebugConsole = true;
            for (int i = 0; i < 40; i++)
            {
                // The remainder runs through 0, 1 and 2, so three neighbouring log kinds take
                // turns: of the 40 lines the first kind gets 14 and the others 13 each.
                Utilzq3d.addDebugConsole(Utilzq3d.LOG_INFO + i % 3,
                    $"Line {i}: a resource was loaded and something else happened that takes more than one line");
            }
        });
        Step("log away", static () =>
        {
            Utilzq3d.destroyDebugConsole();
            // The switch belongs to the class and not to this demo, so it would stay on for
            // whatever runs next.
            Utilzq3d.enableDebugConsole = false;
        });
    }
}
