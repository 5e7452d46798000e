/*
 * Decodes the tagged fields of one item from a binary message into an ItemDataSet. ReadFields runs
 * the loop: it takes a data type and an id, lets ReadField store the value by its id, and has
 * skipData step over the value when there is no item or the id is unknown. Fields with several
 * values pass through Nested to readers of their own. The only state is the reader's position, so
 * each step must use up exactly the bytes of its value. The item is filled during reading, and a
 * cut is noticed afterwards, so callers must keep a half-filled item out of use.
 */
using static yxMobile.SyncItemManager.DataId;

namespace yxMobile;

/// <summary>The fields of an item: each is a data type, an id and a value. The data type only serves to skip what is unknown.</summary>
public sealed partial class SyncItemManager
{
    /// <summary>Reads fields up to their end mark or the end of the message.</summary>
    /// <param name="item">Null to skip them.</param>
    private static void ReadFields(ItemDataSet? item, BinaryAdapter body)
    {
        // The test for remaining bytes comes before the type is read, so the fields may end with
        // the message instead of an end mark. An end mark is used up, which leaves the reader at
        // whatever follows the fields. A value that ran past the end makes leftSize negative and
        // stops the loop as well.
        while (body.leftSize() > 0 && (DataType)body.readInt8() is var type and not DataType.TERM)
        {
            var id = (DataId)body.readUByte();
            // The null test comes first, so without an item known ids are stepped over by their
            // data type too.
            if (item is null || !ReadField(item, id, body))
            {
                // This relies on ReadField having read nothing when it returns false: the reader
                // still stands right behind the id.
                skipData(type, body);
            }
        }
        // By now the item may already hold values from beyond the end. That is why modifyItem
        // makes a trial run, and why opAll puts a new item into the list only after its fields
        // were read.
        ThrowIfCut(body);
    }

    /// <summary>
    /// The argument is worked out before the skip, so for types with a length the length is read
    /// first and the skip counts from behind it. A BN16 field of length 5 takes 2 + 5 = 7 bytes, an
    /// ST8 field of the same length 1 + 5 = 6.
    /// </summary>
    private static void skipData(DataType type, BinaryAdapter body) => body.skipData(type switch
    {
        DataType.BE1 => 1,
        DataType.BE2 => 2,
        DataType.BE3 => 3,
        DataType.BE4 => 4,
        DataType.BE8 => 8,
        DataType.MD5 => 16,
        DataType.ST8 or DataType.BN8 => body.readUByte(),
        DataType.ST16 or DataType.BN16 => body.readInt16(),
        DataType.ST24 or DataType.BN24 => body.readInt24(),
        DataType.ST32 or DataType.BN32 => body.readInt32(),
        _ => 0,
    });

    /// <returns>False for an unknown id; nothing was read then.</returns>
    private static bool ReadField(ItemDataSet item, DataId id, BinaryAdapter body)
    {
        // The id alone decides how many bytes are read; the data type is not compared with it. The
        // width in a case must therefore match what the server sends for that id, or all later
        // fields are read from the wrong place. Fields that the message leaves out keep their
        // values, so the same switch serves new items and partial changes.
        switch (id)
        {
            case DTID_ITEM_SRC_ID: item.nItemSrcId = body.readInt32(); break;
            case DTID_DU_ITEM_SRC_ID: item.nDressUpItemSrcId = body.readInt32(); break;
            case DTID_DU_NAME: item.stDressUpItemName = body.readString8S(); break;
            case DTID_EQUIP_POINT: item.nEquipPoint = body.readInt8(); break;
            case DTID_EQUIP_POINT_BIT: item.nSrcEquipPointBit = body.readInt32(); break;
            case DTID_ATTACH_ID: item.nAttachId = body.readInt8(); break;
            case DTID_MODEL_ID: item.nEquipDispModelId = body.readInt32(); break;
            case DTID_TEX_NO: item.nEquipDispTextureId = body.readInt32(); break;
            case DTID_DURABILITY1: item.nDurability = body.readInt24s(); break;
            case DTID_DURABILITY2: item.nDurability2 = body.readInt24s(); break;
            // Writes the same field as DTID_STACK_MAX32. Neither id has priority: if a message
            // carries both, the later one stays.
            case DTID_STACK_MAX: item.nMaxStackCnt = body.readInt16(); break;
            // This id and the next two each carry one value that limits both equipping and using,
            // so it is read once and stored twice.
            case DTID_LIMIT_CLASS_BIT: item.nEquipLimitClassBit = item.nUseLimitClassBit = body.readInt32(); break;
            case DTID_LIMIT_LEVEL: item.nEquipLimitLevel = item.nUseLimitLevel = body.readInt16(); break;
            case DTID_LIMIT_SEX_BIT: item.nEquipLimitSexBit = item.nUseLimitSexBit = body.readInt8(); break;
            case DTID_ATK: item.nEquipWeaponDmg = body.readInt16s(); break;
            case DTID_DEF: item.nEquipArmorDef = body.readInt16s(); break;
            case DTID_SPD: item.nEquipWeaponDelay = body.readInt16s(); break;
            case DTID_RANK: item.nRank = body.readInt8(); break;
            case DTID_EFFECT_INFO: item.stEquipEffectStr = body.readString16S(); break;
            case DTID_USE_TARGET_TYPE: item.nUseTargetType = body.readInt8(); break;
            case DTID_USE_SUBTGT_TYPE: item.nUseSubTargetType = body.readInt8(); break;
            case DTID_USE_FLAGS: item.nUseFlagBit = body.readInt32(); break;
            case DTID_BUFF_LINE_ID: item.nUseBuffLine = body.readInt32(); break;
            case DTID_COVER_SKILL_GRP_ID: item.nUseCoverSkillGroupId = body.readInt32(); break;
            case DTID_HEAL_HP: item.nUseHealHp = body.readInt32(); break;
            case DTID_HEAL_MP: item.nUseHealMp = body.readInt32(); break;
            case DTID_COMMENT: item.stComment = body.readString16S(); break;
            case DTID_SELL_PRICE: item.nSellPrice = body.readInt64(); break;
            case DTID_BUY_PRICE: item.nBuyPrice = body.readInt64(); break;
            case DTID_WEAPON_TYPE: item.nWeaponType = body.readUByte(); break;
            case DTID_DU_RANK: item.nRank2 = body.readInt8(); break;
            case DTID_REPAIR_BONUS: item.stRepairBonus = body.readString8S(); break;
            case DTID_EXP_PROGRESS: item.nForgeExpProgress = body.readInt16s(); break;
            case DTID_DU_FLAGS: item.nDressUpFlag = body.readInt8(); break;
            case DTID_ELEMENTAL_POWER: item.nElementalPower = body.readInt16s(); break;
            case DTID_ICON_NO: item.nUseBuffIcon = body.readInt32(); break;
            case DTID_ITEM_COUNT: item.nItemNum = body.readInt24(); break;
            case DTID_ITEM_NAME: item.stName = body.readString8S(); break;
            case DTID_OLD_FLAGS: item.nFlag = body.readInt32(); break;
            case DTID_LIMIT_LEVEL2: item.nEquipLimitLevel2 = body.readInt16(); break;
            case DTID_TIMESTAMP: item.nTimestamp = body.readInt32(); break;
            // Replaces the count of 1 that ReadItemHeader sets. An item with a header but no count
            // field keeps that 1.
            case DTID_STACK_CNT: item.nStackCnt = body.readInt16(); break;
            // The check value is taken from the server, not computed here. calcAllCrc sums these
            // values, so a change to an item has to bring its new one along or the next
            // OP_TYPE_CHECK_CRC leads to a reload.
            case DTID_CRC: item.nCrc = body.readInt32(); break;
            case DTID_EQUIP_FLAGS: TakeEquipFlags(item, body.readInt32()); break;
            case DTID_DURABILITY_MAX1: item.nDurabilityMax = body.readInt24s(); break;
            case DTID_DURABILITY_MAX2: item.nDurabilityMax2 = body.readInt24s(); break;
            // Writes the same field as DTID_WEAPON_TYPE from 16 bits, so a type such as 300, too
            // large for the single byte there, fits here.
            case DTID_WEAPON_TYPE2: item.nWeaponType = body.readInt16(); break;
            case DTID_BROKEN_RATE: item.nBrokenRate = body.readInt8(); break;
            case DTID_USE_TARGET_RANGE: item.nUseTargetRange = body.readInt16(); break;
            case DTID_RARE_ID: item.nRareId = body.readInt32(); break;
            case DTID_REINFORCE_LV: item.nReinforceLv = body.readInt8(); break;
            case DTID_REINFORCE_EXP: item.nReinforceExp = body.readInt24(); break;
            case DTID_REINFORCE_EXP_DISP: item.nReinforceExpDisp = body.readInt24(); break;
            case DTID_REINFORCE_EXP_NEXT: item.nReinforceExpNext = body.readInt24(); break;
            case DTID_REINFORCE_EXP_MAX: item.nReinforceExpMax = body.readInt24(); break;
            case DTID_LIMIT_BREAK_LV: item.nLimitBreakLv = body.readInt8(); break;
            case DTID_LIMIT_BREAK_SUCCESS_RATE: item.nLimitBreakSuccessRate = body.readInt16(); break;
            case DTID_POTENTIAL_INFO: item.stPotentialInfo = body.readString16S(); break;
            case DTID_REINFORCE_BONUS: item.stReinforceBonus = body.readString8S(); break;
            case DTID_POTENTIAL_EXPOSITION: item.stPotentialExposition = body.readString16S(); break;
            case DTID_GUARD: item.nEquipGuard = body.readInt16(); break;
            case DTID_BASE_WEAPON_TYPE: item.nBaseWeaponType = body.readInt16(); break;
            case DTID_LOCK_STATE: item.nLockState = body.readInt8(); break;
            case DTID_SORT_IDX: item.nSortIdx = body.readInt32(); break;
            case DTID_PAY_ITEM_ID: item.nPayItemId = body.readInt32(); break;
            case DTID_MODEL_ID_MALE: item.nEquipDispModelIdMale = body.readInt32(); break;
            case DTID_MODEL_ID_FEMALE: item.nEquipDispModelIdFemale = body.readInt32(); break;
            case DTID_EQUIPED_CLASS_BIT: item.nEquipedClassBit = body.readInt32(); break;
            case DTID_DRESSUP_REINFORCE_LV: item.nDressUpReinforceLv = body.readInt8(); break;
            case DTID_DRESSUP_REINFORCE_EXP: item.nDressUpReinforceExp = body.readInt24(); break;
            case DTID_DRESSUP_REINFORCE_EXP_DISP: item.nDressUpReinforceExpDisp = body.readInt24(); break;
            case DTID_DRESSUP_REINFORCE_EXP_NEXT: item.nDressUpReinforceExpNext = body.readInt24(); break;
            case DTID_DRESSUP_REINFORCE_EXP_MAX: item.nDressUpReinforceExpMax = body.readInt24(); break;
            case DTID_DRESSUP_RANK: item.nDressUpRank = body.readInt32(); break;
            case DTID_SPECIAL_SKILL_ID: item.nSpecialSkillId = body.readInt32(); break;
            case DTID_SPECIAL_SKILL_NAME: item.stSpecialSkillName = body.readString8S(); break;
            // Nested moves the message past the whole field before the lines are read, so values
            // left unread inside the field cannot shift the fields behind it.
            case DTID_DRESSUP_DISP_EFFECT_PARAM: ReadEffectLines(item, Nested(body)); break;
            // The result replaces the former array, and a count of zero stores null, so users of
            // either link list must expect null.
            case DTID_DRESSUP_LINK_MAIN_EQUIP_INFO: item.nDressUpLinkMainList = ReadLinkSets(Nested(body)); break;
            case DTID_DRESSUP_LINK_SUB_EQUIP_INFO: item.nDressUpLinkSubList = ReadLinkSets(Nested(body)); break;
            case DTID_EQUIP_TYPE: item.nEquipType = body.readInt24(); break;
            // Any value but 0 sets this flag, whereas isWorldManaged is set by exactly 1: a 2
            // would give true here and false there.
            case DTID_NEW_BADGE_FLAG: item.bNewBadgeFlag = body.readInt8() != 0; break;
            case DTID_DRESSUP_RARITY: item.nDressUpRarity = body.readInt24(); break;
            case DTID_DISP_SKILL_PARAM: ReadSkillLines(item, Nested(body)); break;
            case DTID_DR_APPEARANCE_EQUIP: item.nDrAppearanceEquipped = body.readInt8(); break;
            case DTID_STORAGE_MOVE_PRICE: item.nStorageMovePrice = body.readInt64(); break;
            case DTID_STACK_MAX32: item.nMaxStackCnt = body.readInt32(); break;
            case DTID_STACK_CNT32: item.nStackCnt = body.readInt32(); break;
            // Unlike a plain value, this field replaces a whole list of lines, which
            // ReadReinforceExtras empties first.
            case DTID_REINFORCE_EXTPARAM: ReadReinforceExtras(item, Nested(body)); break;
            case DTID_REPAIR_LEFT_COUNT: item.nReapirLeftCount = body.readInt8(); break;
            case DTID_REPAIR_MAX_COUNT: item.nRepairMaxCount = body.readInt8(); break;
            case DTID_ITEM_INSTANCE_FLAG: item.nInstanceFlag = body.readInt32(); break;
            case DTID_NFT_TOKEN_ID: item.stNftTokenId = body.readString8S(); break;
            case DTID_NFT_NAME: item.stNftName = body.readString8S(); break;
            // The two wider repair counts write the same fields as the 8-bit ids above; the last
            // one in the message stays.
            case DTID_REPAIR_LEFT_COUNT2: item.nReapirLeftCount = body.readInt24(); break;
            case DTID_REPAIR_MAX_COUNT2: item.nRepairMaxCount = body.readInt24(); break;
            case DTID_REPAIR_LIMIT_LEVEL: item.nRepairLimitLevel = body.readInt16(); break;
            case DTID_EQUIP_SETUP_DISP_INFO: ReadEquipSetup(item, Nested(body)); break;
            case DTID_POTENTIAL_INFO2: ReadPotential(item, Nested(body)); break;
            case DTID_AFTER_DOWN_TIME: item.nDownTime = body.readInt32(); break;
            case DTID_DISP_CATEGORY: item.stDispCategory = body.readString8S(); break;
            case DTID_DISP_CATEGORY_NAME: item.stDispCategoryName = body.readString8S(); break;
            // The cast does not check the number, so one without a name in the enum reaches the
            // setter as it is.
            case DTID_RARE_NAME_ID: item.setRaraNameId((ItemDataSet.RareNameId)body.readInt8()); break;
            case DTID_EQUIP_STATUS: ReadEquipValues(item, Nested(body)); break;
            case DTID_REPAIR_COST_BASE_ID: item.nRepairCostBaseId = body.readInt32(); break;
            case DTID_WORLD_MANAGED_FLAG: item.isWorldManaged = body.readInt8() == 1; break;
            case DTID_REINFORCE_LV_MAX: item.nReinforceLvMax = body.readInt16(); break;
            case DTID_DRESSUP_REINFORCE_LV_MAX: item.nDressUpReinforceLvMax = body.readInt16(); break;
            case DTID_NFT_ITEM_ID: item.stNftItemId = body.readString8S(); break;
            case DTID_POSTAL_STORAGE_MOVE_PRICE: item.nPostalStorageMovePrice = body.readInt64(); break;
            case DTID_POTENTIAL_SKILL_ID: item.nPotentialSkillId = body.readInt32(); break;
            case DTID_UGC_RESOURCE_NAME: item.stUgcResourceName = body.readString8S(); break;
            case DTID_MODEL_HEAD_FLAG: item.nEquipDispModelHeadFlag = body.readInt8(); break;
            case DTID_MODEL_HEAD_FLAG_MALE: item.nEquipDispModelHeadFlagMale = body.readInt8(); break;
            case DTID_MODEL_HEAD_FLAG_FEMALE: item.nEquipDispModelHeadFlagFemale = body.readInt8(); break;
            case DTID_NFT_IMAGE_URL: item.stNftImageUrl = body.readString8S(); break;
            // ReadItemHeader has already set the category from 8 bits. Fields are read after the
            // header, so this wider value wins.
            case DTID_ITEM_CATEGORY32: item.nCategory = body.readInt32(); break;
            case DTID_DURABILITY_DEC_TYPE: item.nDurabilityDecFlag = body.readInt32(); break;
            // Each colour arrives packed into one 32-bit number and is stored in the converted
            // form, so the packed number cannot be read back from the item.
            case DTID_UGC_SKIN_BASE_COLOR: item.nUgcSkinBaseColor = Graphics.getFloatColorOfColorABGR(body.readInt32()); break;
            case DTID_UGC_SKIN_SHADOW_COLOR: item.nUgcSkinShadowColor = Graphics.getFloatColorOfColorABGR(body.readInt32()); break;
            // Here the end mark's name is an id, not a data type: four bytes are dropped and the
            // loop in ReadFields goes on. Only DataType.TERM ends it.
            case DTID_TERM: body.readInt32(); break;
            // Returning before any read is what lets the caller skip the value by its data type,
            // so ids that a newer server adds do no harm to the fields after them.
            default: return false;
        }
        return true;
    }
}
