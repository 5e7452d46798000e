/*
 * Tells the server how the character moves: jumps, motions and the parts of the small map it has
 * seen. Move builds the message that motions and emotes share, and ReportGround adds what the
 * client knows of the ground.
 */
namespace yxMobile;

/// <summary>How the player's character moves.</summary>
public sealed partial class SendMessage
{
    /// <summary>Directions are sent in this part of a unit.</summary>
    private const int DirectionScale = 10000;

    /// <summary>Milliseconds of the last frame.</summary>
    private int FrameDuration => (int)(Game.m_oneFlameSpeed * 1000);

    /// <summary>
    /// Keeps the low 32 bits of the frame counter, so it may wrap to negative values.
    /// </summary>
    private static int FrameCount => unchecked((int)Engine.FrameTime.Count);

    /// <summary>
    /// Each part of the direction is multiplied by DirectionScale and cut toward zero, so 0.5 goes
    /// out as 5000.
    /// </summary>
    public void clientCharacterJumpingNotify(Vector3D pos, float rotateY, Vector3D moveDir, int doubleJumpCounter) =>
        Begin(CL_CHARACTER_JUMPING_NOTIFY).Place(pos).Int16((int)rotateY)
            .Int32((int)(moveDir.getX() * DirectionScale)).Int32((int)(moveDir.getY() * DirectionScale)).Int32((int)(moveDir.getZ() * DirectionScale))
            .Byte(Game.getJumpCounter()).Fraction(pos.getY()).Time(currentClientTime).Int32(FrameCount).Ground(ReportGround(pos))
            .Byte(doubleJumpCounter).Send();

    public bool clientCharacterMotionNotify(int motionId) => Move(CL_CHARACTERMOTION_NOTIFY, motionId);

    /// <summary>The player has seen this part of the small map.</summary>
    public void clientOpenMinimapMaskNotify(int cellX, int cellY) => Begin(CL_OPEN_MINIMAP_MASK_NOTIFY).Int32(cellX).Int32(cellY).Send();

    /// <summary>
    /// The ground is looked up by x and z only, with 0 for the height. Whether the character stands
    /// on it comes from Walker, not from pos.
    /// </summary>
    private static GroundReport ReportGround(Vector3D pos)
    {
        float height = 0, mesh = 0;
        bool found = Objects.getHitGroundInfo(pos.getX(), 0, pos.getZ(), out height, out mesh);
        bool onGround = Walker.IsGround;
        return new(onGround, found, height, mesh);
    }

    /// <summary>
    /// Reads place, rotation and jump counter from the game when called, so callers give only the
    /// message id and the motion or emote.
    /// </summary>
    private bool Move(int id, int what)
    {
        Vector3D pos = Game.m_myPos;
        return Begin(id).Int32(what).Place(pos).Byte(Game.getJumpCounter()).Int32((int)Game.getRotate())
            .Time(currentClientTime).Int32(FrameDuration).Fraction(pos.getY()).Int32(FrameCount).Ground(ReportGround(pos)).Send();
    }
}
