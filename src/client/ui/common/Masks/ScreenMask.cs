/*
 * Covers the screen with a coloured, touchable sheet and can show a text plate and a flame on it.
 * CreateWindow needs the template that Register adds as the module loads. The caller then sets
 * colour, text and flame, may call FadeIn, and ends with release, which fades the node out and
 * destroys it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Lies over the whole screen, with a text and a waiting flame if wanted. There is one at a time.</summary>
public sealed class ScreenMask : Behaviour
{
    public const string Path = "prefabs/orvLUMO/_Common/ScreenMask";
    private const int AboveWindows = 1000;

    private FadeTween? _fade;
    private bool _released;

    public required Widget Cover { get; init; }
    public required Label Text { get; init; }
    public required Node Plate { get; init; }
    public required Node Waiting { get; init; }

    public static ScreenMask CreateWindow()
    {
        Template template = Template.Find(Path)!;
        // When OpenPrefab gives nothing, a plain copy of the template stands in, so the caller
        // gets a mask either way.
        return (ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(false), template, true, true, AboveWindows) ?? template.Copy()).Get<ScreenMask>()!;
    }

    public void SetColor(float r, float g, float b, float a) => Cover.Colour = new(r, g, b, a);

    public void SetAlpha(float a) => Cover.Alpha = a;

    public void SetText(string text)
    {
        Text.Text = FormatTextCodeToUICode.ConvertToUICode(text);
        // The plate goes with the text: an empty one hides it, or a bare plate would stay on the
        // screen.
        Plate.Active = text.Length > 0;
    }

    public void SetLoadingSprite(bool show) => Waiting.Active = show;

    public void FadeIn()
    {
        _fade = FadeTween.Begin(Node, Times.Dimmer, 1);
        _fade.From = 0;
        // Puts the start of the fade on the node at once; otherwise the mask could show at its
        // former strength first.
        _fade.Sample(0, false);
    }

    /// <summary>Fades out and is gone.</summary>
    public void release()
    {
        // A second call must not begin the fade again or rename the node twice.
        if (_released)
        {
            return;
        }
        _released = true;
        Node.Name += " (closing)"; // the next one must not be this
        _fade = FadeTween.Begin(Node, Times.Dimmer, 0);
        _fade.OnFinished.Set(() => Scene.Destroy(Node));
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        Widget cover = root.Add("Cover").Add(new Box { Colour = Tones.Dimmer }).Fill().Touch();
        Node waiting = root.Add("Flame", 0, -80);
        waiting.Waiting();
        waiting.Active = false;
        Flow plate = Flow.RowOn(root, "Plate").On(Ground.Plate);
        plate.Node.LocalPosition = new(0, -150, 0); // below the character in the middle
        root.Add(new ScreenMask { Cover = cover, Waiting = waiting, Text = plate.Text("Text"), Plate = plate.Node });
        plate.Node.Active = false;
    });
}
