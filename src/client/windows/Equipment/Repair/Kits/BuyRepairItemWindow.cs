namespace yxMobile;

/// <summary>Sells repair kits: one for equipment, one for dress-up items, as many as the player sets.</summary>
public sealed class BuyRepairItemWindow
{
    private readonly Flow _page;
    private readonly KitOffer _dressUp, _equip;

    public BuyRepairItemWindow(Flow pages, RepairWindow window)
    {
        _page = pages.Row("BuyRepairItem", Sizes.Group).Grow();
        _dressUp = new(_page, window, isDressUp: true);
        _equip = new(_page, window, isDressUp: false);
    }

    /// <summary>Where keys begin.</summary>
    public Node First => _dressUp.PlusButton;

    public void SetShown(bool shown) => _page.SetShown(shown);

    /// <summary>The amounts stay as they were, but nothing can be bought before one changes.</summary>
    /// <param name="dressUpKit">Null when there is none to buy; so for the other.</param>
    public void Init(ItemDataSet? dressUpKit, ItemDataSet? equipKit)
    {
        _dressUp.Init(dressUpKit);
        _equip.Init(equipKit);
    }

    /// <summary>The purse is smaller now.</summary>
    public void Bought()
    {
        _dressUp.Reset();
        _equip.Reset();
    }
}
