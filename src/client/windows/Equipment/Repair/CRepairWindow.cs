/*
 * Opens and closes the repair window as an exclusive layer and hands server answers on to it. The
 * opening parameter is an eWindowOpenType in number form; for the two kit origins openLayer
 * presses the matching button of the window itself, which skips the player's first choice.
 * m_bOpenFlag is what the layer reports as open, while the window reference is checked for life at
 * each read.
 */
namespace yxMobile;

/// <summary>Has worn equipment mended: at the smith's, from the menu, or with a repair kit out of the bag.</summary>
public sealed partial class CRepairWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_REPAIRWINDOW, "CTRLMODE_REPAIRWINDOW")
{
    private const int AboveField = 110; // also over the bag, which still fades out

    public int m_npcId { get; private set; }

    private bool m_bOpenFlag;

    /// <summary>Who opened it.</summary>
    public enum eWindowOpenType
    {
        FROM_BLACKSMITH, FROM_REPAIR_ITEM_EQUIP, FROM_REPAIR_ITEM_DRESS_UP
    }

    public eWindowOpenType openType { get; private set; }

    /// <summary>Null while it is closed.</summary>
    public RepairWindow? m_repairWindow
    {
        // A window destroyed from elsewhere also reads as null, so the ?. calls below skip it.
        get => field.Live() ? field : null;
        private set;
    }

    /// <summary>
    /// Needed again for each opening at a smith, since closeLayer sets the id back to 0.
    /// </summary>
    public void setRepairParameter(int npcId) => m_npcId = npcId;

    /// <summary>Another character plays.</summary>
    public void clear() => m_bOpenFlag = false;

    public override bool isOpenLayer() => m_bOpenFlag;

    public override bool openLayer(int param)
    {
        openType = (eWindowOpenType)param;
        m_repairWindow = ZQUITools.OpenPrefab(null, Template.Find(RepairWindow.Path), once: true, addDepth: AboveField)?.Get<RepairWindow>();
        m_bOpenFlag = m_repairWindow is not null;
        // Init comes before the button handlers, which need a window that already knows its owner.
        m_repairWindow?.Init(this);
        if (openType == eWindowOpenType.FROM_REPAIR_ITEM_DRESS_UP)
        {
            m_repairWindow?.OnClickedRepairDressUpButton();
        }
        else if (openType == eWindowOpenType.FROM_REPAIR_ITEM_EQUIP)
        {
            m_repairWindow?.OnClickedRepairEquipButton();
        }

        return m_bOpenFlag;
    }

    public override void closeLayer()
    {
        // A second close changes nothing. Unlike exitLayer alone, closing also resets the origin
        // and the npc id.
        if (m_bOpenFlag)
        {
            (openType, m_npcId) = (eWindowOpenType.FROM_BLACKSMITH, 0);
            exitLayer();
        }
    }

    public override void exitLayer()
    {
        m_bOpenFlag = false;
        // The dialog is reached through the window, so it must close before the window is
        // destroyed.
        m_repairWindow?.CloseDialog();
        ZQUITools.DestroyGameObject(m_repairWindow);
        m_repairWindow = null;
    }

    public void recvRepairItemLeftKit(List<ItemDataSet> kits) => m_repairWindow?.recvRepairItemLeftKit(kits);

    /// <summary>
    /// With no window the argument is not evaluated either, so the body stays unread.
    /// </summary>
    public void recvRepairItemBuyKitResult(BinaryAdapter body) => m_repairWindow?.RecvBuyKitResult(body.readInt32());
}
