/*
 * Shows one pack for sale with its points, picture and price, or a message in place of the price.
 * initialize stores the callbacks and fills the card, and both UpdateItem overloads end in the
 * same drawing of the state. A lock is kept as a moment on the real clock; Frame watches for it,
 * frees the pack and tells the owner. The pending flag, price and availability are kept so that
 * Frame can draw the card again without the pack's data.
 */
using System.Globalization;
using static yxMobile.PurchaseWindow;

namespace yxMobile;

/// <summary>A pack on its page. While purchases are locked it counts down by itself.</summary>
public sealed class PurchaseItem : Behaviour
{
    private const int Running = 3734, Locked = 3743, NotAvailable = 3744;
    private const int Width = 353, Picture = 72, MostPicture = 6;

    private readonly Label m_titleLabel, m_titleValueLabel, m_priceValueLabel, m_pendingLabel;
    private readonly Flow _price;
    private readonly Sprite m_thumbnail;
    private string m_productId = "", m_price = "";
    private bool m_pending, m_available = true;

    /// <summary>On <see cref="FrameTime.RealNow"/>, so that it also comes while another page shows; null without a lock.</summary>
    private double? _lockedUntil;

    private Action? m_onClickBuy;
    private Action<string>? m_lockTimeNotice;

    private PurchaseItem(Flow card)
    {
        m_thumbnail = card.Icon("Thumbnail", size: Picture);
        Flow texts = card.Column("Texts", Sizes.Hair).Grow();
        Flow title = texts.Row("Title", Sizes.Small).Holding(Pivot.Left);
        m_titleValueLabel = title.Text("Value", style: TextStyle.Title, tone: Tone.Title);
        m_titleLabel = title.Text("Unit", tone: Tone.Second);
        _price = texts.Row("Price", Sizes.Small).Holding(Pivot.Left);
        _price.Glyph("Sign", "glyph_cart", Tone.Good);
        m_priceValueLabel = _price.Text("Value", style: TextStyle.Button);
        m_pendingLabel = texts.Text("State", style: TextStyle.Strong);
        card.Clickable().OnClick.Add(OnClickButton);
    }

    public static PurchaseItem AddTo(Flow grid)
    {
        Flow card = grid.Row("Pack", Sizes.Wide).On(Ground.Row).Padded(Sizes.Wide, Sizes.Base).Holding(Pivot.Left).Wide(Width);
        return card.Node.Add(new PurchaseItem(card));
    }

    /// <returns>A picture that exists, whatever the server's name for it is.</returns>
    public static string GetThumbnailSpriteName(int purchaseType, string thumbnailName)
    {
        // The name must have exactly three parts: "thumbnail_1_pack3" leaves "3", while any other
        // shape leaves an empty text that does not parse.
        string last = thumbnailName.Split('_') is [_, _, var third] ? third.Replace("pack", "") : "";
        // Plain digits only, without sign or spaces, and no higher than 6.
        bool isKnown = int.TryParse(last, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number <= MostPicture;
        // For "pack9" the parse succeeds and leaves 9 in number, so it has to be set back to 0 by
        // hand.
        number = isKnown ? number : 0;
        return string.Create(CultureInfo.InvariantCulture, $"thumbnail_{purchaseType}_pack{number}");
    }

    /// <param name="lockTimeNotice">Hears that the pack can be bought again.</param>
    public void initialize(ProductData pack, Action onClickBuy, Action<string> lockTimeNotice)
    {
        (m_onClickBuy, m_lockTimeNotice) = (onClickBuy, lockTimeNotice);
        UpdateItem(pack);
    }

    public void UpdateItem(ProductData pack)
    {
        m_productId = pack.productId;
        m_titleLabel.Text = pack.m_type == PurchaseType.mKX ? "mKX" : "mK";
        m_titleValueLabel.Text = pack.addPoint;
        m_thumbnail.SpriteName = GetThumbnailSpriteName((int)pack.m_type, pack.m_billingItem.thumbnail_name);
        UpdateItem(pack.m_pending, pack.m_billingItem.purchase_lock_time, pack.m_price ?? "", pack.m_available);
    }

    /// <param name="lockTime">Seconds.</param>
    public void UpdateItem(bool pending, float lockTime, string price, bool available)
    {
        (m_pending, m_price, m_available) = (pending, price, available);
        // A lock of 30 seconds set at 100 ends at 130. Zero clears the lock.
        _lockedUntil = lockTime != 0 ? FrameTime.RealNow + lockTime : null;
        (int message, Tone tone) = !available ? (NotAvailable, Tone.Title)
            : lockTime != 0 ? (Locked, Tone.Bad)
            : pending ? (Running, Tone.Good)
            : (0, Tone.Main);
        // The first case that fits wins: not available goes before locked, and locked before
        // pending. Message 0 means that none applies, and only then is the price shown.
        m_pendingLabel.SetShown(message != 0);
        _price.SetShown(message == 0);
        if (message != 0)
        {
            m_pendingLabel.Toned(tone).Text = Util.getGameMessage(message);
        }
        else
        {
            m_priceValueLabel.Text = price;
        }
    }

    /// <summary>A locked pack says that it is locked.</summary>
    public void OnClickButton()
    {
        // The lock is not tested here, so a click on a locked pack still reaches the owner's
        // callback; pending and unavailable packs ignore it.
        if (!m_pending && m_available)
        {
            m_onClickBuy?.Invoke();
        }
    }

    protected override void Frame()
    {
        // Without a lock this compares with null, which is false, so nothing happens.
        if (FrameTime.RealNow >= _lockedUntil)
        {
            // Clears the lock before the notice goes out. That way the notice comes once for each
            // lock, and a new lock set by the listener is not wiped. A pack still pending shows
            // that message next, not its price.
            UpdateItem(m_pending, 0, m_price, m_available);
            m_lockTimeNotice?.Invoke(m_productId);
        }
    }
}
