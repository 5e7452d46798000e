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
            JsonDocument.Parse(evidence[i]).Dispose();
        }
        fields.Long("time");
        fields.Text("time of day", 1);
        List<Report> all = player.World.Feature<Reports>().All;
        int result = !s_reasons.Contains(reason) || character == player.Here.Id ? BadField
            : all.Count(report => report.By == player.Here) >= MostReports ? TooMany
            : Done;
        if (result == Done)
        {
            all.Add(new(player.Here, character, reason, message, evidence));
        }
        player.Send(SV_REPORT_VIOLATOR_RESULT, to => to.Number("result", result));
    }
}
