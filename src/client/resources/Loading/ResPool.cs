namespace yxMobile;

/// <summary>Keeps loaded assets that several users share.</summary>
public sealed partial class ResPool
{
    private static ResPool? s_common;

    public static ResPool getCommonPool() => s_common ??= new();

    public void proceed(float oneFrameSpeed) => NotBuilt.Yet();

    /// <param name="force">Also what is in use.</param>
    public void fastAllRelease(PoolType type, bool force) => NotBuilt.Yet();

    public enum PoolType
    {
        UNKNOWN = -1, NORMAL = 0, GAME_MAIN = 1, ALWAYS = 2
    }
}
