namespace yxMobile;

/// <summary>The page while a play is on its way to the server and back.</summary>
public sealed class DressUpGachaPlayRequestControl(DressUpGachaControl window, GachaBGFrameControl frame) : DressUpGachaWaitControl(window, frame)
{
    /// <param name="frame">The ground of the window, which gets dark.</param>
    public static DressUpGachaPlayRequestControl Create(Flow pages, DressUpGachaControl window, GachaBGFrameControl frame) =>
        pages.Column("PlayRequest").Grow().Node.Add(new DressUpGachaPlayRequestControl(window, frame));

    protected override void Entered() => m_duCtrl.OnEnablePlayRequestControl(this);
}
