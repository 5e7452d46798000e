using static Wire.ProtocolIds;

namespace Server;

/// <summary>Tells an arriving client with whom one can talk, and hands out talks.</summary>
public sealed class Talks : IFeature
{
    private const int NoSuchEvent = 4;

    private static TalkBook Book => TalkBook.OfWorld;

    /// <summary>The client starts the talk as soon as the player is free.</summary>
    /// <returns>False when there is no such talk.</returns>
    public static bool Start(Character character, string talk)
    {
        if (Book.StartOf(talk) is not { } start)
        {
            return false;
        }
        character.Player!.Send(SV_NPC_EVENT_ADD_RESERVED_NOTIFY, to => to.Number("event", start));
        return true;
    }

    /// <summary>Answers a client that waits for an event.</summary>
    /// <param name="villager">0 for nobody.</param>
    public static void Send(Character character, int villager, int? eventId) => character.Player!.Send(SV_NPC_ACTION_RESULT, to =>
    {
        to.Number("character", character.Id).Number("villager", villager);
        if (Book.Find(eventId ?? 0) is not { } first)
        {
            to.Byte("flags", NoSuchEvent);
            return;
        }
        to.Byte("flags", 0).List("commands", Book.From(first), static (entry, command) => command.Write(entry)).Number("first event", first.Event);
    });

    /// <summary>What each person of the zone has to say to the character now.</summary>
    public static void Tell(Character character) => character.Player!.Send(SV_NPC_EVENTLIST_NOTIFY, to => to
        .Number("character", character.Id)
        .List("villagers", [.. character.Zone.All.OfType<Villager>()], (entry, villager) => entry
            .Number("villager", villager.Id)
            .Number("event", Book.StartOf(Quests.TalkOf(character, villager) ?? GreetingOf(character, villager)) ?? TalkCommand.Nothing)
            .Number("type", 0)
            .Text("title", "")));

    public void Entered(Character character) => Tell(character);

    /// <summary>People notice what the player has done: since quest N they say "PERSON-after-N", if there is such a talk.</summary>
    public static string GreetingOf(Character character, Villager villager) => character.State<QuestLog>().Done
        .Select(quest => $"{villager.Key}-after-{quest.Id}").LastOrDefault(static talk => Book.StartOf(talk) is not null) ?? villager.Key;
}
