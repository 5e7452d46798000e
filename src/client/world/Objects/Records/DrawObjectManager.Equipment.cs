/*
 * Decides which parts of a record's equipment show and puts them on the model. makeEquip filters
 * and copies the parts; setEquip stores them in m_attach and can put them on one by one, while
 * changeEquip stores them and hands the model the whole set. WearsTheSame runs a record through
 * the same filter, ShowsEquip, and compares it with m_attach, so both sides must keep using that
 * filter.
 */
namespace yxMobile;

/// <summary>What characters wear and hold.</summary>
public sealed partial class DrawObjectManager
{
    /// <returns>Copies of the parts that the options let show; null for none.</returns>
    public AttachData[]? makeEquip(AttachData[] srcAttach, int groupId)
    {
        // Copies are needed because the records return to their pool when the next image is read.
        AttachData[] kept = [.. srcAttach.Where(part => ShowsEquip(groupId, part.m_attachId)).Select(static part => part with { m_equipType = 0 })];
        return kept.Length > 0 ? kept : null;
    }

    /// <param name="setAttachItem">False when the model wears all of it already.</param>
    public void setEquip(DrawObjectManagerObject dobj, AttachData[]? attach, bool setAttachItem)
    {
        // Null becomes an empty array, so m_attach can be read without a null check after this.
        dobj.m_attach = Array.ConvertAll(attach ?? [], static part => part with { });
        foreach (AttachData part in setAttachItem ? dobj.m_attach : [])
        {
            dobj.m_sprite?.setAttachItem(
                part.m_attachId, part.m_modelId, part.m_headFlag, part.m_texId, part.m_weaponType, part.m_equipType, dobj.m_name, part.m_ugcResourceName);
        }
    }

    /// <summary>Changes only the parts that differ.</summary>
    public void changeEquip(DrawObjectManagerObject dobj, AttachData[]? attach)
    {
        // Only stores the list; changeEquipAll below does the dressing in one go, with a count of
        // 0 when there is nothing to wear.
        setEquip(dobj, attach, setAttachItem: false);
        ORVPlayerCharacter.EquipInfo set = ORVPlayerCharacter.createEquipInfo();
        set.m_itemInfoTable = Array.ConvertAll(dobj.m_attach, static part => new ORVPlayerCharacter.EquipItemInfo
        {
            m_attachId = part.m_attachId,
            m_modelId = part.m_modelId,
            m_headFlag = part.m_headFlag,
            m_texId = part.m_texId,
            m_weaponType = part.m_weaponType,
            m_ugcResourceName = part.m_ugcResourceName,
        });
        set.m_itemInfoCount = dobj.m_attach.Length;
        dobj.m_sprite?.changeEquipAll(set);
    }

    /// <summary>With the option off, players show nothing, and people only their clothes.</summary>
    private bool ShowsEquip(int groupId, int attachId) =>
        isDispEquipOther() || groupId == GameDataSet.OBJECT_GROUP_MONSTER
            || (groupId == GameDataSet.OBJECT_GROUP_NPC && ORVPlayerCharacter.isEquipTexture(attachId));

    private bool WearsTheSame(DrawObjectManagerObject dobj, RenewObject record)
    {
        // Here count walks through m_attach beside the visible parts. With two worn, a third
        // visible part finds count at 2 and returns false, and a single one leaves count at 1,
        // which fails the last test. Order matters too.
        int count = 0;
        foreach (AttachData part in record.m_attach)
        {
            if (ShowsEquip(record.m_groupId, part.m_attachId) && (count == dobj.m_attach.Length || dobj.m_attach[count++] != part))
            {
                return false;
            }
        }
        return count == dobj.m_attach.Length;
    }
}
