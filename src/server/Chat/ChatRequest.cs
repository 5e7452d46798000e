using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player says something. Words that begin with "!" may be commands: see <see cref="IChatCommand"/>.</summary>
public sealed class ChatRequest : IGameRequest
{
    private static readonly Words s_alone = new("パーティに入っていません。", "You are not in a party.", "你目前沒有隊伍。"),
        s_noGuild = new("ギルドに入っていません。", "You are not in a guild.", "你目前沒有公會。");

    /// <summary>To who wants something of a player who has left the game.</summary>
    internal static Words Gone { get; } = new("その人はいまここにいません。", "That player is not here now.", "對方目前不在。");

    public int Id => CL_CHAT_MESSAGE_REQUEST;

    /// <summary>Players and made-up players of all zones.</summary>
    public static IEnumerable<Being> People(LocalWorld world) => world.Zones.SelectMany(static zone => zone.All).Where(static b => b.Group == Being.Players);

    /// <summary>A player speaks, and may get an answer.</summary>
    public static void Speak(Character me, Saying said)
    {
        switch (said)
        {
            case { Kind: ChatKind.Whisper, To: null }:
                me.Player!.Inform(Gone);
                return;
            case { Kind: ChatKind.Whisper, To: Character { Player: null } }:
                Speech.Refuse(me, said, Gone);
                return;
            case { Kind: ChatKind.Party } when Party.Of(me) is null:
                Speech.Refuse(me, said, s_alone);
                return;
            case { Kind: ChatKind.Guild } when Guilds.Of(me) is null:
                me.Player!.Inform(s_noGuild); // without a guild its client shows no guild chat
                return;
        }
        me.Zone.World.Feature<SmallTalk>().Heard(Speech.Say(me, said));
    }

    public void Answer(ref MessageFields fields, Player player)
    {
        ChatKind kind = ReadKind(ref fields);
        string text = fields.Line("text", 1);
        Saying said = ReadEnd(ref fields, player.Here, new(kind, text));
        if (text.Length > 0 && !ChatCommands.TryRun(player.Here, text))
        {
            Speak(player.Here, said);
        }
    }

    internal static ChatKind ReadKind(ref MessageFields fields) =>
        (ChatKind)fields.Number("type") is var kind && Enum.IsDefined(kind) ? kind : throw Fields.Bad("type");

    /// <summary>Whom it is for, and how long its balloon shows.</summary>
    internal static Saying ReadEnd(ref MessageFields fields, Character me, Saying said)
    {
        if (said.Kind == ChatKind.Whisper)
        {
            int partner = fields.Number("partner", 0);
            fields.Text("partner's name");
            fields.Text("partner's name id");
            LocalWorld world = me.Zone.World;
            said = said with
            {
                To = People(world).FirstOrDefault(one => one.Id == partner) ?? world.Rosters.SelectMany(static roster => roster.All).FirstOrDefault(one => one.Id == partner),
            };
        }
        else if (said.Kind == ChatKind.Guild)
        {
            if (fields.Text("guild") is { Length: > 0 } guild) // phrases can also be sent without one
            {
                Guilds.Own(me.Player!, guild);
            }
            fields.Text("guild name");
        }
        return said with { Seconds = fields.Short("seconds", 600) };
    }
}
