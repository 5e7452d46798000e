namespace yxMobile;

/// <summary>The page with the whole line-up.</summary>
public sealed class DressUpGachaPrizeListControl : DressUpGachaBaseControl
{
    private bool m_started;

    private DressUpGachaPrizeListControl(Flow page, Node? owner)
    {
        m_owner = owner;
        m_duCtrl = owner?.Get<DressUpGachaControl>();
        PrizeList = GachaPopupPrizeList.Create(page.Column("LineUp").Grow(), owner);
        GachaPageParts.Build(this, page, plays: false);
    }

    public GachaPopupPrizeList PrizeList { get; }

    public static DressUpGachaPrizeListControl Create(Flow pages, Node? owner)
    {
        Flow page = pages.Row("PrizeList", Sizes.Group).Grow();
        return page.Node.Add(new DressUpGachaPrizeListControl(page, owner));
    }

    protected override void TurnedOn()
    {
        if (m_started)
        {
            Enter();
        }
    }

    protected override void Started()
    {
        m_started = true;
        Enter();
    }

    private void Enter()
    {
        m_owner?.Tell("OnEnableDressUpGachaPrizeListControl", this);
        PrizeList.Init();
    }
}
