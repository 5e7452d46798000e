/*
 * Turns the named places of a map into the beings that stand there at the start. Three tables
 * describe beasts, townspeople and travellers, and Make goes through them in that order, joining
 * each row to the places by key. A row without a place yields nothing, so a map chooses its
 * inhabitants by the names it gives. Make is an iterator: beings come into existence while the
 * result is enumerated, and a second enumeration makes new ones.
 */
using System.Numerics;

namespace Server;

/// <summary>Who lives in the meadow and in its town, and who passes through. Where they begin is the map's matter.</summary>
internal static class Inhabitants
{
    /// <summary>
    /// Place is the middle of a key: "boar" fits each place that begins with "monster_boar_", so
    /// one row can make many monsters.
    /// </summary>
    private static readonly (string Place, int Model, Words Name, int Hp, int Attack, int Defence, int Exp, int Radius, int Height)[] s_beasts =
    [
        ("puff", 1000, new("ふくふく鳥", "Puffle", "胖胖鳥"), 40, 6, 0, 15, 12, 30),
        ("boar", 1001, new("こけいのしし", "Moss Boar", "苔蘚野豬"), 80, 10, 2, 35, 20, 36),
        ("cap", 1002, new("かさだけ", "Capling", "傘菇"), 50, 7, 1, 20, 12, 32),
        ("tortoise", 1003, new("水晶がめ", "Crystal Tortoise", "水晶龜"), 140, 12, 6, 60, 26, 36),
    ];

    /// <summary>
    /// Place follows "npc_" in the key, and a row makes one villager at most.
    /// </summary>
    private static readonly (string Place, Words Name, Look Look, Words[] Lines)[] s_people =
    [
        ("trader", new("商人 ロワン", "Rowan the Trader", "商人 羅溫"), new(0, 2, 4, 2) { Clothes = [Worn.Top(4), Worn.Trousers(4)] },
            [new("いらっしゃい！ きょうは いい風が ふいているね。", "Welcome! There is a fine wind today.", "歡迎！今天的風真舒服。"),
             new("荷物が とどいたら、また 見に来ておくれ。", "Come and look again when my goods have arrived.", "等貨到了，再來看看吧。")]),
        ("smith", new("かじ屋 ブランカ", "Blanca the Smith", "鐵匠 布蘭卡"), new(1, 1, 4, 5) { Clothes = [Worn.Top(6), Worn.Trousers(6)] },
            [new("火の そばは あついよ。気をつけて。", "It is hot by the fire. Take care.", "火邊很燙，小心點。")]),
        ("guard", new("門番 オズ", "Oz the Guard", "守衛 奧茲"), new(0, 3, 7, 3) { Clothes = [Worn.Top(3), Worn.Trousers(3), Worn.Weapon(2000, 0)] },
            [new("町の外には けものが いる。手を出さなければ、おこらないさ。", "There are beasts outside the town. They leave you alone if you do the same.", "鎮外有野獸。你不招惹牠們，牠們也不會生氣。")]),
        ("well", new("水くみの ミナ", "Mina at the Well", "汲水的米娜"), new(1, 2, 8, 7) { Clothes = [Worn.Top(2), Worn.Trousers(2)] },
            [new("この井戸の水はね、とても あまいの！", "The water of this well is so sweet!", "這口井的水好甜喔！")]),
        ("keeper", new("灯台守 エルム", "Elm the Lightkeeper", "燈塔看守人 艾姆"), new(0, 4, 0, 12) { Clothes = [Worn.Top(9), Worn.Trousers(9), Worn.Weapon(2004, Worn.Armour)] },
            [new("夜になっても、灯りが 道を てらしてくれる。", "When night falls, the light shows you the way.", "到了夜晚，燈光會為你照路。"),
             new("たおれても 心配ない。はじまりの場所で 目がさめるよ。", "Do not worry if you fall. You will wake where you began.", "倒下了也別擔心，你會在起點醒來。")]),
    ];

    /// <summary>
    /// Place is the whole key here. Lines may be empty, as in the last row.
    /// </summary>
    private static readonly (string Place, string Name, Look Look, Words[] Lines)[] s_travellers =
    [
        ("player_1", "Anna", new(1, 0, 2, 3) { Clothes = [Worn.Top(7), Worn.Trousers(7), Worn.Hat(2102)] },
            [new("こんにちは！", "Hello!", "你好！"), new("いいお天気だね。", "What a lovely day.", "天氣真好。"), new("いっしょに いのししを 見に行かない？", "Shall we go and see the boars?", "要不要一起去看野豬？")]),
        ("player_2", "Bert", new(0, 1, 5, 8) { Clothes = [Worn.Top(5), Worn.Trousers(5), Worn.Weapon(2000, 0)] },
            [new("町は 北だよ。", "The town is north of here.", "城鎮在北邊。"), new("ひとやすみ、ひとやすみ。", "Time for a rest.", "休息一下。")]),
        ("player_3", "Cleo", new(1, 2, 8, 13) { Clothes = [Worn.Top(2), Worn.Trousers(10), Worn.Hat(2100), Worn.Weapon(2001, 3)] }, []),
    ];

    public static IEnumerable<Being> Make(Dictionary<string, Place> places)
    {
        // Numbers begin at 1 again for each of the three kinds, so an id alone does not tell a
        // monster from a villager or a traveller.
        int id = 0;
        foreach ((string name, int model, Words title, int hp, int attack, int defence, int exp, int radius, int height) in s_beasts)
        {
            // The order of a dictionary is not guaranteed; sorting the keys gives the same ids for
            // the same map. It is ordinal, so a key ending in "_10" comes before one ending in
            // "_2".
            foreach ((_, Place place) in places.Where(p => p.Key.StartsWith($"monster_{name}_", StringComparison.Ordinal)).OrderBy(static p => p.Key, StringComparer.Ordinal))
            {
                yield return new Monster(++id, model, title)
                {
                    Home = place.Position,
                    Hp = hp,
                    MostHp = hp,
                    Attack = attack,
                    Defence = defence,
                    Exp = exp,
                    Radius = radius,
                    Height = height,
                    Speed = 60,
                }.At(place);
            }
        }
        id = 0;
        // The filter also keeps the lookup below from failing. Only those who are made are
        // counted: without "npc_smith" the guard gets id 2 instead of 3.
        foreach ((string name, Words title, Look look, Words[] lines) in s_people.Where(p => places.ContainsKey("npc_" + p.Place)))
        {
            yield return new Villager(++id, title, lines) { Look = look }.At(places["npc_" + name]);
        }
        id = 0;
        foreach ((string name, string title, Look look, Words[] lines) in s_travellers.Where(t => places.ContainsKey(t.Place)))
        {
            // Here id still has the value before this traveller's own number. The first (0) gets a
            // point 160 to the positive side in X, the second (1) one 160 to the negative side,
            // both 120 further in Z. A traveller left out therefore changes the side of those
            // after it.
            Vector3 there = places[name].Position + new Vector3(id % 2 == 0 ? 160 : -160, 0, 120);
            // The traveller starts at its place, which is the second of the two points handed
            // over.
            yield return new Traveller(++id, title, [there, places[name].Position], lines) { Look = look }.At(places[name]);
        }
    }
}
