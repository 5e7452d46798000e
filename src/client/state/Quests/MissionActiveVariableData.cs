/*
 * Stores mission values in two dictionaries, one for numbers and one for texts, both keyed by type
 * and index. Both setters go through Set, which accepts only the party and alone types, so no
 * entry of another type can exist. The getters give a default for a missing entry, and the
 * isVariableData methods tell whether it is there.
 */
namespace yxMobile;

/// <summary>The numbers and texts that a running mission shows, for the party and for the player alone.</summary>
public sealed class MissionActiveVariableData
{
    public const int VD_TYPE_NONE = 0, VD_TYPE_PARTY = 1, VD_TYPE_ALONE = 2;

    private readonly Dictionary<(int Type, int Index), int> m_variableListBTL_Int = [];
    private readonly Dictionary<(int Type, int Index), string> m_variableListBTL_Str = [];

    public void clear()
    {
        m_variableListBTL_Int.Clear();
        m_variableListBTL_Str.Clear();
    }

    public bool isVariableData_Int(int type, int index) => m_variableListBTL_Int.ContainsKey((type, index));

    public bool isVariableData_Str(int type, int index) => m_variableListBTL_Str.ContainsKey((type, index));

    /// <summary>
    /// Gives 0 for a missing entry; only isVariableData_Int tells that from a stored 0.
    /// </summary>
    [Spare]
    public int getVariableData_Int(int type, int index) => m_variableListBTL_Int.GetValueOrDefault((type, index));

    public string getVariableData_Str(int type, int index) => m_variableListBTL_Str.GetValueOrDefault((type, index), "");

    /// <returns>False for an unknown type.</returns>
    public bool setVariableData_Int(int type, int index, int value) => Set(m_variableListBTL_Int, type, index, value);

    public bool setVariableData_Str(int type, int index, string value) => Set(m_variableListBTL_Str, type, index, value);

    /// <summary>
    /// Overwrites an existing entry: 5 and then 7 for type 1, index 3 leaves 7. Type 0 returns
    /// false and stores nothing.
    /// </summary>
    private static bool Set<T>(Dictionary<(int, int), T> variables, int type, int index, T value)
    {
        if (type is not (VD_TYPE_PARTY or VD_TYPE_ALONE))
        {
            return false;
        }
        variables[(type, index)] = value;
        return true;
    }
}
