namespace yxMobile;

/// <summary>The zone, when a player has made it.</summary>
public sealed partial class ZoneInNotifyDataSet
{
    /// <summary>A player's land.</summary>
    public bool m_landPublicAppDataType;
    public byte[] m_mapResourceHash = [], m_miniMapImageHash = [], m_mapBinHash = [];
    public LandObjectContainer m_landObjectContainer = new();

    /// <param name="data">Null for a zone of the game's own.</param>
    public static ZoneInNotifyDataSet? Parse(byte[]? data) => NotBuilt.Yet<ZoneInNotifyDataSet?>();

    public string dlMapResourceName => NotBuilt.Yet<string>();

    public string dlMinimapName => NotBuilt.Yet<string>();

    public string dlMapBinName => NotBuilt.Yet<string>();
}
