/*
 * Carries a film from Init to Destroyed. Init must come before Started, which reads the video's
 * address and the ad's to decide between playing, closing soon and making room for the ad.
 * PlayVideo prepares the video; OnPrepared starts it and, a second later, lets the touch area
 * answer. From then on Frame drives the picture, the seek bar, the keys and the timer that hides
 * the panel. The panel's buttons act through Press, which works only while the panel is fully
 * shown. Close destroys the node, and Destroyed then tells onClosed.
 */
namespace yxMobile;

/// <summary>
/// Plays a video from an address over the whole screen. A tap brings a panel to play, seek and set the volume, which goes by itself; arrow keys
/// do the same. A video that cannot be played closes after a moment.
/// </summary>
public sealed partial class FullscreenVideoPlayerController : BaseFrameBehaviour
{
    // Seconds
    private const float Fade = 0.2f, m_fadeoutControlPanelTime = 3, TouchableAfter = 1, ClosesAfterError = 1;

    private const float m_volumeBarStep = 0.05f, Silent = 0.01f;

    /// <summary>
    /// m_showControlPanel changes only when a fade ends. The first two flags thus read false, true
    /// while the panel comes, true, false while it stands, and true, true while it goes.
    /// </summary>
    private bool m_showControlPanel, m_controlPanelFading, m_jumpConfirm;
    private float m_showControlPanelTimer;
    private float m_volumeBeforeMute, m_initVolume;
    private string m_adUrl = "", m_adTypeStr = "";
    private GameDataSet.AdUrlType m_adUrlType;

    /// <summary>Called once, when the player is gone.</summary>
    public Action? onClosed { get; set; }

    /// <summary>The buttons count.</summary>
    private bool IsPanelReady => m_showControlPanel && !m_controlPanelFading;

    /// <returns>Null where no interface is.</returns>
    public static FullscreenVideoPlayerController? Create() =>
        ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(false), ZQResources.Load<Template>(Path, true), once: true, relayDepth: false)?.Get<FullscreenVideoPlayerController>();

    public override bool CheckFocus() => !m_jumpConfirm;

    /// <param name="volume">0 to 1.</param>
    /// <param name="adUrl">Where the ad's button leads; empty for no ad.</param>
    /// <param name="adTypeStr">What the ad is. With it the player is asked before the page opens.</param>
    /// <param name="adBtnText">Empty for the usual text.</param>
    public void Init(string url, float volume, bool mute, string adUrl, GameDataSet.AdUrlType adUrlType, string adTypeStr, string adBtnText)
    {
        (m_video.Loop, m_video.WebOnly, m_video.Volume, m_video.Url) = (true, true, volume, url);
        m_initVolume = m_volumeBeforeMute = volume;
        m_volumeBar.Value = volume;
        // Needs m_video.Volume set above, because muting saves it for Unmute. With volume 0.6 and
        // mute true the bar drops to 0, and 0.6 is what Unmute brings back.
        SetAudioMute(volume == 0 || mute);
        (m_adUrl, m_adUrlType, m_adTypeStr) = (adUrl, adUrlType, adTypeStr);
        string text = adBtnText.Length > 0 ? adBtnText : Texts.AD_SHOW_MORE;
        m_adButton.SetText(adTypeStr.Length > 0 ? $"{text} {adTypeStr}" : text);
        m_controlPanel.Alpha = 0;
        m_controlPanel.Node.Active = false;
        m_seekBar.Value = 0;
    }

    public void PlayVideo()
    {
        if (m_video.Url.Length == 0)
        {
            return;
        }
        if (m_video.IsPrepared)
        {
            m_video.Play();
            return;
        }
        // Taken off before being added, so that a second call during preparation does not leave a
        // handler subscribed twice.
        m_video.Prepared -= OnPrepared;
        m_video.Prepared += OnPrepared;
        m_video.Failed -= OnFailed;
        m_video.Failed += OnFailed;
        m_video.Prepare();
    }

    public void Close() => Scene.Destroy(Node);

    public void SetAudioMute(bool isMute)
    {
        if (m_video.Mute != isMute)
        {
            m_video.Mute = isMute; // first: the bar asks for the same
            if (isMute)
            {
                // Muting leaves m_video.Volume alone, so it still holds the last audible value,
                // also when the bar was dragged down to 0.
                m_volumeBeforeMute = m_video.Volume;
                m_volumeBar.Value = 0;
            }
        }
        (m_muteButton.Node.Active, m_unmuteButton.Node.Active) = (!isMute, isMute);
    }

    /// <summary>A tap beside all buttons.</summary>
    public void OnTouchArea()
    {
        if (!m_showControlPanel && !m_controlPanelFading && !m_jumpConfirm)
        {
            FadePanel(shown: true);
        }
    }

    public void ColliderEnable() => m_touchArea.Enabled = true;

    public void OpenAdConfirm()
    {
        if (m_adTypeStr.Length == 0)
        {
            OpenUrl();
        }
        else if (!m_jumpConfirm)
        {
            // Until the window's callback clears it, this flag prevents a second window and the
            // opening of the panel, and stops the back key from closing a prepared film.
            m_jumpConfirm = true;
            Log(UserActionLog.ActionType.FULLSCREEN_AD_JUMP_CONFIRM, 0, "url=" + m_adUrl);
            JumpBrowserConfirmWindow.Create(m_adUrl, m_adUrlType == GameDataSet.AdUrlType.OneTimeToken, showUrl: false,
                (int)UserActionLog.ActionType.FULLSCREEN_AD_JUMP, ZQUITools.GetDepth(m_adPanel.Node), () => m_jumpConfirm = false);
        }
    }

    /// <summary>Without a question.</summary>
    public void OpenUrl()
    {
        Log(UserActionLog.ActionType.FULLSCREEN_AD_JUMP, 1, $"url={m_adUrl} direct");
        if (m_adUrlType == GameDataSet.AdUrlType.OneTimeToken)
        {
            Game.OttOpenWeb(m_adUrl, onFinish: null, GameDataSet.POrvSitePageConfig.Default, GameDataSet.ResumePhase.NONE);
        }
        else
        {
            OpenWebUtil.OpenNewTab(m_adUrl);
        }
    }

    protected override void Started()
    {
        m_touchArea.Enabled = false;
        m_playButton.OnClick.Set(() => Press(Play));
        m_pauseButton.OnClick.Set(() => Press(Pause));
        m_muteButton.OnClick.Set(() => Press(() => SetAudioMute(true)));
        m_unmuteButton.OnClick.Set(() => Press(Unmute));
        m_exitButton.OnClick.Set(() => Press(Close));
        m_hidePanelButton.OnClick = () => Press(() => FadePanel(shown: false));
        // The empty action is enough: Press restarts the hide timer, so a press here keeps the
        // panel open.
        m_showPanelButton.OnClick = () => Press(static () => { });
        m_volumeBar.OnChange.Add(ChangeVolume);
        m_adPanel.Node.Active = m_adUrl.Length > 0;
        m_adPanel.Alpha = 0;
        // Not through Press, because the ad must also answer while the control panel is hidden.
        m_adButton.OnClick.Set(OpenAdConfirm);
        // The pause button shows at once, since OnPrepared starts the film without a press.
        ShowPlaying(true);
        if (m_video.Url.Length == 0)
        {
            Run(After(ClosesAfterError, Close)); // there will be no picture, and no button to leave by
        }
        PlayVideo();
    }

    protected override void Frame()
    {
        m_picture.ShowFilm(m_video);
        m_waiting.Active = !m_video.IsPrepared;
        if (m_waiting.Active && m_keys.oneCheckBack())
        {
            Close(); // a film may take its time, or never come
            return;
        }
        ProceedSeek();
        if (m_showControlPanel || m_controlPanelFading)
        {
            SyncSeekBar();
        }
        // With the panel hidden, select and back only bring it up. Leaving by the back key thus
        // takes two presses, the second after the fade has ended.
        if (!IsPanelReady)
        {
            if (m_touchArea.Enabled && (m_keys.oneCheckKey(DisplayKeyCode.KEY_SELECT) || m_keys.oneCheckBack()))
            {
                OnTouchArea();
            }
            return;
        }
        if (!m_jumpConfirm && m_keys.oneCheckBack())
        {
            Close();
            return;
        }
        KeyInput();
        CheckTouchSeekBar();
        // Frames during the fade do not get here, so an untouched panel starts to go about 3.2
        // seconds after the tap: 0.2 for the fade, then 3. Dragging the seek bar holds the timer.
        m_showControlPanelTimer += m_seekBarDragging ? 0 : FrameTime.Delta;
        if (m_showControlPanelTimer >= m_fadeoutControlPanelTime)
        {
            FadePanel(shown: false);
        }
    }

    protected override void Destroyed()
    {
        m_video.Prepared -= OnPrepared;
        m_video.Failed -= OnFailed;
        if (onClosed is { } told)
        {
            // Emptied before the call, so the callback cannot be told twice.
            onClosed = null;
            Guard.Run(told, nameof(onClosed), static told => told());
        }
    }

    private static void Log(UserActionLog.ActionType type, int param, string memo) =>
        Game.m_userActionLog.addUserActionLog(type, param, 0, 0, memo);

    private void OnPrepared(VideoPlayer video)
    {
        m_video.Prepared -= OnPrepared;
        m_video.Play();
        // The step is a share of the film, cut to a longest time and then raised to a shortest
        // one, both turned into frames by the frame rate. The shortest is applied last and wins,
        // so in a very short film a step can be larger than its share.
        m_seekBarStepFrame = Math.Max(Math.Min(m_seekBarStep * video.FrameCount, m_seekBarStepMaxSec * video.FrameRate), m_seekBarStepMinSec * video.FrameRate);
        m_volumeBeforeMute = m_initVolume;
        if (m_adUrl.Length > 0)
        {
            FadeTween.Begin(m_adPanel.Node, Fade, 1);
        }
        Run(After(TouchableAfter, ColliderEnable));
    }

    private void OnFailed(VideoPlayer video, string reason)
    {
        // OnPrepared leaves this handler in place, so a Failed raised during playback closes the
        // player too. Taking it off here keeps a second report from scheduling another close.
        m_video.Failed -= OnFailed;
        Run(After(ClosesAfterError, Close));
    }

    private static System.Collections.IEnumerator After(float seconds, Action act)
    {
        yield return Wait.RealSeconds(seconds);
        act();
    }

    private void FadePanel(bool shown)
    {
        m_controlPanelFading = true;
        m_showControlPanelTimer = 0;
        m_controlPanel.Node.Active = true;
        FadeTween.Begin(m_controlPanel.Node, Fade, shown ? 1 : 0).OnFinished.Set(() =>
        {
            (m_showControlPanel, m_controlPanelFading) = (shown, false);
            m_controlPanel.Node.Active = shown; // nobody shall touch what cannot be seen
        });
    }

    private void Press(Action act)
    {
        if (IsPanelReady)
        {
            m_showControlPanelTimer = 0;
            act();
        }
    }

    private void Play()
    {
        m_video.Loop = true;
        PlayVideo();
        ShowPlaying(true);
    }

    private void Pause()
    {
        m_video.Pause();
        ShowPlaying(false);
    }

    private void ShowPlaying(bool plays) => (m_playButton.Node.Active, m_pauseButton.Node.Active) = (!plays, plays);

    private void Unmute()
    {
        float volume = m_volumeBeforeMute; // the bar may change it
        SetAudioMute(false);
        m_volumeBar.Value = m_video.Volume = volume;
    }

    private void ChangeVolume()
    {
        m_showControlPanelTimer = 0;
        // Dragged up from mute to 0.3, the bar unmutes first and then sets 0.3. Dragged from there
        // to 0.005 it mutes, SetAudioMute moves it to 0, and the video keeps its former volume.
        SetAudioMute(m_volumeBar.Value < Silent);
        if (m_volumeBar.Value >= Silent)
        {
            m_video.Volume = m_volumeBar.Value;
        }
    }
}
