/*
 * Lists what the current tower may drop and offers its drop chances for a fee. InitData and
 * ShowChances are called when data has come; both end in ShowItems of FindsView, which reads
 * CreateDataList, sorts it and builds rows through BuildRow. Buying goes through FindsView too: it
 * opens the question from Ask and sends the purchase after a yes. All tower data is read afresh
 * from the game through Tower.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What may be found in a tower, and the broker who sells its secrets.</summary>
public sealed class InfoBrokerWindowControl : FindsView
{
    public const string Path = "DragonTower/InfoBrokerWindow";

    private const string UnknownRate = "N/A";

    private readonly Label m_infoFee;

    private InfoBrokerWindowControl(Node root) : base(root, "sign_help", Texts.SHOP_BUY)
    {
        Price.Text("Caption", Texts.BROKER_FEE, tone: Tone.Second);
        Price.Icon("Currency", size: Sizes.Coin).Node.Add(new CurrencyIcon { currencyType = UIUtility.CurrencyType.MKORB_TOTAL });
        m_infoFee = Price.Text("Amount", style: TextStyle.Button);
        SetTexts("", Texts.BROKER_HINT);
    }

    /// <summary>
    /// Null while no tower is current; the list and rows cope with that, but InitData and Ask need
    /// a tower.
    /// </summary>
    private static CCMTowerInfoWindow.TowerInfoData? Tower => Game.m_cmTowerInfoWindow.CurrentTowerInfo;

    /// <summary>The tower's finds have come.</summary>
    public void InitData()
    {
        m_infoFee.Text = UIUtility.GetNumberInsertCommma(Tower!.m_infoFee);
        Window.Title!.Text = Tower.m_towerName;
        ShowItems();
    }

    /// <summary>The chances have come, now or when the player bought them earlier. Nobody needs to buy them twice.</summary>
    public void ShowChances()
    {
        // Nothing in this class enables the button again, so it stays off for the rest of this
        // view's life.
        m_buttonBuy.IsEnabled = false;
        ShowItems();
    }

    /// <summary>
    /// Makes a new list each time, because FindsView may reverse its list in place and the tower's
    /// own order must not change with it. No tower gives an empty list.
    /// </summary>
    public override List<ItemDataSet> CreateDataList() => [.. Tower?.m_dropItemList ?? []];

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new InfoBrokerWindowControl(root)));

    protected override Action<ItemDataSet> BuildRow(Flow row)
    {
        var item = new ItemWindowVrItem(row);
        item.m_lockButton.SetShown(false);
        Label dropRate = row.Text("DropRate", tone: Tone.Title);
        // Runs for each entry the row shows, so everything that depends on the item is set here
        // and not above.
        return entry =>
        {
            item.SetItemData(entry);
            item.m_lockButton.SetShown(false); // nobody has it yet
            string rate = Tower?.GetDropRateName(entry.nItemSrcId) ?? UnknownRate;
            // Adds the bought percentage behind the rate name when the map has this item: a
            // dropRateS of 5 gives the name, two spaces and "5%". Otherwise the name stands alone,
            // or N/A without one.
            dropRate.Text = Tower?.m_paidInfoMap.GetValueOrDefault(entry.nItemSrcId) is { } paid ? $"{rate}  {paid.dropRateS}%" : rate;
        };
    }

    /// <summary>
    /// The same text whether the list or the purchase was refused.
    /// </summary>
    protected override int ShortageMessage(State asked) => 3527;

    protected override ShopQuestion Ask()
    {
        BuyInfoConfirmDialog question = Popups.Open<BuyInfoConfirmDialog>(m_popupRoot, BuyInfoConfirmDialog.Path, AbovePopups);
        // Shows the fee the tower has at this moment, which also fills the line in the footer in
        // InitData.
        question.Open(Texts.BROKER_TOWER_QUESTION, Tower!.m_infoFee);
        return question;
    }
}
