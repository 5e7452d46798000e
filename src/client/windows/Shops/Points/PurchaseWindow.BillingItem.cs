using System.Globalization;

namespace yxMobile;

public sealed partial class PurchaseWindow
{
    /// <summary>What is in a pack. The numbers stand in messages.</summary>
    public enum PurchaseType
    {
        None, mKX, mKORB
    }

    /// <summary>A pack as the server describes it. Numbers are kept as texts.</summary>
    public sealed class BillingItem
    {
        public string app_id = "", product_id = "", product_type_id = "", product_name = "", price = "", thumbnail_name = "";
        public string add_point = "", add_point_free = "", order_id = "", callback = "", adjust_event_id = "";

        /// <summary>Seconds until any pack can be bought; 0 for at once.</summary>
        public int purchase_lock_time;

        public static BillingItem Read(BinaryAdapter body)
        {
            BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
            var item = new BillingItem();
            item.app_id = body.readSz2();
            item.product_id = body.readSz2();
            item.product_type_id = Write(body.readInt8());
            item.product_name = body.readSz2();
            item.price = Write(body.readInt32());
            item.thumbnail_name = body.readSz2();
            item.add_point = Write(body.readInt64());
            item.add_point_free = Write(body.readInt64());
            item.order_id = Write(body.readInt32());
            item.callback = body.readSz2();
            item.adjust_event_id = body.readSz2();
            item.purchase_lock_time = unchecked((int)body.readInt64());
            block.end();
            return item;
        }

        private static string Write(long value) => value.ToString(CultureInfo.InvariantCulture);
    }
}
