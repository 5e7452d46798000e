/*
 * Lays out the button signs of four pad families and of the keyboard, then checks that texts and a
 * badge follow the connected pad. Build opens one page in Japanese and its steps keep adding to
 * it. Row draws one line of signs and lowers the shared _y, so the order of the calls is the order
 * on the page. The last steps connect a pad, look for its signs and take it away again.
 */
using Kit;
using orv;
using yxMobile;
using static orv.DisplayKeyCode;

namespace Scenes.Toolkit;

/// <summary>The signs of each family of pads and of the keyboard, and a text that names buttons.</summary>
public sealed class GlyphsDemo : Demo
{
    private static readonly DisplayKeyCode[] s_pad =
        [KEY_SELECT, KEY_CLEAR, PAD_X, PAD_Y, PAD_L1, PAD_R1, PAD_L2, PAD_R2, PAD_L3, PAD_R3, PAD_EX1, PAD_EX2, KEY_UP, KEY_DOWN, KEY_LEFT,
            KEY_RIGHT, DISP_PAD_UPDOWN, DISP_PAD_LEFTRIGHT, DISP_PAD_ARROW, DISP_STICK_L];

    private static readonly DisplayKeyCode[] s_keys =
        [KEY_SELECT, KEY_CLEAR, KEY_TAB, KEY_SHIFT, KEY_CONTROL, KEY_ALT, KEY_SPACE, KEY_HOME, KEY_END, KEY_DELETE, KEY_UP, KEY_DOWN,
            KEY_LEFT, KEY_RIGHT, KEY_SKILL_SHORTCUT_1, KEY_JUMP, KEY_SKILL_CANCEL, KEY_SKILL_SHORTCUT_CHG];

    private Node _page = null!;
    /// <summary>
    /// Height of the next row. Five rows land on 270, 206, 142, 78 and 14, clear of the texts at
    /// -180 and -230.
    /// </summary>
    private float _y = 270;

    public override void Build()
    {
        _page = Sample.Open("ja");
        _page.Add("Ground").Add(new Box { Colour = Tones.Plain, Depth = -20 }).Fill();
        Step("all signs", () =>
        {
            foreach (string name in (string[])[GPadBtnBadge.CONTROLLER_TYPE_NAME_NSWITCH, GPadBtnBadge.CONTROLLER_TYPE_NAME_DUALSHOCK4,
                GPadBtnBadge.CONTROLLER_TYPE_NAME_DUALSENSE, GPadBtnBadge.CONTROLLER_TYPE_NAME_XBOX])
            {
                Row(s_pad, key => GPadBtnBadge.GetPadIconInfo(name)!.GetSpriteName(key, false));
            }
            Row(s_keys, KeyGlyphs.Of);
        });
        // Looks at the page's direct children. A node without a sprite passes, and a sprite fails
        // if its name led to no entry.
        Check("each has a picture", () => _page.Children.All(static n => n.Get<Sprite>() is not { } sprite || sprite.Entry is not null));
        Step("words and badges follow the pad", () =>
        {
            RawInput.InjectPad(GamePadKind.PlayStation4);
            // The poller has to notice the new pad before the texts are made, because
            // ReplaceString returns a finished string that the labels keep.
            InputPoller.UpdateEvent();
            _page.Text("Ja", GPadBtnBadge.ReplaceString("<BTN_SELECT> で決定、<BTN_CLEAR> でもどる"), TextStyle.Title, Tones.OnInk.Main, -580, -180, Pivot.Left);
            _page.Text("En", GPadBtnBadge.ReplaceString("<BTN_SELECT> to choose, <BTN_CLEAR> to go back"), TextStyle.Title,
                Tones.OnInk.Main, -580, -230, Pivot.Left);
            Sprite badge = _page.Add("Badge").Sprite("", 2).At(-90, -180, 34, 34);
            badge.Node.Add(new GPadBtnBadge { m_iconKeyCode = KEY_SELECT });
        });
        Check("they do", () => _page.Child("En")!.Get<Label>()!.Text == "○ to choose, × to go back"
            && _page.Child("Badge")!.Get<Sprite>()!.SpriteName == "ps4_icon_circle");
        Step("the pad is gone", RawInput.Reset);
        // The badge is still there without a pad, but its sprite is switched off.
        Check("and so is the badge", () => !_page.Child("Badge")!.Get<Sprite>()!.Enabled);
    }

    private void Row(DisplayKeyCode[] keys, Func<DisplayKeyCode, string> nameOf)
    {
        float x = -580;
        foreach (DisplayKeyCode key in keys)
        {
            Sprite sprite = _page.Add($"{key}").Sprite(nameOf(key), 2);
            // Keeps the picture's proportions at a height of 34: an entry of 64 by 32 becomes 68
            // wide. A missing entry or one without height gets a square, which also avoids
            // dividing by zero.
            int width = sprite.Entry is { Height: > 0 } entry ? 34 * entry.Width / entry.Height : 34;
            // The sprite is placed by its middle, so half its width is added to the left edge in
            // x.
            sprite.At(x + width / 2f, _y, width, 34);
            x += width + Sizes.Base;
        }
        _y -= 64;
    }
}
