namespace yxMobile;

/// <summary>Keeps recent packs, so that a second talk needs no answer of the server.</summary>
public sealed partial class CNpcManager
{
    public const int EVENT_CACHE_SIZE_MAX = 20;

    /// <summary>Milliseconds for which a command holds in the zone of a world event.</summary>
    private const int WorldEventLife = 60000;

    private readonly List<NpcCmdPack> _cache = [];

    public NpcCmdPack? findSameCache(NpcCmdPack pack) => _cache.Find(other => other.m_firstCmd == pack.m_firstCmd && other.m_npcId == pack.m_npcId
        && other.m_vecCmd.Select(static command => command.eventId).SequenceEqual(pack.m_vecCmd.Select(static command => command.eventId)));

    /// <summary>The cache grows beyond its size when no pack may go.</summary>
    public void AddCacheBase(NpcCmdPack pack)
    {
        while (_cache.Count >= EVENT_CACHE_SIZE_MAX && FindVictim() is { } victim)
        {
            _cache.Remove(victim);
        }
        _cache.Add(pack);
    }

    /// <param name="mapGlobal">False looks only into the running list.</param>
    public Npc_EventCmd? GetNpcEventFromCache(int eventId, bool mapGlobal)
    {
        if (eventId <= 0)
        {
            return null;
        }
        if (m_vecEventList?.Find(command => command.eventId == eventId) is { } running)
        {
            return IsExpired(running) && m_vecEventList.Remove(running) ? null : running;
        }
        for (int i = 0; mapGlobal && i < _cache.Count; i++)
        {
            NpcCmdPack pack = _cache[i];
            Npc_EventCmd? met = pack.m_vecCmd.ElementAtOrDefault(pack.m_firstCmd) is { } first && first.eventId == eventId
                ? first
                : pack.m_vecCmd.Find(command => command.eventId == eventId || IsExpired(command));
            if (met is null)
            {
                continue;
            }
            if (IsExpired(met))
            {
                _cache.RemoveAt(i);
                return null;
            }
            pack.m_useTimer = Now;
            return met;
        }
        return null;
    }

    private static bool IsExpired(Npc_EventCmd command) => Game.isWorldEventZone() && Now - command.addTime >= WorldEventLife;

    /// <summary>The pack that was used longest ago, or one from before the clock was set back.</summary>
    private NpcCmdPack? FindVictim()
    {
        List<NpcCmdPack> free = _cache.FindAll(pack => pack.m_deletableCache && pack.m_vecCmd != m_vecEventList);
        return free.Find(static pack => pack.m_useTimer > Now) ?? free.MinBy(static pack => pack.m_useTimer);
    }
}
