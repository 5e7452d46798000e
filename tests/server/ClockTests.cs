using Server;
using Xunit;

namespace ServerTests;

/// <summary>Somebody sets the machine's clock. Nothing that the world gives from time to time may wait for a date that was wrong.</summary>
public sealed class ClockTests : IDisposable
{
    private static readonly DateTimeOffset s_today = new(2026, 5, 4, 1, 2, 3, TimeSpan.Zero);

    private readonly SetClock _clock = new();

    public ClockTests() => Clock.Source = _clock;

    public void Dispose() => Clock.Source = TimeProvider.System;

    [Theory]
    [InlineData(2035)]
    [InlineData(2020)]
    public async Task After_a_start_with_a_wrong_date_all_can_be_had_again(int wrongYear)
    {
        _clock.Now = s_today.AddYears(wrongYear - s_today.Year);
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.Enter("Mira");
        Character me = world.Characters.Single();
        BoxShelf boxes = me.Roster.State<BoxShelf>();
        OrePool ore = world.Feature<OrePool>();
        me.Belongings.Grant(new Goods(Korb: 1_000_000, Kx: 1_000_000));
        me.Bag.Capacity = 10_000;
        (int drawn, int found) = (Empty(), Search());
        Assert.True(drawn > 0 && found > 0);

        _clock.Now = s_today;
        boxes.OpenNext();
        Assert.Equal((drawn, found), (Empty(), Search()));
        Assert.All(GachaKind.All, kind => Assert.True(world.Feature<Gachas>().IsOpen(kind)));
        boxes.OpenNext();
        Assert.Equal((0, 0), (Empty(), Search())); // once

        int Empty()
        {
            int draws = 0;
            for (PrizeBox box = boxes.Find("lantern")!; box.Play(me, 1) == BoxResult.Done; draws++)
            {
                box.Confirm(box.Unconfirmed!.Id);
            }
            return draws;
        }

        int Search()
        {
            int finds = 0;
            for (; ore.Search(me) is not null; finds++)
            {
            }
            return finds;
        }
    }

    /// <summary>What was drawn from a box makes its best prizes likelier, so a player would lose by a new one.</summary>
    [Fact]
    public void A_box_from_a_wrong_date_that_still_holds_prizes_stays()
    {
        _clock.Now = s_today.AddYears(9);
        var boxes = new BoxShelf();
        PrizeBox[] before = [.. boxes.All];
        _clock.Now = s_today;
        boxes.OpenNext();
        Assert.Equal(before, boxes.All);
    }

    /// <summary>Only its date is set; the time that passes is the machine's.</summary>
    private sealed class SetClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = s_today;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
