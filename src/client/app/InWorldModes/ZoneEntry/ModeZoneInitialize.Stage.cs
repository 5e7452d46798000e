/*
 * Turns fetched and cached files into a built zone. fixedResourcesReady sorts the files into a
 * Stage, CompleteFromMemory fills the gaps from the cache, PlayMusic starts the music and
 * BuildStage builds the map, loads the models and reads the zone data. The result says whether the
 * zone stands, whether something must be fetched again, or whether Fail has already led out of the
 * mode. Both kinds of refetch share m_zoneInitializeCacheRetry, which ModeZoneLogin sets to 0 at
 * the login. On success Complete stores what the next visit can use and sets the phase to Built.
 */
namespace mainMode;

/// <summary>Builds the zone from what was fetched and what was still here.</summary>
public sealed partial class ModeZoneInitialize
{
    /// <summary>How often a zone is fetched again.</summary>
    private const int MostRetries = 2;

    /// <summary>Of the zone's flags: it has no sky.</summary>
    private const int NoSky = 4;

    /// <summary>
    /// Missing leaves m_reloadList null, so the next fetch works out the whole list; MapDamaged
    /// leaves the map alone in it. With Failed the logout and the error message are already under
    /// way.
    /// </summary>
    private enum BuildResult
    {
        Failed = -1, Built = 1, Missing = 2, MapDamaged = 3
    }

    private BuildResult fixedResourcesReady(GameDataSet game, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        GC.Collect(); // a zone is large, and the last one is gone
        int missing = datas.Count(static d => d is null);
        game.setErrLogZoneInitializeLoadErrors(missing);
        // One missing file ends the build, which is why Sort can take each entry as not null.
        if (missing > 0)
        {
            return Fail(Texts.WORLD_MAP_NOT_LOADED);
        }
        m_InfoMessage = Texts.WORLD_BUILDING_MAP;
        Stage stage = new() { Models = new IDownloadResource?[idList.Length] };
        Sort(game, idList, datas, stage);
        if (!CompleteFromMemory(game, stage))
        {
            // Compared before it is raised: at 0 and 1 the zone is fetched again, at 2 the build
            // goes on with what there is.
            if (game.m_zoneInitializeCacheRetry++ < MostRetries)
            {
                m_reloadList = null;
                return BuildResult.Missing;
            }
        }
        // A map counts as damaged when it is absent or has no assetBundle. This draws on the same
        // count as the check above, so a refetch for lost files leaves one fewer for the map.
        if (stage.Map?.assetBundle is null && game.m_zoneInitializeCacheRetry++ < MostRetries
            && Array.Find(requestZoneResources([], true), static id => KindOf(id) == Map) is { } map)
        {
            m_reloadList = [map];
            ZoneResources.removeResourceCacheFromType(Map);
            PlayMusic(game, stage); // it is not fetched a second time
            return BuildResult.MapDamaged;
        }
        PlayMusic(game, stage);
        return BuildStage(game, stage);
    }

    private void Sort(GameDataSet game, ResourceIdDataSet[] idList, IDownloadResource?[] datas, Stage stage)
    {
        // Models are packed to the front: of five files with two models, places 0 and 1 are filled
        // and 2 to 4 stay null.
        int models = 0;
        for (int i = 0; i < idList.Length; i++)
        {
            ResourceIdDataSet id = idList[i];
            IDownloadResource data = datas[i]!;
            switch (KindOf(id))
            {
                case Map:
                    stage.Map = data;
                    break;
                case MiniMap:
                    stage.MiniMap = data;
                    // The small picture, the walls and the zone data go into the cache at once, so
                    // a second pass that brings only the map can find them in CompleteFromMemory.
                    ZoneResources.setResourceCache(id, data, false);
                    break;
                case MapWall:
                    stage.Wall = data;
                    ZoneResources.setResourceCache(id, data, false);
                    break;
                case ZoneData:
                    stage.Zone = data;
                    ZoneResources.setResourceCache(id, data, true);
                    break;
                case Music:
                    stage.Music = data;
                    break;
                case SecondMusic:
                    stage.SecondMusic = data;
                    break;
                case Model or Character when !IsUnused(id.m_id):
                    stage.Models[models++] = data;
                    break;
                // Things on the land are attached to its container and not to the stage. Without
                // public land data no case matches and the file is passed over.
                case LandObject when game.m_zoneInNotifyDataSet is { m_landPublicAppDataType: true } land:
                    land.m_landObjectContainer.AttachResource(id.m_id, data);
                    break;
            }
        }
    }

    /// <returns>False when something got lost since the last visit.</returns>
    private bool CompleteFromMemory(GameDataSet game, Stage stage)
    {
        // Only kinds named in the server's list are checked, so a zone without a small picture or
        // walls is still complete.
        bool complete = true;
        foreach (ResourceIdDataSet id in game.m_resourceIdDataSet ?? [])
        {
            switch (KindOf(id))
            {
                case Map:
                    Take(ref stage.Map, true);
                    break;
                case MiniMap:
                    Take(ref stage.MiniMap, true);
                    break;
                case MapWall:
                    Take(ref stage.Wall, true);
                    break;
                case ZoneData:
                    // On later requests the zone data may be absent, since BuildStage does not
                    // read it then.
                    Take(ref stage.Zone, game.m_onMapReqCount == 0);
                    break;
            }

            void Take(ref IDownloadResource? place, bool needed)
            {
                // Noted before the early return, so that files fetched just now are remembered for
                // the next visit along with those from the cache.
                stage.ToStore.Add(id);
                if (place is not null)
                {
                    return;
                }
                // A fetched file wins over the cache, and a cached one is taken only if its hash
                // check passes. Otherwise the place stays null.
                if (ZoneResources.checkResourceHash(id, game.m_resourceIdDataSet!, "ModeZoneInitialize"))
                {
                    place = ZoneResources.getResourceCache(id);
                    ZoneResources.useResourceCache(id.m_id);
                }
                // Once false it stays false, but the loop runs on so that ToStore gets the
                // remaining ids.
                complete &= place is not null || !needed;
            }
        }
        return complete;
    }

    /// <summary>
    /// For slot 0 a fetched file comes first, then what NeedsMusic found. With neither, nothing is
    /// loaded and the slot plays what it holds, as when the right music is running already.
    /// </summary>
    private void PlayMusic(GameDataSet game, Stage stage)
    {
        if (stage.Music is not null)
        {
            Shared.Music.loadResource(0, stage.Music);
        }
        else if (m_commonBgmObjs is not null)
        {
            Shared.Music.loadResource(0, m_commonBgmObjs);
        }
        if (stage.SecondMusic is not null)
        {
            Shared.Music.loadResource(SecondSlot, stage.SecondMusic);
        }
        game.setGameMainNormalMusicId(0);
        Shared.Music.play(0, 0, -1, -1, 0);
    }

    private BuildResult BuildStage(GameDataSet game, Stage stage)
    {
        // Comparisons that allow no refetch raise the count too: starting at 2, a map that is
        // neither fetched nor cached raises it twice and the message ends in (4).
        int retries = game.m_zoneInitializeCacheRetry;
        if (stage.Map?.assetBundle is null)
        {
            game.setErrLogZoneInitializeError(map: 1);
            return Fail($"{Texts.WORLD_MAP_NOT_LOADED}({retries})");
        }
        MapManagerCreateObserver progress = new(Requests);
        ZoneInNotifyDataSet? land = game.m_zoneInNotifyDataSet is { m_landPublicAppDataType: true } zone ? zone : null;
        // With flags 6 the bit is set (6 & 4 is 4) and there is no sky; with flags 3 it is not (3
        // & 4 is 0) and there is one.
        int code = StageMap.initialize(stage.Map, stage.MiniMap, stage.Wall, (game.m_mapTypeFlags & NoSky) == 0, land, progress);
        if (code < 0)
        {
            game.setErrLogZoneInitializeError(map: 2);
            return Fail($"{Texts.WORLD_MAP_NOT_BUILT}(code:{code}:{retries})");
        }
        if (!HeldModels.loadModelResource(stage.Models, progress))
        {
            game.setErrLogZoneInitializeError(model: 1);
            return Fail(Texts.WORLD_MODELS_NOT_LOADED);
        }
        progress.poll();
        if (game.m_onMapReqCount == 0)
        {
            byte[]? data = stage.Zone?.getbyte;
            // 1 means there are no bytes, 2 that recvZoneDataFromByte did not take them. The
            // player sees the same message for both; only the error log tells them apart.
            int fault = data is null ? 1 : game.recvZoneDataFromByte(data) ? 0 : 2;
            if (fault != 0)
            {
                game.setErrLogZoneInitializeError(zoneData: fault);
                return Fail(Texts.WORLD_MODELS_NOT_LOADED);
            }
        }
        Complete(game, stage);
        return BuildResult.Built;
    }

    private void Complete(GameDataSet game, Stage stage)
    {
        if (game.m_opening?.isOpeningEnable(game.m_myCharacterId) == true)
        {
            game.m_opening.setOpeningPlayedCharacter(game.m_myCharacterId);
            game.m_opening.saveCharacterIds();
        }
        game.m_progBar.setRealProgress(99);
        game.m_progBar.setViewProgress(99);
        // Storing only helps the next visit, so an exception here is logged and the zone still
        // becomes Built.
        try
        {
            ZoneResourceList.ZoneData visited = new(game.m_gsId, game.m_toZoneId);
            if (stage.ToStore.Count > 0)
            {
                visited.putResourceIdDataSet([.. stage.ToStore], CommonSounds);
            }
            ZoneResources.setResourceZoneData(game.m_gsId, visited);
            ZoneResources.save();
        }
        catch (Exception e)
        {
            Log.Exception("The next visit to the zone starts afresh", e);
        }
        // isZoneInitializeCompleted returns true from here on, so this follows the building and
        // the storing.
        _phase = Phase.Built;
        RestartWait();
    }

    /// <summary>
    /// Lets a failing step leave the mode and return in one statement. It does not touch _phase;
    /// the caller has to go by the result.
    /// </summary>
    private BuildResult Fail(string message)
    {
        gotoErrMessage(message);
        return BuildResult.Failed;
    }

    /// <summary>Leaves the way into the zone.</summary>
    private void gotoErrMessage(string message)
    {
        // Gives up the references to the fetched files, so a caller must return at once and not go
        // on using the stage.
        ForgetResults();
        Requests.logoutRequest_NoCtrl(-1, $"ModeZoneInitialize.gotoErrorMessage({message})");
        Game.setErrMessage(message.Replace("@n", "\n"));
        // An exception from the change of mode ends here, so Fail still returns its result to the
        // build.
        try
        {
            Game.setGameMode(GameDataSet.GAMEMODE.NOCONTROL_ERROR, "ModeZoneInitialize.gotoErrMessage()");
        }
        catch (Exception e)
        {
            Log.Exception("Leaving the way into a zone", e);
        }
    }

    /// <summary>What a zone is built of.</summary>
    private sealed class Stage
    {
        /// <summary>
        /// Null where a file was neither fetched nor found in the cache. BuildStage stops for a
        /// missing map, but hands a missing small picture or wall on to StageMap as null.
        /// </summary>
        public IDownloadResource? Map, MiniMap, Wall, Zone, Music, SecondMusic;
        public required IDownloadResource?[] Models;

        /// <summary>What the next visit can use again.</summary>
        public readonly List<ResourceIdDataSet> ToStore = [];
    }
}
