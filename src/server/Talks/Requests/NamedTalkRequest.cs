/*
 * Answers a client that names a talk instead of giving its event. The name becomes an event
 * through TalkBook, and Talks.Send replies with the commands; ReservedTalkRequest reads its name
 * with the same ReadName.
 */
using System.Text;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client asks for a talk by its name.</summary>
public sealed class NamedTalkRequest : IGameRequest
{
    private const int LongestName = 256;

    public int Id => CL_NPC_ACTION_SELSTART_EVENT_ID_STR;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("character", me.Id, me.Id);
        int villager = fields.Number("villager", 0);
        // An unknown name gives null, which Send answers with its flag for no such event.
        Talks.Send(me, villager, TalkBook.OfWorld.StartOf(ReadName(ref fields)));
    }

    internal static string ReadName(ref MessageFields fields)
    {
        // The bound counts bytes: UTF-16 needs at least two for a character, so 256 bytes hold at
        // most 128 characters.
        byte[] name = new byte[fields.Number("bytes of the name", 0, LongestName)];
        for (int i = 0; i < name.Length; i++)
        {
            name[i] = (byte)fields.Byte("name");
        }
        return Encoding.Unicode.GetString(name);
    }
}
