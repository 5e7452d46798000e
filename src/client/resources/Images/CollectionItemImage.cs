namespace yxMobile;

/// <summary>Pictures of collected items.</summary>
public sealed partial class CollectionItemImage;
