using System.Buffers.Binary;
using System.Text;

namespace yxMobile;

/// <summary>How the values are kept and stored.</summary>
public sealed partial class GameOptionDataSet
{
    // By id. Numbers are asked for every frame.
    private readonly int[] _numbers = new int[SaveData.End];
    private readonly string[] _texts = new string[SaveData.End];
    private readonly byte[]?[] _bytes = new byte[]?[SaveData.End];

    /// <summary>Elements of a stored record that this version does not know: they are written back as they were.</summary>
    private readonly List<(int Id, OptionKind Kind, byte[] Value)> _unknown = [];

    /// <summary>Ids of what this copy of the game has changed and not stored yet.</summary>
    private readonly HashSet<int> _changed = [];

    /// <summary>All options as on the first day.</summary>
    public void setDefaultData()
    {
        foreach (OptionElement element in SaveData.Elements)
        {
            _numbers[element.Id] = element.Default;
            _texts[element.Id] = "";
            _bytes[element.Id] = null;
            _changed.Add(element.Id);
        }
    }

    /// <returns>False when the defaults stay, because there is no record or it cannot be read.</returns>
    public bool load()
    {
        setDefaultData();
        _unknown.Clear();
        _changed.Clear();
        if (ReadStored() is not { } elements)
        {
            return false;
        }
        foreach ((int Id, OptionKind Kind, byte[] Value) element in elements)
        {
            if (!Take(element.Id, element.Kind, element.Value))
            {
                _unknown.Add(element);
            }
        }
        return true;
    }

    /// <summary>Options that another running copy of the game has stored meanwhile stay, unless they were changed here too.</summary>
    /// <param name="force">Also when nothing changed.</param>
    /// <returns>True when the options were written.</returns>
    public bool save(bool force)
    {
        if (_changed.Count == 0 && !force)
        {
            return false;
        }
        StoredSettings.ReadAgain();
        List<(int Id, OptionKind Kind, byte[] Value)>? stored = ReadStored();
        IEnumerable<(int Id, OptionKind Kind, byte[] Value)> others = stored?.Where(element => !_changed.Contains(element.Id)) ?? _unknown;
        IEnumerable<OptionElement> own = SaveData.Elements.Where(element => Differs(element) && (stored is null || _changed.Contains(element.Id)));
        var store = new RecordStore();
        using (BinaryWriter writer = store.openOutputStream())
        {
            writer.Write(OptionRecord.Write(own.Select(element => (element.Id, element.Kind, ValueOf(element))).Concat(others)));
            store.closeRecordStore();
        }
        _changed.Clear();
        return true;
    }

    public int Number(int id) => _numbers[id];

    /// <summary>Limited to what the option allows.</summary>
    public void Set(int id, int value)
    {
        OptionElement element = SaveData.Find(id)!;
        value = Math.Clamp(value, element.Least, element.Most);
        if (_numbers[id] != value)
        {
            _numbers[id] = value;
            _changed.Add(id);
        }
    }

    private bool Flag(int id) => _numbers[id] != 0;

    private void Set(int id, bool on) => Set(id, on ? 1 : 0);

    private string Text(int id) => _texts[id];

    private void Set(int id, string? text)
    {
        text ??= "";
        if (_texts[id] != text)
        {
            _texts[id] = text;
            _changed.Add(id);
        }
    }

    private void Set(int id, ReadOnlySpan<byte> bytes)
    {
        if (_bytes[id] is null || !bytes.SequenceEqual(_bytes[id]))
        {
            _bytes[id] = bytes.ToArray();
            _changed.Add(id);
        }
    }

    /// <returns>Null when there is no record or it cannot be read.</returns>
    private static List<(int Id, OptionKind Kind, byte[] Value)>? ReadStored()
    {
        using BinaryReader? stored = new RecordStore().openInputStream();
        if (stored is null)
        {
            return null;
        }
        List<(int Id, OptionKind Kind, byte[] Value)>? elements = OptionRecord.Read(stored.ReadBytes((int)stored.BaseStream.Length));
        if (elements is null)
        {
            Log.Warning("The stored options cannot be read; the usual ones count.");
        }
        return elements;
    }

    /// <summary>Only these are stored, so that a better default reaches everyone who never chose.</summary>
    private bool Differs(OptionElement element) => element.Kind switch
    {
        OptionKind.Text => _texts[element.Id].Length > 0,
        OptionKind.Bytes => _bytes[element.Id] is not null,
        _ => _numbers[element.Id] != element.Default,
    };

    private byte[] ValueOf(OptionElement element)
    {
        switch (element.Kind)
        {
            case OptionKind.Flag:
                return [(byte)_numbers[element.Id]];
            case OptionKind.Number:
                byte[] number = new byte[4];
                BinaryPrimitives.WriteInt32LittleEndian(number, _numbers[element.Id]);
                return number;
            case OptionKind.Text:
                return Encoding.UTF8.GetBytes(_texts[element.Id]);
            default:
                return _bytes[element.Id]!;
        }
    }

    private bool Take(int id, OptionKind kind, byte[] value)
    {
        if (SaveData.Find(id) is not { } element || element.Kind != kind)
        {
            return false;
        }
        switch (kind)
        {
            case OptionKind.Flag when value.Length == 1:
                _numbers[id] = value[0] != 0 ? 1 : 0;
                return true;
            case OptionKind.Number when value.Length == 4:
                _numbers[id] = Math.Clamp(BinaryPrimitives.ReadInt32LittleEndian(value), element.Least, element.Most);
                return true;
            case OptionKind.Text:
                _texts[id] = Encoding.UTF8.GetString(value);
                return true;
            case OptionKind.Bytes:
                _bytes[id] = value;
                return true;
            default:
                return false;
        }
    }
}
