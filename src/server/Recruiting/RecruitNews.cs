using static Wire.ProtocolIds;

namespace Server;

/// <summary>Writes recruitments for clients.</summary>
internal static class RecruitNews
{
    private const int Version = 5, Found = 0, NotFound = -1, Percent = 100;

    /// <summary>Stands for a password that the reader does not know.</summary>
    private const string Hidden = "*";

    private enum QuestStage
    {
        None, Active, Met, Done
    }

    public static void SendGoals(Character to) => to.Player!.Send(SV_PARTY_RECRUIT_CONDITION_DATA_NOTIFY, message =>
    {
        LocalWorld world = to.Zone.World;
        Quest[] quests = [.. to.State<QuestLog>().Taken.Keys];
        message.Number("unused", 0)
            .Number("mask", 0)
            .Short("zones", world.Zones.Count)
            .Each("zone", world.Zones, static (one, zone) => one.Number("id", zone.Id).Text8("name", zone.Name))
            .Short("quests", quests.Length)
            .Each("quest", quests, (one, quest) =>
            {
                Zone goal = new RecruitTerms(RecruitKind.Quest, quest.Id, 0, 0, 0).GoalIn(world)!;
                one.Number("id", quest.Id)
                    .Text8("title", quest.Title)
                    .Number("zone", goal.Id)
                    .Text8("zone's name", goal.Name)
                    .Byte("lowest level", quest.Level)
                    .Byte("highest level", Character.HighestLevel)
                    .Flag("warp", true);
            })
            .Short("towers", Tower.All.Count)
            .Each("tower", Tower.All, static (one, tower) => one
                .Number("id", tower.Id)
                .Byte("recommended level", tower.Level)
                .Byte("lowest level", tower.Level)
                .Text8("name", tower.Name)
                .Text16("about", tower.About)
                .Number("picture", 0)
                .Flag("cleared", false)
                .Flag("available", true));
    });

    public static void SendList(Character to, Recruitment[] all) => to.Player!.Send(SV_PARTY_RECRUIT_LIST_NOTIFY, message => message
        .Number("unused", 0)
        .Number("unused", 0)
        .Short("recruitments", all.Length)
        .Each("recruitment", all, (one, recruitment) => WriteRow(one, to, recruitment)));

    /// <param name="recruitment">Null when it has ended.</param>
    public static void Send(Character to, Recruitment? recruitment, int id = 0) => to.Player!.Send(SV_PARTY_RECRUIT_INFO_NOTIFY, message =>
    {
        message.Number("version", Version).Number("result", recruitment is null ? NotFound : Found);
        if (recruitment is null)
        {
            message.Number("id", id);
            return;
        }
        WriteTerms(message, to, recruitment);
        WriteProgress(message, to, recruitment);
        message.Byte("members", recruitment.Members.Count).Each("member", recruitment.Members, (one, member) => WriteMember(one, member, recruitment));
    });

    private static void WriteRow(MessageWriter row, Character to, Recruitment recruitment)
    {
        RecruitTerms terms = recruitment.Terms;
        row.Number("id", recruitment.Id)
            .Text8("name", terms.Name)
            .Text8("number", recruitment.Number)
            .Text8("owner", recruitment.Owner.Name)
            .Text8("owner's name id", recruitment.Owner.NameId)
            .Byte("lowest level", terms.LeastLevel)
            .Byte("highest level", terms.MostLevel);
        WriteGoal(row, to, terms);
        row.Number("conditions", terms.Conditions)
            .Text8("comment", terms.Comment)
            .Text8("password", PasswordFor(to, recruitment))
            .Flag("can join", true)
            .Flag("warp", true)
            .Byte("members", recruitment.Members.Count);
    }

    private static void WriteTerms(MessageWriter message, Character to, Recruitment recruitment)
    {
        RecruitTerms terms = recruitment.Terms;
        message.Number("id", recruitment.Id)
            .Text8("name", terms.Name)
            .Text8("number", recruitment.Number)
            .Number("leader", recruitment.Owner.Id)
            .Number("owner", recruitment.Owner.Id)
            .Text8("owner's name", recruitment.Owner.Name)
            .Text8("owner's name id", recruitment.Owner.NameId)
            .Byte("lowest level", terms.LeastLevel)
            .Byte("highest level", terms.MostLevel);
        WriteGoal(message, to, terms);
        message.Text16("about the tower", terms.Tower?.About ?? "")
            .Number("conditions", terms.Conditions)
            .Text8("comment", terms.Comment)
            .Text8("password", PasswordFor(to, recruitment));
    }

    private static void WriteGoal(MessageWriter to, Character reader, RecruitTerms terms)
    {
        Zone? goal = terms.GoalIn(reader.Zone.World);
        to.Byte("kind", (int)terms.Kind)
            .Number("quest", terms.Quest?.Id ?? 0)
            .Text8("quest's title", terms.Quest?.Title ?? "")
            .Number("zone", goal?.Id ?? 0)
            .Text8("zone's name", goal?.Name ?? "")
            .Number("tower", terms.Tower?.Id ?? 0)
            .Text8("tower's name", terms.Tower?.Name ?? "");
    }

    private static void WriteProgress(MessageWriter message, Character to, Recruitment recruitment)
    {
        const int stopped = 1, open = 2;
        message.Number("begun", (int)recruitment.Begun.ToUnixTimeSeconds())
            .Number("seconds", Recruitment.Lasts)
            .Number("departure", (int)(recruitment.DepartsAt?.ToUnixTimeSeconds() ?? 0))
            .Flag("can join", true)
            .Flag("warp", true)
            .Flag("owner ready", recruitment.Departs is not null)
            .Flag("all ready", recruitment.AllAreReady)
            .Flag("departed", false)
            .Byte("quest's state", (int)StageOf(to, recruitment.Terms.Quest))
            .Number("goal", recruitment.Terms.GoalIn(to.Zone.World)?.Id ?? 0)
            .Byte("state", recruitment.IsOpen ? open : stopped);
    }

    private static void WriteMember(MessageWriter one, Being member, Recruitment recruitment)
    {
        Character like = Character.Like(member);
        Worn[] worn = [.. member.Wears.Where(static worn => worn.Shows)];
        one.Number("id", member.Id)
            .Text8("name", member.Name)
            .Text8("name id", member.NameId)
            .Byte("class", like.Class)
            .Byte("level", member.Level)
            .Number("zone", member.Zone.Id)
            .Text8("zone's name", member.Zone.Name)
            .Short("hp", Math.Min(member.MostHp, ushort.MaxValue))
            .Short("mp", Math.Min(like.MostMp, ushort.MaxValue))
            .Short("attack", Math.Min(like.Strength.Attack, ushort.MaxValue))
            .Short("defence", Math.Min(like.Strength.Defence, ushort.MaxValue))
            .Short("magic", Math.Min(like.Strength.Magic, ushort.MaxValue))
            .Short("guard", 0)
            .Text8("title", "")
            .Number("model", member.Model)
            .Short("scale", Percent)
            .Short("face", member.Look.Face)
            .Short("hair", member.Look.Hair)
            .Short("hair colour", member.Look.HairColour)
            .Byte("worn", worn.Length)
            .Each("worn", worn, static (part, thing) => part
                .Short("place", thing.Attach)
                .Short("model", thing.Model)
                .Short("texture", thing.Texture)
                .Short("weapon", thing.WeaponType))
            .Flag("ready", recruitment.IsReady(member))
            .Flag("warp", true)
            .Flag("departed", false)
            .Byte("quest's state", (int)StageOf(member, recruitment.Terms.Quest))
            .Flag("on its map", member is not Character { Player: null })
            .Number("x", (int)member.Position.X)
            .Number("z", (int)member.Position.Z)
            .Flag("hides", false)
            .Text8("account", member.AccountId)
            .Text8("account's name", member.ViewId);
    }

    private static string PasswordFor(Character reader, Recruitment recruitment) =>
        recruitment.Terms.Password.Length == 0 || recruitment.Owner == reader ? recruitment.Terms.Password : Hidden;

    private static QuestStage StageOf(Being being, Quest? quest) => quest is null || being is not Character me ? QuestStage.None
        : Quests.IsMet(me, quest) ? QuestStage.Met
        : me.State<QuestLog>().Taken.ContainsKey(quest) ? QuestStage.Active
        : me.State<QuestLog>().Done.Contains(quest) ? QuestStage.Done
        : QuestStage.None;
}
