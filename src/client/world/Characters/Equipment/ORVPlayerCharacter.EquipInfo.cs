/*
 * Carries the skin colours and the item table of one equipment set, which setEquipAll and
 * changeEquipAll read through Used.
 */
namespace orv3DEngine;

public sealed partial class ORVPlayerCharacter
{
    public static EquipInfo createEquipInfo() => new();

    /// <summary>
    /// The set keeps the caller's array itself, not a copy; null gives an empty table.
    /// </summary>
    public static EquipInfo createEquipInfo(Colour skinBaseColor, Colour skinShadowColor, EquipItemInfo[]? equipItems) => new()
    {
        m_skinBaseColor = skinBaseColor,
        m_skinShadowColor = skinShadowColor,
        m_itemInfoTable = equipItems ?? [],
        m_itemInfoCount = equipItems?.Length ?? 0,
    };

    /// <summary>All that a character wears and holds.</summary>
    public sealed class EquipInfo
    {
        public Colour m_skinBaseColor;
        public Colour m_skinShadowColor;
        public EquipItemInfo[] m_itemInfoTable = createEquipItemInfoTable();

        /// <summary>How many leading entries of the table are used.</summary>
        public int m_itemInfoCount;

        /// <summary>
        /// A count outside the table is cut to fit: 20 over 11 entries gives 11, and a negative one
        /// gives none.
        /// </summary>
        internal ReadOnlySpan<EquipItemInfo> Used => m_itemInfoTable.AsSpan(0, Math.Clamp(m_itemInfoCount, 0, m_itemInfoTable.Length));

        [Spare]
        public EquipInfo Clone()
        {
            var copy = (EquipInfo)MemberwiseClone();
            // MemberwiseClone copies only the reference to the table, so without this both sets
            // would share and change the same entries.
            copy.m_itemInfoTable = Array.ConvertAll(m_itemInfoTable, static item => item.Clone());
            return copy;
        }
    }
}
