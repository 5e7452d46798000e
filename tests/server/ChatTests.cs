using System.Text;
using Server;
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
        Assert.Contains("1|[t]:A｜e：x", Encoding.UTF8.GetString(await third.Expect(SV_FIXEDCHAT_MESSAGE_ID_NOTIFY)));
        Assert.DoesNotContain(third.Sent, static message => message.Id == SV_TELL_CHAT_MESSAGE_NOTIFY);
        Assert.Equal(tobinId, RoadSteps.Number(await mira.Expect(SV_CHARACTERMOTION_NOTIFY), 1));
    }
}
