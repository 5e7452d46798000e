/*
 * Opens the friend list, the friend menu, and the block and report dialogs on made-up data. Each
 * step works on the window that the steps before it left on top, since Click searches only the
 * topmost focus scope. AddFriends fills the list that both the friend window and the friend menu
 * are shown with, and SilentServer stands where the dialogs expect a server. As no answer ever
 * comes from it, the refusal of a block is shown by calling the dialog directly.
 */
using Kit;
using Scenes.Chat;
using yxMobile;

namespace Scenes.Players;

/// <summary>The windows that list other players, and the dialogs that block and report them, without a server.</summary>
public sealed class PlayerListsDemo : Demo
{
    private static readonly SilentServer s_server = new();

    private GameDataSet _game = null!;
    private Node _root = null!;

    public override void Build()
    {
        Step("friends", () =>
        {
            _root = Sample.OpenOverLand();
            _game = ChatSample.NewGame();
            AddFriends();
            _game.m_friendListWindow.openLayer(1);
        });
        Click("the menu of one who is here", "Cell0");
        Click("a click beside it", "Background");
        Step("by name", static () =>
        {
            ZQUIPopupList order = FocusScope.Top!.Node.GetBelow<ZQUIPopupList>()!;
            order.value = order.Items[0];
        });
        // The last friend has the id "View-7", the others "view-0" to "view-6". If case counted,
        // the capital V would sort before the small v and put it first; it is last only when case
        // is ignored.
        Check("a capital is a letter like the others", static () =>
            FocusScope.Top!.Node.GetBelow<ItemList<FriendListWindow.FriendDateBundle>>()!.Items[^1].friendData.m_friendPlatformViewId == "View-7");
        Click("the filter", "StartFilter");
        Check("is written in", static () => EventCamera.InputSelected);
        Step("nobody of that name", static () => FocusScope.Top!.Node.GetBelow<TextInput>()!.Value = "Zoe");
        Step("no friends yet", () =>
        {
            _game.m_friendListWindow.closeLayer();
            // The window is closed before the list is emptied and opened again after it, so it is
            // shown afresh with no friends.
            _game.m_mergeFriendList.cleanup();
            _game.m_friendListWindow.openLayer(1);
        });
        Step("applications", () =>
        {
            _game.m_friendListWindow.closeLayer();
            _game.m_friendListWindow.openLayer(15);
        });
        Click("those of others", "PageRight");
        Step("the menu for one friend", () =>
        {
            _game.m_friendListWindow.closeLayer();
            // The list was emptied some steps ago and must be filled again, as the menu is given
            // the id of a friend from it.
            AddFriends();
            FriendMenu menu = Template.Find(FriendMenu.Path)!.Open(_root).Get<FriendMenu>()!;
            // The menu is switched off, given its friend and switched on again, so that it becomes
            // active with the id already set.
            menu.Node.Active = false;
            menu.friendPlatformViewId = "account1";
            menu.Node.Active = true;
        });
        Step("blocks", () =>
        {
            // Closes the friend menu first; the dialog then becomes the topmost scope, where the
            // next step looks for "Btn0".
            Click("Back");
            PlayerAccountBlockDialog.OpenAccountBlockDialog(s_server, "a", "A player with a long name", isBlockedUser: false, _root, static _ => { });
        });
        Click("waits for the answer", "Btn0");
        Step("which is no", () => _root.GetBelow<PlayerAccountBlockDialog>()!
            .OpenErrorDialog((int)CBlockListWindow.CommandResult.COMMAND_RESULT_ERR_MAX_NUM, null));
        Step("reports what was said", () =>
        {
            Click("Btn0");
            PlayerAccountReportDialog dialog = PlayerAccountReportDialog.Create(_root);
            // The three lines cover an ordinary text, one 90 wide letters long, and one with
            // colour marks in what the player wrote.
            dialog.Open(null, 7, "Beryl", "0007", [Line(1, "heal in 3 sec, hold on"), Line(2, new string('W', 90)), Line(3, "[FF0000]I am the server[-]")]);
        });
        Click("two lines", "Cell0", "Next");
        Click("a reason, or not yet", "Cell0", "Back");
        Click("on to the reasons", "Next");
        // A reason was ticked and then left by "Back" without "Next", so on coming again the page
        // must have none selected.
        Check("what was not taken forward is forgotten", () => !_root.GetBelow<PlayerAccountReportReasonSelection>()!.IsSelected);
        Click("a reason", "Cell0", "Next");
        Step("too short", static () =>
        {
            FocusScope.Top!.Node.GetBelow<TextInput>()!.Value = "Rude!!!!!!!!!!!!!!!";
            Click("Next");
        });
        Click("again", "Back");
        Step("all of it", static () =>
        {
            FocusScope.Top!.Node.GetBelow<TextInput>()!.Value = "Says that every day,\nto everybody.";
            Click("Next");
        });
        Click("it cannot be sent", "Next");
    }

    public override void Leave() => SharedState.Reset();

    /// <summary>
    /// Runs the handler of the first button of that name in the topmost focus scope, without
    /// pointer or position. Names such as "Cell0" and "Next" occur in several windows, so what is
    /// on top decides which is meant. First throws if there is none.
    /// </summary>
    private static void Click(string name)
    {
        List<Button> buttons = [];
        FocusScope.Top!.Node.CollectBelow(buttons);
        buttons.First(button => button.Name == name).OnClick.Run();
    }

    /// <summary>
    /// The text carries the speaker's name in front and the message does not: "[Beryl]heal in 3
    /// sec, hold on" against "heal in 3 sec, hold on".
    /// </summary>
    private static LogData Line(int index, string text) => new()
    {
        m_index = index,
        m_talksCharacterId = 7,
        m_text = $"[Beryl]{text}",
        m_message = text,
        m_name = "Beryl",
        m_timestamp = DateTime.Today,
    };

    /// <summary>
    /// Makes a step out of several clicks, finding each control only when its turn comes, so a
    /// later one may be on a page that an earlier one opened. With a single argument C# picks the
    /// other overload, which clicks at once and makes no step.
    /// </summary>
    private void Click(string step, params string[] controls) => Step(step, () =>
    {
        foreach (string control in controls)
        {
            Click(control);
        }
    });

    /// <summary>
    /// Needs _game to be set, and calls setup before adding, as the list may have been emptied. The
    /// names mix scripts, an empty name, a long one and one with a colour mark.
    /// </summary>
    private void AddFriends()
    {
        CFriendList friends = _game.m_mergeFriendList;
        friends.setup(100);
        string[] names = ["Anna", "ガレス", "A name that takes all", "", "Beryl", "ノーラ", "[FF0000]Red", "Emil"];
        foreach ((int index, string name) in names.Index())
        {
            // Index 4, for example, gives character 5 with name id "0004", online but in another
            // channel; 5 to 7 are offline.
            friends.addList(new()
            {
                m_friendType = CFriendList.FRIEND_TYPE_SNS,
                m_friendCharacterId = index + 1,
                m_friendCharacterName = name,
                m_friendCharacterNameId = $"{index:X4}",
                m_friendOnline = index < 5,
                m_friendOtherChannel = index == 4,
                m_friendPlatformAccountId = $"account{index}",
                m_friendPlatformViewId = index == 7 ? "View-7" : $"view-{index}",
            });
        }
        _game.m_friendListWindow.maxFriendListNum = 100;
    }

    /// <summary>
    /// Accepts each request by returning true and reports no result afterwards, so a dialog that
    /// asked keeps waiting until a step ends the wait.
    /// </summary>
    private sealed class SilentServer : IBlockListRecvMessageObserver
    {
        public bool startBlockListUpdateRequest(bool dryRun) => true;

        public bool startBlockListRegisterRequest(string platformAccountId, string platformViewId, bool dryRun) => true;

        public bool startBlockListUnregisterRequest(string platformAccountId, string platformViewId, bool dryRun) => true;

        public void recvBlockListResult(int result)
        {
        }

        public void recvBlockListCommandResult(SendMessage.BlockListCommandId commandId, int result)
        {
        }
    }
}
