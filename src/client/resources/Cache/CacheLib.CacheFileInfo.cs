namespace yxMobile;

public static partial class CacheLib
{
    /// <summary>What a list knows of a file. Times are local.</summary>
    /// <param name="m_name">The resource id.</param>
    /// <param name="m_path">The same, or where it lies in what ships with the program.</param>
    /// <param name="m_fileSize">Bytes.</param>
    /// <param name="m_hashString">MD5; may be empty.</param>
    public sealed record CacheFileInfo(string m_name, string m_path, long m_fileSize, string m_hashString, DateTime m_expireDate, DateTime m_lastUpdateTime);
}
