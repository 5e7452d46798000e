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
        (MAPESCAPE_DIALOG_TEXT, MAPESCAPE_DIALOG_TEXT2) = (Texts.TOWN_HINT, Texts.TOWN_QUESTION);
        MAPESCAPE_DIALOG_BTNTEXT = [Texts.TOWN_YES, Texts.TOWN_NO];
        MAPESCAPE_DIALOG_BTNTEXT2 = [Texts.TOWN_TITLE, Texts.TOWN_NO];
        (CHALLENGEMAP_PRECONDITION_STR, PLAY_CONTINUE_STR) = (Texts.AREA_CONDITIONS, Texts.LOGOUT_KEEP_PLAYING);
        (ACCOUNT_POINT_NAME_ZQ, ACCOUNT_POINT_NAME_KETO) = (Texts.POINTS_HEADING, Texts.POINTS_UNIT);
        ACCOUNT_POINT_UNIT_NAME_ZQ = Util.isIPhone() || AppInfo.appId is 20 or 67 or 73 or 84 or 96 ? Texts.POINTS_NAME_STORE : Texts.POINTS_NAME;
        ACCOUNT_POINT_UNIT_NAME_KETO = Texts.POINTS_UNIT;
        (REPAIR_DISP_STR, CHARGE_DISP_STR) = (Texts.DURABILITY_REPAIR, Texts.DURABILITY_CHARGE);
        (REPAIR_DRESSUP_DISP_STR, EXCHANGE_DISP_STR) = (Texts.DURABILITY_REPAIR_DRESS_UP, Texts.POINTS_EXCHANGE);
        (CHECK_FREEPOINT_DIALOG_STR, CHECK_FREEPOINT_DIALOG_YES, CHECK_FREEPOINT_DIALOG_NO) = (Texts.POINTS_FREE_QUESTION,
            Texts.ITEM_USE, Texts.POINTS_FREE_NO);
    }
}
