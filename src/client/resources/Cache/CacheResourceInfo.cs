namespace yxMobile;

/// <summary>A resource that comes from the cache.</summary>
public partial class CacheResourceInfo;
