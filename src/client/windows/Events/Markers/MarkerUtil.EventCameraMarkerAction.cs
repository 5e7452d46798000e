/*
 * Turns the shake markers of the shown page into offsets on the event camera, worked out anew on
 * each draw from the clock and the interface settings. A plain shake keeps its full strength,
 * while a fading one weakens with time. A page with neither marker leads to onReset, which clears
 * the offsets only if this action has set them.
 */
namespace yxMobile;

public sealed partial class MarkerUtil
{
    /// <summary>Shakes the camera of an event.</summary>
    public sealed class EventCameraMarkerAction() : MarkerAction("EventCamera")
    {
        private const int FullForMilliseconds = 1500;

        private long m_shakeFadeOutStartTime;
        private bool m_started;

        private static CameraConfig? EventView => Game.m_myCameraCfgEvent;

        public override void onDraw(DrawParam param, string? page)
        {
            if (string.IsNullOrEmpty(page) || EventView is not { } view || GuiManager.guiManagerInstance() is not { } settings)
            {
                return;
            }
            bool fades = page.Contains("@m[shake_fadeout]", StringComparison.Ordinal);
            if (!fades && !page.Contains("@m[shake]", StringComparison.Ordinal))
            {
                onReset();
                return;
            }
            long now = JavaSystem.currentTimeMillisStatic();
            // Zero means that no fade has begun; a plain shake sets it back, so a later fade
            // starts afresh.
            m_shakeFadeOutStartTime = !fades ? 0 : m_shakeFadeOutStartTime == 0 ? now : m_shakeFadeOutStartTime;
            float fadingSeconds = fades ? (now - m_shakeFadeOutStartTime - FullForMilliseconds) / 1000f : 0;
            // With a scale of 0.5, 2500 ms after the start give 1 second of fading and strength
            // 0.5. Before 1500 ms the seconds are negative, and the clamp holds 1.
            float strength = Math.Clamp(1 - settings.m_shakeFadeoutScale * fadingSeconds, 0, 1);
            (float sin, float cos) = MathF.SinCos(now % 1000);
            view.m_effectMovePos[0] = cos * strength * settings.m_shakeBiasPosX;
            view.m_effectMovePos[1] = sin * strength * settings.m_shakeBiasPosY;
            view.m_effectMoveAt[0] = cos * strength * settings.m_shakeBiasAtX;
            view.m_effectMoveAt[1] = sin * strength * settings.m_shakeBiasAtY;
            m_started = true;
        }

        public override void onReset()
        {
            if (m_started && EventView is { } view)
            {
                Array.Clear(view.m_effectMovePos);
                Array.Clear(view.m_effectMoveAt);
            }
            (m_started, m_shakeFadeOutStartTime) = (false, 0);
        }
    }
}
