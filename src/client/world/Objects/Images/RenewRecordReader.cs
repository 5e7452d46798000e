/*
 * Copies one character's record from an ImageBlock into a RenewObject that the caller supplies,
 * field by field at fixed offsets. Read runs the private readers one after the other, and GroupOf
 * can also be called alone to learn the group without reading the rest. The RenewLayout settles
 * what differs between records: the width of the group id, looks and level, and the size of the
 * list entries. Nothing is kept here between calls, so all results end up in the target object.
 * ReadState has to run before ReadMovement, because OnGround tests flags of the record being
 * filled.
 */
using static Wire.DOR9Index;

namespace yxMobile;

/// <summary>Reads the record of one character out of an image of the world.</summary>
internal static class RenewRecordReader
{
    /// <summary>
    /// Replaces a model scale that comes out as 0 in ReadModel.
    /// </summary>
    internal const int FullScale = 100;

    /// <summary>
    /// The offset is the same in both layouts and only the width differs, so a short layout can
    /// hold no group id above 255.
    /// </summary>
    public static int GroupOf(ImageBlock from, RenewLayout layout) => layout.ShortGroup ? from.U8(DORC_OFS_GROUP_ID) : from.U16(DORC_OFS_GROUP_ID);

    public static void Read(ImageBlock from, RenewLayout layout, RenewObject to)
    {
        ReadIdentity(from, layout, to);
        ReadModel(from, layout, to);
        ReadLists(from, layout, to);
        ReadState(from, to);
        ReadFight(from, to);
        ReadChatLog(from, to);
        ReadMovement(from, to);
    }

    /// <summary>A face, a hair or a level.</summary>
    private static int Small(ImageBlock from, RenewLayout layout, int field) => layout.ShortLooks ? from.U8(field) : from.U16(field);

    private static void ReadIdentity(ImageBlock from, RenewLayout layout, RenewObject to)
    {
        to.m_groupId = GroupOf(from, layout);
        // The level shares the width switch of the looks, so a level above 255 fits only when
        // ShortLooks is off.
        to.m_level = Small(from, layout, DORC_OFS_LEVEL);
        to.m_Id = from.I32(DORC_OFS_CHARACTER_ID);
        to.m_name = from.Text(DORC_OFS_NAME);
        to.m_nameId = from.Text(DORC_OFS_EXTDATA_NAMEID);
        to.m_title = from.Text(DORC_OFS_TITLE);
        to.m_guildId = from.Text(DORC_OFS_GUILD_ID);
        to.m_guildName = from.Text(DORC_OFS_GUILD_NAME);
        to.m_guildIconUrl = from.Text(DORC_OFS_GUILD_ICON_URL);
        to.m_clType = from.U8(DORC_OFS_EXTDATA_CLTYPE);
        to.m_platformAccountId = from.Text(DORC_OFS_EXTDATA_PLATFORM_ACCOUNT_ID);
        to.m_platformViewId = from.Text(DORC_OFS_EXTDATA_PLATFORM_VIEW_ID);
    }

    private static void ReadModel(ImageBlock from, RenewLayout layout, RenewObject to)
    {
        to.m_baseLODObjectId = from.I32(DORC_OFS_MODEL_ID);
        to.m_transformModelCounter = from.U8(DORC_OFS_EXTDATA_TRANSFORM_MODEL_COUNTER);
        to.m_skinBaseColor = from.Colour(DORC_OFS_SKIN_BASE_COLOR);
        to.m_skinShadowColor = from.Colour(DORC_OFS_SKIN_SHADOW_COLOR);
        to.m_faceNo = Small(from, layout, DORC_OFS_FACE);
        to.m_hairNo = Small(from, layout, DORC_OFS_HAIR_TYPE);
        to.m_hairColorNo = Small(from, layout, DORC_OFS_HAIR_COLOR);

        // The cast cuts off the fraction before the test for 0. With a ms_characterScale of 0.5, a
        // recorded 150 gives 75, while a recorded 1 gives 0.5, is cut to 0 and so becomes
        // FullScale, as does a recorded 0.
        to.m_modelScale = (int)(from.U16(DORC_OFS_MODEL_SCALE) * GameDataSet.ms_characterScale) is var scale and not 0 ? scale : FullScale;
        // A recorded 0 becomes 1, so later code can count on a radius that is not 0.
        to.m_modelRadiusXZ = Math.Max(1, from.U16(DORC_OFS_MODEL_RADIUS_XZ));
        // The lower bound of 1 holds for each axis on its own: (0, 180, 40) becomes (1, 180, 40).
        // The centre below has no such bound.
        to.m_modelSize.m_value = Vector3.Max(Vector3.One, from.Size(DORC_OFS_MODEL_SIZE_X));
        to.m_modelCenter.m_value = from.Size(DORC_OFS_MODEL_CENTER_X);
        to.m_modelEffectRadiusXZ = from.U16(DORC_OFS_MODEL_EFFECT_R_XZ);
        to.m_modelAddBattleRadiusXZ = from.U16(DORC_OFS_MODEL_ADD_BTL_R_XZ);
        // Both camera offsets are read as signed numbers, as they may point below their base; the
        // heights and radii around them are unsigned.
        to.m_camAtOfsY = from.I16(DORC_OFS_EXTDATA_CAM_AT_OFS_Y);
        to.m_camLookOfsY = from.I16(DORC_OFS_EXTDATA_CAM_LOOK_OFS_Y);
        to.m_nameHeight = from.U16(DORC_OFS_NAME_HEIGHT);
        // A height of 0 means that none was given, and half the name height is taken: a name at
        // 180 gives 90. This is why m_nameHeight must be read first.
        to.m_hitEffectHeight = from.U16(DORC_OFS_MODEL_HIT_EFFECT_HEIGHT) is var height and not 0 ? height : to.m_nameHeight / 2;
    }

    private static void ReadLists(ImageBlock from, RenewLayout layout, RenewObject to)
    {
        // Counts above the maximum are cut to it. This comes before the loops because they take
        // their bounds from the resized arrays, not from the record.
        to.Resize(Math.Min(from.U8(DORC_OFS_ATTACH_NUM), DORA_ATTACH_MAX), Math.Min(from.U16(DORC_OFS_BUFF_LIST_NUM), DORB_LIST_MAX));
        for (int i = 0; i < to.m_attach.Length; i++)
        {
            // The layout sets the step from entry to entry. With a wrong size the first entry
            // would still be read correctly, but each later one from the wrong place.
            from.Entry(DORC_OFS_ATTACH_TOP, i, layout.AttachSize).ReadAttach(to.m_attach[i], layout);
        }
        for (int i = 0; i < to.m_buffList.Length; i++)
        {
            ImageBlock buff = from.Entry(DORC_OFS_BUFF_LIST_TOP, i, layout.BuffSize);
            // The entry size also tells the width of the icon number: 32 bits in entries of
            // DORB_ONE_SIZE, 16 bits in those of another size.
            to.m_buffList[i].m_iconNo = layout.BuffSize == DORB_ONE_SIZE ? buff.I32(DORB_OFS_ICON_NO) : buff.U16(DORB_OFS_ICON_NO);
        }
    }

    private static void ReadState(ImageBlock from, RenewObject to)
    {
        // The condition is stored as two halves of 16 bits at separate offsets. A low half of
        // 0x0001 and a high half of 0x0002 give 0x00020001.
        to.m_condition = from.U16(DORC_OFS_CONDITION) | (from.U16(DORC_OFS_EXTDATA_CONDITION_HI) << 16);
        to.m_stateFlags = from.I32(DORC_OFS_EXTDATA_STATE_FLAGS);
        to.m_stateFlags2 = from.I32(DORC_OFS_EXTDATA_STATE_FLAGS2);
        to.m_clientGMStatusFlags = from.I32(DORC_OFS_EXTDATA_CLIENTGMSTATUSFLAGS);
        to.m_smallEmotion = from.U8(DORC_OFS_EXTDATA_SMALLEMOTION);
        to.m_aiMode = from.U8(DORC_OFS_EXTDATA_AIMODE);
        to.m_aiType = from.U8(DORC_OFS_EXTDATA_AITYPE);
        to.m_partyState = from.U8(DORC_OFS_EXTDATA_PARTYSTATE);
        to.m_friendState = from.U8(DORC_OFS_EXTDATA_FRIEND_STATE);
        to.m_userBlockStatus = from.U8(DORC_OFS_EXTDATA_USER_BLOCK_STATUS);
        to.m_questIcon = from.U8(DORC_OFS_EXTDATA_QUEST_ICON);
        to.m_minimapIconId = from.U8(DORC_OFS_EXTDATA_MINIMAP_ICON_ID);
        to.m_isLinkDead = from.Flag(DORC_OFS_EXTDATA_LINK_DEAD);
        to.m_partyRecruitId = from.I32(DORC_OFS_PARTY_RECRUIT_ID);
        // With an id of 0 the type and the parameter keep what the target held before, so they
        // mean something only while m_partyRecruitId is not 0.
        if (to.m_partyRecruitId != 0)
        {
            to.m_partyRecruitType = from.U8(DORC_OFS_PARTY_RECRUIT_TYPE);
            to.m_partyRecruitParamId = from.I32(DORC_OFS_PARTY_RECRUIT_PARAM_ID);
        }
    }

    private static void ReadFight(ImageBlock from, RenewObject to)
    {
        to.m_hp = from.I32(DORC_OFS_EXTDATA_HP);
        to.m_hpMax = from.I32(DORC_OFS_EXTDATA_HPMAX);
        to.m_deadDeleteTimeSec = from.U16(DORC_OFS_EXTDATA_DEAD_DELETE_TIME);
        to.m_attackMode = from.U8(DORC_OFS_EXTDATA_ATTACKMODE);
        to.m_lockMode = from.U8(DORC_OFS_EXTDATA_LOCKMODE);
        to.m_battleBGM = from.U8(DORC_OFS_EXTDATA_BATTLE_BGM);
        to.m_targetGroupId = from.I32(DORC_OFS_EXTDATA_TARGET_GROUP_ID);
        to.m_targetCharacterId = from.I32(DORC_OFS_EXTDATA_TARGET_CHARACTER_ID);
        to.m_hateGroupId = from.I32(DORC_OFS_EXTDATA_HATE_GROUP_ID);
        to.m_hateId = from.I32(DORC_OFS_EXTDATA_HATE_ID);
        to.m_hateTargetNum = from.I32(DORC_OFS_EXTDATA_HATE_TARGET_NUM);
        to.m_hateRanking = from.I32(DORC_OFS_EXTDATA_HATE_RANKING);
        to.m_activeRange = from.U16(DORC_OFS_EXTDATA_ACTIVE_RANGE);
        to.m_linkRange = from.U16(DORC_OFS_EXTDATA_LINK_RANGE);
        to.m_attackMoveMin = from.U16(DORC_OFS_EXTDATA_ATTACK_MOVE_MIN);
        to.m_attackMoveMax = from.U16(DORC_OFS_EXTDATA_ATTACK_MOVE_MAX);
        to.m_burstComboLeftSec = from.U16(DORC_OFS_EXTDATA_BURST_COMBO_LEFT_SEC);
        to.m_burstComboLimitSec = from.U16(DORC_OFS_EXTDATA_BURST_COMBO_LIMIT_SEC);
        to.m_pvpTeamId = from.U8(DORC_OFS_EXTDATA_PVP_TEAM_ID);
        // The cast checks nothing: a number that the enum does not name is stored as it is, so a
        // switch over this field needs a default.
        to.m_pvpPlayerType = (GameDataSet.PvpPlayerType)from.U16(DORC_OFS_EXTDATA_PVP_PLAYER_TYPE);

        to.m_firstAttackDamage = from.I32(DORC_OFS_FIRST_ATTACK_DAMAGE);
        to.m_firstAttackDamageType = from.U8(DORC_OFS_FIRST_ATTACK_DAMAGE_TYPE);
        to.m_firstAttackDamageEffectType = from.U8(DORC_OFS_FIRST_ATTACK_DAMAGE_EFFECT_TYPE);
        to.m_firstAttackDamageSoundId = from.I32(DORC_OFS_FIRST_ATTACK_DAMAGE_SOUND_ID);
        to.m_firstAttackMotionId = from.I32(DORC_OFS_FIRST_ATTACK_MOTION_ID);
        to.m_firstAttackWeaponVEffectId = from.I32(DORC_OFS_FIRST_ATTACK_WEAPON_VEFFECT_ID);
        to.m_firstAttackWeaponVEffectScale = from.U16(DORC_OFS_FIRST_ATTACK_WEAPON_VEFFECT_SCALE);
        to.m_firstAttackDamageMotionId = from.I32(DORC_OFS_FIRST_ATTACK_DAMAGE_MOTION_ID);
    }

    private static void ReadChatLog(ImageBlock from, RenewObject to)
    {
        to.m_chatLogDataType = from.U16(DORC_OFS_EXTDATA_CHATLOG_DATATYPE);
        to.m_chatLogId = from.I32(DORC_OFS_EXTDATA_CHATLOG_ID);
        to.m_chatLogMsgType = from.U16(DORC_OFS_EXTDATA_CHATLOG_MSGTYPE);
        to.m_chatLogMsgCat = from.U16(DORC_OFS_EXTDATA_CHATLOG_MSGCAT);
        to.m_chatLogAllwaysDispMode = from.U16(DORC_OFS_EXTDATA_CHATLOG_ALLWAYSDISP);
        to.m_chatLogTargetDispMode = from.U16(DORC_OFS_EXTDATA_CHATLOG_TARGETDISP);
        to.m_chatLogBalloonType = from.I32(DORC_OFS_EXTDATA_CHATLOG_BALLOON_TYPE);
        to.m_chatLogShowSec = from.U16(DORC_OFS_EXTDATA_CHATLOG_SHOW_SEC);
        to.m_chatLogRange = from.U16(DORC_OFS_EXTDATA_CHATLOG_RANGE);
        to.m_chatLogMsg = from.Text(DORC_OFS_EXTDATA_CHATLOG_MSG);
        to.m_chatLogMsgId = from.I32(DORC_OFS_EXTDATA_CHATLOG_MSG_ID);
        to.m_chatLogColor = from.I32(DORC_OFS_EXTDATA_CHATLOG_COLOR);
        to.m_chatLogSubColor = from.I32(DORC_OFS_EXTDATA_CHATLOG_SUB_COLOR);
        to.m_chatLogGuildId = from.Text(DORC_OFS_EXTDATA_CHATLOG_GUILD_ID);
        to.m_chatLogGuildName = from.Text(DORC_OFS_EXTDATA_CHATLOG_GUILD_NAME);
        // Only X and Z are recorded, as whole numbers from 0 to 65535; the height is set to 0.
        to.m_chatLogPos.set(from.U16(DORC_OFS_EXTDATA_CHATLOG_POS_X), 0, from.U16(DORC_OFS_EXTDATA_CHATLOG_POS_Z));
        // The 32 bits are taken as unsigned, so that late times do not turn negative: a field read
        // as -2147483648 counts as 2147483648 seconds. The unchecked keeps the cast from throwing
        // where overflow checks are on.
        to.m_chatLogTime = Utilzq3d.FromUnixTime(unchecked((uint)from.I32(DORC_OFS_EXTDATA_CHATLOG_TIME)));
    }

    /// <summary>After the state: its flags say where the heights come from.</summary>
    private static void ReadMovement(ImageBlock from, RenewObject to)
    {
        to.m_speed = from.U16(DORC_OFS_SPEED);
        to.m_moveRotateType = from.U16(DORC_OFS_ROTATE);
        to.m_jumpRate = from.U16(DORC_OFS_JUMP_RATE);
        to.m_gravityRate = from.U16(DORC_OFS_GRAVITY_RATE);
        to.m_jumpCounter = from.U8(DORC_OFS_EXTDATA_JUMP_COUNTER);
        to.m_constantMovementId = from.I32(DORC_OFS_EXTDATA_CONSTANT_MOVEMENT_ID);
        to.m_nonIntervalMoveMode = from.Flag(DORC_OFS_EXTDATA_NON_INTERVAL_MOVE_MODE);
        to.m_isMoveTgtPosFromCl = from.Flag(DORC_OFS_MOVE_TGT_POS_FROM_CL);

        Vector3 place = from.Place(DORC_OFS_POS_X);
        Vector3 goal = from.Place(DORC_OFS_MOVE_GOAL_X);
        // The fraction of the height has a field of its own and is added to the place alone,
        // before the comparison with the goal below.
        place.Y += from.I32(DORC_OFS_POS_Y_FRACTION_PART) / DrawObjectManager.POS_FRACTION_RATE;
        to.m_newPos.m_value = OnGround(place, to);
        // A goal exactly equal to the place takes over the finished position, which gives both the
        // same height and saves a second ground lookup. A difference in any axis sends the goal
        // through OnGround by itself.
        to.m_moveGoalPos.m_value = goal == place ? to.m_newPos.m_value : OnGround(goal, to);
    }

    /// <summary>The server knows no ground, so its height counts only when the record says so.</summary>
    private static Vector3 OnGround(Vector3 place, RenewObject record)
    {
        // This flag wins over the other one: the recorded height is kept whole, with its fraction.
        if (record.HasFlag(DrawObjectManagerObject.STATE_FLAG_ENABLE_GROUND_Y))
        {
            return place;
        }
        // Without ground contact the recorded height stays. Otherwise the ground is looked up from
        // X and Z alone, with Y set to 0, and where none is found the height is 0.
        float y = record.HasFlag(DrawObjectManagerObject.STATE_FLAG_NO_HIT_GROUND) ? place.Y : DrawObjectManager.GroundAt(place with { Y = 0 }) ?? 0;
        // Cuts towards zero: 12.7 becomes 12 and -3.7 becomes -3.
        return place with { Y = MathF.Truncate(y) };
    }
}
