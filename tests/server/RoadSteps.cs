/*
 * Extension methods that send a client's requests and wait for the answers, so that tests can
 * write a player's way as a few calls. The order is LogIn, Create, EnterZone and then whatever
 * happens in the zone; Enter joins the middle steps and a first Look. The bodies are written field
 * by field in the order of the protocol, so a field left out would shift those behind it. The
 * helpers at the end unpack coded images and read numbers out of raw bodies.
 */
using Wire;
using Server;
using Xunit;
using static Wire.ProtocolIds;

namespace ServerTests;

/// <summary>The steps of a player's way, as a client takes them.</summary>
internal static class RoadSteps
{
    /// <summary>
    /// The returned client is connected and logged in, and the caller has to dispose of it. The
    /// result code is the second number of the answer.
    /// </summary>
    public static async Task<GameClient> LogIn(this LocalWorld world, string name = "tobin")
    {
        GameClient client = await GameClient.Connect(world, name);
        await client.Send(CL_LOGIN_REQUEST, to => to.I32(0x20004).Text32(client.PortalSession).Text32("").I32(1));
        Assert.Equal(0, Second(await client.Expect(SV_LOGIN_REQUEST_RESULT_OK)));
        return client;
    }

    /// <returns>The new character's id.</returns>
    public static async Task<int> Create(this GameClient client, string name, int face = 11)
    {
        await client.Send(CL_CHARACTER_CREATE_REQUEST, to => to.Text32(name).I32(0).I32(0).I32(face).I32(12).I32(1).I32(1000));
        var result = new ByteReader(await client.Expect(SV_CHARACTER_CREATE_RESULT));
        int code = result.I32();
        // The name lies between code and id and must be read to reach the id.
        result.Text32();
        int id = result.I32();
        // Ids are positive and the refusals the tests know are negative, such as -1 and -4, so one
        // number can carry either.
        return code == 0 ? id : code;
    }

    /// <summary>
    /// Choosing a character makes the server end the first connection with reason 2. The client
    /// then connects to the game server and logs in there with the same portal session. The caller
    /// still has to wait for the messages that follow the map request.
    /// </summary>
    public static async Task EnterZone(this GameClient client, int character)
    {
        await client.Send(CL_CHARACTER_SELECT_REQUEST, to => to.I32(character).U8(0).U8(1).U8(0));
        Assert.Equal(2, new ByteReader(await client.Expect(SV_LOGOUT_REQUEST_ONREASON)).I32());
        // Cleared before connecting, as otherwise the wait below would be satisfied at once by the
        // id of the old connection.
        client.SessionId = 0;
        await client.ConnectGameServer();
        await client.Until(() => client.SessionId != 0);
        await client.Send(CL_QUICKLOGIN_REQUEST, to => to.I32(0x20004).I32(character).I32(0).Text32(client.PortalSession).I32(1));
        await client.Expect(SV_ZONE_IN_NOTIFY2);
        await client.Send(CL_ONMAP_REQUEST, static to =>
        {
            to.I32(0x20004).I32(0).Text32("C4/R1").I32(0).I32(0).I32(0).I32(0).I32(0).I32(1).I32(0).Text32("failed\r\n\tat Zone").U8(12)
                .U8(10).Text32("").Text32("").I32(0).I32(0);
            to.Bytes([2, 4, 2, 5, 4, 6, 3, 1, 1, 2, 1, 2, 1, 1, 1]).I32(0).Bytes([1, 2, 2, 1, 1]).Text32("").Text32("").I32(0).Text32("").U8(0);
        });
    }

    /// <summary>Makes a character, brings it into the world and lets it see who is there.</summary>
    /// <returns>Its id.</returns>
    public static async Task<int> Enter(this GameClient client, string name)
    {
        int id = await client.Create(name);
        await client.EnterZone(id);
        await client.Look();
        return id;
    }

    /// <summary>Tells where the character is and what it does, as each second.</summary>
    public static Task Inform(this GameClient client, int x, int z, int target = 0, bool fights = false, int jumps = 0) =>
        client.Send(CL_INFORMATION_NOTIFY, to =>
        to.I32(target == 0 ? 0 : 16).I32(target).I32(0).I32(0).I32(0).I32(fights ? 1 : 0).I32(x).I32(z).I32(90).U8(jumps).I32(100).I32(1).I32(1234).I32(0)
            .I32(0).I32(0).I32(33).I32(0).I32(0).I32(0).I32(1).U8(1).U8(1).I32(0).I32(0));

    /// <summary>
    /// Text beginning with "!" goes the same way and is taken by the server as a command.
    /// </summary>
    public static Task Say(this GameClient client, string text) =>
        client.Send(CL_CHAT_MESSAGE_REQUEST, to => to.I32((int)ChatKind.Near).Text32(text).U16(8));

    /// <summary>Asks who is near.</summary>
    public static async Task<byte[]> Look(this GameClient client)
    {
        await client.Send(CL_DRAWOBJECTMANAGER_RENEWREQUEST9, static to =>
            to.I32(0).I32(0).I32(0).I32(0).I32(0).I32(50).U8(0).U8(1).I32(0).I32(0).U8(30).I32(0).I32(33).I32(0).I32(1).U8(1).U8(1).I32(0).I32(0));
        return Expand(await client.Expect(SV_DRAWOBJECTMANAGER_RENEWRESULT9));
    }

    /// <summary>
    /// Unpacks an image as a client would: the head gives the size to reserve and whether the wide
    /// form is used, and the rest is expanded into it. The checksum is taken over the expanded
    /// image, so it also proves that the expansion was right.
    /// </summary>
    public static byte[] Expand(ReadOnlySpan<byte> coded)
    {
        CodedImageHead head = CodedImageHead.Read(coded);
        byte[] image = new byte[head.ImageSize];
        Assert.Equal(CodedImage.Magic, head.Magic);
        Assert.True(CodedImage.TryExpand(coded[CodedImageHead.Size..], image, head.Wide));
        Assert.Equal(head.ImageSum, Crc16.Of(image));
        return image;
    }

    /// <summary>
    /// Skips one four-byte number and reads the next, for answers whose result is not in front.
    /// </summary>
    public static int Second(byte[] body) => Number(body, 4);

    /// <summary>
    /// Protocol numbers are big-endian, and the offset counts bytes, so it need not be a multiple
    /// of four.
    /// </summary>
    public static int Number(byte[] bytes, int at) => System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(at));
}
