/*
 * Plays the guidance that teaches a new player: lessons in the field, dialogs with pages, pointers
 * through the menu and the offer to put on better equipment. MenuNavi holds these as a queue. A
 * test registers guidance or raises the character's level, waits with UntilGuidance or UntilLesson
 * until it shows, and answers it as a player would. Most tests end with the same demand, an empty
 * queue and normal control, since guidance that fails to end would lock the player. Pauses between
 * the inputs matter, because dialogs and menus need frames to open and close.
 */
using drawLib;
using Engine;
using Scenes.Menu;
using Scenes.Play;
using Server;
using Widgets;
using wrap;
using Xunit;
using yxMobile;
using Guide = yxMobile.EasyMoveNaviControl.Type;

namespace ClientTests;

public sealed class GuidanceTests
{
    /// <summary>
    /// The left point is where a touch walks and the right one where it turns the camera, so the
    /// swipes below are not interchangeable.
    /// </summary>
    private static readonly Vector2 s_left = new(250, 400), s_right = new(950, 330);

    [Theory]
    [InlineData("mouse")]
    [InlineData("pad")]
    [InlineData("touch")]
    public void TheFirstMinutesEndByEveryHandAndComeOnce(string hand)
    {
        using Playthrough play = new(prepare: static world => world.GuidesNewcomers = true) { Draws = false };
        // This is the plain "go on" of each hand. Lessons that ask for a certain movement get an
        // action of their own in the list below.
        Action goOn = hand switch
        {
            "pad" => () => play.Press(GamePadButton.South),
            "touch" => () => play.Tap(s_right),
            _ => () => play.Click(s_right),
        };
        (Guide Lesson, Action Try)[] lessons = hand switch
        {
            "pad" => [
                (Guide.Camera_Xbox, () => play.Sticks(0.4, default, Vector2.UnitX)), (Guide.Zoom_Xbox, goOn), (Guide.Quest, goOn), (Guide.MenuGroup_Xbox, goOn),
            ],
            "touch" => [(Guide.RudizuCamera, () => play.Swipe(s_right, s_right + new Vector2(200, 0))), (Guide.Zoom, goOn), (Guide.Quest, goOn)],
            _ => [(Guide.Camera_Mouse, () => play.Hold(0.4, KeyCode.E)), (Guide.Zoom_Mouse, () => play.Wheel(-2)), (Guide.Quest, goOn)],
        };
        // The first lesson is the mouse one for each hand. The lessons that follow are those of
        // the hand that made the first step.
        play.UntilLesson(Guide.Move_Mouse);
        (hand switch
        {
            "pad" => () => play.Sticks(0.4, Vector2.UnitY),
            "touch" => () => play.Swipe(s_left, s_left + new Vector2(0, 100)),
            _ => (Action)(() => play.Hold(0.4, KeyCode.W)),
        })();
        foreach ((Guide lesson, Action attempt) in lessons)
        {
            // Each lesson has to appear before its attempt is made, so the list also fixes the
            // order in which they come.
            play.UntilLesson(lesson);
            attempt();
        }
        // The server's count of played seconds is set forward, so guidance that depends on it
        // comes without a long wait.
        play.OnServer(static me => me.State<Newcomer>().Seconds = 100);
        play.UntilGuidance(MenuNavi.Mode.MonsterGuide, MenuNavi.Mode.EasyMoveOperation);
        // The number of rounds is limited, so guidance that never ends fails at the assertion
        // below instead of hanging the test.
        for (int presses = 0; presses < 6 && play.Navi().getActionQueueCount() > 0; presses++)
        {
            play.Run(2.1);
            // Guidance in the menu is finished by clicking the entries it points to, not by a
            // plain press.
            if (play.Navi().m_mode == MenuNavi.Mode.MenuTop)
            {
                play.FollowToPoints();
            }
            else
            {
                goOn();
            }
            play.Run(0.3);
        }
        Assert.Equal((0, GameDataSet.CTRLMODE_NORMAL, MenuNavi.Mode.None), (play.Navi().getActionQueueCount(), play.Game.m_controlMode, play.Navi().m_mode));
        // The server has to learn what was seen, since that is what keeps the lessons from coming
        // again.
        play.Until(() => play.OnServer(static me => me.State<Newcomer>().Unseen.Count == 0), seconds: 10);

        // The new login is tried with one hand only, as the record on the server does not depend
        // on the device.
        if (hand == "mouse")
        {
            play.LogOutAndIn();
            play.Run(2);
            Assert.Equal(0, play.Navi().getActionQueueCount());
        }
    }

    [Fact]
    public void EachPressTurnsOnePage()
    {
        using Playthrough play = new() { Draws = false };
        Action[] presses = [() => play.Press(KeyCode.Return), () => play.Press(GamePadButton.South), () => play.Click(s_right)];
        play.Navi().registerMonsterGuideNavi("one@ptwo@pthree");
        play.UntilGuidance(MenuNavi.Mode.MonsterGuide);
        play.Run(2.1);
        foreach (Action press in presses)
        {
            // A press that turned two pages would close the dialog early and fail here on the next
            // round.
            Assert.NotNull(Playthrough.Find<CommonMessageDialog>());
            press();
            play.Run(0.5);
        }
        Assert.Null(Playthrough.Find<CommonMessageDialog>());
    }

    [Fact]
    public void WordsTypedWhileALessonLocksTheChatAreNoKeys()
    {
        using Playthrough play = new() { Draws = false };
        play.Navi().registerMinimapNavi();
        play.UntilGuidance(MenuNavi.Mode.Minimap);
        // Outside the chat, Shift+H and U would hide things on the screen, so the assertion below
        // shows whether one of these letters got through as a key.
        KeyCode[][] typed = [[KeyCode.Space], [KeyCode.LeftShift, KeyCode.H], [KeyCode.U]];
        foreach (KeyCode[] letter in typed)
        {
            play.Press(letter);
            play.Run(1);
        }
        Assert.Equal((false, GameMenu.MainScreenShowMode.Normal), (play.Game.m_myCharaShadowOnly, play.Game.mainScreenShowMode));

        // Once the lesson is over U must work again, otherwise the check above would also pass
        // with dead keys.
        play.Run(2);
        play.Press(KeyCode.U);
        Assert.Equal(GameMenu.MainScreenShowMode.Small, play.Game.mainScreenShowMode);

        // Space turns the keyboard to the chat. Walking or a right click has to turn it back, or
        // the U that follows would be taken as a letter and the mode would not change.
        foreach (Action plays in (Action[])[() => play.Hold(0.7, KeyCode.W), () => play.Press(KeyCode.Mouse1)])
        {
            GameMenu.MainScreenShowMode before = play.Game.mainScreenShowMode;
            play.Press(KeyCode.Space);
            plays();
            play.Press(KeyCode.U);
            Assert.NotEqual(before, play.Game.mainScreenShowMode);
        }
    }

    [Fact]
    public void WithoutTheFieldDisplayTypedWordsAreNoKeysAndLessonsBringOneMenuSign()
    {
        // These are values of one option: 1 leaves only the menu on the field and 2 leaves
        // nothing.
        const int HudType = GameOptionDataSet.SaveData.ID_HUD_TYPE, MenuOnly = 1, None = 2;
        using Playthrough play = new() { Draws = false };
        play.Game.m_OpWindow2.m_isGameMain = true;
        play.Game.m_OpWindow2.updateOptionValue(HudType, None);
        play.Run(0.5);
        // T and Return join the letters here. T must not start the automatic run, and Return ends
        // the typing without opening a window.
        KeyCode[][] typed = [[KeyCode.Space], [KeyCode.LeftShift, KeyCode.H], [KeyCode.T], [KeyCode.Return]];
        foreach (KeyCode[] letter in typed)
        {
            play.Press(letter);
            play.Run(0.5);
        }
        Assert.Equal((false, false, null), (play.Game.m_myCharaShadowOnly, Walker.m_controlData.autoRun, play.Game.m_exclusiveLayer));
        // After the Return the same keys count again, which proves that the typing really ended.
        play.Press(KeyCode.LeftShift, KeyCode.H);
        Assert.True(play.Game.m_myCharaShadowOnly);

        play.Game.m_OpWindow2.updateOptionValue(HudType, MenuOnly);
        play.Run(0.5);
        GameMenu menu = play.Game.m_gameMenu;
        // With this option a small sign stands in for the menu button. Guidance swaps the two, and
        // at no time may both show.
        Assert.Equal((false, true), (menu.mainMenuButton!.Node.ActiveInScene, menu.spriteForUI_HIDE_PORTION!.ActiveInScene));
        play.Navi().registerMonsterGuideNavi("one");
        play.UntilGuidance(MenuNavi.Mode.MonsterGuide);
        Assert.Equal((true, false), (menu.mainMenuButton!.Node.ActiveInScene, menu.spriteForUI_HIDE_PORTION!.ActiveInScene));
    }

    [Fact]
    public void ALevelUnlocksAnEntryAndTheGuideLeadsToIt()
    {
        using Playthrough play = new(prepare: static world => world.GuidesNewcomers = true) { Draws = false };
        // Level 7 is one below the level at which the entry opens, so the guides that are due
        // earlier can be cleared away first.
        play.OnServer(static me => me.SetLevel(7));
        play.UntilGuidance(MenuNavi.Mode.EasyMoveOperation, MenuNavi.Mode.EasyMoveOperationSlide);
        for (int guides = 0; guides < 3 && play.Navi().getActionQueueCount() > 0; guides++)
        {
            if (play.Navi().m_mode == MenuNavi.Mode.MenuTop)
            {
                play.FollowToPoints();
            }
            // ReadOn follows in both cases, as a guide through the menu can still have a dialog to
            // close.
            play.ReadOn();
        }
        play.OpenMenu();
        // The entry is clicked while it is still locked. It must be there already and name level
        // 8.
        play.ClickEntry(MenuIds.Book);
        Assert.Equal(8, play.Menu()!.FindIcon(MenuIds.Book)!.OpensAt);
        play.BackToField();

        play.OnServer(static me => me.SetLevel(8));
        ReadUntil(() => play.Navi().m_mode == MenuNavi.Mode.MenuBook); // other features open with this level too
        play.UntilGuidance(MenuNavi.Mode.MenuBook);
        play.Press(KeyCode.Home);
        play.Run(0.5);
        play.Press(KeyCode.Escape);
        // While the guide points at the book, another entry must not open: the menu stays at its
        // root and the target stays the same.
        play.ClickEntry(MenuIds.Character);
        Assert.True(play.Menu()!.IsOpenedRootMenu() && play.Menu()!.FindIcon(MenuIds.Book)!.IsNaviTarget);
        // Return chooses the entry that the guide points to, which ends this guidance.
        play.Press(KeyCode.Return);
        play.Run(0.5);
        Assert.NotEqual(MenuNavi.Mode.MenuBook, play.Navi().m_mode);
        play.BackToField();
        ReadUntil(() => play.Navi().getActionQueueCount() == 0);
        Assert.Equal(GameDataSet.CTRLMODE_NORMAL, play.Game.m_controlMode);

        // The condition is tested before reading on, so the guidance being waited for is not
        // itself dismissed. Testing again afterwards saves a round.
        void ReadUntil(Func<bool> holds) => play.Until(() =>
        {
            if (!holds() && play.Navi().enable)
            {
                play.ReadOn();
            }
            return holds();
        });
    }

    [Fact]
    public void TheGuidesThroughTheMenuLeadToTheirEntries()
    {
        using Playthrough play = new() { Draws = false };
        MenuNavi navi = play.Navi();
        // Both features have to be enabled before their guides are registered, or the menu would
        // have no open entry to lead to.
        play.Game.setEnableStatAllocation(true);
        play.Game.setEnableSkillTree(true);
        (Action Register, MenuNavi.Mode Mode, int[] Way)[] guides =
        [
            (navi.registerStatAllocationNavi, MenuNavi.Mode.StatAllocation, [MenuIds.Character, MenuIds.StatAllocation]),
            (navi.registerSkillRankNavi, MenuNavi.Mode.SkillRank, [MenuIds.Character, MenuIds.SkillTree]),
            (navi.registerAchievementNavi, MenuNavi.Mode.Achievement, [MenuIds.Achievements]),
            (navi.registerAdvNoteNavi, MenuNavi.Mode.MenuAdvNote, []),
        ];
        // The way lists the entries from the root down. It is empty for the guide that opens the
        // menu by itself.
        foreach ((Action register, MenuNavi.Mode mode, int[] way) in guides)
        {
            register();
            play.UntilGuidance(mode);
            play.Press(KeyCode.Return);
            play.Run(0.5);
            if (way.Length > 0)
            {
                play.OpenMenu();
            }
            foreach (int entry in way)
            {
                // The mark is checked before the click, because the entry would open for a click
                // even without guidance.
                Assert.True(play.Menu()?.FindIcon(entry)?.IsNaviTarget, $"{mode} does not point at {entry:x}");
                play.ClickEntry(entry);
            }
            // Without a way OpenMenu was not called, so the menu has to be open at its root
            // through the guide alone.
            Assert.True(way.Length > 0 || play.Menu()!.IsOpenedRootMenu(), "the key that closed the dialog also chose an entry");
            play.BackToField();
            Assert.Equal((false, GameDataSet.CTRLMODE_NORMAL), (navi.enable, play.Game.m_controlMode));
        }

        navi.registerStatAllocationNavi();
        // The guidance is stepped by hand, so it becomes active without the game running on. This
        // catches the moment at which the menu button may already be locked.
        for (int frames = 0; frames < 100 && !navi.enable; frames++)
        {
            navi.proceed();
        }
        navi.cleanup(); // as a cut-scene does
        // Breaking off must release the button, or the player could no longer open the menu.
        Assert.True(play.Game.m_gameMenu.mainMenuButton!.IsEnabled);

        navi.registerSkillButtonNavi();
        play.UntilGuidance(MenuNavi.Mode.SkillButton);
        // This guidance covers the screen with a mask, which must not outlive the session.
        Assert.NotNull(Playthrough.Find<ScreenMask>());
        play.LogOutAndIn();
        Assert.Null(Playthrough.Find<ScreenMask>());
    }

    [Fact]
    public void EveryKindOfGuidanceEndsAndLeavesThePlayerFree()
    {
        using Playthrough play = new() { Draws = false };
        MenuNavi navi = play.Navi();
        // The addresses lead to the test's own server, so guidance that opens a page stays within
        // the test.
        play.Game.setRecommendAppUrl($"http://{play.World.Address}/apps");
        play.Game.setSaleShopURL($"http://{play.World.Address}/sale?x=1");
        Action[] kinds =
        [
            navi.registerSkillButtonNavi, navi.registerItemButtonNavi, navi.registerAutoRunButtonNavi, navi.registerQuestTrackingNavi,
            navi.registerMinimapNavi, navi.registerCameraOperation, navi.registerPopRaidBoss, navi.registerDefensiveWar, navi.registerResultLose,
            navi.registerNewSkill, navi.registerGachaJewelGet, navi.registerSaleShop, navi.registerStampBookNavi,
            navi.registerBattleStart, navi.registerResultDraw, navi.registerResultWin,
            () => navi.registerBookSeelNavi(""), () => navi.registerBookMysteryNavi(""), () => navi.registerItemGuideNavi(""),
            () => navi.registerViewCollectionItem(1, "Moss", "Found", "1"), () => navi.registerEasyMoveOperation(Guide.Quest, null),
            () => navi.registerPartyRecruitNavi(0, false), () => navi.registerGachaNavi(0, false), () => navi.registerPartyNavi(""),
            () => navi.registerQuestNavi(0, false), () => navi.registerQuestNavi(0, true), () => navi.registerQuestCompleteNavi(0, 1, false),
            () => navi.registerRudIzuOperation(RudIzuNaviControl.DispMode.All, null), () => navi.registerSingleImageNavi([]),
            () => navi.registerSwitchMoveOperation(SwitchMoveNaviControl.Type.Move, null),
            () =>
            {
                play.Game.m_treasureInfo.setStatus(CTreasureInfo.STAT_ERROR);
                navi.registerResultDisciplineStart(1);
            },
        ];
        // The kinds share one session, so something left behind by one would disturb the next. The
        // index goes into the message because the delegates carry no readable name.
        foreach ((int index, Action register) in kinds.Index())
        {
            register();
            // At most six rounds of 1.1 seconds are allowed for each kind, about 6.6 seconds.
            for (int waits = 0; waits < 6 && navi.getActionQueueCount() > 0; waits++)
            {
                play.Run(1.1);
                // QuestComplete gets no press, so it has to end by itself.
                if (navi.enable && navi.m_mode != MenuNavi.Mode.QuestComplete)
                {
                    play.Press(KeyCode.Return);
                }
            }
            // Guidance about a collected item can leave its window open. Escape has to close it,
            // and only then does the way back to the field count as clean.
            if (play.Game.m_collectionWindow.isOpenItemWindow())
            {
                play.Press(KeyCode.Escape);
                play.Run(0.5);
                Assert.False(play.Game.m_collectionWindow.isOpenItemWindow());
            }
            play.BackToField();
            bool isFree = play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL && play.Game.m_gameMenu.mainMenuButton!.IsEnabled;
            Assert.True(navi.getActionQueueCount() == 0 && isFree, $"kind {index} holds the player in {navi.m_mode}");
        }
    }

    [Fact]
    public void TheControlsCanBeShownAgainFromTheSettingsAndTheField()
    {
        using Playthrough play = new() { Draws = false };
        play.OpenMenu();
        play.ClickEntry(MenuPlay.Options);
        // E moves one tab to the right, and the toggle is on the tab reached after three steps.
        for (int tab = 0; tab < 3; tab++)
        {
            play.Press(KeyCode.E);
        }
        Scene.Find("ShowControls")!.Get<Widgets.Toggle>()!.Value = true;
        play.BackToField();
        // The toggle does nothing visible in the menu: the guidance starts once the player is back
        // in the field.
        play.UntilGuidance(MenuNavi.Mode.RudIzuOperation);
        play.Click(s_right);
        play.Run(0.3);
        Assert.False(play.Navi().enable);

        // Each row of the window is paired with what ends its lesson: moving for the first, a
        // plain key for the second.
        foreach ((string row, Action finish) in (ReadOnlySpan<(string, Action)>)[("Move", () => play.Hold(0.4, KeyCode.W)),
            ("Quest", () => play.Press(KeyCode.Return))])
        {
            play.Game.m_gameMenu.OnClickShortcutMenu(GameMenu.SHORTCUT_ID_OPERATION_NAVI);
            play.Run(0.4);
            play.Click(play.Game.m_operationNaviWindow.View!.Window.Body.Node.Child(row)!);
            play.Run(1.2);
            Assert.NotNull(Playthrough.Find<EasyMoveNaviControl>());
            finish();
            // No frames are run after finish, so the lesson must be gone by the time the input
            // itself is over.
            Assert.Null(Playthrough.Find<EasyMoveNaviControl>());
            Assert.Equal(GameDataSet.CTRLMODE_NORMAL, play.Game.m_controlMode);
        }
    }

    [Fact]
    public void ALessonThatATalkInterruptsStartsAnewAfterIt()
    {
        using Playthrough play = new() { Draws = false };
        play.Game.setEnableStatAllocation(true);
        play.Navi().registerStatAllocationNavi();
        // The talk interrupts at two moments, because guidance that is active without its dialog
        // has other things to undo than one whose dialog stands.
        Action[] moments = [() => play.Until(() => play.Navi().enable), () => play.UntilGuidance(MenuNavi.Mode.StatAllocation)]; // before its dialog, and with it
        foreach (Action moment in moments)
        {
            moment();
            // A line of speech arrives as if from the server. It takes the screen, so the lesson's
            // dialog must be gone while it shows.
            play.Receive([new(CNpcManager.EVCMD_SPEAK, 900_001) { Texts = ["Wait."] }]);
            play.Run(0.5);
            Assert.Null(Playthrough.Find<CommonMessageDialog>());
            // This ends the talk, not the lesson, which is still in the queue and starts again
            // from its first step.
            play.Press(KeyCode.Return);
        }

        // After two interruptions the lesson must still run through to its end and leave the queue
        // just once.
        play.UntilGuidance(MenuNavi.Mode.StatAllocation);
        play.Press(KeyCode.Return);
        play.FollowToPoints();
        Assert.Equal((0, GameDataSet.CTRLMODE_NORMAL), (play.Navi().getActionQueueCount(), play.Game.m_controlMode));
    }

    [Fact]
    public void AnOfferThatIsDeclinedOrNeverAnsweredGivesTheFieldBack()
    {
        using Playthrough play = new() { Draws = false };
        UI_AutoEquipDialog dialog = play.Game.m_autoEquipDialog;
        play.OnServer(static me => me.Belongings.Grant(Goods.Of(Catalogue.Find(109))));
        // The granted item is the last in the server's bag, and its id is what ties the offer to
        // the client's item.
        long item = play.OnServer(static me => me.Bag.All[^1].Id);
        play.Until(() => play.Game.findItemDataSet(item) is not null);
        // Registers an offer and tells whether its dialog stands and holds the camera. The keys
        // pressed after 0.2 seconds must neither decline nor accept it.
        bool Opens(int score)
        {
            play.Game.m_autoEquipInfoList.addInfo(new(item, 1, score, 0, 0, 260, 0, "Rapier", 0), reregistTop: false);
            play.Run(0.2);
            play.Press(KeyCode.Escape); // the second press on the key that closed a window
            play.Press(KeyCode.Return);
            play.Run(0.5);
            return dialog.isOpen() && !dialog.isEnableCameraManualControl();
        }

        Assert.False(Opens(score: 1000)); // no better than the sword in hand
        Assert.True(Opens(score: 26000));
        List<Label> texts = [];
        Playthrough.Find<AutoEquipDialog>()!.Node.CollectBelow(texts);
        // Only the labels named "Caption" are compared, as the dialog holds other texts too.
        Assert.Equal(["Attack", "Magic attack"], texts.Where(static text => text.Node.Name == "Caption").Select(static text => text.Text));
        play.Press(KeyCode.Escape);
        play.Run(0.5);
        // A declined offer must also return the camera, so the event camera's id goes back to 0.
        Assert.Equal((false, 0), (dialog.isOpen(), play.Game.m_eventCameraId));

        // The same item may be offered again after it was declined, which gives the second half a
        // fresh dialog.
        Assert.True(Opens(score: 26000));
        play.World.Faults.Silent = true;
        play.Press(KeyCode.Return);
        // The request is on its way and gets no answer, so for now the dialog stays.
        Assert.True(dialog.isOpen());
        // The clock jumps 61 seconds after the request was made, which takes the wait past its
        // limit. One call of proceed must then close the dialog and free the camera.
        JavaSystem.Source = new ClockAt(JavaSystem.Source.GetUtcNow().AddSeconds(61));
        dialog.proceed(0);
        Assert.Equal((false, 0), (dialog.isOpen(), play.Game.m_eventCameraId));
    }

    [Fact]
    public void AnOfferWaitsForTheGuidanceThatBeginsBeforeIt()
    {
        using Playthrough play = new() { Draws = false };
        play.OnServer(static me => me.Belongings.Grant(Goods.Of(Catalogue.Find(109))));
        long item = play.OnServer(static me => me.Bag.All[^1].Id);
        play.Until(() => play.Game.findItemDataSet(item) is not null);
        play.Navi().registerMonsterGuideNavi("one");
        // The offer is added only when the guidance is active, since the test is about which of
        // them gives way.
        play.Until(() => play.Navi().enable);
        play.Game.m_autoEquipInfoList.addInfo(new(item, 1, 26000, 0, 0, 260, 0, "Rapier", 0), reregistTop: false);
        play.Run(2);
        // Two seconds are enough for the offer to open if nothing held it, so here it is really
        // waiting.
        Assert.Equal((true, false), (Playthrough.Find<CommonMessageDialog>() is not null, play.Game.m_autoEquipDialog.isOpen()));
        play.Press(KeyCode.Return);
        play.Run(1);
        // The offer was kept and not dropped: it opens after the guidance is acknowledged, without
        // being added again.
        Assert.True(play.Game.m_autoEquipDialog.isOpen());
    }

    [Fact]
    public void AFallBreaksGuidanceOffUnacknowledgedAndTheNextOneRuns()
    {
        using Playthrough play = new() { Draws = false };
        play.Navi().registerPartyNavi("");
        // The second guidance waits behind the first, to show that the break does not take the
        // rest of the queue with it.
        play.Navi().registerFriendsPowerNavi("");
        play.UntilGuidance(MenuNavi.Mode.Party);
        play.Game.startDeadProc();
        // The guidance must be stepped while the character is down, or it would not notice the
        // fall before it is cleared again.
        play.Navi().proceed();
        play.Game.clearDeadProc();
        play.Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);

        play.UntilGuidance(MenuNavi.Mode.FriendsPower);
        play.ReadOn();
        play.Until(() => play.OnServer(static me => me.State<Newcomer>().Seen.Count > 0), seconds: 10);
        // Only the guidance that was read is reported. The party guidance was broken off, so the
        // server must not count it as seen.
        Assert.Equal([(int)MenuNavi.Seen.FriendsPower], play.OnServer(static me => me.State<Newcomer>().Seen.ToArray()));
    }

    [Fact]
    public void TheQueueKeepsItsOrderAndNothingOvertakesAnActiveHead()
    {
        // The queue is tested alone, without a running game, so nothing becomes active unless the
        // test says so.
        MenuNavi navi = new();
        // Each action reports the mode Party, so the removals below can tell them apart only by
        // tag.
        MenuNavi.MenuNaviAction Add(string tag, int order) => navi.addAction(new(0, static () => MenuNavi.Mode.Party) { tag = tag }, order);

        Add("SaleShop", MenuNavi.RunOrder.Later);
        MenuNavi.MenuNaviAction head = Add("PartyRecruit", MenuNavi.RunOrder.Normal);
        // getRunOrder gives the order of the head, so Normal here means that the second action
        // went in front of the Later one.
        Assert.Equal(MenuNavi.RunOrder.Normal, navi.getRunOrder());
        head.active = true;
        // This would belong in front, but the head is active and must not be replaced while it
        // runs.
        Add("PartyRecruit", MenuNavi.RunOrder.Earlier);
        Assert.Equal(MenuNavi.RunOrder.Normal, navi.getRunOrder());
        // An active action with this tag makes the removal fail, and the waiting one with the same
        // tag stays too.
        Assert.False(navi.delAction(MenuNavi.Mode.PartyRecruit));
        Assert.True(navi.delAction(MenuNavi.Mode.SaleShop));
        // Three were added and one was removed.
        Assert.Equal(2, navi.getActionQueueCount());
    }
}
