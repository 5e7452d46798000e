namespace yxMobile;

/// <summary>Marks a window of which one is open at a time.</summary>
[Spare]
public sealed class ZQUIExclusiveLayer : Behaviour
{
    public int m_layerId;
    public string m_layerName = "";

    public int ExclusiveLayerId
    {
        get => m_layerId;
        set => m_layerId = value;
    }

    public string ExlusiveLayerName
    {
        get => m_layerName;
        set => m_layerName = value;
    }
}
