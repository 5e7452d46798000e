namespace yxMobile;

/// <summary>Pictures of collected items, by their ids. They stay for the life of the game state, and on the device for a day.</summary>
public sealed partial class CollectionItemImage
{
    private readonly Dictionary<int, ImageCache> m_imageList = [];

    /// <summary>Once for each picture.</summary>
    public void StartLoad(int id)
    {
        if (!m_imageList.ContainsKey(id))
        {
            (m_imageList[id] = new()).load($"{id}");
        }
    }

    public void Reload(int id) => m_imageList.GetValueOrDefault(id)?.load($"{id}");

    [Spare]
    public bool IsLoaded(int id) => m_imageList.GetValueOrDefault(id)?.getTexture() is not null;

    /// <summary>Also true for one that was never asked for.</summary>
    public bool IsError(int id) => m_imageList.GetValueOrDefault(id)?.isError() != false;

    /// <param name="texture">Null until it has come.</param>
    /// <returns>Whether it was asked for.</returns>
    public bool GetTexture(int id, out Texture? texture)
    {
        texture = m_imageList.GetValueOrDefault(id)?.getTexture();
        return m_imageList.ContainsKey(id);
    }
}
