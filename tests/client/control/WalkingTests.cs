/*
 * Moves the player's character in the real client by keys, mouse, fingers and sticks, and checks
 * where it and its camera end up, also after a lost connection or a new login. Tests give input
 * through _play, let time run and compare Moved, the way from _start, with numbers worked out from
 * the obstacles that Put has placed. Game positions and engine positions differ in the sign of X,
 * so a value that passes between _play and Scene, Casts or a Node has its X turned round. Tests
 * that leave the world or look at the server wait for ServerAgrees first.
 */
using Engine;
using gameMainParts;
using Scenes.Play;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The own character in the real client, moved as a player would. It begins in the meadow, facing +Z, where +X is to its left.</summary>
public sealed class WalkingTests : IDisposable
{
    private const int PostLayer = 6, SolidLayer = 19;

    // Nobody else is there: a click could meet them instead of the ground.
    private readonly Playthrough _play = new(prepare: static world => Array.ForEach([.. world.Meadow.All], world.Meadow.Remove));
    /// <summary>
    /// Read once, after the field initialiser has built _play. Moved and Put both count from it, so
    /// a test with several passes must jump back here before it measures again.
    /// </summary>
    private readonly Vector3 _start;

    public WalkingTests() => _start = _play.Position;

    private Vector3 Moved => _play.Position - _start;

    private float Speed => _play.Game.getWalkSpeed();

    public void Dispose() => _play.Dispose();

    [Fact]
    public void EveryDeviceWalksWhereItPointsAtTheSameSpeedAndStops()
    {
        (string Name, Action Walk, float Yaw)[] ways =
        [
            ("W", () => _play.Hold(1, KeyCode.W), 0),
            ("A", () => _play.Hold(1, KeyCode.A), 90),
            ("S and D", () => _play.Hold(1, KeyCode.S, KeyCode.D), -135),
            ("stick", () => _play.Sticks(1, new(0, -1)), 180),
            ("finger", () => _play.Swipe(new(300, 300), new(420, 300), seconds: 0.1, rest: 0.9), -90),
        ];
        foreach ((string name, Action walk, float yaw) in ways)
        {
            _play.JumpTo(_start);
            walk();
            Vector3 end = _play.Position, wanted = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new(0, yaw, 0))) * Speed;
            Assert.True(Vector3.Distance(Moved with { Y = 0 }, wanted) < 0.15f * Speed, $"{name}: {Moved} instead of {wanted}");
            // The engine's angle has the opposite sign to the game's yaw, as X is mirrored, so
            // their sum must be a multiple of 360. The remainder brings a sum such as 359 to -1,
            // which the tolerance can judge.
            Assert.Equal(0, MathF.IEEERemainder(yaw + Scene.FindTag("Player")!.Euler.Y, 360), 3f);
            _play.Run(0.5);
            Assert.Equal(0, Vector3.Distance(end, _play.Position), 0.01f);
        }
    }

    [Fact]
    public void AJumpRisesAndLandsAndOnlyOneMoreCanFollowInTheAir()
    {
        // Each entry holds the presses and the range for the highest point. Three presses have the
        // same range as two, which shows that the third adds nothing.
        foreach ((int presses, float least, float most) in ((int, float, float)[])[(1, 40, 52), (2, 65, 85), (3, 65, 85)])
        {
            for (int press = 0; press < presses; press++)
            {
                _play.Press(KeyCode.F);
            }
            float top = 0;
            // The 45 frames must cover the whole jump, because the checks below and the next pass
            // expect the character on the ground.
            for (int frame = 0; frame < 45; frame++)
            {
                top = Math.Max(top, Moved.Y);
                _play.Run();
            }
            Assert.InRange(top, least, most);
            Assert.True(Walker.IsGround);
            Assert.Equal(0, Moved.Y, 0.5f);
        }
    }

    [Fact]
    public void AWallStopsTheCharacterWhichSlidesAlongItUpToACorner()
    {
        // The box is centred at Z 60 and 20 deep, so its face is at 50 and the character stops 5
        // to 12 before it. The second one has its face at X 150 in the same way, which gives the
        // 135 to 145 further down.
        Put(new(0, 0, 60), new(600, 200, 20));
        Put(new(160, 0, 0), new(20, 200, 400));

        _play.Hold(1, KeyCode.W);
        Assert.InRange(Moved.Z, 38, 45);
        Assert.Equal(0, Moved.X, 1f);

        _play.Hold(0.5, KeyCode.W, KeyCode.A);
        Assert.InRange(Moved.Z, 38, 45);
        // W and A together point 45 degrees to the left, and the wall takes away the forward part.
        // Half a second sideways gives about 0.5 x 0.71 = 0.35 of Speed.
        Assert.InRange(Moved.X, 0.25f * Speed, 0.45f * Speed);

        _play.Hold(3, KeyCode.W, KeyCode.A);
        Assert.InRange(Moved.X, 135, 145);
        Assert.InRange(Moved.Z, 35, 45);
    }

    [Fact]
    public void WhoWalksIntoABushPassesAroundIt()
    {
        // The box has no size, so the ball alone is in the way, from Z 40 to 80. It stands 3 to
        // the side, so it is not met exactly in the middle. More than 100 means that the character
        // has got past it.
        Put(new(3, 4, 60), default).Add(new Collider { Kind = ColliderKind.Ball, Radius = 20 });
        _play.Hold(2, KeyCode.W);
        Assert.True(Moved.Z > 100, $"{Moved}");
    }

    /// <summary>The closed cell of the farm ends at x 7000, z 5400.</summary>
    [Theory]
    [InlineData(7001, 5480, 180)]
    [InlineData(7070, 5470, 225)]
    public void WhoRunsStraightAtACornerOfTheWallMapSlipsPastIt(float x, float z, float angle)
    {
        // At 180 the character runs towards -Z, only 1 beside the corner. At 225 it runs
        // diagonally, and 70 less on both axes leads from (7070, 5470) exactly to (7000, 5400).
        _play.JumpTo(new(x, _start.Y, z), angle);
        _play.Hold(2, KeyCode.W);
        // It may slip past on either side, so 20 beyond the corner on one axis is enough.
        Assert.True(_play.Position.X < 6980 || _play.Position.Z < 5380, $"{_play.Position}");
    }

    [Fact]
    public void WhoComesStraightDownOnAPostGlidesOffIt()
    {
        _play.Press(KeyCode.F);
        _play.Run(0.2);
        // The post comes while the character is in the air and reaches 30 above the ground, half
        // of its height. A final height within 2 of the start therefore means that the character
        // did not stay on top. Put sets SolidLayer, so the layer is changed afterwards.
        Put(new(3, 0, 2), new(16, 60, 16)).Layer = PostLayer;
        _play.Run(1.5);
        Assert.True(Walker.IsGround);
        Assert.Equal(0, Moved.Y, 2f);
    }

    [Fact]
    public void TheCharacterClimbsARampAndFallsOffItsEnd()
    {
        // The slab is tilted by 25 degrees about its centre at height 20. Its lower end lies below
        // the ground, so there is no step to climb. At Z 180 the surface is at about 20 + 80 x tan
        // 25 + 2 = 59, within the range checked below.
        Put(new(0, 20, 100), new(100, 4, 200)).Euler = new(-25, 0, 0);
        RawInput.InjectKey(KeyCode.W, true);
        _play.Until(() => Moved.Z > 180);
        Assert.True(Walker.IsGround);
        Assert.InRange(Moved.Y, 55, 70);

        _play.Until(static () => !Walker.IsGround);
        _play.Hold(1, KeyCode.W);
        Assert.True(Walker.IsGround);
        // The mask admits layer 10 alone, so the ray passes the ramp, which Put placed on
        // SolidLayer, and gives the height of the ground beneath.
        Assert.True(Casts.Ray(new(-_play.Position.X, 5000, _play.Position.Z), -Vector3.UnitY, out Hit ground, mask: 1 << 10));
        Assert.Equal(ground.Point.Y, _play.Position.Y, 3f);
    }

    /// <param name="height">Half of it stands above the ground: a house, or an edge that is too high to step over.</param>
    [Theory]
    [InlineData(200)]
    [InlineData(30)]
    public void AClickLeadsAroundWhatIsInTheWayAndAKeyOrAFingerEndsTheWalk(float height)
    {
        Vector3 goal = _start + new Vector3(0, 0, 220);
        Vector2 click = Playthrough.OnScreen(goal);
        // The box fills Z 70 to 150 across the straight way to the goal at 220, and reaches 100 to
        // each side.
        Put(new(0, 0, 110), new(200, height, 80));

        _play.Click(click);
        _play.Until(static () => !Walker.autoRunState());
        Assert.True(Vector3.Distance(_play.Position, goal) < 40, $"{Moved}");

        foreach (Action interrupt in (Action[])[() => _play.Press(KeyCode.S), () => _play.Tap(new(640, 200))])
        {
            // The point is worked out anew in each pass from where the character stands now, since
            // the walks before have moved it.
            _play.Click(Playthrough.OnScreen(_play.Position + new Vector3(-40, 0, 150))); // well clear of the buttons at the edge
            Assert.True(Walker.autoRunState());
            interrupt();
            Assert.False(Walker.autoRunState());
        }
    }

    [Fact]
    public void AClickOnTheArrowOfAnExitLeadsOutAlsoBeforeTheSky()
    {
        Vector3 arrow = Scene.Find("ExitArrow")!.Children[0].Position * new Vector3(-1, 1, 1);
        _play.JumpTo(arrow - new Vector3(0, 0, 400));
        _play.Run(1);
        Vector2 tip = Playthrough.OnScreen(arrow + new Vector3(0, 30, 0));
        // Nothing on layers 10 and 20 lies behind the tip, so the walk that follows must come from
        // the arrow itself and not from something hit further away.
        Assert.False(Casts.Ray(MainCameraUtil.ScreenToPointRayFromMainCamera(tip.X, tip.Y), out _, mask: 1 << 10 | 1 << 20));
        _play.Click(tip);
        Assert.True(Walker.autoRunState());
    }

    [Fact]
    public void AfterTabEscapeOrAClickOnTheGroundGiveTheKeysBack()
    {
        _play.Press(KeyCode.Tab);
        Assert.True(_play.Game.m_gameMenu.isTabFocus);
        _play.Press(KeyCode.Escape);
        Vector3 from = _play.Position;
        _play.Hold(0.5, KeyCode.W);
        Assert.True(_play.Position.Z > from.Z + 40);

        _play.Press(KeyCode.Tab);
        Vector2 ground = Playthrough.OnScreen(_play.Position + new Vector3(-40, 0, 150));
        // While the menu has the focus, the first click on the ground only takes the focus away.
        // The same click again starts the walk.
        _play.Click(ground);
        Assert.Equal((false, false), (_play.Game.m_gameMenu.isTabFocus, Walker.autoRunState()));
        _play.Click(ground);
        Assert.True(Walker.autoRunState());
    }

    [Fact]
    public void AutoRunGoesOnWithoutAKeyUntilThePlayerSteers()
    {
        foreach (Action start in (Action[])[() => _play.Press(KeyCode.T), () => Array.ForEach([KeyCode.W, KeyCode.W], key => _play.Press(key))])
        {
            _play.JumpTo(_start);
            start();
            _play.Run(1);
            // No key is held during this second, so the character covers the distance by auto run.
            Assert.True(Moved.Z > Speed, $"{Moved}");
            _play.Press(KeyCode.S);
            Assert.False(Walker.autoRunState());
        }
    }

    [Fact]
    public void TheCameraTurnsAndZoomsWithinItsLimitsAndStaysAboveTheGround()
    {
        CameraControlData orbit = Walker.controlData.FollowCamera;
        foreach (Action turnRight in (Action[])
        [
            () => _play.Hold(0.5, KeyCode.E),
            () => _play.Drag(new(800, 400), new(1000, 400)),
            () => _play.Drag(new(200, 400), new(400, 400), button: KeyCode.Mouse1),
            () => _play.Swipe(new(800, 400), new(1000, 400)),
            () => _play.Sticks(0.5, default, new(1, 0)),
        ])
        {
            turnRight();
            // Turning right lowers the angle from 0, which is read as 360 and less, so this means
            // 45 to 70 degrees to the right. R must bring it back each time, or the next device
            // would start from a turned camera.
            Assert.InRange(orbit.GetRotateYCamera(), 360 - 70, 360 - 45);
            _play.Press(KeyCode.R);
            Assert.Equal(0, MathF.IEEERemainder(orbit.GetRotateYCamera(), 360), 1f);
        }
        // Both wheel turns are larger than the zoom range, so the distance must come to rest
        // exactly on the limits.
        _play.Wheel(60);
        Assert.Equal(CameraConfig.m_minDistance, orbit.m_distance);
        _play.Wheel(-80);
        Assert.Equal(CameraConfig.m_maxDistance, orbit.m_distance);

        _play.Sticks(1, default, new(0, 1));
        Assert.Equal(-70, orbit.GetRotateXCamera());
        RawInput.InjectKey(KeyCode.W, true);
        RawInput.InjectKey(KeyCode.Q, true);
        for (int frame = 0; frame < 150; frame++)
        {
            _play.Run();
            Vector3 eye = MainCameraUtil.getMainCameraPosition();
            // The camera position is already in engine coordinates, so X is not turned round here.
            // Where the ray finds no ground the frame passes, otherwise the eye must be at least 9
            // above it.
            Assert.False(Casts.Ray(eye with { Y = 5000 }, -Vector3.UnitY, out Hit ground, mask: 1 << 10) && eye.Y < ground.Point.Y + 9, $"frame {frame}");
        }
    }

    [Fact]
    public void WhoWalksByDraggingWalksOnWhileTheWheelZooms()
    {
        // The drag is injected step by step so that the button is still down when the wheel turns.
        // It is let go only after the checks.
        for (int y = 320; y <= 400; y += 10)
        {
            RawInput.InjectMouse(250, y);
            RawInput.InjectKey(KeyCode.Mouse0, true);
            _play.Run();
        }
        float walked = Moved.Z, distance = Walker.controlData.FollowCamera.m_distance;
        _play.Wheel(-5);
        _play.Run(0.5);
        Assert.True(Moved.Z - walked > 50, $"{walked} {Moved}");
        Assert.True(Walker.controlData.FollowCamera.m_distance > distance + 20);
        RawInput.InjectKey(KeyCode.Mouse0, false);
        _play.Run(0.5);
    }

    [Fact]
    public void StepsSoundLikeTheGroundAlsoAfterAPond()
    {
        StompSmoke steps = Scene.FindTag("Player")!.Get<StompSmoke>()!;
        _play.Hold(0.5, KeyCode.W);
        GroundAttribute before = steps.m_currentAttribute;
        Assert.True(before > GroundAttribute.None, $"{before}");

        _play.JumpTo(Scene.Find("volume_footstep_type_2")!.Position * new Vector3(-1, 1, 1));
        _play.Run(0.5);
        Assert.Equal(StompType.SPLASH, steps.m_currentType);

        _play.JumpTo(_start);
        _play.Hold(0.5, KeyCode.W);
        // The attribute must be the one from before the pond, so nothing of the splash may remain
        // once the character walks on the meadow again.
        Assert.Equal(before, steps.m_currentAttribute);
        Assert.NotEqual(StompType.NONE, steps.m_currentType);
    }

    [Fact]
    public void AStepWithATurningCameraAllocatesNothing()
    {
        RawInput.InjectKey(KeyCode.W, true);
        RawInput.InjectKey(KeyCode.Q, true);
        // One second of running lets first-time work allocate before the measurement, and the two
        // objects are fetched beforehand for the same reason. The counter covers the current
        // thread only, so work on other threads does not disturb it.
        _play.Run(1);
        InputController keys = Controls;
        TargetSelect targets = Targets;

        long before = GC.GetAllocatedBytesForCurrentThread();
        keys.onNormalControl();
        targets.autoSelectTarget();
        Walker.proceed(1 / 30f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void KeysHeldWhileTheWindowLosesTheFocusDoNotStick()
    {
        RawInput.InjectKey(KeyCode.W, true);
        _play.Run(0.3);
        RawInput.InjectFocusLoss();
        _play.Run(0.2);
        App.TellFocus(true);
        // No release of W was injected, so if the character now stands still, the loss of focus
        // must have let go of the key. The last check shows that W works again afterwards.
        Vector3 place = _play.Position;
        _play.Run(0.5);
        Assert.Equal(place.Z, _play.Position.Z, 0.01f);
        _play.Hold(0.3, KeyCode.W);
        Assert.True(_play.Position.Z > place.Z + 10);
    }

    [Fact]
    public void TheCharacterComesBackWhereItLeftWithItsCamera()
    {
        _play.Hold(1, KeyCode.A);
        _play.Wheel(-10);
        (Vector3 place, float distance) = (_play.Position, Walker.controlData.FollowCamera.m_distance);
        // The login restores what the server knows, so the server must have caught up with the
        // last steps before the character leaves.
        _play.Until(ServerAgrees);

        _play.LogOutAndIn();

        Assert.True(Vector3.Distance(_play.Position, place) < 2, $"{_play.Position}, not {place}");
        Assert.Equal(90, _play.Game.getRotate(), 2f);
        Assert.Equal(90, Walker.controlData.FollowCamera.GetRotateYCamera(), 2f);
        Assert.Equal(distance, Walker.controlData.FollowCamera.m_distance, 1f);
    }

    [Fact]
    public void ASessionThatWasSilentForThreeMinutesIsResumedInPlace()
    {
        _play.World.Faults.Silent = true;
        _play.Run(175);
        _play.Until(static () => Connection.isInterruptedIO());
        _play.World.Faults.Silent = false;

        // There is no new login here: walking until the server agrees shows that the old session
        // carries on.
        _play.Hold(0.5, KeyCode.W);
        _play.Until(ServerAgrees);
        Assert.True(_play.IsInWorld);
    }

    [Fact]
    public void AfterADroppedConnectionThePlayerIsAskedAndComesBackToTheSamePlace()
    {
        List<string> notes = [];
        _play.World.Noted += notes.Add;
        _play.Hold(0.5, KeyCode.W);
        _play.Until(ServerAgrees);
        Vector3 place = _play.Position;
        _play.OnServer(static me =>
        {
            Assert.True(Server.Party.Join(me, me.Zone.World.Zones.SelectMany(static zone => zone.All).OfType<Server.Traveller>().First()));
            // This mark is set on the server's character. Finding it still set after the
            // connection has dropped shows that the same character remained in the world.
            me.Fights = true;
        });

        _play.World.Faults.DropSockets();
        _play.Until(static () => Playthrough.Find<Dialog_Base>() is not null);
        _play.Run(1);
        Assert.True(_play.OnServer(static me => me.Fights)); // it never left
        _play.Press(KeyCode.Return); // connects again
        _play.EnterAgain();

        Assert.True(Vector3.Distance(_play.Position, place) < 2);
        // The player and the traveller who joined above make two, so the party has outlasted the
        // connection too.
        Assert.Equal(2, _play.Game.partyMemberIdListNum);
        _play.Hold(0.5, KeyCode.A);
        _play.Until(ServerAgrees);
        Assert.Empty(notes);
    }

    [Fact]
    public void TheFirstPersonViewBeginsLevelAndTheViewFromBehindKeepsItsPitchAndLooksTheSameWay()
    {
        CameraControlData camera = Walker.m_controlData.FollowCamera;
        float behind = camera.GetRotateXCamera();

        _play.Press(KeyCode.LeftShift, KeyCode.V);
        _play.Run(1);
        Assert.Equal(GameDataSet.VIEWMODE_FPV, _play.Game.m_viewMode);
        Assert.Equal(0, Camera.Main!.Node.Forward.Y, tolerance: 0.02);
        _play.Drag(new(640, 400), new(840, 400), button: KeyCode.Mouse1);
        Vector3 ahead = Camera.Main.Node.Forward;

        _play.Press(KeyCode.LeftShift, KeyCode.V);
        _play.Run(1);
        Assert.Equal(GameDataSet.VIEWMODE_BEHIND, _play.Game.m_viewMode);
        Assert.Equal(behind, camera.GetRotateXCamera(), tolerance: 0.5);
        // Only the direction over the ground is compared, as the pitch differs between the views.
        // 0.95 allows about 18 degrees, and 1.01 leaves room for rounding.
        Assert.InRange(Vector3.Dot(Vector3.Normalize(ahead with { Y = 0 }), Vector3.Normalize(Camera.Main.Node.Forward with { Y = 0 })), 0.95f, 1.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APulledWindowKeepsTheViewAndATurnedOneTheDirection(bool isFirstPerson)
    {
        if (isFirstPerson)
        {
            _play.Press(KeyCode.LeftShift, KeyCode.V);
        }
        _play.Hold(0.6, KeyCode.E);
        _play.Sticks(0.3, default, new(0, 1));
        _play.Run(1);
        Vector3 ahead = Camera.Main!.Node.Forward;
        (int width, int height) = (Screen.Width, Screen.Height);

        // The third size is the first one again, but it is reached from the upright window, so it
        // counts as a turn. The pitch may change on a turn only in the view from behind.
        foreach ((int w, int h, bool turns) in ((int, int, bool)[])[(width + 200, height, false), (height, width, true), (width, height, true)])
        {
            Screen.SetSize(w, h);
            for (int frame = 0; frame < 5; frame++)
            {
                _play.Run();
                Vector3 now = Camera.Main.Node.Forward;
                Assert.InRange(Vector3.Dot(Vector3.Normalize(ahead with { Y = 0 }), Vector3.Normalize(now with { Y = 0 })), 0.99f, 1.01f);
                Assert.True(Math.Abs(ahead.Y - now.Y) < 0.05f || (turns && !isFirstPerson), $"{w} x {h}: {ahead} {now}");
            }
        }
    }

    [Fact]
    public void AClickBehindAHouseLeadsAroundIt()
    {
        List<Collider> solids = [];
        Scene.FindTag("map")!.CollectBelow(solids);
        Bounds house = solids.First(static solid => solid.Name.StartsWith("house", StringComparison.Ordinal)).Bounds;
        Vector3 front = new(-house.Centre.X, house.Min.Y, house.Min.Z - 50), back = front with { Z = house.Max.Z + 60 };
        _play.JumpTo(front);
        // back was given the height of the foot of the house. The ray replaces it with the
        // ground's own height there, so that the point on the screen and the final distance are
        // right.
        Assert.True(Casts.Ray(new(-back.X, 5000, back.Z), -Vector3.UnitY, out Hit ground, mask: 1 << 10));
        back.Y = ground.Point.Y;

        _play.Click(Playthrough.OnScreen(back));
        _play.Until(static () => !Walker.autoRunState());

        Assert.True(Vector3.Distance(_play.Position, back) < 30, $"From {front} to {_play.Position}, not {back}");
    }

    [Theory]
    [InlineData(CameraConfig.m_minDistance)]
    [InlineData(CameraConfig.m_maxDistance)]
    public void BeforeAWallTheCameraLooksWhereThePlayerTurnedIt(float distance)
    {
        const float Steepest = 0.5f; // 30 degrees
        _play.JumpTo(new(5260, 0, 7650)); // between a house and its eaves
        Walker.m_controlData.FollowCamera.SetDistance(distance, direct: true);
        for (int yaw = 0; yaw < 360; yaw += 45)
        {
            Walker.m_controlData.FollowCamera.SetRotateYCamera(yaw, direct: true);
            _play.Run(1.5);
            Vector3 ahead = Camera.Main!.Node.Forward;
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(yaw));
            // The game's yaw points to (sin, 0, cos), and the engine mirrors X. At a yaw of 90 the
            // camera must look towards (-1, 0, 0).
            Assert.True(Vector3.Dot(Vector3.Normalize(ahead with { Y = 0 }), new(-sin, 0, cos)) > 0.99f, $"{yaw}: {ahead}");
            Assert.InRange(ahead.Y, -Steepest, 0);
        }
    }

    [Fact]
    public void ACrownThatTheCameraStandsInIsSeeThroughUntilItLeaves()
    {
        const int FadingLayer = 21;
        Material leaves = new(Shader.Find("MapAlphaCutout")!);
        var crown = new Node("crown") { Layer = FadingLayer, Position = Camera.Main!.Node.Position };
        crown.Add(new Collider { Kind = ColliderKind.Ball, Radius = 60 });
        MeshRenderer look = crown.Add(new MeshRenderer { Shared = [leaves] });

        _play.Run(0.1);
        Assert.InRange(look.Shared[0]!.Colour.A, 0.1f, 0.9f);

        // 1000 is far more than the radius of 60, so the camera is outside again. The renderer
        // must then hold the very same material object as before, not a faded one.
        crown.Position += 1000 * Vector3.UnitY;
        _play.Run(0.1);
        Assert.Same(leaves, look.Shared[0]);
    }

    /// <summary>
    /// Allows a difference of 2, as the server learns of steps later than the client makes them. It
    /// serves as a condition for Until.
    /// </summary>
    private bool ServerAgrees() => Vector3.Distance(_play.OnServer(static me => me.Position), _play.Position) < 2;

    /// <summary>A solid box, placed from the start in game coordinates.</summary>
    private Node Put(Vector3 offset, Vector3 size)
    {
        // Position is the centre of the box, so with a Y of 0 half of its height is in the ground.
        // The node is returned so that a test can tilt it, change its layer or add a collider.
        var box = new Node("box") { Layer = SolidLayer, Position = (_start + offset) * new Vector3(-1, 1, 1) };
        box.Add(new Collider { Kind = ColliderKind.Box, Size = size });
        return box;
    }
}
