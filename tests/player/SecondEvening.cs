namespace Player;

/// <summary>Who comes back finds everything as it was.</summary>
internal sealed class SecondEvening(Visitor visitor)
{
    public (string Name, Action Play)[] Steps =>
    [
        ("the character is there", () => visitor.Await("Juniper", static report => report.Texts.Contains("Juniper"))),
    ];
}
