using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>The window of the item gachas: it shows one page for each of its modes, and follows what the gacha manager is at.</summary>
public sealed partial class DressUpGachaControl : WindowView, IGachaPrizeListOwner
{
    /// <summary>The gacha that is shown.</summary>
    public GachaType m_type;

    /// <summary>Samples stand in for the server.</summary>
    public bool m_useDebug;

    /// <summary>Closing the window leads back to where it was opened.</summary>
    public Action? m_onEventReturn;

    /// <summary>How the play buttons begin.</summary>
    private PlayMode m_lastPlayMode = PlayMode.ONE;

    /// <summary>A play or a bonus has brought something.</summary>
    private bool m_played;
    private bool m_setuped;

    /// <summary>For the gacha that is being loaded. A play has no limit: its prizes may still come, and the player can leave.</summary>
    private readonly AnswerWait _loading = new();

    public enum Mode
    {
        LOADING, TOP, LINEUP, PLAY_REQUEST_WAIT, PLAY_RESULT_PRODUCTION, PLAY_RESULT, BONUS_REQUEST_WAIT, BONUS_RESULT, OTHER_GACHA_LIST, ERROR, END, EXIT
    }

    public Mode m_mode { get; private set; }

    private ItemGachaDataSet? Gacha => Gachas.getItemGachaDataSet(m_type);

    /// <summary>Also when the player went back to it, which changes no mode.</summary>
    private bool ShowsTop => getCurrentView() == m_topView.Node;

    /// <summary>No pop-up lies over the pages.</summary>
    public override bool CheckFocus()
    {
        foreach (Node popup in m_popupRoot.Children)
        {
            if (popup.ActiveInScene)
            {
                return false;
            }
        }
        return true;
    }

    /// <returns>The page that was shown before; null for none.</returns>
    public Node? ChangeMode(Mode mode)
    {
        Node? before = getCurrentView();
        m_mode = mode;
        if (mode == Mode.LOADING)
        {
            _loading.Begin(() => Gachas.changeLoadState(m_type, LoadState.ERROR));
        }
        else
        {
            _loading.End();
        }
        for (int i = 0; i < m_views.Length; i++)
        {
            m_views[i].Active = i == (int)mode;
        }
        if (mode != Mode.TOP)
        {
            TitleBar.SetupTitleBGLabel(); // the first page has a title for each of its views
        }
        GachaCloseBtnEnable();
        m_played |= mode is Mode.PLAY_RESULT or Mode.BONUS_RESULT;
        return before;
    }

    public Node? getCurrentView() => Array.Find(m_views, static view => view.Active);

    public void ChangeErrorMode() => ChangeMode(Mode.ERROR);

    /// <summary>The player goes back to where the window was opened.</summary>
    public void OnEventSimpleDestroyReturn() => m_onEventReturn?.Invoke();

    /// <summary>Ends the one-time part of the start, as soon as there is something to show.</summary>
    public void Setup() => m_setuped = m_mode != Mode.LOADING;

    protected override void Started()
    {
        OnMenuNaviCloseBtn(enable: false);
        GachaMenuDisp();
        GachaMenuEnable();
        GachaCloseBtnEnable();
        GachaItemInfoControl.ResetStaticSetting();
        if (m_mode != Mode.ERROR)
        {
            ChangeMode(Gachas.getLoadState(m_type) == LoadState.LOADED ? Mode.TOP : Mode.LOADING);
        }
        m_played = false;
    }

    protected override void Frame()
    {
        AdjustState();
        MarkShownSection();
        if (!m_setuped)
        {
            SetupInThisMode();
        }
    }

    protected override void TurnedOff() => Gachas.destroyViewModel();

    /// <summary>The game state knows that something was won.</summary>
    protected override void Destroyed()
    {
        _loading.End();
        Game.setDeliveryItem(Game.isExistDeliveryItem() | m_played);
    }

    private void SetupInThisMode()
    {
        switch (Game.getGameMode())
        {
            case GameDataSet.GAMEMODE.MAIN:
                Setup();
                break;
            case GameDataSet.GAMEMODE.CHARASEL2
                when CharacterSelect.m_mode == ModeCharaSel2.CHRSEL_MODE.SELECT:
                Gachas.loadStart(m_type, "", reload: false, useDebug: true);
                Setup();
                break;
        }
    }

    private void Log(ItemGachaActionLog.ActionType what, long value1 = 0, long value2 = 0, string memo = "") =>
        Game.m_userActionLog.addUserActionLog(UserActionLog.ActionType.ITEM_GACHA, (int)what, (int)value1, (int)value2, memo);
}
