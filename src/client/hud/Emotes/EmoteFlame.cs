namespace yxMobile;

/// <summary>What both emote frames do alike: they slide in over the log, and are filled when they are next seen.</summary>
public abstract class EmoteFlame : LeftLogFlame
{
    private readonly Slide m_tween;
    private bool _isStale = true;

    private protected EmoteFlame(Slide slide, MainScreen_LeftLogChat panel) => (m_tween, Panel) = (slide, panel);

    public bool IsOpen => m_tween.IsIn;

    protected static CharacterEmoteDataSet m_characterEmoteDataSet => Game.m_characterEmoteDataSet;

    protected MainScreen_LeftLogChat Panel { get; }

    public void Open()
    {
        m_tween.Play(forward: true, OnTweenFinish);
        LateFrame();
        EnableFocus(Panel.IsTabFocus);
        FocusSet(Panel.IsTabFocus);
    }

    public virtual void Close() => m_tween.Play(forward: false, OnTweenFinish);

    /// <summary>Many calls cost one build, and none while the frame is away.</summary>
    public void EmoteDataUpdate() => _isStale = true;

    public void EnableFocus(bool enable) => Node.LetKeysIn(enable);

    /// <summary>Gives the keys to the emote that had them last.</summary>
    public abstract void FocusSet(bool set);

    /// <summary>Fills the frame from the character's emotes.</summary>
    protected abstract void Init();

    protected override void LateFrame()
    {
        if (_isStale && IsOpen)
        {
            _isStale = false;
            Init();
            EnableFocus(Panel.IsTabFocus);
        }
    }

    private void OnTweenFinish() => EnableFocus(IsOpen && Panel.IsTabFocus);
}
