using System.Globalization;

namespace yxMobile;

/// <summary>What the player chose. The list that owns the window shares the record with it.</summary>
public sealed partial class FilterWindowControl
{
    public sealed class FilterSetting
    {
        public const int None = -1;

        private const int NormalCategory = 0, EquipmentCategory = 1, UseCategory = 2;

        /// <summary>What the item must raise or lower: an id of the offered entries, or -1.</summary>
        public int UpId = None, DownId = None;

        /// <summary>A bit for each chosen equip point; 0 for none.</summary>
        public int SelectedEquipPointBits;

        public bool IsFilterNormalItem, IsFilterUseItem;

        public bool IsEquipTypeAll => SelectedEquipPointBits == 0 && !IsFilterNormalItem && !IsFilterUseItem;

        public bool IsSet => UpId != None || DownId != None || !IsEquipTypeAll;

        /// <summary>An id that is no longer offered counts as none.</summary>
        /// <param name="types">As <see cref="TypesAsText"/> wrote it; where it cannot be read, all types show.</param>
        public static FilterSetting Restore(IReadOnlyDictionary<int, string> offered, int upId, int downId, string types = "")
        {
            var setting = new FilterSetting
            {
                UpId = offered.ContainsKey(upId) ? upId : None,
                DownId = offered.ContainsKey(downId) ? downId : None,
            };
            if (types.Split(',') is [var bits, var normal, var use, ..]
                && int.TryParse(bits, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out setting.SelectedEquipPointBits))
            {
                (setting.IsFilterNormalItem, setting.IsFilterUseItem) = (normal == "1", use == "1");
            }

            return setting;
        }

        /// <summary>The types as the options keep them.</summary>
        public string TypesAsText() =>
            string.Create(CultureInfo.InvariantCulture, $"{SelectedEquipPointBits},{(IsFilterNormalItem ? 1 : 0)},{(IsFilterUseItem ? 1 : 0)}");

        /// <summary>Back to the default: everything is shown.</summary>
        public void DefalutSetting()
        {
            (UpId, DownId, SelectedEquipPointBits) = (None, None, 0);
            IsFilterNormalItem = IsFilterUseItem = false;
        }

        public bool IsTypeShown(ItemDataSet item) => IsEquipTypeAll || item.nCategory switch
        {
            NormalCategory => IsFilterNormalItem,
            EquipmentCategory => (item.nSrcEquipPointBit & SelectedEquipPointBits) != 0,
            UseCategory => IsFilterUseItem,
            _ => false,
        };

        /// <summary>The item raises or lowers what was chosen. A value of the item itself goes before effects, and raising before lowering.</summary>
        public bool HasEffectParam(ItemDataSet? item)
        {
            if (item is null)
            {
                return false;
            }

            if (UpId == None && DownId == None)
            {
                return true;
            }

            if (IsBodyStatus(UpId))
            {
                return EquipFilterList.GetEquipBodyStatus(UpId, item) > 0;
            }

            return IsBodyStatus(DownId)
                ? EquipFilterList.GetEquipBodyStatus(DownId, item) < 0
                : item.m_dispEquipEffectParam.Exists(IsWanted) || item.m_dispEquipSkillParam.Exists(IsWanted);
        }

        private static bool IsBodyStatus(int id) => id >= 1 && id <= EquipFilterList.ListLength();

        private bool IsWanted(ItemDataSet.DispEquipEffectParam effect) =>
            UpId >= 1 && effect.m_type == UpId && (effect.m_value > 0 || effect.m_rate > 0)
            || DownId >= 1 && effect.m_type == DownId && (effect.m_value < 0 || effect.m_rate < 0);
    }
}
