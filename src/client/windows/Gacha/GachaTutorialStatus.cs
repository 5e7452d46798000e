namespace yxMobile;

/// <summary>How far the player is in learning to draw.</summary>
public sealed partial class GachaTutorialStatus;
