using Scenes.Widgets;

namespace Scenes;

/// <summary>Shows one scene at a time in a window, with a bar to go through its steps and to the other scenes. F10 hides the bar.</summary>
public sealed class Browser
{
    private const int Layer = 31, Height = 40;
    private static readonly Colour s_ground = SampleLook.Ink.WithAlpha(0.88f), s_button = Colour.Hex("4E5CAA"), s_over = Colour.Hex("6D7BC9");

    private readonly List<Type> _scenes;
    private readonly Texture _plain = new(1, 1, [255, 255, 255, 255]);
    private Node _bar = null!;
    private Label _title = null!, _said = null!, _next = null!;
    private Demo? _demo;
    private int _at, _step;
    private Action? _wish;

    /// <param name="first">Part of the name of the scene to begin with.</param>
    public Browser(string first)
    {
        _scenes = [.. DemoRunner.All];
        _at = Math.Max(_scenes.FindIndex(t => t.FullName!.Contains(first, StringComparison.OrdinalIgnoreCase)), 0);
    }

    public void Run()
    {
        Host.Open("Scenes");
        Demo.RunFrame = static _ => Host.FrameInTime();
        MakeBar();
        Open(_at);
        // Steps run frames of their own, so they must not begin inside one.
        while (Host.FrameInTime())
        {
            (Action? wish, _wish) = (_wish, null);
            wish?.Invoke();
            if (RawInput.KeyDown(KeyCode.F10))
            {
                _bar.Active = !_bar.Active;
            }
        }
        Scene.Clear();
        Host.Close();
    }

    private void Open(int index)
    {
        _demo?.Leave();
        _at = (index + _scenes.Count) % _scenes.Count;
        _step = 0;
        _demo = Demo.Open(_scenes[_at]);
        _said.Text = "";
        Tell();
    }

    private void Step()
    {
        Demo demo = _demo!;
        if (_step >= demo.StepNames.Count)
        {
            Open(_at);
            return;
        }
        string name = demo.StepNames[_step];
        _said.Text = demo.RunStep(_step++) ?? $"{name}: ok";
        Tell();
    }

    private void Tell()
    {
        Demo demo = _demo!;
        _title.Text = $"{demo.Subject} / {demo.Name}  {_at + 1} of {_scenes.Count}";
        _next.Text = _step < demo.StepNames.Count ? $"→ {demo.StepNames[_step]}" : "From the start";
    }

    private void MakeBar()
    {
        _bar = new Node("Browser") { Layer = Layer };
        Scene.Keep(_bar);
        _bar.Panel(depth: 1_000_000);
        var eye = new Node("Camera", _bar) { Layer = Layer, LocalPosition = new(0, 0, -10) };
        eye.Add(new Camera { Ortho = true, OrthoSize = 360, Depth = 1000, Clear = ClearMode.Nothing, Mask = 1u << Layer, Near = 1, Far = 20 });
        eye.Add<UiPainter>();
        eye.Add(new EventCamera { Submit0 = KeyCode.None, Submit1 = KeyCode.None, Cancel0 = KeyCode.None, Cancel1 = KeyCode.None });
        Node ground = _bar.Add("ground", 0, Height / 2 - 360);
        ground.Picture(_plain).At(0, Height / 2 - 360, 1280, Height).Colour = s_ground;
        Button(ground, -612, 40, "←", () => Open(_at - 1));
        Button(ground, -568, 40, "→", () => Open(_at + 1));
        _title = Text(ground, -536, Pivot.Left, 400);
        _next = Button(ground, 30, 300, "", Step);
        _said = Text(ground, 196, Pivot.Left, 430);
    }

    private Label Button(Node bar, int x, int width, string text, Action act)
    {
        Node node = bar.Add("button");
        node.Picture(_plain, 1).At(x, 0, width, Height - 8);
        node.Add(new TouchArea { FollowsWidget = true });
        node.Add(new Button { NormalColour = s_button, HoverColour = s_over, PressedColour = SampleLook.Gold }).OnClick.Add(() => _wish = act);
        Label label = Text(node, 0, Pivot.Centre, width - 8);
        label.Text = text;
        return label;
    }

    private static Label Text(Node parent, int x, Pivot pivot, int width)
    {
        Label label = parent.Add("text", x, 0).Label(15, 2, "", pivot).At(x, 0, width, 24);
        label.MaxLines = 1;
        label.Font = SampleLook.Strong;
        label.Colour = SampleLook.OnInk;
        return label;
    }
}
