/*
 * Checks that a lesson, the help window and a row of key hints name the keys as the player's
 * keyboard labels them. All three are opened first, then RawInput.InjectSign gives each place a
 * new sign, and after one more frame their texts must have changed. Scene and SharedState are
 * static, so Dispose clears both after each case.
 */
using Engine;
using orv;
using Scenes;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class KeySignTests : IDisposable
{
    /// <summary>
    /// The order is fixed: place i gets character i of the test's string, and the checks pick signs
    /// by the same index.
    /// </summary>
    private static readonly KeyCode[] s_places = [KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D, KeyCode.Q, KeyCode.E, KeyCode.Y, KeyCode.F, KeyCode.T];

    public void Dispose()
    {
        Scene.Clear();
        SharedState.Reset();
    }

    [Theory]
    [InlineData("WASDQEYFT")]
    [InlineData("ZQSDAEYFT")] // French
    [InlineData("WASDQEZFT")] // German
    [InlineData(",AOE'.FUY")] // Dvorak
    [InlineData("ÉAUIBP^EÈ")] // bépo
    public void Lessons_help_and_hints_name_the_keys_of_the_players_own_keyboard(string signs)
    {
        SharedState.MakeObjects();
        Node screen = Sample.Open("en");
        HelpWindowControl help = HelpWindowControl.CreateWindow();
        Node lesson = Template.Find(SwitchMoveNaviControl.PathOf(GuideDevice.Mouse))!.Open(screen);
        lesson.Get<SwitchMoveNaviControl>()!.init(SwitchMoveNaviControl.Type.Move, "", helpmode: false, fromEasyMoveNavi: true);
        Node hints = screen.Add("Hints");
        hints.Add(new KeyHintRow { Hints = [(DisplayKeyCode.KEY_Q, ""), (DisplayKeyCode.KEY_E, "Tabs"), (DisplayKeyCode.KEY_Y, "Map")] });
        FrameLoop.Run(0.02);

        for (int i = 0; i < signs.Length; i++) // while all this is on the screen
        {
            RawInput.InjectSign(s_places[i], $"{signs[i]}");
        }
        FrameLoop.Run(0.02);
        // For the German row this gives "W A S D", and the hints must read "Q E Z".
        string steps = string.Join(' ', signs[..4].ToCharArray());
        Assert.Equal((steps, $"{signs[4]} {signs[5]} {signs[6]}"), (Caps(lesson), Caps(hints)));
        Assert.Contains($"Walk with {steps}, or", lesson.FindBelow("Text")!.Get<Label>()!.Text);
        Assert.Contains($"walk with {steps}. {signs[6]} opens the map. {signs[7]} jumps", help.Text.Text);
        Assert.Contains($"{signs[8]} or {signs[0]} twice", help.Text.Text);
    }

    /// <summary>What stands on the keys, from left to right.</summary>
    private static string Caps(Node node)
    {
        const string Cap = "keyboard_";
        // Nothing sorts the sprites: their order is the one in which CollectBelow adds them. A key
        // shows the rest of its sprite name plus its Sign label, and a missing label adds nothing.
        var keys = new List<Sprite>();
        node.CollectBelow(keys);
        return string.Join(' ', keys.Where(static key => key.SpriteName.StartsWith(Cap)).Select(static key =>
            key.Entry is null ? "no picture" : key.SpriteName[Cap.Length..] + key.Node.Child("Sign")?.Get<Label>()!.Text));
    }
}
