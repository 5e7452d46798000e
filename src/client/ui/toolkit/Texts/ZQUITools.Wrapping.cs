using System.Text;

namespace yxMobile;

public static partial class ZQUITools
{
    private const string NeverFirst = "、。）」』ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";

    /// <summary>Breaks a text at a label's width. Signs that may not begin a line take the character before them along.</summary>
    /// <returns>The text itself when it has room.</returns>
    public static string ConvertWrapText(Label label, string orgText)
    {
        string wrapped = label.Wrap(orgText, NoLimit, out string fits) ? fits : label.Text;
        if (wrapped == orgText)
        {
            return orgText;
        }
        string text = orgText.Replace("\r\n", "\n", StringComparison.Ordinal);
        while (true)
        {
            string result = string.Join('\n', text.Split('\n').Select(line => WrapLine(label, line)));
            if (result == text || WrapOrKeep(label, result) == result)
            {
                return result;
            }
            text = result; // characters only ever move to later lines, so this ends
        }
    }

    private const int NoLimit = 1000000;

    private static string WrapOrKeep(Label label, string text) => label.Wrap(text, NoLimit, out string wrapped) ? wrapped : text;

    private static string WrapLine(Label label, string line)
    {
        string wrapped = WrapOrKeep(label, line);
        if (wrapped == line)
        {
            return line;
        }
        var all = new StringBuilder();
        foreach (string piece in wrapped.Split('\n'))
        {
            string next = piece;
            if (all.Length > 0 && Label.Strip(next) is [var first, ..] && NeverFirst.Contains(first))
            {
                int last = Label.LastCharacter(all.ToString());
                next = all.ToString(last, all.Length - last) + next;
                all.Length = last;
            }
            _ = all.Length > 0 ? all.Append('\n').Append(next) : all.Append(next);
        }
        return all.ToString();
    }
}
