using Wire;

namespace yxMobile;

/// <summary>The texts of the game in one language, by number and by label.</summary>
public sealed class CGameMessageData
{
    private readonly Dictionary<int, string> _byNumber = [];
    private readonly Dictionary<string, string> _byLabel = [];
    private readonly HashSet<string> _missing = [];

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

    /// <returns>An empty text when there is none, which is logged.</returns>
    public string GetGameMessageBufferFromIndex(int index) => _byNumber.GetValueOrDefault(index) ?? Missing($"{index}", "");

    /// <param name="def">For a label that is missing, which is logged.</param>
    public string GetGameMessageBufferFromLabel(string label, string? def = null) => _byLabel.GetValueOrDefault(label) ?? Missing(label, def ?? "");

    /// <summary>Once for each key. A table that could not be read has said so already.</summary>
    private string Missing(string key, string instead)
    {
        if (_byNumber.Count > 0 && key.Length > 0 && _missing.Add(key))
        {
            Log.Error($"There is no text {key}.");
        }
        return instead;
    }

    private void Clear()
    {
        _byNumber.Clear();
        _byLabel.Clear();
    }
}
