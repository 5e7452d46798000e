namespace Widgets;

/// <summary>The scale of the interface: the screen is always <see cref="ActiveHeight"/> units high, whatever its pixels are.</summary>
public sealed class UiRoot : Behaviour
{
    /// <summary>The layer of everything that the interface's camera draws, 3D models in windows too.</summary>
    public const int Layer = 15;

    public static UiRoot? Current { get; private set; }

    /// <summary>Views are laid out for 720; narrow screens get more.</summary>
    public int ReferenceHeight { get; set; } = 720;

    public int ActiveHeight => ReferenceHeight;

    /// <summary>Units per pixel.</summary>
    public float PixelSize => ActiveHeight / (float)Screen.Height;

    /// <summary>Makes the root nodes "UI Root", "UI Root/SafeArea" and "UI Root/Camera".</summary>
    public static UiRoot Open() => NotBuilt.Yet<UiRoot>();
}
