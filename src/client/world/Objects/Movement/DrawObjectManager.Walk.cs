namespace yxMobile;

/// <summary>A character walks to the goal that the server gave it, at its own speed, and so moves evenly between two images.</summary>
public sealed partial class DrawObjectManager
{
    /// <summary>Monsters and people stroll: seconds of walking, and of the pause after them.</summary>
    private const float StrollSeconds = 1, StrollPauseSeconds = 1.5f;

    /// <summary>Farther than this from the server's height, a player is there at once.</summary>
    private const float LongestGlide = 100;

    /// <summary>The ball that finds what a player stands on: its radius, and from how high and how far it falls.</summary>
    private const float FootRadius = 2.75f, FootLift = 10, FootReach = 500;

    private void Walk(DrawObjectManagerObject dobj, float turnSpeed, float seconds)
    {
        dobj.m_hateAttackInRange = false;
        dobj.m_moveSkipTime = 0;
        bool movable = dobj.isMovable();
        if (!movable)
        {
            // It cannot move, so it belongs where the server has it, and hurries there.
            dobj.syncGoalAndMoveGoalPos(dobj.m_svrNowPos);
            dobj.m_moveWaitTime = dobj.m_svrNowPos.equalsXZ(dobj.m_nowPos) ? dobj.m_moveWaitTime : 0;
            dobj.m_nowRotate = dobj.m_goalRotate = dobj.m_svrRotate;
        }
        float reach = (movable ? 1 : 2) * dobj.m_speed * seconds;
        Vector3 way = WayTo(dobj, dobj.m_moveGoalPos.m_value);

        if (dobj.m_moveWaitTime > 0)
        {
            dobj.m_moveWaitTime -= seconds;
            SetAction(dobj, isWalk: false);
        }
        else if (dobj.isMovableAIType() && way.Length() > 1 && dobj.m_speed > 0)
        {
            WalkOn(dobj, way, reach, seconds);
            Stroll(dobj, seconds);
            dobj.PlaceModel();
            SetAction(dobj, isWalk: true);
        }
        else
        {
            Stand(dobj, reach, seconds);
            dobj.PlaceModel();
            TurnInPlace(dobj, turnSpeed, seconds, force: !movable || !HatesMe(dobj));
        }
    }

    /// <param name="reach">Units that it may go along a route in this frame.</param>
    private void WalkOn(DrawObjectManagerObject dobj, Vector3 way, float reach, float seconds)
    {
        Vector3 before = dobj.m_nowPos.m_value;
        float distance = way.Length();
        if (AlongRoute(dobj, dobj.m_moveGoalPos.m_value, Math.Min(distance, reach)) is not { } point)
        {
            point = before + way * (Math.Min(distance, dobj.m_speed * seconds) / distance);
            float? ground = GroundAt(point);
            dobj.m_isGround = ground is not null;
            StepTo(dobj, point with { Y = ground ?? point.Y });
            return;
        }

        bool jumps = dobj.isJumping(), flies = dobj.isGMStatusFly();
        point.Y = flies ? Toward(point.Y, dobj.m_GoalPos.getY(), reach) : point.Y;
        StepTo(dobj, jumps || flies ? point : OnGround(dobj, point));
        if (dobj.isPC() && !jumps && !dobj.m_isGround && CastFoot(dobj, out Hit hit))
        {
            SetGroundAttribute(dobj, hit);
        }
        if (jumps && !flies)
        {
            FlyOn(dobj, before, seconds);
        }
    }

    private static void Stroll(DrawObjectManagerObject dobj, float seconds)
    {
        dobj.m_moveTime += seconds;
        if (!dobj.isPC() && !dobj.m_nonIntervalMoveMode && dobj.m_moveTime >= StrollSeconds)
        {
            dobj.m_moveTime = 0;
            dobj.m_moveWaitTime = Math.Max(0, StrollPauseSeconds - dobj.m_moveWaitTime);
        }
    }

    private void Stand(DrawObjectManagerObject dobj, float reach, float seconds)
    {
        Vector3 before = dobj.m_nowPos.m_value;
        bool jumps = dobj.isJumping(), flies = dobj.isGMStatusFly();
        Vector3 left = Vector3.Abs(dobj.m_GoalPos.m_value - before);
        if (left.X <= 1 && left.Z <= 1)
        {
            Arrive(dobj, jumps, reach, seconds);
        }
        if (dobj.isPC() && !jumps && dobj.SettledAt != dobj.m_nowPos.m_value)
        {
            Settle(dobj);
        }
        if (jumps && !flies)
        {
            FlyOn(dobj, before, seconds);
        }
    }

    private static void Arrive(DrawObjectManagerObject dobj, bool jumps, float reach, float seconds)
    {
        Vector3 place = dobj.m_GoalPos.m_value with { Y = dobj.m_nowPos.getY() };
        bool flies = dobj.isGMStatusFly();
        float serverY = dobj.m_svrNowPos.getY();
        if (flies)
        {
            place.Y = Toward(place.Y, dobj.m_GoalPos.getY(), reach);
        }
        else if (dobj.isPC() && !jumps && Math.Abs(serverY - place.Y) is var apart and > 1)
        {
            place.Y = apart > LongestGlide ? serverY : Toward(place.Y, serverY, dobj.m_speed * seconds);
        }
        if (!jumps && place != dobj.m_cachedNowPos.m_value)
        {
            if (!flies && !dobj.HasFlag(DrawObjectManagerObject.STATE_FLAG_ENABLE_GROUND_Y))
            {
                place.Y = GroundAt(place, dobj.isStateFlag_NoHitGround()) ?? place.Y;
            }
            dobj.m_cachedNowPos.m_value = place;
        }
        dobj.m_nowPos.m_value = place;
    }

    /// <summary>A player who stands does not hang in the air, and the feet learn what they stand on.</summary>
    private static void Settle(DrawObjectManagerObject dobj)
    {
        if (CastFoot(dobj, out Hit hit))
        {
            if (hit.Distance > FootLift && !dobj.isGMStatusFly())
            {
                dobj.m_nowPos.setY(hit.Point.Y);
            }
            SetGroundAttribute(dobj, hit);
        }
        dobj.SettledAt = dobj.getTransform() is null ? null : dobj.m_nowPos.m_value;
    }

    private static bool CastFoot(DrawObjectManagerObject dobj, out Hit hit) =>
        PhysicsUtil.SphereCastWrap(Mirrored(dobj.m_nowPos.m_value) + FootLift * Vector3.UnitY, FootRadius, -Vector3.UnitY, out hit, FootReach, WalkableMask);

    private static float Toward(float value, float goal, float step) => value + Math.Clamp(goal - value, -step, step);
}
