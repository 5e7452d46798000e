namespace Server;

/// <summary>All guilds. Made-up players keep one that anyone can join.</summary>
public sealed class Guilds : IFeature
{
    public const string KeptId = "lamplighters";

    private static readonly (string Account, Words Name, GuildRole Role)[] s_keepers =
        [.. Table.Read("travellers", static row => (Traveller.AccountOf(row.Number("id")), row.Words("name"), row.Choice<GuildRole>("guild")))
            .Where(static keeper => keeper.Item3 != GuildRole.None)];

    [Kept]
    private readonly List<Guild> _all = [Kept()];

    [Kept]
    private int _founded;

    /// <returns>Null for who belongs to none.</returns>
    public static Guild? Of(Being being) => being.Group == Being.Players ? being.Zone.World.Feature<Guilds>().Find(being.AccountId) : null;

    /// <returns>The player's guild and place in it.</returns>
    /// <param name="outcome">The message that tells how the request ended: the client waits for it, also when the player was sent away meanwhile.</param>
    /// <exception cref="BadFieldException">Another guild was named: the client speaks only of its own.</exception>
    public static (Guild Guild, GuildMember Me) Own(Player player, string guildId, int? outcome = null)
    {
        Character me = player.Here;
        if (Of(me) is { } guild && guild.Id == guildId)
        {
            return (guild, guild.Find(me.AccountId)!);
        }
        if (outcome is { } id)
        {
            player.Answer(id, GuildAnswer.NoRight);
        }
        throw Fields.Bad("guild");
    }

    public static GuildRole RoleOf(Being being) => Of(being)?.Find(being.AccountId)?.Role ?? GuildRole.None;

    public static Guild Kept(LocalWorld world) => world.Feature<Guilds>()._all[0];

    /// <summary>Also for an empty name.</summary>
    public bool IsTaken(string name) => name.Length == 0 || _all.Exists(guild => guild.Name.En.Equals(name, StringComparison.OrdinalIgnoreCase));

    public Guild Found(Character master, string name, string comment)
    {
        var guild = new Guild($"guild{++_founded}", name, comment);
        _all.Add(guild);
        Join(guild, master, GuildRole.Master);
        return guild;
    }

    public static void Join(Guild guild, Being being, GuildRole role = GuildRole.Member)
    {
        guild.Members.Add(new(being.AccountId, being.Name) { LastCharacter = being.Name, Role = role });
        Tell(guild, being.Zone.World);
    }

    /// <summary>A guild without members is gone.</summary>
    public void Leave(Guild guild, GuildMember member, LocalWorld world)
    {
        guild.Members.Remove(member);
        if (guild.Members.Count == 0)
        {
            _all.Remove(guild);
        }
        Tell(guild, world);
        foreach (Character left in world.Characters.Where(one => one.AccountId == member.AccountId))
        {
            StatusImage.Send(left);
        }
    }

    /// <summary>Name, icon, roles or counts have changed: every member's client shows them.</summary>
    public static void Tell(Guild guild, LocalWorld world)
    {
        foreach (Character member in Online(guild, world))
        {
            StatusImage.Send(member);
        }
    }

    /// <summary>Writes into the log of a member who is in the world what somebody else has decided.</summary>
    public static void Inform(GuildMember member, Words text, LocalWorld world)
    {
        foreach (Character character in world.Characters.Where(one => one.AccountId == member.AccountId))
        {
            character.Player?.Inform(text);
        }
    }

    public static IEnumerable<Character> Online(Guild guild, LocalWorld world) => world.Characters.Where(one => guild.Find(one.AccountId) is not null);

    /// <summary>The next in rank leads the guild of a master who is gone.</summary>
    public void Deleted(Roster roster, LocalWorld world)
    {
        if (Find(roster.AccountId) is { } guild)
        {
            GuildMember gone = guild.Find(roster.AccountId)!;
            if (gone.Role == GuildRole.Master && guild.Members.Where(member => member != gone).MinBy(static member => member.Role) is { } next)
            {
                next.Role = GuildRole.Master;
            }
            Leave(guild, gone, world);
        }
    }

    public void Entered(Character character)
    {
        if (Find(character.AccountId)?.Find(character.AccountId) is { } member)
        {
            member.AccountName = member.LastCharacter = character.Name;
        }
    }

    public void Leaving(Character character)
    {
        if (Find(character.AccountId)?.Find(character.AccountId) is { } member)
        {
            (member.LastCharacter, member.LastSeen) = (character.Name, DateTimeOffset.UtcNow.ToUnixTimeSeconds());
        }
    }

    /// <summary>An icon was made on the portal's page.</summary>
    /// <returns>False when the account is no master, or the guild has not paid for a new one.</returns>
    public bool ChooseIcon(string accountId, string path, LocalWorld world)
    {
        bool mayChoose = Find(accountId) is { } guild && guild.Master.AccountId == accountId && guild.Offers.Any(static item => item is { Kind: FundItem.NewIcon, Price: 0 });
        if (mayChoose)
        {
            Find(accountId)!.SetIcon(path);
            Tell(Find(accountId)!, world);
        }
        return mayChoose;
    }

    private static Guild Kept()
    {
        var guild = new Guild(KeptId, new("灯り守", "Lamplighters", "點燈人"), new(
            "夜道にあかりをともすギルドです。@nだれでもどうぞ。", "We light the lamps along the way.@nEveryone is welcome.", "我們為夜路點燈。@n歡迎任何人加入。"));
        foreach ((string account, Words name, GuildRole role) in s_keepers)
        {
            guild.Members.Add(new(account, name) { Role = role, LastCharacter = name });
        }
        return guild;
    }

    private Guild? Find(string accountId) => accountId.Length > 0 ? _all.Find(guild => guild.Find(accountId) is not null) : null;
}
