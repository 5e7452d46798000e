namespace yxMobile;

/// <summary>Tells the makers all about a target.</summary>
public static class GMTargetInfo
{
    public static void Parse(BinaryAdapter binAdp) => NotBuilt.Yet();
}
