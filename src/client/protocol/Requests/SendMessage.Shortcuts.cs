/*
 * Sends the player's shortcut buttons to the server as one list, with the sizes of the pallets in
 * front.
 */
namespace yxMobile;

/// <summary>The player's own buttons.</summary>
public sealed partial class SendMessage
{
    public void clientShortcutV2ListUpdate(int classId, int palletMax, int indexMax, ShortcutV2Data[]? datas)
    {
        // A null list counts as 0 and the request still goes out. The loop below uses the same
        // fallback, so count and entries agree.
        GameRequest request = Begin(CL_SHORTCUT_V2_LIST_UPDATE).Byte(0).Byte(classId).Byte(palletMax).Byte(indexMax).Int16(datas?.Length ?? 0);
        foreach (ShortcutV2Data button in datas ?? [])
        {
            request.Byte(button.m_palletNo).Byte(button.m_index).Byte(button.m_type).Int32(button.m_id);
        }
        request.Send();
    }

    /// <param name="m_type">What it does.</param>
    /// <param name="m_id">Which skill or item.</param>
    public readonly record struct ShortcutV2Data(int m_palletNo, int m_index, int m_type, int m_id);
}
