/*
 * Builds the clip that swells the signs and lights of a risen value, and holds the properties that
 * it moves. MakeStatusUpClip ties each property to the clip by name, and playing the clip writes
 * to them. ResetStatusUp puts them back to 0, the value at which each curve starts and ends.
 */
namespace yxMobile;

/// <summary>The values that move, from 0 to 1 and back, when a value of the character rises: signs that grow, and the light around them.</summary>
public sealed partial class GuiManager
{
    public const string StatusUpClip = "status_up";

    public float animStatusUpScale1_s { get; set; }
    public float animStatusUpScale2_s { get; set; }
    public float animStatusUpScale3_s { get; set; }
    public float animStatusUpScale4_s { get; set; }
    public float animStatusUpScale5_p { get; set; }
    public float animStatusUpScale6_p { get; set; }
    public float animStatusUpScale7_p { get; set; }
    public float animStatusUpScale8_p { get; set; }
    public float animStatusUpEffect1 { get; set; }
    public float animStatusUpEffect2 { get; set; }
    public float animStatusUpEffect3 { get; set; }
    public float animStatusUpEffect4 { get; set; }
    public float animStatusUpEffect5 { get; set; }

    /// <summary>Each value swells a little after the one before it.</summary>
    public static Clip MakeStatusUpClip()
    {
        const float Stagger = 0.08f, Rise = 0.2f, Swell = 0.9f;
        var clip = new Clip { Name = StatusUpClip };
        // The order of the names is the order in time.
        Swells(
            nameof(animStatusUpScale1_s), nameof(animStatusUpScale2_s), nameof(animStatusUpScale3_s), nameof(animStatusUpScale4_s),
            nameof(animStatusUpScale5_p), nameof(animStatusUpScale6_p), nameof(animStatusUpScale7_p), nameof(animStatusUpScale8_p));
        // A call of its own counts from 0 again, so the first light starts together with the first
        // sign.
        Swells(nameof(animStatusUpEffect1), nameof(animStatusUpEffect2), nameof(animStatusUpEffect3),
            nameof(animStatusUpEffect4), nameof(animStatusUpEffect5));
        return clip;

        void Swells(params string[] values)
        {
            foreach ((int i, string value) in values.Index())
            {
                float start = i * Stagger;
                // The third value starts at 0.16 s, is full at 0.36 s and is back at 0 at 1.06 s.
                clip.Animate("", $"{nameof(GuiManager)}.{value}", new(new(start, 0), new(start + Rise, 1), new(start + Swell, 0)));
                // The clip must last until its latest curve ends. The eight signs need 7 * 0.08 +
                // 0.9 = 1.46 s, and the shorter row of lights, added later, must not cut that to
                // 1.22.
                clip.Length = Math.Max(clip.Length, start + Swell);
            }
        }
    }

    /// <summary>
    /// A property added to the clip belongs here too, or it would keep its last value after a
    /// reset.
    /// </summary>
    public void ResetStatusUp()
    {
        animStatusUpScale1_s = animStatusUpScale2_s = animStatusUpScale3_s = animStatusUpScale4_s = 0;
        animStatusUpScale5_p = animStatusUpScale6_p = animStatusUpScale7_p = animStatusUpScale8_p = 0;
        animStatusUpEffect1 = animStatusUpEffect2 = animStatusUpEffect3 = animStatusUpEffect4 = animStatusUpEffect5 = 0;
    }
}
