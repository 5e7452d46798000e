namespace yxMobile;

/// <summary>Follows the screen and tells for which orientation and size everything is laid out.</summary>
public sealed partial class ZQResolutionSettings : Behaviour
{
    public enum RotateOption
    {
        Unknown = -1, Portrait = 0, Landscape = 1, AutoRotate = 2
    }

    /// <summary>Once, while the settings start.</summary>
    public static Action<ZQResolutionSettings>? m_loadStartConfing;

    /// <summary>Every frame; one yes keeps the screen from turning.</summary>
    public static Func<bool>? m_checkRotateFreeze;

    /// <summary>Every frame.</summary>
    public static Action<ScreenOrientation>? m_checkedOrientation;

    /// <summary>After everything was laid out anew.</summary>
    public static Action? m_changedScreenOrientation;

    public static ScreenOrientation StartOrientation => ScreenOrientation.LandscapeLeft;

    public ScreenOrientation NowOrientation => Screen.Orientation;

    /// <summary>Pixels.</summary>
    public int NowScreenWidth => Screen.Width;
    public int NowScreenHeight => Screen.Height;

    public RotateOption rotateOption { get; set; } = RotateOption.Landscape;

    public void SyncAutoRotationSetting() => NotBuilt.Yet();

    public void ChangeOrientation(ScreenOrientation orientation)
    {
    }
}
