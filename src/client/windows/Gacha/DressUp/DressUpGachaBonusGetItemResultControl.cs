namespace yxMobile;

/// <summary>The page with the prize that the player has taken for the stars.</summary>
public sealed class DressUpGachaBonusGetItemResultControl : DressUpGachaBaseControl
{
    private const int CollectionColumns = 5;

    private bool m_started;

    private DressUpGachaBonusGetItemResultControl(Flow page, Node? owner)
    {
        m_owner = owner;
        m_getItemList = GachaGetItemList.Create(page.Column("Prizes").Grow(), owner);
        m_collectionControl = GachaCollectionControl.Create(GachaPageParts.Build(this, page), CollectionColumns);
    }

    public GachaGetItemList m_getItemList { get; }

    public GachaGetItemList GetItemList => m_getItemList;

    public static DressUpGachaBonusGetItemResultControl Create(Flow pages, Node? owner)
    {
        Flow page = pages.Row("BonusResult", Sizes.Group).Grow();
        return page.Node.Add(new DressUpGachaBonusGetItemResultControl(page, owner));
    }

    protected override void TurnedOn()
    {
        if (m_started)
        {
            m_owner?.Tell("OnEnableBonusGetItemResultControl", this);
        }
    }

    protected override void Started()
    {
        m_owner?.Tell("OnEnableBonusGetItemResultControl", this);
        m_started = true;
    }

    protected override void TurnedOff() => m_collectionControl?.ClearCollectionList();
}
