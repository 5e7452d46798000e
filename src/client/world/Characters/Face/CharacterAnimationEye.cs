namespace yxMobile;

/// <summary>Lets the eyes blink now and then. Their texture holds the open eye and the closed one, one above the other.</summary>
public sealed class CharacterAnimationEye : Behaviour
{
    public const string TEXTURE_NAME = "_MainTex";

    /// <summary>Seconds.</summary>
    public const float OPEN_INTERVAL = 3.5f;
    public const float CLOSE_INTERVAL = 0.1f;

    /// <summary>The chance that a blink is left out.</summary>
    public const float OPEN_THRESHOLD = 0.3f;

    public Material? m_materialLeft;
    public Material? m_materialRight;
    public BlinkStatus m_blinkStatus;
    public float m_blinkWait = OPEN_INTERVAL;
    public bool m_blinkFlag = true;
    public float m_timer;

    public enum BlinkStatus
    {
        Open,
        Close,
    }

    public void startBlink()
    {
        reset();
        m_blinkFlag = true;
    }

    public void reset()
    {
        m_blinkFlag = false;
        m_timer = 0;
        setBlinkStatus(BlinkStatus.Open);
    }

    /// <summary>The texture follows at the next switch.</summary>
    public void setBlinkStatus(BlinkStatus status) =>
        (m_blinkStatus, m_blinkWait) = status == BlinkStatus.Close ? (status, CLOSE_INTERVAL) : (BlinkStatus.Open, OPEN_INTERVAL);

    public void stopBlink()
    {
        reset();
        Show();
    }

    public void PauseAnimation(bool isPause)
    {
        if (isPause && m_blinkFlag)
        {
            stopBlink();
        }
        else if (!isPause && !m_blinkFlag)
        {
            startBlink();
        }
    }

    public void updateAnim()
    {
        if (!m_blinkFlag || m_materialLeft is null || m_materialRight is null || (m_timer += FrameTime.Delta) < m_blinkWait)
        {
            return;
        }
        m_timer = 0;
        bool closes = m_blinkStatus == BlinkStatus.Open && System.Random.Shared.NextSingle() > OPEN_THRESHOLD;
        setBlinkStatus(closes ? BlinkStatus.Close : BlinkStatus.Open);
        Show();
    }

    /// <summary>The materials make room for the offset now, and not at the first blink.</summary>
    protected override void Started() => Show();

    protected override void LateFrame() => updateAnim();

    private void Show()
    {
        Vector2 offset = new(0, m_blinkStatus == BlinkStatus.Close ? 0.5f : 0);
        m_materialLeft?.SetOffset(TEXTURE_NAME, offset);
        m_materialRight?.SetOffset(TEXTURE_NAME, offset);
    }
}
