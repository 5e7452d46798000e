namespace Server;

/// <summary>Made-up players answer: the nearest who heard a player's line does so a moment later, in the same kind of chat and with an emote.</summary>
public sealed class SmallTalk : IFeature
{
    private const double SecondsToAnswer = 1.2;

    private static readonly Reply[] s_replies = Table.Read("answers", static row =>
        new Reply(row.Choice<ChatKind>("kind"), row.Words("text"), row.Number("phrase"), row.Number("emote")));

    private readonly PriorityQueue<Action, double> _due = new();
    private int _answered;

    /// <summary>How much is still to come.</summary>
    public int Waiting => _due.Count;

    /// <summary>The made-up players, those of the character's zone first and by their distance.</summary>
    public static IEnumerable<Being> Around(Being me) =>
        ChatRequest.People(me.Zone.World).OfType<Traveller>().Where(one => one.ShownTo is null || one.ShownTo == me).OrderBy(one => (one.Zone != me.Zone, one.Distance(me)));

    public void Heard(SpokenLine line)
    {
        if (Around(line.Speaker).FirstOrDefault(line.Reaches) is { } traveller)
        {
            After(SecondsToAnswer, line.Speaker.Zone.World, () => Answer(traveller, line.Speaker, line.Said.Kind));
        }
    }

    public void Answer(Being traveller, Being player, ChatKind kind)
    {
        Reply[] replies = Array.FindAll(s_replies, reply => reply.Kind == kind);
        Reply reply = replies[_answered++ % replies.Length];
        Speech.Say(traveller, new(kind, reply.Phrase == 0 ? reply.Text : "0") { Phrase = reply.Phrase, To = kind == ChatKind.Whisper ? player : null });
        if (traveller.Zone == player.Zone)
        {
            traveller.Turn(player.Position);
            Emote.Find(reply.Emote)?.Play(traveller);
        }
    }

    public void After(double seconds, LocalWorld world, Action act) => _due.Enqueue(act, world.Time + seconds);

    public void Step(LocalWorld world, float seconds)
    {
        while (_due.TryPeek(out _, out double time) && time <= world.Time)
        {
            _due.Dequeue()();
        }
    }

    private sealed record Reply(ChatKind Kind, Words Text, int Phrase, int Emote);
}
