using Xunit;
using yxMobile;
using zq3d;

namespace ClientTests;

public sealed class CharacterSearchTests : IDisposable
{
    private readonly ObjectsBench _bench = new();

    public CharacterSearchTests()
    {
        var image = new HandImage();
        image.Add(16, 1, x: 0, z: -50);
        image.Add(16, 2, x: 0, z: 60).HitPoints(0);
        image.Add(16, 3, x: 0, z: 70).Flags(DrawObjectManagerObject.STATE_FLAG_NO_TARGET);
        image.Add(16, 4, x: 87, z: 50); // sixty degrees to the side
        image.Add(1, 5, x: 0, z: 120).Flags(0, DrawObjectManagerObject.STATE_FLAG2_ENABLE_ATTACK_TO);
        image.Add(1, 6, x: 0, z: 130).Flags(0, DrawObjectManagerObject.STATE_FLAG2_PVP_ALLY_SKILL_AFFECT_TO);
        image.Add(1, 7, x: 0, z: 140);
        image.Add(16, 8, x: 0, z: 900);
        _bench.Show(image);
        _bench.Run(ObjectsBench.Step);
    }

    private DrawObjectManager Objects => _bench.Objects;

    public void Dispose() => _bench.Dispose();

    [Theory]
    [InlineData(16, false, null, 0, new[] { 1, 2, 4 })]
    [InlineData(16, false, null, 1, new[] { 1, 4 })]
    [InlineData(16, false, null, -1, new[] { 2 })]
    [InlineData(16, false, -1f, 1, new[] { 4 })]
    [InlineData(17, false, 45f, 1, new[] { 5, 6, 7 })]
    [InlineData(17, true, 61f, 1, new[] { 4, 5, 6, 7 })]
    [InlineData(16, true, null, 1, new[] { 1, 4, 5 })]
    [InlineData(1, true, null, 1, new[] { 6 })]
    public void SearchesFindTheNearestOfTheWantedKind(int groups, bool pvp, float? angle, int alive, int[] ids)
    {
        _bench.Game.setMapTypeFlags(pvp ? GameDataSet.MAPTYPE_FLAG_PVP_ZONE : 0);
        var found = new List<util.Util.QSData>();
        Objects.getNearGroupObjectUseDC(DrawObjectManager.SORTLIST_MYPOS, found, angle is null ? null : Vector3D.zAxis, angle ?? -1, limitRange: 500, groups,
            maxNum: 10, alive, checkNoTarget: true, checkNoTouch: true);
        Assert.Equal(ids, found.Select(static record => ((DrawObjectManagerObject)record.m_param!).m_characterId));
    }

    [Fact]
    public void TheGameDoesNotReplaceThePlayersChoice()
    {
        Objects.setSelect(16, 1, userSelect: false);
        Objects.setSelect(16, 4, userSelect: true);
        Objects.setSelect(16, 8, userSelect: false);
        Assert.Equal((4, true), (Objects.getSelect()!.m_characterId, Objects.checkAttachRange()));

        Objects.resetUserSelect();
        Objects.setSelect(16, 8, userSelect: false);
        Assert.Equal((8, false), (Objects.getSelect()!.m_characterId, Objects.checkAttachRange()));
    }
}
