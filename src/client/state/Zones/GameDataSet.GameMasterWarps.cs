/*
 * Keeps the zone names and warps that the server lists for game masters, and looks them up by zone
 * id or by list index. recvGMAreaWarpList parses both lists before it stores either, then rebuilds
 * the gesture menu. Each list can be dropped on its own, and the lookups then answer with
 * defaults.
 */
namespace yxMobile;

/// <summary>All places that a game master can warp to.</summary>
public sealed partial class GameDataSet
{
    // Null without any.
    private Dictionary<int, GMZoneNameData>? m_GM_zoneNameDataList;
    public GMAreaWarpData[]? m_GM_areaWarpDataList;

    public void recvGMAreaWarpList(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        // Warps follow the zones in the same message, so the order of the two reads is fixed. If
        // either read yields null, the stored lists and the menu stay as they were.
        if (body.ReadList(body.readInt32(), ReadGMZone) is not { } zones || body.ReadList(body.readInt32(), ReadGMWarp) is not { } warps)
        {
            return;
        }
        m_GM_zoneNameDataList = zones.Length > 0 ? [] : null;
        foreach (GMZoneNameData zone in zones)
        {
            // A zone id that comes twice keeps the later name.
            m_GM_zoneNameDataList![zone.m_zoneId] = zone;
        }
        m_GM_areaWarpDataList = warps.Length > 0 ? warps : null;
        MainGame.buildGestureMenu();
    }

    public void cleanUpGMZoneNameList() => m_GM_zoneNameDataList = null;

    public void cleanUpGMAreaWarpList() => m_GM_areaWarpDataList = null;

    /// <summary>
    /// Without a known name the number itself is the text: zone 12 becomes "12".
    /// </summary>
    public string getGMZoneName(int zoneId) => m_GM_zoneNameDataList?.GetValueOrDefault(zoneId)?.m_name ?? $"{zoneId}";

    public int getGMAreaWarpListNum() => m_GM_areaWarpDataList?.Length ?? 0;

    [Spare]
    public string getGMAreaWarpName(int idx) => GMWarpAt(idx)?.m_name ?? "";

    [Spare]
    public int getGMAreaWarpId(int idx) => GMWarpAt(idx)?.m_areaWarpId ?? -1;

    [Spare]
    public int getGMAreaWarpZoneId(int idx) => GMWarpAt(idx)?.m_zoneId ?? -1;

    [Spare]
    public int getGMAreaWarpToZoneId(int idx) => GMWarpAt(idx)?.m_toZoneId ?? -1;

    private GMAreaWarpData? GMWarpAt(int idx) => m_GM_areaWarpDataList?.ElementAtOrDefault(idx);

    private static GMZoneNameData ReadGMZone(BinaryAdapter body)
    {
        var zone = new GMZoneNameData(m_zoneId: body.readInt32(), m_name: body.readStringS());
        // The byte must still be consumed, or the next entry would start one byte early.
        body.readInt8(); // not used
        return zone;
    }

    /// <summary>
    /// Arguments are evaluated as written, so their order is the order in the message.
    /// </summary>
    private static GMAreaWarpData ReadGMWarp(BinaryAdapter body) => new(
        m_toZoneId: body.readInt32(),
        m_zoneId: body.readInt32(),
        m_areaWarpId: body.readInt32(),
        m_name: body.readStringS());

    public sealed record GMZoneNameData(int m_zoneId, string m_name);

    public sealed record GMAreaWarpData(int m_toZoneId, int m_zoneId, int m_areaWarpId, string m_name);
}
