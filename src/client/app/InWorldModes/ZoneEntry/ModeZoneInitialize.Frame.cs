/*
 * Carries the entry into a zone forward once per frame, from fetching through building to the
 * server's answer that puts the character on the map. proceed runs the side jobs first (film,
 * greeting, progress, notices to the server) and then one main step: the sound result, Build in
 * the building phase, or WaitForServer. The request to be put on the map can go out from several
 * places, so m_onMapRequestSended guards against a second one, and m_onMapRequestStartTime times
 * the answer, with 0 meaning that no wait runs.
 */
namespace mainMode;

/// <summary>Each frame brings the zone one step further.</summary>
public sealed partial class ModeZoneInitialize
{
    /// <summary>Seconds of the film that are left when the character is put on the map.</summary>
    private const float BeforeFilmEnds = 10;

    /// <summary>What the server was last told about the first download of a new player.</summary>
    private int m_accountActionNotify_NowCmpNo;

    public override void proceed()
    {
        // Taken before the film moves on. If it ends in this frame, WaitForServer still sees it as
        // playing, and the world is entered a frame later at the earliest.
        bool filmPlays = Game.m_opening?.isPlaying() == true;
        if (filmPlays)
        {
            Game.m_opening!.proceed();
        }
        Game.m_snsFriend.proceed();
        ModeGameMain.TidyWhileLoading();
        // Seconds to whole milliseconds: 0.033 becomes 33.
        Game.m_progBar.procceed((int)(Game.m_oneFlameSpeed * 1000));
        TellFirstDownload(Game, Resources);
        ForgetLostRequest(Game, Connection);
        TakeGreeting(Game, Connection);
        Game.m_autoGreeting.proceed();
        TellProgress(Game, Resources, Connection);
        // The frame that takes the sound result does nothing else of the main step. One failed
        // sound is enough to show the error, and Build stays blocked while m_soundDownloaded is
        // false.
        if (m_resultSnd.m_resultId == DLREQID_SOUND)
        {
            m_resultSnd.clear();
            m_soundDownloaded = m_soundsFailed == 0;
            if (!m_soundDownloaded)
            {
                gotoErrMessage(Texts.WORLD_MODELS_NOT_LOADED);
            }
        }
        else if (_phase == Phase.Building)
        {
            Build(Game, Resources, Connection);
        }
        else
        {
            WaitForServer(Game, Connection, filmPlays);
        }
    }

    /// <summary>The request to be put on the map went down with the line, or its answer did: it has to be sent anew.</summary>
    private void ForgetLostRequest(GameDataSet game, IRMQ rmq)
    {
        // An answer that has already arrived is kept, since it stays usable without the line; then
        // nothing is sent again.
        if (!IsUp(rmq) && Receiver.getOnMapYourCharacterNotifyData() is null)
        {
            game.m_onMapRequestSended = false;
            m_onMapRequestStartTime = 0;
        }
    }

    private void TellFirstDownload(GameDataSet game, ResourceManager rm)
    {
        ResourceManager.DownloadInfo info = rm.m_downloadInfo;
        // Meant for an account with at most one character, at level 1 or below. The count is
        // compared with the one last told, so files that finish within the same frame make one
        // notice.
        if (game.getMyCharacterNum() <= 1 && game.m_mySelectedCharacterLevel <= 1 && info.m_serverCompleteNum != m_accountActionNotify_NowCmpNo)
        {
            m_accountActionNotify_NowCmpNo = info.m_serverCompleteNum;
            Tell(game, GameDataSet.ACCOUNT_ACTION_TYPE_ZONE_RESOURCE_DL, info.m_serverReqNum, info.m_serverCompleteNum, info.m_serverReqSize, "");
        }
    }

    private void Tell(GameDataSet game, int type, int param2, int param3, int param4, string memo) =>
        Requests.clientAccountActionNotify(type, game.m_myCharacterId, "", param2, param3, param4, "", memo);

    private void TakeGreeting(GameDataSet game, IRMQ rmq)
    {
        if (m_resultGreeting.m_resultId != DLREQID_GREETING)
        {
            return;
        }
        rmq.setForceHeartBeat(false);
        // The pattern needs a first asset that is not null. Without it there is no picture, but
        // the greeting still counts as loaded below, so nothing waits for it.
        if (game.m_greetingPeople && m_resultGreeting.m_resultAssets is [{ } picture, ..])
        {
            game.m_autoGreeting.setAvatarImage(picture);
        }
        m_resultGreeting.clear();
        game.m_autoGreeting.setGreetingLoaded(true);
    }

    private void TellProgress(GameDataSet game, ResourceManager rm, IRMQ rmq)
    {
        if (_phase is Phase.Fetching or Phase.Building)
        {
            Loading.ShowShare(game.m_progBar, LoadingText.Share(rm, game.m_greetingPeople), m_InfoMessage);
        }
        // The greeting picture is one of the requests but is not told to the player: 12 requested
        // and 5 complete show as 4/11. Before the first file is complete the difference would be
        // -1, hence the lower bound of 0.
        int greeting = game.m_greetingPeople ? 1 : 0;
        int all = rm.m_downloadInfo.m_serverReqNum - greeting;
        if (all >= 1)
        {
            Loading.ShowCount(game.m_progBar, Math.Max(0, rm.m_downloadInfo.m_serverCompleteNum - greeting), all, rmq.getProgress());
        }
    }

    private void WaitForServer(GameDataSet game, IRMQ rmq, bool filmPlays)
    {
        Requests.sendSafeHeartBeatNotify();
        byte[]? answer = Receiver.getOnMapYourCharacterNotifyData();
        // The answer may come while the zone is being built or the film still runs; it stays with
        // the receiver until all of this holds.
        if (answer is not null && _phase == Phase.Built && !filmPlays && IsUp(rmq))
        {
            EnterWorld(answer);
            return;
        }
        // Reached after ForgetLostRequest cleared the flag. If sendOnMap returns false, the next
        // frame tries again.
        if (_phase == Phase.Built && !game.m_onMapRequestSended && IsUp(rmq))
        {
            game.m_onMapRequestSended = sendOnMap();
        }
        if (m_onMapRequestStartTime == 0)
        {
            return;
        }
        if (answer is not null)
        {
            // The answer is here, so the clock stops even if the world cannot be entered yet.
            m_onMapRequestStartTime = 0;
        }
        else if (Patience.IsOver(rmq, ref m_onMapRequestStartTime, TIMEOUT_ONMAP_REQUEST))
        {
            // The connection is cleaned up before the player is offered a retry.
            rmq.cleanup();
            game.startServerErrorRetryDialog(IRMQState.IRMQ_STATE_ONMAP_TIMEOUT);
        }
    }

    private void EnterWorld(byte[] answer) => Receiver.doOnMapYourCharacterNotify(new BinaryAdapter(answer, 0, answer.Length), "ModeZoneInitialize");

    private void RestartWait()
    {
        // Restarts a running wait only; setting the time when it is 0 would start a wait for a
        // request that was not sent.
        if (m_onMapRequestStartTime != 0)
        {
            m_onMapRequestStartTime = JavaSystem.currentTimeMillisStatic();
        }
    }

    /// <summary>Everything has arrived.</summary>
    private void Build(GameDataSet game, ResourceManager rm, IRMQ rmq)
    {
        if (game.m_opening is { } film && !FilmLetsBuild(game, film, rm))
        {
            return;
        }
        // Sounds, map, preload request and connection must all be ready; until then each frame
        // just looks again.
        if (!m_soundDownloaded || !game.isLoadedMapAd || rm.findRequestId(ModeZoneLogin.PreloadRequest) || !IsUp(rmq))
        {
            return;
        }
        Receiver.setTempRecvDataSize(UsualReceiveSize);
        if (!game.m_onMapRequestSended)
        {
            game.m_onMapRequestSended = sendOnMap();
            // Building begins in a later frame, after the request is out, so the server can answer
            // while the zone is built.
            return;
        }
        BuildResult result = fixedResourcesReady(game, m_resultZone.m_resultIdList, m_resultZone.m_resultAssets);
        // The result is used up here, so a reload starts with an empty one.
        m_resultZone.clear();
        DownloadResourceInfoManager.getInstance().fastAllReleaseDownloadResourceInfo();
        // A result without a case here leaves the phase as it is.
        switch (result)
        {
            case BuildResult.MapDamaged or BuildResult.Missing:
                _phase = Phase.Fetching;
                reloadZoneResource();
                // Fetching again takes time that must not count against the server's answer.
                RestartWait();
                Tell(game, GameDataSet.ACCOUNT_ACTION_TYPE_ZONE_RESOURCE_DL_RETRY, 0, 0, 0,
                    result == BuildResult.MapDamaged ? "result=3" : "result=2 CacheError");
                break;
            case BuildResult.Failed:
                game.m_autoGreeting.deleteObject();
                Tell(game, GameDataSet.ACCOUNT_ACTION_TYPE_ZONE_RESOURCE_DL_ERROR, 0, 0, 0, "");
                _phase = Phase.Failed;
                break;
        }
    }

    private bool FilmLetsBuild(GameDataSet game, IOpenning film, ResourceManager rm)
    {
        if (film.isPlaying())
        {
            // With 9.5 seconds left the request goes out, with 12 it does not yet, so the answer
            // can arrive by the time the film ends.
            if (film.GetMovieSecLeft() <= BeforeFilmEnds && m_latePreSendOnMapRequest && !game.m_onMapRequestSended)
            {
                game.m_onMapRequestSended = sendOnMap();
            }
            // A skip takes effect only when no download is active; until then the film plays on.
            if (film.isSkipOpening() && !rm.isDownloadActive())
            {
                film.doEndProc();
            }
            // Asked again because doEndProc may just have ended the film. Building may also start
            // during the fade-out.
            if (film.isPlaying() && !film.isFadeOuting())
            {
                return false;
            }
        }
        // The flag makes the skip be told to the server once, though this runs in every frame of
        // building.
        if (!m_openingSkipped && film.isSkipOpening() && (film.isPlaying() || film.isPlayed()))
        {
            Tell(game, GameDataSet.ACCOUNT_ACTION_TYPE_OP_MOVIE_SKIP, film.isEnableMovie() ? 1 : 0, 0, 0, "");
            m_openingSkipped = true;
        }
        return true;
    }
}
