namespace yxMobile;

/// <summary>One area of the world.</summary>
public sealed class CWorldMapAreaInfo(int id, string name)
{
    public int m_areaId = id;
    public string m_areaName = name;
}
