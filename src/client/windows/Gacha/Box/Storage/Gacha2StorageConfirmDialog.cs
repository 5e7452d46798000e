/*
 * Builds the question once in the constructor and fills it anew on each Open, for taking prizes
 * out or for exchanging them. The row with the item that comes in exchange is shown in the second
 * case only. The answer goes to the callback handed to the base class, whose Ask puts the
 * question.
 */
namespace yxMobile;

/// <summary>Asks whether the chosen prizes shall go into the bag, or be exchanged.</summary>
public sealed class Gacha2StorageConfirmDialog : StorageQuestion
{
    private readonly Label m_title, m_message, m_exchangeItemName, m_exchangeItemNumLabel;
    private readonly Flow m_exchangeInfo;
    private readonly ItemSlot _slot;
    private readonly DownloadItemIcon m_exchangeItem;

    public Gacha2StorageConfirmDialog(Node window, Action<ConfirmResultId> answered)
        : base(window, "glyph_gift", ButtonKind.Yes, Texts.MES_INDEX_DRAWLIB_03001, answered)
    {
        m_title = Window.Header.Text("Title", style: TextStyle.Title, tone: Tone.Title);
        m_message = Window.Body.Paragraph("Message", style: TextStyle.Strong).Aligned(Pivot.Centre);
        m_exchangeInfo = Window.Body.Row("Exchange").On(Ground.Well);
        _slot = m_exchangeInfo.Slot("Icon");
        m_exchangeItem = DownloadItemIcon.On(_slot);
        m_exchangeItemName = m_exchangeInfo.Text("Name").Grow();
        m_exchangeItemNumLabel = m_exchangeInfo.Text("Count", style: TextStyle.Button);
    }

    public enum Operation
    {
        TakeOut, Exchange
    }

    /// <param name="held">Of the item that comes in exchange.</param>
    public void Open(Operation operation, Gacha2StorageWindowController.Gacha2ExchangeItemInfo? exchange, int held, int points, int sexBit)
    {
        bool isExchange = operation == Operation.Exchange;
        m_title.Text = isExchange ? Texts.MES_INDEX_GACHA2_TITLE_CONVERT : Texts.MES_INDEX_GACHA2_BUTTON_RECEIVE;
        // The name goes in before the conversion, so codes inside it are converted along with
        // those of the text; without an item the mark is simply taken out.
        m_message.Text = FormatTextCodeToUICode.ConvertToUICode(isExchange
            ? Texts.MES_INDEX_GACHA2_DESC_CONVERT.Replace("<EXCHANGE>", exchange?.itemName ?? "") : Texts.MES_INDEX_GACHA2_DESC_TAKEOUT);
        m_exchangeInfo.SetShown(isExchange && exchange is not null);
        // The row is filled even when prizes are taken out, where it stays hidden.
        if (exchange is not null)
        {
            m_exchangeItem.SetItemSrcId(exchange.itemSrcId, exchange.isNoUseSexBit ? 1 : sexBit, limitSexBit: 0,
                (int)GuiImageIndex.IMAGE_NO.IMAGE_USE_THUMBNAIL, "");
            // Only a rarity above N lights the ring.
            Rarity rarity = EquipThumbnail.LookOf((ItemDataSet.RareNameId)exchange.exItemRareId);
            (_slot.Ring.Colour, _slot.Ring.Node.Active) = (rarity.Tone(), rarity > Rarity.N);
            m_exchangeItemName.Text = exchange.itemName;
            // The amount held now, with the gain beside it: 12 held and 17 points read 12 (+17).
            m_exchangeItemNumLabel.Text = $"{UIUtility.GetNumberInsertCommma(held)} {Tone.Good.Mark($"(+{UIUtility.GetNumberInsertCommma(points)})")}";
        }

        Ask();
    }
}
