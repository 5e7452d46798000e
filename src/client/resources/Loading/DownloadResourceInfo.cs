namespace yxMobile;

/// <summary>One resource while it is loaded.</summary>
public sealed partial class DownloadResourceInfo;
