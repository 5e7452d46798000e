/*
 * Sets out two sliders, a bar for each direction, a row of pages that snap, a stamp to drag and a
 * star to animate, then works them with the injected mouse. The sliders are checked by value, the
 * pages and the stamp by where they come to rest. MakeBar and MakePages build the larger pieces
 * and return what the steps need later. Distances in the steps are tied to the sizes given here.
 */
using Kit;

namespace Scenes.Widgets;

/// <summary>Sliders, bars in all directions, and motion: tweens, springs, pages, a thing to drag.</summary>
public sealed class SlidersDemo : Demo
{
    public override void Build()
    {
        Skin.Wear("ja");
        Node page = SampleLook.Open();
        Node window = page.Add("Window", -300, 120);
        window.InkPanel(560, 380);
        Label value = window.Text("Value", "50 %", TextStyle.Number, Tones.OnInk.Main, 180, 120);
        Slider slider = window.Slider("Volume", 0.5f, -80, 120, 320, static () => { });
        // Added after the slider is made, because the handler reads the slider itself.
        slider.OnChange.Add(() => value.Text = $"{slider.Value * 100:0} %");
        Slider steps = window.Slider("Steps", 0, -80, 50, 320, static () => { });
        // Five stops mean 0, 0.25, 0.5, 0.75 and 1.
        steps.Steps = 5;
        window.Text("StepsLabel", "5段階 Five steps", TextStyle.Small, Tones.OnInk.Second, 180, 50);
        Bar[] bars = [.. Enum.GetValues<BarDirection>().Select((direction, i) => MakeBar(window, direction, -210 + i * 130, -80))];
        Node pages = MakePages(page);
        Node stamp = page.Add("Stamp", -300, -220);
        stamp.Sprite("emblem", 5).SetSize(96, 96);
        // The mouse has to be able to hit the stamp before DragMove can follow it.
        stamp.Get<Widget>()!.Touch();
        stamp.Add<DragMove>();
        Sprite star = page.Add("Star", -480, -220).Sprite("glyph_star", 5);
        star.SetSize(64, 64);

        Step("half way", static () => { });
        Step("the knob is dragged", () => Hand.Drag(Hand.On(slider.Thumb!), Hand.On(slider.Thumb!, 80)));
        // 80 along a track of about 320 adds a quarter to the 0.5 it began with; the tolerance
        // takes up the rest.
        Check("it followed", () => Math.Abs(slider.Value - 0.753f) < 0.01f && value.Text == "75 %");
        // 90 right of the middle is (90 + 160) / 320, about 0.78, and the nearest stop is 0.75.
        Step("a press on the track", () => Hand.Click(Hand.On(steps.Node, 90)));
        Check("goes to the nearest step", () => steps.Value == 0.75f);
        Step("bars grow", () =>
        {
            foreach (Bar bar in bars)
            {
                bar.Value = 0.7f;
            }
        });
        // 120 is less than half of the 400 between pages, so the nearest page is still the first;
        // the speed of the throw has to carry it to the second.
        Step("a page is thrown over", () => Hand.Drag(Hand.On(pages.Children[0]), Hand.On(pages.Children[0], -120), 5), 0.1);
        Step("and comes to rest", static () => { }, 1);
        Check("the second page", () => pages.Get<CentreSnap>()!.Centred == pages.Children[1]);
        Step("a thing moves with the hand", () => Hand.Drag(Hand.On(stamp), Hand.On(stamp, 140, 30)));
        // From -300 a full 140 would end at -160; the check leaves 20 for movement lost before the
        // drag takes hold.
        Check("it went along", () => stamp.LocalPosition.X > -180);
        // The wait of 0.2 is half of each tween's 0.4, so the picture shows all three in the
        // middle of their way.
        Step("half way of a turn", () =>
        {
            TurnTween turn = TurnTween.Begin(star.Node, 0.4f, new(0, 0, 180));
            turn.Curve = Times.Sine;
            turn.Loop = Loop.ThereAndBack;
            ScaleTween.Begin(star.Node, 0.4f, new(1.5f, 1.5f, 1)).Curve = Times.Overshoot;
            ColourTween.Begin(star.Node, 0.4f, Tones.Reward);
        }, 0.2);
        Step("there", static () => { });
    }

    /// <summary>
    /// Upright bars swap the two sides of the lying ones. The fill is 6 smaller each way, 104 by 18
    /// in a lying bar, which leaves a rim of 3, and is drawn one depth above its back.
    /// </summary>
    private static Bar MakeBar(Node window, BarDirection direction, float x, float y)
    {
        bool across = direction is BarDirection.LeftToRight or BarDirection.RightToLeft;
        Node node = window.Add($"{direction}", x, y);
        Sprite back = node.Sprite("gauge_back", 2);
        back.SetSize(across ? 110 : 24, across ? 24 : 110);
        Sprite fill = node.Add("Fill").Sprite("gauge_fill", 3);
        fill.SetSize(back.Width - 6, back.Height - 6);
        fill.Colour = Tones.Gauges.Mp;
        return node.Add(new Bar { Direction = direction, Background = back, Foreground = fill, Value = 0.2f });
    }

    /// <summary>
    /// Returns the inner node and not the panel, as the steps need its children and its CentreSnap.
    /// </summary>
    private static Node MakePages(Node page)
    {
        Panel panel = page.Add("Pages", 320, 60).Panel(3).At(320, 60, 420, 480);
        panel.Clips = true;
        panel.Softness = new(20, 0);
        panel.Node.Add(new ScrollView { Moves = Axes.Horizontal });
        Node pages = panel.Node.Add("All");
        for (int i = 0; i < 4; i++)
        {
            // A page is 340 wide and the panel shows 210 to each side, so the next one, starting
            // at 230, is out of sight at rest.
            Node one = pages.Add($"Page{i}", i * 400);
            one.PaperPanel(340, 420);
            one.Text("Number", $"{i + 1}ページ", TextStyle.Title, Tones.OnPaper.Title, 0, 150);
            one.Paragraph("Text", "よこに はらうと つぎの ページへ。 Swipe for the next page.", TextStyle.Body, Tones.OnPaper.Main, 0, 90, 280);
        }
        pages.Add<CentreSnap>();
        return pages;
    }
}
