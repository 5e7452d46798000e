namespace yxMobile;

/// <summary>Pictures of collected items, by their ids. They stay for the life of the game state, and on the device for a day.</summary>
public sealed class CollectionItemImage
{
    private readonly Dictionary<int, ServerPicture> m_imageList = [];

    /// <summary>Once for each picture.</summary>
    public void StartLoad(int id)
    {
        if (!m_imageList.ContainsKey(id))
        {
            (m_imageList[id] = new($"collection/{id}")).Load();
        }
    }

    public void Reload(int id) => m_imageList.GetValueOrDefault(id)?.Load();

    [Spare]
    public bool IsLoaded(int id) => m_imageList.GetValueOrDefault(id)?.Texture is not null;

    /// <summary>Also true for one that was never asked for.</summary>
    public bool IsError(int id) => m_imageList.GetValueOrDefault(id)?.IsFailed != false;

    /// <param name="texture">Null until it has come.</param>
    /// <returns>Whether it was asked for.</returns>
    public bool GetTexture(int id, out Texture? texture)
    {
        texture = m_imageList.GetValueOrDefault(id)?.Texture;
        return m_imageList.ContainsKey(id);
    }
}
