namespace yxMobile;

/// <summary>What the guide says.</summary>
public static class ZozavurUtil
{
    /// <summary>Leaves out the signs that move the guide.</summary>
    public static string convertZozavurControlMessage(string message) => NotBuilt.Yet<string>();
}
