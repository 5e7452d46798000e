/*
 * Holds the state of one slot; MdlBase makes the decisions. File names come from a primary and a
 * secondary pattern, and made textures are remembered by id. The download fields describe at most
 * one running fetch and one parked request, which Park overwrites and ClearParked empties. The
 * setters check nothing, so the caller must keep the flag, the ids and the names in step.
 */
namespace zq3d;

/// <summary>One texture slot of a model: the names of its textures, those that were made already, and its download.</summary>
public sealed class TexturePattern(string name)
{
    /// <summary>By texture id.</summary>
    internal readonly Dictionary<int, SlotTexture> m_textures = [];

    /// <summary>
    /// Either may be empty, so callers ask isTextureFileName_Primary or isTextureFileName_Secondary
    /// before they use a name.
    /// </summary>
    private TextureFileNamePattern m_primaryPattern = new(), m_secondaryPattern = new();
    private bool m_dlRequesting, m_dlError;

    // The download that runs.
    private int m_dlId, m_dlAttachId, m_dlReqId;
    private string? m_dlUgcResourceName;

    // What was asked for meanwhile; -1 for nothing.
    private int m_dlNextId = -1, m_dlNextAttachId = -1;
    private string? m_dlNextUgcResourceName;

    /// <summary>Milliseconds of the system clock; 0 before the first retry.</summary>
    private long m_retryTime;

    /// <summary>
    /// Passed to RetryWait.IsOver together with the retry time, to tell whether the next try is
    /// due.
    /// </summary>
    private int m_retryCnt;

    public string getName() => name;

    public string? getTextureFileName_Primary(int index, string? ugcResourceName) => FileName(m_primaryPattern, index, ugcResourceName);

    public string? getTextureFileName_Secondary(int index, string? ugcResourceName) => FileName(m_secondaryPattern, index, ugcResourceName);

    public bool isTextureFileName_Primary() => !m_primaryPattern.IsEmpty();

    public bool isTextureFileName_Secondary() => !m_secondaryPattern.IsEmpty();

    /// <summary>
    /// Null is stored as an empty pattern, after which isTextureFileName_Primary is false. The
    /// result is true in each case.
    /// </summary>
    public bool setTextureFileNamePattern_Primary(string? pattern)
    {
        m_primaryPattern.SetPattern(pattern);
        return true;
    }

    public bool setTextureFileNamePattern_Secondary(string? pattern)
    {
        m_secondaryPattern.SetPattern(pattern);
        return true;
    }

    /// <summary>
    /// A swap rather than a copy: the old primary pattern remains as the secondary one and can
    /// still be tried. A second call undoes the first.
    /// </summary>
    public bool moveTextureFileNameSecondary2Primary()
    {
        (m_primaryPattern, m_secondaryPattern) = (m_secondaryPattern, m_primaryPattern);
        return true;
    }

    /// <summary>
    /// True from the request until the package arrives or the request is refused; meanwhile MdlBase
    /// parks other choices for this slot.
    /// </summary>
    public bool isDlRequesting() => m_dlRequesting;

    public void setDlRequesting(bool requesting) => m_dlRequesting = requesting;

    public bool isDlError() => m_dlError;

    /// <summary>
    /// Separate from the busy flag: the package has come, but no texture could be made from it.
    /// </summary>
    public void setDlError(bool error) => m_dlError = error;

    public long getRetryTime() => m_retryTime;

    public void setRetryTime(long time) => m_retryTime = time;

    public int getRetryCnt() => m_retryCnt;

    /// <summary>
    /// Stops at 32767 instead of overflowing; reloadTexture already stops counting at its own,
    /// lower limit.
    /// </summary>
    public void incRetryCnt() => m_retryCnt = Math.Min(m_retryCnt + 1, short.MaxValue);

    public int getDlId() => m_dlId;

    public void setDlId(int texId) => m_dlId = texId;

    /// <summary>
    /// Three cases: -1 for nothing parked, 0 for the first texture, and above 0 for another one.
    /// </summary>
    public int getDlNextId() => m_dlNextId;

    public void setDlNextId(int texId) => m_dlNextId = texId;

    /// <summary>
    /// The data id from the download list, not the texture id; an arriving package is matched by
    /// it.
    /// </summary>
    public int getDlReqId() => m_dlReqId;

    public void setDlReqId(int dataId) => m_dlReqId = dataId;

    public string? getDlUgcResourceName() => m_dlUgcResourceName;

    public void setDlUgcResourceName(string? ugcResourceName) => m_dlUgcResourceName = ugcResourceName;

    public string? getDlNextUgcResourceName() => m_dlNextUgcResourceName;

    public void setDlNextUgcResourceName(string? ugcResourceName) => m_dlNextUgcResourceName = ugcResourceName;

    public int getDlAttachId() => m_dlAttachId;

    public void setDlAttachId(int attachId) => m_dlAttachId = attachId;

    public int getDlNextAttachId() => m_dlNextAttachId;

    public void setDlNextAttachId(int attachId) => m_dlNextAttachId = attachId;

    /// <summary>Notes what to show when the download has ended.</summary>
    internal void Park(int texId, string? ugcResourceName, int attachId)
    {
        setDlNextId(texId);
        setDlNextUgcResourceName(ugcResourceName);
        setDlNextAttachId(attachId);
    }

    /// <summary>
    /// Sets the same values that a new slot starts with.
    /// </summary>
    internal void ClearParked() => Park(-1, null, -1);

    /// <summary>
    /// A ugcResourceName overrides pattern and index: "abc" gives "abc_00" for index 7 and even for
    /// -1. Without one, a negative index gives null.
    /// </summary>
    private static string? FileName(TextureFileNamePattern pattern, int index, string? ugcResourceName) =>
        !string.IsNullOrEmpty(ugcResourceName) ? ugcResourceName + "_00" : index < 0 ? null : pattern.MakeFileName(index);
}
