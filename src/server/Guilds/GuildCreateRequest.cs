/*
 * Founds a guild for a player who has none, once name, comment and money pass their checks. The
 * confirmation goes out before the checks, the outcome after the guild exists.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player founds a guild.</summary>
public sealed class GuildCreateRequest : IGameRequest
{
    public const int Cost = 20;

    public int Id => CL_GUILD_CREATE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        string name = fields.Line("name", shortest: 1), comment = fields.Line("comment", shortest: 1, longest: 2048);
        Character me = player.Here;
        Guilds guilds = player.World.Feature<Guilds>();
        player.Confirm(SV_GUILD_CREATE_RESULT);
        // The first check that fails gives the answer. Spending comes last because it changes
        // something: a name that is taken costs nothing, a good one costs 20.
        GuildAnswer answer = Guilds.Of(me) is not null ? GuildAnswer.NoRight
            : GuildAnswers.CheckName(name) is var wrongName and not GuildAnswer.Done ? wrongName
            : GuildAnswers.CheckComment(comment) is var wrongComment and not GuildAnswer.Done ? wrongComment
            : guilds.IsTaken(name) ? GuildAnswer.NameTaken
            : me.Belongings.Spend(new Goods(Kx: Cost)) ? GuildAnswer.Done : GuildAnswer.TooLittleMoney;
        if (answer == GuildAnswer.Done)
        {
            guilds.Found(me, name, comment);
        }
        player.Answer(SV_GUILD_CREATE_NOTIFY, answer, to => to.Kx(me.Belongings.Points));
    }
}
