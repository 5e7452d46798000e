namespace yxMobile;

/// <summary>What the player gets for watching.</summary>
public sealed partial class RewardAdDataMap;
