using Kit;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>A window that goes through the same steps four times: by mouse and keyboard in Japanese, by touch and pad in English.</summary>
public abstract class EveryHandDemo : Demo
{
    private readonly string _locale = ZQUITools.getLocaleString();
    private bool _ja;

    protected Player Player { get; private set; } = null!;

    /// <summary>The root of the window.</summary>
    protected Node Root { get; private set; } = null!;

    public sealed override void Build()
    {
        foreach (Means means in Enum.GetValues<Means>())
        {
            Step($"by {means}", () => Open(means), 0.3);
            Steps();
        }
    }

    public override void Leave()
    {
        ZQUITools.setLocaleString(_locale);
        RawInput.Reset();
        EventCamera.Scheme = Scheme.Mouse;
    }

    /// <summary>Builds the window, anew for each round.</summary>
    protected abstract void Fill(Node root);

    /// <summary>Names the steps of one round.</summary>
    protected abstract void Steps();

    protected string Say(string ja, string en) => _ja ? ja : en;

    protected Node Part(string name) => ZQUITools.FindChild(null, name) ?? throw new InvalidOperationException($"There is no {name}.");

    protected void Use(string step, string control, double seconds = 0.2) => Step(step, () => Player.Use(Part(control)), seconds);

    /// <summary>What a line of a window is about.</summary>
    protected Label Caption(Node window, string ja, string en, float x, float y) =>
        window.Text("Caption", Say(ja, en), TextStyle.Strong, Tones.OnInk.Second, x, y, Pivot.Left);

    private void Open(Means means)
    {
        _ja = means is Means.Mouse or Means.Keyboard;
        string language = Say("ja", "en");
        RawInput.Reset();
        ZQUITools.setLocaleString(language);
        Node page = Sample.Open(language);
        page.Add("Ground").Add(new Box { Colour = Tones.Plain, Depth = -20 }).Fill();
        page.Add<LogicalKeys>();
        Player = new(means);
        Root = page.Add(Name);
        Root.Panel(1).Fill();
        Fill(Root);
    }
}
