/*
 * Follows the friend list, the block list, platform friend requests and player reports through the
 * client's own layers, with server answers handed in directly. Tests of slow answers move the
 * bench's clock and then let AnswerWait or the tracker proceed, because waits are judged there and
 * passing time alone ends nothing. What is checked is the windows, the state and the bytes last
 * sent. Dialogs are answered through Press, which needs the dialog to be on top.
 */
using Engine;
using Scenes;
using Widgets;
using Wire;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;
using static yxMobile.CFriendList;

namespace ClientTests;

/// <summary>Friends, the block list and reports: what is shown, and what happens when the server is slow or says no.</summary>
public sealed class FriendTests : ProtocolBench
{
    public FriendTests() => Sample.Open("en");

    [Fact]
    public void FriendsWhomThePlayerCanMeetComeFirst()
    {
        Game.m_zoneId = 7;
        Game.setTellChatParam(99, "Gone", "");
        Game.m_snsFriendList.setup(4);
        Add("away", online: false, zone: 7);
        Add("elsewhere", online: true, zone: 8);
        Add("here", online: true, zone: 7);
        Add("other channel", online: true, zone: 7, otherChannel: true);
        Game.m_friendListWindow.mergeFriendList();
        // Only "here" shares both the zone and the channel. Those who are online but cannot be met
        // follow, and whoever is offline stands last.
        Assert.Equal(["here", "elsewhere", "other channel", "away"],
            Enumerable.Range(0, 4).Select(index => Game.m_mergeFriendList.getDataFromIndex(index)!.m_friendCharacterName));

        void Add(string name, bool online, int zone, bool otherChannel = false) => Game.m_snsFriendList.addList(new()
        {
            m_friendCharacterName = name,
            m_friendOnline = online,
            m_friendZoneId = zone,
            m_friendOtherChannel = otherChannel,
        });
    }

    /// <summary>
    /// The character's name needs a friend who is online; otherwise the account's name stands in
    /// brackets. Without an account name the character's is shown even offline, and with neither
    /// the text is empty.
    /// </summary>
    [Theory]
    [InlineData("Anna", "@anna", true, false, "Anna (0001)")]
    [InlineData("Anna", "@anna", true, true, "@anna")]
    [InlineData("Anna", "@anna", false, false, "【@anna】")]
    [InlineData("", "@anna", true, false, "【@anna】")]
    [InlineData("Anna", "", false, true, "Anna (0001)")]
    [InlineData("", "", true, false, "")]
    public void AFriendIsKnownByCharacterOrAccount(string name, string viewId, bool online, bool showsViewIds, string shown) =>
        Assert.Equal(shown, FriendListWindow.DisplayNameOf(
            new CFriendData { m_friendCharacterName = name, m_friendCharacterNameId = "0001", m_friendPlatformViewId = viewId, m_friendOnline = online }, showsViewIds));

    [Fact]
    public void AnUnansweredRemovalEndsAfterAMinute()
    {
        Game.m_mergeFriendList.setup(1);
        Game.m_mergeFriendList.addList(new() { m_friendType = FRIEND_TYPE_SNS, m_friendCharacterId = 5, m_friendPlatformAccountId = "a", m_friendPlatformViewId = "@a" });
        CFriendListWindow layer = Game.m_friendListWindow;
        layer.openLayer(1);
        FriendListWindow view = Scenes.Play.Playthrough.Find<FriendListWindow>()!;
        view.OpenConfirmUnfriendDialog("a", "@a");
        Press("Btn0");
        // After the command follow the character id 5, a zero, and the account id a as length 1
        // and byte 61.
        Assert.Equal((CL_FRIEND_COMMAND_REQUEST, "00000004" + "00000005" + "00000000" + "0000000161"), (Line.LastId, Line.Last));
        Bench.Clock.Pass(59);
        AnswerWait.ProceedAll();
        // 59 seconds are still within the wait; one more ends it and closes the window.
        Assert.True(layer.isOpenLayer());
        Bench.Clock.Pass(1);
        AnswerWait.ProceedAll();
        layer.recvFriendCommand(10, 0); // too late
        Assert.False(layer.isOpenLayer() || layer.isReturnMenu());
    }

    [Fact]
    public void TheBlockListFollowsTheServerAlone()
    {
        CBlockListWindow layer = Game.m_blockListWindow;
        layer.openLayer(0);
        Assert.Equal(CL_BLOCKLIST_REQUEST, Line.LastId);
        // 50 becomes the layer's limit, and 1 is the number of entries that follow.
        ByteWriter list = new ByteWriter().I32(50).I32(1);
        int entry = list.Open();
        list.Sz("acc").Sz("@view").Close(entry); // an older server tells no memo
        layer.recvBlockListNotify(new(list.Written.ToArray(), 0, list.Written.Length));
        Assert.True(Game.IsUserBlocked("acc", "") && !Game.IsDirtyBlockedAccountDataCache && layer.maxBlockListNum == 50);

        layer.View!.OpenConfirmUnblockDialog("acc", "@view");
        PlayerAccountBlockDialog dialog = layer.View.BlockDialog!;
        Press("Btn0");
        // The account id acc goes out as its length 3 and the bytes 61 63 63.
        Assert.Equal("00000002" + "00000003616363", Line.Last);
        layer.recvBlockListCommandResult(SendMessage.BlockListCommandId.Unregister, 2); // it takes longer
        Bench.Clock.Pass(100);
        AnswerWait.ProceedAll();
        // After result 2 even 100 seconds bring no message, and the entry stays until result 1
        // arrives.
        Assert.Null(dialog.Node.GetBelow<ResizableConfirmDialog>());
        Assert.True(Game.IsUserBlocked("acc", ""));
        layer.recvBlockListCommandResult(SendMessage.BlockListCommandId.Unregister, 1);
        Assert.False(Game.IsUserBlocked("acc", ""));
        // The removal marks the cached account data as out of date, which it was not after the
        // full list.
        Assert.True(Game.IsDirtyBlockedAccountDataCache);

        layer.startBlockListRegisterRequest("b", "@b");
        Bench.Clock.Pass(30);
        AnswerWait.ProceedAll();
        // Asking alone blocks nobody, so b stays out while no answer has come.
        Assert.False(Game.IsUserBlocked("b", ""));
    }

    [Fact]
    public void ABlockThatIsDoneLateIsStillTold()
    {
        Game.m_blockListWindow.openLayer(0);
        BlockListWindow view = Game.m_blockListWindow.View!;
        view.OpenConfirmUnblockDialog("acc", "@view");
        Press("Btn0");
        Game.m_blockListWindow.recvBlockListCommandResult(SendMessage.BlockListCommandId.Unregister, 2); // it takes longer, but not for ever
        Bench.Clock.Pass(180);
        AnswerWait.ProceedAll();
        Assert.NotNull(view.BlockDialog?.Node.GetBelow<ResizableConfirmDialog>());
        Game.m_blockListWindow.recvBlockListCommandResult(SendMessage.BlockListCommandId.Unregister, 1);
        // Sixty frames make two seconds, time for the late success to replace the message that the
        // long wait had brought up.
        for (int frame = 0; frame < 60; frame++)
        {
            FrameLoop.Run(1 / 30f);
        }
        Assert.Equal("The player is no longer blocked.", view.BlockDialog?.Node.GetBelow<ResizableConfirmDialog>()?.m_messageLabel.Text);
    }

    [Fact]
    public void APlatformRequestIsSentFourTimes()
    {
        SnsFriend tracker = Game.m_snsFriend;
        tracker.cleanup();
        int before = Line.Sent.Count;
        Assert.True(tracker.requestSnsFriendRequest("key"));
        for (int tries = 0; tries < 6; tries++)
        {
            Bench.Clock.Pass(5.1);
            tracker.proceed();
        }
        // Six rounds pass but four messages go out in all, so nothing more is sent once the state
        // is ERROR.
        Assert.Equal((4, SnsFriend.State.ERROR), (Line.Sent.Count - before, tracker.getState()));

        tracker.requestSnsFriendRequest("other");
        // The answer to the first key comes after the second request and must not settle it.
        Answer("key", 1);
        Assert.Equal(SnsFriend.State.REQUEST, tracker.getState());
        Answer("other", 1);
        Assert.Equal(SnsFriend.State.OK, tracker.getState());

        void Answer(string key, byte result)
        {
            byte[] body = new ByteWriter().I32(3).U8(result).Text8("").Text8(key).Written.ToArray();
            tracker.recvCommandNotify(body, 0, body.Length);
        }
    }

    /// <summary>
    /// Marks do not count towards the length: 123456789!!! has twelve characters and is too short,
    /// while the ten letters of abcdeabcde, five of them different, are enough.
    /// </summary>
    [Theory]
    [InlineData("\r\n\r\nBad   words\n\n\n", "Bad words", ReportMessage.ErrorReason.TooShortLength)]
    [InlineData("123456789!!!", "123456789!!!", ReportMessage.ErrorReason.TooShortLength)]
    [InlineData("abababababab", "abababababab", ReportMessage.ErrorReason.TooFewUniques)]
    [InlineData("abcdeabcde", "abcdeabcde", ReportMessage.ErrorReason.NoError)]
    [InlineData("　!?　", "!?", ReportMessage.ErrorReason.AlmostEmpty)]
    [InlineData("What I said before", "What I said before", ReportMessage.ErrorReason.AlmostTheSame)]
    public void AReportNeedsWords(string typed, string adjusted, ReportMessage.ErrorReason reason)
    {
        string text = ReportMessage.AdjustMessageText(typed);
        Assert.Equal((adjusted, reason), (text, ReportMessage.Check(text, new(1, "What I said before", 0), isInterval: false)));
        // The interval outranks the other reasons, so each text gives it, even those that fail for
        // another.
        Assert.Equal(ReportMessage.ErrorReason.Interval, ReportMessage.Check(text, new(1, "", 0), isInterval: true));
    }

    private static void Press(string button) => Kit.FocusScope.Top!.Node.Child("Window")!.Child(button)!.Get<Button>()!.OnClick.Run();
}
