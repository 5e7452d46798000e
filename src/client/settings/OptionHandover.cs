namespace yxMobile;

/// <summary>Hands changed options to the parts of the game that keep a value of their own: sound, models, camera, walking and keys. All others ask the options.</summary>
public sealed class OptionHandover : IGameOptionObserver
{
    public void optionUpdated()
    {
        Options.applySound();
        Objects.TakeOptions(Options);
        Attacks.changeCreateCharaMax();
        Game.setEnableAutoTargetPlayer(Options.isEnableAutoTargetPlayer());
        Game.setMoveBackMode(Options.getMoveBackMode());
        if (Walker.controlData is { } control)
        {
            control.UseSwipeAdjustForDPI = Options.useSwipeAdjustForDPI();
            control.SwipeConvertSpeed = Options.getSwipeConvertSpeed() / 100f;
        }
        Game.changeTextureFilter(Options.isEnableTextureFilter() ? GameDataSet.textureFilterMode_HiQuarity() : GameDataSet.textureFilterMode_Standard());
        Game.setSkillEffectTarget(Options.getSkillEffectTarget());
        InputPoller.changeKeyboardLayout((InputPoller.KeyboardLayoutType)Options.getKeyboardLayoutType());
        InputPoller.changeShortcutKeyboardLayout((InputPoller.ShortcutKeyboardLayoutType)Options.getShortcutKeyboardLayoutType());
        Game.setFpvViewMode(Options.isEnableFPVMode());
    }
}
