/*
 * Turns the elapsed time into the node's local scale and position each frame, with Fired choosing
 * the sizes, the rise and the shake.
 */
namespace gameMainParts;

/// <summary>A number pops up and rises; a critical one does it larger and shakes.</summary>
internal sealed class NumberMotion : Behaviour
{
    private const float PopSeconds = 0.16f, RiseSeconds = 0.9f;
    private const float ShakeSeconds = 0.3f, ShakeWidth = 6, ShakeSpeed = 70;

    /// <summary>Of words and experience.</summary>
    private const float WordRise = 24;

    private float _time;

    public enum Trigger
    {
        None, Trig_Damage, Trig_Critical, Trig_Heal
    }

    public Trigger Fired { get; set; }

    protected override void LateFrame()
    {
        (float firstSize, float size) = Fired switch
        {
            Trigger.Trig_Critical => (2, 1.15f),
            Trigger.Trig_Damage => (1.4f, 0.9f),
            _ => (0.5f, 0.8f),
        };
        // The swing narrows evenly, to 3 at 0.15 s; Max holds it at 0 from 0.3 s on, or it would
        // widen again.
        float shake = Fired == Trigger.Trig_Critical ? MathF.Sin(_time * ShakeSpeed) * ShakeWidth * Math.Max(1 - _time / ShakeSeconds, 0) : 0;
        Node.LocalScale = new(float.Lerp(firstSize, size, EaseOut(_time / PopSeconds)));
        Node.LocalPosition = new(shake, (Fired == Trigger.None ? WordRise : Times.WorldNumberRise) * EaseOut(_time / RiseSeconds), 0);
        _time += FrameTime.Delta;
    }

    /// <summary>
    /// Min holds the result at 1 once the time is up; a share of 0.5 gives 1 - 0.125 = 0.875.
    /// </summary>
    private static float EaseOut(float share) => 1 - MathF.Pow(1 - Math.Min(share, 1), 3);
}
