namespace gameMainParts;

/// <summary>Moves the player's character.</summary>
public sealed partial class MyCharacterController : IModeGameMainObserver
{
    public bool m_enableCharaMove;
    public PlayerControlData m_controlData = new();

    /// <summary>The character stands on the ground.</summary>
    public bool IsGround => NotBuilt.Yet<bool>();

    /// <param name="chara_rot_y">Degrees.</param>
    public void copyToInnerParam(float chara_rot_y) => NotBuilt.Yet();

    public void setPlayerPos(Vector3D pos) => NotBuilt.Yet();

    /// <summary>Puts the character on the ground.</summary>
    public void forceUpdateGroundPosY() => NotBuilt.Yet();

    /// <summary>Lets the character fall from where it stands.</summary>
    public void setFalldown() => NotBuilt.Yet();

    /// <summary>Stops running to a target.</summary>
    public void forceStopAssult() => NotBuilt.Yet();

    /// <summary>A blow can reach the target at once.</summary>
    public bool isFirstAutoAttackDist(DrawObjectManagerObject? target, Vector3D myPos, int moveSpeed, bool isLongRangeAttack) => NotBuilt.Yet<bool>();

    public void clearTouchEvent() => NotBuilt.Yet();

    public void resetAutoRun() => NotBuilt.Yet();

    public void setAutoRun(bool on) => NotBuilt.Yet();

    public void resetControl(bool resetTarget) => NotBuilt.Yet();

    public void stopWalk() => NotBuilt.Yet();

    public void saveCameraConfig() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl) => NotBuilt.Yet();

    public void draw(Graphics g, int drawType, int dcFlags) => NotBuilt.Yet();
}
