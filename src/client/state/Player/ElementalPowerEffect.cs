/*
 * Keeps an ordered list of named rates, where addData appends without a check for duplicates and
 * an index outside the list gives null.
 */
namespace yxMobile;

/// <summary>The effects that a character's elemental power gives.</summary>
public sealed class ElementalPowerEffect
{
    private readonly List<Data> m_list = [];

    public void clear() => m_list.Clear();

    public int getListSize() => m_list.Count;

    [Spare]
    public Data? getDataFromIndex(int index) => m_list.ElementAtOrDefault(index);

    public bool addData(string name, int rate)
    {
        m_list.Add(new Data(name, rate));
        return true;
    }

    /// <summary>
    /// Needs a different object, because its own list is emptied first.
    /// </summary>
    public void copyFrom(ElementalPowerEffect other)
    {
        m_list.Clear();
        m_list.AddRange(other.m_list);
    }

    public sealed record Data(string m_name, int m_effectRate);
}
