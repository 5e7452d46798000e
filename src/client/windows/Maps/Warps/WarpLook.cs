namespace yxMobile;

/// <summary>The texts that the world map and the list of its places share.</summary>
public static class WarpLook
{
    /// <summary>What a warp costs is paid in these.</summary>
    public const string Coin = "ICO_MONEY_KORB";

    /// <param name="cost">Below 0 when the server named none.</param>
    public static string Priced(string message, long cost, long money = 0) =>
        message.Replace("<USEKORB>", $"{Math.Max(cost, 0):#,0}").Replace("<LEFTKORB>", $"{money:#,0}");

    /// <summary>Adds the closed help window to a view.</summary>
    /// <param name="depth">Above that of the view's panels.</param>
    public static CommonHelpWindowControl AddHelp(Node root, int depth) =>
        ZQUITools.OpenPrefab(root, Template.Find(CommonHelpWindowControl.Path), relayDepth: false, addDepth: depth)!.Get<CommonHelpWindowControl>()!;

    public static void OpenWarpHelp(this CommonHelpWindowControl help, CommonHelpWindowControl.Transition transition, Action? onClosed) =>
        help.Open(Texts.MES_INDEX_SKILLTREE_HELP_TITLE_00, Texts.MAP_WARP_HELP_TITLE, Texts.MAP_WARP_HELP,
            transition, isMask: true, onClosed);
}
