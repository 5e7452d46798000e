/*
 * Shows a note that fades in and out by itself and a letter whose shade comes and goes with it.
 * Fill prepares the hidden note, and the "Send" button merely makes it active. OpenLetter builds
 * the letter beside the window and keeps its shade in _shade, so that the checks can still ask
 * about it after the letter is destroyed.
 */
using Kit;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>What comes and goes: a note that fades by itself, and a shade that lasts as long as its window.</summary>
public sealed class PassingDemo : EveryHandDemo
{
    /// <summary>
    /// Shared by the label and its check, so that a short text such as "Sent" is still measured
    /// against the same width.
    /// </summary>
    private const int LeastWidth = 160;

    private Node _note = null!;
    private ZQAddDimmer _shade = null!;

    protected override void Fill(Node root)
    {
        Node window = root.Window(Say("てがみ", "Letters"), 560, 260, icon: "glyph_message-text");
        _note = window.Add("Note", 0, 10);
        // Gives the note the widget whose Alpha the checks read.
        _note.Widget();
        _note.Add("Text").Add(new ZQUILabel { m_minWidth = LeastWidth, Overflow = Overflow.FreeSize, Text = Say("おくりました", "Sent"), FontSize = TextStyle.Button.Size, Colour = Tones.Yes, Depth = 3 });
        _note.Add(new FadeTween { From = 0, To = 1, Duration = Times.Dimmer, Curve = Times.Linear });
        _note.Add(new ZQUITweenFadeInOutAlpha { showTime = 1 });
        _note.Active = false;
        window.TextButton("Send", Say("おくる", "Send"), ButtonKind.Yes, 130, -70, 220, () => _note.Active = true);
        // The letter goes under the parent, next to the window's root, so it has a depth of its
        // own and can be destroyed alone.
        window.TextButton("Read", Say("よむ", "Read"), ButtonKind.Plain, -130, -70, 220, () => OpenLetter(root.Parent!));
    }

    protected override void Steps()
    {
        Use("a note appears", "Send", 0.3);
        Check("it is seen, in its least width", () => _note.Get<Widget>()!.Alpha == 1 && _note.GetBelow<ZQUILabel>()!.Width >= LeastWidth);
        // Does nothing but let a second pass, in which the note has to finish showing and fade
        // out.
        Step("a while later", static () => { }, 1);
        Check("it has faded", () => _note.Get<Widget>()!.Alpha == 0);
        Use("a letter opens", "Read", 0.4);
        // The root's panel has depth 1 and the letter's 20, so the shade has to lie strictly
        // between them.
        Check("the shade lies between the windows",
            () => ZQUITools.GetDepth(_shade.dimmer!) is var depth && depth > ZQUITools.GetDepth(Root) && depth < ZQUITools.GetDepth(_shade.Node));
        Use("it is put away", "Done");
        Check("the shade went with it", () => !_shade.dimmer.Live());
    }

    private void OpenLetter(Node page)
    {
        Node letter = page.Add("Letter");
        letter.Panel(20).Fill();
        Node window = letter.Window(Say("リネアより", "From Linnea"), 400, 220);
        window.Text("Text", Say("灯台で まってるね", "See you at the lighthouse"), TextStyle.Button, Tones.OnInk.Main, 0, 5);
        // Destroys the whole letter, including the component that holds the shade; the shade isn't
        // removed separately.
        window.TextButton("Done", Say("しまう", "Put away"), ButtonKind.Plain, 0, -58, 200, () => Scene.Destroy(letter));
        _shade = letter.Add(new ZQAddDimmer { m_dimmer = ZQDimmer.Plain });
        _shade.UseDimmerColor(Tones.Dimmer);
    }
}
