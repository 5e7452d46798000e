namespace zq3d;

/// <summary>A data file that describes a model: named sections of keys and values, and perhaps tables.</summary>
/// <remarks>Names are compared exactly, and the first match counts. Once it is read, all models of a kind share it.</remarks>
public partial class IBN
{
    private SharedData? shared;
    private Section[]? arraySec;
    private CSV[]? arrayCsv;

    private Section[] Sections => arraySec ?? throw new InvalidOperationException("The data file has no sections.");

    /// <summary>The file can be asked for sections by name.</summary>
    public bool HasSections => arraySec is not null && shared?.arrayText is not null;

    /// <param name="name">That of a text in the resource pool.</param>
    public virtual bool createFromFile(string name) =>
        PoolLookup.Peek<TextAsset>(name, "IBN.createFromFile") is { Bytes.Length: > 0 } file && create(file.Bytes);

    public void destroy()
    {
        shared = null;
        arraySec = null;
        arrayCsv = null;
    }

    /// <returns>-1 when there is no such section.</returns>
    public int getId(string name)
    {
        if (!HasSections)
        {
            throw new InvalidOperationException("The data file has no named sections.");
        }
        for (int i = 0; i < Sections.Length; i++)
        {
            if (getName(i) == name)
            {
                return i;
            }
        }
        return -1;
    }

    public string? getName(int section) => SectionAt(section) is { } found ? shared!.TextAt(found.sec) : null;

    /// <returns>The number of values in the section.</returns>
    public int getSectionCount(int section) => Sections[section].values.Length;

    /// <returns>The key of a value.</returns>
    public string? getSectionName(int section, int index) =>
        SectionAt(section) is { } found && (uint)index < found.values.Length ? shared!.TextAt(found.values[index].key) : null;

    /// <returns>The index of the value; -1 when there is none.</returns>
    public int getValueByName(int section, string key)
    {
        Value[]? values = SectionAt(section)?.values;
        for (int i = 0; values is not null; i++)
        {
            if (i == values.Length)
            {
                return -1;
            }
            if (shared!.TextAt(values[i].key) is not { } name)
            {
                break;
            }
            if (name == key)
            {
                return i;
            }
        }
        Utilzq3d.trace("IBN::getValueByName::range of array:" + section);
        return -1;
    }

    public int getInt(int section, string key, int def) => Code(section, key) is { } code ? shared!.getInt(code, def) : def;

    public float getFloat(int section, string key, float def) => Code(section, key) is { } code ? shared!.getFloat(code, def) : def;

    public string? getRefText(int section, string key, string? def) => Code(section, key) is { } code ? shared!.getRefText(code, def) : def;

    public string? getText(int section, string key, string? def) => getRefText(section, key, def);

    /// <summary>The value at a place in a section, as text; empty when it has none.</summary>
    public string TextAt(int section, int index) => shared!.getRefText(Sections[section].values[index].value, null) ?? "";

    [Spare]
    public bool hasKey(int section, string key) => section != -1 && getValueByName(section, key) != -1;

    [Spare]
    public CSV? getCSV(string name) => arrayCsv?.FirstOrDefault(table => table.getName() == name);

    private Section? SectionAt(int index) => arraySec is not null && (uint)index < arraySec.Length ? arraySec[index] : null;

    private int? Code(int section, string key) => getValueByName(section, key) is >= 0 and var index ? Sections[section].values[index].value : null;

    /// <param name="sec">Its name, as an index of the texts.</param>
    private sealed record Section(ushort sec, Value[] values);

    /// <param name="key">An index of the texts.</param>
    /// <param name="value">A value code.</param>
    private readonly record struct Value(ushort key, ushort value);
}
