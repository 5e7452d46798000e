using static Wire.ProtocolIds;

namespace Server;

/// <summary>Warns whoever comes near a boss, and tells its zone who has beaten it. While it lies there, the music is quiet.</summary>
public sealed class BossNews : IFeature
{
    /// <summary>Units: where the warning comes, and how far away one must have been for the next.</summary>
    private const float Near = 800, Away = 1200;

    private const int MusicOfZone = 0;
    private const string Quiet = "SN000300";

    // Of the line with the news, as the client has them
    private const int White = -1, Black = -0x1000000, Hundredths = 600, NoSound = 0, Centred = 1;

    private readonly HashSet<Being> _beaten = [];

    public void Killed(Being by, Being victim)
    {
        if (victim is Monster { Kind.IsBoss: true } && _beaten.Add(victim))
        {
            Play(victim.Zone, Quiet);
            victim.Zone.Tell(SV_ACTIVITY_INFO_NOTIFY, to => to
                .Text("news", new(
                    $"{by.Name.Ja}が{victim.Name.Ja}に勝った！",
                    $"{by.Name.En} has beaten the {victim.Name.En}!",
                    $"{by.Name.Tw}打敗了{victim.Name.Tw}！"))
                .Number("colour", White)
                .Number("shadow", Black)
                .Number("time", Hundredths)
                .Number("sound", NoSound)
                .Byte("alignment", Centred));
        }
    }

    public void Step(LocalWorld world, float seconds)
    {
        foreach (Zone zone in world.Zones)
        {
            foreach (Monster boss in zone.All.OfType<Monster>().Where(static beast => beast is { Kind.IsBoss: true, IsDead: false }))
            {
                if (_beaten.Remove(boss))
                {
                    Play(zone, zone.Files.First(static file => file.StartsWith("SN", StringComparison.Ordinal)));
                }
                foreach (Character one in zone.Characters)
                {
                    Warn(one, boss);
                }
            }
        }
    }

    private static void Warn(Character one, Monster boss)
    {
        Warning warning = one.State<Warning>();
        float distance = one.Distance(boss);
        if (distance < Near && !warning.IsGiven)
        {
            one.Player!.Send(SV_BOSS_APPEARANCE_NOTIFY, to => to.Long("unused", 0).Text16("unused", "").Text16("warning", "").Text8("boss", boss.Name));
        }
        warning.IsGiven = distance < (warning.IsGiven ? Away : Near);
    }

    private static void Play(Zone zone, string music) => zone.Tell(SV_CHANGE_BGM_RESOURCE_ID_NOTIFY, to => to.Text8("music", music).Number("for", MusicOfZone));

    [NotKept]
    private sealed class Warning
    {
        public bool IsGiven { get; set; }
    }
}
