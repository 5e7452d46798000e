namespace yxMobile;

public static partial class InputPoller
{
    /// <summary>How many of the points are in use in this frame.</summary>
    public static int CountPoint => NotBuilt.Yet<int>();

    public static PointInfo[] Points => NotBuilt.Yet<PointInfo[]>() ?? [];

    /// <summary>Forgets touches and sticks.</summary>
    public static void Reset() => NotBuilt.Yet();
}
