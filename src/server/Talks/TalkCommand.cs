namespace Server;

/// <summary>One command for the client's event runner.</summary>
/// <param name="Kind">The client's number for it.</param>
/// <param name="Event">Others name it by this.</param>
public sealed record TalkCommand(int Kind, int Event)
{
    public const int Speak = 1001, Select = 1002, GoTo = 1003, Warp = 1006, Travel = 1007, Insist = 1011, Notice = 1020, Balloon = 1030;
    public const int Quest = 1100, Address = 1401, Run = 1500, RunAhead = 1501, RunSilent = 1502, End = 10000;

    /// <summary>In place of the next command's event.</summary>
    public const int Nothing = -1;

    private const int NumberItem = 0, TextItem = 1;

    public Words[] Texts { get; init; } = [];

    /// <summary>Parameters that are texts. They stand before the numbers.</summary>
    public Words[] Choices { get; init; } = [];

    public int[] Numbers { get; init; } = [];

    /// <summary>The events that the choices lead to.</summary>
    public int[] Answers { get; init; } = [];

    /// <summary>All events that it can lead to.</summary>
    public int[] LeadsTo { get; init; } = [];

    /// <summary>The words after the first of its line, for commands that the server carries out.</summary>
    public string Argument { get; init; } = "";

    public void Write(MessageWriter to) => to
        .Number("command", Kind)
        .Number("event", Event)
        .List("texts", Texts, static (entry, text) => entry.Text("text", text))
        .Number("parameters", Choices.Length + Numbers.Length)
        .Each("text parameter", Choices, static (entry, text) => entry.Number("type", TextItem).Text("text", text))
        .Each("parameter", Numbers, WriteNumber)
        .List("answers", Answers, WriteNumber);

    private static void WriteNumber(MessageWriter to, int number) => to.Number("type", NumberItem).Number("value", number);
}
