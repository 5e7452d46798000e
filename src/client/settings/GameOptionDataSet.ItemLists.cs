/*
 * Gives the item lists typed access to their stored options. Each getter reads one id through
 * Flag, Number or Text, and its setter writes the same id through the overload of Set for that
 * type, so a pair works only while both name the same id. Equipment and dressup have separate ids,
 * and so have the plain, repair, reinforce base and reinforce material lists, which keeps a change
 * in one list from reaching another. Values are neither checked nor converted here, and no method
 * calls save.
 */
namespace yxMobile;

/// <summary>How the lists of items are sorted and filtered. Up and down are the ends of a filter's range; -1 is none.</summary>
public sealed partial class GameOptionDataSet
{
    /// <summary>
    /// Only for the plain equipment list; the reinforce base and material lists have flags of their
    /// own further down.
    /// </summary>
    public bool GetOtherJobDisplay() => Flag(SaveData.ID_EQUIP_OTHER_JOB_DISPLAY);

    public void SetOtherJobDisplay(bool on) => Set(SaveData.ID_EQUIP_OTHER_JOB_DISPLAY, on);

    /// <summary>
    /// The number passes unchecked in both directions, so the caller has to cope with a mode it
    /// does not know.
    /// </summary>
    public int GetEquipSortMode() => Number(SaveData.ID_EQUIP_SORT_MODE);

    public void SetEquipSortMode(int value) => Set(SaveData.ID_EQUIP_SORT_MODE, value);

    /// <summary>
    /// Kept apart from the sort mode: turning the order round leaves the mode as it was, and a new
    /// mode keeps the old direction.
    /// </summary>
    public bool GetEquipIsAscending() => Flag(SaveData.ID_EQUIP_ASC_DESC);

    public void SetEquipIsAscending(bool on) => Set(SaveData.ID_EQUIP_ASC_DESC, on);

    public int GetDressupSortMode() => Number(SaveData.ID_DRESSUP_SORT_MODE);

    public void SetDressupSortMode(int value) => Set(SaveData.ID_DRESSUP_SORT_MODE, value);

    public bool GetDressupIsAscending() => Flag(SaveData.ID_DRESSUP_ASC_DESC);

    public void SetDressupIsAscending(bool on) => Set(SaveData.ID_DRESSUP_ASC_DESC, on);

    /// <summary>
    /// The two ends of the range lie under separate ids and are set one at a time. Nothing compares
    /// them, so a caller who changes the whole range must call both setters.
    /// </summary>
    public int GetDressupFilterTypeUp() => Number(SaveData.ID_DRESSUP_FILTER_TYPE_UP);

    public void SetDressupFilterTypeUp(int value) => Set(SaveData.ID_DRESSUP_FILTER_TYPE_UP, value);

    public int GetDressupFilterTypeDown() => Number(SaveData.ID_DRESSUP_FILTER_TYPE_DOWN);

    public void SetDressupFilterTypeDown(int value) => Set(SaveData.ID_DRESSUP_FILTER_TYPE_DOWN, value);

    /// <summary>
    /// The ids of this equipment range contain TYPE though the method names do not; the equipment
    /// ids of the reinforce lists go without it.
    /// </summary>
    public int GetEquipFilterUp() => Number(SaveData.ID_EQUIP_FILTER_TYPE_UP);

    public void SetEquipFilterUp(int value) => Set(SaveData.ID_EQUIP_FILTER_TYPE_UP, value);

    public int GetEquipFilterDown() => Number(SaveData.ID_EQUIP_FILTER_TYPE_DOWN);

    public void SetEquipFilterDown(int value) => Set(SaveData.ID_EQUIP_FILTER_TYPE_DOWN, value);

    /// <summary>
    /// The repair lists remember only a mode and a direction; they have no filter and no flag for
    /// other jobs here.
    /// </summary>
    public int GetDressUpRepairSortMode() => Number(SaveData.ID_DRESSUP_REPAIR_SORT_MODE);

    public void SetDressUpRepairSortMode(int value) => Set(SaveData.ID_DRESSUP_REPAIR_SORT_MODE, value);

    public bool GetDressUpRepairIsAscending() => Flag(SaveData.ID_DRESSUP_REPAIR_ASC_DESC);

    public void SetDressUpRepairIsAscending(bool on) => Set(SaveData.ID_DRESSUP_REPAIR_ASC_DESC, on);

    public int GetEquipRepairSortMode() => Number(SaveData.ID_EQUIP_REPAIR_SORT_MODE);

    public void SetEquipRepairSortMode(int value) => Set(SaveData.ID_EQUIP_REPAIR_SORT_MODE, value);

    public bool GetEquipRepairIsAscending() => Flag(SaveData.ID_EQUIP_REPAIR_ASC_DESC);

    public void SetEquipRepairIsAscending(bool on) => Set(SaveData.ID_EQUIP_REPAIR_ASC_DESC, on);

    /// <summary>
    /// The reinforce options come twice, for the base and for the material. As in the plain list,
    /// only equipment has a flag for other jobs; dressup has none.
    /// </summary>
    public bool GetEquipReinforceBaseOtherJobDisplay() => Flag(SaveData.ID_EQUIP_REINFORCE_BASE_OTHER_JOB_DISPLAY);

    public void SetEquipReinforceBaseOtherJobDisplay(bool on) => Set(SaveData.ID_EQUIP_REINFORCE_BASE_OTHER_JOB_DISPLAY, on);

    /// <summary>
    /// Independent of the dressup mode below: storing 2 here leaves what
    /// GetDressUpReinforceBaseSortMode returns unchanged.
    /// </summary>
    public int GetEquipReinforceBaseSortMode() => Number(SaveData.ID_EQUIP_REINFORCE_BASE_SORT_MODE);

    public void SetEquipReinforceBaseSortMode(int value) => Set(SaveData.ID_EQUIP_REINFORCE_BASE_SORT_MODE, value);

    public int GetDressUpReinforceBaseSortMode() => Number(SaveData.ID_DRESSUP_REINFORCE_BASE_SORT_MODE);

    public void SetDressUpReinforceBaseSortMode(int value) => Set(SaveData.ID_DRESSUP_REINFORCE_BASE_SORT_MODE, value);

    /// <summary>
    /// The same kind of flag as the ASC_DESC ids of the plain and repair lists, only under another
    /// form of name.
    /// </summary>
    public bool GetEquipReinforceBaseIsAscending() => Flag(SaveData.ID_EQUIP_REINFORCE_BASE_IS_ASCENDING);

    public void SetEquipReinforceBaseIsAscending(bool on) => Set(SaveData.ID_EQUIP_REINFORCE_BASE_IS_ASCENDING, on);

    public bool GetDressUpReinforceBaseIsAscending() => Flag(SaveData.ID_DRESSUP_REINFORCE_BASE_IS_ASCENDING);

    public void SetDressUpReinforceBaseIsAscending(bool on) => Set(SaveData.ID_DRESSUP_REINFORCE_BASE_IS_ASCENDING, on);

    /// <summary>
    /// The material list repeats the options of the base list under its own ids, so one can show
    /// other jobs while the other does not.
    /// </summary>
    public bool GetEquipReinforceMaterialOtherJobDisplay() => Flag(SaveData.ID_EQUIP_REINFORCE_MATERIAL_OTHER_JOB_DISPLAY);

    public void SetEquipReinforceMaterialOtherJobDisplay(bool on) => Set(SaveData.ID_EQUIP_REINFORCE_MATERIAL_OTHER_JOB_DISPLAY, on);

    public int GetEquipReinforceMaterialSortMode() => Number(SaveData.ID_EQUIP_REINFORCE_MATERIAL_SORT_MODE);

    public void SetEquipReinforceMaterialSortMode(int value) => Set(SaveData.ID_EQUIP_REINFORCE_MATERIAL_SORT_MODE, value);

    public int GetDressUpReinforceMaterialSortMode() => Number(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_SORT_MODE);

    public void SetDressUpReinforceMaterialSortMode(int value) => Set(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_SORT_MODE, value);

    public bool GetEquipReinforceMaterialIsAscending() => Flag(SaveData.ID_EQUIP_REINFORCE_MATERIAL_IS_ASCENDING);

    public void SetEquipReinforceMaterialIsAscending(bool on) => Set(SaveData.ID_EQUIP_REINFORCE_MATERIAL_IS_ASCENDING, on);

    public bool GetDressUpReinforceMaterialIsAscending() => Flag(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_IS_ASCENDING);

    public void SetDressUpReinforceMaterialIsAscending(bool on) => Set(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_IS_ASCENDING, on);

    /// <summary>
    /// One string holds this filter. It is neither parsed nor checked here, so whoever writes it
    /// and whoever reads it must agree on its form. The name says nothing of equipment, but dressup
    /// has its own text below.
    /// </summary>
    public string GetReinforceBaseFilterData() => Text(SaveData.ID_REINFORCE_BASE_FILTER_DATA);

    public void SetReinforceBaseFilterData(string text) => Set(SaveData.ID_REINFORCE_BASE_FILTER_DATA, text);

    public string GetDressUpReinforceBaseFilterData() => Text(SaveData.ID_DRESSUP_REINFORCE_BASE_FILTER_DATA);

    public void SetDressUpReinforceBaseFilterData(string text) => Set(SaveData.ID_DRESSUP_REINFORCE_BASE_FILTER_DATA, text);

    /// <summary>
    /// Stored beside the filter text, not within it: clearing the text leaves the range in force,
    /// and the other way round. With -1 here and 3 at the other end, only that other end is set.
    /// </summary>
    public int GetEquipReinforceBaseFilterUp() => Number(SaveData.ID_EQUIP_REINFORCE_BASE_FILTER_UP);

    public void SetEquipReinforceBaseFilterUp(int value) => Set(SaveData.ID_EQUIP_REINFORCE_BASE_FILTER_UP, value);

    /// <summary>
    /// Dressup names carry TYPE here and equipment names do not. Both are plain numbers, so the
    /// compiler would not notice if the two were mixed up.
    /// </summary>
    public int GetDressUpReinforceBaseFilterTypeUp() => Number(SaveData.ID_DRESSUP_REINFORCE_BASE_FILTER_TYPE_UP);

    public void SetDressUpReinforceBaseFilterTypeUp(int value) => Set(SaveData.ID_DRESSUP_REINFORCE_BASE_FILTER_TYPE_UP, value);

    public int GetEquipReinforceBaseFilterDown() => Number(SaveData.ID_EQUIP_REINFORCE_BASE_FILTER_DOWN);

    public void SetEquipReinforceBaseFilterDown(int value) => Set(SaveData.ID_EQUIP_REINFORCE_BASE_FILTER_DOWN, value);

    public int GetDressUpReinforceBaseFilterTypeDown() => Number(SaveData.ID_DRESSUP_REINFORCE_BASE_FILTER_TYPE_DOWN);

    public void SetDressUpReinforceBaseFilterTypeDown(int value) => Set(SaveData.ID_DRESSUP_REINFORCE_BASE_FILTER_TYPE_DOWN, value);

    /// <summary>
    /// Apart from the base's text, so both filters can be remembered at the same time.
    /// </summary>
    public string GetReinforceMaterialFilterData() => Text(SaveData.ID_REINFORCE_MATERIAL_FILTER_DATA);

    public void SetReinforceMaterialFilterData(string text) => Set(SaveData.ID_REINFORCE_MATERIAL_FILTER_DATA, text);

    public string GetDressUpReinforceMaterialFilterData() => Text(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_FILTER_DATA);

    public void SetDressUpReinforceMaterialFilterData(string text) => Set(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_FILTER_DATA, text);

    /// <summary>
    /// Resetting the material filter of equipment takes three calls: the text, this end and the
    /// lower one.
    /// </summary>
    public int GetEquipReinforceMaterialFilterUp() => Number(SaveData.ID_EQUIP_REINFORCE_MATERIAL_FILTER_UP);

    public void SetEquipReinforceMaterialFilterUp(int value) => Set(SaveData.ID_EQUIP_REINFORCE_MATERIAL_FILTER_UP, value);

    public int GetDressUpReinforceMaterialFilterTypeUp() => Number(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_FILTER_TYPE_UP);

    public void SetDressUpReinforceMaterialFilterTypeUp(int value) => Set(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_FILTER_TYPE_UP, value);

    public int GetEquipReinforceMaterialFilterDown() => Number(SaveData.ID_EQUIP_REINFORCE_MATERIAL_FILTER_DOWN);

    public void SetEquipReinforceMaterialFilterDown(int value) => Set(SaveData.ID_EQUIP_REINFORCE_MATERIAL_FILTER_DOWN, value);

    public int GetDressUpReinforceMaterialFilterTypeDown() => Number(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_FILTER_TYPE_DOWN);

    /// <summary>
    /// Writes the id that GetDressUpReinforceMaterialFilterTypeDown reads. The 0 is part of the
    /// name callers use, so a search for the getter's name with Set in front misses it.
    /// </summary>
    public void Set0DressUpReinforceMaterialFilterTypeDown(int value) => Set(SaveData.ID_DRESSUP_REINFORCE_MATERIAL_FILTER_TYPE_DOWN, value);
}
