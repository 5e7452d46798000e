/*
 * Plays the real client against a server whose meadow has been emptied, and checks whom the game
 * selects and how the character then walks up to them. A test places figures with Add, which
 * returns once the client shows them, then gives input through _play and reads Selected or the
 * game state. The order of adding, input and running matters, since the automatic choice changes
 * with whoever is there. Offsets count from the player, who faces +Z at the start.
 */
using Engine;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Choosing a target in the real client and walking up to it. The meadow holds only those whom a test puts there.</summary>
public sealed class TargetTests : IDisposable
{
    /// <summary>
    /// The spread copies the meadow's figures into an array first, because Remove changes the
    /// collection that the loop would otherwise be walking through.
    /// </summary>
    private readonly Playthrough _play = new(prepare: static world => Array.ForEach([.. world.Meadow.All], world.Meadow.Remove));
    private int _lastId = 9000;

    private DrawObjectManagerObject? Selected => _play.Objects.getSelect();

    public void Dispose() => _play.Dispose();

    [Fact]
    public void TheAutomaticTargetIsTheNearestThatFitsAndNeverReplacesThePlayersChoice()
    {
        // The person is nearer (about 323) than this monster (420), and the next monster stands 40
        // away but behind the player. The monster ahead is still expected, so nearness alone does
        // not decide.
        DrawObjectManagerObject monster = Add(Being.Monsters, x: 0, z: 420), farNpc = Add(Being.People, x: 120, z: 300);
        Add(Being.Monsters, x: 0, z: -40);
        Assert.Equal(monster, Selected);

        _play.Click(farNpc);
        Add(Being.Monsters, x: -60, z: 100);
        Assert.Equal(farNpc, Selected);

        _play.Press(KeyCode.Escape);
        Assert.False(_play.Objects.isUserSelect());
        // _lastId is the number that Add gave out last, here that of the monster at (-60, 100),
        // about 117 away.
        Assert.Equal(_lastId, Selected?.m_characterId);
    }

    [Theory]
    [InlineData(Being.Monsters, true)]
    [InlineData(Being.People, true)]
    [InlineData(Being.Monsters, false)]
    public void OtherPlayersDoNotStandInTheWayOfAFightOrATalk(int group, bool inParty)
    {
        DrawObjectManagerObject companion = Add(Being.Players, x: -20, z: 70);
        if (inParty)
        {
            _play.OnServer(me => Assert.True(Party.Join(me, me.Zone.Find(Being.Players, companion.m_characterId)!)));
            _play.Until(() => _play.Game.isPartyMember(companion.m_characterId));
        }
        else
        {
            Add(Being.Monsters, x: 0, z: 600); // out of reach
        }
        Assert.Equal(companion, Selected);

        // The companion is about 73 away and the newcomer about 204, yet the automatic choice
        // moves on to the newcomer. The click below brings the companion back as the player's own
        // choice.
        DrawObjectManagerObject other = Add(group, x: 40, z: 200);
        Assert.Equal(other, Selected);
        _play.Click(companion);
        Assert.Equal((companion, true), (Selected, _play.Objects.isUserSelect()));
    }

    [Fact]
    public void TheActionKeyLetsGoOfAChosenOneThatIsOutOfReach()
    {
        DrawObjectManagerObject far = Add(Being.Monsters, x: 0, z: 700), near = Add(Being.Monsters, x: 60, z: 200);
        _play.Objects.setSelect(far.m_characterGroupId, far.m_characterId, userSelect: true);
        _play.Run(0.5);
        Assert.Equal(far, Selected);
        _play.Press(KeyCode.Return);
        _play.Run(0.1);
        Assert.Equal((near, false), (Selected, _play.Objects.isUserSelect()));
    }

    [Fact]
    public void SteppingGoesRoundByDistanceOrFromTheMiddleOfTheScreenToTheRight()
    {
        DrawObjectManagerObject left = Add(Being.Monsters, 80, 150), farRight = Add(Being.Monsters, -200, 250), right = Add(Being.Monsters, -50, 400);

        // The distances are about 170, 320 and 403, so +1 goes left, farRight, right and round to
        // left again. From there -1 goes the other way.
        Assert.Equal([left, farRight, right, left], Steps(4, () => Targets.selectMonster(1)));
        Assert.Equal([right, farRight], Steps(2, () => Targets.selectMonster(-1)));
        Targets.selectTarget();
        // Seen from the middle, right stands about 7 degrees to the right, farRight about 39, and
        // left about 28 to the left. The round by view therefore begins with right, although it is
        // the farthest away.
        Assert.Equal([right, farRight, left, right], Steps(4, () => Targets.selectMonsterByView(1)));
        Assert.Equal(farRight, Targets.touchCharacter(Playthrough.OnScreen(farRight.m_nowPos.m_value + new Vector3(0, 20, 0)), out _, Being.Monsters, 1));
        Assert.False(Targets.selectNpcCheck());
        Assert.Equal([null], Steps(1, () => Targets.selectNpc(1)));
    }

    [Fact]
    public void AStepInAFightDoesNotEndIt()
    {
        DrawObjectManagerObject near = Add(Being.Monsters, 40, 150), far = Add(Being.Monsters, -100, 750);
        // far is about 8 degrees off the middle and near about 15, so far comes first in spite of
        // its distance of 757 against 155. In battle mode the same steps stay with near.
        Assert.Equal([far, near], Steps(2, () => Targets.selectMonsterByView(1)));
        _play.Game.setBattleMode(true);
        Assert.Equal([near, near], Steps(2, () => Targets.selectMonsterByView(1)));
    }

    [Fact]
    public void ASecondClickWalksUpToAPersonAndBeginsTheTalk()
    {
        DrawObjectManagerObject npc = Add(Being.People, x: 60, z: 420);
        Vector3 start = _play.Position;

        _play.Click(npc);
        _play.Run(0.5);
        Assert.Equal((npc, start.Z), (Selected, _play.Position.Z));

        _play.Click(npc);
        _play.Until(() => _play.Game.m_lastTalkNpcId == npc.m_characterId);
        Assert.InRange(npc.calcAttackDist(_play.Game.m_myPos, _play.Game.m_myModelAddBattleRadiusXZ), 240, 250);
    }

    [Fact]
    public void TheWayToAPersonLeadsAroundAHouse()
    {
        List<Collider> solids = [];
        Scene.FindTag("map")!.CollectBelow(solids);
        Bounds house = solids.First(static solid => solid.Name.StartsWith("house", StringComparison.Ordinal)).Bounds;
        _play.JumpTo(new(-house.Centre.X, house.Min.Y, house.Min.Z - 50));
        // Add counts from the player, so the player's Z is taken off to put the person 260 behind
        // the back wall. The jump has to come first.
        DrawObjectManagerObject npc = Add(Being.People, x: 0, z: house.Max.Z + 260 - _play.Position.Z);
        _play.Objects.setSelect(npc.m_characterGroupId, npc.m_characterId, userSelect: true);
        Walker.m_controlData.onTouchCharacter(npc.getTransform()!, moveflag: true);
        _play.Until(() => _play.Game.m_lastTalkNpcId == npc.m_characterId, seconds: 20);
    }

    [Fact]
    public void TheActionKeyRunsUpToAMonsterAndTheNextPressStrikes()
    {
        DrawObjectManagerObject monster = Add(Being.Monsters, x: -80, z: 330);
        GameDataSet game = _play.Game;
        Vector3 place = monster.m_nowPos.m_value; // it may step up once it is struck

        _play.Press(KeyCode.Return);
        Assert.NotEqual(GameDataSet.MOVEMODE_NORMAL, game.getMoveMode());
        _play.Run(5);

        float reach = monster.m_modelRadiusXZ + monster.m_modelAddBattleRadiusXZ + game.m_myModelBattleHitRadiusXZ;
        // The run ends 70 before the point where the three radii would add up to contact. Height
        // is left out, as the ground may differ.
        Assert.Equal(reach + 70, ((place - _play.Position) with { Y = 0 }).Length(), 1f);
        Assert.False(game.isBattleMode());
        _play.Press(KeyCode.Return);
        Assert.True(game.isBattleMode());
    }

    [Fact]
    public void BackwardStopsTheRunThenBacksAwayAndWhoDropsOrChangesTheTargetWalksFreely()
    {
        DrawObjectManagerObject monster = Add(Being.Monsters, x: -80, z: 330), other = Add(Being.People, x: 80, z: 330);
        foreach (Action leave in (Action[])[() => _play.Press(KeyCode.Escape), () => _play.Click(other)])
        {
            // Each pass needs a new run, because leave has dropped or changed the target.
            // Distances are compared within a pass, so it does not matter where the last one
            // ended.
            StopTheRun();
            float distance = Distance();
            _play.Hold(0.5, KeyCode.S);
            Assert.InRange(Distance(), distance + 20, distance + 200);
            leave();
            _play.Run(0.3);
            Assert.Equal(GameDataSet.MOVEMODE_NORMAL, _play.Game.getMoveMode());
        }

        StopTheRun();
        float stopped = Distance();
        _play.Click(monster);
        _play.Run(1);
        Assert.True(Distance() < stopped - 20); // it runs up again

        void StopTheRun()
        {
            _play.Objects.setSelect(monster.m_characterGroupId, monster.m_characterId, userSelect: true);
            _play.Run(0.1);
            _play.Press(KeyCode.Return);
            _play.Run(0.3);
            _play.Press(KeyCode.S);
        }

        float Distance() => _play.Game.m_myPos.getDistanceXZ(monster.m_nowPos);
    }

    private List<DrawObjectManagerObject?> Steps(int count, Action step) => [.. Enumerable.Range(0, count).Select(_ =>
    {
        step();
        return Selected;
    })];

    /// <summary>Somebody who stands still, placed from the own character: +X is to its left.</summary>
    private DrawObjectManagerObject Add(int group, float x, float z)
    {
        int id = ++_lastId;
        _play.OnServer(me => me.Zone.Add(new Statue(group, id).At(new(me.Position + new Vector3(x, 0, z), 0))));
        // A missing character or transform yields null, and null > 0 is false, so the wait covers
        // both. It works only for places whose Z is above 0.
        _play.Until(() => _play.Objects.getChara(group, id)?.getTransform()?.Position.Z > 0); // a model takes its place when it is dressed
        // Tests read Selected straight after Add, so this second also gives the automatic choice
        // time to react.
        _play.Run(1);
        return _play.Objects.getChara(group, id)!;
    }

    private sealed class Statue(int group, int id) : Being(group, id, "Statue");
}
