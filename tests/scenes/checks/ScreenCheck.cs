using System.Text.RegularExpressions;
using Kit;

namespace Scenes.Checks;

/// <summary>Finds what a player would see as broken on the screen as it stands. It runs after every step of every scene.</summary>
public static partial class ScreenCheck
{
    /// <summary>Units by which things may touch or stick out: rounding, and the lip of a frame.</summary>
    private const float Slack = 2.5f;

    /// <returns>One line for each fault.</returns>
    public static List<string> Faults()
    {
        if (UiRoot.Current is not { } root)
        {
            return [];
        }
        Seen[] all = [.. Panel.All.SelectMany(static panel => panel.Widgets).Where(w => w.Node.IsBelow(root.Node)).Select(Seen.Of).OfType<Seen>()];
        Seen[] resting = [.. all.Where(static seen => !seen.IsMoving)];
        return
        [
            .. all.SelectMany(Content),
            .. resting.SelectMany(Place),
            .. Overlaps([.. resting.Where(static seen => KeyReach.IsControl(seen.Node))]),
            .. Overlaps([.. resting.Where(static seen => seen.Widget is Label && seen.Window is not null && !seen.IsMark)]),
            .. KeyReach.Lost().Select(static control => $"no key leads to {Seen.PathOf(control)}"),
        ];
    }

    private static IEnumerable<string> Content(Seen seen)
    {
        if (seen.Widget is Sprite { SpriteName.Length: > 0, Entry: null } sprite)
        {
            yield return $"{seen} lacks the sprite {sprite.SpriteName}";
        }
        if (seen.Widget is Label label && seen.Node.GetAbove<TextInput>() is null && RawMark().Match(label.Text) is { Success: true } mark)
        {
            yield return $"{seen} shows a raw {mark.Value}";
        }
    }

    private static IEnumerable<string> Place(Seen seen)
    {
        bool isControl = KeyReach.IsControl(seen.Node);
        if (seen.Node.Get<FlowItem>() is { Owner: { } flow, IsPresent: true } && !Holds(Seen.RectOf(flow.Widget), seen.Whole))
        {
            yield return $"{seen} has no room in {flow.Name}";
        }
        if (seen.Widget is not Label && !isControl && !Seen.IsGround(seen.Node))
        {
            yield break; // pictures may stand out: shadows, signs, backgrounds
        }
        if (seen.Widget is Label && seen.Node.GetAbove<TextInput>() is not null)
        {
            yield break; // a field scrolls its text
        }
        Vector2 screen = UiRoot.ScreenSize;
        if ((isControl || seen.Window is not null || seen.IsAtCorner) && !Holds(new(-screen.X / 2, -screen.Y / 2, screen.X, screen.Y), seen.Shown))
        {
            yield return $"{seen} leaves the screen";
        }
        if (!seen.IsMark && seen.Ground is { } ground && !Holds(Seen.RectOf(ground), seen.Shown))
        {
            yield return $"{seen} leaves {ground.Name}";
        }
        if (seen.Widget is Label label && seen.Node.Parent?.Parent?.Get<ButtonSkin>() is { } button && button.Face == seen.Node.Parent
            && (label.IsCut || !Holds(Seen.RectOf(button.Node.Get<Widget>()!), seen.Whole, -Sizes.Hair)))
        {
            yield return $"{seen} does not fit its button";
        }
    }

    /// <summary>Only within one window: a dialog lies over the controls of another on purpose, and a button on its row.</summary>
    private static IEnumerable<string> Overlaps(Seen[] things) =>
        from pair in things.SelectMany((a, i) => things.Skip(i + 1).Select(b => (A: a, B: b)))
        let shared = Seen.Shared(pair.A.Shown, pair.B.Shown)
        where shared.Width > Slack && shared.Height > Slack && pair.A.Layer == pair.B.Layer
        where !pair.A.Node.IsBelow(pair.B.Node) && !pair.B.Node.IsBelow(pair.A.Node)
        select $"{pair.A} lies on {pair.B}";

    /// <param name="sides">The slack at the left and the right; below 0 it asks for a margin.</param>
    private static bool Holds(RectF outer, RectF inner, float sides = Slack) =>
        inner.X >= outer.X - sides && inner.Right <= outer.Right + sides && inner.Y >= outer.Y - Slack && inner.Top <= outer.Top + Slack;

    [GeneratedRegex(@"<[A-Z][A-Z_0-9:]*>|\{\d\}|@[np]|@c(default|[0-9A-Fa-f]{6})")]
    private static partial Regex RawMark();
}
