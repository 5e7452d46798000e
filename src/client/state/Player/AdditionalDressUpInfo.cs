/*
 * Keeps a list of model parts and two attack flags that are filled, cleared and copied together.
 * The parts are immutable records, so two objects can share them after copyFrom while each has a
 * list of its own.
 */
namespace yxMobile;

/// <summary>Model parts that a character wears beside its equipment, and its two styles of attack.</summary>
public sealed class AdditionalDressUpInfo
{
    private readonly List<Data> m_list = [];
    private bool m_longRangeAttack, m_unexpectedTwistAttack;

    public void clear()
    {
        m_list.Clear();
        m_longRangeAttack = false;
        m_unexpectedTwistAttack = false;
    }

    public int getListSize() => m_list.Count;

    /// <summary>
    /// Gives null for an index outside the list, a negative one included.
    /// </summary>
    public Data? getDataFromIndex(int index) => m_list.ElementAtOrDefault(index);

    [Spare]
    public Data[] ToArray() => [.. m_list];

    /// <summary>
    /// Appends without looking for a part with the same attach id, and returns true in each case.
    /// </summary>
    public bool addData(int attachId, int modelId, int headFlag, int textureId, int weaponType, string ugcResourceName)
    {
        m_list.Add(new Data(attachId, modelId, headFlag, textureId, weaponType, ugcResourceName));
        return true;
    }

    public void setLongRangeAttack(bool longRange) => m_longRangeAttack = longRange;

    public bool isLongRangeAttack() => m_longRangeAttack;

    public void setUnexpectedTwistAttack(bool twist) => m_unexpectedTwistAttack = twist;

    public bool isUnexpectedTwistAttack() => m_unexpectedTwistAttack;

    /// <summary>
    /// Replaces what was there. The other object must not be this one, since the list is emptied
    /// before the other is read.
    /// </summary>
    public void copyFrom(AdditionalDressUpInfo other)
    {
        m_list.Clear();
        m_list.AddRange(other.m_list);
        m_longRangeAttack = other.m_longRangeAttack;
        m_unexpectedTwistAttack = other.m_unexpectedTwistAttack;
    }

    /// <param name="m_ugcResourceName">Of a part that a user made; else empty.</param>
    public sealed record Data(int m_attachId, int m_modelId, int m_headFlag, int m_textureId, int m_weaponType, string m_ugcResourceName);
}
