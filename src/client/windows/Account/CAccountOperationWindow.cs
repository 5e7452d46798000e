namespace yxMobile;

/// <summary>What can be done with the account. The screen that opens it runs it.</summary>
public sealed class CAccountOperationWindow()
    : WindowLayer<AccountOperationWindowView>(GameDataSet.CTRLMODE_ACCOUNT_DATA_OPERATION_WINDOW, "AccountOperationWindow")
{
    public void onClickAccountDataDelete()
    {
        CharacterSelect.TapAccountDelete();
        closeLayer();
    }

    [Spare]
    public void onClickClose() => closeLayer();

    protected override AccountOperationWindowView Open(int param)
    {
        AccountOperationWindowView view = OpenTemplate(AccountOperationWindowView.Path);
        view.AddAction(Texts.ACCOUNT_DELETE, "glyph_trash-can", ButtonKind.Danger, onClickAccountDataDelete);
        return view;
    }
}
