using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>Turns one resource into bytes, a picture or a package. It moves on only when it is asked, once for each frame of the registry.</summary>
[SuppressMessage("Design", "CA1001", Justification = "Many share a load: the registry ends it with Unload when the last hold is given back.")]
public partial class DownloadResourceInfo : IDownloadResource
{
    /// <summary>Resources whose ids begin so are packages.</summary>
    private static readonly string[] s_packageKinds = ["BA", "TX", "MP", "MI", "MC", "MD", "ME", "SE", "SJ", "SN", "LO", "CS", "UG", "CM"];

    private static bool m_logEnable = true;

    private readonly string m_name_ID = "";
    private readonly string m_path = "";
    private Type m_type;

    private byte[]? m_byte;

    /// <summary>MD5 of the bytes, made once.</summary>
    private byte[]? m_hash;

    private AssetPackage? m_assetBundle;

    /// <summary>Nobody tries again to get a package.</summary>
    private bool m_assetBundleSet;

    /// <summary>Null without an error. An error is final.</summary>
    private string? m_errorString;

    /// <param name="data">The whole resource. Without it the load never comes to anything.</param>
    public DownloadResourceInfo(byte[]? data, string id)
    {
        m_name_ID = id;
        if (data is not null)
        {
            (m_byte, m_type) = (data, Type.BINARY);
            m_startWaiting = isEngineObjId(id);
        }
    }

    /// <param name="hash">The MD5 that the bytes are known to have.</param>
    internal DownloadResourceInfo(byte[] data, string id, byte[]? hash) : this(data, id) => m_hash = hash;

    /// <param name="path">An address, a path of the built-in resources, or one of the program's own files, as the type says.</param>
    public DownloadResourceInfo(string id, string path, Type type)
    {
        (m_name_ID, m_path, m_type, m_startWaiting) = (id, path, type, true);
        if (type is Type.RESOURCES or Type.STREAMING_ASSETS or Type.SWITCH_CACHE_STRAGE && m_logEnable)
        {
            Log.Debug($"DownloadResourceInfo[{type}] : {id} frameCounter={Frame}");
        }
        switch (type)
        {
            case Type.STREAMING_ASSETS when !path.Contains(App.ContentFolder, StringComparison.Ordinal):
                m_path = Path.Join(App.ContentFolder, path);
                break;
            case Type.SWITCH_CACHE_STRAGE:
                m_type = Type.STREAMING_ASSETS;
                break;
            case not (Type.WWW or Type.RESOURCES or Type.STREAMING_ASSETS):
                (m_type, m_startWaiting) = (Type.NONE, false);
                m_errorString = $"DownloadResourceInfo: 未対応のタイプ! type={type}";
                break;
        }
        StartIfFree();
    }

    /// <summary>Where the resource comes from.</summary>
    public enum Type
    {
        NONE, WWW, BINARY, RESOURCES, STREAMING_ASSETS, SWITCH_CACHE_STRAGE
    }

    public static bool logEnable { get => m_logEnable; set => m_logEnable = value; }

    public string downloadID => m_name_ID;

    public bool isAssetBundle => isEngineObjId(m_name_ID) && !m_name_ID.StartsWith(CacheLib.IMG_FILE_NAME, StringComparison.Ordinal);

    public byte[]? getbyte
    {
        get
        {
            if (m_type == Type.WWW)
            {
                TakeBytes();
            }
            return m_type is Type.BINARY or Type.WWW ? m_byte : null;
        }
    }

    public int getbytesize => getbyte?.Length ?? 0;

    public byte[]? bytehash => getbyte is { } bytes ? m_hash ??= Util.makeHash(bytes) : null;

    public bool loadCompleted { get; set; }

    /// <summary>Frames of the registry; a load takes one step in each.</summary>
    private static int Frame => DownloadResourceInfoManager.getInstance().FrameCounter;

    public static bool isEngineObjId(string id) => id.Length >= 2 && Array.IndexOf(s_packageKinds, id[..2]) >= 0;

    public virtual bool compareHash(byte[]? hash) => Util.compareHash(bytehash, hash);

    public string getHashString() => bytehash is { } hash ? Util.MD5ToStringS(hash) : "";
}
