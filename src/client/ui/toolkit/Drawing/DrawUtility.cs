using System.Text;

namespace drawLib;

public static class DrawUtility
{
    /// <summary>Plain text: "@n" breaks the line, raw breaks go, "@@" is one "@", and "@p" stays, for it parts pages.</summary>
    public static string ConvertFormattedText(string st)
    {
        var plain = new StringBuilder(st.Length);
        for (int i = 0; i < st.Length; i++)
        {
            char next = st[i] == '@' && i + 1 < st.Length ? st[i + 1] : '\0';
            if (next is 'n' or '@')
            {
                plain.Append(next == 'n' ? '\n' : '@');
                i++;
            }
            else if (st[i] is not ('\n' or '\r'))
            {
                plain.Append(st[i]);
            }
        }
        return plain.ToString();
    }
}
