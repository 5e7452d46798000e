namespace gameMainParts;

/// <summary>
/// Leads the character to its target. It faces the target; forward input closes in, sideways input circles. Distances are
/// horizontal.
/// </summary>
public sealed partial class MyCharacterController
{
    /// <summary>The approach stops this far outside the target's reach, and gives up that far outside it.</summary>
    private const float STOP_ASSAULT_MIN_DIST = 70, GiveUpDistance = 600;

    /// <summary>Seconds without progress after which an approach ends.</summary>
    private const float APPROACH_TIMEOUT = 5;

    private const float MinBattleRange = 120;

    /// <summary>The approach has moved the character in this frame.</summary>
    private bool m_isTargetLocked;

    /// <summary>The input of this frame: X to the right, Y toward the target.</summary>
    private Vector2 m_targeLockInputResult;

    private float m_lastApproachDist, m_stalemateApproachTime;
    private Vector3 m_lastApproachMyPos;

    /// <summary>The first blow can reach the target at once.</summary>
    public static bool isFirstAutoAttackDist(DrawObjectManagerObject? target, Vector3D myPos, float moveSpeed, bool isLongRangeAttack) =>
        target is not null && myPos.getDistanceXZ(target.m_nowPos) <= target.getModelBattleRadiusXZ() + STOP_ASSAULT_MIN_DIST + moveSpeed * 0.5f;

    public static bool checkMinBattleRange(DrawObjectManagerObject? target, Vector3D myPos) => target?.calcAttackDist(myPos, 0) <= MinBattleRange;

    public void resetApproachTimeout()
    {
        m_lastApproachDist = m_stalemateApproachTime = 0;
        m_lastApproachMyPos = MyPos;
    }

    /// <summary>Ends the assault, the run at a target, and the fight with it.</summary>
    public void forceStopAssult() => EndApproach(Game.getAutoRunMode(), stopBattle: true);

    /// <summary>The player sends the character elsewhere: it runs at its target no longer.</summary>
    internal static void LeaveTarget() => EndApproach(Game.getAutoRunMode(), stopBattle: false);

    private static void EndApproach(int autoRunMode, bool stopBattle)
    {
        Game.stopAssultMode(autoRunMode, stopBattle);
        if (PlayerControlData.IsEasyPadMode || !Game.isBattleMode())
        {
            // Also after a run that the player has stopped: else the character would circle whoever is chosen next.
            Game.setMoveMode(GameDataSet.MOVEMODE_NORMAL);
        }
    }

    internal static float RadiusOf(DrawObjectManagerObject target) =>
        target.getModelScale() / 100f * (target.m_modelRadiusXZ + target.m_modelAddBattleRadiusXZ);

    /// <returns>False when the approach has ended without a step.</returns>
    private bool characterMove_targetLock(float oneFlameSpeed, bool moveflag, bool isNotChangeTarget)
    {
        int autoRunMode = Game.getAutoRunMode();
        DrawObjectManagerObject? target = Objects.getSelect();
        float reach = target is null ? 0 : RadiusOf(target) + Game.m_myModelBattleHitRadiusXZ;
        if (target is null || !Objects.isUserSelect() || Game.m_myPos.getDistanceXZ(target.m_nowPos) >= reach + GiveUpDistance)
        {
            EndApproach(autoRunMode, stopBattle: true);
            return false;
        }
        Vector3 centre = target.m_nowPos.m_value, toTarget = (centre - MyPos).Flat();
        toTarget = toTarget == Vector3.Zero ? Vector3.UnitZ : toTarget;
        float distance = toTarget.Length(), stop = reach + STOP_ASSAULT_MIN_DIST;

        m_controlData.updateModeTargetLock(oneFlameSpeed, out m_targeLockInputResult, moveflag, isNotChangeTarget);
        m_targeLockInputResult = moveflag ? m_targeLockInputResult : Vector2.Zero;
        int forward = moveflag ? ReadApproachDirection() : 0, sideways = Math.Sign(m_targeLockInputResult.X);
        int away = forward < 0 ? 1 : forward > 0 && distance >= stop ? -1 : 0;
        SetWalking(away != 0 || sideways != 0);
        float rate = Game.isBattleMode() ? BattleSpeedRate : 1, step = KeyStep(oneFlameSpeed) * rate;
        m_currentMotionSpeed *= rate;

        float wanted = distance + away * step;
        bool arrived = wanted < stop, lost = wanted > reach + GiveUpDistance;
        if (arrived)
        {
            Attacks.stopAutoRun();
            wanted = forward < 0 ? wanted : Math.Min(distance, stop);
        }
        Vector3 beside = Vector3.Cross(toTarget.Unit(), Vector3.UnitY) * sideways * step - toTarget;
        StepAround(centre, centre + beside.Unit() * wanted, oneFlameSpeed);

        bool stuck = autoRunMode is GameDataSet.AUTORUNMODE_APPROACH or GameDataSet.AUTORUNMODE_ASSAULT2 && IsStalemate(distance, step, oneFlameSpeed);
        if (arrived || lost || stuck || (PlayerControlData.IsEasyPadMode && autoRunMode == GameDataSet.AUTORUNMODE_NONE))
        {
            if (autoRunMode == GameDataSet.AUTORUNMODE_ASSAULT2 && !Game.isBattleMode() && !stuck)
            {
                Game.startAutoAttack(Game.isEnableFirstAutoAttack() && checkMinBattleRange(target, Game.m_myPos));
            }
            EndApproach(autoRunMode, stopBattle: false);
            copyToInnerParam(Game.getRotate(), -MainCameraUtil.getMainCameraEulerAngles().Y);
        }
        return !lost;
    }

    /// <summary>Forward starts the run to the target; backward first stops it, then backs away.</summary>
    /// <returns>1 toward the target, -1 away from it, or 0.</returns>
    private int ReadApproachDirection()
    {
        float forward = m_targeLockInputResult.Y;
        bool running = Game.getAutoRunMode() != GameDataSet.AUTORUNMODE_NONE;
        if (forward == 0)
        {
            return running ? 1 : 0;
        }
        TraceFreeFinger();
        if (forward < 0 && running)
        {
            Attacks.stopAutoRun();
            return 0;
        }
        if (forward > 0 && !running)
        {
            Attacks.startAutoRun(GameDataSet.AUTORUNMODE_RUN);
        }
        return Math.Sign(forward);
    }

    private void TraceFreeFinger()
    {
        if (!PlayerControlData.IsFixedPadMode && m_controlData.FindFreeTouch(out PointInfo touch))
        {
            TouchEffectController.Current?.SetTracingEffect(touch.position);
        }
    }

    private void StepAround(Vector3 centre, Vector3 wanted, float seconds)
    {
        Vector3 from = MyPos;
        m_controlData.position = from;
        m_controlData.SetGround(from.Mirrored(), (wanted - from).Flat().Mirrored());
        m_controlData.position = MyPos = Move(from, m_controlData.position with { Y = from.Y }, seconds);
        if ((centre - MyPos).Flat().Unit() is var front && front != Vector3.Zero)
        {
            Game.m_myWorld.m_matrix.Face(front);
        }
        if (PlayerControlData.IsEasyPadMode)
        {
            copyToInnerParam(Game.getRotate(), FollowCamera.GetRotateYCamera());
        }
    }

    /// <summary>Adds up the time without progress, and tells the player when it is too long.</summary>
    private bool IsStalemate(float distance, float step, float seconds)
    {
        // A short frame or a slow walker covers less than 5 units even on a free way.
        float leastProgress = Math.Min(5, step / 2);
        if ((MyPos - m_lastApproachMyPos).Flat().Length() < step - 1 || Math.Abs(distance - m_lastApproachDist) < leastProgress)
        {
            m_stalemateApproachTime += seconds;
        }
        m_lastApproachDist = distance;
        m_lastApproachMyPos = MyPos;
        if (m_stalemateApproachTime < APPROACH_TIMEOUT)
        {
            return false;
        }
        SimplePopInfo.TellRefusal(Texts.WALK_BLOCKED);
        return true;
    }

    /// <summary>Starts the action on a touched character as soon as the walk has brought it into range.</summary>
    private void assaultAction()
    {
        if (m_controlData.m_TargetObj is null || !m_isWalk || !m_controlData.m_bTargetAction)
        {
            return;
        }
        if (!Targets.isEnableActionRange())
        {
            return;
        }
        if (Game.updateTarget(Objects.getSelect(), Objects.isUserSelect(), true, Targets.isEnableAttack()))
        {
            Controls.onChangedTarget();
        }
        Controls.startAction();
        m_controlData.ResetTarget();
    }
}
