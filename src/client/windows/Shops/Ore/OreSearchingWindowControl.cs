namespace yxMobile;

/// <summary>The open window of the search for ore.</summary>
public sealed partial class OreSearchingWindowControl : Behaviour
{
    /// <summary>Shows the pool anew.</summary>
    public void InitData() => NotBuilt.Yet();
}
