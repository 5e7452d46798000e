namespace yxMobile;

/// <summary>Jumps and falls of other characters. The server only tells that one begins.</summary>
public sealed partial class DrawObjectManager
{
    /// <summary>Units a second, and units a second each second; both at a rate of 1.</summary>
    private const float JumpSpeed = 300, Gravity = 900;

    /// <summary>A jump that begins farther from the shown height than this begins at the server's place.</summary>
    private const int JumpHeightTolerance = 10;

    /// <summary>The ball that finds a place to land: its radius, and how far above the feet it starts.</summary>
    private const float LandingRadius = 3.5f, LandingLift = 16;

    /// <summary>Units above a floor from which a falling character lands, and within which one that stands stays on it.</summary>
    private const float LandsFrom = 5, StaysWithin = 0.3f;

    /// <summary>Of the normal. Steeper surfaces are slid off.</summary>
    private const float LeastLandingY = 0.3f;

    /// <summary>A character that moves less than this in the air, for some seconds, is stuck.</summary>
    private const float Motionless = 0.1f, StuckSeconds = 1;
    private const float GroundRayLift = 100;
    private const int GroundRays = 10;

    public void recvCharacterJumpingNotify(BinaryAdapter body)
    {
        int groupId = body.readInt8();
        int characterId = body.readInt32();
        var place = new Vector3(body.readInt32(), body.readInt32(), body.readInt32());
        int rotate = body.readInt16s();
        Vector3 direction = new Vector3(body.readInt32(), body.readInt32(), body.readInt32()) / POS_FRACTION_RATE;
        int jumpNumber = body.leftSize() > 0 ? body.readInt8() : 0;
        if (IsMe(groupId, characterId) || getChara(groupId, characterId) is not { m_sprite: { } model } dobj || dobj.isDead()
            || (jumpNumber == 0 && !dobj.m_isGround))
        {
            return;
        }

        dobj.m_jumpOrgPos.copyFrom(dobj.m_nowPos);
        Vector3 shown = Vector3.Truncate(dobj.m_nowPos.m_value);
        if (jumpNumber != 0 || Math.Abs(shown.Y - place.Y) > JumpHeightTolerance)
        {
            dobj.m_nowPos.m_value = place;
            JumpWave.Show(place, rotate, upright: shown.X == place.X && shown.Z == place.Z);
        }
        if (direction.X != 0 || direction.Z != 0)
        {
            dobj.m_GoalPos.m_value = dobj.m_moveGoalPos.m_value = place + Vector3.Normalize(direction) * dobj.m_speed / 2;
            dobj.m_nowRotate = dobj.m_goalRotate = rotate;
        }

        dobj.m_isGround = dobj.m_tmpGround = false;
        dobj.m_accelY = dobj.m_jumpRate * JumpSpeed;
        dobj.m_doubleJumpCounter = jumpNumber;
        if (model.startJumpAction(jumpNumber + 1))
        {
            dobj.m_doubleJumpCounter++;
            model.getStompSmokeComponent()?.FuncStomp(0);
        }
    }

    public void jumpEnd(DrawObjectManagerObject dobj, StompSmoke? ss)
    {
        ss?.FuncStomp(0);
        if (dobj.isRun())
        {
            dobj.m_sprite?.changeAction(ActionStand, true, true);
        }
        else
        {
            dobj.m_sprite?.endJumpAction();
        }
        dobj.m_doubleJumpCounter = 0;
    }

    /// <summary>Lets a jumping character rise or fall for one frame, and land. Places are the engine's.</summary>
    /// <param name="heightOffset">How far above the feet the search for a floor begins.</param>
    public void CheckGroundMesh(DrawObjectManagerObject dobj, Vector3 oldPos, ref Vector3 newPos, float heightOffset, float delta_time)
    {
        bool level = Math.Abs(oldPos.Y - newPos.Y) < Motionless;
        newPos.Y += dobj.m_accelY * delta_time;
        if (!dobj.m_isGround && !MayLand(dobj, newPos))
        {
            return;
        }

        Vector3 above = newPos with { Y = newPos.Y + heightOffset };
        bool overFloor = PhysicsUtil.SphereCastWrap(above, LandingRadius, -Vector3.UnitY, out Hit floor, SkyToAbyss, FloorMask);

        // Without a floor, one who stands goes down to the ground mesh; one in the air falls on.
        Vector3 candidate = overFloor ? MeetFloor(dobj, newPos, floor) : dobj.m_isGround ? newPos with { Y = -SkyY } : newPos;
        if (IsStuck(dobj, level))
        {
            dobj.m_isGround = true;
            candidate = oldPos;
        }

        if (GroundAlong(oldPos with { Y = oldPos.Y + heightOffset }, above, delta_time) is not { } ground)
        {
            newPos = oldPos;
        }
        else
        {
            dobj.m_isGround |= ground >= candidate.Y;
            newPos = ground >= candidate.Y ? newPos with { Y = ground } : candidate;
            if (overFloor && dobj.m_isGround && PhysicsUtil.RaycastWrap(above, -Vector3.UnitY, out Hit surface, SkyToAbyss, FloorMask))
            {
                ReadSurface(dobj.m_sprite?.getStompSmokeComponent(), surface, roughly: true);
            }
        }

        if (dobj.m_isGround)
        {
            dobj.m_accelY = 0;
            if (!dobj.m_tmpGround || dobj.isJumping())
            {
                jumpEnd(dobj, dobj.m_sprite?.getStompSmokeComponent());
            }
        }
        dobj.m_tmpGround = dobj.m_isGround;
    }

    private static bool MayLand(DrawObjectManagerObject dobj, Vector3 place)
    {
        Vector3 takeOff = Mirrored(dobj.m_jumpOrgPos.m_value);
        bool straightUp = takeOff.X == place.X && takeOff.Z == place.Z;
        return straightUp ? dobj.m_accelY < 0 && place.Y <= takeOff.Y + LandsFrom : dobj.m_accelY <= 0;
    }

    /// <returns>Where the floor below lets the character be.</returns>
    private static Vector3 MeetFloor(DrawObjectManagerObject dobj, Vector3 place, in Hit floor)
    {
        bool flat = floor.Normal.Y > LeastLandingY;
        bool lands = flat && place.Y <= floor.Point.Y + LandsFrom && dobj.m_accelY <= 0;
        dobj.m_isGround = lands || (dobj.m_isGround && Math.Abs(place.Y - floor.Point.Y) <= StaysWithin);
        Vector3 pushed = flat ? place : place + floor.Normal with { Y = 0 };
        return dobj.m_isGround ? pushed with { Y = floor.Point.Y } : pushed;
    }

    private static bool IsStuck(DrawObjectManagerObject dobj, bool level)
    {
        bool hangs = level && Math.Abs(dobj.m_accelY) < Motionless && !dobj.m_tmpGround;
        dobj.m_stopInterval = hangs ? dobj.m_stopInterval + FrameTime.Delta : 0;
        return dobj.m_stopInterval > StuckSeconds;
    }

    /// <summary>The height of the ground mesh at the end of a step or, over an edge, a little before it.</summary>
    private float? GroundAlong(Vector3 from, Vector3 to, float seconds)
    {
        Vector3D back = Mem.Vector3D.alloc(from - to);
        back.normalize();
        back.scale(Game.getWalksSpeedMin() * seconds / GroundRays);
        for (int i = 0; i < GroundRays; i++)
        {
            if (PhysicsUtil.RaycastWrap(to + back.m_value * i + GroundRayLift * Vector3.UnitY, -Vector3.UnitY, out Hit hit, SkyToAbyss, GroundMask))
            {
                return hit.Point.Y;
            }
        }
        return null;
    }

    /// <param name="before">Where it was when the frame began.</param>
    private void FlyOn(DrawObjectManagerObject dobj, Vector3 before, float seconds)
    {
        Vector3 place = Mirrored(dobj.m_nowPos.m_value);
        CheckGroundMesh(dobj, Mirrored(before), ref place, LandingLift, seconds);
        dobj.m_nowPos.m_value = dobj.m_cachedNowPos.m_value = Mirrored(place);
    }

    private void Fall(DrawObjectManagerObject dobj)
    {
        if (dobj.m_isGround)
        {
            return;
        }
        if (dobj.isGMStatusFly() && dobj.isJumping() && dobj.m_nowPos == dobj.m_GoalPos)
        {
            dobj.m_accelY = 0;
            dobj.m_isGround = true;
            jumpEnd(dobj, dobj.m_sprite!.getStompSmokeComponent());
            return;
        }
        float fastest = JumpSpeed * dobj.m_jumpRate;
        dobj.m_accelY = Math.Clamp(dobj.m_accelY - dobj.m_gravityRate * Gravity * FrameTime.Delta, -fastest, fastest);
        dobj.m_sprite!.checkAndSetJumpingMotion(dobj.m_doubleJumpCounter);
    }
}
