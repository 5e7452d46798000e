namespace yxMobile;

/// <summary>The classes of characters.</summary>
public sealed partial class GameDataSet
{
    public const int CLASS_FIGHTER = 0, CLASS_WIZARD = 1, CLASS_CLERIC = 2, CLASS_THIEF = 4;

    public static string getClassName(int n, bool bFullName) =>
        (uint)n >= (uint)classNameFull.Length ? classNameShort[^1] : bFullName ? Util.getGameMessage(classNameFull[n]) : classNameShort[n];
}
