namespace drawLib;

/// <summary>From which level on an entry shows.</summary>
public sealed partial class MenuLimitInfo
{
    public bool load() => NotBuilt.Yet<bool>();
}
