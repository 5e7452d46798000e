/*
 * Shows a notice window whose parts follow one state, 0 for day and 1 for night. Fill builds it
 * and lets the Turn button flip _state, which goes to a ZQSwitchObjects for the pictures and texts
 * and to a ZQButtonContainer for the Post button. Steps then holds and lets go of Turn through
 * Player and looks the parts up by name, so the names given in Fill must agree with those in
 * Steps.
 */
using Kit;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>
/// Parts that follow a state or the language: pictures and colours of a button, alternatives, groups that are found by name, texts from the
/// table.
/// </summary>
public sealed class StatesDemo : EveryHandDemo
{
    private int _state;

    protected override void Fill(Node root)
    {
        // Steps expects one press to end at night, so each Fill has to start by day.
        _state = 0;
        Node window = root.Window(Say("ぼしゅう", "Party notice"), 640, 330, icon: "glyph_bullhorn");
        Caption(window, "じかん", "Time", -292, 50);
        ZQUISwitchSpriteName sky = window.Add("Sky").Sprite("", 2).At(-80, 50, 40, 40).Node.Add(new ZQUISwitchSpriteName
        {
            m_atlas0 = Atlas.Default,
            m_spriteName0 = "glyph_white-balance-sunny",
            m_atlas1 = Atlas.Default,
            m_spriteName1 = "glyph_weather-night",
        });
        Label day = window.Text("Day", Say("ひるま", "By day"), TextStyle.Button, Tones.OnInk.Main, -44, 50, Pivot.Left).Outlined();
        Label night = window.Text("Night", Say("よる", "By night"), TextStyle.Button, Tones.OnInk.Main, -44, 50, Pivot.Left).Outlined();
        // The place in m_sets is the state: 0 shows Day, 1 shows Night.
        ZQSwitchObjects time = window.Add(new ZQSwitchObjects
        {
            m_sets = [new() { m_list = [day.Node] }, new() { m_list = [night.Node] }],
            m_switchSpriteNames = [sky],
            m_labels = [day, night],
            m_labelEffectColors = [Tones.OnPaper.Title, Tones.InkEdge],
        });
        // Both labels lie at the same spot, so a state is chosen at once to leave one of them
        // showing.
        time.ChangeState(_state);

        Caption(window, "ことば", "Words", -292, -20);
        Node words = window.Add("Words", -100, -20);
        // The labels below start empty and have message ids as their names; this component on
        // their parent fills them by those names, so a renamed node would lose its text.
        words.Add(new ZQLocaleLabelText { m_recursive = true });
        words.Text("MES_INDEX_COMMON_EQUIP_STR", "", TextStyle.Button, Tones.OnInk.Main, 0, 0, Pivot.Left)
            .Node.Add(new ZQUILocaleFontSize { m_localeList = [new("en", TextStyle.Strong.Size)] });
        words.Text("MES_INDEX_COMMON_NOTHING_STR", "", TextStyle.Button, Tones.OnInk.Second, 130, 0, Pivot.Left);

        Button post = window.TextButton("Post", Say("のせる", "Post it"), ButtonKind.Yes, 202, -108, 180, static () => { });
        ZQButtonContainer byDay = window.Add(new ZQButtonContainer { m_containerName = "ByDay", m_buttonList = [post] });
        Sprite turn = window.Add("Turn").Sprite("row", 2).At(202, 50, 180, Sizes.ShortRow).Click(() =>
        {
            // 1 - _state turns 0 into 1 and back. It is assigned within the call, so the next line
            // sees the new state: the first press gives 1, shows the night and disables Post.
            time.ChangeState(_state = 1 - _state);
            byDay.SetIsEnabled(_state == 0);
        });
        turn.Node.Steered();
        turn.Node.Add(new ZQUIButtonSprite { pressedSprite = "row_chosen" });
        turn.Node.Add(new ZQUIButtonLabelColor
        {
            m_target = turn.Node.Text("Label", Say("きりかえる", "Change"), TextStyle.Strong, Tones.OnInk.Main, depth: 3),
            m_normal = { m_color = Tones.OnInk.Main },
            m_hover = { m_color = Tones.OnInk.Title },
            m_pressed = { m_color = Tones.OnPaper.Main },
        });
    }

    protected override void Steps()
    {
        // Only "en" has an entry in m_localeList, so English expects the size of Strong and
        // Japanese keeps that of Button.
        Check("the words are the language's", () => Part("MES_INDEX_COMMON_EQUIP_STR").Get<Label>() is { Text.Length: > 0 } label
            && label.FontSize == (Say("ja", "en") == "en" ? TextStyle.Strong : TextStyle.Button).Size);
        // Hold and LetGo are separate steps so that the pressed look can be checked before the
        // release counts as a click.
        Step("held down", () => Player.Hold(Part("Turn")), 0.2);
        Check("dark on paper", () => Part("Turn").Get<Sprite>()!.SpriteName == "row_chosen" && Part("Turn").GetBelow<Label>()!.Colour == Tones.OnPaper.Main);
        Step("let go", () => Player.LetGo(), 0.2);
        // The "row" picture at the end shows that the pressed look was taken back as well.
        Check("all follow the night", () => Part("Night").Active && !Part("Day").Active && Part("Sky").Get<Sprite>()!.SpriteName == "glyph_weather-night"
            && !Part("Post").Get<Button>()!.IsEnabled && Part("Turn").Get<Sprite>()!.SpriteName == "row");
    }
}
