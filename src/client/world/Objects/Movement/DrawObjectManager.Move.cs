namespace yxMobile;

/// <summary>How a living character moves in one frame: what decides between chasing and walking, turning, and the motion that shows it.</summary>
public sealed partial class DrawObjectManager
{
    /// <summary>Degrees a second.</summary>
    private const float TurnSpeed = 180, LocalTurnSpeed = 90;

    /// <summary>Squared. A monster that the player attacks from nearer than this stands and faces the player.</summary>
    private const float FacesAttackerWithin2 = 50 * 50;
    private const float WalkMotionSpeed = 1.3f, HuntMotionSpeed = 2.5f;

    /// <summary>The small icon of a character that is slowed down.</summary>
    private const int SlowIcon = 2;

    private bool _moveFailureLogged;

    /// <summary>Turns toward the goal, the shorter way.</summary>
    /// <param name="rotSpeed">Degrees a second.</param>
    /// <param name="forceSetRotate">Also a monster's model is turned.</param>
    /// <returns>True while it has not arrived.</returns>
    public bool AdjustRotate(DrawObjectManagerObject obj, float rotSpeed, float oneFrameLate, bool forceSetRotate)
    {
        if (obj.m_nowRotate != obj.m_goalRotate)
        {
            if (obj.isStateFlag_NoRotate())
            {
                obj.m_nowRotate = obj.m_goalRotate;
                return false;
            }
            float left = MathF.IEEERemainder(obj.m_goalRotate - obj.m_nowRotate, 360);
            float step = rotSpeed * oneFrameLate;
            obj.m_nowRotate = step >= Math.Abs(left) ? obj.m_goalRotate : (obj.m_nowRotate + (left is > 0 or -180 ? step : -step)) % 360;
        }
        if (forceSetRotate || !obj.isMonster())
        {
            obj.TurnModel();
        }
        return obj.m_nowRotate != obj.m_goalRotate;
    }

    /// <summary>Ends a turn at once.</summary>
    [Spare]
    public void GoalRotate(DrawObjectManagerObject obj)
    {
        obj.m_nowRotate = obj.m_goalRotate;
        if (!obj.isMonster())
        {
            obj.TurnModel();
        }
    }

    /// <summary>Lets the model show what the character does.</summary>
    public void SetAction(DrawObjectManagerObject obj, bool isWalk)
    {
        bool liesForFun = obj.m_motionFromType == GameDataSet.MotionFromType.FROM_EMOTE && (obj.m_motionNum is ActionFeignDeath or ActionFallFeigning);
        obj.m_sprite?.setActionForm(new ORVPlayerCharacter.ActionFormFlags
        {
            m_isWalk = isWalk,
            m_isRun = obj.isRun(),
            m_isBattle = obj.m_attackMode == 1,
            m_isCast = obj.isCasting(),
            m_isSit = obj.isSitting(),
            m_isByeBye = obj.isByeBye(),
            m_isBow = obj.isBow(),
            m_isLongRangeAttack = obj.isLongRangeAttack(),
            m_isFeignDeath = obj.isFeignDeath() || liesForFun,
            m_isUnexpectedTwistAttack = obj.isUnexpectedTwistAttack(),
            m_isConstantMovement = obj.isConstantMovement(),
            m_isMotionPause = obj.LooksLikeStone,
            m_constantMovementId = obj.m_constantMovementId,
        });
        bool slow = !isWalk || obj.isSnare() || obj.m_smallEmotionIcon == SlowIcon;
        obj.m_sprite?.setMotionSpeed(slow ? 1 : obj.isMonster() && obj.m_targetCharacterId > 0 ? HuntMotionSpeed : WalkMotionSpeed);
    }

    /// <summary>What goes wrong with one character does not stop the others.</summary>
    private void MoveGuarded(DrawObjectManagerObject dobj, float seconds)
    {
        try
        {
            Move(dobj, seconds);
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            if (!_moveFailureLogged)
            {
                _moveFailureLogged = true; // it would come in every frame
                Log.Error($"Character {dobj.m_characterGroupId}:{dobj.m_characterId} cannot move: {failure}");
            }
            if (failure is ArithmeticException)
            {
                TurnInPlace(dobj, TurnSpeed, seconds, force: false);
            }
        }
    }

    private void Move(DrawObjectManagerObject dobj, float seconds)
    {
        if (FacesAttacker(dobj))
        {
            dobj.m_GoalPos.copyFrom(dobj.m_nowPos);
            dobj.setSyncRotate(DrawObjectManagerObject.RotateOf(Game.m_myPos.m_value - dobj.m_nowPos.m_value));
            TurnInPlace(dobj, TurnSpeed, seconds, force: false);
            return;
        }
        Fall(dobj);
        float turnSpeed = dobj.isLocalControl() ? LocalTurnSpeed : TurnSpeed;
        if (HatesPlayer(dobj) && dobj.isAttack_AiMode() && dobj.isMovable())
        {
            Chase(dobj, turnSpeed, seconds);
        }
        else
        {
            Walk(dobj, turnSpeed, seconds);
        }
    }

    /// <summary>The first moments of the player's attack, before the server has answered.</summary>
    private bool FacesAttacker(DrawObjectManagerObject dobj)
    {
        if (!HatesMe(dobj))
        {
            dobj.cancelAsdTimer();
        }
        if (Game.isBattleMode() && !dobj.isPC() && !ORVMobileTypes.IsValidCharacterId(dobj.m_hateId) &&
            dobj.Is(Game.m_nowTargetGroup, Game.m_nowTargetId) && dobj.m_firstAttackMotionId != 0)
        {
            dobj.m_targetGroupId = GameDataSet.OBJECT_GROUP_PC;
            dobj.m_targetCharacterId = Game.m_myCharacterId;
        }
        return dobj.isAsdTimer() && dobj.m_nowPos.getDistanceXZSq(Game.m_myPos) is > 1 and < FacesAttackerWithin2;
    }

    private void TurnInPlace(DrawObjectManagerObject dobj, float turnSpeed, float seconds, bool force) =>
        SetAction(dobj, isWalk: AdjustRotate(dobj, turnSpeed, seconds, force));

    /// <summary>The way to a place on the ground plane, in whole units: less than one is no way.</summary>
    private static Vector3 WayTo(DrawObjectManagerObject dobj, Vector3 goal) => Vector3.Truncate(goal - dobj.m_nowPos.m_value) with { Y = 0 };

    /// <summary>A point on the way around the walls, at the character's height.</summary>
    /// <returns>Null when the zone knows no way.</returns>
    private Vector3? AlongRoute(DrawObjectManagerObject dobj, Vector3 goal, float distance)
    {
        Vector3D end = Mem.Vector3D.alloc(goal with { Y = dobj.m_nowPos.getY() });
        Vector3D[] route = Game.m_astar.searchRoute(dobj.m_nowPos, end, slant: true, borrow: true);
        return route.Length < 2 ? null : AStar.calcPos(route, distance, end, Mem.Vector3D.alloc()).m_value with { Y = dobj.m_nowPos.getY() };
    }

    /// <summary>Takes a step, looking the way it goes.</summary>
    private static void StepTo(DrawObjectManagerObject dobj, Vector3 point)
    {
        Vector3 way = point - dobj.m_nowPos.m_value;
        if (way.X != 0 || way.Z != 0)
        {
            dobj.setSyncRotate(DrawObjectManagerObject.RotateOf(way));
        }
        dobj.m_nowPos.m_value = dobj.m_cachedNowPos.m_value = point;
    }

    /// <summary>The ground is looked up only at a new place.</summary>
    private static Vector3 OnGround(DrawObjectManagerObject dobj, Vector3 point) =>
        point == dobj.m_cachedNowPos.m_value ? point : point with { Y = GroundAt(point) ?? point.Y };
}
