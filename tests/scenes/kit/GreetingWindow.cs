using Kit;

namespace Scenes.Kit;

internal sealed class GreetingWindow : Behaviour
{
    public required TextInput PlayerName { get; init; }

    public required Label Answer { get; init; }

    public static void Build(Node root)
    {
        root.Panel(10).Fill();
        Node window = root.Window("あいさつ", 480, 300, () => Scene.Destroy(root));
        var view = root.Add(new GreetingWindow
        {
            PlayerName = window.TextField("Name", "なまえ", 0, 30, 400, 12),
            Answer = window.Text("Answer", "", TextStyle.Strong, Tones.OnInk.Second, 0, -30),
        });
        view.PlayerName.Value = "リネア";
        window.TextButton("Greet", "あいさつする", ButtonKind.Yes, 0, -90, 220, view.Greet);
    }

    private void Greet() => Answer.Text = $"やあ、{PlayerName.Value}！";
}
