/*
 * Sends chat lines to clients. Say numbers a line, lets SpokenLine.Reaches pick the listeners and
 * returns the line, so that SmallTalk can answer it; Refuse sends a reason to the speaker alone.
 * Both choose the message with MessageOf and fill it with Write, and these two must agree on the
 * kind of chat and on whether it is a phrase.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Brings a line to all who hear it, the speaker among them. Each kind of chat has its own pair of messages.</summary>
public sealed class Speech : IFeature
{
    private const int RefusalCategory = 1;

    /// <summary>
    /// The last number given out. Say and Refuse raise it on the world's one Speech feature before
    /// use, so refusals take numbers too.
    /// </summary>
    private int _said;

    public static SpokenLine Say(Being speaker, Saying said)
    {
        LocalWorld world = speaker.Zone.World;
        var line = new SpokenLine(++world.Feature<Speech>()._said, speaker, said);
        // Phrases and other kinds of chat leave the speaker's former LastLine in place.
        if (said is { Kind: ChatKind.Near or ChatKind.Public, Phrase: 0 })
        {
            speaker.LastLine = line;
        }
        foreach (Character listener in world.Characters.Where(line.Reaches))
        {
            // A listener in another zone gets the line too, but with balloon 0.
            listener.Player!.Send(MessageOf(said), to => Write(to, line, seen: listener.Zone == speaker.Zone));
        }
        return line;
    }

    /// <summary>Tells the speaker why nobody hears the line, where the player looks: in the same kind of chat.</summary>
    public static void Refuse(Character speaker, Saying said, Words reason)
    {
        // The copy keeps Kind, so the reason shows in the same chat. Phrase must become 0, or
        // MessageOf would pick a phrase message for free text.
        var line = new SpokenLine(++speaker.Zone.World.Feature<Speech>()._said, speaker, said with { Text = reason, Phrase = 0, IsRefusal = true });
        speaker.Player!.Send(MessageOf(line.Said), to => Write(to, line, seen: false));
    }

    /// <summary>
    /// Near, Public and Party share the last pair: a party phrase matches none of the named kinds
    /// and ends at (_, true).
    /// </summary>
    private static int MessageOf(Saying said) => (said.Kind, IsPhrase: said.Phrase != 0) switch
    {
        (ChatKind.Whisper, false) => SV_TELL_CHAT_MESSAGE_NOTIFY,
        (ChatKind.Whisper, true) => SV_TELL_FIXEDCHAT_MESSAGE_ID_NOTIFY,
        (ChatKind.Guild, false) => SV_GUILD_CHAT_MESSAGE_NOTIFY,
        (ChatKind.Guild, true) => SV_GUILD_FIXEDCHAT_MESSAGE_ID_NOTIFY,
        (ChatKind.Channel, false) => SV_CHANNEL_CHAT_MESSAGE_NOTIFY,
        (ChatKind.Channel, true) => SV_CHANNEL_FIXEDCHAT_MESSAGE_ID_NOTIFY,
        (_, false) => SV_CHAT_MESSAGE_NOTIFY,
        (_, true) => SV_FIXEDCHAT_MESSAGE_ID_NOTIFY,
    };

    private static void Write(MessageWriter to, SpokenLine line, bool seen)
    {
        (_, Being speaker, Saying said) = line;
        bool inZone = said.Kind is ChatKind.Near or ChatKind.Public or ChatKind.Party;
        // Holds one id or none. Near, Public and Party write it after the name and leave the first
        // list empty; the other kinds write it in that first list.
        int[] phrase = said.Phrase != 0 ? [said.Phrase] : [];
        to.Number("type", (int)said.Kind)
            .Text("text", said.Text)
            .Each("phrase", inZone ? [] : phrase, static (one, id) => one.Number("id", id))
            .Number("colour", line.Colour)
            .Short("category", said.IsRefusal ? RefusalCategory : 0)
            .Byte("always shown", 0)
            .Byte("where it shows", 0);
        // In a whisper the addressee comes before the speaker, and both ends get the same two
        // persons.
        if (said.To is { } addressee)
        {
            WritePerson(to, addressee);
        }
        if (said.Kind == ChatKind.Guild && Guilds.Of(speaker) is { } guild)
        {
            to.Text8("guild", guild.Id).Text16("guild name", guild.Name);
        }
        if (inZone)
        {
            to.Text("name", speaker.Name)
                .Text("name id", speaker.NameId)
                .Each("phrase", phrase, static (one, id) => one.Number("id", id))
                .Number("speaker", speaker.Id);
        }
        else
        {
            WritePerson(to, speaker);
        }
        to.Number("time", line.Time)
            .Number("log id", line.Number)
            .Number("balloon", seen ? SpokenLine.PlainBalloon : 0)
            .Short("balloon seconds", said.Seconds)
            .Short("x", (int)line.Place.X)
            .Short("z", (int)line.Place.Z)
            .Short("range", SpokenLine.Range)
            .Number("speaker group", speaker.Group);
    }

    private static void WritePerson(MessageWriter to, Being person) => to
        .Number("character", person.Id)
        .Text16("name", person.Name)
        .Text8("name id", person.NameId);
}
