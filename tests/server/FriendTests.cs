/*
 * Plays friend requests, blocks and reports between two connected clients and checks what each is
 * told. Command writes a friend request and News reads the next friend message of a client, so a
 * message too many shows up as a wrong one at a later step. The world stands still: the tests move
 * its time themselves, and the friend lists are read after such a step. Where a test reaches into
 * the world's own objects to prepare a friendship, it holds the world's gate.
 */
using System.Text;
using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

public sealed class FriendTests
{
    /// <summary>
    /// The first three are commands; Yes, No and Busy are the parameter of Answer. Apply has a
    /// parameter too: 0 asks and 1 withdraws the question.
    /// </summary>
    private const int Apply = 0, Answer = 1, End = 4, Yes = 0, No = 1, Busy = 2;

    [Fact]
    public async Task A_request_reaches_the_other_player_and_ends_as_they_answer()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        int tobinId = await tobin.Enter("Tobin"), miraId = await mira.Enter("Mira");

        await Command(tobin, Apply, miraId, 0);
        Assert.Equal((FriendNews.IsAsked, tobinId), await News(mira));
        await Command(mira, Answer, tobinId, No);
        await Command(mira, Answer, tobinId, Busy); // as a client does that closes its question
        Assert.Equal(FriendNews.Refused, (await News(tobin)).News);
        // Serves as a barrier: the reply shows that the commands sent before it on the same
        // connection have been handled.
        await mira.Send(CL_BLOCKLIST_REQUEST);
        await mira.Expect(SV_BLOCKLIST_NOTIFY); // the second answer has arrived too

        await Command(tobin, Apply, miraId, 0);
        Assert.Equal(FriendNews.IsAsked, (await News(mira)).News);
        await Command(tobin, Apply, miraId, 1);
        // Would fail if the second answer, Busy, had told Tobin anything, as that message would be
        // read here first.
        Assert.Equal(FriendNews.HasWithdrawn, (await News(tobin)).News);
        Assert.Equal(FriendNews.WasWithdrawn, (await News(mira)).News);
        // The question is gone, so this must not make them friends. If it did, Mira's next news
        // would be an acceptance and not the new question.
        await Command(mira, Answer, tobinId, Yes); // too late

        await Command(tobin, Apply, miraId, 0);
        Assert.Equal(FriendNews.IsAsked, (await News(mira)).News);
        await Command(mira, Answer, tobinId, Yes);
        Assert.Equal((FriendNews.Accepted, FriendNews.Accepted), ((await News(tobin)).News, (await News(mira)).News));
        // The changed list goes out with a step of the world's time, not with the answer itself.
        world.Advance(TimeSpan.FromSeconds(0.1));
        Assert.Contains("Mira", Encoding.UTF8.GetString(await tobin.Expect(SV_FRIEND_LIST_NOTIFY3)));

        await Command(mira, End, tobinId, 0, "tobin");
        // Mira ended it, and she is told so; Tobin learns of it from his list.
        Assert.Equal(FriendNews.HasEnded, (await News(mira)).News);
        world.Advance(TimeSpan.FromSeconds(0.1));
        // This byte of the list message is 0 once no friend is left.
        Assert.Equal(0, (await tobin.Expect(SV_FRIEND_LIST_NOTIFY3))[3]);
    }

    [Fact]
    public async Task Who_is_refused_again_and_again_cannot_cover_the_others_screen_with_questions()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        int tobinId = await tobin.Enter("Tobin"), miraId = await mira.Enter("Mira");
        // Three refusals in a row use up Tobin's patience allowance; the fourth question is
        // answered with IsBusy at once, without Mira doing anything.
        for (int i = 0; i < 3; i++)
        {
            await Command(tobin, Apply, miraId, 0);
            Assert.Equal(FriendNews.IsAsked, (await News(mira)).News);
            await Command(mira, Answer, tobinId, No);
            Assert.Equal(FriendNews.Refused, (await News(tobin)).News);
        }
        await Command(tobin, Apply, miraId, 0);
        Assert.Equal(FriendNews.IsBusy, (await News(tobin)).News);

        // After 61 seconds the refusals no longer count and a question reaches Mira again.
        world.Advance(TimeSpan.FromSeconds(61));
        await Command(tobin, Apply, miraId, 0);
        Assert.Equal(FriendNews.IsAsked, (await News(mira)).News);
    }

    [Fact]
    public async Task A_friend_who_is_deleted_after_leaving_the_world_goes_from_the_list()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        int tobinId = await tobin.Enter("Tobin"), miraId = await mira.Enter("Mira");
        // The test's thread changes the world's objects directly here, so it has to keep the world
        // from working on them meanwhile.
        lock (world.Gate)
        {
            Character other = world.Characters.Single(one => one.Id == miraId);
            // Makes them friends without question and answer. Mira's character is held in a
            // variable because it is still needed to leave.
            world.Feature<Friendships>().Begin(world.Characters.Single(one => one.Id == tobinId), other);
            other.Player!.Leave();
        }
        world.Advance(TimeSpan.FromSeconds(0.1));
        // Leaving the world alone does not end a friendship; she is still listed.
        Assert.Contains("Mira", Encoding.UTF8.GetString(await tobin.Expect(SV_FRIEND_LIST_NOTIFY3)));
        // Her connection outlives her stay in the world, so it can still ask for the deletion.
        await mira.Send(CL_CHARACTER_DELETE_REQUEST, to => to.I32(miraId));
        await mira.Expect(SV_CHARACTER_DELETE_RESULT);
        world.Advance(TimeSpan.FromSeconds(0.1));
        Assert.Equal(0, (await tobin.Expect(SV_FRIEND_LIST_NOTIFY3))[3]);

        // The character no longer exists, so its id is 0 and the account's name tells who is
        // meant.
        await Command(tobin, End, 0, 0, "mira"); // from a window that still shows her
        Assert.Equal(FriendNews.HasEnded, (await News(tobin)).News);
        // Checks both sides: a name left in either roster would be a friendship with nobody.
        Assert.All(world.Rosters, static roster => Assert.Empty(roster.State<Friends>().Accounts));
    }

    [Fact]
    public async Task Reports_and_blocks_are_kept_and_wrong_ones_refused()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        int tobinId = await tobin.Enter("Tobin"), miraId = await mira.Enter("Mira");

        // The order matters: the second row gets -1 because the first has already blocked Mira. An
        // unknown account gives -2 for both commands, and blocking oneself -3.
        foreach ((int command, string account, int result) in new[] { (1, "mira", 1), (1, "mira", -1), (1, "nobody", -2), (1, "tobin", -3), (2, "nobody", -2) })
        {
            await tobin.Send(CL_BLOCKLIST_COMMAND_REQUEST, to => to.I32(command).Text32(account));
            Assert.Equal(result, RoadSteps.Number(await tobin.Expect(SV_BLOCKLIST_COMMAND_RESULT), 0));
        }
        await tobin.Send(CL_BLOCKLIST_REQUEST);
        Assert.Contains("@Mira", Encoding.UTF8.GetString(await tobin.Expect(SV_BLOCKLIST_NOTIFY)));
        await Command(mira, Apply, tobinId, 0);
        // The same news as after too many refusals, so it does not give the block away.
        Assert.Equal(FriendNews.IsBusy, (await News(mira)).News); // nobody is told that they are blocked

        await tobin.Send(CL_REPORT_VIOLATOR_REQUEST, to => to.I32(miraId).Text32("Mira").Text32("").Text32("bot").Text32("Never sleeps.")
            .I32(1).Text32("{\"message\":\"beep\"}").I64(1).Text32("now"));
        Assert.Equal(1, RoadSteps.Number(await tobin.Expect(SV_REPORT_VIOLATOR_RESULT), 0));
        // Single also proves that the report was kept once. The reason is the third text of the
        // request.
        Assert.Equal("bot", Assert.Single(world.Feature<Reports>().All).Reason);
    }

    /// <summary>
    /// The account's name matters where the character's id cannot tell who is meant, and may be
    /// empty otherwise.
    /// </summary>
    private static Task Command(GameClient from, int command, int character, int parameter, string account = "") =>
        from.Send(CL_FRIEND_COMMAND_REQUEST, to => to.I32(command).I32(character).I32(parameter).Text32(account));

    private static async Task<(FriendNews News, int Parameter)> News(GameClient client)
    {
        byte[] body = await client.Expect(SV_FRIEND_COMMAND_NOTIFY3);
        // The news is the number at byte 0 and its parameter the one at byte 8; what lies between
        // is not looked at.
        return ((FriendNews)RoadSteps.Number(body, 0), RoadSteps.Number(body, 8));
    }
}
