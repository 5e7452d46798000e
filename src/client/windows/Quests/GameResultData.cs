namespace yxMobile;

/// <summary>How the last challenge ended.</summary>
public sealed partial class GameResultData
{
    public void cleanup() => NotBuilt.Yet();
}
