/*
 * Turns one character's record into the contents of its board. update3DCharacterNameBillboard
 * collects everything in a DrawBillboardParam: first the target marks and distance, then the HP
 * bar, then what the method for NPCs, monsters or players adds. FillBars and FillRows write the
 * result to the board, and the icons follow. The order matters, since the colours chosen per kind
 * depend on the marks and the distance.
 */
using static yxMobile.DrawObjectManagerObject;

namespace gameMainParts;

/// <summary>What one board is told. Whether it shows, and with a name, <see cref="NameRules"/> decides.</summary>
public sealed partial class AttackKeepAndEffect
{
    private const int NoBuffIcons = 2, BlockedUser = 1;

    private void update3DCharacterNameBillboard(CharacterNameBB cnbb, PlayerObjectInfo ob, in NameRules rules)
    {
        // A hidden board is cleared here and nothing below runs for it.
        if (!rules.ShowsBoard(ob))
        {
            hide3DBillboard(cnbb);
            return;
        }
        var param = new DrawBillboardParam { isTargetMark = rules.IsTarget(ob), isSubTargetMark = rules.IsSubTarget(ob), isDrawName = rules.ShowsName(ob) };
        // A target counts as distance 0, so it passes every test for nearness however far away it
        // is.
        param.fDist2 = param.IsTargeted ? 0 : ob.m_fDist2;
        initHPBar(ref param, ob, rules);
        cnbb.SetEnableNameGroup(true);
        // Targets and the own board share rank 0; the others are ranked by squared distance.
        cnbb.Rank = param.IsTargeted || ob.m_isMe ? 0 : param.fDist2;
        switch (ob.m_characterGroupId)
        {
            case Npc:
                setParam_drawBBNPC(ref param, ob);
                break;
            case Monster:
                setParam_drawBBMonster(ref param, ob, rules);
                break;
            case Player:
                setParam_drawBBPC(ref param, ob, rules);
                break;
            default:
                return;
        }
        FillBars(cnbb, param, ob);
        FillRows(cnbb, param, ob);

        (int, int) key = (ob.m_characterGroupId, ob.m_characterId);
        // Hints need the target of the rules and the game's current target to be this same
        // character, outside battle and with the UI visible.
        bool hints = key == rules.Target && key == (Game.m_nowTargetGroup, Game.m_nowTargetId) && !Game.isBattleMode()
            && Game.isActionInstructionDisp() && !Game.m_ScreenShotControl.isHideUI();
        cnbb.SetSamllEmotionIcon(param.smallEmotionIconId, ob.m_questIcon);
        cnbb.SetPvpIcon(param.pvpIconNo);
        cnbb.SetUserBlockedIcon(ob.m_userBlockStatus == BlockedUser);
        cnbb.SetTargetActionIcon(hints ? Game.m_tgtActMode : -1);
        // The state NORMAL_AND_BOOK_FLAG lights both this icon and the bookmark.
        cnbb.SetCollectMarkIcon(ob.m_collectState is STATE_FLAG_COLLECT_NORMAL or STATE_FLAG_COLLECT_NORMAL_AND_BOOK_FLAG);
        cnbb.SetBookMarkIcon(ob.m_collectState is STATE_FLAG_BOOK_FLAG or STATE_FLAG_COLLECT_NORMAL_AND_BOOK_FLAG);
    }

    private void initHPBar(ref DrawBillboardParam param, PlayerObjectInfo ob, in NameRules rules)
    {
        bool battles = ob.m_characterGroupId == Player && Game.isPvpZone() && GameDataSet.PvpUtl.isBattler(ob.m_pvpPlayerType);
        // A bar needs a known maximum and one of three reasons: a target that is no NPC, a battler
        // in a PvP zone, or a record that asks for it always.
        if (ob.m_maxhp > 0 && ((param.IsTargeted && ob.m_characterGroupId != Npc) || battles || ob.m_alwaysShowHpBar))
        {
            param.isHPBar = rules.MayName(ob) && !rules.IsFought(ob);
            // Filled in even when isHPBar is false, because FillBars can still show the percentage
            // for a target in battle. HP below zero counts as 0.
            param.UpdateHpPercent(Math.Max(ob.m_nowhp, 0), ob.m_maxhp);
        }
    }

    private void FillBars(CharacterNameBB cnbb, in DrawBillboardParam param, PlayerObjectInfo ob)
    {
        bool isStranger = !ob.m_isMe && !(ob.m_characterGroupId == Player && Game.isPartyMember(ob.m_characterId));
        // The player and party members get no bar by this way, only as a target in battle.
        bool hasOwnBar = isStranger && param.isHPBar, isTargeted = ob.m_dobj is not null && param.IsTargeted;
        if (hasOwnBar || (isTargeted && Game.isBattleMode() && Options.getDispAutoBattleHpBar()))
        {
            cnbb.SetHpBar(param.hpPercent / 100f);
        }
        else
        {
            cnbb.SetEnableHpBar(false);
        }
        // Buffs go with the own bar, or with a target unless the option is NoBuffIcons. Otherwise
        // null empties the list.
        DrawObjectManagerObject? buffed = hasOwnBar || (isTargeted && Game.getDispBuffIcon() != NoBuffIcons) ? ob.m_dobj : null;
        cnbb.SetBuffList(buffed?.m_buffList, buffed?.m_serverTime ?? 0);
    }

    private void FillRows(CharacterNameBB cnbb, in DrawBillboardParam param, PlayerObjectInfo ob)
    {
        // An empty view id falls back to the name.
        bool byViewId = ob.m_characterGroupId == Player && m_bPlayerViewIdShow && ob.m_platformViewId.Length > 0;
        bool showsGuild = param.isDrawName && param.isGuild;
        cnbb.CharacterName = !param.isDrawName ? "" : byViewId ? ob.m_platformViewId : ob.m_name;
        cnbb.CharacterTitle = param.isDrawName ? param.titleName : "";
        cnbb.CharacterGuildName = showsGuild ? ob.m_guildName : "";
        cnbb.CharacterGuildIconUrl = showsGuild && ob.m_characterGroupId == Player ? ob.m_guildIconUrl : "";
        cnbb.CharacterNameColor = cnbb.CharacterTitleColor = cnbb.CharacterGuildNameColor =
            DrawNameColorUtility.getFloatColor(param.nameColorIdx);
        cnbb.CharacterNameOutlineColor = cnbb.CharacterTitleOutlineColor = cnbb.CharacterGuildNameOutlineColor =
            NameColours.OutlineOf(param.nameColorIdx);
    }

    /// <summary>What one board shows in this frame.</summary>
    private struct DrawBillboardParam()
    {
        public bool isTargetMark, isSubTargetMark;
        public bool isDrawName, isGuild, isHPBar;
        public int hpPercent;
        /// <summary>
        /// The initial values here are set by new, not by default. Monsters set no title, so
        /// FillRows relies on this one.
        /// </summary>
        public string titleName = "";
        public int nameColorIdx;

        /// <summary>From the camera, squared; 0 for what is targeted.</summary>
        public float fDist2;
        public int smallEmotionIconId = -1, pvpIconNo;

        public readonly bool IsTargeted => isTargetMark || isSubTargetMark;

        /// <summary>
        /// 100L makes the product a long: 30,000,000 HP times 100 would overflow an int. Fractions
        /// are cut, so 199 of 200 gives 99 and 1 of 300 gives 0.
        /// </summary>
        public void UpdateHpPercent(int hpNow, int hpMax) => hpPercent = hpMax < 1 ? 0 : (int)(hpNow * 100L / hpMax);
    }
}
