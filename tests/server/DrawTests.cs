/*
 * Plays prize boxes, gachas and lottery tickets against a running LocalWorld and checks what the
 * server answers and what it keeps. The tests log in through Enter, then send packets with
 * GameClient or call the character's own state, such as BoxShelf and GachaAccount, directly. Draw
 * packs one gacha request and hands back the code in its answer. Expect waits for a packet, so
 * server state is read after it. The world stands still, and a test that needs time to pass moves
 * it with Advance or SkipDay.
 */
using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>Draws are paid once, and what cannot be done is refused in the way that the client's windows show.</summary>
public sealed class DrawTests
{
    [Fact]
    public async Task A_prize_leaves_its_box_only_for_a_bag_with_room()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await Enter(world);
        Character me = world.Characters.Single();
        PrizeBox box = me.Roster.State<BoxShelf>().Find("lantern")!;
        me.Belongings.Grant(new Goods(Kx: 100));
        // The tuple is worked out from left to right: the first play leaves its prize unsettled,
        // so the second is refused and draws nothing. That is why Single finds exactly one prize
        // below.
        Assert.Equal((BoxResult.Done, BoxResult.StillAtWork), (box.Play(me, 1), box.Play(me, 1)));
        int kind = box.Waiting.Single().Kind.Id, capacity = me.Bag.Capacity;

        me.Bag.Capacity = 0;
        Assert.Equal((1, 0, 1), await Take(kind, count: 1)); // the request was right, and the notice tells why nothing moved
        me.Bag.Capacity = capacity;
        // One prize waits, so a request for two moves nothing, not even that one. The next call
        // takes it, and the call after that finds none left and gets notice 0 as well.
        Assert.Equal((1, 0, 1), await Take(kind, count: 2));
        Assert.Equal((1, 1, 0), await Take(kind, count: 1));
        Assert.Equal((1, 0, 0), await Take(kind, count: 1));

        async Task<(int Answer, int Notice, int Waiting)> Take(int item, int count)
        {
            await client.Send(CL_BOXGACHA_ITEM_COMMAND_REQUEST, to => to.Text32("lantern").U8(0).U16(1).I32(item).I32(count));
            int answer = new ByteReader(await client.Expect(SV_BOXGACHA_ITEM_COMMAND_RESULT)).I32();
            int notice = new ByteReader(await client.Expect(SV_BOXGACHA_ITEM_COMMAND_NOTIFY)).I32();
            // Read after the notice has come, so the count shows the box as the request left it.
            return (answer, notice, box.Waiting.Sum(static one => one.Count));
        }
    }

    /// <summary>While something is left in it, a player would lose by a new one: what was drawn has made its best prizes likelier.</summary>
    [Fact]
    public async Task A_box_that_opened_when_the_clock_was_ahead_gives_way_once_it_is_empty()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await Enter(world);
        Character me = world.Characters.Single();
        BoxShelf boxes = me.Roster.State<BoxShelf>();
        PrizeBox full = boxes.Find("harbour")!, empty = boxes.Find("lantern")!;
        me.Belongings.Grant(new Goods(Kx: 1_000_000));
        // Without Confirm the next play would answer StillAtWork and end the loop after one prize.
        // The large grant keeps money from ending it, and the check of Left below proves that the
        // box ran empty.
        while (empty.Play(me, 1) == BoxResult.Done)
        {
            empty.Confirm(empty.Unconfirmed!.Id);
        }
        // At the present date the empty box stays too: being empty is not enough to be replaced.
        boxes.OpenNext(DateTimeOffset.UtcNow);
        Assert.Equal([full, empty], [boxes.Find("harbour"), boxes.Find("lantern")]);
        Assert.Equal(0, empty.Left);

        // Seen from nine years back, both boxes opened in the future. The one with prizes stays
        // the same object, and the empty one gives way to a filled one.
        boxes.OpenNext(DateTimeOffset.UtcNow.AddYears(-9));
        Assert.Same(full, boxes.Find("harbour"));
        Assert.NotEqual(0, boxes.Find("lantern")!.Left);
    }

    [Fact]
    public void Each_prize_of_a_box_has_a_picture() => Assert.DoesNotContain(
        BoxKind.All.SelectMany(static box => box.Prizes), static prize => Packages.Look($"thumbnail/large/{prize.Kind.Id}_0_thumbnail_l.png") is null);

    [Fact]
    public async Task A_free_play_is_free_once()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await Enter(world);
        // The two plays differ in their transaction text, so the second is a request of its own
        // and is refused with -104.
        Assert.Equal((0, -104), (await Play("a"), await Play("b")));

        Task<int> Play(string transaction) => Draw(client, type: 0, "1001", mode: 4, transaction);
    }

    [Fact]
    public async Task Lottery_tickets_come_anew_each_day()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await Enter(world);
        // The second ticket of a day is refused with -102; after SkipDay the same request passes
        // again.
        Assert.Equal((0, -102), (await Play("a"), await Play("b")));
        world.SkipDay();
        Assert.Equal(0, await Play("c"));

        Task<int> Play(string transaction) => Draw(client, type: 2, "free_ticket_0", mode: 6, transaction);
    }

    [Fact]
    public async Task A_newcomer_is_invited_until_the_first_play_is_done()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        world.GuidesNewcomers = true;
        await using GameClient client = await Enter(world);
        Character me = world.Characters.Single();
        lock (world.Gate)
        {
            me.SetLevel(9);
        }
        // The world has to step once after the level has risen before an invitation waits for the
        // client.
        world.Advance(TimeSpan.FromSeconds(1));
        const int failed = -1, read = 10, played = 30;
        await client.Send(CL_GACHA_POINT_REQUEST); // its answer takes along what waits
        Assert.Equal(read, new ByteReader(await client.Expect(SV_GACHA_TUTORIAL_STATUS_NOTIFY)).I32());
        await client.Expect(SV_GACHA_POINT_NOTIFY);
        // Told in this order to one account: -1 and 10 leave HasLearned false, 30 sets it, and a
        // later -1 takes it back.
        Assert.Equal((false, false, true, false), (await Tell(failed), await Tell(read), await Tell(played), await Tell(failed)));

        async Task<bool> Tell(int state)
        {
            await client.Send(CL_GACHA_TUTORIAL_STATUS_RESPONSE, to => to.I32(state));
            // The status is followed by a request that has an answer: once that is here, the
            // status sent before it has been handled and HasLearned can be read.
            await client.Send(CL_GACHA_POINT_REQUEST);
            await client.Expect(SV_GACHA_POINT_NOTIFY);
            return me.Roster.State<GachaAccount>().HasLearned;
        }
    }

    /// <returns>The server's code; 0 when it is done.</returns>
    private static async Task<int> Draw(GameClient client, int type, string gacha, int mode, string transaction)
    {
        await client.Send(CL_ITEM_GACHA_PLAY_REQUEST, to => to.I32(0).I32(type).Text32(gacha).I32(mode).I32(1).Text32(transaction).I32(0).I32(0));
        var answer = new ByteReader(await client.Expect(SV_ITEM_GACHA_PLAY_REQUEST_ANSWER));
        // An int and a byte stand before the code and are read to get past them.
        answer.I32();
        answer.U8();
        return answer.I32();
    }

    private static async Task<GameClient> Enter(LocalWorld world)
    {
        GameClient client = await world.LogIn();
        await client.Enter("Mira");
        return client;
    }
}
