/*
 * Reads chat of several channels and lines from the server and adds them to the messages, some
 * with a balloon for the speaker. The chat handlers share a path: ChatNotice.Read takes the head,
 * the handler reads the fields of its channel, and ReadEnd takes the end. Then FillPhrase sets the
 * text of a ready-made line, addMessage adds it, ShowKnown may show the balloon, and Remember
 * stores the log id. The order of reads is the layout of the message and must stay. Server and log
 * lines bypass this path.
 */
namespace yxMobile;

/// <summary>What players and the server say.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToChat(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_CHAT_MESSAGE_NOTIFY, TakeChat);
        addProtocolFuncMap(rm, SV_FIXEDCHAT_MESSAGE_ID_NOTIFY, TakePhrase);
        addProtocolFuncMap(rm, SV_TELL_CHAT_MESSAGE_NOTIFY, static (game, body) => TakeTell(game, body, phrase: false));
        addProtocolFuncMap(rm, SV_TELL_FIXEDCHAT_MESSAGE_ID_NOTIFY, static (game, body) => TakeTell(game, body, phrase: true));
        addProtocolFuncMap(rm, SV_GUILD_CHAT_MESSAGE_NOTIFY, static (game, body) => TakeGuildChat(game, body, phrase: false));
        addProtocolFuncMap(rm, SV_GUILD_FIXEDCHAT_MESSAGE_ID_NOTIFY, static (game, body) => TakeGuildChat(game, body, phrase: true));
        addProtocolFuncMap(rm, SV_CHANNEL_CHAT_MESSAGE_NOTIFY, static (game, body) => TakeChannelChat(game, body, phrase: false));
        addProtocolFuncMap(rm, SV_CHANNEL_FIXEDCHAT_MESSAGE_ID_NOTIFY, static (game, body) => TakeChannelChat(game, body, phrase: true));
        addProtocolFuncMap(rm, SV_ALLWAYSMESSAGE_NOTIFY, TakeServerLine);
        addProtocolFuncMap(rm, SV_ONE_LINE_LOG_NOTIFY, TakeLogLine);
    }

    private static void TakeChat(GameDataSet game, BinaryAdapter body)
    {
        ChatNotice chat = ChatNotice.Read(body, numberFollows: false);
        // An empty text ends the work before speaker and end are read, so no log id is stored.
        if (chat.Line.Text.Length == 0)
        {
            return;
        }
        if (chat.Line.Category == 0)
        {
            ReadPublicSpeaker(ref chat, body);
            game.addMessage(chat.Line);
            // Unlike in ShowKnown, NameId may be empty here, and the balloon's group comes from
            // the message.
            if (chat.Line is { TalksCharacterId: not 0, BalloonType: not 0, Name.Length: > 0 })
            {
                chat.ShowBalloon(chat.Group);
            }
        }
        else
        {
            AddLines(game, chat.Line);
        }
        Remember(game, chat.Line);
    }

    /// <summary>A ready-made line in place of free text.</summary>
    private static void TakePhrase(GameDataSet game, BinaryAdapter body)
    {
        // The number comes behind the names here, not right behind the text, so Read must not take
        // it; it is read below.
        ChatNotice chat = ChatNotice.Read(body, numberFollows: false);
        chat.Line = chat.Line with { Name = body.readStringS(), NameId = body.readStringS() };
        chat.PhraseId = body.readInt32();
        ReadPublicEnd(ref chat, body);
        FillPhrase(game, ref chat);
        game.addMessage(chat.Line);
        ShowKnown(chat);
        Remember(game, chat.Line);
    }

    /// <summary>
    /// ChatNotice is a struct and goes by ref: what is read into a copy would be lost to the
    /// caller.
    /// </summary>
    private static void ReadPublicSpeaker(ref ChatNotice chat, BinaryAdapter body)
    {
        chat.Line = chat.Line with { Name = body.readStringS(), NameId = body.readStringS() };
        ReadPublicEnd(ref chat, body);
    }

    private static void ReadPublicEnd(ref ChatNotice chat, BinaryAdapter body)
    {
        // A message that ends here gives speaker 0, which keeps the balloon away.
        chat.Line = chat.Line with { TalksCharacterId = body.leftSize() >= 1 ? body.readInt32() : 0 };
        chat.ReadEnd(body);
    }

    /// <summary>Between two players.</summary>
    private static void TakeTell(GameDataSet game, BinaryAdapter body, bool phrase)
    {
        ChatNotice chat = ChatNotice.Read(body, phrase);
        chat.Line = chat.Line with { ToCharacterId = body.readInt32(), ToName = body.readString16S(), ToNameId = body.readString8S() };
        chat.ReadSpeaker(body);
        chat.ReadEnd(body, hasTime: phrase);
        if (body.leftSize() >= 1)
        {
            chat.Line = chat.Line with { ToPlatformAccountId = body.readString8S(), ToPlatformViewId = body.readString8S() };
        }
        // An empty text is not shown, but its log id is still stored below.
        if (chat.Line.Text.Length > 0)
        {
            FillPhrase(game, ref chat);
            // The changes below go into this copy; balloon and log id use the line from before
            // them.
            ChatLine said = chat.Line;
            // With the player as 7, a line from 7 to 9 keeps its category and one from 9 to 7 gets
            // MESSAGECAT_CHAT_TELL_FROM; both get TellCharacterId 9, the other side of the talk. A
            // line between two others gets 0.
            bool mine = said.TalksCharacterId == game.m_myCharacterId, toMe = said.ToCharacterId == game.m_myCharacterId;
            if (toMe && !mine && !game.isImeOn())
            {
                game.setTellChatParam(said.TalksCharacterId, said.Name, said.NameId);
            }
            said = said with
            {
                Category = mine ? said.Category : CMessageWindow.MESSAGECAT_CHAT_TELL_FROM,
                GroupName = said.Name,
                TellCharacterId = mine ? said.ToCharacterId : toMe ? said.TalksCharacterId : 0,
            };
            game.addMessage(said);
            // While no talk is chosen in the tab, the talk of this line is chosen, after the line
            // has been added.
            if (HasNoTalk(game, CMessageWindow.MESSAGETYPE_TELL))
            {
                game.m_MessageWindow.changeTellCharacterCurrentId(said.TellCharacterId);
                game.m_MessageUI.updateList();
            }
            ShowKnown(chat);
        }
        Remember(game, chat.Line);
    }

    private static void TakeGuildChat(GameDataSet game, BinaryAdapter body, bool phrase)
    {
        ChatNotice chat = ChatNotice.Read(body, phrase);
        chat.Line = chat.Line with { GuildId = body.readString8S(), GroupName = body.readString16S() };
        chat.ReadSpeaker(body);
        chat.ReadEnd(body, hasTime: phrase);
        if (chat.Line.Text.Length > 0)
        {
            // Ready-made lines are not checked. A line dropped here is not remembered either.
            if (!phrase && chat.Line.MsgType == CMessageWindow.MESSAGETYPE_GUILD && !game.m_myStatus.isGuildInfo())
            {
                return; // of a guild that the player has left
            }
            FillPhrase(game, ref chat);
            game.addMessage(chat.Line);
            if (HasNoTalk(game, CMessageWindow.MESSAGETYPE_GUILD))
            {
                game.m_MessageWindow.changeGuildCurrentId(chat.Line.GuildId);
                game.m_MessageUI.updateList();
            }
            // Free text may get a balloon even with speaker id 0, as -1 is its mark for nobody; a
            // ready-made line may not.
            ShowKnown(chat, nobody: phrase ? 0 : -1);
        }
        Remember(game, chat.Line);
    }

    private static void TakeChannelChat(GameDataSet game, BinaryAdapter body, bool phrase)
    {
        ChatNotice chat = ChatNotice.Read(body, phrase);
        chat.ReadSpeaker(body);
        chat.ReadEnd(body, hasTime: phrase);
        if (chat.Line.Text.Length > 0)
        {
            FillPhrase(game, ref chat);
            // Free text of a category other than 0 is split and gets no balloon; ready-made lines
            // stay whole whatever their category.
            if (phrase || chat.Line.Category == 0)
            {
                game.addMessage(chat.Line);
                ShowKnown(chat, group: phrase ? GameDataSet.OBJECT_GROUP_PC : chat.Group);
            }
            else
            {
                AddLines(game, chat.Line);
            }
        }
        Remember(game, chat.Line);
    }

    private static void FillPhrase(GameDataSet game, ref ChatNotice chat)
    {
        // Without a number the text stays as it is; with one, it is handed over as the filling of
        // the ready-made line.
        if (chat.PhraseId is { } phrase)
        {
            chat.Line = chat.Line with { Text = game.m_FixedChatListWindow.getFixedChatMsg(phrase, chat.Line.Text) };
        }
    }

    private static void AddLines(GameDataSet game, ChatLine line)
    {
        // "a@nb" gives two messages, "a" and "b", alike in all but the text; a text without the
        // mark is added once.
        foreach (string text in line.Text.Split("@n"))
        {
            game.addMessage(line with { Text = text });
        }
    }

    /// <summary>Only over those whom the player can look up.</summary>
    /// <param name="nobody">The speaker's id when a line has none.</param>
    private static void ShowKnown(in ChatNotice chat, int nobody = 0, int group = GameDataSet.OBJECT_GROUP_PC)
    {
        if (chat.Line is { BalloonType: not 0, Name.Length: > 0, NameId.Length: > 0 } && chat.Line.TalksCharacterId != nobody)
        {
            chat.ShowBalloon(group);
        }
    }

    /// <summary>After a break the server is asked for what came behind it.</summary>
    private static void Remember(GameDataSet game, ChatLine line) => game.setLastChatLogId(line.MsgType, line.LogId);

    private static bool HasNoTalk(GameDataSet game, int tab) => string.IsNullOrEmpty(game.m_MessageWindow.getTabChildKeyFromChannel(tab));

    private static void TakeServerLine(GameDataSet game, BinaryAdapter body)
    {
        // Red, green and blue take a whole int each and lie before the text, so they are read into
        // locals first.
        int r = body.readInt32();
        int g = body.readInt32();
        int b = body.readInt32();
        body.skipInt32();
        game.addSystemMessageToMessageWindow(body.readStringS(), r, g, b);
    }

    private static void TakeLogLine(GameDataSet game, BinaryAdapter body)
    {
        string text = body.readString16S();
        (int g, int b) = body.readInt32() switch { 1 => (0, 0), 3 => (140, 0), _ => (255, 255) };
        body.skipInt32();
        // Red is fixed at 255: kind 1 comes out red, kind 3 orange (255, 140, 0), any other white.
        game.addSystemMessage(text, 255, g, b, 128);
    }
}
