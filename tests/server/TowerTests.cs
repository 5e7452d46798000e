using System.Text;
using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>What a player has paid for at the tower stays: the way down and the broker's secrets.</summary>
public sealed class TowerTests : IAsyncLifetime
{
    private const int Tower = 1;

    private LocalWorld _world = null!;
    private GameClient _client = null!;
    private Character _me = null!;

    private Zone Hollow => _world.Zones.Single(static zone => zone.Key == "hollow");

    public async ValueTask InitializeAsync()
    {
        _world = await LocalWorld.Start(standsStill: true);
        _client = await _world.LogIn();
        await _client.Enter("Tobin");
        _me = _world.Characters.Single();
    }

    public async ValueTask DisposeAsync()
    {
        await _client.DisposeAsync();
        await _world.DisposeAsync();
    }

    [Fact]
    public async Task A_climb_outlives_a_logout_and_a_lost_connection_and_ends_with_the_way_out()
    {
        await EnterTower(members: 1);
        Beat(TowerClimb.Beasts + 1);

        InWorld(() => _me.Player!.Leave());
        await _client.EnterZone(_me.Id);
        await _client.Expect(SV_ONMAP_BLOCK_END);
        Assert.Equal((2, 1), (TowerClimb.Of(_me)?.Floor, TowerClimb.Of(_me)?.Beaten));

        await LoseConnection();
        Assert.Equal((2, 1), (TowerClimb.Of(_me)?.Floor, TowerClimb.Of(_me)?.Beaten));

        InWorld(() => _me.TravelTo(_world.Meadow, _world.Meadow.Start));
        await _client.EnterZone(_me.Id);
        await _client.Expect(SV_ONMAP_BLOCK_END);
        await LoseConnection(); // no way back in
        Beat(1);
        InWorld(() => _me.TravelTo(Hollow, Hollow.Start));
        await _client.EnterZone(_me.Id);
        await _client.Expect(SV_ONMAP_BLOCK_END);
        Assert.Null(TowerClimb.Of(_me));
    }

    [Fact]
    public async Task A_find_waits_until_the_bag_has_room()
    {
        await EnterTower(members: 1);
        (int capacity, int before) = (_me.Bag.Capacity, _me.Bag.All.Count);
        _me.Bag.Capacity = 0;
        Beat(TowerClimb.Beasts);
        _world.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(before, _me.Bag.All.Count);
        _me.Bag.Capacity = capacity;
        _world.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(before + 1, _me.Bag.All.Count);
    }

    [Fact]
    public async Task The_broker_is_paid_once()
    {
        _me.Belongings.Grant(new(Korb: 1000));
        await Ask(CL_CM_TOWER_INFO_REQUEST);
        await Ask(CL_CM_TOWER_BUY_INFO_REQUEST);
        byte[] chances = await _client.Expect(SV_CM_TOWER_BUY_INFO_NOTIFY);
        long left = _me.Belongings.Korb;

        await Ask(CL_CM_TOWER_INFO_REQUEST);
        Assert.Equal(chances, await _client.Expect(SV_CM_TOWER_BUY_INFO_NOTIFY));
        await Ask(CL_CM_TOWER_BUY_INFO_REQUEST);
        await _client.Expect(SV_CM_TOWER_BUY_INFO_NOTIFY);
        Assert.Equal((1500 - TowerFindsRequest.Fee, left), (left, _me.Belongings.Korb));

        Task Ask(int request) => _client.Send(request, static to => to.I32(Tower).I32(0));
    }

    [Fact]
    public async Task A_party_climbs_together_and_who_logs_out_goes_on_from_the_own_floor()
    {
        await using GameClient client = await _world.LogIn("mira");
        Character friend = await Befriend(client);
        await EnterTower(members: 2);
        await client.Expect(SV_ZONE_CHANGE_REQUEST);
        await client.EnterZone(friend.Id);
        await client.Expect(SV_ONMAP_BLOCK_END);

        Beat(1);
        InWorld(() => friend.Player!.Leave());
        Beat(TowerClimb.Beasts);
        await client.EnterZone(friend.Id);
        await client.Expect(SV_ONMAP_BLOCK_END);
        Beat(1);
        Assert.Equal((2, 2, 1, 2), (TowerClimb.Of(_me)?.Floor, TowerClimb.Of(_me)?.Beaten, TowerClimb.Of(friend)?.Floor, TowerClimb.Of(friend)?.Beaten));
    }

    /// <summary>The party keeps the place of one who has left the game, or is on the way from another zone.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Who_is_not_there_is_neither_taken_along_nor_paid_for(bool isOnTheWay)
    {
        await using GameClient client = await _world.LogIn("mira");
        Character friend = await Befriend(client);
        InWorld(() =>
        {
            if (isOnTheWay)
            {
                friend.TravelTo(friend.Zone, friend.Zone.Start);
            }
            else
            {
                friend.Player!.Leave();
            }
        });
        await EnterTower(members: 1);
        Assert.Equal((1, null), (TowerClimb.Of(_me)?.Floor, TowerClimb.Of(friend)));
    }

    [Fact]
    public async Task A_leader_cannot_take_the_party_back_to_the_first_floor()
    {
        await using GameClient client = await _world.LogIn("mira");
        Character friend = await Befriend(client);
        await EnterTower(members: 2);
        await client.EnterZone(friend.Id);
        await client.Expect(SV_ONMAP_BLOCK_END);
        Beat(TowerClimb.Beasts);

        await _client.Send(CL_CM_TOWER_ENTER_REQUEST, static to => to.I32(Tower).I32(0).I32(2).I32(0));
        Assert.Equal(0, RoadSteps.Number(await _client.Expect(SV_CM_TOWER_ENTER_REQUEST_RESULT), 0));
        Assert.Contains("leave the hollow first", Encoding.UTF8.GetString(await _client.Expect(SV_ALLWAYSMESSAGE_NOTIFY)));
        Assert.Equal((2, 1), (TowerClimb.Of(friend)?.Floor, TowerVisits.Of(_me).Count));
    }

    [Fact]
    public async Task Who_finds_company_for_the_tower_inside_it_goes_on_there()
    {
        await EnterTower(members: 1);
        Beat(1);
        _world.Advance(TimeSpan.FromSeconds(1)); // the first listings
        Recruitment climb = _world.Feature<Recruitments>().All.First(static one => one.Terms.Tower is not null);
        await _client.Send(CL_PARTY_RECRUIT_JOIN_REQUEST, to => to.I32(climb.Id).Text32(climb.Terms.Password));
        await _client.Expect(SV_PARTY_RECRUIT_JOIN_RESPONSE);
        InWorld(() => Recruitments.GiveWord(climb));
        _world.Advance(TimeSpan.FromSeconds(Recruitment.Farewell + 1));
        Assert.Equal((1, 1, true), (TowerClimb.Of(_me)?.Floor, TowerClimb.Of(_me)?.Beaten, Party.Of(_me) is not null));
    }

    private async Task<Character> Befriend(GameClient client)
    {
        int id = await client.Enter("Mira");
        Character friend = _world.Characters.Single(one => one.Id == id);
        InWorld(() => Party.Join(_me, friend));
        return friend;
    }

    private async Task EnterTower(int members)
    {
        await _client.Send(CL_CM_TOWER_ENTER_REQUEST, to => to.I32(Tower).I32(0).I32(members).I32(0));
        await _client.Expect(SV_ZONE_CHANGE_REQUEST);
        await _client.EnterZone(_me.Id);
        await _client.Expect(SV_ONMAP_BLOCK_END);
    }

    /// <summary>The world can still be busy with a message whose answer is here already.</summary>
    private void InWorld(Action act)
    {
        lock (_world.Gate)
        {
            act();
        }
    }

    private void Beat(int beasts)
    {
        for (int i = 0; i < beasts; i++)
        {
            InWorld(() => _world.Raise(feature => feature.Killed(_me, _me.Zone.All.OfType<Monster>().First())));
        }
    }

    private async Task LoseConnection()
    {
        _world.Faults.DropSockets();
        while (await _client.Receive(TestContext.Current.CancellationToken))
        {
        }
        for (int i = 0; i < 1000 && _me.Player is not null; i++)
        {
            _world.Advance(TimeSpan.FromSeconds(4));
            await Task.Delay(10, TestContext.Current.CancellationToken); // until the world has noticed
        }
        Assert.Null(_me.Player);
        await _client.OpenSocket();
        await _client.Look();
        Assert.NotNull(_me.Player);
    }
}
