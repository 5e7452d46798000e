namespace yxMobile;

/// <summary>The names of the values of a character, and the numbers that the server has for them.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>Values of a character, as windows, items and effects name them.</summary>
    public enum StatusId
    {
        NONE = -1, STR = 0, VIT, INT, MND, AGI, DEX,

        /// <summary>Those before it are what the player can raise.</summary>
        SA_BASE_STATUS_MAX = 6, GUARD = 6,
        RST_PHYSICAL = 8, RST_MAGIC, RST_EARTH, RST_WATER, RST_FIRE, RST_WIND, RST_HOLY, RST_DARK,
        RST_CRITICAL = 16, RST_SLEEP, RST_STUN, RST_ROOT, RST_POISON, RST_SILENCE, RST_SNARE,
        ATK_PHYSICAL = 23, ATK_MAGIC, ATK_EARTH, ATK_WATER, ATK_FIRE, ATK_WIND, ATK_HOLY, ATK_DARK,
        EXP_GET_RATE = 36, ITEM_GET_RATE = 38,
        CRITICAL_HIT_RATE = 44, CRITICAL_MAGIC_RATE, CRITICAL_HIT_DMG_RATE, CRITICAL_MAGIC_DMG_RATE,
        ATK_R_SPD = 50, CASTING_SPD = 52, GUARD_DMG_RATE = 67, DEF_DMG_RATE = 68,
        MAXHP = 73, MAXMP, ATK, DEF, MATK, MDEF, AVOID_RATE, RST_STONE
    }

    private static readonly Dictionary<string, StatusId> ms_statusNameToIdMap = Enum.GetNames<StatusId>()
        .Except([nameof(StatusId.NONE), nameof(StatusId.SA_BASE_STATUS_MAX), nameof(StatusId.AVOID_RATE)])
        .ToDictionary(static name => name, Enum.Parse<StatusId>);

    private static Dictionary<int, StatusId> ms_statusIdMap = [];

    /// <summary>From the server's status id, as effects of items carry it, to the client's. Empty until the server sends it.</summary>
    public static IReadOnlyDictionary<int, StatusId> StatusIdMap => ms_statusIdMap;

    public static void recvCharacterStatusIdMapNotify(BinaryAdapter body)
    {
        if (body.ReadList(body.readInt32(), ReadStatusName) is not { } entries)
        {
            return;
        }
        ms_statusIdMap = [];
        foreach ((int serverId, string name) in entries)
        {
            if (ms_statusNameToIdMap.TryGetValue(name, out StatusId id))
            {
                ms_statusIdMap[serverId] = id;
            }
        }
    }

    private static (int ServerId, string Name) ReadStatusName(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock entry = body.chunkBlockStart();
        int serverId = body.readInt32();
        string name = body.readSz2();
        entry.end();
        return (serverId, name);
    }
}
