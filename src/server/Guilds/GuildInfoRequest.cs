/*
 * Answers with the parts of the player's guild that the client asked for. The first message
 * carries the result, the price of founding and the chosen sections; a second one follows with
 * those who are online if the member list was wanted. Who is online is worked out anew from the
 * people in the world for each request, not stored with the guild.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player wants to see the own guild, or what founding one costs.</summary>
public sealed class GuildInfoRequest : IGameRequest
{
    /// <summary>
    /// Bits that can be added: 5 asks for Detail and Fund, 7 for everything. Zero is below the
    /// least value allowed.
    /// </summary>
    private const int Detail = 1, MemberList = 2, Fund = 4;

    public int Id => CL_GUILD_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Text("guild"); // the client may have left it meanwhile
        int sections = fields.Number("sections", 1, Detail | MemberList | Fund);
        Guild? guild = Guilds.Of(player.Here);
        player.Confirm(SV_GUILD_INFO_RESULT);
        player.Send(SV_GUILD_INFO_NOTIFY, to =>
        {
            // These three fields go out also without a guild, so the client learns the price from
            // an answer of NoGuild.
            to.Number("result", (int)(guild is null ? GuildAnswer.NoGuild : GuildAnswer.Done))
                .Number("sections", sections)
                .Number("cost of a guild", GuildCreateRequest.Cost);
            if (guild is not null)
            {
                Write(to, guild, sections, player.World);
            }
        });
        if (guild is not null && (sections & MemberList) != 0)
        {
            Character[] online = [.. Guilds.Online(guild, player.World)];
            // Guilds.Online looks only through the world's characters, so the travellers in the
            // guild are added from the people here.
            Being[] all = [.. online, .. ChatRequest.People(player.World).OfType<Traveller>().Where(one => guild.Find(one.AccountId) is not null)];
            player.Send(SV_GUILD_ONLINE_LIST_NOTYFY, to => to.Byte("count", all.Length).Each("online", all, WriteOnline));
        }
    }

    /// <summary>
    /// Sections follow each other in a fixed order, and the number sent before them tells which are
    /// there.
    /// </summary>
    private static void Write(MessageWriter to, Guild guild, int sections, LocalWorld world)
    {
        if ((sections & Detail) != 0)
        {
            to.Block("detail", detail => detail
                .TextZ("id", guild.Id)
                .TextZ("name", guild.Name)
                .TextZ("comment", guild.Comment)
                .Long("fund", guild.Fund)
                .TextZ("master", guild.Master.LastCharacter)
                .Byte("members", guild.Members.Count)
                .Byte("most members", guild.MostMembers)
                .Byte("vice masters", guild.Vices)
                .Byte("most vice masters", guild.MostVices)
                .TextZ("icon", GuildIcon.AddressOf(guild.Icon, world)));
        }
        if ((sections & MemberList) != 0)
        {
            to.Byte("count", guild.Members.Count).Each("members", guild.Members, (each, member) => WriteMember(each, member, world));
        }
        if ((sections & Fund) != 0)
        {
            // Put into an array because the count is written before the items.
            FundItem[] offers = [.. guild.Offers];
            to.Byte("count", offers.Length).Each("offers", offers, static (each, item) => each.Block("offer", offer => offer
                .Number("kind", item.Kind)
                .Number("id", item.Id)));
        }
    }

    private static void WriteMember(MessageWriter to, GuildMember member, LocalWorld world)
    {
        // Null for a member who is not in the world. Then the character id and channel are 0 and
        // the names empty, while the last character and the time last seen still come from the
        // member. The view id has one more source: a player that FindPlayer knows for the account.
        Being? here = ChatRequest.People(world).FirstOrDefault(one => one.AccountId == member.AccountId);
        to.Block("member", fields => fields
            .TextZ("account", member.AccountId)
            .TextZ("account name", member.AccountName)
            .Long("last seen", member.LastSeen)
            .Number("role", (int)member.Role)
            .Flag("online", here is not null)
            .TextZ("view id", (here ?? world.FindPlayer(member.AccountId))?.ViewId ?? "")
            .Number("character", here?.Id ?? 0)
            .TextZ("name", here?.Name ?? "")
            .TextZ("name id", here?.NameId ?? "")
            .Long("paid", member.Paid)
            .TextZ("last character", member.LastCharacter)
            .Number("channel", here is null ? 0 : 1)
            .Flag("other channel", false));
    }

    /// <summary>
    /// Needs a being that is present, so channel 1 is fixed here, as WriteMember writes it for
    /// members who are here.
    /// </summary>
    private static void WriteOnline(MessageWriter to, Being being) => to.Block("online", fields => fields
        .TextZ("account", being.AccountId)
        .TextZ("view id", being.ViewId)
        .Number("character", being.Id)
        .TextZ("name", being.Name)
        .TextZ("name id", being.NameId)
        .Number("channel", 1)
        .Flag("other channel", false));
}
