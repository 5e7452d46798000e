namespace yxMobile;

/// <summary>On each cell of the banner strip.</summary>
public sealed class BannerContentItem : Component
{
    public required int bannerId { get; init; }
}
