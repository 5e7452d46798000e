namespace yxMobile;

/// <summary>How the player's character moves.</summary>
public sealed partial class SendMessage
{
    /// <summary>Directions are sent in this part of a unit.</summary>
    private const int DirectionScale = 10000;

    /// <summary>Milliseconds of the last frame.</summary>
    private int FrameDuration => (int)(Game.m_oneFlameSpeed * 1000);

    private static int FrameCount => unchecked((int)Engine.FrameTime.Count);

    public void clientCharacterJumpingNotify(Vector3D pos, float rotateY, Vector3D moveDir, int doubleJumpCounter) =>
        Begin(CL_CHARACTER_JUMPING_NOTIFY).Place(pos).Int16((int)rotateY)
            .Int32((int)(moveDir.getX() * DirectionScale)).Int32((int)(moveDir.getY() * DirectionScale)).Int32((int)(moveDir.getZ() * DirectionScale))
            .Byte(Game.getJumpCounter()).Fraction(pos.getY()).Time(currentClientTime).Int32(FrameCount).Ground(ReportGround(pos))
            .Byte(doubleJumpCounter).Send();

    public bool clientCharacterMotionNotify(int motionId) => Move(CL_CHARACTERMOTION_NOTIFY, motionId);

    public bool clientCharacterEmoteRequest(int emoteId) => Move(CL_CHARACTER_EMOTE_REQUEST, emoteId);

    public void clientAreaWarpRequest(int areaWarpId, int x, int y, int z, int flag) => clientAreaWarpRequest(areaWarpId, x, y, z, flag, 0, false);

    /// <param name="korb">What the player pays for it; 0 for nothing.</param>
    public void clientAreaWarpRequest(int areaWarpId, int x, int y, int z, int flag, long korb, bool isEventWarp) =>
        Begin(korb >= 1 ? CL_AREA_WARP_WITH_KORB_REQUEST : isEventWarp ? CL_AREA_WARP_FOR_EVENT_REQUEST : CL_AREAWARP_REQUEST)
            .Int32(areaWarpId).Int32(x).Int32(BootOption.getDefaultTcpMode() ? 0 : y).Int32(z).Int32(flag)
            .Time(currentClientTime).Int32(FrameDuration).Int32(FrameCount).Byte(Game.getJumpCounter()).Send();

    public void clientAreaWarpCancelRequest(int areaWarpId) => Begin(CL_AREAWARP_CANCEL_REQUEST).Int32(areaWarpId).Send();

    /// <summary>The player has seen this part of the small map.</summary>
    public void clientOpenMinimapMaskNotify(int cellX, int cellY) => Begin(CL_OPEN_MINIMAP_MASK_NOTIFY).Int32(cellX).Int32(cellY).Send();

    private static GroundReport ReportGround(Vector3D pos)
    {
        float height = 0, mesh = 0;
        bool found = Objects.getHitGroundInfo(pos.getX(), 0, pos.getZ(), out height, out mesh);
        bool onGround = Walker.IsGround;
        return new(onGround, found, height, mesh);
    }

    private bool Move(int id, int what)
    {
        Vector3D pos = Game.m_myPos;
        return Begin(id).Int32(what).Place(pos).Byte(Game.getJumpCounter()).Int32((int)Game.getRotate())
            .Time(currentClientTime).Int32(FrameDuration).Fraction(pos.getY()).Int32(FrameCount).Ground(ReportGround(pos)).Send();
    }
}
