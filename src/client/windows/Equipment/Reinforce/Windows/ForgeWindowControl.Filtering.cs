/*
 * Lets the player narrow the two lists by type and effect, and keeps that choice in the options.
 * Each time a step is shown, InitFilter reads the stored settings and builds a new filter window
 * on the setting of the shown list. Applying the filter makes the list anew and then stores the
 * settings. ExecuteFilter is the last stage of UpdateList, so InitFilter has to run before the
 * list is made.
 */
using static yxMobile.FilterWindowControl;
using RepairData = yxMobile.ReinforceWindowControl.RepairData;

namespace yxMobile;

/// <summary>What the player has hidden in the two lists. The windows for reinforcing and refining share their options; limit breaks begin with all.</summary>
public abstract partial class ForgeWindowControl
{
    private readonly FilterButton m_filterButton;
    /// <summary>
    /// LoadStateFilter replaces both objects at each change of step. Read them through ShownSetting
    /// instead of keeping a reference, or the reference goes stale.
    /// </summary>
    private FilterSetting m_baseSetting = new(), m_materialSetting = new();
    private FilterWindowControl? m_baseFilterWindow;

    /// <summary>The materials of this window can be filtered too.</summary>
    protected virtual bool FiltersMaterials => true;

    private FilterSetting ShownSetting => IsSelectingMaterial ? m_materialSetting : m_baseSetting;

    /// <summary>
    /// Part of isPopupWindowOpen: while the filter is open, clicks on rows are ignored and the
    /// window gives up the focus.
    /// </summary>
    private bool IsFiltering => m_baseFilterWindow.Live() && m_baseFilterWindow.IsOpen;

    /// <summary>
    /// The order matters: the settings are loaded before ShownSetting is handed to the new window
    /// and to the button, otherwise both would hold an object that is no longer used.
    /// </summary>
    private void InitFilter()
    {
        Dictionary<int, string> entries = IsForGarments ? Game.m_equipDressupFilterList : EquipFilterList.Offer();
        LoadStateFilter(entries);
        // The old window is bound to the setting of the step before, so it goes before another one
        // takes its place.
        ZQUITools.DestroyGameObject(m_baseFilterWindow);
        m_baseFilterWindow = Create(Node);
        m_baseFilterWindow.Init(entries, ShownSetting,
            IsForGarments ? Texts.MES_INDEX_EQUIP_DRESSUP_FILTER_WARNING : Texts.MES_INDEX_EQUIP_BASE_FILTER_WARNING, constraintRoot: null);
        m_baseFilterWindow.RegisterApplyCallBack(OnClickApplyBaseFilterWindow);
        m_baseFilterWindow.closeButton.OnClick.Add(FocusFilterButton);
        m_filterButton.Init(m_baseFilterWindow, ShownSetting, m_sort);
        // The button is hidden where materials cannot be filtered. ExecuteFilter tests the same
        // condition, so a hidden button also means an unfiltered list; change the two together.
        m_filterButton.Node.Get<Button>()!.SetShown(IsSelectingBase || FiltersMaterials);
    }

    private void OnClickApplyBaseFilterWindow()
    {
        // No result is passed in: ShowAnew reads ShownSetting, the object the window was given in
        // InitFilter.
        ShowAnew();
        SaveStateFilter();
    }

    /// <summary>Where the keys were before.</summary>
    private void FocusFilterButton()
    {
        // The remembered object may have been destroyed while the filter was open, so it is tested
        // before it gets the focus.
        if (m_filterButton.focusedObject.Live())
        {
            ZQUIKeyNavigation.SetFocus(m_filterButton.focusedObject);
        }
    }

    /// <summary>
    /// Limit breaks get empty settings at each call, so their filter does not outlast a change of
    /// step. The other modes get back what SaveStateFilter stored, from one set of options for
    /// garments and another for equipment.
    /// </summary>
    private void LoadStateFilter(Dictionary<int, string> entries)
    {
        (m_baseSetting, m_materialSetting) = mode switch
        {
            ReinforceWindowControl.Mode.BREAK_LIMIT => (new(), new()),
            _ when IsForGarments => (
                FilterSetting.Restore(entries, Options.GetDressUpReinforceBaseFilterTypeUp(), Options.GetDressUpReinforceBaseFilterTypeDown(),
                    Options.GetDressUpReinforceBaseFilterData()),
                FilterSetting.Restore(entries, Options.GetDressUpReinforceMaterialFilterTypeUp(), Options.GetDressUpReinforceMaterialFilterTypeDown(),
                    Options.GetDressUpReinforceMaterialFilterData())),
            _ => (
                FilterSetting.Restore(entries, Options.GetEquipReinforceBaseFilterUp(), Options.GetEquipReinforceBaseFilterDown(),
                    Options.GetReinforceBaseFilterData()),
                FilterSetting.Restore(entries, Options.GetEquipReinforceMaterialFilterUp(), Options.GetEquipReinforceMaterialFilterDown(),
                    Options.GetReinforceMaterialFilterData())),
        };
    }

    private void SaveStateFilter()
    {
        if (mode == ReinforceWindowControl.Mode.BREAK_LIMIT)
        {
            return; // the stored ones belong to reinforcing
        }

        // Both settings are written although only the shown one can have been edited; the other
        // still holds what LoadStateFilter read. A new option has to be added to the same branch
        // here and there.
        if (IsForGarments)
        {
            Options.SetDressUpReinforceBaseFilterData(m_baseSetting.TypesAsText());
            Options.SetDressUpReinforceBaseFilterTypeUp(m_baseSetting.UpId);
            Options.SetDressUpReinforceBaseFilterTypeDown(m_baseSetting.DownId);
            Options.SetDressUpReinforceMaterialFilterData(m_materialSetting.TypesAsText());
            Options.SetDressUpReinforceMaterialFilterTypeUp(m_materialSetting.UpId);
            Options.Set0DressUpReinforceMaterialFilterTypeDown(m_materialSetting.DownId);
        }
        else
        {
            Options.SetReinforceBaseFilterData(m_baseSetting.TypesAsText());
            Options.SetEquipReinforceBaseFilterUp(m_baseSetting.UpId);
            Options.SetEquipReinforceBaseFilterDown(m_baseSetting.DownId);
            Options.SetReinforceMaterialFilterData(m_materialSetting.TypesAsText());
            Options.SetEquipReinforceMaterialFilterUp(m_materialSetting.UpId);
            Options.SetEquipReinforceMaterialFilterDown(m_materialSetting.DownId);
        }

        Options.save(false);
    }

    /// <summary>A filter that was set in another window does not count where the player has no button for it.</summary>
    private List<RepairData> ExecuteFilter(List<RepairData> list) => (IsSelectingBase || FiltersMaterials) && ShownSetting is { IsSet: true } setting
        ? list.FindAll(entry => setting.IsTypeShown(entry.m_itemDataSet) && setting.HasEffectParam(entry.m_itemDataSet))
        : list;
}
