/*
 * Builds the least game state that the chat needs, and a panel filled with sample lines. Call
 * NewGame first and hand its result to OpenPanel, which adds emotes and messages to it before it
 * creates the panel. NewGame also registers the state as the shared instance, so whoever uses it
 * has to reset the shared state afterwards.
 */
using Kit;
using Server;
using yxMobile;
using static yxMobile.CMessageWindow;

namespace Scenes.Chat;

/// <summary>A game state with a chat log, and nothing else of the game.</summary>
public static class ChatSample
{
    /// <summary>
    /// The sample lines use other speaker numbers, so none of them counts as the player's own.
    /// </summary>
    public const int Me = 1;

    public static GameDataSet NewGame()
    {
        SharedState.MakeObjects();
        var game = new GameDataSet { m_myCharacterId = Me };
        game.setChatMode(GameDataSet.CHAT_MODE_FREE);
        InstanceManager.getInstance().setInstance(game, INSTANCEID.GAMEDATASET);
        game.m_MessageWindow.initialize();
        // The message UI learns of new lines as an observer of the window, so it is joined before
        // any message is added.
        game.m_MessageWindow.addObserver(game.m_MessageUI);
        return game;
    }

    /// <summary>What the log shows now, with colour codes.</summary>
    public static string ShownText(this LeftLogChatFlame log) => log.Node.GetBelow<ZQUITextList>()!.textLabel!.Text;

    /// <summary>
    /// Derives id and time from the speaker: speaker 5 gets the name id "0005" and the time 09:05
    /// today. The colour is white unless the caller changes it using "with".
    /// </summary>
    public static ChatLine Line(int type, int speaker, string name, string text) => new(type, MESSAGECAT_CHAT, TARGETDISP_ALL, text, 255, 255, 255)
    {
        TalksCharacterId = speaker,
        Name = name,
        NameId = $"{speaker:X4}",
        ChatTime = DateTime.Today.AddHours(9).AddMinutes(speaker),
    };

    /// <summary>The panel with a short talk, and the emotes of the local server.</summary>
    public static MainScreen_LeftLogChat OpenPanel(Node parent, GameDataSet game)
    {
        foreach (Emote emote in Emote.All)
        {
            EmoteData.EmoteType type = emote.IsStamp ? EmoteData.EmoteType.kStamp : EmoteData.EmoteType.kMotion;
            game.m_characterEmoteDataSet.GetCharacterEmoteDataList()[emote.Id] = new(emote.Id, emote.Name.In(Sample.Language), type,
                emote.Number, 0, 0, 0, 0, "");
        }
        // A fresh server state supplies the favourites, so the panel shows those that a new player
        // starts with.
        game.m_characterEmoteDataSet.GetFavoriteList().AddRange(new EmoteState().Favourites);
        game.addSystemMessage("苔いのししに 1,036 のダメージ。");
        // Parts of the colour that are not named here keep the 255 from Line.
        game.addMessage(Line(MESSAGETYPE_PARTY, 2, "ガレス", "いったん下がる！") with { R = 150, B = 150 });
        game.addMessage(Line(MESSAGETYPE_PUBLIC, 3, "Beryl", "heal in 3 sec, hold on") with { G = 160, B = 196 });
        game.addMessage(Line(MESSAGETYPE_TELL, 4, "サヤ",
            "こんばんは〜") with
        { Category = MESSAGECAT_CHAT_TELL_FROM, TellCharacterId = 4, GroupName = "サヤ", R = 140, G = 214 });
        game.addMessage(Line(MESSAGETYPE_NEAR, 5, "ノーラ", "お茶、はいりましたよ"));
        // The number and "0004" match speaker 4 of the whisper above, in the form that Line gives
        // to name ids.
        game.setTellChatParam(4, "A partner with a long name", "0004");

        Node root = parent.Add("Field");
        root.Panel(50);
        MainScreen_LeftLogChat panel = MainScreen_LeftLogChat.Create(root.Corner(Pivot.BottomLeft));
        panel.ChatMenu.disp = true;
        panel.ChatMenu.setChatMenu(forced: true);
        panel.ChatMenu.chatMenuFree.initialize("CHAT_BTN_FRAME__CHANNEL", CMessageUI.TitleOf(MESSAGETYPE_CHANNEL).Title,
            Colour.FromBytes(168, 77, 221), "Chat", 0, 1);
        return panel;
    }
}
