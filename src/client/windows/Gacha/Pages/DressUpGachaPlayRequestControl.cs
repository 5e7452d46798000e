namespace yxMobile;

/// <summary>The page while a play is on its way to the server and back.</summary>
public sealed class DressUpGachaPlayRequestControl() : DressUpGachaWaitControl("OnEnablePlayRequestControl")
{
    /// <param name="frames">The grounds of the window, which get dark.</param>
    public static DressUpGachaPlayRequestControl Create(Flow pages, Node? owner, params GachaBGFrameControl?[] frames) =>
        Create(new DressUpGachaPlayRequestControl(), "PlayRequest", pages, owner, frames);
}
