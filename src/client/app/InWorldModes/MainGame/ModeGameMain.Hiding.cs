/*
 * Gathers, as bits in one int, what is to be left undrawn: the interface, the player's own
 * character, names. WhatToHide starts from the open windows, adds what the screenshot tools,
 * events, cutscenes and the HUD type ask for, and takes the game masters' share from
 * WhatGameMastersHide. Besides returning the flags it switches two nodes of the game menu on or
 * off through Show, so a call also changes the screen.
 */
namespace mainMode;

/// <summary>Decides what the parts must not draw.</summary>
public sealed partial class ModeGameMain
{
    private const int HideUI = IModeGameMainObserverDCF.DCF_UI_HIDE;
    private const int HideMe = IModeGameMainObserverDCF.DCF_NOMYCHARA;
    private const int HideNames = IModeGameMainObserverDCF.DCF_NONAME;
    private const int HidePlayerNames = IModeGameMainObserverDCF.DCF_PCNONAME;
    private const int Filming = IModeGameMainObserverDCF.DCF_GM_MOVIE;

    private int WhatToHide(GameDataSet game)
    {
        int flags = game.m_worldMapWindow.m_worldMapControl is { m_isClose: false } || game.m_adventureNoteWindow.m_bOpenFlag
            || game.m_gacha2Window.m_gacha2Window is { HidesField: true } ? HideUI : 0;
        if (game.m_screenShot.isOpenLayer())
        {
            // Replaces the flags instead of adding to them, which loses nothing: the only bit that
            // can be set so far is HideUI.
            flags = HideUI | HideNames | Filming | (game.m_screenShot.NeedDisplayCharacter ? 0 : HideMe);
        }
        if (game.m_ScreenShotControl.isHideUI() || Npcs is { m_MainUIDraw: false })
        {
            flags |= HideUI;
        }
        if (!game.m_ScreenShotControl.isDrawMyChara())
        {
            flags |= HideMe;
        }
        if (Cutscenes.IsPlaying() && game.m_controlMode != GameDataSet.CTRLMODE_MENU_NAVI)
        {
            flags |= Cutscenes.GetDCF();
        }
        if (game.m_exclusiveLayer == game.m_fullscreenVideo)
        {
            flags |= game.m_fullscreenVideo.GetDCF();
        }
        if (Npcs.isOpenLayer())
        {
            flags |= IModeGameMainObserverDCF.DCF_EVENT;
        }
        if (game.getHUDType() is 1 or 2)
        {
            flags |= HideUI | HideNames | HidePlayerNames;
        }
        Show(game.m_gameMenu.spriteForUI_HIDE_PORTION, game.isMainMenuBtnLogoForUIHide());
        flags |= WhatGameMastersHide(game);
        Show(game.m_gameMenu.mainMenuButtonForUI_HIDE, game.isMainMenuBtnForUIHide());
        return flags;
    }

    /// <summary>Game masters hide parts of the screen to take pictures and films.</summary>
    private static int WhatGameMastersHide(GameDataSet game)
    {
        // Either HideMe or 0: the mask keeps the other status bits out of the result.
        int me = game.m_myGMStatusFlags & HideMe;
        if (game.isGMMovieMode())
        {
            return me | HideUI | Filming | (game.m_GmSSMode == GameDataSet.GMSS_MODE_MOVIE_WITH_NAME ? 0 : HideNames);
        }
        // Outside movie mode the status bit counts only in the arms that pass it on;
        // GMSS_MODE_MOVIE_PCNONAME adds no HideMe even when the bit is set.
        return game.m_GmSSMode switch
        {
            GameDataSet.GMSS_MODE_MOVIE_NO_MYCHARA_PCNONAME => me | HidePlayerNames,
            GameDataSet.GMSS_MODE_MOVIE_PCNONAME => HidePlayerNames,
            GameDataSet.GMSS_MODE_NO_MYCHARA => me,
            _ => 0,
        };
    }

    private static void Show(Node? node, bool show)
    {
        if (node.Live())
        {
            node.Active = show;
        }
    }
}
