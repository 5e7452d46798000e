using static orv3DEngine.ORVPlayerCharacter;

namespace yxMobile;

/// <summary>Fills the list of parts that a character's model wears. Parts that find no room are dropped.</summary>
/// <param name="checkAttachId">Parts that are laid over others must name a point of the model.</param>
/// <param name="isPreview">A blanked part keeps the name of its player-made resource.</param>
internal sealed class AttachList(EquipInfo info, bool checkAttachId, bool isPreview)
{
    private const int NoModel = -1;

    public int Count { get; private set; }

    public static bool IsUsable(int attachId) => attachId is > ATTACH_ID_NONE and < ATTACH_ID_MAX;

    /// <summary>A whole outfit decides the look, the skin too.</summary>
    public void AddOutfit(EquipSetupDispInfo outfit)
    {
        info.m_skinBaseColor = outfit.m_skinBaseColor;
        info.m_skinShadowColor = outfit.m_skinShadowColor;
        foreach (EquipSetupDispInfo.AttachItem? item in outfit.m_attachInfoList)
        {
            if (item is not null && Add() is { } part)
            {
                part.m_attachId = item.m_attachId;
                part.m_modelId = item.m_modelId;
                part.m_headFlag = item.m_headFlag;
                part.m_texId = item.m_textureId;
                part.m_weaponType = item.m_weaponType;
                part.m_label = item.m_label;
                part.m_equipType = item.m_equipType;
                part.m_ugcResourceName = item.m_ugcResourceName;
            }
        }
    }

    /// <param name="sexType">Chooses the model of an item that has one for each sex; -1 takes the model that it came with.</param>
    public void AddSlots(ItemDataSet?[] slots, int sexType = -1)
    {
        foreach (ItemDataSet? item in slots)
        {
            if (item is null || Add() is not { } part)
            {
                continue;
            }
            Fill(part, item);
            if (sexType >= 0 && item.isEquipDispModelIdFromSexType(sexType))
            {
                part.m_modelId = item.getEquipDispModelIdFromSexType(sexType);
                part.m_headFlag = item.getEquipDispModelHeadFlagFromSexType(sexType);
            }
            if (item.nAttachId == ATTACH_ID_FACE && item.isUgc())
            {
                info.m_skinBaseColor = item.nUgcSkinBaseColor;
                info.m_skinShadowColor = item.nUgcSkinShadowColor;
            }
        }
    }

    /// <summary>The looks that another player has chosen replace what is worn at the same points.</summary>
    public void LayAppearanceOver(PlayerDataSet player)
    {
        foreach (ItemDataSet? item in player.m_appearanceItemEquip ?? [])
        {
            if (item is not null && PartToReplace(item.nAttachId) is { } part)
            {
                Fill(part, item);
            }
        }
    }

    /// <summary>So does what an effect has put on the character.</summary>
    /// <param name="exceptAt">The point at which a preview tries something on.</param>
    public void LayAdditionalDressUpOver(PlayerDataSet player, int? exceptAt = null)
    {
        for (int i = 0; i < player.GetAdditionalDressUpInfoListSize(); i++)
        {
            if (player.GetAdditionalDressUpInfoDataFromIndex(i) is { } extra && extra.m_attachId != exceptAt)
            {
                LayOver(extra);
            }
        }
    }

    public void LayOver(AdditionalDressUpInfo.Data extra)
    {
        if (PartToReplace(extra.m_attachId) is { } part)
        {
            part.m_attachId = extra.m_attachId;
            part.m_modelId = extra.m_modelId;
            part.m_headFlag = extra.m_headFlag;
            part.m_texId = extra.m_textureId;
            part.m_weaponType = extra.m_weaponType;
            part.m_label = "AdditionalDU";
            part.m_ugcResourceName = extra.m_ugcResourceName;
        }
    }

    private static void Fill(EquipItemInfo part, ItemDataSet item)
    {
        part.m_attachId = item.nAttachId;
        part.m_modelId = item.nEquipDispModelId;
        part.m_headFlag = item.nEquipDispModelHeadFlag;
        part.m_texId = item.nEquipDispTextureId;
        part.m_weaponType = item.nWeaponType;
        part.m_label = item.getNameWithDU();
        part.m_equipType = item.nEquipType;
        part.m_ugcResourceName = item.getUgcResourceName();
    }

    private EquipItemInfo? Add() => Count < info.m_itemInfoTable.Length ? info.m_itemInfoTable[Count++] = createEquipItemInfo() : null;

    private EquipItemInfo? Find(int attachId) => info.m_itemInfoTable.Take(Count).FirstOrDefault(part => part.m_attachId == attachId);

    /// <summary>The part at a point, or a new one. A hand and its arm hold one thing between them, so the other is blanked.</summary>
    private EquipItemInfo? PartToReplace(int attachId)
    {
        if (checkAttachId && !IsUsable(attachId) || Count == info.m_itemInfoTable.Length)
        {
            return null;
        }
        EquipItemInfo? rival = attachId switch
        {
            ATTACH_ID_HND_R => Find(ATTACH_ID_ARM_R),
            ATTACH_ID_ARM_R => Find(ATTACH_ID_HND_R),
            ATTACH_ID_HND_L => Find(ATTACH_ID_ARM_L),
            ATTACH_ID_ARM_L => Find(ATTACH_ID_HND_L),
            _ => null,
        };
        if (rival is not null)
        {
            (rival.m_modelId, rival.m_texId, rival.m_weaponType) = (NoModel, NoModel, ORVPlayerCharacter.AttachItem.NoType);
            rival.m_ugcResourceName = isPreview ? rival.m_ugcResourceName : "";
        }
        return Find(attachId) ?? Add();
    }
}
