using Server;

namespace Scenes.Play;

/// <summary>Getting into a fight.</summary>
public sealed partial class Playthrough
{
    public static Node Shortcut(int number) => Scene.Find($"Shortcut{number}")!;

    public void TapOn(Node widget) => Tap(Widgets.Hand.On(widget));

    /// <summary>Does something while the pad's right trigger gives its buttons to the shortcuts.</summary>
    public void WithShortcutTrigger(Action act, bool letsGo = true)
    {
        RawInput.InjectPadButton(Pad, GamePadButton.RightTrigger, true);
        Run(0.3);
        act();
        RawInput.InjectPadButton(Pad, GamePadButton.RightTrigger, !letsGo);
        Run();
    }

    /// <summary>Stands before the first monster of a kind, and chooses it.</summary>
    /// <param name="distance">From about 130 on, the first action only walks up to it.</param>
    public Monster Face(string kind, float distance = 100)
    {
        Monster beast = OnServer(me => me.Zone.All.OfType<Monster>().First(one => one.Kind.Key == kind && !one.IsDead));
        OnServer(_ => beast.Stay(seconds: 600));
        JumpTo(beast.Position - new Vector3(40, 0, distance));
        Until(() => Objects.getObject(beast.Group, beast.Id) is { m_sprite: not null } seen && seen.m_sprite.isModelCreatedAll()
            && Vector3.Distance(seen.m_nowPos.m_value with { Y = 0 }, beast.Position with { Y = 0 }) < 40);
        Run(0.5);
        Objects.setSelect(beast.Group, beast.Id, userSelect: true); // a click could hit whoever walks by
        Until(() => (Game.m_nowTargetGroup, Game.m_nowTargetId) == (beast.Group, beast.Id));
        return beast;
    }
}
