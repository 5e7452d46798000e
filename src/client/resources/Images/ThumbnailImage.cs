namespace yxMobile;

/// <summary>Small pictures from the server.</summary>
public sealed partial class ThumbnailImage;
