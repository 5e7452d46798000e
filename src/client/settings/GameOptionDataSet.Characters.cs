/*
 * Keeps data for each character in byte arrays: two lists that pass through as they are, and two
 * records of item shortcuts. A record has five places, each an owner's id followed by its
 * shortcuts; the plain and the Ex methods differ only in id and number of shortcuts and share the
 * private helpers. Reading looks for the owner's place, while writing makes the record if needed,
 * lets FindPlace choose a place and stores a changed copy through Set.
 */
using System.Buffers.Binary;

namespace yxMobile;

/// <summary>What is kept for each character, as bytes with big-endian numbers.</summary>
public sealed partial class GameOptionDataSet
{
    /// <summary>
    /// These fix the length of the records. After a change, stored records no longer fit and
    /// MakeShortcuts replaces them with empty ones.
    /// </summary>
    private const int ShortcutCharacters = 5, Shortcuts = 2, ShortcutsEx = 8;

    /// <returns>Who has seen the opening movie; null when never stored.</returns>
    public byte[]? getOpeningPlayedCharacterIds() => _bytes[SaveData.ID_OPENING_PLAYED_CHARACTER_IDS];

    /// <summary>
    /// A length beyond the array takes all of it, and a negative one takes nothing: with 8 bytes,
    /// 12 becomes 8 and -1 becomes 0.
    /// </summary>
    public void setOpeningPlayedCharacterId(byte[] data, int length) =>
        Set(SaveData.ID_OPENING_PLAYED_CHARACTER_IDS, data.AsSpan(0, Math.Clamp(length, 0, data.Length)));

    /// <returns>Who has seen the offer of clothes; null when never stored.</returns>
    public byte[]? getDisplayedDressupNaviIds() => _bytes[SaveData.ID_DISPLAYED_DRESSUP_NAVI_IDS];

    public void setDisplayedDressupNaviIds(byte[] ids) => Set(SaveData.ID_DISPLAYED_DRESSUP_NAVI_IDS, ids.AsSpan());

    public void ItemShortcutDataInit() => MakeShortcuts(SaveData.ID_ITEM_SHORTCUT, Shortcuts);

    public void ItemShortcutDataInitEx() => MakeShortcuts(SaveData.ID_ITEM_SHORTCUT_EX, ShortcutsEx);

    /// <returns>-1 for none.</returns>
    [Spare]
    public long getItemShortcutData(int characterID, int loadNum) => ReadShortcut(SaveData.ID_ITEM_SHORTCUT, Shortcuts, characterID, loadNum);

    [Spare]
    public long getItemShortcutDataEx(int characterID, int loadNum) => ReadShortcut(SaveData.ID_ITEM_SHORTCUT_EX, ShortcutsEx, characterID, loadNum);

    [Spare]
    public void setItemShortcutData(int characterID, int saveNum, long saveData) =>
        WriteShortcut(SaveData.ID_ITEM_SHORTCUT, Shortcuts, characterID, saveNum, saveData);

    [Spare]
    public void setItemShortcutDataEx(int characterID, int saveNum, long saveData) =>
        WriteShortcut(SaveData.ID_ITEM_SHORTCUT_EX, ShortcutsEx, characterID, saveNum, saveData);

    /// <returns>The place where a character's shortcuts are written: its own, a free one, or that of a character who is gone; -1 for none.</returns>
    [Spare]
    public int itemShortcutCheck(int characterID) => FindPlace(SaveData.ID_ITEM_SHORTCUT, Shortcuts, characterID);

    [Spare]
    public int itemShortcutCheckEx(int characterID) => FindPlace(SaveData.ID_ITEM_SHORTCUT_EX, ShortcutsEx, characterID);

    /// <summary>
    /// Four bytes for the owner and eight for each shortcut: 20 for 2 and 68 for 8, so whole
    /// records have 100 and 340 bytes.
    /// </summary>
    private static int Size(int shortcuts) => 4 + 8 * shortcuts;

    /// <summary>
    /// An owner of 0 marks a free place.
    /// </summary>
    [Spare]
    private static int Owner(byte[] record, int shortcuts, int place) => BinaryPrimitives.ReadInt32BigEndian(record.AsSpan(place * Size(shortcuts)));

    /// <returns>Null when there is none of the right length.</returns>
    private byte[]? ShortcutsOf(int id, int shortcuts) => _bytes[id] is { } record && record.Length == ShortcutCharacters * Size(shortcuts) ? record : null;

    /// <summary>
    /// Leaves a record of the right length alone, so it may be called again without losing
    /// shortcuts. Otherwise it stores zeros, which are five free places.
    /// </summary>
    private void MakeShortcuts(int id, int shortcuts)
    {
        if (ShortcutsOf(id, shortcuts) is null)
        {
            Set(id, new byte[ShortcutCharacters * Size(shortcuts)].AsSpan());
        }
    }

    private long ReadShortcut(int id, int shortcuts, int character, int number)
    {
        if (ShortcutsOf(id, shortcuts) is { } record && number >= 0 && number < shortcuts)
        {
            for (int place = 0; place < ShortcutCharacters; place++)
            {
                // A stored 0 counts as no shortcut and ends in -1. In the plain record, number 1
                // of place 1 is read at byte 20 + 4 + 8 = 32.
                if (Owner(record, shortcuts, place) == character
                    && BinaryPrimitives.ReadInt64BigEndian(record.AsSpan(place * Size(shortcuts) + 4 + 8 * number)) is not 0 and var value)
                {
                    return value;
                }
            }
        }
        return -1;
    }

    private void WriteShortcut(int id, int shortcuts, int character, int number, long value)
    {
        MakeShortcuts(id, shortcuts);
        int place = FindPlace(id, shortcuts, character);
        if (place < 0 || number < 0 || number >= shortcuts)
        {
            return;
        }
        // Works on a copy, so the stored array stays as it is until Set. It is not null, since
        // FindPlace has just found a place in it.
        byte[] record = [.. _bytes[id]!];
        Span<byte> entry = record.AsSpan(place * Size(shortcuts), Size(shortcuts));
        // A place taken over is emptied first; otherwise the new owner would inherit the old one's
        // shortcuts.
        if (BinaryPrimitives.ReadInt32BigEndian(entry) != character)
        {
            entry.Clear();
            BinaryPrimitives.WriteInt32BigEndian(entry, character);
        }
        BinaryPrimitives.WriteInt64BigEndian(entry[(4 + 8 * number)..], value);
        Set(id, record.AsSpan());
    }

    private int FindPlace(int id, int shortcuts, int character)
    {
        if (ShortcutsOf(id, shortcuts) is not { } record)
        {
            return -1;
        }
        int[]? alive = Game.m_myCharIdList;
        int free = -1, gone = -1;
        // Runs downwards so that the lowest fitting place wins: with owners 7, 0, 9, 0, 5,
        // character 8 gets place 1.
        for (int place = ShortcutCharacters - 1; place >= 0; place--)
        {
            int owner = Owner(record, shortcuts, place);
            if (owner == character)
            {
                return place;
            }
            free = owner == 0 ? place : free;
            // Without a list of characters nobody counts as gone, and no place is taken from its
            // owner.
            gone = alive?.Contains(owner) == false ? place : gone;
        }
        return free >= 0 ? free : gone;
    }
}
