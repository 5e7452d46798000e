/*
 * Lets a developer switch what the value lines show. ChangeDebugMode steps the mode and runs
 * Preview again with the items remembered from the last one. Preview asks DebugTextOf for the text
 * of each line and falls back on the usual text when that gives null.
 */
namespace yxMobile;

/// <summary>For developers: the panel can show the differences alone, or what the item itself adds.</summary>
public sealed partial class EquipTopStatusPanel
{
    private const int DEBUG_MODE_DEFAULT = 0, DEBUG_MODE_DIFF = 1, DEBUG_MODE_MAX = 3;

    private static readonly string[] s_debugLabels = ["通常表示", Tone.Good.Mark("差分表示"), Tone.Title.Mark("能力表示")];

    private readonly Button m_btnDebugMode;
    private int m_debugMode = DEBUG_MODE_DEFAULT;
    private ItemDataSet? m_lastBaseItemData, m_lastChangeItemData;

    private static bool IsDebugging => Game is { isMyPermissionDev: true, equipWindowDebugMode: true };

    private void ChangeDebugMode()
    {
        // Goes 0, 1, 2 and back to 0. The mode is also the index into the labels, so
        // DEBUG_MODE_MAX must match their count.
        m_debugMode = (m_debugMode + 1) % DEBUG_MODE_MAX;
        m_btnDebugMode.SetText(s_debugLabels[m_debugMode]);
        if ((m_lastChangeItemData ?? m_lastBaseItemData) is not null)
        {
            Preview(m_lastBaseItemData, m_lastChangeItemData);
        }
    }

    /// <returns>Null for the usual text.</returns>
    private string? DebugTextOf(EquipStatusRow row, int now, int after, ItemDataSet? changeItem)
    {
        if (!IsDebugging || row.IsRange || m_debugMode == DEBUG_MODE_DEFAULT)
        {
            return null;
        }

        const int noLog = 255;
        // With 100 now and 120 after, the difference mode shows 20. The last mode shows what the
        // item itself names, 0 without an item, or the whole value after the change if the row has
        // no status id.
        return m_debugMode == DEBUG_MODE_DIFF ? (after > now ? Tone.Good : Tone.Bad).Mark($"{after - now}")
            : row.Id == PlayerDataSet.StatusId.NONE ? Tone.Title.Mark($"{after}")
            : Tone.Title.Mark($"{changeItem?.GetEquipParamValue(row.Id, noLog) ?? 0}");
    }
}
