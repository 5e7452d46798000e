namespace yxMobile;

/// <summary>Leaving the party with a farewell, and the notice that the player has left.</summary>
public sealed class CPartyLeaveWindow() : WindowLayer<PartyLeaveWindow>(GameDataSet.CTRLMODE_PT_LEAVE, "CPartyLeaveWindow")
{
    private const int OkMessage = 750;

    private ResizableConfirmDialog? m_confirmDialog;

    public void cleanup() => closeLayer();

    public override bool isOpenLayer() => base.isOpenLayer() || m_confirmDialog.Live();

    public override void closeLayer()
    {
        base.closeLayer();
        if (m_confirmDialog.Live())
        {
            m_confirmDialog.Close();
        }
        m_confirmDialog = null;
    }

    /// <summary>Takes the place of the list.</summary>
    public void openConfirmDialog()
    {
        closeLayer();
        m_confirmDialog = ResizableConfirmDialog.CreateWindow();
        m_confirmDialog.InitWindow(Texts.PARTY_LEFT, OkMessage, closeLayer);
    }

    protected override PartyLeaveWindow Open(int param) => OpenTemplate(PartyLeaveWindow.Path);
}
