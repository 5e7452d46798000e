namespace yxMobile;

/// <summary>Moves the mouth while a character speaks. Its texture holds the two shapes side by side. Times are seconds.</summary>
public sealed class CharacterAnimationMouth : Behaviour
{
    public const string TEXTURE_NAME = "_MainTex";

    public Material? m_material;
    public SpeakStatus m_speakStatus;
    public bool m_speakFlag;

    /// <summary>Since the mouth last moved.</summary>
    public float m_speakTimer;
    public float m_speakWait;

    /// <summary>Since the speech began.</summary>
    public float m_timer;
    public float m_durationTime;

    public enum SpeakStatus
    {
        Open,
        Close,
    }

    /// <param name="speed">The time between two movements.</param>
    public void startSpeak(float durationTime, float speed)
    {
        reset();
        m_speakFlag = true;
        m_speakWait = speed;
        m_durationTime = durationTime;
    }

    public void stopSpeak()
    {
        reset();
        Show();
    }

    public void reset()
    {
        m_speakStatus = SpeakStatus.Open;
        m_speakFlag = false;
        m_speakTimer = m_speakWait = m_timer = m_durationTime = 0;
    }

    public void updateSpeak()
    {
        if (!m_speakFlag || m_material is null)
        {
            return;
        }
        m_timer += FrameTime.Delta;
        m_speakTimer += FrameTime.Delta;
        if (m_timer > m_durationTime)
        {
            stopSpeak();
        }
        else if (m_speakTimer >= m_speakWait)
        {
            m_speakTimer = 0;
            m_speakStatus = m_speakStatus == SpeakStatus.Open ? SpeakStatus.Close : SpeakStatus.Open;
            Show();
        }
    }

    protected override void LateFrame() => updateSpeak();

    private void Show() => m_material?.SetOffset(TEXTURE_NAME, new(m_speakStatus == SpeakStatus.Close ? 0.5f : 0, 0));
}
