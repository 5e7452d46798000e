using System.Text;
using System.Text.RegularExpressions;

namespace yxMobile;

/// <summary>The rules for what a player writes in a report.</summary>
public static partial class ReportMessage
{
    public const int CHARACTERS_LENGTH_MIN = 10, UNIQUE_CHARACTERS_LENGTH_MIN = 5, CHARACTERS_LENGTH_MAX = 200;

    public enum ErrorReason
    {
        NoError, AlmostEmpty, TooShortLength, TooFewUniques,

        /// <summary>The same player was reported a moment ago.</summary>
        Interval,
        AlmostTheSame
    }

    /// <summary>Nothing at its ends, and no blank or line break twice in a row.</summary>
    public static string AdjustMessageText(string text)
    {
        string trimmed = text.Replace("\r\n", "\n").Replace('\r', '\n').Trim();
        var adjusted = new StringBuilder(trimmed.Length);
        for (int i = 0; i < trimmed.Length; i++)
        {
            if (i == 0 || trimmed[i] is not ('\n' or ' ') || trimmed[i] != trimmed[i - 1])
            {
                adjusted.Append(trimmed[i]);
            }
        }
        return adjusted.ToString();
    }

    /// <summary>Punctuation at the end does not make a text longer.</summary>
    /// <param name="adjusted">From <see cref="AdjustMessageText"/>.</param>
    /// <param name="last">The last report of the same character.</param>
    public static ErrorReason Check(string adjusted, GameDataSet.CharacterReportCacheData? last, bool isInterval)
    {
        if (last is not null && isInterval)
        {
            return ErrorReason.Interval;
        }
        if (last?.m_message == adjusted)
        {
            return ErrorReason.AlmostTheSame;
        }
        string words = PunctuationAtEnd().Replace(adjusted, "");
        return words.Length == 0 ? ErrorReason.AlmostEmpty
            : words.Length < CHARACTERS_LENGTH_MIN ? ErrorReason.TooShortLength
            : words.Distinct().Count() < UNIQUE_CHARACTERS_LENGTH_MIN ? ErrorReason.TooFewUniques
            : ErrorReason.NoError;
    }

    [GeneratedRegex(@"[!-/:-@¥[-`{-~\s]+$")]
    private static partial Regex PunctuationAtEnd();
}
