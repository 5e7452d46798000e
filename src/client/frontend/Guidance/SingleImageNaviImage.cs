namespace yxMobile;

/// <summary>The pictures of guidances, by their ids. They stay for the life of the program, and on the device for a day.</summary>
public sealed class SingleImageNaviImage
{
    public const int DRESSUP = 1000;

    private readonly Dictionary<int, ServerPicture> m_imageList = [];

    public void startLoad(int naviId)
    {
        if (!m_imageList.ContainsKey(naviId))
        {
            (m_imageList[naviId] = new($"singleImageNavi/{naviId}")).Load();
        }
    }

    public void reload(int naviId) => m_imageList.GetValueOrDefault(naviId)?.Load();

    /// <summary>Also true for one that was never asked for.</summary>
    public bool isError(int naviId) => m_imageList.GetValueOrDefault(naviId)?.IsFailed != false;

    public bool isLoaded(int naviId) => m_imageList.GetValueOrDefault(naviId)?.Texture is not null;

    public bool getTexture(int naviId, out Texture? texture)
    {
        texture = m_imageList.GetValueOrDefault(naviId)?.Texture;
        return m_imageList.ContainsKey(naviId);
    }
}
