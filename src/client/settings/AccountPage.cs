namespace yxMobile;

/// <summary>The page of the settings for the signed-in account.</summary>
internal static class AccountPage
{
    public static bool IsOffered => GameDataSet.connectSessionId.Length > 0;

    /// <param name="addLine">Makes the next line of the page with its text.</param>
    /// <param name="view">Runs the deletion.</param>
    public static void Fill(Func<string, Flow> addLine, Node view)
    {
        if (GameDataSet.isGuestOnlyAccount)
        {
            addLine(Texts.ACCOUNT_GUEST); // what the mark on the button of the settings stands for
        }
        addLine(Texts.ACCOUNT_DATA).Button("DeleteAccount", Texts.ACCOUNT_DELETE, ButtonKind.Danger, height: OptionsView.ControlHeight)
            .Wide(OptionsView.ControlWidth).OnClick.Add(view.GetOrAdd<DeletionRunner>().Open);
    }
}
