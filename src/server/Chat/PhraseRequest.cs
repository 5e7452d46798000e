/*
 * Turns a fixed phrase from the client into a Saying and hands it to ChatRequest.Speak, without a
 * look for chat commands. Fill builds the text once per language. Of the values in it only the
 * target's name is the client's; the speaker's name, map and place come from the world.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player says a fixed phrase. Its open places arrive as "\b|key\b:value", and go on as "|key:value".</summary>
public sealed class PhraseRequest : IGameRequest
{
    private const char Separator = '\b';

    public int Id => CL_FIXEDCHAT_MESSAGE_ID_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        ChatKind kind = ChatRequest.ReadKind(ref fields);
        string[] pieces = fields.Text("open places", 1, control: Separator).Split($"{Separator}|");
        int phrase = fields.Number("phrase", 1);
        string wording = pieces[0] is "0" or "1" ? pieces[0] : throw Fields.Bad("open places");
        var filled = new Words(Fill("ja"), Fill("en"), Fill("zh-tw"));
        ChatRequest.Speak(me, ChatRequest.ReadEnd(ref fields, me, new(kind, filled) { Phrase = phrase }));

        // The first piece and unknown keys add nothing. "0\b|[me]\b:x" splits into "0" and
        // "[me]\b:x", and for a speaker named Ann becomes "0|[me]:Ann": the x is dropped.
        string Fill(string language) => wording + string.Concat(pieces.Select(piece => piece.Split($"{Separator}:") switch
        {
            ["[t]", string target] => $"|[t]:{Plain(PlayerText.Clean(target, breaks: false))}",
            ["[me]", _] => $"|[me]:{Plain(me.Name.In(language))}",
            ["[map]", _] => $"|[map]:{me.Zone.Name.In(language)}",
            ["[loc]", _] => $"|[loc]:({(int)me.Position.X}, {(int)me.Position.Z})",
            _ => "",
        }));
    }

    /// <summary>A name must not bring pairs of its own.</summary>
    private static string Plain(string name) => name.Replace('|', '｜').Replace(':', '：').Replace(Separator, ' ');
}
