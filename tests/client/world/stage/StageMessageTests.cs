/*
 * Feeds server messages built by hand to the client's trap manager, the fog of the small map and
 * the land parser. A ByteWriter writes each message field by field, so the order of its calls is
 * the layout the client has to read. Traps answer through an observer that keeps what it hears in
 * a list; fog and land are read back from the objects that took the bytes in.
 */
using gameMainParts;
using Wire;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>What servers tell of a zone: traps, the fog of the small map, a player's land.</summary>
public sealed class StageMessageTests
{
    [Fact]
    public void A_trap_fires_once_on_the_way_in_and_once_on_the_way_out()
    {
        MapTrapManager traps = new();
        Ear ear = new();
        traps.addObserver(ear);
        Receive(7, 2, 2, 3, 3, 0, 2, 40, 41);
        Receive(7, 0, 0, 9, 9, 0, 0); // known already
        Receive(8, 3, 3, 3, 3, 0, 0);
        // The count promises int.MaxValue parameters and none follow, so this trap must be
        // dropped. It would cover all the cells walked below and show up in the list.
        Receive(9, 0, 0, 9, 9, 0, int.MaxValue);

        // Cell 1 lies outside, the first 2 enters trap 7, the second 2 is silent, 3 enters trap 8
        // while still in 7, and 4 leaves both.
        foreach (int cell in (int[])[1, 2, 2, 3, 4])
        {
            traps.checkMapTrap(cell, cell);
        }
        Assert.Equal(["in 7 40,41", "in 8 ", "out 7", "out 8"], ear.Heard);

        void Receive(params int[] fields)
        {
            byte[] body = fields.Aggregate(new ByteWriter(), static (to, field) => to.I32(field)).Written.ToArray();
            traps.recvMessage(ProtocolIds.SV_MAPTRAP_DATA_NOTIFY, body, body.Length);
        }
    }

    [Theory]
    [InlineData(0, 0, 50)]
    [InlineData(-3, -3, 50)]
    [InlineData(-4, 0, 0)]
    [InlineData(4, 0, 0)] // a member of the first group
    [InlineData(0, 4, 0)] // never masked
    [InlineData(7, 7, 50)]
    [InlineData(8, 0, 0)]
    public void Only_the_head_of_a_group_lifts_its_fog(int cellX, int cellY, int percent)
    {
        // Two by two blocks of 4 cells, row by row: a head, a member of group 0, a block without
        // fog, a second head. The cases fit a division by 4 that cuts toward zero: -3 gives block
        // 0, -4 gives -1 and 8 gives 2, both outside. One of two heads opened makes 50 percent and
        // one animation.
        byte[] body = new ByteWriter().U16(2).U16(2).U16(4).U16(0xFFFF).U16(0).U16(0xFFFE).U16(0xFFFF).U16(1).U8(0).Written.ToArray();
        Scenes.SharedState.MakeObjects();
        StageAdapter stage = new();
        stage.initMiniMapMask(body, body.Length);
        stage.checkAndOpenMask(cellX, cellY);
        Assert.Equal((percent, percent / 50), (stage.getMaskOpenPercent(), stage.m_mmMaskAnimInfoMap.Count));
    }

    [Fact]
    public void A_land_is_read_with_its_things_and_a_cut_one_does_not_throw()
    {
        byte[] names = Block(new ByteWriter().U8(1).Sz("token").Sz("id").Sz("isle").Sz("").Sz("walls").Sz("").I32(99));
        byte[] thing = [.. Block(new ByteWriter().Sz("land").Sz("7").Sz("bench").I32(0)), .. Block(new ByteWriter().Bytes(new byte[16]))];
        // Lengths are in thousandths (1500 is 1.5), angles and scale in ten-thousandths: 900000 is
        // 90 degrees about Y, which turns Z onto X, and 10000 is scale 1.
        byte[] layout = Block(new ByteWriter().Sz("a").Sz("7").I32(1500).I32(-250).I32(0).I32(0).I32(900000).I32(0).I32(10000).I32(0));
        byte[] data = [.. names, .. Block(new ByteWriter().Bytes(new byte[64])), .. Block(new ByteWriter().I32(1).Bytes(thing)),
            .. Block(new ByteWriter().I32(1).Bytes(layout))];

        var land = ZoneInNotifyDataSet.Parse(data);

        Assert.Equal((true, "MP_UGC_LAND_MAP_isle", ""), (land.m_landPublicAppDataType, land.dlMapResourceName, land.dlMinimapName));
        Assert.Equal("LO_UGC_LAND_OBJ_bench", land.m_landObjectContainer.GetLandObject("7")!.resourceName);
        LandLayoutDataSet placed = Assert.Single(land.m_landLayoutList.layoutList);
        Assert.Equal((new Vector3(1.5f, -0.25f, 0), 1f), (placed.m_position, placed.m_scale));
        Assert.Equal(1, Vector3.Transform(Vector3.UnitZ, placed.m_rotation).X, 0.001);
        // Cuts the data at each length from 0 to one byte short, so a cut inside a length prefix
        // or a text is tried too.
        Assert.All(Enumerable.Range(0, data.Length), length => Assert.NotNull(ZoneInNotifyDataSet.Parse(data[..length])));

        static byte[] Block(ByteWriter fields) => new ByteWriter().I32(fields.Length).Bytes(fields.Written).Written.ToArray();
    }

    private sealed class Ear : IMapTrapManagerObserver
    {
        public List<string> Heard { get; } = [];

        public void onMapTrapEventNotify(int id, int eventGroupId, int[]? param) => Heard.Add($"in {id} {string.Join(',', param ?? [])}");

        public void offMapTrapEventNotify(int id, int eventGroupId, int[]? param) => Heard.Add($"out {id}");
    }
}
