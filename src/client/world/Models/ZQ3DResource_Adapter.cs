namespace yxMobile;

/// <summary>Loads the models of a zone.</summary>
public sealed partial class ZQ3DResource_Adapter
{
    public bool initialized => !NotBuilt.Yet<bool>(); // nobody should wait for it

    /// <summary>Runs across frames.</summary>
    public System.Collections.IEnumerator? load() => NotBuilt.Yet<System.Collections.IEnumerator?>();

    public bool loadModelResource(IDownloadResource?[] models, IProgressObserver obs) => NotBuilt.Yet<bool>();

    public bool unloadModelResource() => NotBuilt.Yet<bool>();

    public bool unload() => NotBuilt.Yet<bool>();
}
