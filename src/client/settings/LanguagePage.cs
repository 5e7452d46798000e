namespace yxMobile;

/// <summary>The page of the settings for language and region. Both are read at the start, so the game starts anew for another one.</summary>
internal static class LanguagePage
{
    /// <param name="addLine">Makes the next line of the page with its text.</param>
    public static void Fill(Func<string, Flow> addLine)
    {
        Offer(addLine(Texts.SIGN_IN_LANGUAGE), LanguageWindow.Present, static () => LanguageWindow.Open(static restart => Ask(Texts.OPTION_LANGUAGE_RESTART, restart)));
        if (LocalizeSettings.GetRegionIdList().Count > 1)
        {
            Offer(addLine(Texts.OPTION_REGION), Texts.OPTION_REGION_CHANGE, AskForRegion);
        }
    }

    private static void Offer(Flow line, string text, Action click) =>
        line.Button("Change", text, height: OptionsView.ControlHeight).Wide(OptionsView.ControlWidth).OnClick.Add(click);

    /// <summary>The start asks for the region when there is none.</summary>
    private static void AskForRegion() => Ask(Texts.OPTION_REGION_RESTART, static () =>
    {
        GameDataSet.clientAccountActionNotify(GameDataSet.ACCOUNT_ACTION_TYPE_CHANGE_REGION, 0, 0, 0, LocalizeSettings.GetSelectedRegion(), "");
        LocalizeSettings.ResetSelectedRegion();
        GameLoop.RebootGameLoop();
    });

    private static void Ask(string question, Action restart)
    {
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
        dialog.SetMessageText(question);
        dialog.SetButtonText(0, Texts.MES_INDEX_DRAWLIB_03001);
        dialog.SetButtonText(1, Texts.MES_INDEX_DRAWLIB_03002);
        dialog.SetFocus(1);
        dialog.SetButtonAction(1, dialog.Close);
        dialog.SetButtonAction(0, () =>
        {
            dialog.Close();
            restart();
        });
    }
}
