namespace yxMobile;

/// <summary>One kind of object that a player's land offers. It holds its package from the attachment until it is disposed.</summary>
public sealed class LandObjectDataSet(string approvedType, string resourceId, string resourceName, byte[] resourceHash)
{
    private const string Owner = nameof(LandObjectDataSet);

    public readonly string m_approvedType = approvedType, m_resourceId = resourceId;

    /// <summary>The name of its model inside the package.</summary>
    public readonly string m_resourceName = resourceName;

    /// <summary>MD5 of the package.</summary>
    public readonly byte[] m_resourceHash = resourceHash;

    private IDownloadResource? m_dlRes;
    private string? m_cachedMapResourceName;

    public string resourceId => m_resourceId;

    /// <summary>The name under which its package is downloaded.</summary>
    public string resourceName =>
        m_cachedMapResourceName ??= (m_approvedType == "land" ? "LO_UGC_LAND_OBJ_" : "LO_UGC_LAND_MODEL_") + m_resourceName;

    /// <summary>Null until the package is attached.</summary>
    public IDownloadResource? downloadResource => m_dlRes;

    /// <summary>A package that was attached before is released.</summary>
    public void SetResource(IDownloadResource dlRes)
    {
        dlRes.incRefCounter(Owner);
        Dispose();
        m_dlRes = dlRes;
    }

    public void Dispose()
    {
        m_dlRes?.decRefCounter(Owner);
        m_dlRes = null;
    }
}
