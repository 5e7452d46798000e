namespace yxMobile;

/// <summary>The adventure book: pages about creatures and places, each with proofs to find and a reward.</summary>
public sealed partial class CBookWindow2() : ExclusiveLayer(GameDataSet.CTRLMODE_BOOK_WINDOW, "BookWindow2")
{
    /// <summary>From where it was opened.</summary>
    public const int BOOK_OPEN_LAYER_PARAM_NORMAL = 0, BOOK_OPEN_LAYER_PARAM_MENU = 1, BOOK_OPEN_LAYER_PARAM_TUTORIAL = 2, BOOK_OPEN_LAYER_PARAM_QUEST = 3,
        BOOK_OPEN_LAYER_PARAM_QUEST_WITH_BACKBTN = 4;

    private const int BOOK_COMMAND_ID_PAGE_ACCEPT = 1;

    public bool m_openFlag;

    /// <summary>The page that is selected in the view.</summary>
    public int m_selBook, m_selChapter, m_selPage;

    /// <summary>The menu stays closed after the window. See <see cref="isReturnMenu"/>.</summary>
    private bool m_isReturnMenu;

    private BookWindowController? m_bookWindowController;

    public void cleanup() => closeLayer();

    public override bool isOpenLayer() => m_openFlag;

    /// <param name="param">One of the constants above.</param>
    public override bool openLayer(int param)
    {
        if (m_openFlag)
        {
            return false;
        }
        DestroyView();
        m_isReturnMenu = false;
        if (ZQUITools.OpenPrefab(null, Template.Find(BookWindowController.Path),
            addDepth: Sizes.WindowDepth)?.Get<BookWindowController>() is not { } view)
        {
            return false;
        }
        m_bookWindowController = view;
        view.m_isFromQuestList = param is BOOK_OPEN_LAYER_PARAM_QUEST or BOOK_OPEN_LAYER_PARAM_QUEST_WITH_BACKBTN;
        view.m_selectedItemEvent = SelectedPage;
        view.Init();
        view.UpdateProgressState();
        return m_openFlag = true;
    }

    public override void closeLayer()
    {
        if (!m_openFlag)
        {
            return;
        }
        if (Game.deadCheck() || Game.m_ErrorEndFlag)
        {
            closeWindow();
        }
        DestroyView();
        m_openFlag = false;
    }

    /// <summary>Ends the window for its owner. Its view goes with <see cref="closeLayer"/>, or when the book opens again.</summary>
    public void closeWindow()
    {
        if (m_openFlag && !Game.isTutorialZone())
        {
            Game.m_AdventureNotifier.forceRemoveBookNotify();
        }
        m_openFlag = false;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        if (m_bookWindowController is { } view && (!view.Live() || view.m_closeFlag))
        {
            closeLayer();
        }
        return m_openFlag;
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        if (m_bookWindowController.Live())
        {
            m_bookWindowController.KeyEventProceed(mkeyInput);
        }
        return true;
    }

    public override bool isReturnMenu()
    {
        TakeCloseMenu();
        return !m_isReturnMenu;
    }

    /// <summary>The view has another page selected.</summary>
    public void SelectedPage()
    {
        if (m_bookWindowController is { } view)
        {
            view.GetSelectedPageNum(out m_selBook, out m_selChapter, out m_selPage);
            view.UpdateInformation();
        }
    }

    /// <summary>Whether there is a page whose completion can be presented.</summary>
    public bool searchPageCompleteEvent(int completeId)
    {
        foreach (BookIndexData entry in AllPages())
        {
            if (entry.getPageDataSet()!.m_uniq_id == completeId)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>The player takes the reward of the selected page.</summary>
    public void OnClickedDivineDialogYes()
    {
        if (Game.getBookPageDataSet(m_selBook, m_selChapter, m_selPage) is { } page)
        {
            Requests.clientBookCommandNotify(BOOK_COMMAND_ID_PAGE_ACCEPT, page.m_uniq_id, 0);
            Game.setReloadAdventureNote();
        }
        closeLayer();
        m_isReturnMenu = true;
        Game.m_AdventureNotifier.forceRemoveBookNotify();
    }

    private void TakeCloseMenu()
    {
        if (m_bookWindowController.Live())
        {
            m_isReturnMenu = m_bookWindowController.m_isCloseMenu;
        }
    }

    private void DestroyView()
    {
        TakeCloseMenu();
        ZQUITools.DestroyGameObject(m_bookWindowController);
        m_bookWindowController = null;
    }
}
