/*
 * Leads from a draw button to the start of the draw. When the notes are confirmed,
 * OnClickedPlayButton opens the price question at once. Otherwise it shows the notes,
 * CallbackAttentionDialog reports them to the server, and FinishAttentionConfirm goes on to the
 * question. m_playNum and m_fromPlayGacha carry the player's choice across these steps.
 */
namespace yxMobile;

/// <summary>The way to a draw: the notes once, then the question with its price.</summary>
public sealed partial class Gacha2Detail
{
    /// <summary>
    /// Kept in a field because the notes and the server's answer can lie between the click and the
    /// question.
    /// </summary>
    private int m_playNum;

    /// <summary>The notes were opened by a button that draws: the question about the price follows.</summary>
    private bool m_fromPlayGacha;

    private Gacha2ConfirmWindow? m_confirmWindow;

    public bool IsOpenConfirmDialog => m_confirmWindow.Live();

    public void OnClickedPlayButton(int playNum)
    {
        // Clicks are ignored while the question is open, so the number of draws cannot change
        // beneath it.
        if (!m_owner.IsEnableClickList || IsOpenConfirmDialog || m_gachaInfo is not { } info)
        {
            return;
        }

        m_playNum = playNum;
        if (info.gachaAttentionConfirmed)
        {
            OpenGachaConfirmWindow();
        }
        else
        {
            ShowNotes(fromPlay: true);
        }
    }

    /// <summary>The server knows that the player has read the notes.</summary>
    public void FinishAttentionConfirm()
    {
        // The flag is kept in the box's own data, so the next draw from it skips the notes.
        m_gachaInfo?.gachaAttentionConfirmed = true;
        m_owner.CloseNetworking();
        if (m_fromPlayGacha)
        {
            OpenGachaConfirmWindow();
        }
    }

    private void TapAttentionButton() => ShowNotes(fromPlay: false);

    private void TapOperationButton() => m_owner.OpenStorageWindow();

    private void ShowNotes(bool fromPlay)
    {
        if (m_owner.IsEnableClickList && m_gachaInfo is { } info)
        {
            m_fromPlayGacha = fromPlay;
            m_owner.OpenMessageWindow(Gacha2MessageWindow.WindowType.Large, Texts.MES_INDEX_GACHA2_NOTES, info.gachaAttention, Gacha2WindowController.State.Top, CallbackAttentionDialog);
        }
    }

    private void CallbackAttentionDialog()
    {
        if (m_gachaInfo is not { } info)
        {
            return;
        }

        if (!info.gachaAttentionConfirmed)
        {
            // The waiting display stays until FinishAttentionConfirm closes it.
            m_owner.OpenNetworking();
            Requests.clientBoxGachaAttentionConfirmed(info.gachaId, Gacha2WindowController.ATTENSION_CONFIRMTYPE_GACHA);
        }
        else if (m_fromPlayGacha)
        {
            // The notes were confirmed earlier, so no request is sent and the question follows
            // directly.
            OpenGachaConfirmWindow();
        }
    }

    private void OpenGachaConfirmWindow()
    {
        // Checked again, as this is also reached from callbacks long after the click; a second
        // question must not cover the first.
        if (!IsOpenConfirmDialog && m_gachaInfo is { } info)
        {
            m_confirmWindow = Gacha2ConfirmWindow.Create(m_owner.PopupRoot);
            m_confirmWindow.OpenBuyWindow(info, m_playNum, ConfirmPlayGacha, CancelConfirm);
        }
    }

    private void ConfirmPlayGacha()
    {
        // Forgotten before the draw starts, so that IsOpenConfirmDialog is false from here on. The
        // box is not null, since the question opens only with one and the field is never set back.
        m_confirmWindow = null;
        m_owner.StartGacha(m_gachaInfo!, m_playNum);
    }

    private void CancelConfirm() => m_confirmWindow = null;
}
