/*
 * Maps each game server id to the resource ids, sizes and hashes of a zone, and carries that map
 * to the device and back as JSON. setResourceZoneData changes memory only, so a zone outlives the
 * session only after save, which writes the whole map; load replaces the whole map. The nested
 * records are the stored shape, and converting to and from ZoneData copies the hashes.
 */
using System.Text.Json;

namespace yxMobile;

/// <summary>For each game server, what the zone last entered there needed. The list is stored on the device. Main thread.</summary>
public sealed partial class ZoneResourceList
{
    public const string SAVE_ID_ZONERESOURCEDATA_V100 = "zoneresourcedata_v100", SAVE_ID_ZONERESOURCEDATA_BASE = SAVE_ID_ZONERESOURCEDATA_V100;

    /// <summary>Stored lists are unreadable after it changes.</summary>
    private const string SCRAMBLE_KEY_ZONERESOURCEDATA = "waystone";

    /// <summary>
    /// A field that is missing, or null where the records forbid it, throws instead of yielding a
    /// half-filled zone; save and load turn that into false.
    /// </summary>
    private static readonly JsonSerializerOptions s_strict = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    private readonly Dictionary<int, ZoneData> m_zoneList = [];

    /// <summary>
    /// Without an appStartId the name ends at the platform, with no trailing underscore.
    /// </summary>
    public static string SAVE_ID_ZONERESOURCEDATA =>
        $"{SAVE_ID_ZONERESOURCEDATA_BASE}_{Device.Platform}{(BootOption.appStartId.Length > 0 ? "_" : "")}{BootOption.appStartId}";

    public ZoneData? getResourceZoneData(int gsId) => m_zoneList.GetValueOrDefault(gsId);

    /// <summary>The zones of other servers that share a resource with this one take its size and hash.</summary>
    public bool setResourceZoneData(int gsId, ZoneData zd)
    {
        m_zoneList[gsId] = zd;
        // The other zones are edited in place; the dictionary itself stays unchanged during the
        // loop.
        foreach ((_, ZoneData other) in m_zoneList.Where(entry => entry.Key != gsId))
        {
            other.adjustResourceIdDataSet(zd.m_resourceSet);
        }
        return true;
    }

    /// <returns>Whether it was written and can be read again.</returns>
    public bool save()
    {
        try
        {
            SZoneResourceList list = new([.. m_zoneList.Select(static entry => new SZoneDataKV(entry.Key, SZoneData.Of(entry.Value)))]);
            // The read back runs only if the write succeeded, and a text that cannot be parsed
            // throws into the catch below.
            return RecordStore.saveZoneResourceList(SAVE_ID_ZONERESOURCEDATA, JsonSerializer.Serialize(list), SCRAMBLE_KEY_ZONERESOURCEDATA)
                && ReadStored() is not null;
        }
        catch (Exception e)
        {
            Log.Warning($"The list of zones was not stored: {e.Message}");
            return false;
        }
    }

    /// <returns>False when there is no stored list that can be read.</returns>
    public bool load()
    {
        try
        {
            // Parsing comes before Clear, so a missing or malformed list leaves the zones in
            // memory untouched.
            if (ReadStored() is not { } list)
            {
                return false;
            }
            m_zoneList.Clear();
            foreach (SZoneDataKV entry in list.m_zoneList ?? [])
            {
                m_zoneList[entry.m_gsId] = entry.m_zoneData.Restore();
            }
            return true;
        }
        catch (Exception e)
        {
            Log.Warning($"The stored list of zones is damaged: {e.Message}");
            return false;
        }
    }

    public void destroy()
    {
        // Removing entry by entry lets each one give back its hold on its resource, which merely
        // clearing the dictionary would not.
        removeResourceCacheFromType("");
        m_zoneList.Clear();
    }

    private static SZoneResourceList? ReadStored() => RecordStore.loadZoneResourceList(SAVE_ID_ZONERESOURCEDATA) is { Length: > 0 } json
        ? JsonSerializer.Deserialize<SZoneResourceList>(json, s_strict)
        : null;

    // The stored form.
    private sealed record SZoneResourceList(SZoneDataKV[]? m_zoneList);

    /// <summary>
    /// The parameter names of these records are the JSON property names, so renaming one makes
    /// lists already stored unreadable.
    /// </summary>
    private sealed record SZoneDataKV(int m_gsId, SZoneData m_zoneData);

    private sealed record SZoneData(int m_gsId, int m_zoneId, SResourceSet[]? m_resourceSet)
    {
        public static SZoneData Of(ZoneData zone) => new(zone.m_gsId, zone.m_zoneId,
            zone.m_resourceSet?.Select(static id => new SResourceSet(new(id.m_id, id.getSize(), [.. id.m_hash]))).ToArray());

        /// <summary>
        /// A null set stays null, distinct from an empty one. Hash and size swap places between the
        /// record and the constructor.
        /// </summary>
        public ZoneData Restore() => new(m_gsId, m_zoneId)
        {
            m_resourceSet = m_resourceSet?.Select(static set => set.m_resIds)
                .Select(static id => new ResourceIdDataSet(id.m_id, [.. id.m_hash], id.m_size)).ToArray(),
        };
    }

    private sealed record SResourceSet(SResourceIdDataSet m_resIds);

    private sealed record SResourceIdDataSet(string m_id, int m_size, List<byte> m_hash);
}
