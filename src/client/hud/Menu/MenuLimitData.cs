namespace yxMobile;

/// <summary>The menu level from which a menu is open.</summary>
public sealed record MenuLimitData(int id, int limitLv, int limitSubLv);
