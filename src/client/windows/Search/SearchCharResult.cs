namespace yxMobile;

/// <summary>What a player shows to those who search.</summary>
public sealed partial class SearchCharResult
{
    public void clear() => NotBuilt.Yet();
}
