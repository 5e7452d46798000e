namespace yxMobile;

/// <summary>The page while a bonus prize is asked for.</summary>
public sealed class DressUpGachaBonusGetItemRequestControl(DressUpGachaControl window, GachaBGFrameControl frame) : DressUpGachaWaitControl(window, frame)
{
    /// <param name="frame">The ground of the window, which gets dark.</param>
    public static DressUpGachaBonusGetItemRequestControl Create(Flow pages, DressUpGachaControl window, GachaBGFrameControl frame) =>
        pages.Column("BonusRequest").Grow().Node.Add(new DressUpGachaBonusGetItemRequestControl(window, frame));

    protected override void Entered() => m_duCtrl.OnEnableBonusGetItemRequestControl(this);
}
