/*
 * Keeps the stick positions of the last poll and can turn a held stick into timed steps.
 * UpdateGamePadState zeroes m_analogInfo on each poll and fills it only when a pad is there, so
 * the four getters give 0 without one. AnalogIntervalInfo works apart from that state: its owner
 * passes a reading to Update once a frame and then reads info, which is zero on frames that let
 * nothing through.
 */
namespace yxMobile;

/// <summary>The sticks: -1 to 1, y up.</summary>
public sealed partial class InputPoller
{
    private static readonly AnalogInfo m_analogInfo = new();
    /// <summary>
    /// 1 when the last poll read a pad, else 0.
    /// </summary>
    private static int m_analogCount;

    public static float getAnalogLX() => m_analogInfo.m_analogLX;

    public static float getAnalogLY() => m_analogInfo.m_analogLY;

    public static float getAnalogRX() => m_analogInfo.m_analogRX;

    public static float getAnalogRY() => m_analogInfo.m_analogRY;

    public sealed class AnalogInfo
    {
        public float m_analogLX, m_analogLY, m_analogRX, m_analogRY;

        public void Reset() => m_analogLX = m_analogLY = m_analogRX = m_analogRY = 0;

        [Spare]
        public void CopyFrom(AnalogInfo src) =>
            (m_analogLX, m_analogLY, m_analogRX, m_analogRY) = (src.m_analogLX, src.m_analogLY, src.m_analogRX, src.m_analogRY);
    }

    public enum AnalogIntervalSeq
    {
        None = 0, First = 1, Repeat = 2
    }

    /// <summary>Lets a held stick through at once, after a pause, and then in short steps. Times are seconds.</summary>
    [Spare]
    public sealed class AnalogIntervalInfo(float thresholdX, float thresholdY, float firstIntervalTime, float repeatIntervalTime)
    {
        private readonly AnalogInfo m_info = new();
        public float m_intervalTime;
        public AnalogIntervalSeq m_intervalSeq = AnalogIntervalSeq.First;
        public float m_thresholdX = thresholdX, m_thresholdY = thresholdY;
        public float m_firstIntervalTime = firstIntervalTime, m_repeatIntervalTime = repeatIntervalTime;

        public AnalogIntervalInfo() : this(0.1f, 0.1f, 0.5f, 0.1f)
        {
        }

        public AnalogInfo info => m_info;

        public void SetThreshold(float x, float y) => (m_thresholdX, m_thresholdY) = (x, y);

        public void Reset()
        {
            m_info.Reset();
            m_intervalSeq = AnalogIntervalSeq.None;
        }

        /// <summary>Every frame.</summary>
        public void Update(AnalogInfo now)
        {
            m_info.Reset();
            // Both sticks count, and one axis at its threshold is enough to go on: with 0.1, a
            // push of exactly 0.1 is not rest.
            if (Math.Max(Math.Abs(now.m_analogLX), Math.Abs(now.m_analogRX)) < m_thresholdX
                && Math.Max(Math.Abs(now.m_analogLY), Math.Abs(now.m_analogRY)) < m_thresholdY)
            {
                m_intervalSeq = AnalogIntervalSeq.None;
                return;
            }
            if (m_intervalSeq == AnalogIntervalSeq.None)
            {
                (m_intervalTime, m_intervalSeq) = (m_firstIntervalTime, AnalogIntervalSeq.First);
                m_info.CopyFrom(now);
                return;
            }
            // With the defaults, a stick pushed from rest passes at once, again after about 0.5 s,
            // then every 0.1 s. If 0.02 s are left and the frame takes 0.05 s, the timer falls to
            // -0.03 and the next step waits 0.07 s; a delay beyond one step starts a full 0.1 s
            // instead of sending a burst.
            m_intervalTime -= FrameTime.Delta;
            if (m_intervalTime > 0)
            {
                return;
            }
            m_intervalSeq = AnalogIntervalSeq.Repeat;
            // a late frame makes the next step shorter
            m_intervalTime = m_intervalTime >= -m_repeatIntervalTime ? m_intervalTime + m_repeatIntervalTime : m_repeatIntervalTime;
            m_info.CopyFrom(now);
        }
    }
}
