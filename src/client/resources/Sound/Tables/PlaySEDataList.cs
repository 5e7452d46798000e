/*
 * Reads the table of effects into two dictionaries, one by PlaySE_ID and one by index, and answers
 * lookups from them. LoadCsvFile has to succeed first; until then both lookups return null.
 */
using System.Globalization;

namespace dozUtil;

/// <summary>The table of sound effects. Read once.</summary>
public static class PlaySEDataList
{
    private const string File = "Sounds/se_data_tbl.csv";

    // Fields of a row.
    private const int Id = 3, Clip = 4, Channel = 5, Index = 6;

    private static Dictionary<PlaySE_ID, PlaySEDataSet>? ms_playSeDataList;
    private static Dictionary<int, PlaySEDataSet>? ms_playSeIdxMap;

    /// <returns>False without a table: then nothing is found, and the next call tries again.</returns>
    public static bool LoadCsvFile()
    {
        if (ms_playSeDataList is not null)
        {
            return true;
        }
        var table = new CsvLoad();
        if (!table.load(File))
        {
            Log.Error("PlaySEDataList.LoadCsvFile: not found csv file. ");
            return false;
        }
        (ms_playSeDataList, ms_playSeIdxMap) = ([], []);
        while (table.readCsv() is { } row)
        {
            // Only rows marked "*" with at least seven fields count, which keeps fields[Index],
            // the seventh, in range. Id, clip and channel are required; a missing index becomes
            // -1, and the entry is then found by id alone.
            if (row.m_datas is ["*", _, _, _, _, _, _, ..] fields && Number(fields[Id]) is { } id && fields[Clip].Length > 0
                && Number(fields[Channel]) is { } channel)
            {
                PlaySEDataSet entry = new(fields[Clip], Number(fields[Index]) ?? -1, channel);
                // A later row with the same id replaces the earlier one.
                ms_playSeDataList[(PlaySE_ID)id] = entry;
                if (entry.m_seIdx >= 0)
                {
                    ms_playSeIdxMap[entry.m_seIdx] = entry;
                }
            }
        }
        Log.Info($"PlaySEDataList.LoadCsvFile: load success. num:{ms_playSeDataList.Count}");
        return true;
    }

    public static PlaySEDataSet? GetData(PlaySE_ID id) => id > PlaySE_ID.None ? ms_playSeDataList?.GetValueOrDefault(id) : null;

    [Spare]
    public static PlaySEDataSet? GetDataFromIndex(int index) => index >= 0 ? ms_playSeIdxMap?.GetValueOrDefault(index) : null;

    /// <summary>
    /// Null rather than 0 for an unreadable field, so that 0 stays a valid number.
    /// </summary>
    private static int? Number(string field) => int.TryParse(field, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : null;
}
