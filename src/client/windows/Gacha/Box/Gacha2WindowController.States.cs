/*
 * Holds m_state, by which the window decides what clicks and answers may do. ChangeState begins
 * loading or closes the window. An error passes from ReceiveError or ShowError to
 * GetErrorTitleAndMessage, which picks the text and the state to follow, and then to
 * OpenMessageWindow. When the player closes the message, CallbackMessageWindow runs the stored
 * callback and enters the stored state. A wait that runs out takes the same path as a refused
 * request.
 */
namespace yxMobile;

/// <summary>What the window waits for, and the messages in between.</summary>
public sealed partial class Gacha2WindowController
{
    /// <summary>Notes for the player's attention: of a box, and of the place where its prizes wait.</summary>
    public const int ATTENSION_CONFIRMTYPE_GACHA = 1, ATTENSION_CONFIRMTYPE_STORAGE = 2;

    // Answers of the server
    public const int BOXGACHA_RESULT_OK = 1, BOXGACHA_RESULT_ERR_ETC = 0, BOXGACHA_RESULT_ERR_PROCESSING = -2, BOXGACHA_RESULT_ERR_PLAY = -3,
        BOXGACHA_RESULT_ERR_STOCK = -4, BOXGACHA_RESULT_ERR_PAYMENT = -5, BOXGACHA_RESULT_ERR_NOT_ENOUGH_MONEY = -6, BOXGACHA_RESULT_ERR_OVER_PERIOD = -7,
        BOXGACHA_RESULT_ERR_NODATA = -10, BOXGACHA_RESULT_ERR_ITEM_EXCHANGE = -13, BOXGACHA_RESULT_BUSY = -101, BOXGACHA_RESULT_OTHER_REQUEST = -103,
        BOXGACHA_RESULT_ERR_DISABLE = -104, BOXGACHA_RESULT_ERR_AREA = -105, BOXGACHA_RESULT_ERR_DEAD = -106;

    /// <summary>
    /// The depth given to messages, against 1 for the result window, so that an error can lie over
    /// the prizes.
    /// </summary>
    private const int AboveWindow = 60;

    /// <summary>
    /// One wait serves the list, the details, the draw and the confirmation, so whoever receives an
    /// answer must end it, or the timeout error still follows.
    /// </summary>
    private readonly AnswerWait _wait = new();

    /// <summary>Follows when the message is closed.</summary>
    private State m_nextState;
    /// <summary>
    /// Runs before m_nextState is entered; null when closing the message needs no more than the
    /// change of state.
    /// </summary>
    private Action? m_dialogCallback;

    /// <summary>
    /// Init is the default value, so the first ChangeState to LoadList is a real change and sends
    /// the request. Draws start from Top.
    /// </summary>
    public enum State
    {
        Init, LoadList, LoadDetail, Top, Execute, ReExecute, Play, Result, TempStorage, Message, Exit
    }

    public State m_state { get; private set; }

    /// <summary>
    /// Exit and LoadList do work here; other states are just stored. Asking for the current state
    /// does nothing, so the list is not requested twice.
    /// </summary>
    public void ChangeState(State state)
    {
        if (state == m_state)
        {
            return;
        }

        if (state == State.Exit)
        {
            Close();
        }
        else if (state == State.LoadList)
        {
            if (Game.TakeSelectedBanner() is { } banner)
            {
                // Set before the request, which carries this id, and before the answer, when
                // SetupList looks for the same id.
                m_selectedGachaInfo = banner;
                Game.m_userActionLog.addUserActionLogKpiBoxGacha(banner.gachaId, UserActionLog.KpiBoxGacha.MENU_BANNER, 0);
            }

            Requests.clientBoxGachaListRequest(m_selectedGachaInfo?.gachaId ?? "");
            AwaitServer();
        }

        m_state = state;
    }

    /// <summary>A request was refused, or nothing came back.</summary>
    public void ReceiveError(int code)
    {
        // The code does not tell which request failed, so the dialog, the loading sign and the
        // storage page's wait are all ended. A code of OK stops there without a message.
        CloseNetworking();
        m_loadingInfo.SetShown(false);
        m_storageWindow.StopWaiting();
        if (code != BOXGACHA_RESULT_OK)
        {
            ShowError(code);
        }
    }

    /// <summary>One at a time: while a message shows, others are dropped.</summary>
    /// <param name="nextState">Once the player has closed it.</param>
    public void OpenMessageWindow(Gacha2MessageWindow.WindowType type, string title, string message, State nextState, Action? callback = null)
    {
        // The first message keeps its next state and callback. A timeout that comes while an error
        // shows cannot replace them.
        if (m_state == State.Message)
        {
            return;
        }

        (m_nextState, m_dialogCallback) = (nextState, callback);
        Gacha2MessageWindow window = Popups.Open<Gacha2MessageWindow>(m_popupRoot, Gacha2MessageWindow.Path, AboveWindow);
        window.SetResultEndCallback(CallbackMessageWindow);
        window.Init(title, message, type);
        m_state = State.Message;
    }

    /// <param name="nextState">Stays as it is when nothing is wrong.</param>
    public void GetErrorTitleAndMessage(int code, out string title, out string message, ref State nextState)
    {
        // Codes that leave the window usable lead to Top, the others to Exit. For example, -4 has
        // its own title and returns to Top, while -104 closes the window. A code not listed, such
        // as -50, gets the general text with its number and also exits. For lack of money, the
        // text takes the suffix of the chosen box, or nothing if none is chosen.
        string error = Texts.MES_INDEX_COMMON_ERROR_STR;
        (title, message, nextState) = code switch
        {
            BOXGACHA_RESULT_OK => ("", "", nextState),
            Gacha2Window.NET_RESULT_TIMEOUT => (error, Texts.MES_INDEX_GACHA2_DESC_ERROR_NETWORKERROR, State.Exit),
            BOXGACHA_RESULT_ERR_ETC => (error, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_ETC, State.Exit),
            BOXGACHA_RESULT_ERR_PROCESSING => (error, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_PROCESSING, State.Top),
            BOXGACHA_RESULT_ERR_PLAY => (error, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_PLAY, State.Exit),
            BOXGACHA_RESULT_ERR_STOCK => (Texts.MES_INDEX_GACHA2_TITLE_ERROR_EMPTY, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_STOCK, State.Top),
            BOXGACHA_RESULT_ERR_PAYMENT => (error, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_PAYMENT, State.Top),
            BOXGACHA_RESULT_ERR_NOT_ENOUGH_MONEY =>
                (error, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_NOT_ENOUGH_MONEY.Replace("<MONEY>", m_selectedGachaInfo?.GetSuffix() ?? ""), State.Top),
            BOXGACHA_RESULT_ERR_OVER_PERIOD => (Texts.MES_INDEX_GACHA2_TITLE_ERROR_EXPIRE, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_OVER_PERIOD, State.Top),
            BOXGACHA_RESULT_ERR_NODATA => (Texts.MES_INDEX_SP_30202, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_NODATA, State.Exit),
            BOXGACHA_RESULT_ERR_ITEM_EXCHANGE => (error, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_ITEM_EXCHANGE, State.Top),
            BOXGACHA_RESULT_BUSY => (error, Texts.MES_INDEX_BOXGACHA_RESULT_BUSY, State.Top),
            BOXGACHA_RESULT_OTHER_REQUEST => (error, Texts.MES_INDEX_BOXGACHA_RESULT_OTHER_REQUEST, State.Top),
            BOXGACHA_RESULT_ERR_DISABLE => (Texts.MES_INDEX_GACHA2_TITLE_ERROR_INVALID_GACHA, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_DISABLE, State.Exit),
            BOXGACHA_RESULT_ERR_AREA => (Texts.MES_INDEX_GACHA2_TITLE_ERROR_INVALID_AREA, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_AREA, State.Exit),
            BOXGACHA_RESULT_ERR_DEAD => (error, Texts.MES_INDEX_BOXGACHA_RESULT_ERR_DEAD, State.Exit),
            _ => (error, Texts.MES_INDEX_GACHA2_ERROR_RESULT.Replace("<RESULT>", $"{code}"), State.Exit),
        };
    }

    /// <summary>
    /// When time runs out this reports -1, whose message leads to Exit.
    /// </summary>
    private void AwaitServer() => _wait.Begin(late: () => ReceiveError(Gacha2Window.NET_RESULT_TIMEOUT));

    private void ShowError(int code)
    {
        // Starts as the current state because the ref parameter is left alone for OK; the error
        // codes overwrite it.
        State next = m_state;
        GetErrorTitleAndMessage(code, out string title, out string message, ref next);
        OpenMessageWindow(Gacha2MessageWindow.WindowType.Compact, title, message, next);
    }

    private void CallbackMessageWindow()
    {
        // Taken out and cleared first, so that it runs once. The state is still Message during the
        // call, so a message opened from the callback would be dropped.
        Action? callback = m_dialogCallback;
        m_dialogCallback = null;
        callback?.Invoke();
        // The state leaves Message here. With Exit as the next state this closes the window, and
        // ShowTop is not reached.
        ChangeState(m_nextState);
        if (m_state == State.Top)
        {
            ShowTop();
        }
    }

    /// <summary>An error may have ended anything: a page that was loading, a draw, or the page of the prizes.</summary>
    private void ShowTop()
    {
        m_storageWindow.Close();
        OpenWidget(m_topMenuWidget);
        // After a failed load the page may not show its information. If the details were refused
        // with -101, for example, the state returns to Top and the page is filled with what is
        // known, from the game's list if the box is there, else from the chosen object.
        if (m_detailInfo.CurrentState != Gacha2Detail.State.Information && m_selectedGachaInfo is { } chosen)
        {
            m_detailInfo.ShowKnown(Game.m_gachaInfoList.Find(box => box.gachaId == chosen.gachaId) ?? chosen);
        }
    }
}
