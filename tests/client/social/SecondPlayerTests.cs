/*
 * Plays the full client against a second one, Mira, who only sends and receives messages, both in
 * one local world with a running server. Enter logs her in and puts her in the zone; a test then
 * waits until the player's client knows her before the two deal with each other. Outcomes arrive
 * with a delay, so Until polls for them up to a limit, and Expect waits for the message that Mira
 * should get.
 */
using System.Text;
using Engine;
using Kit;
using Scenes.Play;
using Server;
using ServerTests;
using Widgets;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>The real client and a second player, connected to the same world.</summary>
public sealed class SecondPlayerTests
{
    [Fact]
    public async Task PlayersBecomeFriendsAndWhisperUntilOneBlocksTheOther()
    {
        using var play = new Playthrough(inStep: false) { Draws = false };
        GameDataSet game = play.Game;
        int me = game.m_myCharacterId;
        (GameClient mira, int miraId) = await Enter(play.World, "Mira");
        // A deconstruction cannot declare a disposable variable, so this second name closes her
        // connection at the end.
        await using GameClient _ = mira;

        play.Until(() => play.Objects.getObject(GameDataSet.OBJECT_GROUP_PC, miraId) is not null, 20);

        await mira.Send(CL_FRIEND_COMMAND_REQUEST, to => to.I32(0).I32(me).I32(0).Text32(""));
        play.Until(() => Playthrough.Find<ResizableYesOrNoDialog>() is not null, 20);
        Assert.Equal((int)FriendNews.HasReceived, RoadSteps.Number(await mira.Expect(SV_FRIEND_COMMAND_NOTIFY3), 0));
        Press("Btn0");
        play.Until(() => game.m_mergeFriendList.findDataFromCharacterId(miraId) is { m_friendOnline: true, m_friendCharacterName: "Mira" }, 20);
        Assert.Equal((int)FriendNews.Accepted, RoadSteps.Number(await mira.Expect(SV_FRIEND_COMMAND_NOTIFY3), 0));
        play.Until(() => Playthrough.Find<ResizableConfirmDialog>() is not null, 20);
        Press("Btn0");
        play.Until(() => game.m_exclusiveLayer is null, 20);

        await Whisper("Are you there?");
        play.Until(() => Reads("Are you there?"), 20);
        bool isPlatformTold = false;
        // Listens before the block is asked for, so the line cannot be missed.
        Log.Written += NoteAnswer;
        game.m_blockListWindow.startBlockListRegisterRequest("mira", "@mira");
        play.Until(() => game.IsUserBlocked("mira", ""), 20);
        // The client's own list is not enough; the second whisper has to wait until the platform's
        // old list is gone too.
        play.Until(() => isPlatformTold, 20);
        Log.Written -= NoteAnswer;
        await Whisper("Still there?");
        // That nothing appears shows only after some time, so the message gets a second to arrive.
        play.Run(1);
        Assert.False(Reads("Still there?"));

        void NoteAnswer(LogLevel level, string line) => isPlatformTold |= line == "The platform has dropped its block list.";

        async Task Whisper(string text)
        {
            await mira.Send(CL_CHAT_MESSAGE_REQUEST, to => to.I32((int)ChatKind.Whisper).Text32(text).I32(me).Text32("").Text32("").U16(8));
            await mira.Expect(SV_TELL_CHAT_MESSAGE_NOTIFY); // the speaker hears it in any case
        }

        static bool Reads(string text) => MainScreen_LeftLogChat.Instance!.LogList.Any(line => line.m_message == text);

        // Half a second of running lets the pressed dialog close before the next step looks for
        // one.
        void Press(string button)
        {
            FocusScope.Top!.Node.Child("Window")!.Child(button)!.Get<Button>()!.OnClick.Run();
            play.Run(0.5);
        }
    }

    /// <summary>The server tells it in three ways: to the members, to who stands beside them, and to who looks one of them up.</summary>
    [Fact]
    public async Task An_emblem_is_a_picture_wherever_its_guild_is_shown()
    {
        using var play = new Playthrough(inStep: false) { Draws = false };
        (GameClient mira, int miraId) = await Enter(play.World, "Mira");
        await using GameClient _ = mira;
        play.Until(() => play.Objects.getObject(GameDataSet.OBJECT_GROUP_PC, miraId) is not null, 20);
        play.OnServer(me =>
        {
            Guilds guilds = me.Zone.World.Feature<Guilds>();
            Character master = me.Zone.World.Characters.Single(one => one.Id == miraId);
            // The player joins before the icon is chosen, so the change already concerns a member.
            Guilds.Join(guilds.Found(master, "Owls", ""), me);
            guilds.ChooseIcon(master.AccountId, GuildIcon.Folder + GuildIcon.Names[0], me.Zone.World);
        });

        play.Until(() => play.Objects.getObject(GameDataSet.OBJECT_GROUP_PC, miraId) is { m_guildIconUrl.Length: > 0 }, 20);
        play.Until(() => play.Game.m_myStatus.guildIconUrl.Length > 0, 20);
        // Mira looks the player up, the third of the ways; the address in her answer must be the
        // one the player has.
        await mira.Send(CL_GET_PCSTATUS_NOTIFY12, to => to.I32(play.Game.m_myCharacterId));
        string told = Encoding.UTF8.GetString(await mira.Expect(SV_GET_PCSTATUS_RESULT12));

        string address = play.Game.m_myStatus.guildIconUrl;
        using var web = new HttpClient();
        // Equal addresses alone would not do; this one must also be served with content.
        Assert.NotEmpty(await web.GetByteArrayAsync(address, TestContext.Current.CancellationToken));
        Assert.Equal(address, play.Objects.getObject(GameDataSet.OBJECT_GROUP_PC, miraId)!.m_guildIconUrl);
        Assert.Contains(address, told);
    }

    [Fact]
    public async Task Who_is_found_far_away_can_be_invited()
    {
        using var play = new Playthrough(inStep: false) { Draws = false };
        (GameClient mira, int miraId) = await Enter(play.World, "Mira");
        await using GameClient _ = mira;
        play.Until(() => play.Objects.getObject(GameDataSet.OBJECT_GROUP_PC, miraId) is not null, 20);
        play.OnServer(static me => me.JumpTo(new(me.Position + new Vector3(0, 0, 1500), 0)));
        // The jump is made on the server; the client must still hold Mira's object while it sees
        // her more than 1200 away.
        play.Until(() => Vector3.Distance(play.Objects.getObject(GameDataSet.OBJECT_GROUP_PC, miraId)!.m_nowPos.m_value, play.Game.m_myPos.m_value) > 1200, 20);

        CPartyInviteWindow invitation = play.Game.m_partyInviteWindow;
        invitation.SetTargetCharacterId(miraId, "Mira");
        play.Game.changeExclusiveLayer(invitation, invitation.getType(), modeChange: true, param: 0);
        // The window must stay open while the game runs on, not only open.
        play.Run(1);
        Assert.True(invitation.isOpenLayer());
    }

    /// <summary>
    /// The account is the name in lower case, which is why the block above names mira. A character
    /// must be created before the zone can be entered with its id.
    /// </summary>
    private static async Task<(GameClient Client, int Id)> Enter(LocalWorld world, string name)
    {
        GameClient client = await world.LogIn(name.ToLowerInvariant());
        int id = await client.Create(name);
        await client.EnterZone(id);
        return (client, id);
    }
}
