using System.Text.RegularExpressions;

namespace ContentBuilder.Texts;

/// <summary>
/// One word for one thing: a line of "terms.csv" has what a thing is called in each language, and then, as regular expressions, what it is not called.
/// People in talks and cut-scenes use their own words: they may say "thanks" and "coins". For them hold only the lines that say so.
/// </summary>
public sealed partial class Terms
{
    private const int Japanese = 0, English = 1, Chinese = 2;

    /// <summary>By language.</summary>
    private readonly List<(string Right, Regex Wrong, bool InTalks)>[] _terms = [[], [], []];

    public Terms(string table)
    {
        foreach ((int line, string[] fields) in CsvSource.Rows(table))
        {
            if (fields is not [.., "" or "yes"] || fields.Length != 7)
            {
                throw new ContentException(File, line, "A line holds ja, en, zh-tw, not ja, not en, not zh-tw, and \"yes\" or nothing.");
            }
            bool inTalks = fields[6].Length > 0;
            for (int language = 0; language < _terms.Length; language++)
            {
                string right = fields[language], wrong = fields[3 + language];
                if (wrong.Length > 0)
                {
                    _terms[language].Add((right, new Regex(wrong, RegexOptions.IgnoreCase), inTalks));
                }
            }
            // A word of the other language that writes with kanji. "力" is part of "力量", so it cannot be told.
            (string ja, string tw) = (fields[Japanese], fields[Chinese]);
            if (!ja.Contains(tw) && !tw.Contains(ja))
            {
                _terms[Japanese].Add((ja, new Regex(Regex.Escape(tw)), inTalks));
                _terms[Chinese].Add((tw, new Regex(Regex.Escape(ja)), inTalks));
            }
        }
    }

    private static string File => "terms.csv";

    public static Terms Read(ContentOutput sources) => new(sources.ReadText(File));

    /// <param name="texts">Japanese, English, traditional Chinese.</param>
    /// <param name="isTalk">Somebody in the story says it.</param>
    /// <exception cref="ContentException">One of them has a word that the list replaces, or letters of another language.</exception>
    public void Check(string file, int line, string[] texts, bool isTalk = false)
    {
        for (int language = 0; language < _terms.Length; language++)
        {
            Match letters = language switch { English => NotEnglish().Match(texts[English]), Chinese => Kana().Match(texts[Chinese]), _ => Match.Empty };
            if (letters.Success)
            {
                throw new ContentException(file, line, $"\"{letters.Value}\" has no place in language {language + 1} of 3.");
            }
            foreach ((string right, Regex wrong, _) in _terms[language].Where(term => term.InTalks || !isTalk))
            {
                if (wrong.Match(texts[language]) is { Success: true } word)
                {
                    throw new ContentException(file, line, $"\"{word.Value}\" is called \"{right}\": see content/{File}.");
                }
            }
        }
    }

    [GeneratedRegex(@"[\u3041-\u3096\u30a1-\u30fa\uff66-\uff9f]+")]
    private static partial Regex Kana();

    [GeneratedRegex(@"[\u3041-\u3096\u30a1-\u30fa\uff66-\uff9f\u4e00-\u9fff]+")]
    private static partial Regex NotEnglish();
}
