/*
 * Opens the greeting window by its template name, fills in a name, runs the click handlers of its
 * buttons directly and checks the answer and the closing.
 */
namespace Scenes.Kit;

/// <summary>The smallest whole window: docs/toolkit.md explains it.</summary>
public sealed class FirstWindowDemo : Demo
{
    public override void Build()
    {
        // Set by the first step and shared by the later ones.
        Node window = null!;
        Step("open", () => window = Sample.Show("Greeting/GreetingWindow", "ja"));
        Step("a name", () => window.Get<GreetingWindow>()!.PlayerName.Value = "リネア");
        Step("greet", () => window.FindBelow("Greet")!.Get<Button>()!.OnClick.Run());
        Check("it answers", () => window.Get<GreetingWindow>()!.Answer.Text == "やあ、リネア！");
        Step("close", () => window.FindBelow("CloseButton")!.Get<Button>()!.OnClick.Run());
        Check("it is gone", () => !window.Live());
    }
}
