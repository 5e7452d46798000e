using Wire;

namespace yxMobile;

/// <summary>The texts of the game in one language, by number and by label.</summary>
public sealed class CGameMessageData
{
    private readonly Dictionary<int, string> _byNumber = [];
    private readonly Dictionary<string, string> _byLabel = [];

    /// <summary>Reads the table `messagedata_mes`: a count, then number, label and text of each message, in rising order of the numbers.</summary>
    /// <returns>False for a file that is missing, cut, out of order or too long; nothing of it is kept then.</returns>
    public bool Setup(byte[]? data)
    {
        Clear();
        var reader = new ByteReader(data);
        int left = reader.I32();
        for (long last = long.MinValue; left > 0 && !reader.Failed; left--)
        {
            int number = reader.I32();
            string label = reader.Text8(), text = reader.Text16();
            if (number <= last || (label.Length > 0 && !_byLabel.TryAdd(label, text)))
            {
                break;
            }
            _byNumber[number] = text;
            last = number;
        }
        if (left == 0 && !reader.Failed && reader.Left == 0)
        {
            return true;
        }
        Log.Warning("The table of messages is damaged.");
        Clear();
        return false;
    }

    /// <returns>An empty text when there is none.</returns>
    public string GetGameMessageBufferFromIndex(int index) => _byNumber.GetValueOrDefault(index, "");

    public string GetGameMessageBufferFromLabel(string label, string? def = null) => _byLabel.GetValueOrDefault(label, def ?? "");

    private void Clear()
    {
        _byNumber.Clear();
        _byLabel.Clear();
    }
}
