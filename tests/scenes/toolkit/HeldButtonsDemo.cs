/*
 * Lets a player set an amount by held buttons, keys and a button for all, and tries a switch and a
 * text field beside them. The ways to change the amount meet in Set, which limits it, writes it
 * and sends the slider after it. The amount carries over from step to step, so the checks depend
 * on their order, and Fill sets it to 1 for each round. Help texts come from the switch when it
 * gets the focus and from the field when it closes.
 */
using Kit;
using orv;
using Scenes.Widgets;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>
/// Buttons that repeat, keys that stand for buttons with their signs, a switch, a slider that glides, and a field that tells when it is
/// left.
/// </summary>
public sealed class HeldButtonsDemo : EveryHandDemo
{
    /// <summary>
    /// The highest amount, and also the divisor that makes the slider full at 99.
    /// </summary>
    private const int Most = 99;

    private int _amount;
    private Label _shown = null!, _help = null!;
    private Slider _slider = null!;
    private ZQUISwicthControl _wrap = null!;
    private TextInput _card = null!;

    protected override void Fill(Node root)
    {
        Node window = root.Window(Say("いくつ買いますか？", "How many?"), 640, 460, icon: "glyph_cart");
        _help = window.Text("Help", "", TextStyle.Small, Tones.OnInk.Title, -292, -190, Pivot.Left);
        Caption(window, "かず", "Amount", -292, 110);
        _shown = window.Text("Amount", "", TextStyle.Number, Tones.OnInk.Main, 0, 110);
        // The click action is empty because ZQUIRepeatButton does the counting; an action here
        // would add to it.
        Repeats(window.IconButton("Less", "glyph_minus", ButtonKind.Plain, -80, 110, static () => { }), -1);
        Button more = window.IconButton("More", "glyph_plus", ButtonKind.Plain, 80, 110, static () => { });
        Repeats(more, 1);
        // This key counts by an action of its own, without the repeat button. In Steps it is Tab
        // or the left trigger, and the guide lists the same key to hide itself while it is down.
        more.Node.Add(new DisplayKeyToOnPress { m_displayKeyCode = DisplayKeyCode.KEY_MENU_GROUP, m_GPadBadge = Badge(more), m_onClickEvent = () => Set(_amount + 1) });
        Button all = window.TextButton("All", Say("ぜんぶ", "All"), ButtonKind.Paper, 222, 110, 140, () => Set(Most));
        // The key gets the button's node and not an action, so what the button does is written
        // once.
        all.Node.Add(new DisplayKeyToOnClick { m_displayKeyCode = DisplayKeyCode.KEY_MENU, m_GPadBadge = Badge(all), m_onClick = all.Node });
        Caption(window, "かばん", "Bag", -292, 35);
        _slider = window.Slider("Bag", 0, 94, 35, 396, static () => { });
        // The slider just displays: without its touch area, it moves through Set.
        _slider.Node.Get<TouchArea>()!.Enabled = false;
        Caption(window, "つつむ", "Gift wrap", -292, -35);
        _wrap = Switch(window, -68, -35);
        Caption(window, "ひとこと", "Card", -292, -105);
        _card = window.TextField("Card", Say("だれに？", "For whom?"), 94, -105, 396, 20);
        _card.Node.Add<ZQUIInputTrigger>().onClose.Add(() => _help.Text = Say($"「{_card.Value}」と書きます。", $"The card says \"{_card.Value}\"."));
        Label guide = window.Text("Guide", Say("おしつづけると ふえていきます", "Hold to count on"), TextStyle.Small, Tones.OnInk.Disabled, 292, -190, Pivot.Right);
        window.Add(new GPadGuideButtonControl2 { m_target = guide.Node, m_offKeyList = [new(true, DisplayKeyCode.KEY_MENU_GROUP)] });
        _wrap.m_thumb!.Node.Add(new ZQUIFocusNavigateEventDelegate { m_onFocusNavigate = () => _help.Text = Say("リボンをかけます。", "With a ribbon.") });
        // Comes last because Set writes to the label and the slider made above.
        Set(1);
    }

    protected override void Steps()
    {
        Step("plus is held", () => Player.Hold(Part("More")), 1.2);
        Step("and let go", () => Player.LetGo(), 0);
        // The count starts at 1, so holding the button has to add between 3 and 8.
        Check("it counted on", () => _amount is > 3 and < 10);
        Step("its key is held", () => Player.Set(KeyCode.Tab, GamePadButton.LeftTrigger, true), 0.5);
        // At most 9 were there before, so half a second on the key has to add at least 6.
        Check("faster, and without the guide", () => _amount > 14 && !Part("Guide").Active);
        Step("all of them", () =>
        {
            // The key is let go first, or it would still be down while all are taken.
            Player.Set(KeyCode.Tab, GamePadButton.LeftTrigger, false);
            if (Player.Steers)
            {
                Player.Press(KeyCode.Home, GamePadButton.Start);
            }
            else
            {
                Player.Use(Part("All"));
            }
        }, 0.4);
        // 99 / 99 is exactly 1, so the slider can be compared without a tolerance. The sign of a
        // key is to be seen in the pad's round alone.
        Check("the slider has followed", () => _amount == Most && _slider.Value == 1 && Part("Sign").Get<Sprite>()!.Enabled == (Player.Means == Means.Pad));
        Use("the switch", "Thumb");
        Check("it is on", () => _wrap.value && _wrap.m_thumb!.Node.LocalPosition.X == 18
            && (!Player.Steers || _help.Text == Say("リボンをかけます。", "With a ribbon.")));
        Step("a card is written", () =>
        {
            Player.Use(_card.Node);
            Hand.Type(Say("リネアへ", "For Beryl"));
            // Gives the field a frame to take in the typed text before it is left.
            Host.Frame(1 / 30.0);
            Player.Press(KeyCode.Escape, GamePadButton.East);
        }, 0.2);
        Check("it was left", () => !_card.IsSelected && _card.Value.Length > 0 && _help.Text.Contains(_card.Value, StringComparison.Ordinal));
    }

    private static GPadBtnBadge Badge(Button button) =>
        button.Node.Add("Sign").Sprite("", 9).At(button.Node.Get<Widget>()!.Width / 2f - 2, 24, 28, 28).Node.Add<GPadBtnBadge>();

    private static ZQUISwicthControl Switch(Node window, float x, float y)
    {
        Node node = window.Add("Wrap");
        // Made before the thumb, whose click needs its OnToggle, but added to the node last, when
        // sprites, tween and thumb are in place.
        var wrap = new ZQUISwicthControl { m_sprBack = node.Sprite("track", 3).At(x, y, 72, 36), m_sprOn = node.Add("On").Sprite("track", 4).At(0, 0, 72, 36) };
        (wrap.m_sprBack.Colour, wrap.m_sprOn.Colour) = (Tones.InkLight, Tones.Yes);
        Node thumb = node.Add("Thumb").Sprite("knob", 5).At(0, 0, 36, 36).Click(wrap.OnToggle).Node;
        // The track is 72 wide and the thumb 36, so 18 to either side brings it flush with an end.
        thumb.Add(new MoveTween { From = new(-18, 0, 0), To = new(18, 0, 0), Duration = Times.Press, Enabled = false });
        thumb.Steered();
        wrap.m_thumb = thumb.Get<Button>();
        return node.Add(wrap);
    }

    private void Repeats(Button button, int by) => button.Node.Add<ZQUIRepeatButton>().onClick.Add(() => Set(_amount + by));

    /// <summary>
    /// Limits the amount to 1 to 99, so minus at 1 and plus at 99 change nothing. The cast keeps
    /// the fraction, which whole numbers would cut to 0 below 99: 50 gives about 0.505.
    /// </summary>
    private void Set(int amount)
    {
        _amount = Math.Clamp(amount, 1, Most);
        _shown.Text = $"{_amount}";
        ZQUITweenSliderValue.Begin(_slider.Node, Times.Gauge, (float)_amount / Most);
    }
}
