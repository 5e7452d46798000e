/*
 * Adds to a board's DrawBillboardParam what depends on the kind of character: name colour, title,
 * guild and icons. update3DCharacterNameBillboard calls one of the three setParam methods after
 * the target marks and fDist2 are set, as the colours depend on both. Within each method later
 * steps may overrule earlier ones, so their order is part of the rules. GMStates supplies the
 * extra text for a game master's title.
 */
using static observer.IModeGameMainObserverDCF;
using static yxMobile.DrawNameColorUtility;
using static yxMobile.GameDataSet;

namespace gameMainParts;

/// <summary>Where the boards of players, monsters and people differ.</summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>Nearer than this, names are brighter.</summary>
    public const float ENEMY_RANGE_NAMEFAR = 400, NPC_RANGE_NAMEFAR = 400;

    private const int LockedIcon = 6, RaidLockedIcon = 17;
    private const int AudienceIcon = 1, FirstTeamIcon = 2;

    private static void setParam_drawBBNPC(ref DrawBillboardParam param, PlayerObjectInfo ob)
    {
        param.smallEmotionIconId = ob.m_smallEmotionIconId;
        // fDist2 is squared, so the limit is squared too: 160,000 stands for a distance of 400.
        param.nameColorIdx = NameColours.ByDistance(INDEX_COLOR_NPC_NORMAL, param.IsTargeted, param.fDist2 < NPC_RANGE_NAMEFAR * NPC_RANGE_NAMEFAR);
        param.titleName = ob.m_title;
        param.isGuild = ob.m_guildName.Length > 0;
    }

    private static bool IsNearEnemy(in DrawBillboardParam param) => param.fDist2 < ENEMY_RANGE_NAMEFAR * ENEMY_RANGE_NAMEFAR;

    private void setParam_drawBBMonster(ref DrawBillboardParam param, PlayerObjectInfo ob, in NameRules rules)
    {
        param.smallEmotionIconId = rules.IsFought(ob) ? -1 : ob.m_smallEmotionIconId;
        // A hate id of 0 means that the monster hates nobody.
        bool hates = ob.m_hateId != 0;
        bool hatesUs = hates && (ob.m_hateId == Game.m_myCharacterId || Game.isPartyMember(ob.m_hateId));
        param.nameColorIdx = NameColours.OfMonster(ob.m_monsterLockState, hates, hatesUs, param.IsTargeted, IsNearEnemy(param));
        // Chosen from the colour, so that icon and colour agree. A lock icon also replaces the -1
        // of a monster being fought.
        param.smallEmotionIconId = param.nameColorIdx switch
        {
            INDEX_COLOR_MONSTER_OTHER_LOCKED => LockedIcon,
            INDEX_COLOR_MONSTER_NO_ATTACK => RaidLockedIcon,
            _ => param.smallEmotionIconId,
        };
    }

    private void setParam_drawBBPC(ref DrawBillboardParam param, PlayerObjectInfo ob, in NameRules rules)
    {
        bool isInOwnParty = Game.isPartyMember(ob.m_characterId);
        param.nameColorIdx = NameColours.OfPlayer(isInOwnParty, ob.m_partyState == CharacterValues.PartyStateMember, param.IsTargeted);
        if (ob.m_partyState == CharacterValues.PartyStateSeeking && !rules.Has(DCF_NONAME | DCF_PCNONAME) && !rules.IsFought(ob))
        {
            param.smallEmotionIconId = CharacterValues.SeeksPartyIcon;
        }
        // Comes after OfPlayer and replaces its colour: a player who can be attacked is coloured
        // like a monster, unless in the own party.
        if (ob.m_enableAttackTo && !isInOwnParty)
        {
            param.nameColorIdx = NameColours.ByDistance(INDEX_COLOR_MONSTER_NORMAL, param.IsTargeted, IsNearEnemy(param));
        }
        // The first matching flag wins, so a player with both TEAM and PVP gets the team's icon.
        // Team 0 gives 2, team 1 gives 3, and no flag gives 0.
        param.pvpIconNo = (ob.m_pvpPlayerType & PvpPlayerType.AUDIENCE) != 0 ? AudienceIcon
            : (ob.m_pvpPlayerType & PvpPlayerType.TEAM) != 0 ? FirstTeamIcon + ob.m_pvpTeamId
            : (ob.m_pvpPlayerType & PvpPlayerType.PVP) != 0 ? FirstTeamIcon : 0;

        param.isGuild = ob.m_guildName.Length > 0 && Options.getDispNameGuildMember() != 0;
        // Only the two plain player colours give way to the guild's; any other colour chosen above
        // stays. With the guild option off, isGuild is false and the guild colour is not used
        // either.
        if (param is { isGuild: true, nameColorIdx: INDEX_COLOR_PC_NORMAL or INDEX_COLOR_PC_TARGET_NORMAL } && ob.m_guildId == Game.m_myStatus.guildId)
        {
            param.nameColorIdx = INDEX_COLOR_PC_GUILD;
        }
        param.titleName = rules.Has(DCF_UI_HIDE) ? ob.m_title : ob.m_title + (NameRules.HasGMTag(ob) ? "[GM]" : "") + (rules.ShowsGM ? GMStates(ob, rules) : "");
    }

    /// <summary>A game master who hides, flies or cannot be hurt also sees how far its target is.</summary>
    private string GMStates(PlayerObjectInfo ob, in NameRules rules)
    {
        string states = Tag(GMFLAG_HIDE, " [HIDE]") + Tag(GMFLAG_INVINCIBLE, " [無敵]") + Tag(GMFLAG_FLY, " [飛行]");
        // The distance is added only to the own title, and only with a state set and a target that
        // exists.
        if (states.Length == 0 || !ob.m_isMe || Objects.getObject(rules.Target.Group, rules.Target.Id) is not { } target)
        {
            return states;
        }
        Vector3D here = Game.m_myPos, there = target.m_nowPos;
        string name = m_bPlayerViewIdShow && target.m_platformViewId.Length > 0 ? target.m_platformViewId : target.m_name;
        // Positive when the target stands higher; the difference is cut to a whole number, 2.7 to
        // 2.
        int rise = (int)(there.getY() - here.getY());
        // Gives for example " [HIDE]: 12,D11,Y30,dY5 Name", where D leaves out the height.
        return $"{states}: {(int)target.calcDist(here, 0)},D{(int)there.getDistanceXZ(here)},Y{(int)there.getY()},dY{rise} {name}";

        string Tag(int flag, string text) => (ob.m_GMStatusFlags & flag) != 0 ? text : "";
    }
}
