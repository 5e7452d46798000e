namespace yxMobile;

/// <summary>Offers a party that the server puts together.</summary>
public sealed class CAutoPartyWindow()
    : WindowLayer<ResizableYesOrNoDialog>(GameDataSet.CTRLMODE_AUTO_PARTY_CONFIRM_WINDOW, "AutoPartyWindow")
{
    /// <summary>Another character plays.</summary>
    public void initialize() => closeLayer();

    public override bool isReturnMenu() => false;

    public void requestAutoParty() => PartyCommand.AnswerAutoParty(wanted: true);

    public void cancelAutoParty() => PartyCommand.AnswerAutoParty(wanted: false);

    protected override ResizableYesOrNoDialog Open(int param)
    {
        ResizableYesOrNoDialog dialog = OpenQuestion(Texts.MES_INDEX_AUTO_PARTY_INVITE, Texts.MES_INDEX_AUTO_PARTY_BUTTON1, Texts.MES_INDEX_AUTO_PARTY_BUTTON2,
            requestAutoParty, cancelAutoParty);
        dialog.SetFocus(0);
        return dialog;
    }
}
