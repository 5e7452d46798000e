/*
 * Keeps each character's camera values in a map in memory and stores the whole map as one
 * scrambled JSON record. Saving and loading both call Remember first, which puts the passed values
 * into the map if they differ from the entry there. A save then writes when an entry is flagged
 * m_modify, and clears the flags once the write has succeeded. A load replaces the map with the
 * stored list and hands the character's entry back through the arguments. The map is static, so
 * both work on the same state.
 */
using System.Text.Json;

namespace wrap;

/// <summary>How each character's camera stood last.</summary>
public sealed partial class RecordStore
{
    private const string CameraKey = "camera_config_2";
    private const int CameraVersion = 1;

    /// <summary>
    /// System.Text.Json skips fields by default, and the record classes hold their data in public
    /// fields, so without this option the JSON would be empty objects. The policy and popup records
    /// use it too.
    /// </summary>
    private static readonly JsonSerializerOptions s_fields = new() { IncludeFields = true };

    /// <summary>By character id.</summary>
    private static Dictionary<int, InfoData> CameraConfigInfo = [];

    public static void saveCameraConfig(int characterId, CameraControlData cfg, float btlCameraDistance, float btlCameraAngle)
    {
        if (characterId == 0)
        {
            return;
        }
        Remember(characterId, cfg, btlCameraDistance, btlCameraAngle);
        // A second save with equal values ends here, because Remember kept the entry whose flag
        // the first save cleared. After a failed write the flags are still set, so the next call
        // tries again.
        if (!CameraConfigInfo.Values.Any(static i => i.m_modify))
        {
            return;
        }
        var data = new CameraConfigJsonData
        {
            version = CameraVersion,
            list = [.. CameraConfigInfo.Select(static p => new CameraConfigKeyValJsonData { characterId = p.Key, info = p.Value })],
        };
        if (Try(() => Save(CameraKey, JsonSerializer.Serialize(data, s_fields), SCRAMBLE_KEY_CAMERA_CONFIG), false))
        {
            foreach (InfoData info in CameraConfigInfo.Values)
            {
                info.m_modify = false;
            }
        }
    }

    /// <summary>What is passed in stays when nothing is stored for the character.</summary>
    public static bool loadCameraConfig(int characterId, CameraControlData cfg, ref float btlCameraDistance, ref float btlCameraAngle)
    {
        if (characterId == 0)
        {
            return true;
        }
        // Gives the lookup further down an entry to find when no record can be read; the caller
        // then gets its own values back.
        Remember(characterId, cfg, btlCameraDistance, btlCameraAngle);
        // A missing or damaged record, or one whose list is null, leaves the map as it is.
        if (Load(CameraKey) is { Length: > 0 } json && Try(() => JsonSerializer.Deserialize<CameraConfigJsonData>(json, s_fields), null) is { list: { } list })
        {
            CameraConfigInfo = [];
            foreach (CameraConfigKeyValJsonData entry in list)
            {
                // For a repeated id the last entry wins; an entry without info gets 0 for its six
                // values.
                CameraConfigInfo[entry.characterId] = entry.info ?? new();
            }
            // The new map no longer has the entry remembered above, so a character unknown to the
            // record is added again.
            if (!CameraConfigInfo.ContainsKey(characterId))
            {
                Remember(characterId, cfg, btlCameraDistance, btlCameraAngle);
            }
        }
        InfoData info = CameraConfigInfo[characterId];
        cfg.m_portraitDistance = info.m_portraitDistance;
        cfg.m_portraitRotX = info.m_portraitRotX;
        cfg.m_landscapeDistance = info.m_landscapeDistance;
        cfg.m_landscapeRotX = info.m_landscapeRotX;
        (btlCameraDistance, btlCameraAngle) = (info.m_btlCameraDistance, info.m_btlCameraAngle);
        return true;
    }

    private static void Remember(int characterId, CameraControlData cfg, float btlCameraDistance, float btlCameraAngle)
    {
        var info = new InfoData
        {
            m_portraitDistance = cfg.m_portraitDistance,
            m_portraitRotX = cfg.m_portraitRotX,
            m_landscapeDistance = cfg.m_landscapeDistance,
            m_landscapeRotX = cfg.m_landscapeRotX,
            m_btlCameraDistance = btlCameraDistance,
            m_btlCameraAngle = btlCameraAngle,
        };
        // An equal entry stays in place: a fresh InfoData starts with m_modify set and would force
        // a write.
        if (!CameraConfigInfo.TryGetValue(characterId, out InfoData? before) || !info.IsAs(before))
        {
            CameraConfigInfo[characterId] = info;
        }
    }

    private sealed class CameraConfigJsonData
    {
        public int version;
        public CameraConfigKeyValJsonData[] list = [];
    }

    private sealed class CameraConfigKeyValJsonData
    {
        public int characterId;
        public InfoData? info;
    }

    private sealed class InfoData
    {
        public float m_portraitDistance;
        public float m_portraitRotX;
        public float m_landscapeDistance;
        public float m_landscapeRotX;
        public float m_btlCameraDistance;
        public float m_btlCameraAngle;

        /// <summary>Not stored yet.</summary>
        [System.Text.Json.Serialization.JsonIgnore]
        public bool m_modify = true;

        /// <summary>
        /// Leaves m_modify out, since otherwise a stored entry would differ from a fresh one with
        /// the same values.
        /// </summary>
        public bool IsAs(InfoData other) =>
            (m_portraitDistance, m_portraitRotX, m_landscapeDistance, m_landscapeRotX, m_btlCameraDistance, m_btlCameraAngle)
            == (other.m_portraitDistance, other.m_portraitRotX, other.m_landscapeDistance, other.m_landscapeRotX, other.m_btlCameraDistance,
                other.m_btlCameraAngle);
    }
}
