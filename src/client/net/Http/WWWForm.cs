/*
 * Collects form fields as text and turns them into a request body: AddField puts an escaped
 * name=value pair behind an & unless it is the first, and data encodes the text afresh at each
 * read.
 */
using System.Text;

namespace util;

/// <summary>Fields that are posted as a web form.</summary>
public sealed class WWWForm
{
    public const string FormType = "application/x-www-form-urlencoded";

    private readonly StringBuilder _fields = new();

    public Dictionary<string, string> headers { get; } = new(StringComparer.OrdinalIgnoreCase) { ["Content-Type"] = FormType };

    public byte[] data => Encoding.UTF8.GetBytes(_fields.ToString());

    public void AddField(string fieldName, string? value)
    {
        _fields.Append(_fields.Length > 0 ? "&" : "").Append(Utilzq3d.urlEncode(fieldName)).Append('=').Append(Utilzq3d.urlEncode(value ?? ""));
    }

    public void AddField(string fieldName, int i) => AddField(fieldName, i.ToString());
}
