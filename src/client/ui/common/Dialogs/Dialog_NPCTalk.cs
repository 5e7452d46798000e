/*
 * Builds the talk panel as a template and plays a text on it page by page. A tap on the touch
 * layer, the window or the name tag goes through Tap in the base class to ReadOn, which completes
 * the page, turns it, or after the last one runs m_PageEndAction. ShowPage also hands the page's
 * control marks to the listener, so SetControlText and SetControlAction have to come before
 * SetMessageText if the first page's marks are to be heard.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What somebody says, page by page and letter by letter, at the foot of the screen.</summary>
public sealed class Dialog_NPCTalk : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/NPCTalk";

    private const int Width = 860, Height = 170, Inside = 36, FromFoot = 0, CutsceneFoot = 16;

    /// <summary>After the last page.</summary>
    public Action? m_PageEndAction;

    private string[] _controls = [""];
    private Action<string>? _control;

    public required Widget Ground { get; init; }

    public required Label Speaker { get; init; }

    /// <summary>
    /// With an end action there is still something to do on the finished last page, so a tap or
    /// KEY_SELECT gets as far as ReadOn; without one they are ignored there.
    /// </summary>
    protected override bool HasMoreToRead => m_PageEndAction is not null || base.HasMoreToRead;

    public static Dialog_NPCTalk CreateWindow(bool once = false) => Open<Dialog_NPCTalk>(Path, once: once);

    /// <summary>The same text with the marks that stand for sounds, motions and shaking.</summary>
    public void SetControlText(string text) => _controls = text.Replace("\n", "").Split("@p");

    /// <summary>
    /// Empty when the control text has fewer pages than the message, so the two need not match in
    /// length.
    /// </summary>
    public string GetNowControlText() => Page < _controls.Length ? _controls[Page] : "";

    /// <summary>Gets the marks of each page that is shown, the first included.</summary>
    public void SetControlAction(Action<string> action) => _control = action;

    /// <param name="name">Empty for nobody.</param>
    public void SetSpeaker(string name) => (Speaker.Text, Speaker.Node.Parent!.Active) = (name, name.Length > 0);

    /// <summary>Lower, where the picture is cut off.</summary>
    public void SetCutscenePosition() => Ground.Bottom = new(Ground.Node.Parent, 0, CutsceneFoot);

    /// <summary>
    /// Line feeds go before the base parts the pages, just as SetControlText drops them.
    /// </summary>
    public override void SetMessageText(string text, bool delay = false) => base.SetMessageText(text.Replace("\n", ""), delay);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel().Fill();
        root.Add("Touch").Widget(-1).Fill().Touch();
        Node window = root.Add("Window");
        Sprite ground = window.PaperPanel(Width, Height);
        ground.Bottom = new(root, 0, FromFoot);
        // Measured from the middle of the window: 36 - 430 = -394 across and 85 - 36 + 4 = 53 up,
        // with 788 by 106 units for the text.
        Label text = window.Text("Message", "", TextStyle.Button with { Line = 32 }, Tones.OnPaper.Main, Inside - Width / 2,
            Height / 2 - Inside + 4, Pivot.TopLeft);
        text.At(Inside - Width / 2, Height / 2 - Inside + 4, Width - 2 * Inside, Height - 2 * Inside + 8);
        Sprite more = window.Add("More", Width / 2 - Inside, Inside - Height / 2).Sprite("glyph_chevron-down", 3);
        more.Colour = Tones.PaperLine;
        more.SetSize(26, 26);
        more.Node.Add<WaitingFlame>();
        Flow tag = Flow.RowOn(root, "Speaker").On(Kit.Ground.Plate).Padded(Sizes.Wide, Sizes.Small);
        tag.Widget.Pivot = Pivot.Left;
        // A function, not a fixed point: it reads the window's position when it is called, so the
        // tag can go along when SetCutscenePosition moves the ground.
        tag.Pin = () => window.LocalPosition.AsVector2() + new Vector2(Sizes.Group - Width / 2, Height / 2);
        Label speaker = tag.Text("Name", tone: Tone.Title);
        (speaker.UseCodes, tag.Node.Active) = (false, false);
        root.Add<FocusScope>();
        // Window stays unset, so the base writes the letters straight into m_messageLabel.
        Dialog_NPCTalk talk = root.Add(new Dialog_NPCTalk { Ground = ground, Speaker = speaker, m_messageLabel = text });
        root.Child("Touch")!.Add(new Listener { OnClick = talk.Tap });
        window.Add(new Listener { OnClick = talk.Tap });
        tag.Node.Add(new Listener { OnClick = talk.Tap });
    });

    protected override void ReadOn()
    {
        // Asks the base and not the override, which is true whenever an end action is set and
        // would keep that action from ever running.
        if (base.HasMoreToRead)
        {
            base.ReadOn();
        }
        else
        {
            m_PageEndAction?.Invoke();
        }
    }

    protected override void ShowPage(int page)
    {
        // The base sets the page number first; GetNowControlText depends on it.
        base.ShowPage(page);
        _control?.Invoke(GetNowControlText());
    }
}
