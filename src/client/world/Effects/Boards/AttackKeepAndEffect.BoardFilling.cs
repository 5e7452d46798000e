using static observer.IModeGameMainObserverDCF;
using static yxMobile.DrawObjectManagerObject;

namespace gameMainParts;

/// <summary>Whether one board shows, and what it is told.</summary>
public sealed partial class AttackKeepAndEffect
{
    public const float MAX_NAME_RANGE_NORMAL = 1500, MAX_NAME_RANGE_NEAR = 1200;
    public const int ADD_NAME_RANGE_MIN = 0, ADD_NAME_RANGE_MAX = 500, ADD_NAME_RANGE_STEP = 100;

    private const int NoBuffIcons = 2, BlockedUser = 1;

    public enum TrackingMark
    {
        None, Tracking, TrackingOtherTarget
    }

    private static bool HasGMState(PlayerObjectInfo ob) => (ob.m_GMStatusFlags & ~GameDataSet.GMFLAG_NOTAGSHOW) != 0;

    private static bool HasGMTag(PlayerObjectInfo ob) => (ob.m_GMStatusFlags & GameDataSet.GMFLAG_TAG) != 0;

    private void update3DCharacterNameBillboard(CharacterNameBB cnbb, PlayerObjectInfo ob, in BoardView view)
    {
        var param = new DrawBillboardParam { isDrawName = ob.m_isMe ? view.NamesMe : view.NamesOthers };
        initHPBar(ref param, ob, view);
        bool isInViewedGroup = IsInViewedGroup(ob, view.Groups);
        bool isNamed = ob.m_alwaysShowName || ob.m_isMe || param.IsTargeted || isInViewedGroup || (ob.m_characterGroupId == Player && HasGMTag(ob));
        if (IsBoardHidden(ob, view) || !isNamed || !checkTitle(ref param, ob, isInViewedGroup, view))
        {
            hide3DBillboard(cnbb);
            return;
        }
        cnbb.SetEnableNameGroup(true);
        cnbb.Rank = param.IsTargeted || ob.m_isMe ? 0 : param.fDist2;
        switch (ob.m_characterGroupId)
        {
            case Npc:
                setParam_drawBBNPC(ref param, ob);
                break;
            case Monster:
                setParam_drawBBMonster(ref param, ob, view, from3D: MainCameraUtil.isEnableOculusRift());
                break;
            case Player:
                setParam_drawBBPC(ref param, ob, view);
                break;
            default:
                return;
        }
        FillBars(cnbb, param, ob);
        FillRows(cnbb, param, ob);

        (int, int) key = (ob.m_characterGroupId, ob.m_characterId);
        bool hints = key == view.Target && key == (Game.m_nowTargetGroup, Game.m_nowTargetId) && !Game.isBattleMode()
            && Game.isActionInstructionDisp() && !Game.m_ScreenShotControl.isHideUI();
        cnbb.SetSamllEmotionIcon(param.smallEmotionIconId, ob.m_questIcon);
        cnbb.SetPvpIcon(param.pvpIconNo);
        cnbb.SetUserBlockedIcon(ob.m_userBlockStatus == BlockedUser);
        cnbb.SetTargetActionIcon(hints ? Game.m_tgtActMode : -1);
        cnbb.SetCollectMarkIcon(ob.m_collectState is STATE_FLAG_COLLECT_NORMAL or STATE_FLAG_COLLECT_NORMAL_AND_BOOK_FLAG);
        cnbb.SetBookMarkIcon(ob.m_collectState is STATE_FLAG_BOOK_FLAG or STATE_FLAG_COLLECT_NORMAL_AND_BOOK_FLAG);
    }

    private bool IsBoardHidden(PlayerObjectInfo ob, in BoardView view)
    {
        bool isPlayer = ob.m_characterGroupId == Player;
        return view.HidesAll || view.Has(DCF_NONAME) || (isPlayer && view.Has(DCF_PCNONAME)) || ob.m_noNameBB
            || (ob.m_dobj?.isStateFlag_NoTarget() == true && !(isPlayer && Game.isPvpZone() && m_bPvpOtherPcNamePlateShow && m_bPlayerNamePlateShow));
    }

    /// <summary>Members of the party and of guilds have options of their own.</summary>
    private bool IsInViewedGroup(PlayerObjectInfo ob, int groups) => (groups & ob.m_characterGroupId) != 0
        || (ob is { m_characterGroupId: Player, m_isMe: false }
            && ((Options.isDispNamePartyMember() && Game.isPartyMember(ob.m_characterId))
                || (ob.m_guildId.Length > 0 && Options.getDispNameGuildMember() != 0)));

    /// <summary>While a sub-target is chosen, the target has no mark.</summary>
    private void initHPBar(ref DrawBillboardParam param, PlayerObjectInfo ob, in BoardView view)
    {
        (int, int) key = (ob.m_characterGroupId, ob.m_characterId);
        param.isSubTargetMark = view.SubTarget.Id != 0 && key == view.SubTarget;
        param.isTargetMark = view.SubTarget.Id == 0 && key == view.Target;
        bool battles = ob.m_characterGroupId == Player && Game.isPvpZone() && GameDataSet.PvpUtl.isBattler(ob.m_pvpPlayerType);
        if (ob.m_maxhp > 0 && ((param.IsTargeted && ob.m_characterGroupId != Npc) || battles || ob.m_alwaysShowHpBar))
        {
            param.isHPBar = param.isDrawName;
            param.UpdateHpPercent(Math.Max(ob.m_nowhp, 0), ob.m_maxhp);
        }
        if (view.Tracked.Id != 0 && key == view.Tracked && (ob.m_nowhp > 0 || ob.m_maxhp == 0))
        {
            param.m_trackingMark = view.Target.Id != 0 || view.SubTarget.Id != 0 ? TrackingMark.TrackingOtherTarget : TrackingMark.Tracking;
        }
    }

    /// <returns>Whether the board is in range and wanted.</returns>
    private bool checkTitle(ref DrawBillboardParam param, PlayerObjectInfo ob, bool isInViewedGroup, in BoardView view)
    {
        param.fDist2 = param.IsTargeted ? 0 : ob.m_fDist2;
        float range = Game.isNearNameRange() ? MAX_NAME_RANGE_NEAR
            : MAX_NAME_RANGE_NORMAL + Math.Clamp(m_NameBBShowAddRange, ADD_NAME_RANGE_MIN, ADD_NAME_RANGE_MAX);
        bool isWanted = param.IsTargeted || ob.m_alwaysShowName || param.m_trackingMark != TrackingMark.None || ob.m_isMe || isInViewedGroup
            || (view.ShowsGM && HasGMState(ob)) || HasGMTag(ob);
        return param.fDist2 <= range * range && isWanted && (param.isTargetMark || !Game.m_myCamera.m_isTargetNameOnly);
    }

    private void FillBars(CharacterNameBB cnbb, in DrawBillboardParam param, PlayerObjectInfo ob)
    {
        bool isStranger = !ob.m_isMe && !(ob.m_characterGroupId == Player && Game.isPartyMember(ob.m_characterId));
        bool hasOwnBar = isStranger && param.isHPBar, isTargeted = ob.m_dobj is not null && param.IsTargeted;
        if (hasOwnBar || (isTargeted && Game.isBattleMode() && Options.getDispAutoBattleHpBar()))
        {
            cnbb.SetHpBar(param.hpPercent / 100f);
        }
        else
        {
            cnbb.SetEnableHpBar(false);
        }
        DrawObjectManagerObject? buffed = hasOwnBar || (isTargeted && Game.getDispBuffIcon() != NoBuffIcons) ? ob.m_dobj : null;
        cnbb.SetBuffList(buffed?.m_buffList, buffed?.m_serverTime ?? 0);
    }

    private void FillRows(CharacterNameBB cnbb, in DrawBillboardParam param, PlayerObjectInfo ob)
    {
        bool byViewId = ob.m_characterGroupId == Player && m_bPlayerViewIdShow && ob.m_platformViewId.Length > 0;
        bool showsGuild = param.isDrawName && param.isGuild;
        cnbb.CharacterName = !param.isDrawName ? "" : byViewId ? ob.m_platformViewId : ob.m_name;
        cnbb.CharacterTitle = param.isDrawName ? param.titleName : "";
        cnbb.CharacterGuildName = showsGuild ? ob.m_guildName : "";
        cnbb.CharacterGuildIconUrl = showsGuild && ob.m_characterGroupId == Player ? ob.m_guildIconUrl : "";
        cnbb.CharacterNameColor = cnbb.CharacterTitleColor = cnbb.CharacterGuildNameColor =
            DrawNameColorUtility.getFloatColor(param.nameColorIdx);
        cnbb.CharacterNameOutlineColor = cnbb.CharacterTitleOutlineColor = cnbb.CharacterGuildNameOutlineColor =
            Tones.InkEdge;
    }

    /// <summary>What one board shows in this frame.</summary>
    private struct DrawBillboardParam()
    {
        public bool isTargetMark, isSubTargetMark;
        public TrackingMark m_trackingMark;
        public bool isDrawName, isGuild, isHPBar;
        public int hpPercent;
        public string titleName = "";
        public int nameColorIdx;

        /// <summary>From the camera, squared; 0 for what is targeted.</summary>
        public float fDist2;
        public int smallEmotionIconId = -1, pvpIconNo;

        public readonly bool IsTargeted => isTargetMark || isSubTargetMark;

        public void UpdateHpPercent(int hpNow, int hpMax) => hpPercent = hpMax < 1 ? 0 : (int)(hpNow * 100L / hpMax);

        /// <summary>For the enemy in a fight, of whom the main screen tells.</summary>
        public void ShowNothing() => (isDrawName, isHPBar, smallEmotionIconId) = (false, false, -1);
    }
}
