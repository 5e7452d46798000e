namespace yxMobile;

/// <summary>One option: what it holds and how it begins.</summary>
/// <param name="Id">Never changes its meaning: records on players' machines know it.</param>
/// <param name="Default">Flags are 0 and 1; texts and bytes begin empty.</param>
internal sealed record OptionElement(int Id, OptionKind Kind, int Default = 0, int Least = int.MinValue, int Most = int.MaxValue)
{
    public static OptionElement OnOff(int id, bool on) => new(id, OptionKind.Flag, on ? 1 : 0, 0, 1);

    public static OptionElement Amount(int id, int value, int least = int.MinValue, int most = int.MaxValue) => new(id, OptionKind.Number, value, least, most);

    public static OptionElement Words(int id) => new(id, OptionKind.Text);

    public static OptionElement Data(int id) => new(id, OptionKind.Bytes);
}
