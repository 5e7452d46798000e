namespace Kit;

/// <summary>Breathes while the player has to wait. Nothing else on the screen moves by itself then.</summary>
public sealed class WaitingFlame : Behaviour
{
    private const float Grow = 0.16f;

    protected override void LateFrame()
    {
        float breath = MathF.Sin((float)(FrameTime.RealNow / Times.FocusBreath % 1) * MathF.Tau);
        Node.LocalScale = new(1 - Grow / 2 * breath, 1 + Grow * breath, 1);
    }
}
