using System.Globalization;

namespace yxMobile;

/// <summary>The texts of the game in one language, by number and by label.</summary>
public sealed class CGameMessageData
{
    private readonly Dictionary<int, string> _byNumber = [];
    private readonly Dictionary<string, string> _byLabel = [];

    /// <summary>Reads the table `messagedata_mes`: rows of "*", number, label and text. A row that is wrong is left out with a log line.</summary>
    /// <returns>False when no row could be read.</returns>
    public bool Setup(byte[] data)
    {
        _byNumber.Clear();
        _byLabel.Clear();
        var csv = new CsvLoad();
        csv.Set(new TextAsset("messagedata_mes", data));
        int row = 0;
        while (csv.readCsv() is { } record)
        {
            row++;
            if (record.m_datas is not ["*", ..] fields)
            {
                continue;
            }
            if (fields.Length < 4 || !int.TryParse(fields[1], NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
            {
                Log.Warning($"Line {row} of the messages is no message.");
                continue;
            }
            _byNumber[number] = fields[3];
            if (fields[2].Length > 0)
            {
                _byLabel[fields[2]] = fields[3];
            }
        }
        return _byNumber.Count > 0;
    }

    /// <returns>An empty text when there is none.</returns>
    public string GetGameMessageBufferFromIndex(int index) => _byNumber.GetValueOrDefault(index, "");

    public string GetGameMessageBufferFromLabel(string label, string? def = null) => _byLabel.GetValueOrDefault(label, def ?? "");
}
