namespace zq3d;

/// <summary>Things that several models share.</summary>
public sealed partial class ObjPool
{
    private static ObjPool? s_instance;

    public static ObjPool getInstance() => s_instance ??= new();

    public void destroy() => NotBuilt.Yet();
}
