namespace gameMainParts;

/// <summary>Every view in which the camera stands outside the character.</summary>
public sealed partial class CameraController
{
    private const float m_characterHeadHeight = 40;

    /// <summary>Milliseconds for which a new easing uses its first speed.</summary>
    private const int FirstEasingTime = 1000;

    private static Vector3 PreviousEye => Game.m_myCamera.m_cameraPos.m_value;

    private static Vector3 PreviousLook => Game.m_myCamera.m_cameraFocusPos.m_value;

    private static bool IsFirstPlacement => PreviousEye.LengthSquared() <= 1e-5f;

    /// <param name="target">The selected character, or null.</param>
    /// <param name="oneFlameSpeed">Seconds of this frame; 0 places the camera without easing.</param>
    public void cameraOnBack3(DrawObjectManagerObject? target, float oneFlameSpeed, CameraConfig cameraCfg)
    {
        KeepInSight(target);

        Game.m_myFocus.copyFrom(Game.m_myWorld);
        Game.m_myFocus.getPos().set(Game.m_myPos);
        bool followsTarget = cameraCfg is { m_atType: CameraConfig.AtTarget, m_lookType: not CameraConfig.LookFromPoint } && target is not null;
        Vector3 anchor = followsTarget ? target!.m_nowPos.m_value : Game.m_myPos.m_value;
        Vector3 eye = anchor, look = anchor;
        if (cameraCfg.m_atType != CameraConfig.AtCircledPoint)
        {
            Place(cameraCfg, target, anchor, out eye, out look);
        }
        else if (cameraCfg.m_lookType == CameraConfig.LookFromPoint)
        {
            Circle(cameraCfg, oneFlameSpeed, out eye, out look);
        }

        if (!IsFirstPlacement)
        {
            eye = AboveGround(eye, look, anchor, cameraCfg.m_minHeight);
        }
        Vector3 goal = eye;
        if (oneFlameSpeed > 0 && !cameraCfg.m_noComplementType && cameraCfg.m_complement)
        {
            Ease(cameraCfg, oneFlameSpeed, ref eye, ref look);
            eye = AboveGround(eye, look, anchor, cameraCfg.m_minHeight); // the short cut of the easing can lead through a hill
        }
        if (!IsHidden(eye, from: goal)) // kept clear of a wall through which it has to ease, the camera would stay behind it
        {
            eye = ClearOfNearPlane(eye, look);
        }
        eye += new Vector3(cameraCfg.m_effectMovePos);
        look += new Vector3(cameraCfg.m_effectMoveAt);

        Show(eye, look, cameraCfg, new(cameraCfg.m_rot));
        HideOwnCharacterWhenClose(Game, oneFlameSpeed);
        AdvanceEasing(cameraCfg);
    }

    /// <summary>The own character, and whom it fights or talks to. A cut-scene and photographs show all things whole.</summary>
    private void KeepInSight(DrawObjectManagerObject? target)
    {
        SceneLook.InSight = default;
        if (!Game.m_ScreenShotControl.isOpen() && !Game.m_screenShot.isOpenLayer() && !Cutscenes.IsEnable())
        {
            bool both = target is not null && (Game.isBattleMode() || Game.m_viewMode == GameDataSet.VIEWMODE_EVENT);
            m_occluders.FadeNear(PreviousEye.Mirrored(), Game.m_myPos.m_value.Mirrored());
            SceneLook.InSight = (Show(Game.m_myPos.m_value, Game.m_myNameHeight),
                both ? Show(target!.m_nowPos.m_value, DrawObjectManagerObject.Scaled(target.m_nameHeight, target.getModelScale())) : default);
        }
        m_occluders.RestoreOthers();

        Vector4 Show(Vector3 feet, float height) => m_occluders.FadeBetween(PreviousEye.Mirrored(), feet.Mirrored(), height);
    }

    private static void Place(CameraConfig cfg, DrawObjectManagerObject? target, Vector3 anchor, out Vector3 eye, out Vector3 look)
    {
        (float height, float shift) = LookHeight(cfg);
        Vector3 pulled = default;
        if (cfg.m_lookType == CameraConfig.LookFromPoint)
        {
            eye = new(cfg.m_lookPos);
        }
        else
        {
            Vector3 offset = OrbitOffset(cfg, target);
            eye = anchor + offset;
            Game.m_cameraMount.m_value = (eye - Game.m_myPos.m_value).Raised(-height - offset.Y);
            Vector3 free = eye;
            pulled = StayBeforeWalls(cfg, anchor, ref eye, ref shift) ? eye - free : default;

            // Where the camera just looks under the lower edge of a board, raising it would put the board in its way.
            Vector3 head = anchor.Raised(m_characterHeadHeight), raised = eye.Raised(cfg.m_minHeight);
            eye = IsHidden(head, from: raised) && !IsHidden(head, from: eye) ? eye : raised;
        }
        eye.Y += cfg.m_posOfsY;
        look = cfg.m_atType == CameraConfig.AtPoint ? new Vector3(cfg.m_atPos).Raised(height + shift) : LookPoint(cfg, target, anchor, height + shift);
        look = pulled == Vector3.Zero ? look : KeepDirection(eye, look, look - eye + pulled);

        Vector3 moved = MoveOffset(cfg, look - eye);
        eye += moved;
        look += moved;
    }

    /// <returns>The height of the look point, and a shift of it that a wall behind the camera replaces.</returns>
    private static (float Height, float Shift) LookHeight(CameraConfig cfg)
    {
        if (!cfg.m_baseOfsY_affectedByDefaultDistance)
        {
            return (cfg.m_baseOfsY, 0);
        }
        const float Near = CameraConfig.m_minDistance;
        float distance = Vector3.Distance(PreviousEye, PreviousLook);
        float zoom = Math.Clamp((distance - Near) / (CameraConfig.m_maxDistance - Near), 0, 1);
        float shift = PlayerControlData.IsEasyPadMode ? Math.Max(Near - distance, 0) * 0.5f - 140 * MathF.Sin(zoom) - 20
            : IsPortraitField ? -100 * zoom
            : -40;
        return (cfg.m_baseOfsY_affectedByDefaultDistanceMin + distance * cfg.m_baseOfsY_affectedByDefaultDistanceRate, shift);
    }

    private static bool IsPortraitField => ResolutionSetting.RotateScreenNormal() && !Game.isBattleMode() && !PlayerControlData.IsFixedPadMode;

    private static Vector3 OrbitOffset(CameraConfig cfg, DrawObjectManagerObject? target)
    {
        float yaw = cfg.m_ang[1];
        if (cfg.m_syncCharaRotate && cfg.m_atType == CameraConfig.AtTarget)
        {
            yaw += target is null ? 0 : target.m_nowRotate + 180;
        }
        else if (cfg.m_syncCharaRotate && (Game.isBattleMode() || PlayerControlData.IsFixedPadMode))
        {
            yaw += Game.getRotate();
        }
        return Vector3.Transform(-Vector3.UnitZ, Angles.ToRotation(new(cfg.m_ang[0] + cfg.m_baseAngX, yaw, 0))) * cfg.m_defaultDistance;
    }

    /// <summary>Pulls the camera in front of whatever solid stands between it and the character's head.</summary>
    /// <returns>False where there is nothing, or only a floor: from there the camera still looks at the character.</returns>
    private static bool StayBeforeWalls(CameraConfig cfg, Vector3 anchor, ref Vector3 eye, ref float shift)
    {
        const float LeastFloorDistance = 100;
        Vector3 head = anchor.Raised(m_characterHeadHeight);
        if (!CameraControlData.hitTestWall2(head.Mirrored(), eye.Mirrored(), out Vector3 hit, out Vector3 normal, bCutoutFade: false, bCamera: true))
        {
            return false;
        }
        bool nearGround = GroundProbe.Below(hit.Raised(20), out Hit ground, depth: 1000) && Math.Abs(ground.Point.Y - hit.Y) < 50;

        // Under a low roof the ground is near too, but there its surface looks down.
        bool floor = (nearGround && normal.Y > MyCharacterController.SteepNormalY) || Vector3.Distance(normal, Vector3.UnitY) < 0.5f;
        hit = hit.Mirrored();
        Vector3 pivot = PreviousLook - (eye - PreviousLook).Unit() * 3 * cfg.m_minHeight;
        float pulled = Math.Min(1, Vector3.Distance(eye, hit) / Vector3.Distance(eye, pivot));

        // The camera may go below a floor, which is not seen from there. But among rocks it would stand behind the next one.
        Vector3 below = Vector3.Distance(hit, pivot) < LeastFloorDistance ? pivot + (eye - pivot).Unit() * LeastFloorDistance : hit;
        bool wall = !floor || IsHidden(head, from: below.Raised(cfg.m_minHeight));
        if (wall)
        {
            hit.Y += PlayerControlData.IsEasyPadMode || IsPortraitField ? pulled * (pivot.Y - head.Y) * 0.5f : 0;
            hit += normal.Mirrored() * cfg.m_minHeight / 2;

            // The camera is raised once more afterwards; below eaves or a ceiling that would put it inside.
            if (Casts.Ray(hit.Mirrored(), Vector3.UnitY, out Hit ceiling, 2 * cfg.m_minHeight, CastMasks.Solid))
            {
                hit.Y = ceiling.Point.Y - 2 * cfg.m_minHeight;
            }
        }
        else
        {
            hit = below;
        }
        shift = PlayerControlData.IsEasyPadMode ? shift - 12 * MathF.Sin(Math.Min(1, 16 / Vector3.Distance(PreviousEye, PreviousLook)))
            : IsPortraitField ? -100 * (1 - pulled) - 37 * (pulled + 0.3f)
            : ResolutionSetting.RotateScreenNormal() ? -60 * pulled
            : -40 * pulled;
        eye = hit;
        return wall;
    }

    /// <summary>Something solid stands between the two places.</summary>
    private static bool IsHidden(Vector3 place, Vector3 from)
    {
        Vector3 way = place - from;
        return Casts.Ray(from.Mirrored(), way.Mirrored(), out _, way.Length(), CastMasks.Solid);
    }

    /// <summary>
    /// From right before a wall the camera would look down on the head, or past it at the ground: the nearer it stands, the more it looks where it
    /// would look without the wall.
    /// </summary>
    /// <param name="ahead">From the camera's place without the wall to the look point.</param>
    private static Vector3 KeepDirection(Vector3 eye, Vector3 look, Vector3 ahead)
    {
        const float Near = 130;
        float distance = Vector3.Distance(eye, look);
        return Vector3.Lerp(eye + ahead.Unit() * distance, look, Math.Min(distance / Near, 1));
    }

    private static Vector3 LookPoint(CameraConfig cfg, DrawObjectManagerObject? target, Vector3 anchor, float height)
    {
        Vector3 look = anchor;
        if (Game.isBattleMode() && target is not null && !PlayerControlData.IsEasyPadMode)
        {
            look = cfg.m_atType == CameraConfig.AtMe ? (anchor + target.m_nowPos.m_value) / 2 : anchor;
            look.Y += (int)(target.m_hitEffectHeight * target.getModelScale()) / 100 / 2.5f;
        }
        else
        {
            height += cfg.m_atOfsY;
            look.Y += PlayerControlData.IsEasyPadMode ? Math.Clamp(height, -60, 70) : Math.Max(height, m_characterHeadHeight);
        }
        return Game.isBattleMode() ? look : look + Vector3.UnitZ.Turned(Game.getRotate() + cfg.m_atAng[1]) * cfg.m_atVec[1];
    }

    private static Vector3 MoveOffset(CameraConfig cfg, Vector3 view)
    {
        const float Least = 0.1f;
        Vector3 forward = view.Unit(), side = Vector3.Cross(Vector3.UnitY, forward);
        return view.Length() > Least && side.Length() > Least
            ? (side.Unit() * cfg.m_moveOfs[0] + forward * cfg.m_moveOfs[2]) with { Y = Game.isBattleMode() ? 0 : cfg.m_moveOfs[1] }
            : Vector3.Zero;
    }

    private static void Circle(CameraConfig cfg, float seconds, out Vector3 eye, out Vector3 look)
    {
        cfg.m_nowRot = (cfg.m_nowRot + cfg.m_rotCamSec * seconds) % 360;
        look = new(cfg.m_lookPos);
        eye = (look + Vector3.UnitZ.Turned(-cfg.m_nowRot) * cfg.m_nowRotDist) with { Y = PreviousEye.Y };
        if (CameraControlData.hitTestWall(look.Mirrored(), eye.Mirrored(), out Vector3 edge))
        {
            eye = edge.Mirrored() with { Y = eye.Y };
        }
    }

    private static Vector3 AboveGround(Vector3 eye, Vector3 look, Vector3 anchor, float minHeight)
    {
        float floor = anchor.Y;
        Vector3 below = (eye + (look - eye).Unit().Flat() * 10).Raised(-GroundProbe.Depth);
        if (GroundProbe.At(eye.Mirrored(), out Hit ground))
        {
            floor = ground.Point.Y;
        }
        else if (CameraControlData.hitTestWall2(eye.Mirrored(), below.Mirrored(), out Vector3 solid, out _, bCutoutFade: false, bCamera: true))
        {
            floor = solid.Y;
        }
        return eye with { Y = Math.Max(eye.Y, floor + minHeight) };
    }

    /// <summary>A wall beside the camera that reaches past its near plane would be cut open there.</summary>
    private static Vector3 ClearOfNearPlane(Vector3 eye, Vector3 look)
    {
        const float Room = 0.5f;
        if (Camera.Main is not { } camera)
        {
            return eye;
        }
        Vector3 at = eye.Mirrored(), forward = (look.Mirrored() - at).Unit(), right = Vector3.Cross(Vector3.UnitY, forward).Unit();
        float high = camera.Near * MathF.Tan(float.DegreesToRadians(camera.Fov) / 2);
        Vector3 side = right * high * camera.Aspect, up = Vector3.Cross(forward, right) * high;
        foreach (Vector3 corner in (ReadOnlySpan<Vector3>)[side + up, side - up, up - side, -up - side])
        {
            Vector3 way = forward * camera.Near + corner;
            if (Casts.Ray(at, way.Unit(), out Hit wall, way.Length(), CastMasks.Solid))
            {
                at += wall.Normal * (Vector3.Dot(wall.Point - at - way, wall.Normal) + Room);
            }
        }
        return at.Mirrored();
    }

    private static void Ease(CameraConfig cfg, float seconds, ref Vector3 eye, ref Vector3 look)
    {
        const float Arrived = 0.1f, Rate = 15, LongestStep = 30;
        long now = JavaSystem.currentTimeMillisStatic();
        if (cfg.m_firstComplementTimer < 1)
        {
            cfg.m_firstComplementTimer = now;
        }
        float speed = now - cfg.m_firstComplementTimer <= FirstEasingTime ? cfg.m_firstComplementSpeed : cfg.m_complementSpeed;
        float share = speed, way = IsFirstPlacement ? 0 : Vector3.Distance(eye, PreviousEye);
        if (way >= Arrived)
        {
            float gmRate = Walker.getGMMoveSpeedRate();
            share = Math.Min(Math.Min(gmRate, seconds * Rate * speed), LongestStep * gmRate / way);
            share = Math.Clamp(share, cfg.m_forceFastComplement > 0 ? 0.5f : 0, 1);
            eye = Vector3.Lerp(PreviousEye, eye, ShareOf(way));
        }
        way = PreviousLook == Vector3.Zero ? 0 : Vector3.Distance(look, PreviousLook);
        if (cfg.m_atComplement && way >= Arrived)
        {
            look = Vector3.Lerp(PreviousLook, look, ShareOf(way));
        }

        float ShareOf(float length) =>
            cfg.m_forceFastComplement == 0 && cfg.m_fastComplement && length > cfg.m_defaultDistance
                ? (length - cfg.m_defaultDistance) / length
                : share;
    }

    /// <summary>Also when a wall behind has pushed the camera into the character's hat.</summary>
    private static void HideOwnCharacterWhenClose(GameDataSet game, float seconds)
    {
        const float Close = 40, Hat = 26; // from behind and above
        CameraParam camera = game.m_myCamera;
        bool near = camera.proceedAutoHideMe(seconds) && Vector3.Abs(camera.m_cameraPos.m_value - game.m_myPos.m_value) is { X: < Close, Z: < Close };
        if (near || camera.StandsInHatOf(game.m_myPos, Hat))
        {
            camera.m_isDrawMe = false;
        }
        if (!camera.m_isDrawMe)
        {
            game.m_myCharacter?.setLinkModelVisible(false);
        }
    }

    private static void AdvanceEasing(CameraConfig cfg)
    {
        cfg.m_rate = Math.Min(cfg.m_rate + 0.05f, 1);
        cfg.m_forceFastComplement = Math.Max(cfg.m_forceFastComplement - 1, 0);
        if (!cfg.m_complement)
        {
            cfg.m_complement = true;
            cfg.m_firstComplementTimer = JavaSystem.currentTimeMillisStatic() - FirstEasingTime;
        }
    }
}
