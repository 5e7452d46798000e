namespace yxMobile;

/// <summary>One kind of thing on a player's land.</summary>
public sealed partial class LandObjectDataSet
{
    public byte[] m_resourceHash = [];

    public string resourceName => NotBuilt.Yet<string>();
}
