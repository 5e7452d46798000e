using Wire;
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The one zone of this world: a meadow with the corner of a town. It goes on in steps, always the same way after the same start.</summary>
public sealed class Meadow
{
    public const int ZoneId = 10;

    /// <summary>Units from one edge of the zone to the other.</summary>
    public const int Side = 12800;

    /// <summary>Seconds of one step.</summary>
    public const float StepSeconds = 0.1f;

    /// <summary>How far a blow goes, from skin to skin.</summary>
    public const int Reach = 120;

    /// <summary>Kind of chat that only those who are near can hear.</summary>
    public const int ChatNear = 5;

    private const float BetweenBlows = 1.5f;
    private const int ChatRange = 1000;

    /// <summary>Motions: a blow.</summary>
    private const int Blow = 4;

    /// <summary>Kinds of damage.</summary>
    private const int Plain = 0, Critical = 1, Miss = 2;

    private readonly List<Being> _all = [];
    private int _said;

    public Meadow()
    {
        Image = new(this);
        Dictionary<string, Place> places = MapPlaces.Read("meadow");
        Start = places.GetValueOrDefault("player_0", new(new(6400, 0, 5700), 0));
        _all.AddRange(Inhabitants.Make(places));
    }

    public static Words Name => new("ファーンホローの草原", "Fernhollow Meadow", "芬霍洛草原");

    public Random Random { get; } = new(1);

    /// <summary>Where players begin and come back to life.</summary>
    public Place Start { get; }

    /// <summary>Seconds since the beginning.</summary>
    public float Time { get; private set; }

    public IReadOnlyList<Being> All => _all;

    internal WorldImage Image { get; }

    internal StatusImage Status { get; } = new();

    public bool Has(Being being) => _all.Contains(being);

    public Being? Find(int group, int id) => _all.Find(b => b.Group == group && b.Id == id);

    public void Enter(Character character, Player player)
    {
        character.Player = player;
        if (!Has(character))
        {
            _all.Add(character);
        }
    }

    public void Leave(Character character)
    {
        (character.Player, character.Fights, character.Target) = (null, false, null);
        _all.Remove(character);
    }

    public void Step()
    {
        Time += StepSeconds;
        foreach (Being being in _all)
        {
            being.Rest -= StepSeconds;
            being.Step(this, StepSeconds);
        }
    }

    /// <summary>One blow, when the other is near enough and the arm is ready.</summary>
    /// <returns>False when there was none.</returns>
    public bool Hit(Being by, Being target)
    {
        if (by.Rest > 0 || by.Distance(target) > by.Radius + target.Radius + Reach)
        {
            return false;
        }
        by.Rest = BetweenBlows;
        by.Turn(target.Position);
        int luck = Random.Next(20);
        int kind = luck == 0 ? Miss : luck == 1 ? Critical : Plain;
        int damage = kind == Miss ? 0 : Math.Max(1, by.Attack * Random.Next(70, 131) / 100 - target.Defence / 2) * (kind == Critical ? 2 : 1);
        bool lived = !target.IsDead;
        target.Hurt(by, damage);
        Tell(SV_CHARACTERMOTION_NOTIFY, to => to.U8(by.Group).I32(by.Id).I32(Blow).U16(by.Angle));
        foreach (Character other in Characters())
        {
            if (other == target)
            {
                other.Player!.Send(SV_DAMAGE_EFFECTS_NOTIFY2, to => to.I32(damage).U8(kind).I32(by.Group).I32(by.Id).U8(0).I32(-1));
            }
            else
            {
                other.Player!.Send(SV_ATTACK_DAMAGE_NOTIFY2, to => to.I32(target.Group).I32(target.Id).I32(damage).U8(kind).U8(0).I32(-1).I32(by.Group).I32(by.Id));
            }
        }
        if (lived && target is Monster { IsDead: true } beast && by is Character winner)
        {
            Reward(winner, beast.Exp);
        }
        return true;
    }

    /// <summary>A fallen character wakes where all begin.</summary>
    public void Revive(Character character)
    {
        character.At(Start);
        character.Hp = character.MostHp;
        character.Jumps = character.Jumps + 1 & 0x7F;
        character.Player!.Send(SV_REVIVE_NOTIFY, static to => to.I32(1));
        character.Player.Send(SV_CHARACTERJUMP_NOTIFY_WITH_JC, to => to
            .I32((int)Start.Position.X).I32(0).I32((int)Start.Position.Z).I32(character.Angle).U8(character.Jumps).U8(1));
        Status.Send(character);
    }

    /// <summary>Everybody who is near hears it, also the speaker.</summary>
    public void Say(Being speaker, Words text, int type = ChatNear, int seconds = 8)
    {
        int number = ++_said, time = (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        foreach (Character listener in Characters().Where(c => type != ChatNear || c.Distance(speaker) <= ChatRange))
        {
            string language = listener.Player!.Language;
            listener.Player.Send(SV_CHAT_MESSAGE_NOTIFY, to => to
                .I32(type).Text32(text.In(language)).I32(-1).U16(0).U8(0).U8(0)
                .Text32(speaker.Name.In(language)).Text32(speaker.NameId).I32(speaker.Id)
                .I32(time).I32(number).I32(1).U16(seconds)
                .U16((int)speaker.Position.X).U16((int)speaker.Position.Z).U16(ChatRange).I32(speaker.Group));
        }
    }

    /// <summary>Sends to all players in the zone.</summary>
    public void Tell(int id, Action<ByteWriter> body)
    {
        foreach (Character character in Characters())
        {
            character.Player!.Send(id, body);
        }
    }

    private void Reward(Character winner, int exp)
    {
        const int GotExp = 1, Shown = 1;
        winner.Player!.Send(SV_COMMON_EFFECTS_NOTIFY2, to => to.I32(GotExp).I32(exp).I32(Shown));
        if (winner.Learn(exp))
        {
            Tell(SV_LEVELUP_PL_NOTIFY, to => to.I32(winner.Id).I32(winner.Level));
        }
    }

    private IEnumerable<Character> Characters() => _all.OfType<Character>();
}
