namespace yxMobile;

/// <summary>The sticks: -1 to 1, y up.</summary>
public sealed partial class InputPoller
{
    private static readonly AnalogInfo m_analogInfo = new();
    private static int m_analogCount;

    public static float getAnalogLX() => m_analogInfo.m_analogLX;

    public static float getAnalogLY() => m_analogInfo.m_analogLY;

    public static float getAnalogRX() => m_analogInfo.m_analogRX;

    public static float getAnalogRY() => m_analogInfo.m_analogRY;

    public sealed class AnalogInfo
    {
        public float m_analogLX, m_analogLY, m_analogRX, m_analogRY;

        public void Reset() => m_analogLX = m_analogLY = m_analogRX = m_analogRY = 0;
    }
}
