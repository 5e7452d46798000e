namespace yxMobile;

/// <summary>
/// The characters of the account: as the server last told them, as they stand on the device, and as the running game changes them. Main
/// thread.
/// </summary>
public sealed partial class CharacterListManager
{
    private readonly ModeController m_modeController = new();
    private CharaSelData? m_charaSelData, m_loadedCharaSelData, m_downloadedCharaSelData;

    /// <summary>The last one, also after it has finished.</summary>
    private ModeExecCharaDownload? m_modeExecCharaDownload;

    public enum CHARA_LOAD_RESULT
    {
        NONE = 0, OK = 1, DATA_EMPTY = 2, DIFFERENT_ACCOUNT = 3, ERROR_LOAD = -1
    }

    public enum CHARA_DOWNLOAD_RESULT
    {
        NONE = 0, OK = 1, DATA_EMPTY = 2, ERROR_LOAD = -1
    }

    /// <summary>Of the last download; <see cref="CHARA_DOWNLOAD_RESULT.NONE"/> while it runs.</summary>
    public CHARA_DOWNLOAD_RESULT DownloadResult { get; private set; }

    /// <returns>The list that the game uses now; null before there is one.</returns>
    public CharaSelData? getCharaSelData() => m_charaSelData;

    public CharaSelData? getLoadedCharaSelData() => m_loadedCharaSelData;

    public CharaSelData? getDownloadedCharaSelData() => m_downloadedCharaSelData;

    /// <summary>Uses an empty list.</summary>
    [Spare]
    public void createNewCharaSelData()
    {
        changeCharaSelData(NewList());
        Game.m_myCharIdList?.AsSpan().Clear();
        Game.setMyCharacterNum(0);
    }

    /// <summary>Uses this list, and tells the game state what it holds.</summary>
    public void changeCharaSelData(CharaSelData? csd)
    {
        m_charaSelData = csd;
        if (csd is null)
        {
            return;
        }
        Game.setMyCharacterSlotMax(csd.m_slotMax);
        CharaSelOne[] all = csd.m_charaSelList ?? [];
        Game.setMyCharacterNum(all.Length);
        if (csd.m_charaSelList is not null && Game.m_myCharIdList is { } ids)
        {
            for (int i = 0; i < ids.Length; i++)
            {
                ids[i] = i < all.Length ? all[i].m_characterId : 0;
            }
        }
    }

    /// <summary>Reads the list on the device. It is of use only when it belongs to the present player.</summary>
    public CHARA_LOAD_RESULT loadCharacter()
    {
        m_loadedCharaSelData = loadStorageCharaSelData();
        return m_loadedCharaSelData switch
        {
            not { m_charaSelList.Length: > 0 } => CHARA_LOAD_RESULT.DATA_EMPTY,
            { m_gameUid: { Length: > 0 } uid } when uid == Game.getGameUid() => CHARA_LOAD_RESULT.OK,
            _ => CHARA_LOAD_RESULT.DIFFERENT_ACCOUNT,
        };
    }

    /// <summary>Fetches the list as soon as there is a connection.</summary>
    public bool startDownloadCharacter(bool isChallengeMapMode)
    {
        DownloadResult = CHARA_DOWNLOAD_RESULT.NONE;
        m_downloadedCharaSelData = null;
        m_modeExecCharaDownload = new(isChallengeMapMode);
        return m_modeController.changeExec(m_modeExecCharaDownload);
    }

    /// <summary>Connects, and tries again twice.</summary>
    /// <param name="from">Who asks; a label for readers.</param>
    public bool startAutoConnect(string from) => m_modeController.changeExec(new ModeExecAutoConnect());

    /// <summary>No longer tries to connect. The connection stays as it is.</summary>
    public bool detachAutoConnect()
    {
        if (IsAutoConnecting)
        {
            m_modeController.exit();
        }
        return false;
    }

    /// <summary>It connects by itself, has done so, or has given up.</summary>
    public bool IsAutoConnecting => m_modeController.getCurrentExecMode() == MODE.AUTO_CONNECT;

    public bool isAutoConnectError() => IsAutoConnecting && m_modeController.isCurrentExecError();

    /// <summary>Once a frame while the player chooses.</summary>
    /// <param name="frameTime">Seconds.</param>
    public void proceed(float frameTime)
    {
        m_modeController.proceed(frameTime);
        if (m_modeController.getCurrentExecMode() != MODE.DOWNLOAD || m_modeExecCharaDownload is not { } download)
        {
            return;
        }
        if (download.isError())
        {
            DownloadResult = download.State == ModeExecCharaDownload.STATE.ACCOUNT_ERROR ? DownloadResult : CHARA_DOWNLOAD_RESULT.ERROR_LOAD;
            m_modeController.exit();
        }
        else if (download.State == ModeExecCharaDownload.STATE.LIST_LOAD_OK)
        {
            m_downloadedCharaSelData = download.List;
            m_modeController.exit();
            DownloadResult = m_downloadedCharaSelData is { m_charaSelList.Length: > 0 } ? CHARA_DOWNLOAD_RESULT.OK : CHARA_DOWNLOAD_RESULT.DATA_EMPTY;
        }
    }

    public void renewCharaSelList(byte[] bytes, int bytesLength) => Take(makeCharaSelList(bytes, bytesLength));

    /// <summary>The newer form of the list.</summary>
    public void renewCharaSelList3(byte[] bytes, int bytesLength) => Take(makeCharaSelList3(new(bytes, 0, bytesLength)));

    private void Take(CharaSelData list)
    {
        if (m_modeExecCharaDownload is { } download)
        {
            download.Take(list);
        }
        else
        {
            m_downloadedCharaSelData = list;
        }
    }
}
