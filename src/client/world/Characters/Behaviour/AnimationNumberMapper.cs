namespace yxMobile;

/// <summary>Maps the game's motion numbers, as decimal text, to the names of a model's clips.</summary>
public sealed class AnimationNumberMapper : Component
{
    private OrderedDictionary<string, string> m_numberToName = [];

    /// <summary>The first name for a number stays.</summary>
    public void AddAnimationName(string number, string name) => m_numberToName.TryAdd(number, name);

    /// <returns>Empty when it has none.</returns>
    public string GetNameFromNumber(string number) => m_numberToName.TryGetValue(number, out string? name) ? name : "";

    /// <returns>The first number that plays this clip; empty when none does.</returns>
    [Spare]
    public string GetNumberFromName(string name)
    {
        foreach ((string number, string clip) in m_numberToName)
        {
            if (clip == name)
            {
                return number;
            }
        }
        return "";
    }

    public void ClearMap() => m_numberToName.Clear();

    protected override void Copied() => m_numberToName = new(m_numberToName);
}
