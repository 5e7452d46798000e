/*
 * Shows the prize taken for stars beside the column about the gacha and the collection. When it
 * comes into sight it asks the window to fill it, and when it is turned off it empties its
 * collection list, which the window fills anew the next time.
 */
namespace yxMobile;

/// <summary>The page with the prize that the player has taken for the stars.</summary>
public sealed class DressUpGachaBonusGetItemResultControl : DressUpGachaBaseControl
{
    private const int CollectionColumns = 4;

    private DressUpGachaBonusGetItemResultControl(Flow page, DressUpGachaControl window) : base(window)
    {
        m_getItemList = GachaGetItemList.Create(page.Column("Prizes").Grow());
        Parts = new(page, window);
        m_collectionControl = GachaCollectionControl.Create(Parts.Side, CollectionColumns);
    }

    public GachaGetItemList m_getItemList { get; }

    public GachaGetItemList GetItemList => m_getItemList;

    public static DressUpGachaBonusGetItemResultControl Create(Flow pages, DressUpGachaControl window)
    {
        Flow page = pages.Row("BonusResult", Sizes.Group).Grow();
        return page.Node.Add(new DressUpGachaBonusGetItemResultControl(page, window));
    }

    protected override void Entered() => m_duCtrl.OnEnableBonusGetItemResultControl(this);

    /// <summary>
    /// The constructor sets the control, so it is there whenever this runs.
    /// </summary>
    protected override void TurnedOff() => m_collectionControl!.ClearCollectionList();
}
