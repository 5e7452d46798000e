namespace zq3d;

/// <summary>A command for a linker: its id and its named values.</summary>
public sealed class MessageParam(int id) : Dictionary<string, object?>
{
    public int messageID = id;

    /// <summary>A value that is missing or of another type is an error of the sender.</summary>
    public T Get<T>(string name) => this[name] is T value ? value : throw new InvalidCastException($"{name} is no {typeof(T).Name}.");

    /// <summary>Any value as text.</summary>
    public string Text(string name) => Convert.ToString(this[name], System.Globalization.CultureInfo.InvariantCulture) ?? "";
}
