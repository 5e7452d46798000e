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

    private bool _changed;

    /// <summary>All options as on the first day.</summary>
    public void setDefaultData()
    {
        foreach (OptionElement element in SaveData.Elements)
        {
            _numbers[element.Id] = element.Default;
            _texts[element.Id] = "";
            _bytes[element.Id] = null;
        }
        _changed = true;
    }

    /// <returns>False when the defaults stay, because there is no record or it cannot be read.</returns>
    public bool load()
    {
        setDefaultData();
        _unknown.Clear();
        _changed = false;
        using BinaryReader? stored = new RecordStore().openInputStream();
        if (stored is null)
        {
            return false;
        }
        if (OptionRecord.Read(stored.ReadBytes((int)stored.BaseStream.Length)) is not { } elements)
        {
            Log.Warning("The stored options cannot be read; the usual ones count.");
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

    /// <param name="force">Also when nothing changed.</param>
    /// <returns>True when the options were written.</returns>
    public bool save(bool force)
    {
        if (!_changed && !force)
        {
            return false;
        }
        var store = new RecordStore();
        using (BinaryWriter writer = store.openOutputStream())
        {
            writer.Write(OptionRecord.Write(SaveData.Elements.Where(Differs).Select(e => (e.Id, e.Kind, ValueOf(e))).Concat(_unknown)));
            store.closeRecordStore();
        }
        _changed = false;
        return true;
    }

    public int Number(int id) => _numbers[id];

    /// <summary>Limited to what the option allows.</summary>
    public void Set(int id, int value)
    {
        OptionElement element = SaveData.Find(id)!;
        value = Math.Clamp(value, element.Least, element.Most);
        _changed |= _numbers[id] != value;
        _numbers[id] = value;
    }

    private bool Flag(int id) => _numbers[id] != 0;

    private void Set(int id, bool on) => Set(id, on ? 1 : 0);

    private string Text(int id) => _texts[id];

    private void Set(int id, string? text)
    {
        text ??= "";
        _changed |= _texts[id] != text;
        _texts[id] = text;
    }

    private void Set(int id, ReadOnlySpan<byte> bytes)
    {
        _changed |= _bytes[id] is null || !bytes.SequenceEqual(_bytes[id]);
        _bytes[id] = bytes.ToArray();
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
