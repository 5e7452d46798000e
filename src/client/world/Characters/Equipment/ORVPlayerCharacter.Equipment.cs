/*
 * Replaces, updates and queries what a character wears. setEquipAll strips the character and
 * applies the set entry by entry, while changeEquipAll first empties the slots that the set leaves
 * out and then handles only the entries that differ. Both reach setAttachItemFromAI through Apply,
 * which queues an item while the body is not loaded. The questions about models, flags and
 * textures go through Worn and so count queued items; those about weapons look only at what is
 * attached.
 */
namespace orv3DEngine;

/// <summary>Whole equipment sets, and questions about what is worn.</summary>
public sealed partial class ORVPlayerCharacter
{
    private const int LastWeaponType = 15;

    public void setEquipAll(EquipInfo info)
    {
        detachEquipAll();
        foreach (EquipItemInfo item in info.Used)
        {
            Apply(item);
        }
    }

    public void detachEquipAll()
    {
        detachAll(destroy: false);
        // detachAll has emptied the hair slot too, so the character's own hair is asked for again
        // from its stored numbers. A hair item in a set that follows replaces it.
        setHair(m_modelHairNo, m_texHairNo);
    }

    /// <summary>Touches only the slots that differ, and never the hair unless the set names one.</summary>
    public void changeEquipAll(EquipInfo info)
    {
        ReadOnlySpan<EquipItemInfo> items = info.Used;
        for (int slot = 0; slot < ATTACH_ID_MAX; slot++)
        {
            if (Worn(slot) is { } worn)
            {
                // An entry with model -1 still counts as naming its slot here; the second loop
                // then applies it, and that empties the slot.
                findDetachItemItem(worn, info.m_itemInfoTable, items.Length);
            }
        }
        foreach (EquipItemInfo item in items)
        {
            if (!IsSlot(item.m_attachId))
            {
                continue;
            }
            // A request still in the queue is rewritten in place, so the outdated item is never
            // loaded.
            if (Request(item.m_attachId) is { } request && !request.LooksLike(item))
            {
                request.copyFrom(item);
            }
            else if (!m_attachedItems[item.m_attachId].LooksLike(item))
            {
                Apply(item);
            }
        }
    }

    /// <summary>Empties the item's slot unless the table has an item for it.</summary>
    /// <returns>The slot when the table has one, else -1.</returns>
    public int findDetachItemItem(AttachItem item, EquipItemInfo[] table, int count)
    {
        foreach (EquipItemInfo other in table.AsSpan(0, count))
        {
            if (other.m_attachId == item.m_attachId)
            {
                return item.m_attachId;
            }
        }
        // Hair stays on although the result is still -1, because nothing in changeEquipAll would
        // put the character's own hair back.
        if (item.m_attachId != ATTACH_ID_HAIR)
        {
            detachItem(item.m_attachId, destroy: false);
        }
        return ATTACH_ID_NONE;
    }

    public bool isAttachedModel()
    {
        for (int slot = 0; slot < ATTACH_ID_MAX; slot++)
        {
            // The default hair fills m_attachs while the slot's item stays empty, so both have to
            // be looked at.
            if (Worn(slot) is not null || m_attachs[slot] is not null)
            {
                return true;
            }
        }
        return false;
    }

    public int getAttachModelId(int attachId) => Worn(attachId)?.m_modelId ?? 0;

    public int getAttachModelHeadFlag(int attachId) => Worn(attachId)?.m_headFlag ?? 0;

    public int getAttachTexId(int attachId) => Worn(attachId)?.m_texId ?? 0;

    /// <summary>Whether changing to this head item may show or hide the hair.</summary>
    public bool checkRenewAttachHead(int newModelId, int newHeadFlag) =>
        (newModelId != getAttachModelId(ATTACH_ID_HEAD) || newHeadFlag != getAttachModelHeadFlag(ATTACH_ID_HEAD))
        && (HeadHidesHair() || HidesHair(newModelId, newHeadFlag));

    /// <summary>
    /// An empty slot has type -2 and hair from setHair has -1, so neither matches a weapon from 0
    /// to 15.
    /// </summary>
    public bool findWeaponType(int weaponType)
    {
        foreach (AttachItem item in m_attachedItems)
        {
            if (item.m_weaponType == weaponType)
            {
                return true;
            }
        }
        return false;
    }

    public bool findWeaponTypeR(int weaponType) => WeaponIn(ATTACH_ID_HND_R) == weaponType || WeaponIn(ATTACH_ID_ARM_R) == weaponType;

    [Spare]
    public bool findWeaponTypeL(int weaponType) => WeaponIn(ATTACH_ID_HND_L) == weaponType || WeaponIn(ATTACH_ID_ARM_L) == weaponType;

    /// <summary>
    /// Hand and arm count alike: type 3 in the right hand and type 7 on the left arm give true.
    /// </summary>
    public bool isTwoSword() => (IsArmed(ATTACH_ID_HND_R) || IsArmed(ATTACH_ID_ARM_R)) && (IsArmed(ATTACH_ID_HND_L) || IsArmed(ATTACH_ID_ARM_L));

    /// <summary>
    /// HEADFLAG_HIDE decides alone; HEADFLAG_MODELINFO leaves it to the flag in the model's data,
    /// and a model without data hides nothing.
    /// </summary>
    private static bool HidesHair(int modelId, int headFlag) =>
        headFlag == HEADFLAG_HIDE || (headFlag == HEADFLAG_MODELINFO && modelId > 0 && getModelData(modelId) is { m_headFlag: not 0 });

    private bool HeadHidesHair() => Worn(ATTACH_ID_HEAD) is { } head && HidesHair(head.m_modelId, head.m_headFlag);

    private int WeaponIn(int slot) => m_attachedItems[slot].m_weaponType;

    private bool IsArmed(int slot) => WeaponIn(slot) is >= 0 and <= LastWeaponType;

    /// <summary>What the slot holds, else what is queued for it.</summary>
    private AttachItem? Worn(int slot) => !IsSlot(slot) ? null : m_attachedItems[slot].m_attachId == slot ? m_attachedItems[slot] : Request(slot);
}
