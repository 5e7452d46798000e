/*
 * Turns the event camera type into settings on a CameraConfig. eventCameraAnime runs each frame,
 * and while m_needInit is set it calls SetUp, which fills in what the shots share and then
 * branches to the values of one shot. Afterwards only the distance moves, from the start that
 * Frame stored toward its aim. Several steps measure from where the camera stands in
 * game.m_myCamera, so they depend on its position at the moment of setup.
 */
namespace gameMainParts;

/// <summary>Sets the event camera up for the shot that a script or a talk has asked for. Game coordinates.</summary>
internal static class EventShots
{
    private const int Talk = GameDataSet.EVENTCAMERA_TYPE_APPROACH1, TalkToPlayer = GameDataSet.EVENTCAMERA_TYPE_APPROACH2;
    private const int Circle = GameDataSet.EVENTCAMERA_TYPE_AROUND_ME, TowardTarget = GameDataSet.EVENTCAMERA_TYPE_APPROACH3;
    private const int OwnFace = GameDataSet.EVENTCAMERA_TYPE_EQUIP, TargetAlone = GameDataSet.EVENTCAMERA_TYPE_TUTORIAL_MONSTER;

    /// <summary>A camera that has farther to go than this hurries.</summary>
    private const float FarWay = 200;

    private const float SlowEasing = 0.25f, SlowerEasing = 0.125f;

    /// <summary>Every frame of the event view.</summary>
    public static void eventCameraAnime(GameDataSet game, CameraConfig cfg, DrawObjectManagerObject? target)
    {
        int type = game.getEventCameraType();
        // These three shots read the target's position, so without a target m_needInit stays set
        // and the next frame tries again. The other types are set up even with a null target,
        // which SetUp then must not touch.
        if (cfg.m_needInit && (target is not null || type is not (Talk or TalkToPlayer or TowardTarget)))
        {
            cfg.m_needInit = false;
            SetUp(game, cfg, type, target!);
        }
        cfg.m_defaultDistanceCfg = cfg.m_defaultDistance = Utilzq3d.calcAimByRate(cfg.m_defaultDistance, cfg.m_defaultDistanceAim, 0.0625f, 0.0625f);
    }

    private static void SetUp(GameDataSet game, CameraConfig cfg, int type, DrawObjectManagerObject target)
    {
        cfg.m_complement = type is not (OwnFace or TargetAlone);
        cfg.m_baseOfsY_affectedByDefaultDistance = type is OwnFace or TargetAlone;
        cfg.m_syncCharaRotate = type != TowardTarget;
        // Only ever clears the flag: a circle keeps what was set before, and other types lose it.
        cfg.m_fastComplement &= type == Circle;
        // For the talk shots this is provisional, as SetUpTalk decides again by distance.
        cfg.m_isDrawMe = type is Talk or TalkToPlayer or Circle or TowardTarget or OwnFace;
        cfg.m_isDrawOtherPc = type is Circle or TowardTarget;
        cfg.m_isDrawNpc = type != OwnFace;
        cfg.m_lookType = type is Talk or TalkToPlayer or Circle ? CameraConfig.LookFromPoint : CameraConfig.LookFromOrbit;
        cfg.m_complementSpeed = SlowEasing;
        cfg.m_firstComplementSpeed = type is Talk or TalkToPlayer or Circle ? SlowEasing : SlowerEasing;
        cfg.m_ang[0] = 0;
        switch (type)
        {
            case Talk or TalkToPlayer:
                SetUpTalk(game, cfg, target, withPlayer: type == TalkToPlayer);
                break;
            case Circle:
                SetUpCircle(game, cfg);
                break;
            case TowardTarget:
                // Starts at 100 and closes in to 70 through the easing in eventCameraAnime.
                Frame(cfg, CameraConfig.AtTarget, distance: 100, aim: 70);
                cfg.m_isTargetNameOnly = true;
                cfg.m_ang[1] = (int)(target.m_nowPos.m_value - game.m_myCamera.m_cameraPos.m_value).Yaw();
                game.m_myCamera.startAutoHideMe(CameraParam.AUTOHIDEME_MODE_COLLISION, 1);
                HurryWhenFar(game, cfg, target.m_nowPos);
                break;
            case OwnFace:
                Frame(cfg, CameraConfig.AtMe, game.m_myCameraCfgBack.m_defaultDistance, aim: 150); // from head to boots
                cfg.m_ang[0] = 10;
                cfg.m_noComplementType = false;
                cfg.m_ang[1] = 180;
                cfg.m_defaultBaseOfsY = game.m_myCameraCfgBack.m_defaultBaseOfsY;
                cfg.m_baseOfsY = game.m_myCameraCfgBack.m_baseOfsY;
                cfg.m_baseOfsY_affectedByDefaultDistanceMin = 30;
                cfg.m_baseOfsY_affectedByDefaultDistanceRate = 0.185f;
                HurryWhenFar(game, cfg, game.m_myPos);
                break;
            case TargetAlone:
                Frame(cfg, CameraConfig.AtTarget, distance: 170, aim: 170);
                cfg.m_complementSpeed = cfg.m_firstComplementSpeed = 1;
                cfg.m_isDrawForceTarget = true;
                cfg.m_ang[1] = 0;
                cfg.m_baseOfsY_affectedByDefaultDistanceMin = 60;
                cfg.m_baseOfsY_affectedByDefaultDistanceRate = 0;
                break;
            default:
                Frame(cfg, CameraConfig.AtTarget, distance: 100, aim: 80);
                break;
        }
    }

    private static void Frame(CameraConfig cfg, int atType, float distance, float aim) =>
        (cfg.m_atType, cfg.m_defaultDistance, cfg.m_defaultDistanceAim) = (atType, distance, aim);

    private static void SetUpCircle(GameDataSet game, CameraConfig cfg)
    {
        Frame(cfg, CameraConfig.AtCircledPoint, distance: 100, aim: 80);
        cfg.m_noComplementType = true;
        (cfg.m_ang[0], cfg.m_ang[1]) = (5, 0);
        game.m_myPos.m_value.CopyTo(cfg.m_lookPos);
        Vector3 toMe = game.m_myPos.m_value - game.m_myCamera.m_cameraPos.m_value;
        cfg.m_rotCamSec = 15;
        // Straight above or below the character there is no horizontal direction to take a yaw
        // from, so the angle starts at 0.
        cfg.m_nowRot = toMe.Flat() == Vector3.Zero ? 0 : (toMe with { Z = -toMe.Z }).Yaw();
        // Starts the circle at the present distance but no nearer than 100: from 60 away it
        // becomes 100, from 250 it stays 250.
        cfg.m_nowRotDist = Math.Max(toMe.Length(), 100);
        HurryWhenFar(game, cfg, game.m_myPos);
    }

    /// <summary>The camera stands before the target, on the line from the own character.</summary>
    private static void SetUpTalk(GameDataSet game, CameraConfig cfg, DrawObjectManagerObject target, bool withPlayer)
    {
        const float EyeHeight = 30, OwnRoom = 35, HighWay = 120, MostSwing = 10, RunUp = 50;
        cfg.m_atType = CameraConfig.AtPoint;
        cfg.m_noComplementType = false;
        cfg.m_forceFastComplement = 0;
        cfg.m_isTargetNameOnly = true;
        cfg.m_isDrawForceTarget = withPlayer;
        cfg.m_ang[1] = 0;

        CameraParam camera = game.m_myCamera;
        Vector3 centre = target.m_nowPos.m_value, way = (centre - game.m_myPos.m_value).Flat();
        // A target of radius 30 gives 80, or 100 with the player; the cap of 400 applies before
        // the 20 is added.
        float radius = Math.Min(MyCharacterController.RadiusOf(target) + 50, 400) + (withPlayer ? 20 : 0);
        Vector3 focus = centre.Raised(target.m_camAtOfsY);
        // Within 1 unit of the target the direction to the own character is unreliable, so a fixed
        // one along negative Z replaces it.
        Vector3 stand = FreeStand(focus.Raised(EyeHeight), centre.Raised(EyeHeight + target.m_camLookOfsY),
            (way.Length() > 1 ? -way.Unit() : -Vector3.UnitZ) * radius);
        stand.CopyTo(cfg.m_lookPos);
        focus.CopyTo(cfg.m_atPos);
        // The own character shows only if it is at least 35 farther from the target than the
        // camera: with a radius of 80, from 115 on.
        cfg.m_isDrawMe = way.Length() >= radius + OwnRoom;
        camera.startAutoHideMe(CameraParam.AUTOHIDEME_MODE_TIMER, 1);

        // A long dive or a swing around the target would be dizzying: the camera cuts to just behind its place instead.
        Vector3 travel = stand - camera.m_cameraPos.m_value, back = stand - focus.Raised(EyeHeight);
        // The remainder folds the difference of the two yaws into -180 to 180, so 355 counts as a
        // swing of -5.
        float swing = MathF.IEEERemainder((focus - camera.m_cameraPos.m_value).Yaw() - (focus - stand).Yaw(), 360);
        // Height matters only on a far way, swing at any distance. A way of 250 with 130 of height
        // cuts; 250 on the level with a swing of 5 only hurries.
        bool far = travel.Length() > FarWay, cuts = (far && Math.Abs(travel.Y) > HighWay) || Math.Abs(swing) > MostSwing;
        // Without a length, back has no direction to step along, so such a cut falls through to
        // hurrying.
        if (cuts && back.Length() > 0.001f)
        {
            // Stepping back 50 can reach the own character, who may stand just 35 behind the
            // camera's place. It is therefore hidden below, which has to come after the distance
            // test above.
            camera.m_cameraPos.m_value = stand + back.Unit() * RunUp;
            camera.m_cameraFocusPos.m_value = focus.Raised(EyeHeight);
            cfg.m_isDrawMe = false;
        }
        else if (cuts || far)
        {
            cfg.m_forceFastComplement = 2;
        }
    }

    /// <summary>Steps aside where a post or a wall would stand between the camera and the face.</summary>
    /// <param name="toCamera">From the centre, as it would be with nothing in the way.</param>
    private static Vector3 FreeStand(Vector3 face, Vector3 centre, Vector3 toCamera)
    {
        // The smallest turn comes first, and each starts from the straight direction, so the
        // distance to the centre stays the same.
        foreach (float turn in (ReadOnlySpan<float>)[0, 25, -25, 50, -50])
        {
            Vector3 stand = centre + toCamera.Turned(turn);
            if (!CameraControlData.hitTestWall2(face.Mirrored(), stand.Mirrored(), out _, out _, bCutoutFade: true, bCamera: true))
            {
                return stand;
            }
        }
        // With all five places blocked, the straight one is used despite the obstacle.
        return centre + toCamera;
    }

    /// <summary>
    /// Up to 200 units the setting stays as it was. Beyond that, height alone decides the value:
    /// 250 away with 10 of height gives 2, with 210 of height 3.
    /// </summary>
    private static void HurryWhenFar(GameDataSet game, CameraConfig cfg, Vector3D goal)
    {
        Vector3 travel = goal.m_value - game.m_myCamera.m_cameraPos.m_value;
        if (travel.Length() > FarWay)
        {
            cfg.m_forceFastComplement = Math.Abs(travel.Y) > FarWay ? 3 : 2;
        }
    }
}
