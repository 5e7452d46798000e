using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client has built the zone: the character comes into it.</summary>
public sealed class OnMap : IGameRequest
{
    /// <summary>What every zone can do: speech in balloons, chat of the fallen, running up to a monster before the first blow.</summary>
    private const int Features = 1 << 2 | 1 << 8 | 1 << 12;

    public int Id => CL_ONMAP_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Read(ref fields);
        Enter(player);
    }

    internal static void Enter(Player player)
    {
        Character me = player.Chosen ?? throw new BadFieldException("No character was chosen.");
        me.Player = player;
        me.StepAside();
        me.Zone.Add(me);
        player.Send(SV_ONMAP_YOURCHARACTER_NOTIFY, to => Write(to, me));
        StatusImage.Send(me);
        player.World.Raise(feature => feature.Entered(me));
        player.Send(SV_ONMAP_BLOCK_END, static to => to.Number("unused", 0));
    }

    private static void Write(MessageWriter to, Character me)
    {
        WriteCharacter(to, me);
        to
            .Flag("repairs by level", false)
            .Number("size of the other shape", 0)
            .Number("highest level", Character.HighestLevel)
            .Number("highest rank of a skill", Character.HighestLevel)
            .Text("ores", OrePool.Group);
        me.State<MapAds>().Announce(to, me);
    }

    private static void WriteCharacter(MessageWriter to, Character me) => to
        .Number("character", me.Id)
        .Number("class", me.Class)
        .Number("sex", me.Look.Sex)
        .Number("face", me.Look.Face)
        .Number("hair", me.Look.Hair)
        .Number("hair colour", me.Look.HairColour)
        .Text("rights", me.IsGameMaster ? "DB" : "") // developer, and hunter of bots
        .Flag("post waits", false)
        .Flag("parties", true)
        .Flag("small map", true)
        .Flag("job change", true)
        .Byte("challenge zone", 0)
        .Byte("dress-up kits in the post", 0)
        .Short("monsters left to collect", 0)
        .Short("monsters to collect", 0)
        .Short("monsters left for the book", 0)
        .Short("monsters for the book", 0)
        .Short("seconds to continue", Revival.WaitSeconds)
        .Number("x", (int)me.Position.X)
        .Number("y", 0) // the client finds the ground itself
        .Number("z", (int)me.Position.Z)
        .Number("angle", me.Angle)
        .Byte("jumps", me.Jumps)
        .Flag("trade", false)
        .Flag("trade window", false)
        .Flag("details of item icons", true)
        .Flag("invitations to quests", true)
        .Number("features", Features | me.Zone.World.ClientFlags)
        .Short("unused", 0)
        .Number("colour of public chat", SpokenLine.ColourOf(ChatKind.Public))
        .Number("colour of near chat", SpokenLine.ColourOf(ChatKind.Near))
        .Number("colour of party chat", SpokenLine.ColourOf(ChatKind.Party))
        .Number("colour of whispers", SpokenLine.ColourOf(ChatKind.Whisper))
        .Number("colour of guild chat", SpokenLine.ColourOf(ChatKind.Guild))
        .Short("reach of party rewards", 0)
        .Short("quest arrow hides within", 0)
        .Short("quest arrow shows again from", 0)
        .Number("minutes to keep gacha pictures", 60)
        .Number("minutes to keep thumbnails", 5)
        .Number("skin", me.Look.Skin)
        .Number("skin shadow", me.Look.SkinShadow);

    private static void Read(ref MessageFields fields)
    {
        fields.Number("version", Login.Version, Login.Version);
        fields.Number("area warp");
        fields.Text("options");
        fields.Skip("reserved", 4 * 4);
        fields.Number("count", 0);
        fields.Number("chat mode");
        fields.Skip("reserved", 4);
        fields.Skip("error log", fields.Number("size of the error log", 0)); // it quotes failures, with any characters
        fields.Skip("versions", 2);
        fields.Text("migration");
        fields.Text("phone migration");
        fields.Skip("chat logs", 2 * 4);
        fields.Skip("versions", 15);
        fields.Skip("channel log", 4);
        fields.Skip("versions", 5);
        fields.Text("ad transaction");
        fields.Text("ad");
        fields.Number("ad reward");
        fields.Text("ad video");
        fields.Byte("ad system", 2);
    }
}
