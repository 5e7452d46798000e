/*
 * Builds a small window with a name field, an answer label and a button that writes the greeting,
 * and registers it as a template, so others open it by name.
 */
using System.Runtime.CompilerServices;
using Kit;
using yxMobile;

namespace Scenes.Kit;

/// <summary>The example of docs/toolkit.md, with its texts written out.</summary>
internal sealed class GreetingWindow : WindowView
{
    private GreetingWindow(Node root) : base(root.Window("あいさつ", WindowSize.Small))
    {
        PlayerName = Window.Body.TextField("Name", "なまえ", limit: 12);
        Answer = Window.Body.Text("Answer", tone: Tone.Second);
        Window.Footer.Button("Greet", "あいさつする", ButtonKind.Yes).OnClick.Add(Greet);
        Window.OnClose.Add(() => Scene.Destroy(root));
    }

    public TextInput PlayerName { get; }

    public Label Answer { get; }

    [ModuleInitializer]
    internal static void Register() => Template.Add("Greeting/GreetingWindow", static root => root.Add(new GreetingWindow(root)));

    private void Greet() => Answer.Text = $"やあ、{PlayerName.Value}！";
}
