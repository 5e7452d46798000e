/*
 * Chooses what CAutoSkill offers next. findAutoSkill sorts the usable skills into lists by effect,
 * draws a wanted effect according to the health left, and moves on to another effect while the
 * wanted list is empty. The result is a burst, a healing item, a skill drawn by weight, or None.
 * The four lists are fields that each search clears and fills again, so they hold nothing of use
 * between searches. All the draws go through getRand, whose result is never negative and so can be
 * used with % as an index.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>Draws the offer: heals the likelier the fewer HP are left, and skills of a higher level more often.</summary>
public sealed partial class CAutoSkill
{
    private const int Heal = SkillDataSet.SKILL_EFFECT_TYPE_HEAL, Damage = SkillDataSet.SKILL_EFFECT_TYPE_DAMAGE;
    private const int Status = SkillDataSet.SKILL_EFFECT_TYPE_STATUS;
    private const int c_typeListMaxSize = 3;

    // Percent of the own HP.
    private const int Critical = 29, Low = 49, EnoughForBurst = 51, Good = 70, NearlyFull = 90;

    private readonly List<SkillDataSet> _heals = [], _blows = [], _boosts = [], _bursts = [];
    private int m_rand_LFSR = 1;

    /// <summary>
    /// Skills for corpses or other players are refused, and those for monsters need a current
    /// target that may be attacked.
    /// </summary>
    private static bool checkUseAutoSkill(SkillDataSet skill) => skill.m_targetType switch
    {
        SKILLTGT_TYPE_DEAD_PC or SKILLTGT_TYPE_OTHER_PC => false,
        SKILLTGT_TYPE_MONSTER => Game.m_nowTargetEnableAttack,
        _ => true,
    };

    private static bool ReachesTarget(SkillDataSet skill)
    {
        // These skills do not measure the distance to the selected target themselves, so the
        // general range check decides for them.
        if (skill.m_targetRange < 0 || skill.m_targetType == SKILLTGT_TYPE_SELF || skill.m_subTargetType == SKILLSUBTGT_TYPE_SELECT_ON)
        {
            return Objects.checkAttachRange();
        }
        return Objects.getSelect() is { } target && target.okTargetType(skill.m_targetType)
            && target.calcAttackDist(Game.m_myPos, Game.m_myModelAddBattleRadiusXZ) <= skill.m_targetRange;
    }

    private static long WeightOf(SkillDataSet skill)
    {
        // Level 9 weighs 100 and level 4 weighs 25. The floor of 1 keeps the sum in DrawSkill
        // above zero.
        long root = Math.Max(skill.m_requestLevel + 1, 1);
        return root * root;
    }

    private ActionSkill findAutoSkill(bool checkMana)
    {
        ListCandidates(checkMana);
        SkillDataSet? burst = _bursts.Count > 0 ? _bursts[getRand() % _bursts.Count] : null;
        int health = Game.getMyMaxHp() == 0 ? 0 : (int)(Game.getMyHp() * 100L / Game.getMyMaxHp());
        int wanted = DrawWantedEffect(health);
        // With heals only, another draw becomes a burst half the time from 51 percent health on.
        // Failing that, it gives no offer from 70 percent and a heal below.
        if (OptionType == TypeHealOnly && wanted != Heal)
        {
            if (burst is not null && health >= EnoughForBurst && getRand() % 2 == 0)
            {
                return new(burst, effectType: 0);
            }
            if (health >= Good)
            {
                return ActionSkill.None;
            }
            wanted = Heal;
        }
        // Three passes at most, so empty lists cannot loop for ever. With only blows listed, a
        // drawn Status finds no heals, becomes Damage after one pass and ends the loop.
        for (int pass = 0; pass < c_typeListMaxSize && ((health >= NearlyFull && wanted == Heal) || ListOf(wanted).Count == 0); pass++)
        {
            bool isOdd = getRand() % 2 == 1;
            if (wanted == Heal && FindItemInNeed(health) is { } item)
            {
                return new(item);
            }
            wanted = NextEffect(wanted, isOdd, health);
        }
        return burst is not null && wanted != Heal && getRand() % 2 == 0 ? new(burst, effectType: 0) : DrawSkill(wanted);
    }

    private List<SkillDataSet> ListOf(int effect) => effect switch { Heal => _heals, Damage => _blows, _ => _boosts };

    private void ListCandidates(bool checkMana)
    {
        _heals.Clear();
        _blows.Clear();
        _boosts.Clear();
        _bursts.Clear();
        foreach (SkillDataSet skill in Game.m_skillListView ?? [])
        {
            if (!IsUsable(skill.m_id, checkMana) || !checkUseAutoSkill(skill) || !isUseActionSkillState(checkSilence: true))
            {
                continue;
            }
            if (skill.m_isElementalCharge)
            {
                // A burst can also join the list of its effect below, so it can be drawn in either
                // way.
                _bursts.Add(skill);
            }
            bool suits = skill.m_skillEffectType switch
            {
                Heal => true,
                Damage => ReachesTarget(skill),
                Status => skill.m_isElementalCharge || Game.checkSkillBuffLine(skill.m_id),
                _ => false,
            };
            if (suits)
            {
                ListOf(skill.m_skillEffectType).Add(skill);
            }
        }
    }

    /// <summary>One of three lots. Low health makes one or two of them a heal; each other is a blow three times in four.</summary>
    private int DrawWantedEffect(int health)
    {
        Span<int> lots = [Heal, Heal, Heal];
        int random = getRand();
        // At 29 percent or less two lots stay heals, from 30 to 49 one does, and above that none.
        for (int i = health <= Critical ? 2 : health <= Low ? 1 : 0; i < lots.Length; i++)
        {
            lots[i] = random % 4 != 0 ? Damage : Status;
            random = getRand();
        }
        return lots[random % lots.Length];
    }

    private int NextEffect(int lacking, bool isOdd, int health) => lacking switch
    {
        Heal when OptionType == TypeHealOnly => Heal,
        Heal => isOdd || _boosts.Count == 0 ? Damage : Status,
        Damage when isOdd || _boosts.Count == 0 => health >= NearlyFull ? Damage : Heal,
        Damage => Status,
        _ => isOdd || health >= NearlyFull || _heals.Count == 0 ? Damage : Heal,
    };

    private ItemDataSet? FindItemInNeed(int health)
    {
        // The less health, the likelier the search: one in 6 at 49 percent, one in 2 below 10.
        // Silence skips both the draw and the ban on items, since skills are then out of the
        // question.
        bool looks = health <= Low && (Game.m_myStatus.isSilence() || (!m_disableFindHealHPItem && getRand() % (Math.Max(health, 0) / 10 + 2) == 0));
        return looks ? findHealItem(healHP: true, Game.getMyMaxHp() - Game.getMyHp(), fromItemShortcut: false) : null;
    }

    private ActionSkill DrawSkill(int effect)
    {
        List<SkillDataSet> skills = ListOf(effect);
        if (skills.Count == 0)
        {
            return ActionSkill.None;
        }
        // With weights 100 and 25 the lot runs from 0 to 124: below 100 takes the higher level,
        // the rest the lower. The lot is always less than the sum, so First finds a skill.
        long lot = getRand() % skills.Sum(WeightOf);
        return new(skills.OrderByDescending(static skill => skill.m_requestLevel).First(skill => (lot -= WeightOf(skill)) < 0), effect);
    }

    /// <returns>From 0 on.</returns>
    private int getRand()
    {
        const int taps = unchecked((int)0xD0000001), mostNoise = 100;
        // A state of 0 would stay 0 under this step, which is why the field starts at 1.
        m_rand_LFSR = (m_rand_LFSR >> 1) ^ ((m_rand_LFSR & 1) == 1 ? taps : 0);
        return (m_rand_LFSR ^ unchecked(System.Random.Shared.Next(mostNoise + 1) + (int)Now)) & int.MaxValue;
    }
}
