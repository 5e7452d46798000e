namespace yxMobile;

/// <summary>The id by which ads know a phone, and whether its owner limits what they may do with it.</summary>
/// <param name="Id">Empty where the phone tells none.</param>
public readonly record struct AdvertisingId(string Id, bool IsLimited)
{
    /// <summary>Asks the phone. Null where the program does not run on one.</summary>
    public static Func<AdvertisingId>? Source { get; set; }
}
