/*
 * Plays through the chat against a running server, and after the inputs checks what the log, the
 * game state or the server holds. The five parts run in one session and lean on each other: Typing
 * leaves the log large, Modes must set the filter back to all, and the emote history grows from
 * Emotes to ByTouchAndPad. Part, Reading and Icon find controls by name, text or emote, while Say,
 * Tap, Pad and Hear act on them or wait for lines. New steps that play an emote or change the
 * filter upset later checks.
 */
using Kit;
using Scenes.Play;
using Scenes.Widgets;
using Server;
using yxMobile;
using static yxMobile.CMessageWindow;

namespace Scenes.Chat;

/// <summary>The chat in the running game, as a new player finds it: by keyboard and mouse, then by touch and by pad.</summary>
public sealed class ChatDemo : PlayDemo
{
    /// <summary>
    /// Where the character stood before Space and W were pressed; a later step compares with it to
    /// show that W did not make it walk.
    /// </summary>
    private Vector3 _stood;
    private string _read = "";

    private static MainScreen_LeftLogChat Panel => MainScreen_LeftLogChat.Instance!;

    protected override void Steps()
    {
        Typing();
        Modes();
        Phrases();
        Emotes();
        ByTouchAndPad();
    }

    /// <summary>
    /// Takes the first widget with that name below the given node, or below the chat panel if none
    /// is given. Names such as Slot4 are looked up in more than one window, so there the caller has
    /// to pass the window.
    /// </summary>
    private static Node Part(string name, Node? below = null)
    {
        List<Widget> all = [];
        (below ?? Panel.Node).CollectBelow(all);
        return all.Find(widget => widget.Name == name)?.Node ?? throw new InvalidOperationException($"There is no {name}.");
    }

    /// <summary>The control that shows a text.</summary>
    private static Node Reading(string text, Node? below = null)
    {
        // Without a node it searches the window on top, and the chat panel only if no window is
        // open. Of the labels that begin with the text and stand in a button it takes the last,
        // and returns the button's node, not the label's.
        List<Label> all = [];
        (below ?? FocusScope.Top?.Node ?? Panel.Node).CollectBelow(all);
        return all.FindLast(label => label.Text.StartsWith(text, StringComparison.Ordinal)
            && label.Node.GetAbove<Button>() is not null)?.Node.GetAbove<Button>()!.Node
            ?? throw new InvalidOperationException($"Nothing reads {text}.");
    }

    private static Node Icon(int emoteId)
    {
        // An icon without emote data is passed over, and First throws if no icon below the panel
        // has the id.
        List<EmoteIcon> all = [];
        Panel.Node.CollectBelow(all);
        return all.First(icon => icon.m_EmoteData?.EmoteId == emoteId).Node;
    }

    private void Typing()
    {
        Act("composes", () =>
        {
            _stood = Play.Position;
            Play.Press(KeyCode.Space);
            Play.Run(0.3);
            // W is held while the input is open, so it would move the character if the field let
            // keys through.
            Play.Hold(0.4, KeyCode.W);
            RawInput.InjectComposing("こんにちは", 5);
            Play.Run(0.3);
        });
        Act("says it", () =>
        {
            RawInput.InjectComposing("");
            RawInput.InjectText("今日は");
            Play.Run();
            Play.Press(KeyCode.Return);
            Hear(MESSAGETYPE_NEAR, "今日は");
        });
        // Return is also the key that starts a fight, so battle mode would show that the key got
        // past the chat.
        Check("the character stood still, and Return attacked nobody", () => Vector3.Distance(Play.Position, _stood) < 1 && !Play.Game.isBattleMode());
        Act("gives up a line", () =>
        {
            Click(Part("Send"));
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
        });
        Check("nothing else opened",
            () => !Play.Game.isImeOn() && Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL
            && Panel.CurrentMode == MainScreen_LeftLogChat.Mode.LOG_S);
        Act("scrolls back while lines arrive", () =>
        {
            Say("!chatter 260");
            // Waits for number 190 only, so that the log is already long while some 70 lines are
            // still to come after the scrolling.
            Hear(MESSAGETYPE_CHANNEL, "Sheep number 190");
            Hand.Point(Hand.On(Part("ChatLines")));
            Play.Run();
            Play.Wheel(2);
            Play.Run(0.1);
            // Read after the wheel has turned and before the last lines arrive; if the log
            // followed them, the text would differ at the check.
            _read = Panel.m_LogFlame.ShownText();
            Hear(MESSAGETYPE_CHANNEL, "Sheep number 260");
        });
        // The look for "Sheep" keeps two equal but empty texts from passing.
        Check("what is being read stays", () => Panel.m_LogFlame.ShownText() == _read && _read.Contains("Sheep"));
        Act("reads the help in the large log", () =>
        {
            Click(Part("SizeUp"));
            Click(Part("SizeUp2"));
            Say("!help");
            Hear(MESSAGETYPE_ALL, "!whisper");
        });
        // The log was left scrolled back, so the help shows only if the log has returned to its
        // end.
        Check("the log is at its end again", static () => Panel.m_LogFlame.ShownText().Contains("!whisper"));
    }

    private void Modes()
    {
        Act("is answered in every mode", () =>
        {
            // A party, a guild and a whisper partner are needed before the loop, or nobody could
            // answer in those three modes.
            Play.OnServer(static me => Party.Join(me, SmallTalk.Around(me).First()));
            Say("!guild");
            Say("!whisper");
            Hear(MESSAGETYPE_TELL, "");
            Play.Until(() => Play.Game.m_myStatus.isGuildInfo(), 10);
            // The button is clicked once for each type, so this order must be the one in which it
            // goes through the modes.
            foreach (int type in (int[])[MESSAGETYPE_PARTY, MESSAGETYPE_PUBLIC, MESSAGETYPE_TELL, MESSAGETYPE_GUILD, MESSAGETYPE_CHANNEL])
            {
                Click(Part("Switching"));
                Say($"Hello {type}");
                // Skips to the player's own line first, so an older line of the same type does not
                // count as the answer. If the own line never shows up, nothing is left to search
                // and the wait runs out.
                Play.Until(() => Panel.LogList.SkipWhile(line => line.m_message != $"Hello {type}").Any(line => IsAnswer(line, type)), 10);
            }
            Play.Run(0.2);
        });
        Act("thinks better of the filter", () =>
        {
            Click(Part("Channel"));
            Play.Run(0.5);
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        Check("it has gone", static () => MainScreen.Instance!.CenterMessage is { HasList: false });
        Act("opens the filter", () => Click(Part("Channel")));
        Act("reads the whispers", () => Click(Reading(Play.Game.getTellCharacterName(), Part("Filters"))));
        // All is true of an empty list, so the count is needed to show that whispers are there at
        // all.
        Check("only they show", static () => Panel.LogList.Count >= 3 && Panel.LogList.All(static line => line.m_msgType == MESSAGETYPE_TELL));
        Act("lists the speakers", () => Click(Part("SpeakerList")));
        Check("the partner is listed", () => Reading(Play.Game.getTellCharacterName()).ActiveInScene);
        Act("all again", () =>
        {
            // The filter also narrows LogList, which Hear searches. Without going back to "All",
            // the near line awaited in Phrases would not be found.
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Click(Part("Channel"));
            Click(Reading("All", Part("Filters")));
        });
    }

    private void Phrases()
    {
        Act("picks whom to greet", () =>
        {
            Click(Part("FixChat"));
            Click(Reading("Greetings"));
            Click(Reading("Mention a player"));
        });
        Act("names Anna", () =>
        {
            Click(Reading("Players nearby"));
            Click(Reading("Anna"));
        });
        Act("sends the phrase", () =>
        {
            // The button now reads the phrase with the chosen name filled in, and the same words
            // are then awaited in the near chat.
            Click(Reading("Hello Anna!"));
            Hear(MESSAGETYPE_NEAR, "Hello Anna!");
        });
    }

    private void Emotes()
    {
        const int Dance = 7, Clap = 4;
        Act("dances", () =>
        {
            Click(Part("Emotion"));
            Click(Icon(Dance));
        });
        // The pattern asks for exactly one entry, so no emote may be played before this step.
        Check("it is remembered", () => Play.Game.m_characterEmoteDataSet.GetEmoteHistoryList() is [Dance]);
        Act("presses an arrow", () => Play.Press(KeyCode.Right));
        // Comparing with true lets a missing target pass as well: it is enough that the focus is
        // not inside the panel.
        Check("the keys stayed in the field", static () => EventCamera.NavTarget?.IsBelow(Panel.Node) != true && EventCamera.Scheme != Scheme.Controller);
        Act("picks a favourite", () =>
        {
            Click(Part("RegistFavorite"));
            Click(Icon(Dance));
        });
        Act("picks a shortcut", () =>
        {
            Click(Part("Slot4", Part("FavoriteWindow")));
            Click(Part("RegistShortcut"));
            Click(Icon(Clap));
        });
        Act("sees its own emotes", () =>
        {
            Click(Part("Slot4", FocusScope.Top!.Node));
            Click(Part("RegistShortcut"));
            Click(Part("Tab0"));
            // Asks the server rather than the client. The index counts from 0, so 4 is Slot4, and
            // the wait gives the change time to arrive.
            Play.Until(() => Play.OnServer(static me => me.State<EmoteState>().Favourites[4]) == Dance, 10);
        });
        Check("the shortcut is there", static () => LeftLogEmoteFlame2.IsShortcutEmote(Clap));
    }

    private void ByTouchAndPad()
    {
        Act("stamps by touch", () =>
        {
            Tap(Part("Tab2"));
            Tap(Icon(104));
            Tap(Part("BackToLog"));
            // Typing enlarged the log, and the check below expects the small one.
            Tap(Part("SizeDown"));
        });
        Check("it was the heart",
            () => Play.Game.m_characterEmoteDataSet.GetEmoteHistoryList()[0] == 104 && Panel.CurrentMode == MainScreen_LeftLogChat.Mode.LOG_S);
        Act("filters by pad", () =>
        {
            // Presses until the tabs have the focus, at most 8 times; if that fails the steps go
            // on, and the checks after them tell.
            for (int tries = 0; tries < 8 && !Panel.IsTabFocus; tries++)
            {
                Pad(GamePadButton.LeftTrigger);
            }
            Pad(GamePadButton.South, GamePadButton.Down);
        });
        Act("emotes by pad", () =>
            Pad(GamePadButton.South, GamePadButton.Down, GamePadButton.Right, GamePadButton.Right, GamePadButton.South, GamePadButton.Right));
        Check("the near lines show, and the emotes are open",
            () => Play.Game.m_MessageUI.m_currentMsgType == MESSAGETYPE_NEAR && Panel.CurrentMode == MainScreen_LeftLogChat.Mode.EMOTE);
        Act("plays one and leaves", () => Pad(GamePadButton.South, GamePadButton.East, GamePadButton.East));
        // Three entries are the dance 7, the stamp 104 and the emote just played by pad.
        Check("the pad is back in the field", () => !Panel.IsTabFocus && Play.Game.m_characterEmoteDataSet.GetEmoteHistoryList().Count == 3);
        Act("opens the input by pad", () => Pad(GamePadButton.RightStick));
        Check("it is open", () => Play.Game.isImeOn());
        Act("gives up by pad", () => Pad(GamePadButton.East));
        Check("it has closed", () => !Play.Game.isImeOn());
    }

    /// <summary>
    /// The player's own line has the same type, so only the speaker tells an answer from it.
    /// </summary>
    private bool IsAnswer(LogData line, int type) => line.m_msgType == type && line.m_talksCharacterId != Play.Game.m_myCharacterId;

    private void Tap(Node control)
    {
        Play.Tap(Hand.On(control));
        Play.Run(0.4);
    }

    private void Pad(params GamePadButton[] buttons)
    {
        foreach (GamePadButton button in buttons)
        {
            Play.Press(button);
            Play.Run(0.4);
        }
    }

    private void Say(string text)
    {
        Click(Part("FreeChat"));
        RawInput.InjectText(text);
        // Lets the game run on between the text and Return, so that the field has taken the text
        // before it is sent.
        Play.Run();
        Play.Press(KeyCode.Return);
        Play.Run(0.2);
    }

    private void Hear(int type, string text)
    {
        // Looks through the whole log, not only at new lines, so a text that was said before is
        // found at once. It compares the beginning only, and gives up after 30 seconds.
        Play.Until(() => Panel.LogList.Any(line => line.m_msgType == type && line.m_message!.StartsWith(text, StringComparison.Ordinal)), 30);
        Play.Run(0.3);
    }
}
