namespace orv3DEngine;

public sealed partial class ORVPlayerCharacter
{
    public static EquipItemInfo createEquipItemInfo() => new();

    /// <returns>An entry for each slot, none holding an item.</returns>
    public static EquipItemInfo[] createEquipItemInfoTable()
    {
        var table = new EquipItemInfo[ATTACH_ID_MAX];
        for (int i = 0; i < table.Length; i++)
        {
            table[i] = new();
        }
        return table;
    }

    /// <summary>One item of an equipment set. A new one has the model's first texture.</summary>
    public sealed class EquipItemInfo : AttachItem
    {
        public EquipItemInfo() => m_texId = 1;

        [Spare]
        public EquipItemInfo Clone() => (EquipItemInfo)MemberwiseClone();
    }
}
