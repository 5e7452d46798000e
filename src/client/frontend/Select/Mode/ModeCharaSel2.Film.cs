namespace mainMode;

/// <summary>A character sees the opening film on its first way into the world, or each time when the options say so. It is fetched before the start.</summary>
public sealed partial class ModeCharaSel2 : IResourceManagerObserver
{
    public const int DLREQID_OPENING_MOVIE = 0x100010;

    /// <summary>Seconds. A film that comes sooner needs no words.</summary>
    private const double WaitInSilence = 0.5;

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        foreach ((int i, IDownloadResource? film) in datas.Index())
        {
            if (film is null)
            {
                Log.Warning($"The film {idList[i].m_id} cannot be fetched.");
                continue;
            }
            if (film is not CacheResourceInfo && film.getbyte is { } bytes)
            {
                CacheLib.caching(bytes, film.getHashString(), idList[i].m_id, direct: true);
            }
            film.fastReleaseHintFlag = true;
        }
        LeaveFilm();
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList) => LeaveFilm();

    /// <returns>False when nothing is to be fetched.</returns>
    private bool FetchFilm()
    {
        if (Game.m_opening?.isOpeningEnable(m_select.m_selectCharacterId) != true || Films() is not [_, ..] films || AreHere(films, existsOnly: false))
        {
            return false;
        }
        ChangeMode(CHRSEL_MODE.FILM);
        _answer.Begin(OfferToSkipFilm, WaitInSilence);
        return Resources.autoDLGetBytesFromResourceIds(films, DLREQID_OPENING_MOVIE, "", ResourceManager.ADL_FLAG_DL_SAVE_PARTS, delayMode: false, this);
    }

    private void OfferToSkipFilm()
    {
        CloseDialog();
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
        m_dialog = dialog;
        dialog.SetMessageText(Texts.SELECT_FILM);
        dialog.SetButtonText(0, Texts.SELECT_FILM_SKIP);
        dialog.SetButtonAction(0, SkipFilm);
    }

    /// <summary>What has come of it stays on the device.</summary>
    private void SkipFilm() => Resources.cancelDLFromObserver(this, DLREQID_OPENING_MOVIE);

    /// <summary>With the film or without it, the game starts.</summary>
    private void LeaveFilm()
    {
        if (m_mode == CHRSEL_MODE.FILM)
        {
            CloseDialog();
            SendStart();
        }
    }

    /// <summary>The modes that lead into the zone show it.</summary>
    private static void PlayFilm(GameDataSet game)
    {
        game.m_opening?.cleanup();
        if (game.m_opening?.isOpeningEnable(game.m_myCharacterId) == true && Films() is [_, ..] films && AreHere(films, existsOnly: true))
        {
            game.m_opening.play();
        }
    }

    private static ResourceIdDataSet[]? Films() =>
        DownloadLists.getMovieResouceIdDataSet();

    private static bool AreHere(ResourceIdDataSet[] films, bool existsOnly) =>
        DownloadLists.isCachedMovieResources(films, existsOnly);
}
