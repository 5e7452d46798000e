namespace yxMobile;

/// <summary>The goods, in the three forms in which servers send them.</summary>
public sealed partial class CVendorWindow
{
    /// <summary>The lists of vendors who take account points, by vendor.</summary>
    private readonly Dictionary<int, CacheData> m_cacheList = [];

    /// <summary>The goods of the vendor who is wished for; null when the server has to send them.</summary>
    private CacheData? GoodsAtHand => _wish.TakesPoints && m_cacheList.GetValueOrDefault(_wish.VendorId) is { isValid: true } kept ? kept : null;

    /// <returns>How many kinds of goods there are.</returns>
    public int renewVendorDataFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, start: 0, length);
        body.skipString8(); // the vendor's name: the talk has told it
        m_vendorType = (VendorType)body.readInt8();
        ItemDataSet[]? goods = body.ReadList(body.readInt8(), VendorGoods.ReadPlain);
        if (goods is not null && body.leftSize() > 0)
        {
            VendorGoods.ReadMore(body, goods, VendorGoods.ReadPlainLook);
        }

        return TakeGoods(body, goods);
    }

    /// <summary>The goods of a vendor who takes account points. They come by themselves, and are kept.</summary>
    /// <inheritdoc cref="renewVendorDataFromByte"/>
    public int renewVendorPayItemDataFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, start: 0, length);
        ItemDataSet[]? goods = body.ReadList(body.readInt8(), VendorGoods.ReadPayItem);
        if (goods is not null && body.leftSize() > 0)
        {
            VendorGoods.ReadMore(body, goods, VendorGoods.ReadPayItemLook);
        }

        int vendorId = 0, expireSec = CacheData.Forever;
        if (body.leftSize() > 0)
        {
            (vendorId, expireSec) = (body.readInt32(), body.readInt32());
        }

        if (goods is not null && !body.IsCut && (vendorId == 0 || expireSec != 0))
        {
            int owner = vendorId != 0 ? vendorId : _wish.VendorId;
            m_cacheList[owner] = new(VendorType.PayItemVendor, goods, vendorId != 0 ? expireSec : CacheData.Forever);
        }

        if (_wish.IsForLater || _step == Step.Closed)
        {
            _wish = _wish with { IsForLater = false };
            return goods?.Length ?? 0;
        }

        m_vendorType = VendorType.PayItemVendor;
        return TakeGoods(body, goods);
    }

    /// <inheritdoc cref="renewVendorDataFromByte"/>
    public int renewVendorBuyItemData(BinaryAdapter body)
    {
        body.skipInt32();
        body.readSz2(); // the vendor's name
        m_vendorType = (VendorType)body.readInt8();
        body.skipInt32(); // when the list was made
        body.skipInt64();
        BinaryAdapter.ChunkBlock list = body.chunkBlockStart();
        ItemDataSet[]? goods = body.ReadList(body.readInt16(), VendorGoods.Read);
        list.end();
        return TakeGoods(body, goods);
    }

    private int TakeGoods(BinaryAdapter body, ItemDataSet[]? goods)
    {
        bool isWhole = goods is not null && !body.IsCut;
        m_vendorItemList = isWhole && goods!.Length > 0 ? goods : null;
        if (_step != Step.Trading) // else a list that comes late would count as the answer to a purchase
        {
            setNetResult(isWhole ? NET_RESULT_OK : NET_RESULT_NG, null);
        }

        return m_vendorItemList?.Length ?? 0;
    }

    /// <summary>One vendor's goods, for as long as the server allows.</summary>
    /// <param name="expireSec">Below 0 for ever, 0 not at all.</param>
    private sealed class CacheData(VendorType vendorType, ItemDataSet[] goods, int expireSec)
    {
        public const int Forever = -1;

        private readonly long m_startTime = JavaSystem.currentTimeMillisStatic();

        public VendorType m_vendorType => vendorType;

        public ItemDataSet[] m_vendorItemList => goods;

        public bool isValid => expireSec < 0 || JavaSystem.currentTimeMillisStatic() - m_startTime < expireSec * 1000L;
    }
}
