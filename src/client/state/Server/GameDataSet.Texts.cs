namespace yxMobile;

/// <summary>Texts that many windows share, in the language of the game.</summary>
public sealed partial class GameDataSet
{
    public static string MAPESCAPE_DIALOG_TEXT = "", MAPESCAPE_DIALOG_TEXT2 = "";
    public static string[] MAPESCAPE_DIALOG_BTNTEXT = [], MAPESCAPE_DIALOG_BTNTEXT2 = [];
    public static string CHALLENGEMAP_PRECONDITION_STR = "", PLAY_CONTINUE_STR = "";
    public static string ACCOUNT_POINT_NAME_ZQ = "", ACCOUNT_POINT_NAME_KETO = "", ACCOUNT_POINT_UNIT_NAME_ZQ = "", ACCOUNT_POINT_UNIT_NAME_KETO = "";
    public static string REPAIR_DISP_STR = "", CHARGE_DISP_STR = "", REPAIR_DRESSUP_DISP_STR = "", EXCHANGE_DISP_STR = "";
    public static string CHECK_FREEPOINT_DIALOG_STR = "", CHECK_FREEPOINT_DIALOG_YES = "", CHECK_FREEPOINT_DIALOG_NO = "";

    /// <summary>Names of the classes by their number; the last stands for none.</summary>
    public static readonly string[] classNameShort =
        ["FIG", "WIZ", "CLR", "ENC", "THF", "GRD", "ASN", "BIS", "WLK", "MGK", "MNK", "DGB", "DGL", "DGS", "SMR", "NNJ", "None"];

    /// <summary>Numbers of the texts.</summary>
    public static readonly int[] classNameFull = [.. Enumerable.Range(657, 16)];

    /// <summary>Once the texts are there.</summary>
    public static void initStaticStrings()
    {
        (MAPESCAPE_DIALOG_TEXT, MAPESCAPE_DIALOG_TEXT2) = (Util.getGameMessage(2086), Util.getGameMessage(2087));
        MAPESCAPE_DIALOG_BTNTEXT = [Util.getGameMessage(2088), Util.getGameMessage(2089)];
        MAPESCAPE_DIALOG_BTNTEXT2 = [Util.getGameMessage(2083), Util.getGameMessage(2089)];
        (CHALLENGEMAP_PRECONDITION_STR, PLAY_CONTINUE_STR) = (Util.getGameMessage(2090), Util.getGameMessage(2091));
        (ACCOUNT_POINT_NAME_ZQ, ACCOUNT_POINT_NAME_KETO) = (Util.getGameMessage(2094), Util.getGameMessage(2093));
        ACCOUNT_POINT_UNIT_NAME_ZQ = Util.getGameMessage(Util.isIPhone() || AppInfo.appId is 20 or 67 or 73 or 84 or 96 ? 2129 : 2092);
        ACCOUNT_POINT_UNIT_NAME_KETO = Util.getGameMessage(2093);
        (REPAIR_DISP_STR, CHARGE_DISP_STR) = (Util.getGameMessage(2095), Util.getGameMessage(2096));
        (REPAIR_DRESSUP_DISP_STR, EXCHANGE_DISP_STR) = (Util.getGameMessage(2097), Util.getGameMessage(2098));
        (CHECK_FREEPOINT_DIALOG_STR, CHECK_FREEPOINT_DIALOG_YES, CHECK_FREEPOINT_DIALOG_NO) = (Util.getGameMessage(2099),
            Util.getGameMessage(2100), Util.getGameMessage(2101));
    }
}
