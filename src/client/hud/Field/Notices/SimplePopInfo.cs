namespace gameMainParts;

/// <summary>Shows short lines over the field, one after the other. An interrupting line takes their place, and they wait for it.</summary>
public sealed class SimplePopInfo : IModeGameMainObserver
{
    /// <summary>Seconds.</summary>
    private const float DEFAULT_DISP_TIME = 3, DEFAULT_FADEIN_TIME = 0.5f, DEFAULT_FADEOUT_TIME = 0.5f;

    /// <summary>The head is the line that is shown.</summary>
    private readonly Queue<InfoData> m_infoList = [];
    private DispData? m_dispData, m_interDispData;

    /// <summary>What the player tapped is too far away for the skill.</summary>
    public static void TellOutOfRange() => TellRefusal(Texts.MES_INDEX_SP_03808);

    /// <summary>Says why a skill or a step does not happen.</summary>
    /// <param name="dispTime">Seconds until it begins to fade out.</param>
    public static void TellRefusal(string reason, float dispTime = 0.5f) => FieldNotices.interInfo(
        reason, Graphics.getColorOfColor(Tones.OnInk.Title),
        dispTime, fadeInTime: 0, fadeOutTime: 0.5f);

    /// <param name="color">0xRRGGBB.</param>
    public void addInfo(string text, int color) => m_infoList.Enqueue(new(text, color));

    /// <param name="dispTime">Seconds until it begins to fade out.</param>
    public void interInfo(string text, int color, float dispTime, float fadeInTime, float fadeOutTime) =>
        m_interDispData = new(text, color, dispTime, fadeInTime, fadeOutTime);

    public void clearList()
    {
        m_dispData = m_interDispData = null;
        m_infoList.Clear();
    }

    public void cleanup() => clearList();

    public void exit() => clearList();

    public void proceed(float flameTime)
    {
        if (m_dispData is null && m_infoList.TryPeek(out InfoData head))
        {
            m_dispData = new(head.m_text, head.m_color, DEFAULT_DISP_TIME, DEFAULT_FADEIN_TIME, DEFAULT_FADEOUT_TIME);
        }
        if (m_interDispData is not null)
        {
            m_interDispData = m_interDispData.Advance(flameTime) ? m_interDispData : null;
        }
        else if (m_dispData?.Advance(flameTime) == false)
        {
            m_infoList.Dequeue();
            m_dispData = null;
        }
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
        if ((dcFlags & IModeGameMainObserverDCF.DCF_UI_HIDE) == 0 && (m_interDispData ?? m_dispData) is { } line)
        {
            Colour colour = Graphics.getFloatColorOfColor(line.m_color);
            MainScreen.Instance?.ShowSimpleInfoMessage(line.m_text, colour.R, colour.G, colour.B, line.m_alpha);
        }
        else
        {
            MainScreen.Instance?.HideSimpleInfoMessage();
        }
    }

    private readonly record struct InfoData(string m_text, int m_color);

    private sealed record DispData(string m_text, int m_color, float m_dispTime, float m_fadeInTime, float m_fadeOutTime)
    {
        /// <summary>Alpha for each second, whatever the fade times are.</summary>
        private const float FadeRate = 2;

        private float m_elapsedTime;

        public float m_alpha { get; private set; }

        /// <returns>False when the line is over.</returns>
        public bool Advance(float seconds)
        {
            m_elapsedTime += seconds;
            float left = m_dispTime + m_fadeOutTime - m_elapsedTime;
            float alpha = m_elapsedTime < m_fadeInTime ? FadeRate * m_elapsedTime : m_elapsedTime < m_dispTime ? 1 : FadeRate * left;
            m_alpha = Math.Clamp(alpha, 0, 1);
            return left > 0;
        }
    }
}
