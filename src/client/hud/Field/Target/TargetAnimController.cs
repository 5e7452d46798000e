/*
 * Leads the eye between the target button and the shift buttons with short tweens, all created at
 * rest in the constructor. A click on the target button plays them forward: it dims, the shift
 * buttons brighten, the icons turn a quarter and the panel dips. A click on a shift button plays
 * the fades and turns back. The end of the target fade starts the second stage in either
 * direction, so that one tween sets the timing for the rest.
 */
namespace yxMobile;

/// <summary>Shows which of the target buttons is the next to press: after the kind is chosen the shift buttons, after those the kind again.</summary>
public sealed class TargetAnimController : Behaviour
{
    private const float TARGET_INFO_ANIM_TIME = 0.2f;

    /// <summary>A button that steps back stays readable, as it can still be pressed.</summary>
    private const float Resting = 0.8f;
    private const float PanelDip = 4, QuarterTurn = 90;

    private readonly FadeTween _targetFade;
    private readonly FadeTween[] _shiftFades;
    private readonly TurnTween[] _turns, _inRangeTurns;
    private readonly MoveTween _slide;

    public TargetAnimController(ChangeTargetController buttons, SkillTargetController markers, Node panelParent)
    {
        _targetFade = AtRest(buttons.Node, new FadeTween { From = 1, To = Resting });
        _shiftFades = [.. new[] { buttons.ShiftLeftButton, buttons.ShiftRightButton }.Select(static b =>
            AtRest(b.Node, new FadeTween { From = Resting, To = 1 }))];
        Node[] icons = [markers.PlayerIcon, markers.MonsterIcon];
        _turns = [.. icons.Select(static icon => AtRest(icon, new TurnTween { To = new(0, 0, QuarterTurn) }))];
        // These go on where _turns end, from 90 to 180 degrees on the same icons, so they may
        // start only after the first quarter is done.
        _inRangeTurns = [.. icons.Select(static icon => AtRest(icon, new TurnTween { From = new(0, 0, QuarterTurn), To = new(0, 0, 2 * QuarterTurn) }))];
        _slide = AtRest(panelParent, new MoveTween { To = new(0, -PanelDip, 0) });

        _targetFade.OnFinished.Add(OnFadeFinished);
        buttons.TargetButton.OnClick.Add(OnClickTargetButton);
        buttons.ShiftLeftButton.OnClick.Add(OnClickShiftButton);
        buttons.ShiftRightButton.OnClick.Add(OnClickShiftButton);
    }

    public void OnClickTargetButton()
    {
        PlayButtons(forward: true);
        _slide.Play(forward: true);
    }

    public void OnClickShiftButton() => PlayButtons(forward: false);

    private static T AtRest<T>(Node node, T tween) where T : Tween
    {
        (tween.Duration, tween.Enabled) = (TARGET_INFO_ANIM_TIME, false);
        return node.Add(tween);
    }

    private void PlayButtons(bool forward)
    {
        // The slide is left out because it doesn't run along on the way back: OnFadeFinished
        // starts it 0.2 seconds later.
        foreach (Tween tween in (Tween[])[_targetFade, .. _shiftFades, .. _turns])
        {
            tween.Play(forward);
        }
    }

    private void OnFadeFinished()
    {
        // Direction tells which click led here: above 0 it was the target button, otherwise a
        // shift button.
        if (_targetFade.Direction > 0)
        {
            Array.ForEach(_inRangeTurns, static turn => turn.Play(forward: true));
            return;
        }
        Array.ForEach(_inRangeTurns, static turn => turn.Restart());
        _slide.Play(forward: false);
    }
}
