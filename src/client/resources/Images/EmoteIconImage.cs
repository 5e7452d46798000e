namespace yxMobile;

/// <summary>Pictures of gestures.</summary>
public sealed partial class EmoteIconImage;
