/*
 * Sends reinforcement, limit break and refinement requests to a smith in a local world, as a
 * client would, and compares the answers with what the server holds. The local helpers write a
 * request and return the first number of its answer, where 0 is success and a negative number a
 * refusal. The steps of the long test build on each other: balances, counts and levels carry over,
 * so a changed price or amount shifts the later expectations. One further test checks a bare rule,
 * and the last follows a garment that did not fit into the bag.
 */
using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>The smith takes everything or nothing, and only what was foreseen rightly.</summary>
public sealed class ForgeTests
{
    private const int Sword = 101, Katana = 115, Ore = 505, Mithril = 571, Stone = 572, Clover = 573, Band = 391, Fibre = 574;

    /// <summary>
    /// Two of them, since one is refined by being fed the other.
    /// </summary>
    private static readonly int[] s_katanas = [Katana, Katana];

    [Fact]
    public async Task A_sword_is_reinforced_its_limit_broken_and_its_extras_refined()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.EnterZone(await client.Create("Mira"));
        // Expect drops whatever came before this message, and the character is looked up in the
        // world after the entry has been handled.
        await client.Expect(SV_REINFORCE_SETTING_NOTIFY2);
        Character me = world.Characters.Single();
        me.Belongings.Grant(new Goods(Korb: 99_500, Kx: 5_000)
        {
            Items = [.. s_katanas.Select(static id => (Catalogue.Find(id), 1)), .. new[] { Ore, Mithril, Stone, Clover, Fibre }.Select(static id => (Catalogue.Find(id), 50)),
                (Catalogue.Find(Band), 1)],
        });
        Item sword = Have(Sword), katana = Have(Katana), band = Have(Band);

        // 4 ores of 50: levels at 20, 60, 120 and 200
        string before = State();
        // Four ores give 4 * 50 = 200 experience, so a client that foresees 201 is refused. The
        // next line foresees that rightly but offers 199 for a price of 200.
        Assert.Equal(-8, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, sword, 200, 201, Ore, 4));
        Assert.Equal(-4, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, sword, 199, 200, Ore, 4));
        Assert.Equal(-2, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, sword, 200, 200, Sword, 1)); // into itself
        // Price and experience fit eleven ores, 11 * 50 = 550, so the refusal is about their
        // number; ten at once are accepted below.
        Assert.Equal(-7, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, sword, 550, 550, Ore, 11));
        Assert.Equal(before, State());
        int attack = me.Strength.Attack;
        Assert.Equal(0, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, sword, 200, 200, Ore, 4));
        // 46 ores are 50 less 4. The balance was 100,000 with the 500 that a new character has,
        // less the price of 200.
        Assert.Equal((4, 200, 46, 99_800L), (sword.State<Forging>().Level, sword.State<Forging>().Exp, me.Bag.CountOf(Have(Ore).Kind), me.Belongings.Korb));
        Assert.True(me.Strength.Attack > attack);

        // The cap of its rarity is 15, less the 3 limits that are whole: 1560 experience
        Assert.Equal(0, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, sword, 500, 500, Ore, 10));
        Assert.Equal(0, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, sword, 500, 500, Ore, 10));
        Assert.Equal(0, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, sword, 360, 360, Ore, 8));
        Assert.Equal(-3, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, sword, 0, 0, Ore, 1));
        Assert.Equal((12, 2), (sword.State<Forging>().Level, sword.State<Forging>().Extras.Count));

        // 50 + 50 * 500 * 12 / 10000
        me.State<Luck>().Always = false;
        // The price is 50 + 30 = 80 at level 12. This attempt was allowed and failed, so it costs
        // its fee and the clover, unlike the two refusals after it.
        Assert.Equal(-10, await Break(sword, 80, (Clover, 1)));
        Assert.Equal(-4, await Break(sword, 50, (Stone, 1)));
        Assert.Equal(-9, await Break(sword, 80, (Clover, 1), (Stone, 1)));
        // 99,800 - 500 - 500 - 360 - 80 = 98,360, and 49 clovers of 50: the failed attempt was
        // paid for once.
        Assert.Equal((0, 49, 98_360L), (sword.State<Forging>().Breaks, me.Bag.CountOf(Have(Clover).Kind), me.Belongings.Korb));
        me.State<Luck>().Always = true;
        Assert.Equal(0, await Break(sword, 80, (Stone, 1)));
        Assert.Equal(1, sword.State<Forging>().Breaks);

        Assert.Equal(-2, await Refine(CL_REINFORCE_REFINE_COMMAND_REQUEST, sword, 0, Mithril, 1)); // too common
        Assert.Equal(0, await Reinforce(CL_REINFORCE_COMMAND_REQUEST, katana, 200, 200, Ore, 4));
        Assert.Equal(-8, await Refine(CL_REINFORCE_REFINE_COMMAND_REQUEST, katana, 100, Ore, 2));
        Assert.Equal(0, await Refine(CL_REINFORCE_REFINE_COMMAND_REQUEST, katana, 100, Mithril, 1));
        Assert.Equal(0, await Refine(CL_REINFORCE_REFINE_COMMAND_REQUEST, katana, 100, Katana, 1)); // another one of its kind, without a fee
        // 98,360 less 80 for the limit break, 200 for the katana's levels and 100 for the mithril
        // is 97,980. The second katana is used up, which leaves one.
        Assert.Equal((1, 97_980L, 1), (katana.State<Forging>().Extras.Count, me.Belongings.Korb, me.Bag.CountOf(katana.Kind)));

        // Garments are paid for in Kx: 5,000 - 300 = 4,700.
        Assert.Equal(0, await Reinforce(CL_DRESSUP_REINFORCE_COMMAND_REQUEST, band, 300, 300, Fibre, 1));
        Assert.Equal((3, 4_700L), (band.State<Forging>().Level, me.Belongings.Points.Kx));

        // Takes the first match in the bag, so of two katanas it finds the same one as long as the
        // order holds. Throws when there is none.
        Item Have(int kind) => me.Bag.All.First(item => item.Kind.Id == kind);

        // Balance, counts and experience in one text, so that comparing two of them shows whether
        // a refused request has taken or changed any of these.
        string State() => $"{me.Belongings.Korb} {string.Join(' ', me.Bag.All.Select(static item => $"{item.Id}x{item.Count} {item.State<Forging>().Exp}"))}";

        async Task<int> Reinforce(int request, Item target, long price, int exp, int material, int count)
        {
            await client.Send(request, to =>
            {
                to.I32(1).I64(target.Id).I64(price).I32(exp).U8(count);
                for (int i = 0; i < count; i++)
                {
                    // One id for each unit: four ores from a single stack are the same id four
                    // times.
                    to.I64(Have(material).Id);
                }
            });
            // Relies on the answer's id being the request's id plus one, which lets one helper
            // serve both weapons and garments.
            return new ByteReader(await client.Expect(request + 1)).I32();
        }

        async Task<int> Break(Item target, long price, params (int Kind, int Count)[] given)
        {
            await client.Send(CL_LIMIT_BREAK_COMMAND_REQUEST, to =>
            {
                to.I32(3).I64(target.Id).I64(price).U8(given.Length);
                foreach ((int kind, int count) in given)
                {
                    // Materials are named by kind and count here, not by the id of an item as in
                    // the other two requests.
                    to.I32(kind).U8(count);
                }
            });
            return new ByteReader(await client.Expect(SV_LIMIT_BREAK_COMMAND_RESULT)).I32();
        }

        async Task<int> Refine(int request, Item target, long fee, int material, int count)
        {
            // Leaves the target out, or a katana refined with a katana could be offered as its own
            // material.
            long id = me.Bag.All.First(item => item.Kind.Id == material && item != target).Id;
            await client.Send(request, to => to.I64(target.Id).I64(fee).I32(1).I64(id).I32(count));
            return new ByteReader(await client.Expect(request + 1)).I32();
        }
    }

    [Fact]
    public void The_most_experience_that_a_piece_can_have_passes_to_one_for_another_place()
    {
        ForgeRule legend = ForgeRule.Equipment.First(static rule => rule.Rarity == Rarity.Legend);
        // 0xFFFFFF is 16,777,215, so about 15 percent of it passes on when the place differs.
        Assert.Equal(2_517_332, legend.ExpAs(legend, gathered: 0xFFFFFF, samePlace: false)); // as the client shows it
    }

    [Fact]
    public async Task A_garment_that_a_full_bag_left_in_the_box_is_told_of_also_when_the_smith_refuses_it()
    {
        const int box = 6;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient client = await world.LogIn();
        await client.EnterZone(await client.Create("Mira"));
        await client.Expect(SV_REINFORCE_SETTING_NOTIFY2);
        Character me = world.Characters.Single();
        // The two bands come last in the bag, from where the next line picks the target and the
        // one to be left outside.
        me.Belongings.Grant(Goods.Of(Catalogue.Find(Band), 2));
        (Item target, Item left) = (me.Bag.All[^2], me.Bag.All[^1]);
        // Wearing takes the band out of the bag, so the capacity set next is one too small for it
        // to come back.
        Assert.True(Wear(left.Id));
        me.Bag.Capacity = me.Bag.All.Count;
        // Garment 0 undresses the slot. With no room in the bag the band has to go elsewhere,
        // which the next check confirms.
        Assert.True(Wear(0));
        Assert.DoesNotContain(left, me.Bag.All);
        // Offers the band from the box as material with a price and experience of 0, which the
        // smith refuses.
        await client.Send(CL_DRESSUP_REINFORCE_COMMAND_REQUEST, to => to.I32(1).I64(target.Id).I64(0).I32(0).U8(1).I64(left.Id));
        // The calls run from left to right, so the three list numbers stand in the order in which
        // the messages came.
        Assert.Equal((Bag.Carried, box, Bag.Carried), (await NextList(), await NextList(), await NextList())); // the gift first
        Assert.NotEqual(0, new ByteReader(await client.Expect(SV_DRESSUP_REINFORCE_COMMAND_RESULT)).I32());
        // The band has moved into the bag although the request was refused and the capacity has
        // not been raised.
        Assert.Contains(left, me.Bag.All);

        // The slot comes from the band's kind and not from the argument, so that 0 clears the very
        // slot that was filled.
        bool Wear(long garment) => me.State<Wardrobe>().Change(me, set: 1, left.Kind.Wear!.Slot, new(garment, 0, HiddenLook.Nothing, []));

        // The fifth byte of the message tells which list it is about.
        async Task<int> NextList() => (await client.Expect(SV_SYNC_ITEMDATA_OPERATION_NOTIFY))[4];
    }
}
