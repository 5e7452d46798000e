namespace gameMainParts;

/// <summary>Hands the player's options to the parts of the world.</summary>
public sealed partial class AttackKeepAndEffect : IGameOptionObserver
{
    /// <summary>From this many characters on, the larger pools are used.</summary>
    private const int ManyCharacters = 33;

    private bool m_bMyCharaNamePlateShow = true, m_bPlayerNamePlateShow = true, m_bEnemyNamePlateShow = true, m_bNPCNamePlateShow = true;
    private bool m_bPvpOtherPcNamePlateShow;

    /// <summary>How much farther than usual names are seen.</summary>
    private int m_NameBBShowAddRange;

    public bool m_bPlayerViewIdShow;

    /// <summary>Players go by their platform's name, where it is known.</summary>
    public bool isShowPlayerViewId => m_bPlayerViewIdShow;

    public void optionUpdated()
    {
        m_bMyCharaNamePlateShow = Options.isDispNameMyChara();
        m_bPlayerNamePlateShow = Options.isDispNamePC();
        m_bEnemyNamePlateShow = Options.isDispNameMonster();
        m_bNPCNamePlateShow = Options.isDispNameNPC();
        m_bPvpOtherPcNamePlateShow = Options.isDispNamePvpOtherPC();
        m_NameBBShowAddRange = Options.getNameBBShowAddRange();

        Options.applySound();
        Objects.TakeOptions(Options);
        changeCreateCharaMax();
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

    public void setBgmVolume(int vol)
    {
        vol = Math.Clamp(vol, 0, 100);
        Music.SetVolume(vol);
        Store(options => options.setBgmVolume(vol));
    }

    public void setEnableBgm(bool enable)
    {
        Music.SetFlag(enable);
        Store(options => options.setEnableBgm(enable));
    }

    public void setDispNameMyChara(bool disp) => Store(options => options.setDispNameMyChara(m_bMyCharaNamePlateShow = disp));

    public void setDispNamePC(bool disp) => Store(options => options.setDispNamePC(m_bPlayerNamePlateShow = disp));

    public void setDispNameMonster(bool disp) => Store(options => options.setDispNameMonster(m_bEnemyNamePlateShow = disp));

    [Spare]
    public void setDispNameNPC(bool disp) => Store(options => options.setDispNameNPC(m_bNPCNamePlateShow = disp));

    public void setCharaCreateMax(int charaCreateMax)
    {
        Objects.setCharaCreateMax(charaCreateMax);
        Store(options => options.setCharaCreateMax(charaCreateMax));
    }

    public bool isDispNameMyChara() => m_bMyCharaNamePlateShow;

    public void changeEffect3DMax() => m_effect3DList?.resize(Objects.getCharaCreateMax() < ManyCharacters ? EFFECT3D_MAX : EFFECT3D_SMARTPHONE_MAX);

    /// <summary>Call when the limit on characters has changed.</summary>
    public bool changeCreateCharaMax()
    {
        changeEffect3DMax();
        return true;
    }

    private static void Store(Action<GameOptionDataSet> change)
    {
        change(Options);
        Options.save(force: false);
    }
}
