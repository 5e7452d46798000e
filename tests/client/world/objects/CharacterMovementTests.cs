using Wire;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class CharacterMovementTests : IDisposable
{
    private readonly ObjectsBench _bench = new();
    private readonly HandImage _image = new();

    private DrawObjectManager Objects => _bench.Objects;

    public void Dispose() => _bench.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlayerWalksEvenlyWhateverPlacesTheImagesBringMeanwhile(bool alongRoute)
    {
        if (alongRoute)
        {
            _bench.KnowWalkableGround();
        }
        HandImage.Block record = _image.Add(1, 5, x: 100, z: 100).WalksTo(400, 500);
        _bench.Show(_image);
        DrawObjectManagerObject walker = Objects.getChara(1, 5)!;
        Vector3 before = walker.m_nowPos.m_value;
        for (int second = 1; second <= 4; second++)
        {
            _bench.Run(1, () =>
            {
                Assert.Equal(2, Vector3.Distance(before, walker.m_nowPos.m_value), 0.01);
                Assert.InRange(walker.m_nowRotate, 35, 38);
                before = walker.m_nowPos.m_value;
            });
            record.At(120 + 60 * second, 120 + 80 * second).WalksTo(400, 500);
            _image.SendTo(Objects);
        }

        record.At(400, 500).Put(265, 2, 350);
        for (int image = 0; image < 2; image++)
        {
            _image.SendTo(Objects);
            _bench.Run(1.5f);
        }
        Assert.Equal(0, Vector3.Distance(new(400, ObjectsBench.Ground, 500), walker.m_nowPos.m_value), 2.0);
        Assert.Equal(350, walker.m_nowRotate);
    }

    [Theory]
    [InlineData(1, 0, 250)]
    [InlineData(64, 0, 100)] // a second of walking, then a second and a half of rest
    [InlineData(64, 1, 250)]
    public void OnlyOthersThanPlayersRestOnTheirWay(int group, int withoutPauses, float walked)
    {
        _image.Add(group, 5, x: 0, z: 0).WalksTo(0, 1000).Put(3177, 1, withoutPauses);
        _bench.Show(_image);
        _bench.Run(2.5f);
        Assert.Equal(walked, Objects.getChara(group, 5)!.m_nowPos.getZ(), 5.0);
    }

    [Fact]
    public void ANewJumpCounterPutsACharacterThereAtOnce()
    {
        HandImage.Block record = _image.Add(1, 5, x: 0, z: 0);
        _bench.Show(_image);
        record.At(3000, 40).Put(1737, 1, 1);
        _image.SendTo(Objects);
        Assert.Equal(new(3000, ObjectsBench.Ground, 40), Objects.getChara(1, 5)!.m_nowPos.m_value);
    }

    [Fact]
    public void AMonsterThatHatesThePlayerStopsShortAndRestsBeforeItFollowsAgain()
    {
        _image.Add(16, 5, x: 0, z: 300).Put(63, 2, 11).Put(1721, 4, ObjectsBench.Me).Put(1727, 1, DrawObjectManagerObject.PARAM_AI_MODE_PURSUITATTACK);
        _bench.Show(_image);
        _bench.Game.setMyModel(new());
        DrawObjectManagerObject monster = Objects.getChara(16, 5)!;
        _bench.Run(2.1f);
        Assert.Equal(19 + 11 + 70, monster.m_nowPos.getZ(), 2.0);

        _bench.Game.m_myPos.setZ(-150);
        _bench.Run(1);
        Assert.Equal(100, monster.m_nowPos.getZ(), 2.0);
        _bench.Run(3);
        Assert.Equal(-50, monster.m_nowPos.getZ(), 2.0);
    }

    [Theory]
    [InlineData(350, 10, 355)]
    [InlineData(10, 350, 5)]
    [InlineData(-90, 268, 268)]
    public void TurnsTakeTheShorterWay(float from, float to, float after)
    {
        var character = new DrawObjectManagerObject(1) { m_nowRotate = from, m_goalRotate = to };
        Assert.Equal(after != to, Objects.AdjustRotate(character, rotSpeed: 5, oneFrameLate: 1, forceSetRotate: false));
        Assert.Equal(after, character.m_nowRotate);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10000)]
    public void AJumpRisesAndFallsInAnArcAndEndsOnTheGround(int forward)
    {
        _image.Add(1, 5, x: 1000, z: 1000);
        _bench.Show(_image);
        _bench.KnowWalkableGround();
        DrawObjectManagerObject jumper = Objects.getChara(1, 5)!;
        byte[] notice = new ByteWriter().U8(1).I32(5).I32(1000).I32(20).I32(1000).U16(0).I32(0).I32(0).I32(forward).Written.ToArray();
        Objects.recvCharacterJumpingNotify(new(notice, 0, notice.Length));

        var heights = new List<float> { ObjectsBench.Ground };
        _bench.Run(1, () => heights.Add(jumper.m_nowPos.getY()));

        Assert.Equal(ObjectsBench.Ground + 50, heights.Max(), 4.0);
        Assert.All(heights.Zip(heights.Skip(1)), static pair => Assert.InRange(pair.First - pair.Second, -6.1f, 6.1f));
        Assert.Equal((true, ObjectsBench.Ground, 0), (jumper.m_isGround, heights[^1], jumper.m_doubleJumpCounter));
        Assert.Equal(forward == 0 ? 1000 : 1050, jumper.m_nowPos.getZ(), 2.0);
    }
}
