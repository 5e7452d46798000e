/*
 * Makes the shared engine at the first GetInstance call, and anew at the first one after
 * ClearInstance.
 */
namespace yxMobile;

public sealed partial class SoundManager
{
    private static SoundManager? s_instance;

    public static SoundManager GetInstance() => s_instance ??= new();

    public bool isLoadedCommonResources() => NotBuilt.Yet<bool>();

    public object[]? findResource(string id) => NotBuilt.Yet<object[]?>();

    public bool containsResource(string id) => NotBuilt.Yet<bool>();
}
