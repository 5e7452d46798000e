/*
 * Keeps, for each character and zone, the set of map blocks whose fog has lifted, stored in
 * Explored. Entered opens the blocks around the arrival point and sends the whole set as a bit
 * field; Answer later adds single blocks that the client reports, without a reply.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The fog on the map. It lifts block by block where a character walks, and around the place where it arrives.</summary>
public sealed class MapFog : IGameRequest, IFeature
{
    private const int Cell = 200, CellsInBlock = 4, Cells = Zone.Side / Cell, Side = Cells / CellsInBlock;

    /// <summary>In the table of blocks: it opens by itself, not with another.</summary>
    private const int OwnGroup = -1;

    public int Id => CL_OPEN_MINIMAP_MASK_NOTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        // The bounds on x and z limit the block numbers that reach the set, which Entered uses as
        // positions in an array of fixed size.
        int x = fields.Number("x", 0, Cells - 1);
        int z = fields.Number("z", 0, Cells - 1);
        OpenBlocks(player.Here).Add(x / CellsInBlock + z / CellsInBlock * Side);
    }

    public void Entered(Character character)
    {
        HashSet<int> open = OpenBlocks(character);
        int column = (int)character.Position.X / Cell / CellsInBlock, row = (int)character.Position.Z / Cell / CellsInBlock;
        // Column and row are compared apart, so a block at the edge of the map does not open one
        // at the far end of the next row.
        open.UnionWith(Enumerable.Range(0, Side * Side).Where(block => Math.Abs(block % Side - column) <= 1 && Math.Abs(block / Side - row) <= 1));
        byte[] bits = new byte[Side * Side / 8];
        foreach (int block in open)
        {
            // The highest bit of a byte is its first block: block 10 sets 0x20 in byte 1.
            bits[block / 8] |= (byte)(0x80 >> block % 8);
        }
        character.Player!.Send(SV_MINIMAP_MASK_INFO, to => to
            .Short("columns", Side)
            .Short("rows", Side)
            .Short("blocks", Side * Side)
            .Each("block", Enumerable.Range(0, Side * Side), static (block, _) => block.Short("group", OwnGroup))
            .Short("bytes", bits.Length)
            .Bytes("open blocks", bits)
            .Short("kind", character.Zone.Fog));
    }

    /// <summary>
    /// Adding the zone's key, even with no blocks, is also what makes its waystone known to the
    /// character.
    /// </summary>
    private static HashSet<int> OpenBlocks(Character character)
    {
        Dictionary<string, HashSet<int>> zones = character.State<Explored>().Blocks;
        zones.TryAdd(character.Zone.Key, []);
        return zones[character.Zone.Key];
    }
}
