using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class GroundQueryTests : IDisposable
{
    public GroundQueryTests()
    {
        Scene.Clear();
        ObjectsBench.Slab(new(500, 10.5f, 0), 100, DrawObjectManager.GroundLayer);
        ObjectsBench.Slab(new(500, 50, 0), 20, layer: 19); // a step above the ground
        ObjectsBench.Slab(new(500, 200, 0), 20, layer: 20); // a bridge
        ObjectsBench.Slab(new(700, 60, 0), 100, DrawObjectManager.GroundLayer);
        ObjectsBench.Slab(new(900, 400, 0), 100, DrawObjectManager.GroundLayer);
    }

    public void Dispose() => Scene.Clear();

    [Theory]
    [InlineData(530, 0, true, 10.5f)]
    [InlineData(500, 0, false, 10.5f)]
    [InlineData(500, 0, true, 50f)]
    [InlineData(500, 190, true, 200f)]
    [InlineData(600, 0, true, 60f)] // a hole: the higher side
    [InlineData(800, 0, true, 230f)] // a hole under a cliff: between both
    [InlineData(-500, 7, true, null)]
    [InlineData(float.NaN, 7, true, null)]
    public void TheGroundIsTheHighestThingWithinAStep(float x, float y, bool floors, float? height)
    {
        Assert.Equal(height is not null, DrawObjectManager.testHitGround(x, y, 0, out float found, floors, noHitGround: false));
        Assert.Equal(height ?? y, found, 0.01);
    }

    [Fact]
    public void TheServerHearsOfTheLowestGroundAndTheHighestFloor()
    {
        Assert.True(new DrawObjectManager().getHitGroundInfo(500, 0, 0, out float ground, out float high));
        Assert.Equal(10.5, ground, 0.01);
        Assert.Equal(200, high, 0.01);
    }
}
