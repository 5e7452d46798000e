namespace yxMobile;

/// <summary>Keys and pads in the panel. They are there while the main screen's tab focus is.</summary>
public sealed partial class MainScreen_LeftLogChat
{
    private readonly TabFocusItem _tabFocus;
    private bool m_tmpPadMode;

    public bool IsTabFocus => _tabFocus.isOn;

    public override bool CheckFocus() => IsTabFocus && m_mode is Mode.LOG_S or Mode.LOG_M or Mode.LOG_L;

    public void ClearTabFocus() => _tabFocus.ClearTabFocus();

    public void FocusKeyNavigations() => FocusSet(true);

    [Spare]
    public void ClearKeyNavigations() => FocusSet(false);

    public void FocusSet(bool set)
    {
        m_Filter.FocusSet(set);
        Node.LetKeysIn(set);
        m_LogFlame.PadSlider.Enabled = set;
        if (!set)
        {
            return;
        }
        EventCamera.Scheme = Scheme.Controller;
        if (m_mode == Mode.EMOTE)
        {
            EmoteFlame.FocusSet(set);
        }
        else if (m_mode == Mode.FILTER)
        {
            m_Filter.EnableNavi(true);
        }
        else
        {
            ZQUIKeyNavigation.SetFocus(m_LogFlame.ChannelButton);
        }
    }

    /// <summary>The list of channels or that of the emotes is open.</summary>
    public bool HasList => m_mode is Mode.EMOTE or Mode.FILTER;

    /// <summary>Closes what the panel has open.</summary>
    /// <returns>True when there was nothing to close.</returns>
    public bool CheckKeyCancel()
    {
        switch (m_mode)
        {
            case Mode.EMOTE when UseNewEmoteUI && m_NewEmoteFlame.CloseRegistWindow():
                return false;
            case Mode.EMOTE:
                ModeChange(Mode.EMOTE);
                return false;
            case Mode.ENTER when Game.isImeOn():
                CloseInput();
                return false;
            case Mode.FILTER when FilterFade:
                return false; // it is going already, and what was chosen in it must not be lost
            case Mode.FILTER:
                m_Filter.FadeOut(isFriendWindow: false);
                return false;
            default:
                return true;
        }
    }

    private void OnFocus(bool focus) => FocusSet(focus);

    private void KeyNaviReset() => FocusSet(IsTabFocus);

    /// <summary>What the mouse has opened must not stay open for a pad that cannot reach it.</summary>
    private void FollowPad()
    {
        if (m_tmpPadMode == InputPoller.IsPadMode)
        {
            return;
        }
        m_tmpPadMode = InputPoller.IsPadMode;
        if (IsTabFocus)
        {
            if (m_tmpPadMode)
            {
                FocusKeyNavigations();
            }
        }
        else if (m_tmpPadMode && m_mode == Mode.FILTER)
        {
            m_Filter.FadeOut(isFriendWindow: false);
        }
        else if (m_tmpPadMode && m_mode == Mode.EMOTE)
        {
            ModeChange(Mode.EMOTE);
        }
    }
}
