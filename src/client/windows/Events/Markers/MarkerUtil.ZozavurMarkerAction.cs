/*
 * Creates mask and sparkle once, on the first page that names the guide while her view is enabled,
 * and keeps them until a page does not.
 */
namespace yxMobile;

public sealed partial class MarkerUtil
{
    /// <summary>Dims the screen and lets the guide sparkle while a page is hers.</summary>
    public sealed class ZozavurMarkerAction() : MarkerAction("Zozavur")
    {
        private bool m_started, m_useSreenMask;
        private Node? m_objZozavurEffect;

        public override void onDraw(DrawParam param, string? page)
        {
            if (!Game.isEnableZozavurView() || !ZozavurUtil.findZozavurKeyword(page))
            {
                onReset();
            }
            else if (!m_started)
            {
                m_started = true;
                m_useSreenMask = ZozavurUtil.createZozavurScreenMask();
                m_objZozavurEffect = ZozavurUtil.createZozavurEffect();
            }
        }

        public override void onReset()
        {
            // Also runs on each draw of other pages, so it must bear repetition; the flag keeps it
            // from hiding a mask that this action did not show.
            ZozavurUtil.releaseZozavurScreenMask(m_useSreenMask);
            m_objZozavurEffect = ZozavurUtil.releaseZozavurEffect(m_objZozavurEffect);
            m_started = m_useSreenMask = false;
        }
    }
}
