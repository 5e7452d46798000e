/*
 * Lists what a guild can buy from its fund and shows the details and price of the chosen offer
 * beside it. After initialize, sendFundPurchaseItemListRequest either asks the server or goes
 * straight to setGuildFundPurchaseItemList, as isFundPurchaseItemUpdate decides. Picking a row
 * runs Select, which stores SelectItem and has setFundTypeRightInfo show the matching panel; the
 * Buy button then works on SelectItem. Filling the list again drops that choice and lowers the
 * flag.
 */
namespace yxMobile;

/// <summary>What the guild can buy from its fund: more room, another name, another icon. Only the master can.</summary>
public sealed partial class GuildFundItemListWindow : BaseFrameBehaviour
{
    private const int SignSize = 40, DetailWidth = 420;

    private readonly GuildWindow m_guildWindow;
    private readonly ItemList<FundItemData> _list;
    private readonly Label m_guildMiniKorbLabel, m_priceLabel, m_iconWarningLabel;
    private readonly Flow m_footer, m_totalPrice, m_rightEmpty, m_nameChange, m_iconWarning;
    private readonly Button m_actionButton;
    private readonly GuildInputField m_inputField;
    private readonly GuildFundAddCapacity m_addCapacity;
    private readonly List<FundItemData> m_fundPurchaseItemList = [];
    /// <summary>
    /// Null until a purchase first comes to its confirmation.
    /// </summary>
    private GuildFundBuyConfirmDialog? m_confirmDialog;
    /// <summary>
    /// True when the known offers may be out of date, so that the next request really goes to the
    /// server.
    /// </summary>
    private bool isFundPurchaseItemUpdate;

    /// <summary>The name that was asked for last.</summary>
    private string m_guildPlaceHolder = "";

    internal GuildFundItemListWindow(Flow page, GuildWindow window)
    {
        m_guildWindow = window;
        (Flow left, Flow right) = page.ListAndDetail(detailWidth: DetailWidth);
        Flow fund = left.Row("Fund", Sizes.Small).On(Ground.Well);
        fund.Text("Caption", Texts.GUILD_FUND, tone: Tone.Second).Grow();
        m_guildMiniKorbLabel = Price(fund);
        _list = left.List<FundItemData>("Offers", BuildRow);
        _list.EmptyText = Texts.GUILD_NOTHING_TO_BUY;
        _list.Picked += Select;

        // Four panels share this place, and setFundTypeRightInfo shows exactly one of them at a
        // time.
        Flow pile = right.Pile("Kinds").Grow();
        m_rightEmpty = pile.Column("Nothing").Grow();
        m_rightEmpty.SayNothingChosen(Texts.GUILD_CHOOSE, "BT_CMN_MENUGUILD");
        m_addCapacity = new(pile.Column("Capacity").Grow(), window.Window.Root);
        m_nameChange = pile.Column("NameChange").Grow();
        m_nameChange.Text("Title", Texts.MES_INDEX_GUILD_FUND_GUILD_NAME_LABEL, TextStyle.Title, Tone.Title);
        m_inputField = new(m_nameChange, "NewName", "", GuildInputField.GuildInputType.GuildName);
        m_iconWarning = pile.Column("IconChange").Grow();
        m_iconWarning.Text("Title", Texts.MES_INDEX_GUILD_FUND_ICON_LABEL, TextStyle.Title, Tone.Title);
        m_iconWarningLabel = m_iconWarning.Paragraph("Text");
        m_footer = right.Row("Footer", Sizes.Base);
        m_totalPrice = m_footer.Row("Price", Sizes.Small);
        m_priceLabel = Price(m_totalPrice);
        m_footer.Space();
        m_actionButton = m_footer.Button("Buy", Texts.MES_INDEX_UI_ITEM_LIST_BUY, ButtonKind.Yes);
        m_actionButton.OnClick.Add(OnClickBuy);
    }

    /// <summary>
    /// The kind is sent with a purchase, and 10 to 40 are also the numbers of the uses in
    /// GuildFundPaymentWindow.OperationType, so a number cannot be changed here alone.
    /// </summary>
    public enum FundType
    {
        None = 0, AddMemberNum = 10, ADDSubMasterNum = 20, ChangeGuildName = 30, ChangeGuildIcon = 40
    }

    /// <summary>Null while nothing is chosen.</summary>
    public FundItemData? SelectItem { get; private set; }

    private GuildWindow.GuildInfo Info => m_guildWindow.m_guildInfo;

    private IReadOnlyDictionary<int, FundItemData> Master => m_guildWindow.m_guildInfoWindow.FundItemMasterList;

    /// <summary>
    /// False while a capacity, confirmation or common dialog is open.
    /// </summary>
    public override bool CheckFocus() => !m_addCapacity.isOpenDialog() && !m_confirmDialog.Live() && !m_guildWindow.isOpenCommonDialog();

    /// <summary>For buttons that ask by a named operation.</summary>
    [Spare]
    public void CheckFocusHeaderButtons(CheckFocusResult result) => result.result = CheckFocus();

    public void initialize()
    {
        m_guildMiniKorbLabel.Text = UIUtility.GetNumberInsertCommma(Info.guildMiniKorb);
        setFundTypeRightInfo(FundType.None);
        m_inputField.placeHolder = Info.guildName;
        // The |= keeps a flag that was raised earlier. An empty list raises it as well, so the
        // first visit asks the server, while a later one may reuse the known offers.
        isFundPurchaseItemUpdate |= m_fundPurchaseItemList.Count == 0;
        sendFundPurchaseItemListRequest();
    }

    /// <summary>Asks for what can be bought when that may have changed.</summary>
    public void sendFundPurchaseItemListRequest()
    {
        if (isFundPurchaseItemUpdate)
        {
            // In this class it is setGuildFundPurchaseItemList that closes this dialog again.
            m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_GUILD_FUND_CONNECTING);
            Requests.clientGuildInfoRequest(Info.guildId, GuildWindow.GUILD_FUND_PARAM_BASE);
        }
        else
        {
            setGuildFundPurchaseItemList();
        }
    }

    /// <summary>Fills the list from what the guild can buy next. Room without a price comes by itself and is no offer.</summary>
    public void setGuildFundPurchaseItemList()
    {
        m_fundPurchaseItemList.Clear();
        foreach (int id in m_guildWindow.m_guildInfoWindow.FundItemList.Values)
        {
            // An id that Master does not know is passed over. An icon change is let in at any
            // price, the other kinds only with an id and a price: a member step with m_miniKorb 0
            // is dropped, while an icon change with 0 stays and is treated as free in Select.
            if (Master.GetValueOrDefault(id) is { } item && (item.m_fundType == FundType.ChangeGuildIcon || item is { m_fundId: not 0, m_miniKorb: not 0 }))
            {
                m_fundPurchaseItemList.Add(item);
            }
        }

        // The old choice may no longer be on offer, so it goes together with its panel and the Buy
        // button.
        SelectItem = null;
        setFundTypeRightInfo(FundType.None);
        m_guildMiniKorbLabel.Text = UIUtility.GetNumberInsertCommma(Info.guildMiniKorb);
        _list.Show(m_fundPurchaseItemList);
        _list.Node.GetBelow<ZQUIKeyNavigation>()?.SetFocus();
        m_guildWindow.CloseWaitDialog();
        // The flag falls only once the list is filled; after a request that never gets here, the
        // next call asks again.
        isFundPurchaseItemUpdate = false;
    }

    /// <summary>Shows what belongs to one kind of offer.</summary>
    public void setFundTypeRightInfo(FundType type)
    {
        // A kind outside these four, such as None, gets the empty panel and no footer, and so no
        // Buy button.
        bool isCapacity = type is FundType.AddMemberNum or FundType.ADDSubMasterNum;
        m_addCapacity.SetShown(isCapacity);
        m_nameChange.SetShown(type == FundType.ChangeGuildName);
        m_iconWarning.SetShown(type == FundType.ChangeGuildIcon);
        bool isKnown = isCapacity || type is FundType.ChangeGuildName or FundType.ChangeGuildIcon;
        m_rightEmpty.SetShown(!isKnown);
        m_footer.SetShown(isKnown);
    }

    /// <returns>All steps of a kind, also those that the guild has or cannot buy yet.</returns>
    public List<FundItemData> getFundItemList(FundType type) => [.. Master.Values.Where(item => item.m_fundType == type)];

    /// <summary>
    /// A kind without a sign gives an empty name, by which BuildRow hides the icon.
    /// </summary>
    private static string SignOf(FundType type) => type switch
    {
        FundType.AddMemberNum => "AddGuildMember",
        FundType.ADDSubMasterNum => "AddGuildSubMaster",
        FundType.ChangeGuildName => "ChangeGuildName",
        FundType.ChangeGuildIcon => "ChangeGuildIcon",
        _ => "",
    };

    /// <summary>
    /// Adds the coin and the amount to the line, but returns only the amount, since the coin stays
    /// the same for every price.
    /// </summary>
    private static Label Price(Flow line)
    {
        line.Icon("Currency", size: Sizes.SmallCoin).Node.Add<CurrencyIcon>().currencyType = UIUtility.CurrencyType.MKORB_GUILD;
        return line.Text("Value", style: TextStyle.Strong with { Weight = 900 });
    }

    /// <summary>
    /// Creates the controls of a row and returns the action that fills them. The action holds on to
    /// the controls, so it can run again with another item and sets the sign's visibility both
    /// ways.
    /// </summary>
    private static Action<FundItemData> BuildRow(Flow row)
    {
        Sprite sign = row.Icon("Sign", size: SignSize);
        Label name = row.Text("Name").Grow(), price = Price(row);
        return item =>
        {
            sign.SpriteName = SignOf(item.m_fundType);
            sign.SetShown(sign.SpriteName.Length > 0);
            (name.Text, price.Text) = (item.m_fundName, UIUtility.GetNumberInsertCommma(item.m_miniKorb));
        };
    }

    private void Select(FundItemData item)
    {
        SelectItem = item;
        setFundTypeRightInfo(item.m_fundType);
        // OnClickBuy makes the same test to lead to the Info page instead of a purchase. The two
        // must agree, or the button's text would not fit what it does.
        bool isFreeIcon = item is { m_fundType: FundType.ChangeGuildIcon, m_miniKorb: 0 };
        m_priceLabel.Text = UIUtility.GetNumberInsertCommma(item.m_miniKorb);
        m_totalPrice.SetShown(!isFreeIcon);
        m_actionButton.SetText(isFreeIcon ? Texts.MES_INDEX_SP_40006 : Texts.MES_INDEX_UI_ITEM_LIST_BUY);
        if (item.m_fundType is FundType.AddMemberNum or FundType.ADDSubMasterNum)
        {
            List<FundItemData> steps = getFundItemList(item.m_fundType);
            // The limit before this purchase is that of the step whose m_nextId leads here. If
            // step 11 has m_maxNum 30 and m_nextId 12, picking step 12 gives 30; a step that none
            // leads to gives 0. The m_nextId 0 of a last step cannot match, because the list takes
            // no capacity offer with m_fundId 0.
            int now = steps.FindLast(step => step.m_nextId == item.m_fundId)?.m_maxNum ?? 0;
            m_addCapacity.initialize(item.m_fundType, now, item.m_maxNum, steps, item.m_fundId);
        }
        else if (item.m_fundType == FundType.ChangeGuildIcon)
        {
            m_iconWarningLabel.Text = isFreeIcon
                ? $"{Texts.MES_INDEX_GUILD_FUND_ICON_WARNING01}\n{Texts.MES_INDEX_GUILD_FUND_ICON_WARNING03}" : Texts.MES_INDEX_GUILD_FUND_ICON_WARNING02;
        }
    }

    /// <summary>One thing that a fund can buy, as the server tells it.</summary>
    public sealed class FundItemData
    {
        /// <summary>
        /// Links the steps of a kind, as the m_nextId of one is the m_fundId of the next. With 0,
        /// only an icon change can be offered.
        /// </summary>
        public int m_fundId;
        public string m_fundName = "";
        public FundType m_fundType;

        /// <summary>How many members or vice masters there can be afterwards.</summary>
        public int m_maxNum;

        /// <summary>0 for what costs nothing.</summary>
        public long m_miniKorb;

        /// <summary>The fund id of the next step; 0 after the last.</summary>
        public int m_nextId;
    }
}
