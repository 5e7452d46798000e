/*
 * Keeps one entry per hold under the owner's name, and tells the registry when the last hold goes
 * or a new one comes, so that its table of unheld loads follows the count.
 */
namespace yxMobile;

/// <summary>Who uses a load.</summary>
public partial class DownloadResourceInfo
{
    /// <summary>One entry for each hold.</summary>
    private readonly List<string> m_refNameMap = [];

    /// <summary>Where the registry keeps it, when that is not under its id.</summary>
    private string? m_deleteName_ID;

    public DownloadResourceInfoManager? manager { get; set; }

    public int refCounter => m_refNameMap.Count;

    public float delElapsedTime { get; private set; }

    public bool fastReleaseHintFlag { get; set; }

    public string deleteDownloadID => m_deleteName_ID ?? m_name_ID;

    public void setDeleteDownloadID(string id) => m_deleteName_ID = id;

    public void addDelElapsedTime(float t) => delElapsedTime += t;

    public void incRefCounter(string owner)
    {
        m_refNameMap.Add(owner);
        delElapsedTime = 0;
        fastReleaseHintFlag = false;
        manager?.removeDeleteLink(this);
    }

    public void decRefCounter(string owner)
    {
        // An owner without a hold changes nothing. With holds "a", "a" and "b", one call for "a"
        // leaves two.
        if (m_refNameMap.Remove(owner) && refCounter == 0)
        {
            delElapsedTime = 0;
            manager?.addDeleteLink(this);
        }
    }
}
