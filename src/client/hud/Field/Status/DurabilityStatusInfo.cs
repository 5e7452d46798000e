/*
 * Lists the name and durability of the worn equipment and dress-up items on a debug label. Create
 * attaches the component to the label that it fills. Refresh collects the items and formats them
 * through Lines once per RebuildInterval, and writes the cached m_lastText in the calls between.
 */
using System.Text;

namespace yxMobile;

/// <summary>For developers: the durability of everything that the character wears.</summary>
public sealed class DurabilityStatusInfo(Label label) : FieldView
{
    private const float RebuildInterval = 1;

    /// <summary>By slot; there is no slot 0.</summary>
    private static readonly string[] s_slotNames = ["0", "R_HAND", "L_HAND", "HEAD", "BODY", "LEG", "BACK", "SHOULDER", "RING", "FACE", "SETUP"];

    /// <summary>
    /// Both are as long as the name table, so an index is a slot number, and they are reused for
    /// each rebuild.
    /// </summary>
    private readonly ItemDataSet?[] m_equipItems = new ItemDataSet?[s_slotNames.Length], m_dressupItems = new ItemDataSet?[s_slotNames.Length];
    private float m_updateTime;
    private string m_lastText = "";

    public static void Create(Flow place)
    {
        Label label = place.Paragraph("DurabilityStatusInfo", style: TextStyle.Tiny);
        label.UseCodes = false;
        label.Node.Add(new DurabilityStatusInfo(label));
    }

    /// <summary>
    /// The cast makes a negative number huge, so one comparison covers both ends: 3 gives "HEAD",
    /// 11 gives "11" and -1 gives "-1".
    /// </summary>
    public static string GetSlotName(int slotNo) => (uint)slotNo < s_slotNames.Length ? s_slotNames[slotNo] : slotNo.ToString();

    protected override void Refresh(GameDataSet game)
    {
        bool isOn = game.showDurabilityStatusInfo && game.isMyPermissionDev;
        // Switching off clears the text at once; switching on shows it at the next rebuild,
        // because the timer runs in both states.
        m_lastText = isOn ? m_lastText : "";
        m_updateTime += FrameTime.Delta;
        if (m_updateTime >= RebuildInterval)
        {
            m_updateTime = 0;
            if (isOn)
            {
                game.getStatusEquipItems(m_equipItems, m_dressupItems);
                m_lastText = $"Equip\n{Lines(m_equipItems)}\nDressup\n{Lines(m_dressupItems)}";
            }
        }
        label.Text = m_lastText;
    }

    private static StringBuilder Lines(ItemDataSet?[] items)
    {
        var text = new StringBuilder();
        for (int slot = 1; slot < items.Length; slot++)
        {
            if (items[slot] is { } item)
            {
                text.Append($" {GetSlotName(slot)}: [{item.getName()}] {item.nDurability}\n");
            }
        }
        return text;
    }
}
