namespace yxMobile;

/// <summary>May stand before everything else: one picture for a few seconds.</summary>
public sealed class SplashScreen : Behaviour
{
    private const int NextScene = 1;

    public required Widget m_image;

    /// <summary>What it shows in Japanese, and in English.</summary>
    public required Node[] m_tex;

    public ImageLocale m_imgLocale;

    /// <summary>Seconds.</summary>
    public float m_showTime = 5;

    public int m_task = 2;

    public enum ImageLocale
    {
        Japan = 0, English = 1
    }

    protected override void Started()
    {
        m_image.Node.Active = true;
        m_image.Alpha = 1;
        m_tex[0].Active = m_imgLocale == ImageLocale.Japan;
        m_tex[1].Active = m_imgLocale != ImageLocale.Japan;
    }

    protected override void Frame()
    {
        if (m_task < 2)
        {
            m_task++;
            return;
        }
        m_showTime -= FrameTime.Delta;
        if (m_showTime <= 0)
        {
            Scene.Load(NextScene);
        }
    }
}
