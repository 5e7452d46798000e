/*
 * Lays a cast display out around one node and redraws it from the values of each SetSkillCast
 * call. It keeps no clock of its own: the caller supplies progress and remaining time, and the
 * fade is worked out from the latter. The bar's colours go through SimpleHpBar, while ShowNext
 * fills or hides the line for the following skill.
 */
namespace yxMobile;

/// <summary>Shows on a name board which skill a character casts, how far it is, and which one follows.</summary>
public sealed class SkillCastBar(SimpleHpBar m_hpBar, NameLabel m_labelSkillName, Sprite m_nextSkillIcon, NameLabel m_labelNextSkillName) : Behaviour
{
    private const int FadeMilliseconds = 1000, Opaque = 255, NoSkill = -1, BarHeight = 8, IconSize = 18;

    /// <summary>The bar lies on the new node, the skill's name above it and the next skill below.</summary>
    public static SkillCastBar Create(Node parent, string name, int width, int depth = 0)
    {
        Node node = parent.Add(name);
        float line = TextStyle.Tiny.Line;
        Label skill = node.Text("SkillName", "", TextStyle.Small, Tones.OnInk.Main, 0, BarHeight / 2f + Sizes.Hair, Pivot.Bottom, depth).Outlined();
        // The icon's centre is set so that its left edge meets the bar's: for a width of 100, x is
        // (18 - 100) / 2 = -41, and the icon spans -50 to -32.
        Sprite nextIcon = node.Add("NextIcon").Sprite("", depth).At((IconSize - width) / 2f, -line, IconSize, IconSize);
        Label next = node.Text("NextName", "", TextStyle.Tiny, Tones.OnInk.Second, IconSize + Sizes.Hair - width / 2f, -line, Pivot.Left, depth).Outlined();
        // Hidden until a call names a following skill, as the sprite has no picture yet.
        nextIcon.Node.Active = next.Node.Active = false;
        return node.Add(new SkillCastBar(SimpleHpBar.Create(node, "Bar", width, BarHeight, depth), new(skill), nextIcon, new(next)));
    }

    public void SetSkillCast(SkillDataSet skillDataSet, int nextSkillId, float percent, int remainingTime) =>
        SetSkillCast(skillDataSet.m_name, skillDataSet.m_skillEffectType, nextSkillId, percent, remainingTime);

    /// <param name="nextSkillId">-1 for none.</param>
    /// <param name="remainingTime">Milliseconds until the bar is gone; it fades during the last second.</param>
    public void SetSkillCast(string skillName, int skillEffectType, int nextSkillId, float percent, int remainingTime)
    {
        (float r, float g, float b, _) = skillEffectType switch
        {
            SkillDataSet.SKILL_EFFECT_TYPE_HEAL => Tones.Casts.Heal,
            SkillDataSet.SKILL_EFFECT_TYPE_DAMAGE => Tones.Casts.Damage,
            SkillDataSet.SKILL_EFFECT_TYPE_STATUS => Tones.Casts.Status,
            SkillDataSet.SKILL_EFFECT_TYPE_ETC => Tones.Casts.Other,
            _ => Tones.AsDrawn,
        };
        // The fade runs in whole steps of 1/255: with 500 ms left, faded is 500, 500 * 255 / 1000
        // gives 127, and alpha is 128 / 255. From 1000 ms up it is 1, at 0 or below it is 0.
        int faded = FadeMilliseconds - Math.Clamp(remainingTime, 0, FadeMilliseconds);
        float alpha = (Opaque - faded * Opaque / FadeMilliseconds) / (float)Opaque;

        m_labelSkillName.Text = skillName;
        // The tones give only red, green and blue; their own alpha is dropped for the fade's.
        m_hpBar.SetLeftBarColor(r, g, b, alpha);
        (r, g, b, _) = Tones.InkEdge;
        m_hpBar.SetBaseColor(r, g, b, alpha);
        (r, g, b, _) = Tones.InkDeep;
        m_hpBar.SetRightBarColor(r, g, b, alpha);
        m_hpBar.SetBarPercent(percent);
        // A lookup that finds no skill gives null as well, and hides the line just as -1 does.
        ShowNext(nextSkillId == NoSkill ? null : ShortcutManager2.getInstance().getSkillDataSetFromSkillId(nextSkillId));
    }

    private static string IconOf(SkillDataSet skill)
    {
        const int First = (int)GuiImageIndex.IMAGE_NO.SKILL_ICON_START, End = (int)GuiImageIndex.IMAGE_NO.SKILL_ICON_MAX;
        // Icon ids count from 1, so id 5 gives First + 4. End is exclusive, and ids outside the
        // range, 0 included, fall back to First.
        return GuiImage.getItemIconSpriteName(skill.m_iconId is > 0 and <= End - First ? First + skill.m_iconId - 1 : First);
    }

    private void ShowNext(SkillDataSet? skill)
    {
        string icon = skill is null ? "" : IconOf(skill);
        // Icon and name are switched together; when hidden they keep their old content, which is
        // replaced before they show again.
        m_nextSkillIcon.Node.Active = m_labelNextSkillName.Label.Node.Active = icon.Length > 0;
        if (icon.Length > 0)
        {
            (m_nextSkillIcon.SpriteName, m_labelNextSkillName.Text) = (icon, skill!.m_name);
        }
    }
}
