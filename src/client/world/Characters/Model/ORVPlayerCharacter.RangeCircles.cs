/*
 * Shows and hides the range circles that belong to a character's model. Showing borrows a free
 * circle from the link model and starts it; hiding gathers the circles below the engine object,
 * treats each by the requested type, then lets the link model destroy those out of use. Without a
 * body neither does anything.
 */
namespace orv3DEngine;

/// <summary>Circles on the ground that show how far a skill reaches.</summary>
public sealed partial class ORVPlayerCharacter
{
    /// <summary>
    /// Scratch list shared by all characters. Each hide empties it before and after use, so it
    /// holds no circles between calls.
    /// </summary>
    private static readonly List<RangeCircleAnimation> s_circles = new(20);

    public enum HideSkillRangeCircleType
    {
        FULL,
        RESET,
        SUBTARGET,
    }

    /// <param name="castTime">Milliseconds.</param>
    public void showSkillRangeCircle(string key, int effectRange, int castTime, Colour color, int priority) =>
        showSkillRangeCircle(key, isSubTarget: false, effectRange, castTime, color, priority);

    public void showSkillRangeCircle(string key, bool isSubTarget, int effectRange, int castTime, Colour color, int priority)
    {
        RangeCircleAnimation? circle = findLinkModel()?.getEmptyRangeCircleAnimation(isSubTarget);
        // A sub-target circle receives only range and colour; key, cast time and priority are
        // dropped here.
        if (isSubTarget)
        {
            circle?.showSubTargetRangeCircle(effectRange, color);
        }
        else
        {
            circle?.showRangeCircle(key, effectRange, castTime, color, priority);
        }
    }

    public void showSubTargetSkillRangeCircle(int effectRange, Colour color) =>
        showSkillRangeCircle("subtarget", isSubTarget: true, effectRange, castTime: 0, color, priority: 0);

    public void hideSubTargetSkillRangeCircle() => hideSkillRangeCircle("", HideSkillRangeCircleType.SUBTARGET);

    public void resetSkillRangeCircle(string? key) => hideSkillRangeCircle(key, HideSkillRangeCircleType.RESET);

    /// <param name="key">Null or empty for all.</param>
    public void hideSkillRangeCircle(string? key, HideSkillRangeCircleType type = HideSkillRangeCircleType.FULL)
    {
        s_circles.Clear();
        getEngineObject()?.CollectBelow(s_circles, inactiveToo: true);
        foreach (RangeCircleAnimation circle in s_circles)
        {
            // An empty key matches every circle, sub-target ones included. SUBTARGET ignores this
            // and goes by the circle's own flag, which is why its caller can pass "".
            bool named = string.IsNullOrEmpty(key) || circle.Key == key;
            switch (type)
            {
                case HideSkillRangeCircleType.SUBTARGET when circle.IsSubTarget:
                    circle.hideSubTargetRangeCircle();
                    break;
                case HideSkillRangeCircleType.RESET when named:
                    circle.resetRangeCircle();
                    break;
                case HideSkillRangeCircleType.FULL when named:
                    circle.hideRangeCircle();
                    break;
            }
        }
        if (s_circles.Count > 0)
        {
            // Runs after the loop, so that circles just hidden can be counted as unused. FULL
            // passes 0, the other types 1.
            findLinkModel()?.destroyNoUseRangeCircleAnimation(type == HideSkillRangeCircleType.FULL ? 0 : 1);
        }
        s_circles.Clear();
    }
}
