/*
 * Blocks the window while the server changes or renames a set. ShowCommunication notes what was
 * sent and opens a loading dialog; AwaitSetChange does nothing until
 * Game.m_dressupApiCommunication is false, then finishes or fails by the sign of
 * m_dressupApiResult.
 */
namespace yxMobile;

/// <summary>The wait for the server while it changes or renames a set.</summary>
public sealed partial class EquipDressupWindowControl
{
    /// <summary>
    /// Null while no answer is awaited, which makes AwaitSetChange return at once.
    /// </summary>
    private SendType? m_sendType;

    public enum SendType
    {
        ChangeSlotName, ChangeSlot
    }

    /// <summary>Nothing can be pressed until the answer comes.</summary>
    public void ShowCommunication(SendType sendType)
    {
        m_sendType = sendType;
        m_scene = Scene.Communication;
        // The dialog's callback takes the failure path, which ends in closing the window.
        dialogWindow.open(_ => FailSetChange($"{Texts.MES_INDEX_SP_30504}"), Texts.MES_INDEX_EQUIP_NETWORK_MSG, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: true);
    }

    private void AwaitSetChange()
    {
        if (m_sendType is not { } sent || Game.m_dressupApiCommunication)
        {
            return;
        }

        // Cleared first, so that one answer is handled once.
        m_sendType = null;
        dialogWindow.close();
        if (Game.m_dressupApiResult < 0)
        {
            FailSetChange($"{Texts.MES_INDEX_SP_30504}@ncode:{Game.m_dressupApiResult}");
            return;
        }

        m_scene = Scene.Normal;
        m_equipTopControl.SetDressupSlotListFlash(JobSet);
        if (sent == SendType.ChangeSlot)
        {
            OnChangedSlot();
        }
        else
        {
            m_equipTopControl.SetForcusDressupSlotFromLastFocus();
        }
    }

    /// <summary>What the window shows may not be true any more, so it closes.</summary>
    private void FailSetChange(string message)
    {
        (m_sendType, m_scene) = (null, Scene.Normal);
        dialogWindow.open(_ => OnClickClose(), message, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);
    }

    private void OnChangedSlot()
    {
        // The class is the one already chosen, so force asks for the change all the same.
        m_equipTopControl.changeJob(m_equipTopControl.JobId, force: true);
        if (m_mode is Mode.Select or Mode.Info)
        {
            m_equipTopControl.ClickLastSelected(isUpdateCharaRender: true);
        }

        m_topStatus.OnChangedDressupSlot(Game.m_myStatus, m_equipTopControl.IsAppearanceViewList);
    }
}
