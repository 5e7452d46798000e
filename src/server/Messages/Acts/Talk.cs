/*
 * Tells the client on entering a zone which villagers can be talked to and under which event
 * number, then answers a talk with a script of two commands: one speaks the villager's lines, the
 * other ends the talk. Once the script is sent, Talked is raised so that features can react.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player talks to somebody who lives here. The answer is a little script for the client.</summary>
public sealed class Talk : IGameRequest, IFeature
{
    /// <summary>Commands of the script.</summary>
    private const int Speak = 1001, End = 10000;

    public int Id => CL_NPC_ACTION_SELSTART;

    public void Answer(ref MessageFields fields, Player player)
    {
        // Both bounds are the player's own id, so one can't talk in the name of another character.
        fields.Number("character", player.Here.Id, player.Here.Id);
        int id = fields.Number("villager", 1);
        fields.Number("event");
        Character me = player.Here;
        // An id that belongs to no villager in the player's present zone counts as a bad field.
        Villager villager = me.Zone.Find(Being.People, id) as Villager ?? throw Fields.Bad("villager");
        player.Send(SV_NPC_ACTION_RESULT, to =>
        {
            // The 2 must match the number of WriteCommand calls that follow.
            to.Number("character", me.Id).Number("villager", id).Byte("flags", 0).Number("commands", 2);
            WriteCommand(to, Speak, villager.Event, villager.Lines);
            // The end takes the next event number: with Event 40 the lines go out as 40 and the
            // end as 41, and the script starts at 40.
            WriteCommand(to, End, villager.Event + 1, []);
            to.Number("first event", villager.Event);
        });
        player.World.Raise(feature => feature.Talked(me, villager));
    }

    /// <summary>Tells with whom one can talk.</summary>
    public void Entered(Character character) => character.Player!.Send(SV_NPC_EVENTLIST_NOTIFY, to => to
        .Number("character", character.Id)
        .List("villagers", [.. character.Zone.All.OfType<Villager>()], static (entry, villager) => entry
            .Number("villager", villager.Id)
            .Number("event", villager.Event)
            .Number("type", 0)
            .Text("title", "")));

    private static void WriteCommand(MessageWriter to, int command, int eventId, IReadOnlyList<Words> texts) => to
        .Number("command", command)
        .Number("event", eventId)
        .List("texts", texts, static (entry, text) => entry.Text("text", text))
        .Number("parameters", 0)
        .Number("extra parameters", 0);
}
