/*
 * Plays whole fights through Playthrough, which joins a server and the real client. Tests act as a
 * player would, by key, click, tap or pad, and use OnServer to arrange or read the server's side.
 * Results take time to travel between the two, so most checks wait in Until, while Run lets a
 * fixed time pass. The server's beings and the client's Game are separate views of one fight, and
 * many tests compare both.
 */
using System.Reflection;
using Engine;
using Scenes.Play;
using Server;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Fights of a new fighter in the real client. Its slots: 0 burst, 1 near, 2 far, 3 heal, 4 buff, 6 and 7 potions.</summary>
public sealed class FightTests : IDisposable
{
    /// <summary>
    /// These are skill ids, not slots: Digit1 uses slot 1 and so casts Slash, 101.
    /// </summary>
    private const int Slash = 101, WindBlade = 102, Whirl = 103, FirstAid = 104, WarCry = 105;

    private readonly Playthrough _play = new() { Draws = false };

    private GameDataSet Game => _play.Game;

    private ShortcutManager2 Palettes => Game.m_MainUI.m_shortcutManager2;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void TheActionButtonAndShortcutsBeatABoarAndALevelBringsASkill()
    {
        // Leaves the fighter one point short of the next level, so that a single boar is enough to
        // reach it.
        _play.OnServer(static me => me.Learn(me.ExpLeft - 1));
        Monster boar = _play.Face("boar");
        long money = Game.m_myStatus.GetMoney();
        _play.Click(Scene.Find("MainButton")!);
        Until(() => boar.Hp < boar.MostHp && Game.m_myHateList.Count == 1);

        _play.Press(KeyCode.Digit1);
        // Three signs of one use are awaited together: the skill cools down, its slot shows that,
        // and the mana has dropped to 49.
        Until(() => !Game.checkSkillDowntime(Slash) && Palettes.getShortcutData(1)!.m_recastBar > 0 && Game.getMyMana() == 49);
        _play.TapOn(Playthrough.Shortcut(4));
        Until(() => Game.m_myStatus.m_buff_detail is [{ m_skillId: WarCry }]);

        Until(() => Game.m_myStatus.GetLevel() == 2 && !Game.isBattleMode() && Game.m_myHateList.Count == 0);
        Assert.True(Game.m_myStatus.GetMoney() > money);
        // The new skill must land in slot 5 of palette 0, the one that the starting layout leaves
        // free.
        Assert.Equal([0, 5], Palettes.getShortcutSkill(Whirl)!);
    }

    /// <summary>The target is the one that the game has marked, not one that the player has chosen.</summary>
    [Theory]
    [InlineData("key", 100)]
    [InlineData("button", 220)]
    [InlineData("pad", 100)]
    [InlineData("blow", 100)]
    [InlineData("next", 100)]
    public void HoweverAFightBeginsOneFightsAndSeesTheOpponentAndCanEndIt(string start, float distance)
    {
        Monster beast = _play.Face("puff", distance);
        // With this much health on both sides neither can fall before the checks on movement and
        // on the end of the fight are through.
        _play.OnServer(me =>
        {
            (beast.Hp, beast.MostHp, me.Hp, me.MostHp) = (50000, 50000, 50000, 50000);
            Array.ForEach([.. me.Zone.All.OfType<Traveller>()], me.Zone.Remove); // the nearest is marked
        });
        // Clears the selection and gives the game a moment to mark the nearest opponent by itself,
        // which is the situation under test.
        _play.Objects.setSelect(0, 0, userSelect: true);
        _play.Run(0.3);
        switch (start)
        {
            case "key":
                _play.Press(KeyCode.Digit1);
                break;
            case "button":
                _play.OnServer(_ => beast.Rest = 600); // the skill begins the fight, not a blow of the beast
                _play.Click(Playthrough.Shortcut(2));
                break;
            case "pad":
                // The pad reaches its shortcuts while the trigger is held, so the press has to
                // happen inside the callback.
                _play.WithShortcutTrigger(() => _play.Press(GamePadButton.Up));
                break;
            case "blow":
                // Hate alone makes the beast attack; the player does nothing and must still end up
                // in the fight.
                _play.OnServer(me => beast.Hate.Add(me, 1));
                break;
            case "next":
                // A second monster stands 40 units from the beast along x. It is fought first, so
                // that its fall shows whether the fight passes on to the beast.
                var first = new Monster(9000, beast.Kind, new(beast.Position - new Vector3(40, 0, 0), 0));
                _play.OnServer(me => me.Zone.Add(first));
                first.Stay(seconds: 600);
                // The client must know the monster and have built its model before it can be
                // chosen like one on the screen.
                Until(() => _play.Objects.getObject(first.Group, first.Id)?.m_sprite?.isModelCreatedAll() == true);
                _play.Objects.setSelect(first.Group, first.Id, userSelect: true);
                _play.Run(0.1);
                _play.Press(KeyCode.Return);
                Until(() => first.Hp < first.MostHp);
                _play.OnServer(me =>
                {
                    // The beast joins in before the first monster falls, so there is an opponent
                    // left to turn to.
                    beast.Hate.Add(me, 1);
                    first.Hp = 1;
                });
                break;
        }
        // However the fight began, the marked beast must by now count as chosen by the player.
        Until(() => Game.isBattleMode() && _play.Objects.isUserSelect() && Game.m_nowTargetId == beast.Id);
        int hp = beast.Hp;
        Until(() => beast.Hp < hp - 200); // more than the one skill
        Assert.True(Scene.Find("TargetInfo")!.ActiveInScene);

        _play.Run(1); // what the fighter does now may hold it
        foreach ((KeyCode key, bool goesAway) in new[] { (KeyCode.S, true), (KeyCode.A, false), (KeyCode.D, false) })
        {
            // The direction is taken before the step, so that the movement can be measured against
            // where the beast was at its start.
            Vector3 from = _play.Position, toBeast = Seen(beast) - from;
            _play.Hold(0.5, key);
            Assert.True((_play.Position - from).Length() > 20, $"{key} does not move the fighter");
            // The dot product gives the way gone towards the beast. Stepping back with S must make
            // it less than -20, while the sideways steps may not retreat that far.
            Assert.Equal(goesAway, Vector3.Dot(_play.Position - from, toBeast) / toBeast.Length() < -20);
            // A cosine of 0.95 allows about 18 degrees between the fighter's look and the beast;
            // the top lies a little above 1 for rounding.
            Assert.InRange(Vector3.Dot(Vector3.Normalize(Seen(beast) - _play.Position), Game.m_myWorld.m_matrix.m_at.m_value), 0.95f, 1.01f);
        }

        _play.Press(KeyCode.Escape);
        Until(() => !_play.OnServer(static me => me.Fights));
        // The server has already ended the fight; the extra seconds make sure that the client
        // follows and does not begin it again.
        _play.Run(4);
        Assert.False(Game.isBattleMode());
    }

    [Fact]
    public void ABeatenTargetIsLetGoWhenItFallsAlsoWhenAnImageToldOfItsDeathBefore()
    {
        Monster beast = _play.Face("puff");
        // The death and its announcement happen in one server step, before the client asks for a
        // new image of the objects below.
        _play.OnServer(me =>
        {
            beast.Hurt(me, beast.Hp);
            me.Zone.World.Raise(feature => feature.Killed(me, beast));
        });
        Requests.forceRenewObjectRequest();
        _play.Run(1);
        Assert.NotEqual(beast.Id, _play.Objects.getSelectCharacterId());
    }

    [Fact]
    public void ACastIsCancelledOrInterruptedAtNoCostAndAStackedSkillFollowsIt()
    {
        Monster boar = _play.Face("boar");
        // Two ways in which the player gives up the cast, by key and by button, and one in which a
        // blow of the boar breaks it.
        Action[] breaks =
        [
            () => _play.Press(KeyCode.G),
            () => _play.Click(Scene.Find("CancelCast")!),
            () => _play.OnServer(me => boar.Strike(me, 1, Skill.KnownTo(boar).First())),
        ];
        foreach (Action stop in breaks)
        {
            _play.Press(KeyCode.Digit3);
            // A heal first asks for its target; Return accepts the one proposed and starts the
            // cast.
            _play.Press(KeyCode.Return);
            Until(() => Game.m_skillCastingInstanceId != 0);
            stop();
            Until(() => !Game.isCastingAnimMeter() && !Game.m_nowCasting);
            // Read on the server: mana is still 53 and no cooldown runs, which is also what lets
            // the next round cast again at once.
            Assert.Equal((53, false), _play.OnServer(static me => (me.Mp, me.State<CoolDowns>().Has(FirstAid))));
        }

        _play.Press(KeyCode.Digit2);
        _play.Press(KeyCode.Digit4);
        // The second skill is only stacked, so the running cast must still be WindBlade. Damage
        // and buff together show later that both took place.
        Assert.Equal(WindBlade, Game.m_skillCastId);
        Until(() => boar.Hp < boar.MostHp && Game.m_myStatus.m_buff_detail is not null && Game.isBattleMode());
    }

    [Fact]
    public void SomebodyElseIsHealedByTwoTapsAndAPotionIsDrunkByPad()
    {
        Traveller anna = _play.OnServer(static me => me.Zone.All.OfType<Traveller>().First());
        _play.Press(KeyCode.Digit6);
        Assert.Equal(5, Game.findItemDataSet(401)!.nStackCnt); // nothing is wasted at full health

        _play.OnServer(static me => new HurtCommand().Run(me, ""));
        Until(() => Game.getMyHp() < 500);
        int hurt = anna.Hp;
        _play.Click(Playthrough.Shortcut(3));
        Assert.True(Game.isOpenSubTargetWindow());
        _play.Press(KeyCode.Backspace);
        // Stepping back from the choice of a target must also forget the skill, or a later tap
        // could still cast it.
        Assert.Equal((GameDataSet.CTRLMODE_NORMAL, 0), (Game.m_controlMode, Game.m_skillCastId));

        // She must stand still, or the place computed from her position would be out of date on
        // arrival.
        Until(() => anna.Goal == anna.Position);
        _play.JumpTo(anna.Position - new Vector3(60, 0, 80));
        _play.Click(Playthrough.Shortcut(3));
        _play.Run(1);
        _play.Wheel(1);
        _play.Drag(Playthrough.At(640, 300), Playthrough.At(660, 300), button: KeyCode.Mouse1);
        Assert.True(Game.isOpenSubTargetWindow()); // the camera may look for somebody
        _play.Press(KeyCode.Up); // to the party, away from the one who stands in front
        Assert.Equal(Game.m_myCharacterId, Game.m_subTargetId);
        // Worked out anew on each call, since the camera or she may have moved between the taps;
        // the 25 units lift the point from her feet to her body.
        Vector2 OnAnna() => Playthrough.OnScreen(_play.Objects.getObject(anna.Group, anna.Id)!.m_nowPos.m_value + new Vector3(0, 25, 0));
        _play.Tap(OnAnna());
        // The first tap merely chooses her: the skill id stays 0 until the second tap on the same
        // person confirms.
        Assert.Equal((anna.Id, 0), (Game.m_subTargetId, Game.m_skillCastId));
        _play.Tap(OnAnna());
        Until(() => anna.Hp > hurt);

        _play.OnServer(static me => new HurtCommand().Run(me, ""));
        _play.WithShortcutTrigger(() => _play.Press(GamePadButton.East));
        // One potion of the five is gone, health has risen and slot 6 cools down, so the drink
        // counted on both sides.
        Until(() => Game.getMyHp() >= 730 && Game.findItemDataSet(401)!.nStackCnt == 4 && Palettes.getShortcutData(6)!.m_recastBar > 0);
    }

    [Fact]
    public void TheFocusFollowsWhomTheKeysChooseForAHeal()
    {
        _play.OnServer(static me => Array.ForEach([.. me.Zone.All.OfType<Traveller>()], one => Party.Join(me, one)));
        // The client has to know the full party before the keys can walk through it.
        Until(() => Game.partyMemberIdListNum == Party.Most);
        _play.Run(3); // they come near
        EventCamera.Scheme = Scheme.Controller;
        _play.Press(KeyCode.Digit3);
        HashSet<int> chosen = [];
        for (int i = 0; i < Party.Most; i++)
        {
            _play.Press(KeyCode.Right);
            _play.Run(0.1);
            MainScreenPartyStatus? gauge = MainScreen.Instance!.partyStatus.FirstOrDefault(one => one.CharacterID == Game.m_subTargetId);
            // The player has no party gauge, so when none matches the chosen id the focus is
            // expected on the own status bar.
            Assert.True(EventCamera.Hovered?.IsBelow((gauge as Behaviour ?? MainScreen.Instance.statusBar).Node));
            chosen.Add(Game.m_subTargetId);
        }
        // As many different targets as presses proves that Right leaves nobody out and repeats
        // nobody.
        Assert.Equal(Party.Most, chosen.Count);
    }

    [Fact]
    public void AChangedPaletteIsThereAfterTheNextLogin()
    {
        _play.Press(KeyCode.V);
        Assert.Equal(1, Palettes.m_palletNo);
        Palettes.setShortcutSkill(1, 2, Game.getSkillDataSetFromAll(WarCry));
        Palettes.setShortcutItem(0, 4, 401);
        // Saved to the server before logging out, because the check is about what the next login
        // brings back.
        Palettes.save(saveServerMode: true);
        _play.LogOutAndIn();

        Assert.Equal([1, 2], Palettes.getShortcutSkill(WarCry)!);
        Assert.False(Palettes.getShortcutData(4)!.m_reserved);
        // The switch brings up palette 1, where WarCry now lies in slot 2; without it Digit2 would
        // reach palette 0.
        _play.Click(Playthrough.Shortcut(0).Parent!.Child("Switch")!);
        _play.Press(KeyCode.Digit2);
        Until(() => Game.m_myStatus.m_buff_detail is [{ m_skillId: WarCry }]);
    }

    [Fact]
    public void AnEmoteOnASlotPlaysByItsKeyAfterTheNextLogin()
    {
        const int Clap = 4;
        Palettes.setShortcutEmote(0, 5, Clap);
        Palettes.save(saveServerMode: true);
        _play.LogOutAndIn();

        _play.Press(KeyCode.Digit5);
        Assert.True(Playthrough.Shortcut(5).GetBelow<DownloadEmoteIcon>()?.IsOn);
        Assert.Equal(Game.GetEmoteData(Clap)!.Param, Game.m_myMotionNum);
    }

    [Fact]
    public void TheActionButtonOffersAHealWhenHealthIsLowAndWaitsForItsResult()
    {
        Monster puff = _play.Face("puff");
        _play.OnServer(me => (puff.Hp, puff.MostHp, puff.Rest) = (50000, 50000, 600)); // it must not interrupt the heal
        _play.Press(KeyCode.Return);
        Until(() => Game.isBattleMode() && puff.Hp < puff.MostHp);
        // At full health the action button must not offer a skill, which makes the offer below a
        // result of the wound.
        Assert.False(Game.m_autoSkill.isActionSkill());

        // Takes away everything above 600, so the remaining health does not depend on the
        // fighter's maximum.
        _play.OnServer(static me => me.Hurt(me, me.Hp - 600));
        Until(() => Game.m_autoSkill.getActionSkill_SkillId() == FirstAid);
        _play.Press(KeyCode.Return);
        Assert.True(Game.m_autoSkill.isWaitingUseSkill());
        // The heal starts from one press, with no target group set and so without a choice in
        // between.
        Assert.Equal((FirstAid, 0), (Game.m_skillCastId, Game.m_subTargetGroup));
        Until(() => !Game.m_autoSkill.isWaitingUseSkill());
    }

    [Fact]
    public void SlotsAndButtonsAllocateNothingWhileASkillCoolsDown()
    {
        _play.Face("boar");
        _play.Press(KeyCode.Digit4);
        // A running cooldown keeps the slots changing, which is the state where allocations in
        // every frame would hurt.
        Until(() => Palettes.getShortcutData(4)!.m_recastBar > 0);
        // Frame is not public, so it is fetched by reflection and bound to delegates beforehand;
        // calling it through Invoke would itself allocate.
        MethodInfo step = typeof(Behaviour).GetMethod("Frame", BindingFlags.NonPublic | BindingFlags.Instance)!;
        List<Behaviour> views = [];
        MainScreen.Instance!.Node.CollectBelow(views, inactiveToo: false);
        Action[] frames =
        [
            .. views.Where(static view => view is ShortcutControl or ShortcutItem or ShortcutMessage or ShortcutMenuControl or ShortcutMenuIcon
                or ActionButtonControl or ActionButtonType or ActionButtonInfo or ActionButtonEffect or ActionButtonSub).Select(step.CreateDelegate<Action>),
            () => Palettes.update(0), () => Game.m_autoSkill.proceed(0), () => Game.setHealItem(false, true), () => Palettes.enable(true),
        ];
        foreach (Action frame in frames)
        {
            // The first call is not measured, since it may still fill caches or build things that
            // are needed once.
            frame();
            long before = GC.GetAllocatedBytesForCurrentThread();
            frame();
            // Arguments are evaluated from left to right, so the counter is read before the
            // message string is built.
            Assert.True(GC.GetAllocatedBytesForCurrentThread() == before, $"{frame.Target} {frame.Method}");
        }
    }

    /// <summary>
    /// Limits every wait to 30 seconds, so a condition that is never met cannot hang the run.
    /// </summary>
    private void Until(Func<bool> holds) => _play.Until(holds, seconds: 30);

    /// <summary>
    /// Takes the place that the client shows, at the player's own height, so that directions and
    /// distances stay level.
    /// </summary>
    private Vector3 Seen(Being being) => _play.Objects.getObject(being.Group, being.Id)!.m_nowPos.m_value with { Y = _play.Position.Y };
}
