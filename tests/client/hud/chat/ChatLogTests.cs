/*
 * Drives the chat log through addMessage and reads it back by tab, by child key, as painted rows
 * and through the open panel. The constructor opens the sample screen and builds a game for every
 * test case, and Dispose clears the scene and the shared state so that nothing leaks into the next
 * one. Tests of the panel also have to call proceed on the message UI after a line is added,
 * because that is where they expect the view to catch up with the log.
 */
using Engine;
using Scenes;
using Scenes.Chat;
using Widgets;
using Xunit;
using yxMobile;
using static yxMobile.CMessageWindow;

namespace ClientTests;

public sealed class ChatLogTests : IDisposable
{
    private readonly GameDataSet _game;
    private readonly Node _screen;

    public ChatLogTests()
    {
        _screen = Sample.Open("en");
        _game = ChatSample.NewGame();
    }

    private CMessageWindow Log => _game.m_MessageWindow;

    public void Dispose()
    {
        Scene.Clear();
        SharedState.Reset();
    }

    /// <summary>
    /// The same whisper reads differently by tab: its own tab names the sender Ann, the common tab
    /// the receiver Bob, unless the category marks it as received. Backlog lines and battle damage
    /// stay out of the common tab. A line with no display target is stored in neither, although
    /// addMessage still returns true.
    /// </summary>
    [Theory]
    [InlineData(MESSAGETYPE_NEAR, MESSAGECAT_CHAT, TARGETDISP_ALL, "[Ann]hi", "[Ann]hi")]
    [InlineData(MESSAGETYPE_PARTY, MESSAGECAT_CHAT, TARGETDISP_BACKLOG, "(Ann)hi", null)]
    [InlineData(MESSAGETYPE_TELL, MESSAGECAT_CHAT, TARGETDISP_ALL, "[Ann] <hi", "[Bob] <hi")]
    [InlineData(MESSAGETYPE_TELL, MESSAGECAT_CHAT_TELL_FROM, TARGETDISP_ALL, "[Ann] >hi", "[Ann] >hi")]
    [InlineData(MESSAGETYPE_GUILD, MESSAGECAT_CHAT, TARGETDISP_ALL, "<Ann>hi", "<Ann>hi")]
    [InlineData(MESSAGETYPE_BATTLE, MESSAGECAT_BATTLE_PHYSIC_DAMAGE, TARGETDISP_ALL, "hi", null)]
    [InlineData(MESSAGETYPE_SYSTEM, MESSAGECAT_SYSTEM, TARGETDISP_NONE, null, null)]
    public void A_line_reaches_its_tabs_in_their_wording(int type, int category, int target, string? own, string? all)
    {
        Assert.True(Log.addMessage(ChatSample.Line(type, 2, "Ann", "hi") with { Category = category, TargetDispMode = target, ToName = "Bob" }));

        Assert.Equal((own, all), (Log.logInfoLastGet(type), Log.logInfoLastGet(MESSAGETYPE_ALL)));
    }

    [Fact]
    public void A_full_child_drops_its_oldest_line_and_forgets_its_log_id()
    {
        // Log ids run from 1 to 201, one more than a child holds, so the last call has to push out
        // id 1.
        bool[] results = [.. Enumerable.Range(1, LOGCACHE_DEFAULT + 1)
            .Select(n => Log.addMessage(ChatSample.Line(MESSAGETYPE_NEAR, 2, "Ann", "hi") with { LogId = n }))];

        // False from addMessage does not mean that the line was refused: here it is stored, and
        // the oldest one goes.
        Assert.Equal([true, false], results[^2..]);
        // The unread number is not lowered when a line drops out, so it may exceed the number of
        // lines held.
        Assert.Equal((200, 201), (Log.getMessageNum(MESSAGETYPE_NEAR, null), Log.getUnreadMessageNum(MESSAGETYPE_NEAR, null)));
        Assert.Equal((false, true), (Exists(1), Exists(2)));

        bool Exists(int logId) => Log.existsMessage(MESSAGETYPE_NEAR, 0, "", logId, default, 2);
    }

    [Theory]
    [InlineData(MESSAGETYPE_CHANNEL, 1)]
    [InlineData(MESSAGETYPE_PARTY, 2)]
    public void Only_a_channel_line_that_comes_again_is_dropped(int type, int lines)
    {
        ChatLine line = ChatSample.Line(type, 2, "Ann", "hi") with { LogId = 7 };
        Log.addMessage(line);
        // The repeat arrives in another zone, and a channel line must still be recognised by its
        // log id. The party line with the same id is kept twice.
        _game.m_zoneId++;
        Log.addMessage(line);

        Assert.Equal((lines, lines), (Log.getMessageNum(type, "0"), Log.getMessageNum(MESSAGETYPE_ALL, null)));
    }

    [Fact]
    public void A_talk_that_the_player_begins_is_named_after_the_partner()
    {
        // The player is the sender and the group carries the player's own name, so the child's key
        // and title have to come from the receiver's fields.
        Log.addMessage(ChatSample.Line(MESSAGETYPE_TELL, ChatSample.Me, "Me", "psst") with
        {
            GroupName = "Me",
            TellCharacterId = 9,
            ToCharacterId = 9,
            ToName = "Bob",
            ToNameId = "0009",
        });

        Assert.Equal([new("9", "Bob", "0009", "")], Log.getChildKeyDataListFromChannel(MESSAGETYPE_TELL)!);
    }

    /// <summary>
    /// Calendar days are compared, not elapsed hours: now is 0:30 on 4 May, so 9:05 on 3 May is
    /// "Yesterday" although less than a day has passed.
    /// </summary>
    [Theory]
    [InlineData(2026, 5, 4, "9:05")]
    [InlineData(2026, 5, 3, "Yesterday 9:05")]
    [InlineData(2026, 3, 3, "3/3 9:05")]
    [InlineData(2025, 12, 31, "2025/12/31 9:05")]
    public void The_time_tells_as_much_of_the_date_as_differs(int year, int month, int day, string text) =>
        Assert.Equal(text, makeTimeString(new(year, month, day, 9, 5, 0), new(2026, 5, 4, 0, 30, 0)));

    /// <summary>
    /// Label.Strip takes out working colour marks, so marks that are still there afterwards were
    /// turned into plain letters. A run of line breaks, tabs and direction marks shrinks to one
    /// space.
    /// </summary>
    [Theory]
    [InlineData("FFD27A", "Closing soon", "[FFD27A]Closing soon")]
    [InlineData("-", "hi", "[-]hi")]
    [InlineData("Ann", "[-][FF000000]gone", "[Ann][-][FF000000]gone")]
    [InlineData("A\nB", "one\r\n\u2028two\t\u202Ethree", "[A B]one two three")]
    public void Another_players_marks_show_as_plain_text_in_a_row_of_one_colour(string name, string text, string shown)
    {
        Log.addMessage(ChatSample.Line(MESSAGETYPE_NEAR, 2, name, text));

        string painted = LeftLogChatFlame.Paint(Log.logInfoGet(RowForm.Timed, MESSAGETYPE_ALL, null, isShowViewId: false)[0]);

        Assert.StartsWith("[FFFFFF]", painted);
        Assert.Equal(shown + "\t (0002)(9:02)", Label.Strip(painted));
    }

    [Fact]
    public void Marks_in_a_name_are_letters_in_the_lines_and_dialogs_of_the_game() =>
        Assert.Equal("[FF0000]@n@p Ann", Label.Strip(FormatTextCodeToUICode.ConvertToUICode(ChatText.Name("[FF0000]@n@p\nAnn"))));

    [Fact]
    public void The_first_whisper_shows_where_the_player_waits_for_it()
    {
        MainScreen_LeftLogChat panel = ChatSample.OpenPanel(_screen, _game);
        Log.clearMessage(MESSAGETYPE_TELL);
        Log.setCurrentTabFromChannel(MESSAGETYPE_TELL);
        // The empty list is built before the whisper comes, so the line can appear only if proceed
        // notices the change by itself.
        _game.m_MessageUI.updateList();

        Log.addMessage(ChatSample.Line(MESSAGETYPE_TELL, 2, "Ann", "psst") with { Category = MESSAGECAT_CHAT_TELL_FROM, TellCharacterId = 2 });
        _game.m_MessageUI.proceed(frameTime: 0, isOpenedExclusiveLayer: false);

        Assert.Equal("psst", Assert.Single(panel.LogList).m_message);
    }

    [Fact]
    public void A_reader_who_has_scrolled_back_keeps_the_place_while_old_lines_go()
    {
        MainScreen_LeftLogChat panel = ChatSample.OpenPanel(_screen, _game);
        // The 190 lines here and the 40 below pass the limit of 200, so old lines drop out while
        // the reader is scrolled back.
        Arrive(LOGCACHE_DEFAULT - 10);
        panel.SliderMove(-0.3f);
        string read = panel.m_LogFlame.ShownText();

        Arrive(40);
        Assert.Equal(read, panel.m_LogFlame.ShownText());
        // Back at the end the view follows new lines again, so the next one must be visible.
        panel.SliderMove(1);
        Arrive(1);
        Assert.Contains("0 of 1", panel.m_LogFlame.ShownText());

        void Arrive(int lines)
        {
            for (int n = 0; n < lines; n++)
            {
                _game.addSystemMessage($"{n} of {lines}");
                // The UI and a frame run after each line, so the panel meets the lines singly, as
                // in play, and not as one batch.
                _game.m_MessageUI.proceed(0, isOpenedExclusiveLayer: false);
                FrameLoop.Run(1 / 60.0);
            }
        }
    }

    [Fact]
    public void Chat_to_a_partner_who_has_gone_is_not_sent_and_the_player_is_told()
    {
        _game.m_MainUI.setChatMode(gameMainParts.CMainUI.CHAT_MODE_TELL);

        // No partner has been chosen, so the text goes nowhere; the system line quotes it so that
        // the player can see what was lost.
        Log.resultInputText(true, MESSAGEWINDOW_INPUT_TEXT_ID, MESSAGETYPE_TELL, "psst");

        Assert.Equal("Not sent (the player has left): psst", Log.logInfoLastGet(MESSAGETYPE_SYSTEM));
    }
}
