namespace ContentBuilder.Core;

/// <summary>A fault in a source that its author must mend.</summary>
/// <param name="file">The source, as the maker asked for it; null when the fault is in no single file.</param>
/// <param name="line">From 1; 0 when no line is to blame.</param>
public sealed class ContentException(string? file, int line, string message) : Exception(message)
{
    public ContentException(string message) : this(null, 0, message) { }

    public string? File => file;
    public int Line => line;
}
