/*
 * Turns a jump request into vertical speed and brings the character back to standing.
 * keyEventProceed gathers presses into m_jumpTrigger, doJump spends that trigger and sets
 * m_accelY, and ApplyGravity lowers the speed for as long as m_isGroundS is false. CheckGroundMesh
 * then decides through setGround or clearGround whether the character stands, and calls jumpEnd on
 * landing.
 */
namespace gameMainParts;

/// <summary>Jumping, falling and landing. Speeds are units a second, upward.</summary>
public sealed partial class MyCharacterController
{
    private const float JUMP_ACCEL_Y = 300, GRAVITY_Y = -900, FALL_SPEED_MAX = -300;

    private bool m_isGroundS;
    private bool m_jumpButtonPress, m_jumpTrigger;

    /// <summary>Jumps since the character last touched the ground.</summary>
    private int m_doubleJumpCounter;

    /// <summary>The vertical speed.</summary>
    private float m_accelY;

    private StompSmoke? m_ss;

    public bool IsGround => m_isGroundS;

    /// <summary>
    /// In the air a push needs double jumps enabled and a count of 0 or 1. After a jump from the
    /// ground the count is 1, the second jump makes it 2, and a third is refused until landing sets
    /// it back to 0.
    /// </summary>
    private bool CanPushOff => m_isGroundS || (Game.isEnableDoubleJump && m_doubleJumpCounter <= 1);

    /// <summary>For the jump button of the main screen.</summary>
    public void setJumpButtonPress() => m_jumpButtonPress = true;

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
        m_keyInput = mkeyInp;
        bool button = m_jumpButtonPress;
        // Cleared before the mode test, so that a press made while jumping is not allowed does not
        // fire later.
        m_jumpButtonPress = false;
        if (mCtrl == GameDataSet.CTRLMODE_NORMAL && Game.m_gameMenu.IsTutorialActionEnable() && !Game.isBattleMode())
        {
            m_jumpTrigger |= (mkeyInp.oneCheckKey(DisplayKeyCode.KEY_JUMP) || button) && CanPushOff;
        }
    }

    public void setGround()
    {
        m_isGroundS = true;
        m_doubleJumpCounter = 0;
    }

    public void clearGround() => m_isGroundS = false;

    /// <summary>Lets the character fall from where it stands.</summary>
    public void setFalldown() => clearGround();

    /// <summary>Puts the character on the ground after it was moved from outside.</summary>
    public void forceUpdateGroundPosY()
    {
        if (DrawObjectManager.testHitGround(MyPos.X, MyPos.Y, MyPos.Z, out float height, checkGroundMesh: true, noHitGround: false))
        {
            setGround();
            Game.m_myPos.setY(height);
        }
    }

    private void doJump()
    {
        bool asked = m_jumpTrigger;
        // Spent even when the jump is refused below, so that an old request cannot fire once the
        // character is free again.
        m_jumpTrigger = false;
        if (!asked || !isMyCharaMovable || IsHeldByAction || !CanPushOff || Game.m_myCharacter is not { } model)
        {
            return;
        }
        int jumpsBefore = m_doubleJumpCounter++;
        SetStompSmoke()?.PlayJumpSound();
        // The ground state picks the effect, so it has to be read before clearGround changes it.
        if (m_isGroundS)
        {
            StompEffect();
        }
        else
        {
            JumpWave.Show(MyPos, Game.getRotate(), upright: !m_isWalk);
        }
        m_accelY = Game.getMyJumpRate() * JUMP_ACCEL_Y;
        m_touched = 0;
        clearGround();
        model.startJumpAction(m_doubleJumpCounter);
        Requests.sendInfomationNotify(true, true);
        Requests.clientCharacterJumpingNotify(Game.m_myPos, Game.getRotate(), new(m_isWalk ? m_controlData.front : Vector3.Zero), jumpsBefore);
    }

    private void ApplyGravity(ORVPlayerCharacter model)
    {
        if (m_isGroundS)
        {
            return;
        }
        float jumpRate = Game.getMyJumpRate();
        m_accelY += Game.getMyGravityRate() * GRAVITY_Y * FrameTime.Delta;
        // With both rates at 1, a jump starts at 300, a frame of 0.02 seconds takes 18 off and
        // leaves 282, and the fall gets no faster than -300. The jump rate scales both limits.
        m_accelY = Math.Min(Math.Max(m_accelY, FALL_SPEED_MAX * jumpRate), JUMP_ACCEL_Y * jumpRate);
        if (m_accelY <= 0)
        {
            model.checkAndSetJumpingMotion(m_doubleJumpCounter);
        }
    }

    private static bool PlaysJumpMotion() => Game.m_myCharacter is { } model && ORVPlayerCharacter.isJumpingActionNo(model.getAction());

    private void jumpEnd()
    {
        StompEffect();
        if (m_isWalk)
        {
            Game.m_myCharacter?.changeAction(0, repeat: true, force: true);
        }
        else
        {
            Game.m_myCharacter?.endJumpAction();
        }
        m_doubleJumpCounter = 0;
        Requests.forceInformationRequest();
    }

    private void StompEffect() => SetStompSmoke()?.FuncStomp(0);

    /// <summary>
    /// Keeps the component found until it is no longer live, then searches again by the player's
    /// tag. The search can find nothing, which is why callers test for null.
    /// </summary>
    private StompSmoke? SetStompSmoke() => m_ss = m_ss.Live() ? m_ss : Scene.FindTag(SceneTags.Player)?.Get<StompSmoke>();
}
