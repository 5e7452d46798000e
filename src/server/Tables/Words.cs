namespace Server;

/// <summary>A name or a text in the languages of the game.</summary>
public readonly record struct Words(string Ja, string En, string Tw)
{
    /// <summary>The same in all languages, such as what a player typed.</summary>
    public static implicit operator Words(string text) => new(text, text, text);

    /// <summary>Puts a name where the text says {0}. It stays on its line, and no part of it is a colour code.</summary>
    public Words Naming(Words name) => new(Ja.Replace("{0}", Plain(name.Ja)), En.Replace("{0}", Plain(name.En)), Tw.Replace("{0}", Plain(name.Tw)));

    /// <summary>The same with a second name for {1}.</summary>
    public Words Naming(Words name, Words second)
    {
        Words named = Naming(name);
        return new(named.Ja.Replace("{1}", second.Ja), named.En.Replace("{1}", second.En), named.Tw.Replace("{1}", second.Tw));
    }

    /// <summary>A colour that ends at once parts each bracket from what follows it. Old worlds have names of several lines.</summary>
    private static string Plain(string name) => PlayerText.Clean(name, breaks: false).Replace("[", "[[FFFFFF][-]");

    public string In(string language) => language switch { "ja" => Ja, "zh-tw" => Tw, _ => En };
}
