namespace yxMobile;

/// <summary>Loads a picture from the web, through the cache, into a widget.</summary>
public sealed partial class Gacha2CacheImage : Behaviour
{
    public Picture? m_texture;

    public enum State
    {
        Unknown, Loading, Complete, Error
    }

    /// <summary>Hears how a load has ended.</summary>
    public Action<State>? Loaded { get; init; }

    /// <param name="url">The folder, with its last slash.</param>
    public void LoadResource(string url, string fileName) => NotBuilt.Yet();

    public void CancelLoadResource() => NotBuilt.Yet();
}
