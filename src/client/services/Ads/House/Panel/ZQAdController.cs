/*
 * Leads an ad from Init to its closing and reports each step to m_callback. Init fills the view
 * and enters Play, where Frame drives the banner, the countdown and the pause sign. The film's
 * end, the skip button or an empty video path lead to ShowLast, and the close button leads to
 * Exit. Destroyed lets go of the handlers and the icon and brings the music back, whichever way
 * the panel went.
 */
namespace MirelAds;

/// <summary>
/// Shows an ad of the house: its film with a banner that comes and goes, and, when that has ended or was skipped, a screen with its link. The
/// game's music is silent meanwhile.
/// </summary>
public sealed partial class ZQAdController : MirelAdPanelBase
{
    // Seconds
    private const float PAUSE_MASK_TIME = 5, BannerComesAfter = 3, BannerStays = 5, MusicFade = 0.5f, TouchableAfter = 1;

    /// <summary>
    /// Stand in until Init, so that a frame, a touch or Destroyed before it finds no null.
    /// </summary>
    private ZQAdInfo m_info = new(new(), MirelAdVideoSkipTypes.Free, ZQAdInfo.EndScreen, Tones.AsDrawn, volume: 1, mute: false);
    private MirelAdCallback m_callback = new();
    private State m_state = State.Init;
    private bool _isMusicSilent;

    /// <summary>Until the banner comes, and until it goes again.</summary>
    private float m_frameInCounter, m_frameOutCounter;

    private enum State
    {
        Unknown, Init, Play, Last, Dialog, Exit
    }

    /// <summary>It takes the input as long as it is open.</summary>
    public override bool CheckFocus() => true;

    /// <param name="videoPath">Empty for an ad without a film.</param>
    public void Init(string videoPath, ZQAdInfo info, MirelAdCallback callback)
    {
        (m_info, m_callback) = (info, callback);
        MirelAdSrcData data = info.m_srcData;
        // The film would repeat, so it is ShowLast that stops it.
        m_videoPlayer.Loop = true;
        // Has to come before SetAudioMute, which reads the player's volume to remember it for
        // Unmute.
        m_videoPlayer.Volume = m_initVolume = info.m_volume;
        m_videoPlayer.Url = videoPath;
        // Added without removal, so Init is meant for one call on each panel. A second would
        // attach the handlers twice, and ChangeState would ignore it while the state is already
        // Play.
        m_videoPlayer.Started += OnVideoStarted;
        m_videoPlayer.Ended += OnVideoEnded;
        SetAudioMute(info.m_volume == 0 || info.m_mute);
        m_adButton.SetText(data.m_buttonText);
        m_lastAdButton.SetText(data.m_buttonText);
        m_name.Text = m_lastNameLabel.Text = data.m_titleText;
        m_description.Text = data.m_descText;
        m_infoButton.SetShown(data.GetResourceData(MirelAdSrcData.ResourceType.AdSettingsUrl, 0) is { m_downloadPath.Length: > 0 });
        // The panel owns this texture from here on and destroys it in Destroyed.
        info.m_image = Decode(data);
        ShowIcon(m_imageBanner, info.m_image, BannerIcon);
        ShowIcon(m_imageLast, info.m_image, CardPicture);
        m_controlPanel.Alpha = 0;
        m_seekBar.Set(0);
        // Comes last, because without a film it goes straight on to the end screen, which needs
        // the texts and colours set.
        ChangeState(State.Play);
    }

    public override void Destroy() => Scene.Destroy(Node);

    /// <summary>The link of the ad, wherever it was touched.</summary>
    public void OnClickBanner()
    {
        m_callback.AdClicked();
        OpenLink(m_info.m_srcData, MirelAdSrcData.ResourceType.OpenUrl, isClickArea: true);
    }

    /// <summary>Why the player sees this ad.</summary>
    public void OnClickInfo() => OpenLink(m_info.m_srcData, MirelAdSrcData.ResourceType.AdSettingsUrl, isClickArea: false);

    public void OnClickSkipButton() => ShowLast();

    public void OnClickClose() => ChangeState(State.Exit);

    protected override void Started()
    {
        m_touchArea.Enabled = false;
        m_callback.AdFullScreenContentOpened();
    }

    protected override void Frame()
    {
        _film.ShowFilm(m_videoPlayer);
        if (m_videoPlayer.FrameCount > 0)
        {
            // The cast keeps the fraction: frame 150 of 600 gives 0.25. The check above avoids
            // dividing by zero while no frames are known.
            m_seekBar.Set(m_videoPlayer.Frame / (float)m_videoPlayer.FrameCount);
        }
        if (m_state == State.Play)
        {
            MoveBanner();
            CountDown();
            EndPauseSign();
        }
    }

    protected override void Destroyed()
    {
        m_videoPlayer.Prepared -= OnVideoPrepareCompleted;
        m_videoPlayer.Started -= OnVideoStarted;
        m_videoPlayer.Ended -= OnVideoEnded;
        m_videoPlayer.Failed -= OnVideoErrorReceived;
        Scene.Destroy(m_info.m_image);
        MuteBGM(false); // however it ended
    }

    private void ChangeState(State state)
    {
        if (m_state == state)
        {
            return;
        }
        // Set before the switch, because ShowLast may run inside it and set Last, which must not
        // be overwritten by Play.
        m_state = state;
        switch (state)
        {
            case State.Play:
                MuteBGM(true);
                m_controlPanel.Alpha = 1;
                TapTouchMask(); // plays the film
                m_frameInCounter = BannerComesAfter;
                ShowSkip(canSkip: false, counts: false);
                if (m_videoPlayer.Url.Length == 0)
                {
                    ShowLast(); // there is no film to wait for
                }
                break;
            case State.Exit:
                MuteBGM(false);
                Close();
                break;
        }
    }

    private void ShowLast()
    {
        m_videoPlayer.Stop();
        m_maskAndCommunicate.Active = m_bannerWidget.Active = m_controlPanel.Node.Active = false;
        m_lastWidget.Active = true;
        m_lastBackground.Colour = m_info.m_backgroundColor;
        m_lastAdButton.Node.GetBelow<Label>()!.Colour = m_info.m_fontColor;
        ShowSkip(canSkip: false, counts: false);
        // Set directly, not through ChangeState. From here Frame no longer counts and OnVideoEnded
        // does nothing.
        m_state = State.Last;
    }

    private void MuteBGM(bool mute)
    {
        // Acts only on a change, so Destroyed can call it again after Exit without a second fade.
        if (_isMusicSilent != mute)
        {
            _isMusicSilent = mute;
            SoundManager.Instance.SetBgmVolume(mute ? 0 : 1, MusicFade);
            GameLoop.getPhoneInfo()?.ShowInfoUI(!mute);
        }
    }

    private void Close()
    {
        // Only this way out reports the closing; Destroy called by itself does not.
        m_callback.AdFullScreenContentClosed();
        Destroy();
    }
}
