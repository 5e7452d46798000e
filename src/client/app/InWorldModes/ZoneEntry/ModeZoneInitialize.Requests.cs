/*
 * Works out which of the zone's resources must be fetched. On entry cleanUp calls NeededSounds,
 * then DropChanged, and passes the ids that DropChanged removed to requestZoneResources, which
 * asks Needs about each id in the server's list. Needs decides by kind, looking at the cache, the
 * files being loaded ahead and the sound manager. NeededSounds has to run first: it empties
 * m_commonBgmObjs, which NeedsMusic fills while the list is made. reloadZoneResource makes the
 * list again with reload set, or takes the shorter one left in m_reloadList.
 */
using System.Globalization;

namespace mainMode;

/// <summary>Finds out what the zone needs and what of it has to be fetched. The first two letters of a name tell what it is.</summary>
public sealed partial class ModeZoneInitialize
{
    // Map, its small picture, its walls, its data, and things on a player's land.
    private const string Map = "MP", MiniMap = "MM", MapWall = "MW", ZoneData = "ZD", LandObject = "LO";

    // Models, music of two slots, sound effects.
    private const string Model = "MD", Character = "MC", Music = "SN", SecondMusic = "BA", Effects = "SE";

    private const int SecondSlot = 6;

    /// <summary>Music that is loaded already.</summary>
    private object[]? m_commonBgmObjs;

    /// <summary>The map package was damaged: only it is fetched again.</summary>
    private ResourceIdDataSet[]? m_reloadList;

    /// <summary>Names what must be fetched.</summary>
    /// <param name="removedIds">What is no longer good in memory.</param>
    /// <param name="reload">Again, after an error.</param>
    public ResourceIdDataSet[] requestZoneResources(List<string> removedIds, bool reload)
    {
        // What ModeZoneLogin asked for ahead, so that a map still on its way from there is not
        // requested a second time.
        ResourceIdDataSet[]? preloading = Resources.getRequestListFromRequestId(ModeZoneLogin.PreloadRequest);
        List<ResourceIdDataSet> wanted = [];
        if (Game.m_zoneInNotifyDataSet is { m_landPublicAppDataType: true } land)
        {
            AddLand(land, wanted);
        }
        // Entries before this index come from the land. Needs compares with those alone: if the
        // land gave a map and walls, the server's MP and MW ids are skipped but its MM id is still
        // looked at, and the server's own ids do not shut each other out.
        int ofLand = wanted.Count;
        foreach (ResourceIdDataSet id in Game.m_resourceIdDataSet ?? [])
        {
            if (Needs(Game, id, preloading, removedIds, reload, wanted, ofLand))
            {
                wanted.Add(id);
            }
        }
        return [.. wanted];
    }

    /// <summary>
    /// An id shorter than two letters gives an empty kind, which Needs sends to its default and so
    /// has fetched.
    /// </summary>
    private static string KindOf(ResourceIdDataSet id) => id.m_id.Length >= 2 ? id.m_id[..2] : "";

    /// <summary>
    /// Puts the land's own files in front without asking the cache. Entries with an empty name are
    /// left out.
    /// </summary>
    private static void AddLand(ZoneInNotifyDataSet land, List<ResourceIdDataSet> wanted)
    {
        Add(land.dlMapResourceName, land.m_mapResourceHash);
        Add(land.dlMinimapName, land.m_miniMapImageHash);
        Add(land.dlMapBinName, land.m_mapBinHash);
        foreach (LandObjectDataSet thing in land.m_landObjectContainer.GetLandObjects())
        {
            Add(thing.resourceName, thing.m_resourceHash);
        }

        void Add(string name, byte[] hash)
        {
            if (name.Length > 0)
            {
                wanted.Add(new(name, hash, 0, true));
            }
        }
    }

    private bool Needs(GameDataSet game, ResourceIdDataSet id, ResourceIdDataSet[]? preloading, List<string> removedIds, bool reload,
        List<ResourceIdDataSet> wanted, int ofLand)
    {
        string kind = KindOf(id);
        switch (kind)
        {
            case Map or MiniMap or MapWall:
                return !wanted.Take(ofLand).Any(w => KindOf(w) == kind) && !IsHere(id, preloading, removedIds);
            // Zone data is read by BuildStage only while the request count is 0, so it is fetched
            // under the same condition.
            case ZoneData:
                return game.m_onMapReqCount == 0 && !IsHere(id, preloading, removedIds);
            // With reload set, none of the three sound cases matches and the id reaches the
            // default: it is fetched even if the sound manager holds it.
            case Music when !reload:
                return NeedsMusic(id.m_id);
            case SecondMusic when !reload:
                return NeedsSecondMusic(id.m_id);
            case Effects when !reload:
                return !SoundManager.GetInstance().containsResource(id.m_id);
            case Character:
                return !IsUnused(id.m_id);
            default:
                return true;
        }
    }

    /// <summary>
    /// Needs does not fetch these two, and Sort gives them no place among the models.
    /// </summary>
    private static bool IsUnused(string id) => id is "MC000020" or "MC000021";

    /// <summary>Of what is loaded ahead, only the map stays in memory.</summary>
    private static bool IsHere(ResourceIdDataSet id, ResourceIdDataSet[]? preloading, List<string> removedIds) =>
        !ZoneResources.isRemovedCacheResource(removedIds, id)
        && (ZoneResources.getResourceCache(id) is not null || KindOf(id) == Map && ZoneResources.isLoadingResource(preloading, id));

    /// <summary>
    /// Keeps the loaded objects it finds for PlayMusic, which uses them when no music file was
    /// fetched. A miss leaves the earlier find in place, so with several music ids the last one
    /// found counts.
    /// </summary>
    private bool NeedsMusic(string id)
    {
        if (Shared.Music.getPlayingResID(0) == id)
        {
            return false;
        }
        m_commonBgmObjs = SoundManager.GetInstance().findResource(id) ?? m_commonBgmObjs;
        return !SoundManager.GetInstance().containsResource(id);
    }

    /// <summary>
    /// Unlike NeedsMusic, puts what it finds into its slot at once, so PlayMusic has nothing to do
    /// for it.
    /// </summary>
    private bool NeedsSecondMusic(string id)
    {
        if (Shared.Music.getPlayingResID(SecondSlot) == id)
        {
            return false;
        }
        if (SoundManager.GetInstance().findResource(id) is not { } loaded)
        {
            return true;
        }
        Shared.Music.loadResource(SecondSlot, loaded);
        return false;
    }

    private ResourceIdDataSet[] NeededSounds()
    {
        m_soundDownloaded = false;
        m_commonBgmObjs = null;
        m_reloadList = null;
        ResourceIdDataSet[] needed = SoundManager.GetInstance().isLoadedCommonResources() ? [] : CommonSounds;
        if (needed.Length == 0)
        {
            // cleanUp sends no request for an empty list, so no answer would set this number. It
            // has to happen after ForgetResults, which puts it back to -1.
            m_resultSnd.m_resultId = DLREQID_SOUND; // as if they had just arrived
        }
        return needed;
    }

    private static ResourceIdDataSet[] CommonSounds =>
        DownloadLists.getSoundResouceIdDataSet();

    /// <returns>True when the zone is not as it was at the last visit.</returns>
    private bool DropChanged(GameDataSet game, ResourceManager rm, out List<string> removed)
    {
        // Stays empty when nothing was stored for this server, although the zone then counts as
        // changed. A true result also keeps cleanUp from sending the on-map request early.
        removed = [];
        ResourceIdDataSet[] now = game.m_resourceIdDataSet ?? [];
        if (ZoneResources.getResourceZoneData(game.m_gsId) is not { } stored)
        {
            return true;
        }
        if (stored.checkSameList(game.m_toZoneId, now))
        {
            return false;
        }
        stored.removeDifferenceCache(ZoneResources, now, removed);
        foreach (string id in removed)
        {
            // The ids leave the resource manager as well as the stored list; the caller gets them
            // so that IsHere stops counting them as present.
            rm.removeUpdateCache(id, "ZoneInit.cleanUp");
        }
        return true;
    }

    private void AskForGreeting(GameDataSet game, ResourceManager rm)
    {
        // Without a greeting character, or once the film runs or has run, no picture is asked for
        // and the greeting is marked as loaded straight away.
        if (game.m_greeting is not { CharacterId: > 0 } greeting || game.m_opening is { } film && (film.isPlaying() || film.isPlayed()))
        {
            game.setGreetingPeople(false);
            game.m_autoGreeting.setGreetingLoaded(true);
            return;
        }
        // Character 12 gives the id RDS12, with the digits written the same in every culture.
        ResourceIdDataSet picture = new("RDS" + greeting.CharacterId.ToString(CultureInfo.InvariantCulture),
            new byte[ResourceIdDataSet.HashSize], 0);
        rm.autoDLGetBytesFromResourceIds([picture], DLREQID_GREETING, "", 0, false, this);
        game.setGreetingPeople(true);
        Connection.setForceHeartBeat(true);
    }

    /// <summary>Fetches again what was damaged or got lost.</summary>
    private void reloadZoneResource()
    {
        Resources.setForceErrorMode(FORCE_ERROR_MODE.NONE, 0);
        // After MapDamaged this is the map alone; when the field is null the whole list is worked
        // out again.
        ResourceIdDataSet[] again = m_reloadList ?? requestZoneResources([], true);
        // The short list serves once. The next call makes a full list unless fixedResourcesReady
        // has set it again.
        m_reloadList = null;
        Resources.clearUpdateCache();
        Resources.autoDLGetBytesFromResourceIds(again, DLREQID_ZONE, "", ResourceManager.ADL_FLAG_DL_SAVE, false, this);
    }
}
