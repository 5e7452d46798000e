namespace yxMobile;

/// <summary>The page of the settings for language and region. Both are read at the start, so the game starts anew for another one.</summary>
internal static class LanguagePage
{
    private const int ButtonWidth = 240, ButtonHeight = 36;

    public static string Tab => Util.getGameMessageFromLabel("SIGN_IN_LANGUAGE", "Language");

    /// <param name="makeLine">Makes the next line of the page with its text.</param>
    /// <param name="right">The right end of what changes the option.</param>
    public static void Fill(Func<string, Node> makeLine, float right)
    {
        Offer(makeLine(Tab), LanguageWindow.Present, right, LanguageWindow.Open);
        if (LocalizeSettings.GetRegionIdList().Count > 1)
        {
            Offer(makeLine(Util.getGameMessageFromLabel("OPTION_REGION")), Util.getGameMessageFromLabel("OPTION_REGION_CHANGE"), right, AskForRegion);
        }
    }

    private static void Offer(Node line, string text, float right, Action click) =>
        line.TextButton("Change", text, ButtonKind.Plain, right - ButtonWidth / 2f, 0, ButtonWidth, click, height: ButtonHeight);

    /// <summary>The start asks for the region when there is none.</summary>
    private static void AskForRegion()
    {
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
        dialog.SetMessageText(Util.getGameMessageFromLabel("OPTION_REGION_RESTART"));
        dialog.SetButtonText(0, Util.getGameMessageFromLabel("MES_INDEX_DRAWLIB_03001"));
        dialog.SetButtonText(1, Util.getGameMessageFromLabel("MES_INDEX_DRAWLIB_03002"));
        dialog.SetFocus(1);
        dialog.SetButtonAction(1, dialog.Close);
        dialog.SetButtonAction(0, () =>
        {
            dialog.Close();
            GameDataSet.clientAccountActionNotify(GameDataSet.ACCOUNT_ACTION_TYPE_CHANGE_REGION, 0, 0, 0, LocalizeSettings.GetSelectedRegion(), "");
            LocalizeSettings.ResetSelectedRegion();
            GameLoop.RebootGameLoop();
        });
    }
}
