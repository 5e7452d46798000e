namespace yxMobile;

/// <summary>What an ad network says that the player earned by watching.</summary>
public sealed record AdReward(string Type, double Amount);
