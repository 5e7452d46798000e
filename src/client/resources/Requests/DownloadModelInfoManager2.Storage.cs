/*
 * Keeps the ids of common resources and films in two lists and mirrors each in a record of its
 * own, named for the platform. startLoad fills the lists from the server's answer and saves them,
 * or loads them when the server told nothing. Save and Load go through JSON with the two small
 * classes at the end, and RecordStore holds the text.
 */
using System.Text.Json;

namespace yxMobile;

/// <summary>Which common resources and films there are, from one run of the program to the next.</summary>
public sealed partial class DownloadModelInfoManager2
{
    private const string SAVE_ID_COMMON_RES_ID_LIST_BASE = "common_res_id_list_v200";
    private const string SAVE_ID_MOVIE_RES_ID_LIST_BASE = "movie_res_id_list_v300";
    /// <summary>
    /// Only saving hands this over; Load gives RecordStore the record's name alone.
    /// </summary>
    private const string SCRAMBLE_KEY_COMMON_RES_ID_LIST = "tidewren";
    private const string SCRAMBLE_KEY_MOVIE_RES_ID_LIST = "lampmoss";

    /// <summary>
    /// The stored classes have fields, not properties, and the serializer passes over fields unless
    /// told otherwise.
    /// </summary>
    private static readonly JsonSerializerOptions s_fields = new() { IncludeFields = true };

    private readonly List<ResourceIdDataSet> m_commonResIdDataSetList = [];
    private readonly List<ResourceIdDataSet> m_movieResIdDataSetList = [];

    public static string SAVE_ID_COMMON_RES_ID_LIST => $"{SAVE_ID_COMMON_RES_ID_LIST_BASE}_{PlatformUtil.platformNameString}";

    public static string SAVE_ID_MOVIE_RES_ID_LIST => $"{SAVE_ID_MOVIE_RES_ID_LIST_BASE}_{PlatformUtil.platformNameString}";

    /// <summary>
    /// The array is new at each call, but its elements are the ones in the list, so a change to one
    /// shows here too.
    /// </summary>
    public ResourceIdDataSet[] getCommonResouceIdDataSet() => [.. m_commonResIdDataSetList];

    public ResourceIdDataSet[] getMovieResouceIdDataSet() => [.. m_movieResIdDataSetList];

    public void loadStorageCommonResourceIdList() => Load(m_commonResIdDataSetList, SAVE_ID_COMMON_RES_ID_LIST);

    public void loadStorageMovieResourceIdList() => Load(m_movieResIdDataSetList, SAVE_ID_MOVIE_RES_ID_LIST);

    public void saveStorageCommonResourceIdList() => Save(m_commonResIdDataSetList, SAVE_ID_COMMON_RES_ID_LIST, SCRAMBLE_KEY_COMMON_RES_ID_LIST);

    public void saveStorageMovieResourceIdList() => Save(m_movieResIdDataSetList, SAVE_ID_MOVIE_RES_ID_LIST, SCRAMBLE_KEY_MOVIE_RES_ID_LIST);

    /// <summary>
    /// Only the record goes; the list in memory stays until the next load or startLoad.
    /// </summary>
    public static bool deleteStorageCommonResourceIdList() => Delete(SAVE_ID_COMMON_RES_ID_LIST);

    public static bool deleteStorageMovieResourceIdList() => Delete(SAVE_ID_MOVIE_RES_ID_LIST);

    private static bool Delete(string record)
    {
        RecordStore.deleteCommonResIdList(record);
        return true;
    }

    private static void Save(List<ResourceIdDataSet> list, string record, string scramble)
    {
        // The record has to go, or the next Load would bring back ids that are no longer valid.
        if (list.Count == 0)
        {
            Delete(record);
            return;
        }
        // As int[] a hash becomes a JSON array such as [255,0]; a byte[] would become Base64 text.
        // m_nocheckHash is not stored and comes back false.
        var stored = new SCommonResIdList { m_rdsList = [.. list.Select(static id => new SResourceIdDataSet { m_id = id.m_id, m_hash = [.. id.m_hash], m_size = id.getSize() })] };
        RecordStore.saveCommonResIdList(record, JsonSerializer.Serialize(stored, s_fields), scramble);
    }

    /// <summary>Without a record the list stays as it is.</summary>
    private static void Load(List<ResourceIdDataSet> list, string record)
    {
        if (RecordStore.loadCommonResIdList(record) is not { Length: > 0 } json)
        {
            return;
        }
        try
        {
            // Read in full before the list is cleared, so that damaged text leaves the list as it
            // was. Text without m_rdsList empties it.
            SResourceIdDataSet[] stored = JsonSerializer.Deserialize<SCommonResIdList>(json, s_fields)?.m_rdsList ?? [];
            list.Clear();
            list.AddRange(stored.Select(static id => new ResourceIdDataSet(id.m_id ?? "", [.. (id.m_hash ?? []).Select(static b => (byte)b)], id.m_size)));
        }
        catch (JsonException e)
        {
            Log.Warning($"The stored list {record} is damaged: {e.Message}");
        }
    }

    /// <summary>As it is stored.</summary>
    private sealed class SCommonResIdList
    {
        public SResourceIdDataSet[]? m_rdsList;
    }

    /// <summary>
    /// The field names are the names in the JSON, so after renaming one, records already stored are
    /// read without its value.
    /// </summary>
    private sealed class SResourceIdDataSet
    {
        public string? m_id;

        /// <summary>The bytes as numbers.</summary>
        public int[]? m_hash;
        public int m_size;
    }
}
