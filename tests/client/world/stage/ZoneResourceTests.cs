/*
 * Checks the client's list of zone files in its two roles: a record that is saved and compared
 * with what a server names, and a cache of loaded files with a budget. The fields give each test
 * its own data folder, game and list. Whether the cache holds a file is read from the file's
 * refCounter, 1 while held and 0 once let go.
 */
using util;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ZoneResourceTests : IDisposable
{
    private readonly OwnDataFolder _data = new();
    private readonly GameBench _bench = new();
    private readonly ZoneResourceList _list = new();

    public void Dispose()
    {
        // Undone in the reverse order of the fields above.
        _bench.Dispose();
        _data.Dispose();
    }

    [Fact]
    public void The_stored_list_comes_back_and_shared_files_carry_the_newest_version()
    {
        _list.setResourceZoneData(1, new(1, 10) { m_resourceSet = [Id("MW1", 5), Id("MM1", 6)] });
        // Zone 2 names a newer MW1, of size 9, so zone 1 has to expect size 9 as well once the
        // list is loaded.
        _list.setResourceZoneData(2, new(2, 20) { m_resourceSet = [Id("MW1", 9)] });
        Assert.True(_list.save());

        ZoneResourceList loaded = new();
        Assert.True(loaded.load());
        ZoneResourceList.ZoneData zone = loaded.getResourceZoneData(1)!;
        // Order doesn't matter, and a file the zone doesn't know (SN1) is no difference; an old
        // version, a missing file or another zone number is.
        Assert.True(zone.checkSameList(10, [Id("MM1", 6), Id("SN1", 1), Id("MW1", 9)]));
        Assert.False(zone.checkSameList(10, [Id("MM1", 6), Id("MW1", 5)]));
        Assert.False(zone.checkSameList(10, [Id("MW1", 9)]));
        Assert.False(zone.checkSameList(11, [Id("MM1", 6), Id("MW1", 9)]));

        wrap.RecordStore.saveZoneResourceList(ZoneResourceList.SAVE_ID_ZONERESOURCEDATA, "{\"m_zoneList\":[{}]}", "whatever");
        Assert.False(loaded.load());
    }

    [Fact]
    public void The_cache_keeps_its_budget_and_lets_go_of_what_leaves()
    {
        CacheResourceInfo large = Admit("MM1", 2_000_000), small = Admit("MW1", 1_500_000);
        Assert.Same(large, _list.getResourceCache(Id("MM1", 2_000_000)));
        Assert.Null(_list.getResourceCache(Id("MM1", 3)));

        CacheResourceInfo third = Admit("MW2", 500_000);
        // Both fit at 3,500,000 bytes; 500,000 more push one out. The sum leaves open which one
        // goes.
        Assert.Equal((1, 1), (large.refCounter + small.refCounter, third.refCounter));

        Assert.False(_list.setResourceCache(Id("MW2", 3), third, force: true)); // changed on the device
        Assert.Equal(0, third.refCounter);

        Admit("MM2", 3_000_000);
        Assert.Equal(0, large.refCounter + small.refCounter);
    }

    [Fact]
    public void The_files_of_the_present_zone_stay_however_large_they_are()
    {
        CacheResourceInfo old = Admit("MW9", 1_000_000);
        // The game's present files are exempt from the budget: 6,000,000 bytes stay, while MW9,
        // which isn't among them, leaves.
        _bench.Game.m_resourceIdDataSet = [Id("MP1", 5_000_000), Id("MW1", 1_000_000)];
        CacheResourceInfo map = Admit("MP1", 5_000_000), walls = Admit("MW1", 1_000_000);
        Assert.Equal((0, 1, 1), (old.refCounter, map.refCounter, walls.refCounter));
    }

    private static ResourceIdDataSet Id(string id, int size) => new(id, Util.makeHash(new byte[size]), size);

    private CacheResourceInfo Admit(string id, int size)
    {
        CacheResourceInfo file = new(new byte[size], id, false);
        Assert.True(_list.setResourceCache(Id(id, size), file, force: true));
        return file;
    }
}
