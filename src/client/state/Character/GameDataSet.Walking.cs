namespace yxMobile;

/// <summary>How the player's character stands and walks.</summary>
public sealed partial class GameDataSet
{
    /// <summary>It waves.</summary>
    public bool m_isByebye;

    /// <summary>What it did once since the server last heard of it; bits for the server.</summary>
    public int m_oneLoopMotionFlag;

    /// <summary>The server lets players walk at different speeds.</summary>
    public bool isChangeSpeed;

    /// <summary>Percent.</summary>
    public int m_myMoveSpeedRate;

    public int getWalkSpeed() => !isChangeSpeed ? 100 : m_myMoveSpeedRate < 0 ? 170 : m_myMoveSpeedRate * 170 / 100;

    /// <summary>Which way it looks, in whole degrees.</summary>
    public float getRotate() => NotBuilt.Yet<float>();

    /// <summary>Puts the character somewhere, in the game's own space.</summary>
    /// <param name="angle">Degrees.</param>
    public void putMyCharacter(Vector3D place, float angle)
    {
        m_myPos.set(place);
        m_myWorld.setIdentity();
        m_myWorld.rotate(Vector3D.yAxis, angle);
    }

    /// <summary>Which motions hit, and in which the character cannot walk.</summary>
    public void recvMotionIdNotify(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>How the server wants a motion shown.</summary>
    [Flags]
    public enum MotionNotifyFlag
    {
        NONE = 0, CASTING = 1, STOP_AT_CAST = 2, ATTACK_AT_CAST = 4,

        /// <summary>The height counts as it is sent.</summary>
        ENABLE_GROUND_Y = 8, NO_HIT_GROUND = 16
    }
}
