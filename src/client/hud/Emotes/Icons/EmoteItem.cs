/*
 * Builds one list row with a clickable emote part and a separate register button, and exposes both
 * so that the owner can attach its own actions. Create is the way in, since the constructor is
 * private; the owner then sets the emote, the display key and the limits of key navigation. The
 * blinking star and the pad badge take turns: StartEffect shows the first and hides the second,
 * and StopEffect swaps them back.
 */
namespace yxMobile;

/// <summary>A row of the photo mode's lists: an emote to play, and a button that registers it.</summary>
[Spare]
public sealed class EmoteItem : BaseFrameBehaviour
{
    private const float BlinkSeconds = 0.4f;
    private const int GlyphSize = 28;

    private readonly ZQUIKeyNavigation _navigation;
    private readonly DisplayKeyToOnClick _key;
    private readonly Sprite _effect, _glyph;
    private readonly Label _name;
    private EmoteData? _emote;

    private EmoteItem(Flow row)
    {
        Flow play = row.Row("Emote").On(Ground.Row).High(Sizes.ShortRow).Grow();
        _name = play.Text("Name").Grow();
        _name.UseCodes = false;
        _effect = play.Glyph("Effect", "glyph_star-four-points", Tone.Title);
        _effect.SetShown(false);
        _glyph = play.Icon("PadBadge", "", GlyphSize);
        emoteButton = play.Clickable();
        _navigation = play.Node.Steered();
        _key = play.Node.Add(new DisplayKeyToOnClick { m_GPadBadge = _glyph.Node.Add<GPadBtnBadge>() });
        registerButton = row.IconButton("Register", "glyph_star");
    }

    public Button emoteButton { get; }

    public Button registerButton { get; }

    /// <summary>Fills an empty row.</summary>
    public static EmoteItem Create(Flow row) => row.Node.Add(new EmoteItem(row));

    public void SetEmoteData(EmoteData emoteData) => (_emote, _name.Text) = (emoteData, emoteData.Name);

    public EmoteData? GetEmoteData() => _emote;

    public void SetKeyNavigationConstraintRoot(Node root, bool startsSelected) =>
        (_navigation.constraintRoot, _navigation.startsSelected) = (root, startsSelected);

    public void SetKeyNavigationEnabled(bool enable) => _navigation.Enabled = enable;

    public void SetDisplayKey(DisplayKeyCode keyCode) => _key.displayKeyCode = keyCode;

    public void SetFocusCheck(BaseFrameBehaviour frame) => _key.focusCheck = frame;

    public void StartEffect()
    {
        // Alpha is set to 0 before the tween begins, so the blink rises from nothing to 1 and
        // returns, over and over, until StopEffect disables the tween.
        _effect.SetShown(true);
        _glyph.SetShown(false);
        _effect.Alpha = 0;
        FadeTween.Begin(_effect.Node, BlinkSeconds, 1).Loop = Loop.ThereAndBack;
    }

    public void StopEffect()
    {
        // A row that has not blinked yet has no FadeTween; the assignment is then skipped, and the
        // swap back to the badge still runs.
        _effect.Node.Get<FadeTween>()?.Enabled = false;
        _effect.SetShown(false);
        _glyph.SetShown(true);
    }

    public override bool CheckFocus() => EventCamera.Hovered == _navigation.Node;
}
