namespace Wire;

/// <summary>The status image before guilds and fights between players: as <see cref="PLS12"/> up to the ban flags, then as here.</summary>
public static class PLS11
{
    public const int PLS_TBUF_POS_RST_STONE = 34108;
    public const int PLS_TBUF_POS_CONSTANT_MOVEMENT_ID = 34112;
    public const int PLS_TBUF_POS_MAGIC_TAIL = 34164;
    public const int PLS_TBUF_POS_SIZE = 34168;
}
