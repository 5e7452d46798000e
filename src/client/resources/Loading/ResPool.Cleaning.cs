namespace yxMobile;

public sealed partial class ResPool
{
    /// <summary>Releases what only the last zone needed.</summary>
    public void cleanup() => NotBuilt.Yet();
}
