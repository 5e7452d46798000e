/*
 * Drives a LocalWorld through real GameClient connections and checks how text typed by one player
 * is stored and passed on. The first test covers character names, at creation and at renaming. The
 * second sends one awkward string through guild, party recruitment, player search, comment and
 * chat, then compares what the server holds with the expected line. Each test starts its own world
 * with time standing still.
 */
using System.Text;
using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>What players write is shown by the clients of others, so no client may send what others cannot.</summary>
public sealed class PlayerTextTests
{
    /// <summary>
    /// Create returns the server's result code instead of an id when that code is not zero, and
    /// this is the code for a refused name.
    /// </summary>
    private const int NotFree = -1;

    [Fact]
    public async Task A_name_is_one_line_and_what_does_not_show_makes_no_new_one()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        await tobin.Enter("Tobin");
        // The leading line breaks and the invisible U+202E vanish, while the break between two
        // visible letters becomes one space, which leaves "M ira".
        int id = await mira.Create("\n\n\u202EM\nira");
        Assert.Equal("M ira", world.Rosters.SelectMany(static roster => roster.All).Single(one => one.Id == id).Name.En);
        // The first two names have nothing visible left. The third becomes "Tobin" without its
        // zero-width space, and that name already belongs to the other player.
        foreach (string name in (string[])["\n", "\u200B", "To\u200Bbin"])
        {
            Assert.Equal(NotFree, await mira.Create(name));
        }
        await mira.Send(CL_CHARACTER_CHANGE_NAME_REQUEST, to => to.I32(id).Text32("Mi\nra"));
        await mira.Expect(SV_CHARACTER_CHANGE_NAME_RESULT);
        Assert.Equal("Mi ra", world.Rosters.SelectMany(static roster => roster.All).Single(one => one.Id == id).Name.En);
    }

    [Fact]
    public async Task Texts_for_others_hold_nothing_that_steers_their_clients()
    {
        // The break and the invisible characters around it shrink to a single space. Only the
        // profile comment, checked last, keeps the break and drops just the invisible ones.
        const string sent = "Owls\u202E\n\u200Bfly", line = "Owls fly";
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient mira = await world.LogIn("mira");
        int id = await mira.Enter("Mira");
        Character me = world.Characters.Single();
        me.Belongings.Grant(new(Kx: 50));

        await mira.Send(CL_GUILD_CREATE_REQUEST, static to => to.Text32(sent).Text32(sent));
        await mira.Send(CL_PARTY_RECRUIT_START_REQUEST, to => to.I32((int)RecruitKind.Zone).I32(0).I32(world.Meadow.Id).I32(0).I32(1).I32(60).I32(0).Text32(sent).Text32(sent).Text32(""));
        await mira.Send(CL_PLSEARCH_SETTING_REQUEST, static to => to.I32(4).I32(0).Text32(sent));
        await mira.Send(CL_UPDATE_PLAYER_COMMENT_REQUEST, static to => to.Text32(sent));
        await mira.Say("\u200B"); // nothing to say
        await mira.Say(sent);

        Assert.Contains(line, Encoding.UTF8.GetString(await mira.Expect(SV_CHAT_MESSAGE_NOTIFY)));
        RecruitTerms terms = world.Feature<Recruitments>().Of(me)!.Terms;
        Assert.All([Guilds.Of(me)!.Name, Guilds.Of(me)!.Comment, terms.Name, terms.Comment, SearchProfile.Of(me).Message], text => Assert.Equal(line, text.En));
        Assert.Equal("Owls\nfly", me.State<Profile>().Comment); // it has lines
    }
}
