namespace yxMobile;

/// <summary>One item of a draw.</summary>
public sealed partial class Gacha2DataItem;
