namespace yxMobile;

/// <summary>The log lies over the world, so it fades away when nobody needs it. A new line, the mouse at the bar below, the keys and typing bring it back.</summary>
public sealed partial class MainScreen_LeftLogChat
{
    private const float QuietSeconds = 10;

    /// <summary>While nobody sees it: a click there belongs to the world.</summary>
    private const float OutOfTheWay = 0.001f;

    /// <summary>Seconds since somebody needed the log.</summary>
    private float _quiet = QuietSeconds;

    private bool IsInUse => HasList || FilterFade || IsTabFocus || m_mode == Mode.ENTER || Game.isImeOn()
        || EventCamera.Hovered is { } hovered && hovered.Live() && hovered.IsBelow(Node);

    private void FadeWhenQuiet()
    {
        _quiet = IsInUse ? 0 : _quiet + FrameTime.RealDelta;
        float step = FrameTime.RealDelta / (_quiet < QuietSeconds ? Times.WindowOpen : Times.Reward);
        m_Flame.Widget.Alpha = Math.Clamp(m_Flame.Widget.Alpha + (_quiet < QuietSeconds ? step : -step), 0, 1);
        m_Flame.Node.LocalScale = m_Flame.Widget.Alpha > 0 ? Vector3.One : new(OutOfTheWay);
    }
}
