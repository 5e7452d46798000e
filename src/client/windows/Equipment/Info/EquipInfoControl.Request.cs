/*
 * Carries a decision to the server and follows it through the bits of m_netStatus. OnClickDecide
 * sends a set of clothes or an ordinary item command, and Wait sets the start bit and opens the
 * dialog. Answers only add bits and a message; Proceed, run from the window's Frame, notices when
 * they suffice and puts the message into the dialog. Closing the dialog ends in
 * OnNetConfirmResult, which refreshes the panels or, after a timeout, shows an error.
 */
using static yxMobile.EquipDressupWindowControl;
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The decision, and the wait for the server: the window's dialog tells the result, and leads back when it closes.</summary>
public sealed partial class EquipInfoControl
{
    private const int NET_STATUS_STOP = 0, NET_STATUS_START = 1, NET_STATUS_ITEM_LIST = 2, NET_STATUS_ITEM_COMMAND = 4, NET_STATUS_ERROR = 8;
    private const int LinkIsFull = -3, LinkWhileCasting = -8;

    private int m_netStatus;
    private string m_netResultMsg = "";

    private bool IsWaiting => (m_netStatus & NET_STATUS_START) != 0;

    public void OnClickDecide()
    {
        // Negative ids pass only for looks, where they switch one off. The status test keeps a
        // second press from sending again during a wait.
        if (m_lItemId < 0 && !ChoosesLook || !_decide.IsEnabled || m_netStatus != NET_STATUS_STOP)
        {
            return;
        }

        int request = Game.generateItemCommandReqNo();
        resetNetStatus();
        if (Game.isMyDead())
        {
            return;
        }

        // Removal differs between the two paths: the item command sends the item's id with slot 0,
        // whereas the request for clothes leaves the piece out of its entry.
        if (m_dressUpFlag)
        {
            clientDressUpLinkCommandRequest();
        }
        else if (Requests.clientItemCommandNotify(SendMessage.ITEM_COMMAND_ID_EQUIP_FOR_CLASS, m_lItemId,
            m_removeFlag ? 0 : m_slot, m_jobId, request))
        {
            Game.setSendedItemCommandReqNo(request);
            Wait();
        }
    }

    /// <summary>Once a frame.</summary>
    public void Proceed()
    {
        if (IsWaiting && isNetStatusComplete())
        {
            _window.ResetLoadingWait(m_netResultMsg);
            // Ends the wait, so a later answer changes neither the status nor the message now
            // shown.
            resetNetStatus();
        }
    }

    /// <summary>Answers that nobody waits for come from other windows' requests.</summary>
    public void recvItemCommandResult(int itemCommand, CItemWindow.ItemCommandResult result)
    {
        // Clothes have their own answer in recvDressUpLinkCommandResult, so an item command's
        // result must not end their wait.
        if (!IsWaiting || m_dressUpFlag || itemCommand is not (SendMessage.ITEM_COMMAND_ID_EQUIP_FOR_CLASS or SendMessage.ITEM_COMMAND_ID_EQUIP))
        {
            return;
        }

        if (result < 0)
        {
            Finish(NET_STATUS_ERROR, result == CItemWindow.ItemCommandResult.RESULT_ERROR_CASTING
                ? Texts.MES_INDEX_EQUIP_FAILED_CASTING
                : $"{Texts.MES_INDEX_SP_30504}({result})");
        }
        else
        {
            // Only half of a success: the wait goes on until syncItemListNotify has added its bit
            // too, in whichever order the two arrive.
            FinishWell(NET_STATUS_ITEM_COMMAND);
        }
    }

    /// <summary>
    /// Outside a wait this adds nothing. A bit left behind would make OnClickDecide refuse the next
    /// decision.
    /// </summary>
    public void syncItemListNotify() => m_netStatus |= IsWaiting ? NET_STATUS_ITEM_LIST : 0;

    /// <summary>No item list follows.</summary>
    public void recvDressUpLinkCommandResult(int result)
    {
        if (IsWaiting)
        {
            if (result < 0)
            {
                Finish(NET_STATUS_ERROR, result switch
                {
                    LinkIsFull => Texts.MES_INDEX_EQUIP_FAILED_REASON_FULL,
                    LinkWhileCasting => Texts.MES_INDEX_EQUIP_FAILED_CASTING,
                    _ => $"{Texts.MES_INDEX_EQUIP_FAILED_MESSAGE}({result})",
                });
            }
            else
            {
                FinishWell(NET_STATUS_ITEM_LIST | NET_STATUS_ITEM_COMMAND);
            }
        }

        // True when the off entry is taken away from the outfit slot. The top panel is told so,
        // and is updated after a failure or an unawaited answer as well.
        bool outfitIsBack = ChoosesLook && m_removeFlag && m_slot == ITEM_EQUIP_SLOT_SETUP && m_lItemId is ITEM_ID_APPEARANCE_OFF or ITEM_ID_DRESSUP_OFF;
        _window.m_equipTopControl.setMode(EquipTopControl.Mode.DressUpEquip, selectSlot: -1, updateStatus: true, slotNumChanged: outfitIsBack);
    }

    private void FinishWell(int status)
    {
        Sounds.PlaySE(PlaySE_ID.EquipChange);
        Finish(status, m_removeFlag ? Texts.MES_INDEX_SP_00727 : Texts.MES_INDEX_SP_00728);
    }

    private void Finish(int status, string message)
    {
        string title = !m_dressUpFlag ? "" : ChoosesLook ? Texts.MES_INDEX_EQUIP_APPEARANCE_TITLE : Texts.MES_INDEX_EQUIP_STATUS_TITLE;
        m_netStatus |= status;
        // The title's own mark is dropped because the title, if there is one, follows the item
        // name in brackets.
        m_netResultMsg = message.Replace("<EQUIP_TITLE>", "").Replace("<ITEM_NAME>", Tone.Title.Mark(DecidedName()) + (title.Length > 0 ? $" ({title})" : ""));
    }

    private string DecidedName() => !m_dressUpFlag ? Game.findItemDataSet(m_lItemId)?.getName() ?? "" : EquipType switch
    {
        EquipType.Appearance => (OffItem() ?? DressUpWindow!.m_selectedApperanceItem)?.getName() ?? "",
        EquipType.Sub => DressUpWindow!.m_selectedSubItem?.getName() ?? "",
        EquipType.Main => DressUpWindow!.m_selectedMainItem?.getName() ?? "",
        _ => "",
    };

    private ItemDataSet? OffItem() => m_lItemId switch
    {
        ITEM_ID_DRESSUP_OFF => getDressupOffItem(m_slot),
        ITEM_ID_APPEARANCE_OFF => getAppearanceOffItem(m_slot),
        _ => null,
    };

    private void Wait()
    {
        // Assigned, not added, so that no bit of an earlier request can complete this one.
        m_netStatus = NET_STATUS_START;
        _window.OpenEquipNetworkMsgDialog(OnNetConfirmResult);
    }

    private void OnNetConfirmResult(DialogWindow.Status status)
    {
        // Closing the dialog early also gives up the wait; an answer that comes later is no longer
        // matched to it.
        resetNetStatus();
        if (status == DialogWindow.Status.Timeout)
        {
            _window.OpenNetworkErrorMsgDialog(callback: null);
            return;
        }

        _window.OnCloseInfo();
        _window.m_topStatus.ResetData(disabled: false);
    }

    private void resetNetStatus() => (m_netStatus, m_netResultMsg) = (NET_STATUS_STOP, "");

    private bool isNetStatusComplete()
    {
        // An error alone is enough: 1 + 8 completes. Success needs both parts: 1 + 4 still waits,
        // 1 + 2 + 4 completes.
        const int both = NET_STATUS_ITEM_LIST | NET_STATUS_ITEM_COMMAND;
        return (m_netStatus & NET_STATUS_ERROR) != 0 || (m_netStatus & both) == both;
    }
}
