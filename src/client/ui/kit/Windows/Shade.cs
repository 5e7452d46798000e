/*
 * Shades that are turned on share one list, and in each late frame a shade checks whether it is
 * the highest wanted one, then fades in or out when that changes.
 */
namespace Kit;

/// <summary>Darkens what lies behind its window. Of several only the highest is seen, and it goes while its window closes.</summary>
public sealed class Shade : Behaviour
{
    private static readonly List<Shade> s_on = [];

    private bool _isDark;

    private int Depth => Node.GetAbove<Panel>()?.Depth ?? 0;

    private bool IsWanted => Node.GetAbove<FocusScope>() is null or { IsOn: true };

    private static Shade? Top
    {
        get
        {
            Shade? top = null;
            foreach (Shade shade in s_on)
            {
                // At equal depths the shade turned on later wins, because >= lets it replace the
                // earlier one.
                top = shade.IsWanted && (top is null || shade.Depth >= top.Depth) ? shade : top;
            }
            return top;
        }
    }

    protected override void TurnedOn()
    {
        s_on.Add(this);
        // Matches the clear widget below, so LateFrame sees a change and fades in once this is on
        // top.
        _isDark = false;
        Node.Get<Widget>()!.Alpha = 0;
    }

    protected override void TurnedOff() => s_on.Remove(this);

    protected override void LateFrame()
    {
        bool isDark = Top == this;
        if (_isDark != isDark)
        {
            _isDark = isDark;
            FadeTween.Begin(Node, Times.Dimmer, isDark ? Tones.Dimmer.A : 0).Curve = Times.Linear;
        }
    }
}
