namespace yxMobile;

/// <summary>Pictures that explain something.</summary>
public sealed partial class SingleImageNaviImage;
