using Wire;

namespace Server;

/// <summary>What a character has, in the order in which it came.</summary>
public sealed class Bag
{
    public const int Capacity = 50;

    /// <summary>Source numbers of things, and the highest id so far.</summary>
    private const int Sword = 101, Staff = 102, Top = 201, Trousers = 301, Berry = 401;

    private readonly List<Item> _all;

    /// <param name="job">Decides about clothes and weapon.</param>
    public Bag(int job)
    {
        const int Wizard = 1, Cleric = 2, SwordType = 0, StaffType = 3;
        int cut = job + 1;
        _all =
        [
            job is Wizard or Cleric
                ? new(1, Staff, new("旅立ちの杖", "Traveller's Staff", "旅人之杖"), new("軽くて、歩くのにも役立つ。", "Light, and good to walk with.", "輕巧，走路時也很實用。"), Wear: Worn.Weapon(2001, StaffType)) { Attack = 4, IsWorn = true }
                : new(1, Sword, new("旅立ちの剣", "Traveller's Sword", "旅人之劍"), new("はじめての一本。よく みがいてある。", "The first of its kind for you. Well polished.", "你的第一把劍，擦得很亮。"), Wear: Worn.Weapon(2000, SwordType)) { Attack = 5, IsWorn = true },
            new(2, Top + cut, new("旅の上着", "Travel Coat", "旅行外套"), new("風を通さない。", "Keeps the wind out.", "能擋風。"), Wear: Worn.Top(cut)) { Defence = 3, IsWorn = true },
            new(3, Trousers + cut, new("旅のズボン", "Travel Trousers", "旅行長褲"), new("ひざに つぎが あたっている。", "Patched at the knees.", "膝蓋處有補丁。"), Wear: Worn.Trousers(cut)) { Defence = 2, IsWorn = true },
            new(4, Top + 4, new("草原のエプロン", "Meadow Apron", "草原圍裙"), new("ポケットが たくさん ある。", "It has many pockets.", "有很多口袋。"), Wear: Worn.Top(4)) { Defence = 2 },
            new(5, Berry, new("日なたベリー", "Sunberry", "陽光莓"), new("食べると 元気が もどる。", "Eat it to feel better.", "吃了能恢復體力。"), Icon: 25) { Heals = 40, Count = 5 },
        ];
    }

    public IReadOnlyList<Item> All => _all;

    public IEnumerable<Item> OnBody => _all.Where(static i => i is { IsWorn: true, Wear: not null });

    public Item Find(long id) => _all.Find(i => i.Id == id) ?? throw Fields.Bad("item");

    /// <summary>Puts it on, and off what was in its place.</summary>
    public void Wear(Item item, bool on)
    {
        foreach (Item other in _all.Where(i => on && i.Wear?.Slot == item.Wear!.Slot))
        {
            other.IsWorn = false;
        }
        item.IsWorn = on;
    }

    /// <summary>Uses one up.</summary>
    public void Take(Item item)
    {
        if (--item.Count <= 0)
        {
            _all.Remove(item);
        }
    }

    /// <summary>The whole list, as the client keeps it.</summary>
    public void Write(ByteWriter to, string language)
    {
        const int ItemBox = 1, Clear = 7, All = 1;
        to.I32(0).U8(ItemBox).I32(0).I32(1).I32(1).I32(0).U24(Capacity).U24(_all.Count).U24(0).U24(_all.Count + 1).I32(0).U8(Clear);
        foreach (Item item in _all)
        {
            to.U8(All).I64(item.Id);
            ItemBytes.Write(to, item, language);
        }
    }
}
