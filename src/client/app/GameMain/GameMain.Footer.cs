/*
 * Makes the footer ready once and passes visibility and data on to it, while runMode and draw in
 * the frame code move and paint it.
 */
namespace yxMobile;

/// <summary>The bar of icons below the game.</summary>
public sealed partial class GameMain
{
    private readonly AppFooter m_appFooter = new();

    public static void forceGuiManagerUIInit() => getInstance().initAppFooter();

    /// <summary>Once; it stays hidden.</summary>
    public void initAppFooter()
    {
        // The guard keeps a second call from hiding a bar that setAppFooter has shown.
        if (!m_appFooter.m_initialized)
        {
            m_appFooter.initialize();
            m_appFooter.setView(false);
        }
    }

    public void setAppFooter(bool show) => m_appFooter.setView(show);

    public void setAppFooterData(string jsonData) => m_appFooter.recvMessage(jsonData);
}
