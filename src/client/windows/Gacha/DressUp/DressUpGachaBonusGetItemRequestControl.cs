namespace yxMobile;

/// <summary>The page while a bonus prize is asked for.</summary>
public sealed class DressUpGachaBonusGetItemRequestControl() : DressUpGachaWaitControl("OnEnableBonusGetItemRequestControl")
{
    /// <param name="frames">The grounds of the window, which get dark.</param>
    public static DressUpGachaBonusGetItemRequestControl Create(Flow pages, Node? owner, params GachaBGFrameControl?[] frames) =>
        Create(new DressUpGachaBonusGetItemRequestControl(), "BonusRequest", pages, owner, frames);
}
