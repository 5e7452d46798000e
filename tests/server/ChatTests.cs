/*
 * Sends chat through real clients of a local world and checks who receives what, and that a flood
 * of lines neither swamps the listeners nor outlives its sender. The first test follows single
 * messages to their receivers; the second counts replies and then reads the speaker's last line on
 * the server.
 */
using System.Text;
using Server;
using Wire;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

public sealed class ChatTests
{
    [Fact]
    public async Task Whispers_reach_the_partner_alone_and_phrases_and_gestures_the_others()
    {
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira"), third = await world.LogIn("third");
        int tobinId = await tobin.Enter("Tobin"), miraId = await mira.Enter("Mira");
        await third.Enter("Third");

        await tobin.Send(CL_CHAT_MESSAGE_REQUEST, to => to.I32((int)ChatKind.Whisper).Text32("psst").I32(miraId).Text32("Mira").Text32("").U16(8));
        await tobin.Send(CL_FIXEDCHAT_MESSAGE_ID_REQUEST, static to => to.I32((int)ChatKind.Public).Text32("1\b|[t]\b:A|e:x\b|<t:1:2>\b:A").I32(101).U16(8));
        await tobin.Send(CL_CHARACTER_EMOTE_REQUEST, static to => to.I32(4).Bytes(new byte[43]));

        Assert.Contains("psst", Encoding.UTF8.GetString(await mira.Expect(SV_TELL_CHAT_MESSAGE_NOTIFY)));
        // A bar or colon after \b is a real separator and loses its \b; a bare one is the player's
        // text and arrives in full width, so that it cannot pass for a separator.
        Assert.Contains("1|[t]:A｜e：x", Encoding.UTF8.GetString(await third.Expect(SV_FIXEDCHAT_MESSAGE_ID_NOTIFY)));
        // Third already has the phrase, which was sent after the whisper, so a stray whisper
        // should have shown by now.
        Assert.DoesNotContain(third.Sent, static message => message.Id == SV_TELL_CHAT_MESSAGE_NOTIFY);
        Assert.Equal(tobinId, RoadSteps.Number(await mira.Expect(SV_CHARACTERMOTION_NOTIFY), 1));
    }

    /// <summary>A client takes 30 replies a second, and some thousand lines.</summary>
    [Fact]
    public async Task Who_talks_without_end_leaves_the_others_time()
    {
        const int lines = 200, tooMany = 5000;
        await using LocalWorld world = await LocalWorld.Start(standsStill: true);
        await using GameClient tobin = await world.LogIn("tobin"), mira = await world.LogIn("mira");
        await tobin.Enter("Tobin");
        await mira.Enter("Mira");
        // Counted from here, so that the replies of entering do not matter.
        int before = mira.Replies;
        for (int n = 0; n < lines; n++)
        {
            await tobin.Say("Hello?");
        }
        for (int n = 0; n < lines; n++)
        {
            await tobin.Expect(SV_CHAT_MESSAGE_NOTIFY);
        }
        for (int n = 0; n < lines; n++)
        {
            await mira.Expect(SV_CHAT_MESSAGE_NOTIFY);
        }
        // 200 lines in at most 100 replies means that lines must share replies.
        Assert.InRange(mira.Replies - before, 1, lines / 2);

        var packet = new ByteWriter();
        for (int n = 0; n < tooMany; n++)
        {
            // All 5000 requests go into one packet. Each line is its own number, so the last line
            // said tells how far the server has come.
            int opened = GameFrame.Open(packet, CL_CHAT_MESSAGE_REQUEST);
            packet.I32((int)ChatKind.Near).Text32($"{n}").U16(8).Close(opened);
        }
        await tobin.Command(FrontServerCodes.DPOH_CLIENT_SENDDATA, packet.Written.ToArray());
        await Task.Delay(500, TestContext.Current.CancellationToken);
        await mira.Look();
        Character speaker = world.Characters.First(static one => one.Name.En == "Tobin");
        // The last number is 4999; at most 4998 after the wait shows that the server has not
        // worked through the whole packet in one go.
        Assert.InRange(Last(), 0, tooMany - 2);

        await tobin.DisposeAsync();
        await Task.Delay(500, TestContext.Current.CancellationToken);
        int last = Last();
        await Task.Delay(500, TestContext.Current.CancellationToken);
        // Two readings half a second apart must agree, so the lines still waiting were dropped
        // with the connection.
        Assert.Equal(last, Last()); // who has gone does not go on talking

        int Last()
        {
            // The server may change the last line at the same time, so it is read under the
            // world's gate.
            lock (world.Gate)
            {
                return int.Parse(speaker.LastLine!.Said.Text.En, null);
            }
        }
    }
}
