namespace gameMainParts;

/// <summary>Keeps a step out of walls: first those of the zone's wall map, then the colliders of the scene.</summary>
public sealed partial class MyCharacterController
{
    /// <summary>Walls and ground are tested from this height above the feet.</summary>
    private const float CheckHeight = 16;

    /// <summary>The character keeps this far from the lines of the wall map, and is pushed out of them at most this often.</summary>
    private const int WallMapRadius = 30, CROSS_POINT_SPHERE_CHECK_NUM = 30;

    private const int INIT_CROSS_POINT_SPHERE_CHECK_NUM = 1;

    /// <summary>The balls that feel for walls, and the distance that the character keeps from them.</summary>
    private const float BodyRadius = 6.5f, ThinRadius = 2.75f, WallGap = 7.5f;

    /// <summary>The body passes over lower edges.</summary>
    public const float HighestEdge = CheckHeight - BodyRadius;

    /// <summary>A face whose normal points up less than this is a wall, not a slope.</summary>
    private const float WallNormalY = 0.2f;

    private const int GmFreeMoveFlag = 0x100;

    // Arguments and results of the wall map's tests.
    private static readonly Vector3D s_from = new(), s_to = new(), s_point = new(), s_away = new();

    /// <summary>Where the last step ended, in engine coordinates.</summary>
    private Vector3 m_tmpPos;

    public static uint WallMask => CastMasks.Obstacles | (Game.IsSwitchedOn(DeveloperSwitches.WallMeshes) ? CastMasks.WallMeshes : 0);

    /// <summary>The wall map would push the character away from here. Game coordinates.</summary>
    public static bool TouchesWallMap(Vector3 place, float radius = WallMapRadius)
    {
        s_from.m_value = place;
        return Game.m_astarMapWall.getCrossPointSphere(s_from, radius, s_point, s_away);
    }

    /// <summary>One step of the character, in game coordinates.</summary>
    /// <returns>Where walls, gravity and the ground let it end.</returns>
    public Vector3 Move(Vector3 from, Vector3 to, float seconds)
    {
        float radius = Game.m_myModelRadiusXZ * Game.m_myModelScale / 100f;
        normalizeMovePosEngine(to.Mirrored(), from.Mirrored(), radius, out Vector3 result, seconds);
        return result.Mirrored();
    }

    /// <summary>One step of the character, in engine coordinates.</summary>
    public void normalizeMovePosEngine(Vector3 newPos, Vector3 oldPos, float radius, out Vector3 retPos, float delta_time)
    {
        retPos = normalizeMovePos(newPos.Mirrored(), oldPos.Mirrored(), radius).Mirrored();
        float rise = m_accelY * FrameTime.Delta;
        if ((Game.m_myGMStatusFlags & GmFreeMoveFlag) != 0 && Game.isEnableGMDev)
        {
            retPos = Fly(retPos, rise);
        }
        else
        {
            Vector3 origin = oldPos.Raised(CheckHeight);
            retPos = StopAtWalls(origin, retPos.Raised(rise + CheckHeight));
            CheckGroundMesh(origin, ref retPos, CheckHeight, delta_time);
        }
        m_tmpPos = retPos;
    }

    /// <summary>Game coordinates.</summary>
    private Vector3 normalizeMovePos(Vector3 newPos, Vector3 oldPos, float radius)
    {
        const int FastRate = 3;
        if (newPos == oldPos)
        {
            return newPos;
        }
        s_from.m_value = oldPos;
        s_to.m_value = newPos;
        if (Game.m_astarMapWall.getCrossPoint(s_from, s_to, s_point, s_away))
        {
            newPos = (s_point.m_value + s_away.m_value * Math.Max(radius, 1)) with { Y = newPos.Y };
        }
        float speedRate = Game.getMyMoveSpeedRate();
        int steps = Math.Max((int)((speedRate >= FastRate ? (int)speedRate : INIT_CROSS_POINT_SPHERE_CHECK_NUM) * getGMMoveSpeedRate()), 1);
        Vector3 step = (newPos - oldPos) / steps, place = oldPos;
        for (int i = 0; i < steps; i++)
        {
            place += step;
            for (int pushes = 0; pushes < CROSS_POINT_SPHERE_CHECK_NUM && TouchesWallMap(place, WallMapRadius - pushes); pushes++)
            {
                place = (s_point.m_value + s_away.m_value * (WallMapRadius - pushes)) with { Y = place.Y };
                place += pushes == 0 ? SlipPastCorner(s_away.m_value, step) : Vector3.Zero;
            }
        }
        return place;
    }

    /// <summary>Who runs straight at a corner of the wall map does not stand before it, but slips to the side on which he is already.</summary>
    /// <param name="away">From the wall to the character: only at a corner it lies across the grid.</param>
    private static Vector3 SlipPastCorner(Vector3 away, Vector3 step)
    {
        const float LeastShare = 0.2f;
        Vector3 aside = Vector3.Cross(away, Vector3.UnitY);
        float slides = Vector3.Dot(step, aside), least = step.Length() * LeastShare;
        return away.X * away.Z == 0 || Math.Abs(slides) >= least ? Vector3.Zero : aside * MathF.CopySign(least, slides);
    }

    private Vector3 StopAtWalls(Vector3 origin, Vector3 wanted)
    {
        if (m_isGroundS && Vector3.DistanceSquared(origin, wanted) < 1e-10f)
        {
            return wanted;
        }
        if (!HitsWall(origin, wanted, BodyRadius, out Hit hit) && !HitsWall(origin, wanted, ThinRadius, out hit))
        {
            return wanted;
        }
        if (hit.Normal.Y < WallNormalY)
        {
            return NormalizeSub(hit, origin, wanted);
        }
        bool bears = (CastMasks.Solid >> hit.Collider.Node.Layer & 1) != 0, drops = !m_isGroundS && (wanted - origin).Flat() == Vector3.Zero;
        return drops && !bears ? GlideOff(hit, origin) : PassSlope(hit, origin, wanted);
    }

    /// <summary>
    /// Nobody can stand on a trunk or a post: who comes straight down on one glides away from its middle until the way down is free.
    /// </summary>
    private static Vector3 GlideOff(in Hit hit, Vector3 oldPos)
    {
        const float GlideSpeed = 100;
        Vector3 stopped = ContactOf(hit), away = (oldPos - hit.Collider.Node.Position).Flat().Unit();
        Vector3 beside = stopped + (away == Vector3.Zero ? Vector3.UnitX : away) * GlideSpeed * FrameTime.Delta;
        return HitsWall(oldPos, beside, BodyRadius, out _) ? stopped : beside;
    }

    /// <summary>A step that has hit a slope goes on along it, at its own height: the upper half of a rock is no way up.</summary>
    private static Vector3 PassSlope(in Hit hit, Vector3 oldPos, Vector3 newPos)
    {
        Vector3 stopped = ContactOf(hit), level = Vector3.Cross(hit.Normal, Vector3.UnitY).Unit();
        Vector3 onward = (stopped + level * Vector3.Dot(newPos - stopped, level)) with { Y = newPos.Y };
        return HitsWall(oldPos, onward, BodyRadius, out _) ? stopped : onward;
    }

    /// <summary>Slides a step along the wall that it has hit. A second wall ends it; in a corner it is cancelled.</summary>
    private static Vector3 NormalizeSub(in Hit hit, Vector3 oldPos, Vector3 newPos)
    {
        Vector3 normal = hit.Normal.Unit(), rest = newPos - ContactOf(hit);
        Vector3 slid = ContactOf(hit) + rest - normal * Vector3.Dot(normal, rest);
        if (!HitsWall(oldPos, slid, BodyRadius, out Hit second))
        {
            return slid;
        }
        Vector3 stopped = ContactOf(second);
        return HitsWall(oldPos, stopped, BodyRadius, out _) ? oldPos : stopped;
    }

    private static Vector3 ContactOf(in Hit hit) => hit.Point + hit.Normal.Unit() * WallGap;

    private static bool HitsWall(Vector3 from, Vector3 to, float radius, out Hit hit) =>
        PhysicsUtil.SphereCastWrap(from, radius, (to - from).Unit(), out hit, Vector3.Distance(from, to), WallMask);

    /// <summary>A game master rises by jumping, never falls, and sinks while the cancel key is held.</summary>
    private Vector3 Fly(Vector3 place, float rise)
    {
        const float SinkSpeed = 100;
        place.Y += Math.Max(rise, 0);
        if (m_isGroundS)
        {
            bool sinks = m_keyInput?.checkKey(DisplayKeyCode.KEY_CLEAR) == true;
            place.Y -= sinks ? SinkSpeed * FrameTime.Delta : 0;
            if (DrawObjectManager.testHitGround(-place.X, place.Y, place.Z, out float ground, checkGroundMesh: sinks, noHitGround: false))
            {
                place.Y = Math.Max(place.Y, ground);
            }
        }
        else if (rise <= 0)
        {
            m_accelY = 0;
            setGround();
            if (PlaysJumpMotion())
            {
                jumpEnd();
            }
        }
        return place;
    }
}
