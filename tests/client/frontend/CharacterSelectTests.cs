/*
 * Plays the screens from sign-in to the world by clicking nodes by name and waiting for what must
 * follow. Road runs the client and holds the local World, whose rosters the tests read and change
 * directly to set a scene or to see what the server really did. Most tests begin with SignInWith,
 * which leaves one character in the list; those about making a character sign in as a guest with
 * an empty one. Road.Until is a check as well as a wait, since a state that does not come ends the
 * test.
 */
using Engine;
using Kit;
using mainMode;
using Widgets;
using orv3DEngine;
using Server;
using Xunit;
using yxMobile;
using static mainMode.ModeCharaSel2;

namespace ClientTests;

/// <summary>What players do between the sign-in and the world, on the real screens against the local world.</summary>
public sealed class CharacterSelectTests : IDisposable
{
    private readonly Road _road = new();

    private static GameDataSet Game => Road.Game!;

    /// <summary>
    /// Looked up anew on each use through the client's present session, so there must have been a
    /// sign-in before.
    /// </summary>
    private Roster Roster => _road.World.RosterOf(_road.World.Accounts.Find(GameDataSet.connectSessionId)!);

    public void Dispose() => _road.Dispose();

    [Fact]
    public void A_later_start_shows_the_character_and_plays_it()
    {
        Character me = SignInWith("Mira");
        // The client starts again while the world keeps the character, so the list must come up
        // with nothing being clicked.
        _road.Restart();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Assert.Equal("Mira", TextOf("Slot0", "Name"));
        Road.Click("Start");
        Road.Until(static () => Road.Mode == GameDataSet.GAMEMODE.ZONEINITIALIZE);
        Assert.Equal(me.Id, Game.m_myCharacterId);
        Assert.True(Game.isEnableFreeChat()); // as the list of servers says
    }

    [Fact]
    public void Keys_choose_and_play()
    {
        SignInWith("Mira");
        ModeCharaSel2 select = CharacterSelect;
        Press(KeyCode.Down); // the first one only shows where the keys are
        Press(KeyCode.Down);
        Assert.Equal(1, select.SelectedIndex);
        Press(KeyCode.Up);
        Assert.Equal(0, select.SelectedIndex);
        Press(KeyCode.Escape);
        Assert.NotNull(Scene.Find("ExitYes"));
        Press(KeyCode.Escape);
        Road.Until(static () => Scene.Find("ExitYes") is null);
        // Escape has two meanings here: it opens or closes the question about leaving, but with
        // the options open it closes those. The same key press must not also reach the screen
        // behind and ask about leaving.
        Road.Click("Option");
        Road.Frames(3);
        Assert.NotNull(Road.Find<OptionsView>());
        Press(KeyCode.Escape);
        Road.Until(static () => Road.Find<OptionsView>() is null);
        Assert.Null(Scene.Find("ExitYes"));
        Road.Frames(3);
        Press(KeyCode.Return);
        Road.Until(static () => Road.Mode == GameDataSet.GAMEMODE.ZONEINITIALIZE);
    }

    [Fact]
    public void Nobody_has_to_wait_for_a_silent_server()
    {
        Character me = SignInWith("Mira");
        _road.World.Faults.Silent = true;
        Road.Click("Start");
        // The way out appears while the client is still in START, so the player can leave the wait
        // before it ends by itself.
        Road.Until(static () => Scene.Find("GiveUp") is { ActiveInScene: true });
        Assert.Equal(CHRSEL_MODE.START, Road.Select);
        Press(KeyCode.Escape);
        Road.Until(static () => Road.Select == CHRSEL_MODE.ERROR);
        Assert.NotNull(Road.Find<Dialog_Base>()); // to try again or to end
        // This call has to come before the log is read. The entry names the character whose start
        // was given up.
        Game.recordPrevClientErrorLog(false);
        Assert.StartsWith($"[0]characterId({me.Id});", Game.getLastClientErrorLog()); // the next request to enter tells the server of it
    }

    [Fact]
    public void Another_server_is_connected_and_remembered()
    {
        SignInWith("Mira");
        Road.Click("Server");
        Road.Frames(2);
        // The button Server1 leads to channel 2. The recommended server keeps its own name beside
        // the chosen one.
        Road.Click("Server1");
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Assert.Equal((2, "Lamp Bay", "Fernhollow"), (Game.m_channelId, TextOf("Server", "Name"), TextOf("Recommended", "Name")));

        // The choice must outlive the client, as nothing is clicked after the restart.
        _road.Restart();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Assert.Equal(2, Game.m_channelId);
    }

    [Fact]
    public void Each_class_holds_its_weapon_and_the_chosen_clothes_are_those_that_the_server_gives()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Click("Start", "Own", "TabJob");
        CCharaMakeWindow window = Game.m_charaMakeWindow;
        // The pairs are the option clicked and the weapon expected in the right hand. Models load
        // over several frames, so each weapon is waited for before the next click.
        foreach ((int option, int weapon) in (ReadOnlySpan<(int, int)>)[(0, 2000), (1, 2012), (3, 2001), (2, 2011)])
        {
            Click($"Option{option}");
            Road.Until(() => window.m_modelCharaCreate!.getAttachModelId(ORVPlayerCharacter.ATTACH_ID_HND_R) == weapon);
        }
        Click("Dress");
        // The texture may be read once the model is complete; earlier the chest might not be
        // dressed yet.
        Road.Until(() => window.m_modelCharaCreate!.isModelDrawReadyCreated());
        int shown = window.m_modelCharaCreate!.getAttachTexId(ORVPlayerCharacter.ATTACH_ID_CHEST);

        Click("Next");
        // Stands in for typing: it hands the window the text as the finished result of its input
        // field.
        window.resultInputText(result: true, CCharaMakeWindow.CREATENAME_INPUT_TEXT_ID, param: 0, "Mira");
        Click("Next", "Next");
        Road.Until(() => Roster.All.Count == 1);
        Assert.Equal((8, 8), (shown, Roster.All[0].Wears.Single(static worn => worn.Attach == ORVPlayerCharacter.ATTACH_ID_CHEST).Texture));

        Road.Until(static () => Road.Mode == GameDataSet.GAMEMODE.MAIN, seconds: 60);
        // Texture number 8 is the picture whose name ends in 007. The character, its body and its
        // material come into being one after the other, hence the null checks all along the path.
        Road.Until(static () => Game.m_myCharacter?.getEngineObject()?.Child("ch1:body")?.Get<SkinRenderer>()?.Shared[0]?.MainTexture?.Name == "pc01_m_bodyup_007");
    }

    [Theory]
    [InlineData(499, 3)]
    [InlineData(500, 4)]
    public void A_full_account_buys_a_slot_if_it_can_pay(int balance, int slots)
    {
        // Mira and the two added here fill the three slots. The price is 500, so 499 must leave
        // three slots and 500 make four. The clicks are the same in both cases, and both must lead
        // back to the list.
        SignInWith("Mira");
        Roster.Add(new Character(78, "Bren", 0) { Zone = _road.World.Meadow });
        Roster.Add(new Character(79, "Ivo", 0) { Zone = _road.World.Meadow });
        Roster.State<AccountPoints>().Kx = balance;
        // The roster was changed behind the client's back; going through the title makes it fetch
        // the list again.
        Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, "test");
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT && Scene.Find("Slot4") is not null);

        Click("Slot3", "Start", "SlotBuy", "SlotDone");

        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Assert.Equal((slots, slots), (Roster.Slots, Game.getMyCharacterSlotMax()));
    }

    [Fact]
    public void A_slot_shows_although_the_answer_to_its_purchase_is_late()
    {
        SignInWith("Mira");
        Roster.State<AccountPoints>().Kx = 500;
        Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, "test");
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT && Scene.Find("Slot3") is not null);
        ModeCharaSel2 selection = Services.Find<ModeCharaSel2>(INSTANCEID.GAMEMODE_CHARASEL2)!;

        Click("Slot3", "Start", "SlotBuy");
        // The screen is told that the purchase failed although the server is still carrying it
        // out. Once the server has four slots, closing the message must show the list with the
        // fourth one in it, and the fifth for sale.
        selection.recvCharacterSlotMaxResult(0); // as when the time for the answer is over
        Road.Until(() => Roster.Slots == 4);
        Click("SlotDone");

        Road.Until(() => Road.Select == CHRSEL_MODE.SELECT && selection.getAddSlotId() == 5); // the next one is for sale
    }

    [Fact]
    public void A_news_picture_that_does_not_come_is_tried_again_and_shown_to_nobody()
    {
        SignInWith("Mira");
        CharacterSelectBannerInfo news = Game.m_chrSelBannerInfo;
        news.setData("""{"character_select_banner_info":{"data_count":"1","banner_id0":"77","image_name0":"missing.png"}}""");
        news.loadResource(news.getBannerList()[0]);
        // The picture does not exist, so each try fails. reloadResource has to take the error back
        // at once; otherwise the next wait would see the old failure and not a new one. Twice
        // shows that a retry can itself be retried.
        for (int attempt = 0; attempt < 2; attempt++)
        {
            Road.Until(() => news.isHaveLoadError(77));
            news.reloadResource(77);
            Assert.False(news.isHaveLoadError(77));
        }
        Assert.False(news.isLoadedAllResources());
    }

    [Fact]
    public void A_character_goes_only_after_two_questions_and_some_seconds()
    {
        SignInWith("Mira");
        using var clock = new ClockAt(DateTimeOffset.UtcNow);
        // Going back from the first question must leave the list as it was.
        Click("Delete", "DeleteBack");
        Assert.Equal(CHRSEL_MODE.SELECT, Road.Select);
        Click("Delete");
        // The way on stays shut until the consent is ticked.
        Assert.False(Scene.Find("DeleteNext")!.Get<Button>()!.IsEnabled);
        Scene.Find("DeleteConsent")!.Get<Toggle>()!.Value = true;
        Click("DeleteNext", "DeleteSure");
        // After 14 seconds the character must still be there, and after 16 it must go. The frames
        // in between give a deletion that comes too early the chance to happen.
        clock.Pass(14);
        Road.Frames(3);
        Assert.Single(Roster.All);
        clock.Pass(2);
        Road.Until(() => Roster.All.Count == 0);
        Click("DeleteDone");
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        // A list without characters is null here, not empty, and readers of it have to expect
        // that.
        Assert.Null(CharacterSelect.m_charaSelData!.m_charaSelList);
    }

    [Fact]
    public void A_name_that_is_taken_leads_back_to_the_names()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Road.Click("Start");
        Road.Frames(2);
        Road.Click("Man");
        Road.Frames(2);
        CCharaMakeWindow window = Game.m_charaMakeWindow;
        // The name belongs to a player who already stands in the meadow, so it is the server that
        // refuses it, not the input field.
        window.resultInputText(true, CCharaMakeWindow.CREATENAME_INPUT_TEXT_ID, 0, _road.World.Meadow.All.First(static b => b.Group == Being.Players).Name.En);
        Road.Click("Next");
        Road.Until(static () => Road.Find<ResizableConfirmDialog>() is not null);
        Answer(0);
        // The window is back at the name, and nothing was made on the server.
        Assert.Equal((CCharaMakeWindow.Mode.Name, 0), (window.mode, Roster.All.Count));
        window.resultInputText(true, CCharaMakeWindow.CREATENAME_INPUT_TEXT_ID, 0, "Bren oak"); // blanks go
        Road.Click("Next");
        Road.Frames(2);
        Road.Click("Next");
        Road.Until(() => Roster.All.Count == 1);
        Assert.Equal("Brenoak", Roster.All[0].Name.En);
    }

    [Fact]
    public void A_character_that_needs_a_new_name_gets_it_after_a_warning_and_a_question()
    {
        Character me = SignInWith("Mira");
        ModeCharaSel2 select = CharacterSelect;
        // Set in the client's own copy of the list, so the server knows nothing of the demand. The
        // value 1 asks for a new name.
        select.m_charaSelData!.m_charaSelList![0].m_needChangeName = 1;
        Click("Start");
        Assert.Equal(CHRSEL_MODE.NAME_WARNING, Road.Select);

        Agree();
        Road.Until(static () => Game.isImeOn());
        Road.Frames(3);
        RawInput.InjectText("Lin");
        Road.Frames(2);
        Press(KeyCode.Return);
        Road.Until(static () => Road.Select == CHRSEL_MODE.NAME_CONFIRM);
        // Entering a name must not send it. The server still has the old one until the question is
        // answered.
        Assert.Equal("Mira", me.Name.En);
        Agree();

        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Assert.Equal("Lin", TextOf("Slot0", "Name"));

        static void Agree()
        {
            Road.Frames(10);
            Road.Find<DialogWindow>()!.Paper.Answers[0].OnClick.Run();
        }
    }

    /// <summary>
    /// The entry's equipment is emptied and its class made wrong first, so the right values in the
    /// stored file can only come from the character in the world.
    /// </summary>
    [Fact]
    public void The_stored_list_follows_class_and_equipment_in_the_world()
    {
        SignInWith("Mira");
        Click("Start");
        // The update reads the character in play, so its model has to be complete first.
        Road.Until(static () => Road.Mode == GameDataSet.GAMEMODE.MAIN && Game.m_myCharacter?.isModelCreatedAll() == true, seconds: 60);
        CharacterListManager list = OwnCharacters;
        CharacterListManager.CharaSelOne known = list.getCharaSelData()!.m_charaSelList![0];
        int[] worn = [.. known.m_equip!.Select(static piece => piece.m_modelId).Order()];
        (known.m_equip, known.m_classId) = ([], GameDataSet.CLASS_WIZARD);

        list.updateCharaSelDataFromMainGame(checkEquip: true);

        CharacterListManager.CharaSelOne stored = CharacterListManager.loadStorageCharaSelData()!.m_charaSelList![0];
        // Without this, two empty lists would compare as equal and prove nothing.
        Assert.NotEmpty(worn);
        Assert.Equal(worn, stored.m_equip!.Select(static piece => piece.m_modelId).Order());
        Assert.Equal(GameDataSet.CLASS_FIGHTER, stored.m_classId);
    }

    /// <summary>The portal greets the player by name, and leaves the screen as it was.</summary>
    [Fact]
    public void The_banner_leads_to_a_page_that_knows_the_player()
    {
        _road.World.TellsNews = true;
        Road.PlayAsGuest();
        Road.Until(static () => Road.Find<DialogNewsWindow>() is { IsOpen: true });
        Road.Find<DialogNewsWindow>()!.exit();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        // SignInWith is not used here, because the news window opens during the sign-in and has to
        // be closed before the list can be reached.
        Roster.Add(new Character(77, "Mira", 0) { Zone = _road.World.Meadow });
        Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, "test");
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT && Scene.Find("Slot1") is not null);
        string name = GameDataSet.connectId;
        Road.Find<EventBanner>()!.Node.Get<Button>()!.OnClick.Run();
        Road.Until(static () => Scene.Find("WebViewObject") is { ActiveInScene: true });
        // The page is built of labels, so the player's name is looked for in the lines of its
        // column.
        Assert.Contains(Scene.Find("WebViewObject")!.GetBelow<ScrollColumn>()!.Content.Node.Children, line => line.GetBelow<Label>()!.Text.Contains(name, StringComparison.Ordinal));
        Press(KeyCode.Escape);
        Road.Until(static () => Road.Find<MirelWebView>() is null);
        // Escape closed the page; the question about leaving the game must not have come up with
        // it.
        Assert.Null(Scene.Find("ExitYes"));
        Assert.Equal(CHRSEL_MODE.SELECT, Road.Select);
    }

    [Fact]
    public void A_server_that_is_gone_can_be_tried_again()
    {
        SignInWith("Mira");
        _road.EndWorld();
        Road.Click("Start");
        Road.Until(static () => Road.Find<ResizableYesOrNoDialog>() is not null, 60);
        // The new world starts without the old one's characters. That the first slot offers a new
        // character shows that the list came from it and was not kept from before.
        _road.NewWorld();
        Answer(0);
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT, 40);
        Assert.Equal("New character", TextOf("Slot0", "New"));
    }

    [Fact]
    public void A_server_that_goes_while_a_character_is_made_costs_no_choice_and_holds_nobody()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Road.Click("Start");
        Road.Frames(2);
        Road.Click("Woman");
        Road.Frames(2);
        CCharaMakeWindow window = Game.m_charaMakeWindow;
        string name = window.inputName;
        using var clock = new ClockAt(DateTimeOffset.UtcNow);
        _road.EndWorld();
        Road.Click("Next");
        Until(static () => Road.Find<ResizableConfirmDialog>() is not null);
        Answer(0);
        // The failure leads back to the name with the typed or proposed text and the sex, 1 for
        // the woman, as they were.
        Assert.Equal((CCharaMakeWindow.Mode.Name, name, 1), (window.mode, window.inputName, window.ValueOf(CCharaMakeWindow.MCID_SEX)));
        _road.NewWorld();
        // Each return goes back one step; from the first step, Preset, one more asks whether to
        // leave.
        while (window.mode != CCharaMakeWindow.Mode.Preset)
        {
            window.OnClick(CharaMakeControl.ClickReturn);
        }
        window.OnClick(CharaMakeControl.ClickReturn);
        Answer(0);
        // Both ends are allowed: the client may have reached the new world already, or it may ask
        // once more whether to try again.
        Until(static () => Road.Select == CHRSEL_MODE.SELECT || Road.Find<ResizableYesOrNoDialog>() is not null);
        if (Road.Select != CHRSEL_MODE.SELECT)
        {
            Answer(0);
        }
        Until(static () => Road.Select == CHRSEL_MODE.SELECT);

        void Until(Func<bool> holds) => Road.Until(() =>
        {
            clock.Pass(0.1); // the pauses between two tries go by quickly
            return holds();
        });
    }

    [Fact]
    public void A_character_that_was_made_while_its_answer_got_lost_stands_in_the_list()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Click("Start", "Woman");
        using var clock = new ClockAt(DateTimeOffset.UtcNow);
        _road.World.Faults.Silent = true;
        Road.Click("Next");
        // The silent server still carries out what it is asked. Waiting for the character before
        // the clock moves makes sure that just the answer is lost, not the request.
        Road.Until(() => Roster.All.Count == 1);
        clock.Pass(AnswerWait.UsualTime);
        Road.Until(static () => Road.Find<ResizableConfirmDialog>() is not null);
        _road.World.Faults.Silent = false;
        Answer(0);
        CCharaMakeWindow window = Game.m_charaMakeWindow;
        while (window.mode != CCharaMakeWindow.Mode.Preset)
        {
            window.OnClick(CharaMakeControl.ClickReturn);
        }
        // After the failed attempt the player leaves instead of trying again, and the list fetched
        // then must show the character that was made.
        window.OnClick(CharaMakeControl.ClickReturn);
        Answer(0);
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        Assert.Equal(Roster.All[0].Name.En, TextOf("Slot0", "Name"));
    }

    private static void Click(params string[] buttons)
    {
        foreach (string button in buttons)
        {
            // The next button may belong to a screen that is still being built, so it is waited
            // for before the click. The frames afterwards let the click take effect.
            Road.Until(() => Scene.Find(button) is not null);
            Road.Click(button);
            Road.Frames(2);
        }
    }

    private static void Press(KeyCode key)
    {
        RawInput.InjectPress(key);
        Road.Frames(3);
    }

    private static string TextOf(string node, string label) => Scene.Find(node)!.FindBelow(label)!.Get<Label>()!.Text;

    private static void Answer(int button)
    {
        Road.Frames(2);
        // The two dialogs are different classes, so the one that asks yes or no is looked for
        // first and then the one that only confirms. One of them must be open.
        Dialog_Base dialog = Road.Find<ResizableYesOrNoDialog>() ?? (Dialog_Base)Road.Find<ResizableConfirmDialog>()!;
        dialog.m_buttons[button].OnClick.Run();
        // Waits until the dialog is gone, or a following search could find it again and answer it
        // a second time.
        Road.Until(() => !dialog.Live());
    }

    /// <summary>The server has the character already; the client asks for its list anew.</summary>
    private Character SignInWith(string name)
    {
        // The guest has to be signed in first, because the roster is found through that session.
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT);
        var me = new Character(77, name, 0) { Zone = _road.World.Meadow };
        // Dressed before it joins the roster, so the list that the client fetches already has its
        // equipment.
        me.Belongings.Outfit(set: 1000);
        Roster.Add(me);
        Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, "test");
        Road.Until(static () => Road.Select == CHRSEL_MODE.SELECT && Scene.Find("Slot1") is not null);
        return me;
    }
}
