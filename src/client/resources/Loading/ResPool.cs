namespace yxMobile;

/// <summary>Keeps loaded assets that several users share.</summary>
public sealed partial class ResPool
{
    private static ResPool? s_common;

    public static ResPool getCommonPool() => s_common ??= new();

    public void proceed(float oneFrameSpeed) => NotBuilt.Yet();
}
