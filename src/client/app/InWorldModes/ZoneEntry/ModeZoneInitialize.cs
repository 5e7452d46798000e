namespace mainMode;

/// <summary>
/// Brings a zone onto the device and builds it, then asks the server to put the character on its map. The server's answer leads into the
/// world.
/// </summary>
public sealed partial class ModeZoneInitialize : ZoneEntryMode, IResourceManagerObserver
{
    // Numbers of the three requests.
    public const int DLREQID_ZONE = 0, DLREQID_SOUND = 65536, DLREQID_GREETING = 131072;

    /// <summary>Milliseconds.</summary>
    private const int TIMEOUT_ONMAP_REQUEST = 120000;

    /// <summary>Bytes that the game's messages need.</summary>
    private const int UsualReceiveSize = 31744;

    private string m_InfoMessage = "";

    private Phase _phase;

    private bool m_openingSkipped;

    /// <summary>The character is put on the map shortly before the film ends.</summary>
    private bool m_latePreSendOnMapRequest;

    /// <summary>Since when the answer is awaited, in milliseconds of the client's clock; 0 while nothing is.</summary>
    private long m_onMapRequestStartTime;

    /// <summary>
    /// How far the zone is. The character is put on the map meanwhile; the server's answer counts once the zone is built.
    /// <code>
    /// Fetching   Building: all files are here
    /// Building   Built, or Fetching when a file was damaged or got lost, or Failed
    /// </code>
    /// </summary>
    private enum Phase
    {
        Fetching, Building, Built, Failed
    }

    public override void cleanUp()
    {
        BuiltIn.ReleaseUnused();
        ModeGameMain.TidyMemory(); // what the last zone leaves would lie beside the new one until that is finished
        Traps.cleanup();
        ForgetResults();
        (_phase, m_openingSkipped, m_accountActionNotify_NowCmpNo) = (Phase.Fetching, false, 0);
        Game.m_treasureInfo.init();
        Game.setKeyTimeOutLength(GameDataSet.KEYTIMEOUT_NORMAL_ERROR);
        m_InfoMessage = Texts.WORLD_FETCHING_MAP;
        Loading.Restart();
        Resources.setRequestMode(ResourceManager.REQUEST_MODE_SINGLE);

        ResourceIdDataSet[] sounds = NeededSounds();
        bool changed = DropChanged(Game, Resources, out List<string> removed);
        ResourceIdDataSet[] zone = requestZoneResources(removed, false);
        int toFetch = Resources.countNeedDownloadResource(sounds) + Resources.countNeedDownloadResource(zone);
        AskForGreeting(Game, Resources);
        Resources.setForceErrorMode(FORCE_ERROR_MODE.NONE, 0);
        if (sounds.Length > 0)
        {
            Resources.autoDLGetBytesFromResourceIds(sounds, DLREQID_SOUND, "", ResourceManager.ADL_FLAG_DL_SAVE, false, this);
        }
        if (zone.Length > 0)
        {
            Resources.autoDLGetBytesFromResourceIds(zone, DLREQID_ZONE, "", ResourceManager.ADL_FLAG_DL_SAVE, false, this);
        }
        else if (Game.m_resourceIdDataSet is not null)
        {
            resourcesReady(DLREQID_ZONE, [], []); // all is still in memory, or the server named nothing: an empty request would never be answered
        }

        GameMain.getInstance().setAppFooter(false);
        Game.StartWeather();
        Game.ClearHate();
        Game.m_onMapRequestSended = false;
        m_latePreSendOnMapRequest = false;
        m_onMapRequestStartTime = 0;
        Game.m_progBar.showProgressBar(true);
        Game.m_progBar.start();
        if (toFetch == 0 && !changed) // the server can begin while the zone is built
        {
            m_latePreSendOnMapRequest = Game.m_opening?.isPlaying() == true;
            Game.m_onMapRequestSended = !m_latePreSendOnMapRequest && sendOnMap();
        }
        Game.m_finderInfo.id = -1;
        UILowerBlackMask.Instance?.SetVisible(true);
    }

    public override void exit()
    {
        Resources.clearQueue();
        Resources.setRequestBlockSize(ResourceManager.REQUEST_BLOCK_SIZE_DEFAULT);
        Resources.setRequestSomeFileMode(false);
        Resources.setForceErrorMode(FORCE_ERROR_MODE.NONE, 0);
        Resources.clearRequestMode();
        Receiver.setTempRecvDataSize(UsualReceiveSize);
        ForgetResults();
        OfferParty(Game);
        Game.m_progBar.exit();
    }

    public bool isZoneInitializeCompleted() => _phase == Phase.Built;

    /// <summary>Tells the player that the game would look for a party here.</summary>
    private void OfferParty(GameDataSet game)
    {
        if (!Options.isAutoPartyEnable() || game.isNoAutoPartyZone() || game.isNoAutoPartyDialgZone()
            || game.m_partyMemberInfo is not null && !game.availablePartyMemberIdList)
        {
            game.m_AdventureNotifier.forceRemoveAutoPartyNotify();
        }
        else if (Options.isAutoPartyLoginPopupEnable() && game.m_onMapReqCount == 0)
        {
            game.m_AdventureNotifier.notifyAutoPartyOpen();
        }
        else
        {
            game.m_AdventureNotifier.reserveNotifyAutoPartyOpen();
        }
    }
}
