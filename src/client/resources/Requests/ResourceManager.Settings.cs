namespace yxMobile;

/// <summary>How files are fetched. The game modes choose.</summary>
public sealed partial class ResourceManager
{
    /// <summary>Instead of the number of a request: all that the observer has asked for.</summary>
    public const int AllRequests = -1;

    // Bytes of a block
    public const int REQUEST_BLOCK_SIZE_MIN = 30720;
    public const int REQUEST_BLOCK_SIZE_DEFAULT = 30720;
    public const int REQUEST_BLOCK_SIZE_MAX = 143360;
    public const int REQUEST_BLOCK_SIZE_MAX_TCP = 245760;
    public const int REQUEST_BLOCK_SIZE_MAX_TCP_MOVIE = 921600;
    public const int REQUEST_BLOCK_SIZE_EXT = 512000;

    public const int REQUEST_MODE_DEFAULT = 0;

    /// <summary>One block is on its way at a time.</summary>
    public const int REQUEST_MODE_SINGLE = 1;

    /// <summary>The largest block that anybody will ask for. Whoever reads messages makes room for it.</summary>
    private static int m_requestBlockSizeMax = REQUEST_BLOCK_SIZE_DEFAULT;

    /// <summary>Bytes of a block of files that are asked for from now on.</summary>
    private int m_requestBlockSize = REQUEST_BLOCK_SIZE_DEFAULT;

    private int m_requestMode;

    /// <summary>All files start at once, not a few at a time.</summary>
    private bool m_requestSomeFileMode;
    private bool m_requestSomeFileModeDefault;

    /// <summary>Files at a time.</summary>
    private readonly int m_multiStreamMax = Util.isPoorMemoryTerminal() ? 1 : 5;

    private FORCE_ERROR_MODE m_forceErrorMode;
    private int m_forceErrRndPercent = 100;

    public static int getRequestBlockSizeMax() => m_requestBlockSizeMax;

    public void setRequestBlockSizeMax(int size) => m_requestBlockSizeMax = size;

    public int getRequestBlockSize() => m_requestBlockSize;

    public void setRequestBlockSize(int size) => m_requestBlockSize = size;

    public bool getRequestSomeFileMode() => m_requestSomeFileMode;

    public void setRequestSomeFileMode(bool on) => m_requestSomeFileMode = on;

    public bool getRequestSomeFileModeDefault() => m_requestSomeFileModeDefault;

    public void setRequestSomeFileModeDefault(bool on) => m_requestSomeFileModeDefault = on;

    public void setRequestMode(int mode) => m_requestMode = mode;

    public void clearRequestMode() => m_requestMode = REQUEST_MODE_DEFAULT;

    public void setForceErrorMode(FORCE_ERROR_MODE mode, int percent)
    {
        m_forceErrorMode = mode;
        if (mode != FORCE_ERROR_MODE.NONE)
        {
            m_forceErrRndPercent = percent;
        }
    }

    private bool IsForced(FORCE_ERROR_MODE error) =>
        m_forceErrorMode == error && error != FORCE_ERROR_MODE.NONE && Util.nextRnd(99, false, true) < m_forceErrRndPercent;
}
