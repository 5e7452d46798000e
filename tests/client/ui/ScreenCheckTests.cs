/*
 * Spoils a sound window in one known way per case and expects the screen check to name that fault.
 * The test builds the window, looks the damage up by its key, runs four frames so that the layout
 * settles, and then reads the messages. The case "none" is the counterpart: the same window
 * without damage must give no message at all.
 */
using Kit;
using Scenes;
using Scenes.Checks;
using util;
using Widgets;
using WidgetTests;
using Xunit;

namespace ClientTests;

public sealed class ScreenCheckTests : Ui
{
    /// <summary>
    /// The keys must match the first value of the InlineData rows below, since a missing key makes
    /// the lookup throw. The damage runs on a finished window that already has the footer button
    /// "Yes".
    /// </summary>
    private static readonly Dictionary<string, Action<WindowFrame>> s_damage = new()
    {
        ["none"] = static _ => { },
        ["unknown number"] = static w => w.Body.Text("Text", Util.getGameMessage(99999)),
        ["unknown label"] = static w => w.Body.Text("Text", Util.getGameMessageFromLabel("NO_SUCH_LABEL")),
        ["unknown sprite"] = static w => w.Body.Icon("Icon", "no_such_sprite"),
        ["placeholder"] = static w => w.Body.Text("Text", "You have <COUNT> left"),
        ["mark"] = static w => w.Body.Text("Text", "One@nTwo"),
        ["1400 high"] = static w => w.Root.Child("Window")!.Get<Flow>()!.High(1400),
        ["label at 2000"] = static w => w.Body.Node.Text("Far", "Far", TextStyle.Body, Tones.OnInk.Main, 2000),
        ["label beside the window"] = static w => w.Body.Node.Text("Far", "Far", TextStyle.Body, Tones.OnInk.Main, 560),
        ["too much in it"] = static w => w.Body.Icon("Huge", "glyph_check", 560),
        ["button text runs over"] = static w => w.Footer.Button("Long", "A text that is far too long").Wide(120),
        ["button on a button"] = static w => w.Footer.Node.TextButton("Over", "Over", ButtonKind.Plain, 340, 0, 152),
        ["no key"] = static w => w.Body.Icon("Mute", "glyph_check").Click(static () => { }),
    };

    /// <summary>
    /// The second value is only a piece of the expected message, so the wording around it may
    /// change. Null means that nothing may be found.
    /// </summary>
    [Theory]
    [InlineData("none", null)]
    [InlineData("unknown number", "There is no text 99999")]
    [InlineData("unknown label", "There is no text NO_SUCH_LABEL")]
    [InlineData("unknown sprite", "lacks the sprite no_such_sprite")]
    [InlineData("placeholder", "shows a raw <COUNT>")]
    [InlineData("mark", "shows a raw @n")]
    [InlineData("1400 high", "Window leaves the screen")]
    [InlineData("label at 2000", "\"Far\" leaves the screen")]
    [InlineData("label beside the window", "\"Far\" leaves Window")]
    [InlineData("too much in it", "has no room in Window")]
    [InlineData("button text runs over", "does not fit its button")]
    [InlineData("button on a button", "Footer/Yes lies on")]
    [InlineData("no key", "no key leads to")]
    public void A_broken_window_is_found(string damage, string? fault)
    {
        WindowFrame window = Sample.Open("en").Add("View").Window(Texts.HELP_TITLE, WindowSize.Medium);
        window.Footer.Button("Yes", Texts.HINT_CONFIRM, ButtonKind.Yes);
        s_damage[damage](window);
        Frames(4, 0.1);
        // The collection expression copies both sources into an array, so the reset below cannot
        // empty what is asserted.
        string[] found = [.. Said, .. ScreenCheck.Faults()];
        // Stands before the assertion because a failing assertion throws, and the reset would then
        // be left out.
        SharedState.Reset();
        Assert.True(fault is null ? found.Length == 0 : found.Any(line => line.Contains(fault, StringComparison.Ordinal)), string.Join('\n', found));
    }
}
