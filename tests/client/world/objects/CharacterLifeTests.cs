using Engine;
using Wire;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>How characters come, change and go.</summary>
public sealed class CharacterLifeTests : IDisposable
{
    private readonly ObjectsBench _bench = new();
    private readonly HandImage _image = new();

    private DrawObjectManager Objects => _bench.Objects;

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void OfAThousandOnlyTheAllowedComeOneByOneButTheTargetAtOnce()
    {
        var crowd = new HandImage(9, slots: 1000);
        for (int id = 1; id <= 1000; id++)
        {
            crowd.Add(1, id, x: id, z: 0);
        }
        Objects.setCharaCreateMax(20);
        _bench.Game.setTargetState(TargetInfo.None with { Group = 1, Id = 900 }, userSelect: true, enableActionRange: false, enableAttack: false);
        crowd.SendTo(Objects);

        _bench.Run(0.72f);
        Assert.Equal(10 + 1, Objects.getCharaListNum());
        _bench.Run(3);
        Assert.Equal(20 + 1, Objects.getCharaListNum());
        Assert.NotNull(Objects.getChara(1, 900));
    }

    [Fact]
    public void BeyondTheLimitOnlyThoseAreDrawnThatMatter()
    {
        var crowd = new HandImage(9, slots: 14);
        for (int id = 1; id <= 10; id++)
        {
            crowd.Add(1, id, x: 200 * id, z: 0);
        }
        crowd.Add(64, 11, x: 150, z: 0).Flags(DrawObjectManagerObject.STATE_FLAG_ALWAYS_VISIBLE | DrawObjectManagerObject.STATE_FLAG_NO_TARGET);
        crowd.Add(16, 12, x: 5000, z: 0);
        _bench.Show(crowd);
        Objects.setCharaCreateMax(6);
        Objects.setSelect(1, 9, userSelect: true);
        _bench.Run(ObjectsBench.Step);

        Assert.Equal([11, 1, 2, 3, 4, 5, 6, 9, 12],
            Enumerable.Range(0, Objects.getDrawObjectListNum()).Select(i => Objects.getDrawCharaByIndex(i)!.m_characterId));
    }

    [Theory]
    [InlineData(1.0, 1, 5)] // some more, but never many more than are there
    [InlineData(0.2, -12, -3)]
    public void TheNumberThatIsDrawnFollowsTheFrameRate(double shareOfRate, int leastChange, int mostChange)
    {
        var crowd = new HandImage(9, slots: 45);
        for (int id = 1; id <= 45; id++)
        {
            crowd.Add(1, id, x: id, z: 0);
        }
        _bench.Show(crowd);
        double frame = 1 / (GameMain.SafeTargetFrameRate * shareOfRate);
        for (double time = 0; time < 16; time += frame)
        {
            Objects.updateDynamicCharaCreateMax();
            _bench.Clock.Pass(frame);
        }
        Assert.InRange(Objects.getDynamicCharaCreateMax() - 50, leastChange, mostChange);
    }

    [Theory]
    [InlineData(false, 9.9, true)]
    [InlineData(false, 10, false)]
    [InlineData(true, 0, false)]
    public void TheSelectedCharacterOutstaysTheOthersUnlessTheServerDeletesIt(bool deleted, double seconds, bool stays)
    {
        _image.Add(16, 1, x: 0, z: 0);
        _image.Add(16, 2, x: 0, z: 0);
        _bench.Show(_image);
        Objects.setSelect(16, 2, userSelect: true);
        if (deleted)
        {
            byte[] notice = new ByteWriter().U16(60000).I32(16).I32(2).Written.ToArray();
            Objects.recvDrawObjectDeleteNotify(new(notice, 0, notice.Length));
        }

        new HandImage().SendTo(Objects);
        _bench.Clock.Pass(seconds);
        new HandImage().SendTo(Objects);

        Assert.Null(Objects.getChara(16, 1));
        Assert.Equal((stays, stays ? 2 : 0), (Objects.getChara(16, 2) is not null, Objects.getSelectCharacterId()));
    }

    [Fact]
    public void ACharacterFallsOnceAndGetsUpWhereTheServerHasIt()
    {
        HandImage.Block record = _image.Add(16, 1, x: 0, z: 0);
        _bench.Show(_image);
        DrawObjectManagerObject beast = Objects.getChara(16, 1)!;
        foreach ((int hp, int x, int shape, int motion, float shownX) in ((int, int, int, int, float)[])
            [(-1, 0, 0, 3, 0), (0, 90, 0, 3, 0), (0, 90, 1, 2, 0), (5, 90, 1, 0, 90)]) // a new shape lies too
        {
            record.HitPoints(hp).At(x, 0).Put(3337, 1, shape);
            _image.SendTo(Objects);
            Assert.Equal((hp, motion, shownX), (beast.m_hp, beast.getMotion(), beast.m_nowPos.getX()));
        }
    }

    [Fact]
    public void OneLateImageDoesNotUndoAHitThatHasShown()
    {
        _image.Add(16, 1, x: 0, z: 0);
        _bench.Show(_image);
        DrawObjectManagerObject beast = Objects.getChara(16, 1)!;
        (beast.m_hp, beast.m_localDamaged) = (60, true);
        _image.SendTo(Objects);
        Assert.Equal(60, beast.m_hp);
        _image.SendTo(Objects);
        Assert.Equal(100, beast.m_hp);
    }

    [Theory]
    [InlineData(1, 50000, true, new[] { 4, 8, 10 })]
    [InlineData(1, 50000, false, new int[0])]
    [InlineData(64, 50001, false, new[] { 8 })]
    [InlineData(16, 1000, false, new[] { 4, 8, 10 })]
    [InlineData(16, -5, true, new[] { 4, 8, 10 })] // a model that nobody knows
    public void EquipmentFollowsTheOptionAndTheSameImageKeepsTheModel(int group, int model, bool option, int[] worn)
    {
        HandImage.Block record = _image.Add(group, 1, x: 0, z: 0).Put(12, 4, model).Put(241, 2, 3).Put(268, 1, 3);
        record.From(269).Put(0, 2, 4).Put(2, 4, 2100, 1).Put(12, 1, 1).From(72).Put(0, 2, 8).Put(6, 4, 2).From(72).Put(0, 2, 10).Put(2, 4, 2101, 2);
        Objects.setDispEquipOther(option);
        _bench.Show(_image);
        DrawObjectManagerObject character = Objects.getChara(group, 1)!;
        object? link = character.m_sprite!.findLinkModel();

        _image.SendTo(Objects);

        Assert.Equal(worn, character.m_attach.Select(static part => part.m_attachId));
        Assert.Same(link, character.m_sprite.findLinkModel());
    }

    [Fact]
    public void AbsurdRecordsCostNoError()
    {
        _image.Add(1, 1, int.MaxValue, int.MinValue).WalksTo(int.MinValue, int.MaxValue).Put(263, 2, 65535);
        _image.Add(16, 2, x: 0, z: 0).Put(59, 2, 65535, 65535, 65535).Put(268, 1, 255).Put(2527, 2, 65535).Put(77, 2, 65535);
        _image.Add(64, 3, x: 0, z: 0).Put(12, 4, 0).Put(241, 2, 65535, 65535, 65535).WalksTo(-50000, 70000);
        _image.Add(17, 4, x: 0, z: 0);
        _image.Add(1, 0, x: 0, z: 0);
        _image.Add(1, 1, x: 5, z: 5);
        _bench.KnowWalkableGround();
        long errors = Log.ErrorCount;

        _bench.Show(_image);
        _bench.Run(1);
        _bench.Show(_image);

        Assert.Equal((3, errors), (Objects.getCharaListNum(), Log.ErrorCount));
        Assert.True(float.IsFinite(Objects.getChara(1, 1)!.m_nowPos.getLength()));
    }
}
