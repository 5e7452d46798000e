/*
 * Plays a single flash on its node: the whole node grows while its first child fades out, and the
 * end of the fade switches the node off.
 */
namespace yxMobile;

/// <summary>An effect icon that grows and fades once.</summary>
public sealed class TargetEffectFlashIcon : Behaviour
{
    private const float Seconds = 0.7f, Growth = 1.8f;

    public void OnFinishFlashAnim() => Node.Active = false;

    protected override void Started()
    {
        Node.Add(new ScaleTween { From = Vector3.One, To = new(Growth, Growth, 1), Duration = Seconds, Curve = Times.EaseOut });
        // The first child must exist before this starts; TargetEffectController adds the icon
        // ahead of this behaviour.
        Node.Children[0].Add(new FadeTween { From = 1, To = 0, Duration = Seconds, Curve = Times.EaseIn }).OnFinished.Add(OnFinishFlashAnim);
    }
}
