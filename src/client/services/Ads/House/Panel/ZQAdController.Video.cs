/*
 * Takes the ad's film through a cycle of touch signs and works out when it may be skipped. Each
 * TapTouchMask moves m_touchMaskIndex on one step, and SetTouchMask turns on the sign with that
 * index. The first step prepares the film; OnVideoPrepareCompleted then plays it, sets the wait
 * before skipping and lets touches in a little later. While the ad is in its Play state, Frame
 * calls CountDown and EndPauseSign, and the film's end leads to ShowLast.
 */
using System.Collections;
using System.Globalization;

namespace MirelAds;

/// <summary>The film: its sound, its pause, and the time until it can be skipped.</summary>
public sealed partial class ZQAdController
{
    private TouchMaskId m_touchMaskIndex;

    /// <summary>Seconds that the pause sign stays.</summary>
    private float m_pauseMaskCounter;

    /// <summary>Seconds until the player may skip the film.</summary>
    private float m_skipButtonCount;

    private float m_initVolume, m_volumeBeforeMute;

    /// <summary>What lies over the film. A touch leads to the next one.</summary>
    private enum TouchMaskId
    {
        /// <summary>It is being opened.</summary>
        Communicate,
        Clear,

        /// <summary>It runs, and another touch pauses it.</summary>
        Pause,

        /// <summary>It is paused.</summary>
        Play,
        Max
    }

    /// <summary>
    /// Length of the film: 750 frames at 25 a second give 30. A rate of 0 gives 0 instead of a
    /// division by zero.
    /// </summary>
    private float Seconds => m_videoPlayer.FrameRate > 0 ? m_videoPlayer.FrameCount / m_videoPlayer.FrameRate : 0;

    /// <summary>
    /// Follows the film's position, not real time, so the countdown stands still while the film is
    /// paused.
    /// </summary>
    private float Clock => m_videoPlayer.FrameRate > 0 ? m_videoPlayer.Frame / m_videoPlayer.FrameRate : 0;

    public void TapTouchMask()
    {
        // Communicate and Play lead to Clear, which starts or resumes the film. Clear leads to
        // Pause, which only shows the sign for PAUSE_MASK_TIME while the film runs on; another
        // touch within that time leads to Play, and only then does the film stop.
        m_touchMaskIndex = m_touchMaskIndex switch
        {
            TouchMaskId.Clear => TouchMaskId.Pause,
            TouchMaskId.Pause => TouchMaskId.Play,
            _ => TouchMaskId.Clear,
        };
        switch (m_touchMaskIndex)
        {
            case TouchMaskId.Clear:
                PlayVideo();
                break;
            case TouchMaskId.Pause:
                m_pauseMaskCounter = PAUSE_MASK_TIME;
                break;
            case TouchMaskId.Play:
                m_videoPlayer.Pause();
                break;
        }
        SetTouchMask();
    }

    /// <summary>Whatever was asked, the film stays as it is.</summary>
    public void TapTouchMaskCancel()
    {
        // Needs no PlayVideo when EndPauseSign calls it, because the film is still running under
        // the pause sign.
        m_touchMaskIndex = TouchMaskId.Clear;
        SetTouchMask();
    }

    /// <summary>The player touches the film.</summary>
    public void TapTouchMaskFromTouch()
    {
        if (m_info.m_srcData.m_buttonType == MirelAdSrcData.ButtonType.AllTouch)
        {
            OnClickBanner();
        }
        else
        {
            TapTouchMask();
        }
    }

    /// <summary>The player touches the end screen.</summary>
    public void TapLastTouchMask()
    {
        if (m_info.m_srcData.m_buttonType == MirelAdSrcData.ButtonType.AllTouch)
        {
            OnClickBanner();
        }
    }

    private void SetTouchMask()
    {
        for (int i = 0; i < m_touchMask.Length; i++)
        {
            m_touchMask[i].Active = i == (int)m_touchMaskIndex;
        }
    }

    private void PlayVideo()
    {
        if (m_videoPlayer.Url.Length == 0)
        {
            return;
        }
        if (m_videoPlayer.IsPrepared)
        {
            m_videoPlayer.Play();
            return;
        }
        // Removing before adding keeps each handler attached once, even if PlayVideo is called
        // again before the film is prepared.
        m_videoPlayer.Prepared -= OnVideoPrepareCompleted;
        m_videoPlayer.Prepared += OnVideoPrepareCompleted;
        m_videoPlayer.Failed -= OnVideoErrorReceived;
        m_videoPlayer.Failed += OnVideoErrorReceived;
        m_videoPlayer.Prepare();
    }

    private void OnVideoPrepareCompleted(VideoPlayer video)
    {
        video.Prepared -= OnVideoPrepareCompleted;
        video.Play();
        m_volumeBeforeMute = m_initVolume;
        // Full takes the whole length, so this has to wait for the prepared film. Types other than
        // Specified and Full can be skipped at once.
        m_skipButtonCount = m_info.m_skipType switch
        {
            MirelAdVideoSkipTypes.Specified => m_info.m_srcData.m_closeSec,
            MirelAdVideoSkipTypes.Full => Seconds,
            _ => 0,
        };
        ShowSkip(canSkip: m_skipButtonCount <= 0, counts: m_skipButtonCount > 0);
        Run(TakeTouches());
    }

    private IEnumerator TakeTouches()
    {
        yield return Wait.RealSeconds(TouchableAfter);
        m_touchArea.Enabled = true;
    }

    private void OnVideoStarted(VideoPlayer video)
    {
        // Taken off at the first start, so that a later start does not record a second impression.
        video.Started -= OnVideoStarted;
        m_callback.AdImpressionRecorded();
    }

    private void OnVideoEnded(VideoPlayer video)
    {
        if (m_state == State.Play && video.IsPrepared) // not after a failure
        {
            ShowLast();
        }
    }

    private void OnVideoErrorReceived(VideoPlayer video, string message)
    {
        video.Failed -= OnVideoErrorReceived;
        m_callback.AdFullScreenContentFailed(new("VideoPlayer error: " + message));
    }

    private void CountDown()
    {
        if (m_info.m_skipType == MirelAdVideoSkipTypes.Full)
        {
            m_skipButtonCount = Seconds - Clock;
            ShowLeft(m_skipButtonCount);
        }
        else if (m_skipButtonCount > 0)
        {
            // Here m_skipButtonCount only tells that the wait is still on; the rest comes from the
            // clock. With m_closeSec at 5 and the clock at 1.2, 3.8 seconds are left and the label
            // says 4. At 5 the count becomes 0, the skip button replaces the label, and this
            // branch is not entered again.
            float left = m_info.m_srcData.m_closeSec - Clock;
            if (left <= 0)
            {
                m_skipButtonCount = 0;
                ShowSkip(canSkip: true, counts: false);
            }
            else
            {
                ShowLeft(left);
            }
        }
    }

    private void ShowLeft(float seconds)
    {
        int left = (int)MathF.Ceiling(seconds);
        if (left != _shownLeft)
        {
            _shownLeft = left;
            m_countDownLabel.Text = left.ToString(CultureInfo.InvariantCulture);
        }
    }

    private void EndPauseSign()
    {
        if (m_touchMaskIndex == TouchMaskId.Pause && m_pauseMaskCounter > 0)
        {
            m_pauseMaskCounter -= FrameTime.Delta;
            if (m_pauseMaskCounter <= 0)
            {
                TapTouchMaskCancel();
            }
        }
    }

    private void SetAudioMute(bool isMute)
    {
        if (m_videoPlayer.Mute != isMute)
        {
            // Kept only when sound turns to mute, so that a repeated call cannot overwrite the
            // volume that Unmute puts back.
            m_volumeBeforeMute = isMute ? m_videoPlayer.Volume : m_volumeBeforeMute;
            m_videoPlayer.Mute = isMute;
        }
        m_muteButton.SetShown(!isMute);
        m_unMuteButton.SetShown(isMute);
    }

    private void Unmute()
    {
        SetAudioMute(false);
        m_videoPlayer.Volume = m_volumeBeforeMute;
    }
}
