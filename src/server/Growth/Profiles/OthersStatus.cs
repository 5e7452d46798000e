using static Wire.ProtocolIds;

namespace Server;

/// <summary>The status of another player, as chunks: each a type and a block.</summary>
public sealed class OthersStatus : IGameRequest
{
    private const int Unknown = 0, Dead = 1, Slots = 11;

    private static readonly Words s_gear = new("旅人の装備", "Traveller's gear", "旅人裝備");
    private static readonly Words s_greeting = new("のんびり旅をしています。\n気軽に声をかけてね！", "Taking the long way round.\nSay hello any time!", "正在悠閒旅行。\n歡迎來打招呼！");

    private static readonly Chunk[] s_resistances =
    [
        Chunk.SleepResistance, Chunk.StunResistance, Chunk.PoisonResistance, Chunk.SilenceResistance, Chunk.RootResistance,
        Chunk.SnareResistance, Chunk.StoneResistance,
    ];

    private enum Chunk
    {
        Hp = 0, Mp = 1, Level = 3, MostHp = 7, MostMp = 8, ExpLeft = 10, Name = 11, Class = 12, Attack = 13, Defence = 14, Sex = 15, Face = 16,
        Hair = 17, HairColour = 18, Exp = 19, Str = 20, Vit = 21, Agi = 22, Int = 23, Mnd = 24, Dex = 25, Equipment = 26, Nickname = 27, Portrait = 30,
        NameId = 44, Magic = 54, SkillRank = 61, SkillExp = 63, SkillExpLeft = 64,
        Avoidance = 73, Accuracy = 74, Healing = 75, Criticals = 76, MagicCriticals = 77, CriticalResistance = 86,
        SleepResistance = 87, StunResistance = 88, SilenceResistance = 90, RootResistance = 91, SnareResistance = 92, PoisonResistance = 99,
        Comment = 144, PlatformView = 145, Blocked = 147, PlatformAccount = 148, Skin = 157, SkinShadow = 158,
        Guild = 168, StoneResistance = 169,
    }

    public int Id => CL_GET_PCSTATUS_NOTIFY12;

    public void Answer(ref MessageFields fields, Player player)
    {
        int id = fields.Number("character");
        Being? other = ChatRequest.People(player.World).FirstOrDefault(one => one.Id == id);
        if (other is not { IsDead: false })
        {
            player.Send(SV_GET_PCSTATUS_RESULT12, to => to.Number("character", id).Short("chunks", 0).Number("reason", other is null ? Unknown : Dead));
            return;
        }
        if (other is Traveller traveller && other.Zone == player.Here.Zone)
        {
            traveller.Notice(player.Here);
        }
        (Chunk Type, Action<MessageWriter> Write)[] chunks = [.. ChunksOf(other, player.Here)];
        player.Send(SV_GET_PCSTATUS_RESULT12, to => to
            .Number("character", id)
            .Short("chunks", chunks.Length)
            .Each("chunk", chunks, static (entry, chunk) => entry.Short("type", (int)chunk.Type).Block($"{chunk.Type}", chunk.Write)));
    }

    private static IEnumerable<(Chunk, Action<MessageWriter>)> ChunksOf(Being other, Character viewer)
    {
        Character like = Character.Like(other);
        Strength strength = like.Strength;
        (Chunk Type, int Value)[] numbers =
        [
            (Chunk.MostHp, other.MostHp), (Chunk.Hp, other.Hp), (Chunk.MostMp, like.MostMp), (Chunk.Mp, like.Mp),
            (Chunk.Level, other.Level), (Chunk.Exp, like.Exp), (Chunk.ExpLeft, like.ExpLeft),
            (Chunk.SkillRank, other.Level), (Chunk.SkillExp, like.Exp), (Chunk.SkillExpLeft, like.ExpLeft), (Chunk.Class, like.Class),
            (Chunk.Attack, strength.Attack), (Chunk.Defence, strength.Defence), (Chunk.Magic, strength.Magic),
            (Chunk.Healing, strength.Healing), (Chunk.Avoidance, strength.Avoidance), (Chunk.Accuracy, strength.Accuracy),
            (Chunk.Criticals, strength.Criticals), (Chunk.MagicCriticals, strength.Criticals),
            (Chunk.CriticalResistance, strength.CriticalResistance),
            (Chunk.Str, strength.InTenths(0)), (Chunk.Vit, strength.InTenths(1)), (Chunk.Int, strength.InTenths(2)),
            (Chunk.Mnd, strength.InTenths(3)), (Chunk.Agi, strength.InTenths(4)), (Chunk.Dex, strength.InTenths(5)),
            (Chunk.Sex, other.Look.Sex), (Chunk.Face, other.Look.Face), (Chunk.Hair, other.Look.Hair), (Chunk.HairColour, other.Look.HairColour),
            (Chunk.Skin, other.Look.Skin), (Chunk.SkinShadow, other.Look.SkinShadow),
            .. s_resistances.Select(kind => (kind, strength.Resistance)),
        ];
        (Chunk Type, Words Text)[] texts =
        [
            (Chunk.Name, other.Name), (Chunk.Nickname, other.Name), (Chunk.NameId, other.NameId), (Chunk.Portrait, Portrait.AddressOf(other)),
            (Chunk.PlatformView, other.ViewId), (Chunk.PlatformAccount, other.AccountId),
            (Chunk.Comment, other is Character ? other.State<Profile>().Comment : s_greeting),
        ];
        foreach ((Chunk type, int value) in numbers)
        {
            yield return (type, to => to.Number("value", value));
        }
        foreach ((Chunk type, Words text) in texts)
        {
            yield return (type, to => to.TextZ("text", text));
        }
        yield return (Chunk.Blocked, to => to.Byte("blocked", BlockedAccounts.Has(viewer, other) ? 1 : 0));
        yield return (Chunk.Equipment, to => WriteEquipment(to, other));
        if (Guilds.Of(other) is { } guild)
        {
            yield return (Chunk.Guild, to => to
                .TextZ("id", guild.Id)
                .TextZ("name", guild.Name)
                .TextZ("icon", GuildIcon.AddressOf(guild.Icon, other.Zone.World))
                .Number("role", (int)Guilds.RoleOf(other))
                .Number("members", guild.Members.Count)
                .Number("most", guild.MostMembers));
        }
    }

    private static void WriteEquipment(MessageWriter to, Being other)
    {
        (Worn Worn, ItemKind? Kind)[] things = other is Character character
            ? Seen(character)
            : [.. other.Wears.Select(static worn => (worn, (ItemKind?)null))];
        to.Byte("slots", Slots)
            .Block("worn", list => list
                .Byte("count", things.Length)
                .Each("things", things, static (entry, thing) => entry.Block("thing", one => WriteThing(one, thing.Worn, thing.Kind))))
            .Block("garments", static list => list.Byte("count", 0))
            .Block("looks", static list => list.Byte("switched off", 0).Byte("count", 0));
    }

    /// <summary>Its equipment, as it looks under the clothes.</summary>
    private static (Worn Worn, ItemKind? Kind)[] Seen(Character character)
    {
        Worn[] shown = [.. character.Wears];
        Item[] equipment = [.. character.Bag.OnBody];
        return
        [
            .. equipment.Select(item => (shown.FirstOrDefault(worn => worn.Slot == item.Kind.Wear!.Slot) ?? item.Kind.Wear!, (ItemKind?)item.Kind)),
            .. shown.Where(worn => !Array.Exists(equipment, item => item.Kind.Wear!.Slot == worn.Slot)).Select(static worn => (worn, (ItemKind?)null)),
        ];
    }

    private static void WriteThing(MessageWriter to, Worn worn, ItemKind? kind) => to
        .Byte("slot", worn.Slot)
        .Number("kind", kind?.Id ?? worn.Slot)
        .TextZ("name", kind?.Name ?? s_gear)
        .Number("flags", 0)
        .Byte("attach", worn.Attach)
        .Number("model", worn.Model)
        .Byte("head flag", worn.HeadFlag)
        .Number("texture", worn.Texture)
        .TextZ("user's model", "")
        .Short("weapon type", worn.WeaponType)
        .Number("category", (int)ItemCategory.Equipment)
        .Number("icon", kind?.Icon ?? 0);
}
