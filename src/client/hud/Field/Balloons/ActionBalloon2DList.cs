namespace yxMobile;

/// <summary>Repeats on the main screen the action balloons of characters who are out of sight. Name boards find it by its name.</summary>
public sealed class ActionBalloon2DList : Component
{
    /// <summary>Between the player's gauges and the target's plate, and above the numbers of the fight.</summary>
    private const float X = -185, Y = 242;

    public static ActionBalloon2DList Create(MainScreen screen) => screen.Overlay.Add(nameof(ActionBalloon2DList), X, Y).Add<ActionBalloon2DList>();

    public void StartActionBalloon(string actionName, string prefix, string charaName, bool typeFrom, int effectType) =>
        ActionBalloon.Create(Node, depth: 0).Init(actionName, prefix, charaName, typeFrom, effectType);

    public void SetActionBalloonShowName(bool showName)
    {
        foreach (Node child in Node.Children)
        {
            child.Get<ActionBalloon>()?.SetShowName(showName);
        }
    }
}
