namespace Server;

/// <summary>One thing to do for a quest.</summary>
/// <param name="Kind">What the words of its line say.</param>
/// <param name="Key">A monster, a person or a zone.</param>
/// <param name="Item">To bring; it goes with the report.</param>
public sealed record Aim(AimKind Kind, string Key, ItemKind? Item, int Count)
{
    public MonsterKind? Monster { get; } = Kind == AimKind.Hunt ? MonsterKind.All.First(monster => monster.Key == Key) : null;

    public static Aim Read(TalkLine line)
    {
        string[] words = line.Rest.Split(' ');
        if (!Enum.TryParse(words[0], ignoreCase: true, out AimKind kind) || words.Length != (kind is AimKind.Hunt or AimKind.Bring ? 3 : 2))
        {
            throw line.Bad("names nothing that one can do");
        }
        return new(kind, words[1], kind == AimKind.Bring ? Catalogue.Find(line.Number(words[1])) : null, words.Length > 2 ? line.Number(words[2]) : 1);
    }

    public string In(string language, int done)
    {
        Words text = Kind switch
        {
            AimKind.Hunt => With(new("{0}を倒す", "Beat {0}", "打倒{0}"), Monster!.Name),
            AimKind.Bring => With(new("{0}を持っていく", "Bring {0}", "帶來{0}"), Item!.Name),
            AimKind.Talk => With(new("{0}と話す", "Talk to {0}", "和{0}談談"), Villager.NameOf(Key)),
            _ => With(new("{0}へ行く", "Go to {0}", "前往{0}"), Zone.NameOf(Key)),
        };
        return $"{text.In(language)}  {Math.Min(done, Count)}/{Count}";
    }

    private static Words With(Words text, Words name) =>
        new(text.Ja.Replace("{0}", name.Ja), text.En.Replace("{0}", name.En), text.Tw.Replace("{0}", name.Tw));
}
