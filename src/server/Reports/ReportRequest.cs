/*
 * Checks a report about another character and stores it under the account of who sent it. Evidence
 * that is not JSON throws while the message is still being read, whereas an unknown reason or the
 * player's own character gives BadField as a result. Name, name id and both times are read but not
 * stored.
 */
using System.Text.Json;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A player reports another one.</summary>
public sealed class ReportRequest : IGameRequest
{
    private const int MostEvidence = 10, LongestEvidence = 2000, MostReports = 20;
    private const int Done = 1, BadField = -1, TooMany = -5;

    private static readonly string[] s_reasons =
        ["inappropriate_content", "offensive_content", "spam", "personal_request", "nuisance", "bot", "others"];

    public int Id => CL_REPORT_VIOLATOR_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int character = fields.Number("character", 1);
        fields.Text("name");
        fields.Text("name id");
        string reason = fields.Text("reason", 1);
        string message = fields.Text("message", 1, 2000);
        string[] evidence = new string[fields.Number("count of evidence", 0, MostEvidence)];
        for (int i = 0; i < evidence.Length; i++)
        {
            evidence[i] = fields.Text("evidence", 1, LongestEvidence);
            Check(evidence[i]);
        }
        fields.Long("time");
        fields.Text("time of day", 1);
        Reports reports = player.World.Feature<Reports>();
        string account = player.Account.ConnectId;
        // BadField goes before TooMany, so a wrong report is told as such even at the limit. The
        // limit counts what Reports still holds: with 20 by this account the next is refused,
        // until Reports has dropped an old one to make room.
        int result = !s_reasons.Contains(reason) || character == player.Here.Id ? BadField
            : reports.All.Count(report => report.By == account) >= MostReports ? TooMany
            : Done;
        if (result == Done)
        {
            reports.Add(new(account, character, reason, message, evidence));
        }
        player.Send(SV_REPORT_VIOLATOR_RESULT, to => to.Number("result", result));
    }

    private static void Check(string evidence)
    {
        try
        {
            // Parsed just to see whether it is valid, as the text itself is stored. Disposing
            // gives the document's pooled memory back.
            JsonDocument.Parse(evidence).Dispose();
        }
        catch (JsonException)
        {
            throw Fields.Bad("evidence");
        }
    }
}
