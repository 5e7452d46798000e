/*
 * Appends a text with a fixed line end, CRLF or LF, where StringBuilder.AppendLine would follow
 * the platform.
 */
using System.Text;

namespace yxMobile;

[Spare]
public static class StringBuilderExtensions
{
    public static StringBuilder AppendLineWin(this StringBuilder sb, string str = "") => sb.Append(str).Append("\r\n");

    public static StringBuilder AppendLineMac(this StringBuilder sb, string str = "") => sb.Append(str).Append('\n');
}
