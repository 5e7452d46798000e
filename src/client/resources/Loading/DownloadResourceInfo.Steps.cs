/*
 * Carries a load from waiting to its result, at most one step a frame, driven by calls of state or
 * proceed. StartIfFree turns a waiting load into one request that fits its type. Later steps take
 * the result: TakeBytes from a web read, TakeText from a built-in text, while ReadOwnFile reads a
 * plain file directly. The last two go on as Type.BINARY, and a text whose id names a package
 * passes StartIfFree again to be opened. state is worked out from the type, the error,
 * m_startWaiting and the requests, so these must change together.
 */
namespace yxMobile;

/// <summary>From the start to the end of the loading.</summary>
public partial class DownloadResourceInfo
{
    // What runs in the background; at most one of them
    private ResWWW? m_www;
    private PackageRequest? m_bundleFromBin;
    private PackageRequest? m_streamingAssetsReq;
    private AssetRequest? m_resourcesReq;

    /// <summary>
    /// True while the work has yet to begin. Until then state says Loading, unless there is an
    /// error, and assetBundle looks at no request.
    /// </summary>
    private bool m_startWaiting;

    /// <summary>Something was let go; nothing starts any more.</summary>
    private bool m_disposed;

    private int m_lastProceedFrameCounter;

    // Milliseconds
    private long m_loadStartTime = JavaSystem.currentTimeMillisStatic();
    private long m_loadTime = -1;

    public DownloadState state
    {
        get
        {
            proceed();
            // Type.NONE wins over the error: a load built with an unsupported type has an error
            // text and yet reports None.
            DownloadState now = m_type == Type.NONE ? DownloadState.None
                : m_errorString is not null ? DownloadState.Error
                : m_startWaiting ? DownloadState.Loading
                : StateOfWork();
            if (now == DownloadState.Complete && m_loadTime < 0)
            {
                m_loadTime = JavaSystem.currentTimeMillisStatic() - m_loadStartTime;
            }
            return now;
        }
    }

    public void proceed()
    {
        // Both numbers begin at 0, so nothing moves before the registry's first pass.
        if (m_lastProceedFrameCounter == Frame)
        {
            return;
        }
        m_lastProceedFrameCounter = Frame;
        if (m_errorString is not null)
        {
            return;
        }
        // StartIfFree leaves a plain own file waiting, and it is read here in one go, without a
        // request.
        if (m_type == Type.STREAMING_ASSETS && m_startWaiting && !isEngineObjId(m_name_ID))
        {
            ReadOwnFile();
        }
        else if (m_startWaiting)
        {
            StartIfFree();
        }
        else if (m_type == Type.WWW)
        {
            TakeBytes();
        }
        else if (m_type == Type.RESOURCES)
        {
            TakeText();
        }
    }

    /// <summary>Looks at the content as soon as it is there, before it is opened.</summary>
    /// <param name="hash">MD5; null when no worker has made it.</param>
    protected virtual bool IsWanted(byte[]? hash) => true;

    /// <summary>
    /// For bytes opened as a package, Complete means only that the opening has ended;
    /// DownloadAssetBundleCheck tells whether a package came of it. An own file that gives no
    /// package is an Error instead.
    /// </summary>
    private DownloadState StateOfWork() => m_type switch
    {
        Type.WWW when m_www is { isDone: false } => DownloadState.Loading,
        Type.WWW => TakeBytes(),
        Type.BINARY when m_bundleFromBin is not null => m_bundleFromBin.IsDone ? DownloadState.Complete : DownloadState.Loading,
        Type.BINARY => m_byte is null ? DownloadState.None : DownloadState.Complete,
        Type.STREAMING_ASSETS when m_streamingAssetsReq is { IsDone: true } opened => opened.Package is null ? DownloadState.Error : DownloadState.Complete,
        _ => DownloadState.Loading
    };

    /// <summary>Begins, unless the last load of the same id is not quite gone: two packages with the same things would mix.</summary>
    private void StartIfFree()
    {
        if (m_disposed || !m_startWaiting || m_errorString is not null || IsTaken(m_name_ID))
        {
            return;
        }
        // Restarts the clock, so that waiting for an earlier load of this id does not count.
        m_loadStartTime = JavaSystem.currentTimeMillisStatic();
        switch (m_type)
        {
            case Type.WWW:
                m_www = new(m_path, ResWWW.Type.WEBREQUEST) { IsWanted = IsWanted };
                m_www.SendWebRequest();
                break;
            // The bytes are there: only the constructor with data and TakeText let a BINARY load
            // wait, and both have set m_byte before.
            case Type.BINARY:
                m_bundleFromBin = AssetPackage.Open(m_byte!);
                break;
            case Type.RESOURCES:
                m_resourcesReq = BuiltIn.LoadLater<object>(m_path);
                break;
            case Type.STREAMING_ASSETS when isEngineObjId(m_name_ID):
                m_streamingAssetsReq = AssetPackage.OpenFile(m_path);
                break;
            default:
                return; // a plain file is read at the next step
        }
        m_startWaiting = false;
    }

    private DownloadState TakeBytes()
    {
        if (m_www is not { isDone: true } read)
        {
            return m_www is null ? DownloadState.Complete : DownloadState.Loading;
        }
        // getbyte and state may both come here in one frame; once bytes or an error are stored,
        // they are not taken again.
        if (m_errorString is null && m_byte is null)
        {
            if (read.error is { } error)
            {
                m_errorString = $"{error} : {read.url}";
                return DownloadState.Error;
            }
            (m_byte, m_hash) = (read.bytes, read.hash);
            m_errorString = IsWanted(read.hash) ? null : $"{downloadID} was changed since it was stored.";
        }
        return m_errorString is null ? DownloadState.Complete : DownloadState.Error;
    }

    private void ReadOwnFile()
    {
        m_startWaiting = false;
        try
        {
            m_byte = IO_File.ReadAllBytes(m_path);
            // Set only after the read has worked. On a failure the type stays, and the error stops
            // further steps.
            m_type = Type.BINARY;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            m_errorString = "error: Type.STREAMING_ASSETS: " + m_path;
            Log.Error($"Type.STREAMING_ASSETS: binary error {m_path}: {e.Message}");
        }
    }

    /// <summary>A built-in text gives its bytes, and the load goes on as one of bytes.</summary>
    private void TakeText()
    {
        if (m_resourcesReq is { IsDone: true } loaded)
        {
            m_resourcesReq = null;
            if (loaded.Asset is not TextAsset text)
            {
                m_errorString = loaded.Asset is null ? "asset null" : "type different TextAsset";
                return;
            }
            // A copy, so that the bytes outlast the text, which is unloaded next.
            m_byte = [.. text.Bytes];
            BuiltIn.Unload(text);
            NoteRelease(m_name_ID);
        }
        else if (m_resourcesReq is null && m_byte is not null && !IsTaken(m_name_ID))
        {
            // A text taken in frame 10 gets here in frame 12, when IsTaken has become false. An id
            // that names a package then waits again and StartIfFree opens its bytes at once; any
            // other id is complete with its bytes.
            m_type = Type.BINARY;
            m_startWaiting = isEngineObjId(m_name_ID);
            StartIfFree();
        }
    }
}
