/*
 * Decides whom a sub-target may point at and moves the pointer. isMatch holds the rules on group,
 * life and PvP side; select steps to a neighbour, while updateCurrentSelect goes to a given
 * character. Targets does the searching, and the outcome goes to Game.setSubTargetState through
 * Point or PointAtUnseen. The current sub-target is kept in Game, not here, so each step starts
 * from what Game holds.
 */
namespace yxMobile;

/// <summary>Who may be picked, and the steps from one to the next.</summary>
public sealed partial class CSubTargetSelectWindow
{
    /// <summary>How far candidates are listed when the choice has no range.</summary>
    private const float UsualRange = 1000;

    /// <summary>Receives how many candidates the last step had.</summary>
    private readonly int[] _candidates = new int[1];

    private bool IsMeOffered => isEnableMe() && checkMyAlive();

    public bool isGroupPlayer() => isTargetGroup(Players);

    /// <summary>
    /// Groups are bits, so one view id can hold several and a single shared bit is enough.
    /// </summary>
    public bool isTargetGroup(int groupId) => (m_groupViewId & groupId) != 0;

    public bool isGroupMine() => isGroupPlayer() && IsMeOffered;

    public bool isMatch(int groupId, int characterId)
    {
        bool pvp = Game.isPvpZone();
        // In a PvP zone a choice of monsters without players is meant for enemies, and one of
        // players without monsters for allies. With both groups, or outside such a zone, neither
        // holds and sides do not matter.
        bool asEnemy = pvp && isTargetGroup(Monsters) && !isGroupPlayer(), asAlly = pvp && isGroupPlayer() && !isTargetGroup(Monsters);
        // For an enemy choice the Players bit is added, so that hostile players pass although the
        // view id names only monsters.
        if (((m_groupViewId | (asEnemy ? Players : 0)) & groupId) == 0)
        {
            return false;
        }
        if (IsMe(groupId, characterId))
        {
            // Needs the Players bit in the view id itself, so an enemy choice never matches the
            // player's own character.
            return isGroupMine();
        }
        if (groupId == Players && Game.isPartyMember(characterId) && Game.getPartyMemberInfo(characterId) is { } member)
        {
            // Judged by the party's own data, so a member needs no object in the world. A life
            // rule of 0 refuses members here. For an enemy choice a living member is refused, but
            // with rule -1 a dead one passes.
            return m_checkAlive != 0 && FitsAliveRule(member.m_nHP) && (m_checkAlive < 0 || !asEnemy);
        }
        if (Objects.getObject(groupId, characterId) is not { } other)
        {
            return false;
        }
        bool isOnWrongSide = asEnemy ? !other.isEnableAttackTo() : asAlly && (other.isEnableAttackTo() || !other.isPvpAllySkillAffectTo());
        // The side counts for players alone; monsters need only fit the life rule.
        return !(groupId == Players && isOnWrongSide) && FitsAliveRule(other.m_hp);
    }

    /// <summary>
    /// The own character skips the range. Others must be in the world to be measured, so a member
    /// known only from the party list fails here even when isMatch accepts them.
    /// </summary>
    public bool isMatchWithRange(int groupId, int characterId) =>
        isMatch(groupId, characterId) && (IsMe(groupId, characterId) || (Objects.getObject(groupId, characterId) is { } other && IsWithinLimit(other)));

    /// <summary>
    /// A null object gives a comparison with null, which is false.
    /// </summary>
    public bool checkTargetInRange(DrawObjectManagerObject? dobj) => dobj?.calcAttackDist(Game.m_myPos, Game.m_myModelAddBattleRadiusXZ) <= m_limitRange;

    public void pushingSubTarget(int groupId, int characterId)
    {
        if (isMatch(groupId, characterId))
        {
            updateCurrentSelect(groupId, characterId);
        }
    }

    /// <summary>
    /// Skips the isMatch test of pushingSubTarget, so a member who does not fit can clear the
    /// pointer instead of leaving it where it was.
    /// </summary>
    public void pushingSubTargetParty(int characterId) => updateCurrentSelect(Players, characterId);

    [Spare]
    public void selectNextTarget() => select(1);

    /// <param name="dir">-1, 0 or 1.</param>
    public void select(int dir)
    {
        // Without a neighbour the pointer falls back to the own character if players are in the
        // view, else to nobody. The action id is kept in both cases.
        if (Neighbour(Game.m_subTargetGroup, Game.m_subTargetId, dir) is { } next)
        {
            Point(next);
        }
        else if (isGroupPlayer())
        {
            Point(new(Game));
        }
        else
        {
            PointAtUnseen(0, 0, m_actionId);
        }
    }

    private static bool IsMe(int groupId, int characterId) => groupId == Players && characterId == Game.m_myCharacterId;

    private bool isEnableMe() => m_skillTgtType is GameDataSet.SKILLTGT_TYPE_FREE or GameDataSet.SKILLTGT_TYPE_PC
        or GameDataSet.SKILLTGT_TYPE_SELF or GameDataSet.SKILLTGT_TYPE_DEAD_PC;

    private bool checkMyAlive() => FitsAliveRule(Game.getMyHp());

    /// <summary>
    /// 0 takes anyone, a positive rule wants the living, a negative one the dead. With -1 and 0 hp
    /// both comparisons are false, hence equal, and the character fits.
    /// </summary>
    private bool FitsAliveRule(int hp) => m_checkAlive == 0 || (m_checkAlive > 0) == (hp > 0);

    /// <summary>
    /// A limit of 0 or less means no limit, so checkTargetInRange is asked only about a positive
    /// one.
    /// </summary>
    private bool IsWithinLimit(DrawObjectManagerObject other) => m_limitRange <= 0 || checkTargetInRange(other);

    private void selectParty(int dir)
    {
        if (isGroupPlayer())
        {
            int member = Targets.selectNextPartyTarget(Game.m_subTargetGroup, Game.m_subTargetId, dir, _candidates);
            PointAt(Players, member);
        }
    }

    private void updateCurrentSelect(int groupId, int characterId)
    {
        TargetSelect.SelectObject? candidate = Neighbour(groupId, characterId, dir: 0);
        if (IsMeOffered && IsMe(groupId, characterId))
        {
            Point(new(Game));
        }
        else if (candidate is not null)
        {
            Point(candidate);
        }
        else if (groupId == Players && Game.isPartyMember(characterId) && isMatch(groupId, characterId))
        {
            // Reached for a party member whom the search did not return. Only group and id are set
            // then; name and hp stay those of TargetInfo.None.
            PointAtUnseen(groupId, characterId, m_actionId);
        }
        else
        {
            // Clears the action id too, unlike select, which keeps it when it points at nobody.
            PointAtUnseen(0, 0, actionId: 0);
        }
    }

    private TargetSelect.SelectObject? Neighbour(int groupId, int characterId, int dir) => Targets.selectNextTarget(
        m_groupViewId, IsMeOffered, m_checkAlive, groupId, characterId, dir, _candidates, m_limitRange < 0 ? UsualRange : m_limitRange, m_checkNoTouch);

    private void PointAt(int groupId, int characterId)
    {
        // The own character is taken from Game, so it needs no lookup among the objects.
        if (IsMe(groupId, characterId))
        {
            Point(new(Game));
        }
        else if (Objects.getObject(groupId, characterId) is { } other)
        {
            Point(new(other));
        }
        else
        {
            PointAtUnseen(groupId, characterId, m_actionId);
        }
    }

    private void Point(TargetSelect.SelectObject at) => Game.setSubTargetState(m_subTgtMode,
        new(at.m_groupId, at.m_characterId, at.m_nowHP, at.m_maxHP, at.m_name, at.m_level, at.m_smallEmotionIcon, at.m_platformViewId), m_actionId);

    /// <summary>At somebody who is not in the world; with group 0, at nobody.</summary>
    private void PointAtUnseen(int groupId, int characterId, int actionId) => Game.setSubTargetState(m_subTgtMode,
        TargetInfo.None with { Group = groupId, Id = characterId }, actionId);
}
