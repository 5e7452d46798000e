/*
 * Runs two levels of menu by key: TitleKeys moves over the title entries, MenuKeys over the rows
 * that makeMenu gathers for the chosen entry. The rows come from GAME_MENU_TABLE, picked by one of
 * two index lists according to the platform. A choice to play leads through ChoosePlay, and for
 * those who have played through the game menu too, to startGame. The server code shares
 * m_cursorTitleMenu and m_continueFlag, and may reset both when a continue fails.
 */
namespace mainMode;

/// <summary>The title menu, and the game menu behind each of its entries.</summary>
public sealed partial class ModeGraphicTitle
{
    public const int TITLE_MENU_NEW_GAME = 0, TITLE_MENU_CONTINUE = 1, TITLE_MENU_SHOP = 2, TITLE_MENU_HELP = 5;
    public const int TITLE_MENU_DATA = 6, TITLE_MENU_EVENT = 8, TITLE_MENU_TSTORE = 9;

    private const int SilentLog = 255, EventPage = 36;

    /// <summary>The messages of the first row of the table; the other rows follow.</summary>
    private const int FirstHint = 209;

    /// <summary>
    /// The position of a row matters twice: the index lists below name rows by it, and makeMenu
    /// shows message FirstHint + position. Row 13 shows message 209 + 13 = 222. A row put in the
    /// middle would shift both, so a new one belongs at the end, as row 15 with message 224.
    /// </summary>
    private static readonly GAME_MENU_TABLE_VALUE[] GAME_MENU_TABLE =
    [
        new(GAME_START, 2, -1), new(GAME_START, 2, -1),
        new(LUNCH_BROW, 1, 2), new(LUNCH_BROW, 1, 5), new(LUNCH_BROW, 1, 24), new(LUNCH_BROW, 1, 24),
        new(LUNCH_BROW, 0, 6), new(LUNCH_BROW, 0, 14), new(LUNCH_BROW, 0, 16), new(LUNCH_BROW, 0, 12), new(LUNCH_BROW, 0, 17),
        new(LUNCH_BROW, 0, 20), new(LUNCH_BROW, 0, 18),
        new(LUNCH_BROW, 0, 19), new(GAME_OPTION, 0, -1),
    ];

    // Rows of that table by title entry: new game, continue, shop, my page, official, help.
    private static readonly int[][] s_ownMenus = [[0, 1], [0, 1], [2, 3, 4], [6, 7, 8, 9, 10], [11, 12], [13, 14]];
    /// <summary>
    /// Both lists hold one array for each title entry from 0 to 5, and are indexed by the entry's
    /// number. Entries 6, 8 and 9 open a page or window directly and need none.
    /// </summary>
    private static readonly int[][] s_otherMenus = [[0, 1], [0, 1], [2, 5], [6, 9], [11], [13, 14]];

    /// <summary>The entries that the title menu shows; the second only to those who have played.</summary>
    public int[] TITLE_MENU_INDEX_TBL { get; } = [TITLE_MENU_NEW_GAME, TITLE_MENU_CONTINUE];

    private int m_cursorTitleMenu = NoCursor;
    private bool m_continueFlag;

    /// <summary>
    /// Decides whether the chat type of the default server is taken instead of asking the player.
    /// Choosing to continue makes it false even before any play is recorded.
    /// </summary>
    private bool IsFirstPlay => !m_continueFlag && !Options.isEnablePlayed();

    /// <summary>
    /// A negative cursor, when nothing is chosen yet, counts as the first entry, so the index stays
    /// inside the table.
    /// </summary>
    private int TitleEntry => TITLE_MENU_INDEX_TBL[Math.Max(m_cursorTitleMenu, 0)];

    private void TitleKeys()
    {
        m_cursorTitleMenu = Moved(m_cursorTitleMenu, Options.isEnablePlayed() ? 2 : 1);
        if (m_iInputKey.oneCheckKey(DisplayKeyCode.KEY_SELECT))
        {
            ChooseTitleEntry();
        }
        if (Utilzq3d.logLevel == SilentLog)
        {
            return;
        }
        if (m_iInputKey.oneCheckKey(DisplayKeyCode.KEY_3))
        {
            BootOption.setAppPlatformType(BootOption.isAppPlatformTypeZQ() ? 2 : BootOption.isAppPlatformTypeKETO() ? 8 : 1);
        }
        // The exclusive or flips the test mode only in a frame where the key is reported; in the
        // others it writes the present value back.
        BootOption.setTestMode(BootOption.isTestMode() ^ m_iInputKey.oneCheckKey(DisplayKeyCode.KEY_7));
    }

    private void ChooseTitleEntry()
    {
        m_cursorTitleMenu = Math.Max(m_cursorTitleMenu, 0);
        // The flag goes by the row, while the switch below goes by the entry in
        // TITLE_MENU_INDEX_TBL. Row 1 holds TITLE_MENU_CONTINUE there, so a new order of that
        // table needs a change here too.
        m_continueFlag = m_cursorTitleMenu == 1;
        if (m_continueFlag)
        {
            Game.setContinueGame(true);
            Game.setChallengeMapMode(false);
        }
        switch (TitleEntry)
        {
            case TITLE_MENU_NEW_GAME or TITLE_MENU_CONTINUE:
                ChoosePlay();
                break;
            case >= TITLE_MENU_SHOP and <= TITLE_MENU_HELP:
                changeTask(TASK_TITLEMENU);
                break;
            case TITLE_MENU_DATA:
                Game.openWebString(BootOption.getDataPageUrl());
                break;
            case TITLE_MENU_EVENT:
                Game.openWebIndex(EventPage);
                break;
            case TITLE_MENU_TSTORE:
                Game.openTstoreWindow();
                break;
        }
    }

    private void ChoosePlay()
    {
        // Checked before the progress bar and the retry setting are touched, so a restart for a
        // new version leaves neither half prepared.
        if (GameMain.getInstance().isNeedVersionUp())
        {
            Util.restartScene(nameof(ModeGraphicTitle));
            return;
        }
        PrepareLoading(rate: 9, percent: 90);
        Game.m_progBar.setLabel(Texts.MES_INDEX_MODE_GRAPHIC_TITLE_WAIT_COMMUNICATION);
        Game.m_progBar.setDownLabel("");
        Game.setServerErrorRetryOff(true);
        // Those who have played choose between the normal and the challenge start in the game
        // menu. A first play skips that menu, so the challenge mode is turned off here.
        if (Options.isEnablePlayed())
        {
            changeTask(TASK_TITLEMENU);
        }
        else
        {
            Game.setChallengeMapMode(false);
            startGame();
        }
    }

    private void PrepareLoading(int rate, int percent)
    {
        Game.m_progBar.cleanup();
        Game.m_progBar.setProgressRate(rate);
        Game.m_progBar.setRealProgress(percent);
        Game.m_autoGreeting.initTask(CAutoGreeting.TYPE_SKY);
    }

    private void makeMenu()
    {
        m_menu.Clear();
        m_cursor = 0;
        foreach (int id in (BootOption.isAppPlatformTypeZQ() ? s_ownMenus : s_otherMenus)[TitleEntry])
        {
            GAME_MENU_TABLE_VALUE row = GAME_MENU_TABLE[id];
            m_menu.Add(new()
            {
                m_Info = Util.getGameMessage(FirstHint + id),
                m_Flag = row.m_Flag,
                m_URL = row.UrlIndex < 0 ? "" : ORV_url.getUrl(row.UrlIndex) ?? "",
            });
        }
    }

    private void MenuKeys()
    {
        if (m_iInputKey.oneCheckKey(DisplayKeyCode.KEY_SOFT1))
        {
            ReturnToTitle();
            return;
        }
        m_cursor = Moved(m_cursor, m_menu.Count);
        if (!m_iInputKey.oneCheckKey(DisplayKeyCode.KEY_SELECT) || !m_menu[m_cursor].m_enable)
        {
            return;
        }
        switch (m_menu[m_cursor].m_Flag)
        {
            case GAME_START:
                if (m_continueFlag && m_cursor == 0)
                {
                    PrepareLoading(rate: 1, percent: 30);
                }
                if (m_continueFlag)
                {
                    Game.setContinueGame(true);
                }
                // Row 0 is the normal game, row 1 the challenge map. This must be set before
                // startGame, because makeServerList leaves out servers without the challenge map
                // when the mode is on.
                Game.setChallengeMapMode(m_cursor == 1);
                startGame();
                break;
            case GAME_OPTION:
                changeTask(TASK_TITLE_SEL_OPTION);
                break;
            case GAME_RETTITLE:
                ReturnToTitle();
                break;
            case LUNCH_BROW:
                Game.setGameMode(GameDataSet.GAMEMODE.CHARASEL2, "ModeGraphicTitle.LUNCH_BROW");
                break;
        }
    }

    private void ReturnToTitle()
    {
        cleanUp();
        changeTask(TASK_TITLE);
    }

    /// <param name="UrlIndex">-1 for none.</param>
    private readonly record struct GAME_MENU_TABLE_VALUE(int m_Flag, int m_textColorNo, int UrlIndex);
}
