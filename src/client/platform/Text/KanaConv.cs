/*
 * Walks through the text and looks one character ahead, because a half-width sound mark is a
 * character of its own while the full-width kana includes it. The next character picks one of
 * three maps, and a mark that was used is skipped. So ｶﾞ becomes the single ガ, and ｶ alone becomes
 * カ.
 */
using System.Text;

namespace util;

/// <summary>Turns half-width katakana into full-width ones.</summary>
public static class KanaConv
{
    public const char m_dChar = '\uFF9E';
    public const char m_hChar = '\uFF9F';

    private static readonly KanaMap m_hToZ = new(
        "ｱｲｳｴｵｶｷｸｹｺｻｼｽｾｿﾀﾁﾂﾃﾄﾅﾆﾇﾈﾉﾊﾋﾌﾍﾎﾏﾐﾑﾒﾓﾔﾕﾖﾗﾘﾙﾚﾛﾜｦﾝｧｨｩｪｫｯｬｭｮ､｡･ｰ",
        "アイウエオカキクケコサシスセソタチツテトナニヌネノハヒフヘホマミムメモヤユヨラリルレロワヲンァィゥェォッャュョ、。・ー");

    private static readonly KanaMap m_hdToZd = new("ｶｷｸｹｺｻｼｽｾｿﾀﾁﾂﾃﾄﾊﾋﾌﾍﾎ", "ガギグゲゴザジズゼゾダヂヅデドバビブベボ");
    private static readonly KanaMap m_hhToZh = new("ﾊﾋﾌﾍﾎ", "パピプペポ");

    /// <summary>A sound mark joins the kana before it; after any other character it is dropped.</summary>
    public static string ConvertToZenkaku(string text)
    {
        var result = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            // The last character has nothing behind it; the zero character selects the plain map.
            char mark = i + 1 < text.Length ? text[i + 1] : '\0';
            KanaMap map = mark switch
            {
                m_dChar => m_hdToZd,
                m_hChar => m_hhToZh,
                _ => m_hToZ,
            };
            result.Append(map.Get(text[i]));
            if (map != m_hToZ)
            {
                i++;
            }
        }
        return result.ToString();
    }

    /// <summary>Pairs the characters of two texts by their places.</summary>
    public sealed class KanaMap(string from, string to)
    {
        /// <summary>
        /// Zip pairs by position and stops at the shorter text, so both texts must keep the same
        /// order and length. A character repeated in the first one throws here.
        /// </summary>
        private readonly Dictionary<char, char> _pairs = from.Zip(to).ToDictionary(static p => p.First, static p => p.Second);

        [Spare]
        public bool Exists(char c) => _pairs.ContainsKey(c);

        /// <summary>
        /// A character without a pair comes back unchanged, which lets Latin letters and kanji
        /// through.
        /// </summary>
        public char Get(char c) => _pairs.GetValueOrDefault(c, c);
    }
}
