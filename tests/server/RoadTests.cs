/*
 * Follows players from login through the lists, characters, zone, fights, items and logout, and
 * checks the messages as well as the state behind them. Each test gets a fresh world from
 * InitializeAsync, with clients that are made by the steps in RoadSteps. Time moves only through
 * Advance, which makes fights and wandering beasts repeatable. Notes from the world are gathered
 * in _notes, and most tests end by requiring that there are none. The private readers at the end
 * take apart the longer answers.
 */
using System.Security.Cryptography;
using Wire;
using Server;
using Xunit;
using static Wire.DOR9Index;
using static Wire.ProtocolIds;
using static ServerTests.RoadSteps;

namespace ServerTests;

/// <summary>A player's whole way, and every answer on it. Time stands still unless a test moves it.</summary>
public sealed class RoadTests : IAsyncLifetime
{
    /// <summary>
    /// Filled by the world's Noted event. A test that expects a smooth course checks at its end
    /// that this is empty.
    /// </summary>
    private readonly List<string> _notes = [];
    /// <summary>
    /// The null is only there until InitializeAsync has run, which xUnit awaits before the test
    /// itself.
    /// </summary>
    private LocalWorld _world = null!;

    public async ValueTask InitializeAsync()
    {
        _world = await LocalWorld.Start(standsStill: true);
        // Subscribed once the world has started, so notes from the start itself are not in the
        // list.
        _world.Noted += _notes.Add;
    }

    public async ValueTask DisposeAsync() => await _world.DisposeAsync();

    [Fact]
    public async Task A_player_logs_in_fetches_the_lists_creates_a_character_and_finds_it_again()
    {
        await using GameClient client = await _world.LogIn();
        await client.Send(CL_LOGIN_RESOURCE_LIST_REQUEST, to => to.I32(0x20004).Text32(client.PortalSession).Text32("").I32(1));
        Dictionary<string, byte[]> lists = ReadLists(await client.Expect(SV_LOGIN_RESOURCE_LIST_REQUEST_RESULT));
        // Keys come out in the order they were put in, so this checks the order of the lists in
        // the answer as well as their names.
        Assert.Equal(["FL000001", "FL000003", "FL000004", "FL000005"], lists.Keys);
        foreach ((string id, byte[] hash) in lists)
        {
            // The hash announced in the list must fit the file put together from its blocks, which
            // ties the two requests to each other.
            Assert.Equal(hash, MD5.HashData(await Fetch(client, id, 30720)));
        }

        await client.Send(CL_CHARACTER_LIST_REQUEST3, static to => to.U8(0));
        Assert.Equal(0, Number(await client.Expect(SV_CHARACTER_LIST_NOTIFY3), 16)); // none yet

        int id1 = await client.Create("Mira"), id2 = await client.Create("Otto");
        Assert.True(id1 > 0 && id2 > id1);
        // The name is taken, so the code comes back in place of an id.
        Assert.Equal(-1, await client.Create("Mira"));
        await client.Send(CL_CHARACTER_CHANGE_NAME_REQUEST, to => to.I32(id2).Text32("Ottilie"));
        Assert.Equal(0, Number(await client.Expect(SV_CHARACTER_CHANGE_NAME_RESULT), 0));
        Assert.True(await client.Create("Third") > 0);
        // Mira, Ottilie and Third fill the three places of the account, so a fourth is refused
        // with a code of its own.
        Assert.Equal(-4, await client.Create("Fourth"));
        await client.Send(CL_CHARACTER_DELETE_REQUEST, to => to.I32(id1));
        Assert.Equal(0, Number(await client.Expect(SV_CHARACTER_DELETE_RESULT), 0));

        await client.Send(CL_CHARACTER_LIST_REQUEST3, static to => to.U8(0));
        // Deleting Mira leaves the other two in their order, and the renamed one appears under its
        // new name.
        Assert.Equal(["Ottilie", "Third"], ReadNames(await client.Expect(SV_CHARACTER_LIST_NOTIFY3)));
        Assert.Empty(_notes);
    }

    [Fact]
    public async Task Two_players_enter_the_zone_see_each_other_and_all_who_live_there_and_talk()
    {
        await using GameClient one = await _world.LogIn("tobin"), two = await _world.LogIn("linnea");
        int mira = await one.Create("Mira"), otto = await two.Create("Otto");
        await one.EnterZone(mira);
        byte[] own = await one.Expect(SV_ONMAP_YOURCHARACTER_NOTIFY);
        Assert.Equal(mira, Number(own, 0));
        (int x, int z) = ((int)_world.Meadow.Start.Position.X, (int)_world.Meadow.Start.Position.Z);
        byte[] status = await one.Expect(SV_MY_PLSTATUS_NOTIFY12);
        // The status is a coded image behind eight plain bytes. Once expanded, the health stands
        // at a fixed offset in it.
        Assert.Equal(1000, Number(Expand(status.AsSpan(8)), PLS12.PLS_TBUF_POS_HP));
        await one.Expect(SV_SYNC_ITEMDATA_LIST_NOTIFY);
        await one.Expect(SV_AREAWARPDATA_NOTIFY2);
        await one.Expect(SV_ONMAP_BLOCK_END);
        await one.Send(CL_ONMAP_READY_NOTIFY);
        await one.Expect(SV_OPEN_ADVENTURE_NOTE_QUEST_DETAILS2);
        await two.EnterZone(otto);
        await two.Expect(SV_ONMAP_BLOCK_END);
        // Otto moves a little away from the start. Waiting for the response makes sure that the
        // server knows his place before Mira looks around.
        await two.Inform(x + 40, z + 10);
        await two.Expect(SV_INFORMATION_RESPONSE);

        byte[] image = await one.Look();
        (int Group, int Id, string Name)[] seen = Records(image);
        // No being may be listed twice. Group and id belong together here, since a villager and a
        // monster can both have the id 1.
        Assert.Equal(seen.Length, seen.Distinct().Count());
        Assert.Contains((Being.Players, otto, "Otto"), seen);
        // A player's own character is not among the others in the list.
        Assert.DoesNotContain(seen, s => s.Id == mira && s.Group == Being.Players);
        Assert.Contains((Being.People, 1, "Rowan the Trader"), seen);
        Assert.Equal(_world.Meadow.All.OfType<Monster>().Count(), seen.Count(static s => s.Group == Being.Monsters));

        await two.Send(CL_CHAT_MESSAGE_REQUEST, static to => to.I32(5).Text32("Hello!").U16(8));
        // The speaker hears the message too, so both clients must receive the same.
        foreach (GameClient client in (GameClient[])[one, two])
        {
            var chat = new ByteReader(await client.Expect(SV_CHAT_MESSAGE_NOTIFY));
            Assert.Equal((5, "Hello!"), (chat.I32(), chat.Text32()));
            // Eight bytes lie between the text and the speaker's name; they are skipped unchecked.
            chat.Bytes(8);
            Assert.Equal("Otto", chat.Text32());
        }
        await one.Send(CL_NPC_ACTION_SELSTART, to => to.I32(mira).I32(1).I32(1001));
        Assert.Equal(1, Second(await one.Expect(SV_NPC_ACTION_RESULT)));
        Assert.Empty(_notes);
    }

    /// <summary>
    /// Fights twice in one visit: first the player wins, then the player is made weak enough to
    /// lose, is revived and must stay at the place of revival.
    /// </summary>
    [Fact]
    public async Task A_fight_ends_with_a_dead_beast_or_a_player_who_wakes_at_the_start()
    {
        await using GameClient client = await _world.LogIn();
        int me = await client.Create("Mira");
        await client.EnterZone(me);
        await client.Expect(SV_ONMAP_BLOCK_END);
        Being beast = _world.Meadow.Find(Being.Monsters, 1)!;
        // Stands 30 units beside the beast, close enough to hit it.
        int x = (int)beast.Position.X + 30, z = (int)beast.Position.Z;
        await client.Inform(x, z, beast.Id, fights: true);
        await client.Expect(SV_INFORMATION_RESPONSE);
        // No blow falls while time stands still, so the fight happens inside this call and its
        // messages are read afterwards.
        _world.Advance(TimeSpan.FromSeconds(4));
        Assert.Equal(4, Number(await client.Expect(SV_CHARACTERMOTION_NOTIFY), 5));
        Assert.Equal(beast.Id, Second(await client.Expect(SV_ATTACK_DAMAGE_NOTIFY2)));
        Assert.Equal(beast.Id, Number(await client.Expect(SV_DAMAGE_EFFECTS_NOTIFY2), 9));
        // Together with the four seconds before, the beast gets 14 seconds to be beaten.
        _world.Advance(TimeSpan.FromSeconds(10));
        Assert.True(beast.IsDead);
        Assert.Equal(1, Number(await client.Expect(SV_COMMON_EFFECTS_NOTIFY2), 0));

        var character = (Character)_world.Meadow.Find(Being.Players, me)!;
        // An opponent that strikes back is needed here, and it is picked by its model.
        Being boar = _world.Meadow.All.First(static b => b.Model == 1001);
        lock (_world.Gate)
        {
            // With 5 health left the character is sure to fall within the eight seconds below. The
            // gate is held because the server's own threads use the same character.
            character.Hp = 5;
        }
        await client.Inform((int)boar.Position.X, (int)boar.Position.Z, boar.Id, fights: true);
        await client.Expect(SV_INFORMATION_RESPONSE);
        _world.Advance(TimeSpan.FromSeconds(8));
        Assert.True(character.IsDead);
        await client.Send(CL_ACTION_COMMAND_NOTIFY, static to =>
        {
            to.I32(0x10010001).I32(256).I32(0).I32(0).I32(0).I32(0).I32(0).I32(0).U8(0).U8(0);
            // Reserves 28 bytes and sets them to zero, the same as writing seven zeros of four
            // bytes.
            to.Add(7 * 4).Clear();
            to.U8(1).U8(1).I32(0).I32(0).I32(100000001);
        });
        await client.Expect(SV_REVIVE_NOTIFY);
        Assert.Equal((int)_world.Meadow.Start.Position.X, Number(await client.Expect(SV_CHARACTERJUMP_NOTIFY_WITH_JC), 0));
        // The player wakes with full health and not with what was left before the fight.
        Assert.Equal(character.MostHp, character.Hp);
        // The client still reports its old place near the dead beast. The server answers but must
        // not move the character back there.
        await client.Inform(x, z); // of the time before the jump
        await client.Expect(SV_INFORMATION_RESPONSE);
        Assert.Equal(_world.Meadow.Start.Position, character.Position);
        Assert.Empty(_notes);
    }

    [Fact]
    public async Task Things_are_worn_and_used()
    {
        await using GameClient client = await _world.LogIn();
        int me = await client.Create("Mira");
        await client.EnterZone(me);
        await client.Expect(SV_ONMAP_BLOCK_END);
        var character = (Character)_world.Meadow.Find(Being.Players, me)!;
        Assert.True(character.Belongings.Grant(Goods.Of(Catalogue.Find(205))));
        // A newly granted thing is the last in the bag. The berry is simply the first thing that
        // restores health.
        Item apron = character.Bag.All[^1], berry = character.Bag.All.First(static i => i.Kind.Hp > 0);
        // The count is kept aside because the item object is the live one and shrinks when a berry
        // is eaten.
        int berries = berry.Count;
        // Starting from 1 keeps the healing below the maximum, so the sum checked further down is
        // exact.
        character.Hp = 1;
        // Command 9 puts a thing on and 3 uses it up. Each brings its own result and then a
        // message that brings the bag up to date.
        foreach ((int command, Item item) in new[] { (9, apron), (3, berry) })
        {
            await client.Send(CL_ITEM_COMMAND_NOTIFY, to => to.I32(command).I64(item.Id).I32(4).I32(0).I32(0).I32(1).I32(1));
            Assert.Equal(command, Second(await client.Expect(SV_ITEM_COMMAND_RESULT)));
            await client.Expect(SV_SYNC_ITEMDATA_OPERATION_NOTIFY);
        }
        // Slot 4 must hold the apron alone, so clothing worn there before has to have been taken
        // off.
        Assert.Equal([apron], character.Bag.All.Where(static i => i is { IsWorn: true, Kind.Wear.Slot: 4 }));
        Assert.Equal((berries - 1, 1 + berry.Kind.Hp), (berry.Count, character.Hp));
        Assert.Empty(_notes);
    }

    [Fact]
    public async Task A_player_leaves_and_stands_at_the_same_place_the_next_time()
    {
        // The block disposes of the first client before the second logs in, so the second visit
        // has to rely on what the server kept.
        await using (GameClient client = await _world.LogIn())
        {
            int me = await client.Create("Mira");
            await client.EnterZone(me);
            await client.Inform(6000, 6000);
            await client.Send(CL_LOGOUT_SEQ_START_REQUEST, static to => to.I32(300));
            await client.Send(CL_GAME_RESULT_REQUEST);
            // The server hands out a key when the logout begins, and the request that ends it must
            // bring that key back.
            string key = new ByteReader(await client.Expect(SV_LOGOUT_SEQ_START_RESPONSE)).Text32();
            await client.Expect(SV_GAME_RESULT_NOTIFY);
            await client.Send(CL_LOGOUTREQUEST_NOTIFY, to => to.Text32(key).Text32("AutoLogout"));
            await client.Inform(6100, 6000); // the client has not heard yet that it is out
            Assert.Equal(1, Number(await client.Expect(SV_LOGOUT_REQUEST_ONREASON), 0));
            // The late report of 6100 arrives after the logout. It must neither bring the
            // character back nor change the place that the second visit finds.
            Assert.Null(_world.Meadow.Find(Being.Players, me));
        }
        await using GameClient again = await _world.LogIn();
        await again.Send(CL_CHARACTER_LIST_REQUEST3, static to => to.U8(0));
        await again.Expect(SV_CHARACTER_LIST_NOTIFY3);
        // The id is written out because the variable ended with the block above; 1001 is the first
        // id that a fresh world gives.
        await again.EnterZone(1001);
        var place = new ByteReader(await again.Expect(SV_ONMAP_YOURCHARACTER_NOTIFY));
        // Skips 24 + 4 + 6 + 10 = 44 bytes to get to the three coordinates.
        place.Bytes(6 * 4 + 4 + 6 + 5 * 2);
        Assert.Equal((6000, 0, 6000), (place.I32(), place.I32(), place.I32()));
        Assert.Empty(_notes);
    }

    [Fact]
    public async Task A_character_that_is_deleted_or_changed_for_another_does_not_stay_behind()
    {
        await using GameClient client = await _world.LogIn();
        int mira = await client.Create("Mira"), otto = await client.Create("Otto");
        await client.EnterZone(mira);

        // Logs in as Otto on the connection where Mira still stands in the zone, with no logout in
        // between. The server has to take her out itself.
        await client.Send(CL_QUICKLOGIN_REQUEST, to => to.I32(0x20004).I32(otto).I32(0).Text32(client.PortalSession).I32(1));
        await client.Expect(SV_ZONE_IN_NOTIFY2);
        Assert.Null(_world.Meadow.Find(Being.Players, mira));

        await client.EnterZone(otto);
        // Otto is deleted while he is in the world, so both the zone and the account's memory of
        // the last character must let go of him.
        await client.Send(CL_CHARACTER_DELETE_REQUEST, to => to.I32(otto));
        await client.Expect(SV_CHARACTER_DELETE_RESULT);
        Assert.Null(_world.Meadow.Find(Being.Players, otto));
        // Without a name LogIn uses "tobin", so this is the roster of the client above; 0 means
        // that no character is remembered.
        Assert.Equal(0, _world.RosterOf(new("tobin", "")).Last);
    }

    [Fact]
    public async Task Commands_in_the_chat_are_obeyed_and_explained()
    {
        await using GameClient client = await _world.LogIn();
        await client.EnterZone(await client.Create("Mira"));
        await client.Expect(SV_ONMAP_BLOCK_END);
        Character me = _world.Characters.Single();

        await client.Say("!level 12");
        Assert.Equal(12, Second(await client.Expect(SV_LEVELUP_PL_NOTIFY)));
        await client.Say("!level 0");
        // A level out of range is answered with the usage of the command and changes nothing. The
        // text begins 16 bytes into the message.
        Assert.StartsWith("!level N", new ByteReader((await client.Expect(SV_ALLWAYSMESSAGE_NOTIFY)).AsSpan(16)).Text32());
        Assert.Equal(12, me.Level);

        // The change takes the character out of the world before the client has agreed. After the
        // client's confirmation the connection ends with reason 2, as when a character is chosen.
        await client.Say("!gm");
        await client.Expect(SV_ZONE_CHANGE_REQUEST);
        Assert.Empty(_world.Characters);
        await client.Send(CL_ZONE_CHANGE_REQUEST_RESULT_OK);
        Assert.Equal(2, Number(await client.Expect(SV_LOGOUT_REQUEST_ONREASON), 0));
        // The object fetched earlier is still held here, so it can be checked although the world
        // no longer lists it.
        Assert.True(me.IsGameMaster);
        Assert.Empty(_notes);
    }

    /// <summary>
    /// Guards the repeatability that the other tests rely on: chance in the world must come from a
    /// fixed start and not from the clock.
    /// </summary>
    [Fact]
    public async Task The_same_start_gives_the_same_world()
    {
        await using LocalWorld other = await LocalWorld.Start(standsStill: true);
        foreach (LocalWorld world in (LocalWorld[])[_world, other])
        {
            world.Advance(TimeSpan.FromMinutes(2));
        }
        // Compares the sequences element by element, so the order of the beings has to agree as
        // well.
        Assert.Equal(_world.Meadow.All.Select(static b => (b.Group, b.Id, b.Position, b.Angle)),
            other.Meadow.All.Select(static b => (b.Group, b.Id, b.Position, b.Angle)));
        Assert.All(_world.Meadow.All, static b => Assert.InRange(b.Position.X, 4600, 8200)); // inside the walls
    }

    /// <summary>
    /// Asks for a file block by block and puts it together. The number of blocks is known only from
    /// the first answer, so the loop starts with 1 and Append corrects it before the condition is
    /// tested again.
    /// </summary>
    private static async Task<byte[]> Fetch(GameClient client, string id, int blockSize)
    {
        byte[] file = [];
        for (int block = 0, blocks = 1; block < blocks; block++)
        {
            await client.Send(CL_FILEDATA_REQUEST, to => to.Text32(id).I32(block).I32(blockSize));
            Append(await client.Expect(SV_FILEDATA_RESULT));

            void Append(byte[] body)
            {
                var from = new ByteReader(body);
                Assert.Equal(id, from.Text32());
                int size = from.I32();
                from.I32();
                blocks = from.I32();
                Assert.Equal(block, from.I32());
                int length = from.I32();
                from.Bytes(16);
                // The first answer gives the size of the whole file, and the array made then is
                // kept for the blocks that follow.
                file = file.Length == 0 ? new byte[size] : file;
                // Each block goes to its own offset, so with blocks of 30720 bytes block 1 begins
                // at 30720. The last one may be shorter, which is why the length comes from the
                // answer.
                from.Bytes(length).CopyTo(file.AsSpan(block * blockSize));
                // Nothing may be left over, which proves that the fields were read with the right
                // sizes.
                Assert.Equal(0, from.Left);
            }
        }
        return file;
    }

    private static Dictionary<string, byte[]> ReadLists(byte[] body)
    {
        var from = new ByteReader(body);
        from.I32();
        from.Text32();
        from.Bytes(3 * 4);
        Dictionary<string, byte[]> lists = [];
        for (int i = from.I32(); i > 0; i--)
        {
            // C# evaluates the key before the value, so the id is read first and the 16 bytes of
            // its hash after it, as they lie in the body.
            lists[from.Text32()] = from.Bytes(16).ToArray();
            from.I32();
        }
        // Checked once after the loop, so a body that was too short for the reads above does not
        // pass unnoticed.
        Assert.False(from.Failed);
        return lists;
    }

    private static List<string> ReadNames(byte[] body)
    {
        var from = new ByteReader(body);
        from.I32();
        from.Sz();
        from.Bytes(9);
        List<string> names = [];
        for (int i = from.I32(); i > 0; i--)
        {
            // Each character comes as a chunk with its own length. Reading it through a separate
            // reader allows stopping after the name, and the outer reader already stands at the
            // next one.
            ByteReader one = from.Chunk();
            one.I32();
            names.Add(one.Sz());
        }
        return names;
    }

    private static (int Group, int Id, string Name)[] Records(byte[] image)
    {
        // Records begin behind the parts for the own character, the control data and the list
        // head. The last four bytes of that head are the number of records.
        int first = DOR_MYCHARA_SIZE + DOR_CONTROL_SIZE + DOR_CHARA_HEAD_SIZE;
        return [.. Enumerable.Range(0, Number(image, first - 4)).Select(i =>
        {
            // Records have a fixed size, so each is found by its index, whatever was read of the
            // one before.
            var one = new ByteReader(image.AsSpan(first + i * DORC_ONE_SIZE));
            one.Bytes(DORC_OFS_LIST_IDX);
            // A record carries its own index, and it must agree with its position in the list.
            Assert.Equal(i, one.U16());
            int group = one.U16(), id = one.I32();
            // Index, group and id have been read, so the reader stands at the model id; the
            // difference of the two offsets leads from there to the name.
            one.Bytes(DORC_OFS_NAME - DORC_OFS_MODEL_ID);
            return (group, id, one.Text16());
        })];
    }
}
