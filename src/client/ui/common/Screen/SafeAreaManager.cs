namespace yxMobile;

/// <summary>On "UI Root/SafeArea": the part of the screen that nothing covers. The root of the interface keeps its size.</summary>
public sealed class SafeAreaManager : Behaviour
{
    public static SafeAreaManager? Instance { get; private set; }

    /// <summary>Pixels.</summary>
    public static int ScreenWidth => Screen.Width;

    public static int ScreenHeight => Screen.Height;

    /// <returns>Pixels from the lower left corner.</returns>
    public static RectF GetSafeArea() => Screen.SafeArea;

    protected override void Created() => Instance = this;

    protected override void Destroyed()
    {
        if (Instance == this)
        {
            Instance = null;
        }
    }
}
