/*
 * Fills the lists of potentials and skills that others read through the public properties.
 * Potentials are taken at once from the own status, while skills need a table that comes later:
 * WhenSkillsAreKnown runs a fill if the table is there, or else keeps it for
 * recvReinforceSkillInfo. The filling methods only append, so the lists have to be cleared first,
 * as InitData does. After a fill the skill panel is marked dirty and redraws itself in a later
 * Proceed.
 */
using static yxMobile.EquipTopStatusIconInfoBase;

namespace yxMobile;

/// <summary>The potentials and skills of the equipment, marked with what a change adds and takes away.</summary>
public sealed partial class EquipTopStatusPanel
{
    private readonly List<Data> m_potentialDataList = [], m_skillDataList = [];

    /// <summary>Waits for the table of skills; only the last one counts.</summary>
    private Action? m_onRecvSkillInfo;
    private bool m_isReceivedSkillInfo;

    public bool AreSkillsKnown => m_isReceivedSkillInfo;

    public IReadOnlyList<Data> PotentialDataList => m_potentialDataList;

    public IReadOnlyList<Data> SkillDataList => m_skillDataList;

    /// <summary>What the equipped items give, without marks.</summary>
    public void ApplyEquipedItemStatus()
    {
        ApplyEquipItemPotential(null, null);
        WhenSkillsAreKnown(() => ApplyEquipItemSkills(null, isFlucStay: true));
    }

    /// <summary>The table of skills has come.</summary>
    public void recvReinforceSkillInfo()
    {
        // What an earlier fill left must go, or the fill below would list the same skills twice.
        m_skillDataList.Clear();
        m_isReceivedSkillInfo = true;
        // A waiting fill goes first; without one the worn items are listed unmarked. It is taken
        // out before it runs, so a second arrival of the table does not repeat an old preview.
        Action fill = m_onRecvSkillInfo ?? (() => ApplyEquipItemSkills(null, isFlucStay: true));
        m_onRecvSkillInfo = null;
        fill();
        m_skillInfoPanel.SetDirty();
    }

    /// <summary>
    /// Own potentials go in before that of the new item, and an id enters only once, so the first
    /// entry keeps its mark. On a list that was not cleared, old marks would therefore stay.
    /// </summary>
    public void ApplyEquipItemPotential(ItemDataSet? changeItem, ItemDataSet? baseItem)
    {
        foreach (PlayerDataSet.PotentialSkillData own in Game.m_myStatus.m_potentialSkillDataList ?? [])
        {
            // A potential is marked as leaving when the base item has the same skill id and the
            // own entry's equip flag is 1.
            bool goes = baseItem is not null && own.m_skillId == baseItem.nPotentialSkillId && own.m_equipFlag == 1;
            AddPotential(own, goes ? Fluctuations.Decrease : Fluctuations.Stay);
        }

        if (changeItem is not null && changeItem.hasPotentialSkill() && changeItem.isReleasedPotential() && changeItem.stPotentialInfo.Length > 0
            && !m_potentialDataList.Exists(known => known.m_id == changeItem.nPotentialSkillId))
        {
            m_potentialDataList.Add(new(changeItem.getPotentialInfo(), changeItem.stPotentialExposition)
            {
                m_id = changeItem.nPotentialSkillId,
                m_iconSpriteName = IconOf(changeItem.m_potentialIcon),
                m_fluctuation = Fluctuations.Increase,
            });
        }
    }

    /// <summary>
    /// Ids count from 1: id 1 gives the first skill icon, id 5 the one four further on, and 0 or
    /// less falls back to the first.
    /// </summary>
    private static string IconOf(int id) => GuiImage.getItemIconSpriteName((int)GuiImageIndex.IMAGE_NO.SKILL_ICON_START + Math.Max(id, 1) - 1);

    private void AddPotential(PlayerDataSet.PotentialSkillData own, Fluctuations fluctuation)
    {
        if (!m_potentialDataList.Exists(known => known.m_id == own.m_skillId))
        {
            m_potentialDataList.Add(new(own.m_skillName, own.m_skillExposition)
            {
                m_id = own.m_skillId,
                m_lineId = own.m_lineId,
                m_iconSpriteName = IconOf(own.m_iconId),
                m_fluctuation = fluctuation,
            });
        }
    }

    private void PreviewSkills(ItemDataSet? baseItem, ItemDataSet? changeItem)
    {
        // Read now and not inside the fill: a preview that had to wait for the table is listed
        // without marks once it comes.
        bool isMarked = m_isReceivedSkillInfo;
        WhenSkillsAreKnown(() =>
        {
            ApplyEquipItemSkills(baseItem, isFlucStay: !isMarked);
            if (changeItem is not null)
            {
                AddSkillData(changeItem, isMarked ? Fluctuations.Increase : Fluctuations.Stay);
            }
        });
    }

    private void WhenSkillsAreKnown(Action fill)
    {
        if (m_isReceivedSkillInfo)
        {
            fill();
            m_skillInfoPanel.SetDirty();
        }
        else
        {
            m_onRecvSkillInfo = fill;
        }
    }

    private void ApplyEquipItemSkills(ItemDataSet? baseItem, bool isFlucStay)
    {
        // OfType drops the nulls of empty slots. Without a base item the id is compared with null
        // and does not match, so nothing is marked as leaving.
        foreach (ItemDataSet item in m_equipWindowControlBase.GetEquipListAll().OfType<ItemDataSet>())
        {
            AddSkillData(item, !isFlucStay && item.lItemId == baseItem?.lItemId ? Fluctuations.Decrease : Fluctuations.Stay);
        }
    }

    private void AddSkillData(ItemDataSet item, Fluctuations fluctuation)
    {
        if (IsDebugging && item.stEquipEffectStr.Length > 0)
        {
            m_skillDataList.Add(new("[DEBUG] 装備効果", item.stEquipEffectStr) { m_iconSpriteName = IconOf(0), m_fluctuation = fluctuation });
        }

        // An id for which the lookup gives null is passed over and makes no entry.
        foreach (SkillDataSet skill in item.m_dispSkillId.Select(Game.getItemSkillDataSet).OfType<SkillDataSet>())
        {
            m_skillDataList.Add(new(skill.m_name, skill.m_skillInfo)
            {
                m_iconSpriteName = IconOf(skill.m_iconId),
                m_details = [new(Texts.MES_INDEX_REINFORCE_SKILL_COST_MP.Replace(":", ""), $"{Game.getSkillNeedMana(skill)}")],
                m_fluctuation = fluctuation,
            });
        }
    }
}
