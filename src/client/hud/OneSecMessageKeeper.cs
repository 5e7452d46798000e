namespace yxMobile;

/// <summary>Keeps the last few short notices, such as the warning that the connection is unsteady, and shows each when it comes.</summary>
public sealed class OneSecMessageKeeper : IModeGameMainObserver
{
    /// <summary>Milliseconds. The same notice is not shown again within this time.</summary>
    private const int KEEPTIME = 5000;
    private const int Most = 8, FewerOnTinyScreen = 5, TinyScreen = 240;

    private readonly List<OneMessage> m_message = [];

    public void add(string t, int r, int g, int b)
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (!m_message.Exists(kept => kept.t == t && now - kept.addTime < KEEPTIME))
        {
            MainScreen.Instance?.ShowOneLineNotice("glyph_alert", t);
        }
        m_message.Add(new(t, r, g, b, now));
        int limit = Most
            + (!Options.isOneLineLog() ? 1 : 0)
            - (Utilzq3d.DISPLAY_H <= TinyScreen ? FewerOnTinyScreen : 0);
        m_message.RemoveRange(0, Math.Max(m_message.Count - limit, 0));
    }

    public void cleanup() => m_message.Clear();

    public void proceed(float flameTime)
    {
    }

    public void exit()
    {
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
    }

    /// <param name="addTime">Milliseconds of the clock.</param>
    public sealed record OneMessage(string t, int r, int g, int b, long addTime);
}
