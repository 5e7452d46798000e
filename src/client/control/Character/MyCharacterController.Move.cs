/*
 * Moves the character by one step and then lets the place it has reached take effect.
 * myCharacterMove tries the target lock first and otherwise the method of the current view mode;
 * after that it updates the model, traps, map mask and area warps. The pad modes share
 * m_controlData: they put MyPos into it, run one of its update methods, and TakeStep copies the
 * result back. The key mode, characterMove_lock, changes MyPos directly.
 */
namespace gameMainParts;

/// <summary>The character's step in each view mode, and what the zone does when it arrives somewhere.</summary>
public sealed partial class MyCharacterController
{
    public const float BattleSpeedRate = 0.8f;

    /// <summary>The longest step of one frame.</summary>
    private const float m_moveSpeedLimit = 30;

    /// <summary>The character turns with the pad, and the camera stays behind it.</summary>
    public static bool TurnsWithPad => Game.getMoveBackMode() == 1 && PlayerControlData.IsFixedPadMode;

    /// <summary>
    /// doJump asks this too, so whatever holds the character stops both its steps and its jumps.
    /// </summary>
    private bool IsHeldByAction => isMyCharaCasting || isMyCharaDontMoveMotion;

    private void myCharacterMove(float oneFlameSpeed, bool moveflag)
    {
        // Read once, so that the whole step works with the same answer even if the step itself
        // changes the action.
        bool held = IsHeldByAction;
        if (Game.getMyHp() >= 1 && !Game.isMyDead())
        {
            // A held character still goes through the move methods, only without leave to walk and
            // with its target kept, so that their camera handling goes on.
            moveflag &= !held;
            // The lock method runs only for move modes inside this range. When it returns true it
            // has done the step, and the view mode must not add a second one.
            m_isTargetLocked = Game.getMoveMode() is >= GameDataSet.MOVEMODE_TARGETLOCK and <= GameDataSet.MOVEMODE_APPROACH
                && characterMove_targetLock(oneFlameSpeed, moveflag, isNotChangeTarget: held);
            if (!m_isTargetLocked)
            {
                MoveByViewMode(oneFlameSpeed, moveflag, held);
            }
        }
        // While held, the model is not placed from here, and no trap, mask or warp is checked.
        if (held)
        {
            return;
        }
        Game.m_myCharacter?.setPos(Game.m_myPos);
        // The casts cut off the fraction: if a cell were 10 wide, X = 25 would lie in cell 2. The
        // trap check then gets 3, because it is passed each index plus one, while the mask gets 2.
        int cellX = (int)(MyPos.X / GameDataSet.CellSize), cellZ = (int)(MyPos.Z / GameDataSet.CellSize);
        Traps.checkMapTrap(cellX + 1, cellZ + 1);
        Stage.checkAndOpenMask(cellX, cellZ);
        if (Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL)
        {
            CheckAreaWarp();
        }
    }

    private void MoveByViewMode(float oneFlameSpeed, bool moveflag, bool held)
    {
        switch (Game.m_viewMode)
        {
            // The guarded case is tried first; every other setting of the view from behind falls
            // to the next one.
            case GameDataSet.VIEWMODE_BEHIND when TurnsWithPad:
                characterMove_behind(oneFlameSpeed, moveflag, isNotChangeTarget: held);
                break;
            case GameDataSet.VIEWMODE_BEHIND:
                characterMove_behind2(oneFlameSpeed, moveflag, isNotChangeTarget: held);
                break;
            case GameDataSet.VIEWMODE_FPV:
                characterMove_fpv(oneFlameSpeed, moveflag, isNotChangeTarget: held, isCharaRotateFlag: !held && isMyCharaActable);
                break;
            case GameDataSet.VIEWMODE_LOCK or GameDataSet.VIEWMODE_FREE:
                characterMove_lock(oneFlameSpeed, moveflag);
                break;
        }
    }

    private void CheckAreaWarp()
    {
        (int x, int y, int z) = ((int)MyPos.X, (int)MyPos.Y, (int)MyPos.Z);
        // The height goes last here, while startAreaWarp takes x, y, z. A negative index means
        // that there is no warp point to use.
        int index = Game.checkAreaWarpPoint(x, z, y);
        if (index >= 0 && !Game.isAreaWarpDisable(index))
        {
            if (Game.isDispAreaWarpSelectList(index))
            {
                Game.openAreaWarpSelectListWindow(index);
            }
            else
            {
                Game.startAreaWarp(index, x, y, z, 0);
            }
            Attacks.stopAutoRun();
            // Both ways of warping drop the run, the pad input and the target, so that the
            // character does not walk on by old input.
            m_controlData.ResetControl(bResetTarget: true);
            saveCameraConfig();
        }
        // Stored on every check, also when the index is negative or the warp is disabled.
        Game.setLastCheckAreaWarpIndex(index);
    }

    /// <summary>The direction keys move the character as seen from the camera.</summary>
    private void characterMove_lock(float oneFlameSpeed, bool moveflag)
    {
        Attacks.stopAutoRun();
        getMoveVecFromCameraMatrix(out Vector3 front, out Vector3 cross);
        int forward = SteeringKeys.Axis(SteeringKeys.Down, SteeringKeys.Up);
        int right = SteeringKeys.Axis(SteeringKeys.Left, SteeringKeys.Right);
        // Normalised so that a diagonal is no faster: one forward and one to the right has length
        // 1.41 and is brought back to 1, about 0.71 each way.
        Vector3 direction = (front * forward + cross * right).Unit();
        SetWalking(moveflag && direction != Vector3.Zero);
        if (m_isWalk)
        {
            MyPos += direction * KeyStep(oneFlameSpeed);
            Game.m_myWorld.m_matrix.Face(direction);
        }
    }

    /// <param name="cross">To the right.</param>
    private static void getMoveVecFromCameraMatrix(out Vector3 front, out Vector3 cross)
    {
        Matrix view = Game.m_myCamera.m_currentView;
        front = new Vector3(view.getRight().getZ(), 0, view.m_at.getZ()).Unit(); // the inverse of a rotation is its transpose
        // For a front of (0, 0, -1) the product is (1, 0, 0), which is to the right. Swapping the
        // operands would swap left and right.
        cross = Vector3.Cross(front, Vector3.UnitY);
    }

    /// <summary>
    /// The game master's rate is applied after the limit and can exceed it: a clamped step of 40 is
    /// cut to 30, and a rate of 2 makes it 60.
    /// </summary>
    private float KeyStep(float seconds) => Math.Min(Game.ClampWalkSpeed(Game.getWalkSpeed() * seconds), m_moveSpeedLimit) * getGMMoveSpeedRate();

    private void characterMove_behind(float oneFlameSpeed, bool moveflag, bool isNotChangeTarget)
    {
        if (Game.isOpen_ExclusiveWindow())
        {
            return;
        }
        m_controlData.position = MyPos;
        m_controlData.updateModeBehind2(oneFlameSpeed, MyPos, moveflag, getGMMoveSpeedRate(), isNotChangeTarget);
        TakeStep(m_controlData.isMoved);
        PassOrbitTo(Game.m_myCameraCfgBack, withYaw: false);
    }

    private void characterMove_behind2(float oneFlameSpeed, bool moveflag, bool isNotChangeTarget)
    {
        // A target that is no longer the selected object is dropped, whether the group or the id
        // differs. This comes before the early return below, so it also happens while a window is
        // open.
        if (m_controlData.m_TargetObj is not null)
        {
            m_controlData.GetTargetCharacterId(out int groupId, out int characterId);
            if (groupId != Objects.getSelectGroupId() || characterId != Objects.getSelectCharacterId())
            {
                m_controlData.ResetTarget();
            }
        }
        if ((Game.isTutorialZone() && Game.isMenuLimit(GameMenu.MID_VIRTUALPAD)) || Game.IsScreenShotMode || Game.isOpen_ExclusiveWindow())
        {
            return;
        }
        m_controlData.position = MyPos;
        if (PlayerControlData.IsFixedPadMode)
        {
            m_controlData.updateModePadControl(oneFlameSpeed, MyPos, moveflag, getGMMoveSpeedRate(), isZoomKeyHold, isEnableCameraAngle,
                isNotChangeTarget);
        }
        else
        {
            m_controlData.updateModeNewPadControl(oneFlameSpeed, MyPos, moveflag, getGMMoveSpeedRate(), isZoomKeyHold, isEnableCameraAngle,
                isNotChangeTarget);
        }
        // With the easy pad, an assault or an approach counts as walking even when the control
        // data reports no movement.
        TakeStep(m_controlData.isMoved
            || (PlayerControlData.IsEasyPadMode && Game.getMoveMode() is GameDataSet.MOVEMODE_ASSAULT or GameDataSet.MOVEMODE_APPROACH));
        PassOrbitTo(Game.m_myCameraCfgBack, withYaw: true);
        FollowCamera.updateRotateCameraPosition();
    }

    private void characterMove_fpv(float oneFlameSpeed, bool moveflag, bool isNotChangeTarget, bool isCharaRotateFlag)
    {
        if (Game.isOpen_ExclusiveWindow())
        {
            return;
        }
        m_controlData.position = MyPos;
        m_controlData.updateModeFpv(oneFlameSpeed, MyPos, moveflag, getGMMoveSpeedRate(), isZoomKeyHold, isEnableCameraAngle,
            isNotChangeTarget, isCharaRotateFlag);
        TakeStep(m_controlData.isMoved);
        PassOrbitTo(Game.m_myCameraCfgFpv, withYaw: false);
    }

    private void characterMove_revolve(float oneFlameSpeed, CameraConfig cameraCfg, bool isNotChangeTarget)
    {
        // Turns only the camera: walking is switched off and TakeStep is not called, so the
        // position and the walking state stay as they are.
        m_controlData.updateModeRotateCamera(oneFlameSpeed, moveflag: false, isNotChangeTarget);
        PassOrbitTo(cameraCfg, withYaw: true);
    }

    private void characterMove_revolveR(float oneFlameSpeed, CameraConfig cameraCfg, bool isNotChangeTarget)
    {
        m_controlData.updateModeRotateCameraR(oneFlameSpeed, moveflag: false, isZoomKeyHold, isEnableCameraAngle, isNotChangeTarget);
        PassOrbitTo(cameraCfg, withYaw: true);
    }

    private void TakeStep(bool walks)
    {
        // The caller must have put MyPos into the control data before its update, or an outdated
        // position would be written back here. The character is turned to the front even when it
        // has not moved.
        MyPos = m_controlData.position;
        Game.m_myWorld.m_matrix.Face(m_controlData.front);
        SetWalking(walks);
        assaultAction();
    }
}
