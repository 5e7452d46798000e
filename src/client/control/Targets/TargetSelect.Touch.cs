/*
 * Turns a screen position into a character by casting at the finger and then at offsets around it
 * until one cast yields a match. The array overload judges the hits of a single cast, and
 * CanBeTouched and HasWantedLife decide whether a hit character fits the asked groups and life
 * state. The own character is reported through the flag, with a null result.
 */
namespace gameMainParts;

/// <summary>Finds the character under a finger, for the choice of a skill's target.</summary>
public sealed partial class TargetSelect
{
    private static Vector2[] m_touchPosOffsetList = SceneTags.ProbeOffsets();

    public enum HitType
    {
        None = 0, Character = 1, Map = 2
    }

    public static void setTouchPosOffset(int ofs) => m_touchPosOffsetList = SceneTags.ProbeOffsets(ofs);

    /// <param name="is_player">It is the own character, for which the result is null.</param>
    public DrawObjectManagerObject? touchCharacter(Vector2 screen_pos, out bool is_player, int groupId, int checkAlive)
    {
        // The exact position goes first, so a neighbour wins only if nothing fitting lies right
        // under the finger. A map hit ends one cast, not the search.
        foreach (Vector2 offset in m_touchPosOffsetList.Prepend(Vector2.Zero))
        {
            Hit[] hits = SceneTags.HitsAt(screen_pos + offset * LayoutObject.ScreenDpiRate, CastMasks.Selectable);
            if (touchCharacter(hits, groupId, checkAlive, out DrawObjectManagerObject? found, out is_player) == HitType.Character)
            {
                return found;
            }
        }
        is_player = false;
        return null;
    }

    /// <param name="hitInfoList">Nearest first.</param>
    public HitType touchCharacter(Hit[] hitInfoList, int groupId, int checkAlive, out DrawObjectManagerObject? retDobj, out bool is_player)
    {
        (retDobj, is_player) = (null, false);
        // A character that does not fit is passed over and the next hit behind it is tried, but
        // the map or any other tag ends the loop, so nobody is picked through the ground.
        foreach (Hit hit in hitInfoList)
        {
            Node group = SceneTags.GroupOf(hit.Collider);
            DrawObjectManagerObject? character = null;
            bool own;
            switch (group.Tag)
            {
                case SceneTags.TargetCircle:
                    SceneTags.FindCharacter(group.GetBelow<ORVCharacterInfo>()?.Node, out int ownerGroup, out int ownerId);
                    own = ownerGroup == Players && ownerId == Game.m_myCharacterId;
                    character = own ? null : Objects.getObject(ownerGroup, ownerId);
                    break;
                case SceneTags.Character:
                    SceneTags.FindCharacter(group, out int itsGroup, out int itsId);
                    own = false;
                    character = Objects.getChara(itsGroup, itsId);
                    break;
                case SceneTags.Player:
                    // Without the player bit, own stays false and character null, so the hit is
                    // skipped.
                    own = (groupId & Players) != 0;
                    break;
                default:
                    return group.Tag == SceneTags.Map ? HitType.Map : HitType.None;
            }
            if (own ? HasWantedLife(OwnHp().Now, checkAlive) : character is not null && CanBeTouched(character, groupId, checkAlive))
            {
                (retDobj, is_player) = (character, own);
                return HitType.Character;
            }
        }
        return HitType.None;
    }

    /// <summary>
    /// GetHP writes into the array: the current value first, then the maximum.
    /// </summary>
    private static (int Now, int Most) OwnHp()
    {
        int[] hp = new int[2];
        Game.m_myStatus.GetHP(hp);
        return (hp[0], hp[1]);
    }

    /// <summary>
    /// The comparisons bind tighter than the equality: with 0 HP, checkAlive -1 gives false ==
    /// false and fits, while 1 gives false == true and does not.
    /// </summary>
    private static bool HasWantedLife(int hp, int checkAlive) => checkAlive == LivingOrDead || hp >= 1 == checkAlive > 0;

    /// <summary>
    /// Outside PvP zones, and for non-players, the group bit alone decides the fit. For a player in
    /// such a zone, asking for both bits accepts friend and foe, and asking for neither accepts
    /// nobody.
    /// </summary>
    private static bool CanBeTouched(DrawObjectManagerObject character, int groups, int checkAlive)
    {
        // Where players fight each other, "monsters" means all enemies and "players" only allies.
        bool fits = character.m_characterGroupId != Players || !Game.isPvpZone() ? (character.m_characterGroupId & groups) != 0
            : (groups & (Players | Monsters)) switch
            {
                Monsters => character.isEnableAttackTo(),
                Players => !character.isEnableAttackTo() && character.isPvpAllySkillAffectTo(),
                var both => both != 0,
            };
        // Characters with a maximum of 0 have no HP to judge by, so they skip the life test.
        return fits && !character.isStateFlag_NoTarget() && !character.isStateFlag_NoTouch()
            && (character.getMaxHP() <= 0 || HasWantedLife(character.getNowHP(), checkAlive));
    }
}
