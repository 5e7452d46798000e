namespace Kit;

/// <summary>Lets keys and pads go on from this control to the nearest one in their direction, inside the same window.</summary>
public sealed class Steerable : Behaviour, ITouched
{
    private static readonly List<Steerable> s_all = [];

    /// <summary>How much a step aside counts against a step ahead.</summary>
    private const float Aside = 3;

    public void OnNavigate(KeyCode key)
    {
        Vector3 way = key switch
        {
            KeyCode.Up => Vector3.UnitY,
            KeyCode.Down => -Vector3.UnitY,
            KeyCode.Left => -Vector3.UnitX,
            KeyCode.Right => Vector3.UnitX,
            _ => Vector3.Zero,
        };
        FocusRing? window = Node.GetAbove<FocusRing>();
        Steerable? best = null;
        float least = float.MaxValue;
        foreach (Steerable other in s_all)
        {
            Vector3 step = other.Node.Position - Node.Position;
            float ahead = Vector3.Dot(step, way);
            float cost = ahead + Aside * (step - way * ahead).Length();
            if (other != this && ahead > 0 && cost < least && TouchArea.IsOpen(other.Node) && other.Node.GetAbove<FocusRing>() == window)
            {
                (best, least) = (other, cost);
            }
        }
        if (best is not null)
        {
            EventCamera.Hovered = best.Node;
        }
    }

    protected override void TurnedOn() => s_all.Add(this);

    protected override void TurnedOff() => s_all.Remove(this);
}
