namespace gameMainParts;

/// <summary>One place on the map of the world.</summary>
public sealed class WorldMapAreaData(
    int worldAreaId, int index, int id, string name, int x, int y, int z, bool enable, bool opened, bool hasTransStone, bool samePlace)
{
    public int m_worldAreaId = worldAreaId;

    /// <summary>In the server's list.</summary>
    public int m_index = index;

    /// <summary>The warp that leads there.</summary>
    public int m_id = id;

    public string m_name = name;

    /// <summary>On the model of the world.</summary>
    public int m_xpos = x, m_ypos = y, m_zpos = z;

    public bool m_enable = enable, m_opened = opened, m_hasTransStone = hasTransStone;

    /// <summary>The player stands there.</summary>
    public bool m_samePlace = samePlace;
}
