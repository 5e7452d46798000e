namespace yxMobile;

/// <summary>Dims the screen while the guide speaks.</summary>
public sealed class ZozavurScreenMask() : ScreenVeil<ZozavurScreenMask>(Tones.InkEdge);
