/*
 * Keeps what the player is told about waiting deliveries and about support from others, and
 * answers whether a pop-up or a question is due. The setters and recvSupportDataFromByte store the
 * state; the queries only combine it with the tutorial zone, active events, options and current
 * buffs, and change nothing. The flags for a shown pop-up and for a confirmed box are cleared by
 * separate methods, so one can be reset without the other.
 */
namespace yxMobile;

/// <summary>Items that wait in the delivery box, and the support of other players.</summary>
public sealed partial class GameDataSet
{
    public const int DELIVERY_DUKIT_FLAG_NONE = 0, DELIVERY_DUKIT_FLAG_COMP = 1, DELIVERY_DUKIT_FLAG_SEP = 2;
    internal const long MostMoney = 0x7FFFFFFF00000000;

    /// <summary>Items wait; their pop-up was shown; the player has confirmed it.</summary>
    private bool m_isDeliveryItem, m_isExistPopupCheckDeliveryItem, m_confirmDeliveryBoxFlag;

    /// <summary>Which dress-up kits are among them.</summary>
    private int m_deliveryItemDUKitFlags;

    private string m_lastCheckDeliveryItemNewInfoDate = "";

    private long m_supportMoney;
    private int m_supportedCount, m_supportedUserCount;
    private string m_supportBuffName = "", m_supportedUserName = "";

    /// <summary>The support was confirmed.</summary>
    private bool m_confirmSupportGetFlag;

    public bool isExistDeliveryItem() => m_isDeliveryItem;

    public void setDeliveryItem(bool waits) => m_isDeliveryItem = waits;

    public void setDeliveryItemDUKitFlags(int flags) => m_deliveryItemDUKitFlags = flags;

    [Spare]
    public bool isDeliveryItemDUKit() => isDeliveryItemDUKitComp() || isDeliveryItemDUKitSep();

    /// <summary>
    /// Each kind of kit has a bit of its own, so flags of 3 make both this test and the next one
    /// true.
    /// </summary>
    public bool isDeliveryItemDUKitComp() => (m_deliveryItemDUKitFlags & DELIVERY_DUKIT_FLAG_COMP) != 0;

    public bool isDeliveryItemDUKitSep() => (m_deliveryItemDUKitFlags & DELIVERY_DUKIT_FLAG_SEP) != 0;

    [Spare]
    public bool isPopupDeliveryItem() => m_isDeliveryItem && !m_isExistPopupCheckDeliveryItem && !isTutorialZone();

    /// <summary>
    /// Stricter than the pop-up test: it needs all of that and a box not yet confirmed.
    /// </summary>
    [Spare]
    public bool isOpenConfirmDeliveryBox() => isPopupDeliveryItem() && !m_confirmDeliveryBoxFlag;

    public void clearExistPopupCheckDeliveryItem() => m_isExistPopupCheckDeliveryItem = false;

    public void clearConfirmDeliveryBoxFlag() => m_confirmDeliveryBoxFlag = false;

    public string getLastCheckDeliveryItemNewInfoDate() => m_lastCheckDeliveryItemNewInfoDate;

    public void setLastCheckDeliveryItemNewInfoDate(string date) => m_lastCheckDeliveryItemNewInfoDate = date;

    public void recvSupportDataFromByte(byte[] bytes, int length)
    {
        // An empty message keeps the earlier support values instead of zeroing them.
        if (length <= 0)
        {
            return;
        }
        var body = new BinaryAdapter(bytes, 0, length);
        m_supportMoney = body.readInt64();
        m_supportedCount = body.readInt32();
        m_supportBuffName = body.readString8S();
        m_supportedUserName = body.readString8S();
        m_supportedUserCount = body.readInt32();
    }

    /// <summary>
    /// Without a buff list the chain gives null, and the comparison with true turns that into
    /// false.
    /// </summary>
    [Spare]
    public bool hasSupportBuff() =>
        m_myStatus.m_buff_detail?.Any(static buff => (buff.m_flags & PlayerDataSet.BUFF_DETAIL_FLAG_SUPPORT_BUFF) != 0) == true;

    /// <summary>The player is to be asked to take the support.</summary>
    [Spare]
    public bool isOpenConfirmSupport()
    {
        // Either one is enough: a buff name with money 0 counts, an empty name with money 0 does
        // not.
        bool bringsSomething = m_supportBuffName.Length > 0 || m_supportMoney > 0;
        return bringsSomething && !m_confirmSupportGetFlag && !hasSupportBuff()
            && !Npcs.isActiveEvent() && !Options.isAutoPepEffect();
    }

    /// <summary>The support is to be taken without asking.</summary>
    [Spare]
    public bool checkAutoPepEffect() => Options.isAutoPepEffect();
}
