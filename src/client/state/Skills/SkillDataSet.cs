namespace yxMobile;

/// <summary>One skill, as the server describes it. The game state's collections share these records.</summary>
public sealed class SkillDataSet
{
    /// <summary>The escape to a safe point, which no list shows.</summary>
    public const int SKILL_ID_ZONESAFEPPOINT = 900001;

    public const int SKILL_TYPE_ATTACK = 1;
    public const int SKILL_TYPE_MAGIC = 2;
    public const int SKILL_TYPE_ASSIST = 3;
    public const int SKILL_TYPE_BURST = 10;

    public const int SKILL_EFFECT_TYPE_NONE = 0;
    public const int SKILL_EFFECT_TYPE_HEAL = 1;
    public const int SKILL_EFFECT_TYPE_DAMAGE = 2;
    public const int SKILL_EFFECT_TYPE_STATUS = 3;
    public const int SKILL_EFFECT_TYPE_ETC = 4;
    public const int SKILL_EFFECT_TYPE_MAX = 5;

    /// <summary>How a passive skill is kept on a change of job.</summary>
    public enum InheritType
    {
        None, Automatic, Selectable
    }

    public enum SkillEffectDispType
    {
        None, Heal, Damage, Damage_Magic, Assist, Debuff
    }

    public enum AttackAtrIdNums
    {
        NONE, PHYSICAL, MAGIC, EARTH, WATER, FIRE, WIND, HOLY, DARK, AUTO
    }

    public int m_id;
    public string m_name = "", m_skillInfo = "";

    /// <summary>It spends elemental charge: a burst skill.</summary>
    public bool m_isElementalCharge;

    /// <summary>The game state's SKILLTGT_TYPE and SKILLSUBTGT_TYPE.</summary>
    public int m_targetType, m_subTargetType;

    /// <summary>Skills of one line share their cool-down; 0 for none.</summary>
    public int m_buffLine;
    public int m_shortcutGroupId = -1;
    public int m_requestLevel;
    public int m_skillType = -1, m_skillEffectType, m_buffType;
    public int m_needMana, m_needHp;

    /// <summary>Further cost, in percent of the maximum.</summary>
    public int m_needManaRate, m_needHpRate;

    /// <summary>In ten-thousandths of one charge gauge.</summary>
    public int m_needEp;

    /// <summary>From 1.</summary>
    public int m_iconId = -1;

    /// <summary>Milliseconds.</summary>
    public int m_castingTime, m_downTime;

    /// <summary>World units; a negative reach is not checked.</summary>
    public int m_targetRange = -1, m_effectRange = -1;

    /// <summary>The character goes on fighting while it casts.</summary>
    public bool m_isAttackAtCast;
    public bool m_isSpecialSkill, m_isOffSkill;
    public InheritType m_inheritType;
    public PlaySE_ID m_castSoundEffectId = PlaySE_ID.Casting_Player;
    public SkillEffectDispType m_skillEffectDispType;
    public AttackAtrIdNums m_attackAtr;

    /// <summary>The number of its icon's image.</summary>
    public int IconImageNo => (int)GuiImageIndex.IMAGE_NO.SKILL_ICON_START + Math.Max(m_iconId, 1) - 1;

    public string getName() => m_name;

    public string getSkillInfo() => m_skillInfo;

    public int getBuffLine() => m_buffLine;

    public bool isVisibleList() => m_id != SKILL_ID_ZONESAFEPPOINT;

    /// <summary>How the cast is shown.</summary>
    public int getCastSkillType() =>
        m_isElementalCharge && Game.isEnableBurstSkill() ? SKILL_TYPE_BURST : m_skillType;

    public int getTotalNeedMana(int maxMana) => TotalCost(m_needMana, m_needManaRate, maxMana);

    public int getTotalNeedHp(int maxHp) => TotalCost(m_needHp, m_needHpRate, maxHp);

    /// <returns>The largest number, which nobody can pay, for a share of nothing.</returns>
    private static int TotalCost(int fixedCost, int rate, int max)
    {
        if (rate < 1)
        {
            return fixedCost;
        }
        if (max < 1)
        {
            return int.MaxValue;
        }
        long share = Math.Max(1, Math.Min(rate, 100) * (long)max / 100);
        return int.CreateSaturating(fixedCost + share);
    }
}
