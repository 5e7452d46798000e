namespace gameMainParts;

/// <summary>Options that action commands change.</summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>From this many characters on, the larger pools are used.</summary>
    private const int ManyCharacters = 33;

    public bool m_bPlayerViewIdShow;

    /// <summary>Players go by their platform's name, where it is known.</summary>
    public bool isShowPlayerViewId => m_bPlayerViewIdShow;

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

    public void setDispNameMyChara(bool disp) => Store(options => options.setDispNameMyChara(disp));

    public void setDispNamePC(bool disp) => Store(options => options.setDispNamePC(disp));

    public void setDispNameMonster(bool disp) => Store(options => options.setDispNameMonster(disp));

    [Spare]
    public void setDispNameNPC(bool disp) => Store(options => options.setDispNameNPC(disp));

    public void setCharaCreateMax(int charaCreateMax)
    {
        Objects.setCharaCreateMax(charaCreateMax);
        Store(options => options.setCharaCreateMax(charaCreateMax));
    }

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
