namespace yxMobile;

/// <summary>Texts that many windows share, in the language of the game.</summary>
public sealed partial class GameDataSet
{
    private static string ACCOUNT_POINT_NAME_ZQ = "", ACCOUNT_POINT_NAME_KETO = "", ACCOUNT_POINT_UNIT_NAME_ZQ = "", ACCOUNT_POINT_UNIT_NAME_KETO = "";

    /// <summary>Names of the classes by their number; the last stands for none.</summary>
    private static readonly string[] classNameShort =
        ["FIG", "WIZ", "CLR", "ENC", "THF", "GRD", "ASN", "BIS", "WLK", "MGK", "MNK", "DGB", "DGL", "DGS", "SMR", "NNJ", "None"];

    /// <summary>Numbers of the texts.</summary>
    public static readonly int[] classNameFull = [.. Enumerable.Range(657, 16)];

    /// <summary>Once the texts are there.</summary>
    public static void initStaticStrings()
    {
        (ACCOUNT_POINT_NAME_ZQ, ACCOUNT_POINT_NAME_KETO) = (Texts.POINTS_HEADING, Texts.POINTS_UNIT);
        ACCOUNT_POINT_UNIT_NAME_ZQ = Util.isIPhone() || AppInfo.appId is 20 or 67 or 73 or 84 or 96 ? Texts.POINTS_NAME_STORE : Texts.POINTS_NAME;
        ACCOUNT_POINT_UNIT_NAME_KETO = Texts.POINTS_UNIT;
    }
}
