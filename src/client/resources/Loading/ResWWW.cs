namespace yxMobile;

/// <summary>Fetches the whole content of an address or a file, and opens it when it is a package. Main thread; ask each frame.</summary>
public sealed class ResWWW : IDisposable
{
    private const int SignatureSize = 7;

    private readonly Type m_type;
    private readonly string m_path;

    /// <summary>Asked for by <see cref="SendWebRequest"/>.</summary>
    private UrlContent? m_web;

    /// <summary>Asked for at once.</summary>
    private UrlContent? m_www;

    private bool m_done;
    private string? m_error;
    private byte[]? m_bytes;
    private PackageRequest? m_reqAssetBundle;
    private AssetPackage? m_assetBundle;

    public ResWWW(string path, Type type)
    {
        (m_path, m_type) = (path, type);
        if (type == Type.WEBREQUEST)
        {
            m_web = new(path);
        }
        else if (type == Type.WWW)
        {
            m_www = new(path);
            m_www.Send();
        }
    }

    /// <summary>Asked with the MD5 of the bytes, or null, before a package in them is opened.</summary>
    public Predicate<byte[]?> IsWanted { get; init; } = static _ => true;

    public enum Type
    {
        WEBREQUEST, WWW, FILE
    }

    /// <summary>Everything has come, and a package that was opened by itself is ready.</summary>
    public bool isDone
    {
        get
        {
            if (m_type == Type.WWW)
            {
                return m_www?.IsDone != false;
            }
            if (!m_done && m_reqAssetBundle is null && m_web is { IsDone: true } web)
            {
                m_bytes = web.Error is null ? web.Bytes : null;
                if (isFileFS && isAssetBundleType && IsWanted(web.Hash))
                {
                    LoadAssetBundle();
                }
                else
                {
                    m_done = true;
                }
            }
            TakePackage();
            return m_done;
        }
    }

    /// <summary>Null without one. In the web modes it tells only of the fetching: a content that is no package shows as a missing one.</summary>
    public string? error => m_type switch
    {
        Type.WEBREQUEST => m_web?.Error,
        Type.WWW => m_www?.Error,
        _ => m_error
    };

    public string url => m_web?.Url ?? m_www?.Url ?? m_path;

    public byte[]? bytes => m_type == Type.WWW ? m_www?.Bytes : m_bytes;

    /// <summary>MD5 of the bytes, where the worker that read them has made it.</summary>
    public byte[]? hash => (m_web ?? m_www)?.Hash;

    /// <summary>Opens it now when nobody did so in the background.</summary>
    public AssetPackage? assetBundle
    {
        get
        {
            TakePackage();
            if (m_assetBundle is null && m_reqAssetBundle is null && (error ?? m_error) is null && bytes is { } content && CheckFileFS(content))
            {
                m_assetBundle = AssetPackage.OpenNow(content);
                if (m_assetBundle is null)
                {
                    SetError("LoadAssetBundleFromMemory failed");
                }
            }
            return m_assetBundle;
        }
    }

    /// <summary>The package if there is one already.</summary>
    internal AssetPackage? openedPackage
    {
        get
        {
            TakePackage();
            return m_assetBundle;
        }
    }

    /// <summary>The file's name tells of a package.</summary>
    public bool isAssetBundleType => Path.GetFileNameWithoutExtension(m_path) is { Length: >= 2 } name
        && name[..2] is "BA" or "TX" or "MP" or "MI" or "MC" or "MD" or "ME" or "SE" or "SJ" or "SN" or "CM";

    public bool isFileFS => CheckFileFS(m_bytes);

    /// <summary>The bytes begin as a package does.</summary>
    public static bool CheckFileFS(byte[]? data) => data is { Length: >= SignatureSize } && AssetPackage.IsPackage(data);

    public void SendWebRequest()
    {
        if (m_type == Type.WEBREQUEST)
        {
            m_web?.Send();
        }
        else if (m_type == Type.FILE)
        {
            ReadFile();
        }
    }

    /// <summary>Opens the package in the background.</summary>
    public void LoadAssetBundle() => m_reqAssetBundle = AssetPackage.Open(m_bytes ?? []);

    public void SetError(string msg) => (m_error, m_done) = (msg, true);

    /// <summary>The package stays: it belongs to whoever took it.</summary>
    public void Dispose()
    {
        m_web?.Dispose();
        m_www?.Dispose();
        (m_assetBundle, m_bytes) = (null, null);
    }

    private void TakePackage()
    {
        if (m_reqAssetBundle is { IsDone: true } opened)
        {
            (m_assetBundle, m_reqAssetBundle, m_done) = (opened.Package, null, true);
        }
    }

    private void ReadFile()
    {
        if (m_path.Length == 0)
        {
            SetError("invalid path name");
            return;
        }
        if (!IO_File.Exists(m_path))
        {
            SetError("not found file");
            return;
        }
        try
        {
            m_bytes = IO_File.ReadAllBytes(m_path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            SetError("read failed. " + e.Message);
            return;
        }
        if (isFileFS)
        {
            LoadAssetBundle();
        }
        else
        {
            m_done = true;
        }
    }
}
