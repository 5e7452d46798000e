namespace yxMobile;

public sealed partial class SoundManager
{
    public static SoundManager GetInstance() => NotBuilt.Yet<SoundManager>();

    public bool isLoadedCommonResources() => NotBuilt.Yet<bool>();

    public object[]? findResource(string id) => NotBuilt.Yet<object[]?>();

    public bool containsResource(string id) => NotBuilt.Yet<bool>();
}
