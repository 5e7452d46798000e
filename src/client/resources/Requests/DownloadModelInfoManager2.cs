using System.Globalization;

namespace yxMobile;

/// <summary>What the server has to offer: its lists of models, textures and sounds, and the ids of common resources and films. Main thread.</summary>
public sealed partial class DownloadModelInfoManager2 : IResourceManagerObserver
{
    private const int DLREQID_MODEL_INFO = 1048577;
    private const string START_DRESSUP_KEY = "START_DRESSUP_DATA";
    private const string CommonKind = "CM";

    private readonly ListResourceData[] m_listResourceData =
        [new(DATA_TYPE.MODEL, "FL000001"), new(DATA_TYPE.SOUND, "FL000003"), new(DATA_TYPE.TEXTURE, "FL000004"), new(DATA_TYPE.START_DRESSUP, "FL000005")];

    /// <summary>By model id.</summary>
    private readonly Dictionary<string, DownloadDataInfo> m_dataListModel = [];

    private readonly Dictionary<string, DownloadDataInfo> m_dataListTexture = [];
    private readonly Dictionary<string, DownloadDataInfo> m_dataListSound = [];
    private readonly Dictionary<string, byte[]> m_dataListStartDressup = [];

    private STATE m_state;

    public enum DATA_TYPE
    {
        MODEL = 1, TEXTURE, SOUND, START_DRESSUP, MAX
    }

    public enum STATE
    {
        NONE, COMPLETE, LOADING, ERROR
    }

    /// <summary>Of a thing that a player made: no file has it, so that the thing is fetched anew each time.</summary>
    private static byte[] NoHash => [1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0];

    public bool isDownloadingInfo() => m_state == STATE.LOADING;

    /// <summary>A list did not come, or is damaged.</summary>
    public bool isDownloadInfoError() => m_state == STATE.ERROR;

    public void clear()
    {
        m_dataListModel.Clear();
        m_dataListTexture.Clear();
        m_dataListSound.Clear();
        m_state = STATE.NONE;
    }

    /// <param name="ugcResourceName">What a player made; empty or null for the server's own model.</param>
    public DownloadDataInfo? getDownloadModelInfo(int modelId, string? ugcResourceName) =>
        Find(m_dataListModel, modelId.ToString(CultureInfo.InvariantCulture), ugcResourceName, modelId);

    /// <param name="ugcResourceName">What a player made; empty or null for the server's own texture.</param>
    public DownloadDataInfo? getDownloadTextureInfo(string textureName, string? ugcResourceName, int texId) =>
        Find(m_dataListTexture, textureName, ugcResourceName, texId);

    public DownloadDataInfo? getDownloadSoundInfo(string soundName) => m_dataListSound.GetValueOrDefault(soundName);

    /// <summary>The sounds that every zone needs.</summary>
    public ResourceIdDataSet[] getSoundResouceIdDataSet() =>
        [.. SoundData.CommonSounds.Select(m_dataListSound.GetValueOrDefault).OfType<DownloadDataInfo>()
            .Select(static s => new ResourceIdDataSet(s.getDataName(), s.m_hash, s.m_size))];

    /// <summary>The clothes that a new character can choose from; null before they came.</summary>
    public byte[]? getStartDressupData() => m_dataListStartDressup.GetValueOrDefault(START_DRESSUP_KEY);

    private static DownloadDataInfo? Find(Dictionary<string, DownloadDataInfo> list, string name, string? playerMade, int id)
    {
        if (string.IsNullOrEmpty(playerMade))
        {
            return list.GetValueOrDefault(name);
        }
        if (!list.TryGetValue(playerMade, out DownloadDataInfo? made))
        {
            list[playerMade] = made = new(id, playerMade, NoHash, 0);
        }
        return made;
    }

    private bool HasData(DATA_TYPE type) => type switch
    {
        DATA_TYPE.MODEL => m_dataListModel.Count > 0,
        DATA_TYPE.TEXTURE => m_dataListTexture.Count > 0,
        DATA_TYPE.SOUND => m_dataListSound.Count > 0,
        _ => m_dataListStartDressup.Count > 0
    };

    /// <summary>One of the lists, which are files like others.</summary>
    private sealed class ListResourceData(DATA_TYPE type, string resourceId)
    {
        public DATA_TYPE m_type => type;

        public string m_resourceId => resourceId;

        /// <summary>What the file shall be.</summary>
        public byte[] m_hash = new byte[16];

        /// <summary>What the file was that is in use.</summary>
        public byte[] m_realHash = new byte[16];

        public bool IsSame(byte[] hash) => Util.compareHash(m_realHash, hash);
    }
}
