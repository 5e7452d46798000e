namespace yxMobile;

/// <summary>Pictures of the interface.</summary>
public sealed partial class UI_ResourceManager;
