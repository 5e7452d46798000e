namespace yxMobile;

/// <summary>A hostile character runs after its target. When that is the player, the client leads it: the server's places would lag behind.</summary>
public sealed partial class DrawObjectManager
{
    /// <summary>Units between the two bodies.</summary>
    private const float ChaseGap = 70;

    /// <summary>For some seconds after it has stopped, it lets the player get this much farther away.</summary>
    private const float ChaseRestGap = 200, ChaseRestSeconds = 1.5f;

    private void Chase(DrawObjectManagerObject dobj, float turnSpeed, float seconds)
    {
        bool me = HatesMe(dobj);
        Vector3 goal = (!me ? dobj.m_moveGoalPos : dobj.isStopAtCast() ? dobj.m_nowPos : Game.m_myPos).m_value;
        Vector3 way = WayTo(dobj, goal);
        float distance = way.Length();
        dobj.m_hateAttackInRange &= me;
        float stop = me ? StopDistance(dobj, distance, seconds) : 0;

        if (!dobj.isMovableAIType() || distance - 1 <= stop || dobj.m_speed <= 0)
        {
            DrawObjectManagerObject? target = me ? null : getChara(dobj.m_targetGroupId, dobj.m_targetCharacterId);
            StandAndFace(dobj, target is null ? way : WayTo(dobj, target.m_nowPos.m_value));
            TurnInPlace(dobj, turnSpeed, seconds, force: true);
            return;
        }

        dobj.m_moveSkipTime = 0;
        float step = Math.Min(distance - stop, dobj.m_speed * seconds);
        Vector3? onRoute = AlongRoute(dobj, goal, step);
        StepTo(dobj, OnGround(dobj, onRoute ?? dobj.m_nowPos.m_value + way * (step / distance)));
        dobj.m_GoalPos.m_value = dobj.m_moveGoalPos.m_value = onRoute is null ? dobj.m_nowPos.m_value : goal;
        dobj.PlaceModel();
        SetAction(dobj, isWalk: true);
    }

    /// <summary>How far from the player it stops. Once within its least range it stays until the player has left its greatest.</summary>
    private float StopDistance(DrawObjectManagerObject dobj, float distance, float seconds)
    {
        float bodies = Game.m_myModelBattleHitRadiusXZ + dobj.getModelBattleRadiusXZ();
        dobj.m_hateAttackInRange = dobj.m_hateAttackInRange
            ? dobj.m_attackMoveMax >= 1 && distance < bodies + dobj.m_attackMoveMax
            : dobj.m_attackMoveMin > 0 && distance <= bodies + dobj.m_attackMoveMin + 1;
        dobj.m_moveSkipTime = Math.Max(0, dobj.m_moveSkipTime - seconds);
        float gap = dobj.m_hateAttackInRange && dobj.m_attackMoveMax >= 1 ? dobj.m_attackMoveMax : ChaseGap;
        return bodies + gap + (dobj.m_moveSkipTime > 0 ? ChaseRestGap : 0);
    }

    private static void StandAndFace(DrawObjectManagerObject dobj, Vector3 way)
    {
        if (way.Length() > 1)
        {
            dobj.m_goalRotate = DrawObjectManagerObject.RotateOf(way);
        }
        dobj.syncGoalAndMoveGoalPos(dobj.m_nowPos);
        dobj.PlaceModel();
        dobj.m_moveSkipTime = dobj.m_moveSkipTime == 0 ? ChaseRestSeconds : dobj.m_moveSkipTime;
        dobj.m_moveTime = dobj.m_moveWaitTime = 0;
    }
}
