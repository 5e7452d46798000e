using System.Globalization;

namespace yxMobile;

public sealed partial class PurchaseWindow
{
    /// <summary>A pack, with what the shop for real money says about it.</summary>
    public sealed class ProductData
    {
        public readonly BillingItem m_billingItem;
        public readonly PurchaseType m_type;

        /// <summary>Null until the shop knows it.</summary>
        public string? m_price;

        /// <summary>Its purchase has not ended.</summary>
        public bool m_pending;
        public bool m_available;

        /// <summary>Null for a pack that has no page.</summary>
        public PurchaseItem? m_purchaseItem;

        public ProductData(BillingItem item)
        {
            m_billingItem = item;
            m_type = Number(item.product_type_id) is { } type ? (PurchaseType)type : PurchaseType.None;
        }

        public string productId => m_billingItem.product_id;

        /// <summary>Empty when there are more than the game can count.</summary>
        public string addPoint => Number(m_billingItem.add_point) is { } points ? UIUtility.GetNumberInsertCommma(points) : "";

        internal static int? Number(string text) =>
            int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) ? value : null;
    }
}
