namespace yxMobile;

/// <summary>
/// The logic of all that the player does with friends. It is a list, or a chain of dialogs: one asks, one waits for the server, one tells how it
/// ended. It is open as long as any of them is.
/// </summary>
public sealed partial class CFriendListWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_FRIEND_LIST_WINDOW, "FriendListWindow")
{
    /// <summary>Of <see cref="openLayer"/>.</summary>
    internal const int WithList = 1, PickWhomToWhisper = 13, WithWaitingList = 15;

    private const int ApplyToTarget = 2, AskAboutApplicant = 5;
    private const int TimeOut = 60; // seconds

    private readonly AnswerWait _answer = new();

    private Mode m_mode;
    private bool m_returnMenu;
    private FriendListWindow? m_listWindow;
    private FriendWaitingListWindow? m_waitingListWindow;

    // The player whom the present step is about.
    private int m_commandCharacterId;
    private string m_commandCharacterName = "", m_commandPlatformAccountId = "", m_commandPlatformViewId = "";

    public enum Mode
    {
        MODE_NONE = 0,
        MODE_LIST = 1,
        MODE_APPLY = 2,
        MODE_APPLY_WAIT = 3,
        MODE_APPLY_CANCEL_WAIT = 4,
        MODE_APPLY_RECV = 5,
        MODE_APPLY_RECV_WAIT = 6,
        MODE_CONFIRM = 9,
        MODE_CONFIRM_NO_CLOSE = 10,

        /// <summary>Asks whether to remove a friend, and then waits for that.</summary>
        MODE_SNS_DELETE = 14,
        MODE_WAITING_LIST = 15
    }

    /// <summary>How many friends the player can have, as the server said last.</summary>
    public int maxFriendListNum { get; set; }

    public override bool isOpenLayer() => m_listWindow.Live() || m_waitingListWindow.Live() || HasDialog;

    /// <param name="param">1 for the list, 13 to pick whom to whisper to, 2 to apply to the target, 5 to answer an application, 15 for applications.</param>
    public override bool openLayer(int param)
    {
        if (m_listWindow.Live() || m_waitingListWindow.Live())
        {
            return false;
        }
        return param switch
        {
            WithList or PickWhomToWhisper => OpenList(picksPartner: param == PickWhomToWhisper),
            ApplyToTarget => AskWhetherToApply(),
            AskAboutApplicant => AskWhetherToAccept(),
            WithWaitingList => OpenWaitingList(),
            _ => false,
        };
    }

    public override void closeLayer()
    {
        Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_NONE);
        release();
    }

    public override void exitLayer() => release();

    public override bool isReturnMenu() => m_returnMenu;

    public bool checkRegistFriendList(int characterId) => Game.m_mergeFriendList.findDataFromCharacterId(characterId) is not null;

    /// <summary>Puts those first whom the player can meet: in this zone, elsewhere, on another channel; then those who are away.</summary>
    public void mergeFriendList()
    {
        CFriendList received = Game.m_snsFriendList, merged = Game.m_mergeFriendList;
        merged.setup(received.getLimitSize());
        IEnumerable<CFriendList.CFriendData> friends = Enumerable.Range(0, received.getListSize()).Select(index => received.getDataFromIndex(index)!);
        foreach (CFriendList.CFriendData friend in friends.OrderBy(Distance))
        {
            merged.addList(friend);
        }
        if (m_listWindow.Live())
        {
            m_listWindow!.UpdateList();
        }
    }

    private static int Distance(CFriendList.CFriendData friend) =>
        !friend.m_friendOnline ? 3 : friend.m_friendOtherChannel ? 2 : friend.m_friendZoneId == Game.m_zoneId ? 0 : 1;

    private bool OpenList(bool picksPartner)
    {
        FriendListWindow view = m_listWindow = Popups.Open<FriendListWindow>(null, FriendListWindow.Path, Sizes.WindowDepth);
        view.chatUserSelectMode = picksPartner;
        view.SetMenuButtonEvent(FriendMenu.eMenuType.CHAT, OnClickedMenuChat);
        view.SetMenuButtonEvent(FriendMenu.eMenuType.DELETE, OnClickedMenuDelete);
        ListenTo(view.Window);
        if (picksPartner)
        {
            view.DisableBackButton();
        }
        view.UpdateList();
        m_mode = Mode.MODE_LIST;
        return true;
    }

    private bool OpenWaitingList()
    {
        FriendWaitingListWindow view = m_waitingListWindow = Popups.Open<FriendWaitingListWindow>(null, FriendWaitingListWindow.Path,
            Sizes.WindowDepth);
        ListenTo(view.Window);
        view.InitAccountList();
        m_mode = Mode.MODE_WAITING_LIST;
        return true;
    }

    private void ListenTo(WindowFrame window)
    {
        m_returnMenu = false;
        window.HasBack = true;
        window.OnClose.Add(closeLayer);
        window.OnBack.Add(() =>
        {
            m_returnMenu = true;
            closeLayer();
        });
    }

    private void Remember(int characterId, string name, string platformAccountId, string platformViewId) =>
        (m_commandCharacterId, m_commandCharacterName, m_commandPlatformAccountId, m_commandPlatformViewId) =
        (characterId, name, platformAccountId, platformViewId);

    private void Forget() => Remember(0, "", "", "");

    private void release()
    {
        cancelRequest();
        Forget();
        CloseDialogs();
        ZQUITools.DestroyGameObject(m_listWindow);
        ZQUITools.DestroyGameObject(m_waitingListWindow);
        (m_listWindow, m_waitingListWindow) = (null, null);
        m_mode = Mode.MODE_NONE;
    }
}
