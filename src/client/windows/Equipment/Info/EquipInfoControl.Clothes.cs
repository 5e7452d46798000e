/*
 * Builds and sends the request that changes one slot in a class's set of clothes. The window's
 * equip type decides which Choose method fills the entry from the considered item and the remove
 * flag. As the entry describes the whole slot, parts the player does not change are copied into it
 * as well. The Choose methods also note a new choice in the window, where DecidedName later finds
 * the name for the result message.
 */
using static yxMobile.EquipDressupWindowControl;
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>What a set of clothes holds in one slot is sent as a whole: the piece that counts, those beside it, and the look.</summary>
public sealed partial class EquipInfoControl
{
    private void clientDressUpLinkCommandRequest()
    {
        if (DressUpWindow is not { } window)
        {
            return;
        }

        if (!Game.m_myStatus.isActable())
        {
            Game.addSystemMessageToMessageWindow(Texts.MES_INDEX_SP_03805, 255, 0, 0);
            return;
        }

        // The ids that switch a look off are answered by OffItem, others by the lookup. If neither
        // gives an item, nothing is sent and no wait begins.
        if ((OffItem() ?? Game.findLinkItemDataSet(m_lItemId)) is not { } decided)
        {
            return;
        }

        // The entry's index is one below the item's point: point 3 goes out as index 2, and
        // GetDressupBoxItemList adds the one again.
        int point = decided.getSrcEquipPoint(), set = Game.m_myStatus.GetLinkSetId(m_jobId);
        LinkSetItem entry = new() { m_linkSetId = set, m_equipIndex = point - 1 };
        switch (window.m_equipType)
        {
            case EquipType.Main:
                ChooseMain(window, entry, set, point);
                KeepLook(window, entry, set, point);
                break;
            case EquipType.Sub:
                ChooseSub(window, entry, set, point);
                KeepLook(window, entry, set, point);
                break;
            case EquipType.Appearance:
                ChooseLook(window, entry, decided);
                entry.m_subItemList.AddRange(GetDressupBoxItemList(set, point - 1, isMain: false));
                break;
        }

        Requests.clientDressUpLinkCommandRequest2(set, entry);
        Wait();
    }

    /// <returns>The ids of the clothes that the set has at a slot, as the piece that counts or beside it.</returns>
    private IEnumerable<long> GetDressupBoxItemList(int linkSetId, int idx, bool isMain) => DressUpWindow!.GetDressupBoxItemList()
        .Where(item => item.getSrcEquipPoint() == idx + 1 && (isMain ? item.findMainLinkSetId(linkSetId) : item.findSubLinkSetId(linkSetId)))
        .Select(static item => item.lItemId);

    /// <summary>
    /// Null and the negative off ids become 0, so a look that is switched off travels as id 0 and
    /// only its off mode tells which kind it is.
    /// </summary>
    private static long IdOf(ItemDataSet? item) => Math.Max(item?.lItemId ?? 0, 0);

    private void ChooseMain(EquipDressupWindowControl window, LinkSetItem entry, int set, int point)
    {
        // Taking the main piece off adds neither a main id nor the pieces beside it; the caller
        // still adds the look through KeepLook.
        if (m_removeFlag)
        {
            return;
        }

        entry.m_mainItemId = m_lItemId;
        window.m_selectedMainItem = window.GetDressupItemFromAll(m_lItemId);
        if (!window.m_selectItemIsAdd)
        {
            entry.m_subItemList.AddRange(GetDressupBoxItemList(set, point - 1, isMain: false));
        }
    }

    private void ChooseSub(EquipDressupWindowControl window, LinkSetItem entry, int set, int point)
    {
        // Must be read before m_selectedSubItem is overwritten below. With pieces 11, 12 and 13
        // and 12 selected, replacing it by 20 sends 11, 13, 20; removing it sends 11, 13; adding
        // 20 leaves this at 0 and sends 11, 12, 13, 20.
        long replaced = m_removeFlag || !window.m_selectItemIsAdd ? IdOf(window.m_selectedSubItem) : 0;
        entry.m_subItemList.AddRange(GetDressupBoxItemList(set, point - 1, isMain: false).Where(id => id != replaced));
        if (!m_removeFlag)
        {
            entry.m_subItemList.Add(m_lItemId);
            window.m_selectedSubItem = window.GetDressupItemFromAll(m_lItemId);
        }

        entry.m_mainItemId = IdOf(window.m_selectedMainItem);
    }

    private void ChooseLook(EquipDressupWindowControl window, LinkSetItem entry, ItemDataSet decided)
    {
        // On removal the look's id and mode stay unset in the entry, while the main piece is still
        // sent.
        if (!m_removeFlag)
        {
            entry.m_appearanceItemId = IdOf(decided);
            entry.m_appearanceOffMode = OffModeOf(decided);
            window.m_selectedApperanceItem = decided;
        }

        entry.m_mainItemId = IdOf(window.m_selectedMainItem);
    }

    /// <summary>The look that was chosen for the slot stays as it is.</summary>
    private static void KeepLook(EquipDressupWindowControl window, LinkSetItem entry, int set, int point)
    {
        if (Game.getAppearanceLinkSetItem(set, point) is { } look)
        {
            window.m_selectedApperanceItem = look;
            entry.m_appearanceItemId = IdOf(look);
            entry.m_appearanceOffMode = OffModeOf(look);
        }
    }

    private static AppearanceOffMode OffModeOf(ItemDataSet look) => look.lItemId switch
    {
        ITEM_ID_DRESSUP_OFF => AppearanceOffMode.DR_OFF,
        ITEM_ID_APPEARANCE_OFF => AppearanceOffMode.ALL_OFF,
        _ => AppearanceOffMode.NONE,
    };
}
