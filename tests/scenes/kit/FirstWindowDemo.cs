using Kit;

namespace Scenes.Kit;

/// <summary>The smallest whole window: docs/toolkit.md explains it.</summary>
public sealed class FirstWindowDemo : Demo
{
    private static readonly Template s_template = new("Greeting", GreetingWindow.Build);

    public override void Build()
    {
        Skin.Wear("ja");
        UiRoot root = UiRoot.Open();
        Node window = null!;
        Step("open", () => window = s_template.Open(root.Node.Child("SafeArea")!));
        Step("greet", () => window.FindBelow("Greet")!.Get<Button>()!.OnClick.Run());
        Check("it answers", () => window.Get<GreetingWindow>()!.Answer.Text == "やあ、リネア！");
        Step("close", () => window.FindBelow("CloseButton")!.Get<Button>()!.OnClick.Run());
        Check("it is gone", () => !window.Live());
    }
}
