/*
 * Lets the player set an amount of one kit and buy it. Clicks and pad keys both end in Change,
 * which moves Quantity within its limits and passes the new total to the footer. The footer's
 * button opens the confirm dialog, and accepting there sends the request through the repair
 * window. Init changes the kit but keeps the amount; Reset does the opposite.
 */
namespace yxMobile;

/// <summary>One kind of repair kit on paper: its price, the amount with a plus and a minus, and what it comes to.</summary>
public sealed class KitOffer
{
    private const int IconSize = 88;

    private readonly RepairWindow m_repairWindow;
    private readonly EquipThumbnail m_thumbnail;
    private readonly Label _name, _quantity;
    private readonly RepairMoney _price;
    private readonly Button _minus, _plus;
    private readonly BuyRepairItemFooter m_footer;
    /// <summary>
    /// Null while there is no such kit to buy; plus and minus are then disabled.
    /// </summary>
    private ItemDataSet? _kit;

    public KitOffer(Flow page, RepairWindow window, bool isDressUp)
    {
        m_repairWindow = window;
        Flow paper = page.Column(isDressUp ? "DressUpKit" : "EquipKit").On(Ground.Paper).Grow().Aligned(Pivot.Top);
        Flow head = paper.Row("Head", Sizes.Wide);
        m_thumbnail = new(head, IconSize);
        _name = head.Paragraph("KitName", style: TextStyle.Title);
        paper.Line();
        _price = RepairMoney.Line(paper, "Price", Texts.BAG_COST);
        Flow amount = paper.Row("Amount").Holding(Pivot.Centre);
        _minus = amount.IconButton(isDressUp ? "DressUpMinus" : "EquipMinus", "glyph_minus");
        _quantity = amount.Row("Well").On(Ground.Well).Text("Quantity", "0", TextStyle.Number);
        _plus = amount.IconButton(isDressUp ? "DressUpPlus" : "EquipPlus", "glyph_plus");
        // Left keys take away and right keys add. Each kind has its own pair, because both offers
        // stand on one page and listen at the same time.
        AddHold(_minus, -1, isDressUp ? DisplayKeyCode.PAD_L1 : DisplayKeyCode.PAD_L2);
        AddHold(_plus, 1, isDressUp ? DisplayKeyCode.PAD_R1 : DisplayKeyCode.PAD_R2);
        m_footer = new(paper, isDressUp, OpenConfirmWindow);
    }

    public long Quantity { get; private set; }

    public Node PlusButton => _plus.Node;

    /// <summary>
    /// 0 without a kit. Quantity is a long, so the product is not cut to 32 bits.
    /// </summary>
    private long Total => Quantity * (_kit?.nBuyPrice ?? 0);

    public void Init(ItemDataSet? kit)
    {
        _kit = kit;
        _plus.IsEnabled = _minus.IsEnabled = kit is not null;
        m_thumbnail.setIcon(kit, isDressUp: false, thumbnailDownload: false);
        _name.Text = kit?.getName() ?? Texts.REPAIR_NO_KIT;
        _price.Show(kit?.nBuyPrice ?? 0, m_footer.isDressUp);
        _quantity.Text = $"{Quantity}";
        // Gets 0 and not Total, so the buy button stays off even if an amount of 3 is still shown;
        // the next plus makes it 4 and prices all four.
        m_footer.UpdateFooter(cost: 0);
    }

    public void Reset()
    {
        Quantity = 0;
        _quantity.Text = "0";
        m_footer.UpdateFooter(cost: 0);
    }

    /// <summary>
    /// The pad key presses the same PressButton as the pointer does, so there is one action for
    /// both.
    /// </summary>
    private void AddHold(Button button, int step, DisplayKeyCode key)
    {
        PressButton hold = button.Node.Add(new PressButton { m_action = () => Change(step) });
        button.Node.Add(new HeldByKey(hold, button.PadBadge(key), m_repairWindow));
    }

    /// <summary>
    /// Keeps Quantity between 0 and the kit's nMaxStackCnt. Steps are of one, so testing before the
    /// step is enough: at a limit of 10, plus works at 9 and does nothing at 10.
    /// </summary>
    private void Change(int step)
    {
        if (_kit is { } kit && (step > 0 ? Quantity < kit.nMaxStackCnt : Quantity > 0))
        {
            Quantity += step;
            _quantity.Text = $"{Quantity}";
            m_footer.UpdateFooter(Total);
        }
    }

    /// <summary>
    /// Checks kit and amount again, as Init can take the kit away while Quantity keeps its value.
    /// </summary>
    private void OpenConfirmWindow()
    {
        if (_kit is not { } kit || Quantity < 1)
        {
            return;
        }

        // Copied so that the request sends the number the dialog showed, even if Quantity changes
        // while it is open.
        int count = (int)Quantity;
        BuyRepairItemConfirmWindow dialog =
            Popups.Open<BuyRepairItemConfirmWindow>(m_repairWindow.m_popupRoot, BuyRepairItemConfirmWindow.Path, Sizes.WindowDepth);
        dialog.Init(kit, count, Total);
        dialog.yesEvent = () => m_repairWindow.SendBuyKitRequest(kit, count);
    }
}
