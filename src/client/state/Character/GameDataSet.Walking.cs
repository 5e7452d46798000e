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
}
