/*
 * Lists the steps that show, after a new start from the same folder, that the character and the
 * quest's progress were kept.
 */
namespace Player;

/// <summary>Whoever comes back finds everything as it was.</summary>
internal sealed class SecondEvening(Visitor visitor)
{
    public (string Name, Action Play)[] Steps =>
    [
        ("the same character", () =>
        {
            visitor.Await("Juniper", static report => report.Texts.Contains("Juniper"));
            visitor.Click("Play");
        }),
        ("the same quest", () => visitor.Await("the quest of the first evening", report =>
        {
            // Guidance may cover the field, so it is cleared on each look.
            visitor.FollowGuidance();
            return report.Texts.Any(static text => text.StartsWith("Three Soft Wicks\nReport", StringComparison.Ordinal));
        })),
    ];
}
