namespace zq3d;

public static partial class Utility
{
    public static readonly string fillStrSP = new(' ', 16);
    public static readonly string fillStr0 = new('0', 16);
    public const string singlebytesNum = " 0123456789abcdef-";
    public const string multibytesNum = "　０１２３４５６７８９ａｂｃｄｅｆ-";

    /// <summary>Empty pieces are kept.</summary>
    public static string[] split_string(string text, string separator) => text.Split(separator);
}
