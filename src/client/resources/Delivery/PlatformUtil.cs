namespace yxMobile;

public static class PlatformUtil
{
    /// <summary>Stands in the names of stored records. This edition of the game goes by the phone's name.</summary>
    public static string platformNameString => "Android";
}
