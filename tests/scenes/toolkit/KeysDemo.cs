/*
 * Works through a StoreWindow four ways: in Japanese by keyboard, then in English by pad, touch
 * and mouse. Build lines up the steps, with Keyboard and Pad holding the long rounds. Input is
 * injected through RawInput, and the helpers run frames between down and up so that the window can
 * notice both. The focus in EventCamera.Hovered carries over from step to step, so leaving one out
 * moves the start of the next. Touch and mouse still use the second window after the pad round has
 * closed it, so its nodes have to outlast Closed.
 */
using Scenes.Widgets;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>One window with every control, used by the keyboard alone, by a pad alone, by touch and by the mouse.</summary>
public sealed class KeysDemo : Demo
{
    private StoreWindow _store = null!;
    private GamePad _pad = null!;

    public override void Build()
    {
        Step("opened by key", () =>
        {
            // Set before the window is built, whose first tab is then expected to have the focus.
            EventCamera.Scheme = Scheme.Controller;
            _store = new("ja");
        });
        Check("the first tab has the focus", () => At("Tab0"));
        Keyboard();
        Step("in English, with a pad", () =>
        {
            _pad = RawInput.InjectPad(GamePadKind.Xbox);
            _store = new("en");
            // Goes from the first tab into the list, which is why Pad starts by expecting row 0.
            Push(GamePadButton.Down);
        });
        Pad();
        Step("by touch", () => Touch(_store.List.GetItem(_store.List.ItemTopIndex + 3)!));
        // The top row is read again after the touch, so this also fails if the touch scrolled the
        // list.
        Check("chosen without a ring", () => _store.Chosen == _store.List.ItemTopIndex + 3 && EventCamera.Scheme == Scheme.Touch);
        Step("by mouse", () => Hand.Point(Hand.On(_store.Root.FindBelow("Buy")!)));
        Check("only brighter", () => EventCamera.Scheme == Scheme.Mouse && _store.Root.FindBelow("Buy")!.Get<Button>()!.State == ButtonState.Hover);
        Step("clicked", () => Hand.Click(Hand.On(_store.Root.FindBelow("Buy")!)));
        Check("bought", () => _store.Clicked[^1] == "Buy");
    }

    private void Keyboard()
    {
        Step("down into the list", () => Press(KeyCode.Down));
        Check("its first row", () => Row == 0);
        // The key stays down for the three seconds of this step, and the next one lets it go.
        Step("a held arrow runs through it", () => RawInput.InjectKey(KeyCode.Down, true), 3);
        Step("let go", () => RawInput.InjectKey(KeyCode.Down, false));
        Check("some rows further, and seen", () => Row is > 12 and < 30 && IsSeen());
        Step("return chooses", () => Press(KeyCode.Return));
        Check("that row", () => _store.Chosen == Row);
        Step("right to the controls", () => Press(KeyCode.Right));
        Check("one of them", () => !EventCamera.Hovered!.IsBelow(_store.List.Node));
        Step("to the field", () => Walk(KeyCode.Up, "Search"));
        Step("written in", () =>
        {
            // Return opens the field for writing; having the focus is not enough for typing.
            Press(KeyCode.Return);
            Hand.Type("はね");
        });
        Check("it took the text", () => _store.Search.Value == "はね");
        Step("tab leads on to the choice list", () => Press(KeyCode.Tab));
        // The focus has moved on and the field no longer takes the typing.
        Check("it has the focus", () => At("Order") && !EventCamera.InputSelected);
        Step("opened", () => Press(KeyCode.Return));
        Step("one further", () => Press(KeyCode.Down));
        Step("taken", () => Press(KeyCode.Return));
        Check("and the focus is back", () => _store.Order.Value == "レア度の高い順" && At("Order"));
        // Down goes from the choice list to the slider, and right moves it by one step of 0.2.
        Step("the slider", () => Press(KeyCode.Down, KeyCode.Right));
        Check("one step", () => Math.Abs(_store.Count.Value - 0.2f) < 0.01f);
        Step("the switch", () => Press(KeyCode.Down, KeyCode.Return));
        Check("on", () => _store.Wrap.Value);
        Step("down to the buttons", () => Press(KeyCode.Down));
        Step("escape closes", () => Press(KeyCode.Escape));
        Check("the window", () => _store.Closed);
    }

    private void Pad()
    {
        Check("first row", () => Row == 0);
        Step("the right stick scrolls", () => RawInput.InjectPadSticks(_pad, default, new(0, -1)), 2);
        Step("and rests", () => RawInput.InjectPadSticks(_pad, default, default));
        // No direction was pushed, so a row above 10 means that the focus went along with the
        // scrolling.
        Check("the focus stayed in sight", () => Row > 10 && IsSeen());
        Step("A chooses", () => Push(GamePadButton.South));
        Check("that row", () => _store.Chosen == Row);
        Step("the left stick goes to the controls", () =>
        {
            RawInput.InjectPadSticks(_pad, new(1, 0), default);
            // A short push and back to rest, so that the stick counts as one move and not as held.
            Frames(4);
            RawInput.InjectPadSticks(_pad, default, default);
        });
        Check("one of them", () => !EventCamera.Hovered!.IsBelow(_store.List.Node));
        Step("down to the choice list", () =>
        {
            // Stops as soon as the list has the focus. After six tries it gives up quietly, and
            // the check behind the next step fails.
            for (int i = 0; i < 6 && !At("Order"); i++)
            {
                Push(GamePadButton.Down);
            }
        });
        Step("opened, two down, taken", () => Push(GamePadButton.South, GamePadButton.Down, GamePadButton.Down, GamePadButton.South));
        Check("the last one", () => _store.Order.Value == "By name" && At("Order"));
        Step("the slider follows the right stick", () =>
        {
            Push(GamePadButton.Down);
            // The stick stays pushed until the next step, long enough to bring the slider to its
            // end.
            RawInput.InjectPadSticks(_pad, default, new(1, 0));
        });
        Step("to its end", () => RawInput.InjectPadSticks(_pad, default, default));
        Check("all of them", () => _store.Count.Value == 1);
        Step("the switch", () => Push(GamePadButton.Down, GamePadButton.South));
        Check("on", () => _store.Wrap.Value);
        Step("B closes", () => Push(GamePadButton.East));
        Check("the window", () => _store.Closed);
    }

    /// <summary>
    /// Gives -1 when nothing has the focus or when it is not on a row of the list.
    /// </summary>
    private static int Row => EventCamera.Hovered?.Get<ZQUIVrItem>()?.ItemIndex ?? -1;

    private static bool At(string name) => EventCamera.Hovered?.Name == name;

    /// <summary>
    /// The middle between two opposite corners is the middle of the row, so a row cut off at the
    /// edge still counts as seen while its middle shows. Something must have the focus.
    /// </summary>
    private static bool IsSeen() => EventCamera.Hovered!.Get<Widget>() is { } row && row.Panel!.Shows((row.Corners[0] + row.Corners[2]) / 2);

    private static void Press(params ReadOnlySpan<KeyCode> keys)
    {
        foreach (KeyCode key in keys)
        {
            RawInput.InjectKey(key, true);
            Frames(2);
            RawInput.InjectKey(key, false);
            // The pause separates two presses of the same key and lets the focus arrive before the
            // next one.
            Frames(6);
        }
    }

    /// <summary>
    /// Presses the key until the named control has the focus, eight times at most. It doesn't
    /// report a failure.
    /// </summary>
    private static void Walk(KeyCode key, string to)
    {
        for (int i = 0; i < 8 && !At(to); i++)
        {
            Press(key);
        }
    }

    private void Push(params ReadOnlySpan<GamePadButton> buttons)
    {
        foreach (GamePadButton button in buttons)
        {
            // Waits first because a window or pad may have been made in the same step, with no
            // frame run since.
            Frames(2);
            RawInput.InjectPadButton(_pad, button, true);
            Frames(3);
            RawInput.InjectPadButton(_pad, button, false);
            Frames(6);
        }
    }

    private static void Touch(Node node)
    {
        Vector2 at = Hand.On(node);
        RawInput.InjectTouch(1, at.X, at.Y, TouchPhase.Began);
        Frames(2);
        // No frame runs after the finger is lifted here; the time of the step itself takes care of
        // that.
        RawInput.InjectTouch(1, at.X, at.Y, TouchPhase.Ended);
    }

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Host.Frame(1 / 60.0);
        }
    }
}
