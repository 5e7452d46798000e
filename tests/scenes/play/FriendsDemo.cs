/*
 * Plays the social features from both sides: the client is clicked like a player would, while the
 * server makes the others act and is asked for the result. The six parts run in a fixed order,
 * since whispering needs the friendship, and unblocking needs the block. Notices left open by one
 * step are answered at the start of the next, so a step can't be removed alone. Click searches
 * only the front window, which keeps equal names in windows behind it out of the way.
 */
using Kit;
using Scenes.Menu;
using Scenes.Widgets;
using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>As a new player would: makes a friend and whispers, hears no more from somebody blocked, and reports somebody.</summary>
public sealed class FriendsDemo : PlayDemo
{
    private const int FriendList = 0x30801, BlockList = 0x30805;

    /// <summary>
    /// Looked up on the server at each read: the first traveller with an odd id. A step that needs
    /// the same one several times keeps it in a local.
    /// </summary>
    private Traveller Anna => Play.OnServer(static me => me.Zone.All.OfType<Traveller>().First(static one => one.Id % 2 == 1));

    protected override void Steps()
    {
        Friendship();
        Whisper();
        PickPartner();
        Block();
        Report();
        Unblock();
    }

    private void Friendship()
    {
        Act("asks a player", () =>
        {
            OpenStatus();
            Click("Friend");
        });
        Act("waits", () => Answer(0));
        Act("is told", () => Play.Until(() => Play.Game.m_mergeFriendList.getListSize() == 1, 20));
        // The client's list was awaited just before; this asks the server whether it holds the
        // same friendship.
        Check("on both sides", () => Play.OnServer(me => Friendships.Are(me, Anna)));
        Act("is asked by another one", () =>
        {
            // Closes the notice that the last step left open, before a new request comes in.
            Answer(0);
            Play.OnServer(me => new BefriendCommand().Run(me, ""));
            Play.Run(1);
        });
        Act("accepts", () =>
        {
            Answer(0);
            Play.Until(() => Play.Game.m_mergeFriendList.getListSize() == 2, 20);
            Play.Run(0.5);
        });
        Act("refuses a third", () =>
        {
            Answer(0);
            Play.OnServer(static me => new BefriendCommand().Run(me, ""));
            Play.Run(1);
            Answer(1);
            // The withdrawal arrives after the refusal, and the check that follows expects it not
            // to open the friend window again.
            Play.OnServer(static me => FriendNews.WasWithdrawn.Send(me));
            Play.Run(1);
        });
        Check("and hears no more of it", () => !Play.Game.m_friendListWindow.isOpenLayer());
        Act("sees the list", () => OpenFromMenu(FriendList));
        Act("looks at one of them", () =>
        {
            Click("Cell0");
            Click("Command0");
            Play.Until(() => Play.Game.m_PlayerStatusWindow.View is not null, 20);
            Play.Run(0.5);
        });
        Act("has seen enough", () =>
        {
            Click("CloseButton");
            Play.Run(0.5);
            OpenFromMenu(FriendList);
        });
    }

    private void Whisper()
    {
        Act("opens the menu of one", () => Click("Cell0"));
        Act("whispers", () =>
        {
            Click("Command1");
            Play.Run(0.5);
            RawInput.InjectText("psst");
            // Lets the game take in the typed text before Return sends it.
            Play.Run();
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
        });
        Check("the friend has answered", () =>
        {
            // The wait itself carries the condition, so true is returned only after it has come
            // back.
            Play.Until(() => Heard(CMessageWindow.MESSAGETYPE_TELL), 10);
            return true;
        });
        Act("both whisper a fixed phrase", () =>
        {
            const int WellDone = 103, ThankYou = 104;
            Traveller friend = Anna;
            // One phrase goes each way. The check expects < before the player's own and > before
            // the friend's, both behind the partner's name, as in "[name] <Well done!".
            Play.OnServer(me => Speech.Say(me, new(ChatKind.Whisper, "0") { Phrase = WellDone, To = friend }));
            Play.OnServer(me => Speech.Say(friend, new(ChatKind.Whisper, "0") { Phrase = ThankYou, To = me }));
            Play.Run(0.5);
        });
        Check("each stands beside the friend's name", () => Logs("<Well done!") && Logs(">Thank you!"));
    }

    private void PickPartner()
    {
        Act("picks another partner", () =>
        {
            // Forgets the earlier whisper partner, so that the id found by the check comes from
            // this choice.
            Play.Game.clearTellChatParam();
            Play.Game.openFriendListWindow(backBtn: false);
            Play.Run(0.5);
            Click("Cell0");
        });
        Check("and can write at once", () => Play.Game.getTellCharacterId() > 0 && Play.Game.isImeOn() && !Play.Game.m_friendListWindow.isOpenLayer());
        Act("gives that up", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
    }

    private void Block()
    {
        Act("blocks a friend", () =>
        {
            OpenStatus();
            Click("Block");
        });
        Act("is sure", () =>
        {
            Answer(0);
            Play.Run(1);
        });
        Check("the server keeps that", () => Play.OnServer(me => BlockedAccounts.Has(me, Anna)));
        Act("hears nothing more", () =>
        {
            Answer(0);
            Play.BackToField();
            // Anna speaks on the server after the block; the next check then looks for her exact
            // words in the client's log.
            Play.OnServer(_ => Speech.Say(Anna, new(ChatKind.Near, "Can you read me?")));
            Play.Run(1);
        });
        Check("no line came", () => !MainScreen_LeftLogChat.Instance!.LogList.Any(static line => line.m_message == "Can you read me?"));
    }

    private void Report()
    {
        Act("reports", () =>
        {
            OpenStatus();
            Click("Report");
        });
        Act("gives the reason", () => Click("Harassment"));
        Act("says what happened", () =>
        {
            Click("Next");
            RawInput.InjectText("Follows me around and steals my boars.");
            Play.Run(0.3);
        });
        Act("looks at it again", () => Click("Next"));
        Act("sends it", () =>
        {
            Click("Next");
            Play.Run(1);
        });
        // The pattern matches only a list of exactly one report, so a second one sent by mistake
        // would fail as well.
        Check("it has arrived", () => Play.World.Feature<Reports>().All is [{ Reason: "nuisance" }]);
    }

    private void Unblock()
    {
        Act("sees the block list", () =>
        {
            // Leaves the report's window first, as the menu is opened from the field.
            Click("Back");
            Play.BackToField();
            OpenFromMenu(BlockList);
            Play.Run(0.5);
        });
        Act("opens the menu", () => Click("Cell0"));
        Act("forgives", () => Click("Command1"));
        Act("it is done", () =>
        {
            Answer(0);
            Play.Run(1);
        });
        Act("nobody is blocked", () =>
        {
            Answer(0);
            Play.Run(1);
        });
        Check("the server has forgotten it too", () => !Play.OnServer(me => BlockedAccounts.Has(me, Anna)));
    }

    /// <summary>Among all lines, behind the partner's name.</summary>
    private bool Logs(string text) => Play.Game.m_MessageWindow.getTab(CMessageWindow.MESSAGETYPE_ALL)!.getCurrentChild().m_list
        .Exists(line => line.m_text == $"[{Play.Game.getTellCharacterName()}] {text}");

    /// <summary>
    /// Lines from the own character are left out, so the whisper just sent doesn't pass for an
    /// answer.
    /// </summary>
    private bool Heard(int type) =>
        MainScreen_LeftLogChat.Instance!.LogList.Any(line => line.m_msgType == type && line.m_talksCharacterId != Play.Game.m_myCharacterId);

    /// <summary>A click chooses the player, and one on the chosen player asks.</summary>
    private void OpenStatus()
    {
        Traveller other = Anna;
        // Lands about 58 units away from the other player, close enough to click on.
        Play.JumpTo(other.Position - new Vector3(30, 0, 50));
        // The object may be known before its model is built, and the click needs something to hit.
        Play.Until(() => Play.Objects.getObject(other.Group, other.Id)?.m_sprite?.isModelCreatedAll() == true);
        // Two clicks should do; a third is allowed in case one goes astray, and the loop ends as
        // soon as the status view is there.
        for (int click = 0; click < 3 && Play.Game.m_PlayerStatusWindow.View is null; click++)
        {
            Play.Click(Play.Objects.getObject(other.Group, other.Id)!);
            Play.Run(0.6);
        }
    }

    /// <summary>
    /// Both lists sit below the entry 0x30800, which therefore has to be opened first.
    /// </summary>
    private void OpenFromMenu(int entry)
    {
        Play.OpenMenu();
        Play.ClickEntry(0x30800);
        Play.ClickEntry(entry);
        Play.Run(0.4);
    }

    private void Answer(int button) => Click($"Btn{button}");

    /// <param name="name">Or what it reads.</param>
    private void Click(string name)
    {
        List<Button> buttons = [];
        FocusScope.Top!.Node.CollectBelow(buttons);
        // A button fits by its node's name or by its label's text, and the first fit in collected
        // order wins. If there is none, the exception lists the names that were on offer.
        Button button = buttons.Find(button => button.Node.Name == name || button.Node.GetBelow<Label>()?.Text == name)
            ?? throw new InvalidOperationException($"There is no {name} among {string.Join(", ", buttons.Select(static b => b.Node.Name))}.");
        Play.Click(Hand.On(button.Node));
        Play.Run(0.5);
    }
}
