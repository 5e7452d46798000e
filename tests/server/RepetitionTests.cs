/*
 * Sends requests that list the same item several times and checks that the server treats it as the
 * single thing it is. The test first fills bag, shared storage and prize shelf, then keeps a table
 * of request bodies that take the number of repetitions as an argument. The table is sent twice:
 * with three repetitions, when nothing may change, and with one, when something must. State turns
 * everything compared into one string, and Send waits until the server has dealt with the request.
 */
using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>Whoever has one of a thing and names it several times in a request gets, stores, sells or spends nothing.</summary>
public sealed class RepetitionTests
{
    private const int Berry = 401, Herb = 402, Sword = 101, Halberd = 105, Katana = 115, Ore = 505, Mithril = 571, Stone = 572, Clover = 573;

    [Fact]
    public async Task A_thing_that_is_named_several_times_is_there_once()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.Enter("Mira");
        Character me = world.Characters.Single();
        Bag stored = me.Roster.State<SharedStorage>().Bag;
        List<Item> prizes = me.Roster.State<BoxShelf>().Find("lantern")!.Waiting;
        // One of each material is granted, so a list that names it three times asks for more than
        // there is. The Korb pays for requests that cost money.
        me.Belongings.Grant(new Goods(Korb: 10_000) { Items = [.. new[] { Halberd, Katana, Ore, Mithril, Stone, Clover }.Select(static id => (Catalogue.Find(id), 1))] });
        stored.Add(me.Belongings.Make(Catalogue.Find(Herb), count: 2));
        prizes.AddRange([me.Belongings.Make(Catalogue.Find(Herb), count: 1), me.Belongings.Make(Catalogue.Find(Berry), count: 1)]);
        Item katana = Have(Katana);
        katana.State<Forging>().Learn(ForgeRule.Of(katana.Kind)!, exp: 80, new Random(1)); // one level
        // The ids are taken now, as the requests below use up some of these items and a later
        // search would no longer find them.
        long berries = Have(Berry).Id, herbs = stored.All.Single().Id, halberd = Have(Halberd).Id, ore = Have(Ore).Id, mithril = Have(Mithril).Id, sword = Have(Sword).Id;

        // Each with how often it names the thing
        (int Id, Action<ByteWriter, int> Body)[] requests =
        [
            (CL_BOXGACHA_ITEM_COMMAND_REQUEST, (to, times) => Repeat(to.Text32("lantern").U8(0).U16(times), times, () => to.I32(Herb).I32(1))),
            (CL_BOXGACHA_ITEM_COMMAND_REQUEST, (to, times) => Repeat(to.Text32("lantern").U8(1).U16(times), times, () => to.I32(Berry).I32(1))),
            (CL_SHARED_STORAGE_ITEM_COMMAND_REQUEST, (to, times) => Repeat(to.I32(1).I32(1).U16(times).U8(1), times, () => to.I64(berries).U16(3)).I32(0)),
            (CL_SHARED_STORAGE_ITEM_COMMAND_REQUEST, (to, times) => Repeat(to.I32(1).I32(1).U16(times).U8(0), times, () => to.I64(herbs).U16(2)).I32(0)),
            (CL_BULK_ITEM_COMMAND_NOTIFY, (to, times) => Repeat(to.I32(1).U16(times), times, () => to.I64(halberd).U16(1))),
            (CL_REINFORCE_COMMAND_REQUEST, (to, times) => Repeat(to.I32(1).I64(sword).I64(50 * times).I32(50 * times).U8(times), times, () => to.I64(ore))),
            (CL_REINFORCE_REFINE_COMMAND_REQUEST, (to, times) => Repeat(to.I64(katana.Id).I64(100).I32(times), times, () => to.I64(mithril).I32(times > 1 ? 3_000_000 : 1))),
            (CL_LIMIT_BREAK_COMMAND_REQUEST, (to, times) => Repeat(to.I32(3).I64(sword).I64(80).U8(1 + times).I32(Stone).U8(1), times, () => to.I32(Clover).U8(1))),
        ];

        // One snapshot serves the whole first round, since none of the refused requests may leave
        // a trace. Bodies that state totals scale them too: the ore request says 50 for one ore
        // and 150 for three, so that the repetition is what is tested and not a wrong sum.
        string before = State();
        foreach ((int id, Action<ByteWriter, int> body) in requests)
        {
            await Send(id, to => body(to, 3));
            Assert.Equal(before, State());
        }

        // The control round names each thing once. Here each request changes something, so the
        // snapshot is taken anew before each one.
        foreach ((int id, Action<ByteWriter, int> body) in requests)
        {
            before = State();
            await Send(id, to => body(to, 1));
            Assert.NotEqual(before, State()); // else the request was refused for another reason
        }

        Item Have(int kind) => me.Bag.All.First(item => item.Kind.Id == kind);

        // Items appear only by kind and count. A request that improves an item is therefore
        // noticed by the material or Korb it uses up.
        string State() => $"{me.Belongings.Korb}: {Show(me.Bag.All)} | {Show(stored.All)} | {Show(prizes)}";

        async Task Send(int id, Action<ByteWriter> body)
        {
            await client.Send(id, body);
            // A refused request might bring no answer to wait for. This harmless one is sent
            // behind it on the same connection, and its answer shows that the first has been
            // handled.
            await client.Send(CL_BUY_ITEM_BOX_SLOT_DATA_REQUEST); // answered after it
            await client.Expect(SV_BUY_ITEM_BOX_SLOT_DATA_RESULT);
        }
    }

    private static string Show(IEnumerable<Item> items) => string.Join(' ', items.Select(static item => $"{item.Kind.Id}x{item.Count}"));

    /// <summary>
    /// The callback writes to the same writer that is passed in, after the count that the caller
    /// has already written. Returning the writer lets the caller append what follows the list.
    /// </summary>
    private static ByteWriter Repeat(ByteWriter to, int times, Action write)
    {
        for (; times > 0; times--)
        {
            write();
        }

        return to;
    }
}
