/*
 * Turns a drag of the seek bar, by finger or by arrow keys, into a jump in the film. KeyInput and
 * CheckTouchSeekBar both end in OnSeekBarDragStarted and OnSeekBarDragFinished, and each steps
 * back while the other's flag is set. Finishing a drag sets the new frame and marks the jump as
 * pending; ProceedSeek clears the mark once the decoder has moved. Between drags and jumps
 * SyncSeekBar lets the bar follow the film.
 */
namespace yxMobile;

/// <summary>The way through the video, by a finger on the bar or by keys.</summary>
public sealed partial class FullscreenVideoPlayerController
{
    private const float m_seekBarStep = 0.01f;

    /// <summary>Seconds.</summary>
    private const float m_seekBarStepMinSec = 1, m_seekBarStepMaxSec = 5;

    /// <summary>Frames at both ends to which nobody can jump: some decoders have no picture there.</summary>
    private const int Ends = 4;

    private readonly MultiKeyInput m_keys = new();

    private bool m_seekBarDragging, m_keyDragSeekBar, m_touchDragSeekBar;

    // A jump that the decoder has not finished yet: from where, and to where
    private bool m_changingVideoFrame;
    private long m_beforeChangeVideoFrame, m_changeVideoFrame;

    /// <summary>
    /// Counted in frames, not seconds: MoveSeekBar adds it to a frame number.
    /// </summary>
    private float m_seekBarStepFrame;

    public void KeyInput()
    {
        if (m_touchDragSeekBar || m_jumpConfirm)
        {
            return;
        }
        bool pressed = m_keys.checkKey(DisplayKeyCode.KEY_LEFT) || m_keys.checkKey(DisplayKeyCode.KEY_RIGHT);
        float axis = m_keys.repeatCheckKey(DisplayKeyCode.KEY_LEFT) ? -1 : m_keys.repeatCheckKey(DisplayKeyCode.KEY_RIGHT) ? 1 : 0;
        if (axis == 0 && m_keys.repeatCheckKey(DisplayKeyCode.KEY_UP))
        {
            MoveVolumeBar(1);
        }
        else if (axis == 0 && m_keys.repeatCheckKey(DisplayKeyCode.KEY_DOWN))
        {
            MoveVolumeBar(-1);
        }
        // Called even with axis 0, because that is how the end of a key drag is noticed. Between
        // two repeats of a held key, pressed is still true and the drag stays open.
        MoveSeekBar(axis, pressed);
    }

    /// <param name="axis">1 louder, -1 quieter.</param>
    public void MoveVolumeBar(float axis) => m_volumeBar.Value += m_volumeBarStep * axis;

    /// <param name="axis">1 forward, -1 back.</param>
    /// <param name="pressed">The key is still held.</param>
    public void MoveSeekBar(float axis, bool pressed)
    {
        if (axis != 0 && m_video.FrameCount > 0)
        {
            m_keyDragSeekBar = true;
            OnSeekBarDragStarted();
            // The start may have been refused, by a pending jump or a hidden panel; the bar then
            // stays put.
            if (m_seekBarDragging)
            {
                // The step is made in frames and turned back into a share: at 0.5 of 3000 frames,
                // a step of 30 gives 1530 / 3000 = 0.51.
                m_seekBar.Value = (m_seekBar.Value * m_video.FrameCount + m_seekBarStepFrame * axis) / m_video.FrameCount;
            }
        }
        else if (!pressed && m_keyDragSeekBar)
        {
            m_keyDragSeekBar = false;
            OnSeekBarDragFinished();
        }
    }

    public void CheckTouchSeekBar()
    {
        if (m_keyDragSeekBar)
        {
            return;
        }
        if (m_seekBarDragging && !m_seekBar.IsPressed)
        {
            m_touchDragSeekBar = false;
            OnSeekBarDragFinished();
        }
        else if (!m_seekBarDragging && m_seekBar.IsPressed)
        {
            m_touchDragSeekBar = true;
            OnSeekBarDragStarted();
        }
    }

    /// <summary>
    /// A drag under way stays under way; a new one needs the panel to be showing and no jump
    /// pending.
    /// </summary>
    public void OnSeekBarDragStarted() => m_seekBarDragging |= !m_changingVideoFrame && m_showControlPanel;

    public void OnSeekBarDragFinished()
    {
        if (!m_seekBarDragging)
        {
            return;
        }
        m_seekBarDragging = false;
        m_showControlPanelTimer = 0;
        long target = (long)(m_seekBar.Value * m_video.FrameCount);
        if (target == m_video.Frame || m_video.FrameCount == 0)
        {
            return;
        }
        m_seekHandle.Enabled = false;
        m_changingVideoFrame = true;
        m_video.Pause();
        m_beforeChangeVideoFrame = m_video.Frame;
        // Of 3000 frames, the bar's far end asks for 3000 and gets 2996, its near end asks for 0
        // and gets 4.
        m_changeVideoFrame = Math.Max(Math.Min(target, m_video.FrameCount - Ends), Ends);
        m_video.Frame = m_changeVideoFrame;
        m_video.Loop = false;
        // The pause button shows while the film plays, so a playing film goes on after the jump
        // and a paused one stays paused.
        if (m_pauseButton.Node.Active)
        {
            m_video.Play();
        }
    }

    public void SyncSeekBar()
    {
        // Without these checks the film's position would pull the bar from under the finger, or
        // back to the old frame during a jump.
        if (!m_seekBarDragging && !m_changingVideoFrame && !m_seekBar.IsPressed && m_video.FrameCount > 0)
        {
            m_seekBar.Value = m_video.Frame / (float)m_video.FrameCount;
        }
    }

    private void ProceedSeek()
    {
        // Leaving the old frame is enough, as the decoder may land beside the target: on a jump
        // from 100 to 2000, frame 1998 ends the wait and frame 100 does not.
        if (m_changingVideoFrame && (m_video.Frame == m_changeVideoFrame || m_video.Frame != m_beforeChangeVideoFrame))
        {
            m_changingVideoFrame = false;
            m_video.Loop = true;
            m_seekHandle.Enabled = true;
        }
    }
}
