/*
 * Ties one button to the character's automatic running. A click and the auto-run key both end in
 * OnClickIcon, which hands over to Walker. Refresh reads Walker's state back into the pulse and
 * the enabled flag, so the class keeps no running state of its own.
 */
namespace yxMobile;

/// <summary>The auto-run button. It pulses while the character runs by itself.</summary>
public sealed class AutoRunIcon : FieldView
{
    private readonly Button _button;
    private readonly Sprite _running;
    private readonly Node _naviCursor;
    private readonly MultiKeyInput _keys = new();

    public AutoRunIcon(Button button)
    {
        _button = button;
        button.OnClick.Add(OnClickIcon);
        Widget ground = button.Node.Get<Widget>()!;
        _running = button.Node.Add("Running").Sprite("slot_rarity", ground.Depth + 2).At(0, 0, ground.Width, ground.Height);
        _running.Colour = Tones.Yes;
        // Each direction takes half of FocusBreath, so fading to pale and back again takes one
        // whole FocusBreath.
        _running.Node.Add(new FadeTween { From = 1, To = Tones.Pale, Duration = Times.FocusBreath / 2, Loop = Loop.ThereAndBack });
        _running.Node.Active = false;
        _naviCursor = button.GuideCursor().Cursor;
    }

    public static void OnClickIcon() => Walker.OnClickAutoRun();

    public override bool CheckFocus() => Game is { m_exclusiveLayer: null } && !Game.isOpen_ExclusiveWindow();

    protected override void Refresh(GameDataSet game)
    {
        _running.Node.Active = Walker.autoRunState();
        _button.IsEnabled = Walker.isAutoRunEnable();
        // The key is asked last: while the button is disabled or a window has the focus,
        // oneCheckKey is not called at all.
        if (_button.IsEnabled && CheckFocus() && _keys.oneCheckKey(DisplayKeyCode.KEY_AUTO_RUN))
        {
            OnClickIcon();
        }
        _naviCursor.Active = game.m_gameMenu.m_menuNavi.m_mode == MenuNavi.Mode.AutoRunButton;
    }
}
