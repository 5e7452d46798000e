/*
 * Turns the body of a message into commands and refuses what does not fit their ids.
 * NpcEventCmdParser reads the two ids of a command, then ReadBlocks takes its blocks and decides
 * by the id what they may hold and where they are kept. Commands carry no length of their own, so
 * after a bad one the start of the next is unknown and reading stops. A new command must be
 * entered in HasNoParameters or Fits, or get its own branch in ReadBlocks; otherwise it counts as
 * unknown.
 */
namespace yxMobile;

/// <summary>Reads commands. Each has its id, its event id and three counted blocks: texts, typed items, and typed items again.</summary>
public sealed partial class CNpcManager
{
    /// <summary>
    /// ReadItem compares with TYPE_VALUE alone; any other type is read as a text.
    /// </summary>
    public const int TYPE_VALUE = 0, TYPE_DATA = 1;

    /// <returns>False at the first malformed command; those before it stay in the pack.</returns>
    public static bool NpcEventCmdParser(int count, NpcCmdPack pack, BinaryAdapter reader)
    {
        for (int i = 0; i < count; i++)
        {
            var command = new Npc_EventCmd { cmdExe = reader.readInt32(), eventId = reader.readInt32() };
            // IsCut is asked after the blocks, so that a command whose values looked right is
            // still refused if the message ended within it.
            if (!ReadBlocks(command, reader) || reader.IsCut)
            {
                reader.ReportDamage($"Command {command.cmdExe} of event {command.eventId} is unknown or malformed.");
                return false;
            }
            pack.m_vecCmd.Add(command);
        }
        // A count of 0 succeeds with nothing added; a negative one skips the loop and fails.
        return count >= 0;
    }

    private static bool ReadBlocks(Npc_EventCmd command, BinaryAdapter reader)
    {
        if (ReadBlock(reader, static from => new(m_stValue: from.readStringS())) is not { } texts)
        {
            return false;
        }
        bool hasTexts = command.cmdExe is EVCMD_SPEAK or EVCMD_SPEAK_NC or EVCMD_MSGDLG or EVCMD_MSGBALLOON;
        // Commands that speak need at least one text, and the others must have none.
        if (hasTexts != texts.Length > 0)
        {
            return false;
        }
        if (HasNoParameters(command.cmdExe))
        {
            // Just the counts of the two typed blocks are taken, and the command keeps no
            // parameters.
            return reader.readInt32() >= 0 && reader.readInt32() >= 0;
        }
        if (ReadBlock(reader, ReadItem) is not { } items)
        {
            return false;
        }
        // A choice has its labels in the first typed block, which must all be texts, and numbers
        // in the second. Neither may be empty.
        if (command.cmdExe == EVCMD_SELECT)
        {
            command.cmdMenuString = Array.ConvertAll(items, static item => item.m_stValue ?? "");
            command.cmdExParam = ReadBlock(reader, ReadItem);
            return items.Length > 0 && !items.Any(IsValue) && command.cmdExParam is { Length: > 0 } nexts && nexts.All(IsValue);
        }
        if (hasTexts)
        {
            command.cmdParam = texts;
            // Without a number among them the items are not kept. Otherwise an empty text becomes
            // the number -1, so 5 and "" give 5 and -1.
            command.cmdExParam = items.Any(IsValue) ? Array.ConvertAll(items, static item => item.m_stValue == "" ? new() : item) : null;
        }
        else
        {
            command.cmdParam = items.Length > 0 ? items : null;
        }
        // The last block has to be present, but its count is all that is read.
        return (hasTexts || Fits(command.cmdExe, items)) && reader.readInt32() >= 0;
    }

    private static bool HasNoParameters(int id) => id is EVCMD_CALL_SUCCESSIONSKILL or (>= EVCMD_CALL_STORAGE and <= EVCMD_CALL_BUY_SHARED_STORAGE_SLOT)
        or EVCMD_CALL_JOBCHANGE or (>= EVCMD_CALL_POSTAL and <= EVCMD_CALL_FT_IMPORT) or EVCMD_CALL_EKYC_WEB or EVCMD_END;

    /// <summary>
    /// The order of the arms matters. The first lets its commands hold texts; the second then
    /// refuses a text for all that follow. An empty block passes the second arm, so a goto may come
    /// without a number.
    /// </summary>
    private static bool Fits(int id, Npc_EventParam[] items) => id switch
    {
        EVCMD_CALL_VENDER or EVCMD_OPEN_WEB or EVCMD_OPEN_WEB_URL => items.Length >= 1,
        _ when !items.All(IsValue) => false,
        EVCMD_GOTO or EVCMD_RESET_CAMERA => items.Length <= 1,
        EVCMD_WARP or EVCMD_AREA_WARP => true,
        EVCMD_QUEST_START or EVCMD_CTRL_CAMERA_AROUND_ME or EVCMD_PLAY_SOUND or EVCMD_FADE or EVCMD_OPEN_UI or EVCMD_PLAYER_ACTION
            or EVCMD_NPC_ACTION or EVCMD_PLAY_CUTSCENE or EVCMD_PLAY_SIGNAGE_VIDEO_FULLSCREEN => items.Length >= 1,
        EVCMD_CALL_INN or EVCMD_CALL_CM_TOWER_INFO or EVCMD_CALL_CM_TOWER_ENTER
            or EVCMD_EXEC_SCRIPT or EVCMD_EXEC_SCRIPT_PE or EVCMD_EXEC_SCRIPT_PE2 => items.Length == 1,
        _ => false,
    };

    /// <summary>
    /// The missing text marks a number. An empty text is still a text.
    /// </summary>
    private static bool IsValue(Npc_EventParam item) => item.m_stValue is null;

    private static Npc_EventParam ReadItem(BinaryAdapter reader) =>
        reader.readInt32() == TYPE_VALUE ? new(reader.readInt32()) : new(m_stValue: reader.readStringS());

    /// <returns>Null for a count below 0, or one that the message does not hold.</returns>
    private static Npc_EventParam[]? ReadBlock(BinaryAdapter reader, Func<BinaryAdapter, Npc_EventParam> read) =>
        reader.readInt32() is >= 0 and int count ? reader.ReadList(count, read) : null;
}
