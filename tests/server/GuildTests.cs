/*
 * Checks the guild rules from the client's side: founding, inviting, rights, the fund, the icon
 * and what is left when an account is deleted. Ask sends a request and returns the first number of
 * its answer, while invitations go through Command, as they involve both players. In the first
 * test each step relies on the guild as the last one left it, with Mira as master until she hands
 * over to Tom. The icon test also uses the web pages of the same world.
 */
using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>Two players share a guild. What one of them may not do is refused, whatever the client sends.</summary>
public sealed class GuildTests
{
    /// <summary>
    /// What Ask returns: 1 for success and negative numbers for refusals.
    /// </summary>
    private const int Done = 1, NoRight = -105, NoMember = -106, TooLittleMoney = -4, NameTaken = -2;
    /// <summary>
    /// Two commands, then two of the results that the inviting player hears.
    /// </summary>
    private const int Invite = 0, Answer = 1, Joined = 1, Refused = 6;
    private const int Master = 1;

    [Fact]
    public async Task Only_the_master_decides_about_a_guild()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient mira = await world.LogIn("mira"), tom = await world.LogIn("tom");
        int miraId = await mira.Enter("Mira"), tomId = await tom.Enter("Tom");
        // Looks the character up anew at each call, by the id that the client got on entering.
        Character Of(int id) => world.Characters.Single(one => one.Id == id);

        Assert.Equal(TooLittleMoney, await Found(mira, "Owls"));
        Of(miraId).Belongings.Grant(new(Korb: 1000, Kx: 50));
        // No step here has founded a guild of this name, so it is one that the world brings along.
        Assert.Equal(NameTaken, await Found(mira, "lamplighters"));
        Assert.Equal(Done, await Found(mira, "Owls"));
        string guild = Guilds.Of(Of(miraId))!.Id;

        // An answer of 1 declines and 0 accepts. Declining must leave Tom without a guild, which
        // the next line checks.
        Assert.Equal(Refused, await Invitation(tomAnswers: 1));
        Assert.Null(Guilds.Of(Of(tomId)));
        Assert.Equal(Joined, await Invitation(tomAnswers: 0));
        Assert.Equal(guild, Guilds.Of(Of(tomId))!.Id);

        Assert.Equal(NoRight, await Ask(tom, CL_GUILD_MEMBER_PERMISSION_REQUEST, SV_GUILD_MEMBER_PERMISSION_NOTIFY, to => to.Text32(guild).Text32("tom").I32(Master)));
        Assert.Equal(NoRight, await Ask(tom, CL_GUILD_MEMBER_LEAVE_REQUEST, SV_GUILD_MEMBER_LEAVE_NOTIFY, to => to.Text32(guild).Text32("mira")));
        Assert.Equal(NoRight, await Ask(tom, CL_GUILD_INFO_EDIT_REQUEST, SV_GUILD_INFO_EDIT_NOTIFY, to => to.Text32(guild).Text32("Mine now.")));
        // An empty account name means oneself. The master may not go while others remain.
        Assert.Equal(NoRight, await Ask(mira, CL_GUILD_MEMBER_LEAVE_REQUEST, SV_GUILD_MEMBER_LEAVE_NOTIFY, to => to.Text32(guild).Text32(""))); // not before the last one
        // Tom's right is checked before the name, so he learns nothing about whether such a member
        // exists. For the master the same request is simply done.
        Assert.Equal(NoRight, await Ask(tom, CL_GUILD_MEMBER_LEAVE_REQUEST, SV_GUILD_MEMBER_LEAVE_NOTIFY, to => to.Text32(guild).Text32("gone")));
        Assert.Equal(Done, await Ask(mira, CL_GUILD_MEMBER_LEAVE_REQUEST, SV_GUILD_MEMBER_LEAVE_NOTIFY, to => to.Text32(guild).Text32("gone"))); // left while the list was open
        // None of the refused requests, nor the removal of someone unknown, has changed the
        // membership.
        Assert.Equal(2, Guilds.Of(Of(miraId))!.Members.Count);

        Assert.Equal(TooLittleMoney, await PayIn(mira, 5000));
        // A negative amount must not become a way to take money out of the fund.
        Assert.Equal(TooLittleMoney, await PayIn(mira, -100));
        Assert.Equal(Done, await PayIn(mira, 250));
        // Tom offers the right price and lacks the right; Mira has the right and offers a wrong
        // price. Both get the same refusal.
        Assert.Equal(NoRight, await BuyRoom(tom, price: 200));
        Assert.Equal(NoRight, await BuyRoom(mira, price: 1));
        Assert.Equal(Done, await BuyRoom(mira, price: 200));
        // The fund holds 250 - 200 = 50, and the guild now has room for 15.
        Assert.Equal((50, 15), (Guilds.Of(Of(miraId))!.Fund, Guilds.Of(Of(miraId))!.MostMembers));

        Assert.Equal(Done, await Ask(mira, CL_GUILD_MEMBER_PERMISSION_REQUEST, SV_GUILD_MEMBER_PERMISSION_NOTIFY, to => to.Text32(guild).Text32("tom").I32(Master)));
        // Making Tom master turns Mira into a member, so there is still one master.
        Assert.Equal((GuildRole.Member, GuildRole.Master), (Guilds.RoleOf(Of(miraId)), Guilds.RoleOf(Of(tomId))));
        // Tom may change roles now, so the request gets as far as the unknown name and fails for
        // that instead.
        Assert.Equal(NoMember, await Ask(tom, CL_GUILD_MEMBER_PERMISSION_REQUEST, SV_GUILD_MEMBER_PERMISSION_NOTIFY, to => to.Text32(guild).Text32("gone").I32(Master)));
        Assert.Equal(Done, await Ask(mira, CL_GUILD_MEMBER_LEAVE_REQUEST, SV_GUILD_MEMBER_LEAVE_NOTIFY, to => to.Text32(guild).Text32("")));
        Assert.Equal(NoRight, await PayIn(mira, 1)); // the client may have had the window open
        // The last member may go although he is master; the guild ends with him and its name is
        // free again.
        Assert.Equal(Done, await Ask(tom, CL_GUILD_MEMBER_LEAVE_REQUEST, SV_GUILD_MEMBER_LEAVE_NOTIFY, to => to.Text32(guild).Text32("")));
        Assert.False(world.Feature<Guilds>().IsTaken("Owls"));

        async Task<int> Invitation(int tomAnswers)
        {
            await Command(mira, Invite, tomId, 0);
            // The two players have separate connections. Without this wait Tom's answer could
            // overtake the invitation.
            await tom.Expect(SV_GUILD_COMMAND_NOTIFY);
            await Command(tom, Answer, miraId, tomAnswers);
            return new ByteReader(await mira.Expect(SV_GUILD_COMMAND_NOTIFY)).I32();
        }

        Task<int> PayIn(GameClient by, long amount) => Ask(by, CL_GUILD_FUND_DEPOSIT_REQUEST, SV_GUILD_FUND_DEPOSIT_NOTYFY, to => to.Text32(guild).I64(amount));

        Task<int> BuyRoom(GameClient by, long price) =>
            Ask(by, CL_GUILD_FUND_ITEM_BUY_REQUEST, SV_GUILD_FUND_ITEM_BUY_NOTYFY, to => to.Text32(guild).I32(10).I32(1001).I64(price).Text32(""));
    }

    [Fact]
    public async Task An_icon_is_chosen_by_the_master_alone_and_once_for_each_payment()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient mira = await world.LogIn("mira");
        int id = await mira.Enter("Mira");
        Character me = world.Characters.Single(one => one.Id == id);
        // Kx alone is enough to found a guild.
        me.Belongings.Grant(new(Kx: 50));
        await Found(mira, "Owls");
        using var web = new HttpClient { BaseAddress = new($"http://{world.Address}") };
        CancellationToken now = TestContext.Current.CancellationToken;

        // Opening a link is what chooses the icon. Tom has no part in this guild, so his choice
        // must leave it without one.
        await web.GetStringAsync(await FirstLink(world.Accounts.SignIn(world.Accounts.MakeToken("tom"))!.Value.Session), now);
        Assert.Equal("", Guilds.Of(me)!.Icon);
        await web.GetStringAsync(await FirstLink(mira.PortalSession), now);
        string chosen = Guilds.Of(me)!.Icon;
        // The four bytes with which a PNG file begins.
        Assert.Equal([0x89, (byte)'P', (byte)'N', (byte)'G'], (await web.GetByteArrayAsync(chosen, now))[..4]);
        Assert.NotEmpty(await web.GetByteArrayAsync(GuildIcon.AddressOf($"http://127.0.0.1:1{chosen}", world), now)); // from before the port changed
        // Asks for a different icon with a fresh link. The one payment is used up, so the first
        // choice stays.
        await web.GetStringAsync((await FirstLink(mira.PortalSession)).Replace("meadow", "town"), now);
        Assert.Equal(chosen, Guilds.Of(me)!.Icon);

        async Task<string> FirstLink(string session)
        {
            using var form = new FormUrlEncodedContent([new("session_id", session)]);
            using HttpResponseMessage answer = await web.PostAsync("/connect_get_onetimetoken", form, now);
            // Cuts the token out of the answer's text. It is fetched anew at each call, because it
            // is meant for one use.
            string token = (await answer.Content.ReadAsStringAsync(now)).Split("token\":\"")[1].Split('"')[0];
            return (await web.GetStringAsync($"/web_guild_make_icon_url?token={token}", now)).Split("href=\"")[1].Split('"')[0];
        }
    }

    [Fact]
    public async Task Who_deletes_the_account_leaves_the_world_the_guild_and_the_friends()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient first = await world.LogIn("mira"), second = await world.LogIn("tom");
        int miraId = await first.Enter("Mira"), tomId = await second.Enter("Tom");
        Character mira = world.Characters.Single(one => one.Id == miraId), tom = world.Characters.Single(one => one.Id == tomId);
        // Sets up guild and friendship directly on the server's objects; the requests for them are
        // tested elsewhere.
        Guilds.Join(world.Feature<Guilds>().Found(mira, "Owls", ""), tom);
        world.Feature<Friendships>().Begin(mira, tom);
        // Both players are still in the world at this moment, so the deletion has to take Mira out
        // of it too.
        world.Delete(new Account("mira", ""));
        Assert.Null(world.Meadow.Find(Being.Players, miraId));
        // Tom, the one who remains, becomes master, so the guild is not left without one.
        Assert.Equal((GuildRole.None, GuildRole.Master, false), (Guilds.RoleOf(mira), Guilds.RoleOf(tom), Friendships.Are(tom, mira)));
    }

    private static Task<int> Found(GameClient by, string name) =>
        Ask(by, CL_GUILD_CREATE_REQUEST, SV_GUILD_CREATE_NOTIFY, to => to.Text32(name).Text32("We play late."));

    private static Task Command(GameClient by, int command, int other, int what) =>
        by.Send(CL_GUILD_COMMAND_REQUEST, to => to.I32(command).I32(other).I32(what).Text32(""));

    /// <returns>How it ended.</returns>
    private static async Task<int> Ask(GameClient by, int request, int answer, Action<ByteWriter> body)
    {
        await by.Send(request, body);
        // Expect drops earlier messages of this client, so notices that came before the answer do
        // not disturb.
        return new ByteReader(await by.Expect(answer)).I32();
    }
}
