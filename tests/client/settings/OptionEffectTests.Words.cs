/*
 * Supplies the looks for chat options: words are sent by the player's own request or spoken on the
 * server, and after a chosen time the balloon, the list at the top or the log is read. The waiting
 * times decide the result, because they lie between the usual duration and the changed one.
 */
using Scenes.Play;
using Server;
using yxMobile;

namespace ClientTests;

/// <summary>What is said, over heads and in the log.</summary>
public sealed partial class OptionEffectTests
{
    private object OwnWordsLast()
    {
        Requests.clientChatMessageRequest(CMessageWindow.MESSAGETYPE_NEAR, "Hello");
        // Three seconds are longer than the one second that the row sets, so the balloon must be
        // gone by then.
        _play.Run(3);
        return Board(Being.Players, Game.m_myCharacterId)!.isSeeChatBalloon();
    }

    /// <summary>They come with eight seconds of their own.</summary>
    private object OthersWordsLast()
    {
        _play.OnServer(static me => Speech.Say(Party.Of(me)!.Members[1], new(ChatKind.Near, "Hello")));
        // Ten seconds lie beyond the usual eight, but well within 8 + 30 = 38 with the extension.
        _play.Run(10);
        return Board(Being.Players, Companion)!.isSeeChatBalloon();
    }

    /// <summary>While the player writes, words show at the top too.</summary>
    private object RepeatsWords()
    {
        Game.setImeOnStatus(true);
        _play.OnServer(static me => Speech.Say(Party.Of(me)!.Members[1], new(ChatKind.Near, "Hello") { Seconds = 2 }));
        _play.Run(0.5);
        bool repeats = Playthrough.Find<BalloonUIView>() is { Node.LocalScale.X: > 0 };
        Game.setImeOnStatus(false);
        // Lets the words of two seconds run out, so that the next look does not find them still
        // there.
        _play.Run(3);
        return repeats;
    }

    private object LogsGuildAmongAll()
    {
        // Counted before the words are spoken, because the log already holds lines from earlier;
        // only growth counts.
        int lines = Game.m_MessageWindow.getMessageNum(CMessageWindow.MESSAGETYPE_ALL, null);
        _play.OnServer(static me => Speech.Say(SmallTalk.Around(me).First(static one => one.Id == GuildKeeper), new(ChatKind.Guild, "Hello")));
        _play.Run(0.3);
        return Game.m_MessageWindow.getMessageNum(CMessageWindow.MESSAGETYPE_ALL, null) > lines;
    }

    private bool ShowsOwnWords()
    {
        _play.OnServer(static me => Speech.Say(me, new(ChatKind.Near, "Hello")));
        _play.JumpTo(_play.Position + Vector3.UnitX); // waits for the server, whose words come first
        _play.Run(0.3);
        return Board(Being.Players, Game.m_myCharacterId)!.isSeeChatBalloon();
    }
}
